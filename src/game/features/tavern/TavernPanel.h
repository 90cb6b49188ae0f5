#pragma once
#include "core/ui/core/WindowView.h"

#include <optional>

class TavernVisitView;
struct Notification;
struct TavernHeroRecord;

// The tavern. Its windows say what the player wants; this makes requests of it.
class TavernPanel : public WindowView {
public:
    TavernPanel();

    void refreshView();    // the player or one of his generals has other properties
    void onHireableList(); // the roster has a new offer of generals

    // ---- What the controller has heard; a closed tavern reads it when it opens

    void setOperStates();
    void setDrawnCards();
    void onCardTaken(int index);
    void setFoodHeroes();
    void removeFoodHero(const TavernHeroRecord& hero, bool eaten); // he has taught somebody, or has just left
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

    void visit(int operType);
    bool isWaiting() const;

    const Ref<TavernVisitView> window_;
    // The first card that the server has been asked for: until it answers, those behind may get other places. 0 for a
    // visit, which changes them all.
    std::optional<int> asked_;
    double askedAt_ = 0;
};
