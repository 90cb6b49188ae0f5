/*
 * Draws one talent with its name and a badge that serves as the button to raise it. setData
 * compares the talent's needs with what the player has and keeps the result in canUp_, from which
 * the colours, the badge's word and the effect of a second tap follow.
 */
#include "game/features/talents/TalentResearchItem.h"

#include "core/ani/Effect.h"
#include "core/config/NotificationIds.h"
#include "core/config/QualityColors.h"
#include "core/config/ResourcePaths.h"
#include "core/mvc/NotificationBus.h"
#include "core/res/ResourceStore.h"
#include "core/ui/img/SkinBitmap.h"
#include "core/ui/txt/BaseTextField.h"
#include "game/features/player/PlayerPropertyController.h"
#include "game/frame/ControllerRegistry.h"

namespace {

constexpr double CELL = 88;
constexpr double NAME_WIDTH = 116; // the next talent begins 3 units further on
constexpr Point EFFECT_PLACE{40, 40};
constexpr uint32_t CAN_UP = 0xFF8300;

} // namespace

TalentResearchItem::TalentResearchItem()
    : IconHeadItem("component_grid_bg88", "", "component_grid_border88", true),
      levelFull_(BaseTextField::styled("ResearchItem.levelFull")), name_(BaseTextField::styled("ResearchItem.name")) {
    badge->setVisible(false);
    add(levelFull_);
    add(name_);
}

void TalentResearchItem::setData(const Ref<ArrayTalentRecord>& talent) {
    const PropertyMap& player = controllers().playerProps().playerPropMap;
    talent_ = talent;
    // Having exactly what is needed is enough: level 30 passes for a need of 30.
    canUp_ = !talent->levelFull && talent->needLevel <= player[GamePropertyKeys::LEVEL].toInt() &&
             talent->needYueli <= player[GamePropertyKeys::YUELI].toInt();
    loadIcon(ResourcePaths::getItemIcon(talent->img));
    badge->setVisible(false);
    badgeSkin().setBg(canUp_ ? "component_btn_card" : "component_btn_card2");
    levelFull_->fitText(talent->levelFull ? ResourceStore::getLang("research_level_full") : "");
    levelFull_->setX((CELL - levelFull_->width()) / 2);
    name_->setTextColor(canUp_ ? CAN_UP : QualityColors::RED);
    name_->fitText(talent->name, NAME_WIDTH);
    // The widest name gives (88 - 116) / 2 = -14, so it sticks out at the left by just the MARGIN
    // that ResearchTalentWindow leaves.
    name_->setX((CELL - name_->width()) / 2);
}

void TalentResearchItem::setCanUse(bool free) {
    // The waiting word appears only where a study could otherwise begin; a talent that cannot be
    // raised keeps the usual word.
    setBadgeText(ResourceStore::getLang(free || !canUp_ ? "levelup" : "cd_waiting"));
}

void TalentResearchItem::onClick() {
    clickCallBack(*this);
    if (talent_->levelFull)
        return;
    // The state before this tap tells which tap it is. A second tap hides the button in either
    // case, but only a talent that can be raised sends the request.
    const bool isSecond = badge->visible();
    badge->setVisible(!isSecond);
    if (!isSecond || !canUp_)
        return;
    Effect::play(*this, ResourcePaths::RESEARCH_UPGRADE, EFFECT_PLACE);
    NotificationBus::sendNotification(NotificationIds::RESEARCH_UP, talent_);
}
