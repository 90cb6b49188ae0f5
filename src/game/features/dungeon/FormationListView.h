#pragma once
#include "game/features/dungeon/FormationDungeonRecords.h"
#include "runtime/base/Callback.h"
#include "runtime/base/Value.h"
#include "runtime/display/Sprite.h"

#include <map>

class TabScrollList;

// The formations of the dungeon as a strip of tabs.
class FormationListView : public Sprite {
public:
    static constexpr int FORMATION_CLOSED = 0, FORMATION_OPEN = 1;

    FormationListView();

    void fillList(const FormationDungeonList& formations); // chooses the first one, too
    const FormationDungeonList& formations() const { return matrixItemList_; }
    void setFormationStates(const std::vector<FormationDungeonStateRecord>& states);
    bool isOpen(int formationId) const;

    void reselect();                        // shows the chosen formation again
    void moveSelection(uint32_t direction); // to the next one when the finger has gone to DragScrollBox::LEFT
    bool hasPrevious() const;
    bool hasNext() const;
    void destroy();

    // A formation is chosen. For one that is still closed come the texts that tell how it opens: its name, the level,
    // and the name of the one before it. The first one shows its points in any case.
    Callback<void(const FormationDungeonInfoRecord&, const Value::List& conditions)> showFormation;

private:
    void tabClick();
    const FormationDungeonInfoRecord* find(int formationId) const;

    const Ref<TabScrollList> tabScroll_;
    FormationDungeonList matrixItemList_;
    std::map<int, int> formationList_; // the state of each formation, by its id
};
