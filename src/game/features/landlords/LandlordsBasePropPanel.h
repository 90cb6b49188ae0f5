#pragma once
#include "core/ui/core/StyledSprite.h"

#include <map>
#include <vector>

class BaseTextField;
class LandlordsBasePropLine;

// Tells what the player is, and how often he can still do today what such a player does.
class LandlordsBasePropPanel : public StyledSprite {
public:
    LandlordsBasePropPanel();

    void setIdentity(int identity);      // LandlordConstants::LANDLORD ...
    void setCounter(int type, int left); // one of DailyCounterTypes; its line may be hidden now
    void setExperience(const std::string& expText1, const std::string& expText2); // of a landlord's harvest

private:
    void showLines(const std::vector<int>& types);

    const Ref<BaseTextField> role_;
    const Ref<Sprite> shown_ = make<Sprite>();
    const std::map<int, Ref<LandlordsBasePropLine>> lines_; // by DailyCounterTypes; 0 is the experience
};
