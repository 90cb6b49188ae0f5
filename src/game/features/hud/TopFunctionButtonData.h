#pragma once
#include "runtime/base/Ref.h"

#include <string>

// A function of the board at the top right. Its button can be seen once its right has been opened and its feature wants
// it.
struct TopFunctionButtonData : Object {
    TopFunctionButtonData(int topFuncId, std::string iconName, std::string text = "", std::string label = "")
        : id(topFuncId), icon(std::move(iconName)), desc(std::move(text)), extraLabel(std::move(label)) {}

    int id;           // TopFunctionIds
    std::string icon; // its picture is "top_" and this
    std::string desc;
    std::string extraLabel;
    bool rightOpen = false;
    bool shown = false;
    bool highlight = false; // it glows

    bool isVisible() const { return rightOpen && shown; }
};
