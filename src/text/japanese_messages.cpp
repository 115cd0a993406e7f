// The Japanese messages.
// tables.h explains how a text is written.
#include "text/tables.h"

namespace TxtF {

// Holds the Japanese wording for the game's dialogs, notices, chat lines and mails as one
// read-only table, built by constant initialization so other static initializers can read it at
// any time. Entries are named initializers, which C++ requires in the order MessageTable declares
// its members, so a moved line stops the build. Numbered slots tie a text to its arguments by
// number, not position: Record_WinCoinChamp_Pre shows {3}, the rank, before {1} coins and {2}
// diamonds, so rewording may reorder slots but must not renumber them. Braces that open a section,
// as in {2>0?...}, must close after that section's \r.
constinit const MessageTable Msg_JPN{
    .Group_Create3GI = Unset,
    .Group_NameExists = "このクラブ名はすでに使われています。\r",
    .Group_Exists =
        "すでに別のクラブに所属しています。\r\r"
        "設立するには、先に退会してください。\r",
    .Group_CreateSuccess =
        "おめでとうございます！クラブを設立しました。\r\r"
        "メンバーを募集できます。\r",
    .Group_NameTooLong =
        "クラブ名が正しくありません。\r\r"
        "【日本語】{r}2-5{d}文字\r"
        "【英語】{r}4-20{d}文字\r",
    .Group_NotInviteMember = "このクラブはメンバーを募集していません。\r",
    .Group_MemberFull = "クラブは満員です。定員は{b}{1}{d}名です。\r",
    .Group_InviteMemberFull = "このクラブへの加入申請は上限に達しています。\r",
    .Group_InviteAlready = "このクラブにはすでに申請済みです。\r",
    .Group_InviteSend = "申請しました。リーダーの承認をお待ちください。\r",
    .Group_QuitAlready = "このクラブのメンバーではなくなりました。\r",
    .Group_ChangeGroup = "すでに別のクラブへ移籍しています。\r",
    .Group_ChangeInfoRight = "情報の変更はリーダーと副リーダーに限ります。\r",
    .Group_DeleteRight = "メンバーを除名できるのはリーダーだけです。\r",
    .Group_DeleteRecordRight = "記録を削除できるのはリーダーだけです。\r",
    .Group_ChangeInfoSuccess = "クラブ情報を変更しました。\r",
    .Group_LeaderAcceptNew = "加入を承認できるのはリーダーだけです。\r",
    .Group_LeaderDeleteNew = "加入申請を削除できるのはリーダーだけです。\r",
    .Group_UserAddOtherGroup = "この騎手は別のクラブに加入したところです。\r",
    .Group_RequestAcceptSuccess = "おめでとうございます！騎手{b}{1}{d}が加入しました。\r",
    .Group_UserinGroup = "騎手{b}{1}{d}はすでにメンバーです。\r",
    .Group_LeaderQuitMember = "騎手{b}{1}{d}をクラブから除名しますか？\r",
    .Group_MemberQuitAlready = "騎手{b}{1}{d}はすでに退会しています。\r",
    .Group_InputCreditsorCoin = "コインかダイヤの枚数を入力してください。\r",
    .Group_CreditsNotEnough =
        "クラブのコインが足りません。\r\r"
        "クラブの所持コインは{b}{1}{d}枚です。\r",
    .Group_CoinNotEnough =
        "クラブのダイヤが足りません。\r\r"
        "クラブの所持ダイヤは{b}{1}{d}枚です。\r",
    .Group_PaidSuccess = "コイン・ダイヤを支給しました。\r",
    .Group_LeaderQuitMemberSuccess = "騎手{b}{1}{d}をクラブから除名しました。\r",
    .Group_LeaderQuit =
        "クラブを解散しますか？\r\r"
        "注意：クラブに残ったコインとダイヤは失われます。\r"
        "解散の前に、すべて支給してください。\r",
    .Group_MemberQuit = "クラブを退会しますか？\r",
    .Group_LeaderQuitMemberFirst =
        "解散するには、先に全メンバーを除名してください。\r\r"
        "退会するには、先にリーダーを交代してください。\r",
    .Group_ConfirmChangeLeader = "リーダーを{b}{1}{d}に交代しますか？\r",
    .Group_ChangeLeaderToOther = "リーダーを任せるメンバーを1名選んでください。\r",
    .Group_ChangeLeaderRight = "リーダーを交代する権限がありません。\r",
    .Group_ChangeLeader3G1 = "リーダーになるにはGIで３勝以上が必要です。\r",
    .Group_NewLeader = "クラブの新リーダー：{b}{1}{d}\r",
    .Group_DeleteRecordG1 = "クラブの{b}GI王者グランプリ{d}記録を消去しますか？\r\r",
    .Group_DeleteTotalRecord = "クラブの{b}通算成績{d}を消去しますか？\r",
    .Group_LeaderRegisterChampIn = "【クラブ杯】はリーダーだけが設定できます。\r",
    .Group_ChampPeriodStart = "開始済みです。後のシーズンを選んでください。\r",
    .Group_ChampInAlready = "クラブ杯はすでに設定されています。\r",
    .Group_ChampInHelp =
        "クラブ杯のルール\r\r"
        "-開催シーズンはリーダーが決めます。\r"
        "-開始後は全メンバーが同じレースで競います。\r"
        "-12名を超える場合は２組に分かれます。\r"
        "-順位はポイント制で、上位ほど高得点です。\r"
        "-結果はクラブ杯の順位にのみ反映されます。\r"
        "-ほかの成績やグランプリには加算されません。\r"
        "-クラブ杯に賞金はありません。\r"
        "-国際レースは対象外です。\r",
    .Group_ChampFightCancel = "このクラブ対抗戦は中止されました。\r",
    .Group_ChampFightUnanswered =
        "相手が現れず、対抗戦は中止されました。\r"
        "賭けた分は戻りました。\r",
    .Group_ChampFightForfeit =
        "対抗戦の相手クラブが解散しました。\r"
        "双方の賭けを獲得しました。\r",
    .Group_ChampFightRecordExpired = "この対抗戦の記録は期限切れのため削除されました。\r",
    .Group_ChampFightSetAlready =
        "クラブ対抗戦と日程が重なります。\r"
        "別のシーズンを選んでください。\r",
    .Group_ChampInSetAlready =
        "クラブ杯と日程が重なります。\r"
        "別のシーズンを選んでください。\r",
    .Group_ChampFightRegister6Member = "対抗戦にはメンバー6名が必要です。\r",
    .Group_ConfirmChampFight =
        "クラブ対抗戦を開催しますか？\r\r"
        "注意：確定後は変更も取消もできません。\r",
    .Group_AcceptChampFight =
        "クラブ【{b}{1}{d}】に挑戦しますか？\r\r"
        "注意：確定後は変更も取消もできません。\r",
    .Group_LeaderRegisterChampFight = "【クラブ対抗戦】はリーダーだけが設定できます。\r",
    .Group_ChampFightAlready = "クラブ対抗戦はすでに設定されています。\r",
    .Group_ChampFightCreditsNotEnough = "対抗戦に賭けるコインは最低{b}1000{d}枚です。\r",
    .Group_ChampFightHelp =
        "クラブ対抗戦のルール\r\r"
        "-2つのクラブが1対1で戦います。\r"
        "-日時と賭けるコイン・ダイヤを決め【対戦募集】で\r"
        " 挑戦を待ちます。勝てば相手の分を獲得できます。\r"
        "-各クラブは事前に6名の出場者を選びます。\r"
        "-開催期間中はメンバーを変更できません。\r"
        "-そのシーズンは12名が同じ組で競います。\r"
        "-シーズンの合計ポイントが多いクラブの勝利です。\r"
        "-その間、全メンバーの賞金は国際レースのみです。\r",
    .Group_ChampPeriodStart1 = "対抗戦の設定と挑戦は１シーズン前までです。\r",
    .Group_AddRequestNoofG1 = "クラブに加入するにはGIで{b}{1}{d}勝以上が必要です。\r",
    .Group_CreateGroupNotOpen =
        "{r}VIP {1} {d}ではクラブを設立できません。\r\r"
        "先にVIPレベルを上げてください。\r",
    .Group_Create3G1 = "クラブを設立するにはGIで{b}{1}{d}勝以上が必要です。\r",

    .Register_Message1 = "エントリは出馬表確定の30秒前に締め切ります。\r",
    .Register_Message2 =
        "愛馬{r}{1}{d}はエントリ済みです。\r\r"
        "発走30秒前までに{r}【出馬表】{d}で待機してください。\r"
        "不在の場合は棄権となります。\r",
    .Register_Message3 =
        "厩舎の別の馬がこのレースにエントリ済みです。\r\r"
        "馬名：{r}{1}{d}\r",
    .Register_Message4 =
        "この馬の点数は{b}{1}{d}点です。\r\r"
        "国際レースには{b}115{d}点以上が必要です。\r",
    .Register_Message5 =
        "この馬の点数は{b}{1}{d}点です。\r\r"
        "GIレースには{b}105{d}点以上が必要です。\r",
    .Register_Message6 = "牝馬限定のレースです。\r",
    .Register_Message7 = "GIで1勝以上した馬だけがエントリできます。\r",
    .Register_Message8 = "1勝以上した馬だけがエントリできます。\r",
    .Register_Message9 = "2勝以上した馬だけがエントリできます。\r",
    .Register_Message10 = "4歳馬限定のレースです。\r",
    .Register_Message11 =
        "ダービーシリーズへの挑戦は生涯1シーズンです。\r"
        "この馬はすでにエントリしたことがあります。\r"
        "以降のシーズンにはエントリできません。\r",
    .Register_Message12_1 = "この馬は{1}mのレースに向いていません。",
    .Register_Message12_2 = "先に最適距離を調教しましょう。",
    .Register_Message13_1 = "馬がとても疲れています。",
    .Register_Message13_2 = "無理な出走は健康を大きく損ないます。",
    .Register_Message13_3 = "放牧 - ",
    .Register_Message13_4 = "オーツ麦 - ",
    .Register_Message14_1 = "このレースでは斤量が重くなります。",
    .Register_Message14_2 = "重い斤量は走りに影響します。",
    .Register_Message15 = "距離はこの馬に向いています。",
    .Register_Message16 =
        "調教不足です。矢印がオレンジなら出走できます。\r\r"
        "そこで、{b}黒ビールをぜひ与えましょう。{d}\r"
        "スピードとパワーが100%になります。\r",
    .Register_Message17 = "10歳を超えた馬は出走できず、引退となります。\r",
    .Register_Message18 = "2歳馬は出走できません。3歳まで調教しましょう。\r",
    .Register_Message19 = "ダイヤグランプリの馬は世界重賞に出走できません。\r",
    .Register_Message20 = "ダイヤグランプリはまだ始まっていません。\r",
    .Register_Message21 = "ダイヤグランプリの馬は国際レースに出られません。\r",
    .Register_Success =
        "愛馬{r}{1}{d}をエントリしました。\r\r"
        "発走30秒前までに{r}【出馬表】{d}で待機してください。\r"
        "不在の場合は棄権となります。\r",
    .Register_RaceNotReady = "このレースはまだ受付前です。{1}\r",
    .Register_HorseAddSpace =
        "牧場の頭数がVIPレベルの上限を超えています。\r\r"
        "VIPレベルを上げると、もっと多くの馬を飼えます。\r",
    .Register_ShortCondition1 = "1勝\r",
    .Register_ShortCondition2 = "2勝\r",
    .Register_ShortCondition3 = "4歳/1勝/今季第{1}レース\r",
    .Register_ShortCondition4 = "4歳/1勝\r",
    .Register_ShortCondition5 = "今季第{1}レース\r",
    .Register_ShortCondition6 = "GI勝/今季第{1}レース\r",
    .Register_ShortCondition7 = "GI勝\r",
    .Register_ShortCondition8 = "牝馬限定\r",
    .Register_ShortCondition9 = "4歳/GI勝\r",
    .Register_Condition1 =
        "{b}出走条件：{d}\r"
        "1勝以上していること\r",
    .Register_Condition2 =
        "{b}出走条件：{d}\r"
        "2勝以上していること\r",
    .Register_Condition3 =
        "{b}出走条件：{d}\r"
        "1.レースで1勝以上していること\r"
        "2.馬齢が4歳であること\r"
        "3.今季の第{1}レースに勝っていること\r"
        " {r}{2}{d}\r",
    .Register_Condition4 =
        "{b}出走条件：{d}\r"
        "1.レースで1勝以上していること\r"
        "2.馬齢が4歳であること\r",
    .Register_Condition5 =
        "{b}出走条件：{d}\r"
        "今季の第{1}レースに勝っていること\r"
        " {r}{2}{d}\r",
    .Register_Condition6 =
        "{b}出走条件：{d}\r"
        "1.GIで1勝以上していること\r"
        "2.今季の第{1}レースに勝っていること\r"
        " {r}{2}{d}\r",
    .Register_Condition7 =
        "{b}出走条件：{d}\r"
        "GIで1勝以上していること\r",
    .Register_Condition8 =
        "{b}出走条件：{d}\r"
        "牝馬であること\r",
    .Register_Condition9 =
        "{b}出走条件：{d}\r"
        "1.GIで1勝以上していること\r"
        "2.馬齢が4歳であること\r",
    .Register_Notice = "愛馬{1}がまもなく出走します。競馬場で応援しましょう！",

    .TrainTips2 = "高齢のため、引退をおすすめします。\r",
    .TrainTips3 = "ただいま調教中です。\r",
    .TrainTips4 = "ただいま食事中です。\r",
    .TrainTips5 =
        "{b}【高麗人蔘】{d}\r\r"
        "5レース多く走れるようになります。\r",
    .TrainTips6 =
        "{b}【オーツ麦】{d}\r\r"
        "スタミナがすぐに100%回復します。\r",
    .TrainTips7 =
        "{b}【黒ビール】{d}\r\r"
        "スピードとパワーがすぐに100%回復します。\r",
    .TrainTips8 =
        "{b}【コーンフレーク】{d}\r\r"
        "発馬、コーナー、気性が大幅に上がります。\r",
    .TrainTips9 =
        "{b}【ビタミン剤】{d}\r\r"
        "馬を最適な体重に整えます。\r",
    .TrainTips10 = "スピードとパワーが万全ではありません。",
    .TrainTips11 = "発馬、コーナー、気性を上げましょう。",
    .TrainTips12 = "ラップが目標に届きません。調教を続けましょう。",
    .TrainTips13 = "とても疲れています。調教の前に回復させましょう。",
    .TrainTips14 = "とても疲れています。調教の前に回復させましょう。",
    .TrainTips15 = "体重が適正ではありません。良い飼料で整えましょう。",
    .TrainTips16 = "疲れがたまっています。回復してから調教しましょう。",
    .TrainTips17 = "疲れがたまっています。回復してから調教しましょう。",
    .TrainTips18 = "体重が適正ではありません。良い飼料で整えましょう。",
    .TrainTips19 = "スピードとパワーが万全ではありません。",
    .TrainTips20 = "発馬、コーナー、気性の調教がもっと必要です。",
    .TrainTips21 = "レースへのエントリをおすすめします。\r",
    .TrainTips22 = "すでにエントリ済みです。\r",
    .TrainTips23 = "まもなく出走します。\r",
    .TrainTips2_Short = "高齢のため、引退をおすすめします。",
    .TrainTips3_Short = "調教中",
    .TrainTips4_Short = "食事中",
    .TrainTips10_Short = "おすすめ【ビール】か【黒ビール】",
    .TrainTips11_Short = "おすすめ【ミントシュガー】か【コーンフレーク】",
    .TrainTips13_Short = "おすすめ【特大人参】か【オーツ麦】",
    .TrainTips14_Short = "おすすめ【ゴールドムギ】か【オーツ麦】",
    .TrainTips15_Short = "おすすめ【ハチミツ】か【ビタミン剤】",
    .TrainTips16_Short = "おすすめ【人参】か【オーツ麦】",
    .TrainTips17_Short = "【人参】か【オーツ麦】を推奨します",
    .TrainTips18_Short = "おすすめ【人参】か【ビタミン剤】",
    .TrainTips19_Short = "おすすめ【シュートジャンプ】か【黒ビール】",
    .TrainTips20_Short = "おすすめ【トライアルブレーク】か【コーンフレーク】",
    .TrainTips21_Short = "絶好調です。エントリを！",
    .TrainTips_RMPos =
        "脚質適性は馬の能力の中で最も重要です。\r"
        "完熟期に入ると表示されます。\r\r"
        "脚質適性を上げる方法\r"
        "{b}{food10},{food11}{d}-上がることがあります。\r"
        "{b}{food15}{d}-高確率で上がります。\r",

    .User_AccountBlock = "アカウントエラーです。運営にご連絡ください。\r",
    .User_AccountLoginOtherDevice =
        "別の端末で使用中です。再ログインしてください。\r\r"
        "注意：複数の端末で同時にログインはできません。\r",
    .User_NameToLong = "名前は最大5文字です。\r",
    .User_AccountNotFound =
        "アカウントが見つかりません。\r\r"
        "端末をリセットしますか？\r",
    .User_NoCredits = "コインが足りません。所持数は{b}{1}{d}枚です。\r",
    .User_NoCoin = "ダイヤが足りません。所持数は{b}{1}{d}枚です。\r",
    .User_NoJockeyCoupon = "{b}騎手招待券がありません。{d}\r",
    .User_NoSpecialPoint = "特別ポイントが足りません。\r",
    .User_NoActionPoint =
        "行動ポイントが足りません。\r"
        "出走には{b}{1}{d}ポイント必要です。\r"
        "現在は{b}{2}{d}ポイントです。\r\r"
        "レースが終わるたびに1ポイント回復します。\r"
        "ダイヤ{b}5{d}枚で{b}60{d}ポイント追加することもできます。\r",
    .User_IDError =
        "騎手IDは{b}9{d}桁の数字です。\r\r"
        "IDは騎手情報に表示されています。\r",
    .User_InputTransferUser = "自分ではなく、相手の騎手IDを入力してください。\r",
    .User_AddActionPoint = "行動ポイントが{b}{1}{d}増えました。\r",
    .User_ChangeShirt = "勝負服を変更しますか？\r",
    .User_ChangeShirtFinish = "勝負服を変更しました。\r",
    .User_CoinToItemSuccess = "購入しました。{b}【{1}】{d}の所持数：{2}\r",
    .User_SetPassword =
        "先にパスワードを設定してください。\r\r"
        "パスワードの用途：\r"
        " 1. 別の端末へのアカウント引き継ぎ\r"
        " 2. アカウント復元\r",
    .User_OldPasswordNotMatch = "パスワードが違います。もう一度入力してください。\r",
    .User_InputPasswordError =
        "パスワードが正しくありません。\r\r"
        "8-10文字の英数字で入力してください。\r",
    .User_PasswordNotMatch = "パスワードが違います。もう一度入力してください。\r",
    .User_ChangePasswordSuccess = "パスワードを保存しました。\r",
    .User_UserIDNotFound = "この騎手IDは存在しません。\r",
    .User_FacebookIDNotFound = "このFacebookアカウントは連携されていません。\r",
    .User_FacebookLoginRegister =
        "Facebookアカウントと連携しますか？\r\r"
        "1. 別の端末にアカウントを引き継げます。\r"
        "2. なくしたアカウントを復元できます。\r",
    .User_FacebookLoginUnRegister = "Facebookとの連携を解除しますか？\r",
    .User_FacebookLoginRegisterSuccess = "Facebookと連携しました。\r",
    .User_FacebookLoginUnRegisterSuccess = "Facebookとの連携を解除しました。\r",
    .User_FacebookLoginRegisterError1 = "Facebookとはすでに連携済みです。\r",
    .User_FacebookLoginRegisterError2 =
        "このFacebookアカウントは使用済みです。\r\r"
        "別のFacebookアカウントを選んでください。\r\r"
        "連携できるゲームアカウントは1つだけです。\r",
    .User_ChangePasswordNotOpen =
        "{r}VIP {1} {d}ではパスワードを設定できません。\r\r"
        "先にVIPレベルを上げてください。\r",
    .User_ChangeShirtNotOpen =
        "{r}VIP {1} {d}では勝負服を変更できません。\r\r"
        "先にVIPレベルを上げてください。\r",

    .Breed_NotFound = "血統データが見つかりません。\r",
    .Breed_ConfirmHorseToBorn =
        "種牡馬{r}{1}{d}を{b}繁殖牧場へ送りますか？{d}\r\r"
        "注意：{b}繁殖牧場{d}へ送ると牧場には戻せません。\r",
    .Breed_DirectBorn = "直接繁殖に使えるのは種牡馬だけです。\r",
    .Breed_ToBornFinish = "馬が繁殖牧場に到着しました。\r",
    .Breed_HorseToBornOnly = "繁殖に使えるのは繁殖用の馬だけです。\r",
    .Breed_Win1G1ToRecover = "回復馬になるにはGIで一勝以上が必要です。\r",
    .Breed_ConfirmRetire =
        "愛馬{r}{1}{d}を引退させますか？\r\r"
        "注意：引退すると元に戻せません。\r",
    .Breed_NoRecoverHorse =
        "繁殖牧場に{b}回復馬がいません。{d}\r\r"
        "GIで1勝した競走馬を\r"
        "厩舎から送ると{b}回復馬になります。{d}\r",
    .Breed_Born5Horse = "{b}繁殖牝馬{d}が産めるのは生涯5頭までです。\r",
    .Breed_RecoverMethod =
        "{b}種牡馬{d}または{b}繁殖牝馬{d}の繁殖値を回復します。\r\r"
        "繁殖牧場の回復馬を5頭まで選び、\r"
        "愛馬{r}{1}{d}を回復させます。\r"
        "選んだ回復馬はすべていなくなります。\r\r"
        "繁殖値が100%になると繁殖できます。\r"
        " -GIシリーズ制覇で50%アップ\r"
        " -国際レース勝利で40%アップ\r"
        " -GI勝利で20%アップ\r",
    .Breed_5Horse = "回復馬は{b}5{d}頭まで選べます。\r",
    .Breed_SpaceFull = "繁殖牧場の馬房は{b}1000{d}室までです。\r",
    .Breed_AddSpaceFinish = "繁殖牧場を増築しました。{b}{1}{d}頭まで飼えます。\r",
    .Breed_BornHorseOnly = "繁殖値を回復できるのは種牡馬と繁殖牝馬だけです。\r",
    .Breed_100Per = "繁殖値は100%です。回復の必要はありません。\r",
    .Breed_AtLeastoneRecoverHorse = "回復馬を1頭以上選んでください。\r",
    .Breed_ConfirmCoinToRecover = "この馬の繁殖値を回復しますか？\r",
    .Breed_AtLeastFMHorse = "繁殖値100%の{b}種牡馬{d}と{b}繁殖牝馬{d}が1頭ずつ必要です。\r",
    .Breed_FatherNot100 = "父馬の繁殖値が100%に達していません。\r",
    .Breed_MotherNot100 = "母馬の繁殖値が100%に達していません。\r",
    .Breed_MotherBorn5 = "牝馬が繁殖できるのは生涯５回までです。\r",
    .Breed_BornFinish =
        "仔馬が生まれ、牧場で3年間育ちました。\r\r"
        "これから厩舎に移り、調教を始めます。\r",
    .Breed_CoinChamp = "ダイヤグランプリの馬は繁殖・回復に使えません。\r",
    .Breed_ComingSoon = "繁殖機能は近日開放予定です。\r",
    .Breed_FullAddSpace =
        "繁殖牧場は満杯です。{r}VIP {1} {d}は{b}{2}{d}頭まで。\r\r"
        "VIPレベルを上げると、もっと多くの馬を飼えます。\r",
    .Breed_MakeRoom = "繁殖牧場の馬を引退させると、空きができます。\r",

    .ZuvaRace_NoReplayRecord = "リプレイがありません。\r",
    .ZuvaRace_LevelClose = "{b}Level {1}{d} は近日開放予定です。\r",
    .ZuvaRace_ConfirmRaceQuit = "レースを棄権しますか？\r",
    .ZuvaRace_ConfirmCardQuit =
        "レースを棄権しますか？\r\r"
        "注意：使ったハートは戻りません。\r",
    .ZuvaRace_ConfirmYoutube =
        "レース動画の再生にはデータ通信を使用します。\r\r"
        "再生しますか？\r",
    .ZuvaRace_Pause = "レースを一時停止しています。\r",
    .ZuvaRace_ZuvaChampEnd = "Zuva ポイント賞は終了。次回をお待ちください。\r",
    .ZuvaRace_HorseRetire = "この馬はもうZuvaのレースに出走できません。\r",
    .ZuvaRace_DistanceNotMatch =
        "この馬に合わない距離です。\r\r"
        "それでもエントリしますか？\r",
    .ZuvaRace_OnlineChangeRaceInfo = "次のレースへの切り替えを準備中です。\r",
    .ZuvaRace_ZuvaOnlineChampReady = "オンラインレースを準備中です。\r",
    .ZuvaRace_ZuvaOnlineLevel5 = "Level{b} 3 {d}クリアでオンライン対戦が開放されます。\r",
    .ZuvaRace_OnlineServerFull =
        "オンライン対戦が混み合い、競馬場は満員です。\r\r"
        "しばらくしてからお試しください。\r",
    .ZuvaRace_ZuvaOnlineRegisterFalse = "エントリに失敗しました。もう一度お試しください。\r",
    .ZuvaRace_ZuvaOnlineRegisterAlready = "別レースにエントリ済みです。馬場へ出ますか？\r",
    .ZuvaRace_RaceSchChange = "受付は終了し、次のレースに切り替わりました。\r",
    .ZuvaRace_OnlineRaceStart = "レースはすでに始まっています。\r",
    .ZuvaRace_OnlineRaceFinish = "レースはすでに終了しました。\r",
    .ZuvaRace_OnlineResultMissed =
        "オンラインレースは終了しましたが、\r"
        "結果を受信できませんでした。\r\r"
        "再ログインしてください。\r",
    .ZuvaRace_OnlineRaceConnectFalse = "接続に失敗しました。このまま待ちますか？\r",
    .ZuvaRace_OnlineConnectError =
        "通信が切れたため、レースを中止しました。\r"
        "通信環境をご確認ください。\r",
    .ZuvaRace_RanchLevel3 =
        "Level{b} 3 {d}をクリアすると次の機能が開放されます。\r\r"
        "-牧場と厩舎\r"
        "-シーズンレース、オンライン対戦、各グランプリ\r"
        "-クラブとフレンド\r",

    .SchMessage_Event_Title1 = "【1.シーズングランプリ】本日{1}開催\r",
    .SchMessage_Event_Title2 = "【2.GI王者グランプリ】本日{1}開催\r",
    .SchMessage_Event_Title3 = "【3.世界重賞】本日{1}開催\r",
    .SchMessage_Event_Title4 = "【4.競馬グランプリ】本日{1}開催\r",
    .SchMessage_Event_Title5 = "【5.クラブGI王者グランプリ】本日{1}開催\r",
    .SchMessage_Event_Title6 = "【6.クラブシーズングランプリ】本日{1}開催\r",
    .SchMessage_Event_Title7 = "【7.払戻金ランキング】本日{1}開催\r",
    .SchMessage_Event_Title8 = "【8.累計払戻金ランキング】本日{1}開催\r",
    .SchMessage_Event_Title9 = "【9.世界賞金王決定戦】本日{1}開催\r",
    .SchMessage_Event_Title10 = "【10.最優秀騎手GIシーズン戦】本日{1}開催\r",
    .SchMessage_Event_Title_Next10 = "次回【10.最優秀騎手GIシーズン戦】{1}開催\r",
    .SchMessage_Event_Title11 = "【11.最優秀馬GIシーズン戦】本日{1}開催\r",
    .SchMessage_Event_Title_Next11 = "次回【11.最優秀馬GIシーズン戦】{1}開催\r",
    .SchMessage_Event_Title12 = "【12.最優秀クラブGIシーズン戦】本日{1}開催\r",
    .SchMessage_Event_Title_Next12 = "次回【12.最優秀クラブGIシーズン戦】{1}開催\r",
    .SchMessage_Event_Title13 = "次回【13.Zuva ポイント賞】{1}開催\r",
    .SchMessage_Event_Title14 = "次回【14.Zuva オンラインEスポーツ賞】{1}開催\r",
    .SchMessage_Event_Title15 = "次回【15.見習騎手GII大会】{1}開催\r",
    .SchMessage_Event_Title_Horse =
        "優勝すると次の馬がもらえます。\r"
        "{1?-{b}{1}{d} 【{2}つ星】\r}"
        "{3?-{b}{3}{d} 【{4}つ星】\r}"
        "{5?-{b}{5}{d} 【{6}つ星】\r}"
        "{7?-{b}{7}{d} 【{8}つ星】\r}"
        "{9?-{b}{9}{d} 【{10}つ星】\r}",

    .Horse_Full =
        "厩舎は満杯です。\r\r"
        "飼えるのは{b}{1}{d}頭までです。\r",
    .Horse_AddSpaceFinish = "厩舎で{b}{1}{d}頭まで飼えるようになりました。\r",
    .Horse_SystemError = "データに問題があります。もう一度お試しください。\r",
    .Horse_HorseNotFound =
        "この馬は厩舎にいません。\r\r"
        "データに問題があります。再ログインしてください。\r",
    .Horse_HorseRetired =
        "この馬はすでに引退しています。\r\r"
        "データに問題があります。再ログインしてください。\r",
    .Horse_ConfirmRetire =
        "愛馬{r}{1}{d}を引退させますか？\r\r"
        "{b}注意：馬はいなくなり、回復馬にもなりません。{d}\r",
    .Horse_SpaceFull = "厩舎の馬房は{b}20{d}室までです。\r",
    .Horse_None_Short = "まだ馬がいません",
    .Horse_RetireRegistered =
        "愛馬{r}{1}{d}はエントリ済みです。\r\r"
        "引退できるのはレースの後です。\r",
    .Horse_AlreadyTraining =
        "愛馬{r}{1}{d}は調教か食事を済ませています。\r\r"
        "調教と食事は1レースにつきどちらか1回です。\r"
        "今のレースが終わるまでお待ちください。\r",
    .Horse_RacingNow =
        "愛馬{r}{1}{d}は出走中です。\r\r"
        "調教と食事はレースの後にできます。\r",
    .Horse_PrepareRacing =
        "愛馬{r}{1}{d}は出走準備中です。\r\r"
        "調教と食事はお休みです。\r",
    .Horse_SpecialItemExpired = "この調教・飼料は期限切れです。\r",
    .Horse_SpecialItemNoStock = "{b}{1}{d}の在庫がありません。\r",
    .Horse_Food1EatOne = "高麗人蔘を与えられるのは1頭につき1回だけです。\r",
    .Horse_ConfirmToBreed =
        "愛馬{r}{1}{d}を繁殖入りさせますか？\r\r"
        "この馬は{b}繁殖牝馬{d}になり、二度と出走できません。\r\r"
        "繁殖値は{b}{2}%{d}です。繁殖には100%必要です。\r",
    .Horse_ConfirmToRecoverHorse =
        "愛馬{r}{1}{d}を引退させますか？\r\r"
        "引退後は{b}回復馬{d}として繁殖馬の繁殖値を回復します。\r",
    .Horse_ConfirmChampInDelete = "クラブ杯を中止しますか？\r",
    .Horse_FullAddSpace =
        "厩舎は満杯です。{r}VIP {1} {d}の上限は{b}{2}{d}頭です。\r\r"
        "VIPレベルを上げると、もっと多くの馬を飼えます。\r",
    .Horse_MakeRoom =
        "馬を引退させるか、繁殖牝馬やGI勝ち馬を\r"
        "繁殖牧場へ送ると、空きができます。\r",

    .Bet_NotStart = "ベットの受付はまだ始まっていません。\r",
    .Bet_Stop = "ベットは締め切りました。\r",
    .Bet_StopCancelTempBet =
        "ベットは締め切りました。\r"
        "未確定分は取り消し、コインを返還しました。\r",
    .Bet_CreditsNotEnough = "コインが足りません。ショップで入手できます。\r",
    .Bet_CreditsNotEnoughNewUser =
        "新規アカウントは1時間後からベットできます。\r\r"
        "ベット開放まで:{b}{1}{d}分\r",
    .Bet_CancelBet = "ベットが未完了です。未確定分を取り消しますか？\r",
    .Bet_PayReady = "レースが終了しました。ベットを照合しています。\r",
    .Bet_PayNotConfirm = "払戻金はまだ発表されていません。\r",
    .Bet_Already = "払戻済みです。コインはアカウントに入りました。\r",
    .Bet_RaceCacnel = "レース中止のため、コインを返還しました。\r",
    .Bet_NotWinPay = "残念、はずれです。\r",
    .Bet_NeverConfirmed = "はずれです。未確認のベットがあります。\r再ログインしてコインを更新してください。\r",
    .Bet_InDoubt =
        "ベットは受付済みの可能性があります。\r{b}[確定ベット]{d}で確認できます。\r二重に支払うことはありません。\r",
    .Bet_LeaveInDoubt =
        "ベットは受付済みの可能性があります。\r{b}[確定ベット]{d}"
        "で確認できます。\r二重に支払うことはありません。\r\r確認せずに戻りますか？\r",
    .Bet_NeverTaken = "ベットは受け付けられていません。\rコインも支払われていません。\r",
    .Bet_Last30Sec = "残り30秒です。お早めにベットを確定してください。\r",
    .Bet_TClose = "このレースでは3連単の発売はありません。\r",
    .Bet_BetOver =
        "1点あたりのベットは{b}{1}{d}口までです。\r\r"
        "VIP1-1点あたり最大{b}60{d}口\r"
        "VIP2以上-1点あたり最大{b}99{d}口\r",
    .Bet_NoBetPayInfo = "古いレースのため、ベット情報は削除されました。\r",
    .Bet_Success =
        "ベットを受け付けました。\r\r"
        "注意：オッズはベット額によって変動します。\r\r"
        "最終オッズが適用されます。\r",

    .Ranch_Full =
        "牧場は満杯です。飼えるのは{b}{1}{d}頭までです。\r\r"
        "馬房は1000室までで、これ以上は増築できません。\r\r",
    .Ranch_AddSpaceFinish =
        "牧場を増築しました。{b}{1}{d}頭まで飼えます。\r\r"
        "さらに増築しますか？\r",
    .Ranch_SystemError = "データエラーです。もう一度お試しください。\r",
    .Ranch_HorseNotFound =
        "この馬は牧場にいません。\r\r"
        "データに問題があります。再ログインしてください。\r",
    .Ranch_HorseRetired =
        "この馬は引退済みです。\r\r"
        "データに問題があります。再ログインしてください。\r",
    .Ranch_HorseBid = "この馬はセリに出品中で、終了後に牧場へ戻ります。\r",
    .Ranch_ConfirmRetire =
        "愛馬{r}{1}{d}を引退させますか？\r\r"
        "注意：引退すると元に戻せません。\r",
    .Ranch_HorseToRace = "この馬はすでに厩舎へ移っています。\r",
    .Ranch_HorseCombine = "この馬はすでに合成に使われました。\r",
    .Ranch_ConfirmHorseToRace =
        "愛馬{r}{1}{d}を厩舎へ送りますか？\r\r"
        "注意：厩舎へ送ると牧場には戻せません。\r",
    .Ranch_SpaceFull = "牧場の馬房は{b}1000{d}室までです。\r",
    .Ranch_HorseToRaceFinish = "馬が無事に厩舎へ到着しました。\r",
    .Ranch_ChineseHorseNameInvalid = "馬名が正しくありません。【日本語】{r}2-10{d}文字\r",
    .Ranch_EnglishHorseNameInvalid = "馬名が正しくありません。【日本語】{r}2-10{d}文字\r",
    .Ranch_FullAddSpace =
        "牧場は満杯です。{r}VIP {1} {d}の上限は{b}{2}{d}頭です。\r\r"
        "VIPレベルを上げると、もっと多くの馬を飼えます。\r",
    .Ranch_RoomLeft =
        "牧場で飼えるのはあと{b}{1}{d}頭です。\r\r"
        "VIPレベルを上げると、もっと多くの馬を飼えます。\r",
    .Ranch_MakeRoom =
        "厩舎へ移す、合成する、引退させるなどして、\r"
        "牧場に空きを作ってください。\r",
    .Ranch_BuyHorseRecordEvents =
        "ホースリクルート償還賞\r\r"
        "-購入イベントと同時に開催されます。\r"
        "-馬の購入ごとに得点が入ります(CMも対象)。\r"
        "-VIPレベルが高いほど得点が増えます。\r"
        "-得点の上位には順位ごとの率でダイヤが戻ります。\r"
        "-ダイヤはイベント終了時に付与されます。\r\r"
        "ランキングは右の点滅ボタンから見られます。\r",

    .NewUser_Intro =
        "{b}{1}{d}さん、こんにちは。\r\r"
        "Kestrovaへようこそ！\r\r"
        "私はあなたの専属秘書です。\r\r"
        "まずは牧場へご案内します。\r",
    .NewUser_GetHorse =
        "届いたサラブレッド3頭をお受け取りください。\r\r"
        "右の点滅ボタンを押してください。\r",
    .NewUser_SeeHorse =
        "まずは新しい馬を見てみましょう。\r\r"
        "星：多いほど優秀な馬です。\r"
        "距離：その馬が走れる距離の範囲です。\r\r"
        "確認したら、厩舎へ送る馬を1頭選んでください。\r\r"
        "右の点滅ボタンを押してください。\r",
    .NewUser_MoveHorse =
        "いよいよ競走馬デビューです。厩舎へ移動します。\r\r"
        "到着したら調教を始めましょう。\r",
    .NewUser_MoveHorseAgain =
        "馬が到着しました。\r\r"
        "厩舎には3頭必要です。あと{b}{1}{d}頭選んでください。\r\r"
        "もう一度、右の点滅ボタンを押してください。\r",
    .NewUser_GotoStable =
        "すべての馬が到着しました。\r\r"
        "厩舎へご案内して、調教についてご説明します。\r",
    .NewUser_StableIntro =
        "まずは厩舎の設備をご紹介します。\r\r"
        "右のボタンは馬の情報、調教と食事、装備です。\r\r"
        "では、さっそく調教しましょう。\r"
        "点滅している{b}【{food7}】{d}を押してください。\r",
    .NewUser_JockeyIntro =
        "調教師も馬の仕上がりに満足しています。\r\r"
        "次は騎手学校へご案内します。\r",
    .NewUser_JockeyIntro2 =
        "Kestrovaは世界の騎手と競う競馬ゲームです。\r\r"
        "一流の騎手になるには騎乗技術が欠かせません。\r\r"
        "騎乗の基礎コースをご用意しました。\r\r"
        "まずはこちら：{b} Level 1{d}\r",
    .NewUser_ZuvaRaceCardInfo =
        "{b}Level 1 {d}はどの馬で勝ってもクリアです。\r\r"
        "出走馬は12頭で、赤があなたの騎乗馬です。\r\r"
        "各馬の情報を見たら、右の点滅ボタンで発走です。\r",
    .NewUser_RaceLost =
        "もう一度やってみましょう。\r\r"
        "再挑戦：{b} Level 1{d}\r",
    .NewUser_Finish1 =
        "クリアおめでとうございます：{b}Level 1{d}！\r\r"
        "各Levelの世界記録で他の騎手の乗り方を学べます。"
        "記録は誰でも狙えます。\r\r"
        "まずはLevel 17へ。その後は標準モードで騎乗し、"
        "4時間ごとのシーズンで最高の賞を競いましょう。\r\r",
    .NewUser_Finish2 =
        "シーズンのレース前に選べる操作モード\r"
        "簡易：決めたペースを馬が保ちます。\r"
        "標準：自分で加減速し、緑の範囲を保てます。\r"
        "騎手：補助もムチのヒントもありません。\r\r"
        "3つの操作モードはいずれも(13)Zuva ポイント賞と(14)Zuva オンラインEスポーツ賞でも試せます。\r",
    .NewUser_Finish3 =
        "調教や繁殖、オンライン対戦、クラブやレースなど、楽しみ方はさまざまです。\r\r"
        "詳しくはFacebookページをご覧ください。\r\r"
        "{b}赤い小屋{d}のボタンで厩舎へ戻れます。\r",
    .NewUser_BuyHorse =
        "{b}{1}{d}さん、最初の馬を購入しましょう！\r\r"
        "{b}10匹購入{d}を選んでください。\r",
    .NewUser_BuyTenSuccess =
        "おめでとうございます！10頭の馬を迎えました。\r\r"
        "牧場へ会いに行きましょう。\r",
    .NewUser_LastTips =
        "基本の説明は以上です。\r\r"
        "馬を調教してレースにエントリし、\r"
        "自らの騎乗で勝利をつかみましょう。\r",
    .NewUser_RaceCardInfo =
        "こちらが【出馬表】です。\r\r"
        "このレースの全出走馬と\r"
        "これまでの戦績を確認できます。\r\r"
        "ベットは発走前に済ませましょう。\r",

    .RaceCard_RaceCancel =
        "このレースは中止になりました。\r\r"
        "登録料、騎乗料、行動ポイントを返還しました。\r",
    .RaceCard_2DayReplay = "リプレイを見られるのは2日以内のレースだけです。\r",
    .RaceCard_NotReady = "出馬表を準備中です。まもなくレースが始まります。\r",
    .RaceCard_NotStart = "このレースはまだ始まっていません。\r",
    .RaceCard_RaceStart = "騎乗指示は発走15秒前までに出してください。\r",
    .RaceCard_NoHorseRegister = "出走する馬がいません。\r",
    .RaceCard_JockeyGuideSuccess = "騎乗指示を出しました。\r",
    .RaceCard_BackMessage =
        "発走30秒前までに【出馬表】へお戻りください。\r\r"
        "不在の場合は棄権となります。\r\r"
        "このまま画面を離れますか？\r",
    .RaceCard_EasyControlBox =
        "【簡易操作】モードを選ぶと\r"
        "- 馬のスピードを緑の範囲に保ちやすくなります。\r"
        "- ムチのヒントが表示されます。\r",
    .RaceCard_ChangeRMRaceNoReady = "レースを準備中です。\r",
    .RaceCard_ChangeRMRaceFinish = "まもなく発走のため、脚質は変更できません。\r",
    .RaceCard_ChangeRMVIP = "脚質の変更には{b} VIP {1}{d} 以上が必要です。\r",
    .RaceCard_ChangeRMSuccess = "脚質を変更しました。\r",
    .RaceCard_WorldRaceSpecialHorse =
        "【期間限定イベント】一時間以内で世界重賞大賞の全レースを勝ち抜こう\r"
        "6つ星馬を獲得するチャンスあり【{b}{1}{d}】\r\r"
        "イベント開放時間\r"
        "{r}{2}{d}から{r}{3}{d}まで。\r",

    .Friend_IDNotFound = "この騎手IDは存在しません。\r",
    .Friend_Full = "もう追加できません。フレンドは{1}名までです。\r",
    .Friend_UserFull = "相手のフレンドが上限に達しています。\r",
    .Friend_AlreadyFriend = "{b}{1}{d}さんはすでにフレンドです。\r",
    .Friend_AlreadyAdd =
        "すでに{b}{1}{d}さんに申請済みです。\r\r"
        "再申請は不要です。相手の承認をお待ちください。\r",
    .Friend_AlreadyAdd2 =
        "この相手にはすでに申請済みです。\r\r"
        "再申請は不要です。相手の承認をお待ちください。\r",
    .Friend_IDError = "騎手IDが正しくありません。\r",
    .Friend_RequestSuccess =
        "騎手{b}{1}{d}さんにフレンド申請しました。\r\r"
        "相手の承認をお待ちください。\r",
    .Friend_Delete = "フレンドの{b}{1}{d}さんを削除しますか？\r",
    .Friend_RequestDelete = "騎手{b}{1}{d}からの申請を削除しますか？\r",
    .Friend_AddFriendBonus = "フレンド10名の招待でダイヤ{b}{1}{d}枚を進呈します。\r",
    .Friend_FriendBonusSuccess = "フレンド10名達成！ダイヤ{b}{1}{d}枚を獲得しました。\r",

    .Record_JockeyHint =
        "騎乗のコツは各レースの記録から学べます。\r\r"
        "発馬─上下の矢印を一直線に。離れると遅れます。\r\r"
        "ペース─上位騎手のSPバーの位置に注目しましょう。距離や脚質ごとにコツがあります。\r\r"
        "ムチ─リズムが大切。速すぎるとPWRが急減します。\r",
    .Record_TopTrainer_Title1 =
        "おめでとうございます！今季の最優秀騎手です。\r\r"
        "最優秀騎手の報酬\r"
        "{1>0?-コイン{b}{1}{d}枚\r}"
        "{2>0?-ダイヤ{b}{2}{d}枚\r}",
    .Record_TopTrainer_Title2 =
        "おめでとうございます！今季の騎手2位です。\r\r"
        "騎手2位の報酬\r"
        "{1>0?-コイン{b}{1}{d}枚\r}"
        "{2>0?-ダイヤ{b}{2}{d}枚\r}",
    .Record_TopTrainer_Title3 =
        "おめでとうございます！今季の騎手3位です。\r\r"
        "騎手3位の報酬\r"
        "{1>0?-コイン{b}{1}{d}枚\r}"
        "{2>0?-ダイヤ{b}{2}{d}枚\r}",
    .Record_TopHorse_Title1 =
        "おめでとうございます！愛馬が今季の最優秀馬です。\r\r"
        "最優秀馬の報酬\r"
        "{1>0?-コイン{b}{1}{d}枚\r}"
        "{2>0?-ダイヤ{b}{2}{d}枚\r}",
    .Record_TopHorse_Title2 =
        "おめでとうございます！愛馬が今季の2位です。\r\r"
        "最優秀馬2位の報酬\r"
        "{1>0?-コイン{b}{1}{d}枚\r}"
        "{2>0?-ダイヤ{b}{2}{d}枚\r}",
    .Record_TopHorse_Title3 =
        "おめでとうございます！愛馬が今季の3位です。\r\r"
        "最優秀馬3位の報酬\r"
        "{1>0?-コイン{b}{1}枚{d}\r}"
        "{2>0?-ダイヤ{b}{2}枚{d}\r}",
    .Record_TopTrainer_Title_Special =
        "祝！最優秀騎手GIシーズン戦で{1}位です。\r\r"
        "賞品はギフトボックスに届いています。\r",
    .Record_TopHorse_Title_Special =
        "祝！最優秀馬GIシーズン戦で{1}位です。\r\r"
        "賞品はギフトボックスに届いています。\r",
    .Record_WinCoinChamp_Pre =
        "祝！ダイヤグランプリ予選で{3}位です。\r\r"
        "報酬\r"
        "-コイン{b}{1}{d}枚\r"
        "-ダイヤ{b}{2}{d}枚\r",
    .Record_WinCoinChamp_Sem =
        "祝！ダイヤグランプリ準決勝で{3}位です。\r\r"
        "報酬\r"
        "-コイン{b}{1}{d}枚\r"
        "-ダイヤ{b}{2}{d}枚\r",
    .Record_WinCoinChamp_Final =
        "祝！ダイヤグランプリ決勝で{3}位です。\r\r"
        "報酬\r"
        "-コイン{b}{1}{d}枚\r"
        "-ダイヤ{b}{2}{d}枚\r",

    .Gift_Expired = "このギフトは期限切れで無効になりました。\r",
    .Gift_Get = "このギフトは受け取り済みです。\r",
    .Gift_Credits = "コインが{b}{1}{d}枚増えました。\r",
    .Gift_Coin = "ダイヤが{b}{1}{d}枚増えました。\r",
    .Gift_ActionPoint = "行動ポイント獲得：{b}{1}{d}\r",
    .Gift_ActionPointError =
        "行動ポイントの上限は{b}{1}{d}です。\r\r"
        "ポイントを使ってから受け取ってください。\r",
    .Gift_Food = "{b}{1}{d}{b}{2}{d}個を獲得しました。\r",
    .Gift_HorseItem = "{b}{1}{d}が{b}{2}{d}個増えました。\r",
    .Gift_JockeyCoupon = "騎手招待券が{b}{1}{d}枚増えました。\r",
    .Gift_CreditsError =
        "コインがVIPレベルの所持上限を超えてしまいます。\r\r"
        "先にVIPレベルを上げてください。\r",
    .Gift_CoinError =
        "ダイヤがVIPレベルの所持上限を超えてしまいます。\r\r"
        "先にVIPレベルを上げてください。\r",

    .RanchTransfer_UserNotFound = "入力された騎手IDは存在しません。\r",
    .RanchTransfer_Block = "相手のアカウントは停止されています。\r",
    .RanchTransfer_Full = "相手の牧場は満杯です。\r",
    .RanchTransfer_Finish = "馬が無事に相手の牧場へ到着しました。\r",
    .RanchTransfer_Born1Cannot = "種牡馬は譲渡できません。\r",
    .RanchTransfer_CoinChamp = "ダイヤグランプリの馬は譲渡できません。\r",
    .RanchTransfer_FirstHorseCannot = "この競走馬は譲渡できません。\r",
    .RanchTransfer_NotOpen =
        "{r}VIP {1} {d}では馬を譲渡できません。\r\r"
        "先にVIPレベルを上げてください。\r",
    .RanchTransfer_NotReceive = "相手は{r}VIPです {1} {d}のため馬を受け取れません。\r",
    .RanchTransfer_NotCombine =
        "{r}VIP {1} {d}では馬を合成できません。\r\r"
        "先にVIPレベルを上げてください。\r",

    .Sys_ConfirmLang =
        "{b}日本語でよろしいですか？{d}\r\r"
        "注意：選択後は言語を変更できません。\r",
    .Sys_ConfirmInputName = "騎手名は後から変更できません。よろしいですか？\r",
    .Sys_QuitGame = "ゲームを終了しますか？\r",
    .Sys_UpgradeNewVerion =
        "最新バージョンに更新してください。\r\r"
        "最新バージョン：{b}{1}{d}\r\r"
        "詳しくはFacebookページをご覧ください。\r",
    .Sys_ServerMaintenance =
        "ただいま定期メンテナンス中です。\r\r"
        "再開時刻：{b}{1}{d}\r\r"
        "詳しくはFacebookページをご覧ください。\r",
    .Sys_SystemError =
        "データに問題があります。\r\r"
        "再ログインするか、\r"
        "{b}アカウント復元{d}をご利用ください。\r",
    .Sys_SystemError_Login =
        "データに問題があります。\r\r"
        "{b}アカウント復元{d}か{b}端末リセットをお試しください。{d}\r",
    .Sys_DataTransferError =
        "通信に失敗しました。接続をご確認ください。\r\r"
        "もう一度試しますか？\r",
    .Sys_GivenUp =
        "サーバーから応答がありません。\r\r"
        "操作の結果を確認するため、\r"
        "再ログインしてください。\r",
    .Sys_AccountErrorRelogin = "アカウントエラーです。再ログインしてください。\r",
    .Sys_RestartLogin = "日付が変わりました。再ログインしてください。\r",

    .RanchMix_100Per = "もう合成できません。上がる星は1つまでです。\r",
    .RanchMix_NotHorse = "牧場に合成できる馬がほかにいません。\r",
    .RanchMix_MixOneTime = "馬を合成できるのは1回だけです。\r",
    .RanchMix_5Horse = "合成に使う馬は{b}5{d}頭まで選べます。\r",
    .RanchMix_SelectHorse = "合成に使う馬を1頭以上選んでください。\r",
    .RanchMix_Success = "合成が完了しました。強化率：{b}{1}%{d}\r",
    .RanchMix_6StarCannot = "6つ星馬は合成できません。\r",
    .RanchMix_ConfirmMix =
        "馬の合成方法\r\r"
        "牧場の馬を5頭まで選び、\r"
        "{r}{1}{d}と合成します。\r\r"
        "馬のすべての能力を強化できます。\r"
        "合成に使った馬はいなくなります。\r"
        "合成は{b}1頭につき1回だけ{d}、\r"
        "強化は最大{b}100%{d}(星1つ分)です。\r",
    .RanchMix_CoinChamp = "ダイヤグランプリの馬は合成できません。\r",

    .Login_UserNameTooLong =
        "騎手名が正しくありません。\r\r"
        "【日本語】{r}2-5{d}文字\r"
        "【英語】{r}4-20{d}文字\r",
    .Login_UserNameExists =
        "この騎手名はすでに使われています。\r"
        "別の名前にしてください。\r",
    .Login_InviteCodeError = "招待コードが正しくありません。\r",
    .Login_InviteCodeNotExist = "存在しない招待コードです。入力をご確認ください。\r",
    .Login_InviteCodeUsed = "この招待コードはすでに使われています。\r",
    .Login_InputInviteCode =
        "クローズドテスト中は招待コードが必要です。\r\r"
        " Facebookページでお問い合わせください。\r",
    .Login_LangError = "言語が違います。登録時の言語を選んでください。\r",
    .Login_MaxLogin = "ログインは1台1シーズン{b}{1}{d}アカウントまでです。\r",

    .HorseKing_RegisterAlready = "この馬は賞金王決定戦にエントリ済みです。\r",
    .HorseKing_RegisterSuccess =
        "エントリが完了しました。\r\r"
        "シーズンレースから自由に20レースを選べます。\r",
    .HorseKing_ConfirmUnregister =
        "世界賞金王決定戦を辞退しますか？\r\r"
        "辞退すると、この馬の現在の順位は削除されます。\r",
    .HorseKing_CoinChamp = "ダイヤグランプリの馬は賞金王決定戦に出られません。\r",
    .HorseKing_TransferHorse = "譲渡馬は賞金王決定戦に出られません(VIP 2+は可)。\r",
    .HorseKing_Chatroom = "【{1}】が世界賞金王決定戦で優勝！騎手【{2}】さん、おめでとうございます！",
    .HorseKing_Title =
        "祝！世界賞金王決定戦で{1}位です。\r\r"
        "賞品はギフトボックスに届いています。\r",

    .Item_LevelEnd = "装備は最高のレベル五で、もう強化できません。\r",
    .Item_NoStock = "強化に必要な欠片が足りません。\r",
    .Item_UpgradeFinish = "装備を強化しました。\r",
    .Item_ChangeColorFinish = "新しい装備を着けました。\r",
    .Item_CannotChangeColor = "装備のレベルが足りないため、この色は使えません。\r",
    .Item_Racing = "出走中は装備の強化と変更ができません。\r",

    .CoinChamp_Help =
        "ダイヤグランプリのルール\r\r"
        "-賞品はダイヤです。\r"
        "-賞品の量は参加人数で決まります。\r"
        "-予選、準決勝、決勝の勝ち上がり制です。\r"
        "-1シーズンでの最高得点を目指します。\r"
        "-出走できるのは主催者が用意する８頭だけです。\r"
        "-エントリすると馬が牧場に届きます。\r"
        "-全レースを終えた馬は自動で引退します。\r"
        "-大会の馬はこの大会にのみ出走できます。\r"
        "-3つのステージを同じ８頭で戦います。\r"
        "-馬のレース寿命を考えて計画しましょう。\r",
    .CoinChamp_ConfirmRegister = "ダイヤグランプリにエントリしますか？\r",
    .CoinChamp_LittleRoom = "大会の馬8頭のうち、牧場に入れるのは{b}{1}{d}頭です。\r",
    .CoinChamp_Register1Win = "ダイヤグランプリ参加には厩舎で1勝が必要です。\r",
    .CoinChamp_RegisterAlready = "ダイヤグランプリにはエントリ済みです。\r",
    .CoinChamp_RegisterAbort = "エントリは締め切りました。\r",
    .CoinChamp_RegisterSuccess =
        "エントリが完了しました。\r\r"
        "大会の馬が牧場に届きました。\r"
        "厩舎へ移して調教しましょう。\r",
    .CoinChamp_HorsesRetired =
        "{1:ダイヤグランプリの準決勝には進めませんでした。|ダイヤグランプリの決勝には進めませんでした。|"
        "ダイヤグランプリの決勝が終わりました。}\r\r"
        "大会の馬は引退しました。\r",

    .Mail_DeleteAllReadMail = "既読メールをすべて完全に削除しますか？\r",
    .Mail_ConfirmDelete = "削除しますか？\r",
    .Mail_NoReadMail = "既読メールはありません。\r",
    .Mail_SendSuccess = "メールを送信しました。\r",
    .Mail_BoxFull = "相手のメールボックスがいっぱいです。\r",

    .Setting_Reset =
        "{r}端末{d}に保存されたデータを削除します。\r\r"
        "騎手IDとパスワードを控えておきましょう。\r"
        "この2つでアカウントの全データを復元できます。\r"
        "本当に端末をリセットしますか？\r",
    .Setting_ConfirmReset = "本当に端末をリセットしますか？\r",
    .Setting_SelectReset = "端末をリセットしますか？\r",
    .Setting_DeleteAllSuccess = "端末をリセットしました。最初から始められます。\r",
    .Setting_ResetFailed = "端末に保存できず、リセットに失敗しました。\r\rアカウントは端末に残っています。\r",
    .Login_Unreadable =
        "保存されたログイン情報を読み込めません。\r\rファイルは次の場所に残してあります。\r{b}{1}{d}"
        "\r\r右上のボタンから、騎手IDとパスワードで\rアカウントを復元できます。\r",
    .Login_CannotSave =
        "端末に保存できないため、\rアカウントを作成できません。\r\r空き容量を増やしてからお試しください。\r",
    .Sys_SaveFailed =
        "端末に保存できません。\r\r終了する前に空き容量を増やしてください。\rログイン情報が失われるおそれがあります。"
        "\r",
    .Setting_ChangeDisplayRestart = "新しい画質は再ログイン後に反映されます。\r",

    .FriendZuva_SelectDelete = "先に削除するフレンドを選んでください。\r",
    .FriendZuva_InputUserID = "騎手IDを入力してください。\r",
    .FriendZuva_UserIDNotFound = "この騎手IDは存在しません。\r",
    .FriendZuva_UserIDAlreadyExists = "この騎手はすでにフレンドです。\r",
    .FriendZuva_MaxFriend = "追加できるフレンドは{b}{1}{d}名までです。\r",

    .InviteCode_NotFound = "この招待コードは存在しません。\r",
    .InviteCode_Used = "この招待コードは使用済みです。\r",
    .InviteCode_UsedOneTime = "この特典は1アカウントにつき1回限りです。\r",
    .InviteCode_Finish = "招待コードのギフトを受け取りました。\r",

    .RacingResult_ReturnHorse = "愛馬{r}{1}{d}がレースを終えました。\r",
    .RacingResult_RaceNoResult = "レース中のため、結果はまだ出ていません。\r",
    .RacingResult_HorseCancel =
        "この馬は出走馬に選ばれませんでした。\r\r"
        "登録料、騎乗料、行動ポイントを返還しました。\r",
    .RacingResult_NoReplay = "古いレースのため、リプレイはありません。\r",

    .Facebook_ShareSuccess = "Facebookでシェアしました。\r",
    .Facebook_ShareFailure = "Facebookでシェアできませんでした。\r",
    .Facebook_FacebookLoginFailure = "Facebookで登録できませんでした。\r",
    .Facebook_FacebookRecoverFailure = "Facebookでログインできませんでした。\r",

    .AdvView_Success = "装備の欠片をバッグに入れました。\r",
    .DailyBonus_getGift = "おかえりなさい！連続ログイン{b}{1}日{d}の報酬です。\r",
    .DailyBonus_getGift_Horse =
        "おかえりなさい！連続ログイン{1}日の報酬です。\r\r"
        "初の七日連続ログイン、おめでとうございます。\r"
        "5つ星馬をプレゼント：{b}{2}{d}\r"
        "馬は牧場に届いています。\r",
    .InputCode_notNull = "入力してください：{1}\r",
    .InputCode_Invalid = "使用できない文字が含まれています。\r",
    .RaceResult_AddFriend = "{b}{1}{d}さんにフレンド申請しますか？\r",
    .Shop_FunctionNotAvailable = "この機能はまだ開放されていません。\r",
    .InputName_InputEnglish = "英語で入力してください。\r",
    .Comment_EnglishOnly = "コメントは英数字で入力してください。\r",
    .Comment_TooLog = "コメントが長すぎます。最大15文字です。\r",
    .CoinToNext10_PaySuccess = "10レベルを開放しました。\r",
    .SaveRecord_Success =
        "レースの記録と展開を保存しました。\r\r"
        "騎手情報からリプレイを見られます。\r",
    .SaveData_UpdateTimeNotMatch =
        "出走馬の能力が更新されている場合、\r"
        "保存時とは結果が変わることがあります。\r\r"
        "このまま再生しますか？\r",
    .SaveData_ConfirmDelete = "このレース記録を削除しますか？\r",
    .Chat_NoRoom = "チャットルームは現在休止中です。\r",
    .Chat_DeleteMsg = "ルーム内のメッセージを削除しますか？\r",
    .UserChamp_Chatroom = "【{1}】さん、シーズングランプリ優勝おめでとうございます！",
    .UserChamp_Title =
        "祝！シーズングランプリで{1}位です。\r\r"
        "賞品はギフトボックスに届いています。\r",
    .UserChamp_Title_RacGroup =
        "祝！シーズングランプリ[{2}]で{1}位です。\r\r"
        "賞品はギフトボックスに届いています。\r",
    .UserG1Champ_Chatroom = "【{1}】さん、GI王者グランプリ優勝おめでとうございます！",
    .UserG1Champ_Title =
        "祝！GI王者グランプリで{1}位です。\r\r"
        "賞品はギフトボックスに届いています。\r",
    .UserWorldChamp_Chatroom = "【{1}】さん、世界重賞優勝おめでとうございます！",
    .UserWorldChamp_Title =
        "祝！世界重賞で{1}位です。\r\r"
        "賞品はギフトボックスに届いています。\r",
    .HorseChamp_Chatroom = "【{1}】が競馬グランプリで優勝！騎手【{2}】さん、おめでとうございます！",
    .HorseChamp_Title =
        "祝！競馬グランプリで{1}位です。\r\r"
        "賞品はギフトボックスに届いています。\r",
    .HorseChamp_Title_RacGroup =
        "祝！競馬グランプリ[{2}]で{1}位です。\r\r"
        "賞品はギフトボックスに届いています。\r",
    .UserBet_Chatroom = "【{1}】さん、払戻金ランキング優勝おめでとうございます！",
    .UserBet_Title =
        "祝！払戻金ランキングで{1}位です。\r\r"
        "賞品はギフトボックスに届いています。",
    .UserAccBet_Chatroom = "【{1}】さん、累計払戻金ランキング優勝おめでとうございます！",
    .UserAccBet_Title =
        "祝！累計払戻金ランキングで{1}位です。\r\r"
        "賞品はギフトボックスに届いています。",
    .CurBet_Title =
        "祝！ジャックポット争奪戦で{1}位です。\r\r"
        "賞品はギフトボックスに届いています。\r",
    .GroupChamp_Chatroom = "クラブ【{1}】、クラブシーズングランプリ優勝おめでとうございます！",
    .GroupChamp_Title =
        "祝！クラブシーズングランプリ[{2}]で{1}位です。\r\r"
        "賞品はギフトボックスに届いています。\r",
    .GroupChampG1_Chatroom = "クラブ【{1}】、クラブGI王者グランプリ優勝おめでとうございます！",
    .GroupChampG1_Title =
        "祝！クラブGI王者グランプリで{1}位です。\r\r"
        "賞品はギフトボックスに届いています。\r",
    .UserTopTrainerCur_Chatroom = "【{1}】さん、今季の最優秀騎手おめでとうございます！",
    .HorseTopHorseCur_Chatroom = "【{1}】が今季の最優秀馬に！騎手【{2}】さん、おめでとうございます！",
    .GroupTopGroupCur_Chatroom = "【{1}】、今季の最優秀クラブおめでとうございます！",
    .GroupTopGroupCur_Title =
        "祝！最優秀クラブGIシーズン戦で{1}位です。\r\r"
        "賞品はギフトボックスに届いています。\r",
    .ZuvaChamp_Chatroom = "騎手【{1}】さん、Zuva ポイント賞優勝おめでとうございます！",
    .ZuvaChamp_Title =
        "祝！Zuva ポイント賞で{1}位です。\r\r"
        "賞品はギフトボックスに届いています。\r",
    .ZuvaOnlineChamp_Chatroom = "騎手【{1}】さん、Zuva オンラインEスポーツ賞優勝おめでとうございます！",
    .ZuvaOnlineChamp_Title =
        "祝！Zuva オンラインEスポーツ賞で{1}位です。\r\r"
        "賞品はギフトボックスに届いています。\r",
    .UserG2Champ_Chatroom = "【{1}】さん、見習騎手GII大会優勝おめでとうございます！",
    .UserG2Champ_Title =
        "祝！見習騎手GII大会で{1}位です。\r\r"
        "賞品はギフトボックスに届いています。\r",
    .DailyOneHorse_Title =
        "本日5勝を達成しました。5つ星馬を1頭贈ります。\r\r"
        "報酬の馬【{b}{1}{d}】\r\r"
        "明日もがんばりましょう！\r",
    .GroupPaidCredits = "クラブのリーダーからコイン{1}枚が届きました。\r",
    .GroupPaidCoin = "クラブのリーダーからダイヤ{1}枚が届きました。\r",
    .GroupMemberPayment_Coin = "【{1}】さんが購入：ダイヤ{2}枚\r",
    .GroupMemberPayment_Credits = "【{1}】さんが購入：コイン{2}枚\r",
    .BetWinnerPaidAll_Title = "馬主【{1}】さん、ベット大会優勝おめでとうございます！",
    .BetWinnerPaidAll_Detail =
        "すべての騎手にコイン{1}枚を配布します。\r\r"
        "配布は今夜です。\r",
    .Race_Run = "出馬表【{1}】は{2}に開催されます。\r",
    .Welcome_Email_Title = "【Kestrova】の世界へようこそ！\r",
    .Welcome_Email_Detail =
        "【Kestrova】の世界へようこそ！\r\r"
        "ご不明な点はFacebookページをご覧ください。\r",
    .Welcome_InviteCode =
        "招待コード：{1}\r\r"
        "厩舎のギフトボックスで入力すると\r"
        "ギフトがもらえます。\r",
    .BuyHorseRecord_Title =
        "祝！ホースリクルート償還賞で{1}位です。\r\r"
        "{2>0?-ダイヤ{b}{2}{d}枚がギフトボックスに届いています。\r}"
        "-賞品の馬が牧場に届きます。\r",
    .BuyHorseEvent_Title = "伝説の名馬【{1}】登場！抽選に挑戦しましょう。\r",
    .BuyHorseEvent_Detail =
        "{1>0?今回は6つ星馬の確率がさらにアップ：{b}{1}%{d}\r\r}"
        "伝説の名馬の登場期間\r"
        "{b}{2}{d}から{b}{3}{d}まで\r"
        "次の名馬が登場するチャンスです。\r"
        "{4?-{b}{4}{d}{5: 【繁殖牝馬】| 【種牡馬】| 【競走馬】}\r}"
        "{6?-{b}{6}{d}{7: 【繁殖牝馬】| 【種牡馬】| 【競走馬】}\r}"
        "{8?-{b}{8}{d}{9: 【繁殖牝馬】| 【種牡馬】| 【競走馬】}\r}"
        "{10?-{b}{10}{d}{11: 【繁殖牝馬】| 【種牡馬】| 【競走馬】}\r}"
        "{12?-{b}{12}{d}{13: 【繁殖牝馬】| 【種牡馬】| 【競走馬】}\r}"
        "詳しくはFacebookページをご覧ください。\r",
};

}  // namespace TxtF
