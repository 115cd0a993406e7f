// The racecourses of the world, where the calendar's races and the Zuva levels are run.
#pragma once

#include "world/race_table.h"

namespace RaceF {

// Pairs a course's names with its country code. The member types match Race::racecourse and
// Race::country, so an entry can be copied into a Race field by field. Such a copy takes pointers,
// not text; for the entries below they point at string literals, which live as long as the
// program.
struct Racecourse {
    // Filled by position, in the order of Names: English, traditional Chinese, simplified Chinese.
    // All three are plain strings, so swapping the last two still compiles and puts the wrong
    // script in each field.
    Names name;
    // Compare it by its characters, with std::strcmp or std::string_view: == on two const char*
    // compares addresses, and equal literals need not share one.
    const char* country = "";
};

namespace racecourses {
// As inline constexpr, each course is one object for the whole program, however many source files
// include this header. The same characters serve both scripts here, yet both are written out: a
// field left off would be an empty string, not a copy of its neighbour.
inline constexpr Racecourse shaTin{{"Sha Tin", "沙田", "沙田"}, "HKG"};
// The two scripts differ in one character here, 馬 against 马. These are plain char literals, so the
// bytes they hold depend on the encodings that the compiler is set to.
inline constexpr Racecourse happyValley{{"Happy Valley", "跑馬地", "跑马地"}, "HKG"};
inline constexpr Racecourse akegahara{{"Akegahara", "曙原", "曙原"}, "JPN"};
inline constexpr Racecourse shiomine{{"Shiomine", "汐嶺", "汐岭"}, "JPN"};
inline constexpr Racecourse momijino{{"Momijino", "紅葉野", "红叶野"}, "JPN"};
inline constexpr Racecourse kazehama{{"Kazehama", "風濱", "风滨"}, "JPN"};
inline constexpr Racecourse hoshikubo{{"Hoshikubo", "星窪", "星洼"}, "JPN"};
inline constexpr Racecourse yukihara{{"Yukihara", "雪原", "雪原"}, "JPN"};
inline constexpr Racecourse serojaPark{{"Seroja Park", "蓮花園", "莲花园"}, "SGP"};
inline constexpr Racecourse wattleford{{"Wattleford", "華度福", "华度福"}, "AUS"};
inline constexpr Racecourse coolabrae{{"Coolabrae", "古拉布", "古拉布"}, "AUS"};
inline constexpr Racecourse redgumRise{{"Redgum Rise", "紅膠崗", "红胶岗"}, "AUS"};
inline constexpr Racecourse lorikeetVale{{"Lorikeet Vale", "彩鸚谷", "彩鹦谷"}, "AUS"};
inline constexpr Racecourse jacarandaHill{{"Jacaranda Hill", "藍花崗", "蓝花岗"}, "AUS"};
inline constexpr Racecourse saltbushBay{{"Saltbush Bay", "鹽灘灣", "盐滩湾"}, "AUS"};
inline constexpr Racecourse lotusSands{{"Lotus Sands", "蓮花灘", "莲花滩"}, "MAC"};
// UAE, like SAF and GER below, is not the ISO 3166 three-letter code; those would be ARE, ZAF and
// DEU. A lookup keyed by ISO codes would miss these courses.
inline constexpr Racecourse qasrRimal{{"Qasr Rimal", "沙丘宮", "沙丘宫"}, "UAE"};
inline constexpr Racecourse crownmere{{"Crownmere", "冠湖", "冠湖"}, "GBR"};
inline constexpr Racecourse larkdown{{"Larkdown", "雲雀坡", "云雀坡"}, "GBR"};
inline constexpr Racecourse wenheath{{"Wenheath", "雲希原", "云希原"}, "GBR"};
inline constexpr Racecourse minsterfield{{"Minsterfield", "明斯特野", "明斯特野"}, "GBR"};
inline constexpr Racecourse harebellDown{{"Harebell Down", "藍鈴崗", "蓝铃岗"}, "GBR"};
inline constexpr Racecourse fernbury{{"Fernbury", "蕨堡", "蕨堡"}, "GBR"};
inline constexpr Racecourse amberhurstPark{{"Amberhurst Park", "琥珀園", "琥珀园"}, "GBR"};
inline constexpr Racecourse hollybankPark{{"Hollybank Park", "冬青園", "冬青园"}, "GBR"};
// The Chinese follows the sound of the name here, while Cardinal Downs below is translated by its
// meaning. The Chinese names of a new course therefore have to be chosen by hand.
inline constexpr Racecourse marlcaster{{"Marlcaster", "馬爾卡斯特", "马尔卡斯特"}, "GBR"};
inline constexpr Racecourse cardinalDowns{{"Cardinal Downs", "紅雀崗", "红雀岗"}, "USA"};
inline constexpr Racecourse harborviewPark{{"Harborview Park", "海景園", "海景园"}, "USA"};
inline constexpr Racecourse balsamSprings{{"Balsam Springs", "香杉泉", "香杉泉"}, "USA"};
inline constexpr Racecourse sierraDorada{{"Sierra Dorada", "金山嶺", "金山岭"}, "USA"};
inline constexpr Racecourse terrapinHill{{"Terrapin Hill", "水龜山", "水龟山"}, "USA"};
inline constexpr Racecourse playaSerena{{"Playa Serena", "靜海灘", "静海滩"}, "USA"};
inline constexpr Racecourse limestoneRun{{"Limestone Run", "石灰溪", "石灰溪"}, "USA"};
inline constexpr Racecourse pelicanKeys{{"Pelican Keys", "鵜鶘島", "鹈鹕岛"}, "USA"};
inline constexpr Racecourse sandpiperPoint{{"Sandpiper Point", "磯鷸角", "矶鹬角"}, "USA"};
inline constexpr Racecourse oysterFlats{{"Oyster Flats", "蠔灘", "蚝滩"}, "USA"};
inline constexpr Racecourse prairieGate{{"Prairie Gate", "草原門", "草原门"}, "USA"};
inline constexpr Racecourse magnoliaLevee{{"Magnolia Levee", "木蘭堤", "木兰堤"}, "USA"};
inline constexpr Racecourse lakeshoreOaks{{"Lakeshore Oaks", "湖岸橡園", "湖岸橡园"}, "USA"};
inline constexpr Racecourse lesPeupliers{{"Les Peupliers", "白楊園", "白杨园"}, "FRA"};
inline constexpr Racecourse bellegreve{{"Bellegreve", "美灘", "美滩"}, "FRA"};
inline constexpr Racecourse sainteOrane{{"Sainte-Orane", "聖奧蘭", "圣奥兰"}, "FRA"};
inline constexpr Racecourse proteafontein{{"Proteafontein", "帝王花泉", "帝王花泉"}, "SAF"};
inline constexpr Racecourse coralTreeBay{{"Coral Tree Bay", "珊瑚樹灣", "珊瑚树湾"}, "SAF"};
inline constexpr Racecourse geelgras{{"Geelgras", "黃草原", "黄草原"}, "SAF"};
inline constexpr Racecourse glenfarra{{"Glenfarra", "格倫法拉", "格伦法拉"}, "IRE"};
inline constexpr Racecourse carrickmoy{{"Carrickmoy", "卡里克莫", "卡里克莫"}, "IRE"};
inline constexpr Racecourse pineteAlte{{"Pinete Alte", "高松林", "高松林"}, "ITA"};
inline constexpr Racecourse sanLorio{{"San Lorio", "聖洛里奧", "圣洛里奥"}, "ITA"};
inline constexpr Racecourse praiaDoIpe{{"Praia do Ipe", "伊佩灘", "伊佩滩"}, "BRA"};
inline constexpr Racecourse vilaDasPalmas{{"Vila das Palmas", "棕櫚城", "棕榈城"}, "BRA"};
inline constexpr Racecourse losOmbues{{"Los Ombues", "翁布園", "翁布园"}, "ARG"};
inline constexpr Racecourse alamedaSur{{"Alameda Sur", "南林蔭", "南林荫"}, "ARG"};
inline constexpr Racecourse kowhaiVale{{"Kowhai Vale", "金槐谷", "金槐谷"}, "NZL"};
inline constexpr Racecourse rimuFlats{{"Rimu Flats", "里木坪", "里木坪"}, "NZL"};
inline constexpr Racecourse fernlands{{"Fernlands", "蕨原", "蕨原"}, "NZL"};
inline constexpr Racecourse laleova{{"Laleova", "鬱金原", "郁金原"}, "TUR"};
inline constexpr Racecourse quellenthal{{"Quellenthal", "泉谷", "泉谷"}, "GER"};
inline constexpr Racecourse lindenmark{{"Lindenmark", "椴樹原", "椴树原"}, "GER"};
inline constexpr Racecourse almwiesen{{"Almwiesen", "高山草甸", "高山草甸"}, "GER"};
// Here oe stands for the umlaut: the English names in this table keep to ASCII letters, spaces and
// hyphens.
inline constexpr Racecourse moewenhorst{{"Moewenhorst", "鷗岸", "鸥岸"}, "GER"};
inline constexpr Racecourse zechenfeld{{"Zechenfeld", "礦山野", "矿山野"}, "GER"};
}  // namespace racecourses

}  // namespace RaceF
