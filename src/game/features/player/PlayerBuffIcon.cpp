/*
 * Shows a buff's picture and its tip, and recycles itself through a pool. An icon goes from
 * getbuff to setData, onto the display, and by release back to the pool, where the next getbuff
 * may pick it up; setData therefore has to follow each fetch.
 */
#include "game/features/player/PlayerBuffIcon.h"

#include "core/config/FontSizes.h"
#include "core/config/QualityColors.h"
#include "core/config/ResourcePaths.h"
#include "core/ui/core/ToolTip.h"
#include "core/ui/img/LoadImage.h"
#include "core/utils/Pool.h"
#include "core/utils/StringUtil.h"

namespace {

Pool<PlayerBuffIcon> pool;

} // namespace

PlayerBuffIcon::PlayerBuffIcon() : image_(make<LoadImage>()) {
    add(image_);
}

Ref<PlayerBuffIcon> PlayerBuffIcon::getbuff() {
    return pool.fetch();
}

void PlayerBuffIcon::setData(const Ref<BuffRecord>& buff) {
    data_ = buff;
    image_->load(ResourcePaths::getBuffIcon(std::to_string(buff->iconId)));
}

void PlayerBuffIcon::release() {
    // Holds the icon alive through this method, since the parent may own the last reference and
    // removeFromParent gives it up.
    const Ref<PlayerBuffIcon> keep = this;
    removeFromParent();
    // An empty data_ is also the sign by which showLongPressTip knows that there is nothing to
    // tell.
    data_ = nullptr;
    image_->destroy();
    pool.release(keep);
}

void PlayerBuffIcon::showLongPressTip() {
    if (!data_)
        return; // the buff has ended under the finger
    ToolTip::show(StringUtil::styleStr(data_->name, QualityColors::WHITE, FontSizes::FONT_SIZE_NORMAL) + "<br>" +
                  StringUtil::styleStr(data_->effectText, QualityColors::GREEN, FontSizes::FONT_SIZE_NORMAL) + "<br>" +
                  data_->desc);
}

void PlayerBuffIcon::hideLongPressTip() {
    ToolTip::hide();
}
