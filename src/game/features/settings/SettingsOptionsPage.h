#pragma once
#include "game/features/settings/SettingsPage.h"

#include <vector>

class CheckBox;
class ScrollList;

// Sound, the operator's web pages, and all that the player is asked before he pays.
class SettingsOptionsPage : public SettingsPage {
public:
    SettingsOptionsPage();

    Callback<void(bool on)> musicSwitched;
    Callback<void(bool on)> audioSwitched;
    Callback<void(const std::string& key, bool ask)> confirmSwitched;               // LocalSettingKeys
    Callback<void(const std::string& page, const std::string& titleKey)> webOpened; // an element of the region's entry

    void showSettings(); // as GameSettingsData says
    void setVersion(const std::string& text);
    void showEditionInfo(); // of an operator who wants his own lines there

private:
    void addConfirms();
    void switchAll(bool ask);
    void showAll();

    Ref<CheckBox> music_, audio_, all_;
    std::vector<Ref<CheckBox>> confirms_; // in the order of LocalSettingKeys::checkBoxArr
    Ref<ScrollList> list_;
    Ref<BaseTextField> versionLabel_, version_;
};
