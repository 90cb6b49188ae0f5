#pragma once
#include "core/ui/core/WindowPanel.h"

class BindNewForm;
class BindOldForm;
class SettingsAccountPage;
class SettingsHelpPage;
class SettingsOptionsPage;
class TabBar;

// The window of the settings has three pages. Two forms, by which a guest gets an account, can take the place of the
// first page.
class SettingsWindow : public WindowPanel {
public:
    SettingsWindow();

    const Ref<SettingsAccountPage> account;
    const Ref<SettingsOptionsPage> options;
    const Ref<SettingsHelpPage> help;
    const Ref<BindNewForm> bindNew;
    const Ref<BindOldForm> bindOld;

    void showForm(DisplayObject* form); // `bindNew`, `bindOld` or nothing

private:
    void showPage(Sprite* page);

    const Ref<TabBar> tabs_;
};
