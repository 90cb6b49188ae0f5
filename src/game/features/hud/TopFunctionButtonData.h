#pragma once
#include "runtime/base/Ref.h"

#include <string>

// A function of the board at the top right. Its button can be seen once the server has opened the function's right and
// the feature wants the button.
struct TopFunctionButtonData : Object {
    TopFunctionButtonData(int topFuncId, std::string iconName, std::string text = "", std::string label = "")
        : id(topFuncId), icon(std::move(iconName)), desc(std::move(text)), extraLabel(std::move(label)) {}

    int id;           // TopFunctionIds
    std::string icon; // the name of the button's picture without "top_"
    std::string desc;
    std::string extraLabel;
    bool rightOpen = false;
    bool shown = false;
    bool highlight = false; // the button glows

    bool isVisible() const { return rightOpen && shown; }
};
