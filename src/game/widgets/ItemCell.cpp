/*
 * Shows one item with its icon, count, lock and skill stone tag, and turns touches into calls of
 * the owner's callbacks. setData() shows the count at once, while icon, tag and lock wait for the
 * item's template. A tap, a press and a drag each work with the item they began with or check it
 * again, because the server can change the cell in between. The select border's timer and the
 * spare count texts are shared by all cells.
 */
#include "game/widgets/ItemCell.h"

#include "core/config/FontSizes.h"
#include "core/config/QualityColors.h"
#include "core/config/ResourcePaths.h"
#include "core/res/SkinResources.h"
#include "core/ui/core/ToolTip.h"
#include "core/ui/img/LoadImage.h"
#include "core/ui/img/SkinBitmap.h"
#include "core/ui/txt/BaseTextField.h"
#include "core/utils/ColorStateFilters.h"
#include "core/utils/DisplayUtil.h"
#include "game/config/FunctionRightIds.h"
#include "game/config/GamePropertyKeys.h"
#include "game/data/ItemTemplateRecord.h"
#include "game/features/items/ItemBagController.h"
#include "game/features/player/PlayerPropertyController.h"
#include "game/features/skillstones/SkillStoneWeaponUtil.h"
#include "game/frame/ControllerRegistry.h"
#include "game/frame/FeatureGate.h"
#include "game/widgets/ItemTipManager.h"
#include "runtime/base/Numbers.h"
#include "runtime/time/Tween.h"

namespace {

using Keys = GamePropertyKeys;

constexpr double ICON_SIZE = 88;
constexpr double COUNT_MARGIN = 4; // from the icon's right and lower edge
constexpr double BORDER_SECONDS = 0.2;
constexpr double LOCKED_ALPHA = 0.3;
constexpr uint32_t LOCKED_TINT = 0x990000;

Weak<Bitmap> shownBorder; // on the cell that was tapped, or that would take what is dragged
// Hides the border after a tap; there is one timer, as one border is shown at a time.
Tween borderCall;
std::vector<Ref<BaseTextField>> countTexts; // that no cell needs now

void hideSelectBorder() {
    DisplayUtil::removeFromParent(shownBorder.get());
}

} // namespace

ItemCell::ItemCell()
    : iconImage(make<LoadImage>()), skillStoneTag(make<SkinBitmap>()), selectBorder(SkinResources::selectBorder88) {
    setChildrenTakePointer(false);
    bgImage->setPicture(SkinResources::lockBg);
    add(bgImage);
    add(iconImage);
}

// ---- What it shows

void ItemCell::setData(ItemInstanceRecord* item) {
    // Set before the template is asked for, since templateArrived() compares against it.
    itemData = item;
    itemType_ = -1;
    setCount(item ? item->amount : 0);
    ItemBagController& items = controllers().item();
    // With a template at hand the work is left to the callback. The lines below clear what the
    // former item left, for an empty cell or while there is no template.
    if (item && items.getItemTemplate(item->templateId, {this, &ItemCell::templateArrived}))
        return;
    iconImage->destroy(); // what was here before
    skillStoneTag->removeFromParent();
    setLocked(false);
}

void ItemCell::templateArrived(const Ref<ItemTemplateRecord>& kind) {
    // The cell may hold another item by the time a template comes; its icon must not replace the
    // right one.
    if (itemData && itemData->templateId == kind->templateId)
        onTemplateLoaded(kind);
}

void ItemCell::onTemplateLoaded(const Ref<ItemTemplateRecord>& kind) {
    if (!kind)
        return;
    const bool isOiled = toInt(ItemInstanceRecord::getAddonProByKey(itemData, Keys::EQUIP_OIL_LEVEL)) != 0;
    const std::string icon =
        isOiled ? ItemInstanceRecord::getAddonProByKey(itemData, Keys::EQUIP_OIL_ICON) : kind->icon;
    iconImage->load(ResourcePaths::getItemIcon(icon), {}, LoadConstants::ITEM_PRIORITY);
    showSkillStoneTag(kind);
    itemType_ = kind->type;

    const bool isOwn = packId == BagPackIds::PRIM || packId == BagPackIds::STORE;
    // Items outside these two packs need level 0 and so are not locked by it. With a need of 30, a
    // player of level 29 finds the item locked, and one of level 30 does not.
    needLevel_ = isOwn ? toInt(ItemTemplateRecord::getSpecProByKey(kind, Keys::EQUIP_NEED_LEVEL)) : 0;
    setLocked(controllers().playerProps().level() < needLevel_);
}

void ItemCell::setLocked(bool locked) {
    iconImage->setAlpha(locked ? LOCKED_ALPHA : 1);
    ColorStateFilters::applyColor(iconImage, locked ? LOCKED_TINT : 0);
    // The cell is searched for by itself and not by key, because its pack or slot may have changed
    // since it was entered. A locked cell in pack 2, slot 5 is then entered as "2_5".
    std::erase_if(BagPackIds::NEED_LEVEL_ITEM, [this](const auto& held) { return held.second == this; });
    if (locked)
        BagPackIds::NEED_LEVEL_ITEM[std::to_string(packId) + "_" + std::to_string(slotIndex)] = this;
}

void ItemCell::updateLevel() {
    // This can lift a lock but does not set one.
    if (controllers().playerProps().level() >= needLevel_)
        setLocked(false);
}

void ItemCell::setState(int state) {
    if (state == state_)
        return;
    state_ = state;
    // Any other state is remembered but leaves the background as it is.
    if (state == ItemTypes::OPEN || state == ItemTypes::CLOSE)
        bgImage->setPicture(state == ItemTypes::OPEN ? SkinResources::blankBg : SkinResources::lockBg);
}

void ItemCell::setInvalid(bool invalid) {
    if (invalid == isInvalid_)
        return;
    isInvalid_ = invalid;
    ColorStateFilters::setbwBitmap(iconImage, invalid);
}

void ItemCell::setCount(int count) {
    count_ = count;
    // A single item shows no number, and neither does an empty cell.
    if (count > 1)
        showCountText(std::to_string(count));
    else
        hideCountText();
}

void ItemCell::showCountText(const std::string& html) {
    // A text that another cell gave back is used before a new one is made.
    if (!countText && countTexts.empty()) {
        countText = make<BaseTextField>();
        countText->setDefaultFormat(BaseTextField::getTextFormat(FontSizes::FONT_SIZE_SMALLL, QualityColors::YELLOW));
    } else if (!countText) {
        countText = countTexts.back();
        countTexts.pop_back();
    }
    add(countText);
    // The text is measured with the whole icon's width to spare, then the field shrinks around it.
    // A text 20 wide gets a field of 24, which starts 60 from the icon's left edge and ends 4
    // before its right.
    countText->setWidth(ICON_SIZE);
    countText->fitHtml(html);
    countText->setWidth(countText->textWidth() + 4);
    countText->setHeight(countText->textHeight() + 4);
    countText->setPosition(iconImage->x() + ICON_SIZE - COUNT_MARGIN - countText->width(),
                           iconImage->y() + ICON_SIZE - COUNT_MARGIN - countText->height());
}

void ItemCell::hideCountText() {
    if (!countText)
        return;
    remove(countText);
    // The empty countText makes the next showCountText() fetch a text again, so no two cells share
    // one.
    countTexts.push_back(std::exchange(countText, nullptr));
}

void ItemCell::showSkillStoneTag(const Ref<ItemTemplateRecord>& kind) {
    // The tag depends on the current item as well as the template, so both must belong together.
    if (!itemData || itemData->templateId != kind->templateId || !FeatureGate::isVisable(FunctionRightIds::SKILL_STONE))
        return;
    if (!SkillStoneWeaponUtil::isWeaponItem(itemData, kind))
        return skillStoneTag->removeFromParent();
    const bool hasStone = !ItemInstanceRecord::getAddonProByKey(itemData, Keys::WEAPON_SKILL_NAME).empty();
    skillStoneTag->setBg(hasStone ? "weaponskill_icon_tag" : "weaponskill_icon_tagWithNoStone");
    skillStoneTag->setPosition(iconImage->x(), iconImage->y() + ICON_SIZE - skillStoneTag->height());
    add(skillStoneTag);
}

// ---- Touches

void ItemCell::showSelectBorder() {
    // Cells can have different borders; the one shown elsewhere has to go before this cell's own
    // appears.
    if (shownBorder != selectBorder)
        hideSelectBorder();
    shownBorder = selectBorder;
    DisplayUtil::bringToFront(this, selectBorder);
}

void ItemCell::onClick() {
    showSelectBorder();
    // The timer of an earlier tap would hide the border too soon. With taps at 0 and 0.1 seconds
    // it goes at 0.3, not at 0.2.
    borderCall.stop();
    borderCall = Tween::call(BORDER_SECONDS, &hideSelectBorder);
    tapped();
}

void ItemCell::tapped() {
    // Kept for doubleClick(), which compares it with what the cell holds then.
    tappedItem_ = itemData;
    clickFun(*this);
}

void ItemCell::doubleClick() {
    ItemTipManager::hide();
    // Between the taps, the server may have changed what is here.
    if (itemData == tappedItem_ || isStill(tappedItem_))
        doubleClickFun(*this);
}

void ItemCell::onPress() {
    DragSource::onPress();
    pressedItem = itemData;
}

Ref<Picture> ItemCell::dragPicture() {
    return iconImage->picture();
}

void ItemCell::onDragBegin() {
    // An invalid item is grey already. onDrop() makes the same check, so that the end of a drag
    // does not take the grey from it.
    if (!isInvalid_)
        ColorStateFilters::setbwBitmap(iconImage);
    ItemTipManager::hide();
}

void ItemCell::onDragOver() {
    const Ref<ItemCell> target = underFinger<ItemCell>();
    // A cell without dropFun takes nothing, so it gets no border.
    if (target && target->dropFun)
        target->showSelectBorder();
    else
        hideSelectBorder();
}

void ItemCell::onDrop() {
    // Border and grey are undone first, whether or not the drop finds a target.
    hideSelectBorder();
    if (!isInvalid_)
        ColorStateFilters::setbwBitmap(iconImage, false);
    const Ref<ItemCell> target = underFinger<ItemCell>();
    if (target && isAsPressed())
        target->dropFun(*target, *this);
}

void ItemCell::hideLongPressTip() {
    // A long press may have opened either tip, depending on whether the cell held an item.
    ItemTipManager::hide();
    ToolTip::hide();
}
