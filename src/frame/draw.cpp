#include "frame/draw.h"

#include <algorithm>
#include <array>

#include "frame/message_box.h"
#include "frame/session.h"
#include "frame/textures.h"

namespace DrawF {
namespace {

using namespace PubF;
namespace gui = platform::gui;

// What pulses or blinks at one place; a channel that is drawn elsewhere begins anew.
struct Channel {
    int top = 0;
    int left = 0;
    float phase = 0;  // 0 to 1000: the opacity
    bool falling = false;
};
std::array<Channel, 16> channels;

float advance(int number, int left, int top, float time, float lowest) {
    Channel& channel = channels[static_cast<std::size_t>(std::clamp(number, 0, 15))];
    if (channel.top != top || channel.left != left) channel = {top, left, 0, false};
    channel.phase += channel.falling ? -time : time;
    if (!channel.falling && channel.phase > 1000) {
        channel.phase = 1000;
        channel.falling = true;
    } else if (channel.falling && channel.phase < lowest) {
        channel.phase = lowest;
        channel.falling = false;
    }
    return channel.phase / 1000;
}

float speedFactor(int speed) {
    constexpr std::array<float, 5> factors{1, 2, 3.5f, 5, 6.5f};
    return speed >= 0 && speed <= 4 ? factors[static_cast<std::size_t>(speed)] : 8;
}

Rect place(int left, int top, int width, int height, bool lScroll) {
    if (!lScroll) return ARect(left, top, width, height);
    return {float(left), float(top), float(width), float(height)};
}

bool isWhite(Color color) {
    return color.r == 1 && color.g == 1 && color.b == 1;
}

Color withAlpha(Color color, float alpha) {
    return {color.r, color.g, color.b, alpha};
}

gui::Skin& select(int skin) {
    gui::Skin& chosen = MainSkin[skin == 0 ? gLang : skin];
    gui::setSkin(&chosen);
    return chosen;
}

// Scales the glyphs; the rectangle stays the same on the screen.
Rect scaleGlyphs(Rect area, float x, float y) {
    gui::setScale(AWidth(x), AHeight(y));
    return {area.x / x + AWidth_Rev(gScreenRect.x / x), area.y / y, area.width / x, area.height / y};
}

// Servers and other players write texts, too: what no screen can show is not laid out in every frame.
std::string_view readable(std::string_view text) {
    return text.substr(0, 10'000);
}

// A text that is wider than its place is set smaller, as far as it stays readable: names and languages differ.
int fittingSize(std::string_view text, int fontSize, bool wrap, float width) {
    constexpr float smallest = 0.6f;
    constexpr float margin = 0.96f;
    if (wrap || float(text.size()) * float(fontSize) <= width) return fontSize;
    const float wide = gui::labelSize(text).x;
    return wide <= width + 1 ? fontSize : int(float(fontSize) * std::max(width * margin / wide, smallest));
}

void scaledText(std::string_view text, Rect area, Font font, Color color, Color defaultColor, int alignment, bool wrap,
                bool narrow) {
    text = readable(text);
    gui::setTint(isWhite(defaultColor) ? color : defaultColor);
    gui::Style& style = select(font.z).label;
    style.alignment = alignment;
    style.fontSize = 26;
    style.wrap = wrap;
    // Latin and Japanese glyphs are set a little narrower than Chinese ones.
    const float x = narrow && font.z == 0 && !chineseText() ? font.x - 0.1f : font.x;
    area = scaleGlyphs(area, x, font.y);
    style.fontSize = fittingSize(text, 26, wrap, area.width);
    gui::label(area, text);
    style.fontSize = 26;
    gui::setScale(1, 1);
    gui::setTint(defaultColor);
}

struct Box {
    const Texture& texture;
    int left;
    int top;
    int titleWidth;
    int personInset;  // from the right edge
};

Box box(int number) {
    if (number == 1) return {TexBX_box1, 45, 55, 784, 100};
    if (number == 2) return {TexBX_box2, 234, 82, 492, 35};
    return {TexBX_box3, 106, 94, 662, 100};
}

}  // namespace

void DrawSimpleTexture(const Texture& texture, int left, int top, bool lScroll, float lTimeElapsed, int lShrinkSpeed,
                       int lChannel) {
    if (texture)
        DrawSimpleTexture(texture, left, top, texture->width(), texture->height(), lScroll, lTimeElapsed, lShrinkSpeed,
                          lChannel);
}

void DrawSimpleTexture(const Texture& texture, int left, int top, int width, int height, bool lScroll,
                       float lTimeElapsed, int lShrinkSpeed, int lChannel) {
    if (!texture) return;
    if (lShrinkSpeed == 0) {
        gui::draw(texture, place(left, top, width, height, lScroll));
        return;
    }
    const Color tint = gui::tint();
    gui::setTint(withAlpha(tint, advance(lChannel, left, top, lTimeElapsed * speedFactor(lShrinkSpeed), 500)));
    gui::draw(texture, place(left, top, texture->width(), texture->height(), lScroll));
    gui::setTint(tint);
}

void DrawButtonDown(const Texture& texture, int left, int top, bool lMouseDown, bool lScroll, float lTimeElapsed,
                    int lShrinkSpeed, int lChannel) {
    if (texture)
        DrawButtonDown(texture, left, top, texture->width(), texture->height(), lMouseDown, lScroll, lTimeElapsed,
                       lShrinkSpeed, lChannel);
}

void DrawButtonDown(const Texture& texture, int left, int top, int width, int height, bool lMouseDown, bool lScroll,
                    float lTimeElapsed, int lShrinkSpeed, int lChannel) {
    if (!texture) return;
    const Color tint = gui::tint();
    if (lMouseDown) {
        const auto darker = [](float part) { return std::max(part - 0.2f, 0.0f); };
        gui::setTint({darker(tint.r), darker(tint.g), darker(tint.b), 1});
        gui::draw(texture, place(left + 2, top + 2, width - 4, height - 4, lScroll));
        gui::setTint(tint);
        return;
    }
    gui::draw(texture, place(left, top, width, height, lScroll));
    if (lShrinkSpeed == 0) return;
    gui::setTint(withAlpha(tint, advance(lChannel, left, top, lTimeElapsed * speedFactor(lShrinkSpeed), 500)));
    gui::draw(TexPT_btn_light, place(left, top, width, height, lScroll));
    gui::setTint(tint);
}

void DrawTextureShrink(const Texture& texture, float lTimeElapsed, int left, int top, int speed, int lChannel,
                       bool lScroll) {
    if (texture)
        DrawTextureShrink(texture, lTimeElapsed, left, top, texture->width(), texture->height(), speed, lChannel,
                          lScroll);
}

void DrawTextureShrink(const Texture& texture, float lTimeElapsed, int left, int top, int width, int height, int speed,
                       int lChannel, bool lScroll) {
    if (!texture) return;
    const Color tint = gui::tint();
    gui::setTint(withAlpha(tint, advance(lChannel, left, top, lTimeElapsed * speedFactor(speed), 0)));
    gui::draw(texture, place(left, top, width, height, lScroll));
    gui::setTint(withAlpha(tint, 1));
}

void DrawSimpleTexturePartial(const Texture& texture, int left, int top, float lWRatio, float lHRatio, bool lScroll) {
    if (!texture) return;
    const auto width = float(texture->width());
    const auto height = float(texture->height());
    const float shownWidth = std::clamp(lWRatio, 0.0f, 1.0f) * width;
    const float shownHeight = std::min(lHRatio, 1.0f) * height;
    if (lScroll) {
        gui::beginGroup({float(left), float(top), shownWidth, shownHeight});
        gui::draw(texture, {0, 0, width, height});
    } else {
        gui::beginGroup(ARect(left, top, int(shownWidth), int(shownHeight)));
        gui::draw(texture, {0, 0, AWidth(width), AHeight(height)});
    }
    gui::endGroup();
}

void DrawRenderTexture(const Texture& texture, int left, int top, int width, int height, int lTexStartLeft,
                       int lTexStartTop) {
    if (!texture) return;
    gui::beginGroup(ARect(left, top, width, height));
    gui::draw(texture, ARect(-lTexStartLeft, -lTexStartTop, texture->width(), texture->height()), false);
    gui::endGroup();
}

void DrawTextureResize(const Texture& texture, int left, int top, float percent) {
    if (!texture) return;
    const auto resized = [&](int size) { return int(float(size) * percent / 100); };
    gui::draw(texture, ARect(left, top, resized(texture->width()), resized(texture->height())));
}

float DrawTextureRotate(const Texture& texture, int left, int top, float angle) {
    if (!texture) return angle;
    if (angle >= 360) angle -= 360;
    const Point pivot{float(int(ALeft(float(left)))), float(int(ATop(float(top))))};
    const auto side = float(texture->height());
    gui::rotate(angle, pivot);
    gui::draw(texture, {pivot.x - ATop(side) / 2, pivot.y - ATop(side) / 2, AHeight(side), AHeight(side)});
    gui::rotate(-angle, pivot);
    return angle;
}

void DrawText(std::string_view text, int left, int top, int width, int height, Font font, Color color,
              Color defaultColor, int alignment, bool wrap) {
    scaledText(text, place(left, top, width, height, true), font, color, defaultColor, alignment, wrap, true);
}

void DrawTextWrap(std::string_view text, int left, int top, int width, int height, Font font, Color color,
                  Color defaultColor, int alignment) {
    scaledText(text, place(left, top, width, height, true), font, color, defaultColor, alignment, true, false);
    gui::skin()->label.wrap = false;
}

void DrawTextScroll(std::string_view text, int left, int top, int width, int height, int lLang, int fontSize,
                    Color color, Color defaultColor, int alignment, bool wrap) {
    text = readable(text);
    const int found = gui::skin() ? gui::skin()->label.fontSize : 26;
    gui::setTint(isWhite(defaultColor) ? color : defaultColor);
    gui::Style& style = select(lLang).label;
    if (lLang == 0) fontSize -= gLang == 5 ? 3 : chineseText() ? 0 : 1;
    style.alignment = alignment;
    style.fontSize = fontSize;
    style.wrap = wrap;
    style.fontSize = fittingSize(text, fontSize, wrap, float(width));
    gui::label(place(left, top, width, height, true), text);
    style.fontSize = found;
    gui::setTint(defaultColor);
}

std::string InputText(const std::string& text, int left, int top, int width, int height, Font font, int maxLength,
                      Color color, Color defaultColor, int alignment, bool wordWrap, gui::Field kind) {
    gui::Style& style = select(font.z).textField;
    style.color = isWhite(defaultColor) ? color : defaultColor;
    style.alignment = alignment;
    style.fontSize = 26;
    style.wrap = wordWrap;
    const Rect area = scaleGlyphs(place(left, top, width, height, true), font.x, font.y);
    std::string edited = gui::textField(area, text, maxLength, kind);
    gui::setScale(1, 1);
    style.color = defaultColor;
    return edited;
}

void Draw_Dark_BG() {
    DrawSimpleTexture(TexPT_Dark_BG, 0, 0, 960, 640);
}

void Draw_Box(int lBoxNo, std::string_view title, int lPeople, bool lBlackBG) {
    if (lBoxNo < 1 || lBoxNo > 3) return;
    const Box chosen = box(lBoxNo);
    Draw_Box(lBoxNo, title, chosen.left, chosen.top, lPeople, lBlackBG);
}

void Draw_Box(int lBoxNo, std::string_view title, int left, int top, int lPeople, bool lBlackBG) {
    if (lBlackBG) Draw_Dark_BG();
    if (lBoxNo < 1 || lBoxNo > 3) return;
    const Box chosen = box(lBoxNo);
    DrawSimpleTexture(chosen.texture, left, top);
    DrawText(title, left, top, chosen.titleWidth, 50, {}, white, gui::tint(), 4);
    if (!chosen.texture) return;
    MsgBoxF::Draw_People(lPeople, left + chosen.texture->width() - chosen.personInset,
                         top + chosen.texture->height() - 285);
}

Point BeginScroll(Rect display, Point position, Rect content, bool horizontalBar, bool verticalBar) {
    gui::setScale(AWidth(1), AHeight(1));
    display.x += AWidth_Rev(gScreenRect.x);
    return gui::beginScroll(display, position, content, horizontalBar, verticalBar);
}

void EndScroll() {
    gui::endScroll();
    gui::setScale(1, 1);
}

}  // namespace DrawF
