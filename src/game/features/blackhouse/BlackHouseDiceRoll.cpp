/*
 * Lets dice tumble on the screen towards a total that is known beforehand. `roll` splits the total
 * into faces and starts a chain of hops for each die; each landing starts the next hop until
 * enough have been made, and then the die takes a face and rests. After the last one a short wait
 * leads to `callBack`.
 */
#include "game/features/blackhouse/BlackHouseDiceRoll.h"

#include "core/res/ResourceStore.h"
#include "core/utils/DistanceUtil.h"
#include "runtime/base/Numbers.h"

#include <algorithm>

namespace {

constexpr int MOST_DICE = 100;
constexpr int PICTURES = 21; // a tumbling die shows any of them, from its first face on
constexpr int HOPS = 20;     // of each die
constexpr int REACH = 50;    // so far does a die hop from the place where it comes to rest
constexpr double SPEED = 800;

} // namespace

std::vector<int> BlackHouseDiceRoll::splitTotal(int total, int dice, int leastFace, int mostFace) {
    std::vector<int> faces;
    for (int after = dice - 1; after >= 0; --after) { // each die leaves enough points to those after it
        // Total 10 with three dice from 1 to 6: the first may show 1 to 6. If it shows 1, 9 are
        // left and the second needs at least 3; if it shows 3, the last must show 6. The total has
        // to be reachable, or the lower bound passes the upper.
        const int face =
            randomInt(std::max(total - after * mostFace, leastFace), std::min(total - after * leastFace, mostFace));
        faces.push_back(face);
        total -= face;
    }
    return faces;
}

bool BlackHouseDiceRoll::isPossible(int total, int dice) const {
    // At least one die is needed, because `callBack` comes from the landing of the last one.
    return dice > 0 && dice <= MOST_DICE && total >= dice * kind_.leastFace && total <= dice * kind_.mostFace;
}

void BlackHouseDiceRoll::roll(int total, const std::vector<Point>& places) {
    clear();
    faces_ = splitTotal(total, int(places.size()), kind_.leastFace, kind_.mostFace);
    for (const Point place : places) {
        const Ref<BlackHouseDieImage>& die = dice_.emplace_back(make<BlackHouseDieImage>(place));
        add(die);
        hop(die);
    }
}

void BlackHouseDiceRoll::hop(const Ref<BlackHouseDieImage>& die) {
    const auto near = [](double middle) { return randomInt(toInt(middle) - REACH, toInt(middle) + REACH); };
    const int x = near(die->place.x), y = near(die->place.y);
    const int way = DistanceUtil::dist2(toInt(die->x()), toInt(die->y()), x, y);
    Tween::to(die, way / SPEED).x(x).y(y).done({this, [this, die] { onLanded(die); }});
}

void BlackHouseDiceRoll::onLanded(const Ref<BlackHouseDieImage>& die) {
    // The hops are counted together. With three dice the limit is 60, so landings 60, 61 and 62
    // each bring one die to rest, and each takes one face.
    if (++hops_ < int(dice_.size()) * HOPS) {
        show(*die, kind_.leastFace + randomInt(0, PICTURES - 1));
        return hop(die);
    }
    die->setPosition(die->place);
    show(*die, faces_.back());
    faces_.pop_back();
    if (faces_.empty())
        resting_ = Tween::call(kind_.rest, {this, [this] { callBack(callBackIndex); }});
}

void BlackHouseDiceRoll::show(BlackHouseDieImage& die, int picture) const {
    die.setPicture(ResourceStore::getImgData(kind_.family + std::to_string(picture)));
}

void BlackHouseDiceRoll::clear() {
    // All dice may already be at rest with only the wait still running, so this has to be stopped
    // as well.
    resting_.stop();
    for (const Ref<BlackHouseDieImage>& die : std::exchange(dice_, {})) {
        Tween::stopAll(die);
        die->removeFromParent();
    }
    faces_.clear();
    hops_ = 0;
}
