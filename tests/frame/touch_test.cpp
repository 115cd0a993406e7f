/*
 * Plays touches into running frames and checks how presses, buttons and lists answer. Each test
 * that needs them opens a screen with a function that draws and reads the press, and passes its
 * findings out through captured variables. An input takes effect when the next frame runs, so a
 * step() has to follow it before anything is checked. platform::input takes pixels, while lists
 * and buttons are placed in design units, which onScreen() converts.
 */
#include "frame/touch.h"

#include <algorithm>

#include "frame/button.h"
#include "frame/frame_fixture.h"
#include "frame/list.h"
#include "platform/gui_reading.h"

using platform::Point;

TEST_F(Frame, GridStretchesOverTheWholeScreen) {
    open(1920, 1080, [] {});
    // The design is 960 by 640 units, so x is doubled and y multiplied by 1.6875: 55 becomes
    // 92.8125 and 50 becomes 84.375.
    EXPECT_EQ(PubF::ARect(45, 55, 784, 50), (platform::Rect{90, 92.8125f, 1568, 84.375f}));
    EXPECT_EQ(PubF::AWidth_Rev(1920), 960);
    // The point is in pixels and the area in units: 50 to 70 becomes 84.375 to 118.125, which
    // holds 100. An area at the left edge also takes a point beyond it.
    EXPECT_TRUE(PubF::CheckInArea({-500, 100}, {0, 50, 10, 20}));
    EXPECT_FALSE(PubF::isMouseOver({10, 10, 20, 20}, 10, 15));
}

TEST_F(Frame, APressIsATapUntilItMovesTooFar) {
    ControlF::Press press;
    Point second;
    bool reads = true;
    open(960, 640, [&] {
        if (!reads) return;
        press = ControlF::readPress();
        second = ControlF::MouseUpEvent();
    });
    const auto drag = [&](float distance) {
        platform::input::press({100, 100});
        step();
        platform::input::moveTo({100 + distance, 100});
        step();
        // Kept before the release, because the frames after it overwrite press.
        const Point held = press.held;
        platform::input::letGo();
        step();
        return held;
    };
    // Ten pixels are still a tap and eleven are not. A tap is reported where the finger was
    // lifted.
    EXPECT_EQ(drag(10), (Point{110, 100}));
    EXPECT_EQ(press.tapped, (Point{110, 100}));
    EXPECT_EQ(second, ControlF::nowhere);  // a release is reported only once
    EXPECT_EQ(drag(11), ControlF::nowhere);
    EXPECT_EQ(press.tapped, ControlF::nowhere);

    // A drag that ends while no screen reads the touches does not spoil the next tap.
    platform::input::press({100, 100});
    step();
    platform::input::moveTo({200, 100});
    step();
    // The release now falls in frames that do not read it, so the long drag has to be forgotten
    // without their help.
    reads = false;
    platform::input::letGo();
    step(2);
    reads = true;
    EXPECT_EQ(drag(0), (Point{100, 100}));
    EXPECT_EQ(press.tapped, (Point{100, 100}));
}

TEST_F(Frame, ADoubleTapDoesNotEndOnWhatItHasOpened) {
    std::string pressed;
    bool isOpen = false;
    List behind{{100, 100, 300, 200}, 50};
    Button opens{{100, 100, 80, 50}, nullptr, [&] { pressed += 'o', isOpen = true; }, nullptr};
    Button confirms{{100, 100, 80, 50}, nullptr, [&] { pressed += 'c', isOpen = false; }, nullptr};
    Button more{{300, 100, 80, 50}, nullptr, [&] { pressed += '+'; }, nullptr};
    open(1920, 1080, [&] {
        // The list lies under all the buttons. It is asked last, so it gets a tap that no button
        // has taken.
        behind.draw(4, [](const List::Row&) {});
        const ControlF::Press press = ControlF::readPress();
        if (isOpen) {
            touchButtons(press, {&confirms, &more});
        } else if (!touchButtons(press, {&opens, &more}) && behind.touch(press)) {
            pressed += 'l';
        }
    });
    // The pauses are measured in time and not in frames, so slow frames must give the same
    // answers.
    for (const float frame : {16.0f, 66.0f}) {  // 15 frames a second
        // Returns the letters of what was pressed and empties them for the next tap. After the
        // release at least one frame runs, with 100 milliseconds making seven short frames or two
        // long ones.
        const auto tap = [&](float x, float pause) {
            platform::input::press(onScreen(x, 125));
            step(1, frame);
            platform::input::letGo();
            step(1 + static_cast<int>(pause / frame), frame);
            return std::exchange(pressed, "");
        };
        EXPECT_EQ(tap(120, 100), "o");
        // The second tap comes soon after the first and almost at the same place, where a new
        // button has just opened. It must not confirm unread.
        EXPECT_EQ(tap(121, 400), "") << "a double tap";
        EXPECT_EQ(tap(120, 400), "c") << "read and answered";
        EXPECT_EQ(tap(120, 100), "o");
        EXPECT_EQ(tap(310, 100), "+") << "known by heart, and elsewhere";
        // This button opens nothing, so quick taps on the same place all count.
        EXPECT_EQ(tap(310, 100), "+") << "as fast as the finger can";
        EXPECT_EQ(tap(120, 100), "c");
        opens.shown = false;
        // The box has just closed and its place now shows the list, which must not take the second
        // half of a double tap. The next tap does reach it.
        EXPECT_EQ(tap(120, 400), "") << "the list lay behind";
        EXPECT_EQ(tap(120, 100), "l");
        EXPECT_EQ(tap(120, 400), "l");
        opens.shown = true;
    }
}

TEST_F(Frame, AListFollowsTheFingerAndGlidesOn) {
    float scrolled = 0;
    open(1440, 1280, [&] {
        const ControlF::Press press = ControlF::readPress();
        scrolled = ControlF::isMouseMove(PubF::ARect(0, 0, 960, 640), press.moved);
    });
    platform::input::press({500, 600});
    step();
    EXPECT_EQ(scrolled, 0);
    platform::input::moveTo({500, 580});  // 20 pixels are 10 design units on this screen
    step();
    // A finger moving up gives a positive distance.
    EXPECT_EQ(scrolled, 20);
    platform::input::letGo();
    // The list glides on for forty frames of 20 milliseconds after the release, then stops within
    // two more.
    for (int frame = 0; frame < 40; ++frame) {
        step();
        EXPECT_FLOAT_EQ(scrolled, 10) << frame;
    }
    step(2);
    EXPECT_EQ(scrolled, 0);
}

TEST_F(Frame, AListReportsTheTappedRowAndPlace) {
    List list{{100, 100, 400, 200}, 50, {{0, 0, 300, 50}, {310, 5, 80, 40}}};
    List::Tap tap;
    std::vector<int> drawn;
    int held = 0;
    open(1920, 1080, [&] {
        drawn.clear();
        // Rows outside the view are not drawn: 200 units hold four rows of 50.
        list.draw(20, [&](const List::Row& row) {
            drawn.push_back(row.number);
            if (row.pressed(1)) held = row.number;
        });
        if (const auto now = list.touch(ControlF::readPress())) tap = now;
    });
    step();
    EXPECT_EQ(drawn, (std::vector<int>{1, 2, 3, 4}));
    this->tap(450, 225);  // 350 units into row 3
    // 225 lies 125 units below the top, which is in the third row. Places count from 0, and 350
    // falls in the second one, from 310 to 390.
    EXPECT_EQ(tap.row, 3);
    EXPECT_EQ(tap.place, 1);
    EXPECT_EQ(held, 3);

    // The view now runs from 75 to 275, so rows 2 and 6 are drawn although they are partly hidden.
    list.position.y = 75;
    step();
    EXPECT_EQ(drawn, (std::vector<int>{2, 3, 4, 5, 6}));
    // The drawing function stores hits alone, so an old one would otherwise remain and hide a
    // miss.
    tap = {};
    this->tap(150, 110);
    // The tap is 10 units below the top, which is 85 with the scrolling, inside row 2.
    EXPECT_EQ(tap.row, 2);
    EXPECT_EQ(tap.place, 0);
    tap = {};
    this->tap(150, 310);  // below the list
    EXPECT_FALSE(tap);
    list.position.y = 5000;
    step();
    // Drawing pulls the position back to the end: 20 rows of 50 less the 200 in view.
    EXPECT_EQ(list.position.y, 800);
    list.show(1);
    EXPECT_EQ(list.position.y, 0);

    // With the taller row the first three end at 220, which already fills the view.
    list.heightOf = [](int row) { return row == 2 ? 120 : 50; };
    step();
    EXPECT_EQ(drawn, (std::vector<int>{1, 2, 3}));
}

TEST_F(Frame, AListShowsThatMoreRowsLieBelow) {
    List list{{100, 100, 400, 200}, 50};
    int rows = 4;
    // Turned on so that onShow() can tell which pictures a frame has drawn.
    platform::gui::reading = true;
    open(960, 640, [&] {
        list.draw(
            rows, [](const List::Row&) {}, 50);
    });
    const auto signs = [] {
        step();
        return std::ranges::count(platform::gui::onShow(), "PT_more_below", &platform::gui::Shown::text);
    };
    // Four rows and a foot of 50 make 250 units for a view of 200, but the rows themselves all
    // fit.
    EXPECT_EQ(signs(), 0) << "only its empty foot is hidden";
    rows = 6;
    EXPECT_EQ(signs(), 1);
    list.show(6);
    EXPECT_EQ(signs(), 0);
}

TEST_F(Frame, TheWheelTurnsNoListUnderABox) {
    List below{{100, 100, 400, 200}, 50}, inBox = below;
    open(1366, 768, [&] {
        below.draw(20, [](const List::Row&) {});
        // The dark background separates the two lists, which lie at the same place under the
        // pointer. The wheel belongs to the one drawn after it.
        DrawF::Draw_Dark_BG();
        inBox.draw(20, [](const List::Row&) {});
    });
    platform::input::moveTo(onScreen(200, 200));
    // The pointer has to arrive in a frame of its own before the wheel turns.
    step();
    platform::input::turnWheel(-1);
    step();
    EXPECT_EQ(below.position.y, 0);
    EXPECT_GT(inBox.position.y, 0);
}
