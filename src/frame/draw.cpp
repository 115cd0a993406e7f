/*
 * Draws pictures, text and boxes that are given in design units. Outside of scroll views, place()
 * turns the units into pixels; inside, the scale of the GUI does it, and the stack `openScrolls`
 * tells which of the two applies. Pulsing and blinking pictures keep their phase in `channels`
 * from frame to frame and get their opacity through a temporary tint. The three DrawText functions
 * meet in label(), which strips markers, picks a skin, scales the glyphs and shrinks the letters
 * before it draws. BeginScroll and EndScroll must come in pairs, because EndScroll uses up the
 * entry that BeginScroll pushed.
 */
#include "frame/draw.h"

#include <algorithm>
#include <array>
#include <vector>

#include "frame/constants.h"
#include "frame/message_box.h"
#include "frame/session.h"
#include "frame/textures.h"
#include "platform/log.h"

namespace DrawF {
namespace {

using namespace PubF;
namespace gui = platform::gui;

// The state of one pulsing or blinking picture. It begins anew when the channel is used at another place.
struct Channel {
    int top = 0;
    int left = 0;
    float phase = 0;  // 0 to 1000: the opacity
    bool falling = false;
};
std::array<Channel, 16> channels;

// Multiplies the milliseconds of a frame. At speed 1 the factor is 2, so a swing from 500 to 1000
// takes 250 ms. Speeds outside of 0 to 4 get 8.
float speedFactor(int speed) {
    constexpr std::array<float, 5> factors{1, 2, 3.5f, 5, 6.5f};
    return speed >= 0 && speed <= 4 ? factors[static_cast<std::size_t>(speed)] : 8;
}

// The tint, in this frame, of a picture whose opacity swings between `lowest` and 1000.
Color swing(Pulse pulse, Area area, float lowest) {
    Channel& channel = channels[static_cast<std::size_t>(std::clamp(pulse.channel, 0, 15))];
    // A new place starts at phase 0, rising. So a picture with a `lowest` of 500 first fades in
    // from nothing and only then swings between 500 and 1000. Two pictures at different places
    // that share a channel would reset each other in every frame.
    if (channel.top != area.top() || channel.left != area.left()) channel = {area.top(), area.left(), 0, false};
    const float time = gTimeElapsed * speedFactor(pulse.speed);
    channel.phase += channel.falling ? -time : time;
    if (!channel.falling && channel.phase > 1000) {
        channel.phase = 1000;
        channel.falling = true;
    } else if (channel.falling && channel.phase < lowest) {
        channel.phase = lowest;
        channel.falling = false;
    }
    // The phase replaces the opacity of the current tint and is not multiplied with it: phase 750
    // gives 0.75, whatever it was before.
    const Color tint = gui::tint();
    return {tint.r, tint.g, tint.b, channel.phase / 1000};
}

// The open scroll views. Inside of them, the GUI itself scales design units to pixels. Elsewhere, place() does.
struct Scroll {
    Point corner;  // lower left corner of the part in sight
    float width;   // of the part in sight
    float below;   // how much of the content lies below that part
};
std::vector<Scroll> openScrolls;

// Sets the scale on which place() relies. Whoever calls scaleGlyphs() must call this afterwards,
// or the next picture would be drawn at the scale of the letters.
void restoreScale() {
    inScroll() ? gui::setScale(AWidth(1), AHeight(1)) : gui::setScale(1, 1);
}

// Inside a scroll view the area stays in design units, since the GUI's scale converts it.
// Converting it here, too, would scale it twice.
Rect place(Area area) {
    return inScroll() ? area : ARect(area);
}

Area ownSize(const Texture& texture, int left, int top) {
    return {left, top, widthOf(texture), heightOf(texture)};
}

// Under a white tint the text keeps its colour and the two opacities are multiplied. Any other
// tint replaces the text's colour together with its opacity.
Color textColor(Color own) {
    const Color tint = gui::tint();
    return tint.r == 1 && tint.g == 1 && tint.b == 1 ? Color{own.r, own.g, own.b, own.a * tint.a} : tint;
}

// Skins 0, 1 and 2 all lead to the player's language; larger numbers are indices of MainSkin. The
// result is the shared skin itself, so a style changed through it stays changed for the next text.
gui::Skin& select(int skin) {
    gui::Skin& chosen = MainSkin[skin <= 2 ? gLang : skin];
    gui::setSkin(&chosen);
    return chosen;
}

// Scales the glyphs; the rectangle stays the same on the screen.
Rect scaleGlyphs(Rect area, float x, float y) {
    // With x = 0.8, a width of 200 becomes 250, which the smaller scale brings back to 200 units
    // on the screen. Neither factor may be 0. Measuring and drawing must both use the returned
    // rectangle.
    gui::setScale(AWidth(x), AHeight(y));
    return {area.x / x, area.y / y, area.width / x, area.height / y};
}

// The text without colour markers, which only the message box understands. Texts from servers and other players can be
// very long, so all that no screen could show is cut off: it would have to be laid out in every frame.
std::string_view readable(std::string_view text) {
    text = text.substr(0, 2'000);
    if (text.find(gSep) == text.npos) return text;
    // The returned view points into this string, so it is valid only until the next text with a
    // marker comes through here.
    static std::string plain;
    plain.clear();
    for (std::size_t at = 0; at < text.size(); ++at) {
        // A digit from 1 to 3 right after a marker belongs to it and is dropped as well; any other
        // character after it is kept.
        if (!text.substr(at).starts_with(gSep)) {
            plain += text[at];
        } else if (at + 1 < text.size() && text[at + 1] >= '1' && text[at + 1] <= '3') {
            ++at;
        }
    }
    return plain;
}

// Makes the letters smaller until the text fits, but not so small that nobody can read them. A centred line also keeps
// a little away from the edges of its cell or button, if there is room.
void shrinkToFit(gui::Style& style, std::string_view text, Rect area, Fit fit) {
    // The game's own texts may shrink further than the others: from size 26 down to 15 instead of
    // 19.
    const bool own = fit == Fit::shrink || fit == Fit::wrap;
    const int smallest = int(float(style.fontSize) * (own ? 0.6f : 0.75f));
    // Align counts in rows of three, so the remainder 1 means the middle column: top, centre and
    // bottom.
    const bool centred = style.alignment % 3 == 1 && !style.wrap;
    const float room = centred && area.width >= 48 ? area.width - 8 : area.width;
    // Spares the measuring of short texts. It takes no letter to be wider than the font size, and
    // there are at least as many bytes as letters: 10 bytes at size 26 need at most 260. With a
    // line break the height matters too, so such a text is measured.
    if (float(text.size()) * float(style.fontSize) <= room && text.find_first_of("\r\n") == text.npos) return;
    for (;;) {
        const gui::LabelFit shown = gui::labelFit(area, text);
        // At the smallest size the margin is given up and the full width counts. One unit too many
        // is tolerated.
        const bool tooWide = shown.width > (style.fontSize > smallest ? room : area.width) + 1;
        // A text that may be cut is done as soon as its width fits; the others must also show all
        // of their lines.
        if (!tooWide && (shown.allLines || !own)) return;
        // Has to come before the clamp below, whose upper bound would otherwise fall under its
        // lower one.
        if (style.fontSize <= smallest) break;
        // A text that is too wide jumps to the size in proportion: size 26, width 250 and room 200
        // give 20. One that is only too tall loses one unit per round. The upper bound makes the
        // size fall every time, so the loop ends.
        const int next = tooWide ? int(float(style.fontSize) * room / shown.width) : style.fontSize;
        style.fontSize = std::clamp(next, smallest, style.fontSize - 1);
    }
    if (own) platform::flaw("the label \"" + std::string(text) + "\" does not fit its place");
}

void label(std::string_view text, Area area, Align align, Color color, Font font, int size, Fit fit) {
    if (text.empty()) return;
    text = readable(text);
    const Tint tint(textColor(color));
    gui::Style& style = select(font.skin).label;
    style.alignment = int(align);
    // Must be set for every text, because shrinkToFit() leaves its smaller size in the shared
    // style.
    style.fontSize = size;
    style.wrap = fit == Fit::wrap || fit == Fit::wrapAndCut;
    const Rect scaled = scaleGlyphs(area, font.x, font.y);
    shrinkToFit(style, text, scaled, fit);
    gui::label(scaled, text);
    restoreScale();
}

struct Box {
    const Texture& texture;
    int left;
    int top;
    int titleWidth;
    int personInset;  // from the right edge
};

Box box(BoxSize size) {
    if (size == BoxSize::large) return {TexBX_box1, 45, 55, 784, 100};
    if (size == BoxSize::small) return {TexBX_box2, 234, 82, 492, 35};
    return {TexBX_box3, 106, 94, 662, 100};
}

}  // namespace

void DrawSimpleTexture(const Texture& texture, int left, int top, Pulse pulse) {
    DrawSimpleTexture(texture, ownSize(texture, left, top), pulse);
}

void DrawSimpleTexture(const Texture& texture, Area area, Pulse pulse) {
    if (!texture) return;
    if (pulse.speed == 0) return gui::draw(texture, place(area));
    const Tint tint(swing(pulse, area, 500));
    // A pulsing picture takes only its corner from the area and keeps its own size; stretching to
    // the area happens at speed 0.
    gui::draw(texture, place(ownSize(texture, area.left(), area.top())));
}

void DrawTextureCentred(const Texture& texture, Area area) {
    // A picture larger than the area gets a negative offset and sticks out equally on both sides.
    DrawSimpleTexture(texture, area.left() + (int(area.width) - widthOf(texture)) / 2,
                      area.top() + (int(area.height) - heightOf(texture)) / 2);
}

void DrawButtonDown(const Texture& texture, int left, int top, bool pressed, Pulse highlight) {
    DrawButtonDown(texture, ownSize(texture, left, top), pressed, highlight);
}

void DrawButtonDown(const Texture& texture, Area area, bool pressed, Pulse highlight) {
    if (!texture) return;
    if (pressed) {
        // A pressed button shrinks by 2 units on every side, gets darker and is fully opaque. It
        // returns before the highlight, whose phase stands still meanwhile.
        const auto darker = [](float part) { return std::max(part - 0.2f, 0.0f); };
        const Color found = gui::tint();
        const Tint tint({darker(found.r), darker(found.g), darker(found.b), 1});
        return gui::draw(texture, place(area.inset(2, 2)));
    }
    gui::draw(texture, place(area));
    if (highlight.speed == 0) return;
    const Tint tint(swing(highlight, area, 500));
    // Drawn after the button, so the pulsing light lies on top of it.
    DrawTextureWidened(TexPT_btn_light, area);
}

void DrawTextureShrink(const Texture& texture, int left, int top, Pulse blink) {
    DrawTextureShrink(texture, ownSize(texture, left, top), blink);
}

void DrawTextureShrink(const Texture& texture, Area area, Pulse blink) {
    if (!texture) return;
    // Swings down to 0, so the picture vanishes completely. At speed 0 the factor is 1, which
    // makes one second for each direction.
    const Tint tint(swing(blink, area, 0));
    gui::draw(texture, place(area));
}

void DrawSimpleTexturePartial(const Texture& texture, int left, int top, float lWRatio, float lHRatio) {
    // Written as negations so that a ratio that is not a number, as from 0 / 0, is turned away as
    // well.
    if (!texture || !(lWRatio > 0) || !(lHRatio > 0)) return;
    Area part{0, 0, std::min(lWRatio, 1.0f) * float(texture->width()),
              std::min(lHRatio, 1.0f) * float(texture->height())};
    // Outside of scroll views the part is cut to whole units: half of a width of 101 is 50. Source
    // and target both come from `part`, so the picture is not distorted.
    if (!inScroll()) part = {0, 0, int(part.width), int(part.height)};
    gui::drawPart(texture, place(part.moved(left, top)), part);
}

void DrawTextureWidened(const Texture& texture, Area area) {
    if (!texture) return;
    const Area all = ownSize(texture, 0, 0);
    if (area.width == all.width) return gui::draw(texture, place(area));
    // The edges must not overlap, and some of the texture must remain for the middle, which is
    // stretched. An area 10 wide gets edges of 5 and an empty middle; a texture 12 wide gets edges
    // of 4.
    const int edge = std::min({8, int(area.width) / 2, texture->width() / 3});
    gui::drawPart(texture, place({area.x, area.y, edge, area.height}), Area{0, 0, edge, all.height});
    gui::drawPart(texture, place(area.inset(edge, 0)), all.inset(edge, 0));
    gui::drawPart(texture, place({area.right() - edge, area.y, edge, area.height}),
                  Area{all.right() - edge, 0, edge, all.height});
}

void DrawRenderTexture(const Texture& texture, Area window, int lTexStartLeft, int lTexStartTop) {
    if (!texture) return;
    gui::beginGroup(place(window));
    // Positions count from the corner of the group, so the negative offset brings the wanted spot
    // of the texture to the window's corner.
    gui::draw(texture, place(ownSize(texture, -lTexStartLeft, -lTexStartTop)), false);
    gui::endGroup();
}

void DrawTextureResize(const Texture& texture, int left, int top, float percent) {
    const auto resized = [&](int size) { return int(float(size) * percent / 100); };
    DrawSimpleTexture(texture, {left, top, resized(widthOf(texture)), resized(heightOf(texture))});
}

float DrawTextureRotate(const Texture& texture, int left, int top, float angle) {
    if (!texture) return angle;
    // Takes off one full turn. A caller that passes the result back in, plus a small step, so
    // stays near the range below 360.
    if (angle >= 360) angle -= 360;
    // Here (left, top) is the centre of the picture, not its corner. The height serves for both
    // sides, so the picture is drawn as a square.
    const Point pivot{float(int(ALeft(float(left)))), float(int(ATop(float(top))))};
    const auto side = float(texture->height());
    gui::rotate(angle, pivot);
    gui::draw(texture, {pivot.x - ATop(side) / 2, pivot.y - ATop(side) / 2, AHeight(side), AHeight(side)});
    // Undoes the rotation, which would otherwise apply to all that is drawn afterwards.
    gui::rotate(-angle, pivot);
    return angle;
}

void DrawText(std::string_view text, Area area, Align align, Color color, Font font, Fit fit) {
    if (font.skin == 0 && !chineseText()) font.x -= 0.1f;
    label(text, area, align, color, font, 26, fit);
}

void DrawTextWrap(std::string_view text, Area area, Align align, Color color, Font font, Fit fit) {
    label(text, area, align, color, font, 26, fit);
}

void DrawTextScroll(std::string_view text, Area area, FontSize size, Align align, Color color, Fit fit) {
    // Size 24 becomes 21 in Japanese, 23 in Latin script and stays 24 in Chinese.
    if (size.skin == 0) size.units -= gLang == kJapanese ? 3 : chineseText() ? 0 : 1;
    label(text, area, align, color, {1, 1, size.skin}, size.units, fit);
}

std::string InputText(const std::string& text, Area area, const Input& input) {
    gui::Style& style = select(input.font.skin).textField;
    // Unlike in label(), the colour goes into the style. The letters are not shrunk either: they
    // stay at 26 times the font's scale.
    style.color = textColor(input.color);
    style.alignment = int(input.align);
    style.fontSize = 26;
    style.wrap = input.wrap;
    std::string edited =
        gui::textField(scaleGlyphs(area, input.font.x, input.font.y), text, input.maxLength, input.kind);
    restoreScale();
    return edited;
}

void Draw_Dark_BG() {
    DrawSimpleTexture(TexPT_Dark_BG, {0, 0, 960, 640});
}

void Draw_Box(BoxSize size, std::string_view title, Person person, Behind behind) {
    const Box chosen = box(size);
    Draw_Box(size, title, chosen.left, chosen.top, person, behind);
}

void Draw_Box(BoxSize size, std::string_view title, int left, int top, Person person, Behind behind) {
    // The order is the layering: darkness, box, title, person.
    if (behind == Behind::dark) Draw_Dark_BG();
    const Box chosen = box(size);
    DrawSimpleTexture(chosen.texture, left, top);
    DrawText(title, {left, top, chosen.titleWidth, 50});
    MsgBoxF::Draw_People(person, left + widthOf(chosen.texture) - chosen.personInset,
                         top + heightOf(chosen.texture) - 285);
}

Point BeginScroll(Area display, Point position, Area content, bool horizontalBar, bool verticalBar) {
    // The entry must exist before restoreScale(), which asks inScroll() and then switches to the
    // design scale that beginScroll() needs. Its values follow once the corrected position is
    // known: content 1000 high, in a display of 400, at position 150 leaves 450 below.
    Scroll& opened = openScrolls.emplace_back();
    restoreScale();
    position = gui::beginScroll(display, position, content, horizontalBar, verticalBar);
    opened = {{display.x, display.y + display.height},
              std::min(content.width, display.width),
              content.height - position.y - display.height};
    return position;
}

void EndScroll(int foot, int signAt) {
    constexpr float margin = 12;  // if less than this is hidden, the player misses nothing
    // A copy, since pop_back() destroys the entry.
    const auto [corner, width, below] = openScrolls.back();
    gui::endScroll();
    // Must come before restoreScale(), so that the scale, and the sign drawn below, belong to the
    // surroundings of the closed view, in whose units `corner` was given.
    openScrolls.pop_back();
    restoreScale();
    if (below - float(foot) <= margin) return;
    const float x = corner.x + (signAt > 0 ? float(signAt) : width * 0.83f);
    DrawSimpleTexture(TexPT_more_below, int(x) - widthOf(TexPT_more_below) / 2, int(corner.y));  // below the edge
}

bool inScroll() {
    return !openScrolls.empty();
}

}  // namespace DrawF
