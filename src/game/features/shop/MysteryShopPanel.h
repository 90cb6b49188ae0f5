#pragma once
#include "core/ui/core/WindowView.h"

class MysteryShopWindow;

// Six cards with goods that change every now and then. The first tap on a card turns it, the second one buys what it
// has. What there is, the PortableShopController knows.
class MysteryShopPanel : public WindowView {
public:
    MysteryShopPanel();
    ~MysteryShopPanel() override;

    void updateGoods();
    void updateState(); // which of them are bought
    void updateRecords();

private:
    void onShow() override;
    void onClose() override;
    void applyRights();
    void freshHandler();
    void askForFresh();

    const Ref<MysteryShopWindow> window_;
};
