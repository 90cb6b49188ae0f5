#pragma once
#include "core/ui/core/BasePanel.h"
#include "game/features/debate/GiftRankRecord.h"

#include <vector>

class BaseTextField;

class DebateWencaiRankPopup : public BasePanel, public IClickable {
public:
    DebateWencaiRankPopup();

    void setPlayers(const std::vector<GiftRankRecord>& players); // the best ten are shown
    void show() override;
    void onClick() override { closeCallBack(); }

    Callback<void()> closeCallBack;

private:
    using Row = std::vector<Ref<BaseTextField>>;
    Row addRow(const std::string& styleName, double y);
    void fill(const Row& row, const std::vector<std::string>& texts) const;

    Point origin_; // of the first column
    std::vector<Row> rows_;
};
