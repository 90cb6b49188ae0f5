#pragma once
#include "core/ui/core/StyledSprite.h"
#include "game/data/PropertyPair.h"

#include <map>
#include <string>
#include <vector>

class BaseTextField;
class BlackHouseCounter;
class BlackHouseDiceCounter;

// Shows the player or his opponent, with his spirits and dice. The server sends new values together with a throw: the
// panel is told them at once by `announce`, and shows them when the dice have fallen.
class BlackHouseInfoPanel : public StyledSprite {
public:
    int diceNum() const;

    // The keys are those of BlackHouseConstants. The panel takes the values that it shows, and leaves the others.
    void announce(const std::vector<PropertyPair>& values);
    void showAnnounced(); // shows each announced value once

protected:
    BlackHouseInfoPanel(const std::string& ground, int diceKey);

    void addLabel(const std::string& name);
    void addCounter(int key, const Ref<BlackHouseCounter>& counter, const std::string& styleName);
    void setHouseName(const std::string& name);
    void setCount(int key, int count); // also drops what was announced for this key

private:
    const Ref<BaseTextField> title_;
    const Ref<BlackHouseDiceCounter> dice_;
    std::map<int, Ref<BlackHouseCounter>> counters_;
    std::map<int, int> announced_;
};
