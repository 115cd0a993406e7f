/*
 * Keeps the list of friends, ranks it and decides when a level's times must be fetched. The
 * columns are parallel arrays that share a slot number, and slots never move: sorting only writes
 * positions, through which a slot is found again. Opening a level goes through
 * PrepareFriendZuvaList, which either sends F07 or sorts and shows the level; the reply to F07
 * calls it once more. Marks for removal are gathered here until F09 sends them.
 */
#include "zuva/friends.h"

#include <algorithm>
#include <tuple>

#include "frame/session.h"
#include "frame/tell.h"
#include "net/requests.h"
#include "world/race_kind.h"
#include "zuva/hub.h"

namespace ZuvaMainF {
namespace {

using namespace PubF;
using ZuvaRaceF::kLevels;

// Numbers the filled slots from 1, beginning with the greatest `merit`.
void rank(Friends<int>& positions, auto merit) {
    // Empty slots keep position 0, which no filled slot has.
    positions = {};
    std::vector<int> slots;
    for (int slot = 1; slot <= gMaxZuvaFriend; ++slot)
        if (gZuvaFriend_USR_ID[slot] != 0) slots.push_back(slot);
    // Both callers end their merit with the id, so different players never tie. With merits 10, 30
    // and 20 in slots 1, 3 and 4, the positions become 3, 1 and 2.
    std::ranges::stable_sort(slots, std::greater(), merit);
    for (int position = 0; const int slot : slots) positions[slot] = ++position;
}

template <class Value>
int slotWith(const Friends<Value>& column, Value value) {
    for (int slot = 1; slot <= gMaxZuvaFriend; ++slot)
        if (column[slot] == value) return slot;
    return kNoSlot;
}

void forgetBestRide(int level, int slot) {
    gZuvaFriend_Count[level][slot] = gZuvaFriend_ZuvaLevelStar[level][slot] = 0;
    gZuvaFriend_RaceTime[level][slot] = gZuvaFriend_HOR_No[level][slot] = gZuvaFriend_ResultNo[level][slot] = 0;
    gZuvaFriend_RaceStr[level][slot].clear();
}

void append(std::string& ids, int slot) {
    ids += (ids.empty() ? "" : ",") + CStr(gZuvaFriend_USR_ID[slot]);
}

}  // namespace

// The id 0 marks an empty slot, so searching for it would return a free slot as if it were a
// friend.
int slotOfFriend(std::int64_t id) {
    return id == 0 ? kNoSlot : slotWith(gZuvaFriend_USR_ID, id);
}

// Valid after Sort_ZuvaFriendList for this level. Positions begin at 1 and have no gaps, so one
// past the last gives kNoSlot.
int slotAtPosition(int position) {
    return slotWith(gZuvaFriend_Count[gSelectZuvaLevel], position);
}

void PrepareFriendZuvaList(bool lConnectAgain) {
    // A reply's handler passes true and thereby chains the request instead of starting a new one.
    if (gZuvaFriend_UpdateDateTime[gSelectZuvaLevel] <= platform::now())
        return lConnectAgain ? NetProcessF::chainRequest("F07") : NetProcessF::startRequest("F07");
    Sort_ZuvaFriendList();
    gZuvaMainScreen = levelScreen;
}

std::string Get_FriendListStr() {
    std::string ids;
    // The player has a slot of his own, so his id is included once he has reached the level.
    for (int slot = 1; slot <= gMaxZuvaFriend; ++slot)
        if (gZuvaFriend_USR_ID[slot] != 0 && gZuvaFriend_ZuvaLevel[slot] >= gSelectZuvaLevel) append(ids, slot);
    return ids;
}

// Of two rides in the same time, the better one is that on the runner with the worse historic place.
void Sort_ZuvaFriendList() {
    const int level = gSelectZuvaLevel;
    rank(gZuvaFriend_Count[level], [level](int slot) {
        const std::int64_t time = std::max<std::int64_t>(gZuvaFriend_RaceTime[level][slot], 0);
        // Tuples are compared from the left. Anyone with a time comes before those without, and
        // the negated time puts the shorter first: -61000 is greater than -62500.
        return std::tuple(time > 0, -time, gZuvaFriend_ResultNo[level][slot], gZuvaFriend_ZuvaLevelStar[level][slot],
                          gZuvaFriend_ZuvaLevel[slot], gZuvaFriend_NoofStar[slot], gZuvaFriend_USR_ID[slot]);
    });
    // Puts the player's row at the top of the view: at position 3 the list scrolls by 2 * 115 =
    // 230.
    if (const int own = gZuvaFriend_Count[level][slotOfFriend(gUserID)]; own > 0)
        lFBScrollPos.y = float(kFriendRowHeight * (own - 1));
}

void Sort_ZuvaFriendRanking() {
    rank(gZuvaFriend_Ranking, [](int slot) {
        return std::tuple(gZuvaFriend_NoofStar[slot], gZuvaFriend_ZuvaLevel[slot], gZuvaFriend_USR_ID[slot]);
    });
}

void Prepare_ZuvaFriendAdd() {
    if (gZuvaFriend_NoofFriend >= gMaxZuvaFriend) {
        // The player fills one of the slots, so the limit told to him is one lower: 19 friends.
        MsgBoxF::tell("FriendZuva_MaxFriend", CStr(gMaxZuvaFriend - 1));
    } else if (slotOfFriend(gZuvaFriend_ZuvaFriendAdd_USR_ID) != kNoSlot) {
        MsgBoxF::tell("FriendZuva_UserIDAlreadyExists");
    } else {
        NetProcessF::startRequest("F08");
    }
}

// Does not check for an earlier mark. The caller must, or the id would be sent twice.
void markFriend(int slot) {
    gZuvaFriend_Deleted[slot] = true;
    append(gZuvaFriend_DeleteFriendListStr, slot);
}

void unmarkFriends() {
    gZuvaFriend_Deleted = {};
    gZuvaFriend_DeleteFriendListStr.clear();
    gZuvaMainConfirmDelete = false;
}

void emptyFriendSlot(int slot) {
    gZuvaFriend_USR_ID[slot] = gZuvaFriend_NoofStar[slot] = gZuvaFriend_Ranking[slot] = gZuvaFriend_ZuvaLevel[slot] = 0;
    gZuvaFriend_FBID[slot] = gZuvaFriend_USR_Name[slot] = "";
    // All levels are cleared, because the slot may later go to another friend, who must not
    // inherit these rides.
    for (int level = 1; level <= kLevels; ++level) forgetBestRide(level, slot);
}

void Clear_ZuvaFriendList_LevelData(int lLevel) {
    for (int level = 1; level <= kLevels; ++level) {
        if (lLevel != 0 && level != lLevel) continue;
        gZuvaFriend_UpdateDateTime[level] = {};
        for (int slot = 1; slot <= gMaxZuvaFriend; ++slot) forgetBestRide(level, slot);
    }
}

// The player's own slot is emptied too; readWholeList fills it again.
void forgetFriends() {
    for (int slot = 1; slot <= gMaxZuvaFriend; ++slot) emptyFriendSlot(slot);
    gZuvaFriend_UpdateDateTime = {};
    gZuvaFriend_ZuvaFriendAdd_USR_ID = gZuvaFriend_NoofFriend = 0;
    unmarkFriends();
}

}  // namespace ZuvaMainF
