/*
 * Draws the mailbox by tabs and lets the player open, answer and delete mail. Each draw collects
 * the table rows of the current tab in onTab, and a touch uses this list to turn the tapped line
 * into a row of gMail. Opening a mail shows its stored text or first fetches the long text with
 * M02, whose reply then marks and shows it. Read marks and deletions go into the saved data right
 * away. openMail chooses the tab before the scene is made, and the constructor then looks at the
 * counts of new mail.
 */
#include "social/mail.h"

#include "frame/list.h"
#include "frame/number_fonts.h"
#include "frame/pending_request.h"
#include "frame/saved_data.h"
#include "frame/tell.h"
#include "social/post_screen.h"
#include "world/account.h"
#include "world/mail_store.h"

namespace MailF {
namespace {

using namespace PubF;
using platform::Picture;
using platform::Texture;

struct Scene : PostScreen {
    Scene();

    void Draw() override;
    void Touch(const ControlF::Press& press) override;

    void Draw_Main();
    void Draw_MailSystem();
    void drawMail(const List::Row& line, int row);
    void showTab(int tab);
    void askToDeleteAll();

    Texture TexML_new = Picture::load("ML_new");
    Texture TexML_box_pic = Picture::load("ML_box_pic_0");
    Texture TexLC_receive_box_btn_bg = Picture::load("LC_receive_box_btn_bg");
    Texture TexLC_receive_box_btn_1 = Picture::load("LC_receive_box_btn_1");
    Texture TexLC_receive_box_btn_2 = Picture::load("LC_receive_box_btn_2");
    Texture TexPT_btn_delete = Picture::load("PT_btn_delete");

    Button ButDeleteAll{gLButton2, &TexPT_btn_delete, [this] { askToDeleteAll(); }};
    Button ButFacebook{gLButton3, &TexFB_btn_facebook, MsgBoxF::openSocialPage};
    // The tab buttons have no picture of their own. Draw_Main draws the strip and the highlighted
    // tab under them.
    Button ButMailUser{{34, 48, 397, 53}, nullptr, [this] { showTab(playerTab); }, &SoundF::AudClick};
    Button ButMailSystem{{439, 48, 397, 53}, nullptr, [this] { showTab(systemTab); }, &SoundF::AudClick};

    // These names number the rectangles of the list in their order, so both must change together.
    // The body covers the whole row, including the places of the other two.
    enum Place { bin, answer, body };
    List list{{30, 104, 831, 462}, rowHeight, {{738, 13, 58, 58}, {656, 5, 52, 46}, {0, -1, 812, rowHeight + 1}}};
    std::vector<int> onTab;  // rows of the mail, the newest first
    MsgBoxF::Question question;
};

// An unread mail with a long text is not marked here, because the reply to M02 does that once the
// text has arrived. A system mail that was read before shows its stored text without a request. In
// the remaining cases the title is the whole message.
void openOne(int row) {
    const bool unread = gMASStatus[row] == 0;
    const bool hasLongText = gMASDetail[row] == 1;
    if (unread && hasLongText) return NetProcessF::startRequest("M02");
    if (hasLongText && gMASType[row] == systemTab) return showLongText(row);
    if (unread) markRead(row);
    MsgBoxF::tellInTurn(MsgBoxF::StrAddEnter(gMASTitle[row]));
}

// The saved record goes first, because SaveDataF is given the row number and erase takes that row
// out of the table.
void DeleteMailSystem(int lArrNo) {
    SaveDataF::DeleteMailSystemDetail(lArrNo);
    gMail.erase(lArrNo);
}

// Deletes the read mail of the current tab and returns whether anything went. It runs from the
// last row down, so that an erase cannot move a row that is still to be checked: after row 4 of 5
// is gone, rows 1 to 3 are where they were.
bool DeleteAllMailSystem() {
    const int before = gMail.rows();
    for (int row = before; row >= 1; --row)
        if (gMASType[row] == gMailScreen && gMASStatus[row] == 1) DeleteMailSystem(row);
    return gMail.rows() < before;
}

Scene::Scene() {
    ButFacebook.shown = gOpenAllFunc;
    // Here new player mail comes before new system mail, whatever tab openMail chose. Without
    // either, the chosen tab stays, but showTab still runs to clear its count and to start at the
    // top.
    showTab(gMailUserQty > 0 ? playerTab : gMailQty > 0 ? systemTab : gMailScreen);
}

// Showing a tab counts as having seen its new mail, so its number drops to 0. The other tabs keep
// theirs.
void Scene::showTab(int tab) {
    gMailScreen = tab;
    (tab == playerTab ? gMailUserQty : tab == clubTab ? gMailGroupQty : gMailQty) = 0;
    // The buttons that lead to the mailbox show these three numbers.
    gNewMail = gMailQty;
    gNewUserMail = gMailUserQty;
    gNewGroupMail = gMailGroupQty;
    list.position = {};
}

void Scene::Draw() {
    Draw_BG();
    Draw_Main();
    Draw_MailSystem();
}

void Scene::Draw_Main() {
    drawButtons({&ButBack, &ButDeleteAll, &ButFacebook});
    DrawF::DrawSimpleTexture(TexLC_receive_box_btn_bg, 30, 44);
    if (gMailScreen == systemTab) DrawF::DrawSimpleTexture(TexLC_receive_box_btn_1, 439, 48);
    if (gMailScreen == playerTab) DrawF::DrawSimpleTexture(TexLC_receive_box_btn_2, 34, 48);
    DrawQty(gMailQty, 439, 48);
    DrawQty(gMailUserQty, 34, 48);
}

void Scene::Draw_MailSystem() {
    // Filled anew at each draw, because new mail and deletions change the row numbers.
    onTab.clear();
    // gMASSortNo is read by place and gives a row: if gMASSortNo[1] is 5, row 5 comes first.
    for (int place = 1; place <= gMail.rows(); ++place)
        if (const int row = int(gMASSortNo[place]); gMASType[row] == gMailScreen) onTab.push_back(row);
    const int mails = int(onTab.size());
    if (mails == 0) drawEmpty(TxtF::Mail_NoMail, 120);
    list.draw(
        mails, [&](const List::Row& line) { drawMail(line, onTab[std::size_t(line.number - 1)]); }, mails);
}

void Scene::drawMail(const List::Row& line, int row) {
    using DrawF::DrawTextScroll;
    const int top = line.top;
    const bool fromPlayer = gMailScreen == playerTab;
    // Without an answer button, its place belongs to the body of the row. Touch treats it the same
    // way.
    drawBar(line.number, top, line.pressed(body) || (line.pressed(answer) && !fromPlayer));
    DrawF::DrawButtonDown(TexPT_btn_delete2, 738, top + 13, line.pressed(bin));
    DrawF::DrawSimpleTexture(TexML_box_pic, 48, top + 11);
    // Double breaks are replaced before single ones, or they would leave two spaces. On the player
    // tab the title ends at 150 + 500 = 650, clear of the answer button at 662.
    DrawTextScroll(replaceAll(replaceAll(Left(gMASTitle[row], 120), "\r\r", " "), "\r", " "),
                   {150, top + 12, gMailScreen == systemTab ? 532 : 500, 36}, 25, Align::topLeft, DrawF::white,
                   Fit::cut);
    if (gMailScreen != clubTab)
        DrawTextScroll(TxtF::Mail_MailFrom + (fromPlayer ? gMASFromUserName[row] : TxtF::Mail_SystemSend),
                       {150, top + 48, 400, 34}, 22, Align::topLeft, DrawF::yellow, Fit::cut);
    if (fromPlayer) DrawF::DrawButtonDown(TexPT_icon_email, 662, top + 13, line.pressed(answer));
    DrawTextScroll(TimeToRemindTime(gMASDateTime[row]), {556, top + 48, 146, 34}, 22, Align::topRight, DrawF::yellow,
                   Fit::cut);
    if (gMASStatus[row] == 0) DrawF::DrawSimpleTexture(TexML_new, 44, top + 8);
}

// Club mail can only be looked at. While it is shown, only the two tabs take touches.
void Scene::Touch(const ControlF::Press& press) {
    if (gMailScreen != clubTab && touchButtons(press, {&ButBack, &ButDeleteAll, &ButFacebook})) return;
    // The button of the tab in view is switched off, because another showTab would throw the list
    // back to the top.
    ButMailSystem.shown = gMailScreen != systemTab;
    ButMailUser.shown = gMailScreen != playerTab;
    if (touchButtons(press, {&ButMailSystem, &ButMailUser}) || gMailScreen == clubTab) return;

    const List::Tap tap = list.touch(press);
    if (!tap) return;
    SoundF::effect(SoundF::AudSelect);
    // Must be set before openOne, because M02 reads the id of the mail from this row.
    const int row = gMailSystemArrNo = onTab[std::size_t(tap.row - 1)];
    if (tap.place == bin) {
        DeleteSystemMessage(row);
        list.target = {};  // the next mail is under the finger now: a double tap must not delete it, too
    } else if (tap.place == answer && gMailScreen == playerTab) {
        MsgBoxF::Start_InputBox(MsgBoxF::mailToPlayer, gMASFromUserID[row], gMASFromUserName[row]);
    } else {
        openOne(row);
    }
}

// Asks twice, the second time from within the first answer, and deletes only after two times yes.
// The 0 stands for the read mail of the tab that is in view.
void Scene::askToDeleteAll() {
    question.ask(TxtF::getMsg("Mail_DeleteAllReadMail"), [this](bool yes) {
        if (!yes) return;
        question.ask(TxtF::getMsg("Mail_ConfirmDelete"), [](bool sure) {
            if (sure) DeleteSystemMessage(0);
        });
    });
}

}  // namespace

// Chooses the tab for the reply to M01, which copies gMailDefaultScreen to gMailScreen. If the
// mail is here and nothing is new, no reply will follow, so gMailScreen is set directly.
void openMail() {
    const bool anyNew = gNewMail > 0 || gNewUserMail > 0 || gNewGroupMail > 0;
    if (anyNew) {
        gMailDefaultScreen = gNewMail > 0 ? systemTab : gNewUserMail > 0 ? playerTab : clubTab;
    } else if (gConnectMail) {
        gMailScreen = systemTab;
    }
    LoadingBoxF::fetchAndGo("Mail", "M01", anyNew || !gConnectMail);
}

void forgetMail() {
    ClearMailSystem();
    gConnectMail = false;
}

// Saved at once, so that the mail does not count as unread again after a restart.
void markRead(int row) {
    gMASStatus[row] = 1;
    SaveDataF::SaveMailSystemDetail(row);
    SaveDataF::DataSave();
}

void showLongText(int row) {
    const std::string& text = gMASText[row];
    const bool withPage = gMASType[row] == systemTab && gOpenAllFunc;
    // The message box shows only lines that end with '\r'.
    MsgBoxF::tellInTurn(text.ends_with('\r') ? text : text + '\r',
                        withPage ? MsgBoxF::socialPage : MsgBoxF::information);
}

// If no mail was deleted, the user is told and nothing is saved. After a deletion the mail must be
// sorted again, because gMASSortNo holds row numbers and these have moved.
void DeleteSystemMessage(int lArrNo) {
    if (lArrNo > 0) {
        DeleteMailSystem(lArrNo);
    } else if (!DeleteAllMailSystem()) {
        return MsgBoxF::tell("Mail_NoReadMail");
    }
    SaveDataF::SaveMailSystemList();
    SaveDataF::DataSave();
    SortMailSystem();
}

std::unique_ptr<SceneScript> makeScene() {
    return std::make_unique<Scene>();
}

}  // namespace MailF
