#pragma once
#include "core/data/Long64.h"
#include "core/ui/core/WindowPanel.h"
#include "game/features/tavern/TavernStateRecord.h"

class Button;
class Effect;
class TavernCollectionView;
class TavernDrawnCardRow;
class TavernFeedView;
struct TavernHeroRecord;

// A visit to the tavern. The player chooses how he comes, and meets up to three heroes, whose cards lie on the left.
// The buttons below open windows with the heroes whom he has met before: generals to hire, teachers, storytellers and
// collections.
class TavernVisitView : public WindowPanel {
public:
    TavernVisitView();

    void setOperType(int operType); // how the player comes: TavernStateRecord::FREE or GOLD
    void refreshVisit();            // what a visit costs and how many are left
    void setDrawnCards();
    void removeCard(int index); // a taken one; its picture flies to the button of the window that has the hero now
    void setFoodHeroes();
    void removeFoodHero(const TavernHeroRecord& hero, bool eaten);
    void setFeedTarget(const Long64& petId);
    void updateCollections();
    void refreshView(); // what the player or a general has may have changed
    void onHireableList();

    void hide() override; // closes all that has opened in the window, too
    void clear();         // the next player finds no choice of this one

private:
    Ref<Button> addPictureButton(const std::string& style, const Callback<void()>& onPress);
    void onStart();
    void openHireList();
    void openFood();
    void openWell();
    void openFeedView(int kind, const char* nobody);
    void openCollections();
    void playEffect(bool play);

    int curOperType_ = TavernStateRecord::FREE;
    bool wantsHireList_ = false; // the next offer of generals opens their window
    const Ref<TavernDrawnCardRow> cards_;
    const Ref<Button> freeBtn_;
    const Ref<Button> goldBtn_;
    const Ref<Button> startBtn_;
    const Ref<Button> hireBtn_;
    const Ref<Button> foodBtn_;
    const Ref<Button> wellBtn_;
    const Ref<BaseTextField> detail_;
    const Ref<BaseTextField> cost_;
    const Ref<BaseTextField> leftTimes_;
    Ref<Effect> startEffect_;
    Ref<TavernFeedView> feedView_;             // nothing until it opens for the first time
    Ref<TavernCollectionView> collectionView_; // nothing until it opens for the first time
};
