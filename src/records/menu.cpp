/*
 * Draws the menu of the record family in gRecordType and turns a tap into the name of the list to
 * open. A fixed table gives the entries of each family, and drawing and touch both find an entry
 * in it by its row number, counted from 1. The race event arrays supply the last winner, dates and
 * double points of entries with an event number, so they must be loaded before the menu can show
 * them. Nothing is opened here: the caller gets the name and loads the list.
 */
#include "records/menu.h"

#include "frame/message_box.h"
#include "frame/number_fonts.h"
#include "records/records.h"
#include "records/views/views.h"
#include "text/catalogue.h"
#include "world/events.h"
#include "world/meeting_clock.h"
#include "world/race_events.h"

namespace RecordF {
namespace {

using namespace PubF;
using namespace DrawF;
using namespace TxtF;

// The order is that of the two tap areas given to `entries` in menu.h.
enum Place { magnifier, doubleButton };  // what the player can tap in an entry

// A line of the menu. The kind and the event together choose how it is drawn; event 0 means that
// it has no winner or dates.
struct Entry {
    enum Kind { competition, withDoublePoints, bestOfSeason, ranking, jackpot, coinChampionship };

    std::string_view list;
    Kind kind;
    // The table is built once, so a pointer lets a later change of the text show.
    const std::string* title;
    int event = 0;
    // Read only for bestOfSeason entries, which must therefore set it.
    const std::string* nominees = nullptr;  // the title while the event is not running
};
using enum Entry::Kind;

struct Section {
    const std::string* title;
    std::vector<Entry> entries;
};

// The sections stand in the order of the families, which count from 1: family 2, horses, is
// byFamily[1]. A number out of range gives nullptr, and callers must check for that.
const Section* section() {
    static const Section byFamily[] = {
        {&Record_UserRecordTitle,
         {{"CoinChamp", coinChampionship, &CoinChamp_Title},
          {"UserG1Champ", withDoublePoints, &Record_User_G1Champ, 2},
          {"UserG2Champ", competition, &Record_User_G2Champ, 15},
          {"UserChamp", competition, &Record_User_Champ, 1},
          {"UserTopTrainerCur", bestOfSeason, &Record_User_TopTrainerChamp, 10, &Record_User_TopTrainerCur},
          {"UserNoofG1", ranking, &Record_User_NoofG1},
          {"UserFullWin", ranking, &Record_User_FullWinRecord}}},
        {&Record_HorseRecordTitle,
         {{"HorseChamp", competition, &Record_Horse_Champ, 4},
          {"HorseKing", competition, &Record_Horse_King, 9},
          {"HorseTopHorseCur", bestOfSeason, &Record_Horse_TopofHorseChamp, 11, &Record_Horse_TopofHorseCur},
          {"HorseRaceSeries", ranking, &Record_Horse_SeriesRecord}}},
        {&Record_GroupRecordTitle,
         {{"GroupG1Champ", withDoublePoints, &Record_Group_G1Champ, 5},
          {"GroupChamp", competition, &Record_Group_Champ, 6},
          {"GroupTopGroupCur", bestOfSeason, &Record_Group_TopofGroupChamp, 12, &Record_Group_TopofGroupCur},
          {"GroupNoofG1", ranking, &Record_Group_NoofG1}}},
        {&Record_BetRecordTitle,
         {{"UserBet", competition, &Record_UserBet, 7},
          {"UserAccBet", competition, &Record_UserAccBet, 8},
          {"CurBet", jackpot, &Record_CurBet}}},
        {&Record_ZuvaRecordTitle,
         {{"ZuvaChamp", competition, &Record_ZuvaChampRecord, 13},
          {"ZuvaOnlineChamp", competition, &Record_ZuvaOnlineChampRecord, 14},
          {"UserZuvaLevel", ranking, &Record_ZuvaLevelRecord},
          {"ZuvaFriend", ranking, &Record_ZuvaFriendRecord},
          {"ZuvaRecordTime", ranking, &Record_ZuvaRecordTime}}},
    };
    return gRecordType >= players && gRecordType <= zuva ? &byFamily[gRecordType - 1] : nullptr;
}

// Double points count once their date has come, provided that it is not after the event's end. An
// empty date means that there are none.
bool countsDouble(const Entry& entry) {
    if (entry.kind != withDoublePoints || gRaceEvents_X2Date[entry.event].empty()) return false;
    const DateTime from = StrToDate(gRaceEvents_X2Date[entry.event]);
    return from <= serverNow() && from <= StrToDate(gRaceEvents_EndDate[entry.event]);
}

// Until the double points begin, a button tells which horses they will apply to. A grade of 0 for
// horse 1 means that there is no such button.
bool namesDoubleHorses(const Entry& entry) {
    return entry.kind == withDoublePoints && !countsDouble(entry) && gRaceEvents_Grade[1][entry.event] != 0;
}

// In the horse and club families the player follows in brackets, as in "Comet (Ann)"; the other
// families show just the player. No name gives an empty string, and the entry then has no winner
// line.
std::string lastWinner(int event) {
    const std::string& player = gRaceEvents_USR_Name[event];
    if (gRecordType != horses && gRecordType != clubs) return player.empty() ? "" : Record_LastWinner + player;
    const std::string& name = gRecordType == horses ? gRaceEvents_HOR_Name[event] : gRaceEvents_GRP_Name[event];
    return name.empty() ? "" : Record_LastWinner + name + " (" + player + ')';
}

void drawDateLine(const std::string& label, const std::string& value, int top) {
    DrawTextScroll(label, {440, top, 88, 30}, 22, Align::centre);
    DrawTextScroll(value, {528, top, 159, 30}, {22, 1}, Align::centre, white, Fit::cut);
}

void Draw_RecordEventPeriod(int lTop, int lEventNo) {
    const std::string &end = gRaceEvents_EndDate[lEventNo], &next = gRaceEvents_NextStartDate[lEventNo];
    // The dates are compared as text, so both need the same layout with the largest unit first. An
    // empty end date sorts before the present and leads to the next start instead.
    if (end >= DateToStr(serverNow())) {
        drawDateLine(Race_Start, Mid(ServerToClientDate(gRaceEvents_StartDate[lEventNo]), 6, 11), lTop + 14);
        drawDateLine(Record_TimeLeft, TimeStrFromSec(end), lTop + 46);
    } else {
        DrawTextScroll(Race_NextStart, {528, lTop + 14, 159, 30}, 22, Align::centre);
        drawDateLine("", next.empty() ? Race_ChampComeSoon : Mid(ServerToClientDate(next), 6, 11), lTop + 46);
    }
}

void drawCoinChampionship(Album& album, int top) {
    using namespace CoinChampF;
    DrawSimpleTexture(album["RD_diamond_competition_box"], 1, top);
    DrawTextScroll(CoinChamp_Title, {0, top, 390, 88}, 28, Align::centre, yellow);
    const std::string* dates[] = {&gCCS_Pre_Date, &gCCS_Sem_Date, &gCCS_Date};
    for (int stage = 1; stage <= kCoinStages; ++stage) {
        // The three stages share one row of 88: their lines start 1, 28 and 55 below its top.
        const int lineTop = top + 1 + 27 * (stage - 1);
        DrawTextScroll(coinStageName(stage), {400, lineTop, 128, 30}, 22, Align::centre, yellow);
        drawDateLine("", Mid(ServerToClientDate(*dates[stage - 1]), 6, 11), lineTop);
    }
}

void drawCompetition(Album& album, const Entry& entry, const List::Row& row) {
    const int top = row.top;
    // Outside its event, a best-of-season entry shows the current nominees: it gets the green box
    // and the other title, and no dates.
    const bool rests = entry.kind == bestOfSeason && !raceEventRuns(entry.event);
    DrawSimpleTexture(album[rests ? "RD_GI_grand_prix_box_green" : "RD_GI_grand_prix_box"], 1, top);
    DrawSimpleTexture(TexPT_Cup[entry.event], 5, top + 23);
    // The text starts at 60. A width of 380 ends at 440, where the dates begin; 333 ends at 393,
    // just before the double button at 395. Without dates there is room for 640.
    const int titleWidth = rests ? 640 : namesDoubleHorses(entry) ? 333 : 380;
    std::vector<std::string> notes;
    if (std::string winner = lastWinner(entry.event); !winner.empty()) notes.push_back(std::move(winner));
    if (countsDouble(entry)) notes.push_back(Record_X2);
    const bool crowded = notes.size() > 1;
    const int lineHeight = crowded ? 26 : 33;
    // Centres the title and its notes in the row. Without notes the title is 26 below the top;
    // with one it moves up by 33 / 2 = 16 to 10, with the note at 43; with two it is at 0 and the
    // notes at 26 and 52.
    Area line{60, top + 26 - lineHeight * std::ssize(notes) / 2, titleWidth, 36};
    if (entry.list == "HorseChamp") {
        DrawTextScroll(horseChampionshipTitle("-"), line, 22);
    } else {
        DrawTextScroll(rests ? *entry.nominees : *entry.title, line, 25);
    }
    line.width = 380;
    for (const std::string& note : notes) {
        line = line.moved(0, lineHeight);
        DrawTextScroll(note, line, crowded ? 19 : 22, Align::left, yellow, Fit::cut);
    }
    if (namesDoubleHorses(entry)) {
        DrawButtonDown(album["RD_GI_grand_prix_btn"], 395, top + 7, row.pressed(doubleButton));
        DrawNumber("X2", {395, top + 7, 42, 42});
    }
    if (!rests) Draw_RecordEventPeriod(top, entry.event);
}

// A race count equal to a limit already belongs to the later stage, so the finals are tested
// first.
int currentCoinStage() {
    if (RaceF::gRAICount >= CoinChampF::gCCS_RaceCount) return 3;
    return RaceF::gRAICount < CoinChampF::gCCS_Sem_RaceCount ? 1 : 2;
}

}  // namespace

void Menu::Draw_Record(Album& album) {
    const Section* shown = section();
    if (shown) DrawHeader(*shown->title);
    // Without a section the list has no rows, so the function below never uses a null `shown`.
    entries.draw(shown ? int(shown->entries.size()) : 0, [&](const List::Row& row) {
        const Entry& entry = shown->entries[std::size_t(row.number - 1)];
        // This test must come first: the coin championship has event 0 and would otherwise get the
        // plain box of a ranking.
        if (entry.kind == coinChampionship) {
            drawCoinChampionship(album, row.top);
        } else if (entry.event != 0) {
            drawCompetition(album, entry, row);
        } else {
            DrawSimpleTexture(album[entry.kind == jackpot ? "RD_GI_grand_prix_box_green" : "RD_GI_grand_prix_box_blue"],
                              1, row.top);
            DrawTextScroll(*entry.title, {15, row.top, 640, 88}, 25);
        }
        DrawButtonDown(album["RD_btn_img_magnifier"], 712, row.top + 18, row.pressed(magnifier));
    });
}

std::string_view Menu::touch(const ControlF::Press& press) {
    const List::Tap tap = entries.touch(press);
    if (!tap || !section() || tap.row > std::ssize(section()->entries)) return {};
    const Entry& entry = section()->entries[std::size_t(tap.row - 1)];
    // The tap area of the double button belongs to the whole list, so a tap there is ignored in
    // rows that do not show the button.
    if (tap.place == doubleButton && !namesDoubleHorses(entry)) return {};
    SoundF::effect(SoundF::AudSelect);
    if (tap.place == doubleButton) {
        MsgBoxF::tellInTurn(getHorseX2Msg(entry.event));
        return {};
    }
    // The stage is set before the name is returned, because the caller loads the list at once and
    // the reply is kept by stage.
    if (entry.kind == coinChampionship) gRecordCoinChampNo = currentCoinStage();
    return entry.list;
}

// Builds a line for each of up to six horses, such as "Comet (5*)", with the coat after it if that
// has a name. Places with grade 0 are left out.
std::string getHorseX2Msg(int lEvent) {
    std::string message = Record_HorseX2 + "\r\r";
    for (int horse = 1; horse <= 6; ++horse) {
        const int grade = gRaceEvents_Grade[horse][lEvent];
        if (grade == 0) continue;
        const std::string& coat = Horse_Color[gRaceEvents_HR[horse][lEvent]];  // only rare coats have a name
        message +=
            gRaceEvents_Name[horse][lEvent] + " (" + CStr(grade) + "*)" + (coat.empty() ? "" : ' ' + coat) + '\r';
    }
    return message;
}

}  // namespace RecordF
