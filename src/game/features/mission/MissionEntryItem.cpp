/*
 * Draws one mission from a shared record and turns a click into GOTO_STAGEMAP. The record changes
 * elsewhere, so refresh reads all of it again and can be called at any time. A click that leaves
 * the list open ends in the same tip as a long press, which for an elite mission lists the
 * conditions of entry.
 */
#include "game/features/mission/MissionEntryItem.h"

#include "core/config/NotificationIds.h"
#include "core/config/QualityColors.h"
#include "core/config/ResourcePaths.h"
#include "core/mvc/NotificationBus.h"
#include "core/res/ResourceStore.h"
#include "core/ui/core/ToolTip.h"
#include "core/ui/img/LoadImage.h"
#include "core/ui/img/SkinBitmap.h"
#include "core/ui/img/StarRating.h"
#include "core/ui/txt/BaseTextField.h"
#include "core/utils/ColorStateFilters.h"
#include "core/utils/Html.h"
#include "game/features/generals/PetRosterController.h"
#include "game/features/player/PlayerPropertyController.h"
#include "game/frame/ControllerRegistry.h"

#include <algorithm>
#include <cmath>

namespace {

constexpr int STARS = 3;

std::string condition(const std::string& key, const Value& needed, uint32_t colour) {
    return Html::coloured(ResourceStore::getHtmlLang(key, {needed}), colour);
}

uint32_t colourOf(bool isMet) {
    return isMet ? QualityColors::WHITE : QualityColors::RED;
}

} // namespace

MissionEntryItem::MissionEntryItem(const Ref<MissionRecord>& mission)
    : mission_(mission), ground_(make<SkinBitmap>("misson_bg")), iconImage_(make<LoadImage>()),
      star_(make<StarRating>(STARS)), name_(BaseTextField::styled("missonName")),
      lock_(make<SkinBitmap>("misson_lock")) {
    // The entry as a whole takes the pointer, not the pictures and texts in it.
    setChildrenTakePointer(false);
    iconImage_->setStyleName("missionIcon");
    star_->setStyleName("missonStar");
    lock_->setStyleName("missonlock");
    // Children added later lie above earlier ones, so the lock covers the picture and the name.
    add(ground_);
    add(iconImage_);
    add(star_);
    add(name_);
    add(lock_);
    refresh();
}

void MissionEntryItem::refresh() {
    // Scales the stars earned to three and rounds up, so a single one already shows: 7 of 30 gives
    // 0.7 and one star, 16 of 30 gives 1.6 and two. A total of 0 shows none instead of dividing by
    // it, and a count above the total stays at three.
    const double part = mission_->starTotal > 0 ? double(mission_->starCount) / mission_->starTotal : 0;
    star_->update(int(std::ceil(std::clamp(part, 0.0, 1.0) * STARS)), STARS);
    name_->fitText(mission_->name, ground_->width());
    // Centred only after fitText, which decides the width of the name.
    name_->setX((ground_->width() - name_->width()) / 2);
    const bool isLocked = mission_->state == MissionStageStates::STAGE_LOCK;
    lock_->setVisible(isLocked);
    ColorStateFilters::setbwBitmap(iconImage_, isLocked);
    iconImage_->load(ResourcePaths::getMissionIcon(mission_->icon));
}

void MissionEntryItem::onClick() {
    NotificationBus::sendNotification(NotificationIds::GOTO_STAGEMAP, mission_);
    // Still being on the stage means that the click did not close the list, as when the mission
    // cannot be entered; the tip then tells why.
    if (stage()) // the list closes when the mission opens
        showLongPressTip();
}

void MissionEntryItem::showLongPressTip() {
    if (mission_->type != MissionStageStates::MISSION_BEST)
        return ToolTip::hide();
    const std::string &general = mission_->needPetName, &quest = mission_->needQuestName;
    std::string tip = ResourceStore::getHtmlLang("enter_cond") + "<br>" +
                      condition("needlevel", mission_->entryLevel,
                                colourOf(controllers().playerProps().level() >= mission_->entryLevel));
    if (!general.empty())
        tip += "<br>" + condition("needpet", general, colourOf(bool(controllers().pet().getPetByName(general))));
    // Orange, neither white nor red, because whether the quest is done is not checked here.
    if (!quest.empty())
        tip += "<br>" + condition("needquest", quest, QualityColors::ORANGE);
    ToolTip::showPos(tip, this);
}

void MissionEntryItem::hideLongPressTip() {
    ToolTip::hide();
}
