#pragma once
#include "core/ui/txt/BaseTextField.h"

// Shows a text letter by letter, as somebody says it.
class TypewriterText : public BaseTextField {
public:
    void fitText(const std::string& text); // begins; the field keeps its width and grows downwards
    void finishTyping();                   // shows all of it at once
    void clear();

    bool typingDone = false; // the whole text shows

private:
    void type(int now);
    void show(const std::string& part);
    void stop();

    std::string text_;
    int shown_ = 0; // 16-bit units of it
    double lastTime_ = 0;
};
