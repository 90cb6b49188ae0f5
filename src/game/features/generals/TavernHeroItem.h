#pragma once
#include "game/features/generals/HireablePetRecord.h"
#include "game/widgets/IconHeadItem.h"

// A general in the tavern's offer. A tap on his head tells of him and shows a button on it, the next one hires him.
class TavernHeroItem : public IconHeadItem, public IClickable {
public:
    explicit TavernHeroItem(const Ref<HireablePetRecord>& pet);

    const Ref<HireablePetRecord>& data() const { return pet_; }
    bool canHire() const { return badge->visible() && isAffordable_; } // the button is there, and not grey
    void showButton(); // grey when the player cannot pay now; takes no tap for a moment
    void hideButton() { badge->setVisible(false); }

    Callback<void(TavernHeroItem&)> clickCallBack;

    void onClick() override { clickCallBack(*this); }

private:
    const Ref<HireablePetRecord> pet_;
    bool isAffordable_ = false;
};
