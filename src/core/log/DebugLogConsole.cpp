#include "core/log/DebugLogConsole.h"

#include "core/log/FpsMemoryMeter.h"
#include "runtime/app/Loop.h"
#include "runtime/base/Log.h"
#include "runtime/base/Text.h"
#include "runtime/display/Stage.h"

#include <deque>

namespace {

constexpr size_t MOST_LINES = 200;
constexpr Rect AREA = {91, 0, 600, 160}; // right of the meter's text

// The text as it is laid out in the console. Lines are measured one entry at a time; the whole text is set only when
// somebody sees it.
struct Console {
    std::string text;
    std::deque<size_t> lines = {0}; // how much of the text each one has, its line break included
    Ref<FpsMemoryMeter> overlay = make<FpsMemoryMeter>();
    Ref<TextField> area = newArea();
    Ref<TextField> measure = newArea();
    Weak<Stage> parent;
    bool debugMode = false;
    bool stale = false; // the area will get the text with the next turn of the loop

    static Ref<TextField> newArea() {
        Ref<TextField> area = make<TextField>();
        area->setDefaultFormat({.font = "arial", .size = 12, .color = 0x00FF00});
        area->setPosition(AREA.x, AREA.y);
        area->setSize(AREA.width, AREA.height);
        area->setWordWrap(true);
        area->setMultiline(true);
        return area;
    }

    Console() {
        const Ref<Sprite> background = make<Sprite>();
        background->drawing().fill(0x000000).rect(AREA);
        overlay->add(background);
        overlay->add(area);
    }

    void append(const std::string& entry) {
        text += '\n' + entry;
        ++lines.back();
        measure->setText(entry);
        size_t at = 0;
        for (int i = 0; i < measure->lineCount(); ++i) {
            size_t length = measure->lineText(i).size();
            if (at + length < entry.size() && entry[at + length] == '\n')
                ++length;
            lines.push_back(length);
            at += length;
        }
        lines.back() += entry.size() - at; // what the console shows no line for, as behind a zero
        while (lines.size() > MOST_LINES) {
            text.erase(0, lines.front());
            lines.pop_front();
        }
        if (debugMode && !std::exchange(stale, true))
            Loop::later([this] { show(); });
    }

    void show() {
        stale = false;
        area->setText(text);
        area->setScrollLine(area->lineCount());
    }
};

Console& console() {
    static Console& only = *new Console; // lasts until the process ends: others report their end here
    return only;
}

void onKey(const KeyEvent& event) {
    if (event.shift && event.code == Key::UP)
        DebugLogConsole::setDebugMode(!DebugLogConsole::debugMode());
}

std::string joined(const Value::List& values) {
    std::string text;
    for (const Value& value : values) {
        if (&value != &values.front())
            text += ',';
        text += value.isList() ? joined(value.list()) : value.toText();
    }
    return text;
}

} // namespace

void DebugLogConsole::init(Stage* parent, bool debug) {
    console().parent = parent;
    parent->keyPressed.add(&onKey);
    Log::setSink([](const std::string& line) { error(line); });
    setDebugMode(debug);
}

bool DebugLogConsole::debugMode() {
    return console().debugMode;
}

void DebugLogConsole::setDebugMode(bool on) {
    Console& log = console();
    log.debugMode = on;
    log.overlay->setRunning(on);
    const Ref<Stage> parent = log.parent.get();
    if (!parent)
        return;
    if (on) {
        log.show();
        parent->add(log.overlay);
    } else {
        parent->remove(log.overlay);
    }
}

std::string DebugLogConsole::getLog() {
    return console().text;
}

void DebugLogConsole::append(const char* tag, const Value::List& values) {
    console().append(validText(std::string("[") + tag + "] " + joined(values)));
}
