/*
 * Shows the window in which a fashion is mended: the list to choose from, the frame with the icon,
 * and three lines of text. It does not keep the fashions themselves: a choice goes out as an index
 * through onFashionChosen, and the owner answers with showWearDetails. The button goes out through
 * onAction.
 */
#include "game/features/fashion/FashionAddWearView.h"

#include "core/config/QualityColors.h"
#include "core/config/ResourcePaths.h"
#include "core/res/ResourceStore.h"
#include "core/ui/core/StageLayers.h"
#include "core/ui/core/WindowParts.h"
#include "core/ui/ddl/DropDownList.h"
#include "core/ui/img/LoadImage.h"
#include "core/ui/img/SkinBitmap.h"
#include "core/ui/txt/BaseTextField.h"
#include "game/config/PanelIds.h"

namespace {

constexpr double MIDDLE = StageLayers::WIN_WIDTH_MIN / 2.0;
constexpr double LINE = 40; // from the first line of the description to the second

} // namespace

FashionAddWearView::FashionAddWearView()
    : wear_(make<BaseTextField>()), what_(make<BaseTextField>()), amount_(make<BaseTextField>()) {
    panelId = PanelIds::FASHIONAGAIN;
    setTitle(ResourceStore::getLang("FashionAgainUI_title"));
    const auto background = make<LoadImage>();
    background->setStyleName("addMonster_bgImg");
    background->load(ResourcePaths::getFashionImg("bg"));
    add(background);
    itemFrame->setX(MIDDLE - itemFrame->width() / 2);
    add(itemFrame);
    add(itemIcon);

    wear_->setStyleName("FashionExchantUI_costText");
    wear_->setTextColor(QualityColors::ORANGE);
    what_->setStyleName("FashionAgainUI_desc1");
    amount_->setStyleName("FashionAgainUI_desc1");
    // Both lines of the description have the same style and so the same place; the second is moved
    // down by LINE.
    amount_->setY(amount_->y() + LINE);
    for (const Ref<BaseTextField>& text : {wear_, what_, amount_})
        add(text);

    // The lambdas read the callbacks when they run, so the owner can set them after this
    // constructor is done.
    addButton(*this, "addMonster_attackBtn", "FashionAgainUI_attackBtn", {this, [this] { onAction(); }});
    fashions->answerCallBack = {this, [this] { onFashionChosen(fashions->selectedIndex()); }};
    add(fashions);
}

void FashionAddWearView::setFashionLabels(const std::vector<std::string>& labels) {
    // The labels go in first, since reset has to act on the new list and not on the old one.
    fashions->setData(labels);
    fashions->reset();
}

void FashionAddWearView::showWearDetails(const std::string& wearValue, int amount, const std::string& fashionName,
                                         const std::string& text) {
    wear_->fitText(ResourceStore::getLang("FashionExchantUI_naijiu") + wearValue);
    // The width changes with the text, so the line is centred again each time: a text 100 px wide
    // starts 50 px left of MIDDLE.
    wear_->setX(MIDDLE - wear_->width() / 2);
    what_->fitText(ResourceStore::getLang("FashionAgainUI_desc1", {text, fashionName}));
    amount_->fitText(ResourceStore::getLang("FashionAgainUI_desc2", {amount}));
}

void FashionAddWearView::clearDetails() {
    // The icon goes along with the texts, or the picture of the last fashion would stay above
    // empty lines.
    itemIcon->destroy();
    for (const Ref<BaseTextField>& text : {wear_, what_, amount_})
        text->setText("");
}
