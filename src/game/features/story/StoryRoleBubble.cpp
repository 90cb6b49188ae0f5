/*
 * Shows a figure's small head beside its line of text. The avatar keeps one bubble and fills it
 * anew through showInfo() for each line, so destroy() only empties it.
 */
#include "game/features/story/StoryRoleBubble.h"

#include "core/config/ResourcePaths.h"
#include "core/ui/img/LoadImage.h"
#include "core/ui/img/SkinBitmap.h"
#include "core/ui/txt/BaseTextField.h"
#include "core/utils/Html.h"
#include "game/features/story/StoryStepData.h"

StoryRoleBubble::StoryRoleBubble() : icon_(make<LoadImage>()), desc_(BaseTextField::styled("StoryRolePop_Desc")) {
    add(make<SkinBitmap>("story_talk"));
    icon_->setStyleName("StoryRolePop_icon");
    add(icon_);
    add(desc_);
}

void StoryRoleBubble::showInfo(const StoryStepData& step) {
    // The step must have a target, whose body picks the head.
    icon_->load(ResourcePaths::getNpcSmallHeadIcon(step.target->body));
    desc_->fitHtml(Html::coloured(step.msg, 0xFFEDC4));
}

// Icon and text field stay in place, ready for the next showInfo().
void StoryRoleBubble::destroy() {
    icon_->destroy();
    desc_->setText("");
    removeFromParent();
}
