// The friends on the map of levels: F07 to F09.
#include "frame/constants.h"
#include "frame/random.h"
#include "frame/tell.h"
#include "net/field_reader.h"
#include "net/requests.h"
#include "world/account.h"
#include "world/race_kind.h"
#include "zuva/friends.h"
#include "zuva/requests.h"

namespace NetProcessF {
namespace {

using namespace PubF;
using namespace ZuvaMainF;

// Rows of friends and rows of rides both begin with the player's id, followed by four values.
constexpr int rowFields = 5;

// The id is passed separately because the reply to F08 does not repeat it. `first` is the field
// after the id.
void readFriend(int slot, std::int64_t id, const Fields& fields, std::int64_t first) {
    gZuvaFriend_USR_ID[slot] = id;
    gZuvaFriend_FBID[slot] = ArrayStr(fields, first);
    gZuvaFriend_USR_Name[slot] = ArrayStr(fields, first + 1, true);
    gZuvaFriend_ZuvaLevel[slot] = ArrayInt(fields, first + 2);
    gZuvaFriend_NoofStar[slot] = ArrayInt64(fields, first + 3);
}

// Writes to the selected level only. The ride itself, gZuvaFriend_RaceStr, is not part of these
// four fields.
void readBestRide(int slot, const Fields& fields, std::int64_t first) {
    gZuvaFriend_ZuvaLevelStar[gSelectZuvaLevel][slot] = ArrayInt(fields, first);
    gZuvaFriend_RaceTime[gSelectZuvaLevel][slot] = ArrayInt64(fields, first + 1);
    gZuvaFriend_HOR_No[gSelectZuvaLevel][slot] = ArrayInt(fields, first + 2);
    gZuvaFriend_ResultNo[gSelectZuvaLevel][slot] = ArrayInt(fields, first + 3);
}

// Must follow each change of the slots. Counting the ids anew stays right when a removal has left
// a gap between filled slots.
void countAndSort() {
    gZuvaFriend_NoofFriend = int(std::ranges::count_if(gZuvaFriend_USR_ID, [](std::int64_t id) { return id != 0; }));
    Sort_ZuvaFriendRanking();
    Sort_ZuvaFriendList();
}

std::string FriendZuvaList() {
    return fieldList(gVersion, gLang, gDeviceType, gUserID, Get_FriendListStr(), gSelectZuvaLevel);
}

// Also called after a failure: the player can open the level without the friends' times.
void showLevel(const Reply&) {
    // Must be set before the call below, which would otherwise find the times old and send F07
    // again, after a failure over and over.
    gZuvaFriend_UpdateDateTime[gSelectZuvaLevel] = platform::now() + std::chrono::hours(1);
    PrepareFriendZuvaList(true);
}

// Returns the number of the field after the list.
int readWholeList(const Fields& fields) {
    forgetFriends();
    // The player takes the slot after the last friend: slot 4 with three friends. If 25 were
    // announced, slots 1 to 19 would take friends, slot 20 the player, and six rows would be left
    // out.
    const int friends = rowsAnnounced(fields, 1, rowFields), own = std::min(friends + 1, gMaxZuvaFriend);
    for (int slot = 1; slot < own; ++slot) {
        // The rows begin at field 2, after the flag and the count: slot 1 at field 2, slot 2 at
        // field 7.
        const int first = 2 + rowFields * (slot - 1);
        readFriend(slot, ArrayInt64(fields, first), fields, first + 1);
    }
    // The player's own row is filled from his account and not from the reply.
    gZuvaFriend_USR_ID[own] = gUserID;
    gZuvaFriend_FBID[own] = FacebookF::gFBMeID;
    gZuvaFriend_USR_Name[own] = gUserName;
    gZuvaFriend_ZuvaLevel[own] = gUserZuvaLevel;
    gZuvaFriend_NoofStar[own] = gUserNoofStar;
    // Counts all announced rows, also those without a slot, or the rides would be read from the
    // wrong place. Three friends give field 17.
    return 2 + rowFields * friends;
}

void Result_FriendZuvaList(const Reply& reply) {
    const Fields& fields = reply.fields;
    // Without a new list the known friends stay, and the flag of the rides is field 1 directly.
    const int rides = ArrayStr(fields, 0) == "Y" ? readWholeList(fields) : 1;
    // Old rides go first, so a friend without a row keeps none. This also clears the level's time,
    // which showLevel sets again at the end.
    Clear_ZuvaFriendList_LevelData(gSelectZuvaLevel);
    for (int row = 0; ArrayStr(fields, rides) == "Y" && row < rowsAnnounced(fields, rides + 1, rowFields); ++row) {
        const int first = rides + 2 + rowFields * row;
        readBestRide(slotOfFriend(ArrayInt64(fields, first)), fields, first + 1);
    }
    countAndSort();
    showLevel(reply);
}

std::string FriendZuvaAdd() {
    return fieldList(RndShortStrNo(), gVersion, gLang, gDeviceType, gUserID, gPWD, gLoginCode,
                     gZuvaFriend_ZuvaFriendAdd_USR_ID, gSelectZuvaLevel, gTranNo);
}

void Result_FriendZuvaAdd(const Reply& reply) {
    // A friend already in the list is overwritten in his slot; otherwise the first empty slot is
    // used, which may lie between filled ones.
    int slot = slotOfFriend(gZuvaFriend_ZuvaFriendAdd_USR_ID);
    for (int free = 1; slot == kNoSlot && free <= gMaxZuvaFriend; ++free)
        if (gZuvaFriend_USR_ID[free] == 0) slot = free;
    readFriend(slot, gZuvaFriend_ZuvaFriendAdd_USR_ID, reply.fields, 0);
    // Fields 5 to 8 are the best ride on the selected level and field 9 the ride itself. They
    // count only if field 4 says so.
    if (ArrayStr(reply.fields, 4) == "Y") {
        readBestRide(slot, reply.fields, 5);
        gZuvaFriend_RaceStr[gSelectZuvaLevel][slot] = ArrayStr(reply.fields, 9);
    }
    countAndSort();
    // The reply covered only the selected level. The others are marked as old, so that opening
    // them fetches the new friend's times too.
    for (int level = 1; level <= ZuvaRaceF::kLevels; ++level)
        if (level != gSelectZuvaLevel) gZuvaFriend_UpdateDateTime[level] = {};
}

void addRefused(const Reply& reply) {
    constexpr int listIsFull = 2;
    // The reason is the index of its message. The empty text at 0 means that nothing is said.
    constexpr Slots<std::string_view, 6> messages{"",
                                                  "FriendZuva_InputUserID",
                                                  "FriendZuva_MaxFriend",
                                                  "FriendZuva_UserIDAlreadyExists",
                                                  "User_InputTransferUser",
                                                  "FriendZuva_UserIDNotFound"};
    const int reason = reasonOf(reply);
    if (messages[reason].empty()) return;
    // The server's count replaces the local one, which had allowed the request.
    if (reason == listIsFull) gZuvaFriend_NoofFriend = ArrayInt(reply.fields, 1);
    MsgBoxF::tell(messages[reason], ArrayStr(reply.fields, 2));
}

std::string FriendZuvaDelete() {
    return fieldList(RndShortStrNo(), gVersion, gLang, gDeviceType, gUserID, gPWD, gLoginCode,
                     gZuvaFriend_DeleteFriendListStr, gTranNo);
}

// Friends leave their slots only once the server has accepted. The marks are cleared after the
// loop, because the loop reads them.
void Result_FriendZuvaDelete(const Reply&) {
    for (int slot = 1; slot <= gMaxZuvaFriend; ++slot)
        if (gZuvaFriend_Deleted[slot]) emptyFriendSlot(slot);
    unmarkFriends();
    countAndSort();
}

void deleteRefused(const Reply& reply) {
    if (reasonOf(reply) == 1) MsgBoxF::tell("FriendZuva_SelectDelete");
}

}  // namespace

// Only F07 handles a failure itself: the level must open even without the times.
void addZuvaFriendRequests() {
    addRequests({
        {.code = "F07",
         .write = FriendZuvaList,
         .done = Result_FriendZuvaList,
         .refused = showLevel,
         .failed = showLevel},
        {.code = "F08", .write = FriendZuvaAdd, .done = Result_FriendZuvaAdd, .refused = addRefused},
        {.code = "F09", .write = FriendZuvaDelete, .done = Result_FriendZuvaDelete, .refused = deleteRefused},
    });
}

}  // namespace NetProcessF
