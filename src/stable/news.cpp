/*
 * Shows a menu of eight buttons that lead to the news, social pages, events, settings and the bag,
 * with a badge for what is new. Small functions work out the number for each kind of news. Draw
 * uses them for the badges, and CheckNoofNews uses the same ones for a total that can be had
 * without opening the menu, so the two agree. Opening the news page marks it as read, which clears
 * its badge.
 */
#include "stable/news.h"

#include <string>

#include "boxes/bag.h"
#include "frame/button.h"
#include "frame/loading_box.h"
#include "frame/message_box.h"
#include "frame/number_fonts.h"
#include "frame/saved_data.h"
#include "frame/textures.h"
#include "social/club/club.h"
#include "social/friends.h"
#include "social/gifts.h"
#include "social/mail.h"
#include "stable/stable.h"
#include "text/catalogue.h"
#include "world/account.h"
#include "world/events.h"

namespace MainScrF {
namespace {

using namespace PubF;
using platform::Picture;
using platform::Texture;

// Only a change of date is known, not how many items are new, so this is 0 or 1.
int unreadNews() {
    return gLastNewsDate != gNewsDate ? 1 : 0;
}
int friendRequests() {
    return gFriendRequest;
}
int clubActions() {
    return gGroupAction;
}
int events() {
    return gEventCount1 + gEventCount2;
}
int gifts() {
    return gNewGift;
}
int mails() {
    return gNewMail + gNewUserMail + gNewGroupMail;
}

void openNews() {
    // The date is saved only when it has changed, so opening the page again writes nothing. From
    // here on unreadNews gives 0.
    if (gNewsDate != gLastNewsDate) {
        gLastNewsDate = gNewsDate;
        SaveDataF::SaveKey("NDTE", gLastNewsDate);
        SaveDataF::DataSave();
    }
    MsgBoxF::openSocialPage();
}

struct News : Panel {
    void Draw() override;
    bool Touch(const ControlF::Press& press) override;

    // A glowChannel of 0 means that the button doesn't glow, even if it has news, as with the
    // events.
    void drawButton(const Button& button, int icon, const std::string& label, int news = 0, int glowChannel = 0);

    Texture TexNE_notice_btn = Picture::load("NE_notice_btn");
    Texture TexNE_notice_btn_light = Picture::load("NE_notice_btn_light");
    // Icons are numbered from 1 to 8 and the number is used as the index, so there are nine places
    // and the first stays empty.
    Textures<9> TexNE_notice_btn_icon;

    // The buttons form two rows of four, with columns 176 apart, from 103 to 631, and rows 168
    // apart, at 166 and 334.
    static constexpr Rect place(float left, float top) { return {left, top, 138, 128}; }
    Button ButNews_News{place(103, 166), &TexNE_notice_btn, openNews};
    Button ButNews_Friend{place(279, 166), &TexNE_notice_btn, FriendF::openFriends};
    Button ButNews_Group{place(455, 166), &TexNE_notice_btn, UserGroupF::openClub};
    Button ButNews_Events{place(631, 166), &TexNE_notice_btn, [] { gMainScreen = eventsScreen; }};
    Button ButNews_Setting{place(103, 334), &TexNE_notice_btn, [] { LoadingBoxF::GoScene("Setting"); }};
    Button ButNews_Gift{place(279, 334), &TexNE_notice_btn, GiftF::openGifts};
    Button ButNews_Mail{place(455, 334), &TexNE_notice_btn, MailF::openMail};
    Button ButNews_Bag{place(631, 334), &TexNE_notice_btn, ItemListF::Start_ItemList};
    // It has no picture, and Draw leaves it out: it is only an area that takes presses.
    Button ButNews_Close{{775, 18, 80, 80}, nullptr, [] { gMainScreen = noScreen; }, &SoundF::AudClose, true};

    News() {
        for (int icon = 1; icon <= 8; ++icon)
            TexNE_notice_btn_icon[icon] = Picture::load("NE_notice_btn_" + CStr(icon));
    }
};

void News::Draw() {
    DrawF::Draw_Box(BoxSize::large, TxtF::News_Title);
    drawButton(ButNews_News, 1, TxtF::News_News, unreadNews(), 1);
    drawButton(ButNews_Friend, 2, TxtF::News_Friend, friendRequests(), 5);
    drawButton(ButNews_Group, 3, TxtF::News_Group, clubActions(), 6);
    drawButton(ButNews_Events, 8, TxtF::News_Events, events());
    drawButton(ButNews_Setting, 4, TxtF::News_Setting);
    drawButton(ButNews_Gift, 5, TxtF::News_Gift, gifts(), 2);
    drawButton(ButNews_Mail, 6, TxtF::News_Mail, mails(), 3);
    drawButton(ButNews_Bag, 7, TxtF::News_Bag);
}

void News::drawButton(const Button& button, int icon, const std::string& label, int news, int glowChannel) {
    const int left = int(button.area.x);
    const int top = int(button.area.y);
    button.draw();
    DrawF::DrawButtonDown(TexNE_notice_btn_icon[icon], left, top, button.pressed);
    DrawF::DrawText(label, {left, top + 82, 138, 35});
    // The glow goes over the icon and label but under the badge, which is drawn last to stay
    // readable.
    if (news > 0 && glowChannel != 0)
        DrawF::DrawTextureShrink(TexNE_notice_btn_light, left, top, Pulse{1, glowChannel});
    DrawQty(news, left, top);
}

bool News::Touch(const ControlF::Press& press) {
    // The news button is always drawn, but it takes presses only while gAllowBet is set.
    if (gAllowBet && touchButtons(press, {&ButNews_News})) return true;
    return touchButtons(press, {&ButNews_Friend, &ButNews_Group, &ButNews_Events, &ButNews_Setting, &ButNews_Gift,
                                &ButNews_Mail, &ButNews_Bag, &ButNews_Close});
}

}  // namespace

std::unique_ptr<Panel> makeNews() {
    return std::make_unique<News>();
}

// Counts the kinds of news, not the single items: three gifts and two mails give 2. The result
// lies between 0 and 6.
int CheckNoofNews() {
    int count = 0;
    // A new kind of news must be added to this list as well as to Draw, or the total will miss it.
    for (const auto news : {unreadNews, friendRequests, clubActions, events, gifts, mails})
        if (news() > 0) ++count;
    return count;
}

}  // namespace MainScrF
