#pragma once
#include "core/ui/core/WindowView.h"
#include "game/frame/PendingRequest.h"

class TavernVisitView;
struct Notification;
struct Offer;
struct TavernHeroRecord;

// The tavern. Its windows say what the player wants, and this view makes requests of that.
class TavernPanel : public WindowView {
public:
    TavernPanel();

    void refreshView();    // the player or one of his generals has other properties
    void onHireableList(); // the server has sent a new offer of generals

    // ---- What the controller has heard; a closed tavern reads it when it opens

    void setOperStates();
    void setDrawnCards();
    void onCardTaken(int index);
    void setFoodHeroes();
    void removeFoodHero(const TavernHeroRecord& hero, bool eaten); // a teacher has given his lesson, or has just left
    void updateCollections();

    void clear() override;

private:
    void onShow() override;
    void visiteTavern(const Notification& note);
    void getHero(const Notification& note);
    void foodHero(const Notification& note);
    void getTavernColData();
    void hireHero(const Notification& note);
    void getHeros();
    void onSelectPet(const Notification& note);
    void oneKeySendHander(const Notification& note);
    void oneKeyDissmissHander(const Notification& note);
    void dailyUpdate(const Notification& note);

    Offer visit(int operType) const;

    const Ref<TavernVisitView> window_;
    // The place of the first card that the server has been asked for. Until it answers, the cards behind may get other
    // places, and cannot be taken.
    int asked_ = 0;
    PendingRequest taking_;
};
