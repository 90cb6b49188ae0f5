/*
 * Lays the substitute's icon under a frame at one edge of the screen and is visible only while a
 * head is set.
 */
#include "game/features/battle/BattleSubstituteHead.h"

#include "core/config/ResourcePaths.h"
#include "core/res/ResourceStore.h"
#include "core/ui/core/StageLayers.h"
#include "core/ui/img/LoadImage.h"
#include "core/ui/img/SkinBitmap.h"

BattleSubstituteHead::BattleSubstituteHead(bool isRight) : icon_(make<LoadImage>()) {
    const std::string side = isRight ? "1" : "0";
    icon_->setStyleName("SubBattleHeadUI_headImg_" + side);
    add(icon_);
    const auto frame = make<SkinBitmap>("battle_sub_head");
    // Scaling by -1 flips the frame to the left of its own origin, so it is moved right by 215 to
    // come back over the icon.
    if (!isRight) { // its mirror image
        frame->setScaleX(-1);
        frame->setX(215);
    }
    add(frame);
    add(make<SkinBitmap>("battle_sub", "SubBattleHeadUI_desc_" + side));
    setPosition(ResourceStore::getStyle("SubBattleHeadUI_" + side).place());
    // The style gives the place for both sides, but here x is replaced so that the frame ends
    // exactly at the window's edge.
    if (isRight)
        setX(StageLayers::WIN_WIDTH - frame->width());
    setVisible(false);
}

void BattleSubstituteHead::setHead(const std::string& head) {
    setVisible(!head.empty());
    if (!head.empty())
        icon_->load(ResourcePaths::getNpcSmallHeadIcon(head));
}
