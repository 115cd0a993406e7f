/*
 * Plays a script of commands against the running game, one line at a time. `play` looks up the
 * first word of a line in `commands` and hands over the rest as a stream, from which the command
 * takes its arguments through the small readers below. A thing that is named is looked for again
 * and again while the game runs on, until it turns up or the time is over. What cannot be read,
 * found or done throws Trouble, which ends the script, while `where` still tells the line. The
 * hooks that `die` sets work later, during other commands.
 */
#include "robot/script.h"

#include <cctype>
#include <csignal>
#include <cstdio>
#include <filesystem>
#include <iomanip>
#include <iostream>
#include <map>
#include <sstream>
#include <utility>

#include "frame/dates.h"
#include "frame/scenes.h"
#include "platform/app.h"
#include "platform/files.h"
#include "platform/gui.h"
#include "platform/input.h"
#include "robot/eyes.h"
#include "robot/hands.h"
#include "robot/interpreter.h"
#include "robot/jockey.h"
#include "robot/monkey.h"
#include "robot/own_world.h"
#include "robot/rounds.h"
#include "robot/stopwatch.h"
#include "robot/trouble.h"
#include "world/account.h"

namespace robot {

// This is text only: `play` knows a command by its entry in `commands`, so a new command has to be
// added in both places. The extern declaration in script.h gives the constant external linkage,
// which a const at namespace scope would otherwise lack.
const char* const commandHelp = R"(
A THING is waited for, up to ten seconds of the game's time. What is covered, clipped away or under a box is not there.
  "Words"              a label, or whole words of a label, message or number; English is understood in every language
  $Setting_Sound       the words of that label or message of the catalogue, in any language
  @PT_btn_yes          a picture; @PT_btn_* takes any that begins so
  field                a text field
  THING #2             the second one, counted from the top left
  THING near THING     the nearest one, as the button in a horse's row
A PLACE is a THING, or X Y on the 960 x 640 grid.

  tap PLACE            and waits for the server and the next scene
  poke PLACE           a tap that waits for nothing
  hold PLACE MILLISECONDS
  press PLACE, release    for what happens in between
  drag PLACE PLACE
  type TEXT            into the text field that was tapped
  key NAME [MILLISECONDS]   left, right, up, down, enter, backspace, all (selects the text), back
  back                 the back key
  tilt X               -1 to 1
  ride                 any race, level or live, from the gate to the post: with the keys, by the gauges on the screen
                       and the missions on its card. Closes the lessons, and stops where a message comes up

  see THING            fails unless it is on show
  gone THING           fails unless it is not
  wait SCENE|THING     as long as a race may take
  run MILLISECONDS
  skip SECONDS         moves the clock of game and server; skip to hh:mm:ss, to when it next shows that time
  away SECONDS         the game is left for another one, and comes back to the front
  lose replies|requests|nothing   from now on, on the way between the game and its practice world
  lose patience        the servers take what is asked, but the connections stay open and silent
  lose connections     nothing connects any more; what is connected stays so
  lose replies|requests|patience CODE   only with that request
  lose some            one in five is refused, dropped, late or cut off; a lost reply to a change is often lost again
  die                  the game is killed, and nothing of it runs any more
  die at step NUMBER   later, in the frame in which the tutorial reaches that step
  die at CODE [#2]     later, when the server has carried that request out and its reply is on the way

  shot NAME            build/screenshots/NAME.png, or the file itself where NAME ends in .png
  texts                every label, field and button on show, with its middle
  pictures             every picture
  state                scene, pop-ups, time, and what a frame costs
  cost NAME            the GUI pass of the screen on show, over many frames
  work NAME            this thread's processor time since the last "work", the next frame's uploads included
  monkey TAPS SEED     plays at random, repeatably, seeking what it has not seen; logs in again now and then, takes a new
                       player every 2000 taps, and tells where it has been and which requests it never sent
  login                again; it is a flaw if that changes coins, diamonds, stocks or horses
  rounds COUNT         from the stable through all scenes; fails if memory or pictures grow after the second.
                       Set LP_NUM_THREADS=0: a software driver's threads give memory back when they like

The robot fails at a command that it cannot carry out, and in the end if it has met a flaw: a picture, model, sound,
glyph or message that is not there, a label that does not fit, a request without a builder or an answer.
)";

namespace {

// Both limits are milliseconds of the game's time: ten seconds for a thing to appear or go, ten
// minutes for a whole race.
constexpr float patience = 10'000;
constexpr float longestRace = 600'000;

// Set by `play` before each command, and left alone when one throws, so that it still names the
// line that failed.
std::string where = "at the start";

// Skips spaces and returns the next character without taking it, or EOF at the end of the line.
// The end is tested before the skipping too, because reading on from a stream that has already met
// its end would mark it as failed.
int next(std::istream& words) {
    return words.eof() ? EOF : (words >> std::ws).eof() ? EOF : words.peek();
}

std::string word(std::istream& words) {
    std::string word;
    words >> word;
    return word;
}

// Takes the line to its end with the spaces inside it, so a text of several words needs no quotes.
std::string restOf(std::istream& words) {
    std::string text;
    std::getline(words >> std::ws, text);
    return text;
}

// Reading stops at the first character that cannot belong to a number. Of "500ms" it takes 500,
// and `play` then fails because "ms" is left over.
double number(std::istream& words) {
    double number = 0;
    if (!(words >> number)) throw Trouble("needs a number");
    return number;
}

// Takes the next word only if the whole of it is `wanted`; otherwise the stream goes back to the
// start of that word for the next reader. This also works with the last word of a line, as seekg
// clears the end-of-file state. At the end of the line tellg would give no position to return to,
// hence the test before it.
bool takeWord(std::istream& words, const std::string& wanted) {
    if (next(words) == EOF) return false;
    const auto before = words.tellg();
    if (word(words) == wanted) return true;
    words.seekg(before);
    return false;
}

// The first character decides the kind, and the mark itself is cut off: `@PT_btn_yes #2` becomes
// the picture PT_btn_yes with `which` 2. A number belongs to the thing right before it, so in a
// phrase with "near" each side can have its own.
Sought sought(std::istream& words) {
    Sought sought;
    if (next(words) == '"') {
        words >> std::quoted(sought.text);
    } else if (next(words) == '@') {
        sought = {Shown::picture, word(words).substr(1)};
    } else if (next(words) == '$') {
        sought = labelNamed(word(words).substr(1));
    } else if (takeWord(words, "field")) {
        sought.kind = Shown::field;
    } else {
        throw Trouble("needs \"Words\", $Label, @Picture or field");
    }
    if (next(words) == '#') sought.which = static_cast<int>(number(words.ignore()));
    return sought;
}

// Looks for one thing in the frame on show, each time that it is called.
using Thing = std::function<std::optional<Shown>()>;
// The words are read once, here, but the search happens at each call of the result, which
// therefore holds copies and outlives the stream. With "near", the neighbour is looked up anew
// each time as well, and nothing is found while it is missing. `loosely` applies to the wanted
// thing, not to its neighbour.
Thing thing(std::istream& words, bool loosely = true) {
    Sought wanted = sought(words);
    wanted.loosely = loosely;
    if (!takeWord(words, "near")) return [=] { return find(wanted); };
    return [=, neighbour = sought(words)] {
        const auto near = find(neighbour);
        return near ? find(wanted, middleOf(*near)) : std::nullopt;
    };
}

void see(const Thing& thing, float longest) {
    if (!runUntil([&] { return thing().has_value(); }, longest)) throw Trouble("it is not on show");
}

// Two numbers are taken as they stand, without waiting or checking what is there. X is surely read
// before Y, since a braced list is evaluated from left to right.
Point place(std::istream& words) {
    if (std::isdigit(next(words))) return {static_cast<float>(number(words)), static_cast<float>(number(words))};
    const Thing wanted = thing(words);
    see(wanted, patience);
    // A box takes no tap while it moves in, so the robot waits until the thing stands still. After a second, it taps
    // the moving thing.
    Point at{-1, -1};
    // std::exchange stores the new middle and returns the previous one, so two looks in a row must
    // agree: with x at 300, 320 and 320, the third look passes. The start value of -1, -1 keeps
    // the first look from passing.
    const auto standsStill = [&] {
        const auto found = wanted();
        return found && std::exchange(at, middleOf(*found)) == middleOf(*found);
    };
    runUntil(standsStill, 1000);
    return at;
}

// Settling comes before the words are read and the thing is looked for, so that the place is one
// on the screen that the game has settled on. `poke` goes without this.
Point placeWhenSettled(std::istream& words) {
    settle();
    return place(words);
}

// A capital letter can only begin a scene's name here, because things begin with a quote, $, @ or
// the word "field".
void wait(std::istream& words) {
    if (std::isupper(next(words))) {
        const std::string scene = word(words);
        if (!runUntil([&] { return scenes::current() == scene; }, longestRace)) throw Trouble("waited too long");
        settle();
    } else {
        see(thing(words), longestRace);
    }
}

// A time of day is first put on today's date. If that moment has passed, tomorrow's is meant: at
// 23:50:00, "to 00:10:00" gives -85200 seconds, and with a day added 1200. The present time itself
// gives 0, not a whole day.
double secondsToSkip(std::istream& words) {
    if (!takeWord(words, "to")) return number(words);
    const std::string time = PubF::DateToStr(platform::now()).substr(0, 11) + word(words);
    if (!PubF::isDate(time)) throw Trouble("needs a time like 19:30:00");
    const double seconds = std::chrono::duration<double>(PubF::StrToDate(time) - platform::now()).count();
    return seconds < 0 ? seconds + 86400 : seconds;
}

// Each call sets both the kind of loss and the request code, so it replaces the earlier `lose`
// instead of adding to it.
void lose(std::istream& words) {
    using enum world::Network;
    const std::map<std::string, world::Network> networks{{"replies", losesReplies},   {"requests", losesRequests},
                                                         {"patience", losesPatience}, {"connections", losesConnections},
                                                         {"some", losesSome},         {"nothing", sound}};
    const auto network = networks.find(word(words));
    if (network == networks.end()) throw Trouble("cannot lose that");
    world::network = network->second;
    world::onlyCode = word(words);
}

// SIGKILL cannot be caught and runs no destructors or exit handlers. The clock must therefore be
// written before it, and std::endl must flush the message.
void killGame() {
    keepClock();
    std::cout << "KILLED (" << where << "; " << state() << ')' << std::endl;
    std::raise(SIGKILL);
}

// Without "at" the game dies at once. The other two forms only leave a hook and return, so the
// script goes on until the hook strikes; a second hook of the same form replaces the first.
void die(std::istream& words) {
    if (!takeWord(words, "at")) return killGame();
    if (takeWord(words, "step")) {
        afterFrame = [step = number(words)] {
            if (PubF::gNewUser == step) killGame();
        };
        return;
    }
    const std::string fatal = word(words);
    // The lambda is mutable because it counts down its own copy of `left`. With "#2", the first
    // matching request brings it to 1 and the second to 0, which kills.
    world::onCarriedOut = [fatal, left = next(words) == '#' ? number(words.ignore()) : 1](const auto& code) mutable {
        if (code == fatal && --left == 0) killGame();
    };
}

// The name is written with its @, so that it can be copied into a script as a THING.
void tellPictures(std::istream&) {
    for (const Shown& thing : onShow()) {
        if (thing.kind == Shown::picture)
            std::printf("%4.0f %3.0f  @%s\n", middleOf(thing).x, middleOf(thing).y, thing.text.c_str());
    }
}

void tellState(std::istream&) {
    // Comes before lastFrame(), so that the costs told are those of this frame.
    frame(true);
    const platform::gui::FrameCost cost = platform::gui::lastFrame();
    std::cout << state() << " drawcalls=" << cost.drawCalls << " layout=" << cost.layoutMs << "ms draw=" << cost.drawMs
              << "ms time=" << PubF::DateToStr(platform::now()) << '\n';
}

using Words = std::istream&;
// Each entry must take all its arguments from the stream, as `play` fails on leftovers. The
// entries are plain function pointers, so a lambda here cannot capture anything.
const std::map<std::string, void (*)(Words)> commands{
    {"tap", [](Words words) { tap(placeWhenSettled(words)); }},
    {"poke", [](Words words) { poke(place(words)); }},
    {"hold",
     [](Words words) {
         press(placeWhenSettled(words));
         run(static_cast<float>(number(words)));
         letGo();
     }},
    {"press", [](Words words) { press(placeWhenSettled(words)); }},
    {"release", [](Words) { letGo(); }},
    {"drag",
     [](Words words) {
         // A statement of its own, because the order in which a call's arguments are evaluated is
         // not fixed, and the start must be read first. The same holds for `key` and `monkey`.
         const Point from = placeWhenSettled(words);
         drag(from, place(words));
     }},
    {"type", [](Words words) { type(nameFor(restOf(words))); }},
    {"key",
     [](Words words) {
         const std::string name = word(words);
         key(name, next(words) == EOF ? 0 : static_cast<float>(number(words)));
     }},
    {"back",
     [](Words) {
         // This sets `back` apart from "key back", which presses without settling.
         settle();
         key("back");
     }},
    {"tilt", [](Words words) { platform::input::setTilt(static_cast<float>(number(words)), true); }},
    {"ride", [](Words) { ride(); }},
    {"see", [](Words words) { see(thing(words), patience); }},
    {"gone",
     [](Words words) {
         // One look without the thing is enough to pass. A script that expects something to stay
         // away should let the game run a moment first.
         if (!runUntil([unwanted = thing(words, false)] { return !unwanted(); }, patience))
             throw Trouble("it is still there");
     }},
    {"wait", wait},
    {"run", [](Words words) { run(static_cast<float>(number(words))); }},
    {"skip", [](Words words) { skip(secondsToSkip(words)); }},
    {"away", [](Words words) { leaveFor(number(words)); }},
    {"lose", lose},
    {"die", die},
    {"shot", [](Words words) { shot(restOf(words)); }},
    {"texts", [](Words) { std::cout << texts(); }},
    {"pictures", tellPictures},
    {"state", tellState},
    {"cost", [](Words words) { tellCost(word(words)); }},
    {"work", [](Words words) { tellWork(word(words)); }},
    {"login", [](Words) { checkLogin(); }},
    {"rounds", [](Words words) { rounds(static_cast<int>(number(words))); }},
    {"monkey",
     [](Words words) {
         const int taps = static_cast<int>(number(words));
         monkey(taps, static_cast<unsigned>(number(words)));
     }},
};

}  // namespace

void play(std::istream& script) {
    int number = 0;
    for (std::string line; std::getline(script, line);) {
        // Blank lines and remarks count too, so the number agrees with the one in an editor.
        ++number;
        std::istringstream words(line);
        const std::string name = word(words);
        if (name.empty() || name.starts_with('#')) continue;
        where = "line " + std::to_string(number) + ", " + line.substr(line.find(name));
        const auto command = commands.find(name);
        if (command == commands.end()) throw Trouble("no such command");
        command->second(words);
        // The check follows the command: "tap 350 310 7" taps first and fails then.
        if (next(words) != EOF) throw Trouble("cannot read the end of the line");
        // Keeps the output complete up to here, even if a later command kills the process.
        std::fflush(stdout);
    }
}

const std::string& whereInScript() {
    return where;
}

// Does nothing unless the practice world is one that is kept, with a `clockFile` set.
void keepClock() {
    if (!clockFile.empty()) platform::replaceFile(clockFile, PubF::DateToStr(platform::now()));
}

// A bare name goes into "screenshots" beside the executable, whatever the working directory is; a
// name ending in .png is used as a path. The link in /proc ties this to Linux.
void shot(const std::string& name) {
    const std::filesystem::path folder = std::filesystem::read_symlink("/proc/self/exe").parent_path() / "screenshots";
    const std::filesystem::path file = name.ends_with(".png") ? std::filesystem::path(name) : folder / (name + ".png");
    frame(true);
    if (!platform::saveScreenshot(file.string())) throw Trouble("cannot write " + file.string());
    // The album takes the file name without its folders, and a copy that cannot be written does
    // not stop the script.
    if (!album.empty()) platform::saveScreenshot((album / file.filename()).string());
}

}  // namespace robot
