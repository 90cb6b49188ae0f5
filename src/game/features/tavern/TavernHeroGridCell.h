#pragma once
#include "game/features/tavern/TavernCollectionHeroRecord.h"
#include "game/widgets/IconHeadItem.h"

// A hero's head in a list of the tavern. A card with a word on it can lie over it, which says what the next tap does.
class TavernHeroGridCell : public IconHeadItem, public IClickable {
public:
    enum State { OPEN = 1, CLOSE, DISABLE }; // of the card: it lies there, there is none, it is too dear

    explicit TavernHeroGridCell(const Ref<TavernCollectionHeroRecord>& hero); // nobody: an empty one

    const Ref<TavernCollectionHeroRecord>& data() const { return hero_; }
    State state() const { return state_; }
    void setState(State state, const std::string& label = "");
    void setLight(bool lit); // else he is grey

    Callback<void(TavernHeroGridCell&)> clickCallBack;

    void onClick() override { clickCallBack(*this); }

private:
    const Ref<TavernCollectionHeroRecord> hero_;
    State state_ = CLOSE;
};
