/*
 * Draws one boat of the convoy with its picture, owner and attack button, and explains it in a
 * tip. setData() can be called again for the same item and brings the button and glow up to date.
 * The glow has several sources, namely the enemy mark, ownership and the tip, so each change ends
 * in showGlow(), which works the colour out anew. The tip is shared by all boats: explained names
 * its present holder, and the holder checks each frame whether the tip is still there.
 */
#include "game/features/convoy/ConvoyBoatItem.h"

#include "core/config/QualityColors.h"
#include "core/config/ResourcePaths.h"
#include "core/mvc/NotificationBus.h"
#include "core/net/ServerClock.h"
#include "core/res/ResourceStore.h"
#include "core/ui/core/Button.h"
#include "core/ui/core/FloatingNotice.h"
#include "core/ui/core/ToolTip.h"
#include "core/ui/img/LoadImage.h"
#include "core/ui/img/SkinBitmap.h"
#include "core/ui/txt/BaseTextField.h"
#include "core/utils/ColorStateFilters.h"
#include "core/utils/Html.h"
#include "game/features/player/PlayerPropertyController.h"
#include "game/frame/ControllerRegistry.h"

#include <cmath>

namespace {

constexpr Point PICTURE_PLACE{10, 10};
constexpr double MOST_NAME_WIDTH = 126;
// The picture's y runs from 8 to 12.
constexpr double SWELL = 2;  // px, up and down
// One full swing takes 2 * pi * 520, about 3270 ms.
constexpr double WAVE = 520; // ms for a radian

// A weak reference, so the tip does not keep a removed boat alive.
Weak<ConvoyBoatItem> explained; // the boat whose tip shows

const PlayerBriefData& player() {
    return controllers().playerProps().playerBrief;
}

// Text files that come from elsewhere have no word of their own for it.
std::string noGuild() {
    constexpr const char* KEY = "convoyboattip_noGang";
    return ResourceStore::hasLang(KEY) ? ResourceStore::getLang(KEY) : "无";
}

} // namespace

ConvoyBoatItem::ConvoyBoatItem()
    : picture_(make<LoadImage>()), enemyMark_(make<SkinBitmap>("convoy_enemies")),
      attackButton_(make<Button>(ResourceStore::getLang("convoy_attackBtn"), ButtonLook::NO)),
      level_(make<BaseTextField>()), owner_(make<BaseTextField>()) {
    add(make<SkinBitmap>("convoy_item"));
    attackButton_->setStyleName("convoy_attackBtn");
    attackButton_->clickCallBack = {this, &ConvoyBoatItem::attack};
    add(attackButton_);
    level_->setStyleName("convoy_item_level");
    add(level_);
    owner_->setStyleName("convoy_item_userName");
    add(owner_);
    picture_->setPosition(PICTURE_PLACE);
    add(picture_);
    enemyMark_->setVisible(false);
    add(enemyMark_);
}

ConvoyBoatItem::~ConvoyBoatItem() = default;

void ConvoyBoatItem::setData(const ConvoyBoatRecord& boat, const ConvoyBoatTemplateRecord* grade) {
    data_ = boat;
    // Without a grade the former picture and grade name stay.
    if (grade) {
        gradeName_ = Html::coloured(Html::plain(grade->name), QualityColors::getColorByType(grade->color));
        picture_->load(ResourcePaths::getTextIcon(grade->icon, "convoy"), {this, [this] {
                                                                               // The mark is centred by the picture's width, so it
                                                                               // waits for the picture to be loaded.
                                                                               isLoaded_ = true;
                                                                               markEnemy();
                                                                           }});
    }
    level_->fitText("LV" + std::to_string(boat.ownerLevel));
    owner_->fitText(boat.ownerName, MOST_NAME_WIDTH);
    // The grey button still takes taps, and says why the boat cannot be attacked.
    ColorStateFilters::setColorState(attackButton_,
                                     canAttack() ? ColorStateFilters::DEFAULT : ColorStateFilters::DISABLE);
    showGlow(explained == this);
}

bool ConvoyBoatItem::isOwn() const {
    return Long64::compare(data_.ownerId, player().roleId);
}

// For the player's own boat the button stays lit; ConvoyMapView refuses the attack.
bool ConvoyBoatItem::canAttack() const {
    return isOwn() || data_.interceptCount < MOST_INTERCEPTS;
}

void ConvoyBoatItem::attack() {
    if (canAttack())
        attackCallBack(data_);
    else
        FloatingNotice::showFailTip(ResourceStore::getLang("convoy_cannotIntercept", {Html::plain(data_.ownerName)}));
}

void ConvoyBoatItem::rock(int now) {
    // The owner's id shifts the phase, so that boats of different owners need not rock in step.
    // With now = 0 and a remainder of 2, y = 10 + 2 * sin(2), about 11.8.
    picture_->setY(PICTURE_PLACE.y + SWELL * std::sin(now / WAVE + double(data_.ownerId.bits % 7)));
}

// ---- Enemies

void ConvoyBoatItem::setEnemy(bool isEnemy) {
    isEnemy_ = isEnemy;
    markEnemy();
}

void ConvoyBoatItem::showEnemyMark() {
    wantsMark_ = true;
    markEnemy();
}

void ConvoyBoatItem::markEnemy() {
    // The three conditions may come true in any order, and each change calls this method. The
    // visibility has to be set before showGlow(), which reads it to choose red or green.
    enemyMark_->setVisible(isLoaded_ && wantsMark_ && isEnemy_);
    enemyMark_->setPosition(PICTURE_PLACE.x + (picture_->width() - enemyMark_->width()) / 2, 0);
    showGlow(explained == this);
}

void ConvoyBoatItem::showGlow(bool isExplained) {
    const bool isMarked = enemyMark_->visible();
    ColorStateFilters::setGlow(picture_, isMarked || isOwn() || isExplained,
                               isMarked ? QualityColors::RED : QualityColors::GREEN);
}

// ---- The tip

int ConvoyBoatItem::interceptShare(int amount, int ownerLevel, int playerLevel) {
    // The share is a fifth, less 2.5% of it for each level that the player is above the owner. For
    // an amount of 1000, owner level 30 and player level 40 it is 200 * (1 - 0.25) = 150. From 40
    // levels on nothing is left, and a stronger owner leaves the full fifth. Fractions are
    // dropped.
    const double weaker = std::max(playerLevel - ownerLevel, 0) * 0.025;
    return std::max(int(amount / 5.0 * (1 - weaker)), 0);
}

std::string ConvoyBoatItem::tip() const {
    std::string text;
    // more is added as it is, for text that is HTML already, such as gradeName_; the names of
    // players and guilds go through Html::plain() first.
    const auto line = [&text](const char* key, const Value::List& args = {}, const std::string& more = "") {
        text += ResourceStore::getHtmlLang(key, args) + more + "<br>";
    };
    line("convoyboattip_name", {data_.ownerLevel, Html::plain(data_.ownerName)});
    line("convoyboattip_boatname", {}, gradeName_);
    line("convoyboattip_gang", {data_.guildName.empty() ? noGuild() : Html::plain(data_.guildName)});
    if (data_.escortState >= 0 && data_.escortState <= 2)
        line(data_.escortState == 2 ? "convoyboattip_convoy1" : "convoyboattip_convoy",
             {Html::plain(data_.escortName)});
    line("convoyboattip_deter", {data_.interceptCount});
    // A convoy past its end shows zero, not a negative time; 125 seconds left give 2 and 5.
    const int64_t left = std::max<int64_t>(data_.endTime - ServerClock::getServerNowSec(), 0);
    line("convoyboattip_lefttime", {left / 60, left % 60});
    if (canAttack()) {
        const auto share = [this](int amount) {
            return isOwn() ? amount : interceptShare(amount, data_.ownerLevel, player().level);
        };
        line(isOwn() ? "convoyboattip_selfbounds" : "convoyboattip_bounds", {share(data_.copperReward)});
        line("convoypanel_prestige", {share(data_.prestigeReward)});
    } else {
        line("convoyboattip_nobounds");
    }
    return text + ResourceStore::getHtmlLang("convoyboattip_memo");
}

void ConvoyBoatItem::showLongPressTip() {
    // The former boat has to let go while explained still names it; later its hideLongPressTip()
    // would return at once and leave its glow on.
    if (const Ref<ConvoyBoatItem> former = explained.get(); former && former != this)
        former->hideLongPressTip();
    ToolTip::show(tip());
    explained = this;
    showGlow(true);
    NotificationBus::addToFrameProcessList({this, &ConvoyBoatItem::watchTip});
}

void ConvoyBoatItem::hideLongPressTip() {
    if (explained != this)
        return; // the press was a tap, and the tip of another boat still shows
    ToolTip::hide();
    explained = nullptr;
    showGlow(false);
    NotificationBus::removeFromFrameProcessList({this, &ConvoyBoatItem::watchTip});
}

// After a tap the tip stays until the next one, wherever that is.
void ConvoyBoatItem::watchTip() {
    // The tip can vanish without a call to this boat; then the glow and the frame callback have to
    // go as well.
    if (!ToolTip::isShowing())
        hideLongPressTip();
}
