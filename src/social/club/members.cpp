// The members on six pages, and what the leader can do there: dismiss or pay a member, make a member the new leader,
// and erase the records.
#include <algorithm>

#include "frame/name_rules.h"
#include "social/club/club_requests.h"
#include "social/club/page.h"
#include "social/player_columns.h"
#include "world/silks.h"

namespace UserGroupF {
namespace {

using namespace PubF;
using namespace DrawF;
using namespace TxtF;
using MsgBoxF::tell;
using NetProcessF::startRequest;

// Counts from 1 like table.page, and must follow the order of table.pages and of the titles in
// Draw.
enum { championshipPage = 1, seasonPage, winsPage, placesPage, titlesPage, fundsPage };

const auto isPlayer = isPlayerIn(gGroupMember_UserID);

// The order is fixed: style and three colours for the body, then the same four for the sleeves and
// for the cap. Draw passes this function to PrepareShirtTexture to make the pictures of the rows.
ShirtDesign shirtOf(int row) {
    return shirtDesign({gGroupMember_BodyStyle[row], gGroupMember_BodyColour0[row], gGroupMember_BodyColour1[row],
                        gGroupMember_BodyColour2[row], gGroupMember_SleeveStyle[row], gGroupMember_SleeveColour0[row],
                        gGroupMember_SleeveColour1[row], gGroupMember_SleeveColour2[row], gGroupMember_CapStyle[row],
                        gGroupMember_CapColour0[row], gGroupMember_CapColour1[row], gGroupMember_CapColour2[row]});
}

void writeTo(int row) {
    MsgBoxF::Start_InputBox(MsgBoxF::mailToPlayer, gGroupMember_UserID[row], gGroupMember_UserName[row]);
}

// Keeps the member's ID and name instead of the row number, so sorting or erasing rows while the
// box is open can't change who gets paid. The amounts are emptied so that those of an earlier
// payment don't come back.
void openPayBox(int row) {
    gGroupLeaderPaidMember_UserID = gGroupMember_UserID[row];
    gGroupLeaderPaidMember_UserName = gGroupMember_UserName[row];
    gGroupLeaderPaidMember_Credits = gGroupLeaderPaidMember_Coin = "";
    gUserGroupScreen = payBox;
}

struct Members : TablePage {
    explicit Members(Visit& visit);

    void Draw() override;
    void Touch(const ControlF::Press& press) override;

    void retire(int row);
    void handOver();
    void eraseRecord();

    Button ButChangeLeader{gLButton3, picture("UG_btn_change_leader"), [this] { handOver(); }};
    Button ButDeleteRecord{gLButton4, picture("UG_btn_delete_data"), [this] { eraseRecord(); }};
    std::vector<Texture> TexMemberShirt;
    // A position in the sorted list, counted from 1, not a row of the columns. memberAt turns it
    // into a row.
    int lSelectLineNo = 1;
};

// The pairs of numbers are the sort keys of a column and must agree with those in
// SortGroupMemberList. A tap that gives 3 or 4, for example, sorts by the combined championship
// key, so members with equal first figures are told apart by the next ones. Columns without a pair
// offer no sorting.
Members::Members(Visit& visit) : TablePage(visit) {
    const auto gold = [](const Counts& counts) { return CellContent(counts, cell::yellowNumber); };
    // The leader gets no such button in his own row; he leaves the club through the home page. The
    // pay button below has no such exception.
    const auto retireButton = [this](const Cell& at) {
        if (playerLeads() && !isPlayer(at.row)) at.button(TexPT_btn_no, 23, 4, [this](int row) { retire(row); });
    };
    const auto payButton = [this](const Cell& at) {
        if (playerLeads()) at.button(*picture("UG_btn_gift"), 12, 4, openPayBox);
    };
    const std::string paidIn = "    " + Group_Earn, paidOut = "    " + Group_Take;  // the blanks leave room for an icon

    // The 38 left free beside the name make room for the mail icon that overRow draws.
    table.columns = playerColumns(gGroupMember_FBID, gGroupMember_UserName, 38);
    table.pages = {
        {silksColumn(TexMemberShirt),
         rankColumn({1, 2}),
         {TexPT_icon_GI, 99, gold(gGroupMember_G1_G1), {3, 4}},
         {TexPT_icon_GII, 99, gGroupMember_G2_G1},
         {TexPT_icon_GIII, 99, gGroupMember_G3_G1}},
        {{Group_CurPoint, 124, gold(gGroupMember_CurPoint), {5, 6}},
         {TexPT_icon_GI, 124, gGroupMember_CurG1},
         {TexPT_icon_GII, 124, gGroupMember_CurG2},
         {TexPT_icon_GIII, 124, gGroupMember_CurG3}},
        {{TexPT_icon_GIint, 124, gold(gGroupMember_INT), {7, 8}},
         {TexPT_icon_GI, 124, gGroupMember_G1},
         {TexPT_icon_GII, 124, gGroupMember_G2},
         {TexPT_icon_GIII, 124, gGroupMember_G3}},
        {{TexPT_icon_First, 99, gold(gGroupMember_First)},
         {TexPT_icon_Second, 99, gGroupMember_Second},
         {TexPT_icon_Third, 99, gGroupMember_Third},
         {TexPT_icon_Fourth, 99, gGroupMember_Fourth},
         {TexPT_icon_Lost, 99, gGroupMember_Lost}},
        {{TexPT_FullWin, 124, gold(gGroupMember_NoofFullWin), {11, 12}},
         {TexPT_friend_bar_icon_trainer, 124, gold(gGroupMember_NoofTopTrainer), {13, 14}},
         {TexPT_friend_bar_icon_horse_king, 124, gold(gGroupMember_NoofTopHorse), {15, 16}},
         {Group_Delete, 124, retireButton}},
        {{paidIn, 99, gold(gGroupMember_CreditsIn), {17, 18}},
         {paidOut, 99, gold(gGroupMember_CreditsOut), {19, 20}},
         {paidIn, 99, gold(gGroupMember_CoinIn), {21, 22}},
         {paidOut, 99, gold(gGroupMember_CoinOut), {23, 24}},
         {Group_Paid, 99, payButton}},
    };
    // The key is stored as well as used, because DeleteGroupMemberList and eraseRecords sort again
    // by gGroupMember_SortBy after they change the rows.
    table.sorting = {&gGroupMember_SortNo, &gGroupMember_SortBy,
                     [](int key) { SortGroupMemberList(gGroupMember_SortBy = key); }, &SoundF::AudSelect};
    table.marked = isPlayer;
    table.overRow = [](const Cell& row) {
        if (!isPlayer(row.row)) row.button(TexPT_icon_email, 274, 16, writeTo);
    };
}

void Members::Draw() {
    // Reads and clears the flag in one step, so the shirts are made once after a change and not at
    // each draw. DeleteGroupMemberList sets it, since the shirts belong to row numbers.
    if (std::exchange(gGroupMember_ReloadTex, false))
        TexMemberShirt = PrepareShirtTexture(gGroupMembers.rows(), shirtOf);
    const int page = visit.lCurPage = table.page;
    // Keeps the selection inside a list that may have become shorter: with position 7 and five
    // rows left it becomes 5. The inner max gives an empty list an upper bound of 1, because
    // std::clamp needs bounds that aren't reversed.
    lSelectLineNo = std::clamp(lSelectLineNo, 1, std::max(gGroupMembers.rows(), 1));
    ButChangeLeader.shown = playerLeads();
    // The season page is left out, because eraseRecord knows just two kinds: the championship
    // record for page 1 and the total record for the others.
    ButDeleteRecord.shown = playerLeads() && (page == championshipPage || page == winsPage || page == placesPage);

    drawPageButton();
    drawButtons({&ButChangeLeader, &ButDeleteRecord});
    const std::array titles{Group_Title1,          Group_Title2, Group_Title3 + " - 1",
                            Group_Title3 + " - 2", Group_Title5, Group_Title6};
    DrawHeader(titles[std::size_t(page - 1)], page, table.pageCount());
    table.draw(gGroupMembers.rows(), lSelectLineNo);
    if (page != fundsPage) return;
    // Puts the icons into the blanks before the labels, at 349, 448, 547 and 646. The step of 99
    // is the column width of this page, and the fifth column, with the pay buttons, gets none.
    for (int column = 0; column < 4; ++column)
        DrawSimpleTexture(column < 2 ? TexPT_Credits_icon : TexPT_Coin_icon, 349 + 99 * column, 95);
}

// The buttons come first, and a press they take never reaches the table. A tap on the table
// selects a position, which handOver uses later.
void Members::Touch(const ControlF::Press& press) {
    if (touchButtons(press, {&ButPage, &ButDeleteRecord, &ButChangeLeader})) return;
    if (const ColumnTable::Tap tap = table.touch(press)) {
        SoundF::effect(SoundF::AudClose);
        lSelectLineNo = tap.position;
    }
}

// The ID and name are copied before the question, because the answer comes later and the row may
// then belong to another member.
void Members::retire(int row) {
    gGroupLeaderQuitMember_UserID = gGroupMember_UserID[row];
    gGroupLeaderQuitMember_UserName = gGroupMember_UserName[row];
    askBefore("N10", "Group_LeaderQuitMember", gGroupLeaderQuitMember_UserName);
}

// Works on the selected line, unlike the buttons in the rows, which are given their row. Row 0
// means that the position holds no member, as in an empty list, and then nothing happens.
void Members::handOver() {
    const int row = memberAt(lSelectLineNo);
    if (row == 0) return;
    if (isPlayer(row)) return tell("Group_ChangeLeaderToOther");
    gGroupChangeLeader_UserID = gGroupMember_UserID[row];
    gGroupChangeLeader_UserName = gGroupMember_UserName[row];
    askBefore("N13", "Group_ConfirmChangeLeader", gGroupChangeLeader_UserName);
}

void Members::eraseRecord() {
    const bool championship = table.page == championshipPage;
    // Set before the question, since the request in askBefore carries nothing but its code. The
    // choice follows the page on show at the moment of the press.
    gGroupDeleteRecordType = championship ? championshipRecord : totalRecord;
    askBefore("N14", championship ? "Group_DeleteRecordG1" : "Group_DeleteTotalRecord");
}

// The two names are easy to mix up: the field ending in Credits holds coins and the one ending in
// Coin holds diamonds. The texts are joined so that one check covers both. Amounts of 500 and 0
// pass the test for zero, 0 and 0 don't, and the request then still depends on fundsCover.
void PrepareMemberPaid() {
    const bool digitsOnly = CheckMemberID(gGroupLeaderPaidMember_Credits + gGroupLeaderPaidMember_Coin);
    const int coins = ValInt(gGroupLeaderPaidMember_Credits), diamonds = ValInt(gGroupLeaderPaidMember_Coin);
    if (!digitsOnly || (coins == 0 && diamonds == 0)) return tell("Group_InputCreditsorCoin");
    if (fundsCover(coins, diamonds)) startRequest("N12");
}

// The box gets references to the shared texts, so what is typed lands where PrepareMemberPaid
// reads it. Confirming doesn't close the box here; close does.
struct PayBox : AmountsBox {
    using AmountsBox::AmountsBox;

    void Draw() override {
        draw(Group_PaidTo + gGroupLeaderPaidMember_UserName, {User_Credits, gGroupLeaderPaidMember_Credits},
             {User_Coin, gGroupLeaderPaidMember_Coin}, white);
    }
    void confirm() override { PrepareMemberPaid(); }
    void close() override { gUserGroupScreen = noBox; }
};

}  // namespace

std::unique_ptr<Page> makeMembers(Visit& visit) {
    return std::make_unique<Members>(visit);
}

std::unique_ptr<Page> makePayBox(Visit& visit) {
    return std::make_unique<PayBox>(visit);
}

}  // namespace UserGroupF
