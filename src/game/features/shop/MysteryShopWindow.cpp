/*
 * Shows the six cards of the mystery shop, the countdown to the next goods and the list of what
 * others bought. A tap on a card goes to onCard, which turns the card first and reports a purchase
 * on a further tap. setRefreshTime starts the timer, whose ticks update the countdown, then call
 * endingCallBack around the due time and endedCallBack once it is clearly past. The window asks
 * the server for nothing itself; its owner does so through the callbacks, and must set them before
 * taps and ticks arrive.
 */
#include "game/features/shop/MysteryShopWindow.h"

#include "core/net/ServerClock.h"
#include "core/res/ResourceStore.h"
#include "core/res/SkinResources.h"
#include "core/ui/core/WindowParts.h"
#include "core/ui/img/SkinBitmap.h"
#include "core/ui/scroll/ScrollList.h"
#include "core/ui/txt/BaseTextField.h"
#include "core/utils/StringUtil.h"
#include "game/config/PanelIds.h"
#include "game/features/chat/ChatConfig.h"
#include "game/features/chat/ChatController.h"
#include "game/features/shop/MysteryShopGoodsCell.h"
#include "game/frame/ControllerRegistry.h"

#include <algorithm>

namespace {

constexpr double TICK = 200; // milliseconds, so that the countdown leaves out no second
constexpr int UNSURE = 2;    // seconds by which the server's clock may differ from what the client takes it for
constexpr int IN_ROW = 3;
constexpr Point FIRST_CARD{13, 61}, CARD_GAP{15, 11};
constexpr double RECORD_GAP = 2;

// A line that tells what somebody has bought. Names and items in it can be tapped.
class MysteryRecordRow : public BaseTextField {
public:
    explicit MysteryRecordRow(const std::string& line) {
        setStyleName("Record_text");
        linkTapped.add([](TextField&, const std::string& payload) { controllers().chat().linkClickHandler(payload); });
        fitHtml(ChatConfig::formatLinkForClient(line));
    }
};

} // namespace

MysteryShopWindow::MysteryShopWindow()
    : countdown_(BaseTextField::styled("MisteryShopUI_freshTime")),
      timer_(TICK, 0, {this, &MysteryShopWindow::tickCountdown}) {
    panelId = PanelIds::MISTERY_SHOP;
    tips->fitText(ResourceStore::getLang("panel_bag"));

    const Ref<Sprite> left = addArea("secritShop_leftBg", {"secritShot_left_upline", "secritShot_left_downline"});
    left->add(make<StyledLabel>("Mistery_goods_title", "secritShot_title"));
    for (int i = 0; i < MysteryShopRecord::CARDS; ++i) {
        const auto cell = make<MysteryShopGoodsCell>();
        // Column and row come from the remainder and the quotient by IN_ROW. Card 4 has 4 % 3 = 1
        // and 4 / 3 = 1, so it lies one step to the right of the first card and one step below it.
        cell->setPosition(FIRST_CARD.x + (cell->cardSize().x + CARD_GAP.x) * (i % IN_ROW),
                          FIRST_CARD.y + (cell->cardSize().y + CARD_GAP.y) * (i / IN_ROW));
        // The index is captured by value, because the loop variable is gone when the tap comes.
        cell->clickCallBack = {this, [this, i] { onCard(i); }};
        left->add(cell);
        cells_[size_t(i)] = cell;
    }
    freshButton_ = addButton(*left, "secritShot_vipBtn", "freshMistery", {this, [this](Button&) { freshCallBack(); }},
                             ButtonLook::PLAIN);
    left->add(make<StyledLabel>("freshLabel", "secritShop_freshLabel"));
    left->add(make<StyledLabel>("secritShop_nextfreshLabel", "secritShop_nextfreshLabel"));
    left->add(countdown_);

    const Ref<Sprite> right = addArea("secritShop_rightBg", {"secritShop_rightline", "secritShop_rightdownline"});
    right->add(make<StyledLabel>("MisteryShopUI_recordLabel", "MisteryShopUI_recordLabel"));
    records_ = make<ScrollList>("secritShop_recordScroll", right.get(), false, true, true);
    addButton(*right, "secritShop_returnBag", "secritShop_returnBag", {this, [this](Button&) { backCallBack(); }},
              ButtonLook::PLAIN);
}

MysteryShopWindow::~MysteryShopWindow() = default;

// Places a sprite where the style says, draws its background in the style's size and adds the
// dividing lines. The returned sprite is already part of the window; the caller adds its contents
// to it.
Ref<Sprite> MysteryShopWindow::addArea(const std::string& frame, const std::vector<std::string>& lines) {
    const auto area = make<Sprite>();
    const StyleRecord place = ResourceStore::getStyle(frame);
    area->setPosition(place.place());
    SkinResources::drawByScaleBitmap("component_bg_rect", area->drawing(), place.w, place.h);
    for (const std::string& line : lines)
        area->add(make<SkinBitmap>("component_bg_line", line));
    add(area);
    return area;
}

// ---- The cards

void MysteryShopWindow::setGoods(const std::vector<Ref<ShopGoodsRecord>>& goods) {
    // Runs over the cards and not over the goods: cards without goods are emptied, and goods
    // beyond the last card are ignored.
    for (size_t i = 0; i < cells_.size(); ++i)
        cells_[i]->setGoods(i < goods.size() ? goods[i] : nullptr);
}

void MysteryShopWindow::setGoodsState(const MysteryShopRecord& shop) {
    for (size_t i = 0; i < cells_.size(); ++i)
        cells_[i]->setBought(shop.isBought(int(i)));
}

void MysteryShopWindow::onCard(int card) {
    if (!cells_[size_t(card)]->hasGoods())
        return;
    // At most one card stays turned by taps. The exchange stores the new card and yields the
    // former one, which is -1 before the first tap and may be this very card on the second.
    if (const int former = std::exchange(current_, card); former >= 0 && former != card)
        cells_[size_t(former)]->setTurned(false);
    // A sold card never gets to the purchase: setBought has turned it back, and setTurned refuses
    // to turn it again.
    if (cells_[size_t(card)]->isTurned())
        buyCallBack(card);
    else
        cells_[size_t(card)]->setTurned(true);
}

// ---- The next goods

void MysteryShopWindow::setCanFresh(bool can) {
    freshButton_->setVisible(can);
}

void MysteryShopWindow::setRefreshTime(int time) {
    refreshTime_ = time;
    // A time that has already passed starts no timer. Otherwise an answer with an old time would
    // lead to endedCallBack and so to a new request at once.
    if (hasEnded())
        timer_.stop();
    else
        timer_.start();
    showTimeLeft();
}

// Needed when the window closes, or the ticks would go on to clear the cards and send a request
// with nobody looking. setRefreshTime starts the countdown again.
void MysteryShopWindow::stopCountdown() {
    timer_.stop();
}

bool MysteryShopWindow::hasEnded() const {
    return refreshTime_ <= ServerClock::getServerNowSec();
}

void MysteryShopWindow::showTimeLeft() {
    // Past the due time the display stays at zero while the timer still runs on for the seconds of
    // doubt.
    const int64_t left = std::max<int64_t>(refreshTime_ - ServerClock::getServerNowSec(), 0);
    countdown_->fitText(StringUtil::secondToString2(left * 1000.0));
}

void MysteryShopWindow::tickCountdown() {
    showTimeLeft();
    // Computed anew and not cut off at zero, since the steps below need the negative values. With
    // a due time of 1000, the ticks from 998 on call endingCallBack, and the first tick at 1002 or
    // later also calls endedCallBack.
    const int64_t left = refreshTime_ - ServerClock::getServerNowSec();
    if (left > UNSURE)
        return;
    // This comes again with each tick until new goods bring a later time, so the owner's handler
    // must bear being repeated.
    endingCallBack();
    if (left > -UNSURE)
        return;
    // Stopped before the call, so that the request goes out once and not with each further tick.
    timer_.stop();
    endedCallBack();
}

// ---- What others have bought

void MysteryShopWindow::setRecords(const std::vector<std::string>& lines) {
    records_->removeAll();
    double y = 0;
    for (const std::string& line : lines) {
        const auto row = make<MysteryRecordRow>(line);
        row->setY(y);
        records_->add(row);
        // Rows are stacked by their real heights, as these may differ. With heights of 20 and 40,
        // the second row starts at 22 and the third at 64.
        y += row->height() + RECORD_GAP;
    }
    records_->settle();
}
