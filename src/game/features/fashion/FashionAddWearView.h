#pragma once
#include "game/features/fashion/FashionItemWindowBase.h"

#include <vector>

// Mends a fashion: which one, how much is left of it, and what the item that is used up would do.
class FashionAddWearView : public FashionItemWindowBase {
public:
    FashionAddWearView();

    void setFashionLabels(const std::vector<std::string>& labels); // chooses the first one
    void showWearDetails(const std::string& wearValue, int amount, const std::string& fashionName,
                         const std::string& text);
    void clearDetails();

    Callback<void(int index)> onFashionChosen;
    Callback<void()> onAction;

private:
    const Ref<BaseTextField> wear_, what_, amount_;
};
