#pragma once
#include "core/ui/core/WindowPanel.h"

class BindNewForm;
class BindOldForm;
class SettingsAccountPage;
class SettingsHelpPage;
class SettingsOptionsPage;
class TabBar;

// Three pages, and in the place of the first one the forms by which a guest gets an account.
class SettingsWindow : public WindowPanel {
public:
    SettingsWindow();

    const Ref<SettingsAccountPage> account;
    const Ref<SettingsOptionsPage> options;
    const Ref<SettingsHelpPage> help;
    const Ref<BindNewForm> bindNew;
    const Ref<BindOldForm> bindOld;

    void showForm(DisplayObject* form); // one of the last two, or none

private:
    void showPage(Sprite* page);

    const Ref<TabBar> tabs_;
};
