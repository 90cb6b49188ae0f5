#pragma once
#include "core/interactive/cursor/PointerRoles.h"
#include "game/features/dungeon/FormationDungeonRecords.h"
#include "runtime/display/Sprite.h"

#include <map>

class BaseTextField;
class FormationKeeperItem;

// The keepers of a point: their leader, and the others around him. A tap beside the keepers closes the popup.
class FormationKeeperPopup : public Sprite, public IMouseBlocker {
public:
    FormationKeeperPopup();

    void show() { setVisible(true); }
    void close() { setVisible(false); }
    void showKeepers(const FormationDungeonGroupRecord& point, int formationId);
    void setKeeperStates(const std::vector<FormationDungeonStateRecord>& states); // also of keepers who are not shown
    bool isUnlocked(int keeperId) const;
    int countUnlocked() const; // in the whole dungeon
    void destroy();

private:
    FormationKeeperItem& itemAt(size_t index);

    std::map<int, int> keeperStates_;
    std::vector<Ref<FormationKeeperItem>> keeperPool_; // those at the end may be hidden
    const Ref<BaseTextField> clickDesc_;
};
