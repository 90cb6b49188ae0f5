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
    void close();                      // also the windows that have been opened inside this one

    void onClick() override; // a tap beside everything hides the tip and the heads

private:
    void fillGrid();
    void openUpgrade();
    void openIntro();

    const Ref<ShenbingHeroArea> heroArea_;
    const Ref<ItemGrid> grid_;
    const Ref<BaseTextField> universal_; // how many pieces fit everywhere
    const Ref<ShenbingUpgradeView> upgrade_;
    Ref<ShenbingIntroView> intro_; // once it has been wanted
};
