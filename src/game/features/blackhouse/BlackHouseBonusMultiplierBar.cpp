/*
 * Offers the reward behind three buttons, each of which brings its number to `choose`. Once goes
 * straight on to `take`; two or three times first pass through a price question, whose offer
 * `moreChests` makes. Both ways end in `take`, which reports the number through `callBack` and
 * hides the bar.
 */
#include "game/features/blackhouse/BlackHouseBonusMultiplierBar.h"

#include "core/res/ResourceStore.h"
#include "core/ui/core/Button.h"
#include "core/ui/core/StageLayers.h"
#include "core/ui/img/SkinBitmap.h"
#include "core/ui/txt/BaseTextField.h"
#include "game/config/FunctionRightIds.h"
#include "game/features/blackhouse/BlackHouseMultiplierButton.h"
#include "game/frame/FeatureGate.h"

namespace {

constexpr int MOST = 3;
constexpr double ABOVE_EDGE = 5;

} // namespace

BlackHouseBonusMultiplierBar::BlackHouseBonusMultiplierBar()
    : result_(BaseTextField::styled("blackhousevipbonus_bottomText")) {
    exitBtn->removeFromParent();
    const auto row = make<Sprite>(); // laid out for the smallest window
    row->setX((StageLayers::WIN_WIDTH - StageLayers::WIN_WIDTH_MIN) / 2.0);
    add(row);
    for (int times = 1; times <= MOST; ++times) {
        const auto& button = buttons_.emplace_back(make<BlackHouseMultiplierButton>(times));
        button->handler = {this, &BlackHouseBonusMultiplierBar::choose};
        row->add(button);
    }
    add(result_);
}

void BlackHouseBonusMultiplierBar::show() {
    PromptPopup::show();
    // The buttons were stored in the order of their numbers, so index 1 is the double and index 2
    // the triple reward. The gates are asked again at every show.
    FeatureGate::setVisable(FunctionRightIds::BLACK_HOUSE_DOUBLE_BONUS, *buttons_[1]);
    FeatureGate::setVisable(FunctionRightIds::BLACK_HOUSE_TRIPLE_BONUS, *buttons_[2]);
}

void BlackHouseBonusMultiplierBar::setResultText(const std::string& html) {
    result_->fitHtml("<p align=\"center\">" + html + "</p>");
    // The place depends on the size of the text, so the text has to be fitted first.
    result_->setPosition((bgImage->width() - result_->width()) / 2, bgImage->height() - result_->height() - ABOVE_EDGE);
}

void BlackHouseBonusMultiplierBar::choose(int times) {
    if (times == 1)
        return take(times);
    PriceQuestion::ask(*this, {this, [this, times] { return moreChests(times); }});
}

Offer BlackHouseBonusMultiplierBar::moreChests(int times) {
    // The offer is made through a callback, and by then the bar may have been taken away. Without
    // a parent there is nothing left to pay for.
    if (!parent())
        return Offer::none();
    return {.question = ResourceStore::getLang("blackhouseresult_vip" + std::to_string(times) + "Confirm"),
            .pay = {this, [this, times] { take(times); }}};
}

void BlackHouseBonusMultiplierBar::take(int times) {
    callBack(times);
    hide();
}
