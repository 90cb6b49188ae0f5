/*
 * Draws the city and turns taps on it into visits to buildings. The layer owns the hero and one
 * sprite for each building record; layoutBuildings() replaces the sprites and reports the building
 * where the hero stands, so that the view can place him. In the cover edition hero_ is null, which
 * the methods here check before they use it. Leaving the layer stops the hero and tells HeroWay,
 * while clearing it also drops the sprites and announces EXITCITY.
 */
#include "game/features/scene/CitySceneLayer.h"

#include "core/ani/Effect.h"
#include "core/config/NotificationIds.h"
#include "core/config/SceneTypeIds.h"
#include "core/mvc/NotificationBus.h"
#include "core/ui/core/StageLayers.h"
#include "core/ui/img/LoadImage.h"
#include "game/features/scene/CityBuildingSprite.h"
#include "game/features/scene/HeroAvatar.h"
#include "game/features/scene/SceneController.h"
#include "game/features/tutor/TutorTargets.h"
#include "game/frame/ControllerRegistry.h"
#include "mobile/MobilePlatformUtils.h"

#include <algorithm>
#include <cmath>

namespace {

constexpr int LINE_HEIGHT = 80; // of effects with words
constexpr int MOST_LINES = 4;
// A door at (500, 400) gives the area from x 410 to 590 and from y 210 to 400.
constexpr Rect HOUSE{-90, -190, 180, 190}; // what a house covers on the map, from its door

} // namespace

CitySceneLayer::CitySceneLayer() : hero_(MobilePlatformUtils::COVER_OBRX() ? nullptr : make<HeroAvatar>()) {
    id = SceneTypeIds::CITY;
    layerType = SceneTypeIds::BOTTOM;
    if (hero_)
        addAt(hero_, indexOf(itemLayer));
    // An index of -1 becomes a huge size_t, so it fails the same test as one past the end and
    // yields null.
    TutorTargets::offer(TutorTargets::BUILDING,
                        {this, [this](int index) {
                             return size_t(index) < buildings_.size() ? buildings_[size_t(index)]->sign() : nullptr;
                         }});
}

HeroAvatar* CitySceneLayer::hero() const {
    return hero_;
}

void CitySceneLayer::layoutBuildings(const std::vector<Ref<SceneBuildingRecord>>& buildings, int currentBuildingId) {
    clearItems();
    buildings_.clear();
    for (const Ref<SceneBuildingRecord>& building : buildings) {
        const Ref<CityBuildingSprite> sprite = CityBuildingSprite::fetch();
        sprite->setData(building);
        addItem(sprite);
        buildings_.push_back(sprite);
        // When no building has this id, the callback is not called at all.
        if (building->id == currentBuildingId)
            selectBuildingCallBack(*building);
    }
}

void CitySceneLayer::refreshQuestMarks() {
    for (const Ref<CityBuildingSprite>& building : buildings_)
        building->refreshQuestMark();
}

void CitySceneLayer::loadHero(const std::string& bodyImg) {
    if (!hero_)
        return;
    hero_->load(bodyImg);
    hero_->setActionType(HeroAvatar::STAND);
}

void CitySceneLayer::playEffect(const std::string& effectName, int times, bool centred) {
    Sprite& layer = StageLayers::effect();
    // New words appear above those that the player still reads.
    const double middle = StageLayers::WIN_HEIGHT / 2.0 - layer.childCount() % MOST_LINES * LINE_HEIGHT;
    // With 5 effects in the layer, 5 % 4 gives one line, so the next appears 80 above the middle;
    // with 4 it is back in the middle. Without a hero, the middle serves for uncentred effects
    // too.
    const Point place = hero_ && !centred ? hero_->toObject(layer, {}) : Point{StageLayers::WIN_WIDTH / 2.0, middle};
    Effect::play(layer, effectName, place, {}, times);
}

void CitySceneLayer::show() {
    if (!hero_)
        return;
    if (hero_->parent() != this)
        addAt(hero_, indexOf(itemLayer)); // the hero has been in the holy city
    hero_->play();
    showCallBack();
}

// A tap on the walls or the roof of a house counts like one on its sign.
void CitySceneLayer::onClick() {
    SceneBackground::onClick();
    const Point finger = itemLayer->pointer();
    const auto distanceTo = [&](const Ref<CityBuildingSprite>& building) {
        return HOUSE.moved(building->x(), building->y()).contains(finger) ? std::abs(building->x() - finger.x) : 1e9;
    };
    // Where two houses overlap, the one whose door is nearer to the finger sideways wins.
    const auto nearest = std::ranges::min_element(buildings_, {}, distanceTo);
    // Inside a house the distance is at most 90, below the width of 180, while 1e9 marks a miss.
    // The sprite is held by a Ref of its own during the click, since the click may replace
    // buildings_.
    if (nearest != buildings_.end() && distanceTo(*nearest) < HOUSE.width)
        Ref(*nearest)->onClick();
}

void CitySceneLayer::leave() {
    if (hero_)
        hero_->stopRunning();
    controllers().scene().way().heroStopped(); // also when he stands where the server has yet to open something
}

void CitySceneLayer::clear() {
    buildings_.clear();
    SceneBackground::clear();
    if (hero_)
        hero_->stop();
    NotificationBus::sendNotification(NotificationIds::EXITCITY);
}
