/*
 * Builds and fills the scene of the camp: a panel with two fight logs, the time left and the
 * inspiration, and a bar with the buttons and the score. The constructor makes the fixed parts
 * once; after that the setters only change texts, skins and visibility. Taps go out through
 * callbacks, and the scene itself sends nothing to the server. show() starts the clock on every
 * frame and leave() stops it. clear() resets the controls, while destroy() empties what the last
 * battle has left.
 */
#include "game/features/camp/CampBattleSceneView.h"

#include "core/config/ResourcePaths.h"
#include "core/config/SceneTypeIds.h"
#include "core/mvc/NotificationBus.h"
#include "core/net/ServerClock.h"
#include "core/res/ResourceStore.h"
#include "core/res/SkinResources.h"
#include "core/ui/core/StageLayers.h"
#include "core/ui/core/WindowParts.h"
#include "core/ui/img/SkinBitmap.h"
#include "core/ui/tab/TabBar.h"
#include "core/ui/txt/BaseTextField.h"
#include "core/ui/txt/FadeDriftText.h"
#include "core/ui/txt/FlickerNumberText.h"
#include "core/ui/txt/NarrowText.h"
#include "core/utils/Html.h"
#include "core/utils/StringUtil.h"
#include "game/features/camp/CampBattleResultLog.h"
#include "game/features/camp/CampBossGroupView.h"

#include <algorithm>

namespace {

// Distance in pixels from the lower edge of the window to the bottom of the bar.
constexpr double BELOW_BAR = 40;
constexpr double GAP = 10;
constexpr int BOX_HEIGHT = 120;
constexpr int WIDE_BOX = 159, BOX = 90;
constexpr double ABOVE_BUTTON = 50;
constexpr int LONG_STREAK = 3;    // fights; only longer streaks are announced
constexpr int INSPIRE_COST = 200; // experience
constexpr int RISE = 3;           // seconds

} // namespace

CampBattleSceneView::CampBattleSceneView()
    : panel_(make<SkinBitmap>("campboss_panelBg")), bar_(make<SkinBitmap>("component_bg_headBg")) {
    id = SceneTypeIds::CAMP;
    layerType = SceneTypeIds::MIDDLE;
    addBar();
    addPanel();
    addTitle();
    addInspiration();
    addExitButton({this, &CampBattleSceneView::onExit});
}

CampBattleSceneView::~CampBattleSceneView() = default;

void CampBattleSceneView::addPanel() {
    middle_->setPosition((StageLayers::WIN_WIDTH - panel_->width()) / 2, ResourceStore::getStyle("camp_panel").y);
    middle_->add(panel_);
    frontLayer->add(middle_);
    streak_ = addText(*middle_, "camp_sustainWin");
    middle_->add(make<SkinBitmap>("component_bg_line2", "camp_panelLine"));

    // Both logs must exist before the tabs, because the tabs run showList(), which touches both.
    allResult_ = make<CampBattleResultLog>();
    myResult_ = make<CampBattleResultLog>();
    middle_->add(allResult_);
    middle_->add(myResult_);
    tabs_ = make<TabBar>("up2", "down2", "down2", true);
    tabs_->setStyleName("camp_tabs");
    tabs_->addItem("camp_allBattle", {this, [this] { showList(0); }});
    tabs_->addItem("camp_personBattle", {this, [this] { showList(1); }});
    middle_->add(tabs_);
    tabs_->selectIndex(0);
}

// Both logs are filled all the time. Changing the tab only changes which one is visible, so
// nothing is lost in the hidden one.
void CampBattleSceneView::showList(int tab) {
    allResult_->setVisible(tab == 0);
    myResult_->setVisible(tab == 1);
}

void CampBattleSceneView::addTitle() {
    addFrame(*middle_, "camp_rightBg");
    middle_->add(make<SkinBitmap>("campboss_campTitle", "camp_title"));
    middle_->add(make<StyledLabel>("camp_suplusLabel", "camp_suplusLabel"));
    time_ = addText(*middle_, "camp_surplusText");
    autoStartButton_ =
        addButton(*middle_, "camp_autoStartBox", "camp_autoStart", {this, &CampBattleSceneView::onAutoStart});
    // The button stays hidden until updateRights() tells that the player may use it.
    autoStartButton_->setVisible(false);
}

void CampBattleSceneView::addInspiration() {
    addFrame(*middle_, "camp_leftBg");
    const auto addNumber = [this](const std::string& styleName) {
        const auto number = make<FlickerNumberText>();
        number->setStyleName(styleName);
        middle_->add(number);
        return number;
    };
    middle_->add(make<StyledLabel>("dqui_lilian", "camp_yueliLabel"));
    experience_ = addNumber("camp_yueliTxt");
    middle_->add(make<StyledLabel>("camp_curHeartenLabel", "camp_curHeartenLabel"));
    hearten_ = addNumber("camp_curHearten");
    heartenUnit_ = addText(*middle_, "camp_curHearten", "camp_curHearten");
    fail_ = make<FadeDriftText>();
    // The text is in place from the start but invisible; showHeartenFail() sets it moving when
    // there is something to say.
    fail_->setAlpha(0);
    frontLayer->add(fail_);
}

void CampBattleSceneView::addBar() {
    bar_->setWidth(StageLayers::WIN_WIDTH);
    bar_->setY(StageLayers::WIN_HEIGHT - BELOW_BAR - bar_->height());
    frontLayer->add(bar_);
    frontLayer->add(row_);

    // The callback is wrapped in a lambda because it is still unset while the constructor runs. It
    // is looked up at the tap, after the owner has set it.
    goldButton_ = addRowButton("campboss_ingot", {this, [this] { inspireCallBack(FOR_GOLD); }});
    experienceButton_ = addRowButton("campboss_experience", {this, [this] { inspireCallBack(FOR_EXPERIENCE); }});
    // The order of adding is the order in the row from left to right, with these boxes between the
    // inspiring buttons and the last two.
    const Ref<Sprite> streaks = addBox(WIDE_BOX), fights = addBox(BOX), spoils = addBox(WIDE_BOX);
    current_ = addText(*streaks, "camp_curwinText");
    best_ = addText(*streaks, "camp_maxwinText");
    won_ = addText(*fights, "camp_winText");
    lost_ = addText(*fights, "camp_lostText");
    prestige_ = addText(*spoils, "camp_prestigeText");
    money_ = addText(*spoils, "camp_moneyText");
    addRowButton("campboss_battleList", {this, &CampBattleSceneView::openPlayerList});
    startButton_ = addRowButton("campboss_start", {this, [this] { startCallBack(); }});
    layoutRow();
}

Ref<Button> CampBattleSceneView::addRowButton(const std::string& skin, const Callback<void()>& tapped) {
    const auto button = make<Button>("", skin, skin);
    button->glowOnPress = true;
    button->resetScaleOnRelease = true;
    button->clickCallBack = tapped;
    row_->add(button);
    return button;
}

Ref<Sprite> CampBattleSceneView::addBox(int width) {
    const auto box = make<Sprite>();
    box->add(SkinResources::getScaleBitmap("campboss_campSubArea", width, BOX_HEIGHT));
    row_->add(box);
    return box;
}

// Places the visible parts side by side and centres the row. Two parts of 90 and 159 start at 0
// and 100, and x ends at 269; the last gap is taken off again, so the row counts as 259 wide. It
// must run again whenever a part is shown or hidden.
void CampBattleSceneView::layoutRow() {
    double x = 0;
    for (const Ref<DisplayObject>& part : row_->children()) {
        if (!part->visible())
            continue;
        // The parts carry the height of the bar in their own y, as the row itself is only moved
        // sideways.
        part->setPosition(x, bar_->y() + (bar_->height() - part->height()) / 2);
        x += part->width() + GAP;
    }
    row_->setX((StageLayers::WIN_WIDTH - x + GAP) / 2);
}

// ---- On and off the screen

void CampBattleSceneView::show() {
    loadBackground(ResourcePaths::CAMP_BG);
    NotificationBus::addToFrameProcessList({this, &CampBattleSceneView::tick});
}

void CampBattleSceneView::leave() {
    // The same object and method as in show() must be named here, so that the entry can be found.
    NotificationBus::removeFromFrameProcessList({this, &CampBattleSceneView::tick});
}

void CampBattleSceneView::clear() {
    leave();
    // This sets only the flag and the look. It does not run autoStartCallBack, so clearing the
    // scene sends no message.
    setAutoStart(false);
    setStarted(false);
    // The list of players exists only if it was opened at least once.
    if (players_) {
        players_->removeFromParent();
        players_->clear();
    }
    SceneBackground::clear();
}

// Empties the logs, the streak, the sides and the two numbers but keeps the objects themselves, so
// the scene can be used for the next battle.
void CampBattleSceneView::destroy() {
    allResult_->clearList();
    myResult_->clearList();
    streak_->setText("");
    sides_.clear();
    experience_->clear();
    hearten_->clear();
}

void CampBattleSceneView::tick() {
    // This runs on every frame, but the text is set only when the server's second has changed.
    if (const int now = ServerClock::getServerNowSec(); std::exchange(lastSecond_, now) != now)
        showTime();
}

void CampBattleSceneView::showTime() {
    // After the end the time stays at zero and does not turn negative. With 60 seconds left, the
    // formatter gets 60000, as it is given milliseconds.
    time_->fitText(
        StringUtil::secondToString2(std::max<int64_t>(endTime_ - ServerClock::getServerNowSec(), 0) * 1000.0));
}

// ---- What the server says

void CampBattleSceneView::updateScore(const CampScoreRecord& score) {
    const auto show = [](BaseTextField& text, const char* key, int number, int box = WIDE_BOX) {
        text.singleLineHtml(ResourceStore::getHtmlLang(key, {number}));
        // The text may fill what is left of its box, less a margin of 4. At x = 10 that is 145 in
        // a wide box and 76 in a narrow one.
        narrow(text, box - text.x() - 4);
    };
    show(*won_, "camp_winText", score.winCount, BOX);
    show(*lost_, "camp_lostText", score.loseCount, BOX);
    show(*prestige_, "camp_prestigeText", score.prestigeTotal);
    show(*money_, "camp_moneyText", score.moneyTotal);
    show(*current_, "camp_curWinText", score.currentStreak);
    show(*best_, "camp_maxWinText", score.bestStreak);
}

void CampBattleSceneView::setExperience(int points) {
    experience_->flickerNum(points);
}

void CampBattleSceneView::setRemainTime(int milliseconds) {
    // The end is kept as a moment on the server's clock, so slow frames cannot delay the
    // countdown. Parts of a second are cut off: 90500 ms count as 90 seconds.
    endTime_ = ServerClock::getServerNowSec() + milliseconds / 1000;
    showTime();
}

void CampBattleSceneView::updateRights(bool autoStart, bool seniorInspire) {
    autoStartButton_->setVisible(autoStart);
    goldButton_->setVisible(seniorInspire);
    // The gold button stands in the row, so the other parts must close up or make room. The auto
    // start button is on the panel and does not matter here.
    layoutRow();
}

void CampBattleSceneView::showStreak(const CampMemberRecord& member) {
    // Up to 3 wins in a row nothing happens, and the last streak announced stays on the panel.
    if (member.winStreak <= LONG_STREAK)
        return;
    // The name goes into marked-up text and is made plain first; otherwise signs such as "<" in it
    // could be taken for markup.
    streak_->singleLineHtml(
        ResourceStore::getHtmlLang("camp_sustainWin", {Html::plain(member.name), member.winStreak}));
    // The width changes with the name and the number, so the line is centred anew each time.
    centre(*streak_, *panel_);
}

void CampBattleSceneView::updateSides(const std::vector<CampSideRecord>& sides) {
    // The sides are kept even when the list is closed, since openPlayerList() fills it from them.
    sides_ = sides;
    if (players_ && players_->parent())
        players_->setData(sides_);
}

void CampBattleSceneView::setHeartenValue(int percent) {
    // At the highest value both ways of inspiring are closed; a lower value opens them again.
    for (const Ref<Button>& button : {goldButton_, experienceButton_})
        button->setDisabled(percent >= MOST_HEARTEN);
    hearten_->flickerNum(percent);
    // The unit follows the number, whose width differs between, say, 5 and 100.
    heartenUnit_->setX(hearten_->x() + hearten_->width());
}

void CampBattleSceneView::showHeartenFail(int experience) {
    setExperience(experience);
    fail_->setStyleName("camp_heartfail");
    fail_->fitHtml(ResourceStore::getHtmlLang("inspire_fail", {INSPIRE_COST, experience}));
    // The text starts above the button for experience. Only x needs the offset of the row, because
    // the y of its parts already counts from the top of the layer.
    fail_->setPosition(row_->x() + experienceButton_->x(), experienceButton_->y() - ABOVE_BUTTON);
    fail_->move(RISE, FadeDriftText::UP);
}

void CampBattleSceneView::addFightResult(const CampFightRecord& fight, bool own) {
    if (own)
        myResult_->addItem(fight);
    // The player's own fights stand in both logs.
    allResult_->addItem(fight);
}

void CampBattleSceneView::setStarted(bool started) {
    isStarted_ = started;
    const std::string skin = started ? "campboss_stop" : "campboss_start";
    startButton_->setStyle(skin, skin, "", skin);
}

// ---- What the player does

void CampBattleSceneView::setAutoStart(bool on) {
    isAutoStart_ = on;
    autoStartButton_->setStyle(on ? ButtonLook::NO : ButtonLook::MAIN);
    autoStartButton_->setText(ResourceStore::getLang(on ? "camp_unautoStart" : "camp_autoStart"));
}

void CampBattleSceneView::onAutoStart() {
    // The state is turned round first, so the callback gets the new value.
    setAutoStart(!isAutoStart_);
    autoStartCallBack(isAutoStart_);
}

void CampBattleSceneView::onExit() {
    if (isAutoStart_)
        onAutoStart();
    exitCallBack();
}

void CampBattleSceneView::openPlayerList() {
    if (!players_)
        players_ = make<CampBossGroupView>();
    frontLayer->add(players_);
    // The data is set at every opening, because updateSides() passes over a list that is not on
    // the screen.
    players_->setData(sides_);
}
