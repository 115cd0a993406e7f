#include "world/race_table.h"

namespace {

struct Racecourse {
    RaceF::Names name;
    const char* country;
};

constexpr Racecourse shaTin{{"Sha Tin", "沙田", "沙田"}, "HKG"};
constexpr Racecourse happyValley{{"Happy Valley", "跑馬地", "跑马地"}, "HKG"};
constexpr Racecourse tokyo{{"Tokyo", "東京", "东京"}, "JPN"};
constexpr Racecourse nakayama{{"Nakayama", "中山", "中山"}, "JPN"};
constexpr Racecourse kyoto{{"Kyoto", "京都", "京都"}, "JPN"};
constexpr Racecourse hanshin{{"Hanshin", "阪神", "阪神"}, "JPN"};
constexpr Racecourse chukyo{{"Chukyo", "中京", "中京"}, "JPN"};
constexpr Racecourse sapporo{{"Sapporo", "札幌", "札幌"}, "JPN"};
constexpr Racecourse kranji{{"Kranji", "克蘭芝", "克兰芝"}, "SGP"};
constexpr Racecourse flemington{{"Flemington", "費明頓", "费明顿"}, "AUS"};
constexpr Racecourse randwick{{"Randwick", "蘭域", "兰域"}, "AUS"};
constexpr Racecourse caulfield{{"Caulfield", "考菲爾德", "考菲尔德"}, "AUS"};
constexpr Racecourse mooneeValley{{"Moonee Valley", "滿利谷", "满利谷"}, "AUS"};
constexpr Racecourse rosehill{{"Rosehill", "玫瑰崗", "玫瑰岗"}, "AUS"};
constexpr Racecourse morphettville{{"Morphettville", "莫菲維爾", "莫菲维尔"}, "AUS"};
constexpr Racecourse taipa{{"Taipa", "氹仔", "氹仔"}, "MAC"};
constexpr Racecourse meydan{{"Meydan", "美丹", "美丹"}, "UAE"};
constexpr Racecourse ascot{{"Ascot", "雅士谷", "雅士谷"}, "GBR"};
constexpr Racecourse epsom{{"Epsom Downs", "葉森", "叶森"}, "GBR"};
constexpr Racecourse newmarket{{"Newmarket", "新市場", "新市场"}, "GBR"};
constexpr Racecourse york{{"York", "約克", "约克"}, "GBR"};
constexpr Racecourse goodwood{{"Goodwood", "古活", "古活"}, "GBR"};
constexpr Racecourse newbury{{"Newbury", "紐伯利", "纽伯利"}, "GBR"};
constexpr Racecourse sandownPark{{"Sandown Park", "山當園", "山当园"}, "GBR"};
constexpr Racecourse haydock{{"Haydock Park", "禧鐸園", "禧铎园"}, "GBR"};
constexpr Racecourse doncaster{{"Doncaster", "唐加士打", "唐加士打"}, "GBR"};
constexpr Racecourse churchillDowns{{"Churchill Downs", "邱吉爾園", "邱吉尔园"}, "USA"};
constexpr Racecourse belmontPark{{"Belmont Park", "貝蒙園", "贝蒙园"}, "USA"};
constexpr Racecourse saratoga{{"Saratoga", "薩拉托加", "萨拉托加"}, "USA"};
constexpr Racecourse santaAnita{{"Santa Anita", "聖雅尼塔", "圣雅尼塔"}, "USA"};
constexpr Racecourse pimlico{{"Pimlico", "皮姆利科", "皮姆利科"}, "USA"};
constexpr Racecourse delMar{{"Del Mar", "德爾馬", "德尔马"}, "USA"};
constexpr Racecourse keeneland{{"Keeneland", "堅蘭", "坚兰"}, "USA"};
constexpr Racecourse gulfstream{{"Gulfstream Park", "灣流園", "湾流园"}, "USA"};
constexpr Racecourse monmouth{{"Monmouth Park", "蒙茅斯園", "蒙茅斯园"}, "USA"};
constexpr Racecourse aqueduct{{"Aqueduct", "渡槽", "渡槽"}, "USA"};
constexpr Racecourse hawthorne{{"Hawthorne", "霍桑", "霍桑"}, "USA"};
constexpr Racecourse fairGrounds{{"Fair Grounds", "費爾格勞", "费尔格劳"}, "USA"};
constexpr Racecourse arlington{{"Arlington Park", "阿靈頓園", "阿灵顿园"}, "USA"};
constexpr Racecourse longchamp{{"Longchamp", "隆尚", "隆尚"}, "FRA"};
constexpr Racecourse deauville{{"Deauville", "多維爾", "多维尔"}, "FRA"};
constexpr Racecourse saintCloud{{"Saint-Cloud", "聖格魯", "圣格鲁"}, "FRA"};
constexpr Racecourse kenilworth{{"Kenilworth", "肯尼沃斯", "肯尼沃斯"}, "SAF"};
constexpr Racecourse greyville{{"Greyville", "格雷維爾", "格雷维尔"}, "SAF"};
constexpr Racecourse turffontein{{"Turffontein", "特方田", "特方田"}, "SAF"};
constexpr Racecourse curragh{{"Curragh", "卡拉夫", "卡拉夫"}, "IRE"};
constexpr Racecourse leopardstown{{"Leopardstown", "李奧柏城", "李奥柏城"}, "IRE"};
constexpr Racecourse capannelle{{"Capannelle", "卡潘內萊", "卡潘内莱"}, "ITA"};
constexpr Racecourse sanSiro{{"San Siro", "聖西羅", "圣西罗"}, "ITA"};
constexpr Racecourse gavea{{"Gavea", "加維亞", "加维亚"}, "BRA"};
constexpr Racecourse cidadeJardim{{"Cidade Jardim", "花園城", "花园城"}, "BRA"};
constexpr Racecourse sanIsidro{{"San Isidro", "聖伊西德羅", "圣伊西德罗"}, "ARG"};
constexpr Racecourse palermo{{"Palermo", "巴勒莫", "巴勒莫"}, "ARG"};
constexpr Racecourse ellerslie{{"Ellerslie", "艾勒斯利", "艾勒斯利"}, "NZL"};
constexpr Racecourse trentham{{"Trentham", "特倫敦", "特伦敦"}, "NZL"};
constexpr Racecourse pukekohe{{"Pukekohe", "普基科希", "普基科希"}, "NZL"};
constexpr Racecourse veliefendi{{"Veliefendi", "韋利芬迪", "韦利芬迪"}, "TUR"};
constexpr Racecourse badenBaden{{"Baden-Baden", "巴登巴登", "巴登巴登"}, "GER"};
constexpr Racecourse hoppegarten{{"Hoppegarten", "霍珀加滕", "霍珀加滕"}, "GER"};
constexpr Racecourse munich{{"Munich", "慕尼黑", "慕尼黑"}, "GER"};
constexpr Racecourse hamburg{{"Hamburg", "漢堡", "汉堡"}, "GER"};
constexpr Racecourse dortmund{{"Dortmund", "多特蒙德", "多特蒙德"}, "GER"};

// The fee tells the rest of the money: the class, the action points and the prizes.
struct Row {
    int seconds;
    RaceF::Names name;
    int distance;
    int course;
    Racecourse place;
    int fee;
    const char* condition = "";
    int series = 0;
};

constexpr Row rows[4][60] = {
    {
        {270, {"January Cup", "一月盃", "一月杯"}, 1800, 2, happyValley, 6},
        {240, {"Sha Tin Trophy", "沙田錦標", "沙田锦标"}, 1600, 1, shaTin, 12, "", 6},
        {220, {"Singapore Guineas", "新加坡堅尼", "新加坡坚尼"}, 1600, 1, kranji, 10, "", 9},
        {200, {"National Day Cup", "國慶盃", "国庆杯"}, 1000, 1, shaTin, 6},
        {190, {"Happy Valley Trophy", "跑馬地錦標", "跑马地锦标"}, 1200, 2, happyValley, 8, "", 3},
        {210, {"Sha Tin Vase", "沙田銀瓶", "沙田银瓶"}, 1200, 1, shaTin, 6},
        {240, {"Hong Kong Macau Trophy", "港澳盃", "港澳杯"}, 1400, 1, shaTin, 10, "", 4},
        {220, {"Jockey Club Mile", "馬會一哩錦標", "马会一哩锦标"}, 1600, 1, shaTin, 12, "", 6},
        {190, {"Chinese Club Challenge Cup", "華商會挑戰盃", "华商会挑战杯"}, 1800, 2, happyValley, 8},
        {270, {"Premier Bowl", "精英碗", "精英碗"}, 1200, 1, shaTin, 10},
        {240, {"Patron's Bowl", "贊助人碗", "赞助人碗"}, 1800, 1, kranji, 10, "", 9},
        {200, {"Jockey Club Sprint", "馬會短途錦標", "马会短途锦标"}, 1200, 1, shaTin, 10},
        {220, {"Kwangtung Handicap Cup", "廣東讓賽盃", "广东让赛杯"}, 1650, 2, happyValley, 8, "", 3},
        {240, {"Macau Hong Kong Trophy", "澳港盃", "澳港杯"}, 1650, 2, taipa, 10, "", 4},
        {220, {"Jockey Club Cup", "馬會盃", "马会杯"}, 2000, 1, shaTin, 12, "", 6},
        {190, {"Chairman's Trophy", "主席錦標", "主席锦标"}, 1600, 1, shaTin, 10},
        {240, {"Tokai Stakes", "東海錦標", "东海锦标"}, 1800, 3, chukyo, 10},
        {190, {"Champions Cup", "日本冠軍盃", "日本冠军杯"}, 1800, 3, chukyo, 30, "W1"},
        {310, {"Hong Kong Club Challenge Cup", "香港會挑戰盃", "香港会挑战杯"}, 1800, 2, happyValley, 8, "", 3},
        {300, {"Singapore Derby", "新加坡打吡", "新加坡打吡"}, 2000, 1, kranji, 12, "", 9},
        {190, {"Godolphin Mile", "哥多芬一哩賽", "哥多芬一哩赛"}, 1650, 3, meydan, 12},
        {220, {"Dubai Gold Cup", "杜拜金盃", "杜拜金杯"}, 2400, 1, meydan, 12},
        {270, {"UAE Derby", "阿聯酋打吡", "阿联酋打吡"}, 1800, 3, meydan, 12},
        {240, {"Dubai City of Gold", "杜拜金城錦標", "杜拜金城锦标"}, 2400, 1, meydan, 12},
        {210, {"Singapore Gold Cup", "新加坡金盃", "新加坡金杯"}, 2200, 2, kranji, 30, "W1"},
        {360, {"Kyoto Kinen", "京都紀念賽", "京都纪念赛"}, 2200, 2, kyoto, 12, "", 8},
        {250, {"Hong Kong Vase", "香港瓶", "香港瓶"}, 2400, 1, shaTin, 100, "G1"},
        {280, {"Hong Kong Sprint", "香港短途錦標", "香港短途锦标"}, 1200, 1, shaTin, 100, "G1"},
        {330, {"Hong Kong Mile", "香港一哩錦標", "香港一哩锦标"}, 1600, 1, shaTin, 100, "G1"},
        {220, {"Hong Kong Cup", "香港盃", "香港杯"}, 2000, 1, shaTin, 120, "G1"},
        {190, {"Ladies' Purse", "婦女銀袋", "妇女银袋"}, 1800, 1, shaTin, 10, "", 5},
        {280, {"Dubai World Cup", "杜拜世界盃", "杜拜世界杯"}, 1800, 3, meydan, 80, "W2"},
        {240, {"Dubai Sheema Classic", "杜拜司馬經典賽", "杜拜司马经典赛"}, 2400, 1, meydan, 80, "W2"},
        {240, {"Hong Kong Classic Mile", "香港經典一哩賽", "香港经典一哩赛"}, 1600, 1, shaTin, 60, "W1/A4/", 7},
        {200, {"Celebration Cup", "慶典盃", "庆典杯"}, 1400, 1, shaTin, 10, "", 5},
        {190, {"Centenary Sprint Cup", "百週年紀念短途盃", "百周年纪念短途杯"}, 1000, 1, shaTin, 50, "W1", 1},
        {210, {"Dubai Golden Shaheen", "杜拜金莎軒錦標", "杜拜金莎轩锦标"}, 1200, 3, meydan, 60, "W1"},
        {280, {"Nakayama Kinen", "中山紀念賽", "中山纪念赛"}, 1800, 2, nakayama, 12, "", 8},
        {240, {"Dubai Turf", "杜拜草地大賽", "杜拜草地大赛"}, 1800, 1, meydan, 60, "W1"},
        {200, {"Stewards' Cup", "董事盃", "董事杯"}, 1600, 1, shaTin, 60, "W1", 2},
        {260, {"Al Quoz Sprint", "歌斯短途錦標", "歌斯短途锦标"}, 1200, 1, meydan, 50, "W1"},
        {260, {"Lion Rock Trophy", "獅子山錦標", "狮子山锦标"}, 1600, 1, shaTin, 10, "", 5},
        {210, {"Hong Kong Classic Cup", "香港經典盃", "香港经典杯"}, 1800, 1, shaTin, 60, "W1/A4/", 7},
        {220, {"Queen's Silver Jubilee Cup", "女皇銀禧紀念盃", "女皇银禧纪念杯"}, 1400, 1, shaTin, 50, "W1", 1},
        {290, {"February Stakes", "二月錦標", "二月锦标"}, 1650, 3, tokyo, 50, "W1"},
        {220, {"Takamatsunomiya Kinen", "高松宮紀念賽", "高松宫纪念赛"}, 1200, 2, chukyo, 30, "W1"},
        {290, {"Osaka Hai", "大阪盃", "大坂杯"}, 2000, 1, hanshin, 50, "W1"},
        {210, {"Hong Kong Gold Cup", "香港金盃", "香港金杯"}, 2000, 1, shaTin, 60, "W1", 2},
        {240, {"Keio Hai Spring Cup", "京王盃春季盃", "京王杯春季杯"}, 1400, 1, tokyo, 12, "", 8},
        {250, {"Queen Elizabeth II Cup", "女皇盃", "女皇杯"}, 2000, 1, shaTin, 80, "W2"},
        {290, {"Champions Mile", "冠軍一哩賽", "冠军一哩赛"}, 1600, 1, shaTin, 80, "W2"},
        {230, {"Hong Kong Derby", "香港打吡大賽", "香港打吡大赛"}, 2000, 1, shaTin, 80, "W2/A4/", 7},
        {220, {"Chairman's Sprint Prize", "主席短途獎", "主席短途奖"}, 1200, 1, shaTin, 60, "W1", 1},
        {180, {"Queen Mother Memorial Cup", "皇太后紀念盃", "皇太后纪念杯"}, 2400, 1, shaTin, 12, "A4"},
        {320, {"Yasuda Kinen", "安田紀念賽", "安田纪念赛"}, 1600, 1, tokyo, 60, "W1"},
        {220, {"Champions and Chater Cup", "冠軍暨遮打盃", "冠军暨遮打杯"}, 2400, 1, shaTin, 80, "W2", 2},
        {260, {"Takarazuka Kinen", "寶塚紀念賽", "宝冢纪念赛"}, 2200, 2, hanshin, 60, "W1"},
        {250, {"Sprinters Stakes", "短途馬錦標", "短途马锦标"}, 1200, 2, nakayama, 50, "W1"},
        {360, {"Japan Cup", "日本盃", "日本杯"}, 2400, 1, tokyo, 80, "W2"},
        {180, {"Arima Kinen", "有馬紀念賽", "有马纪念赛"}, 2400, 1, nakayama, 80, "W2"},
    },
    {
        {230, {"Lightning Stakes", "閃電錦標", "闪电锦标"}, 1000, 1, flemington, 60, "W1"},
        {210, {"Oakleigh Plate", "奧克利銀碟", "奥克利银碟"}, 1000, 2, caulfield, 60, "W1"},
        {250, {"Futurity Stakes", "未來錦標", "未来锦标"}, 1400, 1, caulfield, 60, "W1"},
        {310, {"Australian Cup", "澳洲盃", "澳洲杯"}, 2000, 1, flemington, 60, "W1"},
        {250, {"Australian Derby", "澳洲打吡", "澳洲打吡"}, 2400, 1, randwick, 60, "W1/A4/"},
        {210, {"Newmarket Handicap", "新市場讓賽", "新市场让赛"}, 1200, 1, flemington, 60, "W1"},
        {270, {"Ranvet Stakes", "蘭維錦標", "兰维锦标"}, 2000, 1, rosehill, 60, "W1"},
        {250, {"Canterbury Stakes", "坎特伯雷錦標", "坎特伯雷锦标"}, 1400, 1, randwick, 60, "W1"},
        {210, {"The Goodwood", "古活大賽", "古活大赛"}, 1200, 1, morphettville, 60, "W1"},
        {230, {"Doncaster Mile", "唐加士打一哩賽", "唐加士打一哩赛"}, 1600, 1, randwick, 60, "W1"},
        {210, {"All Aged Stakes", "全齡錦標", "全龄锦标"}, 1400, 1, randwick, 60, "W1"},
        {210, {"The Galaxy", "銀河大賽", "银河大赛"}, 1200, 2, rosehill, 60, "W1"},
        {250, {"Cape Town Met", "開普敦大都會賽", "开普敦大都会赛"}, 2000, 1, kenilworth, 60, "W1"},
        {270, {"King's Plate", "英皇銀碟", "英皇银碟"}, 1600, 1, kenilworth, 60, "W1"},
        {310, {"Durban July", "德班七月讓賽", "德班七月让赛"}, 2200, 2, greyville, 60, "W1"},
        {250, {"Summer Cup", "夏日盃", "夏日杯"}, 2000, 1, turffontein, 60, "W1"},
        {210, {"Champions Challenge", "冠軍挑戰賽", "冠军挑战赛"}, 2000, 1, turffontein, 60, "W1"},
        {300, {"2000 Guineas Stakes", "二千堅尼", "二千坚尼"}, 1600, 1, newmarket, 60, "W1"},
        {230, {"Lockinge Stakes", "洛健治錦標", "洛健治锦标"}, 1600, 1, newbury, 60, "W1"},
        {210, {"Coronation Cup", "加冕盃", "加冕杯"}, 2400, 1, epsom, 60, "W1"},
        {250, {"Queen Anne Stakes", "安妮女皇錦標", "安妮女皇锦标"}, 1600, 1, ascot, 60, "W1"},
        {210, {"King's Stand Stakes", "英皇錦標", "英皇锦标"}, 1000, 1, ascot, 60, "W1"},
        {250, {"Prince of Wales's Stakes", "威爾斯親王錦標", "威尔斯亲王锦标"}, 2000, 1, ascot, 60, "W1"},
        {230, {"Epsom Derby", "葉森打吡", "叶森打吡"}, 2400, 1, epsom, 60, "W1/A4/"},
        {250, {"Eclipse Stakes", "日蝕大賽", "日蚀大赛"}, 2000, 1, sandownPark, 60, "W1"},
        {210, {"July Cup", "七月盃", "七月杯"}, 1200, 1, newmarket, 60, "W1"},
        {210, {"Sussex Stakes", "薩塞克斯錦標", "萨塞克斯锦标"}, 1600, 1, goodwood, 60, "W1"},
        {230, {"International Stakes", "國際錦標", "国际锦标"}, 2000, 1, york, 60, "W1"},
        {210, {"Nunthorpe Stakes", "南索普錦標", "南索普锦标"}, 1000, 1, york, 60, "W1"},
        {250, {"Haydock Sprint Cup", "禧鐸短途盃", "禧铎短途杯"}, 1200, 1, haydock, 60, "W1"},
        {270, {"Pegasus World Cup", "飛馬世界盃", "飞马世界杯"}, 1800, 3, gulfstream, 60, "W1"},
        {210, {"Preakness Stakes", "必利時錦標", "必利时锦标"}, 1800, 3, pimlico, 60, "W1"},
        {250, {"Belmont Stakes", "貝蒙錦標", "贝蒙锦标"}, 1800, 3, belmontPark, 60, "W1"},
        {210, {"Metropolitan Handicap", "大都會讓賽", "大都会让赛"}, 1650, 3, belmontPark, 60, "W1"},
        {270, {"Whitney Stakes", "惠特尼錦標", "惠特尼锦标"}, 1800, 3, saratoga, 60, "W1"},
        {250, {"Travers Stakes", "查華斯錦標", "查华斯锦标"}, 1800, 3, saratoga, 60, "W1"},
        {210, {"Jockey Club Gold Cup", "美國馬會金盃", "美国马会金杯"}, 1800, 3, belmontPark, 60, "W1"},
        {310, {"Forego Stakes", "科里高錦標", "科里高锦标"}, 1200, 3, saratoga, 60, "W1"},
        {270, {"Santa Anita Handicap", "聖雅尼塔讓賽", "圣雅尼塔让赛"}, 1800, 3, santaAnita, 60, "W1"},
        {200, {"United Nations Stakes", "聯合國錦標", "联合国锦标"}, 2200, 2, monmouth, 60, "W1"},
        {250, {"Arlington Million", "阿靈頓百萬大賽", "阿灵顿百万大赛"}, 1800, 2, arlington, 60, "W1"},
        {210, {"Prix Jacques le Marois", "馬勞斯大賽", "马劳斯大赛"}, 1650, 2, deauville, 60, "W1"},
        {270, {"Prix Maurice de Gheest", "居斯特大賽", "居斯特大赛"}, 1200, 2, deauville, 60, "W1"},
        {210, {"Prix Morny", "莫爾尼大賽", "莫尔尼大赛"}, 1200, 2, deauville, 60, "W1"},
        {270, {"Grosser Preis von Baden", "巴登大賽", "巴登大赛"}, 2200, 2, badenBaden, 60, "W1"},
        {210, {"Grosser Preis von Berlin", "柏林大賽", "柏林大赛"}, 2200, 2, hoppegarten, 60, "W1"},
        {230, {"Bayerisches Zuchtrennen", "巴伐利亞育馬大賽", "巴伐利亚育马大赛"}, 1800, 2, munich, 60, "W1"},
        {270, {"Premio Presidente Repubblica", "共和國總統大賽", "共和国总统大赛"}, 1800, 2, capannelle, 60, "W1"},
        {210, {"Gran Premio di Milano", "米蘭大賽", "米兰大赛"}, 2200, 2, sanSiro, 60, "W1"},
        {210, {"Premio Roma", "羅馬大賽", "罗马大赛"}, 1800, 2, capannelle, 60, "W1"},
        {270, {"Presidential Stakes", "總統錦標", "总统锦标"}, 2200, 2, veliefendi, 60, "W1"},
        {230, {"Kentucky Derby", "肯塔基打吡", "肯塔基打吡"}, 1800, 3, churchillDowns, 60, "W1/A4/"},
        {270, {"Railway Stakes", "鐵路錦標", "铁路锦标"}, 1200, 2, ellerslie, 60, "W1"},
        {210, {"Telegraph Handicap", "電訊讓賽", "电讯让赛"}, 1200, 2, trentham, 60, "W1"},
        {310, {"Thorndon Mile", "索恩登一哩賽", "索恩登一哩赛"}, 1650, 2, trentham, 60, "W1"},
        {270, {"Gran Premio 25 de Mayo", "五月二十五日大賽", "五月二十五日大赛"}, 2200, 2, sanIsidro, 60, "W1"},
        {210, {"Grande Premio Brasil", "巴西大賽", "巴西大赛"}, 2200, 2, gavea, 60, "W1"},
        {250, {"Prix du Moulin", "風車大賽", "风车大赛"}, 1600, 1, longchamp, 60, "W1"},
        {210, {"Irish Champion Stakes", "愛爾蘭冠軍錦標", "爱尔兰冠军锦标"}, 2000, 1, leopardstown, 60, "W1"},
        {210, {"Prix de l'Arc de Triomphe", "凱旋門大賽", "凯旋门大赛"}, 2400, 1, longchamp, 60, "W1"},
    },
    {
        {300, {"Abernant Stakes", "阿伯南特錦標", "阿伯南特锦标"}, 1200, 1, newmarket, 6},
        {260, {"Sandown Mile", "山當一哩賽", "山当一哩赛"}, 1600, 1, sandownPark, 10},
        {240, {"Jockey Club Stakes", "英國馬會錦標", "英国马会锦标"}, 2400, 1, newmarket, 10},
        {220, {"Earl of Sefton Stakes", "塞夫頓伯爵錦標", "塞夫顿伯爵锦标"}, 1800, 1, newmarket, 6},
        {260, {"Temple Stakes", "聖殿錦標", "圣殿锦标"}, 1000, 1, haydock, 10},
        {320, {"Duke of York Stakes", "約克公爵錦標", "约克公爵锦标"}, 1200, 1, york, 10},
        {200, {"Prix Messidor", "穡月大賽", "穑月大赛"}, 1650, 2, deauville, 6},
        {260, {"Dante Stakes", "但丁錦標", "但丁锦标"}, 2000, 1, york, 10},
        {240, {"Yorkshire Cup", "約克郡盃", "约克郡杯"}, 2400, 1, york, 10},
        {200, {"Ballyogan Stakes", "巴利奧根錦標", "巴利奥根锦标"}, 1200, 2, leopardstown, 6},
        {260, {"Hardwicke Stakes", "哈域克錦標", "哈域克锦标"}, 2400, 1, ascot, 10},
        {200, {"Summer Mile Stakes", "夏日一哩錦標", "夏日一哩锦标"}, 1600, 1, ascot, 10},
        {240, {"Antares Stakes", "天蠍星錦標", "天蝎星锦标"}, 1800, 3, hanshin, 6},
        {200, {"Prix du Muguet", "鈴蘭大賽", "铃兰大赛"}, 1600, 1, saintCloud, 10},
        {220, {"Prix Foy", "霍伊大賽", "霍伊大赛"}, 2400, 1, longchamp, 10},
        {240, {"Elm Stakes", "榆樹錦標", "榆树锦标"}, 1650, 3, sapporo, 6},
        {300, {"Prix Niel", "尼爾大賽", "尼尔大赛"}, 2400, 1, longchamp, 10},
        {200, {"Prix Dollar", "多拉大賽", "多拉大赛"}, 2000, 1, longchamp, 10},
        {260, {"Heian Stakes", "平安錦標", "平安锦标"}, 1800, 3, kyoto, 6},
        {220, {"Lennox Stakes", "列諾士錦標", "列诺士锦标"}, 1400, 1, goodwood, 10},
        {200, {"King George Stakes", "佐治王錦標", "佐治王锦标"}, 1000, 1, goodwood, 10},
        {220, {"Capella Stakes", "五車二錦標", "五车二锦标"}, 1200, 3, nakayama, 6},
        {200, {"Celebration Mile", "慶典一哩賽", "庆典一哩赛"}, 1600, 1, goodwood, 10},
        {310, {"Park Stakes", "公園錦標", "公园锦标"}, 1400, 1, doncaster, 10},
        {200, {"Negishi Stakes", "根岸錦標", "根岸锦标"}, 1200, 3, tokyo, 6},
        {240, {"Joel Stakes", "祖爾錦標", "祖尔锦标"}, 1600, 1, newmarket, 10},
        {240, {"King Edward VII Stakes", "愛德華七世錦標", "爱德华七世锦标"}, 2400, 1, ascot, 10, "A4"},
        {260, {"Burj Nahaar", "納哈塔錦標", "纳哈塔锦标"}, 1650, 3, meydan, 6},
        {300, {"Al Maktoum Challenge", "阿勒馬克圖姆挑戰賽", "阿勒马克图姆挑战赛"}, 1800, 3, meydan, 10},
        {240, {"San Pasqual Stakes", "聖帕斯奎爾錦標", "圣帕斯奎尔锦标"}, 1800, 3, santaAnita, 10},
        {200, {"Mahab Al Shimaal", "北風錦標", "北风锦标"}, 1200, 3, meydan, 6},
        {300, {"San Carlos Stakes", "聖卡洛斯錦標", "圣卡洛斯锦标"}, 1200, 3, santaAnita, 10},
        {220, {"Blue Grass Stakes", "藍草錦標", "蓝草锦标"}, 1800, 3, keeneland, 10},
        {260, {"Toboggan Stakes", "雪橇錦標", "雪橇锦标"}, 1200, 3, aqueduct, 6},
        {200, {"Fountain of Youth Stakes", "青春泉錦標", "青春泉锦标"}, 1800, 3, gulfstream, 10},
        {200, {"Suburban Stakes", "市郊錦標", "市郊锦标"}, 1800, 3, belmontPark, 10},
        {260, {"Westchester Stakes", "韋斯特切斯特錦標", "韦斯特切斯特锦标"}, 1650, 3, belmontPark, 6},
        {240, {"Saratoga Special", "薩拉托加特別賽", "萨拉托加特别赛"}, 1200, 3, saratoga, 10},
        {240, {"San Diego Handicap", "聖地牙哥讓賽", "圣地牙哥让赛"}, 1800, 3, delMar, 10},
        {310, {"Premio Carlo Chiesa", "基耶薩大賽", "基耶萨大赛"}, 1200, 2, capannelle, 6},
        {200, {"Sapporo Kinen", "札幌紀念賽", "札幌纪念赛"}, 1800, 2, sapporo, 10},
        {260, {"Kyoto Daishoten", "京都大賞典", "京都大赏典"}, 2200, 2, kyoto, 10},
        {200, {"Hamburger Meile", "漢堡一哩賽", "汉堡一哩赛"}, 1650, 2, hamburg, 6},
        {200, {"Centaur Stakes", "半人馬錦標", "半人马锦标"}, 1200, 2, hanshin, 10},
        {240, {"Swan Stakes", "天鵝錦標", "天鹅锦标"}, 1200, 2, kyoto, 10},
        {320, {"Bletchingly Stakes", "布萊奇利錦標", "布莱奇利锦标"}, 1200, 2, caulfield, 6},
        {260, {"Hanshin Cup", "阪神盃", "阪神杯"}, 1650, 2, hanshin, 10},
        {240, {"All Comers", "產經賞全能賽", "产经赏全能赛"}, 2200, 2, nakayama, 10},
        {200, {"Trentham Stakes", "特倫敦錦標", "特伦敦锦标"}, 2200, 2, trentham, 6},
        {260, {"Solonaway Stakes", "索隆納威錦標", "索隆纳威锦标"}, 1650, 2, leopardstown, 10},
        {260, {"Royal Whip Stakes", "皇鞭錦標", "皇鞭锦标"}, 2200, 2, curragh, 10},
        {260, {"Peninsula Handicap", "半島讓賽", "半岛让赛"}, 1800, 2, kenilworth, 6},
        {200, {"Grand Prix de Deauville", "多維爾大獎賽", "多维尔大奖赛"}, 2200, 2, deauville, 10},
        {220, {"Moonee Valley Cup", "滿利谷盃", "满利谷杯"}, 2200, 2, mooneeValley, 12},
        {240, {"Clasico Paraguay", "巴拉圭經典賽", "巴拉圭经典赛"}, 1000, 2, sanIsidro, 6},
        {200, {"Crystal Mile", "水晶一哩賽", "水晶一哩赛"}, 1650, 2, mooneeValley, 12},
        {260, {"Premio Ambrosiano", "安博羅大賽", "安博罗大赛"}, 1800, 2, sanSiro, 10},
        {300, {"Oettingen-Rennen", "厄廷根大賽", "厄廷根大赛"}, 1650, 2, badenBaden, 10},
        {200, {"Bosphorus Cup", "博斯普魯斯盃", "博斯普鲁斯杯"}, 2200, 2, veliefendi, 10},
        {200, {"Avondale Cup", "艾芳代盃", "艾芳代杯"}, 2200, 2, ellerslie, 10},
    },
    {
        {190, {"Chelmsford Stakes", "車士福錦標", "车士福锦标"}, 1600, 1, randwick, 10},
        {230, {"Caulfield Stakes", "考菲爾德錦標", "考菲尔德锦标"}, 2000, 1, caulfield, 30, "W1"},
        {240, {"Hill Stakes", "希爾錦標", "希尔锦标"}, 1800, 1, randwick, 10},
        {200, {"Caulfield Cup", "考菲爾德盃", "考菲尔德杯"}, 2400, 1, caulfield, 50, "W1"},
        {210, {"Hobartville Stakes", "霍巴特維爾錦標", "霍巴特维尔锦标"}, 1400, 1, rosehill, 10},
        {250, {"Turnbull Stakes", "滕布爾錦標", "滕布尔锦标"}, 2000, 1, flemington, 30, "W1"},
        {260, {"Challenge Stakes", "挑戰錦標", "挑战锦标"}, 1000, 1, randwick, 10},
        {190, {"Queen of the Turf Stakes", "草地女王錦標", "草地女王锦标"}, 1600, 1, randwick, 30, "W1"},
        {200, {"Apollo Stakes", "阿波羅錦標", "阿波罗锦标"}, 1400, 1, randwick, 10},
        {230, {"Epsom Handicap", "葉森讓賽", "叶森让赛"}, 1600, 1, randwick, 30, "W1"},
        {240, {"Autumn Stakes", "秋季錦標", "秋季锦标"}, 1400, 1, caulfield, 10},
        {200, {"Victoria Derby", "維多利亞打吡", "维多利亚打吡"}, 2400, 1, flemington, 50, "W1/A4"},
        {210, {"Blamey Stakes", "布萊米錦標", "布莱米锦标"}, 1600, 1, flemington, 10},
        {250, {"The Metropolitan", "大都會大賽", "大都会大赛"}, 2400, 1, randwick, 30, "W1"},
        {260, {"Linlithgow Stakes", "林利斯戈錦標", "林利斯戈锦标"}, 1200, 1, flemington, 10},
        {220, {"Moir Stakes", "莫爾錦標", "莫尔锦标"}, 1000, 2, mooneeValley, 30, "W1"},
        {230, {"Queen's Cup", "女皇銀盃", "女皇银杯"}, 2400, 1, flemington, 10},
        {300, {"Toorak Handicap", "圖拉克讓賽", "图拉克让赛"}, 1600, 1, caulfield, 30, "W1"},
        {310, {"Tramway Stakes", "電車錦標", "电车锦标"}, 1400, 1, randwick, 10},
        {200, {"Clark Stakes", "克拉克錦標", "克拉克锦标"}, 1800, 3, churchillDowns, 30, "W1"},
        {210, {"Vosburgh Stakes", "沃斯堡錦標", "沃斯堡锦标"}, 1200, 3, belmontPark, 10},
        {250, {"Carter Handicap", "卡特讓賽", "卡特让赛"}, 1200, 3, aqueduct, 30, "W1"},
        {260, {"Hawthorne Gold Cup", "霍桑金盃", "霍桑金杯"}, 1800, 3, hawthorne, 10},
        {310, {"Woodward Stakes", "活活錦標", "活活锦标"}, 1800, 3, saratoga, 50, "W1"},
        {320, {"Fayette Stakes", "費耶特錦標", "费耶特锦标"}, 1800, 3, keeneland, 10},
        {230, {"Haskell Stakes", "夏斯高錦標", "夏斯高锦标"}, 1800, 3, monmouth, 50, "W1"},
        {240, {"Louisiana Derby", "路易斯安那打吡", "路易斯安那打吡"}, 1800, 3, fairGrounds, 12, "A4"},
        {280, {"Pacific Classic", "太平洋經典賽", "太平洋经典赛"}, 1800, 3, delMar, 50, "W1"},
        {290, {"Nikkei Sho", "日經賞", "日经赏"}, 2200, 2, nakayama, 10},
        {200, {"Malibu Stakes", "馬里布錦標", "马里布锦标"}, 1200, 3, santaAnita, 30, "W1"},
        {210, {"Meguro Kinen", "目黑紀念賽", "目黑纪念赛"}, 2200, 2, tokyo, 12},
        {230, {"Gran Premio Palermo", "巴勒莫大賽", "巴勒莫大赛"}, 1650, 3, palermo, 30, "W1"},
        {240, {"American Jockey Club Cup", "美國馬會盃", "美国马会杯"}, 2200, 2, nakayama, 10},
        {250, {"Grande Premio Sao Paulo", "聖保羅大賽", "圣保罗大赛"}, 2200, 2, cidadeJardim, 30, "W1"},
        {260, {"Milers Cup", "一哩馬盃", "一哩马杯"}, 1650, 2, kyoto, 10},
        {300, {"Tattersalls Gold Cup", "塔特索爾金盃", "塔特索尔金杯"}, 2000, 1, curragh, 50, "W1"},
        {310, {"Hanshin Daishoten", "阪神大賞典", "阪神大赏典"}, 2200, 2, hanshin, 12},
        {190, {"Matron Stakes", "女主人錦標", "女主人锦标"}, 1650, 2, leopardstown, 30, "W1"},
        {200, {"Grosser Preis der Wirtschaft", "經濟大賽", "经济大赛"}, 1800, 2, dortmund, 10},
        {250, {"Flying Five Stakes", "飛躍五化郎錦標", "飞跃五化郎锦标"}, 1000, 1, curragh, 30, "W1"},
        {260, {"Hansa-Preis", "漢薩大賽", "汉萨大赛"}, 2200, 2, hamburg, 10},
        {200, {"Prix d'Ispahan", "伊斯法罕大賽", "伊斯法罕大赛"}, 1800, 1, longchamp, 50, "W1"},
        {210, {"Goldene Peitsche", "金鞭大賽", "金鞭大赛"}, 1200, 2, badenBaden, 10},
        {280, {"Prix Ganay", "加奈大賽", "加奈大赛"}, 2000, 1, longchamp, 50, "W1"},
        {290, {"Premio Tudini", "圖迪尼大賽", "图迪尼大赛"}, 1200, 2, capannelle, 10},
        {230, {"Grand Prix de Saint-Cloud", "聖格魯大賽", "圣格鲁大赛"}, 2400, 1, saintCloud, 50, "W1"},
        {240, {"Cape Merchants", "開普商人賽", "开普商人赛"}, 1200, 2, kenilworth, 10},
        {190, {"Prix de la Foret", "森林大賽", "森林大赛"}, 1400, 1, longchamp, 30, "W1"},
        {200, {"Green Point Stakes", "綠點錦標", "绿点锦标"}, 1650, 2, kenilworth, 10},
        {220, {"Champion Stakes", "冠軍錦標", "冠军锦标"}, 2000, 1, ascot, 50, "W1"},
        {230, {"Post Merchants", "驛站商人賽", "驿站商人赛"}, 1200, 2, greyville, 10},
        {230, {"St James's Palace Stakes", "聖占士宮錦標", "圣占士宫锦标"}, 1600, 1, ascot, 50, "W1"},
        {240, {"Counties Cup", "郡縣盃", "郡县杯"}, 2200, 2, pukekohe, 10},
        {200, {"Cox Plate", "覺士盾", "觉士盾"}, 2200, 2, mooneeValley, 100, "G1"},
        {210, {"Prix Guillaume d'Ornano", "奧納諾大賽", "奥纳诺大赛"}, 1800, 2, deauville, 12},
        {250, {"Melbourne Cup", "墨爾本盃", "墨尔本杯"}, 2400, 1, flemington, 100, "G1"},
        {260, {"Gran Premio Chacabuco", "查卡布科大賽", "查卡布科大赛"}, 2200, 2, palermo, 10},
        {310, {"Breeders' Cup Turf", "育馬者盃草地大賽", "育马者杯草地大赛"}, 2400, 1, santaAnita, 100, "G1"},
        {320, {"Macau Gold Cup", "澳門金盃", "澳门金杯"}, 1800, 2, taipa, 12},
        {180, {"Breeders' Cup Classic", "育馬者盃經典賽", "育马者杯经典赛"}, 1800, 3, santaAnita, 120, "G1"},
    },
};

int classOf(int fee) {
    return fee < 10 ? 6 : fee < 30 ? 7 : 8;
}

int actionPoints(int fee) {
    return fee < 10 ? 2 : fee < 30 ? 3 : fee < 60 ? 5 : fee < 80 ? 8 : 10;
}

// Four prestige races and the memorial cup of list 1 are run at set weights like a race of the top class.
bool setWeight(int group, int number) {
    return classOf(rows[group - 1][number - 1].fee) == 8 ||
           (group == 1 && ((number >= 21 && number <= 24) || number == 54));
}

}  // namespace

namespace RaceF {

const char* Names::in(int language) const {
    return language == 1 ? chinese : language == 3 ? simplified : english;
}

Race builtInRace(int group, int number) {
    if (group < 1 || group > 4 || number < 1 || number > 60) return {};
    const Row& row = rows[group - 1][number - 1];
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
