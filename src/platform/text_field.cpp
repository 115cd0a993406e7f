// The text field: shows a text, and edits it while it has the focus.
#include <SDL.h>

#include <algorithm>
#include <cmath>

#include "platform/app.h"
#include "platform/gui_reading.h"
#include "platform/gui_state.h"
#include "platform/input_data.h"

namespace platform::gui {
namespace {

using input::Edit;
using input::EditKey;

// The cursor shows for this long and then hides for as long, so a full blink takes 1060 ms.
constexpr float blinkMs = 530;
constexpr float doubleTapMs = 400;
// Takes three bytes in UTF-8. fromShown divides by that size to count characters.
constexpr std::string_view dot = "\u2022";

// Lasts from frame to frame, while the text itself belongs to the caller. cursor and anchor are
// bytes in the real text, not in the dots of a password, and nothing is selected when they are
// equal.
struct Focus {
    int field = -1;      // its number in the order of drawing; -1: no field has the focus
    bool drawn = false;  // in this pass
    std::size_t cursor = 0;
    std::size_t anchor = 0;  // the other end of the selection
    bool dragging = false;
    Point scroll;  // pixels
    float sinceChange = 0;
} focus;

int fields = 0;   // so far in this pass
int covered = 0;  // how many of them lie under a box, counted from the first

// The finger came down on a field in this pass. It counts when nothing covers the field later in the pass.
struct Tap {
    int field = -1;
    std::size_t cursor = 0;
    std::size_t anchor = 0;
    bool drags = false;
} tap;
// Starts above doubleTapMs, so the first tap cannot pass for the second of two.
float sinceTap = 10'000;
Point lastTap;

// What stands on the screen: dots for a password, and what the input method is putting together.
struct FieldText {
    std::string text;
    // Shared by all fields. lineAt, widthUpTo, byteAt and endOf read whatever was laid out last,
    // so layOut has to run before them.
    TextBlock block;
} shown;

// The line in which this byte of the shown text stands.
std::size_t lineAt(std::size_t byte) {
    const auto& lines = shown.block.lines;
    std::size_t line = 0;
    while (line + 1 < lines.size() && lines[line + 1].begin <= byte) ++line;
    return line;
}

// Gives the right edge of the last letter before the byte, or 0 when the byte is at or before the
// first letter.
float widthUpTo(std::size_t byte, const TextLine& line) {
    float width = 0;
    for (std::size_t i = line.first; i < line.last; ++i) {
        const Letter& letter = shown.block.letters[i];
        if (letter.at >= byte) break;
        width = letter.x + (letter.glyph ? letter.glyph->advance : 0);
    }
    return width;
}

// The nearer edge of a letter wins: with a letter at x 10 and 8 wide, 13 gives its own byte and 15
// goes on to the next letter. Behind the last one it is the line's end.
std::size_t byteAt(float x, const TextLine& line) {
    for (std::size_t i = line.first; i < line.last; ++i) {
        const Letter& letter = shown.block.letters[i];
        if (x < letter.x + (letter.glyph ? letter.glyph->advance : 0) / 2) return letter.at;
    }
    return line.end;
}

// The last place of the cursor in a line. Where a wrapped line ends, the next one begins, and the cursor stands there.
std::size_t endOf(std::size_t index) {
    const TextLine& line = shown.block.lines[index];
    // At a hard break the end lies before the break and still belongs to this line. A wrapped line
    // shares its end with the next line's begin, so the byte of its last letter is used; such a
    // line has at least one letter.
    return lineAt(line.end) == index ? line.end : shown.block.letters[line.last - 1].at;
}

// Length limits count in these units, so a character above 0xffff uses up two of them.
std::size_t units(char32_t code) {  // of 16 bits
    return code > 0xffff ? 2 : 1;
}

std::size_t units(std::string_view text) {
    std::size_t count = 0;
    for (std::size_t at = 0; at < text.size();) count += units(nextCharacter(text, at));
    return count;
}

std::size_t before(std::string_view text, std::size_t at) {
    if (at == 0) return 0;
    // Bytes of the form 10xxxxxx continue a UTF-8 character, so this goes on to its first byte:
    // from behind a character of three bytes it goes back three.
    do --at;
    while (at > 0 && (static_cast<unsigned char>(text[at]) & 0xc0) == 0x80);
    return at;
}

std::size_t after(std::string_view text, std::size_t at) {
    if (at < text.size()) nextCharacter(text, at);
    return at;
}

// No character is cut in two, however the text changed since the last frame.
std::size_t held(std::string_view text, std::size_t at) {
    at = std::min(at, text.size());
    while (at > 0 && at < text.size() && (static_cast<unsigned char>(text[at]) & 0xc0) == 0x80) --at;
    return at;
}

std::string cutTo(std::string_view text, int maxLength) {
    // A negative limit means none. UTF-8 never has fewer bytes than 16-bit units, so a text whose
    // bytes fit needs no counting.
    if (maxLength < 0 || text.size() <= std::size_t(maxLength)) return std::string(text);
    std::size_t count = 0;
    std::size_t end = 0;
    for (std::size_t at = 0; at < text.size();) {
        count += units(nextCharacter(text, at));
        // A character that would pass the limit is left out whole: with a limit of 3, two letters
        // and a character of two units are cut to the two letters.
        if (count > std::size_t(maxLength)) break;
        end = at;
    }
    return std::string(text.substr(0, end));
}

// Applies edits to the caller's string in place and moves the shared focus along with it. It lives
// for one textField call, and holds references to the text and the font.
class Editor {
  public:
    Editor(std::string& itsText, int itsMaxLength, Field itsKind, GlyphSet& itsFont, float itsWrapWidth)
        : text(itsText), maxLength(itsMaxLength), kind(itsKind), font(itsFont), wrapWidth(itsWrapWidth) {}

    void apply(const Edit& edit) {
        // Text goes before the key: an edit that carries text is inserted and its key is not
        // looked at.
        if (!edit.text.empty()) return insert(edit.text);
        std::size_t& cursor = focus.cursor;
        bool selected = cursor != focus.anchor;
        switch (edit.key) {
            case EditKey::backspace:
                // Moving only the cursor selects the character in front of it, which erase() then
                // takes out. At the start of the text the range stays empty.
                if (!selected) cursor = before(text, cursor);
                erase();
                break;
            case EditKey::remove:
                if (!selected) cursor = after(text, cursor);
                erase();
                break;
            case EditKey::left:
                // Without extending, an arrow key drops a selection by going to its edge on that
                // side, not one character further.
                move(selected && !edit.select ? std::min(cursor, focus.anchor) : before(text, cursor), edit.select);
                break;
            case EditKey::right:
                move(selected && !edit.select ? std::max(cursor, focus.anchor) : after(text, cursor), edit.select);
                break;
            case EditKey::up:
                moveLine(-1, edit.select);
                break;
            case EditKey::down:
                moveLine(1, edit.select);
                break;
            case EditKey::home:
                move(lineEnds().first, edit.select);
                break;
            case EditKey::end:
                move(lineEnds().second, edit.select);
                break;
            case EditKey::enter:
                if (lines) {
                    insert("\r");
                } else {
                    // textField sees that the focus is gone, stops applying edits and calls
                    // leaveFocus() for the rest.
                    focus.field = -1;
                }
                break;
            case EditKey::selectAll:
                focus.anchor = 0;
                cursor = text.size();
                break;
            case EditKey::copy:
            case EditKey::cut:
                // A password never reaches the clipboard, and cutting leaves it as it is.
                if (!selected || kind == Field::password) break;
                copy();
                if (edit.key == EditKey::cut) erase();
                break;
            case EditKey::paste:
                paste();
                break;
        }
    }

  private:
    std::string& text;
    int maxLength;
    Field kind;
    GlyphSet& font;
    float wrapWidth;  // 0: one line only
    // Has to be declared after wrapWidth, since members are initialised in that order.
    bool lines = wrapWidth > 0;

    void move(std::size_t to, bool select) {
        focus.cursor = to;
        if (!select) focus.anchor = to;
    }

    void erase() {
        // minmax gives references to the two places in focus, so the text must be erased before
        // they are assigned.
        auto [from, to] = std::minmax(focus.cursor, focus.anchor);
        text.erase(from, to - from);
        focus.cursor = focus.anchor = from;
    }

    void insert(std::string_view added) {
        // The selection goes first, so that its length counts as free room.
        erase();
        // The inner minimum keeps the unsigned difference from going below zero when the text is
        // already over the limit. Without a limit, the byte count is always room enough.
        std::size_t room =
            maxLength < 0 ? added.size() : std::size_t(maxLength) - std::min(units(text), std::size_t(maxLength));
        std::string taken;
        for (std::size_t at = 0; at < added.size();) {
            std::size_t start = at;
            char32_t code = nextCharacter(added, at);
            std::string_view character = added.substr(start, at - start);
            // Every kind of line break is stored as a single 13, and a one-line field drops it:
            // "a", break, "b" becomes "ab".
            if (code == 13 || code == 10) {
                if (code == 13 && at < added.size() && added[at] == 10) ++at;
                if (!lines) continue;
                character = "\r";
            } else if (code < 32 || (code >= 127 && code < 160) || code == 0xfffd) {
                continue;
            }
            std::size_t size = units(code);
            // Stops here instead of trying shorter characters further on, so what goes in is an
            // unbroken beginning of the added text.
            if (size > room) break;
            room -= size;
            taken += character;
        }
        text.insert(focus.cursor, taken);
        focus.cursor += taken.size();
        focus.anchor = focus.cursor;
    }

    void copy() {
        auto [from, to] = std::minmax(focus.cursor, focus.anchor);
        std::string copied = text.substr(from, to - from);
        // Line breaks leave as 10, and insert() turns them back into 13 when they are pasted.
        std::replace(copied.begin(), copied.end(), '\r', '\n');
        SDL_SetClipboardText(copied.c_str());
    }

    void paste() {
        char* pasted = SDL_GetClipboardText();
        if (pasted) insert(pasted);
        // SDL hands over a copy of the clipboard text that the caller must free.
        SDL_free(pasted);
    }

    std::pair<std::size_t, std::size_t> lineEnds() const {
        if (!lines) return {0, text.size()};
        // An earlier edit of this frame may have changed the text, and the block may still be that
        // of another field, so the text is laid out again.
        layOut(shown.block, text, font, wrapWidth);
        const std::size_t line = lineAt(focus.cursor);
        return {held(text, shown.block.lines[line].begin), held(text, endOf(line))};
    }
    void moveLine(int step, bool select) {
        if (!lines) return;
        layOut(shown.block, text, font, wrapWidth);
        const auto& all = shown.block.lines;
        const std::size_t line = lineAt(focus.cursor);
        // Up from the first line goes to the start of the text, and down from the last line to its
        // end.
        if (step < 0 && line == 0) return move(0, select);
        if (step > 0 && line + 1 >= all.size()) return move(text.size(), select);
        // A step of -1 becomes the largest std::size_t, and the sum wraps round to line - 1.
        const std::size_t next = line + std::size_t(step);
        const std::size_t nearest = byteAt(widthUpTo(focus.cursor, all[line]), all[next]);
        // byteAt may give the end of a wrapped line, which counts as the start of the line after
        // it; endOf keeps the cursor in the line it was sent to.
        move(held(text, std::min(nearest, endOf(next))), select);
    }
};

std::string dots(std::string_view text) {
    std::string line;
    for (std::size_t at = 0; at < text.size(); nextCharacter(text, at)) line += dot;
    return line;
}

// Convert a place in the text to the same place in what is shown (dots for a password), and back.
std::size_t toShown(std::string_view text, std::size_t at, Field kind) {
    return kind == Field::text ? at : dots(text.substr(0, at)).size();
}
std::size_t fromShown(std::string_view text, std::size_t at, Field kind) {
    if (kind == Field::text) return held(text, at);
    std::size_t place = 0;
    // Each whole dot stands for one character: byte 6 of the dots is the place behind the second
    // character, however many bytes the two take.
    for (std::size_t i = 0; i < at / dot.size(); ++i) place = after(text, place);
    return place;
}

// Places are in pixels from the corner of the field, not of the screen. It reads shown.block and
// so holds only until the next layOut.
struct Layout {
    const Face& face;
    const Style& style;
    float width;  // pixels
    float top;    // of the first line, with the scroll position
    float scrollX;

    float left(const TextLine& line) const { return lineLeft(style.alignment, width, line.width) - scrollX; }
    Point placeOf(std::size_t byte) const {
        const std::size_t index = lineAt(byte);
        const TextLine& line = shown.block.lines[index];
        return {left(line) + widthUpTo(byte, line), top + float(index) * face.lineHeight};
    }
    std::size_t byteUnder(Point place) const {
        const auto& lines = shown.block.lines;
        int index = int(std::floor((place.y - top) / face.lineHeight));
        // Above the first line or below the last one, the nearest line counts, so a drag may leave
        // the field.
        const TextLine& line = lines[std::size_t(std::clamp(index, 0, int(lines.size()) - 1))];
        return byteAt(place.x - left(line), line);
    }
};

void leaveFocus() {
    focus = {};
    input::compose("");
    SDL_StopTextInput();
}

bool inside(const Rect& area, Point at) {
    return at.x > area.x && at.x < area.x + area.width && at.y > area.y && at.y < area.y + area.height;
}

void noteTap(int field, std::string_view text, std::size_t at) {
    Point pointer = input::pointer();
    // A second tap selects the whole text if it comes within 400 ms, less than 30 pixels away
    // across and down together, on a field that has the focus by then. The tap is only noted here;
    // endFields() acts on it.
    bool twice = focus.field == field && sinceTap < doubleTapMs &&
                 std::abs(lastTap.x - pointer.x) + std::abs(lastTap.y - pointer.y) < 30;
    tap = twice ? Tap{field, text.size(), 0, false} : Tap{field, at, at, true};
    sinceTap = 0;
    lastTap = pointer;
}

}  // namespace

// Returns the text after this frame's edits, and the caller passes it in again next time. Calls
// belong between beginFields() and endFields(). A field is known only by its place in the drawing
// order, so one more field drawn before it shifts the focus to another.
std::string textField(Rect target, const std::string& text, int maxLength, Field kind) {
    Style style = skin()->textField;
    bool lines = style.wrap && kind == Field::text;
    std::string edited = cutTo(text, maxLength);
    Face face = faceOf(style);
    Rect area = toScreen(target);
    int field = fields++;
    bool mine = focus.field == field;
    if (mine) {
        focus.drawn = true;
        focus.sinceChange += frameMilliseconds();
        focus.cursor = held(edited, focus.cursor);
        focus.anchor = held(edited, focus.anchor);
        Editor editor(edited, maxLength, kind, face.font, lines ? area.width : 0);
        for (const Edit& edit : input::edits()) {
            editor.apply(edit);
            focus.sinceChange = 0;
            // Enter may have given up the focus, and the edits behind it are dropped with the
            // rest.
            if (focus.field != field) break;
        }
        input::edits().clear();
        mine = focus.field == field;
        if (!mine) leaveFocus();
    }

    shown.text = kind == Field::password ? dots(edited) : edited;
    // Comes before the composition is put in, so the noted text holds only what is entered, and a
    // password only as dots.
    if (reading) noteText(Shown::field, shown.text, area);
    std::size_t cursor = mine ? toShown(edited, focus.cursor, kind) : 0;
    std::size_t anchor = mine ? toShown(edited, focus.anchor, kind) : 0;
    std::size_t composed = 0;
    // The composition goes into the shown text alone, not into edited. The cursor stands behind
    // it, and no selection is marked meanwhile.
    if (mine && kind == Field::text && !input::composition().empty()) {
        composed = input::composition().size();
        shown.text.insert(cursor, input::composition());
        cursor += composed;
        anchor = cursor;
    }

    layOut(shown.block, shown.text, face.font, lines ? area.width : 0);
    if (shown.block.width > area.width) style.alignment -= style.alignment % 3;
    float textHeight = float(shown.block.lines.size()) * face.lineHeight;
    bool tooHigh = lines && textHeight > area.height;
    Layout layout{face, style, area.width, tooHigh ? 0 : textTop(style.alignment, area.height, textHeight), 0};
    if (mine) {  // the cursor stays in sight
        // Measured while layout has no scroll in it; the scroll is added to layout only below,
        // once it is known.
        Point place = layout.placeOf(cursor);
        float spareX = std::max(shown.block.width + 3 - area.width, 0.f);
        float spareY = tooHigh ? textHeight - area.height : 0;
        // Scrolls no further than needed. In a field 100 wide, a cursor from 150 to 153 moves a
        // scroll of 0 to 53; going back to 20 then moves it to 20. The 3 pixels in spareX leave
        // room for the cursor behind the last letter.
        auto follow = [](float scroll, float from, float to, float size, float spare) {
            return std::clamp(std::min(std::max(scroll, to - size), from), 0.f, spare);
        };
        focus.scroll.x = follow(focus.scroll.x, place.x, place.x + 3, area.width, spareX);
        focus.scroll.y = follow(focus.scroll.y, place.y, place.y + face.lineHeight, area.height, spareY);
        layout.scrollX = focus.scroll.x;
        layout.top -= focus.scroll.y;
    }

    Point pointer = input::pointer();
    std::size_t under = fromShown(edited, layout.byteUnder({pointer.x - area.x, pointer.y - area.y}), kind);
    if (input::pressed() && inside(area, pointer) && inside(visibleArea(), pointer)) noteTap(field, edited, under);
    // Only the cursor follows the finger and the anchor stays, which makes the selection. During a
    // composition the shown bytes do not match those of edited, so dragging waits.
    if (mine && focus.dragging && composed == 0) {
        focus.dragging = input::held();
        if (focus.dragging && under != focus.cursor) {
            focus.cursor = under;
            focus.sinceChange = 0;
        }
    }

    pushClip(area);
    auto mark = [&](float left, float top, float right, float height, Color color) {
        fillScreen({area.x + left, area.y + top, right - left, height}, color);
    };
    auto markText = [&](std::size_t from, std::size_t to, float top, float height, Color color) {
        std::size_t last = lineAt(to);
        for (std::size_t i = lineAt(from); i <= last; ++i) {
            const TextLine& line = shown.block.lines[i];
            Point begin = layout.placeOf(std::max<std::size_t>(from, line.begin));
            // Lines before the last are marked a quarter of a line height beyond their text, so an
            // empty line in a selection can be seen too.
            float end = i == last ? layout.placeOf(to).x : layout.left(line) + line.width + face.lineHeight / 4;
            mark(begin.x, layout.top + float(i) * face.lineHeight + top, end, height, color);
        }
    };
    // Drawn before the text, so that the letters lie on top of the mark.
    if (cursor != anchor) {
        markText(std::min(cursor, anchor), std::max(cursor, anchor), 0, face.lineHeight, {0.25f, 0.55f, 1, 0.4f});
    }
    drawText(shown.block, face, style, target, {-layout.scrollX, layout.top});
    float thick = std::max(std::round(face.lineHeight / 16), 1.f);
    if (composed > 0) markText(cursor - composed, cursor, face.lineHeight - thick, thick, style.color);
    if (mine) {
        Point place = layout.placeOf(cursor);
        // An edit or a drag sets sinceChange to 0, so the cursor is visible right after it.
        if (std::fmod(focus.sinceChange, 2 * blinkMs) < blinkMs) {
            mark(place.x, place.y, place.x + thick, face.lineHeight, style.color);
        }
        SDL_Rect keyboard{int(area.x + place.x), int(area.y + place.y), int(thick), int(face.lineHeight)};
        SDL_SetTextInputRect(&keyboard);
    }
    popClip();
    return edited;
}

// To be called before the first field of a pass. The focus stays, but drawn has to be earned again
// by the field that has it.
void beginFields() {
    fields = covered = 0;
    tap = {};
    focus.drawn = false;
    sinceTap += frameMilliseconds();
}

void endFields() {
    // A field that was not drawn, or that lies under a box, loses the focus, and so does one when
    // the press went elsewhere.
    const bool inSight = focus.drawn && focus.field >= covered;
    if (focus.field >= 0 && (!inSight || (input::pressed() && tap.field != focus.field))) leaveFocus();
    // If only one field is on show, the player can type without tapping it first. A phone's keyboard would cover half
    // of the screen, so there the player has to tap.
    if (focus.field < 0 && tap.field < 0 && fields == covered + 1 && !SDL_HasScreenKeyboardSupport())
        tap = {covered, std::string::npos, std::string::npos, false};
    if (tap.field < 0) return;
    if (focus.field != tap.field) SDL_StartTextInput();
    focus.field = tap.field;
    // The npos of a field chosen without a tap lies beyond any text; held() brings it to the end
    // of the text in the next frame.
    focus.cursor = tap.cursor;
    focus.anchor = tap.anchor;
    focus.dragging = tap.drags;
    focus.sinceChange = 0;
}

void forgetFields() {
    focus = {};
    tap = {};
}

// Call it after the fields that a box will hide and before those on the box. With three fields
// drawn so far, numbers 0 to 2 are covered, and a tap on them is forgotten.
void coverFields() {
    covered = fields;
    tap = {};
}

}  // namespace platform::gui
