#include "account/login_reply.h"

#include <algorithm>
#include <functional>

#include "account/login.h"
#include "boxes/adverts.h"
#include "frame/device_setup.h"
#include "frame/saved_data.h"
#include "world/account.h"
#include "world/breeding_lines.h"
#include "world/club.h"
#include "world/events.h"
#include "world/jockeys.h"
#include "world/mail_store.h"
#include "world/meeting_clock.h"
#include "world/player_record.h"
#include "world/race_events.h"
#include "zuva/championship.h"

namespace NetProcessF {
namespace {

using namespace PubF;

// Each take() reads a value from field `at` on, and returns the number of the next field.
int take(int& value, const Fields& fields, int at) {
    value = ArrayInt(fields, at);
    return at + 1;
}
int take(std::int64_t& value, const Fields& fields, int at) {
    value = ArrayInt64(fields, at);
    return at + 1;
}
int take(Coins& value, const Fields& fields, int at) {
    value = ArrayInt64(fields, at);
    return at + 1;
}
int take(std::string& value, const Fields& fields, int at) {
    value = ArrayStr(fields, at);
    return at + 1;
}
template <class Value, int size>
int take(Slots<Value, size>& list, const Fields& fields, int at) {
    for (int i = 1; i < size; ++i) at = take(list[i], fields, at);
    return at;
}
template <class Value>
int take(ByVIP<Value>& list, const Fields& fields, int at) {
    for (Value& value : list) at = take(value, fields, at);
    return at;
}

struct Target {
    template <class Value>
    requires requires(Value& value, Fields fields) { take(value, fields, 0); }
    Target(Value& value) : read([&value](const Fields& fields, int at) { return take(value, fields, at); }) {}
    Target(std::function<int(const Fields&, int)> read) : read(std::move(read)) {}

    std::function<int(const Fields&, int)> read;
};

Target name(std::string& value) {
    return {[&value](const Fields& fields, int at) {
        value = ArrayStr(fields, at, true);
        return at + 1;
    }};
}

DateTime later(DateTime now, const Fields& fields, int at) {
    constexpr std::int64_t longest = 1'000'000'000;  // some 30 years
    return now + std::chrono::seconds(std::clamp(ArrayInt64(fields, at), -longest, longest));
}

// A date that the server sends as seconds from now.
Target moment(std::string& date) {
    return {[&date](const Fields& fields, int at) {
        date = RecordF::eventDate(ArrayInt64(fields, at));
        return at + 1;
    }};
}

// Which variables the fields are read into: `field` is the first one, and the others follow it. The game does not use
// the fields that appear neither here nor in readSpecial().
struct Group {
    int field;
    std::vector<Target> targets;
};

const std::vector<Group>& groups() {
    using namespace RecordF;
    static const std::vector<Group> all{
        // Servers
        {1, {gServerCurPort}},
        {3, {gRecordIP, gRecordCurPort, gGroupCurPort, gOtherCurPort, gRaceCurPort, gBuyHorseCurPort}},
        {9, {gTrainingCurPort, gRanchCurPort, gMSGIP, gMSGCurPort}},
        // Account
        {userIdField, {gUserID, gPWD, gLoginCode, name(gUserName), gUserLoginGift, gHaveDailyBonus, gUserVIP}},
        {21, {gCredits, gCoin, gHeartDate, gNext10Date, gUserZuvaLevel, gSpecialPoint}},
        {27, {gActionCount, gActionRacNo, gMaxActionPoint, gHorse}},
        {33, {gRanchHorse}},
        {35, {gBornHorse}},
        {38, {gBodyNo, gBodyStyle, gBodyColour0, gBodyColour1, gBodyColour2}},
        {43, {gSleeveNo, gSleeveStyle, gSleeveColour0, gSleeveColour1, gSleeveColour2}},
        {48, {gCapNo, gCapStyle, gCapColour0, gCapColour1, gCapColour2}},
        {53, {gUserFriend, gUserAddFriend}},
        // Races and cups
        {55, {gUserNoofRace, gUserINT, gUserG1, gUserG2, gUserG3}},
        {60, {gUserFirst, gUserSecond, gUserThird, gUserFourth, gUserLost, gUserSpecialList}},
        {69, {gUserFullWin, gUserFullWin2, gUserFullWin3, gUserFullWin4}},
        {73, {gUserNoofFullWin, gUserNoofFullWin2, gUserNoofFullWin3, gUserNoofFullWin4}},
        {77, {gUserCupFull, gUserCupINT, gUserCupG1, gUserCupG2, gUserCupG3}},
        {82, {gUserNoofTopTrainer, gUserNoofTopHorse, gUserTopCup}},
        {101, {gGRPID, gGRPPosition}},
        // Adverts, stocks and what is new
        {103, {AdmobF::gAdmobBannerID, AdmobF::gAdmobVideoID, AdmobF::gAdmobRewardID}},
        {106, {gUserFood1, gUserFood15, gUserFood16, gUserFood17, gUserFood18, gUserItem, gUserJockeyCoupon}},
        {116, {gGroupAction, gGroupMsg, gFriendRequest, gNewGift, gNewHorse, gNewMail, gNewUserMail, gNewGroupMail}},
        {121, {MailF::gMailQty, MailF::gMailUserQty, MailF::gMailGroupQty, gFirstPay, name(gFirstPay_HHCName)}},
        {127, {gFriendBonus}},
        {130, {gAdvGift}},
        {132, {gZuvaAdvView}},
        {136, {gDailyOneHorse}},
        {139, {gUserRecordRank, gVIPGift}},
        {192, {gUserSetPassword}},
        // Competitions
        {193, {moment(gRaceEvents_StartDate[4]), moment(gRaceEvents_EndDate[4]), gRaceEvents_Type[4]}},
        {196, {moment(gRaceEvents_StartDate[9]), moment(gRaceEvents_EndDate[9])}},
        {198, {moment(gRaceEvents_StartDate[13]), moment(gRaceEvents_EndDate[13])}},
        {200, {moment(gRaceEvents_NextStartDate[13])}},
        {201, {gUserZuvaChampPoint, gUserZuvaChampFirst, gUserZuvaChampSecond}},
        {204, {gUserZuvaChampThird, gUserZuvaChampFourth, gUserZuvaChampLost}},
        {207, {moment(gRaceEvents_StartDate[14]), moment(gRaceEvents_EndDate[14])}},
        {209, {moment(gRaceEvents_NextStartDate[14])}},
        {210, {gUserZuvaOnlineChampPoint, gUserZuvaOnlineChampFirst, gUserZuvaOnlineChampSecond}},
        {213, {gUserZuvaOnlineChampThird, gUserZuvaOnlineChampFourth, gUserZuvaOnlineChampLost}},
        {216, {ZuvaMainF::gZuvaOnlineServerNo, gBuyHorseEvents, FacebookF::gFBMeID}},
        {219, {UserGroupF::gGroupInfo_ChampIn_Count, UserGroupF::gGroupInfo_ChampFight_Count}},
        {221, {gUSR_CoinChamp_Count, gUSR_Champ_GRP_ID, gUSR_ChampG1_GRP_ID}},
        // What each VIP level costs and allows
        {231, {gVIPTransferHorse, gVIPReceiveHorse, gVIPMaxCoin, gVIPMaxCredits, gVIPChangeShirt, gVIPCombineHorse}},
        {273, {gVIPMaxRanchHorse, gVIPMaxHorse}},
        {294, {gVIPBuy6Horse, gVIPChangePassword, gVIPCreateGroup, gVIPLeaderGet, gVIPBetting}},
        {329, {gVIPMaxBornHorse, gVIPRaceChangeRM}},
        // Pictures for the advertisement in the stable, and the pages that they lead to
        {343, {gAdvLink[1], gAdvLinkCall[1], gAdvLink[2], gAdvLinkCall[2]}},
    };
    return all;
}

// Reads the fields that must be converted, and sets what follows from the new values.
void readSpecial(const Fields& fields) {
    gNewUser = ArrayStr(fields, 0) == "N" ? 1 : 0;
    gUserVIP = std::clamp(gUserVIP, 0, gVIPMaxHorse.count() - 1);
    AdmobF::gHaveAdvProvide = !AdmobF::gAdmobVideoID.empty() || !AdmobF::gAdmobRewardID.empty();
    gAdvBuyHorseDate = DateToStr(later(serverNow(), fields, 135));
    gRestartTime = later(platform::now(), fields, 137);
    gAllowBet = gOpenAllFunc = ArrayInt(fields, 190) != 1;
    if (ZuvaMainF::gZuvaOnlineServerNo != 0) ZuvaMainF::awaitOnlineResult();

    // The title screen does not keep the current race up to date, and findStartTimes() counts from it.
    RaceF::getRaceList();
    RaceF::getCurRaceInfo();
    UserGroupF::findStartTimes();

    for (int picture = 1; picture < gAdvLink.count(); ++picture) {
        gAdvTex[picture] = {};
        gAdvGetPicStatus[picture] = gAdvLink[picture].empty() ? 0 : 1;
    }
    gAdvStartGetPic = true;
}

}  // namespace

void Result_UserLogin(const Reply& reply) {
    const auto [player, giftWasDue, itsHorse] = std::tuple(gUserID, gHaveDailyBonus, gFirstPay_HHCName);
    for (const Group& group : groups()) {
        int field = group.field;
        for (const Target& target : group.targets) field = target.read(reply.fields, field);
    }
    if (gHaveDailyBonus == 0 && giftWasDue == 1 && player == gUserID) {
        // The server tells of a gift only once. It did so at the last login, which failed before the player reached the
        // hub, where the gift is shown. So the gift is still due.
        gHaveDailyBonus = 1;
        gFirstPay_HHCName = itsHorse;
    }
    readSpecial(reply.fields);

    // Save the account first, because what follows could fail.
    SaveDataF::DeleteKey(LoginScrF::newNameKey);
    SaveDataF::SaveLogin();
    LoginScrF::gRecoverProcess = false;
    LoginScrF::forgetRecovery();
    gLastNewsDate = SaveDataF::getKey("NDTE");

    AdmobF::Admob_createBanner();
    AdmobF::Admob_showBanner();
    AdmobF::Admob_RequestRewardVideo();
    MailF::LoadMailFromPP();
    for (void (*const start)() : startLists) start();
    JockeyF::getJockeyList();
    ComHorseF::LoadBreedSeed();
    LoginScrF::gLoginScreen = LoginScrF::title;
    Remain_Notification();
}

}  // namespace NetProcessF
