#pragma once
#include "core/data/Long64.h"
#include "core/ui/core/WindowPanel.h"

class ItemGrid;
class ShenbingHeroArea;
class ShenbingIntroView;
class ShenbingUpgradeView;

// At the left a general and the divine weapons that he wears, at the right all others and their pieces.
class ShenbingMainView : public WindowPanel, public IClickable {
public:
    ShenbingMainView();

    void refresh(const Long64& petId); // everything, with this general
    void close();                      // what has been opened inside, too

    void onClick() override; // beside everything

private:
    void addButton(const char* styleName, const char* key, const Callback<void()>& tapped, bool isMain = false);
    void fillGrid();
    void openUpgrade();
    void openIntro();

    const Ref<ShenbingHeroArea> heroArea_;
    const Ref<ItemGrid> grid_;
    const Ref<BaseTextField> universal_; // how many pieces fit everywhere
    const Ref<ShenbingUpgradeView> upgrade_;
    Ref<ShenbingIntroView> intro_; // once it has been wanted
};
