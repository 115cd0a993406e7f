/*
 * Runs the chat pop-up, one frame for each call of Draw_Chat. The first frame builds the Overlay,
 * and the closing frame destroys it; the text, the scroll positions and the timers lie outside it.
 * A gUserRoomNo of 0 means that the list of rooms is shown, any other number that room. Each frame
 * first draws, then fetches new lines if they are due, and then handles touches. Buttons act by
 * setting shared flags such as gCloseChat and gMsgMoveBottom, which are read later in the frame or
 * in the next one.
 */
#include "social/chat.h"

#include <optional>

#include "frame/album.h"
#include "frame/column_table.h"
#include "frame/message_box.h"
#include "frame/number_fonts.h"
#include "frame/popups.h"
#include "frame/saved_data.h"
#include "net/requests.h"
#include "social/chat_bubbles.h"
#include "text/catalogue.h"

namespace ChatF {
namespace {

using namespace PubF;

constexpr Area gMsgScrollDispArea{0, 82, 833, 448};
constexpr char savedRoom[] = "RoomNo";

platform::Point gMsgScrollPos;
// Outlives the Overlay, whose table gets a pointer to it, so the position is not lost when the
// chat closes.
platform::Point gRoomPosY;  // scroll position of the list of rooms

struct Overlay {
    Overlay();

    void drawRooms();
    void drawRoom();
    void drawFrame(std::string_view title, int height);
    void drawInputLine();
    void drawLines();
    void drawFlag(const std::string& family, int room, int left, int top);
    void touch(const ControlF::Press& press);
    void askToDelete();

    // Must stay above the buttons: members are built in the order of their declaration, and the
    // buttons take addresses of these pictures.
    Album pictures;
    Button ButChatClose{{764, 10, 80, 80}, nullptr, [] { gCloseChat = true; }, &SoundF::AudClose, true};
    Button ButChatSend{{728, 530, 78, 36}, &pictures["CH_btn_chat_room_send"], send, nullptr};
    Button ButSelectRoom{{5, 42, 54, 38}, &pictures["CH_btn_chat_room_change"], leaveRoom, &SoundF::AudCoin};
    Button ButChatDelete{
        {660, 42, 54, 38}, &pictures["CH_btn_delete_chat_room"], [this] { askToDelete(); }, &SoundF::AudCoin};
    Button ButGotoBottom{
        {740, 460, 70, 40}, &pictures["CH_btm_lastest_msg"], [] { gMsgMoveBottom = true; }, &SoundF::AudCoin};

    ColumnTable rooms{{0, 82, 833, 448}};
    MsgBoxF::Question question;
    // Starts with the text that is already there, so words left from an earlier opening do not
    // count as typing.
    std::string gOldText = gInputText;
    float gOldPos = gMsgScrollPos.y;
    // The 0 of a new Overlay differs from every real height, as even an empty room has 15. So the
    // first frame of a room goes to the newest line.
    int heightSeen = 0;  // height of all lines in the last frame

    static void send();
    static void leaveRoom();
};
std::optional<Overlay> overlay;

// The chat takes no touches while new lines are fetched. So they are fetched later if the player types or scrolls.
void putOffRefresh() {
    // Can lengthen the wait but not shorten it: 1'200 becomes 5'000, while 8'000 stays.
    gInputRefreshInterval = std::max(gInputRefreshInterval, 5'000.0f);
}

void PrepareRoomGet(int untilConnectingBox) {
    NetProcessF::gNetDispalyBoxTime = untilConnectingBox;
    NetProcessF::startRequest("MSG05");
}

// Until the first load is done, a request goes out each time gFirstLoadInterval runs down, and the
// interval starts again. After that, the refresh timer fires once on reaching 0 and rests there
// until it is set anew. It is held at 0 or above, because the test for exactly 0 would miss a
// negative value: 10 left and a frame of 16 gives 0, and the request starts.
void fetchWhenDue(float elapsed) {
    if (gRoomFirstLoadData) {
        gFirstLoadInterval -= elapsed;
        if (gFirstLoadInterval > 0) return;
        gFirstLoadInterval = refreshPause;
        PrepareRoomGet(2'000);
    } else if (gInputRefreshInterval > 0) {
        gInputRefreshInterval = std::max(gInputRefreshInterval - elapsed, 0.0f);
        if (gInputRefreshInterval == 0) PrepareRoomGet(3'000);
    }
}

// Takes the row in the list, not the room number. Going back into the room just left keeps its
// lines and saves nothing. For another room, the old lines are cleared before loadRoom, so that
// the two rooms do not mix.
void enterRoom(int row) {
    gRoomArrNo = row;
    gUserRoomNo = gRoomNo[row];
    if (gUserRoomNo == gOldRoomNo) return;
    SaveDataF::SaveKey(savedRoom, CStr(gUserRoomNo));
    SaveDataF::DataSave();
    gLines.clear();
    loadRoom();
}

// Setting the number to 0 brings back the list in the next frame. The old number is kept for
// enterRoom to compare.
void Overlay::leaveRoom() {
    gOldRoomNo = std::exchange(gUserRoomNo, 0);
}

void Overlay::send() {
    if (gInputText.empty() || gInputInterval != 0) return;
    SoundF::effect(SoundF::AudCoin);
    NetProcessF::startRequest("MSG04");
}

void Overlay::askToDelete() {
    question.ask(TxtF::getMsg("Chat_DeleteMsg"), [](bool yes) {
        if (yes) deleteLines();
    });
}

// Two of the cell functions capture this, so the Overlay must not be copied or moved; emplace
// builds it in its final place. The column widths add up to 66 + 502 + 121 + 121 = 810, the width
// of the background.
Overlay::Overlay() {
    const auto number = [](const Cell& cell) {
        DrawF::DrawTextScroll(CStr(gRoomNo[cell.row]), cell.area, {22, 1}, Align::centre, DrawF::yellow, Fit::cut);
    };
    const auto title = [](const Cell& cell) {
        DrawF::DrawTextScroll(gRoomDesc[cell.row], cell.area.inset(10, 0), 22, Align::left, DrawF::yellow, Fit::cut);
    };
    const auto flag = [this](const Cell& cell) {
        drawFlag("LN_", cell.row, cell.area.left() + 22, cell.area.top() + 2);
    };
    const auto enter = [this](const Cell& cell) {
        cell.button(pictures["RA_guide_btn_1"], 12, 8, enterRoom, &SoundF::AudClick);
        DrawF::DrawTextScroll(TxtF::Chat_Enter, {cell.area.x + 12, cell.area.y + 8, 98, 46}, 20, Align::centre);
    };
    rooms.columns = {{"", 66, number}, {"", 502, title}, {"", 121, flag}, {"", 121, enter}};
    rooms.keptScroll = &gRoomPosY;
}

void Overlay::drawFlag(const std::string& family, int room, int left, int top) {
    const int flag = gRoomFlag[room];
    // Other numbers draw nothing, so the album is not asked for a picture outside this range.
    // Family "LN_S" and flag 5 give "LN_S5".
    if (flag >= 0 && flag <= 30) DrawF::DrawSimpleTexture(pictures[family + CStr(flag)], left, top);
}

void Overlay::drawFrame(std::string_view title, int height) {
    DrawF::DrawSimpleTexture(pictures["CH_title_bar"], 0, 42);
    DrawF::DrawText(title, {155, 40, 500, 40}, Align::centre, DrawF::white, 0.9f, Fit::cut);
    DrawF::DrawSimpleTexture(pictures["CH_chat_room_bg"], {0, 82, 810, height});
}

void Overlay::drawRooms() {
    drawFrame(TxtF::Chat_SelectTitle, 489);
    rooms.drawRows(gRooms.rows());
}

void Overlay::drawRoom() {
    drawFrame(gRoomDesc[gRoomArrNo], 450);
    ButChatDelete.shown = !gRoomMsgStr[gRoomArrNo].empty();
    drawButtons({&ButChatDelete, &ButSelectRoom});
    drawInputLine();
    drawLines();
}

void Overlay::drawInputLine() {
    DrawF::DrawSimpleTexture(pictures["CH_chat_room_bar"], 0, 530);
    ButChatSend.draw();
    drawFlag("LN_S", gRoomArrNo, 1, 531);
    DrawF::DrawText(TxtF::Chat_Title + CStr(gUserRoomNo), {70, 530, 130, 38}, Align::left, DrawF::yellow, 0.8f,
                    Fit::cut);
    // During the pause after a message, a countdown takes the place of the input field. Part
    // seconds are cut off, so 4'900 shows as 4.
    if (gInputInterval != 0) {
        DrawF::DrawText(TxtF::Chat_AllowSpeak1 + CStr(int(gInputInterval / 1000)) + TxtF::Chat_AllowSpeak2,
                        {230, 530, 490, 38}, Align::left, DrawF::gray, 0.9f);
        return;
    }
    gInputText = DrawF::InputText(gInputText, {213, 530, 504, 38}, {.maxLength = 100, .font = {0.8f, 0.9f}});
    if (std::exchange(gOldText, gInputText) != gInputText) putOffRefresh();
}

void Overlay::drawLines() {
    const int height = heightOfBubbles();
    // Compares with the height of the last frame, before new lines were added. With 1000 seen, a
    // position of 540 counts as the newest (540 + 448 + 15 = 1003), but 530 does not. A player who
    // has scrolled up to read is therefore left in place.
    const bool atNewest = gMsgScrollPos.y + gMsgScrollDispArea.height + 15 >= float(heightSeen);
    if (std::exchange(heightSeen, height) != height && atNewest) gMsgMoveBottom = true;
    // The full height lies beyond the last useful position; what BeginScroll returns then replaces
    // it.
    if (std::exchange(gMsgMoveBottom, false)) gMsgScrollPos.y = float(height);
    gMsgScrollPos = DrawF::BeginScroll(gMsgScrollDispArea, gMsgScrollPos, {0, 0, 810, height});
    const int bottom = int(gMsgScrollPos.y + gMsgScrollDispArea.height);
    drawBubbles(pictures["CH_say_box_300x100_color_1"], int(gMsgScrollPos.y), bottom);
    DrawF::EndScroll(height);  // without the sign for more lines below, because ButGotoBottom says it
    if (std::exchange(gOldPos, gMsgScrollPos.y) != gMsgScrollPos.y) putOffRefresh();

    // With the visible part ending at 800, the button appears from a height of 901. Once it is
    // hidden, the new lines count as seen, and the count is cleared before DrawQty shows it.
    ButGotoBottom.shown = height > bottom + 100;
    if (!ButGotoBottom.shown) gNoofNewMsg = 0;
    ButGotoBottom.draw();
    DrawQty(gNoofNewMsg, 722, 450);
}

void Overlay::touch(const ControlF::Press& press) {
    // Comes first, because closing must work both in the list and in a room.
    if (touchButtons(press, {&ButChatClose})) return;
    if (gUserRoomNo == 0) {
        rooms.touch(press);
        return;
    }
    if (press.scrolls) gMsgScrollPos.y += ControlF::isMouseMove(ARect(gMsgScrollDispArea), press.moved);
    touchButtons(press, {&ButChatSend, &ButSelectRoom, &ButChatDelete, &ButGotoBottom});
}

}  // namespace

// Returns to the room that enterRoom saved last.
void Start_Chat() {
    gUserRoomNo = ValInt(SaveDataF::getKey(savedRoom));
    if (gRooms.rows() == 0) {
        NetProcessF::startRequest("MSG03");
    } else {
        showRooms();
    }
}

void Draw_Chat(float lTimeElapsed) {
    if (!gShowChat) return;
    if (!overlay) overlay.emplace();
    gInputInterval = std::max(gInputInterval - lTimeElapsed, 0.0f);
    DrawF::Draw_Dark_BG();
    gUserRoomNo != 0 ? overlay->drawRoom() : overlay->drawRooms();
    if (gUserRoomNo != 0 && !gCloseChat && nothingAbovePopUps()) fetchWhenDue(lTimeElapsed);
    // Asked again, because fetchWhenDue may just have started a request.
    if (nothingAbovePopUps()) overlay->touch(ControlF::readPress());
    // The Overlay is destroyed here and not in the action of the close button, which belongs to
    // the Overlay and would still be running.
    if (!gCloseChat) return;
    closeBox("Chat", gShowChat, gCloseChat);
    overlay.reset();
}

void forgetChat() {
    ClearRoomList();
    gLines.clear();
    gInputText.clear();
    gUserRoomNo = gOldRoomNo = gNoofNewMsg = 0;
    gCloseChat = true;  // the chat may still be open while the title screen loads
}

}  // namespace ChatF
