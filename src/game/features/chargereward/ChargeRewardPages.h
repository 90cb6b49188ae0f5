#pragma once
#include "core/ui/scroll/DragScrollBox.h"
#include "game/data/ItemInstanceRecord.h"

#include <array>

class PrizeCells;

// The items of one tier, on a page that a swipe exchanges for that of the next tier. The page that comes in is filled
// while the finger still moves, or when the server has told of its tier.
class ChargeRewardPages : public DragScrollBox {
public:
    explicit ChargeRewardPages(const std::string& styleName);

    void setItems(const std::vector<Ref<ItemInstanceRecord>>& items); // of the tier that the player has come to

    Callback<void(int pages)> stepCallBack; // -1: to the tier before, 1: to the next one

    void onPress() override;
    void onDragMove() override;
    void onDragEnd() override;

private:
    void step(size_t page, int pages);
    void placePages();

    std::array<Ref<PrizeCells>, 3> pages_; // on the left, in the middle, and on the right
    Ref<PrizeCells> coming_;               // the page that is filled next
    std::array<bool, 3> isFilled_{};       // which pages this swipe has brought in
};
