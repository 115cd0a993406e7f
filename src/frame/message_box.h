// The one message box, for telling or asking the player something, and the one box to write a mail or a club notice.
//
// To ask, have a Question: it tells you the answer. gMessageMode is 0 once the box is closed or answered, and
// gMessageResult then the answer to the latest message.
#pragma once

#include <cstdint>
#include <functional>
#include <memory>
#include <string>
#include <string_view>

#include "frame/button.h"
#include "frame/effects.h"
#include "frame/message_text.h"

namespace MsgBoxF {

enum Mode {
    information = 1,
    question = 2,
    link = 3,         // a button opens gMessageLink
    error = 4,        // closing it leads back to the login scene
    coinOffer = 13,   // a button with gMessageCoin diamonds on it
    socialPage = 16,  // a button opens the game's page
};

inline bool gShowMsgBox = false;
inline int gMessageMode = 0;  // 0: closed or answered
inline std::string gMessage;
enum Answer { unanswered = 0, answeredYes, answeredNo, offerTaken = 9 };
inline int gMessageResult = unanswered;
inline std::string gMessageLink;
inline int gMessageCoin = 0;

// Lines end with character 13. A message that is already shown stays until CloseMsgBox.
void Start_MsgBox(std::string_view lMessage, int lMode);
// Closes any message, and whoever has asked it takes that for a no. To take back your own, call Question::withdraw.
void CloseMsgBox();

// These wait for their turn: a message that is open is read first, and a race is not disturbed.
void tellInTurn(std::string_view message, int mode = information);
void tellSurely(std::string_view message);  // comes again when a race closes it unread
void makeWayForRace();

void Draw_MessageBox(float lTimeElapsed);
void openSocialPage();  // the game's page, in the player's language

// A message whose answer somebody waits for; a diamond offer that is taken is a yes, a box that is only closed is a no.
// Whoever asks is told before anything else can come between, and a question waits for the one that is on show.
// Make it a member of the screen: it is dropped with that, so no other box can answer it.
//
//     question.ask(TxtF::getMsg("Horse_ConfirmRetire", name), [](bool yes) { if (yes) startRequest("H03"); });
class Question {
  public:
    using Answered = std::function<void(bool yes)>;
    void ask(std::string_view message, Answered answered, Mode mode = question);
    void tell(std::string_view message, std::function<void()> then);  // once it has been read
    void askToQuit();                                                 // and ends the game on a yes
    void askToLogInAgain();                                           // and leads to the login scene
    void withdraw();

  private:
    std::shared_ptr<Answered> answered;
};
void forgetMessages();  // the player has left

inline bool gShowInputBox = false;
enum Writing { mailToPlayer = 1, clubNotice };
inline int gInputBoxType = 0;
inline std::string gInputBoxMessage;
inline std::int64_t gInputBoxToUserID = 0;
inline std::string gInputBoxToUserName;
inline void (*noticeWritten)(const std::string& text) = nullptr;  // the club screen takes the new notice

void Start_InputBox(int lType, std::int64_t lToUserID, std::string_view lToUserName);  // or the notice so far
void Draw_InputBox(float lTimeElapsed);

void Draw_People(Person person, int left, int top);

}  // namespace MsgBoxF
