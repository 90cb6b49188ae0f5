/*
 * Keeps one stack of stones chosen from the bag, asks the server what it would become, and sends
 * the wish to merge it. takeStone only remembers the stack and asks; the stack appears in its cell
 * when the answer reaches showPreview. The stack cell is filled and emptied through showStack
 * alone, so the merge button and the fading stay in step with it. After each change in the bag,
 * refresh looks the shown stack up again by its index.
 */
#include "game/features/skillstones/SkillStoneMergeView.h"

#include "core/ani/Effect.h"
#include "core/config/ResourcePaths.h"
#include "core/res/ResourceStore.h"
#include "core/ui/core/WindowParts.h"
#include "game/config/FunctionRightIds.h"
#include "game/features/items/ItemBagController.h"
#include "game/features/items/ItemMessages.h"
#include "game/features/skillstones/SkillStonePanel.h"
#include "game/frame/ControllerRegistry.h"
#include "game/frame/FeatureGate.h"
#include "game/widgets/BagItemCell.h"

namespace {

constexpr Point FLASH{240, 145};

Ref<BagItemCell> makeCell(const char* styleName) {
    const auto cell = make<BagItemCell>();
    cell->setPosition(ResourceStore::getStyle(styleName).place());
    cell->setState(ItemTypes::OPEN);
    cell->dragEnabled = false;
    return cell;
}

} // namespace

SkillStoneMergeView::SkillStoneMergeView()
    : SkillStonePage("mixBg"), stackCell_(makeCell("skillStone_skillStoneGridFormix")),
      resultCell_(makeCell("skillStone_skillStoneGridForMixSuceess")),
      mergeBtn_(addButton(*this, "skillStone_mixInfo_mixButton", "skillStone_tabBar_skillStone_hecheng",
                          {this, &SkillStoneMergeView::merge})),
      batchBtn_(addButton(*this, "skillStone_mixForV6Btn", "skillStone_mixForV6Title",
                          {this, &SkillStoneMergeView::openBatch}, ButtonLook::PLAIN)) {
    stackCell_->setTakesDoubleTap(true);
    stackCell_->doubleClickFun = {this, &SkillStoneMergeView::clear};
    // A stack dragged here is taken just as one tapped twice in the bag.
    stackCell_->dropFun = {this, [this](ItemCell&, ItemCell& dragged) { takeStone(dragged.data()); }};
    add(stackCell_);
    add(resultCell_);
    addText(*this, "skillStone_embedInfoTipText", "skillstone_mergeInfo");
}

void SkillStoneMergeView::openBatch() {
    clear();
    panel().toggleBatchMerge();
}

void SkillStoneMergeView::clear() {
    // Forgetting the stack makes showPreview drop an answer that is still on its way.
    asked_ = nullptr;
    showStack(nullptr);
    resultCell_->setData(nullptr);
}

void SkillStoneMergeView::applyRights() {
    FeatureGate::setVisable(FunctionRightIds::SKILL_STONE_BATCH_MERGE, *batchBtn_);
}

void SkillStoneMergeView::takeStone(const Ref<ItemInstanceRecord>& fromTheBag) {
    // Remembered before the question goes out, since showPreview shows asked_ and not the stack of
    // the answer. Null forgets the former stack and asks nothing.
    asked_ = fromTheBag;
    if (asked_)
        ItemMessages::CG_PUT_MERGE_SKILL_STONE(asked_->index);
}

void SkillStoneMergeView::showPreview(const Ref<ItemInstanceRecord>& result) {
    if (!asked_)
        return;        // the player has taken it back
    showStack(asked_); // the last one: an answer about the one before is followed by another
    resultCell_->setData(result);
    // The bag may have changed since the question was sent, so the remembered record is exchanged
    // for the current one.
    refresh();
}

// Null empties the cell, disables the button and leaves both cells at full strength. A stack of 3
// is shown at half strength with the button disabled; from 4 on it can be merged.
void SkillStoneMergeView::showStack(ItemInstanceRecord* stack) {
    const bool isEnough = stack && stack->amount >= NEEDED;
    stackCell_->setData(stack);
    mergeBtn_->setDisabled(!isEnough);
    mergeBtn_->tipText = isEnough ? ResourceStore::getLang("skillStone_mix_canMix") : "";
    for (const Ref<BagItemCell>& cell : {stackCell_, resultCell_})
        cell->setAlpha(stack && !isEnough ? 0.5 : 1);
}

// The stack is as large as the server has left it, or gone.
void SkillStoneMergeView::refresh() {
    const ItemInstanceRecord* shown = stackCell_->data();
    if (!shown)
        return;
    // Another stone may have moved to this index, so the template must match too; otherwise the
    // stack cell is emptied. The result cell is left as it is.
    const Ref<ItemInstanceRecord> now = controllers().item().getItem(BagPackIds::WEAPON_SKILL, shown->index);
    showStack(now && now->templateId == shown->templateId ? now.get() : nullptr);
}

void SkillStoneMergeView::merge() {
    const ItemInstanceRecord* stack = stackCell_->data();
    if (!stack)
        return;
    ItemMessages::CG_MERGE_SKILL_STONE(stack->index);
    Effect::play(*this, ResourcePaths::SKILL_STONE_MIX, FLASH);
}

// Unlike clear, this leaves the result cell filled.
void SkillStoneMergeView::stackUsedUp() {
    showStack(nullptr);
}

// Kinds are compared, not places in the bag: the sale of another stack of the same template
// empties the page too.
void SkillStoneMergeView::onSold(const ItemInstanceRecord& stone) {
    const ItemInstanceRecord* shown = stackCell_->data();
    if (shown && shown->templateId == stone.templateId)
        clear();
}
