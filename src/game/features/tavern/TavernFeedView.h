#pragma once
#include "core/data/Long64.h"
#include "core/ui/core/WindowPanel.h"
#include "game/data/PetInfoRecord.h"
#include "game/features/tavern/TavernHeroRecord.h"

class Button;
class TavernFeedTargetItem;
class TavernFoodDetailItem;
class TavernFoodHeroGrid;
class TavernHeroGridCell;
class TavernOneKeyDismissPopup;
class TavernOneKeySendPopup;

// Heroes of the tavern teach one of the player's generals, and leave. The first tap on a teacher shows what he wants
// and lays a card on him; a tap on that card sends him to the general.
class TavernFeedView : public WindowPanel {
public:
    TavernFeedView();

    void showIn(BasePanel& tavern, int kind); // teachers of this kind, FOOD or WELL
    void hide() override;

    void setFoodHeroes();                                          // some have come; the chosen teacher stays chosen
    void removeFoodHero(const TavernHeroRecord& hero, bool eaten); // a teacher has given his lesson, or has just left
    void setTargetGeneral(const Long64& petId);
    void refreshView(); // what the player or a general has may have changed
    void clear();       // the next player finds no choice of this one

private:
    Ref<PetInfoRecord> targetGeneral() const; // who is taught: the leader, as long as nobody else is chosen
    void onCell(TavernHeroGridCell& cell);
    void selectFood(TavernHeroGridCell* cell);
    int64_t cost() const; // of a lesson from the chosen teacher, in coins
    void rest();          // no tap counts for a moment: another teacher may have come to lie under the finger
    void showOneKeySend();
    void showOneKeyDismiss();
    void refreshPopups();

    int feedType_ = TavernHeroRecord::FOOD;
    Long64 targetId_;
    Ref<TavernHeroRecord> chosen_; // the teacher whose card lies open
    const Ref<TavernFeedTargetItem> target_;
    const Ref<TavernFoodHeroGrid> grid_;
    const Ref<TavernFoodDetailItem> detail_;
    const Ref<Button> sendBtn_;
    const Ref<Button> dismissBtn_;
    const Ref<TavernOneKeySendPopup> sendPopup_;
    const Ref<TavernOneKeyDismissPopup> dismissPopup_;
};
