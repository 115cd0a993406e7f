// The campaign: a jockey's career from 1991 to 2016, in ten tours of ten races each.
//
// The missions (missions.h) depend on the level's field: they name its runners, and ask for times that can be ridden
// against it. After a change to a row, the campaign's test says whether the level can still be won.
#include "zuva/levels/levels.h"

namespace ZuvaRaceF {
namespace {

using namespace RaceF::racecourses;

// The course is chosen for each race, not for each racecourse. shaTin runs on turf in level 1 and
// on dirt in level 6. The happyValley rows all use valley, but so does level 18 at serojaPark.
// fields.cpp does not read this column when it draws the runners, so the same field number brings
// the same twelve horses with the same abilities on any of the three.
constexpr int turf = 1, valley = 2, dirt = 3;
// A higher number is a higher grade. enterRunners() in fields.cpp compares the grade with 8
// itself, so G1 must keep that value. In a G1, horses 1 to 9 carry 126 and horses 10 to 12 carry
// 122, without a draw. In other grades the first horse carries 133 and each next one 0 to 2 less,
// which takes one draw per horse. Moving a row into or out of G1 therefore shifts all later draws,
// from the first horse's body weight to the abilities, and changes how stored rides of that field
// end. Moving it between G2 and G3 changes no runner.
constexpr int G1 = 8, G2 = 7, G3 = 6;
// Entries do not follow from the grade: level 10 is a G1 with home entries, level 61 a G2 with
// world entries. fields.cpp does not read them, so switching a row leaves its runners as they are.
// A bool also fits a column of whole numbers without a complaint from the compiler, so mind the
// order of the columns. A row may end after the lead, as level 3 does, and then takes Level's
// defaults for the rest. A row without missions that has a tuning time needs the empty text
// between them, as in level 45.
constexpr bool home = false, world = true;

// Field, year, name, racecourse;
//     metres, course, grade, entries, weather, easing, the favourite's lead, missions, when it was last tuned.
// clang-format off
constexpr Level kTable[kLevels] = {
    // 1 to 10. Hong Kong: the apprentice learns the gate, the pace and the whip
    {83, 1991, {"Apprentice Cup", "見習騎師盃", "见习骑师盃"}, shaTin,
        1200, turf, G3, home, 1, 20, 8, "A0~"},
    {2, 1991, {"Paper Kite Sprint", "紙鷂短途賽", "纸鹞短途赛"}, shaTin,
        1000, turf, G3, home, 2, 20, 8, "A0~B60+~"},
    {4, 1991, {"Junk Bay Plate", "帆船灣銀碟", "帆船湾银碟"}, shaTin,
        1400, turf, G3, home, 2, 20, 8},
    {5, 1991, {"Neon Street Trophy", "霓虹街錦標", "霓虹街锦标"}, happyValley,
        1200, valley, G3, home, 1, 15, 8, "A4~"},
    {6, 1992, {"Tea House Mile", "茶樓一哩賽", "茶楼一哩赛"}, shaTin,
        1600, turf, G3, home, 1, 15, 6, "A0~B70+~", "2017/05/24 18:08"},
    {8, 1992, {"Sampan Handicap", "舢舨讓賽", "舢舨让赛"}, shaTin,
        1200, dirt, G3, home, 3, 15, 2, "A5~B70+~"},
    {88, 1992, {"Moon Cake Vase", "月餅銀瓶", "月饼银瓶"}, happyValley,
        1650, valley, G3, home, 2, 15, 8, "A3,1~C1-4~"},
    {15, 1992, {"Bamboo Scaffold Cup", "竹棚盃", "竹棚盃"}, shaTin,
        1400, turf, G2, home, 2, 15, 4},
    {16, 1993, {"Hillside Tram Bowl", "山城電車碗", "山城电车碗"}, happyValley,
        1000, valley, G2, home, 4, 10, 5, "A1~C5-8~"},
    {17, 1993, {"Fragrant Port Gold Cup", "香江金盃", "香江金盃"}, shaTin,
        2000, turf, G1, home, 2, 10, 5, "A6~B70+~C7-11~"},

    // 11 to 20. Macau and Singapore: lines into the straight, and a first race without a kept pace
    {19, 1993, {"Almond Cake Sprint", "杏仁餅短途賽", "杏仁饼短途赛"}, lotusSands,
        1200, turf, G3, home, 2, 15, 3, "A8,5,7~D1~"},
    {24, 1993, {"Cobblestone Plate", "碎石路銀碟", "碎石路银碟"}, lotusSands,
        1650, dirt, G3, home, 4, 15, 0, "A12~B75+~"},
    {26, 1994, {"Old Fort Trophy", "古炮台錦標", "古炮台锦标"}, lotusSands,
        1400, turf, G3, home, 2, 10, 0, "A2,10~D1~"},
    {27, 1994, {"Inner Harbour Cup", "內港盃", "内港盃"}, lotusSands,
        1800, turf, G3, home, 3, 10, 8, "A11,4~D2~"},
    {29, 1994, {"Black Sand Bowl", "黑沙碗", "黑沙碗"}, lotusSands,
        1200, dirt, G3, home, 1, 10, 6},
    {32, 1994, {"Rain Tree Stakes", "雨樹錦標", "雨树锦标"}, serojaPark,
        1600, turf, G3, home, 5, 10, 5, "A6~D2~"},
    {7, 1995, {"Hawkers' Dash", "小販短途賽", "小贩短途赛"}, serojaPark,
        1000, turf, G3, home, 2, 10, 1, "A0~"},
    {34, 1995, {"Spice Route Trophy", "香料之路錦標", "香料之路锦标"}, serojaPark,
        1200, valley, G2, home, 2, 10, 5, "A6~B75+~"},
    {36, 1995, {"Mangrove Mile", "紅樹林一哩賽", "红树林一哩赛"}, serojaPark,
        1600, turf, G2, home, 2, 10, 0, "A7,8~C3-8~"},
    {20, 1995, {"Straits Pilot Cup", "海峽領航盃", "海峡领航盃"}, serojaPark,
        2000, turf, G1, world, 2, 15, 5, "A3~B75+~D1~"},

    // 21 to 30. Australia: push and hold, and the wind of the final dash
    {293, 1996, {"Billabong Dash", "河灣短途賽", "河湾短途赛"}, wattleford,
        1000, turf, G3, home, 2, 10, 2, "A0~B75+~"},
    {43, 1996, {"Shearers' Handicap", "剪羊毛讓賽", "剪羊毛让赛"}, coolabrae,
        1400, turf, G3, home, 2, 15, 0, "A5~C8-12~"},
    {45, 1996, {"Kookaburra Quality", "笑翠鳥錦標", "笑翠鸟锦标"}, lorikeetVale,
        1200, valley, G3, home, 3, 10, 1, "A8~E1~", "2017/12/04 10:00"},
    {144, 1996, {"Red Earth Plate", "紅土銀碟", "红土银碟"}, redgumRise,
        1650, dirt, G3, home, 3, 15, 5, "A10,6~D1~"},
    {47, 1997, {"Surf Bell Stakes", "浪鐘錦標", "浪钟锦标"}, saltbushBay,
        1200, turf, G2, home, 3, 10, 6},
    {48, 1997, {"Drovers' Mile", "牧人一哩賽", "牧人一哩赛"}, coolabrae,
        1600, turf, G2, home, 2, 15, 5, "A2~E1~", "2017/12/04 10:00"},
    {65, 1997, {"Purple Bloom Guineas", "紫花堅尼", "紫花坚尼"}, jacarandaHill,
        1800, valley, G2, home, 4, 15, 5, "A6,9~B75+~"},
    {51, 1998, {"Opal Miners' Cup", "寶石礦工盃", "宝石矿工盃"}, redgumRise,
        2000, turf, G2, home, 1, 10, 5, "A1~D2~"},
    {63, 1998, {"Reef Light Classic", "珊瑚礁經典賽", "珊瑚礁经典赛"}, saltbushBay,
        1400, turf, G2, home, 2, 10, 5, "A2,7~B75+~E1~", "2017/12/04 10:00"},
    {135, 1998, {"Great Outback Cup", "大內陸盃", "大内陆盃"}, wattleford,
        2400, turf, G1, world, 2, 10, 5, "A6~B75+~C10-12~D1~"},

    // 31 to 40. Japan: against the clock
    {56, 1998, {"Wind Chime Sho", "風鈴賞", "风铃赏"}, kazehama,
        1200, turf, G3, home, 3, 5, 8, "A11,8,2~F69200~"},
    {58, 1999, {"First Frost Kinen", "初霜紀念賽", "初霜纪念赛"}, yukihara,
        1800, dirt, G3, home, 2, 5, 5, "A5~B80+~F106600~"},
    {151, 1999, {"Firefly Stakes", "螢火錦標", "萤火锦标"}, hoshikubo,
        1650, valley, G3, home, 3, 10, 2, "A2,10~D2~"},
    {64, 1999, {"Tea Picker Mile", "採茶一哩賽", "采茶一哩赛"}, akegahara,
        1600, turf, G3, home, 1, 10, 2, "A7~C8-11~F94300~"},
    {76, 1999, {"Paper Fan Sprint", "紙扇短途賽", "纸扇短途赛"}, shiomine,
        1000, valley, G2, home, 2, 10, 8},
    {134, 2000, {"Stone Garden Sho", "石庭賞", "石庭赏"}, momijino,
        2000, turf, G2, home, 3, 10, 2, "A6,11~D1~"},
    {72, 2000, {"Plum Rain Cup", "梅雨盃", "梅雨盃"}, kazehama,
        1400, turf, G2, home, 5, 10, 2, "A12~D2~F81300~"},
    {75, 2000, {"Snow Hare Stakes", "雪兔錦標", "雪兔锦标"}, yukihara,
        1200, dirt, G2, home, 2, 10, 2, "A2~E1~", "2017/12/04 10:00"},
    {77, 2000, {"Harvest Moon Kinen", "秋月紀念賽", "秋月纪念赛"}, momijino,
        2200, turf, G2, home, 2, 10, 5, "A9~B80+~F133200~"},
    {78, 2001, {"Rising Tide Grand Prix", "漲潮大賞", "涨潮大赏"}, akegahara,
        2400, turf, G1, world, 1, 5, 5, "A4~B80+~C7-10~F145400~"},

    // 41 to 50. Britain: the fire of the final dash, and soft ground
    {79, 2001, {"Hedgerow Stakes", "樹籬錦標", "树篱锦标"}, fernbury,
        1200, turf, G3, home, 4, 5, 0, "A7,4,12~E2~", "2017/12/04 10:00"},
    {80, 2001, {"Bell Ringers' Mile", "敲鐘人一哩賽", "敲钟人一哩赛"}, minsterfield,
        1600, turf, G3, home, 3, 10, 2, "A7~B80+~D1~"},
    {81, 2001, {"Chalk Hill Dash", "白堊山短途賽", "白垩山短途赛"}, larkdown,
        1000, turf, G3, home, 4, 5, 2, "A4~F56900~"},
    {106, 2002, {"Cream Tea Handicap", "下午茶讓賽", "下午茶让赛"}, harebellDown,
        1800, valley, G3, home, 2, 10, 5, "A7,5~C6-9~D2~"},
    {87, 2002, {"Umbrella Plate", "雨傘銀碟", "雨伞银碟"}, wenheath,
        1400, turf, G2, home, 5, 10, 4, "", "2017/12/04 10:00"},
    {250, 2002, {"Old Toll Gate Cup", "古關盃", "古关盃"}, marlcaster,
        2200, valley, G2, home, 4, 10, 2, "A3~E2~", "2017/12/04 10:00"},
    {50, 2002, {"Thatchers' Trophy", "茅屋匠錦標", "茅屋匠锦标"}, hollybankPark,
        1650, dirt, G2, home, 4, 10, 0, "A12~B80+~"},
    {101, 2003, {"Midsummer Rose Stakes", "仲夏玫瑰錦標", "仲夏玫瑰锦标"}, amberhurstPark,
        2000, turf, G1, home, 2, 10, 5, "A5~E1~F118800~", "2017/12/04 10:00"},
    {165, 2003, {"Lamplighter Guineas", "點燈人堅尼", "点灯人坚尼"}, crownmere,
        1600, turf, G1, home, 5, 5, 2, "A12,5~B80+~E2~", "2017/12/04 10:00"},
    {97, 2003, {"Crownmere Jubilee Cup", "冠湖禧年盃", "冠湖禧年盃"}, crownmere,
        2400, turf, G1, world, 4, 10, 5, "A5~B80+~C6-8~D1~F145900~"},

    // 51 to 60. The United States: dirt, and horses that did not win
    {98, 2004, {"Boardwalk Sprint", "海濱大道短途賽", "海滨大道短途赛"}, sandpiperPoint,
        1200, dirt, G3, home, 2, 5, 2, "A9~B80+~"},
    {390, 2004, {"Paddle Steamer Stakes", "明輪船錦標", "明轮船锦标"}, magnoliaLevee,
        1650, dirt, G3, home, 1, 10, 0, "A3~D1~"},
    {10, 2004, {"Gold Pan Handicap", "淘金讓賽", "淘金让赛"}, sierraDorada,
        1800, dirt, G3, home, 2, 10, 2, "A8~B80+~E2~", "2017/12/04 10:00"},
    {141, 2004, {"Apple Cider Mile", "蘋果酒一哩賽", "苹果酒一哩赛"}, balsamSprings,
        1600, turf, G3, home, 2, 10, 0, "A4~C6-8~F94500~"},
    {105, 2005, {"Fog Horn Dash", "霧笛短途賽", "雾笛短途赛"}, harborviewPark,
        1000, valley, G2, home, 4, 5, 6},
    {107, 2005, {"Wagon Wheel Derby", "篷車打吡", "篷车打吡"}, prairieGate,
        2000, dirt, G2, home, 4, 5, 5, "A3,7~D2~E1~", "2017/12/04 10:00"},
    {108, 2005, {"Blue Crab Stakes", "藍蟹錦標", "蓝蟹锦标"}, terrapinHill,
        1200, dirt, G2, home, 1, 10, 0, "A10~B85+~F68600~"},
    {133, 2005, {"Orange Grove Turf", "橙林草地大賽", "橙林草地大赛"}, pelicanKeys,
        1800, turf, G1, home, 4, 10, 5, "A5~C1-3~D1~"},
    {120, 2006, {"Banjo Invitational", "班卓琴邀請賽", "班卓琴邀请赛"}, limestoneRun,
        2200, turf, G1, home, 2, 5, 5, "A5~E2~F133400~", "2017/12/04 10:00"},
    {121, 2006, {"Coast To Coast Classic", "東西岸經典賽", "东西岸经典赛"}, cardinalDowns,
        2000, dirt, G1, world, 1, 10, 5, "A2~B85+~C1-3~D2~F118300~"},

    // 61 to 70. France and the Emirates: winning margins
    {124, 2006, {"Prix des Lavandes", "薰衣草大賽", "薰衣草大赛"}, sainteOrane,
        1400, turf, G2, world, 4, 5, 6, "A4,5~G1.5+~"},
    {128, 2006, {"Prix du Vieux Phare", "古燈塔大賽", "古灯塔大赛"}, bellegreve,
        1200, turf, G2, home, 4, 5, 2, "A7~B85+~G1+~"},
    {37, 2007, {"Prix des Vendanges", "葡萄豐收大賽", "葡萄丰收大赛"}, lesPeupliers,
        1800, valley, G2, home, 1, 5, 5, "A5,7~C3-5~D1~"},
    {136, 2007, {"Prix de la Montgolfiere", "熱氣球大賽", "热气球大赛"}, sainteOrane,
        1600, turf, G2, world, 1, 5, 5, "A11~E1~G2+~", "2017/12/04 10:00"},
    {139, 2007, {"Coupe des Mouettes", "海鷗盃", "海鸥盃"}, bellegreve,
        1000, turf, G2, home, 3, 5, 4},
    {146, 2007, {"Grand Prix des Peupliers", "白楊園大獎賽", "白杨园大奖赛"}, lesPeupliers,
        2400, turf, G2, home, 1, 5, 5, "A1~C6-9~G2.5-~"},
    {142, 2008, {"Pearl Divers' Sprint", "採珠人短途賽", "采珠人短途赛"}, qasrRimal,
        1200, dirt, G2, world, 1, 5, 2, "A8~B85+~F68600~"},
    {143, 2008, {"Date Palm Mile", "椰棗一哩賽", "椰枣一哩赛"}, qasrRimal,
        1600, turf, G1, home, 2, 5, 2, "A3~D2~G1.5+~"},
    {147, 2008, {"Caravan Trophy", "駝隊錦標", "驼队锦标"}, qasrRimal,
        1800, dirt, G1, home, 2, 5, 5, "A1~B85+~E2~", "2017/12/04 10:00"},
    {149, 2008, {"Desert Star Gold Cup", "沙漠之星金盃", "沙漠之星金盃"}, qasrRimal,
        2000, dirt, G1, world, 3, 5, 5, "A7~B85+~C6-8~F118500~G1.5+~"},

    // 71 to 80. Back in Asia: several missions at once
    {164, 2009, {"Lion Dance Sprint", "醒獅短途賽", "醒狮短途赛"}, shaTin,
        1200, turf, G2, world, 1, 0, 0, "A8~B85+~D1~F68500~"},
    {170, 2009, {"Festival Drum Sho", "祭鼓賞", "祭鼓赏"}, shiomine,
        1800, turf, G2, home, 3, 5, 0, "A8,3~C10-12~E1~", "2017/12/04 10:00"},
    {171, 2009, {"Night Market Cup", "夜市盃", "夜市盃"}, happyValley,
        1800, valley, G2, home, 4, 5, 5, "A3~B85+~D2~G1+~"},
    {3, 2009, {"Thunder Noon Stakes", "午雷錦標", "午雷锦标"}, serojaPark,
        1400, turf, G2, world, 5, 5, 2, "A9~E2~F81400~", "2017/12/04 10:00"},
    {303, 2010, {"Twin Bridges Trophy", "雙橋錦標", "双桥锦标"}, lotusSands,
        1800, dirt, G2, home, 2, 5, 3, "", "2017/12/04 10:00"},
    {247, 2010, {"Silver Grass Mile", "芒草一哩賽", "芒草一哩赛"}, hoshikubo,
        1600, turf, G2, home, 2, 0, 2, "A1~B85+~C3-5~G1.5-~"},
    {307, 2010, {"Skyline Stayers' Vase", "天際長途銀瓶", "天际长途银瓶"}, happyValley,
        2200, valley, G2, world, 2, 5, 2, "A10~D1~G0.5+~"},
    {249, 2011, {"Hot Spring Kinen", "溫泉紀念賽", "温泉纪念赛"}, yukihara,
        2000, dirt, G1, home, 3, 0, 5, "A1,11~B85+~E1~F118900~", "2017/12/04 10:00"},
    {112, 2011, {"Twin Monsoon Cup", "雙季風盃", "双季风盃"}, serojaPark,
        2200, turf, G1, home, 5, 5, 2, "A10~C4-6~D2~F133700~"},
    {254, 2011, {"Eastern Seas Championship", "東海冠軍賽", "东海冠军赛"}, shaTin,
        2400, turf, G1, world, 1, 5, 2, "A4~B85+~C9-11~E1~G0.5+~", "2017/12/04 10:00"},

    // 81 to 90. Round the world
    {257, 2011, {"Boomerang Sprint", "回力鏢短途賽", "回力镖短途赛"}, wattleford,
        1200, turf, G1, world, 4, 0, 2, "A8~B85+~F69000~G0.5+~"},
    {122, 2012, {"Skylark Champion Mile", "雲雀冠軍一哩賽", "云雀冠军一哩赛"}, larkdown,
        1600, turf, G1, world, 3, 0, 2, "A4~C5-7~E2~", "2017/12/04 10:00"},
    {264, 2012, {"Canyon Echo Stakes", "峽谷回聲錦標", "峡谷回声锦标"}, sierraDorada,
        1800, dirt, G1, world, 3, 0, 2, "A8~B85+~D1~F106300~"},
    {265, 2012, {"Prix des Cent Fontaines", "百泉大賽", "百泉大赛"}, lesPeupliers,
        2000, turf, G1, world, 2, 0, 5, "A10~D2~E1~G1.5+~", "2017/12/04 10:00"},
    {272, 2012, {"Mirage Dash", "海市蜃樓短途賽", "海市蜃楼短途赛"}, qasrRimal,
        1000, turf, G1, world, 2, 0, 6},
    {280, 2013, {"Camellia Crown", "山茶花皇冠賽", "山茶花皇冠赛"}, akegahara,
        1400, turf, G1, world, 3, 0, 2, "A10~B90+~C7-9~F80600~"},
    {284, 2013, {"Valley Of Lights Cup", "燈火谷盃", "灯火谷盃"}, happyValley,
        1650, valley, G1, world, 3, 0, 2, "A1~B90+~D1~", "2017/12/04 10:00"},
    {298, 2013, {"Emerald Canopy Trophy", "翠蓋錦標", "翠盖锦标"}, serojaPark,
        1800, turf, G1, world, 3, 0, 0, "A12~C5-7~E2~G1.5-~", "2017/12/04 10:00"},
    {299, 2013, {"Golden Lotus Stakes", "金蓮錦標", "金莲锦标"}, lotusSands,
        1650, dirt, G1, world, 3, 0, 2, "A1~B90+~D2~F97200~"},
    {301, 2014, {"Five Oceans Vase", "五洋銀瓶", "五洋银瓶"}, shaTin,
        2200, turf, G1, world, 2, 0, 0, "A2~B90+~C4-6~D1~F132400~G1+~"},

    // 91 to 100. The masters' series
    {302, 2014, {"Masters' Dash", "大師短途賽", "大师短途赛"}, shaTin,
        1000, turf, G1, world, 1, 0, 0, "A11~B90+~F56600~G0.5+~"},
    {305, 2014, {"Masters' Southern Mile", "大師南半球一哩賽", "大师南半球一哩赛"}, jacarandaHill,
        1600, turf, G1, world, 1, 0, 0, "A6~B90+~C8-10~E1~", "2017/12/04 10:00"},
    {308, 2014, {"Masters' Dirt Sprint", "大師泥地短途賽", "大师泥地短途赛"}, kazehama,
        1200, dirt, G1, world, 3, 0, 0, "A11~B90+~D1~F68600~"},
    {310, 2015, {"Masters' Night Cup", "大師夜賽盃", "大师夜赛盃"}, happyValley,
        1800, valley, G1, world, 3, 0, 0, "A7~C7-9~D2~G0.5+~"},
    {338, 2015, {"Masters' Heath Stakes", "大師荒原錦標", "大师荒原锦标"}, wenheath,
        1400, turf, G1, world, 5, 0, 0, "", "2017/12/04 10:00"},
    {356, 2015, {"Masters' Dirt Classic", "大師泥地經典賽", "大师泥地经典赛"}, cardinalDowns,
        2000, dirt, G1, world, 3, 0, 2, "A11~B90+~C10-12~E2~F118400~", "2017/12/04 10:00"},
    {357, 2015, {"Masters' Equator Sprint", "大師赤道短途賽", "大师赤道短途赛"}, serojaPark,
        1200, turf, G1, world, 2, 0, 2, "A2~B90+~D2~E1~G0.5+~", "2017/12/04 10:00"},
    {90, 2016, {"Masters' Stayers' Cup", "大師長途盃", "大师长途盃"}, momijino,
        2400, turf, G1, world, 2, 0, 0, "A10~B90+~C7-9~D1~F145000~"},
    {295, 2016, {"Masters' Dune Trophy", "大師沙丘錦標", "大师沙丘锦标"}, qasrRimal,
        1800, turf, G1, world, 1, 0, 2, "A3~B90+~C10-12~E2~F106100~G1+~", "2017/12/04 10:00"},
    {35, 2016, {"Zuva World Crown", "Zuva世界皇冠大賽", "Zuva世界皇冠大赛"}, shaTin,
        2000, turf, G1, world, 1, 0, 0, "A4~B90+~C10-12~D2~E1~F118200~G1+~", "2017/12/04 10:00"},
};
// clang-format on

}  // namespace

// Returns the row itself, not a copy, and the reference stays valid for the whole run. raceOf() in
// fields.cpp counts down from kLevels with it until the field matches, so if two rows shared a
// field, the higher level would decide its runners. The lead shows how a row shapes them. With
// level 1's lead of 8, a horse one place behind the winner is slower by 8 + (2 + 0 to 3) / 4, so 8
// or 9. It loses 4 from its least speed and 4 or 5 from its greatest, while the winner loses
// nothing for its place.
const Level& builtInLevel(int level) {
    // It is static because a reference to it leaves the function, and an ordinary local would be
    // gone by then. Callers recognise it by its field 0, a number that no real field has. No level
    // runs field 1, for example, so raceOf(1) counts down to level 0 and gets this one. The
    // runners then still receive names, silks and weights, but getZuva_RaceDetail() skips their
    // abilities. The country is empty too, which enterRunners() takes as a reason to show body
    // weights.
    static constexpr Level none;
    // Levels count from 1 and the table from 0: level 1 is kTable[0] with field 83, and level 100
    // is kTable[99] with field 35. The range is tested before the table is touched, so 0, negative
    // numbers and those above kLevels give `none`. A level has no number of its own in its row,
    // only its place. Inserting or moving a row renumbers the levels after it, and a race that
    // crosses from 49 to 50 also gains the rivals' good running styles in StartZuvaRaceRun().
    return level >= 1 && level <= kLevels ? kTable[level - 1] : none;
}

}  // namespace ZuvaRaceF
