#pragma once
#include "core/ui/core/StyledSprite.h"
#include "game/data/PropertyPair.h"

#include <map>
#include <string>
#include <vector>

class BaseTextField;
class BlackHouseCounter;

// Who takes part in a run, with lives and dice. The server tells new values together with a throw: they are announced
// when they come, and shown when the dice have fallen.
class BlackHouseInfoPanel : public StyledSprite {
public:
    int diceNum() const;

    // By the keys of BlackHouseConstants; the panel takes those that it shows.
    void announce(const std::vector<PropertyPair>& values);
    void showAnnounced(); // each value once

protected:
    BlackHouseInfoPanel(const std::string& ground, int diceKey);

    void addLabel(const std::string& name);
    void addCounter(int key, const Ref<BlackHouseCounter>& counter, const std::string& styleName);
    void setHouseName(const std::string& name);
    void setCount(int key, int count); // this is newer than what was announced

private:
    const Ref<BaseTextField> title_;
    const Ref<BlackHouseCounter> dice_;
    std::map<int, Ref<BlackHouseCounter>> counters_;
    std::map<int, int> announced_;
};
