/*
 * Offers the three stories as buttons and hands the number of the pressed one to `handler`. The
 * inherited exit button is taken away, and a press does not hide the bar.
 */
#include "game/features/blackhouse/BlackHouseBonusChoiceBar.h"

#include "core/res/ResourceStore.h"
#include "core/ui/core/Button.h"
#include "core/ui/core/StageLayers.h"

namespace {

constexpr int CHOICES = 3;

} // namespace

BlackHouseBonusChoiceBar::BlackHouseBonusChoiceBar() {
    exitBtn->removeFromParent();
    const auto row = make<Sprite>(); // laid out for the smallest window
    row->setX((StageLayers::WIN_WIDTH - StageLayers::WIN_WIDTH_MIN) / 2.0);
    add(row);
    for (int choice = 1; choice <= CHOICES; ++choice) {
        const std::string name = "BlackHouseSelectBonusArea_iNeed";
        const auto button = make<Button>("", "blackhouse_bonusup", "blackhouse_bonusdown");
        // The text keys run one ahead of the style names: choice 1 takes the text that ends in 2
        // and the style that ends in 1.
        button->setHtmlText(ResourceStore::getHtmlLang(name + std::to_string(choice + 1)));
        button->setStyleName(name + std::to_string(choice));
        button->glowOnPress = true;
        button->clickCallBack = {this, [this, choice] { handler(choice); }};
        row->add(button);
    }
}
