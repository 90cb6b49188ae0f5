/*
 * Shows a general's pieces in a fixed set of rows, and the details of the chosen one. The first
 * tap on a row chooses it and fills the details; a further tap goes to upgradeCallBack, unless the
 * piece cannot be made better. All of this turns on selected_: clearSelectArm empties it together
 * with the details, showSelected draws them from its record, and updateState works out its badge
 * and the message. Name, icon and properties wait for the item's template, so they may appear
 * later than the price.
 */
#include "game/features/items/EquipUpgradeWindow.h"

#include "core/ani/Effect.h"
#include "core/config/FontSizes.h"
#include "core/config/QualityColors.h"
#include "core/config/ResourcePaths.h"
#include "core/res/LayoutKeys.h"
#include "core/res/ResourceStore.h"
#include "core/res/SkinResources.h"
#include "core/ui/core/WindowParts.h"
#include "core/ui/img/LoadImage.h"
#include "core/ui/img/SkinBitmap.h"
#include "core/ui/scroll/ScrollList.h"
#include "core/ui/tab/CheckBox.h"
#include "core/ui/txt/NarrowText.h"
#include "core/utils/Html.h"
#include "game/config/GamePropertyKeys.h"
#include "game/config/PanelIds.h"
#include "game/features/cooldowns/CdQueueBar.h"
#include "game/features/cooldowns/CdQueueItem.h"
#include "game/features/hud/MainHudView.h"
#include "game/features/items/EquipUpgradeListItem.h"
#include "game/features/items/ItemBagController.h"
#include "game/features/player/PlayerPropertyController.h"
#include "game/features/tutor/TutorTargets.h"
#include "game/frame/ControllerRegistry.h"
#include "game/frame/ViewManager.h"
#include "game/widgets/ItemTipView.h"
#include "runtime/base/Numbers.h"

using Keys = GamePropertyKeys;
using Row = EquipUpgradeListItem;

namespace {

constexpr double CELL = 88;

int number(const ItemInstanceRecord* item, int key) {
    return toInt(ItemInstanceRecord::getSpecProByKey(item, key));
}

} // namespace

EquipUpgradeWindow::EquipUpgradeWindow()
    : leftBg_(SkinResources::getRectShape("component_bg_rect", "upgrade_left_bg")),
      rightBg_(SkinResources::getRectShape("component_bg_rect", "upgrade_right_bg")),
      area_(make<SkinBitmap>("misson_bg", "upgrade_big_border")), icon_(make<LoadImage>()),
      grade_(addText(*this, "upgrade_cur_level")), name_(addText(*this, "upgrade_cur_name")),
      props_(addText(*this, "upgrade_cur_prop")), price_(addText(*this, "upgrade_coin")),
      petName_(addText(*this, "upgrade_pet_name")), error_(addText(*this, "upgrade_error_tip")),
      quickCd_(make<CheckBox>(ResourceStore::getLang("upgrade_checkbox"))),
      list_(make<ScrollList>("upgrade_arm_scroll", this)) {
    panelId = PanelIds::UPGRADE;
    icon_->setStyleName("upgrade_ingitem_border");
    const Ref<StyledLabel> caption = make<StyledLabel>("upgrade_cur_after", "upgrade_cur_after");
    caption->setOutlined(false); // on parchment
    centre(*caption, *area_);
    // The order is that of drawing, from back to front. Inserting from index 0 puts these beneath
    // the texts, which were added in the initialiser list.
    const Ref<DisplayObject> below[] = {leftBg_, rightBg_,
                                        area_,   make<SkinBitmap>("component_grid_bg88", "upgrade_ingitem_bg"),
                                        icon_,   make<SkinBitmap>("component_grid_border88", "upgrade_ingitem_border"),
                                        caption};
    for (int i = 0; i < int(std::size(below)); ++i)
        addAt(below[i], i);
    quickCd_->setStyleName("upgrade_checkbox");
    add(quickCd_);

    const StyleRecord cells = ResourceStore::getStyle("upgrade_arm_list");
    // At least 1, since a style without this number would otherwise lead to a division by zero
    // below.
    const int inRow = std::max(cells.number("row"), 1), space = cells.number(LayoutKeys::SPACE);
    for (int i = 0; i < MAXITEM; ++i) {
        const auto row = make<Row>();
        row->setPosition(cells.x + i % inRow * (cells.w + space), cells.y + i / inRow * (cells.h + space / 2.0));
        row->clickCallBack = {this, &EquipUpgradeWindow::selectArmHandle};
        list_->add(row);
        upgradeItems_.push_back(row);
    }
    list_->bringToFront();
    // Both targets are looked up when the guide asks for them. As the panel sorts the weapon to
    // the front, the first row is the weapon if the general wears one.
    TutorTargets::offer(TutorTargets::ENHANCE_ROW, {this, [this] { return upgradeItems_[0].get(); }});
    TutorTargets::offer(TutorTargets::ENHANCE_CLOSE, {this, [this] { return closeBtn.get(); }});
}

// ---- The pieces

void EquipUpgradeWindow::setEquipList(const std::vector<Ref<ItemInstanceRecord>>& items, const std::string& petName) {
    // Has to come before the rows are filled, or the chosen row would stay chosen while holding a
    // different piece.
    clearSelectArm();
    // The rows are reused: those beyond the end of the list get nullptr and hide, and items beyond
    // the last row are not shown.
    for (size_t i = 0; i < upgradeItems_.size(); ++i)
        upgradeItems_[i]->setData(i < items.size() ? items[i] : nullptr);
    list_->reset();
    petName_->fitText(petName.empty() ? "" : ResourceStore::getLang("upgrade_petname", {petName}));
    centre(*petName_, *rightBg_);
}

// Finds the row by slot and owner, because an update brings a new record for the same piece. The
// result is true just when that row is the chosen one; false can also mean that the piece was
// found but is not chosen.
bool EquipUpgradeWindow::replaceItem(const Ref<ItemInstanceRecord>& item) {
    for (const Ref<Row>& row : upgradeItems_)
        if (row->data() && row->data()->index == item->index &&
            Long64::compare(row->data()->ownerPetId, item->ownerPetId)) {
            // The record goes in first, since showSelected reads it back from the row.
            row->setData(item);
            if (row == selected_)
                showSelected();
            return row == selected_;
        }
    return false;
}

void EquipUpgradeWindow::clearSelectArm() {
    // The badge has to be taken off while selected_ still points to the row.
    if (selected_)
        selected_->setState(Row::INIT);
    selected_ = nullptr;
    for (const Ref<BaseTextField>& text : {grade_, name_, props_, price_})
        text->setText("");
    say(ResourceStore::hasLang("upgrade_choose") ? ResourceStore::getLang("upgrade_choose") : ""); // not in all packs
    icon_->destroy();
    // The member is emptied before destroy runs, so nothing called from there finds the old
    // effect, and the next upgrade can start a new one.
    if (effect_)
        std::exchange(effect_, nullptr)->destroy();
}

void EquipUpgradeWindow::selectArmHandle(Row& row) {
    if (!row.data())
        return;
    if (&row == selected_.get()) {
        // A piece that has to wait passes too: upgradeArmHandler then asks about ending the wait
        // in place of paying for a level.
        if (row.state() != Row::DISABLE)
            upgradeCallBack(row.data());
        return;
    }
    // Resets the row chosen before, and its effect, while selected_ still names it.
    clearSelectArm();
    selected_ = &row;
    showSelected();
    selectCallBack();
}

// ---- The chosen one

void EquipUpgradeWindow::showSelected() {
    const ItemInstanceRecord* item = selected_->data();
    updateState();
    price_->fitText(ResourceStore::getLang("upgrade_price", {number(item, Keys::UPGRADE_PRICE)}));
    narrow(*price_, ResourceStore::getStyle("upgrade_coin").w);
    controllers().item().getItemTemplate(item->templateId, {this, &EquipUpgradeWindow::updateSelectInfo});
}

void EquipUpgradeWindow::updateSelectInfo(const Ref<ItemTemplateRecord>& kind) {
    // Another piece may have been chosen, or none, since the template was asked for. If the new
    // piece has the same template, the answer serves it as well, as the grade and properties come
    // from the current record.
    const Ref<ItemInstanceRecord> item = selected_ ? selected_->data() : nullptr;
    if (!item || item->templateId != kind->templateId)
        return;
    grade_->fitText(Row::gradeText(item));
    centre(*grade_, *area_);
    name_->singleLineHtml(Html::coloured(Html::plain(kind->name), QualityColors::getColorByType(kind->color),
                                         FontSizes::FONT_SIZE_SMALLL),
                          area_->width());
    centre(*name_, *area_);
    props_->fitHtml(ItemTipView::getPropertyText(item->baseProps));
    icon_->load(ResourcePaths::getItemIcon(kind->icon), {this, &EquipUpgradeWindow::fitIcon});
}

// Runs as the callback of the load. An inset of 2 on each side leaves 88 - 4 = 84 for the picture.
void EquipUpgradeWindow::fitIcon() { // into its frame
    const Point place = ResourceStore::getStyle("upgrade_ingitem_border").place();
    icon_->setPosition(place + Point{2, 2});
    icon_->setSize(CELL - 4, CELL - 4);
}

void EquipUpgradeWindow::updateState() {
    // The timer and property changes call this whether or not a piece is chosen.
    if (!selected_)
        return;
    const ItemInstanceRecord* item = selected_->data();
    const PlayerPropertyController& player = controllers().playerProps();
    const CdQueueItem* queue = views().mainHud().cdBar().soonestEquipItem();
    const auto show = [this](Row::State state, const std::string& text) {
        selected_->setState(state);
        say(text, state == Row::DISABLE ? QualityColors::RED : QualityColors::WHITE);
    };
    // The order matters: a wait is reported after level and coins have passed, so the player is
    // not offered to pay for ending it when the piece could not be improved anyway. A piece must
    // be below the player's level: at player level 20, one of level 19 can go up and one of 20
    // cannot. Coins that exactly match the price are enough.
    if (number(item, Keys::ENHANCE_LEVEL) >= player.level())
        show(Row::DISABLE, ResourceStore::getLang("upgrade_err_level"));
    else if (number(item, Keys::UPGRADE_PRICE) > player.coin())
        show(Row::DISABLE, ResourceStore::getLang("upgrade_err_coin"));
    else if (queue)
        show(Row::CD, ResourceStore::getLang("upgrade_cd_timer", {queue->timeLeftText()}));
    else
        show(Row::OK, ResourceStore::getLang("upgrade_can_levup"));
}

// Centring comes last because it depends on the width that the text has after fitting and
// narrowing.
void EquipUpgradeWindow::say(const std::string& text, uint32_t colour) {
    error_->setTextColor(colour);
    error_->fitText(text);
    narrow(*error_, ResourceStore::getStyle("upgrade_error_tip").w);
    centre(*error_, *leftBg_);
}

void EquipUpgradeWindow::playUpgradeEffect() {
    // Levels can follow each other faster than the effect plays; one that is still held is left to
    // run and no second is laid over it.
    if (effect_)
        return;
    const Point middle = icon_->position() + Point{CELL / 2, CELL / 2};
    effect_ = Effect::play(*this, ResourcePaths::UPGRADE, middle, {this, &EquipUpgradeWindow::onEffectEnd});
}

// ---- Paying in place of waiting

void EquipUpgradeWindow::setQuickCdVisible(bool visible) {
    quickCd_->setVisible(visible);
}

// A hidden box counts as not ticked, even if it was ticked before it was hidden, so a player
// without that function cannot send the quick choice.
bool EquipUpgradeWindow::quickCdSelected() const {
    return quickCd_->visible() && quickCd_->selected();
}
