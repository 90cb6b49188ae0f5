/*
 * Connects the research window with the player's properties, the talent list and the cooldown
 * queue. A tapped talent comes in as RESEARCH_SHOW and goes back to the window as finished texts;
 * RESEARCH_UP leads through PriceQuestion to the message for the server. updateList and onCdChange
 * do nothing while the panel is closed, as onShow brings the window up to date anyway.
 */
#include "game/features/talents/TalentResearchPanel.h"

#include "core/config/NotificationIds.h"
#include "core/config/QualityColors.h"
#include "core/res/ResourceStore.h"
#include "core/utils/Html.h"
#include "game/features/cooldowns/CooldownQueueController.h"
#include "game/features/formation/ArrayTalentController.h"
#include "game/features/formation/FormationArrayMessages.h"
#include "game/features/player/PlayerPropertyController.h"
#include "game/features/talents/ResearchTalentWindow.h"
#include "game/features/tutor/TutorConstants.h"
#include "game/features/tutor/TutorialController.h"
#include "game/frame/ControllerRegistry.h"
#include "game/widgets/PriceQuestion.h"

namespace {

using Keys = GamePropertyKeys;

// One need on a line of its own, white if the player meets it and red if not: a need of 30 is
// white from 30 upwards. The break comes first, so that the line can be hung on the heading or on
// another need.
std::string needLine(const char* key, int need, int property) {
    const int has = controllers().playerProps().playerPropMap[property].toInt();
    return "<br>" +
           Html::coloured(ResourceStore::getLang(key, {need}), has >= need ? QualityColors::WHITE : QualityColors::RED);
}

} // namespace

TalentResearchPanel::TalentResearchPanel() : window_(own<ResearchTalentWindow>()) {}

void TalentResearchPanel::onShow() {
    // The listeners come before updateList, because filling the window can send RESEARCH_SHOW for
    // a talent chosen earlier, and its description would be lost.
    heard.add(NotificationIds::RESEARCH_SHOW, {this, &TalentResearchPanel::onShowTalent});
    heard.add(NotificationIds::RESEARCH_UP, {this, &TalentResearchPanel::onUpgrade});
    heard.add(NotificationIds::PROP_CHANGE, {this, &TalentResearchPanel::showYueli});
    showYueli();
    updateList(); // what is known, until the answer comes
    controllers().arrayTalent().requestTalentList();
    NotificationBus::sendNotification(NotificationIds::TUTOR_STEP);
}

void TalentResearchPanel::onClose() {
    controllers().tutor().showLastTutorStep(TutorConstants::RESEARCH);
}

void TalentResearchPanel::showYueli() {
    window_->setYueli(controllers().playerProps().playerPropMap[Keys::YUELI].toInt());
}

void TalentResearchPanel::updateList() {
    if (!isOpen())
        return;
    window_->update(controllers().arrayTalent().talentList);
    // The queue is asked again after each list, since the items have just been filled with the
    // free state known before.
    onCdChange(false);
}

// The argument is not read. The queue itself tells whether a study is running, so updateList can
// pass either value.
void TalentResearchPanel::onCdChange(bool) {
    if (isOpen())
        window_->setCanUse(!controllers().cd().isCdBusy(CdQueueTypes::TYPE_TALENT));
}

void TalentResearchPanel::onShowTalent(const Notification& note) {
    const Ref<ArrayTalentRecord> talent = note.body.object<ArrayTalentRecord>();
    const std::string what =
        Html::coloured(ResourceStore::getLang("research_name_level", {talent->name, talent->level}),
                       QualityColors::WHITE) +
        "<br>" + Html::coloured(talent->desc, QualityColors::ORANGE);
    std::string needs;
    // At the full level needs stays empty, which also wipes what the right text said of the talent
    // shown before.
    if (!talent->levelFull)
        needs = Html::coloured(ResourceStore::getLang("research_levelNeed"), QualityColors::YELLOW) +
                needLine("research_personLevel", talent->needLevel, Keys::LEVEL) +
                needLine("dqui_lilian_desc", talent->needYueli, Keys::YUELI);
    window_->showTalentDesc(talent->img, what, needs);
}

void TalentResearchPanel::onUpgrade(const Notification& note) {
    const Ref<ArrayTalentRecord> talent = note.body.object<ArrayTalentRecord>();
    // Only the id is captured, so the message names this talent even if the list has been replaced
    // before the payment goes ahead.
    PriceQuestion::pay({.pay = [id = talent->id] { FormationArrayMessages::CG_UPDATE_TALENT(id, true); },
                        .subject = {talent->id, talent->level},
                        .costsMoney = false});
}
