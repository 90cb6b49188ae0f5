#include "game/features/sixarts/SixArtsView.h"

#include "core/ani/Effect.h"
#include "core/config/QualityColors.h"
#include "core/config/ResourcePaths.h"
#include "core/res/ResourceStore.h"
#include "core/ui/core/ToolTip.h"
#include "core/ui/core/WindowParts.h"
#include "core/ui/img/SkinBitmap.h"
#include "core/ui/txt/NarrowText.h"
#include "core/ui/txt/ScrollTextArea.h"
#include "core/utils/Html.h"
#include "game/config/DailyCounterTypes.h"
#include "game/config/FunctionRightIds.h"
#include "game/config/GamePropertyKeys.h"
#include "game/config/PanelIds.h"
#include "game/data/ServerConstantTable.h"
#include "game/features/player/DailyCounterController.h"
#include "game/features/player/PlayerPropertyController.h"
#include "game/features/sixarts/SixArtsController.h"
#include "game/features/sixarts/SixArtsCultureReels.h"
#include "game/features/sixarts/SixArtsPropertyArea.h"
#include "game/features/sixarts/SixArtsPropertyItem.h"
#include "game/frame/ControllerRegistry.h"
#include "game/frame/FeatureGate.h"

#include <algorithm>

using Keys = GamePropertyKeys;

namespace {

constexpr int LEFT_WIDTH = 460;
constexpr int BUTTON_GAP = 70;
// Studying an art costs so much culture, below 50 percent and from there on.
constexpr int LESS50_CULTURE = 100, MORE50_CULTURE = 200;
constexpr int DEAR = 50;

// Culture and cultivation that a throw brings, by its successes.
constexpr int CULTURE_GAIN[] = {40, 40, 50, 60, 100, 140, 200};
constexpr int ASSIST_GAIN[] = {0, 0, 0, 0, 3, 6, 9};

constexpr Rect VESSEL = {113, 106, 213, 213};
constexpr Point GAS = {219, 400}; // in an empty vessel
constexpr double GAS_RISE = 190;  // from an empty vessel to a full one
constexpr Point BURST = {225, 200};

SixArtsController& game() {
    return controllers().sixarts();
}

int timesLeft(int counter) {
    return controllers().dailyCounter().times(counter);
}

int own(int property) {
    return controllers().playerProps().playerPropMap[property].toInt();
}

} // namespace

SixArtsView::SixArtsView() : reels_(make<SixArtsCultureReels>()), arts_(make<SixArtsPropertyArea>()) {
    panelId = PanelIds::SIXARTS;
    setTitle(ResourceStore::getLang("sixArtsPanel_title"));
    tips->fitText(ResourceStore::getLang("panel_liuyi"));
    for (const auto& [area, style] :
         {std::pair(left_, "sixArtsPanel_leftArea"), std::pair(right_, "sixArtsPanel_rightArea")}) {
        area->setPosition(ResourceStore::getStyle(style).place());
        addFrame(*area, "mybag_frame");
        add(area);
    }

    addText(*left_, "sixArtsPanel_cultureText", "sixArtsPanel_cultureText");
    reels_->setPosition(ResourceStore::getStyle("sixArtsPanel_diceItem").place());
    left_->add(reels_);
    result_ = addText(*left_, "sixArtsPanel_currentMem");
    culture_ = addText(*left_, "sixArtsPanel_currentCulture");
    assistPoints_ = addText(*left_, "sixArtsPanel_currentAssistRole");
    const auto reports = [this](Action action) {
        return Callback<void(Button&)>(this, [this, action] { buttonCallBack(action); });
    };
    gasButton_ = addButton(*left_, "sixArtsPanel_gasBtn", "sixArtsPanel_gasBtnOK", reports(CULTURE), ButtonLook::PLAIN);
    guardButton_ = addButton(*left_, "sixArtsPanel_guardGasBtn", "sixArtsPanel_guardGasBtn", reports(RECULTURE));
    guardButton_->tipShowCallBack = {this, &SixArtsView::showRecultureTip};
    guardButton_->tipHideCallBack = &ToolTip::hide;
    left_->add(make<SkinBitmap>("component_tip_line", "sixArtsPanel_line"));
    const auto remarks =
        make<ScrollTextArea>(ResourceStore::getHtmlLang("sixArtsPanel_remarks"), "sixArtsPanel_remarks");
    left_->add(remarks);

    addVessel(*right_);
    addText(*right_, "sixArtsPanel_sixArtsText", "sixArtsPanel_sixArtsText");
    arts_->selectCallBack = {this, &SixArtsView::updatePerfusion};
    arts_->buffCallBack = {this, [this](int index) { buffCallBack(index); }};
    right_->add(arts_);
    addButton(*right_, "sixArtsPanel_reposebtn", "", reports(REPOSE), {"sixArts_btn", "sixArts_btn"});
    const auto buffArea = make<Sprite>();
    buffArea->setPosition(ResourceStore::getStyle("sixArtsPanel_buffArea").place());
    buffArea->add(make<SkinBitmap>("sixArts_smallborder"));
    right_->add(buffArea);
    buff_ = addText(*buffArea, "sixArtsPanel_buffText");
    addText(*right_, "sixArtsPanel_inspire", "sixArtsPanel_inspire");
    const auto prices = addText(*right_, "sixArtsPanel_perfusionText");
    prices->fitHtml(ResourceStore::getHtmlLang("sixArtsPanel_perfusionText", {LESS50_CULTURE, MORE50_CULTURE}));
    narrow(*prices, "sixArtsPanel_perfusionText");
    perfusion_ =
        addButton(*right_, "sixArtsPanel_perfusion", "sixArtsPanel_perfusion", reports(PERFUSION), ButtonLook::PLAIN);
}

void SixArtsView::addVessel(Sprite& area) {
    const auto ground = make<Sprite>();
    ground->setPosition(5, 5);
    ground->add(make<SkinBitmap>("sixArts_fire"));
    const auto round = make<Shape>();
    round->drawing().fill(0).circle({VESSEL.x + VESSEL.width / 2, VESSEL.y + VESSEL.height / 2}, VESSEL.width / 2);
    ground->add(round);
    vessel_->setMask(round);
    ground->add(vessel_);
    ground->add(make<SkinBitmap>("sixArts_inspire", "sixArts_inspire"));
    area.add(ground);
}

// ---- What the window shows

void SixArtsView::updateValues(bool turns) {
    if (game().mode == SixArtsController::PENDING && turns)
        reels_->turnTo(game().dice, {this, &SixArtsView::refreshButtons});
    else if (game().mode != SixArtsController::UNKNOWN)
        reels_->setCultureState(game().dice);
    refreshButtons();
}

void SixArtsView::updateArts() {
    culture_->fitText(ResourceStore::getLang("sixArtsPanel_currentCulture", {game().culture}));
    narrow(*culture_, ResourceStore::getStyle("sixArtsPanel_currentCulture").w);
    refreshAssistPoints();
    if (gas_)
        gas_->setY(GAS.y - GAS_RISE * game().gas / SixArtsController::MAXGAS);
    arts_->updateValues(game().arts, controllers().playerProps().level());
    refreshButtons();
}

void SixArtsView::setGasMoving(bool moves) {
    if (gas_)
        std::exchange(gas_, nullptr)->destroy();
    if (moves)
        gas_ = Effect::play(*vessel_, ResourcePaths::SIXART_FIRE, GAS, {}, Effect::LOOP_INFINITER);
}

void SixArtsView::playBurst() {
    Effect::play(*arts_, ResourcePaths::SIXART_BOM, BURST);
}

void SixArtsView::refreshAssistPoints() {
    assistPoints_->fitText(ResourceStore::getLang("sixArtsPanel_currentAssistRole", {own(Keys::ROLEBASE_XIUWEI)}));
    narrow(*assistPoints_, ResourceStore::getStyle("sixArtsPanel_currentAssistRole").w);
}

void SixArtsView::updateBuff() {
    arts_->updateBuffs(game().buffs);
    const auto chosen = std::ranges::find(game().buffs, own(Keys::SIX_ART_BUFF_INDEX), &SixArtsValueRecord::index);
    const bool isChosen = chosen != game().buffs.end();
    arts_->showBuff(isChosen ? chosen->index : 0);
    if (!isChosen)
        return buff_->fitHtml(ResourceStore::getHtmlLang("sixArtsPanel_buffText"));
    const std::string index = std::to_string(chosen->index);
    buff_->fitHtml(Html::coloured(ResourceStore::getLang("sixArtsPanel_buff_" + index), QualityColors::PURPLE) +
                   "<br>" + ResourceStore::getLang("sixArtsPanel_bufftype_" + index) + " " +
                   std::to_string(chosen->value));
}

// ---- Practising

void SixArtsView::refreshButtons() {
    const bool isPending = game().mode == SixArtsController::PENDING;
    const bool isBusy = game().mode == SixArtsController::UNKNOWN || reels_->isTurning();
    gasButton_->setText(ResourceStore::getLang(isPending ? "sixArtsPanel_gasBtnOK" : "sixArtsPanel_gasBtn"));
    gasButton_->setDisabled(isBusy || (!isPending && timesLeft(DailyCounterTypes::SIXART_CULTURE) == 0));
    guardButton_->setDisabled(isBusy);
    guardButton_->setVisible(isPending);
    const double both = gasButton_->width() + (isPending ? BUTTON_GAP + guardButton_->width() : 0);
    gasButton_->setX((LEFT_WIDTH - both) / 2);
    guardButton_->setX(gasButton_->x() + gasButton_->width() + BUTTON_GAP);
    if (!reels_->isTurning())
        showResult();
    updatePerfusion();
}

void SixArtsView::showResult() {
    const int times = timesLeft(DailyCounterTypes::SIXART_CULTURE);
    if (game().mode == SixArtsController::PENDING) {
        const size_t successes = size_t(std::max(reels_->cultureState(), 0));
        const int points = FeatureGate::isVisable(FunctionRightIds::ASSISTROLE) ? ASSIST_GAIN[successes] : 0;
        result_->fitText(
            ResourceStore::getLang("sixArtsPanel_gasBtntip2", {successes, CULTURE_GAIN[successes], points}));
    } else {
        result_->fitText(times > 0 ? ResourceStore::getLang("sixArtsPanel_gasBtntip", {times})
                                   : ResourceStore::getLang("sixArtsPanel_gasBtntip1"));
    }
    narrow(*result_, LEFT_WIDTH - 20);
    centre(*result_, 0, LEFT_WIDTH);
}

void SixArtsView::showRecultureTip() {
    const int free = timesLeft(DailyCounterTypes::SIXART_FREE_RECULTURE);
    ToolTip::show(free > 0 ? ResourceStore::getLang("sixArtsPanel_guardBtntip", {free})
                           : ResourceStore::getLang("sixArtsPanel_guardBtnCosttip", {game().reculturePrice()}));
}

// ---- Studying

int SixArtsView::selectedArt() const {
    return arts_->selected() ? arts_->selected()->slotIndex() : 0;
}

std::string SixArtsView::selectedArtName() const {
    return arts_->selected() ? arts_->selected()->name() : "";
}

// The button asks for the culture that the chosen art costs. When none is chosen, the server may take the dearest one.
void SixArtsView::updatePerfusion() {
    const std::vector<int>& constants = ServerConstantTable::constantArr;
    const SixArtsPropertyItem* art = arts_->selected();
    int price = art && art->percentValue() >= DEAR ? MORE50_CULTURE : LESS50_CULTURE;
    if (arts_->needsHighCost() && constants.size() > Keys::SIX_ART_UPGRADE_HIGH_COST)
        price = std::max(price, constants[Keys::SIX_ART_UPGRADE_HIGH_COST]);
    perfusion_->setDisabled(game().culture < price);
}
