/*
 * Shows one building with its sign, its people and a quest mark, and is reused through a pool.
 * setData fills the sprite or, with null, empties it; destroy must undo the rest before the sprite
 * goes back. The heads wait below a clipped strip, and a long press slides them into it.
 */
#include "game/features/scene/CityBuildingSprite.h"

#include "core/ani/Effect.h"
#include "core/config/NotificationIds.h"
#include "core/config/ResourcePaths.h"
#include "core/load/LoadPaths.h"
#include "core/mvc/NotificationBus.h"
#include "core/ui/img/LoadImage.h"
#include "core/utils/DisplayUtil.h"
#include "core/utils/Pool.h"
#include "game/features/quest/QuestController.h"
#include "game/features/scene/CityNpcHeadIcon.h"
#include "game/features/scene/SceneController.h"
#include "game/frame/ControllerRegistry.h"
#include "runtime/time/Tween.h"

namespace {

constexpr int NPC_HEAD_WIDTH = 60;
constexpr int NPC_HEAD_HEIGHT = 54;
constexpr double SLIDE = 0.5; // seconds

Pool<CityBuildingSprite> pool;

} // namespace

CityBuildingSprite::CityBuildingSprite() : picture_(make<LoadImage>()) {
    DisplayUtil::drawHitByRect(this, {-50, -50, 100, 100});
    strip_->setY(-NPC_HEAD_HEIGHT);
    headGroup_->setY(NPC_HEAD_HEIGHT);
    strip_->add(headGroup_);
    add(strip_);
    picture_->setX(-62);
    add(picture_);
}

Ref<CityBuildingSprite> CityBuildingSprite::fetch() {
    return pool.fetch();
}

DisplayObject* CityBuildingSprite::sign() const {
    return picture_;
}

void CityBuildingSprite::setData(const Ref<SceneBuildingRecord>& building) {
    // The same building again changes nothing, not even the quest mark; that needs
    // refreshQuestMark.
    if (building == data_)
        return;
    data_ = building;
    clearHeads();
    if (!building)
        return;
    if (building->buildImg.empty())
        picture_->destroy();
    else
        picture_->load(ResourcePaths::getBuildImgPath(building->buildImg), {}, LoadConstants::EFFECT_PRIORITY);
    setPosition(building->x, building->y);
    showHeads();
    refreshQuestMark();
}

void CityBuildingSprite::showHeads() {
    for (const SceneNpcRecord& npc : data_->npcs) {
        const Ref<CityNpcHeadIcon> head = CityNpcHeadIcon::fetch();
        head->show(npc, data_->id);
        head->setX(double(heads_.size()) * NPC_HEAD_WIDTH);
        headGroup_->add(head);
        heads_.push_back(head);
    }
    const double width = double(heads_.size()) * NPC_HEAD_WIDTH;
    headGroup_->setY(NPC_HEAD_HEIGHT);
    // The clip is 52 high and the group rests at 54, so the heads are out of sight until they
    // slide to 0. Three heads make a strip of 180, which starts at -90 to be centred.
    strip_->setClip(Rect{0, 0, width, NPC_HEAD_HEIGHT - 2});
    strip_->setX(-width / 2);
}

void CityBuildingSprite::clearHeads() {
    // A slide that still runs would move the group again after it is put back.
    Tween::stopAll(headGroup_);
    headGroup_->setY(NPC_HEAD_HEIGHT);
    for (const Ref<CityNpcHeadIcon>& head : std::exchange(heads_, {}))
        head->clear();
}

void CityBuildingSprite::refreshQuestMark() {
    if (questMark_)
        questMark_->destroy();
    questMark_ = nullptr;
    if (!data_)
        return;
    QuestController& quests = controllers().quest();
    int shown = 0; // the smallest state is the most urgent one
    // State 0 means no mark. With the states 3, 0 and 2, the mark shows 2.
    for (const SceneNpcRecord& npc : data_->npcs)
        if (const int state = quests.getNpcQuestState(npc.id); state && (!shown || state < shown))
            shown = state;
    if (!shown)
        return;
    questMark_ = Effect::fetch();
    questMark_->load(quests.getNpcStateIcon(shown));
    // The mark is a clip of its own, so its taps are passed on as taps on the building.
    questMark_->clickCallBack = {this, &CityBuildingSprite::onClick};
    questMark_->setX(-40);
    add(questMark_);
}

void CityBuildingSprite::onClick() {
    if (clickCallBack)
        return clickCallBack(*data_);
    // A tap by the player ends the automatic way. CityMapView sends the same notification while it
    // follows such a way, and must not end it.
    controllers().scene().endWay();
    NotificationBus::sendNotification(NotificationIds::MOVE_BUILDING, data_);
}

void CityBuildingSprite::showLongPressTip() {
    if (data_)
        Tween::to(headGroup_, SLIDE).y(0);
}

void CityBuildingSprite::hideLongPressTip() {
    if (data_)
        Tween::to(headGroup_, SLIDE).y(NPC_HEAD_HEIGHT);
}

void CityBuildingSprite::destroy() {
    // Holds the sprite while it leaves its parent, which may have the last other reference.
    const Ref<CityBuildingSprite> keep = this;
    setData(nullptr);
    // setData(nullptr) returns before it gets to the mark. With no data left, this call only
    // removes it.
    refreshQuestMark();
    clickCallBack = nullptr;
    removeFromParent();
    pool.release(keep);
}
