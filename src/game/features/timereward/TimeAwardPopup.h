#pragma once
#include "core/ui/core/WindowPanel.h"
#include "game/data/ItemInstanceRecord.h"

#include <vector>

class PrizeCells;

// Up to four items in a row, above the button that claims them.
class TimeAwardPopup : public WindowPanel {
public:
    TimeAwardPopup();

    void setAwards(const std::vector<Ref<ItemInstanceRecord>>& items);
    void updateButton(bool disabled, const std::string& text); // an empty text changes nothing

    Callback<void()> awardCallBack;

    double height() const override { return 270; }

private:
    const Ref<PrizeCells> grids_;
    const Ref<Button> boundsBtn_;
};
