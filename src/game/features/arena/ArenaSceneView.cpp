/*
 * Builds the arena screen and keeps it up to date. The constructor lays out the opponents first,
 * then the log in the height that is left, then the player's own block beside the log, so each
 * step needs the one before. Afterwards the setters fill the parts with what the server has sent,
 * while a frame callback rewrites the prize countdown and the rest countdown once a second. Taps
 * leave through the public callbacks, except for the ranking button, which sends its request
 * directly.
 */
#include "game/features/arena/ArenaSceneView.h"

#include "core/Host.h"
#include "core/config/QualityColors.h"
#include "core/config/ResourcePaths.h"
#include "core/config/SceneTypeIds.h"
#include "core/mvc/NotificationBus.h"
#include "core/net/ServerClock.h"
#include "core/res/ResourceStore.h"
#include "core/ui/core/StageLayers.h"
#include "core/ui/core/WindowParts.h"
#include "core/ui/img/LoadImage.h"
#include "core/ui/img/SkinBitmap.h"
#include "core/utils/Html.h"
#include "core/utils/StringUtil.h"
#include "game/features/arena/ArenaBattleLogLine.h"
#include "game/features/arena/ArenaMessages.h"
#include "game/features/arena/ArenaOpponentHead.h"
#include "game/features/cooldowns/CdQueueItem.h"
#include "game/features/player/PlayerPropertyController.h"
#include "game/features/tutor/TutorTargets.h"
#include "game/frame/ControllerRegistry.h"

#include <algorithm>

namespace {

constexpr int PLACES = 5;          // so many opponents and so many battles are shown
constexpr double CHAT_HEIGHT = 50; // below the opponents
constexpr int HEAD_SIZE = 88;
constexpr double HEAD_STEP = 128;
constexpr double LOG_STEP = 50;
constexpr Point LOG_PLACE{10, 50};
constexpr double BONUS_HEIGHT = 35;
constexpr double PICTURE_WIDTH = 250; // of the player's picture, with the gap beside it
constexpr double BELOW_PICTURE = 20;
constexpr double GAP = 4;
constexpr int NAME_SIZE = 18;
constexpr int HOUR = 3600;

// Numbers of eight digits and more are rounded.
std::string shortened(int value) {
    // 9999999 has seven digits and is written out; 10000000 has eight and goes to formatMoney().
    const std::string digits = std::to_string(value);
    return digits.size() < 8 ? digits : StringUtil::formatMoney(value);
}

// Writes a countdown. From 24 hours on a word for the day replaces the digits: 90000 seconds are
// 25 hours and give "tomorrow". Below that, 3725 seconds give 01 hours, 02 minutes and 05 seconds,
// and hours are left out when there are none, while minutes and seconds stay even at 00.
std::string timeText(int seconds) {
    const auto part = [](int number, const char* unit) {
        return (number < 10 ? "0" : "") + std::to_string(number) + ResourceStore::getLang(unit);
    };
    const int hours = seconds / HOUR;
    if (hours >= 24)
        return ResourceStore::getLang(hours < 48 ? "tomorrow" : "after_tomorrow");
    return (hours > 0 ? part(hours, "hours") : "") + part(seconds / 60 % 60, "minutes") + part(seconds % 60, "miao");
}

} // namespace

ArenaSceneView::ArenaSceneView()
    : body_(make<LoadImage>()), logBg_(make<SkinBitmap>("arena_logBg")), wait_(make<CdQueueItem>()) {
    id = SceneTypeIds::ARENA;
    layerType = SceneTypeIds::MIDDLE;
    offsetLayer->add(body_);
    // addOpponents() runs first because its result is the room for the log. addMyself() must come
    // after both, since it takes its place from logBg_.
    addLog(addOpponents());
    addMyself();
    addExitButton({this, [this] { exitCallBack(); }});
    // Handed over as a callback, so the head is chosen when the target is asked for and not now.
    TutorTargets::offer(TutorTargets::ARENA_OPPONENT, {this, &ArenaSceneView::opponentTarget});
}

// Lays out the band along the lower edge: the row of heads in the middle, the rest countdown to
// its left and the ranking button to its right.
double ArenaSceneView::addOpponents() {
    const Ref<SkinBitmap> band = make<SkinBitmap>("component_bg_headBg");
    band->setWidth(StageLayers::WIN_WIDTH);
    band->setY(StageLayers::WIN_HEIGHT - CHAT_HEIGHT - band->height());
    frontLayer->add(band);

    // Four steps of 128 and one head of 88 make a row 600 wide, which is centred in the window.
    const double row = HEAD_STEP * (PLACES - 1) + HEAD_SIZE;
    const double left = (StageLayers::WIN_WIDTH - row) / 2, right = left + row;
    for (int i = 0; i < PLACES; ++i) {
        heads_.push_back(make<ArenaOpponentHead>(HEAD_SIZE));
        // Counts from the right: the first head stands 512 from the row's left end, the fifth at
        // 0.
        heads_[size_t(i)]->setPosition(left + HEAD_STEP * (PLACES - 1 - i), band->y() + 5);
        heads_[size_t(i)]->clickCallBack = {this, [this](int rank) { challengeCallBack(rank); }};
        frontLayer->add(heads_[size_t(i)]);
    }

    const Ref<Button> ranking = make<Button>("", "arena_rankBtn", "arena_rankBtn");
    ranking->clickCallBack = [](Button&) { ArenaMessages::CG_HERO_LIST(); };
    ranking->setY(band->y() + (band->height() - ranking->height()) / 2);
    centre(*ranking, right, StageLayers::WIN_WIDTH);
    frontLayer->add(ranking);

    cdLabel_ = addText(*frontLayer, "arena_cdTimeStyle", "arena_cdLabel");
    cdTime_ = addText(*frontLayer, "arena_cdTimeStyle", "arena_cdTimerTxt");
    cdButton_ = addButton(*frontLayer, "arena_changeBtn", "arena_changeBtnTxt", {this, [this] { endWaitCallBack(); }},
                          ButtonLook::PLAIN);
    // The y that the texts bring along is taken as an offset within the band. Both are centred in
    // the same strip left of the heads, as showCd() shows only one of them at a time.
    for (const Ref<BaseTextField>& text : {cdLabel_, cdTime_}) {
        text->setY(band->y() + text->y());
        centre(*text, 0, left);
    }
    // Must follow the loop, which gives cdTime_ its final y.
    cdButton_->setY(cdTime_->y() + cdTime_->height() + GAP);
    centre(*cdButton_, 0, left);
    // No record has been set yet; this settles which of the texts and the button are seen until
    // setCd() is called.
    showCd();
    // The chat's height is still contained in this. Taking CHAT_HEIGHT off gives the upper edge of
    // the band, which is what addLog() does for the landlords' button.
    return StageLayers::WIN_HEIGHT - band->height();
}

void ArenaSceneView::addLog(double room) {
    logBg_->setPosition((StageLayers::WIN_WIDTH - logBg_->width()) / 2, (room - logBg_->height()) / 2);
    frontLayer->add(logBg_);
    for (int i = 0; i < PLACES; ++i) {
        logs_.push_back(make<ArenaBattleLogLine>());
        // Lines are placed relative to the background, so logBg_ has to be positioned before the
        // loop. The first line starts 50 below its upper edge, the fifth 250.
        logs_.back()->setPosition(logBg_->x() + LOG_PLACE.x, logBg_->y() + LOG_PLACE.y + LOG_STEP * i);
        logs_.back()->clickCallBack = {this, [this](const std::string& reportId, const std::string& question) {
                                           replayCallBack(reportId, question);
                                       }};
        frontLayer->add(logs_.back());
    }
    bonus_ = addText(*frontLayer, "arena_bounds");

    const Ref<Button> landlords =
        addButton(*frontLayer, "", "arena_landlordsBut", {this, [this] { landlordsCallBack(); }}, ButtonLook::PLAIN);
    // The button's lower edge ends up 20 above the opponents' band.
    landlords->setY(room - CHAT_HEIGHT - BELOW_PICTURE -
                    landlords->height()); // on the lower edge of the player's picture
    centre(*landlords, StageLayers::WIN_WIDTH - PICTURE_WIDTH, StageLayers::WIN_WIDTH);
}

void ArenaSceneView::addMyself() {
    // The suffix is part of the style and skin names, so each name that uses it needs an entry
    // with "_iphone" and one without.
    const std::string device = Host::instance().isIPad() ? "" : "_iphone";
    myself_->add(make<SkinBitmap>("arena_logo", "arena_arenaLogo"));
    name_ = addText(*myself_, "arena_myInfo");
    numbers_ = addText(*myself_, "arena_myRank");
    times_ = addText(*myself_, "arena_times" + device);
    timesOver_ = addText(*myself_, "arena_timesLabel" + device, "arena_timesOver");
    buyButton_ =
        addButton(*myself_, "arena_buytimesBtn" + device, "buy", {this, [this] { buyCallBack(); }}, ButtonLook::PLAIN);
    // Centred between the window's left edge and the log, after the children have been added,
    // because they give myself_ its width.
    centre(*myself_, 0, logBg_->x());
    myself_->setY(logBg_->y());
    frontLayer->add(myself_);
}

// ---- On and off the screen

void ArenaSceneView::show() {
    loadBackground(ResourcePaths::AREA_BG);
    // leave() takes the entry out with the same object and method; the two have to stay alike, or
    // tick() would go on being called for a scene that has left.
    NotificationBus::addToFrameProcessList({this, &ArenaSceneView::tick});
}

void ArenaSceneView::leave() {
    NotificationBus::removeFromFrameProcessList({this, &ArenaSceneView::tick});
}

void ArenaSceneView::tick() {
    // Runs every frame but goes on only when the server second has changed. The exchange stores
    // the new second in the same step, and the initial -1 lets the first call through.
    if (const int now = ServerClock::getServerNowSec(); std::exchange(lastSecond_, now) == now)
        return;
    showBonus();
    showCd();
}

// ---- The player

void ArenaSceneView::setMyInfo(const ArenaInfoRecord& info) {
    // Stored before showBonus() runs below, which reads the prize from it. Name, level, prestige
    // and picture do not come from the record but from the player's own properties, so those must
    // be current when this is called.
    info_ = info;
    const PlayerPropertyController& player = controllers().playerProps();
    const std::string name = Html::plain(player.playerBrief.name);
    name_->singleLineHtml("<b>" + Html::coloured(name, QualityColors::WHITE, NAME_SIZE) + "</b>",
                          ResourceStore::getStyle("arena_myInfo").w);
    const auto line = [](const char* key, const Value& value) { return ResourceStore::getHtmlLang(key, {value}); };
    numbers_->fitHtml(line("arena_mySelf_level", player.level()) +
                      line("arena_mySelf_title", shortened(player.playerPropMap[GamePropertyKeys::PRESTIGE].toInt())) +
                      line("arena_mySelf_battle_force", shortened(info.battleForce)) +
                      line("arena_mySelf_rank", info.rank) + line("arena_mySelf_win", info.winCount));
    // The position depends on the picture's width, so placeBody() waits until it has loaded.
    body_->load(ResourcePaths::getArenaBody(player.playerBrief.bodyImg), {this, &ArenaSceneView::placeBody});
    showBonus();
}

// The upper part of the picture is seen on high screens only.
void ArenaSceneView::placeBody() {
    // Flush with the right edge. In a window lower than the background y falls below 0, which
    // pushes the top out of sight.
    body_->setPosition(StageLayers::WIN_WIDTH - body_->width(),
                       StageLayers::WIN_HEIGHT - SceneTypeIds::BACKGROUND_HEIGHT);
}

// The offer to buy replaces the counter only when nothing is left and buying is possible. With 3
// left, or with 0 left and no way to buy, the counter stays and the button is hidden.
void ArenaSceneView::setTimes(int left, bool canBuy) {
    const bool offersMore = left <= 0 && canBuy;
    times_->fitHtml(ResourceStore::getHtmlLang("challengetimes", {left}));
    times_->setVisible(!offersMore);
    timesOver_->setVisible(offersMore);
    buyButton_->setVisible(offersMore);
}

// Called by setMyInfo() and once a second by tick(), which can come before the server has told
// anything; then there is nothing to write.
void ArenaSceneView::showBonus() {
    if (!info_)
        return;
    const int64_t left = info_->bonusTime - ServerClock::getServerNowSec();
    std::string text = ResourceStore::getHtmlLang("arena_myBonus", {info_->copper, info_->rankPrestige});
    // A time of 0 means that no prize is announced, and a negative rest that its moment has
    // passed. In both cases the prize is shown without a countdown.
    if (info_->bonusTime != 0 && left >= 0)
        text += ResourceStore::getHtmlLang("arena_myBonusTime", {timeText(left)});
    bonus_->fitHtml("<p align=\"center\">" + text + "</p>");
    centre(*bonus_, *logBg_);
    // Measured after fitHtml(), which sets the height. A text 25 high is lifted by the minimum of
    // 35, one 40 high by 44, so that it keeps its gap to the lower edge.
    const double lift = std::max(BONUS_HEIGHT, bonus_->height() + GAP); // a long one takes two lines
    bonus_->setY(logBg_->y() + logBg_->height() - lift);
}

// ---- The wait between two challenges

void ArenaSceneView::setCd(const Ref<CdRecord>& record) {
    wait_->setData(record);
    // Shows the change at once instead of waiting for the next second.
    showCd();
}

// Switches between the label for a free player and the countdown. The remaining time is written on
// the button that ends the rest, not in cdTime_.
void ArenaSceneView::showCd() {
    // isEmpty() is asked first, so data() is used only when there is a record.
    const bool waits = !wait_->isEmpty() && !wait_->data()->isFree();
    cdLabel_->setVisible(!waits);
    cdTime_->setVisible(waits);
    cdButton_->setVisible(waits);
    if (waits)
        cdButton_->setText(wait_->timeLeftText());
}

// ---- The others

void ArenaSceneView::setChallengers(std::vector<ArenaRankRecord> opponents) {
    // The list is a copy, so sorting leaves the caller's order alone. Ranks 12, 7 and 9 become 7,
    // 9, 12, with 7 at the right end.
    std::ranges::stable_sort(opponents, {}, &ArenaRankRecord::rank);
    // Every head is set, even without an opponent: with three opponents the last two are emptied,
    // and a sixth would not be shown.
    for (size_t i = 0; i < heads_.size(); ++i)
        heads_[i]->setData(i < opponents.size() ? std::optional(opponents[i]) : std::nullopt);
}

// Takes the battles in the order given, without sorting; those beyond the fifth are ignored, and
// lines without a battle are cleared.
void ArenaSceneView::setLogs(const std::vector<ArenaLogRecord>& battles) {
    for (size_t i = 0; i < logs_.size(); ++i)
        logs_[i]->setData(i < battles.size() ? std::optional(battles[i]) : std::nullopt);
}

DisplayObject* ArenaSceneView::opponentTarget() const {
    // The constructor has filled heads_, so front() exists even while no opponent has been set.
    const auto found = std::ranges::find_if(heads_, [](const auto& head) { return head->data().has_value(); });
    return found == heads_.end() ? heads_.front() : *found;
}
