/*
 * Lends out NPC heads from a pool: show() fills a fetched icon, and clear() empties it and gives
 * it back. A tap passes the two ids to HeroWay, which sends the hero off; without an NPC id it
 * does nothing.
 */
#include "game/features/scene/CityNpcHeadIcon.h"

#include "core/config/ResourcePaths.h"
#include "core/ui/img/LoadImage.h"
#include "core/ui/img/SkinBitmap.h"
#include "core/utils/Pool.h"
#include "game/features/scene/SceneController.h"
#include "game/frame/ControllerRegistry.h"

namespace {

Pool<CityNpcHeadIcon> pool;

} // namespace

CityNpcHeadIcon::CityNpcHeadIcon() : head_(make<LoadImage>()) {
    head_->setScale(50 / 88.0);
    add(head_);
    const auto frame = make<SkinBitmap>("city_headBg");
    frame->setPosition(-1, -1);
    add(frame);
}

Ref<CityNpcHeadIcon> CityNpcHeadIcon::fetch() {
    return pool.fetch();
}

void CityNpcHeadIcon::show(const SceneNpcRecord& npc, int buildingId) {
    id_ = npc.id;
    buildingId_ = buildingId;
    head_->load(ResourcePaths::getNpcSmallHeadIcon(npc.mapHeadImg));
}

void CityNpcHeadIcon::clear() {
    // The parent may hold the last other reference, so this one keeps the icon alive until the
    // pool has it.
    const Ref<CityNpcHeadIcon> keep = this;
    id_ = buildingId_ = -1;
    head_->destroy();
    removeFromParent();
    pool.release(keep);
}

void CityNpcHeadIcon::onClick() {
    if (id_ != -1)
        controllers().scene().way().beginInCity(id_, buildingId_);
}
