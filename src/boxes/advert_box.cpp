// The pop-up that offers a film: for one of five hidden gifts, for keeping a ride, or for another horse to ride.
#include "boxes/adverts.h"
#include "frame/button.h"
#include "frame/pending_request.h"
#include "frame/popups.h"
#include "frame/textures.h"
#include "text/catalogue.h"
#include "world/events.h"

namespace AdvViewF {
namespace {

using namespace PubF;
using namespace DrawF;
using namespace New_ResultLogger;

constexpr int gifts = 5;
constexpr int hidden = 1;

int gAdvViewType = forGift;
// Slots are counted from 1 to 5, like gAdvItemPos, so the arrays have one place more and index 0
// stays unused.
Slots<int, gifts + 1> gAdvGift_ItemNo, gAdvGift_Qty, gAdvGift_Get;
bool gAdvFullOn = false;  // the player may still choose one of the gifts
Texture giftCard;
// FinishAdvView calls this for each type except forGift, so those types must come with a function.
bool (*payReward)() = nullptr;

Button ButAdvViewStart{{377, 230, 122, 53}, &TexMA_btn_register3, AdmobF::Admob_ShowRewardVideo, &SoundF::AudCoin};
Slots<Button, gifts + 1> ButAdvViewGiftStart;
Button ButAdvViewClose{{},
                       nullptr,
                       [] {
                           gRewardStatus = rewardIdle;
                           gCloseAdvView = true;
                       },
                       &SoundF::AudClose,
                       true};

// Returns whether the server has sent all five gifts and at least one of them is still hidden.
bool readGifts() {
    const Fields list = getData2(gAdvGift, "~");
    bool complete = true, anyHidden = false;
    for (int slot = 1; slot <= gifts; ++slot) {
        // Each gift takes three fields: item, quantity and state. Slot 1 reads fields 0 to 2, and
        // slot 5 reads fields 12 to 14. A 0 as item or quantity marks the list as incomplete.
        gAdvGift_ItemNo[slot] = ArrayInt(list, slot * 3 - 3);
        gAdvGift_Qty[slot] = ArrayInt(list, slot * 3 - 2);
        gAdvGift_Get[slot] = ArrayInt(list, slot * 3 - 1);
        complete &= gAdvGift_ItemNo[slot] != 0 && gAdvGift_Qty[slot] != 0;
        anyHidden |= gAdvGift_Get[slot] == hidden;
    }
    return complete && anyHidden;
}

// Drawing and touching both ask this, so a button that is drawn gray takes no press. After
// revealGifts, gAdvFullOn is false and no gift can be picked, even if it is still hidden.
bool canPick(int slot) {
    return gAdvViewType == forGift && gAdvFullOn && gAdvGift_Get[slot] == hidden;
}

const Texture& getItemTex(int code) {
    if (code == 1 || (code >= 15 && code <= 18)) return TexMA_TrainingIcon[code];
    // Code 203 leads to equipment icon 3. A code outside 202 to 204 that has no training icon
    // either falls back to icon 1.
    return TexIT_icon_equipment[code >= 202 && code <= 204 ? code - 200 : 1];
}

void drawDetail(const std::string& words) {
    DrawText(words, {192, 155, 492, 38}, Align::centre, black);
}

void drawGifts() {
    Draw_Box(BoxSize::medium, TxtF::AdvView_Title);
    drawDetail(TxtF::AdvView_Detail);
    for (int slot = 1; slot <= gifts; ++slot) {
        const Button& button = ButAdvViewGiftStart[slot];
        const int left = button.area.left();
        DrawSimpleTexture(giftCard, left, 216);
        if (gAdvGift_Get[slot] == hidden) {
            DrawSimpleTexture(TexPT_btn_help, left + 22, 260);
        } else {
            DrawSimpleTexture(getItemTex(gAdvGift_ItemNo[slot]), {left + 29, 246, 64, 60});
            DrawText("x " + CStr(gAdvGift_Qty[slot]), {left, 316, 122, 36}, Align::centre, yellow);
        }
        const bool open = canPick(slot);
        DrawButtonDown(open ? TexMA_btn_register3 : TexMA_btn_register4, button.area, open && button.pressed);
        DrawText(TxtF::AdvView_Start, button.area, Align::centre, open ? white : gray);
    }
}

void drawOffer() {
    const bool saves = gAdvViewType == forSavedRace;
    Draw_Box(BoxSize::small, saves ? TxtF::AdvView_Title2 : TxtF::AdvView_Title3, 192, 82, Person::hostess);
    drawDetail(saves ? TxtF::AdvView_Detail2 : TxtF::AdvView_Detail3);
    ButAdvViewStart.draw();
    DrawText(TxtF::AdvView_Start, ButAdvViewStart.area);
}

void touch() {
    // The list is built anew at each call, because the type of offer and the state of the gifts
    // decide which buttons count. The close button is there in either case.
    std::vector<Button*> buttons;
    if (gAdvViewType != forGift) buttons.push_back(&ButAdvViewStart);
    for (int slot = 1; slot <= gifts; ++slot)
        if (canPick(slot)) buttons.push_back(&ButAdvViewGiftStart[slot]);
    buttons.push_back(&ButAdvViewClose);
    touchButtons(ControlF::readPress(), buttons);
}

// Runs once for each film that earned its reward, because takeReward has reset the status. For a
// gift, the box stays open until the server's answer leads to revealGifts; otherwise it stays open
// only if payReward allows another film.
void FinishAdvView() {
    if (gAdvViewType == forGift) {
        NetProcessF::startRequest("U08");
    } else {
        gCloseAdvView = !payReward();
    }
}

}  // namespace

void Start_AdvView(int lAdvType, bool (*pay)()) {
    openBox("AdvView", gShowAdvView, gCloseAdvView);
    gAdvViewType = lAdvType;
    payReward = pay;
    giftCard = LoadTextureFromRes(giftCard, "advert_gift_card", platform::Shelf::game);
    // The two places fit the medium box of drawGifts and the small one of drawOffer.
    ButAdvViewClose.area = lAdvType == forGift ? Area{714, 57, 80, 80} : Area{633, 48, 80, 80};
    for (int slot = 1; slot <= gifts; ++slot) {
        // The slot is captured by value, because the button uses it long after the loop has ended.
        const auto pick = [slot] {
            AdmobF::Admob_ShowRewardVideo();
            gAdvItemPos = slot;
        };
        // The buttons lie 126 apart and are 122 wide, which leaves gaps of 4: slot 1 begins at 124
        // and slot 5 at 628.
        ButAdvViewGiftStart[slot] = {{slot * 126 - 2, 370, 122, 53}, nullptr, pick, &SoundF::AudCoin};
    }
    // With no gift left to win, the flag is set here and the first Draw_AdvView closes the box
    // without drawing it.
    gCloseAdvView = !readGifts();
    gAdvItemPos = 0;
    gAdvFullOn = true;
    gRewardStatus = rewardIdle;  // a film that was watched elsewhere earns no reward here
}

void Draw_AdvView(float) {
    if (!gShowAdvView) return;
    if (gRewardStatus == rewardEarned) gCloseAdvView = false;  // the reward comes before the box closes
    if (!gCloseAdvView) {
        gAdvViewType == forGift ? drawGifts() : drawOffer();
        // This comes before touch(): a player who closes the box right after the film still gets the reward.
        if (!NetProcessF::requestCoversScreen() && AdmobF::takeReward()) FinishAdvView();
        if (nothingAbovePopUps()) touch();
    }
    // The flag is tested again, because FinishAdvView or touch may have set it in this same frame.
    if (gCloseAdvView) closeBox("AdvView", gShowAdvView, gCloseAdvView);
}

void revealGifts() {
    if (!gShowAdvView) Start_AdvView(forGift);  // it was closed when an earlier answer got lost
    // Start_AdvView may just have set the close flag, because the new list can be without a hidden
    // gift. Clearing it keeps the box open, so that the player sees what he has won.
    gCloseAdvView = gAdvFullOn = false;
    // The result is ignored, since the list is only needed for drawing now.
    readGifts();
}

}  // namespace AdvViewF
