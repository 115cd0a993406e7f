/*
 * Makes horses and changes their speeds, running style and distances. horseOfClass draws a horse
 * with the dice, giveCareer adds past results that suit its rating and age, and newcomer returns
 * one of three fixed horses. Several values are strings of digits with fixed positions: style is
 * the style number followed by baseStyle, so whoever changes one has to rebuild the other. Speeds
 * are measured against the best ones for a distance, so they have to move when the distance does.
 * The draws follow one another from the same dice, so an added or moved draw changes what comes
 * after it.
 */
#include "horse.h"

#include <algorithm>
#include <span>

#include "frame/constants.h"
#include "frame/text_helpers.h"
#include "frame/utf8_hex.h"
#include "race/engine/runner_setup.h"
#include "world/manes.h"
#include "world/race_table.h"

namespace practice {
namespace {

// horseName picks words by their position, so adding, removing or moving one gives other names to
// the same numbers. nameIn finds them by their English form.
constexpr RaceF::Names firstWords[] = {
    {"Copper", "紅銅", "红铜"},   {"Silent", "無聲", "无声"},   {"Golden", "金色", "金色"},  {"Misty", "薄霧", "薄雾"},
    {"Brave", "勇敢", "勇敢"},    {"Northern", "北國", "北国"}, {"Velvet", "絲絨", "丝绒"},  {"Rapid", "飛快", "飞快"},
    {"Lucky", "幸運", "幸运"},    {"Marble", "雲石", "云石"},   {"Sunday", "假日", "假日"},  {"Jolly", "開心", "开心"},
    {"Crimson", "緋紅", "绯红"},  {"Harbour", "海港", "海港"},  {"Winter", "冬日", "冬日"},  {"Noble", "高貴", "高贵"},
    {"Distant", "遠方", "远方"},  {"Salty", "海鹽", "海盐"},    {"Paper", "紙上", "纸上"},   {"Gentle", "溫柔", "温柔"},
    {"Midnight", "午夜", "午夜"}, {"Amber", "琥珀", "琥珀"},    {"Royal", "皇家", "皇家"},   {"Dusty", "風塵", "风尘"},
    {"Autumn", "金秋", "金秋"},   {"Bright", "明亮", "明亮"},   {"Cobalt", "湛藍", "湛蓝"},  {"Daring", "大膽", "大胆"},
    {"Early", "清晨", "清晨"},    {"Frosty", "寒霜", "寒霜"},   {"Gallant", "英勇", "英勇"}, {"Hidden", "神秘", "神秘"},
    {"Ivory", "象牙", "象牙"},    {"Jade", "翡翠", "翡翠"},     {"Kindly", "親切", "亲切"},  {"Lunar", "月下", "月下"},
    {"Merry", "歡樂", "欢乐"},    {"Nimble", "靈巧", "灵巧"},   {"Olive", "橄欖", "橄榄"},   {"Proud", "驕傲", "骄傲"},
    {"Restless", "不羈", "不羁"}, {"Saffron", "橙黃", "橙黄"},  {"Tidal", "潮汐", "潮汐"},   {"Upland", "高原", "高原"},
    {"Violet", "紫色", "紫色"},   {"Wily", "機智", "机智"},     {"Yonder", "天邊", "天边"},
};
constexpr RaceF::Names secondWords[] = {
    {"Lantern", "燈籠", "灯笼"}, {"Ferry", "渡輪", "渡轮"},   {"Compass", "羅盤", "罗盘"}, {"Orchard", "果園", "果园"},
    {"Whistle", "口哨", "口哨"}, {"Parade", "巡遊", "巡游"},  {"Anchor", "船錨", "船锚"},  {"Bishop", "主教", "主教"},
    {"Kettle", "茶壺", "茶壶"},  {"Thunder", "雷霆", "雷霆"}, {"Postman", "郵差", "邮差"}, {"Meadow", "草原", "草原"},
    {"Captain", "船長", "船长"}, {"Ribbon", "彩帶", "彩带"},  {"Sparrow", "麻雀", "麻雀"}, {"Almanac", "年鑑", "年鉴"},
    {"Bridge", "長橋", "长桥"},  {"Fiddler", "琴師", "琴师"}, {"Comet", "彗星", "彗星"},   {"Bargain", "買賣", "买卖"},
    {"Sextant", "星盤", "星盘"}, {"Acorn", "橡果", "橡果"},   {"Ballad", "歌謠", "歌谣"},  {"Cricket", "蟋蟀", "蟋蟀"},
    {"Drummer", "鼓手", "鼓手"}, {"Ember", "火種", "火种"},   {"Fable", "寓言", "寓言"},   {"Garland", "花環", "花环"},
    {"Heron", "蒼鷺", "苍鹭"},   {"Inkwell", "墨硯", "墨砚"}, {"Juggler", "藝人", "艺人"}, {"Kite", "風箏", "风筝"},
    {"Lodger", "旅客", "旅客"},  {"Mariner", "水手", "水手"}, {"Nutmeg", "豆蔻", "豆蔻"},  {"Otter", "水獺", "水獭"},
    {"Pepper", "胡椒", "胡椒"},  {"Quarrel", "爭鋒", "争锋"}, {"Riddle", "謎語", "谜语"},  {"Sonnet", "詩篇", "诗篇"},
    {"Thimble", "頂針", "顶针"}, {"Voyage", "航程", "航程"},  {"Walnut", "核桃", "核桃"},
};
// No word may be in secondWords as well, because nameIn looks there first and horseName could make
// the same name twice.
constexpr RaceF::Names moreSecondWords[] = {
    {"Almond", "杏仁", "杏仁"},   {"Beacon", "燈塔", "灯塔"},  {"Button", "鈕扣", "纽扣"},  {"Canyon", "峽谷", "峡谷"},
    {"Castle", "城堡", "城堡"},   {"Chapter", "篇章", "篇章"}, {"Clover", "苜蓿", "苜蓿"},  {"Cobbler", "鞋匠", "鞋匠"},
    {"Copse", "樹林", "树林"},    {"Dolphin", "海豚", "海豚"}, {"Falcon", "獵鷹", "猎鹰"},  {"Feather", "羽毛", "羽毛"},
    {"Fountain", "噴泉", "喷泉"}, {"Glacier", "冰川", "冰川"}, {"Guitar", "吉他", "吉他"},  {"Harvest", "豐收", "丰收"},
    {"Island", "島嶼", "岛屿"},   {"Jasmine", "茉莉", "茉莉"}, {"Ladder", "梯子", "梯子"},  {"Lagoon", "湖泊", "湖泊"},
    {"Maple", "楓葉", "枫叶"},    {"Mosaic", "拼圖", "拼图"},  {"Oracle", "先知", "先知"},  {"Painter", "畫家", "画家"},
    {"Panther", "黑豹", "黑豹"},  {"Pebble", "卵石", "卵石"},  {"Pigeon", "信鴿", "信鸽"},  {"Pilot", "領航", "领航"},
    {"Rampart", "城牆", "城墙"},  {"Ranger", "護林", "护林"},  {"Rocket", "火箭", "火箭"},  {"Sailor", "船員", "船员"},
    {"Scholar", "學者", "学者"},  {"Signal", "信號", "信号"},  {"Spindle", "紡錘", "纺锤"}, {"Summit", "頂峰", "顶峰"},
    {"Tempest", "風暴", "风暴"},  {"Tunnel", "隧道", "隧道"},  {"Valley", "山谷", "山谷"},  {"Waltz", "圓舞", "圆舞"},
    {"Willow", "楊柳", "杨柳"},
};
constexpr const char* sires[] = {"Wendlecombe", "Pellbrook",     "Corvane",        "Tarn Hollow",
                                 "Marchgale",   "Stormvane",     "Windward Oath",  "Quarterdeck",
                                 "Brindlemoor", "Azure Cadence", "Inkwell Prince", "Royal Cursive"};

const RaceF::Names* word(std::span<const RaceF::Names> words, const std::string& english) {
    const auto found = std::ranges::find(words, english, &RaceF::Names::english);
    return found == words.end() ? nullptr : &*found;
}

// Places 4 to 6 give "~4~5~6~". Each number has a sign on both sides, so a search for "~1~" does
// not find 11.
std::string places(int first, int last) {
    std::string list = "~";
    for (int place = first; place <= last; ++place) list += PubF::CStr(place) + '~';
    return list;
}

// The pace in the middle phase of a race, in per cent. Front runners (style 1) get a lower one, because nobody is in
// their way: with the pace of the others they would win twice as often.
const char* middlePace(int style) {
    return style == 1 ? "38" : "40";
}

// No race suits horses whose best distance is 2200 m, so the range of a horse's distances never ends there.
int beyond2200(int metres, int next) {
    return metres == 2200 ? next : metres;
}

// Horse::keep calls this once for each field. The field's name is ignored, so the order of the
// calls alone decides where a value stands in the record.
struct RecordWriter {
    std::string record;

    void operator()(const char*, const std::string& text) { record += PubF::gStrToUTF8(text) + PubF::gSep; }
    void operator()(const char*, std::int64_t number) { record += PubF::CStr(number) + PubF::gSep; }
};

}  // namespace

std::string Horse::record() const {
    RecordWriter writer;
    const_cast<Horse*>(this)->keep(writer);  // the writer only reads the horse
    return writer.record;
}

// It depends on how well the horse is trained and how strongly it finishes.
int Horse::condition() const {
    const auto share = [](int part, int whole) { return std::clamp(float(part) / float(whole), 0.0f, 1.0f); };
    // topSpeed is two digits for the finish and four for the power: "273460" is 27 and 3460.
    const int finish = PubF::ValInt(topSpeed.substr(0, 2)), power = PubF::ValInt(PubF::Right(topSpeed, 4));
    // 3500 for style 1 up to 3800 for style 4, in the same steps of 100 by which changeStyle moves
    // the power.
    const int mostPower = 3400 + 100 * PubF::ValInt(style.substr(0, 1));
    const float speed =
        0.7f * share(50 + maxSpeed + minSpeed - baseMaxSpeed - baseMinSpeed, 50) + 0.3f * share(finish - 10, 20);
    const float sum = speed + share(300 + power - mostPower, 300);
    return sum >= 2 ? 1 : sum >= 1.6f ? 2 : sum >= 1.2f ? 3 : sum >= 0.8f ? 4 : 5;
}

int Horse::styleNumber() const {
    return std::clamp(PubF::ValInt(style.substr(0, 1)), 1, 4);
}

// The further back a style runs, the slower its start, the faster its finish and the higher its top power.
void Horse::changeStyle(int number) {
    // Positive if the horse is to run further back than now. It has to be worked out before style
    // is overwritten.
    const int back = number - styleNumber();
    if (back == 0) return;
    // Changes the two digits of baseStyle that start at this position, counted from 1. The limits
    // keep the result at two digits, or the later ones would move to wrong positions.
    const auto shifted = [&](int at, int by) {
        return PubF::twoDigits(std::clamp(PubF::ValInt(PubF::Mid(baseStyle, at, 2)) + by, 0, 99));
    };
    // From style 1 to 3, "683853" becomes "284065": 68 - 40, the middle pace of the others, 53 +
    // 12. The power in topSpeed rises by 200.
    baseStyle = shifted(1, -20 * back) + middlePace(number) + shifted(5, 6 * back);
    style = PubF::CStr(number) + baseStyle;
    places = practice::places(3 * number - 2, 3 * number);
    topSpeed = PubF::Left(topSpeed, 2) + PubF::CStr(PubF::ValInt(PubF::Right(topSpeed, 4)) + 100 * back);
}

// Allows four places, one more than changeStyle gives, and they end where the style's own end.
// Style 2 gets 3 to 6 and style 4 gets 9 to 12. Style 1 would end at 3, so it is extended to 1 to
// 4.
void Horse::align() {
    const int last = std::max(3 * styleNumber(), 4);
    places = practice::places(last - 3, last);
}

void Horse::changeDistance(int metres) {
    // This needs the old distance, so it comes before the new one is stored.
    moveSpeeds(distance, metres);
    distance = metres;
}

// Adds the difference between the best speeds for the two distances. So the horse stays as far
// behind the best as it was, and has as much left to train. Moving it there and back restores its
// speeds.
void Horse::moveSpeeds(int from, int to) {
    const SpeedPower there = RunF::getMinMaxSpeedPower(to), here = RunF::getMinMaxSpeedPower(from);
    for (int* speed : {&maxSpeed, &baseMaxSpeed}) *speed += there.MaxSpeed - here.MaxSpeed;
    for (int* speed : {&minSpeed, &baseMinSpeed}) *speed += there.MinSpeed - here.MinSpeed;
}

// Brings the values of an existing horse into line with the present rules. Doing it twice changes
// nothing more.
void Horse::followTheRules() {
    minDistance = beyond2200(minDistance, 2000);
    maxDistance = beyond2200(maxDistance, 2400);
    // Only the middle two digits are replaced: for style 1, "704055" becomes "703855". The style
    // has to be rebuilt from this on the next line.
    baseStyle = PubF::Left(baseStyle, 2) + middlePace(styleNumber()) + PubF::Right(baseStyle, 2);
    style = PubF::CStr(styleNumber()) + baseStyle;
    if (ranDerby == 1) ranDerby = 0;  // not a meeting: old versions wrote 1 after any race for four-year-olds
}

std::string horseName(int number) {
    // The lengths of the lists share no factor, so no pair of words comes twice before all others have come once.
    static_assert(std::size(firstWords) * std::size(secondWords) == firstOwnName);
    static_assert(std::size(firstWords) * std::size(moreSecondWords) == ownNames);
    const auto nth = [n = static_cast<std::size_t>(number)](std::span<const RaceF::Names> words) {
        return std::string(words[n % words.size()].english);
    };
    // The highest numbers combine the two lists of second words, so these names differ from those
    // that begin with a first word.
    if (number >= firstOldName) return nth(secondWords) + ' ' + nth(moreSecondWords);
    // Number 100 is Velvet Sparrow, because 100 % 47 is 6 and 100 % 43 is 14, counted from 0.
    return nth(firstWords) + ' ' + (number < firstOwnName ? nth(secondWords) : nth(moreSecondWords));
}

// The ranch proposes a horse's present name when the player has to name it. But in Chinese, the game accepts no name in
// Latin letters, so every name needs a Chinese form, too.
std::string nameIn(std::int64_t language, const std::string& name) {
    // The English names must be the same as in newcomer(), or these horses are not found here.
    constexpr std::array<std::array<const char*, 4>, 3> newcomers{{
        {"Morning Post", "晨早快報", "晨早快报", "モーニングポスト"},
        {"Quiet Harbour", "寧靜港灣", "宁静港湾", "シズカナミナト"},
        {"Late Extra", "深夜號外", "深夜号外", "レイトエクストラ"},
    }};
    for (const auto& [english, traditional, simplified, japanese] : newcomers)
        if (name == english)
            return language == 1 ? traditional : language == 3 ? simplified : language == 5 ? japanese : english;
    if (language != 1 && language != 3) return name;
    const RaceF::Names* const first = word(firstWords, PubF::getLeft(name, " "));
    const std::string last = PubF::getRight(name, " ");
    const RaceF::Names* const second = word(secondWords, last) ? word(secondWords, last) : word(moreSecondWords, last);
    // Both words must be known, otherwise the name comes back unchanged. The Chinese form has no
    // space between them.
    return first && second ? std::string(first->in(int(language))) + second->in(int(language)) : name;
}

// The best distance of a horse that suits this race. 1000 m gives 1200, and 2200 gives 2400,
// because 2200 is not used as a horse's distance.
int bestDistanceFor(int raceDistance) {
    return raceDistance == 1650 ? 1600 : raceDistance == 2200 ? 2400 : std::max(raceDistance, 1200);
}

// Made for the classes 6, 7 and 8. The horse comes fully trained, with its speeds at their base
// values, and has no career until giveCareer adds one.
Horse horseOfClass(Dice& dice, int bestDistance, int raceClass) {
    Horse horse;
    horse.father = dice.one(sires);
    horse.mother = std::string(dice.one(firstWords).english) + " Lady";
    horse.sex = dice.chance(25) ? "F" : "M";
    horse.age = dice.between(3, 6);
    horse.ageCount = dice.below(120);
    horse.rating = (raceClass == 8 ? 115 : raceClass == 7 ? 90 : 60) + dice.below(20);
    horse.period = PubF::CStr(dice.between(1, 3) * 100 + dice.between(40, 59));
    horse.weight = dice.between(1050, 1149);
    horse.bestWeightFrom = horse.weight - 20;
    horse.bestWeightTo = horse.weight + 60;
    // Class 6 gives 50 to 75, class 7 gives 62 to 87 and class 8 gives 74 to 99, so the values
    // stay within two digits.
    for (int* ability : {&horse.starting, &horse.control, &horse.cornering})
        *ability = 50 + 12 * (raceClass - 6) + dice.below(26);
    horse.breeding = dice.between(30, 90);
    horse.stamina = horse.baseStamina = 10;

    const SpeedPower best = RunF::getMinMaxSpeedPower(bestDistance);
    // How far the horse stays below the best speeds for its distance. The dice take off up to 5
    // more, so in class 7 it is 15 to 20 behind.
    const int behind = raceClass == 8 ? 0 : raceClass == 7 ? 15 : 20;
    horse.baseMaxSpeed = horse.maxSpeed = best.MaxSpeed - behind - dice.below(6);
    horse.baseMinSpeed = horse.minSpeed = best.MinSpeed - behind - dice.below(6);
    horse.distance = bestDistance;
    // 200 m to either side, within 1000 and 2400. A best distance of 2000 would end at 2200 and
    // gets 2400 instead; one of 2400 starts at 2000.
    horse.minDistance = beyond2200(std::max(1000, bestDistance - 200), 2000);
    horse.maxDistance = beyond2200(std::min(2400, bestDistance + 200), 2400);

    // Indexed by the style number minus 1. The further back the style runs, the slower its first
    // pace and the faster its third.
    constexpr int firstPace[] = {70, 50, 30, 10}, thirdPace[] = {55, 62, 66, 74};
    constexpr const char* places[] = {"~1~2~3~", "~4~5~6~", "~7~8~9~", "~10~11~12~"};
    const int style = dice.below(4);
    // The first pace can fall to 6, which has to be written as "06" to keep the positions. The
    // third is never below 51, so it needs no such care.
    horse.baseStyle = PubF::twoDigits(firstPace[style] - dice.below(5)) + middlePace(style + 1);
    horse.baseStyle += PubF::CStr(thirdPace[style] - dice.below(5));
    horse.style = PubF::CStr(style + 1) + horse.baseStyle;
    horse.places = places[style];
    horse.topSpeed = PubF::CStr(30 - 2 * (8 - raceClass) - dice.below(3));
    // The power always has four digits, which condition() and changeStyle rely on: the lowest is
    // 3500 - 50 - 35 = 3415, for class 6 and style 1.
    horse.topSpeed += PubF::CStr(3500 + 100 * style - 5 * behind / 2 - dice.below(36));

    horse.turf = dice.between(2, 3);
    horse.dirt = dice.between(1, 3);
    horse.rain = dice.between(1, 3);
    horse.coat = dice.between(1, 12);
    horse.mane = PubF::maneFor(horse.coat, dice.below(2) == 0);
    // Class 6 gives grades 2 to 4, and class 8 gives 4 to 6. At grade 6 the percentage stays 0.
    horse.grade = raceClass - 4 + dice.below(3);
    horse.gradePercent = horse.grade == 6 ? 0 : dice.below(100);
    return horse;
}

// Returns the time of the last part and that of the whole gallop. Speeds below 500 count as 500,
// which also rules out a division by zero. With speeds of 941 and 691, the times are 228 and 228 +
// 499 = 727, before the dice add a little.
std::array<int, 2> timeGallop(Horse& horse, Dice& dice) {
    const int last = 215'000 / std::max(horse.maxSpeed, 500) + dice.below(6);
    const int whole = last + 345'000 / std::max(horse.minSpeed, 500) + dice.below(10);
    // 0 means that the horse has no time yet. Both times are replaced together, so they belong to
    // the same gallop, the one with the best whole time.
    if (horse.trainingTime2 == 0 || whole < horse.trainingTime2) {
        horse.trainingTime1 = last;
        horse.trainingTime2 = whole;
    }
    return {last, whole};
}

// Only races is reset here. Places, wins and prize money are added to what the horse has, so it
// should come without a career.
void giveCareer(Dice& dice, Horse& horse) {
    const int raceClass = horse.rating >= 105 ? 8 : horse.rating >= 85 ? 7 : 6;
    horse.trainings1 = 1 + horse.ageCount % 5;
    horse.trainings2 = horse.ageCount % 7;
    // The gallop has its own dice, so it takes no draws from those that decide the races.
    Dice stopwatch("gallop", horse.ageCount, horse.rating);
    timeGallop(horse, stopwatch);
    int* const places[] = {&horse.firsts, &horse.seconds, &horse.thirds, &horse.fourths, &horse.unplaced};
    const int races = 3 * (horse.age - 2) + 3 * (raceClass - 6) + dice.below(8);
    for (horse.races = 0; horse.races < races; ++horse.races) {
        // It had to win to rise to the next class. A horse of the highest class has also won there.
        const bool step = horse.races < raceClass - 6 || (raceClass == 8 && horse.races == races / 2);
        // Draws the size of the field first, 5 to 12, and then a place in it. So good places are
        // more frequent than with twelve runners each time.
        const int place = step ? 1 : 1 + dice.below(dice.between(5, 12));
        ++*places[std::min(place, 5) - 1];
        // The latest result stands first, and the list is cut to ten. A place above 9 is written
        // as X, so that each result takes one character.
        horse.lastResults = (place > 9 ? "X" : PubF::CStr(place)) + horse.lastResults.substr(0, 9);
        // The first race is in class 6, and each later one is a class higher until the horse's own
        // is reached. This matches the wins that step demands.
        const int runIn = std::min(6 + horse.races, raceClass);
        if (place == 1) ++(runIn == 8 ? horse.winsG1 : runIn == 7 ? horse.winsG2 : horse.winsG3);
        // In class 8 a win adds 500, second place 100, third place 50 and the others nothing.
        horse.prizeMoney += (runIn == 8 ? 50 : runIn == 7 ? 10 : 6) * (place == 1 ? 10 : std::max(0, 4 - place));
    }
}

// Numbers other than 0 and 1 give the third horse. The values set before the switch are common to
// the three.
Horse newcomer(int which, std::int64_t id, PubF::DateTime now) {
    Horse horse;
    horse.id = id;
    horse.pedigree = id;
    horse.born = PubF::DateToStr(now - std::chrono::days(365 * 3));
    horse.weight = 1080;
    horse.bestWeightFrom = 1050;
    horse.bestWeightTo = 1150;
    horse.stamina = horse.baseStamina = 10;
    horse.turf = 3;
    horse.rain = 2;
    switch (which) {
        case 0:
            horse.name = "Morning Post";
            horse.father = "Stormvane";
            horse.mother = "Letterbox Lady";
            horse.period = "130";
            horse.rating = 62;
            horse.starting = 74;
            horse.control = 55;
            horse.cornering = 60;
            horse.breeding = 40;
            horse.baseMaxSpeed = 945;
            horse.baseMinSpeed = 695;
            horse.topSpeed = "273460";
            horse.distance = 1200;
            horse.minDistance = 1000;
            horse.maxDistance = 1400;
            horse.style = "1683853";
            horse.baseStyle = "683853";
            horse.places = "~1~2~3~";
            horse.goodTurf = "112";
            horse.goodStyles = "1";
            horse.dirt = 2;
            horse.coat = 3;
            horse.mane = 1;
            horse.grade = 2;
            horse.gradePercent = 40;
            break;
        case 1:
            horse.name = "Quiet Harbour";
            horse.father = "Tidemark Boy";
            horse.mother = "Still Water";
            horse.sex = "F";
            horse.period = "240";
            horse.rating = 58;
            horse.starting = 60;
            horse.control = 72;
            horse.cornering = 66;
            horse.breeding = 70;
            horse.baseMaxSpeed = 933;
            horse.baseMinSpeed = 683;
            horse.topSpeed = "273560";
            horse.distance = 1800;
            horse.minDistance = 1600;
            horse.maxDistance = 2000;
            horse.style = "2484060";
            horse.baseStyle = "484060";
            horse.places = "~4~5~6~";
            horse.goodTurf = "116";
            horse.goodStyles = "2";
            horse.dirt = 1;
            horse.coat = 7;
            horse.mane = 1;
            horse.grade = 3;
            horse.gradePercent = 10;
            break;
        default:
            horse.name = "Late Extra";
            horse.father = "Dune Scholar";
            horse.mother = "Evening Edition";
            horse.period = "350";
            horse.rating = 55;
            horse.starting = 48;
            horse.control = 64;
            horse.cornering = 70;
            horse.breeding = 45;
            horse.baseMaxSpeed = 932;
            horse.baseMinSpeed = 682;
            horse.topSpeed = "273610";
            horse.distance = 1600;
            horse.minDistance = 1400;
            horse.maxDistance = 1800;
            horse.style = "4084072";
            horse.baseStyle = "084072";
            horse.places = "~10~11~12~";
            horse.goodDirt = "318";
            horse.goodStyles = "4";
            horse.dirt = 3;
            horse.coat = 1;
            horse.mane = 1;
            horse.grade = 3;
            break;
    }
    // Young horses have something to learn: training leads up to the base values. The third is not fit to race yet.
    horse.maxSpeed = horse.baseMaxSpeed - (which < 2 ? 4 : 9);
    horse.minSpeed = horse.baseMinSpeed - (which < 2 ? 4 : 8);
    return horse;
}

}  // namespace practice
