/*
 * Builds one row of a labourer list out of two sprites, `area` for a labourer at work and left_
 * for one who has escaped. The constructor lays out both once, and setData then shows one and
 * hides the other. It fills the one shown and ends in tick, which later rewrites the countdown and
 * the experience from the same record. What the player presses leaves the row through askToAct or
 * drawCallBack.
 */
#include "game/features/landlords/LandlordsWorkingLabourerRow.h"

#include "core/res/ResourceStore.h"
#include "core/ui/core/WindowParts.h"
#include "game/features/landlords/LandlordConstants.h"
#include "game/features/landlords/LandlordTime.h"

using Constants = LandlordConstants;

namespace {

void putBehind(BaseTextField& text, const BaseTextField& label) {
    text.setPosition(label.x() + label.width(), label.y());
}

} // namespace

LandlordsWorkingLabourerRow::LandlordsWorkingLabourerRow()
    : LandlordsRow("LandlordsGuildLabour_netimg", "landlords_Labour_role2", "landlords_Labour_level2"),
      workLabel_(addText(*area, "landlords_labour_nextinteractText2")),
      work_(addText(*area, "landlords_labour_nextinteractTime")),
      expLabel_(addText(*area, "landlords_labour_getExpText2")), exp_(addText(*area, "landlords_labour_getExpTime")),
      escape_(BaseTextField::styled("landlords_labour_escape")) {
    // The label needs its text before putBehind runs, since the value is placed by the label's
    // width at that moment and does not follow later changes.
    workLabel_->fitText(ResourceStore::getLang("landlords_labour_workingtime"));
    putBehind(*work_, *workLabel_);
    expLabel_->fitText(ResourceStore::getLang("landlords_labour_getexp"));
    putBehind(*exp_, *expLabel_);
    addButton(*area, "landlords_Labour_pacifyBtn", "landlords_labour_squeezeBtn",
              {this, [this] { askToAct(Constants::SQUEEZE, "landlords_labour_guild_squeezeConfirm"); }},
              ButtonLook::PLAIN);
    addButton(*area, "landlords_Labour_tormentBtn", "landlords_labour_pumpBtn",
              {this, [this] { askToAct(Constants::PUMP, "landlords_labour_guild_pumpConfirm"); }}, ButtonLook::PLAIN);
    addDrawButton();

    left_->add(escape_);
    // Another draw button goes into left_, so that the experience can be drawn in both states.
    left_->add(addDrawButton());
    add(left_);
}

Ref<Button> LandlordsWorkingLabourerRow::addDrawButton() {
    return addButton(*area, "landlords_Labour_releaseBtn", "landlords_labour_drawBtn",
                     {this, [this] { drawCallBack(player()); }}, ButtonLook::PLAIN);
}

void LandlordsWorkingLabourerRow::setData(const Ref<DataGridRowBase>& data) {
    LandlordsRow::setData(data);
    const Ref<LandlordPlayerRecord> shown = player();
    if (!shown)
        return;
    area->setVisible(!shown->hasEscaped());
    left_->setVisible(shown->hasEscaped());
    if (shown->hasEscaped())
        escape_->fitHtml(ResourceStore::getHtmlLang("landlords_labour_escape", {shown->experience()}));
    else
        showPlayer(*shown);
    tick();
}

// Writes only the texts in `area`. Which sprite is visible, and the text about the escape, change
// only in setData. An empty countdown hides its label, while the experience is written in any
// case.
void LandlordsWorkingLabourerRow::tick() {
    if (const Ref<LandlordPlayerRecord> shown = player()) {
        const std::string left = LandlordTime::countdown(shown->properties);
        workLabel_->setVisible(!left.empty());
        work_->fitText(left);
        exp_->fitText(std::to_string(shown->experience()));
    }
}
