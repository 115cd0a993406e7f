/*
 * Holds the built-in timetable, four lists of sixty races each, and hands out one race at a time.
 * builtInRace turns a list and a race number into a table position, copies what the row says, and
 * derives the class, the action points and the set weight from the fee and, for a few races, from
 * their number. The racecourses are constants of their own, which the rows copy, and Names::in
 * picks a text by language number. The data is constant and nothing has to be set up, so the
 * functions can be called in any order.
 */
#include "world/race_table.h"

#include <string_view>

namespace {

// The country belongs to the racecourse and not to the race, so two rows of one racecourse cannot
// disagree about it. The texts are string literals, which live as long as the program, so a copy
// of this struct stays valid and nobody has to free anything.
struct Racecourse {
    // English, traditional Chinese, simplified Chinese. All three are needed even where two are
    // equal, as for Sha Tin, because Names::in does not fall back from one to another. They are
    // plain char texts, so the length in bytes is not the number of characters: in UTF-8 the two
    // characters of 沙田 take six bytes.
    RaceF::Names name;
    // Not ISO 3166 codes throughout: HKG, JPN and GBR are the same there, but the standard has
    // ZAF, ARE, DEU and IRL where this table has SAF, UAE, GER and IRE. Code that matches on the
    // country has to use the spellings of this table.
    const char* country;
};

// These constants have to stand above the table: rows is constexpr too and copies them at compile
// time, so a racecourse must be defined before the first row that names it. A change to a name
// here reaches every race run there; shaTin is written once but used by 28 rows of list 1. The
// order among the constants has no effect.
constexpr Racecourse shaTin{{"Sha Tin", "沙田", "沙田"}, "HKG"};
constexpr Racecourse happyValley{{"Happy Valley", "跑馬地", "跑马地"}, "HKG"};
constexpr Racecourse akegahara{{"Akegahara", "曙原", "曙原"}, "JPN"};
constexpr Racecourse shiomine{{"Shiomine", "汐嶺", "汐岭"}, "JPN"};
constexpr Racecourse momijino{{"Momijino", "紅葉野", "红叶野"}, "JPN"};
constexpr Racecourse kazehama{{"Kazehama", "風濱", "风滨"}, "JPN"};
constexpr Racecourse hoshikubo{{"Hoshikubo", "星窪", "星洼"}, "JPN"};
constexpr Racecourse yukihara{{"Yukihara", "雪原", "雪原"}, "JPN"};
constexpr Racecourse serojaPark{{"Seroja Park", "蓮花園", "莲花园"}, "SGP"};
constexpr Racecourse wattleford{{"Wattleford", "華度福", "华度福"}, "AUS"};
constexpr Racecourse coolabrae{{"Coolabrae", "古拉布", "古拉布"}, "AUS"};
constexpr Racecourse redgumRise{{"Redgum Rise", "紅膠崗", "红胶岗"}, "AUS"};
constexpr Racecourse lorikeetVale{{"Lorikeet Vale", "彩鸚谷", "彩鹦谷"}, "AUS"};
constexpr Racecourse jacarandaHill{{"Jacaranda Hill", "藍花崗", "蓝花岗"}, "AUS"};
constexpr Racecourse saltbushBay{{"Saltbush Bay", "鹽灘灣", "盐滩湾"}, "AUS"};
constexpr Racecourse lotusSands{{"Lotus Sands", "蓮花灘", "莲花滩"}, "MAC"};
constexpr Racecourse qasrRimal{{"Qasr Rimal", "沙丘宮", "沙丘宫"}, "UAE"};
constexpr Racecourse crownmere{{"Crownmere", "冠湖", "冠湖"}, "GBR"};
constexpr Racecourse larkdown{{"Larkdown", "雲雀坡", "云雀坡"}, "GBR"};
constexpr Racecourse wenheath{{"Wenheath", "雲希原", "云希原"}, "GBR"};
constexpr Racecourse minsterfield{{"Minsterfield", "明斯特野", "明斯特野"}, "GBR"};
constexpr Racecourse harebellDown{{"Harebell Down", "藍鈴崗", "蓝铃岗"}, "GBR"};
constexpr Racecourse fernbury{{"Fernbury", "蕨堡", "蕨堡"}, "GBR"};
constexpr Racecourse amberhurstPark{{"Amberhurst Park", "琥珀園", "琥珀园"}, "GBR"};
constexpr Racecourse hollybankPark{{"Hollybank Park", "冬青園", "冬青园"}, "GBR"};
constexpr Racecourse marlcaster{{"Marlcaster", "馬爾卡斯特", "马尔卡斯特"}, "GBR"};
constexpr Racecourse cardinalDowns{{"Cardinal Downs", "紅雀崗", "红雀岗"}, "USA"};
constexpr Racecourse harborviewPark{{"Harborview Park", "海景園", "海景园"}, "USA"};
constexpr Racecourse balsamSprings{{"Balsam Springs", "香杉泉", "香杉泉"}, "USA"};
constexpr Racecourse sierraDorada{{"Sierra Dorada", "金山嶺", "金山岭"}, "USA"};
constexpr Racecourse terrapinHill{{"Terrapin Hill", "水龜山", "水龟山"}, "USA"};
constexpr Racecourse playaSerena{{"Playa Serena", "靜海灘", "静海滩"}, "USA"};
constexpr Racecourse limestoneRun{{"Limestone Run", "石灰溪", "石灰溪"}, "USA"};
constexpr Racecourse pelicanKeys{{"Pelican Keys", "鵜鶘島", "鹈鹕岛"}, "USA"};
constexpr Racecourse sandpiperPoint{{"Sandpiper Point", "磯鷸角", "矶鹬角"}, "USA"};
constexpr Racecourse oysterFlats{{"Oyster Flats", "蠔灘", "蚝滩"}, "USA"};
constexpr Racecourse prairieGate{{"Prairie Gate", "草原門", "草原门"}, "USA"};
constexpr Racecourse magnoliaLevee{{"Magnolia Levee", "木蘭堤", "木兰堤"}, "USA"};
constexpr Racecourse lakeshoreOaks{{"Lakeshore Oaks", "湖岸橡園", "湖岸橡园"}, "USA"};
constexpr Racecourse lesPeupliers{{"Les Peupliers", "白楊園", "白杨园"}, "FRA"};
constexpr Racecourse bellegreve{{"Bellegreve", "美灘", "美滩"}, "FRA"};
constexpr Racecourse sainteOrane{{"Sainte-Orane", "聖奧蘭", "圣奥兰"}, "FRA"};
constexpr Racecourse proteafontein{{"Proteafontein", "帝王花泉", "帝王花泉"}, "SAF"};
constexpr Racecourse coralTreeBay{{"Coral Tree Bay", "珊瑚樹灣", "珊瑚树湾"}, "SAF"};
constexpr Racecourse geelgras{{"Geelgras", "黃草原", "黄草原"}, "SAF"};
constexpr Racecourse glenfarra{{"Glenfarra", "格倫法拉", "格伦法拉"}, "IRE"};
constexpr Racecourse carrickmoy{{"Carrickmoy", "卡里克莫", "卡里克莫"}, "IRE"};
constexpr Racecourse pineteAlte{{"Pinete Alte", "高松林", "高松林"}, "ITA"};
constexpr Racecourse sanLorio{{"San Lorio", "聖洛里奧", "圣洛里奥"}, "ITA"};
constexpr Racecourse praiaDoIpe{{"Praia do Ipe", "伊佩灘", "伊佩滩"}, "BRA"};
constexpr Racecourse vilaDasPalmas{{"Vila das Palmas", "棕櫚城", "棕榈城"}, "BRA"};
constexpr Racecourse losOmbues{{"Los Ombues", "翁布園", "翁布园"}, "ARG"};
constexpr Racecourse alamedaSur{{"Alameda Sur", "南林蔭", "南林荫"}, "ARG"};
constexpr Racecourse kowhaiVale{{"Kowhai Vale", "金槐谷", "金槐谷"}, "NZL"};
constexpr Racecourse rimuFlats{{"Rimu Flats", "里木坪", "里木坪"}, "NZL"};
constexpr Racecourse fernlands{{"Fernlands", "蕨原", "蕨原"}, "NZL"};
constexpr Racecourse laleova{{"Laleova", "鬱金原", "郁金原"}, "TUR"};
constexpr Racecourse quellenthal{{"Quellenthal", "泉谷", "泉谷"}, "GER"};
constexpr Racecourse lindenmark{{"Lindenmark", "椴樹原", "椴树原"}, "GER"};
constexpr Racecourse almwiesen{{"Almwiesen", "高山草甸", "高山草甸"}, "GER"};
constexpr Racecourse moewenhorst{{"Moewenhorst", "鷗岸", "鸥岸"}, "GER"};
constexpr Racecourse zechenfeld{{"Zechenfeld", "礦山野", "矿山野"}, "GER"};

// The fee tells the rest of the money: the class, the action points and the prizes.
struct Row {
    // From 180 to 360, in steps of ten. In each list the sixty values add up to 14,400, exactly
    // four hours, or four minutes a race on average. A change to one row breaks that total unless
    // another row of the same list makes up for it: if one race goes from 240 to 270, others have
    // to lose 30.
    int seconds;
    RaceF::Names name;
    // In metres; the races called a mile have 1600 or 1650. The lengths go with the course in the
    // next field: course 1 has 1000, 1200, 1400, 1600, 1800, 2000 and 2400, course 2 has 1000,
    // 1200, 1650, 1800 and 2200, and course 3 has 1200, 1650 and 1800. Another pairing, such as
    // 1600 on course 2, would be the first of its kind.
    int distance;
    // From 1 to 3. It stands in the row because it does not follow from the racecourse: Shiomine
    // has races on 1, 2 and 3 and Redgum Rise on 1 and 2, while Sha Tin is used only with 1 and
    // Happy Valley only with 2.
    int course;
    Racecourse place;
    // The values in use are 6, 8, 10, 12, 30, 50, 60, 80, 100 and 120. classOf and actionPoints
    // cut this scale into steps, so what a change does depends on the bounds it crosses. From 10
    // to 12, the fee is all that changes in the result of builtInRace. From 12 to 30, the class
    // also goes from 7 to 8, the action points go from 3 to 5, and a handicap becomes a race at
    // set weights.
    int fee;
    // Passed on as it stands. One value is also read here: a race is international when the whole
    // text equals G1, so a longer text that merely contains G1 would not count. The races that
    // have it are 27 to 30 of list 1 and 54, 56, 58 and 60 of list 4, the same ones that cost 100
    // or more. The default is an empty text and not a null pointer, because a string_view cannot
    // be made from null.
    const char* condition = "";
    // 0 for a race outside any series. Races with the same number belong together, and all of them
    // are in list 1: series 1 has races 36, 44 and 53, series 2 has 40, 48 and 56, and series 4
    // has just 7 and 14. As this member comes after the condition, a row with a series but no
    // condition has to write the empty text in between.
    int series = 0;
};

// Indexed by list and race, both one less than the numbers used outside. The position is a race's
// only identity here: inserting, removing or swapping rows renumbers races, and setWeight names
// some of list 1 by number. A sixty-first row does not compile, but a missing one does, and leaves
// a last row with 0 seconds and fee 0. Every race of list 2 costs 60, those of list 3 cost 12 or
// less, and list 4 alternates between class 7 and class 8.
constexpr Row rows[4][60] = {
    {
        {270, {"New Lantern Cup", "新燈盃", "新灯杯"}, 1800, 2, happyValley, 6},
        {240, {"Pearl Ferry Trophy", "明珠渡輪錦標", "明珠渡轮锦标"}, 1600, 1, shaTin, 12, "", 6},
        {220, {"Orchid Isle Guineas", "蘭島堅尼", "兰岛坚尼"}, 1600, 1, serojaPark, 10, "", 9},
        {200, {"Kingfisher Dash", "翠鳥短途賽", "翠鸟短途赛"}, 1000, 1, shaTin, 6},
        {190, {"Night Tram Trophy", "夜電車錦標", "夜电车锦标"}, 1200, 2, happyValley, 8, "", 3},
        {210, {"Egret Vase", "白鷺銀瓶", "白鹭银瓶"}, 1200, 1, shaTin, 6},
        {240, {"HK-Macau Cup", "港澳盃", "港澳杯"}, 1400, 1, shaTin, 10, "", 4},
        {220, {"Nine Peaks Mile", "九峰一哩錦標", "九峰一哩锦标"}, 1600, 1, shaTin, 12, "", 6},
        {190, {"Banyan Challenge Cup", "榕樹挑戰盃", "榕树挑战杯"}, 1800, 2, happyValley, 8},
        {270, {"Jade Phoenix Bowl", "玉鳳碗", "玉凤碗"}, 1200, 1, shaTin, 10},
        {240, {"Monsoon Bowl", "季風碗", "季风碗"}, 1800, 1, serojaPark, 10, "", 9},
        {200, {"Typhoon Signal Sprint", "風球短途錦標", "风球短途锦标"}, 1200, 1, shaTin, 10},
        {220, {"Harbour Lights Handicap", "海港燈火讓賽", "海港灯火让赛"}, 1650, 2, happyValley, 8, "", 3},
        {240, {"Macau-HK Return Cup", "澳港回程盃", "澳港回程杯"}, 1650, 2, lotusSands, 10, "", 4},
        {220, {"Long Harbour Cup", "長港盃", "长港杯"}, 2000, 1, shaTin, 12, "", 6},
        {190, {"Red Sail Trophy", "紅帆錦標", "红帆锦标"}, 1600, 1, shaTin, 10},
        {240, {"Red Fox Stakes", "赤狐錦標", "赤狐锦标"}, 1800, 3, hoshikubo, 10},
        {190, {"Thunder Drum Cup", "雷鼓盃", "雷鼓杯"}, 1800, 3, hoshikubo, 30, "W1"},
        {310, {"Million Lanterns Cup", "萬燈挑戰盃", "万灯挑战杯"}, 1800, 2, happyValley, 8, "", 3},
        {300, {"Equator Derby", "赤道打吡", "赤道打吡"}, 2000, 1, serojaPark, 12, "", 9},
        {190, {"Falconers' Mile", "鷹師一哩賽", "鹰师一哩赛"}, 1650, 3, qasrRimal, 12},
        {220, {"Golden Dhow Cup", "金帆船盃", "金帆船杯"}, 2400, 1, qasrRimal, 12},
        {270, {"Oasis Derby", "綠洲打吡", "绿洲打吡"}, 1800, 3, qasrRimal, 12},
        {240, {"Seven Dunes Stakes", "七沙丘錦標", "七沙丘锦标"}, 2400, 1, qasrRimal, 12},
        {210, {"Lion Strait Gold Cup", "獅海金盃", "狮海金杯"}, 2200, 2, serojaPark, 30, "W1"},
        {360, {"Maple Kinen", "紅葉紀念賽", "红叶纪念赛"}, 2200, 2, momijino, 12, "", 8},
        {250, {"Silk Harbour Vase", "彩衣港銀瓶", "彩衣港银瓶"}, 2400, 1, shaTin, 100, "G1"},
        {280, {"Silk Harbour Sprint", "彩衣港短途錦標", "彩衣港短途锦标"}, 1200, 1, shaTin, 100, "G1"},
        {330, {"Silk Harbour Mile", "彩衣港一哩錦標", "彩衣港一哩锦标"}, 1600, 1, shaTin, 100, "G1"},
        {220, {"Silk Harbour Cup", "彩衣港盃", "彩衣港杯"}, 2000, 1, shaTin, 120, "G1"},
        {190, {"Ravenmoor Purse", "鴉原銀袋", "鸦原银袋"}, 1800, 1, shaTin, 10, "", 5},
        {280, {"Crown of Sands Cup", "沙海皇冠盃", "沙海皇冠杯"}, 1800, 3, qasrRimal, 80, "W2"},
        {240, {"Desert Moon Classic", "漠月經典賽", "漠月经典赛"}, 2400, 1, qasrRimal, 80, "W2"},
        {240, {"Young Dragon Mile", "幼龍一哩賽", "幼龙一哩赛"}, 1600, 1, shaTin, 60, "W1/A4/", 7},
        {200, {"Ravenmoor Salver", "鴉原銀盤", "鸦原银盘"}, 1400, 1, shaTin, 10, "", 5},
        {190, {"Red Comet Sprint", "紅彗星短途盃", "红彗星短途杯"}, 1000, 1, shaTin, 50, "W1", 1},
        {210, {"Golden Gazelle Sprint", "金羚短途錦標", "金羚短途锦标"}, 1200, 3, qasrRimal, 60, "W1"},
        {280, {"Heron Kinen", "蒼鷺紀念賽", "苍鹭纪念赛"}, 1800, 2, shiomine, 12, "", 8},
        {240, {"Palm Grove Turf", "棕林草地大賽", "棕林草地大赛"}, 1800, 1, qasrRimal, 60, "W1"},
        {200, {"Sunrise Crown Cup", "旭日皇冠盃", "旭日皇冠杯"}, 1600, 1, shaTin, 60, "W1", 2},
        {260, {"Shamal Sprint", "沙瑪風短途錦標", "沙玛风短途锦标"}, 1200, 1, qasrRimal, 50, "W1"},
        {260, {"Ravenmoor Trophy", "鴉原錦標", "鸦原锦标"}, 1600, 1, shaTin, 10, "", 5},
        {210, {"Young Dragon Cup", "幼龍盃", "幼龙杯"}, 1800, 1, shaTin, 60, "W1/A4/", 7},
        {220, {"Blue Comet Cup", "藍彗星盃", "蓝彗星杯"}, 1400, 1, shaTin, 50, "W1", 1},
        {290, {"Plum Snow Stakes", "梅雪錦標", "梅雪锦标"}, 1650, 3, akegahara, 50, "W1"},
        {220, {"Swallow Kinen", "飛燕紀念賽", "飞燕纪念赛"}, 1200, 2, hoshikubo, 30, "W1"},
        {290, {"Sakura Tide Cup", "櫻潮盃", "樱潮杯"}, 2000, 1, kazehama, 50, "W1"},
        {210, {"Noonday Crown Cup", "中天皇冠盃", "中天皇冠杯"}, 2000, 1, shaTin, 60, "W1", 2},
        {240, {"Morning Koto Cup", "朝琴盃", "朝琴杯"}, 1400, 1, akegahara, 12, "", 8},
        {250, {"Empress Lotus Cup", "蓮后盃", "莲后杯"}, 2000, 1, shaTin, 80, "W2"},
        {290, {"Golden Carp Mile", "金鯉一哩賽", "金鲤一哩赛"}, 1600, 1, shaTin, 80, "W2"},
        {230, {"Hong Kong Derby", "香港打吡大賽", "香港打吡大赛"}, 2000, 1, shaTin, 80, "W2/A4/", 7},
        {220, {"White Comet Prize", "白彗星短途獎", "白彗星短途奖"}, 1200, 1, shaTin, 60, "W1", 1},
        {180, {"Lighthouse Memorial Cup", "燈塔紀念盃", "灯塔纪念杯"}, 2400, 1, shaTin, 12, "A4"},
        {320, {"Wisteria Kinen", "紫藤紀念賽", "紫藤纪念赛"}, 1600, 1, akegahara, 60, "W1"},
        {220, {"Sunset Crown Cup", "落霞皇冠盃", "落霞皇冠杯"}, 2400, 1, shaTin, 80, "W2", 2},
        {260, {"Rain Moon Kinen", "雨月紀念賽", "雨月纪念赛"}, 2200, 2, kazehama, 60, "W1"},
        {250, {"Red Dragonfly Stakes", "紅蜻蜓錦標", "红蜻蜓锦标"}, 1200, 2, shiomine, 50, "W1"},
        {360, {"Thousand Cranes Cup", "千鶴盃", "千鹤杯"}, 2400, 1, akegahara, 80, "W2"},
        {180, {"Midnight Bell Kinen", "夜鐘紀念賽", "夜钟纪念赛"}, 2400, 1, shiomine, 80, "W2"},
    },
    {
        {230, {"Summer Thunder Stakes", "夏雷錦標", "夏雷锦标"}, 1000, 1, wattleford, 60, "W1"},
        {210, {"Red Gum Plate", "紅膠樹銀碟", "红胶树银碟"}, 1000, 2, redgumRise, 60, "W1"},
        {250, {"Two Rivers Stakes", "雙河錦標", "双河锦标"}, 1400, 1, redgumRise, 60, "W1"},
        {310, {"Long Paddock Cup", "長牧場盃", "长牧场杯"}, 2000, 1, wattleford, 60, "W1"},
        {250, {"Wattle Derby", "金合歡打吡", "金合欢打吡"}, 2400, 1, coolabrae, 60, "W1/A4/"},
        {210, {"Ironbark Handicap", "鐵皮樹讓賽", "铁皮树让赛"}, 1200, 1, wattleford, 60, "W1"},
        {270, {"Violet Hill Stakes", "紫崗錦標", "紫岗锦标"}, 2000, 1, jacarandaHill, 60, "W1"},
        {250, {"Currawong Stakes", "鐘鵲錦標", "钟鹊锦标"}, 1400, 1, coolabrae, 60, "W1"},
        {210, {"The Saltbush", "鹽灘大賽", "盐滩大赛"}, 1200, 1, saltbushBay, 60, "W1"},
        {230, {"Kookaburra Mile", "笑翠鳥一哩賽", "笑翠鸟一哩赛"}, 1600, 1, coolabrae, 60, "W1"},
        {210, {"Old Stagers Stakes", "老將錦標", "老将锦标"}, 1400, 1, coolabrae, 60, "W1"},
        {210, {"The Southern Lights", "南極光大賽", "南极光大赛"}, 1200, 2, jacarandaHill, 60, "W1"},
        {250, {"Cape Cloud Stakes", "雲角錦標", "云角锦标"}, 2000, 1, proteafontein, 60, "W1"},
        {270, {"Sugarbird Plate", "蜜鳥銀碟", "蜜鸟银碟"}, 1600, 1, proteafontein, 60, "W1"},
        {310, {"Coral Coast Handicap", "珊瑚岸讓賽", "珊瑚岸让赛"}, 2200, 2, coralTreeBay, 60, "W1"},
        {250, {"Thunderhead Cup", "雷雲盃", "雷云杯"}, 2000, 1, geelgras, 60, "W1"},
        {210, {"Kudu Horn Challenge", "彎角羚挑戰賽", "弯角羚挑战赛"}, 2000, 1, geelgras, 60, "W1"},
        {300, {"Old Heath Guineas", "古原堅尼", "古原坚尼"}, 1600, 1, wenheath, 60, "W1"},
        {230, {"Bracken Stakes", "蕨葉錦標", "蕨叶锦标"}, 1600, 1, fernbury, 60, "W1"},
        {210, {"Skylark Cup", "雲雀盃", "云雀杯"}, 2400, 1, larkdown, 60, "W1"},
        {250, {"Royal Procession Stakes", "皇家巡遊錦標", "皇家巡游锦标"}, 1600, 1, crownmere, 60, "W1"},
        {210, {"Trumpeters' Stakes", "號手錦標", "号手锦标"}, 1000, 1, crownmere, 60, "W1"},
        {250, {"Ermine Stakes", "貂袍錦標", "貂袍锦标"}, 2000, 1, crownmere, 60, "W1"},
        {230, {"Larkdown Derby", "雲雀坡打吡", "云雀坡打吡"}, 2400, 1, larkdown, 60, "W1/A4/"},
        {250, {"Longest Day Stakes", "長晝錦標", "长昼锦标"}, 2000, 1, amberhurstPark, 60, "W1"},
        {210, {"Haymakers' Cup", "割草人盃", "割草人杯"}, 1200, 1, wenheath, 60, "W1"},
        {210, {"Chalk Down Stakes", "白堊崗錦標", "白垩岗锦标"}, 1600, 1, harebellDown, 60, "W1"},
        {230, {"Minster Bell Stakes", "大鐘錦標", "大钟锦标"}, 2000, 1, minsterfield, 60, "W1"},
        {210, {"Quicksilver Dash", "水銀短途賽", "水银短途赛"}, 1000, 1, minsterfield, 60, "W1"},
        {250, {"Hollybank Sprint Cup", "冬青短途盃", "冬青短途杯"}, 1200, 1, hollybankPark, 60, "W1"},
        {270, {"Blue Marlin Cup", "藍槍魚盃", "蓝枪鱼杯"}, 1800, 3, pelicanKeys, 60, "W1"},
        {210, {"Terrapin Stakes", "水龜錦標", "水龟锦标"}, 1800, 3, terrapinHill, 60, "W1"},
        {250, {"Long Bridge Stakes", "長橋錦標", "长桥锦标"}, 1800, 3, harborviewPark, 60, "W1"},
        {210, {"Skyline Handicap", "天際讓賽", "天际让赛"}, 1650, 3, harborviewPark, 60, "W1"},
        {270, {"Bandstand Stakes", "樂亭錦標", "乐亭锦标"}, 1800, 3, balsamSprings, 60, "W1"},
        {250, {"Canoe Lake Stakes", "輕舟湖錦標", "轻舟湖锦标"}, 1800, 3, balsamSprings, 60, "W1"},
        {210, {"Skyscraper Gold Cup", "摩天金盃", "摩天金杯"}, 1800, 3, harborviewPark, 60, "W1"},
        {310, {"Dusk Firefly Stakes", "螢火蟲錦標", "萤火虫锦标"}, 1200, 3, balsamSprings, 60, "W1"},
        {270, {"Orange Grove Handicap", "橙林讓賽", "橙林让赛"}, 1800, 3, sierraDorada, 60, "W1"},
        {200, {"Salt Marsh Stakes", "鹽沼錦標", "盐沼锦标"}, 2200, 2, sandpiperPoint, 60, "W1"},
        {250, {"Lakeshore Million", "湖岸百萬大賽", "湖岸百万大赛"}, 1800, 2, lakeshoreOaks, 60, "W1"},
        {210, {"Prix des Dunes Blanches", "白沙丘大賽", "白沙丘大赛"}, 1650, 2, bellegreve, 60, "W1"},
        {270, {"Prix du Vent Marin", "海風大賽", "海风大赛"}, 1200, 2, bellegreve, 60, "W1"},
        {210, {"Prix des Hirondelles", "燕子大賽", "燕子大赛"}, 1200, 2, bellegreve, 60, "W1"},
        {270, {"Grosser Quellenpreis", "泉谷大賽", "泉谷大赛"}, 2200, 2, quellenthal, 60, "W1"},
        {210, {"Grosser Lindenpreis", "椴樹大賽", "椴树大赛"}, 2200, 2, lindenmark, 60, "W1"},
        {230, {"Edelweiss-Rennen", "雪絨花大賽", "雪绒花大赛"}, 1800, 2, almwiesen, 60, "W1"},
        {270, {"Premio Sette Pini", "七松大賽", "七松大赛"}, 1800, 2, pineteAlte, 60, "W1"},
        {210, {"Gran Premio delle Guglie", "尖塔大賽", "尖塔大赛"}, 2200, 2, sanLorio, 60, "W1"},
        {210, {"Premio Arco Antico", "古拱門大賽", "古拱门大赛"}, 1800, 2, pineteAlte, 60, "W1"},
        {270, {"Two Seas Stakes", "兩海錦標", "两海锦标"}, 2200, 2, laleova, 60, "W1"},
        {230, {"Cardinal Derby", "紅雀打吡", "红雀打吡"}, 1800, 3, cardinalDowns, 60, "W1/A4/"},
        {270, {"Steam Whistle Stakes", "汽笛錦標", "汽笛锦标"}, 1200, 2, kowhaiVale, 60, "W1"},
        {210, {"Windy Strait Handicap", "風峽讓賽", "风峡让赛"}, 1200, 2, rimuFlats, 60, "W1"},
        {310, {"Rimu Mile", "里木一哩賽", "里木一哩赛"}, 1650, 2, rimuFlats, 60, "W1"},
        {270, {"Gran Premio Luna Pampa", "草原月大賽", "草原月大赛"}, 2200, 2, losOmbues, 60, "W1"},
        {210, {"Grande Premio Beija-Flor", "蜂鳥大賽", "蜂鸟大赛"}, 2200, 2, praiaDoIpe, 60, "W1"},
        {250, {"Prix du Vieux Pont", "古橋大賽", "古桥大赛"}, 1600, 1, lesPeupliers, 60, "W1"},
        {210, {"Golden Harp Stakes", "金豎琴錦標", "金竖琴锦标"}, 2000, 1, carrickmoy, 60, "W1"},
        {210, {"Grand Prix de l'Aurore", "曙光大賽", "曙光大赛"}, 2400, 1, lesPeupliers, 60, "W1"},
    },
    {
        {300, {"Barley Row Stakes", "麥隴錦標", "麦陇锦标"}, 1200, 1, wenheath, 6},
        {260, {"Amber Mile", "琥珀一哩賽", "琥珀一哩赛"}, 1600, 1, amberhurstPark, 10},
        {240, {"Town Clock Stakes", "鎮鐘錦標", "镇钟锦标"}, 2400, 1, wenheath, 10},
        {220, {"Saddlers Row Stakes", "鞍匠街錦標", "鞍匠街锦标"}, 1800, 1, wenheath, 6},
        {260, {"Robin Redbreast Stakes", "知更鳥錦標", "知更鸟锦标"}, 1000, 1, hollybankPark, 10},
        {320, {"Cobblestone Stakes", "石板街錦標", "石板街锦标"}, 1200, 1, minsterfield, 10},
        {200, {"Prix des Mouettes", "海鷗大賽", "海鸥大赛"}, 1650, 2, bellegreve, 6},
        {260, {"Poet's Walk Stakes", "詩人徑錦標", "诗人径锦标"}, 2000, 1, minsterfield, 10},
        {240, {"Northern Dales Cup", "北谷盃", "北谷杯"}, 2400, 1, minsterfield, 10},
        {200, {"Clover Lane Stakes", "三葉草徑錦標", "三叶草径锦标"}, 1200, 2, carrickmoy, 6},
        {260, {"Velvet Glove Stakes", "絲絨手套錦標", "丝绒手套锦标"}, 2400, 1, crownmere, 10},
        {200, {"Garden Party Mile", "遊園一哩賽", "游园一哩赛"}, 1600, 1, crownmere, 10},
        {240, {"Iron Anchor Stakes", "鐵錨錦標", "铁锚锦标"}, 1800, 3, kazehama, 6},
        {200, {"Prix des Violettes", "紫羅蘭大賽", "紫罗兰大赛"}, 1600, 1, sainteOrane, 10},
        {220, {"Prix du Grand Chene", "大橡樹大賽", "大橡树大赛"}, 2400, 1, lesPeupliers, 10},
        {240, {"Snow Owl Stakes", "雪鴞錦標", "雪鸮锦标"}, 1650, 3, yukihara, 6},
        {300, {"Prix des Lanternes", "燈籠大賽", "灯笼大赛"}, 2400, 1, lesPeupliers, 10},
        {200, {"Prix du Carillon", "鐘琴大賽", "钟琴大赛"}, 2000, 1, lesPeupliers, 10},
        {260, {"Stone Garden Stakes", "石庭錦標", "石庭锦标"}, 1800, 3, momijino, 6},
        {220, {"Bluebell Wood Stakes", "藍鈴林錦標", "蓝铃林锦标"}, 1400, 1, harebellDown, 10},
        {200, {"March Hare Stakes", "三月兔錦標", "三月兔锦标"}, 1000, 1, harebellDown, 10},
        {220, {"Salt Kiln Stakes", "鹽灶錦標", "盐灶锦标"}, 1200, 3, shiomine, 6},
        {200, {"Downland Mile", "丘原一哩賽", "丘原一哩赛"}, 1600, 1, harebellDown, 10},
        {310, {"Coal Barge Stakes", "煤船錦標", "煤船锦标"}, 1400, 1, marlcaster, 10},
        {200, {"Winter Sparrow Stakes", "寒雀錦標", "寒雀锦标"}, 1200, 3, akegahara, 6},
        {240, {"Last Harvest Stakes", "晚收錦標", "晚收锦标"}, 1600, 1, wenheath, 10},
        {240, {"Young Knights Stakes", "少年騎士錦標", "少年骑士锦标"}, 2400, 1, crownmere, 10, "A4"},
        {260, {"Bab al Qamar", "月門錦標", "月门锦标"}, 1650, 3, qasrRimal, 6},
        {300, {"Caravan Challenge", "商隊挑戰賽", "商队挑战赛"}, 1800, 3, qasrRimal, 10},
        {240, {"Old Adobe Stakes", "土磚屋錦標", "土砖屋锦标"}, 1800, 3, sierraDorada, 10},
        {200, {"Sand Viper Sprint", "沙蝰短途錦標", "沙蝰短途锦标"}, 1200, 3, qasrRimal, 6},
        {300, {"Canyon Echo Stakes", "峽谷回聲錦標", "峡谷回声锦标"}, 1200, 3, sierraDorada, 10},
        {220, {"White Fence Stakes", "白欄錦標", "白栏锦标"}, 1800, 3, limestoneRun, 10},
        {260, {"Frozen Pier Stakes", "冰碼頭錦標", "冰码头锦标"}, 1200, 3, oysterFlats, 6},
        {200, {"Hidden Reef Stakes", "暗礁錦標", "暗礁锦标"}, 1800, 3, pelicanKeys, 10},
        {200, {"Last Train Stakes", "尾班車錦標", "尾班车锦标"}, 1800, 3, harborviewPark, 10},
        {260, {"Brownstone Stakes", "褐石屋錦標", "褐石屋锦标"}, 1650, 3, harborviewPark, 6},
        {240, {"Straw Hat Special", "草帽特別賽", "草帽特别赛"}, 1200, 3, balsamSprings, 10},
        {240, {"Big Surf Handicap", "巨浪讓賽", "巨浪让赛"}, 1800, 3, playaSerena, 10},
        {310, {"Premio Fontanella", "小噴泉大賽", "小喷泉大赛"}, 1200, 2, pineteAlte, 6},
        {200, {"Lavender Kinen", "薰衣草紀念賽", "薰衣草纪念赛"}, 1800, 2, yukihara, 10},
        {260, {"Vermilion Gate Daishoten", "朱門大賞典", "朱门大赏典"}, 2200, 2, momijino, 10},
        {200, {"Hafenmeile", "海港一哩賽", "海港一哩赛"}, 1650, 2, moewenhorst, 6},
        {200, {"Kite String Stakes", "風箏錦標", "风筝锦标"}, 1200, 2, kazehama, 10},
        {240, {"Mandarin Duck Stakes", "鴛鴦錦標", "鸳鸯锦标"}, 1200, 2, momijino, 10},
        {320, {"Cockatoo Stakes", "鳳頭鸚鵡錦標", "凤头鹦鹉锦标"}, 1200, 2, redgumRise, 6},
        {260, {"Pine Shore Cup", "松濱盃", "松滨杯"}, 1650, 2, kazehama, 10},
        {240, {"Open Sea Stakes", "外海錦標", "外海锦标"}, 2200, 2, shiomine, 10},
        {200, {"Long Cloud Stakes", "長雲錦標", "长云锦标"}, 2200, 2, rimuFlats, 6},
        {260, {"Fiddlers' Stakes", "提琴手錦標", "提琴手锦标"}, 1650, 2, carrickmoy, 10},
        {260, {"Stone Circle Stakes", "石圈錦標", "石圈锦标"}, 2200, 2, glenfarra, 10},
        {260, {"Whale Bay Handicap", "鯨灣讓賽", "鲸湾让赛"}, 1800, 2, proteafontein, 6},
        {200, {"Grand Prix de Bellegreve", "美灘大獎賽", "美滩大奖赛"}, 2200, 2, bellegreve, 10},
        {220, {"Lorikeet Vale Cup", "彩鸚谷盃", "彩鹦谷杯"}, 2200, 2, lorikeetVale, 12},
        {240, {"Clasico Viento Sur", "南風經典賽", "南风经典赛"}, 1000, 2, losOmbues, 6},
        {200, {"Dewdrop Mile", "露珠一哩賽", "露珠一哩赛"}, 1650, 2, lorikeetVale, 12},
        {260, {"Premio Campanile", "鐘樓大賽", "钟楼大赛"}, 1800, 2, sanLorio, 10},
        {300, {"Kuckucks-Rennen", "杜鵑大賽", "杜鹃大赛"}, 1650, 2, quellenthal, 10},
        {200, {"Copper Domes Cup", "銅頂盃", "铜顶杯"}, 2200, 2, laleova, 10},
        {200, {"Volcano Cup", "火山盃", "火山杯"}, 2200, 2, kowhaiVale, 10},
    },
    {
        {190, {"Ferry Wharf Stakes", "渡輪碼頭錦標", "渡轮码头锦标"}, 1600, 1, coolabrae, 10},
        {230, {"Redgum Stakes", "紅膠崗錦標", "红胶岗锦标"}, 2000, 1, redgumRise, 30, "W1"},
        {240, {"Sandstone Stakes", "砂岩錦標", "砂岩锦标"}, 1800, 1, coolabrae, 10},
        {200, {"Redgum Cup", "紅膠崗盃", "红胶岗杯"}, 2400, 1, redgumRise, 50, "W1"},
        {210, {"Riverbend Stakes", "河灣錦標", "河湾锦标"}, 1400, 1, jacarandaHill, 10},
        {250, {"Elm Avenue Stakes", "榆蔭錦標", "榆荫锦标"}, 2000, 1, wattleford, 30, "W1"},
        {260, {"Swiftlet Stakes", "雨燕錦標", "雨燕锦标"}, 1000, 1, coolabrae, 10},
        {190, {"Honey Queen Stakes", "蜂后錦標", "蜂后锦标"}, 1600, 1, coolabrae, 30, "W1"},
        {200, {"Night Heron Stakes", "夜鷺錦標", "夜鹭锦标"}, 1400, 1, coolabrae, 10},
        {230, {"Shearers' Handicap", "剪毛工讓賽", "剪毛工让赛"}, 1600, 1, coolabrae, 30, "W1"},
        {240, {"Falling Leaf Stakes", "落葉錦標", "落叶锦标"}, 1400, 1, redgumRise, 10},
        {200, {"Vineyard Derby", "葡萄園打吡", "葡萄园打吡"}, 2400, 1, wattleford, 50, "W1/A4"},
        {210, {"Tin Roof Stakes", "鐵皮頂錦標", "铁皮顶锦标"}, 1600, 1, wattleford, 10},
        {250, {"The Headland", "海角大賽", "海角大赛"}, 2400, 1, coolabrae, 30, "W1"},
        {260, {"Riverboat Stakes", "河船錦標", "河船锦标"}, 1200, 1, wattleford, 10},
        {220, {"Night Lights Stakes", "夜光錦標", "夜光锦标"}, 1000, 2, lorikeetVale, 30, "W1"},
        {230, {"Merino Cup", "美麗諾盃", "美丽诺杯"}, 2400, 1, wattleford, 10},
        {300, {"Boulevard Handicap", "林蔭道讓賽", "林荫道让赛"}, 1600, 1, redgumRise, 30, "W1"},
        {310, {"Tollgate Stakes", "收費亭錦標", "收费亭锦标"}, 1400, 1, coolabrae, 10},
        {200, {"Steamboat Stakes", "蒸汽船錦標", "蒸汽船锦标"}, 1800, 3, cardinalDowns, 30, "W1"},
        {210, {"Turnstile Stakes", "旋閘錦標", "旋闸锦标"}, 1200, 3, harborviewPark, 10},
        {250, {"Oystermen's Handicap", "採蠔人讓賽", "采蚝人让赛"}, 1200, 3, oysterFlats, 30, "W1"},
        {260, {"Windmill Gold Cup", "風車金盃", "风车金杯"}, 1800, 3, prairieGate, 10},
        {310, {"Old Elms Stakes", "老榆樹錦標", "老榆树锦标"}, 1800, 3, balsamSprings, 50, "W1"},
        {320, {"Springhouse Stakes", "泉屋錦標", "泉屋锦标"}, 1800, 3, limestoneRun, 10},
        {230, {"Driftwood Stakes", "浮木錦標", "浮木锦标"}, 1800, 3, sandpiperPoint, 50, "W1"},
        {240, {"Riverport Derby", "河港打吡", "河港打吡"}, 1800, 3, magnoliaLevee, 12, "A4"},
        {280, {"Blue Horizon Classic", "碧海經典賽", "碧海经典赛"}, 1800, 3, playaSerena, 50, "W1"},
        {290, {"Shiomine Sho", "汐嶺賞", "汐岭赏"}, 2200, 2, shiomine, 10},
        {200, {"Palm Shadow Stakes", "棕影錦標", "棕影锦标"}, 1200, 3, sierraDorada, 30, "W1"},
        {210, {"Old Road Kinen", "古道紀念賽", "古道纪念赛"}, 2200, 2, akegahara, 12},
        {230, {"Gran Premio Alameda", "林蔭大賽", "林荫大赛"}, 1650, 3, alamedaSur, 30, "W1"},
        {240, {"Distant Sails Cup", "遠帆盃", "远帆杯"}, 2200, 2, shiomine, 10},
        {250, {"Grande Premio das Palmas", "棕櫚大賽", "棕榈大赛"}, 2200, 2, vilaDasPalmas, 30, "W1"},
        {260, {"Bamboo Grove Mile", "竹林一哩賽", "竹林一哩赛"}, 1650, 2, momijino, 10},
        {300, {"Green Glen Gold Cup", "綠谷金盃", "绿谷金杯"}, 2000, 1, glenfarra, 50, "W1"},
        {310, {"Sea Gate Daishoten", "海門大賞典", "海门大赏典"}, 2200, 2, kazehama, 12},
        {190, {"Lace Bonnet Stakes", "蕾絲帽錦標", "蕾丝帽锦标"}, 1650, 2, carrickmoy, 30, "W1"},
        {200, {"Grosser Bergmannspreis", "礦工大賽", "矿工大赛"}, 1800, 2, zechenfeld, 10},
        {250, {"Running Hare Stakes", "奔兔錦標", "奔兔锦标"}, 1000, 1, glenfarra, 30, "W1"},
        {260, {"Kapitaenspreis", "船長大賽", "船长大赛"}, 2200, 2, moewenhorst, 10},
        {200, {"Prix des Caravelles", "輕帆船大賽", "轻帆船大赛"}, 1800, 1, lesPeupliers, 50, "W1"},
        {210, {"Silberner Sporn", "銀馬刺大賽", "银马刺大赛"}, 1200, 2, quellenthal, 10},
        {280, {"Prix des Jonquilles", "水仙大賽", "水仙大赛"}, 2000, 1, lesPeupliers, 50, "W1"},
        {290, {"Premio Cicala", "蟬鳴大賽", "蝉鸣大赛"}, 1200, 2, pineteAlte, 10},
        {230, {"Grand Prix de Sainte-Orane", "聖奧蘭大賽", "圣奥兰大赛"}, 2400, 1, sainteOrane, 50, "W1"},
        {240, {"Spice Traders", "香料商人賽", "香料商人赛"}, 1200, 2, proteafontein, 10},
        {190, {"Prix de la Clairiere", "林間大賽", "林间大赛"}, 1400, 1, lesPeupliers, 30, "W1"},
        {200, {"Lighthouse Point Stakes", "燈塔角錦標", "灯塔角锦标"}, 1650, 2, proteafontein, 10},
        {220, {"Autumn Crown Stakes", "秋冠錦標", "秋冠锦标"}, 2000, 1, crownmere, 50, "W1"},
        {230, {"Sugar Mill Sprint", "糖廠短途賽", "糖厂短途赛"}, 1200, 2, coralTreeBay, 10},
        {230, {"Royal Mews Mile", "御廄一哩賽", "御厩一哩赛"}, 1600, 1, crownmere, 50, "W1"},
        {240, {"Shepherds' Cup", "牧羊人盃", "牧羊人杯"}, 2200, 2, fernlands, 10},
        {200, {"Golden Stirrup Plate", "金馬鐙盾", "金马镫盾"}, 2200, 2, lorikeetVale, 100, "G1"},
        {210, {"Prix des Falaises", "懸崖大賽", "悬崖大赛"}, 1800, 2, bellegreve, 12},
        {250, {"Great Southland Cup", "南陸大盃", "南陆大杯"}, 2400, 1, wattleford, 100, "G1"},
        {260, {"Gran Premio Tres Rios", "三河大賽", "三河大赛"}, 2200, 2, alamedaSur, 10},
        {310, {"Golden Laurel Turf", "金桂冠草地大賽", "金桂冠草地大赛"}, 2400, 1, sierraDorada, 100, "G1"},
        {320, {"Fishermen's Gold Cup", "漁人金盃", "渔人金杯"}, 1800, 2, lotusSands, 12},
        {180, {"Golden Laurel Classic", "金桂冠經典賽", "金桂冠经典赛"}, 1800, 3, sierraDorada, 120, "G1"},
    },
};

// Each test relies on the one before it having failed: below 10 is class 6, from 10 to 29 class 7,
// and from 30 up class 8. With the fees in the table, 6 and 8 give class 6, 10 and 12 give class
// 7, and the rest give class 8. setWeight uses the result too, so moving the bound at 30 changes
// weights as well as grades.
int classOf(int fee) {
    return fee < 10 ? 6 : fee < 30 ? 7 : 8;
}

// The bounds 10 and 30 are those of classOf, so classes 6 and 7 have one value each, 2 and 3,
// while class 8 is divided further: fees of 30 and 50 give 5, 60 gives 8, and 80, 100 and 120 give
// 10. A bound that moves in only one of the two functions breaks this match between class and
// points.
int actionPoints(int fee) {
    return fee < 10 ? 2 : fee < 30 ? 3 : fee < 60 ? 5 : fee < 80 ? 8 : 10;
}

// Four prestige races and the memorial cup of list 1 are run at set weights like a race of the top class.
bool setWeight(int group, int number) {
    // Reads the table without a range check of its own, so the numbers, which count from 1, have
    // to be tested before the call. The fee decides first, and the number matters only in list 1.
    // Race 22 there costs 12 and is class 7, so only the second half makes it a race at set
    // weights. Race 22 of list 3 costs 6 and stays a handicap. Race 54 of list 4 costs 100 and
    // passes by its fee, not by its number.
    return classOf(rows[group - 1][number - 1].fee) == 8 ||
           (group == 1 && ((number >= 21 && number <= 24) || number == 54));
}

}  // namespace

namespace RaceF {

// 1 is traditional and 3 simplified Chinese. Any other number, 0 and 2 included, gives English, so
// no language number fails. The pointer is the one stored in the object: nothing is copied, and
// the caller must not free it.
const char* Names::in(int language) const {
    return language == 1 ? chinese : language == 3 ? simplified : english;
}

// The result is a value of its own, so a caller can change it without touching the table. For list
// 4, race 54, it holds 2200 on course 2 at Lorikeet Vale, AUS, with fee 100; that fee gives grade
// 8, 10 action points and weight 126, and the condition G1 makes the race international.
Race builtInRace(int group, int number) {
    // This has to come before the table is touched: number 0 would read index -1, and 61 would run
    // past the end of the list. Outside the range the result is a Race with its default values and
    // not an error, so callers have to expect one. The bounds 4 and 60 repeat the sizes of rows
    // and have to change with them.
    if (group < 1 || group > 4 || number < 1 || number > 60) return {};
    const Row& row = rows[group - 1][number - 1];
    // Designated initialisers have to keep the order in which Race declares its members, and a
    // member that is not named here gets its default. The condition is compared through
    // string_view because == on two char pointers would compare addresses, not letters. Weight 0
    // means a handicap, as it does for CalHorseWT. 126 is the same figure as weightForAge in
    // race_entry.h but is written separately, so a change to one does not reach the other.
    return {.seconds = row.seconds,
            .name = row.name,
            .distance = row.distance,
            .course = row.course,
            .racecourse = row.place.name,
            .country = row.place.country,
            .grade = classOf(row.fee),
            .international = row.condition == std::string_view("G1"),
            .actionPoints = actionPoints(row.fee),
            .fee = row.fee,
            .series = row.series,
            .condition = row.condition,
            .weight = setWeight(group, number) ? 126 : 0};
}

}  // namespace RaceF
