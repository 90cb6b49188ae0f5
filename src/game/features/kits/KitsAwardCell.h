#pragma once
#include "game/widgets/BagItemCell.h"

// An item that a bonus bag brings. The server names only its kind, so the tip tells what all of that kind have.
class KitsAwardCell : public BagItemCell {
public:
    KitsAwardCell();

    void onTemplateLoaded(const Ref<ItemTemplateRecord>& kind) override;
};
