#pragma once
#include "game/features/skillstones/SkillStonePage.h"
#include "game/features/skillstones/SkillStoneRecord.h"

#include <array>

class BagItemCell;
class BaseTextField;
class Button;
class SkillStoneWeaponChoice;
class SkinBitmap;
struct Offer;

// Raises the stone in a general's weapon, a little for each quench. There are three ways; the dearer ones gain more.
class SkillStoneQuenchView : public SkillStonePage {
public:
    SkillStoneQuenchView();

    void choosePet(const Ref<PetInfoRecord>& pet) override;
    void refresh() override;
    void applyRights() override;
    void updateData(int kind, const std::vector<SkillStoneRecord>& records); // 0: all, 1: those that were quenched
    void updatePoints();
    void updateTimes();

private:
    void onOpen() override;
    void clear() override;
    void showInfo();
    const SkillStoneRecord* record() const; // of the chosen general
    static int timesLeft();                 // today
    void quench(int way);                   // 1 to 3
    Offer quenching(int way);

    std::vector<SkillStoneRecord> records_;
    const Ref<BagItemCell> stoneCell_;
    const Ref<SkinBitmap> levelBar_;
    const double levelBarHeight_;
    const double levelBarEnd_;
    const Ref<SkillStoneWeaponChoice> choice_;
    const Ref<BaseTextField> times_;
    const Ref<BaseTextField> level_;
    const Ref<BaseTextField> exp_;
    const Ref<BaseTextField> desc_;
    const Ref<BaseTextField> points_;
    const double pointsEnd_;
    const Ref<Button> levelTip_; // there is more to know about the level
    std::array<Ref<Button>, 3> ways_;
    std::array<Ref<BagItemCell>, 4> buffs_;
};
