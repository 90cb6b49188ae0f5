#pragma once
#include "core/ui/scroll/DragScrollBox.h"
#include "game/data/ItemInstanceRecord.h"

#include <array>

class PrizeCells;

// The items of one tier. A swipe brings in the ones beside them; the page that comes is filled while the finger still
// moves, or when the server has told of it.
class ChargeRewardPages : public DragScrollBox {
public:
    explicit ChargeRewardPages(const std::string& styleName);

    void setItems(const std::vector<Ref<ItemInstanceRecord>>& items);
    void clear();

    Callback<void(int pages)> stepCallBack; // -1: back, 1: on

    void onPress() override;
    void onDragMove() override;
    void onDragEnd() override;

private:
    void step(size_t page, int pages);
    void placePages();

    std::array<Ref<PrizeCells>, 3> pages_; // on the left, in the middle, and on the right
    Ref<PrizeCells> coming_;               // the page that is filled next
    std::array<bool, 3> isFilled_{};       // in this swipe
};
