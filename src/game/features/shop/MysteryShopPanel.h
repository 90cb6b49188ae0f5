#pragma once
#include "core/ui/core/WindowView.h"

class MysteryShopWindow;

// Six cards with goods that change every now and then. The first tap on a card turns it, the second one buys its goods.
// The PortableShopController keeps what the server has told of them.
class MysteryShopPanel : public WindowView {
public:
    MysteryShopPanel();
    ~MysteryShopPanel() override;

    void updateGoods();
    void updateState(); // which cards are sold
    void updateRecords();

private:
    void onShow() override;
    void onClose() override;
    void applyRights();
    void clearCards();
    void freshHandler();
    void askForFresh();

    const Ref<MysteryShopWindow> window_;
};
