#pragma once
#include "core/ui/core/StyledSprite.h"

#include <map>
#include <vector>

class BaseTextField;
class LandlordsBasePropLine;

// What the player is, and what that leaves him for today.
class LandlordsBasePropPanel : public StyledSprite {
public:
    LandlordsBasePropPanel();

    void setIdentity(int identity);      // LandlordConstants::LANDLORD ...
    void setCounter(int type, int left); // also of a line that he has no use for just now
    void setExperience(const std::string& expText1, const std::string& expText2); // of a landlord
    void clear();                                                                 // for another player

private:
    void showLines(const std::vector<int>& types);

    const Ref<BaseTextField> role_;
    const Ref<Sprite> shown_ = make<Sprite>();
    const std::map<int, Ref<LandlordsBasePropLine>> lines_; // by DailyCounterTypes; 0 is the experience
};
