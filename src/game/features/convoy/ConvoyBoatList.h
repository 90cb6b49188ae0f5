#pragma once
#include "core/data/Long64.h"
#include "game/features/convoy/ConvoyRecords.h"
#include "runtime/base/Callback.h"
#include "runtime/display/Sprite.h"

#include <map>
#include <vector>

class Button;
class ConvoyBoatItem;
class ScrollList;

// The boats on the river, two to a row. So that nobody looks for his own among hundreds, only some fifty are shown; the
// player's own, the one that he guards and those of his enemies always are.
class ConvoyBoatList : public Sprite {
public:
    static constexpr int MAXBOAT = 50;

    ConvoyBoatList();
    ~ConvoyBoatList() override;

    Callback<void(const ConvoyBoatRecord&)> attackCallBack;

    void setBoatTemplates(const std::vector<ConvoyBoatTemplateRecord>& grades);
    void updateBoats(const std::vector<ConvoyBoatRecord>& boats); // new ones, and those that have changed
    void removeBoats(const std::vector<Long64>& ownerIds);
    void removeAllBoats();
    void setEnemyIds(const std::vector<Long64>& ids);
    void clear(); // forgets the grades and enemies as well

    const ConvoyBoatRecord* find(const Long64& ownerId) const; // nothing when his boat is not on the river
    const ConvoyBoatTemplateRecord* gradeOf(const ConvoyBoatRecord& boat) const; // nothing when it is unknown
    const ConvoyBoatTemplateRecord* ownBoatTemplate() const;                     // nothing without a boat

    void rock(int now); // the boats on the waves

private:
    bool isEnemy(const Long64& ownerId) const;
    void chooseShown();
    void layout();
    void markEnemies();

    const Ref<ScrollList> river_;
    const Ref<Button> enemyButton_;
    std::map<Long64, Ref<ConvoyBoatItem>> boats_;
    std::map<int, ConvoyBoatTemplateRecord> grades_;
    std::vector<Long64> enemyIds_;
    bool showsEnemies_ = false; // the player wants to see them marked
};
