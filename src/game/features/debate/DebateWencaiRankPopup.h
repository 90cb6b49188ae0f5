#pragma once
#include "core/ui/core/BasePanel.h"
#include "game/features/debate/GiftRankRecord.h"

#include <vector>

class BaseTextField;

// The ranking, as a table over the darkened screen.
class DebateWencaiRankPopup : public BasePanel, public IClickable {
public:
    DebateWencaiRankPopup();

    void setPlayers(const std::vector<GiftRankRecord>& players); // the best player first; ten are shown
    void show() override;
    void onClick() override { closeCallBack(); }

    Callback<void()> closeCallBack;

private:
    using WencaiRankRow = std::vector<Ref<BaseTextField>>;
    WencaiRankRow addRow(const std::string& styleName, double y);
    void fill(const WencaiRankRow& row, const std::vector<std::string>& texts) const;

    Point origin_; // the upper left corner of the table
    std::vector<WencaiRankRow> rows_;
};
