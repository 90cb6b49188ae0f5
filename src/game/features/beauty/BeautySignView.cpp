/*
 * Shows how many visits have been made and lets the player make today's. The constructor builds
 * the text keys and styles from the given name, setData fills in the count and sets the button,
 * and signIn sends the request and lets the beauty greet. The count shown comes from the record
 * alone, so signIn leaves it as it is until setData runs again.
 */
#include "game/features/beauty/BeautySignView.h"

#include "core/config/NotificationIds.h"
#include "core/mvc/NotificationBus.h"
#include "core/res/ResourceStore.h"
#include "core/ui/core/Button.h"
#include "core/ui/core/WindowParts.h"
#include "core/ui/img/SkinBitmap.h"
#include "core/ui/txt/BaseTextField.h"
#include "game/config/DailyCounterTypes.h"
#include "game/features/beauty/BeautyConstants.h"
#include "game/features/beauty/BeautyMessages.h"
#include "game/features/player/DailyCounterController.h"
#include "game/features/tutor/TutorConstants.h"
#include "game/features/tutor/TutorTargets.h"
#include "game/frame/ControllerRegistry.h"

BeautySignView::BeautySignView(int type, const std::string& name, const std::string& title)
    : BeautyClaimViewBase(type, title), days_(make<BaseTextField>()),
      button_(addAction("beauty_signinTxt", name + "_confirmBtn", {this, &BeautySignView::signIn})) {
    addText(*this, name + "_contentLable", name + "_contentLable");
    add(make<SkinBitmap>("beauty_chargeBeautyBg", name + "_prizebg"));
    days_->setStyleName(name + "_prizeText");
    add(days_);
    // Only the view of type 2 offers its button to the tutorial. The button is looked up at the
    // time of asking, and a disabled one gives null.
    if (type == 2)
        TutorTargets::offer(TutorTargets::BEAUTY_RECEIVE_CONFIRM,
                            {this, [this] { return button_->disabled() ? nullptr : button_.get(); }});
}

void BeautySignView::setData(const BeautyActionResultRecord& act, const BeautyRecord& beauty) {
    BeautyClaimViewBase::setData(act, beauty);
    days_->fitText(ResourceStore::getLang("beautyTwo_prizeText", {act.result}));
    button_->setDisabled(controllers().dailyCounter().times(DailyCounterTypes::BEAUTY_SIGN_TIMES) == 0);
}

void BeautySignView::signIn() {
    // The request needs the beauty id of an act, so without one a touch does nothing.
    if (!hasAct())
        return;
    NotificationBus::sendNotification(NotificationIds::TUTOR_STEP, TutorConstants::BEAUTY);
    BeautyMessages::CG_BEAUTY_ACT_OP(act_.beautyId, BeautyConstants::EXTRA_SIGN);
    greet();
}
