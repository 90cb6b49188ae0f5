#pragma once
#include "game/data/ItemInstanceRecord.h"
#include "game/data/PetInfoRecord.h"
#include "runtime/display/Sprite.h"

#include <string>

class BaseTextField;
class LoadImage;
class SkillStonePanel;

// One of the things that one can do with skill stones. The left half of their window shows one at a time, and each
// begins empty.
class SkillStonePage : public Sprite {
public:
    explicit SkillStonePage(const std::string& ground); // its picture, for ResourcePaths::getWeaponSkillImg

    void open();
    void close();

    // These are called only while the page can be seen.
    virtual void choosePet(const Ref<PetInfoRecord>& /*pet*/) {}             // the player means this one's weapon
    virtual void takeStone(const Ref<ItemInstanceRecord>& /*fromTheBag*/) {} // he has tapped it twice
    virtual void refresh() {}                                                // the server has changed some stones
    virtual void applyRights() {}

protected:
    virtual void onOpen() {}
    virtual void clear() = 0;

    static SkillStonePanel& panel();
    Ref<BaseTextField> addText(const std::string& styleName, const std::string& key = "");

private:
    const std::string groundPath_;
    const Ref<LoadImage> ground_;
};
