// The message box, which tells or asks the player something, and the box in which he writes a mail or a club notice.
//
// To ask the player, use a Question, which calls you with the answer. gMessageMode is 0 once the message is closed or
// answered, and gMessageResult is then the answer to the latest message.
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

// Lines end with character 13. If another message is open, its text stays on the screen until CloseMsgBox.
void Start_MsgBox(std::string_view lMessage, int lMode);
// Closes any message. If the player has not answered it, that counts as a no. To close only your own message, call
// Question::withdraw.
void CloseMsgBox();

// These messages wait until the player has closed the one that is open, and until no race is on the screen.
void tellInTurn(std::string_view message, int mode = information);
void tellAgainAfterRace(std::string_view message);  // shown again after a race whose start has closed it
void makeWayForRace();

void Draw_MessageBox(float lTimeElapsed);
void openSocialPage();  // the game's page: one for players who read Chinese, one for all others

// A message that calls `answered` when the player has answered it, before any other message is shown. `yes` is also
// true for a diamond offer that he takes, and false if he only closes the box. A question waits until the open message
// is closed. Make the Question a member of your screen: when the screen is gone, `answered` is not called any more.
//
//     question.ask(TxtF::getMsg("Horse_ConfirmRetire", name), [](bool yes) { if (yes) startRequest("H03"); });
class Question {
  public:
    using Answered = std::function<void(bool yes)>;
    void ask(std::string_view message, Answered answered, Mode mode = question);
    void tell(std::string_view message, std::function<void()> then);  // `then`: once it is closed
    void askToQuit();                                                 // a yes ends the game
    void askToLogInAgain();                                           // then leads to the login scene
    void withdraw();

  private:
    std::shared_ptr<Answered> answered;
};
void forgetMessages();  // called when the player has left

inline bool gShowInputBox = false;
enum Writing { mailToPlayer = 1, clubNotice };
inline int gInputBoxType = 0;
inline std::string gInputBoxMessage;
inline std::int64_t gInputBoxToUserID = 0;
inline std::string gInputBoxToUserName;
inline void (*noticeWritten)(const std::string& text) = nullptr;  // set by the club screen, which gets the new notice

// For a club notice, lToUserName is the present notice.
void Start_InputBox(int lType, std::int64_t lToUserID, std::string_view lToUserName);
void Draw_InputBox(float lTimeElapsed);

void Draw_People(Person person, int left, int top);

}  // namespace MsgBoxF
