#pragma once
#include "core/ui/txt/BaseTextField.h"

#include <functional>
#include <string>

// A rich text on one line, whose amounts run up from 0 as it appears.
//
//   text->run([](double counted) { return "+" + std::to_string(int(120 * counted)); });
class CountingText : public BaseTextField {
public:
    // From 0 to 1: how much has been counted. It is as wide as its last text from the beginning, so it can be placed.
    using Writer = std::function<std::string(double counted)>;
    void run(const Writer& write, double delay = 0);

private:
    void count() { setMarkup(write_(alpha())); }

    Writer write_;
};
