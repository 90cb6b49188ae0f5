#pragma once
#include "core/ui/core/WindowPanel.h"
#include "game/data/ItemTemplateRecord.h"

#include <vector>

class DebrisExchangeRow;
class ScrollList;

class FateDebrisExchangeWindow : public WindowPanel {
public:
    static constexpr int ITEMMAX = 30; // fates

    FateDebrisExchangeWindow();

    void updateDebrisNum(int count);
    void fillTemplates(const std::vector<Ref<ItemTemplateRecord>>& fates);

    Callback<void(const ItemTemplateRecord& fate)> exchangeCallBack;

private:
    void select(DebrisExchangeRow& row);

    const Ref<BaseTextField> count_;
    const Ref<ScrollList> list_;
    std::vector<Ref<DebrisExchangeRow>> rows_;
    Weak<DebrisExchangeRow> selectedItem_; // whose button shows
};
