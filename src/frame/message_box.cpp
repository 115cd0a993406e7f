/*
 * Shows one message at a time, lets others wait, and brings the player's answers to whoever asked.
 * Start_MsgBox opens the box directly, while Question and the tell functions go through
 * showInTurn, which shows a message or queues it. A button sets the result and calls CloseMsgBox,
 * which only stores the answer in untold. Draw_MessageBox delivers it after the drawing and then
 * picks the next waiting message. The second half is the box for writing, which takes no touches
 * while a message is open.
 */
#include "frame/message_box.h"

#include <algorithm>
#include <array>
#include <deque>
#include <memory>
#include <utility>

#include "frame/constants.h"
#include "frame/links.h"
#include "frame/loading_box.h"
#include "frame/number_fonts.h"
#include "frame/pending_request.h"
#include "frame/session.h"
#include "frame/textures.h"
#include "platform/app.h"
#include "platform/log.h"
#include "text/catalogue.h"

namespace MsgBoxF {
namespace {

using namespace PubF;
namespace gui = platform::gui;

constexpr Rect textArea{75, 115, textWidth, 355};
constexpr int betweenButtons = 522;  // where the sign hangs that says that more text lies below

bool layOut = true;  // the next drawing lays the message out
int laidOutMode = 0;
TextLayout text;
DrawF::Moving place;
platform::Point scrolled;

using Asker = std::weak_ptr<Question::Answered>;
// Marks a message without an asker. It lives as long as the program, so a weak pointer to it does
// not expire. An expired asker therefore means that the Question is gone or has been used again,
// and its message is dropped.
const auto nobody = std::make_shared<Question::Answered>([](bool) {});
struct Message {
    std::string text;
    int mode = information;
    Asker asker = nobody;
    bool mustBeRead = false;
};
Message onShow;
std::deque<Message> waiting;
std::deque<std::pair<Asker, bool>> untold;  // answers that the askers have not heard yet

// The result has to be set first, because CloseMsgBox reads it to decide between yes and no.
void answer(int result) {
    gMessageResult = result;
    CloseMsgBox();
}

void closeUnanswered() {
    // Read before closing, because CloseMsgBox sets the mode to 0.
    const bool backToLogin = gMessageMode == error;
    CloseMsgBox();
    if (backToLogin) LoadingBoxF::BackScene(0);
}

// The social page leaves the message open, while a link closes it. As no result is set, an asker
// hears a no.
void followLink() {
    if (gMessageMode == socialPage) {
        openSocialPage();
        return;
    }
    CloseMsgBox();
    EtceteraF::ShowWeb(gMessageLink);
}

Button ButClose{{775, 18, 80, 80}, nullptr, closeUnanswered, &SoundF::AudClose, true};
Button ButYes{{500, 474, 78, 53}, &TexPT_btn_yes, [] { answer(answeredYes); }};
Button ButNo{{630, 474, 78, 53}, &TexPT_btn_no, [] { answer(answeredNo); }, &SoundF::AudClose};
Button ButGo{{630, 474, 78, 53}, &TexPT_GoToLinkButton, followLink};
Button ButCoin{{560, 474, 144, 53}, &TexMD_btn_diamond_icon, [] { answer(offerTaken); }, &SoundF::AudCoin};

void layOutMessage() {
    layOut = false;
    // The buttons are in the same places, but answer another message. With new targets, they ignore the second half of
    // a double tap that has closed the last message. A player who goes on tapping fast can close a message that only
    // tells him something, but no other.
    const ControlF::Target target(gMessageMode != information);
    for (Button* button : {&ButClose, &ButYes, &ButNo, &ButGo, &ButCoin}) button->target = target;
    laidOutMode = gMessageMode;
    place = {-500, -500, 0};
    scrolled = {};
    text = layOutText(StrToArr(gMessage));
}

// When Start_MsgBox is called while a message is open, the mode changes, but the old text stays on the screen. Then the
// box shows no buttons, because the player would answer a question that he has not read.
void chooseButtons() {
    // Mode 0 matches none of the cases below, so all four buttons are hidden.
    const int mode = gMessageMode == laidOutMode ? gMessageMode : 0;
    ButYes.shown = ButNo.shown = mode == question;
    ButGo.shown = mode == link || mode == socialPage;
    ButGo.picture = mode == socialPage ? &TexFB_btn_facebook : &TexPT_GoToLinkButton;
    ButCoin.shown = mode == coinOffer;
}

// Centres short texts: three lines of 34 units start at 136 and end at 238, around the middle at
// about 170. From nine lines on, the text starts at the top and scrolls.
int firstTop(int lineCount) {
    constexpr std::array<int, 9> tops{0, 170, 136, 136, 102, 102, 68, 68, 34};
    return lineCount <= 8 ? tops[static_cast<std::size_t>(lineCount)] : 0;
}

// During a race, only messages with an asker are shown: they come from the race itself.
bool mayShow(const Message& message) {
    // An asker that is gone gives null here, which also differs from nobody. Draw_MessageBox
    // therefore removes such messages before it searches the queue.
    return !gShowMsgBox && (message.asker.lock() != nobody || !NetProcessF::raceOnScreen());
}

void show(const Message& message) {
    Start_MsgBox(message.text, message.mode);
    // Has to follow Start_MsgBox, which resets onShow when it opens the box.
    onShow = message;
}

void showInTurn(Message message) {
    mayShow(message) ? show(message) : waiting.push_back(std::move(message));
}

}  // namespace

void Start_MsgBox(std::string_view lMessage, int lMode) {
    if (!gShowMsgBox) {
        layOut = true;
        gMessageResult = unanswered;  // the last answer does not count for this message
        onShow = {};
    }
    gMessage = lMessage;
    gMessageMode = lMode;
    gShowMsgBox = true;
    platform::log("lMessage", lMessage);
}

void CloseMsgBox() {
    // The answer is stored only if the box was open, so a second call does not answer twice.
    // Anything but a yes or a taken offer counts as no.
    if (gShowMsgBox) untold.emplace_back(onShow.asker, gMessageResult == answeredYes || gMessageResult == offerTaken);
    gMessageMode = 0;
    gShowMsgBox = false;
    layOut = true;
}

void tellInTurn(std::string_view message, int mode) {
    showInTurn({std::string(message), mode});
}

void tellAgainAfterRace(std::string_view message) {
    showInTurn({.text = std::string(message), .mustBeRead = true});
}

// Every asker hears a no: those who wait through the loop, the one on show through CloseMsgBox.
// The open message goes to the front of the queue, so if it must be read, it comes back before the
// others that are kept.
void makeWayForRace() {
    for (const Message& message : waiting) untold.emplace_back(message.asker, false);
    if (gShowMsgBox) waiting.push_front(onShow);
    CloseMsgBox();
    std::erase_if(waiting, [](const Message& message) { return !message.mustBeRead; });
}

void openSocialPage() {
    FacebookF::OpenFacebook(chineseText() ? gFacebookLink : gFacebookLink_ENG,
                            chineseText() ? gFacebookAppLink : gFacebookAppLink_ENG);
}

void Question::ask(std::string_view message, Answered then, Mode mode) {
    // Replaces the function of an earlier question from the same object. If that question still
    // waits, it is dropped; if it is open, it stays on the screen, but nobody hears its answer.
    answered = std::make_shared<Answered>(std::move(then));
    showInTurn({std::string(message), mode, answered});
}

void Question::tell(std::string_view message, std::function<void()> then) {
    ask(
        message, [then = std::move(then)](bool) { then(); }, information);
}

void Question::askToQuit() {
    ask(TxtF::getMsg("Sys_QuitGame"), [](bool yes) {
        if (yes) platform::quit();
    });
}

void Question::askToLogInAgain() {
    tell(TxtF::getMsg("Sys_RestartLogin"), [] { LoadingBoxF::BackScene(0); });
}

void Question::withdraw() {
    // The test for null matters: without it, an empty Question would match a message whose asker
    // is gone. Closing stores a no, but the reset below lets the asker expire, so it is not
    // delivered. A question that still waits vanishes in the same way.
    if (answered && onShow.asker.lock() == answered) CloseMsgBox();
    answered.reset();
}

// A message on the screen stays open, but loses its asker.
void forgetMessages() {
    waiting.clear();
    untold.clear();
    onShow = {};
}

namespace {

void draw() {
    if (layOut) layOutMessage();
    constexpr int left = 45;
    constexpr int top = 55;
    if (gDisplayLevel == 1) {
        place.x = left;
        place.y = top;
    }
    DrawF::Draw_Dark_BG();
    place = DrawF::DrawTextureMoveIn(TexBX_box1, left, top, From::right, place);
    Draw_People(Person::hostess, int(place.x + 650), int(place.y + float(heightOf(TexBX_box1)) - 285));
    // Until the box has slid into place, it has no text or buttons and reads no touches.
    if (place.x != left || place.y != top) return;

    DrawF::DrawText(TxtF::MSG_Title, {left, top, 784, 50});
    scrolled = DrawF::BeginScroll(textArea, scrolled, {0, 0, textWidth, float(text.lines * lineHeight)});
    drawText(text, firstTop(text.lines));
    DrawF::EndScroll(0, betweenButtons);
    chooseButtons();
    drawButtons({&ButYes, &ButNo, &ButGo, &ButCoin});
    if (ButCoin.shown) DrawZuvaNumber(CStr(gMessageCoin), {618, 474, 72, 53});

    const ControlF::Press press = ControlF::readPress();
    if (press.scrolls) scrolled.y += ControlF::isMouseMove(ARect(textArea), press.moved);
    touchButtons(press, {&ButClose, &ButYes, &ButNo, &ButGo, &ButCoin});
}

}  // namespace

void Draw_MessageBox(float) {
    if (gShowMsgBox) draw();
    while (!gShowMsgBox && !untold.empty()) {  // whoever hears the answer may open the box again
        // Copied and removed before the call, because the function may store further answers or
        // clear the whole queue.
        const auto [by, yes] = untold.front();
        untold.pop_front();
        // The lock keeps the function alive while it runs, even if it asks again with the same
        // Question and so replaces itself.
        if (const auto answered = by.lock()) (*answered)(yes);
    }
    if (LoadingBoxF::gShowLoadingBox) return;  // until the next scene is there, a race may still be on the screen
    std::erase_if(waiting, [](const Message& message) { return message.asker.expired(); });
    // Not always the oldest: during a race, a question with an asker passes the messages without
    // one.
    const auto next = std::ranges::find_if(waiting, mayShow);
    if (next == waiting.end()) return;
    show(*next);
    waiting.erase(next);
}

namespace {

bool layOutInput = true;

void closeInput() {
    gShowInputBox = false;
    layOutInput = true;
}

// An empty mail is not sent, and sending leaves the box open. A notice may be empty. Its box
// closes before the call, so that noticeWritten can open it again.
void send() {
    if (gInputBoxType == mailToPlayer) {
        if (!gInputBoxMessage.empty()) NetProcessF::startRequest("M03");
    } else if (gInputBoxType == clubNotice) {
        closeInput();
        if (noticeWritten) noticeWritten(gInputBoxMessage);
    }
}

Button ButSend{{377, 456, 122, 53}, &TexMA_btn_register2, send};
Button ButCancel{{714, 47, 80, 90}, nullptr, closeInput, &SoundF::AudClose};

}  // namespace

void Start_InputBox(int lType, std::int64_t lToUserID, std::string_view lToUserName) {
    if (!gShowInputBox) layOutInput = true;
    gInputBoxType = lType;
    if (lType == mailToPlayer) {
        gInputBoxToUserID = lToUserID;
        gInputBoxToUserName = lToUserName;
    } else if (lType == clubNotice) {
        gInputBoxMessage = lToUserName;
    }
    gShowInputBox = true;
}

void Draw_InputBox(float) {
    if (!gShowInputBox) return;
    if (layOutInput) {
        layOutInput = false;
        // A mail starts empty, while a notice keeps the text that Start_InputBox has put there.
        // Calling Start_InputBox while the box is open does not clear a half-written mail.
        if (gInputBoxType == mailToPlayer) gInputBoxMessage.clear();
    }
    DrawF::Draw_Box(BoxSize::medium, TxtF::News_Mail);
    for (const int top : {200, 440}) {
        const DrawF::Tint dark({0.2f, 0.2f, 0.2f, 1});
        DrawF::DrawSimpleTexture(TexMD_msg_box_bar, {116, top, 642, 4});
    }
    const std::string heading = gInputBoxType == mailToPlayer ? TxtF::Mail_MailTo + gInputBoxToUserName
                                : gInputBoxType == clubNotice ? TxtF::Group_InputNotice
                                                              : std::string();
    DrawF::DrawText(heading, {136, 143, 607, 62}, Align::left, DrawF::black, {}, Fit::cut);
    gInputBoxMessage =
        DrawF::InputText(gInputBoxMessage, {136, 225, 503, 215},
                         {.maxLength = 102, .color = DrawF::black, .align = Align::topLeft, .wrap = true});
    ButSend.draw();
    DrawF::DrawButtonDown(TexPT_icon_email, 418, 467, ButSend.pressed);
    if (gShowMsgBox || NetProcessF::requestCoversScreen()) return;
    touchButtons(ControlF::readPress(), {&ButSend, &ButCancel});
}

void Draw_People(Person person, int left, int top) {
    // The value of Person is the index, so the order here must follow the enum.
    const std::array<const platform::Texture*, 4> people{nullptr, &TexPO_Girl, &TexPO_Jockey, &TexPO_Trainer};
    if (person == Person::nobody) return;
    const float side = AHeight(280);
    gui::draw(*people[static_cast<std::size_t>(person)], {ALeft(float(left)), ATop(float(top)), side, side});
}

}  // namespace MsgBoxF
