// Opens a pedigree, and first fetches what is missing for it (B12).
#include <bit>
#include <utility>

#include "breeding/pedigree_book.h"
#include "frame/constants.h"
#include "frame/popups.h"
#include "frame/session.h"
#include "frame/tell.h"
#include "net/requests.h"
#include "world/breeding_lines.h"
#include "world/horse_rules.h"

using namespace PubF;

namespace BreedInfoF {
namespace {

bool lookUp() {
    const bool pair = gBreedInfo_Scene == fromMating;
    gBreedInfo_SelectArrNo = gBreedInfo_HHCNo.rowOf(gBreedInfo_FromHHCNo);
    gBreedInfo_SelectArrNo2 = pair ? gBreedInfo_HHCNo.rowOf(gBreedInfo_FromHHCNo2) : 0;
    return gBreedInfo_SelectArrNo != 0 && (!pair || gBreedInfo_SelectArrNo2 != 0);
}

void show() {
    openBox("BreedInfo", gShowBreedInfo, gCloseBreedInfo);
}

void PrepareBreedInfo() {
    NetProcessF::startRequest("B12");
}

// A record has three runs of 31 fields: names, sire lines, and abilities. Each run begins with the horse. Then come all
// ancestors on the sire's side, generation by generation, and then those on the dam's side. In place of the horse's
// name, the server sends its number.
constexpr int run = 31;

int placeInRun(std::size_t place) {
    if (place == Name) return 0;
    const std::size_t onOneSide = std::bit_floor(place) / 2;  // the number of ancestors on each side in this generation
    const bool damSide = place >= 3 * onOneSide;
    return int(onOneSide + place % onOneSide) + (damSide ? run / 2 : 0);
}

void PushBreedInfo(const Fields& fields, int at) {
    const int row = gPedigrees.append();
    gBreedInfo_HHCNo[row] = ArrayInt64(fields, at);
    Pedigree& tree = gBreedInfo_Tree[row];
    for (std::size_t place = Name; place < tree.size(); ++place) {
        const int field = at + placeInRun(place);
        const int line = ArrayInt(fields, field + run);
        tree[place] = {place == Name ? "" : ArrayStr(fields, field, true),
                       line >= 1 && line <= ComHorseF::gNoofBreedSeed ? line : 0,
                       ArrayStr(fields, field + 2 * run, true)};
    }
}

std::string RanchBreedInfo() {
    std::int64_t first = gBreedInfo_FromHHCNo, second = gBreedInfo_FromHHCNo2;
    if (gBreedInfo_SelectArrNo != 0) first = second;
    if (gBreedInfo_SelectArrNo != 0 || gBreedInfo_SelectArrNo2 != 0) second = 0;
    return fieldList(gVersion, gLang, gDeviceType, first, second);
}

void Result_RanchBreedInfo(const NetProcessF::Reply& reply) {
    const int records = ArrayInt(reply.fields, 0);
    for (int i = 0, at = 1; i < records && at < std::ssize(reply.fields); ++i, at += 3 * run)
        PushBreedInfo(reply.fields, at);
    lookUp();
    show();
}

void pedigreeRefused(const NetProcessF::Reply& reply) {
    if (ArrayInt(reply.fields, 0) == 1) MsgBoxF::tell("Breed_NotFound");
}

}  // namespace

void Start_BreedInfo(int lScene, std::int64_t lHHCNo, const std::string& lName, std::int64_t lHHCNo2,
                     const std::string& lName2) {
    gBreedInfo_Scene = lScene;
    gBreedInfo_FromHHCNo = lHHCNo;
    gBreedInfo_FromName = lName;
    gBreedInfo_FromHHCNo2 = lHHCNo2;
    gBreedInfo_FromName2 = lName2;
    gBreedInputHorseName.clear();
    gBreedInfo_InputName = gBreedInfo_Help = false;  // a name box that was left open would breed the last pair
    if (std::exchange(pedigreesAreOld, false)) gPedigrees.clear();
    lookUp() ? show() : PrepareBreedInfo();
}

}  // namespace BreedInfoF

void NetProcessF::addPedigreeRequests() {
    using namespace BreedInfoF;
    addRequests({{.code = "B12", .write = RanchBreedInfo, .done = Result_RanchBreedInfo, .refused = pedigreeRefused}});
}
