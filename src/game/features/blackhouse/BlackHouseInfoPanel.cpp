/*
 * Holds a title and a set of counters, each found by its key. New values either go straight to a
 * counter by setCount, or wait in announced_ until showAnnounced passes them on through the same
 * setCount.
 */
#include "game/features/blackhouse/BlackHouseInfoPanel.h"

#include "core/res/ResourceStore.h"
#include "core/ui/img/SkinBitmap.h"
#include "core/ui/txt/BaseTextField.h"
#include "game/features/blackhouse/BlackHouseDiceCounter.h"
#include "runtime/base/Numbers.h"

BlackHouseInfoPanel::BlackHouseInfoPanel(const std::string& ground, int diceKey)
    : title_(BaseTextField::styled("blackhousebaseinfo_houseName")), dice_(make<BlackHouseDiceCounter>()) {
    add(make<SkinBitmap>(ground));
    add(title_);
    addLabel("blackhousebaseinfo_txt1");
    addLabel("blackhousebaseinfo_txt2");
    addCounter(diceKey, dice_, "blackhousebaseinfo_diceArea");
}

void BlackHouseInfoPanel::addLabel(const std::string& name) {
    add(make<StyledLabel>(name, name));
}

void BlackHouseInfoPanel::addCounter(int key, const Ref<BlackHouseCounter>& counter, const std::string& styleName) {
    counter->setStyleName(styleName);
    add(counter);
    counters_[key] = counter;
}

void BlackHouseInfoPanel::setHouseName(const std::string& name) {
    // The text is fitted first, because centring needs its final width: 120 in a panel of 200
    // gives x = 40.
    title_->fitText(ResourceStore::getLang("blackhousebaseinfo_houseName", {name}), width());
    title_->setX((width() - title_->width()) / 2);
}

int BlackHouseInfoPanel::diceNum() const {
    return dice_->count();
}

void BlackHouseInfoPanel::setCount(int key, int count) {
    // A value set directly is the newer one, so an older announced value must not overwrite it
    // later.
    announced_.erase(key);
    // The key must have come through addCounter, since at throws for an unknown one.
    counters_.at(key)->setCount(count);
}

void BlackHouseInfoPanel::announce(const std::vector<PropertyPair>& values) {
    // If a key comes twice, the last value stays.
    for (const PropertyPair& value : values)
        if (counters_.contains(value.key))
            announced_[value.key] = toInt(value.value);
}

void BlackHouseInfoPanel::showAnnounced() {
    // The map is emptied before the loop, because setCount erases from announced_, which would
    // otherwise be the very map that is being walked.
    for (const auto& [key, count] : std::exchange(announced_, {}))
        setCount(key, count);
}
