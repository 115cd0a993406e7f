// The traditional Chinese messages, in the words of Hong Kong racing.
// tables.h explains how a text is written.
#include "text/tables.h"

namespace TxtF {

// Supplies the traditional Chinese wording for each message key, as constant data that is ready
// before any dynamic initialisation runs. The extern declaration in tables.h gives this const
// object external linkage, so other sources can refer to it. Adjacent literals join into one
// string, so a line break shows only where \r is written. Field numbers follow the caller's order,
// not the reading order: Record_WinCoinChamp_Pre shows {3} before {1}. Optional lines keep their
// \r inside the braces, so a skipped one leaves no blank line: Record_TopTrainer_Title1 with
// fields 500 and 0 shows the 金幣 line and nothing for 鑽石.
constinit const MessageTable Msg_CHI{
    .Group_Create3GI = Unset,
    .Group_NameExists = "組織名稱已經存在\r",
    .Group_Exists =
        "您已經加入其他組織\r\r"
        "建立新組織前，請先退出現時組織\r",
    .Group_CreateSuccess =
        "恭喜您，新組織成立了\r\r"
        "現在可以招收新成員\r",
    .Group_NameTooLong =
        "組織名稱輸入錯誤\r\r"
        "【中文】{r}2-5{d}個字\r"
        "【英文】{r}4-20{d}個字母\r",
    .Group_NotInviteMember = "組織暫時不招收新成員\r",
    .Group_MemberFull = "組織成員已滿，上限{b}{1}{d}人\r",
    .Group_InviteMemberFull = "組織的申請名單已滿\r",
    .Group_InviteAlready = "已經向這個組織遞交申請\r",
    .Group_InviteSend = "申請已經送出，等待首領批准\r",
    .Group_QuitAlready = "您已經不是這個組織的成員\r",
    .Group_ChangeGroup = "您已經轉到其他組織\r",
    .Group_ChangeInfoRight = "只有首領或副首領才可以更改組織資料\r",
    .Group_DeleteRight = "只有首領才可以踢走成員\r",
    .Group_DeleteRecordRight = "只有首領才可以刪除紀錄\r",
    .Group_ChangeInfoSuccess = "組織資料已經更改\r",
    .Group_LeaderAcceptNew = "只有首領才可以批准新成員加入\r",
    .Group_LeaderDeleteNew = "只有首領才可以刪除申請\r",
    .Group_UserAddOtherGroup = "這位騎師剛剛加入了其他組織\r",
    .Group_RequestAcceptSuccess = "恭喜騎師{b}{1}{d}成為組織成員\r",
    .Group_UserinGroup = "騎師{b}{1}{d}已經是組織成員\r",
    .Group_LeaderQuitMember = "決定將騎師{b}{1}{d}踢出組織?\r",
    .Group_MemberQuitAlready = "騎師{b}{1}{d}已經退出組織\r",
    .Group_InputCreditsorCoin = "請輸入金幣或鑽石數量\r",
    .Group_CreditsNotEnough =
        "組織金幣不足夠\r\r"
        "組織金幣儲存{b}{1}{d}枚\r",
    .Group_CoinNotEnough =
        "組織鑽石不足夠\r\r"
        "組織鑽石儲存{b}{1}{d}粒\r",
    .Group_PaidSuccess = "金幣或鑽石已經派發\r",
    .Group_LeaderQuitMemberSuccess = "騎師{b}{1}{d}已經被踢出組織\r",
    .Group_LeaderQuit =
        "確定解散組織?\r\r"
        "注意：解散後將不能取回組織的金幣及鑽石\r"
        "請先全部派發\r",
    .Group_MemberQuit = "確定退出組織?\r",
    .Group_LeaderQuitMemberFirst =
        "解散組織前，請先踢走所有成員\r\r"
        "退出組織前，請先轉讓首領\r",
    .Group_ConfirmChangeLeader = "將首領轉給{b}{1}{d}?\r",
    .Group_ChangeLeaderToOther = "轉讓首領前，請先選擇任何一名組織成員\r",
    .Group_ChangeLeaderRight = "沒有權限轉讓首領\r",
    .Group_ChangeLeader3G1 = "組織首領需要勝出三場GI或以上\r",
    .Group_NewLeader = "組織新首領{b}{1}{d}\r",
    .Group_DeleteRecordG1 = "重設組織內{b}GI皇者大獎賽{d}紀錄?\r\r",
    .Group_DeleteTotalRecord = "重設組織內{b}總成績{d}紀錄?\r",
    .Group_LeaderRegisterChampIn = "只有首領才可以設定【組織內戰】\r",
    .Group_ChampPeriodStart = "所選季度已經開始，請選擇較後的季度\r",
    .Group_ChampInAlready = "組織內戰早前已經設定\r",
    .Group_ChampInHelp =
        "組織內戰玩法\r\r"
        "-由首領選定舉行內戰的季度\r"
        "-內戰開始後，所有成員會在同一場賽事作賽\r"
        " 如超過12名成員，會分為兩組\r"
        "-以積分排名，名次越高，積分越多\r"
        "-除內戰排名外，賽果不會計算在\r"
        " 其他成績及各項大獎賽內\r"
        "-內戰不設獎金\r"
        "-內戰不包括國際賽\r",
    .Group_ChampFightCancel = "這場組織對抗賽已經取消\r",
    .Group_ChampFightUnanswered = "沒有組織應戰，組織對抗賽取消，\r金幣及鑽石已經退回組織\r",
    .Group_ChampFightForfeit = "對抗賽的對手組織已經解散，\r雙方的金幣及鑽石全歸組織所有\r",
    .Group_ChampFightRecordExpired = "這場組織對抗賽紀錄已經過期刪除\r",
    .Group_ChampFightSetAlready = "這一季已有組織對抗賽，請選擇其他季度\r",
    .Group_ChampInSetAlready = "這一季已有組織內戰，請選擇其他季度\r",
    .Group_ChampFightRegister6Member = "對抗賽需要6名成員參加\r",
    .Group_ConfirmChampFight =
        "確定舉行組織對抗賽?\r\r"
        "注意：確定後不能更改或取消\r",
    .Group_AcceptChampFight =
        "確定挑戰【{b}{1}{d}】?\r\r"
        "注意：確定後不能更改或取消\r",
    .Group_LeaderRegisterChampFight = "只有首領才可以設定【組織對抗賽】\r",
    .Group_ChampFightAlready = "組織對抗賽早前已經設定\r",
    .Group_ChampFightCreditsNotEnough = "對抗賽最低比賽金幣數量{b}1000{d}枚\r",
    .Group_ChampFightHelp =
        "組織對抗賽玩法\r\r"
        "-對抗賽是兩個組織一對一的比賽\r"
        "-組織自訂比賽時間、金幣及鑽石數量【擺擂台】\r"
        " 等待其他組織挑戰，贏取對方的金幣及鑽石\r"
        "-每個組織預先選訂6名成員出賽\r"
        " 比賽期間不能更換成員\r"
        "-12名參賽者於比賽該季會安排在同一組內作賽\r"
        "-該季賽事總積分最高的組織勝出\r"
        "-不論獲選與否，成員該季只有國際賽有獎金\r",
    .Group_ChampPeriodStart1 = "對抗賽必須在一季前設定或挑戰\r",
    .Group_AddRequestNoofG1 = "最少勝出{b}{1}{d}場GI，才可以加入組織\r",
    .Group_CreateGroupNotOpen =
        "{r}VIP {1} {d}不能開新組織\r\r"
        "請先提升VIP等級\r",
    .Group_Create3G1 = "建立新組織，騎師需要勝出{b}{1}{d}場GI或以上\r",

    .Register_Message1 = "排位表前30秒截止報名\r",
    .Register_Message2 =
        "馬匹{r}{1}{d}已經報名出賽\r\r"
        "請於開跑前30秒在{r}【排位表】{d}等待出賽\r"
        "否則當作棄權\r",
    .Register_Message3 =
        "馬房已有其他馬匹報名這場賽事\r\r"
        "馬匹{r}{1}{d}\r",
    .Register_Message4 =
        "馬匹評分只有{b}{1}{d}分\r\r"
        "國際賽需要評分{b}115{d}分或以上\r",
    .Register_Message5 =
        "馬匹評分只有{b}{1}{d}分\r\r"
        "GI賽事需要評分{b}105{d}分或以上\r",
    .Register_Message6 = "只限雌馬報名\r",
    .Register_Message7 = "只限曾勝出一場或以上GI的馬匹報名\r",
    .Register_Message8 = "只限曾勝出一場或以上賽事的馬匹報名\r",
    .Register_Message9 = "只限曾勝出兩場或以上賽事的馬匹報名\r",
    .Register_Message10 = "只限四歲馬匹報名\r",
    .Register_Message11 =
        "馬匹一生只可在一個季度參加打吡系列\r"
        "這匹馬曾經報名打吡系列賽事\r"
        "以後的季度不能再報名\r",
    .Register_Message12_1 = "馬匹不適合報名 {1}米賽事",
    .Register_Message12_2 = "請先操練馬匹的最佳路程",
    .Register_Message13_1 = "馬匹非常疲倦",
    .Register_Message13_2 = "勉強出賽會嚴重影響馬匹健康",
    .Register_Message13_3 = "放草-",
    .Register_Message13_4 = "燕麥-",
    .Register_Message14_1 = "馬匹今場需要額外負磅",
    .Register_Message14_2 = "額外負磅會影響馬匹表現",
    .Register_Message15 = "這場賽事的路程適合馬匹",
    .Register_Message16 =
        "馬匹操練不足，狀態升到橙色箭咀才可出賽\r\r"
        "強烈建議餵飼{b}黑啤{d}\r"
        "速度及力量將會提升到100%\r",
    .Register_Message17 = "馬匹超過十歲不能再出賽，必須退役\r",
    .Register_Message18 = "兩歲馬不能出賽，請先操練，三歲後才可出賽\r",
    .Register_Message19 = "鑽石大獎賽馬匹不能報名世界大獎賽\r",
    .Register_Message20 = "鑽石大獎賽還未開始\r",
    .Register_Message21 = "鑽石大獎賽馬匹不能報名國際賽\r",
    .Register_Success =
        "馬匹{r}{1}{d}成功報名\r\r"
        "請於開跑前30秒在{r}【排位表】{d}等待出賽\r"
        "否則當作棄權\r",
    .Register_RaceNotReady = "這場賽事還未接受報名{1}\r",
    .Register_HorseAddSpace =
        "牧場馬匹數目超出VIP等級上限\r\r"
        "請提升VIP等級，飼養更多馬匹\r",
    .Register_ShortCondition1 = "勝一場\r",
    .Register_ShortCondition2 = "勝兩場\r",
    .Register_ShortCondition3 = "四歲/勝一場/今季第{1}場\r",
    .Register_ShortCondition4 = "四歲/勝一場\r",
    .Register_ShortCondition5 = "今季第{1}場\r",
    .Register_ShortCondition6 = "勝GI/今季第{1}場\r",
    .Register_ShortCondition7 = "勝GI\r",
    .Register_ShortCondition8 = "只限雌馬\r",
    .Register_ShortCondition9 = "四歲/勝GI\r",
    .Register_Condition1 =
        "{b}出賽條件{d}\r"
        "馬匹曾勝出一場或以上賽事\r",
    .Register_Condition2 =
        "{b}出賽條件{d}\r"
        "馬匹曾勝出兩場或以上賽事\r",
    .Register_Condition3 =
        "{b}出賽條件{d}\r"
        "1.馬匹曾勝出一場或以上賽事\r"
        "2.限制四歲馬匹參賽\r"
        "3.先勝出今季第{1}場賽事\r"
        "  {r}{2}{d}\r",
    .Register_Condition4 =
        "{b}出賽條件{d}\r"
        "1.馬匹曾勝出一場或以上賽事\r"
        "2.限制四歲馬匹參賽\r",
    .Register_Condition5 =
        "{b}出賽條件{d}\r"
        "先勝出今季第{1}場賽事\r"
        "  {r}{2}{d}\r",
    .Register_Condition6 =
        "{b}出賽條件{d}\r"
        "1.馬匹曾勝出一場或以上GI\r"
        "2.先勝出今季第{1}場賽事\r"
        "  {r}{2}{d}\r",
    .Register_Condition7 =
        "{b}出賽條件{d}\r"
        "馬匹曾勝出一場或以上GI\r",
    .Register_Condition8 =
        "{b}出賽條件{d}\r"
        "只限雌馬參賽\r",
    .Register_Condition9 =
        "{b}出賽條件{d}\r"
        "1.馬匹曾勝出一場或以上GI\r"
        "2.限制四歲馬匹參賽\r",
    .Register_Notice = "馬匹{1}準備出賽，快入馬場幫馬匹打氣啦",

    .TrainTips2 = "馬匹年紀已大，建議退役\r",
    .TrainTips3 = "馬匹進行操練中\r",
    .TrainTips4 = "馬匹正在進食\r",
    .TrainTips5 =
        "{b}【人參】{d}\r\r"
        "可多跑5場賽事\r",
    .TrainTips6 =
        "{b}【燕麥】{d}\r\r"
        "體力立即回復100%\r",
    .TrainTips7 =
        "{b}【黑啤】{d}\r\r"
        "速度及力量立即回復100%\r",
    .TrainTips8 =
        "{b}【玉米片】{d}\r\r"
        "出閘、轉彎及脾氣將會大幅提升\r",
    .TrainTips9 =
        "{b}【維他命】{d}\r\r"
        "將馬匹調教到最佳的體重\r",
    .TrainTips10 = "速度及力量未達最佳狀態",
    .TrainTips11 = "出閘、轉彎及脾氣有待提升",
    .TrainTips12 = "段速未達目標，需要加強操練",
    .TrainTips13 = "馬匹非常疲倦，請先回復體力再操練",
    .TrainTips14 = "馬匹非常疲倦，請先回復體力再操練",
    .TrainTips15 = "體重未達標準，可用較好的飼料調節",
    .TrainTips16 = "馬匹非常疲倦，請先回復體力再操練",
    .TrainTips17 = "馬匹非常疲倦，請先回復體力再操練",
    .TrainTips18 = "體重未達標準，可用較好的飼料調節",
    .TrainTips19 = "速度及力量未達最佳狀態",
    .TrainTips20 = "出閘、轉彎及脾氣需要加強操練",
    .TrainTips21 = "建議報名出賽\r",
    .TrainTips22 = "馬匹已經報名出賽\r",
    .TrainTips23 = "馬匹準備出賽\r",
    .TrainTips2_Short = "馬匹年紀已大，建議退役",
    .TrainTips3_Short = "操練中",
    .TrainTips4_Short = "進食中",
    .TrainTips10_Short = "建議【啤酒】或【黑啤】",
    .TrainTips11_Short = "建議【薄荷糖】或【玉米片】",
    .TrainTips13_Short = "建議【特大蘿蔔】或【燕麥】",
    .TrainTips14_Short = "建議【金山麥】或【燕麥】",
    .TrainTips15_Short = "建議【蜂蜜】或【維他命】",
    .TrainTips16_Short = "建議【紅蘿蔔】或【燕麥】",
    .TrainTips17_Short = "建議【紅蘿蔔】或【燕麥】",
    .TrainTips18_Short = "建議【紅蘿蔔】或【維他命】",
    .TrainTips19_Short = "建議【拍跳】或【黑啤】",
    .TrainTips20_Short = "建議【試閘】或【玉米片】",
    .TrainTips21_Short = "狀態大勇，建議報名出賽",
    .TrainTips_RMPos =
        "腳質是各種馬匹能力中最重要的\r"
        "馬匹進入全熟期才能顯示腳質能力\r\r"
        "提升腳質有以下方法\r"
        "{b}{food10},{food11}{d}-有機會改善腳質\r"
        "{b}{food15}{d}-很大機會提升腳質\r",

    .User_AccountBlock = "戶口資料出現問題，請聯絡客戶服務\r",
    .User_AccountLoginOtherDevice =
        "戶口已在其他裝置登入，請重新登入\r\r"
        "注意：戶口不能同時在多台裝置內登錄\r",
    .User_NameToLong = "名稱最多五個中文字\r",
    .User_AccountNotFound =
        "戶口不存在\r\r"
        "需要本機重設?\r",
    .User_NoCredits = "金幣不足，戶口只有{b}{1}{d}枚金幣\r",
    .User_NoCoin = "鑽石不足，戶口只有{b}{1}{d}粒鑽石\r",
    .User_NoJockeyCoupon = "沒有{b}騎師邀請卡{d}\r",
    .User_NoSpecialPoint = "特別點數不足\r",
    .User_NoActionPoint =
        "沒有足夠行動點，這場賽事使用行動點為{b}{1}{d}點\r"
        "戶口行動點為{b}{2}{d}點\r\r"
        "每場季度賽事完畢後會增加一點\r"
        "或可使用{b}5{d}粒鑽石增加{b}60{d}點\r",
    .User_IDError =
        "騎師編號長度是{b}9{d}位數目字\r\r"
        "編號在騎師資料內顯示\r",
    .User_InputTransferUser = "請輸入對方的騎師編號，不是自己的編號\r",
    .User_AddActionPoint = "行動點加{b}{1}{d}點\r",
    .User_ChangeShirt = "是否更換綵衣?\r",
    .User_ChangeShirtFinish = "綵衣已經更換\r",
    .User_CoinToItemSuccess = "購買成功。{b}【{1}】{d}儲存數量是{2}\r",
    .User_SetPassword =
        "請先設定遊戲密碼\r\r"
        "密碼用途：\r"
        "  1. 戶口轉移到其他裝置\r"
        "  2. 戶口還原\r",
    .User_OldPasswordNotMatch = "現時密碼不正確，請再輸入\r",
    .User_InputPasswordError =
        "密碼輸入錯誤\r\r"
        "必須由8-10個英文或數字組成\r",
    .User_PasswordNotMatch = "密碼不符，請再輸入\r",
    .User_ChangePasswordSuccess = "密碼儲存成功\r",
    .User_UserIDNotFound = "騎師編號不存在\r",
    .User_FacebookIDNotFound = "這個Facebook帳號沒有連結任何遊戲戶口\r",
    .User_FacebookLoginRegister =
        "將Facebook帳號連結到遊戲戶口?\r\r"
        "1. 戶口可以轉移到其他裝置\r"
        "2. 戶口遺失可以還原\r",
    .User_FacebookLoginUnRegister = "確定解除Facebook帳號連結?\r",
    .User_FacebookLoginRegisterSuccess = "成功連結Facebook帳號\r",
    .User_FacebookLoginUnRegisterSuccess = "已經解除Facebook帳號連結\r",
    .User_FacebookLoginRegisterError1 = "Facebook帳號早前已經連結\r",
    .User_FacebookLoginRegisterError2 =
        "這個Facebook帳號已被使用\r\r"
        "請選擇其他Facebook帳號\r\r"
        "每個Facebook帳號只可連結一個遊戲戶口\r",
    .User_ChangePasswordNotOpen =
        "{r}VIP {1} {d}不能輸入戶口密碼\r\r"
        "請先提升VIP等級\r",
    .User_ChangeShirtNotOpen =
        "{r}VIP {1} {d}不能更換彩衣\r\r"
        "請先提升VIP等級\r",

    .Breed_NotFound = "找不到血統資料\r",
    .Breed_ConfirmHorseToBorn =
        "種馬{r}{1}{d}運送去{b}配種牧場?{d}\r\r"
        "注意：運送{b}配種牧場{d}後將不能返回牧場\r",
    .Breed_DirectBorn = "只有種馬才可以直接配種\r",
    .Breed_ToBornFinish = "馬匹已經運到配種牧場\r",
    .Breed_HorseToBornOnly = "只有配種馬才可以進行配種\r",
    .Breed_Win1G1ToRecover = "最少勝出1場GI，才可以成為回復馬\r",
    .Breed_ConfirmRetire =
        "確定馬匹{r}{1}{d}離開配種牧場?\r\r"
        "注意：退役後將不能還原\r",
    .Breed_NoRecoverHorse =
        "配種馬房內沒有{b}回復馬{d}\r\r"
        "勝出一場GI的競賽馬\r"
        "退役後會成為{b}回復馬{d}\r",
    .Breed_Born5Horse = "{b}繁殖馬{d}一生最多只可以配五匹馬\r",
    .Breed_RecoverMethod =
        "回復{b}種馬{d}或{b}繁殖馬{d}配種值\r\r"
        "選擇配種牧場內最多五匹回復馬\r"
        "回復到{r}{1}{d}馬匹內\r"
        "所選的回復馬使用後將會全部消失\r\r"
        "配種值達到100%，便可以進行配種\r"
        " -勝出任何GI系列賽事加50%\r"
        " -勝出一場國際賽加40%\r"
        " -勝出一場GI加20%\r",
    .Breed_5Horse = "最多選擇{b}5{d}匹回復馬\r",
    .Breed_SpaceFull = "配種牧場馬房最多只能增加到{b}1000{d}間\r",
    .Breed_AddSpaceFinish = "配種牧場馬房加建完成，現時可養{b}{1}{d}匹馬\r",
    .Breed_BornHorseOnly = "只有種馬及繁殖馬才可以回復配種值\r",
    .Breed_100Per = "馬匹配種值100%，不需要回復\r",
    .Breed_AtLeastoneRecoverHorse = "最少選擇一匹回復馬\r",
    .Breed_ConfirmCoinToRecover = "確定回復馬匹配種值?\r",
    .Breed_AtLeastFMHorse = "需要100%配種值的{b}種馬{d}及{b}繁殖馬{d}各一匹\r",
    .Breed_FatherNot100 = "父系配種值不足100%\r",
    .Breed_MotherNot100 = "母系配種值不足100%\r",
    .Breed_MotherBorn5 = "雌馬一生只可以配種5次\r",
    .Breed_BornFinish =
        "小馬出生，已在牧場內飼養三年\r\r"
        "現在運送到比賽馬房，開始進行操練\r",
    .Breed_CoinChamp = "鑽石大獎賽馬匹不能成為配種馬或回復馬\r",
    .Breed_ComingSoon = "配種功能快將開放\r",
    .Breed_FullAddSpace =
        "配種牧場已滿，{r}VIP {1} {d}最多養{b}{2}{d}匹馬\r\r"
        "請提升VIP等級，飼養更多馬匹\r",
    .Breed_MakeRoom = "可將配種牧場的馬匹退役，騰出空位\r",

    .ZuvaRace_NoReplayRecord = "沒有賽事可以重溫\r",
    .ZuvaRace_LevelClose = "{b}Level {1}{d} 快將開放\r",
    .ZuvaRace_ConfirmRaceQuit = "確定放棄賽事?\r",
    .ZuvaRace_ConfirmCardQuit =
        "確定放棄賽事?\r\r"
        "注意：已使用的心心不會退回\r",
    .ZuvaRace_ConfirmYoutube =
        "觀看賽事視頻，將會使用數據流量\r\r"
        "確定觀看?\r",
    .ZuvaRace_Pause = "賽事暫停\r",
    .ZuvaRace_ZuvaChampEnd = "Zuva 計分賽已經完畢，請等待下次比賽\r",
    .ZuvaRace_HorseRetire = "馬匹已跑滿Zuva賽事場數，不能再參加\r",
    .ZuvaRace_DistanceNotMatch =
        "馬匹路程不合適\r\r"
        "確定報名出賽?\r",
    .ZuvaRace_OnlineChangeRaceInfo = "正在準備轉換下一場賽事\r",
    .ZuvaRace_ZuvaOnlineChampReady = "連線賽事準備中\r",
    .ZuvaRace_ZuvaOnlineLevel5 = "完成 Level{b} 3 {d}賽事，才可以參加連線對戰\r",
    .ZuvaRace_OnlineServerFull =
        "連線對戰人數太多，馬場已經爆滿\r\r"
        "請稍後再試\r",
    .ZuvaRace_ZuvaOnlineRegisterFalse = "報名失敗，請再試一次\r",
    .ZuvaRace_ZuvaOnlineRegisterAlready = "您已經報名另一場賽事，立即出跑道?\r",
    .ZuvaRace_RaceSchChange = "報名太遲，賽事已經轉換\r",
    .ZuvaRace_OnlineRaceStart = "賽事已經開始\r",
    .ZuvaRace_OnlineRaceFinish = "賽事已經完畢\r",
    .ZuvaRace_OnlineResultMissed =
        "線上賽事已經完畢，但未能收到賽果\r\r"
        "請重新登入\r",
    .ZuvaRace_OnlineRaceConnectFalse = "連線失敗，是否繼續等候?\r",
    .ZuvaRace_OnlineConnectError = "連線中斷，賽事已經停止，請檢查網絡\r",
    .ZuvaRace_RanchLevel3 =
        "完成 Level{b} 3 {d}賽事，才開放以下功能\r\r"
        "-牧場、馬房系統\r"
        "-季度賽事、連線競技及多項大獎賽\r"
        "-組織及朋友系統\r",

    .SchMessage_Event_Title1 = "【1.季度大獎賽】將於今天{1}舉行\r",
    .SchMessage_Event_Title2 = "【2.GI皇者大獎賽】將於今天{1}舉行\r",
    .SchMessage_Event_Title3 = "【3.世界大獎賽】將於今天{1}舉行\r",
    .SchMessage_Event_Title4 = "【4.競馬大獎賽】將於今天{1}舉行\r",
    .SchMessage_Event_Title5 = "【5.組織GI皇者大獎賽】將於今天{1}舉行\r",
    .SchMessage_Event_Title6 = "【6.組織季度大獎賽】將於今天{1}舉行\r",
    .SchMessage_Event_Title7 = "【7.投注彩金排行榜】將於今天{1}舉行\r",
    .SchMessage_Event_Title8 = "【8.投注彩金累積排行榜】將於今天{1}舉行\r",
    .SchMessage_Event_Title9 = "【9.世界馬王爭霸戰】將於今天{1}舉行\r",
    .SchMessage_Event_Title10 = "【10.最佳騎師GI季度賽】將於今天{1}舉行\r",
    .SchMessage_Event_Title_Next10 = "下次【10.最佳騎師GI季度賽】將於{1}舉行\r",
    .SchMessage_Event_Title11 = "【11.馬王GI季度賽】將於今天{1}舉行\r",
    .SchMessage_Event_Title_Next11 = "下次【11.馬王GI季度賽】將於{1}舉行\r",
    .SchMessage_Event_Title12 = "【12.最佳組織GI季度賽】將於今天{1}舉行\r",
    .SchMessage_Event_Title_Next12 = "下次【12.最佳組織GI季度賽】將於{1}舉行\r",
    .SchMessage_Event_Title13 = "下次【13.Zuva 計分賽】將於{1}舉行\r",
    .SchMessage_Event_Title14 = "下次【14.Zuva 連線電競大賽】將於{1}舉行\r",
    .SchMessage_Event_Title15 = "下次【15.見習騎師GII大賽】將於{1}舉行\r",
    .SchMessage_Event_Title_Horse =
        "勝出可獲得以下馬匹\r"
        "{1?-{b}{1}{d} 【{2}星】\r}"
        "{3?-{b}{3}{d} 【{4}星】\r}"
        "{5?-{b}{5}{d} 【{6}星】\r}"
        "{7?-{b}{7}{d} 【{8}星】\r}"
        "{9?-{b}{9}{d} 【{10}星】\r}",

    .Horse_Full =
        "比賽馬房已經滿了\r\r"
        "最多養{b}{1}{d}匹\r",
    .Horse_AddSpaceFinish = "現時比賽馬房可養{b}{1}{d}匹馬\r",
    .Horse_SystemError = "系統資料出現問題，請再試一次\r",
    .Horse_HorseNotFound =
        "馬匹不在比賽馬房內\r\r"
        "系統資料出現問題，請重新登入\r",
    .Horse_HorseRetired =
        "馬匹已經退役\r\r"
        "系統資料出現問題，請重新登入\r",
    .Horse_ConfirmRetire =
        "是否將馬匹{r}{1}{d}退役?\r\r"
        "{b}注意：馬匹將會消失，不會成為回復馬{d}\r",
    .Horse_SpaceFull = "比賽馬房最多只能增加到{b}20{d}間\r",
    .Horse_None_Short = "這裡暫時沒有馬匹",
    .Horse_RetireRegistered =
        "馬匹{r}{1}{d}已經報名出賽\r\r"
        "完成賽事後才可以退役\r",
    .Horse_AlreadyTraining =
        "馬匹{r}{1}{d}已經進行操練或進食\r\r"
        "每場賽事只可進行一次操練或進食\r"
        "請等待今場賽事完結\r",
    .Horse_RacingNow =
        "馬匹{r}{1}{d}出賽中\r\r"
        "賽事完畢後才可以操練或進食\r",
    .Horse_PrepareRacing =
        "馬匹{r}{1}{d}準備出賽\r\r"
        "暫停操練及進食\r",
    .Horse_SpecialItemExpired = "這項操練或食物已經過期\r",
    .Horse_SpecialItemNoStock = "{b}{1}{d}沒有儲貨\r",
    .Horse_Food1EatOne = "每馬匹只可食一次人參\r",
    .Horse_ConfirmToBreed =
        "是否將馬匹{r}{1}{d}進行配種?\r\r"
        "馬匹將會成為{b}繁殖馬{d}，不能再出賽\r\r"
        "現時配種值{b}{2}%{d}，達到100%才可以配種\r",
    .Horse_ConfirmToRecoverHorse =
        "是否將馬匹{r}{1}{d}退役?\r\r"
        "馬匹將會成為{b}回復馬{d}，幫助種馬回復配種能力\r",
    .Horse_ConfirmChampInDelete = "確定取消組織內戰?\r",
    .Horse_FullAddSpace =
        "比賽馬房已經滿，{r}VIP {1} {d}最多養{b}{2}{d}匹馬\r\r"
        "請提升VIP等級，飼養更多馬匹\r",
    .Horse_MakeRoom =
        "可將馬匹退役，騰出空位，\r"
        "或將繁殖馬、GI冠軍馬運往配種牧場\r",

    .Bet_NotStart = "還未開始接受投注\r",
    .Bet_Stop = "截止投注\r",
    .Bet_StopCancelTempBet = "截止投注，未接納的投注已取消並退回金幣\r",
    .Bet_CreditsNotEnough = "金幣不足，可以到商店購買\r",
    .Bet_CreditsNotEnoughNewUser =
        "新戶口必須一小時後才可以投注\r\r"
        "投注功能開放:{b}{1}{d}分鐘後\r",
    .Bet_CancelBet = "投注還未完成，取消未接納的投注?\r",
    .Bet_PayReady = "賽事完畢，正在核對投注\r",
    .Bet_PayNotConfirm = "派彩還未公佈\r",
    .Bet_Already = "已經派彩，金幣已存入戶口\r",
    .Bet_RaceCacnel = "賽事取消，投注的金幣已經退回\r",
    .Bet_NotWinPay = "彩票沒有中獎\r",
    .Bet_NeverConfirmed = "彩票沒有中獎，有投注未獲確認\r請重新登入以更新金幣\r",
    .Bet_InDoubt = "投注可能已被接納\r請按{b}【確定投注】{d}查詢，不會重複扣款\r",
    .Bet_LeaveInDoubt = "投注可能已被接納\r請按{b}【確定投注】{d}查詢，不會重複扣款\r\r仍要離開嗎?\r",
    .Bet_NeverTaken = "投注未被接納，沒有扣除金幣\r",
    .Bet_Last30Sec = "最後30秒，請盡快確定投注\r",
    .Bet_TClose = "這場賽事不設三重彩\r",
    .Bet_BetOver =
        "每項投注不能超過{b}{1}{d}注\r\r"
        "VIP1-最高每注{b}60{d}注\r"
        "VIP2以上-最高每注{b}99{d}注\r",
    .Bet_NoBetPayInfo = "賽事相隔太久，投注資料已經刪除\r",
    .Bet_Success =
        "投注已經接納\r\r"
        "注意：賠率是以投注額計算\r\r"
        "以系統最後計算出來的賠率為準\r",

    .Ranch_Full =
        "牧場馬房已經滿了，馬房最多養{b}{1}{d}匹馬\r\r"
        "馬房不能再加建，最多1000間\r\r",
    .Ranch_AddSpaceFinish =
        "牧場馬房加建完成，現時可養{b}{1}{d}匹馬\r\r"
        "需要再加建馬房嗎?\r",
    .Ranch_SystemError = "系統資料出現問題，請再試一次\r",
    .Ranch_HorseNotFound =
        "馬匹不在牧場內\r\r"
        "系統資料出現問題，請重新登入\r",
    .Ranch_HorseRetired =
        "馬匹已經退役\r\r"
        "系統資料出現問題，請重新登入\r",
    .Ranch_HorseBid = "馬匹拍賣中，拍賣完結後會返回牧場\r",
    .Ranch_ConfirmRetire =
        "是否將馬匹{r}{1}{d}退役?\r\r"
        "注意：退役後將不能還原\r",
    .Ranch_HorseToRace = "馬匹早前已經運到比賽馬房\r",
    .Ranch_HorseCombine = "馬匹已經用作合成\r",
    .Ranch_ConfirmHorseToRace =
        "是否將馬匹{r}{1}{d}運往比賽?\r\r"
        "注意：運往比賽後將不能返回牧場\r",
    .Ranch_SpaceFull = "牧場馬房最多只能增加到{b}1000{d}間\r",
    .Ranch_HorseToRaceFinish = "馬匹已經安全運到比賽馬房\r",
    .Ranch_ChineseHorseNameInvalid = "馬匹名稱輸入錯誤，【中文】{r}2-4{d}個字\r",
    .Ranch_EnglishHorseNameInvalid = "馬匹名稱輸入錯誤，【英文】{r}4-20{d}個字母\r",
    .Ranch_FullAddSpace =
        "牧場已滿，{r}VIP {1} {d}最多養{b}{2}{d}匹馬\r\r"
        "請提升VIP等級，飼養更多馬匹\r",
    .Ranch_RoomLeft =
        "牧場只可再養{b}{1}{d}匹馬\r\r"
        "請提升VIP等級，飼養更多馬匹\r",
    .Ranch_MakeRoom =
        "可將牧場馬匹運往比賽馬房、合成或退役，\r"
        "騰出空位\r",
    .Ranch_BuyHorseRecordEvents =
        "購馬回贈鑽石比賽\r\r"
        "-比賽與購馬活動同期舉行\r"
        "-每次購入1匹或10匹馬(包括看廣告)可得指定分數\r"
        "-VIP等級越高，分數越高\r"
        "-以分數排名，前列名次各有不同的鑽石回贈率\r"
        "-活動結束後派發鑽石\r\r"
        "排行榜按右方{b}閃爍按鈕{d}\r",

    .NewUser_Intro =
        "{b}{1}{d}，您好：\r\r"
        "歡迎來到Kestrova\r\r"
        "我是您的私人秘書\r\r"
        "現在先帶您到牧場參觀\r",
    .NewUser_GetHorse =
        "三匹新的純種馬已經運到牧場，請您簽收\r\r"
        "請按右方閃爍按鈕\r",
    .NewUser_SeeHorse =
        "先來看看您的新馬\r\r"
        "星級：星星越多，馬匹質素越高\r"
        "路程：馬匹適合出賽的路程範圍\r\r"
        "了解馬匹後，便可以運到比賽馬房\r"
        "請選擇其中一匹馬\r"
        "然後按右方閃爍按鈕\r",
    .NewUser_MoveHorse =
        "馬匹即將展開競賽生涯，運到比賽馬房出賽\r\r"
        "然後便開始操練\r",
    .NewUser_MoveHorseAgain =
        "馬匹已經運到\r\r"
        "一共需要運送三匹馬到比賽馬房\r"
        "請選擇多{b}{1}{d}匹馬\r"
        "然後再按右方閃爍按鈕\r",
    .NewUser_GotoStable =
        "所有馬匹已經運到\r\r"
        "現在帶您到比賽馬房，講解怎樣操練馬匹\r",
    .NewUser_StableIntro =
        "先為您介紹馬房設施\r\r"
        "右方按鈕分別是馬匹資料、操練及進食、裝備\r\r"
        "請依照{b}【推薦】{d}進行訓練\r"
        "現在請按{b}【{food7}】{d}\r",
    .NewUser_JockeyIntro =
        "練馬師很滿意馬匹的進度\r\r"
        "現在帶您到騎術學校參觀\r",
    .NewUser_JockeyIntro2 =
        "Kestrova是與全球玩家連線對戰的賽馬遊戲\r\r"
        "要成為世界級騎師，策騎技術不可或缺\r\r"
        "我們為您準備了基本策騎課程\r\r"
        "請選擇{b} Level 1{d}\r",
    .NewUser_ZuvaRaceCardInfo =
        "{b}Level 1 {d}策騎任何一匹馬勝出便可過關\r\r"
        "12匹參戰馬，紅色是您選擇出賽馬匹\r"
        "可以先查看每匹馬的資料\r"
        "準備好後，請按右方閃爍按鈕開始\r",
    .NewUser_RaceLost =
        "您的騎功已經勝過不少見習騎師\r\r"
        "再挑戰一次{b} Level 1{d}\r",
    .NewUser_Finish1 =
        "恭喜您通過{b}Level 1 {d}\r\r"
        "看{b}Level 1 {d}完成時間，是國際騎師水準\r\r",
    .NewUser_Finish2 =
        "建議完成最少十個Level，再挑戰全球連線對戰\r\r"
        "每個Level都有紀錄時間，可參考其他騎師的騎法\r\r"
        "祝您早日成為世界頂級騎師\r",
    .NewUser_Finish3 =
        "遊戲還有很多玩法等待您發掘\r\r"
        "例如連線對戰、組織及各項大獎賽\r\r"
        "按{b}紅色小屋{d}便可返回馬房\r",
    .NewUser_BuyHorse =
        "{b}{1}{d}，來購入您的第一批馬匹吧\r\r"
        "請選擇{b}購入十匹{d}\r",
    .NewUser_BuyTenSuccess =
        "恭喜您購入十匹新馬\r\r"
        "現在到牧場看看吧\r",
    .NewUser_LastTips =
        "您已經掌握基本玩法\r\r"
        "好好操練馬匹，報名出賽\r"
        "親自策騎爭取勝利吧\r",
    .NewUser_RaceCardInfo =
        "這裡是【排位表】\r\r"
        "可以查看今場所有參戰馬\r"
        "以及每匹馬的往績\r\r"
        "請在開跑前投注\r",

    .RaceCard_RaceCancel =
        "這場賽事已經取消\r\r"
        "所有報名馬匹的報名費、策騎費及行動點已經退回\r",
    .RaceCard_2DayReplay = "只可重溫兩天內賽事\r",
    .RaceCard_NotReady = "排位表準備中，賽事快將開始\r",
    .RaceCard_NotStart = "這場賽事還未開始\r",
    .RaceCard_RaceStart = "策騎指示需要在開跑前15秒提交\r",
    .RaceCard_NoHorseRegister = "沒有馬匹出賽\r",
    .RaceCard_JockeyGuideSuccess = "策騎指示已經提交\r",
    .RaceCard_BackMessage =
        "請於開跑前30秒返回【排位表】等待出賽\r\r"
        "否則當作棄權\r\r"
        "仍要離開嗎?\r",
    .RaceCard_EasyControlBox =
        "選擇【簡易操控】模式\r"
        "- 容易保持馬匹速度在綠色範圍內\r"
        "- 打鞭提示\r",
    .RaceCard_ChangeRMRaceNoReady = "賽事準備中\r",
    .RaceCard_ChangeRMRaceFinish = "賽事即將開始，不能再改變跑法\r",
    .RaceCard_ChangeRMVIP = "改變跑法需要{b} VIP {1}{d} 或以上\r",
    .RaceCard_ChangeRMSuccess = "馬匹跑法已經改變\r",
    .RaceCard_WorldRaceSpecialHorse = Unset,

    .Friend_IDNotFound = "騎師編號不存在\r",
    .Friend_Full = "不能再加朋友，最多{1}名\r",
    .Friend_UserFull = "對方的朋友名單已滿\r",
    .Friend_AlreadyFriend = "{b}{1}{d}已經成為朋友\r",
    .Friend_AlreadyAdd =
        "曾經向{b}{1}{d}發出邀請了\r\r"
        "不需要重覆邀請，等待對方確認\r",
    .Friend_AlreadyAdd2 =
        "曾經向對方發出邀請了\r\r"
        "不需要重覆邀請，等待對方確認\r",
    .Friend_IDError = "騎師編號輸入錯誤\r",
    .Friend_RequestSuccess =
        "成功向{b}{1}{d}發出交友邀請\r\r"
        "等待對方確認\r",
    .Friend_Delete = "確定刪除朋友{b}{1}{d}?\r",
    .Friend_RequestDelete = "確定刪除朋友{b}{1}{d}的邀請?\r",
    .Friend_AddFriendBonus = "邀請十位朋友可獲得{b}{1}{d}粒鑽石\r",
    .Friend_FriendBonusSuccess = "成功邀請十位朋友，獲得{b}{1}{d}粒鑽石\r",

    .Record_JockeyHint =
        "馬匹策騎技巧，可參考各場紀錄時間\r\r"
        "出閘控制─控制上下箭咀成一直線\r"
        "        分開越遠，出閘越慢\r\r"
        "步速控制─留意頂級騎師的藍色速度棒位置\r"
        "        路程及跑法都有不同步速控制技巧\r\r"
        "打鞭控制─慢慢掌握打鞭節奏\r"
        "        打鞭太快馬匹體力會急速下降\r",
    .Record_TopTrainer_Title1 =
        "恭喜您，成為本季最佳騎師\r\r"
        "最佳騎師獎勵\r"
        "{1>0?-金幣{b}{1}{d}枚\r}"
        "{2>0?-鑽石{b}{2}{d}粒\r}",
    .Record_TopTrainer_Title2 =
        "恭喜您，成為本季騎師亞軍\r\r"
        "騎師亞軍獎勵\r"
        "{1>0?-金幣{b}{1}{d}枚\r}"
        "{2>0?-鑽石{b}{2}{d}粒\r}",
    .Record_TopTrainer_Title3 =
        "恭喜您，成為本季騎師季軍\r\r"
        "騎師季軍獎勵\r"
        "{1>0?-金幣{b}{1}{d}枚\r}"
        "{2>0?-鑽石{b}{2}{d}粒\r}",
    .Record_TopHorse_Title1 =
        "恭喜您，馬匹成為本季馬王\r\r"
        "馬王獎勵\r"
        "{1>0?-金幣{b}{1}{d}枚\r}"
        "{2>0?-鑽石{b}{2}{d}粒\r}",
    .Record_TopHorse_Title2 =
        "恭喜您，馬匹成為本季馬王亞軍\r\r"
        "馬王亞軍獎勵\r"
        "{1>0?-金幣{b}{1}{d}枚\r}"
        "{2>0?-鑽石{b}{2}{d}粒\r}",
    .Record_TopHorse_Title3 =
        "恭喜您，馬匹成為本季馬王季軍\r\r"
        "馬王季軍獎勵\r"
        "{1>0?-金幣{b}{1}枚{d}\r}"
        "{2>0?-鑽石{b}{2}粒{d}\r}",
    .Record_TopTrainer_Title_Special =
        "恭喜您，最佳騎師GI季度賽第{1}名。\r\r"
        "獎品已經存入禮物包內\r",
    .Record_TopHorse_Title_Special =
        "恭喜您，馬王GI季度賽第{1}名。\r\r"
        "獎品已經存入禮物包內\r",
    .Record_WinCoinChamp_Pre =
        "恭喜您，鑽石大獎賽初賽第{3}名\r\r"
        "獎勵\r"
        "-金幣{b}{1}{d}枚\r"
        "-鑽石{b}{2}{d}粒\r",
    .Record_WinCoinChamp_Sem =
        "恭喜您，鑽石大獎賽準決賽第{3}名\r\r"
        "獎勵\r"
        "-金幣{b}{1}{d}枚\r"
        "-鑽石{b}{2}{d}粒\r",
    .Record_WinCoinChamp_Final =
        "恭喜您，鑽石大獎賽決賽第{3}名\r\r"
        "獎勵\r"
        "-金幣{b}{1}{d}枚\r"
        "-鑽石{b}{2}{d}粒\r",

    .Gift_Expired = "禮物已經過期取消\r",
    .Gift_Get = "禮物已經領取\r",
    .Gift_Credits = "金幣增加{b}{1}{d}枚\r",
    .Gift_Coin = "鑽石增加{b}{1}{d}個\r",
    .Gift_ActionPoint = "行動點增加{b}{1}{d}\r",
    .Gift_ActionPointError =
        "行動點最多為{b}{1}{d}點\r\r"
        "請先使用行動點，再領取這份禮物\r",
    .Gift_Food = "{b}{1}{d}增加{b}{2}{d}個\r",
    .Gift_HorseItem = "{b}{1}{d}增加{b}{2}{d}塊\r",
    .Gift_JockeyCoupon = "騎師邀請卡增加{b}{1}{d}張\r",
    .Gift_CreditsError =
        "儲存金幣數量超出VIP上限\r\r"
        "請先提升VIP等級\r",
    .Gift_CoinError =
        "儲存鑽石數量超出VIP上限\r\r"
        "請先提升VIP等級\r",

    .RanchTransfer_UserNotFound = "輸入的騎師編號不存在\r",
    .RanchTransfer_Block = "對方戶口已經停用\r",
    .RanchTransfer_Full = "對方的牧場已滿\r",
    .RanchTransfer_Finish = "馬匹已經安全運到對方的牧場\r",
    .RanchTransfer_Born1Cannot = "種馬不能轉倉\r",
    .RanchTransfer_CoinChamp = "鑽石大獎賽馬匹不能轉倉\r",
    .RanchTransfer_FirstHorseCannot = "這匹是不能轉倉的競賽馬\r",
    .RanchTransfer_NotOpen =
        "{r}VIP {1} {d}不能轉馬到其他戶口\r\r"
        "請先提升VIP等級\r",
    .RanchTransfer_NotReceive = "對方是{r}VIP {1} {d}不能接收馬匹\r",
    .RanchTransfer_NotCombine =
        "{r}VIP {1} {d}不能使用馬匹合成功能\r\r"
        "請先提升VIP等級\r",

    .Sys_ConfirmLang =
        "確定選擇{b}繁體中文{d}?\r\r"
        "注意：選定後不能更改語言\r",
    .Sys_ConfirmInputName = "騎師名稱日後不能更改，確定使用?\r",
    .Sys_QuitGame = "退出遊戲?\r",
    .Sys_UpgradeNewVerion =
        "請更新到最新版本\r\r"
        "最新版本：{b}{1}{d}\r\r"
        "詳情可上Facebook專頁\r",
    .Sys_ServerMaintenance =
        "系統正在進行定期檢查，遊戲暫停開放\r\r"
        "重開時間：{b}{1}{d}\r\r"
        "詳情可上Facebook專頁\r",
    .Sys_SystemError =
        "系統資料出現問題\r\r"
        "請重新登入\r"
        "或使用{b}戶口還原{d}功能\r",
    .Sys_SystemError_Login =
        "系統資料出現問題\r\r"
        "請使用{b}戶口還原{d}或{b}本機重設{d}\r",
    .Sys_DataTransferError =
        "資料傳送失敗，請檢查網絡連線\r\r"
        "是否再試一次?\r",
    .Sys_GivenUp =
        "伺服器沒有回應\r\r"
        "遊戲須向伺服器查詢操作的結果\r"
        "請重新登入\r",
    .Sys_AccountErrorRelogin = "戶口資料出現問題，請重新登入\r",
    .Sys_RestartLogin = "新的一天開始了，請重新登入\r",

    .RanchMix_100Per = "馬匹不可以再合成，只可提升一粒星\r",
    .RanchMix_NotHorse = "牧場內沒有其他馬匹可以合成\r",
    .RanchMix_MixOneTime = "馬匹只可以合成一次\r",
    .RanchMix_5Horse = "最多選擇{b}5{d}匹馬合成\r",
    .RanchMix_SelectHorse = "最少選擇一匹馬合成\r",
    .RanchMix_Success = "馬匹合成完畢，馬匹獲強化{b}{1}%{d}\r",
    .RanchMix_6StarCannot = "六星馬不能合成\r",
    .RanchMix_ConfirmMix =
        "馬匹合成方法\r\r"
        "選擇牧場內最多五匹馬\r"
        "與{r}{1}{d}進行合成\r\r"
        "可以強化馬匹各項能力\r"
        "最多提升一粒星({b}100%{d})，每匹馬{b}只可以合成一次{d}\r"
        "所選的馬匹合成後將會消失\r",
    .RanchMix_CoinChamp = "鑽石大獎賽馬匹不能合成\r",

    .Login_UserNameTooLong =
        "騎師名稱輸入錯誤\r\r"
        "【中文】{r}2-5{d}個字\r"
        "【英文】{r}4-20{d}個字母\r",
    .Login_UserNameExists = "騎師名稱已經存在，請使用其他名稱\r",
    .Login_InviteCodeError = "招待碼輸入錯誤\r",
    .Login_InviteCodeNotExist = "沒有這個招待碼，請檢查是否輸入正確\r",
    .Login_InviteCodeUsed = "招待碼已被使用\r",
    .Login_InputInviteCode =
        "封測期間，必須輸入招待碼\r\r"
        "請到 Facebook 專頁內查詢\r",
    .Login_LangError = "語言選擇錯誤，請選擇登記戶口時使用的語言\r",
    .Login_MaxLogin = "每個裝置在一季內只可登入{b}{1}{d}個戶口\r",

    .HorseKing_RegisterAlready = "馬匹已經報名馬王爭霸戰\r",
    .HorseKing_RegisterSuccess =
        "馬匹成功報名\r\r"
        "可自由選擇二十場季度賽比賽\r",
    .HorseKing_ConfirmUnregister =
        "確定退出世界馬王爭霸戰?\r\r"
        "退出會將馬匹現時排名刪除\r",
    .HorseKing_CoinChamp = "鑽石大獎賽馬匹不能報名馬王爭霸戰\r",
    .HorseKing_TransferHorse = "轉倉馬匹不能報名馬王爭霸戰，VIP 2 或以上除外\r",
    .HorseKing_Chatroom = "恭喜馬匹【{1}】勝出世界馬王爭霸戰，騎師【{2}】",
    .HorseKing_Title =
        "恭喜您，世界馬王爭霸戰第{1}名。\r\r"
        "獎品已經存入禮物包內\r",

    .Item_LevelEnd = "裝備最高級別是五級，不能再升級\r",
    .Item_NoStock = "碎片不足，不能升級\r",
    .Item_UpgradeFinish = "裝備升級成功\r",
    .Item_ChangeColorFinish = "馬匹已經換上新裝備\r",
    .Item_CannotChangeColor = "裝備級別不足，不能使用這款顏色\r",
    .Item_Racing = "馬匹出賽中，暫停升級及更換裝備\r",

    .CoinChamp_Help =
        "鑽石大獎賽玩法\r\r"
        "-比賽獎品是鑽石\r"
        "-獎品多少視乎參賽人數\r"
        "-比賽採用晉級制，分初賽、準決賽及決賽\r"
        "-目標是在一季內取得最高分數\r"
        "-只可使用大會提供的八匹馬出賽\r"
        "-報名後，馬匹會運到牧場\r"
        "-馬匹完成所有賽事後會自動退役\r"
        "-大會馬匹只可參加鑽石大獎賽\r"
        "-三個階段都使用相同的八匹馬\r"
        "-部署時請留意馬匹的賽事壽命\r",
    .CoinChamp_ConfirmRegister = "確定報名鑽石大獎賽?\r",
    .CoinChamp_LittleRoom = "大會提供八匹馬，牧場只可容納{b}{1}{d}匹\r",
    .CoinChamp_Register1Win = "參加鑽石大獎賽馬房須勝出一場賽事\r",
    .CoinChamp_RegisterAlready = "已經報名鑽石大獎賽\r",
    .CoinChamp_RegisterAbort = "已經截止報名\r",
    .CoinChamp_RegisterSuccess =
        "成功報名\r\r"
        "比賽馬匹已經運到牧場內，開始先進行操練\r",
    .CoinChamp_HorsesRetired =
        "{1:您未能晉級鑽石大獎賽準決賽|您未能晉級鑽石大獎賽決賽|鑽石大獎賽決賽已經結束}\r\r"
        "大會馬匹已經退役\r",

    .Mail_DeleteAllReadMail = "永久刪除所有已讀郵件?\r",
    .Mail_ConfirmDelete = "確定刪除?\r",
    .Mail_NoReadMail = "沒有已讀郵件\r",
    .Mail_SendSuccess = "郵件已經寄出\r",
    .Mail_BoxFull = "對方的郵箱已滿\r",

    .Setting_Reset =
        "{r}本機重設{d}會刪除儲存在這部裝置的資料\r\r"
        "建議先記下騎師編號及密碼\r"
        "日後可以用來還原戶口所有資料\r"
        "確定本機重設?\r",
    .Setting_ConfirmReset = "確定本機重設?\r",
    .Setting_SelectReset = "是否進行本機重設?\r",
    .Setting_DeleteAllSuccess = "本機重設完成，可以重新開始遊戲\r",
    .Setting_ResetFailed = "本機無法儲存資料，重設失敗\r\r戶口仍然保留在本機\r",
    .Login_Unreadable =
        "無法讀取已儲存的登入資料\r\r檔案保留在\r{b}{1}{d}\r\r可按右上角的按鈕，以騎師編號及密碼還原戶口\r",
    .Login_CannotSave = "本機無法儲存資料，不能建立戶口\r\r請騰出儲存空間後再試\r",
    .Sys_SaveFailed = "本機無法儲存資料\r\r請在離開遊戲前騰出儲存空間\r否則可能遺失登入資料\r",
    .Setting_ChangeDisplayRestart = "新畫質會在重新登入後生效\r",

    .FriendZuva_SelectDelete = "請先選擇要刪除的朋友\r",
    .FriendZuva_InputUserID = "請輸入騎師編號\r",
    .FriendZuva_UserIDNotFound = "騎師編號不存在\r",
    .FriendZuva_UserIDAlreadyExists = "這位騎師已經是您的朋友\r",
    .FriendZuva_MaxFriend = "最多只可加{b}{1}{d}位朋友\r",

    .InviteCode_NotFound = "招待碼不存在\r",
    .InviteCode_Used = "招待碼已被使用\r",
    .InviteCode_UsedOneTime = "這項優惠每個戶口只可獲得一次\r",
    .InviteCode_Finish = "招待碼禮物已經存入戶口\r",

    .RacingResult_ReturnHorse = "馬匹{r}{1}{d}完成比賽\r",
    .RacingResult_RaceNoResult = "賽事進行中，暫時未有賽果\r",
    .RacingResult_HorseCancel =
        "馬匹未能入選這場賽事\r\r"
        "報名費、策騎費及行動點已經退回\r",
    .RacingResult_NoReplay = "賽事相隔太久，未能提供重溫\r",

    .Facebook_ShareSuccess = "Facebook分享成功\r",
    .Facebook_ShareFailure = "Facebook分享失敗\r",
    .Facebook_FacebookLoginFailure = "Facebook登記失敗\r",
    .Facebook_FacebookRecoverFailure = "Facebook登入失敗\r",

    .AdvView_Success = "裝備碎片已經儲入背包內\r",
    .DailyBonus_getGift = "歡迎您回來，獲得連續登入{b}{1}天{d}的獎賞\r",
    .DailyBonus_getGift_Horse =
        "歡迎您回來，獲得連續登入{1}天的獎賞\r\r"
        "恭喜首次連續登入7天\r"
        "送您一匹五星馬{b}{2}{d}\r"
        "馬匹已經運到牧場\r",
    .InputCode_notNull = "請輸入{1}\r",
    .InputCode_Invalid = "輸入內容含有不能使用的字元\r",
    .RaceResult_AddFriend = "邀請{b}{1}{d}成為朋友?\r",
    .Shop_FunctionNotAvailable = "這項功能還未開放\r",
    .InputName_InputEnglish = "只可輸入英文\r",
    .Comment_EnglishOnly = "評語只可輸入英文或數字\r",
    .Comment_TooLog = "評語太長，最長15個字\r",
    .CoinToNext10_PaySuccess = "開放10個Level \r",
    .SaveRecord_Success =
        "賽事紀錄及過程已經儲存\r\r"
        "可以在騎師資料內重溫\r",
    .SaveData_UpdateTimeNotMatch =
        "如果這場賽事的馬匹能力曾經更新\r"
        "早前儲存的賽果可能會有不同\r\r"
        "是否繼續觀看?\r",
    .SaveData_ConfirmDelete = "確定刪除這項賽事紀錄?\r",
    .Chat_NoRoom = "廂房暫停開放\r",
    .Chat_DeleteMsg = "刪除廂房內留言?\r",
    .UserChamp_Chatroom = "恭喜【{1}】勝出騎師季度大獎賽",
    .UserChamp_Title =
        "恭喜您，騎師季度大獎賽第{1}名。\r\r"
        "獎品已經存入禮物包內\r",
    .UserChamp_Title_RacGroup =
        "恭喜您，騎師季度大獎賽[{2}]第{1}名。\r\r"
        "獎品已經存入禮物包內\r",
    .UserG1Champ_Chatroom = "恭喜【{1}】勝出騎師GI皇者大獎賽",
    .UserG1Champ_Title =
        "恭喜您，騎師GI皇者大獎賽第{1}名。\r\r"
        "獎品已經存入禮物包內\r",
    .UserWorldChamp_Chatroom = "恭喜【{1}】勝出世界大獎賽",
    .UserWorldChamp_Title =
        "恭喜您，世界大獎賽第{1}名。\r\r"
        "獎品已經存入禮物包內\r",
    .HorseChamp_Chatroom = "恭喜馬匹【{1}】勝出競馬大獎賽，騎師【{2}】",
    .HorseChamp_Title =
        "恭喜您，競馬大獎賽第{1}名。\r\r"
        "獎品已經存入禮物包內\r",
    .HorseChamp_Title_RacGroup =
        "恭喜您，競馬大獎賽[{2}]第{1}名。\r\r"
        "獎品已經存入禮物包內\r",
    .UserBet_Chatroom = "恭喜【{1}】勝出投注彩金排行榜",
    .UserBet_Title =
        "恭喜您，投注彩金排行榜第{1}名。\r\r"
        "獎品已經存入禮物包內",
    .UserAccBet_Chatroom = "恭喜【{1}】勝出投注彩金累積排行榜",
    .UserAccBet_Title =
        "恭喜您，投注彩金累積排行榜第{1}名。\r\r"
        "獎品已經存入禮物包內",
    .CurBet_Title =
        "恭喜您，投注多寶大賽第{1}名。\r\r"
        "獎品已經存入禮物包內\r",
    .GroupChamp_Chatroom = "恭喜組織【{1}】勝出組織季度大獎賽",
    .GroupChamp_Title =
        "恭喜您，組織季度大獎賽[{2}]第{1}名。\r\r"
        "獎品已經存入禮物包內\r",
    .GroupChampG1_Chatroom = "恭喜組織【{1}】勝出組織GI皇者大獎賽",
    .GroupChampG1_Title =
        "恭喜您，組織GI皇者大獎賽第{1}名。\r\r"
        "獎品已經存入禮物包內\r",
    .UserTopTrainerCur_Chatroom = "恭喜【{1}】成為本季最佳騎師",
    .HorseTopHorseCur_Chatroom = "恭喜馬匹【{1}】成為本季馬王，騎師【{2}】",
    .GroupTopGroupCur_Chatroom = "恭喜【{1}】成為本季最佳組織",
    .GroupTopGroupCur_Title =
        "恭喜您，最佳組織GI季度賽第{1}名。\r\r"
        "獎品已經存入禮物包內\r",
    .ZuvaChamp_Chatroom = "恭喜騎師【{1}】勝出Zuva 計分賽",
    .ZuvaChamp_Title =
        "恭喜您，Zuva 計分賽第{1}名。\r\r"
        "獎品已經存入禮物包內\r",
    .ZuvaOnlineChamp_Chatroom = "恭喜騎師【{1}】勝出Zuva 連線電競大賽",
    .ZuvaOnlineChamp_Title =
        "恭喜您，Zuva 連線電競大賽第{1}名。\r\r"
        "獎品已經存入禮物包內\r",
    .UserG2Champ_Chatroom = "恭喜【{1}】勝出見習騎師GII大賽",
    .UserG2Champ_Title =
        "恭喜您，見習騎師GII大賽第{1}名。\r\r"
        "獎品已經存入禮物包內\r",
    .DailyOneHorse_Title =
        "今天已勝出五場賽事，送您一匹五星馬\r\r"
        "獎勵馬匹【{b}{1}{d}】\r\r"
        "明天繼續努力，加油\r",
    .GroupPaidCredits = "組織首領派給你{1}枚金幣\r",
    .GroupPaidCoin = "組織首領派給你{1}粒鑽石\r",
    .GroupMemberPayment_Coin = "【{1}】購買了{2}粒鑽石\r",
    .GroupMemberPayment_Credits = "【{1}】購買了{2}枚金幣\r",
    .BetWinnerPaidAll_Title = "恭喜馬主【{1}】勝出投注比賽",
    .BetWinnerPaidAll_Detail =
        "所有騎師派發{1}枚金幣\r\r"
        "今晚六時派出\r",
    .Race_Run = "賽程【{1}】將在{2}舉行\r",
    .Welcome_Email_Title = "歡迎進入【Kestrova】的世界\r",
    .Welcome_Email_Detail =
        "歡迎進入【Kestrova】的世界\r\r"
        "如有任何問題\r\r"
        "請到Facebook專頁瀏覽\r",
    .Welcome_InviteCode =
        "招待碼：{1}\r\r"
        "在馬房的禮物包內輸入即可獲得禮物\r",
    .BuyHorseRecord_Title =
        "恭喜您，購馬回贈鑽石比賽第{1}名\r\r"
        "{2>0?-鑽石{b}{2}{d}粒已經存入禮物包內\r}"
        "-獎勵馬匹會運到牧場\r",
    .BuyHorseEvent_Title = "經典馬王【{1}】登場，快去抽馬啦\r",
    .BuyHorseEvent_Detail =
        "{1>0?今次抽六星馬機率額外提升{b}{1}%{d}\r\r}"
        "經典馬王登場時間\r"
        "由{b}{2}{d}至{b}{3}{d}\r"
        "有機會出現以下經典馬王\r"
        "{4?-{b}{4}{d}{5: 【繁殖馬】| 【種馬】| 【競賽馬】}\r}"
        "{6?-{b}{6}{d}{7: 【繁殖馬】| 【種馬】| 【競賽馬】}\r}"
        "{8?-{b}{8}{d}{9: 【繁殖馬】| 【種馬】| 【競賽馬】}\r}"
        "{10?-{b}{10}{d}{11: 【繁殖馬】| 【種馬】| 【競賽馬】}\r}"
        "{12?-{b}{12}{d}{13: 【繁殖馬】| 【種馬】| 【競賽馬】}\r}"
        "詳情可上Facebook專頁\r",
};

}  // namespace TxtF
