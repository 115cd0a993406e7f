// Pages for the club's leader: the players who ask to join, and a box to invite a player by his number.
#include "frame/name_rules.h"
#include "social/club/club_requests.h"
#include "social/club/page.h"

namespace UserGroupF {
namespace {

using namespace PubF;
using namespace DrawF;
using namespace TxtF;
using MsgBoxF::tell;
using NetProcessF::startRequest;

std::string gInputUserID;

// Also tells the player why when it answers false, so callers just stop.
bool hasRoom() {
    if (gGroupInfo_Member < gMaxMember) return true;
    tell("Group_MemberFull", CStr(gMaxMember));
    return false;
}

// Both ways into the club end in the same request; the flag tells them apart, 1 for an invitation
// by the leader and 0 for a player who asked to join. The two values must be set before the
// request is started.
void takeIn(std::int64_t player, bool invited) {
    gGroupRequestAccept_UserID = player;
    gGroupLeaderHaveInviteUser = invited ? 1 : 0;
    startRequest("N05");
}

void PrepareRequestAccept(int row) {
    if (hasRoom()) takeIn(gGroupRequest_UserID[row], false);
}

void PrepareRequestDelete(int row) {
    gGroupRequestDelete_UserID = gGroupRequest_UserID[row];
    startRequest("N07");
}

// The member limit is checked before the box opens, so that the leader does not type a number for
// a full club.
void openInviteBox() {
    if (!hasRoom()) return;
    gInputUserID.clear();
    gUserGroupScreen = inviteBox;
}

// The length and the form are checked before the text is turned into a number: eight digits, for
// example, end in the message and send nothing.
void PrepareInviteFromGRPID() {
    if (Len(gInputUserID) != 9 || !CheckMemberID(gInputUserID)) return tell("User_IDError");
    takeIn(ValInt64(gInputUserID), true);
}

// The table of players who ask to join, with their figures and two buttons in each row. The
// buttons hand their row to PrepareRequestAccept() or PrepareRequestDelete(), which look up the
// player's number there.
struct Requests : TablePage {
    explicit Requests(Visit& visit) : TablePage(visit) {
        const auto accept = [](const Cell& at) { at.button(TexPT_btn_yes, 11, 4, PrepareRequestAccept); };
        const auto decline = [](const Cell& at) { at.button(TexPT_btn_no, 12, 4, PrepareRequestDelete); };
        table.whenEmpty = nothingYet;
        table.columns = playerColumns(gGroupRequest_FBID, gGroupRequest_UserName);
        table.pages = {{{TexPT_icon_GIint, 99, {gGroupRequest_INT, cell::yellowNumber}},
                        {TexPT_icon_GI, 99, gGroupRequest_G1},
                        {TexPT_icon_GII, 99, gGroupRequest_G2},
                        {Friend_ConfirmInvite, 99, accept},
                        {Friend_RejectInvite, 99, decline}}};
    }

    void Draw() override {
        ButInviteFromGRPID.draw();
        DrawHeader(Group_RequestTrainer);
        table.draw(gGroupRequests.rows());
    }
    // The table gets the press only if the invite button has not taken it, so one press cannot do
    // both.
    void Touch(const ControlF::Press& press) override {
        if (!touchButtons(press, {&ButInviteFromGRPID})) table.touch(press);
    }

    Button ButInviteFromGRPID{gLButton2, picture("UG_btn_organization_join_confirm"), openInviteBox};
};

// Asks for the number of the player to invite. The field takes 9 characters, the length that
// PrepareInviteFromGRPID() demands, so the two must change together.
struct InviteBox : PricedBox {
    explicit InviteBox(Visit& visit) : PricedBox(visit, gGroupLeaderInviteCoin) { ButNo.sound = &SoundF::AudClose; }
    void Draw() override { draw(Group_InviteGRPID, User_ID, gInputUserID, 9); }
    void confirm() override { PrepareInviteFromGRPID(); }
};

}  // namespace

std::unique_ptr<Page> makeRequests(Visit& visit) {
    return std::make_unique<Requests>(visit);
}

std::unique_ptr<Page> makeInviteBox(Visit& visit) {
    return std::make_unique<InviteBox>(visit);
}

}  // namespace UserGroupF
