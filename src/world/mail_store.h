// The player's mails, of all three kinds. They are saved on the device.
#pragma once

#include <cstdint>
#include <string>

#include "frame/table.h"

namespace PubF {
// The highest numbers of system, player and club mail received.
inline std::int64_t gLastMailSysNo = 0;
inline std::int64_t gLastMailUserNo = 0;
inline std::int64_t gLastMailGroupNo = 0;
}  // namespace PubF

namespace MailF {

inline Table gMail;
inline Column<std::int64_t> gMASID{gMail};
inline Column<std::int64_t> gMASSortNo{gMail, Field{0}};
inline Column<std::string> gMASDateTime{gMail, Field{1, false}};
inline Column<int> gMASType{gMail, Field{2}};  // 1 system, 2 player, 3 club
inline Column<std::string> gMASTitle{gMail, Field{3}};
inline Column<int> gMASDetail{gMail, Field{4}};  // 1: has a long text, which is fetched when the mail is first opened
inline Column<std::string> gMASText{gMail, Field{5}};
inline Column<std::int64_t> gMASFromUserID{gMail, Field{6}};
inline Column<std::string> gMASFromUserName{gMail, Field{7}};
inline Column<int> gMASStatus{gMail, Field{10}};  // 1: read

inline int gMailQty = 0, gMailUserQty = 0, gMailGroupQty = 0;  // new ones, on the mail screen's tabs

inline void ClearMailSystem() {
    gMail.clear();
}
void SortMailSystem();  // gMASSortNo[place in the list] becomes the mail's row, the newest first
void LoadMailFromPP();  // reads the mails that are saved on the device

}  // namespace MailF

namespace SaveDataF {

void getMailSystemList();  // one row for each mail held, with its id only
void SaveMailSystemList();
void getMailSystemDetail(int row);
void SaveMailSystemDetail(int row);
void DeleteMailSystemDetail(int row);

}  // namespace SaveDataF
