// The English messages. tables.h explains how a text is written.
#include "text/tables.h"

namespace TxtF {

// The rows must keep the order in which MessageTable declares its members, as designated
// initializers require. Field numbers are an agreement with the callers: Record_WinCoinChamp_Pre
// has the place in {3}, after coins and diamonds. {b} and {r} colour what follows until {d}, so
// each needs its {d}. An optional line keeps its \r inside the braces, as in "{3?-{b}{3}{d} ({4}
// Star)\r}": if field 3 is empty, the line vanishes without leaving a blank one. ">0?" does the
// same for amounts, so 0 coins are not listed.
constinit const MessageTable Msg_ENG{
    .Group_Create3GI =
        "To start a club you need\r"
        "3 GI wins or more\r",
    .Group_NameExists = "This club name is already taken\r",
    .Group_Exists =
        "You are already in a club\r\r"
        "Leave it first to start a new one\r",
    .Group_CreateSuccess =
        "Congratulations, your club is founded!\r\r"
        "It can take in members now\r",
    .Group_NameTooLong =
        "The club name cannot be used\r\r"
        "[English] {r}4-20{d} characters, without accents\r",
    .Group_NotInviteMember = "This club takes no new members now\r",
    .Group_MemberFull =
        "The club is full\r\r"
        "Maximum of {b}{1}{d} members\r",
    .Group_InviteMemberFull =
        "This club has too many requests already\r\r"
        "Please try again later\r",
    .Group_InviteAlready = "You have already asked to join this club\r",
    .Group_InviteSend =
        "Your request has been sent\r\r"
        "Please wait for the leader to accept it\r",
    .Group_QuitAlready = "You are no longer in this club\r",
    .Group_ChangeGroup = "You have already moved to another club\r",
    .Group_ChangeInfoRight =
        "Only the leader and the officer\r"
        "can change the club details\r",
    .Group_DeleteRight = "Only the leader can remove members\r",
    .Group_DeleteRecordRight = "Only the leader can reset records\r",
    .Group_ChangeInfoSuccess = "The club details have been changed\r",
    .Group_LeaderAcceptNew = "Only the leader can accept new members\r",
    .Group_LeaderDeleteNew = "Only the leader can decline requests\r",
    .Group_UserAddOtherGroup = "This jockey has just joined another club\r",
    .Group_RequestAcceptSuccess =
        "Congratulations!\r\r"
        "{b}{1}{d} is now a member of your club\r",
    .Group_UserinGroup = "{b}{1}{d} is already a club member\r",
    .Group_LeaderQuitMember = "Remove {b}{1}{d} from the club?\r",
    .Group_MemberQuitAlready = "{b}{1}{d} has already left the club\r",
    .Group_InputCreditsorCoin = "Please enter an amount of coins or diamonds\r",
    .Group_CreditsNotEnough =
        "Insufficient club coins\r\r"
        "The club has {b}{1}{d} coins\r",
    .Group_CoinNotEnough =
        "Insufficient club diamonds\r\r"
        "The club has {b}{1}{d} diamonds\r",
    .Group_PaidSuccess = "Payment sent\r",
    .Group_LeaderQuitMemberSuccess = "{b}{1}{d} has been removed from the club\r",
    .Group_LeaderQuit =
        "Close your club for good?\r\r"
        "Caution: What is left in its funds is lost,\r"
        "so pay it out first\r",
    .Group_MemberQuit = "Leave the club?\r",
    .Group_LeaderQuitMemberFirst =
        "To close the club, remove all members first\r\r"
        "To leave it, hand over the leadership first\r",
    .Group_ConfirmChangeLeader = "Make {b}{1}{d} the new leader?\r",
    .Group_ChangeLeaderToOther =
        "To hand over the leadership,\r"
        "choose a club member first\r",
    .Group_ChangeLeaderRight = "You cannot hand over the leadership\r",
    .Group_ChangeLeader3G1 = "A club leader needs 3 GI wins or more\r",
    .Group_NewLeader = "The new club leader is {b}{1}{d}\r",
    .Group_DeleteRecordG1 = "Reset the club's {b}GI Championship{d} record?\r",
    .Group_DeleteTotalRecord = "Reset the club's {b}career{d} record?\r",
    .Group_LeaderRegisterChampIn = "Only the leader can set up a 【Club cup】\r",
    .Group_ChampPeriodStart =
        "This season has already started\r\r"
        "Please choose a later one\r",
    .Group_ChampInAlready = "Your club has already set up a Club cup\r",
    .Group_ChampInHelp =
        "How the Club cup works\r\r"
        "-The leader chooses the season\r"
        "-All members then meet in the same races\r"
        "-A club of more than 12 members\r"
        " is split into two groups\r"
        "-The better you place, the more points you get\r"
        "-Results count for the Club cup only\r"
        "-There is no prize money\r"
        "-International races are not part of it\r",
    .Group_ChampFightCancel = "This Club clash has been cancelled\r",
    .Group_ChampFightUnanswered =
        "No club has taken up your Club clash:\r"
        "the stake is back\r",
    .Group_ChampFightForfeit =
        "The other club has closed:\r"
        "both Club clash stakes are yours\r",
    .Group_ChampFightRecordExpired =
        "This Club clash is too old,\r"
        "its record has been deleted\r",
    .Group_ChampFightSetAlready =
        "A Club clash is held in this season\r\r"
        "Please choose another season\r",
    .Group_ChampInSetAlready =
        "The Club cup is held in this season\r\r"
        "Please choose another season\r",
    .Group_ChampFightRegister6Member = "A Club clash needs 6 members\r",
    .Group_ConfirmChampFight =
        "Hold this Club clash?\r\r"
        "You cannot change or cancel it afterwards\r",
    .Group_AcceptChampFight =
        "Challenge 【{b}{1}{d}】?\r\r"
        "You cannot change or cancel it afterwards\r",
    .Group_LeaderRegisterChampFight = "Only the leader can set up a 【Club clash】\r",
    .Group_ChampFightAlready = "Your club has already set up a Club clash\r",
    .Group_ChampFightCreditsNotEnough = "The stake must be {b}1000{d} coins or more\r",
    .Group_ChampFightHelp =
        "How the Club clash works\r\r"
        "-Two clubs race against each other\r"
        "-Choose a season and a stake,\r"
        " and wait for another club to take it up\r"
        "-Each club picks 6 members beforehand\r"
        "-All 12 jockeys race in the same races\r"
        "-The club with the most points wins the stake\r"
        "-That season, picked or not, members win\r"
        " prize money in international races only\r",
    .Group_ChampPeriodStart1 =
        "A Club clash must be set up or taken up\r"
        "one season ahead\r",
    .Group_AddRequestNoofG1 =
        "You need {b}{1}{d} or more GI wins\r"
        "to join a club\r",
    .Group_CreateGroupNotOpen =
        "{r}VIP {1} {d}players cannot start a club\r\r"
        "Upgrade your VIP level first!\r",
    .Group_Create3G1 =
        "To start a club you need\r"
        "{b}{1}{d} or more GI wins\r",

    .Register_Message1 =
        "Entries close 30 seconds before\r"
        "the Barrier Draw\r",
    .Register_Message2 =
        "{r}{1}{d} is already entered in a race\r\r"
        "Be at the{r} [Barrier Draw] {d}screen 30 seconds\r"
        "before the start, otherwise you will\r"
        "forfeit the race!\r",
    .Register_Message3 =
        "You already have a horse in this race\r\r"
        "Horse: {r}{1}{d}\r",
    .Register_Message4 =
        "Current rating is {b}{1}{d}\r\r"
        "International GI races require \r"
        "a rating of {b}115{d} or above\r",
    .Register_Message5 =
        "Current rating is {b}{1}{d}\r\r"
        "GI races require \r"
        "a rating of {b}105{d} or above\r",
    .Register_Message6 = "Mares only\r",
    .Register_Message7 = "At least 1 GI win\r",
    .Register_Message8 = "At least 1 win\r",
    .Register_Message9 = "At least 2 wins\r",
    .Register_Message10 = "4 y.o. horses only\r",
    .Register_Message11 =
        "A horse runs the Derby series only once,\r"
        "in one season of its life\r"
        "This horse has already run it\r",
    .Register_Message12_1 = "Horse not suitable for {1}m races",
    .Register_Message12_2 =
        "Please tune your horse’s\r"
        " best distance",
    .Register_Message13_1 = "Your horse is very tired",
    .Register_Message13_2 = "Racing now would seriously harm its health",
    .Register_Message13_3 = "Grazing-",
    .Register_Message13_4 = "Oatwheat-",
    .Register_Message14_1 = "Your horse has to carry extra weight",
    .Register_Message14_2 = "The extra weight will slow it down",
    .Register_Message15 = "The distance suits your horse",
    .Register_Message16 =
        "Your horse is not fit to race yet\r"
        "Its condition must reach the orange arrow\r\r"
        "Feed it {b}Stout{d}\r"
        "Speed and power will rise to 100%\r",
    .Register_Message17 =
        "Horses over 10 y.o. cannot race any more\r\r"
        "Please retire your horse\r",
    .Register_Message18 =
        "Horses race from 3 y.o.\r\r"
        "Train your horse until then\r",
    .Register_Message19 =
        "Competition horses cannot run\r"
        "in World Tour races\r",
    .Register_Message20 = "Zid Erudova Rirido Did has not started yet\r",
    .Register_Message21 =
        "Competition horses cannot run\r"
        "in international GI races\r",
    .Register_Success =
        "Your horse: {r}{1}{d} registered in the race\r\r"
        "Go to the race well before it starts!\r"
        "Wait for the race at the{r} [Barrier Draw] {d}screen,\r"
        "otherwise you may miss and forfeit the race!\r",
    .Register_RaceNotReady = "This race is not open for entries yet {1}\r",
    .Register_HorseAddSpace =
        "You have too many horses in your ranch\r\r"
        "Upgrade your VIP level to make room\r",
    .Register_ShortCondition1 = "Win once\r",
    .Register_ShortCondition2 = "Win twice\r",
    .Register_ShortCondition3 = "4 y.o./Win once/Race no.{1}\r",
    .Register_ShortCondition4 = "4 y.o./Win once\r",
    .Register_ShortCondition5 = "Race no.{1}\r",
    .Register_ShortCondition6 = "GI win/Race no.{1}\r",
    .Register_ShortCondition7 = "GI win\r",
    .Register_ShortCondition8 = "Mares only\r",
    .Register_ShortCondition9 = "4 y.o./GI win\r",
    .Register_Condition1 =
        "{b}Registration criteria{d}\r"
        "1 or more wins\r",
    .Register_Condition2 =
        "{b}Registration criteria{d}\r"
        "2 or more wins\r",
    .Register_Condition3 =
        "{b}Registration criteria{d}\r"
        "1. 1 or more wins\r"
        "2. Limited to 4 y.o. horses\r"
        "3. Win race no.{1} in this season\r"
        "  {r}{2}{d}\r",
    .Register_Condition4 =
        "{b}Registration criteria{d}\r"
        "1. 1 or more wins\r"
        "2. Limited to 4 y.o. horses\r",
    .Register_Condition5 =
        "{b}Registration criteria{d}\r"
        "Win race no.{1} in this season\r"
        "  {r}{2}{d}\r",
    .Register_Condition6 =
        "{b}Registration criteria{d}\r"
        "1. 1 or more GI wins\r"
        "2. Win race no.{1} in this season\r"
        "  {r}{2}{d}\r",
    .Register_Condition7 =
        "{b}Registration criteria{d}\r"
        "1 or more GI wins\r",
    .Register_Condition8 =
        "{b}Registration criteria{d}\r"
        "Limited to mares\r",
    .Register_Condition9 =
        "{b}Registration criteria{d}\r"
        "1. 1 or more GI wins\r"
        "2. Limited to 4 y.o. horses\r",
    .Register_Notice = "{1} is now racing - Kestrova",

    .TrainTips2 = "Horse has aged considerably, consider retiring it\r",
    .TrainTips3 = "Your horse is training\r",
    .TrainTips4 = "Your horse is feeding\r",
    .TrainTips5 =
        "{b}[Ginseng]{d}\r\r"
        "Extends life and goes to prime racing age\r",
    .TrainTips6 =
        "{b}[Oatwheat]{d}\r\r"
        "Stamina increases to 100%\r",
    .TrainTips7 =
        "{b}[Stout]{d}\r\r"
        "Increases speed and power to 100%\r",
    .TrainTips8 =
        "{b}[Corn flakes]{d}\r\r"
        "Greatly improves start, corner and temper\r",
    .TrainTips9 =
        "{b}[Vitamin]{d}\r\r"
        "Adjusts horse to its optimal weight\r",
    .TrainTips10 = "Speed and power has not reach top conditions",
    .TrainTips11 = "Need to improve start, corner and temper",
    .TrainTips12 = "Train more to improve sectional times",
    .TrainTips13 = "Your horse is very tired, please recover stamina",
    .TrainTips14 = "Your horse is very tired, please recover stamina",
    .TrainTips15 = "Your horse is at subpar weight",
    .TrainTips16 = "Your horse is very tired, please recover stamina",
    .TrainTips17 = "Your horse is very tired, please recover stamina",
    .TrainTips18 = "Your horse is at subpar weight",
    .TrainTips19 = "Speed and power has not reach top conditions",
    .TrainTips20 = "Improves start, corner and temper",
    .TrainTips21 = "Recommend to register\r",
    .TrainTips22 = "Your horse is already entered in a race\r",
    .TrainTips23 = "Your horse is about to race\r",
    .TrainTips2_Short = "Horse has aged considerably, consider retiring it",
    .TrainTips3_Short = "Training",
    .TrainTips4_Short = "Feeding",
    .TrainTips10_Short = "Recommend [Beer] or [Stout]",
    .TrainTips11_Short = "Recommend [Mint] or [Corn flakes]",
    .TrainTips13_Short = "Recommend [XL carrot] or [Oatwheat]",
    .TrainTips14_Short = "Recommend [Wheat] or [Oatwheat]",
    .TrainTips15_Short = "Recommend [Honey] or [Vitamin]",
    .TrainTips16_Short = "Recommend [Carrot] or [Oatwheat]",
    .TrainTips17_Short = "Recommend [Carrot] or [Oatwheat]",
    .TrainTips18_Short = "Recommend [Carrot] or [Vitamin]",
    .TrainTips19_Short = "Recommend [Gallop] or [Stout]",
    .TrainTips20_Short = "Recommend [Barrier trials] or [Corn flakes]",
    .TrainTips21_Short = "Fit and ready to race",
    .TrainTips_RMPos =
        "Alignment is amongst one of the most important attribute!\r"
        "A horse only shows its alignment upon entering its prime racing age.\r\r"
        "You can improve your horses' alignment by:\r"
        "{b}{food10}, {food11}{d}: small chance to increase\r"
        "{b}{food15}{d}: better chance to increase alignment!!!\r",

    .User_AccountBlock =
        "Account data error\r\r"
        "Contact us on Facebook - Kestrova ENG\r",
    .User_AccountLoginOtherDevice =
        "Your account is in use on another device,\r"
        "please log in again\r\r"
        "Caution: You cannot use an account\r"
        "on several devices at once\r",
    .User_NameToLong = "This name is too long\r",
    .User_AccountNotFound =
        "Account not found\r\r"
        "Reset the game on this device?\r",
    .User_NoCredits =
        "Insufficient coins\r\r"
        "{b}{1}{d} coins in account\r",
    .User_NoCoin =
        "Insufficient diamonds\r\r"
        "{b}{1}{d} diamonds in account\r\r"
        "Please purchase from trolley cart\r",
    .User_NoJockeyCoupon = "You have no {b}Jockey coupon{d}\r",
    .User_NoSpecialPoint = "Insufficient special points\r",
    .User_NoActionPoint =
        "Insufficient AP\r"
        "The race requires {b}{1}{d} AP\r"
        "Account contains {b}{2}{d} AP(s)\r\r"
        "1 AP recovered after each race finishes in the\r"
        "seasonal fixture, or use a 5 diamond to add 60 APs\r",
    .User_IDError =
        "A jockey ID has {b}9{d} digits\r\r"
        "It is shown in the jockey's profile\r",
    .User_InputTransferUser =
        "Please enter the other player's jockey ID,\r"
        "not your own\r",
    .User_AddActionPoint = "{b}{1}{d} AP added\r",
    .User_ChangeShirt = "Change your jockey silks?\r",
    .User_ChangeShirtFinish = "You have changed your jockey silks\r",
    .User_CoinToItemSuccess =
        "Purchase success\r\r"
        "{b}[{1}]{d} stock increased to {2}\r",
    .User_SetPassword =
        "Please set a password first\r\r"
        "With it you can:\r"
        "  1. Move your account to another device\r"
        "  2. Recover your account\r",
    .User_OldPasswordNotMatch = "Wrong password, please try again\r",
    .User_InputPasswordError =
        "The password cannot be used\r\r"
        "It needs {r}8-10{d} letters or digits\r",
    .User_PasswordNotMatch =
        "The password does not match,\r"
        "please try again\r",
    .User_ChangePasswordSuccess = "Your password has been saved\r",
    .User_UserIDNotFound = "Jockey ID not found\r",
    .User_FacebookIDNotFound =
        "This Facebook account is not linked\r"
        "to any jockey\r",
    .User_FacebookLoginRegister =
        "Link your Facebook account?\r\r"
        "1. Move your account to another device\r"
        "2. Recover a lost account\r",
    .User_FacebookLoginUnRegister = "Unlink your Facebook account?\r",
    .User_FacebookLoginRegisterSuccess = "Your Facebook account is linked now\r",
    .User_FacebookLoginUnRegisterSuccess = "Your Facebook account is no longer linked\r",
    .User_FacebookLoginRegisterError1 = "Your Facebook account is already linked\r",
    .User_FacebookLoginRegisterError2 =
        "This Facebook account is already in use\r\r"
        "Please choose another one\r\r"
        "Each Facebook account links to one jockey only\r",
    .User_ChangePasswordNotOpen =
        "{r}VIP {1} {d}players cannot set a password\r\r"
        "Upgrade your VIP level first!\r",
    .User_ChangeShirtNotOpen =
        "{r}VIP {1} {d}players cannot change silks\r\r"
        "Upgrade your VIP level first!\r",

    .Breed_NotFound = "No pedigree found\r",
    .Breed_ConfirmHorseToBorn =
        "Send stallion {r}{1}{d} to {b}Breeding farm{d}\r\r"
        "Note: Cannot return horse to stable after sending to {b}Breeding farm{d}\r",
    .Breed_DirectBorn = "Only stallions can breed directly\r",
    .Breed_ToBornFinish = "Your horse has arrived at the {b}Breeding farm{d}\r",
    .Breed_HorseToBornOnly = "Only breeding horses can breed\r",
    .Breed_Win1G1ToRecover =
        "A horse needs 1 or more GI wins\r"
        "to become a recovery horse\r",
    .Breed_ConfirmRetire =
        "Retire {r}{1}{d} from the Breeding farm?\r\r"
        "Caution: A retired horse cannot come back\r",
    .Breed_NoRecoverHorse =
        "No {b}recovery horse{d} in the Breeding farm\r\r"
        "A racehorse with a GI win becomes one\r"
        "when you send it here from your stable\r",
    .Breed_Born5Horse = "A {b}mare{d} can only breed 5 times in her life\r",
    .Breed_RecoverMethod =
        "Refill the breeding bar of {r}{1}{d}\r\r"
        "Choose up to 5 recovery horses\r"
        "Every horse that you choose is used up\r\r"
        "At 100% your horse can breed again\r"
        " -GI series win adds 50%\r"
        " -International win adds 40%\r"
        " -GI win adds 20%\r",
    .Breed_5Horse = "Choose up to {b}5{d} recovery horses\r",
    .Breed_SpaceFull =
        "The Breeding farm cannot hold\r"
        "more than {b}1000{d} horses\r",
    .Breed_AddSpaceFinish = "The Breeding farm now holds {b}{1}{d} horses\r",
    .Breed_BornHorseOnly = "Only stallions and mares have a breeding bar\r",
    .Breed_100Per = "The breeding bar is already at 100%\r",
    .Breed_AtLeastoneRecoverHorse = "Choose at least 1 recovery horse\r",
    .Breed_ConfirmCoinToRecover = "Revive breeding bar to 100%?\r",
    .Breed_AtLeastFMHorse =
        "You need a {b}stallion{d} and a {b}mare{d},\r"
        "both with a full breeding bar\r",
    .Breed_FatherNot100 = "The sire's breeding bar is below 100%\r",
    .Breed_MotherNot100 = "The dam's breeding bar is below 100%\r",
    .Breed_MotherBorn5 = "A mare can only breed 5 times in her life\r",
    .Breed_BornFinish =
        "Your foal is born, and three years on the farm\r"
        "have made it a racehorse!\r\r"
        "It now moves to your stable to train\r",
    .Breed_CoinChamp = "Competition horses cannot breed\r",
    .Breed_ComingSoon = "Breeding opens soon\r",
    .Breed_FullAddSpace =
        "Your Breeding farm is full!\r"
        "{r}VIP {1} {d}can only have {b}{2}{d} horses\r\r"
        "Upgrade your VIP level to expand\r"
        "your Breeding farm now!\r",
    .Breed_MakeRoom = "To make room, retire a horse there\r",

    .ZuvaRace_NoReplayRecord = "No replay record\r",
    .ZuvaRace_LevelClose = "{b}Level {1}{d} releasing soon\r",
    .ZuvaRace_ConfirmRaceQuit = "Give up?\r",
    .ZuvaRace_ConfirmCardQuit =
        "Give up?\r\r"
        "Caution: You lose the life spent on this race\r",
    .ZuvaRace_ConfirmYoutube =
        "Watching the actual race video will incur data usage,\r"
        "press tick to watch the race?\r",
    .ZuvaRace_Pause = "Race paused\r",
    .ZuvaRace_ZuvaChampEnd =
        "The Zuva Championship has ended\r\r"
        "Please wait for the next round\r",
    .ZuvaRace_HorseRetire = "The horse can't run in Zuva races anymore\r",
    .ZuvaRace_DistanceNotMatch =
        "Your horse does not run at its best at this distance.\r"
        "You still want to enroll in this race?\r",
    .ZuvaRace_OnlineChangeRaceInfo = "Preparing Race changeover\r",
    .ZuvaRace_ZuvaOnlineChampReady = "Preparing the online race\r",
    .ZuvaRace_ZuvaOnlineLevel5 = "Complete Level{b} 3 {d}to race online\r",
    .ZuvaRace_OnlineServerFull =
        "All online races are full\r\r"
        "Please try again later\r",
    .ZuvaRace_ZuvaOnlineRegisterFalse = "Your entry failed, please try again\r",
    .ZuvaRace_ZuvaOnlineRegisterAlready =
        "You are already entered in another race\r\r"
        "Go to that race now?\r",
    .ZuvaRace_RaceSchChange = "The race has changed, please enter again\r",
    .ZuvaRace_OnlineRaceStart =
        "Your online race has started\r\r"
        "You can enter again when it is over\r",
    .ZuvaRace_OnlineRaceFinish = "Your online race has finished\r",
    .ZuvaRace_OnlineResultMissed =
        "Your online race has finished,\r"
        "but its result has not arrived here\r\r"
        "Please log in again\r",
    .ZuvaRace_OnlineRaceConnectFalse = "Connection failed, try again?\r",
    .ZuvaRace_OnlineConnectError = "Connection interrupted, please check your connections\r",
    .ZuvaRace_RanchLevel3 =
        "Complete Level{b} 3 {d}to open:\r\r"
        "-Ranch and stable\r"
        "-Season races, online races, championships\r"
        "-Clubs and friends\r",

    .SchMessage_Event_Title1 = "1.Season Championship start at HKT {1}\r",
    .SchMessage_Event_Title2 = "2.GI Championship starts at {1} HKT\r",
    .SchMessage_Event_Title3 = "3.World Tour tournament starts at {1} HKT\r",
    .SchMessage_Event_Title4 = "4.Championship races start at {1} HKT\r",
    .SchMessage_Event_Title5 = "5.Club GI Championship starts at {1} HKT\r",
    .SchMessage_Event_Title6 = "6.Club Season Championship starts at {1} HKT\r",
    .SchMessage_Event_Title7 = "7.Betting competition starts at {1} HKT\r",
    .SchMessage_Event_Title8 = "8.Bets accumulation ranking starts at {1} HKT\r",
    .SchMessage_Event_Title9 = "9.Race winnings tournament starts at {1} HKT\r",
    .SchMessage_Event_Title10 = "10.Best Jockey starts at {1} HKT\r",
    .SchMessage_Event_Title_Next10 = "Next round of 10.Best Trainer on {1}HKT!\r",
    .SchMessage_Event_Title11 = "11.Best Horse starts at {1} HKT\r",
    .SchMessage_Event_Title_Next11 = "Next round of 11.Best Horse on {1} HKT!\r",
    .SchMessage_Event_Title12 = "12.Best Club starts at {1} HKT\r",
    .SchMessage_Event_Title_Next12 = "Next round of 12.Best Club on {1} HKT!\r",
    .SchMessage_Event_Title13 = "Next round of 13.Zuva Championship on {1}HKT!\r",
    .SchMessage_Event_Title14 = "Next round of 14.Zuva Online Championship on {1} HKT!\r",
    .SchMessage_Event_Title15 = "Next round of 15.GII Apprentice Championship on {1} HKT!\r",
    .SchMessage_Event_Title_Horse =
        "Winner gifts\r"
        "{1?-{b}{1}{d} ({2} Star)\r}"
        "{3?-{b}{3}{d} ({4} Star)\r}"
        "{5?-{b}{5}{d} ({6} Star)\r}"
        "{7?-{b}{7}{d} ({8} Star)\r}"
        "{9?-{b}{9}{d} ({10} Star)\r}",

    .Horse_Full =
        "Your stable is full\r\r"
        "It can have {b}{1}{d} horses at most\r",
    .Horse_AddSpaceFinish = "Your stable now holds {b}{1}{d} horses\r",
    .Horse_SystemError = "Data error, please try again\r",
    .Horse_HorseNotFound =
        "This horse is not in your stable\r\r"
        "Data error, please log in again\r",
    .Horse_HorseRetired =
        "This horse has already retired\r\r"
        "Data error, please log in again\r",
    .Horse_ConfirmRetire =
        "Retire {r}{1}{d}?\r\r"
        "{b}Caution: Horse is removed once retired {d}\r",
    .Horse_SpaceFull =
        "Your stable cannot hold\r"
        "more than {b}20{d} horses\r",
    .Horse_None_Short = "No horses here yet",
    .Horse_RetireRegistered =
        "{r}{1}{d} is entered in a race\r\r"
        "You can retire it after the race\r",
    .Horse_AlreadyTraining =
        "{r}{1}{d} has begun training/feeding \r\r"
        "Training / feeding can only be\r"
        "performed once per session\r"
        "Please wait until next session\r",
    .Horse_RacingNow =
        "{r}{1}{d} is racing\r\r"
        "You can train or feed it after the race\r",
    .Horse_PrepareRacing =
        "{r}{1}{d} is about to race\r\r"
        "You cannot train or feed it now\r",
    .Horse_SpecialItemExpired = "This item has expired\r",
    .Horse_SpecialItemNoStock = "{b}{1}{d} is out of stock\r",
    .Horse_Food1EatOne = "Each horse can eat Ginseng only once\r",
    .Horse_ConfirmToBreed =
        "Use {r}{1}{d} for breeding?\r\r"
        "It will leave racing for good\r"
        "and become a {b}breeding horse{d}\r\r"
        "Its breeding bar is at {b}{2}%{d},\r"
        "and it needs 100% to breed\r",
    .Horse_ConfirmToRecoverHorse =
        "Retire {r}{1}{d}?\r\r"
        "It will become a {b}recovery horse{d} and\r"
        "refill the breeding bar of a stallion or mare\r",
    .Horse_ConfirmChampInDelete = "Cancel the Club cup?\r",
    .Horse_FullAddSpace =
        "Your stable is full!\r"
        "{r}VIP {1} {d}can only have {b}{2}{d} horses\r\r"
        "Upgrade your VIP level to expand\r"
        "your stable now!\r",
    .Horse_MakeRoom =
        "To make room, retire a horse, or send a mare\r"
        "or GI winner to the Breeding farm\r",

    .Bet_NotStart = "Bets not accepted yet\r",
    .Bet_Stop = "Betting finished\r",
    .Bet_StopCancelTempBet =
        "Betting finished\r"
        "Unconfirmed bets are off,\r"
        "and coins returned\r",
    .Bet_CreditsNotEnough =
        "Insufficient coins\r\r"
        "You can get more in the shop\r",
    .Bet_CreditsNotEnoughNewUser =
        "New accounts must wait 1 hour\r"
        "before betting is allowed\r\r"
        "Betting function opens in: {b}{1}{d} minutes\r",
    .Bet_CancelBet =
        "You have not confirmed the bets,\r"
        "cancel bets?\r",
    .Bet_PayReady =
        "The race is over\r\r"
        "Your bets are being checked\r",
    .Bet_PayNotConfirm = "Bets unannounced yet\r",
    .Bet_Already =
        "Dividends paid out,\r"
        "the coins are in your account\r",
    .Bet_RaceCacnel = "Race cancelled, bets refunded \r",
    .Bet_NotWinPay = "No winnings\r",
    .Bet_NeverConfirmed =
        "No winnings. A bet was never confirmed:\r"
        "please log in again to update your coins\r",
    .Bet_InDoubt =
        "Your bets may have been placed.\r"
        "Tap {b}[Confirm bet]{d} to find out:\r"
        "nothing is paid twice.\r",
    .Bet_LeaveInDoubt =
        "Your bets may have been placed.\r"
        "Tap {b}[Confirm bet]{d} to find out:\r"
        "nothing is paid twice.\r\rLeave without knowing?\r",
    .Bet_NeverTaken =
        "Your bets were not placed,\r"
        "and you have not paid for them\r",
    .Bet_Last30Sec = "30 seconds left, place bets now!\r",
    .Bet_TClose = "No Tierce bet in this race\r",
    .Bet_BetOver =
        "Each bid cannot be over {b}{1}{d} coins\r\r"
        "VIP1 - max. bid {b}60{d} coins\r"
        "VIP2 - max. bid {b}99{d} coins\r",
    .Bet_NoBetPayInfo = "Betting data expired\r",
    .Bet_Success =
        "Bets accepted!\r\r"
        "Caution: The odds change with every bet\r\r"
        "The final odds count\r",

    .Ranch_Full =
        "Your ranch is full, it has {b}{1}{d} horses\r\r"
        "It cannot hold more than 1000 horses\r",
    .Ranch_AddSpaceFinish =
        "Your ranch now holds {b}{1}{d} horses\r\r"
        "Add more space?\r",
    .Ranch_SystemError = "Data error, please try again\r",
    .Ranch_HorseNotFound =
        "This horse is not in your ranch\r\r"
        "Data error, please log in again\r",
    .Ranch_HorseRetired =
        "This horse has already retired\r\r"
        "Data error, please log in again\r",
    .Ranch_HorseBid =
        "This horse is at auction\r\r"
        "It returns to your ranch afterwards\r",
    .Ranch_ConfirmRetire =
        "Retire {r}{1}{d}?\r\r"
        "Caution: A retired horse cannot come back\r",
    .Ranch_HorseToRace = "This horse is already in your stable\r",
    .Ranch_HorseCombine = "This horse was used up in a fusion\r",
    .Ranch_ConfirmHorseToRace =
        "Send {r}{1}{d} to your stable?\r\r"
        "Caution: It cannot return to the ranch\r",
    .Ranch_SpaceFull =
        "Your ranch cannot hold\r"
        "more than {b}1000{d} horses\r",
    .Ranch_HorseToRaceFinish = "Your horse has arrived in the stable\r",
    .Ranch_ChineseHorseNameInvalid =
        "The horse name cannot be used\r\r"
        "[Chinese] {r}2-4{d} characters\r",
    .Ranch_EnglishHorseNameInvalid =
        "The horse name cannot be used\r\r"
        "[English] {r}4-20{d} characters, without accents\r",
    .Ranch_FullAddSpace =
        "Your ranch is full! {r}VIP {1} {d}can only have {b}{2}{d} horses\r\r"
        "Upgrade your VIP level to expand\r"
        "your ranch now!\r",
    .Ranch_RoomLeft =
        "Your ranch has room for only {b}{1}{d} more\r\r"
        "Upgrade your VIP level to expand\r"
        "your ranch now!\r",
    .Ranch_MakeRoom =
        "To make room in your ranch, send horses\r"
        "to your stable, fuse or retire them\r",
    .Ranch_BuyHorseRecordEvents =
        "Recruit rebate contest\r\r"
        "-It runs together with the recruit event\r"
        "-Every recruit earns points, free ones too\r"
        "-The higher your VIP level, the more points\r"
        "-The best in the ranking get diamonds back\r"
        "-You receive them when the event ends\r\r"
        "Ranking: press the {b}blinking button{d} on the right\r",

    .NewUser_Intro =
        "{b}{1}{d}, hello and\r\r"
        "welcome to Kestrova: horse racing LIVE!\r\r"
        "Let's go to your ranch to see your horses\r\r"
        "Click X to close this textbox\r",
    .NewUser_GetHorse =
        "Three new horses have arrived!\r\r"
        "Press the blinking button on the right\r"
        "to welcome them\r",
    .NewUser_SeeHorse =
        "Meet your new horses\r\r"
        "Stars: the more stars, the better the horse\r"
        "Distance: the races that suit it\r\r"
        "Choose a horse and send it to your stable\r"
        "with the blinking button on the right\r",
    .NewUser_MoveHorse =
        "Your horse moves to the stable to race\r\r"
        "Its training begins there\r",
    .NewUser_MoveHorseAgain =
        "Your horse has arrived!\r\r"
        "You need three horses in your stable\r"
        "Please choose {b}{1}{d} more\r"
        "and press the blinking button again\r",
    .NewUser_GotoStable =
        "All your horses have arrived!\r\r"
        "Let's go to the stable and train them\r",
    .NewUser_StableIntro =
        "Welcome to your stable!\r\r"
        "The buttons on the right show your horse,\r"
        "its training and food, and its items\r\r"
        "Now follow the {b}trainer's advice{d}: tap Gallop\r",
    .NewUser_JockeyIntro =
        "Well done, your horse is getting better!\r\r"
        "Let's go to the riding school\r",
    .NewUser_JockeyIntro2 =
        "In Kestrova you race live against players\r"
        "from all over the world\r\r"
        "Only a good jockey wins, so let's learn to ride\r\r"
        "Please choose{b} Level 1{d}\r",
    .NewUser_ZuvaRaceCardInfo =
        "Win with any horse to pass {b}Level 1{d}\r\r"
        "The horse that you ride is marked in red\r"
        "Monitor button: data of all 12 horses\r"
        "Blinking button: start the race\r",
    .NewUser_RaceLost =
        "Good try! You already ride better\r"
        "than many apprentices\r\r"
        "Stop the arrows together for a quick start,\r"
        "and use the whip in the last 400m\r\r"
        "Please try{b} Level 1{d} again\r",
    .NewUser_Finish1 =
        "Congratulations, you passed {b}Level 1{d}!\r\r"
        "Your {b}Level 1{d} time is worthy of a top jockey\r",
    .NewUser_Finish2 =
        "We suggest ten levels before you race online\r\r"
        "Every level has a record to learn from\r\r"
        "We hope to see you among the best jockeys!\r",
    .NewUser_Finish3 =
        "There is much more to discover:\r"
        "online races, clubs and competitions\r\r"
        "The red barn leads to your stable. Have fun!\r",
    .NewUser_BuyHorse =
        "{b}{1}{d}, let's recruit your first horses!\r\r"
        "Choose{b} Recruit 10{d}\r",
    .NewUser_BuyTenSuccess =
        "Ten new horses, congratulations!\r\r"
        "Let's meet them in your ranch\r",
    .NewUser_LastTips =
        "Now you know your way around!\r\r"
        "Train your horses, enrol them in races\r"
        "and ride them to victory\r",
    .NewUser_RaceCardInfo =
        "This is the race card\r\r"
        "It shows all horses of the race\r"
        "and how they have run so far\r\r"
        "Place your bets before the race starts\r",

    .RaceCard_RaceCancel =
        "This race was cancelled\r\r"
        "All fees and APs refunded\r",
    .RaceCard_2DayReplay = "Can only watch races from the past two seasons\r",
    .RaceCard_NotReady =
        "Preparing the race draw,\r"
        "race will begin soon\r",
    .RaceCard_NotStart = "The race has not started\r",
    .RaceCard_RaceStart =
        "Jockey instructions need to be\r"
        "confirmed 15 seconds before race\r",
    .RaceCard_NoHorseRegister = "No horse registered\r",
    .RaceCard_JockeyGuideSuccess = "Jockey instructions confirmed\r",
    .RaceCard_BackMessage =
        "Go to the{r} [Barrier Draw] {d}screen now,\r"
        "otherwise you'll forfeit your upcoming race!\r\r"
        "Leave it anyway?\r",
    .RaceCard_EasyControlBox =
        "Choose the [Easy] control mode\r"
        "- Your horse keeps its pace in the green\r"
        "- You are told when to whip\r",
    .RaceCard_ChangeRMRaceNoReady = "Preparing race\r",
    .RaceCard_ChangeRMRaceFinish = "You cannot change the running style of your horse now!\r",
    .RaceCard_ChangeRMVIP =
        "You need to be{b} VIP {1}{d} or above to change the running style of your horse during race!\r",
    .RaceCard_ChangeRMSuccess = "You have changed the running style of your horse!\r",
    .RaceCard_WorldRaceSpecialHorse = Unset,

    .Friend_IDNotFound = "Jockey ID not found\r",
    .Friend_Full =
        "You cannot add more friends\r"
        "Maximum {1} friends\r",
    .Friend_UserFull = "The other player's friend list is full\r",
    .Friend_AlreadyFriend = "{b}{1}{d} is already your friend\r",
    .Friend_AlreadyAdd =
        "Invitation already sent to {b}{1}{d}\r\r"
        "Awaiting the other \r"
        "trainer’s confirmation\r",
    .Friend_AlreadyAdd2 =
        "Invitation already sent\r\r"
        "Awaiting the other \r"
        "trainer’s confirmation\r",
    .Friend_IDError = "Please check the jockey ID\r",
    .Friend_RequestSuccess =
        "Invitation sent to {b}{1}{d}\r\r"
        "Awaiting the other \r"
        "trainer’s confirmation\r",
    .Friend_Delete = "Remove {b}{1}{d} from your friends?\r",
    .Friend_RequestDelete = "Decline the invitation from {b}{1}{d}?\r",
    .Friend_AddFriendBonus = "Make ten friends to receive {b}{1}{d} diamonds\r",
    .Friend_FriendBonusSuccess =
        "You have made ten friends!\r\r"
        "You receive {b}{1}{d} diamonds\r",

    .Record_JockeyHint =
        "Watch the record of a race to learn from it\r\r"
        "Start: line up the two arrows\r"
        "        The farther apart, the slower the start\r\r"
        "Pace: see how top jockeys use the SP bar\r"
        "        Each distance and run style is different\r\r"
        "Whip: find the right rhythm\r"
        "        Whipping too fast drains the PWR bar\r",
    .Record_TopTrainer_Title1 =
        "Congratulations, you won the\r\r"
        "Best Trainer for this season\r"
        "{1>0?- {b}{1}{d} coins\r}"
        "{2>0?- {b}{2}{d} diamonds\r}",
    .Record_TopTrainer_Title2 =
        "Congratulations\r\r"
        "Second Trainer for this season\r"
        "{1>0?- {b}{1}{d} coins\r}"
        "{2>0?- {b}{2}{d} diamonds\r}",
    .Record_TopTrainer_Title3 =
        "Congratulations\r\r"
        "Third Trainer for this season\r"
        "{1>0?- {b}{1}{d} coins\r}"
        "{2>0?- {b}{2}{d} diamonds\r}",
    .Record_TopHorse_Title1 =
        "Congratulations, your horse won\r\r"
        "Best Horse for this season\r"
        "{1>0?- {b}{1}{d} coins\r}"
        "{2>0?- {b}{2}{d} diamonds\r}",
    .Record_TopHorse_Title2 =
        "Congratulations\r\r"
        "Second Horse for this season\r"
        "{1>0?- {b}{1}{d} coins\r}"
        "{2>0?- {b}{2}{d} diamonds\r}",
    .Record_TopHorse_Title3 =
        "Congratulations\r\r"
        "Third Horse for this season\r"
        "{1>0?- {b}{1}{d} coins\r}"
        "{2>0?- {b}{2}{d} diamonds\r}",
    .Record_TopTrainer_Title_Special =
        "Congrats! You’ve placed {1}\r\r"
        "in the Best Jockey competition\r\r"
        "Prizes sent to your Gifts box\r",
    .Record_TopHorse_Title_Special =
        "Congrats! Your horse placed {1}\r\r"
        "in the Best Horse competition\r\r"
        "Prizes sent to your Gifts box\r",
    .Record_WinCoinChamp_Pre =
        "Congrats! You’ve placed {3}\r"
        "in Zid Erudova Rirido Did (Preliminaries) for this season\r\r"
        "You receive\r"
        "- {b}{1}{d} coins\r"
        "- {b}{2}{d} diamonds\r",
    .Record_WinCoinChamp_Sem =
        "Congrats! You’ve placed {3}\r"
        "in Zid Erudova Rirido Did (Semi-finals) for this season\r\r"
        "You receive\r"
        "- {b}{1}{d} coins\r"
        "- {b}{2}{d} diamonds\r",
    .Record_WinCoinChamp_Final =
        "Congrats! You’ve placed {3}\r"
        "in Zid Erudova Rirido Did (Finals) for this season\r\r"
        "You receive\r"
        "- {b}{1}{d} coins\r"
        "- {b}{2}{d} diamonds\r",

    .Gift_Expired = "This gift has expired\r",
    .Gift_Get = "You have already collected this gift\r",
    .Gift_Credits = "{b}{1}{d} coins added\r",
    .Gift_Coin = "{b}{1}{d} diamonds added\r",
    .Gift_ActionPoint = "{b}{1}{d} AP added\r",
    .Gift_ActionPointError =
        "You can hold {b}{1}{d} AP at most\r\r"
        "Use some first, then collect this gift\r",
    .Gift_Food = "{b}{1}{d} x {b}{2}{d} added\r",
    .Gift_HorseItem = "{b}{1}{d} x {b}{2}{d} added\r",
    .Gift_JockeyCoupon = "Jockey coupons added: {b}{1}{d}\r",
    .Gift_CreditsError =
        "You cannot store that many coins\r\r"
        "Upgrade your VIP level to store more\r",
    .Gift_CoinError =
        "You cannot store that many diamonds\r\r"
        "Upgrade your VIP level to store more\r",

    .RanchTransfer_UserNotFound = "Jockey ID not found\r",
    .RanchTransfer_Block = "That account has been closed\r",
    .RanchTransfer_Full = "The other player's ranch is full\r",
    .RanchTransfer_Finish =
        "Your horse has arrived in\r"
        "the other player's ranch\r",
    .RanchTransfer_Born1Cannot = "Stallions cannot be transferred\r",
    .RanchTransfer_CoinChamp = "Competition horses cannot be transferred\r",
    .RanchTransfer_FirstHorseCannot = "This racehorse cannot be transferred\r",
    .RanchTransfer_NotOpen =
        "{r}VIP {1} {d}players cannot transfer horses\r\r"
        "Upgrade your VIP level first!\r",
    .RanchTransfer_NotReceive =
        "The other player is {r}VIP {1} {d}\r"
        "and cannot receive horses\r",
    .RanchTransfer_NotCombine =
        "{r}VIP {1} {d}players cannot fuse horses\r\r"
        "Upgrade your VIP level first!\r",

    .Sys_ConfirmLang =
        "Confirm {b}English{d}?\r\r"
        "Caution: You cannot change language after \r"
        "this selection\r",
    .Sys_ConfirmInputName =
        "Caution: You cannot change Jockey name afterwards\r\r"
        "Confirm?\r",
    .Sys_QuitGame = "Quit game?\r",
    .Sys_UpgradeNewVerion =
        "Please update to the latest version\r\r"
        "Version : {b}{1}{d}\r\r"
        "Please refer to our Facebook page\r"
        "{b}Kestrova ENG{d}\r",
    .Sys_ServerMaintenance =
        "Undergoing server maintenance\r\r"
        "Restarts at : {b}{1}{d}\r\r"
        "Please refer to our Facebook page\r"
        "{b}Kestrova ENG{d}\r",
    .Sys_SystemError =
        "Data error\r\r"
        "Please quit game, and reload or\r"
        "use{b} Account recovery{d}\r",
    .Sys_SystemError_Login =
        "Data error\r\r"
        "Please attempt{b} Account recovery {d}\r",
    .Sys_DataTransferError =
        "Data connection failed \r"
        "Please check your network\r\r"
        "Reconnect? \r",
    .Sys_GivenUp =
        "A request got no answer\r\r"
        "The game must ask the server\r"
        "what became of it\r"
        "Please log in again\r",
    .Sys_AccountErrorRelogin =
        "Account data error\r\r"
        "Please quit game, and reload\r",
    .Sys_RestartLogin =
        "Starting a new day (server time),\r"
        "please log in again\r",

    .RanchMix_100Per =
        "This horse cannot be fused any more\r\r"
        "Fusion raises a horse by one star at most\r",
    .RanchMix_NotHorse =
        "There is no other horse\r"
        "in your ranch to fuse\r",
    .RanchMix_MixOneTime = "A horse can be fused only once\r",
    .RanchMix_5Horse = "Choose up to {b}5{d} horses to fuse\r",
    .RanchMix_SelectHorse = "Choose at least 1 horse to fuse\r",
    .RanchMix_Success =
        "Fusion successful, your horse\r"
        "has strengthened {b}{1}%{d}\r",
    .RanchMix_6StarCannot = "6-star horses cannot be fused\r",
    .RanchMix_ConfirmMix =
        "Strengthen this horse by fusion?\r\r"
        "Choose up to 5 horses from your ranch\r"
        "They are used up, and all abilities\r"
        "of your horse get stronger\r\r"
        "A horse can be fused {b}only once{d},\r"
        "and gains one star ({b}100%{d}) at most\r",
    .RanchMix_CoinChamp = "Competition horses cannot be fused\r",

    .Login_UserNameTooLong =
        "Jockey name cannot be used\r\r"
        "[English] {r}4-20{d} characters, without accents\r",
    .Login_UserNameExists =
        "This jockey name is already taken\r\r"
        "Please choose another one\r",
    .Login_InviteCodeError =
        "An invitation code has 10 characters\r\r"
        "Please check yours\r",
    .Login_InviteCodeNotExist =
        "Invitation code not found\r\r"
        "Please check it\r",
    .Login_InviteCodeUsed = "This invitation code has already been used\r",
    .Login_InputInviteCode =
        "You need an invitation code\r"
        "to join the closed test\r\r"
        "Please ask on our Facebook page\r",
    .Login_LangError =
        "Please choose the language\r"
        "in which you registered your account\r",
    .Login_MaxLogin =
        "Only {b}{1}{d} accounts can log in\r"
        "on one device in a season\r",

    .HorseKing_RegisterAlready =
        "The horse has registered for\r"
        "Race winnings tournament\r",
    .HorseKing_RegisterSuccess =
        "Registration successful\r\r"
        "You can now select the races in the season fixture\r",
    .HorseKing_ConfirmUnregister =
        "Abandon Race winnings tournament?\r\r"
        "The horse’s tournament ranking will be removed!\r",
    .HorseKing_CoinChamp = "Competition horses cannot run in Race Winnings tournament\r",
    .HorseKing_TransferHorse = "Transfer horses cannot run in Race Winnings tournament，Except VIP 2+\r",
    .HorseKing_Chatroom = "Congrats to【{1}】and the jockey【{2}】for winning the Race winnings tournament",
    .HorseKing_Title =
        "Congrats! Your horse placed {1}\r\r"
        "in the Race winnings tournament\r\r"
        "Prizes sent to your Gifts box\r",

    .Item_LevelEnd = "This item is at max level 5\r",
    .Item_NoStock = "Insufficient parts\r",
    .Item_UpgradeFinish = "Upgrade successful\r",
    .Item_ChangeColorFinish = "Your horse now wears the new colour\r",
    .Item_CannotChangeColor = "Upgrade this item to unlock the colour\r",
    .Item_Racing =
        "Your horse is racing\r\r"
        "You can upgrade or change its items\r"
        "after the race\r",

    .CoinChamp_Help =
        "Zid Erudova Rirido Did\r\r"
        "-Win diamonds!\r"
        "-The more players enrol, the bigger the prizes\r"
        "-Preliminaries, semi-finals and finals\r"
        "-Score as much as you can within a season\r"
        "-You race only the 8 horses that you receive\r"
        "-They arrive in your ranch when you enrol\r"
        "-They retire after their last race\r"
        "-They run only in this competition\r"
        "-The same 8 horses run in all three stages\r"
        "-Plan their races well, their life is limited\r",
    .CoinChamp_ConfirmRegister = "Enrol in Zid Erudova Rirido Did?\r",
    .CoinChamp_LittleRoom =
        "8 horses come with the entry\r"
        "Your ranch has room for {b}{1}{d} of them\r",
    .CoinChamp_Register1Win = "Must have at least 1 win to enrol\r",
    .CoinChamp_RegisterAlready = "You have already registered\r",
    .CoinChamp_RegisterAbort = "Registration finished\r",
    .CoinChamp_RegisterSuccess =
        "Successful enrolment\r"
        "Competition horses have been sent to your ranch and ready for training\r",
    .CoinChamp_HorsesRetired =
        "Zid Erudova Rirido Did:\r"
        "{1:you have not reached the semi-finals|you have not reached the finals|the finals are over}\r\r"
        "Your competition horses have retired\r",

    .Mail_DeleteAllReadMail = "Delete all read mail for good?\r",
    .Mail_ConfirmDelete = "Delete now?\r",
    .Mail_NoReadMail = "There is no read mail\r",
    .Mail_SendSuccess = "Mail sent\r",
    .Mail_BoxFull = "The other player's mailbox is full\r",

    .Setting_Reset =
        "{r}Account reset{d} deletes all game data\r"
        "on this device\r\r"
        "Note your jockey ID and password first:\r"
        "they bring your account back\r"
        "Reset this device?\r",
    .Setting_ConfirmReset = "Reset this device?\r",
    .Setting_SelectReset = "Reset the game on this device?\r",
    .Setting_DeleteAllSuccess =
        "Reset complete\r\r"
        "You can start afresh now\r",
    .Setting_ResetFailed = "The reset failed: this device cannot save\r\rYour account is still on it\r",
    .Login_Unreadable =
        "Your saved login cannot be read\r\rIt is kept in\r{b}{1}{d}\r\rWith your jockey ID and password, the "
        "button\rat the top right gets your account back\r",
    .Login_CannotSave = "This device cannot save\r\rA new account would be lost\rFree some storage and try again\r",
    .Sys_SaveFailed = "This device cannot save\r\rFree some storage before you quit,\ror your login may be lost\r",
    .Setting_ChangeDisplayRestart = "The new graphics start with your next login\r",

    .FriendZuva_SelectDelete = "Please choose the friends to remove first\r",
    .FriendZuva_InputUserID = "Please enter a jockey ID\r",
    .FriendZuva_UserIDNotFound = "Jockey ID not found\r",
    .FriendZuva_UserIDAlreadyExists = "Player was already added\r",
    .FriendZuva_MaxFriend = "Can only add {b}{1}{d} friends\r",

    .InviteCode_NotFound = "Invitation code not found\r",
    .InviteCode_Used = "This invitation code has already been used\r",
    .InviteCode_UsedOneTime = "You can use this offer only once\r",
    .InviteCode_Finish = "Your gift is in your account now\r",

    .RacingResult_ReturnHorse = "{r}{1}{d} completed its race\r",
    .RacingResult_RaceNoResult = "No results yet\r",
    .RacingResult_HorseCancel =
        "Your horse was not selected for the race, or\r"
        "the G1 race requires 8 players.\r"
        "Your enrolment fee and AP is refunded\r",
    .RacingResult_NoReplay = "No replay available now\r",

    .Facebook_ShareSuccess = "Shared on Facebook\r",
    .Facebook_ShareFailure = "Could not share on Facebook\r",
    .Facebook_FacebookLoginFailure = "Could not register with Facebook\r",
    .Facebook_FacebookRecoverFailure = "Could not log in with Facebook\r",

    .AdvView_Success = "Your new parts are in the backpack\r",
    .DailyBonus_getGift =
        "Welcome back\r\r"
        "This is {b}day {1}{d} of your 7-day login streak!\r\r"
        "Your gift has been sent\r",
    .DailyBonus_getGift_Horse =
        "Welcome back\r\r"
        "Consecutive login for 7 days!\r\r"
        "Gift: 5-star horse {b}{2}{d}\r"
        "Horse has been sent to your ranch\r",
    .InputCode_notNull = "Please enter {1}\r",
    .InputCode_Invalid = "Some of these characters cannot be used\r",
    .RaceResult_AddFriend = "Invite {b}{1}{d} to be friends\r",
    .Shop_FunctionNotAvailable = "This is not open yet\r",
    .InputName_InputEnglish = "Please use English letters only\r",
    .Comment_EnglishOnly =
        "Please use English letters, digits, spaces\r"
        "and simple punctuation only\r",
    .Comment_TooLog =
        "This comment is too long\r\r"
        "{r}15{d} characters at most\r",
    .CoinToNext10_PaySuccess = "Level unlocked\r",
    .SaveRecord_Success =
        "The race has been saved\r\r"
        "You can watch it from your profile\r",
    .SaveData_UpdateTimeNotMatch =
        "The horses of this race have changed,\r"
        "so it may end differently now\r\r"
        "Watch it anyway?\r",
    .SaveData_ConfirmDelete = "Delete this saved race?\r",
    .Chat_NoRoom = "The chat room is closed for now\r",
    .Chat_DeleteMsg = "Delete the messages in this chat room?\r",
    .UserChamp_Chatroom = "Congrats to【{1}】for winning the Season Championship",
    .UserChamp_Title =
        "Congrats! You’ve placed {1}\r\r"
        "in the Season Championship\r\r"
        "Prizes sent to your Gifts box\r",
    .UserChamp_Title_RacGroup =
        "Season Championship [{2}]: you’ve placed {1}!\r\r"
        "Prizes sent to your Gifts box\r",
    .UserG1Champ_Chatroom = "Congrats to【{1}】for winning the GI Championship",
    .UserG1Champ_Title =
        "Congrats! You’ve placed {1}\r\r"
        "in the GI Championship\r\r"
        "Prizes sent to your Gifts box\r",
    .UserWorldChamp_Chatroom = "Congrats to【{1}】for winning the World Tour tournament",
    .UserWorldChamp_Title =
        "Congrats! You’ve placed {1}\r\r"
        "in the World Tour tournament\r\r"
        "Prizes sent to your Gifts box\r",
    .HorseChamp_Chatroom = "Congrats to【{1}】and the jockey【{2}】for winning the Championship Races",
    .HorseChamp_Title =
        "Congrats! Your horse placed {1}\r\r"
        "in the Championship races\r\r"
        "Prizes sent to your Gifts box\r",
    .HorseChamp_Title_RacGroup =
        "Championship races [{2}]: your horse placed {1}!\r\r"
        "Prizes sent to your Gifts box\r",
    .UserBet_Chatroom = "Congrats to【{1}】for winning the Betting competition",
    .UserBet_Title =
        "Congrats! You’ve placed {1}\r\r"
        "in the Betting competition\r\r"
        "Prizes sent to your Gifts box\r",
    .UserAccBet_Chatroom = "Congrats to【{1}】for winning the Bets accumulation ranking",
    .UserAccBet_Title =
        "Congrats! You’ve placed {1}\r\r"
        "in the Bets accumulation ranking\r\r"
        "Prizes sent to your Gifts box\r",
    .CurBet_Title =
        "Congrats! You’ve placed {1}\r\r"
        "in the Betting Jackpot Championship\r\r"
        "Prizes sent to your Gifts box\r",
    .GroupChamp_Chatroom = "Congrats to the club【{1}】for winning the Club Season Championship",
    .GroupChamp_Title =
        "Club Season Championship [{2}]: your club placed {1}!\r\r"
        "Prizes sent to your Gifts box\r",
    .GroupChampG1_Chatroom = "Congrats to the club【{1}】for winning the Club GI Championship",
    .GroupChampG1_Title =
        "Congrats! Your club placed {1}\r\r"
        "in the Club GI Championship\r\r"
        "Prizes sent to your Gifts box\r",
    .UserTopTrainerCur_Chatroom = "Congrats to【{1}】for becoming the Best Jockey of this season",
    .HorseTopHorseCur_Chatroom = "Congrats to【{1}】, the Best Horse of this season, and to its jockey【{2}】",
    .GroupTopGroupCur_Chatroom = "Congrats to【{1}】for becoming the Best Club of this season",
    .GroupTopGroupCur_Title =
        "Congrats! Your club placed {1}\r\r"
        "in the Best Club GI Season Championship\r\r"
        "Prizes sent to your Gifts box\r",
    .ZuvaChamp_Chatroom = "Congrats to the jockey【{1}】for winning the Zuva Championship",
    .ZuvaChamp_Title =
        "Congrats! You’ve placed {1}\r\r"
        "in the Zuva Championship\r\r"
        "Prizes sent to your Gifts box\r",
    .ZuvaOnlineChamp_Chatroom = "Congrats to the jockey【{1}】for winning the Zuva Online Championship",
    .ZuvaOnlineChamp_Title =
        "Congrats! You’ve placed {1}\r\r"
        "in the Zuva Online Championship\r\r"
        "Prizes sent to your Gifts box\r",
    .UserG2Champ_Chatroom = "Congrats to【{1}】for winning the GII Apprentice Jockeys' Championship",
    .UserG2Champ_Title =
        "Congrats! You’ve placed {1}\r\r"
        "in the GII Apprentice Jockeys' Championship\r\r"
        "Prizes sent to your Gifts box\r",
    .DailyOneHorse_Title =
        "You won 5 races today!\r\r"
        "You receive a 5-star horse【{b}{1}{d}】\r\r"
        "Good luck again tomorrow!\r",
    .GroupPaidCredits = "Club leader sent {1} coins\r",
    .GroupPaidCoin = "Club leader sent {1} diamonds\r",
    .GroupMemberPayment_Coin = "【{1}】member bought {2} diamonds\r",
    .GroupMemberPayment_Credits = "【{1}】member bought {2} coins\r",
    .BetWinnerPaidAll_Title = "Congrats to【{1}】for winning the Betting competition",
    .BetWinnerPaidAll_Detail =
        "Every jockey receives {1} coins\r\r"
        "They are sent at 6pm today\r",
    .Race_Run = "Race Schedule {1} on {2}\r",
    .Welcome_Email_Title = "Welcome to Kestrova\r",
    .Welcome_Email_Detail =
        "Welcome to Kestrova\r\r"
        "Do you have any questions?\r\r"
        "Please visit our Facebook page\r",
    .Welcome_InviteCode =
        "Invite code {1}\r\r"
        "Enter it in the Gifts box of your stable\r"
        "for a present\r",
    .BuyHorseRecord_Title =
        "Congrats! You’ve placed {1}\r"
        "in the Recruit rebate contest\r\r"
        "{2>0?{b}{2}{d} diamonds wait in your Gifts box\r}"
        "A new horse comes to your ranch\r",
    .BuyHorseEvent_Title = "6-star {1} are up for RECRUIT this week!\r",
    .BuyHorseEvent_Detail =
        "{1>0?6-star horses RECRUIT RATE UP by {b}{1}%!{d}\r\r}"
        "LIMITED TIME horses recruit!\r"
        "From {b}{2}{d} til {b}{3}{d}\r"
        "LIMITED TIME horse recruits as below\r"
        "{4?- {b}{4}{d} {5: 【Mare】| 【Stallion】| 【Racehorse】}\r}"
        "{6?- {b}{6}{d} {7: 【Mare】| 【Stallion】| 【Racehorse】}\r}"
        "{8?- {b}{8}{d} {9: 【Mare】| 【Stallion】| 【Racehorse】}\r}"
        "{10?- {b}{10}{d} {11: 【Mare】| 【Stallion】| 【Racehorse】}\r}"
        "{12?- {b}{12}{d} {13: 【Mare】| 【Stallion】| 【Racehorse】}\r}"
        "Check our Facebook page for more details!\r",
};

}  // namespace TxtF
