/*
 * Builds the window of the hunt and hands new data to its parts. A hunt record goes to the map,
 * the token board and the price; the player's properties go to the soul counters and to the lock
 * right of the map. The map uses that right only when it gets a record, so updateProps has to run
 * before setHuntInfo for a new VIP level to show in the locks. applyAllRights settles which
 * buttons there are and spreads them below the map.
 */
#include "game/features/eudemon/hunt/EudemonHuntView.h"

#include "core/res/ResourceStore.h"
#include "core/ui/core/TipArea.h"
#include "core/ui/core/WindowParts.h"
#include "core/ui/txt/BaseTextField.h"
#include "core/ui/txt/MoneyAmountText.h"
#include "game/config/FunctionRightIds.h"
#include "game/config/GamePropertyKeys.h"
#include "game/config/PanelIds.h"
#include "game/data/PropertyMap.h"
#include "game/features/eudemon/EudemonHuntRecord.h"
#include "game/frame/FeatureGate.h"
#include "game/widgets/FlyingPicture.h"

using Keys = GamePropertyKeys;

namespace {

constexpr Rect LEFT{15, 60, 464, 572};
constexpr Rect RIGHT{486, 60, 464, 572};
constexpr int SOUL_GAP = 150; // px between two icons
constexpr double FLIGHT = 0.5;

} // namespace

EudemonHuntView::EudemonHuntView() : WindowPanel("component_bg_panelBg2"), price_(make<MoneyAmountText>()) {
    panelId = PanelIds::EUDEMON;
    addScaledBg("component_bg_rect", LEFT);
    addScaledBg("component_bg_rect", RIGHT);
    addSouls();
    add(fragments);
    map->setPosition(ResourceStore::getStyle("eudemon_rightGridLayout").place());
    add(map);
    addText(*this, "EudemonPanel_explain", "EudemonPanel_explain");
    addText(*this, "EudemonPanel_lockPrompt", "EudemonPanel_lockPrompt");
    add(make<StyledLabel>("EudemonPanel_payLabel", "EudemonPanel_payLabel"));
    price_->setStyleName("EudemonPanel_payYuanBao");
    price_->setIcon(MoneyAmountText::CION);
    add(price_);
    const auto button = [this](const std::string& name, const ButtonLook& look,
                               const Callback<void()> EudemonHuntView::*tapped) {
        // The callback is looked up through the member pointer at the tap. Here in the constructor
        // the callbacks are still empty, so a copy taken now would leave the button without
        // effect.
        return addButton(*this, name, name, {this, [this, tapped](Button&) { (this->*tapped)(); }}, look);
    };
    huntButton_ = button("EudemonPanel_youliBtn", ButtonLook::MAIN, &EudemonHuntView::huntCallBack);
    quickButton_ = button("EudemonPanel_jisuYouLiBtn", ButtonLook::PLAIN, &EudemonHuntView::quickCallBack);
    batchButton_ = button("EudemonPanel_batchYouLiBtn", ButtonLook::PLAIN, &EudemonHuntView::batchCallBack);
}

void EudemonHuntView::addSouls() {
    const auto label = make<StyledLabel>("EudemonPanel_haveHun", "EudemonPanel_haveHunLabel");
    add(label);
    // The first icon starts where the label ends, and each further one SOUL_GAP px after the end
    // of the icon before it.
    double x = label->x() + label->width();
    for (size_t i = 0; i < souls_.size(); ++i) {
        const std::string soul = std::array{"jing", "qi", "shen"}[i];
        const auto icon = make<SkinBitmap>("eudemon_" + soul + "Icon");
        icon->setPosition(x, label->y() + (label->height() - icon->height()) / 2);
        x += icon->width() + SOUL_GAP;
        souls_[i] = make<BaseTextField>();
        souls_[i]->setStyleName("EudemonPanel_" + soul + "HunNumTxt");
        // Icon and number lie in one area, so that a single tip serves both.
        const auto counter = make<TipArea>();
        counter->add(icon);
        counter->add(souls_[i]);
        counter->tip = ResourceStore::getHtmlLang("Eudemon_" + soul + "HunTips");
        add(counter);
    }
}

void EudemonHuntView::setHuntInfo(const EudemonHuntRecord& hunt) {
    // The map comes first, because the price below is read from its current cell.
    map->setHuntInfo(hunt);
    fragments->setBagCounts(hunt.counts);
    price_->showText(std::to_string(EudemonHuntMap::priceOf(map->cell(map->curIndex())))); // to the last coin
}

void EudemonHuntView::updateProps(const PropertyMap& player) {
    // The order has to match jing, qi and shen, in which addSouls has filled souls_.
    const int keys[] = {Keys::EUDEMON_GREEN_SPRIT, Keys::EUDEMON_BLUD_SPRIT, Keys::EUDEMON_PURPLE_SPRIT};
    for (size_t i = 0; i < souls_.size(); ++i)
        souls_[i]->fitText(player[keys[i]].toText());
    map->setLockRight(player[Keys::VIP_LEVEL].toInt());
}

void EudemonHuntView::applyAllRights() {
    FeatureGate::setAddChild(FunctionRightIds::EUDEMON_FAST_HUNT, quickButton_, this);
    std::vector<Ref<Button>> buttons = {huntButton_, batchButton_};
    // Whether the button has a parent now tells if the player has the right. It then takes the
    // place between the other two.
    if (quickButton_->parent())
        buttons.insert(buttons.begin() + 1, quickButton_);
    // Each button stands in the middle of an equal slot. Three buttons get 464 / 3 = 154 px each,
    // two get 232. With two, a second button 100 px wide stands at 486 + 232 + 66 = 784.
    const int slot = int(RIGHT.width) / int(buttons.size());
    for (size_t i = 0; i < buttons.size(); ++i)
        buttons[i]->setX(RIGHT.x + double(i) * slot + (slot - buttons[i]->width()) / 2);
}

// Only the picture moves and the map's cell gets its colour; the count on the left is up to the
// caller.
void EudemonHuntView::flyFragment(int cell, double delay, const Callback<void()>& arrived) {
    map->cell(cell).setInColour(true); // the player has met this eudemon now
    FlyingPicture::flyInto(map->cell(cell), fragments->cell(cell), FLIGHT, delay, arrived);
}
