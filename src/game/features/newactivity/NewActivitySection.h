#pragma once
#include "runtime/display/Sprite.h"

#include <string>

class BaseTextField;

// A heading on a ground, with or without a text below.
class NewActivitySection : public Sprite {
public:
    static constexpr double INDENT = 50; // px by which the ground begins to the left of the heading
    static constexpr double WIDTH = 650;

    NewActivitySection(const std::string& headKey, bool hasContent);

    void setContent(const std::string& html);
    void addLine(double y);

private:
    const Ref<BaseTextField> content_;
};
