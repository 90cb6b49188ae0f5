/*
 * Keeps the icons in a row, where the index of an icon in `icons_` decides its place. A new icon
 * belongs to the list at once but flies on the tip layer, and joins the bar when it lands.
 */
#include "game/features/blackhouse/BlackHouseBuffBar.h"

#include "core/ui/core/StageLayers.h"
#include "game/features/blackhouse/BlackHouseBuffIcon.h"
#include "runtime/time/Tween.h"

namespace {

constexpr double BUFFWIDTH = 44;
constexpr double FLIGHT = 1, BEFORE = 0.3; // seconds

} // namespace

void BlackHouseBuffBar::initData(const std::vector<BlackHouseCardRecord>& cards) {
    // Icons in flight are children of the tip layer. Landing them first brings them into the bar,
    // so that `removeAll` takes them away too.
    land();
    removeAll();
    icons_.clear();
    for (const BlackHouseCardRecord& card : cards)
        icons_.push_back(make<BlackHouseBuffIcon>(card));
    land();
}

void BlackHouseBuffBar::addBuff(const BlackHouseCardRecord& card, Point from, const Callback<void()>& done) {
    Sprite& sky = StageLayers::tip(); // above the card from which it comes
    const size_t index = icons_.size();
    // During the flight the icon is a child of the tip layer, so its goal is converted into the
    // coordinates of that layer.
    const Point to = toObject(sky, placeOf(index));
    const Ref<BlackHouseBuffIcon> icon = icons_.emplace_back(make<BlackHouseBuffIcon>(card));
    icon->setPosition(sky.fromStage(from));
    sky.add(icon);
    const auto arrive = [this, index, done] {
        land(index);
        done();
    };
    Tween::to(icon, FLIGHT).delay(BEFORE).x(to.x).y(to.y).done({this, arrive});
}

Point BlackHouseBuffBar::placeOf(size_t index) const {
    return {BUFFWIDTH * double(index), 0};
}

void BlackHouseBuffBar::land() {
    for (size_t i = 0; i < icons_.size(); ++i)
        land(i);
}

void BlackHouseBuffBar::land(size_t index) {
    const Ref<BlackHouseBuffIcon>& icon = icons_[index];
    // Stopping the flight also keeps a late arrival from landing an index that may no longer
    // exist.
    Tween::stopAll(icon);
    icon->setPosition(placeOf(index));
    add(icon);
}
