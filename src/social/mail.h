// The scene "Mail": the mailbox. The mail itself is kept in world/mail_store.h.
#pragma once

#include <memory>

class SceneScript;

namespace MailF {

enum Tab { systemTab = 1, playerTab = 2, clubTab = 3 };  // also the kinds of mail
inline int gMailScreen = systemTab;
inline int gMailDefaultScreen = systemTab;  // shown after a fetch without new player or system mail
inline bool gConnectMail = false;           // fetched since the login
inline int gMailSystemArrNo = 0;            // row of the mail that is being read

void openMail();  // on the first tab that has new mail
void forgetMail();

void markRead(int row);
void showLongText(int row);
void DeleteSystemMessage(int lArrNo);  // 0: every mail on the tab that has been read

std::unique_ptr<SceneScript> makeScene();

}  // namespace MailF
