// The message board: a line to write in, and the messages with the newest on top.
#include <algorithm>

#include "social/club/board_requests.h"
#include "social/club/page.h"

namespace UserGroupF {
namespace {

using namespace PubF;
using namespace DrawF;

constexpr int rowHeight = 59, textWidth = 760, textSize = 20, lineHeight = 24, mostLines = 3;

// Measures a text once and keeps the result in the entry, where 0 means not yet measured. The
// height is divided by that of an empty label and rounded: a ratio of 2.1 gives 2 lines, and a
// ratio of 5 is cut to 3.
int linesOf(GroupBoardEntry& entry) {
    if (entry.lines > 0) return entry.lines;
    namespace gui = platform::gui;
    gui::Skin* const found = gui::skin();
    // Works on a copy, so the font size of the shared skin stays as it is.
    gui::Skin skin = MainSkin[gLang];
    skin.label.fontSize = textSize;
    gui::setSkin(&skin);
    const float height = gui::labelSize(entry.text, textWidth - 10).y;  // varies a little with the screen, so lround()
    entry.lines = std::clamp(int(std::lround(height / gui::labelSize("").y)), 1, mostLines);
    // The skin in use is a local variable here, so the former one must be back before the function
    // returns.
    gui::setSkin(found);
    return entry.lines;
}

struct Board : Page {
    explicit Board(Visit& visit) : Page(visit) {
        // Each line after the first adds 24: a message of three lines is 59 + 2 * 24 = 107 high.
        list.heightOf = [](int row) { return rowHeight + (linesOf(boardEntry(row)) - 1) * lineHeight; };
    }

    void Draw() override {
        ButChatRefresh.draw();
        DrawHeader(TxtF::Group_Message);
        DrawSimpleTexture(*picture("UG_chat_room_bar"), 30, 90);
        gMessageSendStr = InputText(gMessageSendStr, {55, 90, 680, 60}, {.maxLength = 68, .font = 0.8f});
        ButChatSend.draw();
        // The position is kept outside the page and copied in and out around drawing. That is how
        // InsertMessage() can send the list back to the top.
        list.position = gMessageScrollPos;
        // Entries without a name at the end of the board are empty places. With 7 messages the
        // loop stops at 7, and the list is told of 93 blank rows.
        int posts = boardLength;
        while (posts > 0 && boardEntry(posts).name.empty()) --posts;
        list.blankRows = boardLength - posts;
        list.draw(
            boardLength, [this](const List::Row& row) { Draw_Message(boardEntry(row.number), row.top, row.height); },
            rowHeight);
        gMessageScrollPos = list.position;
    }

    // An empty place still gets its background. The height must be the one from heightOf, since
    // the text is given what is left under the heading.
    void Draw_Message(const GroupBoardEntry& entry, int top, int height) {
        constexpr Color green{0.35f, 1, 0.45f, 1}, silver{0.7f, 0.7f, 0.7f, 1};
        DrawSimpleTexture(*picture("UG_chat_room_bg"), {0, top, 810, height});
        if (entry.name.empty()) return;
        DrawTextScroll(entry.name, {25, top + 3, 600, 26}, 18, Align::left, entry.writer == gUserID ? yellow : green,
                       Fit::cut);
        DrawTextScroll(Mid(ServerToClientDate(entry.dateTime), 6, 11), {634, top + 3, 150, 26}, 18, Align::right,
                       silver, Fit::cut);
        DrawTextScroll(entry.text, {35, top + 26, textWidth, height - 29}, {textSize, 1}, Align::left, white,
                       Fit::wrapAndCut);
    }

    void Touch(const ControlF::Press& press) override {
        list.touch(press);
        // Saved at once, because Draw() sets the list from this value and would otherwise undo the
        // scrolling.
        gMessageScrollPos = list.position;
        touchButtons(press, {&ButChatRefresh, &ButChatSend});
    }

    List list{{30, 150, 831, 418}, rowHeight};
    Button ButChatRefresh{gLButton2, picture("UG_btn_refresh"), PrepareMessageGet};
    Button ButChatSend{{758, 93, 78, 53}, picture("UG_chat_room_send_btn"), PrepareMessageSend};
};

}  // namespace

std::unique_ptr<Page> makeBoard(Visit& visit) {
    return std::make_unique<Board>(visit);
}

}  // namespace UserGroupF
