#pragma once
#include "core/ui/core/PopupMenu.h"

#include <string>
#include <vector>

class Button;
class DisplayObject;
class Sprite;

// Shows, hides or disables a piece of a window by whether the server has opened a right of FunctionRightIds. Until the
// rights have come, everything is closed.
class FeatureGate {
public:
    struct MenuEntry {
        std::string text;
        int action = 0;
        int rightId = 0; // 0: needs none
    };

    static bool isVisable(int rightId);
    static void setVisable(int rightId, DisplayObject& object);
    static void setBtnDisabled(int rightId, Button* button);                    // there may be no button
    static void setAddChild(int rightId, DisplayObject* child, Sprite* parent); // adds it, or takes it away
    static PopupMenu::Items getMenu(const std::vector<MenuEntry>& menuList);    // what the player may choose
};
