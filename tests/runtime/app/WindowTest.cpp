/*
 * Runs the real window on SDL's dummy driver, so no screen is needed. Tests push SDL events into
 * the queue, let the loop turn so that the window hands them to the stage or the device, and then
 * look at the signals or at the pixels of the window's surface. The stage is 200 by 100 units at
 * two pixels each, so positions in events and pixels are twice those on the stage until the window
 * is resized.
 */
#include "runtime/app/Window.h"

#include "runtime/app/Device.h"
#include "runtime/app/Loop.h"
#include "runtime/display/Stage.h"
#include "runtime/display/TextField.h"
#include "runtime/time/Clock.h"

#include <SDL2/SDL.h>
#include <cstring>
#include <gtest/gtest.h>

namespace {

// A window of SDL's that nobody sees: events are pushed, and its surface can be read.
class WindowTest : public testing::Test {
protected:
    WindowTest() {
        Clock::hold();
        // SDL reads the driver's name when its video starts, so this has to come before the window
        // is made.
        setenv("SDL_VIDEODRIVER", "dummy", 1);
        stage = make<Stage>(200, 100, 2);
        window = std::make_unique<Window>(*stage, "test");
        Loop::advance(50);
        calls.clear();
    }
    ~WindowTest() override {
        // The window was given a plain reference to the stage, so it goes first, while the stage
        // is still there.
        window = nullptr;
        unsetenv("SDL_VIDEODRIVER");
        Clock::release();
    }

    static SDL_Window* shown() {
        // SDL numbers its windows upwards and does not use a number again, so in a later test the
        // window is no longer number 1 and has to be searched for.
        uint32_t id = 1;
        while (id < 100 && !SDL_GetWindowFromID(id))
            ++id;
        return SDL_GetWindowFromID(id);
    }
    static void push(SDL_Event event) {
        event.common.timestamp = SDL_GetTicks();
        SDL_PushEvent(&event);
    }
    static void mouse(uint32_t type, int x, int y, uint8_t button = SDL_BUTTON_LEFT) {
        SDL_Event event{.type = type};
        // Motion and buttons lie in different members of SDL's event union, so only the one that
        // fits the type may be filled in.
        if (type == SDL_MOUSEMOTION) {
            event.motion.x = x;
            event.motion.y = y;
        } else {
            event.button.button = button;
            event.button.x = x;
            event.button.y = y;
        }
        push(event);
    }
    static void key(SDL_Keycode code, uint16_t modifiers = 0) {
        SDL_Event event{.type = SDL_KEYDOWN};
        event.key.keysym.sym = code;
        event.key.keysym.mod = modifiers;
        push(event);
    }
    static void windowEvent(uint8_t kind) {
        SDL_Event event{.type = SDL_WINDOWEVENT};
        event.window.event = kind;
        push(event);
    }
    static uint32_t pixel(int x, int y) {
        const SDL_Surface* surface = SDL_GetWindowSurface(shown());
        // The pitch is the length of a row in bytes and may include padding, so the row is found
        // in bytes before it is read as pixels. The mask drops the top byte, which is no part of
        // the colour.
        const auto* row = static_cast<const uint8_t*>(surface->pixels) + size_t(y) * surface->pitch;
        return reinterpret_cast<const uint32_t*>(row)[x] & 0xFFFFFF;
    }
    Callback<void()> say(const char* word) {
        return {owner.get(), [this, word] { calls += word; }};
    }

    Ref<Object> owner = make<Object>();
    Ref<Stage> stage;
    std::unique_ptr<Window> window;
    std::string calls;
};

} // namespace

TEST_F(WindowTest, ShowsTheStageInThePixelsOfTheWindow) {
    const Ref<Sprite> box = make<Sprite>();
    box->drawing().fill(0x3366CC).rect({0, 0, 10, 10});
    box->setPosition(20, 30);
    stage->add(box);
    Loop::advance(50);
    const SDL_Surface* surface = SDL_GetWindowSurface(shown());
    ASSERT_TRUE(surface);
    EXPECT_EQ(surface->w, 400);
    EXPECT_EQ(surface->h, 200);
    // The box covers units 20 to 30 across and 30 to 40 down, which is pixels 40 to 59 and 60 to
    // 79. The next pixel on either side is background.
    EXPECT_EQ(pixel(40, 60), 0x3366CCu);
    EXPECT_EQ(pixel(59, 79), 0x3366CCu);
    EXPECT_EQ(pixel(60, 60), pixel(39, 60));
    box->setX(50);
    Loop::advance(50);
    // The old place has to be painted over when the box moves.
    EXPECT_EQ(pixel(40, 60), pixel(39, 60));
    EXPECT_EQ(pixel(100, 60), 0x3366CCu);
}

TEST_F(WindowTest, ShowsTheWholeStageAtAnySize) {
    stage->setOrigin({20, 10});
    stage->drawing().fill(0x3366CC).rect({-20, -10, 200, 100});
    std::vector<Point> taps;
    stage->tapped.add({owner.get(), [&](const PointerEvent& event) { taps.push_back(event.position); }});
    SDL_SetWindowSize(shown(), 600, 500);
    Loop::advance(50);
    EXPECT_EQ(stage->stageWidth(), 200);
    // The width allows 600 / 200 = 3 pixels a unit and the height 500 / 100 = 5, and the smaller
    // one counts. The stage is then 300 pixels high, which leaves black bars of 100 above and
    // below.
    EXPECT_EQ(stage->pixelsPerUnit(), 3);
    EXPECT_EQ(pixel(0, 99), 0u);
    EXPECT_EQ(pixel(0, 100), 0x3366CCu);
    EXPECT_EQ(pixel(599, 399), 0x3366CCu);
    EXPECT_EQ(pixel(599, 400), 0u);
    mouse(SDL_MOUSEBUTTONDOWN, 90, 190);
    mouse(SDL_MOUSEBUTTONUP, 90, 190);
    Loop::advance(0);
    ASSERT_EQ(taps.size(), 1u);
    // Across, 90 / 3 is 30, less the origin's 20. Down, the bar goes off first: (190 - 100) / 3 is
    // 30, less 10.
    EXPECT_NEAR(taps[0].x, 10, 1e-9);
    EXPECT_NEAR(taps[0].y, 20, 1e-9);
}

TEST_F(WindowTest, FeedsTheStageWithPointerAndKeys) {
    std::vector<Point> taps;
    int moves = 0;
    std::vector<int> keys;
    stage->tapped.add({owner.get(), [&](const PointerEvent& event) { taps.push_back(event.position); }});
    stage->pointerMoved.add({owner.get(), [&](const PointerEvent&) { ++moves; }});
    stage->keyPressed.add({owner.get(), [&](const KeyEvent& event) {
                               // Code and modifiers are packed into one number: 1065 is 65 with
                               // ctrl, and 2113 is 113 with shift.
                               keys.push_back(event.code + 1000 * event.ctrl + 2000 * event.shift);
                           }});
    mouse(SDL_MOUSEMOTION, 10, 10);
    mouse(SDL_MOUSEMOTION, 50, 30);
    mouse(SDL_MOUSEBUTTONDOWN, 50, 30);
    mouse(SDL_MOUSEBUTTONUP, 50, 30);
    mouse(SDL_MOUSEBUTTONDOWN, 50, 30, SDL_BUTTON_RIGHT);
    mouse(SDL_MOUSEBUTTONUP, 50, 30, SDL_BUTTON_RIGHT);
    key(SDLK_a, KMOD_LCTRL);
    key(SDLK_7);
    key(SDLK_F2, KMOD_RSHIFT);
    key(SDLK_QUOTE); // its character is the code of another key
    Loop::advance(0);
    // One tap at half the pixel position. The right button makes none.
    EXPECT_EQ(taps, (std::vector{Point{25, 15}}));
    EXPECT_EQ(moves, 1); // only the last place counts
    EXPECT_EQ(keys, (std::vector{1065, 55, 2113, 0}));
}

TEST_F(WindowTest, TakesTextOnlyWhileAFieldWantsIt) {
    EXPECT_FALSE(SDL_IsTextInputActive());
    const Ref<TextField> field = make<TextField>();
    field->setEditable(true);
    stage->add(field);
    stage->setFocus(field);
    // The window takes up a change of focus in the loop's turn, so SDL's text input is switched
    // only after it, both on and off.
    Loop::advance(0);
    EXPECT_TRUE(SDL_IsTextInputActive());
    SDL_Event typed{.type = SDL_TEXTINPUT};
    // SDL delivers typed text as UTF-8, so this one character takes several bytes and must arrive
    // whole.
    std::strcpy(typed.text.text, "\u7384");
    push(typed);
    Loop::advance(0);
    EXPECT_EQ(field->text(), "\u7384");
    stage->setFocus(nullptr);
    Loop::advance(0);
    EXPECT_FALSE(SDL_IsTextInputActive());
}

TEST_F(WindowTest, TellsWhenTheApplicationLeavesAndReturns) {
    Device& device = Device::instance();
    device.activated.add(say("on "));
    device.deactivated.add(say("off "));
    for (const uint8_t kind : {SDL_WINDOWEVENT_FOCUS_GAINED, SDL_WINDOWEVENT_FOCUS_LOST, SDL_WINDOWEVENT_FOCUS_LOST,
                               SDL_WINDOWEVENT_FOCUS_GAINED})
        windowEvent(kind);
    Loop::advance(0);
    // Only changes are told. The first gain finds the application active already, and the second
    // loss finds it gone, so four events give two words.
    EXPECT_EQ(calls, "off on ");
}

TEST_F(WindowTest, EscapeIsTheBackKeyAndLeavesUnlessPrevented) {
    // The device's version decides whether escape acts as the back key, so it is swapped for the
    // test and put back below.
    const std::string phone = std::exchange(Device::instance().version, "AND 1,0,0,0");
    Device::instance().exiting.add(say("exit "));
    const Callback<void(const KeyEvent&)> prevent(owner.get(), [&](const KeyEvent& event) {
        calls += event.code == Key::BACK ? "back " : "other ";
        event.prevented = true;
    });
    stage->keyPressed.add(prevent);
    key(SDLK_ESCAPE);
    Loop::advance(0);
    // A listener that marks the key as prevented keeps the application from leaving.
    EXPECT_EQ(calls, "back ");
    stage->keyPressed.remove(prevent);
    key(SDLK_ESCAPE);
    // Leaving also ends the loop; without that this call would not return.
    Loop::run(); // ends at once
    EXPECT_EQ(calls, "back exit ");
    push({.type = SDL_QUIT});
    Loop::run();
    EXPECT_EQ(calls, "back exit exit ");

    Device::instance().version = phone; // which has no such key
    key(SDLK_ESCAPE);
    // Nothing asks to leave this time, so a single turn is made instead of a run that would not
    // end.
    Loop::advance(0);
    EXPECT_EQ(calls, "back exit exit ");
}
