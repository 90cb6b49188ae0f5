/*
 * Stands between the window of beauties, the controller and the server. News is passed to the view
 * while the panel is open; most of it is dropped while closed, since onShow fills the view again
 * and requests the panel info. Wishes from the skill buttons arrive as notifications and leave as
 * CG_BEAUTY_OP.
 */
#include "game/features/beauty/BeautyPanel.h"

#include "core/config/NotificationIds.h"
#include "core/mvc/NotificationBus.h"
#include "game/config/GamePropertyKeys.h"
#include "game/features/beauty/BeautyAppointView.h"
#include "game/features/beauty/BeautyController.h"
#include "game/features/beauty/BeautyMessages.h"
#include "game/features/tutor/TutorConstants.h"
#include "game/frame/ControllerRegistry.h"

BeautyPanel::BeautyPanel() : window_(own<BeautyAppointView>()) {}

void BeautyPanel::onShow() {
    // The view is filled at once, without waiting for the answer to the request below.
    window_->setData();
    heard.add(NotificationIds::BEAUTY_SKILL_BUTTON, {this, &BeautyPanel::skillOptionHandler});
    controllers().beauty().requestPanelInfo();
}

void BeautyPanel::onClose() {
    window_->rest();
    NotificationBus::sendNotification(NotificationIds::TUTOR_STEP, TutorConstants::BEAUTY);
}

void BeautyPanel::setTemplateInfo() {
    // Done even while closed, so that no index into the former list is left.
    window_->selectedIndex = 0;
}

void BeautyPanel::setStateInfo() {
    if (isOpen())
        window_->setData();
}

void BeautyPanel::onAppointed() {
    if (isOpen())
        window_->greet();
}

void BeautyPanel::onTouched() {
    onAppointed();
}

void BeautyPanel::updateSkill(int beautyId) {
    if (isOpen())
        window_->updateSkill(beautyId);
}

// The notification contains an action, the beauty, and for most actions the skill.
void BeautyPanel::skillOptionHandler(const Notification& wish) {
    std::vector<PropertyPair> props;
    // The first argument, if there is one, is the skill; without it the properties stay empty.
    if (!wish.args.empty())
        props.push_back({GamePropertyKeys::BEAUTY_SKILL_ID, wish.args.front().toText()});
    BeautyMessages::CG_BEAUTY_OP(wish.type.toInt(), wish.body.toInt(), props);
}
