/*
 * Draws one row of the list of bonus bags. The constructor builds and places what stays the same,
 * and setData fills in what depends on the record. Being selected and being held down each have a
 * highlight of their own, so that ending one does not put out the other.
 */
#include "game/features/kits/KitsTaskItem.h"

#include "core/config/QualityColors.h"
#include "core/res/ResourceStore.h"
#include "core/ui/img/SkinBitmap.h"
#include "core/ui/txt/BaseTextField.h"
#include "core/utils/Html.h"

namespace {

constexpr int WIDTH = 550;
constexpr int HEIGHT = 101;
// Greater than HEIGHT: the line is placed below the row's own 101, not inside it.
constexpr int LINE_BOTTOM = 105;
constexpr double HELD_ALPHA = 0.6;

struct Look {
    uint32_t colour;
    const char* text;
};
// In the order of KitsStatus from KITSING on, as setData finds the entry by subtraction. A new
// status needs its entry at the matching place.
constexpr Look LOOKS[] = {
    {QualityColors::RED, "kits_unComplete"}, {0x00FF00, "kits_complete"}, {0xFFFFFF, "kits_Geted"}};

} // namespace

KitsTaskItem::KitsTaskItem()
    : GridListItem(WIDTH, HEIGHT), selected_(make<SkinBitmap>("kits_selected")),
      held_(make<SkinBitmap>("kits_selected")), text_(BaseTextField::styled("KitsItem_desc")),
      completeIcon_(make<SkinBitmap>("kits_completeOK", "KitsItem_completeIcon")) {
    // Added before everything else, so that both highlights lie beneath the icon and the text.
    for (const Ref<SkinBitmap>& light : {selected_, held_}) {
        light->setWidth(WIDTH);
        light->setVisible(false);
        add(light);
    }
    held_->setAlpha(HELD_ALPHA);
    const Ref<SkinBitmap> icon = make<SkinBitmap>("kits_icon2");
    // Sits a little above the middle: an icon 51 high gets y = (102 - 51 - 9) / 2 = 21, where
    // exact centring would give 25.
    icon->setY((HEIGHT + 1 - icon->height() - 9) / 2);
    add(icon);
    add(text_);
    const Ref<SkinBitmap> line = make<SkinBitmap>("kits_line");
    line->setSize(WIDTH, 0.7);
    line->setY(LINE_BOTTOM - line->height());
    add(line);
    completeIcon_->setY((HEIGHT - completeIcon_->height()) / 2);
    add(completeIcon_);
}

void KitsTaskItem::setData(const Ref<DataGridRowBase>& data) {
    GridListItem::setData(data);
    const Ref<KitsRecord> kit = data.as<KitsRecord>();
    // Without a bonus bag the row keeps the text and mark it had.
    if (!kit)
        return;
    std::string text = kit->title + "<br/>" + kit->subTitle;
    // 0 means that no known status has come yet, and would give the index -1. A knownStatus of 2
    // gives LOOKS[1], the green text.
    if (kit->knownStatus) {
        const Look& look = LOOKS[kit->knownStatus - KitsStatus::KITSING];
        text = Html::coloured(text + ResourceStore::getLang(look.text), look.colour);
    }
    text_->fitHtml(text);
    // Only after fitHtml, because the height depends on the text just set.
    text_->setY((HEIGHT - text_->height()) / 2);
    completeIcon_->setVisible(kit->knownStatus == KitsStatus::GETEDAWARD);
}

void KitsTaskItem::setSelected(bool selected) {
    selected_->setVisible(selected);
}

void KitsTaskItem::showLongPressTip() {
    held_->setVisible(true);
}

void KitsTaskItem::hideLongPressTip() {
    held_->setVisible(false);
}
