#pragma once
#include "game/features/tavern/TavernCardButton.h"
#include "game/features/tavern/TavernCollectionHeroRecord.h"
#include "game/widgets/IconHeadItem.h"

// A hero's head in a list of the tavern. A card can lie over it.
class TavernHeroGridCell : public IconHeadItem, public IClickable {
public:
    explicit TavernHeroGridCell(const Ref<TavernCollectionHeroRecord>& hero); // nothing makes an empty cell

    const Ref<TavernCollectionHeroRecord>& data() const { return hero_; }
    int state() const { return card_->btnState(); } // of the card: TavernCardButton::OPEN, CLOSE or DISABLE
    void setState(int state, const std::string& label = "");
    void setLight(bool lit); // in colours, or grey

    Callback<void(TavernHeroGridCell&)> clickCallBack;

    void onClick() override { clickCallBack(*this); }

private:
    const Ref<TavernCollectionHeroRecord> hero_;
    const Ref<TavernCardButton> card_ = make<TavernCardButton>();
};
