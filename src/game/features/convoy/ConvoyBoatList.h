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

// The boats on the river, two to a row. Only about fifty are shown, so that the player finds his own. His boat, the
// boat that he guards and the boats of his enemies are always among them.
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

    const ConvoyBoatRecord* find(const Long64& ownerId) const; // null when the owner has no boat on the river
    const ConvoyBoatTemplateRecord* gradeOf(const ConvoyBoatRecord& boat) const; // null for an unknown grade
    const ConvoyBoatTemplateRecord* ownBoatTemplate() const; // grade of the player's boat; null without one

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
    bool showsEnemies_ = false; // the player wants the boats of his enemies marked
};
