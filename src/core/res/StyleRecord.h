#pragma once
#include "runtime/base/Value.h"
#include "runtime/display/Geometry.h"

#include <map>
#include <string>

// An image name with the rectangle of it that grows when it is drawn larger: "image:x,y,w,h" in the layout file.
struct ImageStyle {
    std::string image;
    Rect inner;
};

// Where and how big a widget is, and whatever else the layout file says of it.
struct StyleRecord {
    int x = 0;
    int y = 0;
    int w = 0; // 0 mostly means that the widget has its own size
    int h = 0;
    std::string styleName;               // what was asked for; empty when no style was found
    std::map<std::string, Value> values; // all further attributes, by the names of LayoutKeys

    Point place() const { return {double(x), double(y)}; }
    uint32_t textColor() const; // white when it names none

    const Value& value(const std::string& attribute) const; // none when it is missing
    const ImageStyle* image(const std::string& attribute) const;
    std::string text(const std::string& attribute) const; // "" when it is missing
    int number(const std::string& attribute) const;       // 0 when it is no number
    StyleRecord clone() const;
};
