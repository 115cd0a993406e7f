// What the pundits say about a runner on the race card: by group, in traditional and in simplified Chinese.
#include <algorithm>
#include <string_view>

#include "frame/session.h"
#include "text/catalogue.h"

namespace TxtF {

namespace {

// Every phrase has four characters of three bytes; a blank stands between two phrases. A phrase that is listed twice is
// drawn twice as often.
constexpr std::size_t phraseSize = 12;

struct Phrases {
    std::string_view traditional;
    std::string_view simplified;
};

// clang-format off
constexpr Phrases groups[] = {
    // 1: newcomer, wait and see
    {"質新未夠 有質未熟 進度未足 新馬試跑 新馬觀望",
     "质新未够 有质未熟 进度未足 新马试跑 新马观望"},
    // 2: promising talent
    {"質高要防 質素超群 前途無限 準一班馬 明日之星",
     "质高要防 质素超群 前途无限 准一班马 明日之星"},
    // 3: weight burden
    {"負磅太重 磅重難跑 磅重入位 減分再諗 減分居多",
     "负磅太重 磅重难跑 磅重入位 减分再谂 减分居多"},
    // 4: trip too long
    {"此程嫌長 氣量不足 路長減分 此程難贏 路程不合",
     "此程嫌长 气量不足 路长减分 此程难赢 路程不合"},
    // 5: trip too short
    {"此程嫌短 路短難贏 增程才諗 路短減分 此程難贏 路程不合",
     "此程嫌短 路短难赢 增程才谂 路短减分 此程难赢 路程不合"},
    // 6: hopeless
    {"不知所謂 廢馬一匹 盡早退役 垃圾馬王 不想評論 冇乜好講",
     "不知所谓 废马一匹 尽早退役 垃圾马王 不想评论 冇乜好讲"},
    // 7: consistent placer
    {"性格忠心 忠心準繩 經常入位 位置之選 連仗入位",
     "性格忠心 忠心准绳 经常入位 位置之选 连仗入位"},
    // 8: unbeaten
    {"未逢敵手 長勝將軍 戰無不勝 仍未見底 有餘未盡 深不見底",
     "未逢敌手 长胜将军 战无不胜 仍未见底 有馀未尽 深不见底"},
    // 9: strong winning chance
    {"贏面高唱 獨贏佳選 難尋對手 黃金機會 大熟大勇 勝望可期 睇高一線 實力超群 超班貨色 無視對手 "
     "可等收錢 爭勝望濃 爭勝望濃 馬房主力",
     "赢面高唱 独赢佳选 难寻对手 黄金机会 大熟大勇 胜望可期 睇高一线 实力超群 超班货色 无视对手 "
     "可等收钱 争胜望浓 争胜望浓 马房主力"},
    // 10: contender for first or second
    {"坐二望一 穩亞望冠 可勝不穩 此程準繩 此程夠準 前列份子 爭勝份子 狀態正好 跑好即贏 強配而來 "
     "人馬合拍 狀態對辦 有力威脅 可予看好 仍具威脅",
     "坐二望一 稳亚望冠 可胜不稳 此程准绳 此程够准 前列份子 争胜份子 状态正好 跑好即赢 强配而来 "
     "人马合拍 状态对办 有力威胁 可予看好 仍具威胁"},
    // 11: place chance
    {"穩位望贏 三甲之材 三甲甚穩 位高於贏 位望較濃 仍可爭腳 回勇要防 勇熟要防 勇熟冷敲 操勇才跑 "
     "操勇交代 態起要防 馬勇可配 此程可爭 位置對象 三甲一席 操練不俗 進步之中 小敲位置 漸見上力 "
     "狀態不俗",
     "稳位望赢 三甲之材 三甲甚稳 位高於赢 位望较浓 仍可争脚 回勇要防 勇熟要防 勇熟冷敲 操勇才跑 "
     "操勇交代 态起要防 马勇可配 此程可争 位置对象 三甲一席 操练不俗 进步之中 小敲位置 渐见上力 "
     "状态不俗"},
    // 12: uncertain outsider
    {"試準冷敲 馬勇冷腳 作配無妨 頂多爭位 一位已足 可爭欠穩 難有勝望 難以批死 進度一般 跑過先知 "
     "好睇臨場 可輸可贏 未嘗不可 即管一試 難以捉摸 無法判斷 聽天由命 難有定論 有所保留 審慎態度 "
     "不可盡信 極之難估 好壞參半 不上不落 忽冷忽熱 未必無機 失準冷敲 不過不失 此程尚可 狀態一般 "
     "鬥心平平 減分之中 機會平平 略覺退步 冷門小試 失準冷敲",
     "试准冷敲 马勇冷脚 作配无妨 顶多争位 一位已足 可争欠稳 难有胜望 难以批死 进度一般 跑过先知 "
     "好睇临场 可输可赢 未尝不可 即管一试 难以捉摸 无法判断 听天由命 难有定论 有所保留 审慎态度 "
     "不可尽信 极之难估 好坏参半 不上不落 忽冷忽热 未必无机 失准冷敲 不过不失 此程尚可 状态一般 "
     "斗心平平 减分之中 机会平平 略觉退步 冷门小试 失准冷敲"},
    // 13: no chance
    {"仍未上力 仍欠信心 多看一回 有待觀察 摸索階段 仍未適應 進度未夠 未夠時候 毫無進步 陪跑份子 "
     "繼續陪跑 可以不理 近況仍沉 無大起色 難寄厚望 實力有限 跑出先奇 點跑都冇 難逃一敗 非常離譜 "
     "機會渺茫 包尾而回 陪跑對象 未具條件 對手太強 不予看好",
     "仍未上力 仍欠信心 多看一回 有待观察 摸索阶段 仍未适应 进度未够 未够时候 毫无进步 陪跑份子 "
     "继续陪跑 可以不理 近况仍沉 无大起色 难寄厚望 实力有限 跑出先奇 点跑都冇 难逃一败 非常离谱 "
     "机会渺茫 包尾而回 陪跑对象 未具条件 对手太强 不予看好"},
    // 14: champion
    {"馬王本色 王者降臨 天降神將 馬中赤兔 傲視同群",
     "马王本色 王者降临 天降神将 马中赤兔 傲视同群"},
    // 15: not yet fit
    {"狀態未起 狀態不足 未夠水準 初起未夠 進度未足 操練悠閒 操練不足 熱身居多",
     "状态未起 状态不足 未够水准 初起未够 进度未足 操练悠閒 操练不足 热身居多"},
};
// clang-format on

}  // namespace

std::string getCommentStr(int group, float draw) {
    if (group < 1 || group > static_cast<int>(std::size(groups)) || !PubF::chineseText()) return {};
    const Phrases& phrases = groups[group - 1];
    const std::string_view list = PubF::gLang == PubF::kTraditionalChinese ? phrases.traditional : phrases.simplified;
    const int count = static_cast<int>((list.size() + 1) / (phraseSize + 1));
    const int phrase = std::clamp(static_cast<int>(draw * static_cast<float>(count)), 0, count - 1);
    return std::string(list.substr(static_cast<std::size_t>(phrase) * (phraseSize + 1), phraseSize));
}

}  // namespace TxtF
