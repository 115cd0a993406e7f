/*
 * Draws the box of the lesson that is open and ends that lesson when it is tapped. The class keeps
 * no lesson state of its own: draw(), touch() and close() each ask openLesson(). close() then sets
 * the finish flag that belongs to the lesson.
 */
#include "race/scene/lessons.h"

#include "frame/session.h"
#include "race/engine/hooks.h"
#include "race/engine/race_clock.h"
#include "text/catalogue.h"

namespace MainF {
namespace {

using namespace DrawF;
using namespace TxtF;

void drawBox(std::string_view title, Person person, int left, std::initializer_list<std::string_view> lines) {
    Draw_Box(BoxSize::small, title, 234, 315, person, Behind::clear);
    // The text may reach to x = 706, so a left edge of 264 leaves a width of 442.
    Area line{left, 430, 706 - left, 38};
    // If one line must be set narrower to fit, all are, because they are one text.
    float widest = 1;
    // Starting from 1 keeps the division below from dividing by zero when the texts have no width.
    for (const std::string_view text : lines) widest = std::max(widest, platform::gui::labelSize(text).x);
    // For a width of 442 and a widest line of 600, the fit is 0.97 * 442 / 600, about 0.71. It is
    // below both upper limits and so is used.
    const Font font{std::min(PubF::chineseText() ? 0.9f : 0.8f, 0.97f * line.width / widest), 0.9f, PubF::gLang};
    for (const std::string_view text : lines) {
        DrawText(text, line, Align::left, black, font);
        line = line.moved(0, 30);
    }
}

}  // namespace

void Lessons::draw() const {
    const Lesson lesson = openLesson();
    if (lesson == Lesson::starting) Draw_Staring_Learning();
    if (lesson == Lesson::speedControl) Draw_SpeedControl_Learning();
    if (lesson == Lesson::whip) Draw_Whip_Learning();
}

void Lessons::Draw_Staring_Learning() const {
    drawBox(Learning_Starting_Title, Person::jockey, 274,
            {Learning_Starting_Detail1, Learning_Starting_Detail2, Learning_Starting_Detail3});
    // Drawn after the box, which would otherwise cover it.
    DrawSimpleTexture(TexWH_guideline_ready_bar_w400, 281, 364);
}

void Lessons::Draw_SpeedControl_Learning() const {
    constexpr Color blue{0, 0, 1, 1};
    drawBox(Learning_SpeedControl_Title, Person::jockey, 264,
            {Learning_SpeedControl_Detail1, Learning_SpeedControl_Detail2, Learning_SpeedControl_Detail3});
    DrawSimpleTexture(TexWH_guideline_SP_step, 249, 388);
    DrawText(Learning_SpeedControl_Slow, {251, 363, 150, 30}, Align::centre, blue, 0.8f);
    DrawText(Learning_SpeedControl_Middle, {408, 363, 150, 30}, Align::centre, blue, 0.8f);
    DrawText(Learning_SpeedControl_Fast, {561, 363, 150, 30}, Align::centre, blue, 0.8f);
}

void Lessons::Draw_Whip_Learning() const {
    drawBox(WhipControl_Title, Person::nobody, 264, {WhipControl_Detail1, WhipControl_Detail2, WhipControl_Detail3});
    DrawSimpleTexture(TexWH_guideline_horsewhip_hit, 249, 360);
}

bool Lessons::touch(const ControlF::Press& press) {
    // With no lesson open the button is not even tried, so the press is left to the caller.
    return openLesson() != Lesson::none && touchButtons(press, {&ButLearningClose});
}

void Lessons::close() {
    // Asked once, before a flag changes, so that one tap cannot finish two lessons.
    const Lesson lesson = openLesson();
    if (lesson == Lesson::starting) gStartingLearningFinish = true;
    if (lesson == Lesson::speedControl) gSpeedControlLearningFinish = true;
    if (lesson == Lesson::whip) gWhipLearningFinish = true;
}

}  // namespace MainF
