/*
 * Builds the shrine and shows its state: incense, blessings of the day, news, a log of results and
 * the gifts for three VIP grades. A tap on a burner goes through ask() to nextBlessing() and
 * blessing(), which work out the price in sticks and gold, and the accepted offer sends the
 * request. The answer arrives in showBlessResult(), which adds to the log and lets the won gifts
 * glow. The kind, 1 to 3, links all this: it is the burner's id and the index into TIMES.
 */
#include "game/features/bless/BlessSceneView.h"

#include "core/ani/Effect.h"
#include "core/config/QualityColors.h"
#include "core/config/ResourcePaths.h"
#include "core/config/SceneTypeIds.h"
#include "core/res/ResourceStore.h"
#include "core/res/SkinResources.h"
#include "core/ui/core/Button.h"
#include "core/ui/core/StageLayers.h"
#include "core/ui/core/ToolTip.h"
#include "core/ui/core/WindowParts.h"
#include "core/ui/img/SkinBitmap.h"
#include "core/ui/scroll/ScrollList.h"
#include "core/ui/tab/TabBar.h"
#include "core/ui/txt/BaseTextField.h"
#include "core/ui/txt/MoneyAmountText.h"
#include "core/ui/txt/ScrollTextArea.h"
#include "core/utils/Html.h"
#include "game/config/FunctionRightIds.h"
#include "game/features/bless/BlessController.h"
#include "game/features/bless/BlessMessages.h"
#include "game/features/chat/ChatConfig.h"
#include "game/features/chat/ChatController.h"
#include "game/features/player/PlayerPropertyController.h"
#include "game/features/settings/LocalSettingKeys.h"
#include "game/frame/ControllerRegistry.h"
#include "game/frame/FeatureGate.h"
#include "game/widgets/ItemTipManager.h"
#include "game/widgets/PriceQuestion.h"
#include "game/widgets/PrizeCells.h"
#include "runtime/base/Text.h"

#include <algorithm>

namespace {

// Kinds start at 1, so the first entry only fills place 0: kind 2 finds its 10 at TIMES[2].
constexpr int TIMES[] = {0, 1, 10, 30}; // how often each burner blesses
constexpr int GOLD = 10;                // in place of a stick
constexpr int CELLS = 20;
constexpr int CELL_GAP = 12;
constexpr int CELL_STEP = 100;
constexpr double CELL_TOP = 21;
constexpr Point GLOW{22, 22}; // in a cell
constexpr Point SMOKE{60, 50};
constexpr int EFFECT_TIMES = 3;

constexpr double CONTENT_WIDTH = 675;
constexpr double CONTENT_HEIGHT = 510;
constexpr double GAP = 3;
constexpr Point IN_LOG{17, 15};
constexpr Point IN_NOTICE{8, 5};
constexpr const char* BETWEEN_NOTICES = "         ";

} // namespace

BlessSceneView::BlessSceneView() {
    id = SceneTypeIds::BLESS;
    layerType = SceneTypeIds::MIDDLE;
    const auto cloth = make<SkinBitmap>("component_redbg", "bless_redbg");
    cloth->setWidth(StageLayers::WIN_WIDTH);
    frontLayer->add(cloth);
    content_->setPosition((StageLayers::WIN_WIDTH - CONTENT_WIDTH) / 2, StageLayers::WIN_HEIGHT - CONTENT_HEIGHT);
    frontLayer->add(content_);
    const auto title = make<SkinBitmap>("bless_title", "bless_logo"); // above the rest, on every screen
    // The style gives the title's place in a window of the smallest size. Taking off where the
    // content would start there turns it into a place within content_, and so the title moves
    // along with the content on larger screens.
    title->setPosition(title->position() - Point{(StageLayers::WIN_WIDTH_MIN - CONTENT_WIDTH) / 2,
                                                 StageLayers::WIN_HEIGHT_MIN - CONTENT_HEIGHT});
    content_->add(title);
    addState();
    addBurners();
    addGifts();
    // exitCallBack is set by BlessMapView only after this constructor, so the lambda looks it up
    // at the tap instead of copying it now.
    const Button& exit = addExitButton({this, [this] { exitCallBack(); }});
    addLog(exit.y() + exit.height() + GAP);
    selectVipTab();
}

void BlessSceneView::addLog(double top) {
    const Ref<Shape> ground = SkinResources::getRectShape("component_tip_tipbg", "bless_resultBg");
    ground->setPosition(StageLayers::WIN_WIDTH - GAP - ground->width(), top);
    frontLayer->add(ground);
    resultLog_ = make<ScrollTextArea>("", "bless_resultScroll", false, true, false, false);
    resultLog_->setPosition(ground->position() + IN_LOG);
    frontLayer->add(resultLog_);
    resultLog_->fitHtml(ResourceStore::getHtmlLang("bless_noResult"));
}

void BlessSceneView::addState() {
    const auto noticeGround = make<SkinBitmap>("bless_bg1", "bless_bg1");
    content_->add(noticeGround);
    content_->add(make<SkinBitmap>("bless_bg2", "bless_bg2"));
    notice_ = addText(*content_, "bless_notice");
    notice_->setPosition(noticeGround->position() + IN_NOTICE);
    notice_->linkTapped.add(
        {this, [](TextField&, const std::string& link) { controllers().chat().linkClickHandler(link); }});

    const auto icon = make<SkinBitmap>("main_coin_4", "bless_xiangIcon");
    content_->add(icon);
    incense_ = make<MoneyAmountText>();
    incense_->setCurrency(MoneyAmountText::FOYUAN_XIANG);
    incense_->setPosition(icon->x() + icon->width() + 2, icon->y());
    content_->add(incense_);
    times_ = addText(*content_, "bless_times");
    content_->add(make<StyledLabel>("bless_cost", "bless_cost_label"));
}

void BlessSceneView::addBurners() {
    for (int kind = 1; kind < int(std::size(TIMES)); ++kind) {
        const std::string skin = "bless_incense" + std::to_string(kind);
        const auto burner = make<Button>("", skin, skin);
        burner->setStyleName("blessUI_button_0" + std::to_string(kind));
        burner->id = uint32_t(kind);
        burner->glowOnPress = true;
        burner->clickCallBack = {this, &BlessSceneView::ask};
        content_->add(burner);
        burners_.push_back(burner);
    }
}

void BlessSceneView::addGifts() {
    content_->add(SkinResources::getRectShape("component_tip_tipbg", "bless_bonusbg"));
    addText(*content_, "bless_bonus_label", "bless_bonus");
    giftList_ = make<ScrollList>("bless_itemscroll", content_, true, true, true);
    for (Ref<PrizeCells>& row : giftRows_) {
        row = make<PrizeCells>(CELLS, CELLS, CELL_GAP);
        row->setY(CELL_TOP);
    }
    // showGifts() uses the list and the rows, so both have to exist before the tabs that call it.
    tabs_ = make<TabBar>();
    tabs_->setStyleName("bless_item");
    for (const char* tab : {"VIP0", "VIP4", "VIP6"})
        tabs_->addTextItem(tab, {this, &BlessSceneView::showGifts});
    content_->add(tabs_);
}

// ---- On and off the screen

void BlessSceneView::show() {
    loadBackground(ResourcePaths::BLESS_BG);
}

void BlessSceneView::clear() {
    // The gifts are kept, since BlessMapView does not ask for the lists again once it has them.
    log_.clear();
    resultLog_->fitHtml(ResourceStore::getHtmlLang("bless_noResult"));
    notice_->setText("");
    SceneBackground::clear();
}

void BlessSceneView::onClick() {
    SceneBackground::onClick();
    ToolTip::hide();
    ItemTipManager::hide();
}

// ---- The incense

void BlessSceneView::setIncense(int count) {
    incense_->flickerNum(count);
}

void BlessSceneView::setTimes(int times) {
    times_->fitHtml(ResourceStore::getHtmlLang("bless_times", {times}));
}

void BlessSceneView::applyRights() {
    for (const auto& [kind, right] :
         {std::pair{2, FunctionRightIds::BLESS_10TIMES}, std::pair{3, FunctionRightIds::BLESS_30TIMES}}) {
        // burners_ starts at 0 and kinds at 1, so kind 2 is burners_[1]. The first burner needs no
        // right and is not touched here.
        Button& burner = *burners_[size_t(kind - 1)];
        const bool isOpen = FeatureGate::isVisable(right);
        burner.setDisabled(!isOpen);
        burner.tipText = isOpen ? "" : ResourceStore::getLang("bless_Buttontip_" + std::to_string(kind));
    }
}

void BlessSceneView::ask(Button& burner) {
    // The Ref in the lambda keeps the burner alive for as long as the question may still need it.
    PriceQuestion::ask(burner, {this, [this, tapped = Ref(&burner)] { return nextBlessing(tapped); }});
}

// What one burner takes decides what the others cost, so all three wait for the server's answer.
Offer BlessSceneView::nextBlessing(const Ref<Button>& burner) {
    setIncense(controllers().bless().incenseCount()); // the player compares it with the question
    // With 10 sticks the second burner takes them all, and a tap on the first would then cost 10
    // gold instead of a stick; so no offer is made while one is under way.
    const auto burns = [this](const Ref<Button>& other) { return PriceQuestion::isUnderWay(blessing(other)); };
    return std::ranges::any_of(burners_, burns) ? Offer::none() : blessing(burner);
}

Offer BlessSceneView::blessing(const Ref<Button>& burner) {
    const int kind = int(burner->id), times = TIMES[kind], sticks = controllers().bless().incenseCount();
    const auto burn = [kind, burner] {
        Effect::play(*burner, ResourcePaths::BLESS_SMOKING, SMOKE, {}, EFFECT_TIMES);
        BlessMessages::CG_BLESS(kind);
    };
    // Sticks are used first and gold fills the gap. For kind 2, which blesses 10 times, no sticks
    // cost 10 × 10 = 100 gold, 4 sticks leave 6 × 10 = 60 gold, and 10 or more cost no gold, so
    // costsMoney is false. The subject holds the number of sticks, on which the price rests.
    return {.question = sticks <= 0 ? ResourceStore::getLang("bless_yuanbao_alert", {times * GOLD})
                        : sticks >= times
                            ? ResourceStore::getLang("bless_xiang_alert", {times})
                            : ResourceStore::getLang("bless_xiang_notenough", {times, (times - sticks) * GOLD}),
            .pay = {this, burn},
            .subject = {sticks},
            .costsMoney = sticks < times,
            .neverAskKey = LocalSettingKeys::BLESS_YB};
}

void BlessSceneView::showBlessResult(int kind, const std::vector<BlessBonusItemRecord>& items) {
    std::string won;
    for (const BlessBonusItemRecord& item : items)
        won += "<br>【" + Html::coloured(Html::plain(item.itemName), QualityColors::getColorByType(item.color)) +
               "】x" + std::to_string(item.count);
    // A kind outside 1 to 3 counts as 0 times, instead of reading beyond TIMES.
    const int times = kind > 0 && kind < int(std::size(TIMES)) ? TIMES[kind] : 0;
    log_.push_back(ResourceStore::getHtmlLang("bless_result", {times, won}));
    // Each call adds one entry, so taking off one is enough to keep the log within MAX_ROW.
    if (log_.size() > ChatConfig::MAX_ROW)
        log_.pop_front();
    resultLog_->fitHtml(join({log_.begin(), log_.end()}, ""));
    resultLog_->scrollToEnd();

    // Opens the tab for the player's level, so that the row that glows is the one on the screen.
    const size_t tab = selectVipTab();
    // Rows are made with CELLS cells, so gifts beyond the twentieth get no glow. Gift 2, counted
    // from 0, glows at 22 + 2 × 100 = 222.
    for (size_t i = 0; i < std::min(gifts_[tab].size(), size_t(CELLS)); ++i)
        if (std::ranges::find(items, gifts_[tab][i]->templateId, &BlessBonusItemRecord::itemTmplId) != items.end())
            Effect::play(*giftRows_[tab], ResourcePaths::BLESS_ITEM, GLOW + Point{double(CELL_STEP * i), 0}, {},
                         EFFECT_TIMES);
}

// ---- What there is to win

void BlessSceneView::setGifts(const BlessGifts& gifts) {
    gifts_ = gifts;
    for (size_t i = 0; i < gifts.size(); ++i)
        giftRows_[i]->setItems(gifts[i]);
}

size_t BlessSceneView::selectVipTab() {
    const int level = controllers().playerProps().playerPropMap[GamePropertyKeys::VIP_LEVEL].toInt();
    // Levels up to 3 give tab 0, 4 and 5 give tab 1, and 6 and above tab 2, the same order as in
    // gifts_ and giftRows_.
    const int tab = level < 4 ? 0 : level < 6 ? 1 : 2;
    tabs_->selectIndex(tab);
    return size_t(tab);
}

void BlessSceneView::showGifts() {
    // One list serves all tabs; rows taken out of it live on in giftRows_.
    giftList_->removeAll();
    giftList_->add(giftRows_[size_t(tabs_->selectedIndex())]);
    giftList_->reset();
}

void BlessSceneView::showNotice(const std::vector<std::string>& lines) {
    std::string html;
    // The lines become one long line, set apart by blanks, because the field shows a single line
    // of the width that its style gives.
    for (const std::string& line : lines)
        html += ChatConfig::formatLinkForClient(line) + BETWEEN_NOTICES;
    notice_->singleLineHtml(html, ResourceStore::getStyle("bless_notice").w);
}
