// The simplified Chinese messages: the words of Hong Kong racing in simplified characters.
// tables.h explains how a text is written.
#include "text/tables.h"

namespace TxtF {

// Fills one MessageTable at compile time, so the texts are ready before any dynamic initialization
// runs, and an entry needing run-time work would not compile. Designators must follow the member
// order of MessageTable, so a new text goes where its field is declared. Numbered slots tie a text
// to its arguments by position, not by reading order: Record_WinCoinChamp_Pre shows {3}, the
// placing, before the amounts {1} and {2}. Renumbering a slot therefore changes which value
// appears. Optional lines keep their \r inside the braces, as in {2>0?...\r}, so a reward of 0
// leaves no blank line. Two entries hold Unset instead of words.
constinit const MessageTable Msg_SIMCHI{
    .Group_Create3GI = Unset,
    .Group_NameExists = "组织名称已经存在\r",
    .Group_Exists =
        "您已经加入其他组织\r\r"
        "建立新组织前，请先退出现时组织\r",
    .Group_CreateSuccess =
        "恭喜您，新组织成立了\r\r"
        "现在可以招收新成员\r",
    .Group_NameTooLong =
        "组织名称输入错误\r\r"
        "【中文】{r}2-5{d}个字\r"
        "【英文】{r}4-20{d}个字母\r",
    .Group_NotInviteMember = "组织暂时不招收新成员\r",
    .Group_MemberFull = "组织成员已满，上限{b}{1}{d}人\r",
    .Group_InviteMemberFull = "组织的申请名单已满\r",
    .Group_InviteAlready = "已经向这个组织递交申请\r",
    .Group_InviteSend = "申请已经送出，等待首领批准\r",
    .Group_QuitAlready = "您已经不是这个组织的成员\r",
    .Group_ChangeGroup = "您已经转到其他组织\r",
    .Group_ChangeInfoRight = "只有首领或副首领才可以更改组织资料\r",
    .Group_DeleteRight = "只有首领才可以踢走成员\r",
    .Group_DeleteRecordRight = "只有首领才可以删除纪录\r",
    .Group_ChangeInfoSuccess = "组织资料已经更改\r",
    .Group_LeaderAcceptNew = "只有首领才可以批准新成员加入\r",
    .Group_LeaderDeleteNew = "只有首领才可以删除申请\r",
    .Group_UserAddOtherGroup = "这位骑师刚刚加入了其他组织\r",
    .Group_RequestAcceptSuccess = "恭喜骑师{b}{1}{d}成为组织成员\r",
    .Group_UserinGroup = "骑师{b}{1}{d}已经是组织成员\r",
    .Group_LeaderQuitMember = "决定将骑师{b}{1}{d}踢出组织?\r",
    .Group_MemberQuitAlready = "骑师{b}{1}{d}已经退出组织\r",
    .Group_InputCreditsorCoin = "请输入金币或钻石数量\r",
    .Group_CreditsNotEnough =
        "组织金币不足够\r\r"
        "组织金币储存{b}{1}{d}枚\r",
    .Group_CoinNotEnough =
        "组织钻石不足够\r\r"
        "组织钻石储存{b}{1}{d}粒\r",
    .Group_PaidSuccess = "金币或钻石已经派发\r",
    .Group_LeaderQuitMemberSuccess = "骑师{b}{1}{d}已经被踢出组织\r",
    .Group_LeaderQuit =
        "确定解散组织?\r\r"
        "注意：解散后将不能取回组织的金币及钻石\r"
        "请先全部派发\r",
    .Group_MemberQuit = "确定退出组织?\r",
    .Group_LeaderQuitMemberFirst =
        "解散组织前，请先踢走所有成员\r\r"
        "退出组织前，请先转让首领\r",
    .Group_ConfirmChangeLeader = "将首领转给{b}{1}{d}?\r",
    .Group_ChangeLeaderToOther = "转让首领前，请先选择任何一名组织成员\r",
    .Group_ChangeLeaderRight = "没有权限转让首领\r",
    .Group_ChangeLeader3G1 = "组织首领需要胜出三场GI或以上\r",
    .Group_NewLeader = "组织新首领{b}{1}{d}\r",
    .Group_DeleteRecordG1 = "重设组织内{b}GI皇者大奖赛{d}纪录?\r\r",
    .Group_DeleteTotalRecord = "重设组织内{b}总成绩{d}纪录?\r",
    .Group_LeaderRegisterChampIn = "只有首领才可以设定【组织内战】\r",
    .Group_ChampPeriodStart = "所选季度已经开始，请选择较后的季度\r",
    .Group_ChampInAlready = "组织内战早前已经设定\r",
    .Group_ChampInHelp =
        "组织内战玩法\r\r"
        "-由首领选定举行内战的季度\r"
        "-内战开始后，所有成员会在同一场赛事作赛\r"
        " 如超过12名成员，会分为两组\r"
        "-以积分排名，名次越高，积分越多\r"
        "-除内战排名外，赛果不会计算在\r"
        " 其他成绩及各项大奖赛内\r"
        "-内战不设奖金\r"
        "-内战不包括国际赛\r",
    .Group_ChampFightCancel = "这场组织对抗赛已经取消\r",
    .Group_ChampFightUnanswered = "没有组织应战，组织对抗赛取消，\r金币及钻石已经退回组织\r",
    .Group_ChampFightForfeit = "对抗赛的对手组织已经解散，\r双方的金币及钻石全归组织所有\r",
    .Group_ChampFightRecordExpired = "这场组织对抗赛纪录已经过期删除\r",
    .Group_ChampFightSetAlready = "这一季已有组织对抗赛，请选择其他季度\r",
    .Group_ChampInSetAlready = "这一季已有组织内战，请选择其他季度\r",
    .Group_ChampFightRegister6Member = "对抗赛需要6名成员参加\r",
    .Group_ConfirmChampFight =
        "确定举行组织对抗赛?\r\r"
        "注意：确定后不能更改或取消\r",
    .Group_AcceptChampFight =
        "确定挑战【{b}{1}{d}】?\r\r"
        "注意：确定后不能更改或取消\r",
    .Group_LeaderRegisterChampFight = "只有首领才可以设定【组织对抗赛】\r",
    .Group_ChampFightAlready = "组织对抗赛早前已经设定\r",
    .Group_ChampFightCreditsNotEnough = "对抗赛最低比赛金币数量{b}1000{d}枚\r",
    .Group_ChampFightHelp =
        "组织对抗赛玩法\r\r"
        "-对抗赛是两个组织一对一的比赛\r"
        "-组织自订比赛时间、金币及钻石数量【摆擂台】\r"
        " 等待其他组织挑战，赢取对方的金币及钻石\r"
        "-每个组织预先选订6名成员出赛\r"
        " 比赛期间不能更换成员\r"
        "-12名参赛者于比赛该季会安排在同一组内作赛\r"
        "-该季赛事总积分最高的组织胜出\r"
        "-不论获选与否，成员该季只有国际赛有奖金\r",
    .Group_ChampPeriodStart1 = "对抗赛必须在一季前设定或挑战\r",
    .Group_AddRequestNoofG1 = "最少胜出{b}{1}{d}场GI，才可以加入组织\r",
    .Group_CreateGroupNotOpen =
        "{r}VIP {1} {d}不能开新组织\r\r"
        "请先提升VIP等级\r",
    .Group_Create3G1 = "建立新组织，骑师需要胜出{b}{1}{d}场GI或以上\r",

    .Register_Message1 = "排位表前30秒截止报名\r",
    .Register_Message2 =
        "马匹{r}{1}{d}已经报名出赛\r\r"
        "请于开跑前30秒在{r}【排位表】{d}等待出赛\r"
        "否则当作弃权\r",
    .Register_Message3 =
        "马房已有其他马匹报名这场赛事\r\r"
        "马匹{r}{1}{d}\r",
    .Register_Message4 =
        "马匹评分只有{b}{1}{d}分\r\r"
        "国际赛需要评分{b}115{d}分或以上\r",
    .Register_Message5 =
        "马匹评分只有{b}{1}{d}分\r\r"
        "GI赛事需要评分{b}105{d}分或以上\r",
    .Register_Message6 = "只限雌马报名\r",
    .Register_Message7 = "只限曾胜出一场或以上GI的马匹报名\r",
    .Register_Message8 = "只限曾胜出一场或以上赛事的马匹报名\r",
    .Register_Message9 = "只限曾胜出两场或以上赛事的马匹报名\r",
    .Register_Message10 = "只限四岁马匹报名\r",
    .Register_Message11 =
        "马匹一生只可在一个季度参加打吡系列\r"
        "这匹马曾经报名打吡系列赛事\r"
        "以后的季度不能再报名\r",
    .Register_Message12_1 = "马匹不适合报名 {1}米赛事",
    .Register_Message12_2 = "请先操练马匹的最佳路程",
    .Register_Message13_1 = "马匹非常疲倦",
    .Register_Message13_2 = "勉强出赛会严重影响马匹健康",
    .Register_Message13_3 = "放草-",
    .Register_Message13_4 = "燕麦-",
    .Register_Message14_1 = "马匹今场需要额外负磅",
    .Register_Message14_2 = "额外负磅会影响马匹表现",
    .Register_Message15 = "这场赛事的路程适合马匹",
    .Register_Message16 =
        "马匹操练不足，状态升到橙色箭咀才可出赛\r\r"
        "强烈建议喂饲{b}黑啤{d}\r"
        "速度及力量将会提升到100%\r",
    .Register_Message17 = "马匹超过十岁不能再出赛，必须退役\r",
    .Register_Message18 = "两岁马不能出赛，请先操练，三岁后才可出赛\r",
    .Register_Message19 = "钻石大奖赛马匹不能报名世界大奖赛\r",
    .Register_Message20 = "钻石大奖赛还未开始\r",
    .Register_Message21 = "钻石大奖赛马匹不能报名国际赛\r",
    .Register_Success =
        "马匹{r}{1}{d}成功报名\r\r"
        "请于开跑前30秒在{r}【排位表】{d}等待出赛\r"
        "否则当作弃权\r",
    .Register_RaceNotReady = "这场赛事还未接受报名{1}\r",
    .Register_HorseAddSpace =
        "牧场马匹数目超出VIP等级上限\r\r"
        "请提升VIP等级，饲养更多马匹\r",
    .Register_ShortCondition1 = "胜一场\r",
    .Register_ShortCondition2 = "胜两场\r",
    .Register_ShortCondition3 = "四岁/胜一场/今季第{1}场\r",
    .Register_ShortCondition4 = "四岁/胜一场\r",
    .Register_ShortCondition5 = "今季第{1}场\r",
    .Register_ShortCondition6 = "胜GI/今季第{1}场\r",
    .Register_ShortCondition7 = "胜GI\r",
    .Register_ShortCondition8 = "只限雌马\r",
    .Register_ShortCondition9 = "四岁/胜GI\r",
    .Register_Condition1 =
        "{b}出赛条件{d}\r"
        "马匹曾胜出一场或以上赛事\r",
    .Register_Condition2 =
        "{b}出赛条件{d}\r"
        "马匹曾胜出两场或以上赛事\r",
    .Register_Condition3 =
        "{b}出赛条件{d}\r"
        "1.马匹曾胜出一场或以上赛事\r"
        "2.限制四岁马匹参赛\r"
        "3.先胜出今季第{1}场赛事\r"
        "  {r}{2}{d}\r",
    .Register_Condition4 =
        "{b}出赛条件{d}\r"
        "1.马匹曾胜出一场或以上赛事\r"
        "2.限制四岁马匹参赛\r",
    .Register_Condition5 =
        "{b}出赛条件{d}\r"
        "先胜出今季第{1}场赛事\r"
        "  {r}{2}{d}\r",
    .Register_Condition6 =
        "{b}出赛条件{d}\r"
        "1.马匹曾胜出一场或以上GI\r"
        "2.先胜出今季第{1}场赛事\r"
        "  {r}{2}{d}\r",
    .Register_Condition7 =
        "{b}出赛条件{d}\r"
        "马匹曾胜出一场或以上GI\r",
    .Register_Condition8 =
        "{b}出赛条件{d}\r"
        "只限雌马参赛\r",
    .Register_Condition9 =
        "{b}出赛条件{d}\r"
        "1.马匹曾胜出一场或以上GI\r"
        "2.限制四岁马匹参赛\r",
    .Register_Notice = "马匹{1}准备出赛，快入马场帮马匹打气啦",

    .TrainTips2 = "马匹年纪已大，建议退役\r",
    .TrainTips3 = "马匹进行操练中\r",
    .TrainTips4 = "马匹正在进食\r",
    .TrainTips5 =
        "{b}【人参】{d}\r\r"
        "可多跑5场赛事\r",
    .TrainTips6 =
        "{b}【燕麦】{d}\r\r"
        "体力立即回复100%\r",
    .TrainTips7 =
        "{b}【黑啤】{d}\r\r"
        "速度及力量立即回复100%\r",
    .TrainTips8 =
        "{b}【玉米片】{d}\r\r"
        "出闸、转弯及脾气将会大幅提升\r",
    .TrainTips9 =
        "{b}【维他命】{d}\r\r"
        "将马匹调教到最佳的体重\r",
    .TrainTips10 = "速度及力量未达最佳状态",
    .TrainTips11 = "出闸、转弯及脾气有待提升",
    .TrainTips12 = "段速未达目标，需要加强操练",
    .TrainTips13 = "马匹非常疲倦，请先回复体力再操练",
    .TrainTips14 = "马匹非常疲倦，请先回复体力再操练",
    .TrainTips15 = "体重未达标准，可用较好的饲料调节",
    .TrainTips16 = "马匹非常疲倦，请先回复体力再操练",
    .TrainTips17 = "马匹非常疲倦，请先回复体力再操练",
    .TrainTips18 = "体重未达标准，可用较好的饲料调节",
    .TrainTips19 = "速度及力量未达最佳状态",
    .TrainTips20 = "出闸、转弯及脾气需要加强操练",
    .TrainTips21 = "建议报名出赛\r",
    .TrainTips22 = "马匹已经报名出赛\r",
    .TrainTips23 = "马匹准备出赛\r",
    .TrainTips2_Short = "马匹年纪已大，建议退役",
    .TrainTips3_Short = "操练中",
    .TrainTips4_Short = "进食中",
    .TrainTips10_Short = "建议【啤酒】或【黑啤】",
    .TrainTips11_Short = "建议【薄荷糖】或【玉米片】",
    .TrainTips13_Short = "建议【特大萝卜】或【燕麦】",
    .TrainTips14_Short = "建议【金山麦】或【燕麦】",
    .TrainTips15_Short = "建议【蜂蜜】或【维他命】",
    .TrainTips16_Short = "建议【红萝卜】或【燕麦】",
    .TrainTips17_Short = "建议【红萝卜】或【燕麦】",
    .TrainTips18_Short = "建议【红萝卜】或【维他命】",
    .TrainTips19_Short = "建议【拍跳】或【黑啤】",
    .TrainTips20_Short = "建议【试闸】或【玉米片】",
    .TrainTips21_Short = "状态大勇，建议报名出赛",
    .TrainTips_RMPos =
        "脚质是各种马匹能力中最重要的\r"
        "马匹进入全熟期才能显示脚质能力\r\r"
        "提升脚质有以下方法\r"
        "{b}{food10},{food11}{d}-有机会改善脚质\r"
        "{b}{food15}{d}-很大机会提升脚质\r",

    .User_AccountBlock = "户口资料出现问题，请联络客户服务\r",
    .User_AccountLoginOtherDevice =
        "户口已在其他装置登入，请重新登入\r\r"
        "注意：户口不能同时在多台装置内登录\r",
    .User_NameToLong = "名称最多五个中文字\r",
    .User_AccountNotFound =
        "户口不存在\r\r"
        "需要本机重设?\r",
    .User_NoCredits = "金币不足，户口只有{b}{1}{d}枚金币\r",
    .User_NoCoin = "钻石不足，户口只有{b}{1}{d}粒钻石\r",
    .User_NoJockeyCoupon = "没有{b}骑师邀请卡{d}\r",
    .User_NoSpecialPoint = "特别点数不足\r",
    .User_NoActionPoint =
        "没有足够行动点，这场赛事使用行动点为{b}{1}{d}点\r"
        "户口行动点为{b}{2}{d}点\r\r"
        "每场季度赛事完毕后会增加一点\r"
        "或可使用{b}5{d}粒钻石增加{b}60{d}点\r",
    .User_IDError =
        "骑师编号长度是{b}9{d}位数目字\r\r"
        "编号在骑师资料内显示\r",
    .User_InputTransferUser = "请输入对方的骑师编号，不是自己的编号\r",
    .User_AddActionPoint = "行动点加{b}{1}{d}点\r",
    .User_ChangeShirt = "是否更换彩衣?\r",
    .User_ChangeShirtFinish = "彩衣已经更换\r",
    .User_CoinToItemSuccess = "购买成功。{b}【{1}】{d}储存数量是{2}\r",
    .User_SetPassword =
        "请先设定游戏密码\r\r"
        "密码用途：\r"
        "  1. 户口转移到其他装置\r"
        "  2. 户口还原\r",
    .User_OldPasswordNotMatch = "现时密码不正确，请再输入\r",
    .User_InputPasswordError =
        "密码输入错误\r\r"
        "必须由8-10个英文或数字组成\r",
    .User_PasswordNotMatch = "密码不符，请再输入\r",
    .User_ChangePasswordSuccess = "密码储存成功\r",
    .User_UserIDNotFound = "骑师编号不存在\r",
    .User_FacebookIDNotFound = "这个Facebook帐号没有连结任何游戏户口\r",
    .User_FacebookLoginRegister =
        "将Facebook帐号连结到游戏户口?\r\r"
        "1. 户口可以转移到其他装置\r"
        "2. 户口遗失可以还原\r",
    .User_FacebookLoginUnRegister = "确定解除Facebook帐号连结?\r",
    .User_FacebookLoginRegisterSuccess = "成功连结Facebook帐号\r",
    .User_FacebookLoginUnRegisterSuccess = "已经解除Facebook帐号连结\r",
    .User_FacebookLoginRegisterError1 = "Facebook帐号早前已经连结\r",
    .User_FacebookLoginRegisterError2 =
        "这个Facebook帐号已被使用\r\r"
        "请选择其他Facebook帐号\r\r"
        "每个Facebook帐号只可连结一个游戏户口\r",
    .User_ChangePasswordNotOpen =
        "{r}VIP {1} {d}不能输入户口密码\r\r"
        "请先提升VIP等级\r",
    .User_ChangeShirtNotOpen =
        "{r}VIP {1} {d}不能更换彩衣\r\r"
        "请先提升VIP等级\r",

    .Breed_NotFound = "找不到血统资料\r",
    .Breed_ConfirmHorseToBorn =
        "种马{r}{1}{d}运送去{b}配种牧场?{d}\r\r"
        "注意：运送{b}配种牧场{d}后将不能返回牧场\r",
    .Breed_DirectBorn = "只有种马才可以直接配种\r",
    .Breed_ToBornFinish = "马匹已经运到配种牧场\r",
    .Breed_HorseToBornOnly = "只有配种马才可以进行配种\r",
    .Breed_Win1G1ToRecover = "最少胜出1场GI，才可以成为回复马\r",
    .Breed_ConfirmRetire =
        "确定马匹{r}{1}{d}离开配种牧场?\r\r"
        "注意：退役后将不能还原\r",
    .Breed_NoRecoverHorse =
        "配种马房内没有{b}回复马{d}\r\r"
        "胜出一场GI的竞赛马\r"
        "退役后会成为{b}回复马{d}\r",
    .Breed_Born5Horse = "{b}繁殖马{d}一生最多只可以配五匹马\r",
    .Breed_RecoverMethod =
        "回复{b}种马{d}或{b}繁殖马{d}配种值\r\r"
        "选择配种牧场内最多五匹回复马\r"
        "回复到{r}{1}{d}马匹内\r"
        "所选的回复马使用后将会全部消失\r\r"
        "配种值达到100%，便可以进行配种\r"
        " -胜出任何GI系列赛事加50%\r"
        " -胜出一场国际赛加40%\r"
        " -胜出一场GI加20%\r",
    .Breed_5Horse = "最多选择{b}5{d}匹回复马\r",
    .Breed_SpaceFull = "配种牧场马房最多只能增加到{b}1000{d}间\r",
    .Breed_AddSpaceFinish = "配种牧场马房加建完成，现时可养{b}{1}{d}匹马\r",
    .Breed_BornHorseOnly = "只有种马及繁殖马才可以回复配种值\r",
    .Breed_100Per = "马匹配种值100%，不需要回复\r",
    .Breed_AtLeastoneRecoverHorse = "最少选择一匹回复马\r",
    .Breed_ConfirmCoinToRecover = "确定回复马匹配种值?\r",
    .Breed_AtLeastFMHorse = "需要100%配种值的{b}种马{d}及{b}繁殖马{d}各一匹\r",
    .Breed_FatherNot100 = "父系配种值不足100%\r",
    .Breed_MotherNot100 = "母系配种值不足100%\r",
    .Breed_MotherBorn5 = "雌马一生只可以配种5次\r",
    .Breed_BornFinish =
        "小马出生，已在牧场内饲养三年\r\r"
        "现在运送到比赛马房，开始进行操练\r",
    .Breed_CoinChamp = "钻石大奖赛马匹不能成为配种马或回复马\r",
    .Breed_ComingSoon = "配种功能快将开放\r",
    .Breed_FullAddSpace =
        "配种牧场已满，{r}VIP {1} {d}最多养{b}{2}{d}匹马\r\r"
        "请提升VIP等级，饲养更多马匹\r",
    .Breed_MakeRoom = "可将配种牧场的马匹退役，腾出空位\r",

    .ZuvaRace_NoReplayRecord = "没有赛事可以重温\r",
    .ZuvaRace_LevelClose = "{b}Level {1}{d} 快将开放\r",
    .ZuvaRace_ConfirmRaceQuit = "确定放弃赛事?\r",
    .ZuvaRace_ConfirmCardQuit =
        "确定放弃赛事?\r\r"
        "注意：已使用的心心不会退回\r",
    .ZuvaRace_ConfirmYoutube =
        "观看赛事视频，将会使用数据流量\r\r"
        "确定观看?\r",
    .ZuvaRace_Pause = "赛事暂停\r",
    .ZuvaRace_ZuvaChampEnd = "Zuva 计分赛已经完毕，请等待下次比赛\r",
    .ZuvaRace_HorseRetire = "马匹已跑满Zuva赛事场数，不能再参加\r",
    .ZuvaRace_DistanceNotMatch =
        "马匹路程不合适\r"
        "确定报名出赛?\r",
    .ZuvaRace_OnlineChangeRaceInfo = "正在准备转换下一场赛事\r",
    .ZuvaRace_ZuvaOnlineChampReady = "连线赛事准备中\r",
    .ZuvaRace_ZuvaOnlineLevel5 = "完成 Level{b} 3 {d}赛事，才可以参加连线对战\r",
    .ZuvaRace_OnlineServerFull =
        "连线对战人数太多，马场已经爆满\r\r"
        "请稍后再试\r",
    .ZuvaRace_ZuvaOnlineRegisterFalse = "报名失败，请再试一次\r",
    .ZuvaRace_ZuvaOnlineRegisterAlready = "您已经报名另一场赛事，立即出跑道?\r",
    .ZuvaRace_RaceSchChange = "报名太迟，赛事已经转换\r",
    .ZuvaRace_OnlineRaceStart = "赛事已经开始\r",
    .ZuvaRace_OnlineRaceFinish = "赛事已经完毕\r",
    .ZuvaRace_OnlineResultMissed =
        "线上赛事已经完毕，但未能收到赛果\r\r"
        "请重新登入\r",
    .ZuvaRace_OnlineRaceConnectFalse = "连线失败，是否继续等候?\r",
    .ZuvaRace_OnlineConnectError = "连线中断，赛事已经停止，请检查网络\r",
    .ZuvaRace_RanchLevel3 =
        "完成 Level{b} 3 {d}赛事，才开放以下功能\r\r"
        "-牧场、马房系统\r"
        "-季度赛事、连线竞技及多项大奖赛\r"
        "-组织及朋友系统\r",

    .SchMessage_Event_Title1 = "【1.季度大奖赛】将于今天{1}举行\r",
    .SchMessage_Event_Title2 = "【2.GI皇者大奖赛】将于今天{1}举行\r",
    .SchMessage_Event_Title3 = "【3.世界大奖赛】将于今天{1}举行\r",
    .SchMessage_Event_Title4 = "【4.竞马大奖赛】将于今天{1}举行\r",
    .SchMessage_Event_Title5 = "【5.组织GI皇者大奖赛】将于今天{1}举行\r",
    .SchMessage_Event_Title6 = "【6.组织季度大奖赛】将于今天{1}举行\r",
    .SchMessage_Event_Title7 = "【7.投注彩金排行榜】将于今天{1}举行\r",
    .SchMessage_Event_Title8 = "【8.投注彩金累积排行榜】将于今天{1}举行\r",
    .SchMessage_Event_Title9 = "【9.世界马王争霸战】将于今天{1}举行\r",
    .SchMessage_Event_Title10 = "【10.最佳骑师GI季度赛】将于今天{1}举行\r",
    .SchMessage_Event_Title_Next10 = "下次【10.最佳骑师GI季度赛】将于{1}举行\r",
    .SchMessage_Event_Title11 = "【11.马王GI季度赛】将于今天{1}举行\r",
    .SchMessage_Event_Title_Next11 = "下次【11.马王GI季度赛】将于{1}举行\r",
    .SchMessage_Event_Title12 = "【12.最佳组织GI季度赛】将于今天{1}举行\r",
    .SchMessage_Event_Title_Next12 = "下次【12.最佳组织GI季度赛】将于{1}举行\r",
    .SchMessage_Event_Title13 = "下次【13.Zuva 计分赛】将于{1}举行\r",
    .SchMessage_Event_Title14 = "下次【14.Zuva 连线电竞大赛】将于{1}举行\r",
    .SchMessage_Event_Title15 = "下次【15.见习骑师GII大赛】将于{1}举行\r",
    .SchMessage_Event_Title_Horse =
        "胜出可获得以下马匹\r"
        "{1?-{b}{1}{d} 【{2}星】\r}"
        "{3?-{b}{3}{d} 【{4}星】\r}"
        "{5?-{b}{5}{d} 【{6}星】\r}"
        "{7?-{b}{7}{d} 【{8}星】\r}"
        "{9?-{b}{9}{d} 【{10}星】\r}",

    .Horse_Full =
        "比赛马房已经满了\r\r"
        "最多养{b}{1}{d}匹\r",
    .Horse_AddSpaceFinish = "现时比赛马房可养{b}{1}{d}匹马\r",
    .Horse_SystemError = "系统资料出现问题，请再试一次\r",
    .Horse_HorseNotFound =
        "马匹不在比赛马房内\r\r"
        "系统资料出现问题，请重新登入\r",
    .Horse_HorseRetired =
        "马匹已经退役\r\r"
        "系统资料出现问题，请重新登入\r",
    .Horse_ConfirmRetire =
        "是否将马匹{r}{1}{d}退役?\r\r"
        "{b}注意：马匹将会消失，不会成为回复马{d}\r",
    .Horse_SpaceFull = "比赛马房最多只能增加到{b}20{d}间\r",
    .Horse_None_Short = "这里暂时没有马匹",
    .Horse_RetireRegistered =
        "马匹{r}{1}{d}已经报名出赛\r\r"
        "完成赛事后才可以退役\r",
    .Horse_AlreadyTraining =
        "马匹{r}{1}{d}已经进行操练或进食\r\r"
        "每场赛事只可进行一次操练或进食\r"
        "请等待今场赛事完结\r",
    .Horse_RacingNow =
        "马匹{r}{1}{d}出赛中\r\r"
        "赛事完毕后才可以操练或进食\r",
    .Horse_PrepareRacing =
        "马匹{r}{1}{d}准备出赛\r\r"
        "暂停操练及进食\r",
    .Horse_SpecialItemExpired = "这项操练或食物已经过期\r",
    .Horse_SpecialItemNoStock = "{b}{1}{d}没有储货\r",
    .Horse_Food1EatOne = "每马匹只可食一次人参\r",
    .Horse_ConfirmToBreed =
        "是否将马匹{r}{1}{d}进行配种?\r\r"
        "马匹将会成为{b}繁殖马{d}，不能再出赛\r\r"
        "现时配种值{b}{2}%{d}，达到100%才可以配种\r",
    .Horse_ConfirmToRecoverHorse =
        "是否将马匹{r}{1}{d}退役?\r\r"
        "马匹将会成为{b}回复马{d}，帮助种马回复配种能力\r",
    .Horse_ConfirmChampInDelete = "确定取消组织内战?\r",
    .Horse_FullAddSpace =
        "比赛马房已经满，{r}VIP {1} {d}最多养{b}{2}{d}匹马\r\r"
        "请提升VIP等级，饲养更多马匹\r",
    .Horse_MakeRoom =
        "可将马匹退役，腾出空位，\r"
        "或将繁殖马、GI冠军马运往配种牧场\r",

    .Bet_NotStart = "还未开始接受投注\r",
    .Bet_Stop = "截止投注\r",
    .Bet_StopCancelTempBet = "截止投注，未接纳的投注已取消并退回金币\r",
    .Bet_CreditsNotEnough = "金币不足，可以到商店购买\r",
    .Bet_CreditsNotEnoughNewUser =
        "新户口必须一小时后才可以投注\r\r"
        "投注功能开放:{b}{1}{d}分钟后\r",
    .Bet_CancelBet = "投注还未完成，取消未接纳的投注?\r",
    .Bet_PayReady = "赛事完毕，正在核对投注\r",
    .Bet_PayNotConfirm = "派彩还未公布\r",
    .Bet_Already = "已经派彩，金币已存入户口\r",
    .Bet_RaceCacnel = "赛事取消，投注的金币已经退回\r",
    .Bet_NotWinPay = "彩票没有中奖\r",
    .Bet_NeverConfirmed = "彩票没有中奖，有投注未获确认\r请重新登入以更新金币\r",
    .Bet_InDoubt = "投注可能已被接纳\r请按{b}【确定投注】{d}查询，不会重复扣款\r",
    .Bet_LeaveInDoubt = "投注可能已被接纳\r请按{b}【确定投注】{d}查询，不会重复扣款\r\r仍要离开吗?\r",
    .Bet_NeverTaken = "投注未被接纳，没有扣除金币\r",
    .Bet_Last30Sec = "最后30秒，请尽快确定投注\r",
    .Bet_TClose = "这场赛事不设三重彩\r",
    .Bet_BetOver =
        "每项投注不能超过{b}{1}{d}注\r\r"
        "VIP1-最高每注{b}60{d}注\r"
        "VIP2以上-最高每注{b}99{d}注\r",
    .Bet_NoBetPayInfo = "赛事相隔太久，投注资料已经删除\r",
    .Bet_Success =
        "投注已经接纳\r\r"
        "注意：赔率是以投注额计算\r\r"
        "以系统最后计算出来的赔率为准\r",

    .Ranch_Full =
        "牧场马房已经满了，马房最多养{b}{1}{d}匹马\r\r"
        "马房不能再加建，最多1000间\r\r",
    .Ranch_AddSpaceFinish =
        "牧场马房加建完成，现时可养{b}{1}{d}匹马\r\r"
        "需要再加建马房吗?\r",
    .Ranch_SystemError = "系统资料出现问题，请再试一次\r",
    .Ranch_HorseNotFound =
        "马匹不在牧场内\r\r"
        "系统资料出现问题，请重新登入\r",
    .Ranch_HorseRetired =
        "马匹已经退役\r\r"
        "系统资料出现问题，请重新登入\r",
    .Ranch_HorseBid = "马匹拍卖中，拍卖完结后会返回牧场\r",
    .Ranch_ConfirmRetire =
        "是否将马匹{r}{1}{d}退役?\r\r"
        "注意：退役后将不能还原\r",
    .Ranch_HorseToRace = "马匹早前已经运到比赛马房\r",
    .Ranch_HorseCombine = "马匹已经用作合成\r",
    .Ranch_ConfirmHorseToRace =
        "是否将马匹{r}{1}{d}运往比赛?\r\r"
        "注意：运往比赛后将不能返回牧场\r",
    .Ranch_SpaceFull = "牧场马房最多只能增加到{b}1000{d}间\r",
    .Ranch_HorseToRaceFinish = "马匹已经安全运到比赛马房\r",
    .Ranch_ChineseHorseNameInvalid = "马匹名称输入错误，【中文】{r}2-4{d}个字\r",
    .Ranch_EnglishHorseNameInvalid = "马匹名称输入错误，【英文】{r}4-20{d}个字母\r",
    .Ranch_FullAddSpace =
        "牧场已满，{r}VIP {1} {d} 最多养{b}{2}{d}匹马\r\r"
        "请提升VIP等级，饲养更多马匹\r",
    .Ranch_RoomLeft =
        "牧场只可再养{b}{1}{d}匹马\r\r"
        "请提升VIP等级，饲养更多马匹\r",
    .Ranch_MakeRoom =
        "可将牧场马匹运往比赛马房、合成或退役，\r"
        "腾出空位\r",
    .Ranch_BuyHorseRecordEvents =
        "购马回赠钻石比赛\r\r"
        "-比赛与购马活动同期举行\r"
        "-每次购入1匹或10匹马(包括看广告)可得指定分数\r"
        "-VIP等级越高，分数越高，详情可上Facebook专页\r"
        "-以分数排名，前列名次各有不同的钻石回赠率\r"
        "-活动结束后派发钻石\r\r"
        "排行榜按右方{b}闪烁按钮{d}\r",

    .NewUser_Intro =
        "{b}{1}{d}，您好：\r\r"
        "欢迎来到Kestrova\r\r"
        "我是您的私人秘书\r\r"
        "现在先带您到牧场参观\r",
    .NewUser_GetHorse =
        "三匹新的纯种马已经运到牧场，请您签收\r\r"
        "请按右方闪烁按钮\r",
    .NewUser_SeeHorse =
        "先来看看您的新马\r\r"
        "星级：星星越多，马匹质素越高\r"
        "路程：马匹适合出赛的路程范围\r\r"
        "了解马匹后，便可以运到比赛马房\r"
        "请选择其中一匹马\r"
        "然后按右方闪烁按钮\r",
    .NewUser_MoveHorse =
        "马匹即将展开竞赛生涯，运到比赛马房出赛\r\r"
        "然后便开始操练\r",
    .NewUser_MoveHorseAgain =
        "马匹已经运到\r\r"
        "一共需要运送三匹马到比赛马房\r"
        "请选择多{b}{1}{d}匹马\r"
        "然后再按右方闪烁按钮\r",
    .NewUser_GotoStable =
        "所有马匹已经运到\r\r"
        "现在带您到比赛马房，讲解怎样操练马匹\r",
    .NewUser_StableIntro =
        "先为您介绍马房设施\r\r"
        "右方按钮分别是马匹资料、操练及进食、装备\r\r"
        "请依照{b}【推荐】{d}进行训练\r"
        "现在请按{b}【{food7}】{d}\r",
    .NewUser_JockeyIntro =
        "练马师很满意马匹的进度\r\r"
        "现在带您到骑术学校参观\r",
    .NewUser_JockeyIntro2 =
        "Kestrova是与全球玩家连线对战的赛马游戏\r\r"
        "要成为世界级骑师，策骑技术不可或缺\r\r"
        "我们为您准备了基本策骑课程\r\r"
        "请选择{b} Level 1{d}\r",
    .NewUser_ZuvaRaceCardInfo =
        "{b}Level 1 {d}策骑任何一匹马胜出便可过关\r\r"
        "12匹参战马，红色是您选择出赛马匹\r"
        "可以先查看每匹马的资料\r"
        "准备好后，请按右方闪烁按钮开始\r",
    .NewUser_RaceLost =
        "您的骑功已经胜过不少见习骑师\r\r"
        "再挑战一次{b} Level 1{d}\r",
    .NewUser_Finish1 =
        "恭喜您通过{b}Level 1 {d}\r\r"
        "看{b}Level 1 {d}完成时间，是国际骑师水准\r",
    .NewUser_Finish2 =
        "建议完成最少十个Level，再挑战全球连线对战\r\r"
        "每个Level都有纪录时间，可参考其他骑师的骑法\r\r"
        "祝您早日成为世界顶级骑师\r",
    .NewUser_Finish3 =
        "游戏还有很多玩法等待您发掘\r\r"
        "例如连线对战、组织及各项大奖赛\r\r"
        "按{b}红色小屋{d}便可返回马房\r",
    .NewUser_BuyHorse =
        "{b}{1}{d}，来购入您的第一批马匹吧\r\r"
        "请选择{b}购入十匹{d}\r",
    .NewUser_BuyTenSuccess =
        "恭喜您购入十匹新马\r\r"
        "现在到牧场看看吧\r",
    .NewUser_LastTips =
        "您已经掌握基本玩法\r\r"
        "好好操练马匹，报名出赛\r"
        "亲自策骑争取胜利吧\r",
    .NewUser_RaceCardInfo =
        "这里是【排位表】\r\r"
        "可以查看今场所有参战马\r"
        "以及每匹马的往绩\r\r"
        "请在开跑前投注\r",

    .RaceCard_RaceCancel =
        "这场赛事已经取消\r\r"
        "所有报名马匹的报名费、策骑费及行动点已经退回\r",
    .RaceCard_2DayReplay = "只可重温两天内赛事\r",
    .RaceCard_NotReady = "排位表准备中，赛事快将开始\r",
    .RaceCard_NotStart = "这场赛事还未开始\r",
    .RaceCard_RaceStart = "策骑指示需要在开跑前15秒提交\r",
    .RaceCard_NoHorseRegister = "没有马匹出赛\r",
    .RaceCard_JockeyGuideSuccess = "策骑指示已经提交\r",
    .RaceCard_BackMessage =
        "请于开跑前30秒返回【排位表】等待出赛\r\r"
        "否则当作弃权\r\r"
        "仍要离开吗?\r",
    .RaceCard_EasyControlBox =
        "选择【简易操控】模式\r"
        "- 容易保持马匹速度在绿色范围内\r"
        "- 打鞭提示\r",
    .RaceCard_ChangeRMRaceNoReady = "赛事准备中\r",
    .RaceCard_ChangeRMRaceFinish = "赛事即将开始，不能再改变跑法\r",
    .RaceCard_ChangeRMVIP = "改变跑法需要{b} VIP {1}{d} 或以上\r",
    .RaceCard_ChangeRMSuccess = "马匹跑法已经改变\r",
    .RaceCard_WorldRaceSpecialHorse = Unset,

    .Friend_IDNotFound = "骑师编号不存在\r",
    .Friend_Full = "不能再加朋友，最多{1}名\r",
    .Friend_UserFull = "对方的朋友名单已满\r",
    .Friend_AlreadyFriend = "{b}{1}{d}已经成为朋友\r",
    .Friend_AlreadyAdd =
        "曾经向{b}{1}{d}发出邀请了\r\r"
        "不需要重复邀请，等待对方确认\r",
    .Friend_AlreadyAdd2 =
        "曾经向对方发出邀请了\r\r"
        "不需要重复邀请，等待对方确认\r",
    .Friend_IDError = "骑师编号输入错误\r",
    .Friend_RequestSuccess =
        "成功向{b}{1}{d}发出交友邀请\r\r"
        "等待对方确认\r",
    .Friend_Delete = "确定删除朋友{b}{1}{d}?\r",
    .Friend_RequestDelete = "确定删除朋友{b}{1}{d}的邀请?\r",
    .Friend_AddFriendBonus = "邀请十位朋友可获得{b}{1}{d}粒钻石\r",
    .Friend_FriendBonusSuccess = "成功邀请十位朋友，获得{b}{1}{d}粒钻石\r",

    .Record_JockeyHint =
        "马匹策骑技巧，可参考各场纪录时间\r\r"
        "出闸控制─控制上下箭咀成一直线\r"
        "        分开越远，出闸越慢\r\r"
        "步速控制─留意顶级骑师的蓝色速度棒位置\r"
        "        路程及跑法都有不同步速控制技巧\r\r"
        "打鞭控制─慢慢掌握打鞭节奏\r"
        "        打鞭太快马匹体力会急速下降\r",
    .Record_TopTrainer_Title1 =
        "恭喜您，成为本季最佳骑师\r\r"
        "最佳骑师奖励\r"
        "{1>0?-金币{b}{1}{d}枚\r}"
        "{2>0?-钻石{b}{2}{d}粒\r}",
    .Record_TopTrainer_Title2 =
        "恭喜您，成为本季骑师亚军\r\r"
        "骑师亚军奖励\r"
        "{1>0?-金币{b}{1}{d}枚\r}"
        "{2>0?-钻石{b}{2}{d}粒\r}",
    .Record_TopTrainer_Title3 =
        "恭喜您，成为本季骑师季军\r\r"
        "骑师季军奖励\r"
        "{1>0?-金币{b}{1}{d}枚\r}"
        "{2>0?-钻石{b}{2}{d}粒\r}",
    .Record_TopHorse_Title1 =
        "恭喜您，马匹成为本季马王\r\r"
        "马王奖励\r"
        "{1>0?-金币{b}{1}{d}枚\r}"
        "{2>0?-钻石{b}{2}{d}粒\r}",
    .Record_TopHorse_Title2 =
        "恭喜您，马匹成为本季马王亚军\r\r"
        "马王亚军奖励\r"
        "{1>0?-金币{b}{1}{d}枚\r}"
        "{2>0?-钻石{b}{2}{d}粒\r}",
    .Record_TopHorse_Title3 =
        "恭喜您，马匹成为本季马王季军\r\r"
        "马王季军奖励\r"
        "{1>0?-金币{b}{1}枚{d}\r}"
        "{2>0?-钻石{b}{2}粒{d}\r}",
    .Record_TopTrainer_Title_Special =
        "恭喜您，最佳骑师GI季度赛第{1}名。\r\r"
        "奖品已经存入礼物包内\r",
    .Record_TopHorse_Title_Special =
        "恭喜您，马王GI季度赛第{1}名。\r\r"
        "奖品已经存入礼物包内\r",
    .Record_WinCoinChamp_Pre =
        "恭喜您，钻石大奖赛初赛第{3}名\r\r"
        "奖励\r"
        "-金币{b}{1}{d}枚\r"
        "-钻石{b}{2}{d}粒\r",
    .Record_WinCoinChamp_Sem =
        "恭喜您，钻石大奖赛准决赛第{3}名\r\r"
        "奖励\r"
        "-金币{b}{1}{d}枚\r"
        "-钻石{b}{2}{d}粒\r",
    .Record_WinCoinChamp_Final =
        "恭喜您，钻石大奖赛决赛第{3}名\r\r"
        "奖励\r"
        "-金币{b}{1}{d}枚\r"
        "-钻石{b}{2}{d}粒\r",

    .Gift_Expired = "礼物已经过期取消\r",
    .Gift_Get = "礼物已经领取\r",
    .Gift_Credits = "金币增加{b}{1}{d}枚\r",
    .Gift_Coin = "钻石增加{b}{1}{d}个\r",
    .Gift_ActionPoint = "行动点增加{b}{1}{d}\r",
    .Gift_ActionPointError =
        "行动点最多为{b}{1}{d}点\r\r"
        "请先使用行动点，再领取这份礼物\r",
    .Gift_Food = "{b}{1}{d}增加{b}{2}{d}个\r",
    .Gift_HorseItem = "{b}{1}{d}增加{b}{2}{d}块\r",
    .Gift_JockeyCoupon = "骑师邀请卡增加{b}{1}{d}张\r",
    .Gift_CreditsError =
        "储存金币数量超出VIP上限\r\r"
        "请先提升VIP等级\r",
    .Gift_CoinError =
        "储存钻石数量超出VIP上限\r\r"
        "请先提升VIP等级\r",

    .RanchTransfer_UserNotFound = "输入的骑师编号不存在\r",
    .RanchTransfer_Block = "对方户口已经停用\r",
    .RanchTransfer_Full = "对方的牧场已满\r",
    .RanchTransfer_Finish = "马匹已经安全运到对方的牧场\r",
    .RanchTransfer_Born1Cannot = "种马不能转仓\r",
    .RanchTransfer_CoinChamp = "钻石大奖赛马匹不能转仓\r",
    .RanchTransfer_FirstHorseCannot = "这匹是不能转仓的竞赛马\r",
    .RanchTransfer_NotOpen =
        "{r}VIP {1} {d}不能转马到其他户口\r\r"
        "请先提升VIP等级\r",
    .RanchTransfer_NotReceive = "对方是{r}VIP {1} {d}不能接收马匹\r",
    .RanchTransfer_NotCombine =
        "{r}VIP {1} {d}不能使用马匹合成功能\r\r"
        "请先提升VIP等级\r",

    .Sys_ConfirmLang =
        "确定选择{b}简体中文{d}?\r\r"
        "注意：选定后不能更改语言\r",
    .Sys_ConfirmInputName = "骑师名称日后不能更改，确定使用?\r",
    .Sys_QuitGame = "退出游戏?\r",
    .Sys_UpgradeNewVerion =
        "请更新到最新版本\r\r"
        "最新版本：{b}{1}{d}\r\r"
        "详情可上Facebook专页\r",
    .Sys_ServerMaintenance =
        "系统正在进行定期检查，游戏暂停开放\r\r"
        "重开时间：{b}{1}{d}\r\r"
        "详情可上Facebook专页\r",
    .Sys_SystemError =
        "系统资料出现问题\r\r"
        "请重新登入\r"
        "或使用{b}户口还原{d}功能\r",
    .Sys_SystemError_Login =
        "系统资料出现问题\r\r"
        "请使用{b}户口还原{d}或{b}本机重设{d}\r",
    .Sys_DataTransferError =
        "资料传送失败，请检查网络连线\r\r"
        "是否再试一次?\r",
    .Sys_GivenUp =
        "服务器没有回应\r\r"
        "游戏须向服务器查询操作的结果\r"
        "请重新登入\r",
    .Sys_AccountErrorRelogin = "户口资料出现问题，请重新登入\r",
    .Sys_RestartLogin = "新的一天开始了，请重新登入\r",

    .RanchMix_100Per = "马匹不可以再合成，只可提升一粒星\r",
    .RanchMix_NotHorse = "牧场内没有其他马匹可以合成\r",
    .RanchMix_MixOneTime = "马匹只可以合成一次\r",
    .RanchMix_5Horse = "最多选择{b}5{d}匹马合成\r",
    .RanchMix_SelectHorse = "最少选择一匹马合成\r",
    .RanchMix_Success = "马匹合成完毕，马匹获强化{b}{1}%{d}\r",
    .RanchMix_6StarCannot = "六星马不能合成\r",
    .RanchMix_ConfirmMix =
        "马匹合成方法\r\r"
        "选择牧场内最多五匹马\r"
        "与{r}{1}{d}进行合成\r\r"
        "可以强化马匹各项能力\r"
        "最多提升一粒星({b}100%{d})，每匹马{b}只可以合成一次{d}\r"
        "所选的马匹合成后将会消失\r",
    .RanchMix_CoinChamp = "钻石大奖赛马匹不能合成\r",

    .Login_UserNameTooLong =
        "骑师名称输入错误\r\r"
        "【中文】{r}2-5{d}个字\r"
        "【英文】{r}4-20{d}个字母\r",
    .Login_UserNameExists = "骑师名称已经存在，请使用其他名称\r",
    .Login_InviteCodeError = "招待码输入错误\r",
    .Login_InviteCodeNotExist = "没有这个招待码，请检查是否输入正确\r",
    .Login_InviteCodeUsed = "招待码已被使用\r",
    .Login_InputInviteCode =
        "封测期间，必须输入招待码\r\r"
        "请到 Facebook 专页内查询\r",
    .Login_LangError = "语言选择错误，请选择登记户口时使用的语言\r",
    .Login_MaxLogin = "每个装置在一季内只可登入{b}{1}{d}个户口\r",

    .HorseKing_RegisterAlready = "马匹已经报名马王争霸战\r",
    .HorseKing_RegisterSuccess =
        "马匹成功报名\r\r"
        "可自由选择二十场季度赛比赛\r",
    .HorseKing_ConfirmUnregister =
        "确定退出世界马王争霸战?\r\r"
        "退出会将马匹现时排名删除\r",
    .HorseKing_CoinChamp = "钻石大奖赛马匹不能报名马王争霸战\r",
    .HorseKing_TransferHorse = "转仓马匹不能报名马王争霸战，VIP 2 或以上除外\r",
    .HorseKing_Chatroom = "恭喜马匹【{1}】胜出世界马王争霸战，骑师【{2}】",
    .HorseKing_Title =
        "恭喜您，世界马王争霸战第{1}名。\r\r"
        "奖品已经存入礼物包内\r",

    .Item_LevelEnd = "装备最高级别是五级，不能再升级\r",
    .Item_NoStock = "碎片不足，不能升级\r",
    .Item_UpgradeFinish = "装备升级成功\r",
    .Item_ChangeColorFinish = "马匹已经换上新装备\r",
    .Item_CannotChangeColor = "装备级别不足，不能使用这款颜色\r",
    .Item_Racing = "马匹出赛中，暂停升级及更换装备\r",

    .CoinChamp_Help =
        "钻石大奖赛玩法\r\r"
        "-比赛奖品是钻石\r"
        "-奖品多少视乎参赛人数\r"
        "-比赛采用晋级制，分初赛、准决赛及决赛\r"
        "-目标是在一季内取得最高分数\r"
        "-只可使用大会提供的八匹马出赛\r"
        "-报名后，马匹会运到牧场\r"
        "-马匹完成所有赛事后会自动退役\r"
        "-大会马匹只可参加钻石大奖赛\r"
        "-三个阶段都使用相同的八匹马\r"
        "-部署时请留意马匹的赛事寿命\r",
    .CoinChamp_ConfirmRegister = "确定报名钻石大奖赛?\r",
    .CoinChamp_LittleRoom = "大会提供八匹马，牧场只可容纳{b}{1}{d}匹\r",
    .CoinChamp_Register1Win = "参加钻石大奖赛马房须胜出一场赛事\r",
    .CoinChamp_RegisterAlready = "已经报名钻石大奖赛\r",
    .CoinChamp_RegisterAbort = "已经截止报名\r",
    .CoinChamp_RegisterSuccess =
        "成功报名\r\r"
        "比赛马匹已经运到牧场内，开始先进行操练\r",
    .CoinChamp_HorsesRetired =
        "{1:您未能晋级钻石大奖赛准决赛|您未能晋级钻石大奖赛决赛|钻石大奖赛决赛已经结束}\r\r"
        "大会马匹已经退役\r",

    .Mail_DeleteAllReadMail = "永久删除所有已读邮件?\r",
    .Mail_ConfirmDelete = "确定删除?\r",
    .Mail_NoReadMail = "没有已读邮件\r",
    .Mail_SendSuccess = "邮件已经寄出\r",
    .Mail_BoxFull = "对方的邮箱已满\r",

    .Setting_Reset =
        "{r}本机重设{d}会删除储存在这部装置的资料\r\r"
        "建议先记下骑师编号及密码\r"
        "日后可以用来还原户口所有资料\r"
        "确定本机重设?\r",
    .Setting_ConfirmReset = "确定本机重设?\r",
    .Setting_SelectReset = "是否进行本机重设?\r",
    .Setting_DeleteAllSuccess = "本机重设完成，可以重新开始游戏\r",
    .Setting_ResetFailed = "本机无法储存资料，重设失败\r\r户口仍然保留在本机\r",
    .Login_Unreadable =
        "无法读取已储存的登入资料\r\r文件保留在\r{b}{1}{d}\r\r可按右上角的按钮，以骑师编号及密码还原户口\r",
    .Login_CannotSave = "本机无法储存资料，不能建立户口\r\r请腾出储存空间后再试\r",
    .Sys_SaveFailed = "本机无法储存资料\r\r请在离开游戏前腾出储存空间\r否则可能遗失登入资料\r",
    .Setting_ChangeDisplayRestart = "新画质会在重新登入后生效\r",

    .FriendZuva_SelectDelete = "请先选择要删除的朋友\r",
    .FriendZuva_InputUserID = "请输入骑师编号\r",
    .FriendZuva_UserIDNotFound = "骑师编号不存在\r",
    .FriendZuva_UserIDAlreadyExists = "这位骑师已经是您的朋友\r",
    .FriendZuva_MaxFriend = "最多只可加{b}{1}{d}位朋友\r",

    .InviteCode_NotFound = "招待码不存在\r",
    .InviteCode_Used = "招待码已被使用\r",
    .InviteCode_UsedOneTime = "这项优惠每个户口只可获得一次\r",
    .InviteCode_Finish = "招待码礼物已经存入户口\r",

    .RacingResult_ReturnHorse = "马匹{r}{1}{d}完成比赛\r",
    .RacingResult_RaceNoResult = "赛事进行中，暂时未有赛果\r",
    .RacingResult_HorseCancel =
        "马匹未能入选这场赛事\r\r"
        "报名费、策骑费及行动点已经退回\r",
    .RacingResult_NoReplay = "赛事相隔太久，未能提供重温\r",

    .Facebook_ShareSuccess = "Facebook分享成功\r",
    .Facebook_ShareFailure = "Facebook分享失败\r",
    .Facebook_FacebookLoginFailure = "Facebook登记失败\r",
    .Facebook_FacebookRecoverFailure = "Facebook登入失败\r",

    .AdvView_Success = "装备碎片已经储入背包内\r",
    .DailyBonus_getGift = "欢迎您回来，获得连续登入{b}{1}天{d}的奖赏\r",
    .DailyBonus_getGift_Horse =
        "欢迎您回来，获得连续登入{1}天的奖赏\r\r"
        "恭喜首次连续登入7天\r"
        "送您一匹五星马{b}{2}{d}\r"
        "马匹已经运到牧场\r",
    .InputCode_notNull = "请输入{1}\r",
    .InputCode_Invalid = "输入内容含有不能使用的字元\r",
    .RaceResult_AddFriend = "邀请{b}{1}{d}成为朋友?\r",
    .Shop_FunctionNotAvailable = "这项功能还未开放\r",
    .InputName_InputEnglish = "只可输入英文\r",
    .Comment_EnglishOnly = "评语只可输入英文或数字\r",
    .Comment_TooLog = "评语太长，最长15个字\r",
    .CoinToNext10_PaySuccess = "开放10个Level \r",
    .SaveRecord_Success =
        "赛事纪录及过程已经储存\r\r"
        "可以在骑师资料内重温\r",
    .SaveData_UpdateTimeNotMatch =
        "如果这场赛事的马匹能力曾经更新\r"
        "早前储存的赛果可能会有不同\r\r"
        "是否继续观看?\r",
    .SaveData_ConfirmDelete = "确定删除这项赛事纪录?\r",
    .Chat_NoRoom = "厢房暂停开放\r",
    .Chat_DeleteMsg = "删除厢房内留言?\r",
    .UserChamp_Chatroom = "恭喜【{1}】胜出骑师季度大奖赛",
    .UserChamp_Title =
        "恭喜您，骑师季度大奖赛第{1}名。\r\r"
        "奖品已经存入礼物包内\r",
    .UserChamp_Title_RacGroup =
        "恭喜您，骑师季度大奖赛[{2}]第{1}名。\r\r"
        "奖品已经存入礼物包内\r",
    .UserG1Champ_Chatroom = "恭喜【{1}】胜出骑师GI皇者大奖赛",
    .UserG1Champ_Title =
        "恭喜您，骑师GI皇者大奖赛第{1}名。\r\r"
        "奖品已经存入礼物包内\r",
    .UserWorldChamp_Chatroom = "恭喜【{1}】胜出世界大奖赛",
    .UserWorldChamp_Title =
        "恭喜您，世界大奖赛第{1}名。\r\r"
        "奖品已经存入礼物包内\r",
    .HorseChamp_Chatroom = "恭喜马匹【{1}】胜出竞马大奖赛，骑师【{2}】",
    .HorseChamp_Title =
        "恭喜您，竞马大奖赛第{1}名。\r\r"
        "奖品已经存入礼物包内\r",
    .HorseChamp_Title_RacGroup =
        "恭喜您，竞马大奖赛[{2}]第{1}名。\r\r"
        "奖品已经存入礼物包内\r",
    .UserBet_Chatroom = "恭喜【{1}】胜出投注彩金排行榜",
    .UserBet_Title =
        "恭喜您，投注彩金排行榜第{1}名。\r\r"
        "奖品已经存入礼物包内",
    .UserAccBet_Chatroom = "恭喜【{1}】胜出投注彩金累积排行榜",
    .UserAccBet_Title =
        "恭喜您，投注彩金累积排行榜第{1}名。\r\r"
        "奖品已经存入礼物包内",
    .CurBet_Title =
        "恭喜您，投注多宝大赛第{1}名。\r\r"
        "奖品已经存入礼物包内\r",
    .GroupChamp_Chatroom = "恭喜组织【{1}】胜出组织季度大奖赛",
    .GroupChamp_Title =
        "恭喜您，组织季度大奖赛[{2}]第{1}名。\r\r"
        "奖品已经存入礼物包内\r",
    .GroupChampG1_Chatroom = "恭喜组织【{1}】胜出组织GI皇者大奖赛",
    .GroupChampG1_Title =
        "恭喜您，组织GI皇者大奖赛第{1}名。\r\r"
        "奖品已经存入礼物包内\r",
    .UserTopTrainerCur_Chatroom = "恭喜【{1}】成为本季最佳骑师",
    .HorseTopHorseCur_Chatroom = "恭喜马匹【{1}】成为本季马王，骑师【{2}】",
    .GroupTopGroupCur_Chatroom = "恭喜【{1}】成为本季最佳组织",
    .GroupTopGroupCur_Title =
        "恭喜您，最佳组织GI季度赛第{1}名。\r\r"
        "奖品已经存入礼物包内\r",
    .ZuvaChamp_Chatroom = "恭喜骑师【{1}】胜出Zuva 计分赛",
    .ZuvaChamp_Title =
        "恭喜您，Zuva 计分赛第{1}名。\r\r"
        "奖品已经存入礼物包内\r",
    .ZuvaOnlineChamp_Chatroom = "恭喜骑师【{1}】胜出Zuva 连线电竞大赛",
    .ZuvaOnlineChamp_Title =
        "恭喜您，Zuva 连线电竞大赛第{1}名。\r\r"
        "奖品已经存入礼物包内\r",
    .UserG2Champ_Chatroom = "恭喜【{1}】胜出见习骑师GII大赛",
    .UserG2Champ_Title =
        "恭喜您，见习骑师GII大赛第{1}名。\r\r"
        "奖品已经存入礼物包内\r",
    .DailyOneHorse_Title =
        "今天已胜出五场赛事，送您一匹五星马\r\r"
        "奖励马匹【{b}{1}{d}】\r\r"
        "明天继续努力，加油\r",
    .GroupPaidCredits = "组织首领派给你{1}枚金币\r",
    .GroupPaidCoin = "组织首领派给你{1}粒钻石\r",
    .GroupMemberPayment_Coin = "【{1}】购买了{2}粒钻石\r",
    .GroupMemberPayment_Credits = "【{1}】购买了{2}枚金币\r",
    .BetWinnerPaidAll_Title = "恭喜马主【{1}】胜出投注比赛",
    .BetWinnerPaidAll_Detail =
        "所有骑师派发{1}枚金币\r\r"
        "今晚六时派出\r",
    .Race_Run = "赛程【{1}】将在{2}举行\r",
    .Welcome_Email_Title = "欢迎进入【Kestrova】的世界\r",
    .Welcome_Email_Detail =
        "欢迎进入【Kestrova】的世界\r\r"
        "如有任何问题\r\r"
        "请到Facebook专页浏览\r",
    .Welcome_InviteCode =
        "招待码：{1}\r\r"
        "在马房的礼物包内输入即可获得礼物\r",
    .BuyHorseRecord_Title =
        "恭喜您，购马回赠钻石比赛第{1}名\r\r"
        "{2>0?-钻石{b}{2}{d}粒已经存入礼物包内\r}"
        "-奖励马匹会运到牧场\r",
    .BuyHorseEvent_Title = "经典马王【{1}】登场，快去抽马啦\r",
    .BuyHorseEvent_Detail =
        "{1>0?今次抽六星马机率额外提升{b}{1}%{d}\r\r}"
        "经典马王登场时间\r"
        "由{b}{2}{d}至{b}{3}{d}\r"
        "有机会出现以下经典马王\r"
        "{4?-{b}{4}{d}{5: 【繁殖马】| 【种马】| 【竞赛马】}\r}"
        "{6?-{b}{6}{d}{7: 【繁殖马】| 【种马】| 【竞赛马】}\r}"
        "{8?-{b}{8}{d}{9: 【繁殖马】| 【种马】| 【竞赛马】}\r}"
        "{10?-{b}{10}{d}{11: 【繁殖马】| 【种马】| 【竞赛马】}\r}"
        "{12?-{b}{12}{d}{13: 【繁殖马】| 【种马】| 【竞赛马】}\r}"
        "详情可上Facebook专页\r",
};

}  // namespace TxtF
