#pragma once
#include "runtime/base/Signal.h"
#include "runtime/display/Geometry.h"

#include <memory>
#include <string>

// The system's own text input. It floats above everything on the stage, at a place in stage pixels, while it is
// attached, and keeps its text when it is not. On the desktop and in tests the runtime draws it.
class NativeText : public Object {
public:
    NativeText();
    ~NativeText() override;

    std::string text() const;
    void setText(const std::string& text); // raises no `changed`; may be longer than maxChars
    void setFont(const std::string& font, int size, uint32_t color);
    void setMasked(bool masked);
    void setMaxChars(int count); // for typing and pasting; 0 for no limit
    void setRestrict(const std::string& allowed);
    enum class Keyboard { TEXT, EMAIL };
    void setKeyboard(Keyboard keyboard);
    void setPlace(const Rect& place); // on the stage
    void setSelection(int begin, int end);

    void attach(); // to the stage of the running application
    void detach();

    Signal<> changed;
    Signal<> focusGained;
    Signal<> focusLost;
    Signal<> entered;

private:
    struct State;
    std::unique_ptr<State> state_;
};
