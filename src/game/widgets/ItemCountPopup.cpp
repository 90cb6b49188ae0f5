/*
 * Lets the player pick how many lots of itemsEach are used up. Typed digits, the two step buttons
 * and leaving the field all run through step(), which clamps the number, writes it back and
 * redraws the tip; the field's text is the only place where the number is kept. Confirming looks
 * the slot up again, hands slot and count to the subclass if the item is still there, and hides
 * the popup either way.
 */
#include "game/widgets/ItemCountPopup.h"

#include "core/res/ResourceStore.h"
#include "core/ui/core/StageLayers.h"
#include "core/ui/core/WindowParts.h"
#include "core/ui/img/SkinBitmap.h"
#include "core/ui/txt/NarrowText.h"
#include "game/features/items/BagPackIds.h"
#include "game/features/items/ItemBagController.h"
#include "game/frame/ControllerRegistry.h"
#include "runtime/base/Numbers.h"

#include <algorithm>

namespace {

constexpr double WIDTH = 960;
constexpr double TIP_WIDTH = 820; // as far as the button that closes the popup
constexpr int MOST_DIGITS = 3;

// Weak, so that this does not keep a closed popup alive.
Weak<ItemCountPopup> shown;

ItemBagController& items() {
    return controllers().item();
}

} // namespace

ItemCountPopup::ItemCountPopup(const Ref<ItemInstanceRecord>& item, const std::string& styles,
                               const std::string& confirmKey, int each)
    : name(styles), itemsEach(each), content(make<Sprite>()), item_(item),
      tip_(BaseTextField::styled(name + "_tipText")), times_(make<BaseTextField>(true)) {
    content->setX((StageLayers::WIN_WIDTH - WIDTH) / 2);
    // Goes in at the index of the close button, which thus stays above the content.
    addAt(content, indexOf(exitBtn));

    content->add(make<SkinBitmap>("component_bg_numBg", name + "_txtbg"));
    times_->setStyleName(name + "_timestxt");
    times_->setEditable(true);
    times_->setMaxChars(MOST_DIGITS);
    times_->setRestrict("0-9");
    times_->setClearOnFocus(true);
    times_->placeholderText = "1";
    times_->setText("1");
    times_->changeCallBack = {this, &ItemCountPopup::onTyped};
    times_->focusOutCallBack = {this, [this](BaseTextField&) { step(0); }};
    content->add(times_);

    constexpr ButtonLook MINUS{"component_tree_MinusButton_light", "component_tree_MinusButton_light"};
    constexpr ButtonLook PLUS{"component_tree_PlusButton_light", "component_tree_PlusButton_light"};
    addButton(*content, name + "_littleBtn", "", {this, [this] { step(-1); }}, MINUS);
    addButton(*content, name + "_addBtn", "", {this, [this] { step(1); }}, PLUS);
    addButton(*content, name + "_mixSureBtn", confirmKey, {this, &ItemCountPopup::onConfirm});
    addButton(*content, name + "_mixCancelBtn", "GemStoneMerge_cancelBtn", {this, &ItemCountPopup::hide},
              ButtonLook::NO);
}

void ItemCountPopup::show() {
    if (const Ref<ItemCountPopup> former = shown.get())
        former->hide();
    shown = this;
    // Here rather than in the constructor, where the subclass that supplies tipText() does not
    // exist yet.
    updateTip();
    PromptPopup::show();
}

void ItemCountPopup::updateTip() {
    tip_->singleLineHtml(tipText());
    narrow(*tip_, TIP_WIDTH);
    addLine(tip_);
}

void ItemCountPopup::addLine(const Ref<BaseTextField>& text) {
    text->setX((WIDTH - text->width()) / 2);
    content->add(text);
}

// ---- The number

int ItemCountPopup::limit() const {
    // Whole lots only: 17 items at 5 each give 3. At least 1, since std::clamp needs an upper
    // bound that is not below the lower one.
    return std::max(items().getItemCount(item_->templateId) / itemsEach, 1);
}

int ItemCountPopup::count() const {
    return std::clamp(toInt(times_->text()), 1, limit());
}

void ItemCountPopup::step(int by) {
    // With a limit of 3, a typed 500 counts as 3, so step(0) writes 3 and step(-1) writes 2.
    times_->setText(std::to_string(std::clamp(count() + by, 1, limit())));
    updateTip();
}

void ItemCountPopup::onTyped(BaseTextField& field) {
    // An emptied field stays empty until it loses focus, when step(0) fills in a number.
    if (!field.text().empty()) // he is about to type another one
        step(0);
}

// What he has seen may have been sold or moved by now; then nothing happens to what lies there instead.
void ItemCountPopup::onConfirm() {
    const Ref<ItemInstanceRecord> held = items().getItem(BagPackIds::PRIM, item_->index);
    if (ItemInstanceRecord::isSame(held, item_))
        confirm(item_->index, count());
    hide();
}
