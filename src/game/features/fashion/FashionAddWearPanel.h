#pragma once
#include "core/ui/core/WindowView.h"
#include "game/features/fashion/FashionItemData.h"

#include <vector>

class FashionAddWearView;
struct ItemTemplateRecord;
struct Offer;

// Mends a worn fashion with an item that the player has tapped twice in his bag. The server opens this window, says
// what the item would do for the chosen fashion, and closes the window after the use.
class FashionAddWearPanel : public WindowView {
public:
    FashionAddWearPanel();

    void onWearDetails(int amount, const std::string& text);

private:
    void onShow() override;
    void fill();
    void onNamed();
    void onFashionChosen(int index);
    void onTemplate(const Ref<ItemTemplateRecord>& kind);
    void onAction();
    Offer mending(); // of the chosen fashion, with the item that the player has tapped

    const Ref<FashionAddWearView> window_;
    std::vector<FashionItemData> fashions_;
    int chosen_ = -1;
};
