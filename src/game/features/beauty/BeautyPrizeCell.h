#pragma once
#include "core/ui/core/TipArea.h"
#include "game/widgets/IconHeadItem.h"

// The picture of something that a visit brings. Holding it tells what that is.
struct BeautyPrizeCell : TipArea {
    BeautyPrizeCell() { add(picture_); }

    void setData(const std::string& whatItIs, const std::string& picturePath) {
        tip = whatItIs;
        picture_->loadIcon(picturePath);
    }

private:
    const Ref<IconHeadItem> picture_ = make<IconHeadItem>();
};
