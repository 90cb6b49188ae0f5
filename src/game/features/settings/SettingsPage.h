#pragma once
#include "runtime/display/Sprite.h"

#include <string>

class BaseTextField;
class Button;

// What the pages of the settings are made of. A style says where each piece stands; most keys are names of both.
class SettingsPage : public Sprite {
protected:
    Ref<BaseTextField> addText(const std::string& styleName, const std::string& key = ""); // rich text
    // `skin` is the number of a pair of pictures, component_btn_up1 ...
    void addButton(const std::string& styleName, const std::string& key, const Callback<void()>& tapped, int skin = 1);
    void addFrame(const std::string& skin, const std::string& styleName);
};
