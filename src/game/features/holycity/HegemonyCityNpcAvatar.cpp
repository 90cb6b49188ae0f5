/*
 * Turns a point record into a figure with a coloured name at the record's place.
 */
#include "game/features/holycity/HegemonyCityNpcAvatar.h"

#include "core/config/QualityColors.h"
#include "core/utils/Html.h"
#include "game/features/holycity/HegemonyCityNamePlate.h"

HegemonyCityNpcAvatar::HegemonyCityNpcAvatar() : plate(make<HegemonyCityNamePlate>()) {
    add(plate);
    // npc_ is read at the time of the tap, so after another setData the callback gets the newer
    // record.
    clickCallBack = {this, [this] { npcCallBack(npc_); }};
}

void HegemonyCityNpcAvatar::setData(const HegemonyCityPointRecord& npc) {
    npc_ = npc;
    load(npc.figureImg);
    plate->setName(Html::coloured(Html::plain(npc.name), QualityColors::YELLOW2));
    setPosition(npc.x, npc.y);
}
