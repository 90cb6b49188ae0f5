#pragma once
#include "core/ui/core/WindowPanel.h"
#include "game/data/ItemTemplateRecord.h"

#include <vector>

class DebrisExchangeRow;
class ScrollList;

// Says how much star debris the player has, and shows the fates that he can have for it.
class FateDebrisExchangeWindow : public WindowPanel {
public:
    static constexpr int ITEMMAX = 30; // fates that it has room for

    FateDebrisExchangeWindow();

    void updateDebrisNum(int count);
    void fillTemplates(const std::vector<Ref<ItemTemplateRecord>>& fates);

    Callback<void(const Ref<ItemTemplateRecord>& fate)> exchangeCallBack;

private:
    void select(DebrisExchangeRow& row);

    const Ref<BaseTextField> count_;
    const Ref<ScrollList> list_;
    std::vector<Ref<DebrisExchangeRow>> rows_;
    Weak<DebrisExchangeRow> selectedItem_; // the one that shows its button
};
