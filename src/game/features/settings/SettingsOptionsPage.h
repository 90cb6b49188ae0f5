#pragma once
#include "runtime/display/Sprite.h"

#include <string>
#include <vector>

class BaseTextField;
class CheckBox;
class ScrollList;

// The page with sound, the operator's web pages, and all questions that the player is asked before he pays.
class SettingsOptionsPage : public Sprite {
public:
    SettingsOptionsPage();

    Callback<void(bool on)> musicSwitched;
    Callback<void(bool on)> audioSwitched;
    Callback<void(const std::string& key, bool ask)> confirmSwitched;               // LocalSettingKeys
    Callback<void(const std::string& page, const std::string& titleKey)> webOpened; // an element of the region's entry

    void showSettings(); // ticks what GameSettingsData says
    void setVersion(const std::string& text);
    void showEditionInfo(); // in place of the version, for an operator who wants his own lines there

private:
    void addConfirms();
    void switchAll(bool ask);
    void showAll();

    Ref<CheckBox> music_, audio_, all_;
    std::vector<Ref<CheckBox>> confirms_; // in the order of LocalSettingKeys::checkBoxArr
    Ref<ScrollList> list_;
    Ref<BaseTextField> versionLabel_, version_;
};
