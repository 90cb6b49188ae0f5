/*
 * Ties together the window, the strip of weapons and the popup for batch merging, and hands on
 * what the server reports. While it is shown, a chosen general goes to the page that is open,
 * whereas answers about merging and quenching go straight to their own page. The strip and the
 * popup are shown and hidden apart from the window, so onClose has to hide them itself.
 */
#include "game/features/skillstones/SkillStonePanel.h"

#include "core/config/NotificationIds.h"
#include "core/res/ResourceStore.h"
#include "game/features/items/BagPackIds.h"
#include "game/features/items/ItemBagController.h"
#include "game/features/items/ItemMessages.h"
#include "game/features/settings/LocalSettingKeys.h"
#include "game/features/skillstones/SkillStoneBatchMergePopup.h"
#include "game/features/skillstones/SkillStoneMergeView.h"
#include "game/features/skillstones/SkillStonePetHeadStrip.h"
#include "game/features/skillstones/SkillStoneQuenchView.h"
#include "game/features/skillstones/SkillStoneView.h"
#include "game/frame/ControllerRegistry.h"
#include "game/widgets/PriceQuestion.h"

namespace {

constexpr int STACK_USED_UP = -1; // GC_MERGE_SKILL_STONE_RESULT

} // namespace

SkillStonePanel::SkillStonePanel() : window_(own<SkillStoneView>()), weapons_(make<SkillStonePetHeadStrip>()) {}

void SkillStonePanel::onShow() {
    heard.add(NotificationIds::SELECT_PET, {this, &SkillStonePanel::onPetChosen});
    // A change of rights can show or hide the quench tab and single buttons while the window is
    // open.
    heard.add(NotificationIds::RIGHT_UPDATE, {window_, &SkillStoneView::applyRights});
    heard.add(NotificationIds::DAILY_UPDATE, {window_->quenching, &SkillStoneQuenchView::updateTimes});
    window_->open();
}

void SkillStonePanel::onClose() {
    weapons_->hide();
    if (batchMerge_)
        batchMerge_->hide();
    window_->closePages();
}

void SkillStonePanel::refresh() {
    if (isOpen())
        window_->refresh();
}

// ---- The pages

void SkillStonePanel::showWeapons() {
    weapons_->toggle();
}

void SkillStonePanel::onPetChosen(const Notification& note) {
    weapons_->hide();
    // A note without a general is ignored. The merge page does not override choosePet, so there a
    // choice only hides the strip.
    if (const Ref<PetInfoRecord> pet = note.body.object<PetInfoRecord>())
        window_->page().choosePet(pet);
}

void SkillStonePanel::filterBag(int job) {
    window_->setJob(job);
}

void SkillStonePanel::toggleBatchMerge() {
    // The popup is made at the first wish and then kept; having a parent is what tells that it is
    // on show.
    if (!batchMerge_) {
        batchMerge_ = make<SkillStoneBatchMergePopup>();
        batchMerge_->mergeCallBack = {this, &SkillStonePanel::askForBatchMerge};
    }
    batchMerge_->parent() ? batchMerge_->hide() : batchMerge_->show();
}

void SkillStonePanel::askForBatchMerge(int level) {
    // The offer is built inside the function and not beforehand, so it counts the bag as it is
    // when the function runs.
    PriceQuestion::ask(*window_, [level] {
        int stones = 0; // there is more to merge when others have come since the last time
        // Amounts are added up, not stacks: stacks of 3 and 5 give 8.
        for (const Ref<ItemInstanceRecord>& stack : controllers().item().getBagItems(BagPackIds::WEAPON_SKILL))
            stones += stack->amount;
        return Offer{.question = ResourceStore::getHtmlLang("skillStone_mixForV6_alertTip", {level}),
                     .pay = [level] { ItemMessages::CG_BATCH_MERGE_STONE(level); },
                     .subject = {stones},
                     .costsMoney = false,
                     .neverAskKey = LocalSettingKeys::SKILL_STONE,
                     .yes = ResourceStore::getLang("skillStone_mixForV6_sureMix")};
    });
}

// ---- What the server says

void SkillStonePanel::refreshQuench() {
    window_->quenching->updatePoints();
}

void SkillStonePanel::itemSoldHandler(const Ref<ItemInstanceRecord>& stone) {
    window_->merging->onSold(*stone);
}

void SkillStonePanel::onMergePreview(const Ref<ItemInstanceRecord>& result) {
    window_->merging->showPreview(result);
}

void SkillStonePanel::onMergeResult(int result) {
    // Other results change nothing here.
    if (result == STACK_USED_UP)
        window_->merging->stackUsedUp();
}

void SkillStonePanel::updateQuenchList(int kind, const std::vector<SkillStoneRecord>& records) {
    // Records that come while the window is closed can be dropped, because the quench page asks
    // for the whole list each time it opens.
    if (isOpen())
        window_->quenching->updateData(kind, records);
}
