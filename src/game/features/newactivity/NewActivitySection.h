#pragma once
#include "runtime/display/Sprite.h"

#include <string>

class BaseTextField;

// A heading, and the text below it if it has one.
class NewActivitySection : public Sprite {
public:
    static constexpr double INDENT = 50; // the ground of the heading begins so far before it
    static constexpr double WIDTH = 650;

    NewActivitySection(const std::string& headKey, bool hasContent);

    void setContent(const std::string& html);
    void addLine(double y);

private:
    const Ref<BaseTextField> content_;
};
