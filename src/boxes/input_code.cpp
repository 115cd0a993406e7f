/*
 * Asks for a player number, a password or a comment and checks it before closing. Start_InputCode
 * sets the kind, the words and the first text; Draw_InputCode edits gShowInputResult directly in
 * each frame. "Yes" runs CheckCodeValid, which closes the box if fault finds nothing and otherwise
 * leaves it open with a message.
 */
#include "boxes/input_code.h"

#include <algorithm>

#include "boxes/buy_item.h"
#include "boxes/entry_box.h"
#include "frame/name_rules.h"
#include "frame/pending_request.h"
#include "frame/session.h"
#include "frame/tell.h"

namespace InputCodeF {
namespace {

using namespace PubF;

constexpr int longestComment = 15;

int gInputType = playerNumber;
std::string gInputCodeTitle, gInputCodeDesc;

// Returns the name of the message that says what is wrong with the text; empty if nothing is.
std::string_view fault(const std::string& text) {
    if (gInputType == playerNumber) {
        if (text.empty()) return "InputCode_notNull";
        // The form is checked before the text is turned into a number for the comparison with the
        // player's own.
        if (Len(text) != 9 || !CheckMemberID(text)) return "User_IDError";
        if (ValInt64(text) == gUserID) return "User_InputTransferUser";
    } else if (gInputType == password) {
        if (!CheckPassword(text)) return "User_InputPasswordError";
    } else {
        if (!CheckisEnglish(text)) return "Comment_EnglishOnly";
        if (Len(text) > longestComment) return "Comment_TooLog";
    }
    return {};
}

void CheckCodeValid() {
    if (gInputType < playerNumber || gInputType > comment) return;
    if (const std::string_view message = fault(gShowInputResult); !message.empty())
        return MsgBoxF::tell(message, gInputCodeDesc);
    // Start_InputCode sets this to false and the close button leaves it so. For a comment, that
    // tells an emptied text that was confirmed from one that was given up.
    gInputChange = gInputType == comment;
    gShowInputCode = false;
}

EntryBox box{CheckCodeValid, [] {
                 gShowInputResult.clear();
                 gShowInputCode = false;
             }};

}  // namespace

void Start_InputCode(const std::string& lTitle, const std::string& lDesc, const std::string& lDefault, int InputType) {
    gInputCodeTitle = lTitle;
    gInputCodeDesc = lDesc;
    gShowInputResult = lDefault;
    gInputType = InputType;
    gInputChange = false;
    gShowInputCode = true;
    // The box is one object used for every kind of entry, so its slide and the hiding of letters
    // must be set anew at each opening.
    box.again();
    box.ButClose.back = true;
    box.secret = InputType == password;
}

void Draw_InputCode(float) {
    if (!gShowInputCode) return;
    // A text that is already too long when the box opens is shown whole, and the player can shorten it.
    const int longest = std::max(gInputType == comment ? longestComment : 10, Len(gShowInputResult));
    // The limit shrinks with the text. A comment that opens with 20 units has the limit 20; once
    // one is deleted, the next frame allows 19, and so on down to 15.
    box.draw(gInputCodeTitle, gInputCodeDesc, gShowInputResult, 280, longest);
    // The box is still drawn under a request, a message or the purchase box, but its buttons do
    // not react then.
    if (!NetProcessF::requestCoversScreen() && !MsgBoxF::gShowMsgBox && !BuyItemF::gShowBuyItem)
        touchButtons(ControlF::readPress(), {&box.ButYes, &box.ButClose});
}

}  // namespace InputCodeF
