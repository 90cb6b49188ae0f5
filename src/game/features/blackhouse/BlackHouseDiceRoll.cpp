#include "game/features/blackhouse/BlackHouseDiceRoll.h"

#include "core/res/ResourceStore.h"
#include "core/utils/DistanceUtil.h"
#include "runtime/base/Numbers.h"

#include <algorithm>

namespace {

constexpr int MOST_DICE = 100;
constexpr int PICTURES = 21; // that a tumbling die may show
constexpr int HOPS = 20;     // of each die
constexpr int REACH = 50;    // of a hop from where the die comes to rest
constexpr double SPEED = 800;

} // namespace

std::vector<int> BlackHouseDiceRoll::splitTotal(int total, int dice, int leastFace, int mostFace) {
    std::vector<int> faces;
    for (int after = dice - 1; after >= 0; --after) { // each one leaves enough to those after it
        const int face =
            randomInt(std::max(total - after * mostFace, leastFace), std::min(total - after * leastFace, mostFace));
        faces.push_back(face);
        total -= face;
    }
    return faces;
}

bool BlackHouseDiceRoll::isPossible(int total, int dice) const {
    return dice > 0 && dice <= MOST_DICE && total >= dice * kind_.leastFace && total <= dice * kind_.mostFace;
}

void BlackHouseDiceRoll::roll(int total, const std::vector<Point>& places) {
    clear();
    faces_ = splitTotal(total, int(places.size()), kind_.leastFace, kind_.mostFace);
    for (const Point place : places) {
        const Die& die = dice_.emplace_back(make<Bitmap>(), place);
        die.image->setPosition(place);
        add(die.image);
        hop(die);
    }
}

void BlackHouseDiceRoll::hop(const Die& die) {
    const auto near = [](double middle) { return randomInt(toInt(middle) - REACH, toInt(middle) + REACH); };
    const int x = near(die.place.x), y = near(die.place.y);
    const int way = DistanceUtil::dist2(toInt(die.image->x()), toInt(die.image->y()), x, y);
    Tween::to(die.image, way / SPEED).x(x).y(y).done({this, [this, die] { onLanded(die); }});
}

void BlackHouseDiceRoll::onLanded(const Die& die) {
    if (++hops_ < int(dice_.size()) * HOPS) {
        show(die, kind_.leastFace + randomInt(0, PICTURES - 1));
        return hop(die);
    }
    die.image->setPosition(die.place);
    show(die, faces_.back());
    faces_.pop_back();
    if (faces_.empty())
        resting_ = Tween::call(kind_.rest, {this, [this] { callBack(callBackIndex); }});
}

void BlackHouseDiceRoll::show(const Die& die, int picture) const {
    die.image->setPicture(ResourceStore::getImgData(kind_.family + std::to_string(picture)));
}

void BlackHouseDiceRoll::clear() {
    resting_.stop();
    for (const Die& die : std::exchange(dice_, {})) {
        Tween::stopAll(die.image);
        die.image->removeFromParent();
    }
    faces_.clear();
    hops_ = 0;
}
