#pragma once
#include "core/ui/scroll/DragScrollBox.h"
#include "game/features/dungeon/FormationDungeonRecords.h"
#include "runtime/base/Callback.h"
#include "runtime/base/Value.h"

#include <map>

class BaseTextField;
class FormationPointItem;
class FormationRoadArrow;
class ScrollTextArea;
class SkinBitmap;

// One formation of the dungeon: its points with the road from each to the next, or, while it is closed, what opens it.
// A swipe turns to the next one.
class FormationDetailView : public DragScrollBox {
public:
    FormationDetailView();

    void setFormation(const FormationDungeonInfoRecord& formation, const Value::List& conditions);
    void showWays(bool back, bool forward); // whether there are formations before and behind this one
    void setPointStates(const std::vector<FormationDungeonStateRecord>& states); // also of points that are not shown
    bool isPassable(int pointId) const; // whether it is shown and its keepers can be fought
    void destroy();

    void onSwipeLeft() override { moveSelection(LEFT); }
    void onSwipeRight() override { moveSelection(RIGHT); }

    Callback<void(const FormationDungeonGroupRecord&, int formationId)> onPointClick;
    Callback<void(uint32_t direction)> moveSelection;
    Point extent() const; // without the arrows at its sides

private:
    FormationPointItem& itemAt(size_t index);
    void addRoad(const FormationPointItem& from, const FormationPointItem& to);
    int stateOf(int pointId) const;

    const Ref<SkinBitmap> background_;
    std::map<int, int> pointStates_;                  // of all formations
    std::vector<Ref<FormationPointItem>> pointPool_;  // the last ones may be hidden
    std::map<int, FormationPointItem*> pointItems_;   // the points that are shown
    std::vector<Ref<FormationRoadArrow>> roadArrows_; // in their layer

    const Ref<Sprite> formationUI_ = make<Sprite>();
    const Ref<Sprite> roadLayer_ = make<Sprite>();
    const Ref<ScrollTextArea> areaTxt_;
    const Ref<Sprite> unOpenDescUI_ = make<Sprite>();
    const Ref<BaseTextField> formationName_;
    const Ref<BaseTextField> conditionTxt1_;
    const Ref<BaseTextField> conditionTxt2_;
};
