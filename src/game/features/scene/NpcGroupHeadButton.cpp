/*
 * Draws one NPC as a head with a centred name and an optional quest effect, and turns a tap into a
 * notification that carries the NPC's id. A button is filled by `showInfo` and emptied by `clear`,
 * as often as needed. Both set `id_`, whose value -1 means that nobody is shown and a tap sends
 * nothing.
 */
#include "game/features/scene/NpcGroupHeadButton.h"

#include "core/ani/Effect.h"
#include "core/config/NotificationIds.h"
#include "core/config/ResourcePaths.h"
#include "core/mvc/NotificationBus.h"
#include "core/ui/img/LoadImage.h"
#include "core/ui/txt/BaseTextField.h"
#include "core/utils/ColorStateFilters.h"
#include "game/features/quest/QuestController.h"
#include "game/features/scene/SceneNpcRecord.h"
#include "game/frame/ControllerRegistry.h"

#include <algorithm>

namespace {

constexpr int DEFAULT_WIDTH = 88;

} // namespace

NpcGroupHeadButton::NpcGroupHeadButton() : head_(make<LoadImage>()), name_(BaseTextField::styled("npcHeadName")) {
    add(ground_);
    add(head_);
    add(name_);
}

void NpcGroupHeadButton::showInfo(const SceneNpcRecord& npc, int questState) {
    id_ = npc.id;
    head_->load(ResourcePaths::getNpcSmallHeadIcon(npc.groupHeadImg));
    name_->fitText(npc.name);
    name_->setX((DEFAULT_WIDTH - name_->width()) / 2);
    // A name wider than the button sticks out on both sides, and the ground grows with it. For a
    // name 100 wide, x is -6, so the rect starts at -6 and is 88 + 12 = 100 wide.
    const double left = std::min(0.0, name_->x());
    ground_->drawing().clear().fill(0, 0).rect({left, 0, DEFAULT_WIDTH - 2 * left, name_->y() + name_->height()});
    showMark(controllers().quest().getNpcStateIcon(questState));
}

DisplayObject* NpcGroupHeadButton::ground() const {
    return ground_;
}

void NpcGroupHeadButton::clear() {
    id_ = -1;
    head_->destroy();
    name_->fitText("");
    ground_->drawing().clear();
    showMark("");
}

void NpcGroupHeadButton::showMark(const std::string& effectName) {
    // The old effect goes first in every case, so an empty name only takes the mark away.
    if (stateMark_)
        stateMark_->destroy();
    stateMark_ = nullptr;
    if (effectName.empty())
        return;
    stateMark_ = Effect::fetch();
    stateMark_->load(effectName);
    stateMark_->setPosition(80, 20);
    add(stateMark_);
}

void NpcGroupHeadButton::onClick() {
    if (id_ != -1)
        NotificationBus::sendNotification(NotificationIds::CLICK_NPC, id_);
}

void NpcGroupHeadButton::showLongPressTip() {
    ColorStateFilters::setColorState(this, ColorStateFilters::LIGHT);
}

void NpcGroupHeadButton::hideLongPressTip() {
    ColorStateFilters::setColorState(this);
}
