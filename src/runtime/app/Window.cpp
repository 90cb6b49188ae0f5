/*
 * Opens an SDL window for a stage, turns the window's events into calls on the stage, and copies
 * the stage's painted frame to the window's surface. The state hooks takeInput and paint into the
 * loop: the first drains SDL's queue, the second copies the changed rectangles or, while `shown`
 * is false, the whole frame. Both rely on the scale, density and corner that fit works out, so fit
 * runs before either is hooked in and again when the window's size changes.
 */
#include "runtime/app/Window.h"

#include "runtime/app/Device.h"
#include "runtime/app/Loop.h"
#include "runtime/base/Log.h"
#include "runtime/display/Damage.h"
#include "runtime/display/Picture.h"
#include "runtime/display/Stage.h"
#include "runtime/display/TextField.h"
#include "runtime/net/Network.h"

#include <SDL.h>
#include <cairo.h>

// The headers of X11 call a number of theirs Window too.
#define Window XWindow
#include <SDL_syswm.h>
#include <cmath>
#undef Window

namespace {

int keyCode(SDL_Keycode key) {
    // Has to come before the table, which knows Escape only as itself.
    if (key == SDLK_ESCAPE && Device::instance().hasBackKey())
        return Key::BACK;
    // Letters are reported as capitals whether or not Shift is held: 'a' (97) gives 65. Digits
    // pass through toupper unchanged.
    if ((key >= 'a' && key <= 'z') || (key >= '0' && key <= '9'))
        return std::toupper(key);
    // SDL numbers these keys in a row, so F3 is F1 + 2.
    if (key >= SDLK_F1 && key <= SDLK_F12)
        return Key::F1 + (key - SDLK_F1);
    static const std::unordered_map<SDL_Keycode, int> codes{
        {SDLK_BACKSPACE, Key::BACKSPACE}, {SDLK_TAB, Key::TAB},       {SDLK_RETURN, Key::ENTER},
        {SDLK_KP_ENTER, Key::ENTER},      {SDLK_LSHIFT, Key::SHIFT},  {SDLK_RSHIFT, Key::SHIFT},
        {SDLK_LCTRL, Key::CONTROL},       {SDLK_RCTRL, Key::CONTROL}, {SDLK_ESCAPE, Key::ESCAPE},
        {SDLK_AC_BACK, Key::BACK},        {SDLK_SPACE, Key::SPACE},   {SDLK_PAGEUP, Key::PAGE_UP},
        {SDLK_PAGEDOWN, Key::PAGE_DOWN},  {SDLK_END, Key::END},       {SDLK_HOME, Key::HOME},
        {SDLK_LEFT, Key::LEFT},           {SDLK_UP, Key::UP},         {SDLK_RIGHT, Key::RIGHT},
        {SDLK_DOWN, Key::DOWN},           {SDLK_DELETE, Key::DELETE},
    };
    const auto found = codes.find(key);
    return found == codes.end() ? 0 : found->second;
}

// With how many pixels to a stage unit the window opens: twice as many on a dense screen whose system leaves that to
// its programs, and fewer where the screen has no room for them.
double openingScale(const Stage& stage) {
    constexpr double FRAME = 0.95; // of the screen is left beside the window's own frame
    SDL_Rect screen{};
    if (SDL_GetDisplayUsableBounds(0, &screen) != 0)
        return stage.pixelsPerUnit();
    // The largest scale at which the whole stage still fits: 800 by 600 units on a usable area of
    // 1600 by 1800 give 0.95 * min(2, 3) = 1.9.
    const double most = FRAME * std::min(screen.w / stage.stageWidth(), screen.h / stage.stageHeight());
    const char* driver = SDL_GetCurrentVideoDriver();
    float dotsPerInch = 0;
    const bool dense = driver && std::string_view(driver) == "x11" &&
                       SDL_GetDisplayDPI(0, &dotsPerInch, nullptr, nullptr) == 0 && dotsPerInch >= 160;
    // A dense screen doubles the pixels only if they fit. For a stage of 1 pixel to a unit on such
    // a screen, a `most` of 2.5 opens at 2, one of 1.9 at 1, and one of 0.8 at 0.8, as the outer
    // min has the last word.
    return std::min(most, std::max(stage.pixelsPerUnit(), dense && most >= 2 ? 2.0 : 1.0));
}

// What can be waited for until the window system has something to say; -1 where that is not known.
int descriptorOf(SDL_Window* window) {
    SDL_SysWMinfo info;
    // SDL reads the version from the struct to know its layout, so it must be filled in before the
    // call.
    SDL_VERSION(&info.version)
    if (SDL_GetWindowWMInfo(window, &info) && info.subsystem == SDL_SYSWM_X11)
        return ConnectionNumber(info.info.x11.display);
    return -1;
}

} // namespace

// An Object, so that the loop's callbacks hold it weakly: once the window lets go of it they do
// nothing, and the destructor need not remove them.
struct Window::State : Object {
    const Ref<Stage> stage;
    SDL_Window* window = nullptr;
    double density = 1; // pixels to one of the window's own coordinates
    SDL_Point corner{}; // of the stage in the window, in pixels
    int descriptor = -1;
    bool active = true;
    bool typing = false;
    // The bounds last told to SDL, so that it hears only of changes.
    Rect typingAt;
    bool shown = false; // whether the window has the whole frame

    State(Stage& shownStage, const std::string& title) : stage(&shownStage) {
        SDL_SetHint(SDL_HINT_FRAMEBUFFER_ACCELERATION, "0"); // only changed rectangles go to the window
        SDL_SetHint(SDL_HINT_VIDEO_ALLOW_SCREENSAVER, "1");
        SDL_SetHint(SDL_HINT_IME_SHOW_UI, "1");
        if (SDL_InitSubSystem(SDL_INIT_VIDEO) != 0)
            throw std::runtime_error(SDL_GetError());
        const double scale = openingScale(*stage);
        // This size is in the window's own coordinates, which may differ from pixels; fit measures
        // what the window really got.
        window = SDL_CreateWindow(title.c_str(), SDL_WINDOWPOS_CENTERED, SDL_WINDOWPOS_CENTERED,
                                  static_cast<int>(std::lround(stage->stageWidth() * scale)),
                                  static_cast<int>(std::lround(stage->stageHeight() * scale)),
                                  SDL_WINDOW_ALLOW_HIGHDPI | SDL_WINDOW_RESIZABLE);
        if (!window) {
            // The message is copied before the shutdown can replace it. The destructor does not
            // run for a constructor that throws, so the subsystem is given back here.
            const std::runtime_error error(SDL_GetError());
            SDL_QuitSubSystem(SDL_INIT_VIDEO);
            throw error;
        }
        // SDL may begin with text input switched on. `typing` begins as false, and followFocus
        // acts only on a difference, so the two have to agree from the start.
        SDL_StopTextInput();
        fit();
        descriptor = descriptorOf(window);
        Loop::input().add({this, &State::takeInput});
        if (descriptor >= 0)
            Network::watch(descriptor);
        else
            Loop::frame().add(
                {this, &State::takeInput}); // so that a frame shows what came while the loop waited for it
        Loop::painting().add({this, &State::paint});
    }

    ~State() override {
        // The descriptor belongs to SDL's connection, so watching ends before that connection is
        // closed.
        if (descriptor >= 0)
            Network::unwatch(descriptor);
        SDL_DestroyWindow(window);
        SDL_QuitSubSystem(SDL_INIT_VIDEO);
    }

    // Shows the whole stage as large as it fits in, in the middle.
    void fit() {
        int width = 0, height = 0, ownWidth = 0;
        SDL_GetWindowSizeInPixels(window, &width, &height);
        SDL_GetWindowSize(window, &ownWidth, nullptr);
        // Without a size the last fit stays; going on would divide by 0 or scale the stage to
        // nothing.
        if (width < 1 || height < 1 || ownWidth < 1)
            return;
        density = double(width) / ownWidth;
        // The tighter side decides. A window of 1000 by 800 pixels and a stage of 500 by 200 units
        // give min(2, 4) = 2, so the frame takes 1000 by 400 pixels and its corner is at (0, 200).
        const double scale = std::min(width / stage->stageWidth(), height / stage->stageHeight());
        if (scale != stage->pixelsPerUnit())
            stage->resize(stage->stageWidth(), stage->stageHeight(), scale);
        corner = {(width - stage->frame().width()) / 2, (height - stage->frame().height()) / 2};
        // The corner or the scale may have moved, so the next paint copies everything, borders
        // included, and followFocus sends the place of the text again.
        shown = false;
        typingAt = {};
    }

    // From the stage's coordinates to the window's own.
    Matrix toWindow() const {
        // The corner is in pixels, so it is added after the scaling and before the division by the
        // density. With an origin of 0, a scale of 2, a corner of (0, 200) and a density of 2, the
        // stage's (100, 50) is at pixel (200, 300) and at (100, 150) in the window.
        const double scale = stage->pixelsPerUnit();
        return Matrix::translation(stage->origin().x, stage->origin().y)
            .then(Matrix::scaling(scale, scale))
            .then(Matrix::translation(corner.x, corner.y))
            .then(Matrix::scaling(1 / density, 1 / density));
    }

    // A template because SDL's motion and button events are separate types that both have x and y.
    template <class MouseEvent> Point onStage(const MouseEvent& event) const {
        return toWindow().inverse().apply(Point{double(event.x), double(event.y)});
    }

    void takeInput() {
        SDL_Event event;
        while (SDL_PollEvent(&event)) {
            SDL_Event next;
            // A move is dropped if the very next event is a move too, so a burst leaves only its
            // last. The peek takes events of every type, so a move just before a press is still
            // delivered and the press finds the pointer in its place.
            const bool overtaken = event.type == SDL_MOUSEMOTION &&
                                   SDL_PeepEvents(&next, 1, SDL_PEEKEVENT, SDL_FIRSTEVENT, SDL_LASTEVENT) == 1 &&
                                   next.type == SDL_MOUSEMOTION;
            if (!overtaken)
                Loop::guard([&] { take(event); });
        }
        // After the whole queue, since any of the events may have moved the focus.
        followFocus();
    }

    // Touches come as the mouse too: SDL turns the first finger into one.
    void take(const SDL_Event& event) {
        // SDL's mouse events carry no modifier keys, so the keyboard's present state is asked.
        const bool ctrl = SDL_GetModState() & KMOD_CTRL;
        const bool shift = SDL_GetModState() & KMOD_SHIFT;
        switch (event.type) {
        case SDL_MOUSEMOTION:
            return stage->move(onStage(event.motion));
        case SDL_MOUSEBUTTONDOWN:
            if (event.button.button == SDL_BUTTON_LEFT)
                stage->press(onStage(event.button), ctrl, shift);
            return;
        case SDL_MOUSEBUTTONUP:
            if (event.button.button == SDL_BUTTON_LEFT)
                stage->release(onStage(event.button));
            return;
        case SDL_KEYDOWN:
        case SDL_KEYUP:
            return takeKey(event.key);
        case SDL_TEXTINPUT:
            return stage->type(event.text.text);
        case SDL_WINDOWEVENT:
            return takeWindowEvent(event.window.event);
        case SDL_QUIT:
            return Device::instance().exit();
        }
    }

    void takeKey(const SDL_KeyboardEvent& event) {
        KeyEvent key;
        key.down = event.type == SDL_KEYDOWN;
        key.code = keyCode(event.keysym.sym);
        key.ctrl = event.keysym.mod & KMOD_CTRL;
        key.shift = event.keysym.mod & KMOD_SHIFT;
        key.alt = event.keysym.mod & KMOD_ALT;
        stage->key(key);
        // The stage has had the key first, so a listener can prevent the exit. The repeats of a
        // key held down reach the stage too but do not count here.
        if (key.code == Key::BACK && key.down && !event.repeat && !key.prevented)
            Device::instance().exit();
    }

    void takeWindowEvent(int event) {
        if (event == SDL_WINDOWEVENT_SIZE_CHANGED)
            fit();
        if (event == SDL_WINDOWEVENT_EXPOSED)
            shown = false;
        if (event == SDL_WINDOWEVENT_FOCUS_GAINED || event == SDL_WINDOWEVENT_FOCUS_LOST)
            setActive(event == SDL_WINDOWEVENT_FOCUS_GAINED);
    }

    void setActive(bool inFront) {
        // A repeated focus event reports nothing, nor does the first gain of a new window, which
        // counts as active from the start.
        if (std::exchange(active, inFront) == inFront)
            return;
        Loop::report(active ? Device::instance().activated : Device::instance().deactivated);
    }

    // Text is put together from keys, or comes from a keyboard on the screen, only while a field wants it.
    void followFocus() {
        const auto* field = dynamic_cast<const TextField*>(stage->focus());
        const bool wanted = field && field->editable();
        if (wanted != typing)
            wanted ? SDL_StartTextInput() : SDL_StopTextInput();
        typing = wanted;
        // `wanted` is true only with a field, so `field` is not null past the first test.
        if (!wanted || typingAt == field->bounds())
            return;
        typingAt = field->bounds();
        const SDL_Rect place = whole(toWindow().apply(typingAt));
        SDL_SetTextInputRect(&place);
    }

    static SDL_Rect whole(const Rect& rect) {
        const Area area = Area::around(rect);
        return {area.left, area.top, area.width(), area.height()};
    }

    void paint() {
        // Before paintFrame, so that the stage is not painted for a window that cannot be seen.
        if (SDL_GetWindowFlags(window) & (SDL_WINDOW_HIDDEN | SDL_WINDOW_MINIMIZED))
            return;
        const std::vector<Rect>& changed = stage->paintFrame();
        // Without changes there is still work when the window has lost its content, as after an
        // EXPOSED event.
        if (changed.empty() && shown)
            return;
        // Fetched for each paint, because a change of the window's size makes an earlier surface
        // invalid.
        SDL_Surface* screen = SDL_GetWindowSurface(window);
        if (!screen)
            return Log::error(SDL_GetError());
        const Picture& frame = stage->frame();
        std::vector<SDL_Rect> places;
        for (const Rect& rect : shown ? changed : std::vector{frame.area()})
            places.push_back(whole(rect));
        // Wraps cairo's pixels without copying them, so it must not outlive the frame's memory;
        // freeing it leaves them alone. The format ignores the top 8 of each 32 bits, so no alpha
        // plays a part in the copy.
        SDL_Surface* painted = SDL_CreateRGBSurfaceWithFormatFrom(
            cairo_image_surface_get_data(frame.surface()), frame.width(), frame.height(), 32,
            cairo_image_surface_get_stride(frame.surface()), SDL_PIXELFORMAT_RGB888);
        if (!shown)
            SDL_FillRect(screen, nullptr, 0); // beside the stage
        for (SDL_Rect& place : places) {
            // Kept before the corner is added: with a corner of (0, 200), the frame's (10, 20)
            // goes to the window's (10, 220).
            const SDL_Rect from = place;
            place.x += corner.x;
            place.y += corner.y;
            SDL_BlitSurface(painted, &from, screen, &place); // changes the place to what was copied
        }
        SDL_FreeSurface(painted);
        // The old value decides: a window that was incomplete gets the whole surface, with the
        // black beside the stage, and later paints send only their rectangles.
        if (std::exchange(shown, true))
            SDL_UpdateWindowSurfaceRects(window, places.data(), static_cast<int>(places.size()));
        else
            SDL_UpdateWindowSurface(window);
    }
};

Window::Window(Stage& stage, const std::string& title) : state_(make<State>(stage, title)) {}

Window::~Window() = default;

bool Window::possible() {
    // Started only to learn which driver SDL picks. SDL counts the starts, so the matching quit
    // does not close the video of a window already open.
    if (SDL_InitSubSystem(SDL_INIT_VIDEO) != 0)
        return false;
    const std::string_view driver = SDL_GetCurrentVideoDriver();
    // These drivers start without any screen, so a successful start alone proves nothing. The name
    // is compared before the quit, while SDL still keeps it.
    const bool real = driver != "dummy" && driver != "offscreen" && driver != "evdev";
    SDL_QuitSubSystem(SDL_INIT_VIDEO);
    return real;
}
