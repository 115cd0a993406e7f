// The one message box, for telling or asking the player something, and the one box to write a mail or a club notice.
//
// To ask: set a flag of your own and start the box. On later passes, once gMessageMode is back to 0, gMessageResult is
// the answer.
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
void CloseMsgBox();
void tellAfterRace(std::string_view lMessage);  // as soon as no race is on the screen
void Draw_MessageBox(float lTimeElapsed);
void openSocialPage();  // the game's page, in the player's language

// A message whose answer a screen waits for; a diamond offer that is taken is a yes.
// It is dropped with the screen, so no other box can answer it.
//
//     question.ask(TxtF::getMsg("Horse_ConfirmRetire", name), [](bool yes) { if (yes) startRequest("H03"); });
//     void CheckMsgBoxResult() override { question.check(); }
class Question {
  public:
    void ask(std::string_view message, std::function<void(bool yes)> answered, Mode mode = question);
    void askToQuit();        // and ends the game on a yes
    void askToLogInAgain();  // and leads to the login scene whatever the answer
    void check();

  private:
    std::function<void(bool yes)> answered;
    std::shared_ptr<int> answer;
};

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
