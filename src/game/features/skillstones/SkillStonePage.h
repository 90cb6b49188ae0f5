#pragma once
#include "game/data/ItemInstanceRecord.h"
#include "game/data/PetInfoRecord.h"
#include "runtime/display/Sprite.h"

#include <string>

class LoadImage;
class SkillStonePanel;

// One of the things that the player can do with skill stones. The left half of their window shows one page at a time,
// and each page is empty when it opens.
class SkillStonePage : public Sprite {
public:
    explicit SkillStonePage(const std::string& ground); // its picture, for ResourcePaths::getWeaponSkillImg

    void open();
    void close();

    // These are called only while the page can be seen.
    virtual void choosePet(const Ref<PetInfoRecord>& /*pet*/) {} // the player has chosen this general's weapon
    virtual void takeStone(const Ref<ItemInstanceRecord>& /*fromTheBag*/) {} // the player has tapped this stone twice
    virtual void refresh() {}                                                // the server has changed some stones
    virtual void applyRights() {}

protected:
    virtual void onOpen() {}
    virtual void clear() = 0;

    static SkillStonePanel& panel();

private:
    const std::string groundPath_;
    const Ref<LoadImage> ground_;
};
