#pragma once
#include "core/ui/txt/BaseTextField.h"

// Shows a text letter by letter, as somebody says it.
class TypewriterText : public BaseTextField {
public:
    void fitText(const std::string& text); // begins to type; the field keeps its width and grows downwards
    void finishTyping();                   // shows all of it at once
    void clear();

    bool typingDone = false; // the whole text shows

private:
    void type(int now);
    void show(const std::string& part);
    void stop();

    std::string text_;
    std::string typed_; // with its line breaks, so that no half-written word jumps to the next line
    int shown_ = 0;     // so many 16-bit units of `typed_` show
    double lastTime_ = 0;
};
