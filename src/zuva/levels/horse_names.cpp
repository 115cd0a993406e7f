/*
 * Turns a running number into a horse's name by joining one word from each of two lists. The
 * number is multiplied by a different factor for each list and wrapped at the list's length, so
 * both words change from one number to the next. No dice are involved, so the names neither use up
 * nor shift the draws in fields.cpp, which numbers its horses from 0, twelve to a field.
 */
#include "zuva/levels/horse_names.h"

#include <iterator>

#include "world/race_table.h"

namespace ZuvaRaceF {
namespace {

// Both counts are prime, so the two lists come round together only after 61 x 47 names.
constexpr RaceF::Names kFirstWords[] = {
    {"Amber", "琥珀", "琥珀"},   {"Brave", "英勇", "英勇"},   {"Copper", "赤銅", "赤铜"},  {"Dapper", "瀟灑", "潇洒"},
    {"Eager", "奮進", "奋进"},   {"Fabled", "傳奇", "传奇"},  {"Gallant", "豪邁", "豪迈"}, {"Hazel", "榛色", "榛色"},
    {"Ivory", "象牙", "象牙"},   {"Jolly", "歡樂", "欢乐"},   {"Keen", "敏銳", "敏锐"},    {"Lunar", "月影", "月影"},
    {"Merry", "開懷", "开怀"},   {"Nimble", "靈巧", "灵巧"},  {"Opal", "彩石", "彩石"},    {"Plucky", "果敢", "果敢"},
    {"Quiet", "寧靜", "宁静"},   {"Russet", "褐紅", "褐红"},  {"Sable", "玄黑", "玄黑"},   {"Tidal", "潮汐", "潮汐"},
    {"Upland", "高原", "高原"},  {"Velvet", "絲絨", "丝绒"},  {"Wintry", "寒冬", "寒冬"},  {"Young", "少年", "少年"},
    {"Azure", "蔚藍", "蔚蓝"},   {"Breezy", "清風", "清风"},  {"Coral", "珊瑚", "珊瑚"},   {"Dusky", "暮色", "暮色"},
    {"Elder", "元老", "元老"},   {"Frosty", "霜降", "霜降"},  {"Gilded", "鎏金", "鎏金"},  {"Honest", "忠誠", "忠诚"},
    {"Indigo", "靛青", "靛青"},  {"Jade", "翡翠", "翡翠"},    {"Kindly", "仁厚", "仁厚"},  {"Lofty", "凌雲", "凌云"},
    {"Misty", "煙霞", "烟霞"},   {"Noonday", "正午", "正午"}, {"Orchard", "果園", "果园"}, {"Pewter", "銀錫", "银锡"},
    {"Rustic", "田園", "田园"},  {"Saffron", "橙黃", "橙黄"}, {"Tawny", "金棕", "金棕"},   {"Valley", "幽谷", "幽谷"},
    {"Willow", "楊柳", "杨柳"},  {"Autumn", "金秋", "金秋"},  {"Bonny", "俊俏", "俊俏"},   {"Cobalt", "寶藍", "宝蓝"},
    {"Dewy", "朝露", "朝露"},    {"Ember", "星火", "星火"},   {"Flinty", "燧石", "燧石"},  {"Granite", "磐石", "磐石"},
    {"Harbour", "海港", "海港"}, {"Island", "海島", "海岛"},  {"Jaunty", "得意", "得意"},  {"Lively", "活力", "活力"},
    {"Maple", "楓葉", "枫叶"},   {"Nomad", "遊牧", "游牧"},   {"Polar", "極地", "极地"},   {"Roving", "漫遊", "漫游"},
    {"Sunlit", "艷陽", "艳阳"},
};
// The place of a word in its list decides which horses bear it. Adding, removing or moving a word
// renames horses all over the historic races. A new length must still share no factor with the
// other list's length, or pairs would repeat sooner, and must not divide its multiplier in
// historicHorseName().
constexpr RaceF::Names kSecondWords[] = {
    {"Anthem", "頌歌", "颂歌"},  {"Banner", "旌旗", "旌旗"},  {"Compass", "羅盤", "罗盘"}, {"Drummer", "鼓手", "鼓手"},
    {"Envoy", "使者", "使者"},   {"Fiddler", "琴師", "琴师"}, {"Galleon", "寶船", "宝船"}, {"Heron", "蒼鷺", "苍鹭"},
    {"Inkwell", "墨寶", "墨宝"}, {"Juggler", "戲班", "戏班"}, {"Kettle", "茶壺", "茶壶"},  {"Lantern", "燈籠", "灯笼"},
    {"Mariner", "水手", "水手"}, {"Nutmeg", "豆蔻", "豆蔻"},  {"Otter", "水獺", "水獭"},   {"Piper", "笛手", "笛手"},
    {"Quill", "羽筆", "羽笔"},   {"Rambler", "行者", "行者"}, {"Sextant", "星儀", "星仪"}, {"Tinker", "巧匠", "巧匠"},
    {"Usher", "先導", "先导"},   {"Voyage", "遠航", "远航"},  {"Warden", "守衛", "守卫"},  {"Yarn", "故事", "故事"},
    {"Acorn", "橡子", "橡子"},   {"Bugle", "號角", "号角"},   {"Curlew", "沙鷸", "沙鹬"},  {"Dynamo", "動力", "动力"},
    {"Ensign", "旗手", "旗手"},  {"Ferry", "渡輪", "渡轮"},   {"Gazette", "快報", "快报"}, {"Hamlet", "山莊", "山庄"},
    {"Jigsaw", "拼圖", "拼图"},  {"Kite", "風箏", "风筝"},    {"Lancer", "騎兵", "骑兵"},  {"Marten", "靈貂", "灵貂"},
    {"Oarsman", "槳手", "桨手"}, {"Pebble", "卵石", "卵石"},  {"Riddle", "謎語", "谜语"},  {"Sonnet", "詩篇", "诗篇"},
    {"Thimble", "頂針", "顶针"}, {"Vesper", "晚鐘", "晚钟"},  {"Whistle", "哨音", "哨音"}, {"Almanac", "曆書", "历书"},
    {"Beacon", "烽火", "烽火"},  {"Cipher", "密碼", "密码"},  {"Parasol", "羅傘", "罗伞"},
};

}  // namespace

// The number must not be negative, because the remainder is used directly as an index. The 210
// fields of fields.cpp need the numbers 0 to 2519, which is below the 2867 pairs there are.
std::string historicHorseName(int number, int language) {
    // Neither 17 nor 29 shares a factor with its list's length, so each walk visits the whole list
    // before it repeats a word. Number 0 is Amber Anthem. Number 1 takes places 17 and 29, Russet
    // Ferry. Number 4 takes 68 % 61 = 7 and 116 % 47 = 22, Hazel Warden.
    const std::string first = kFirstWords[number * 17 % std::size(kFirstWords)].in(language);
    // Languages 1 and 3 write the two words together, without a space.
    const bool chinese = language == 1 || language == 3;
    return first + (chinese ? "" : " ") + kSecondWords[number * 29 % std::size(kSecondWords)].in(language);
}

}  // namespace ZuvaRaceF
