/*
 * Stands between the controller and the scene of the camp: news goes down through scene(), and the
 * player's taps come back through the scene's callbacks and leave as messages. The scene is built
 * at the first need and then kept for later battles. isOpen_ is set by show() and falls when the
 * scene reports through goneCallBack, which keeps show(), close() and leave() from acting twice.
 * Speeches and wines are counted here because the server's answers do not name the kind.
 */
#include "game/features/camp/CampBattleMapView.h"

#include "core/res/ResourceStore.h"
#include "game/features/camp/CampBattleMessages.h"
#include "game/features/camp/CampBattleSceneView.h"
#include "game/features/player/PlayerPropertyController.h"
#include "game/features/settings/LocalSettingKeys.h"
#include "game/frame/ControllerRegistry.h"
#include "game/frame/ViewManager.h"
#include "game/widgets/PriceQuestion.h"

#include <algorithm>

namespace {

// Only the question to the player uses this price. The message carries the kind alone, so a change
// here changes the wording and not the cost.
constexpr int GOLD = 20;

enum Mode { ONCE = 0, BY_ITSELF = 1 };

const PlayerPropertyController& player() {
    return controllers().playerProps();
}

int experience() {
    return player().playerPropMap[GamePropertyKeys::YUELI].toInt();
}

} // namespace

CampBattleMapView::CampBattleMapView() = default;
CampBattleMapView::~CampBattleMapView() = default;

// Any call through here builds the scene. autoStart() and forgetLast() look at scene_ directly, so
// that asking or emptying does not create one.
CampBattleSceneView& CampBattleMapView::scene() {
    if (scene_)
        return *scene_;
    scene_ = make<CampBattleSceneView>();
    scene_->startCallBack = {this, &CampBattleMapView::startOrStop};
    scene_->autoStartCallBack = {this, &CampBattleMapView::setAutoStart};
    scene_->inspireCallBack = {this, &CampBattleMapView::inspire};
    scene_->exitCallBack = {this, &CampBattleMapView::leave};
    scene_->goneCallBack = {this, [this] {
                                isOpen_ = false;
                                speeches_ = 0;
                            }};
    return *scene_;
}

// ---- In and out

void CampBattleMapView::show() {
    if (!std::exchange(isOpen_, true))
        views().changeScene(&scene());
}

void CampBattleMapView::close() {
    if (isOpen_)
        views().leaveScene(scene_);
}

void CampBattleMapView::leave() {
    if (!isOpen_)
        return;
    // The server is told before the scene closes. Without the check above, a leave() after the
    // scene has gone would send a second exit.
    CampBattleMessages::CG_EXIT_CAMP();
    close();
}

void CampBattleMapView::forgetLast() {
    // An open battle is left alone, since destroy() would empty the logs that the player is
    // reading.
    if (scene_ && !isOpen_)
        scene_->destroy();
}

// ---- What the server says

void CampBattleMapView::setInfo(const CampInfo& info) {
    updateScore(info.score);
    scene().setRemainTime(info.remainMs);
    scene().updateRights(info.autoStartRight, info.seniorInspireRight);
    setHeartenValue(info.heartenValue);
    showStreak(info.member);
    updateSides(info.sides);
}

void CampBattleMapView::updateScore(const CampScoreRecord& score) {
    scene().updateScore(score);
}

void CampBattleMapView::setHeartenValue(int percent) {
    heartenValue_ = percent;
    scene().setHeartenValue(percent);
    // The experience is read anew with each value, because a speech is paid for with it.
    scene().setExperience(experience());
}

void CampBattleMapView::heartenSucceeded(int percent) {
    // A success can also belong to a wine while no speech waits; the count then stays at 0 and
    // does not become -1.
    speeches_ = std::max(speeches_ - 1, 0);
    setHeartenValue(percent);
}

// The server says the same of speeches and of wine.
void CampBattleMapView::heartenFailed() {
    // A failure is put down to a speech as long as one is unanswered. With one speech waiting, the
    // first failure lowers speeches_ from 1 to 0, and a second one raises failedWines_.
    if (speeches_ > 0)
        --speeches_;
    else
        ++failedWines_;
    scene().showHeartenFail(experience());
}

void CampBattleMapView::showStreak(const CampMemberRecord& member) {
    scene().showStreak(member);
}

void CampBattleMapView::updateSides(const std::vector<CampSideRecord>& sides) {
    scene().updateSides(sides);
}

void CampBattleMapView::setCampStarted(bool started) {
    scene().setStarted(started);
}

void CampBattleMapView::addFightResult(const CampFightRecord& fight) {
    const Long64 own = player().playerBrief.roleId;
    scene().addFightResult(fight, Long64::compare(own, fight.loserId) || Long64::compare(own, fight.winnerId));
}

bool CampBattleMapView::autoStart() const {
    return scene_ && scene_->autoStart();
}

// ---- What the player wants

void CampBattleMapView::startOrStop() {
    // The state asked here follows the server's news and not the tap, so the button means "start"
    // until the server has confirmed.
    if (scene().isStarted())
        CampBattleMessages::CG_STOP_CAMP();
    else
        CampBattleMessages::CG_ENTER_CAMP(ONCE);
}

void CampBattleMapView::setAutoStart(bool on) {
    if (on)
        CampBattleMessages::CG_ENTER_CAMP(BY_ITSELF);
    else
        startOrStop();
}

void CampBattleMapView::inspire(int kind) {
    // Gold is spent only after the question: the message is sent from the pay step of wine(). A
    // speech for experience is sent at once.
    if (kind == CampBattleSceneView::FOR_GOLD)
        return PriceQuestion::ask(scene(), {this, &CampBattleMapView::wine});
    ++speeches_; // they are made one after the other
    CampBattleMessages::CG_HEARTEN_CAMP(kind);
}

Offer CampBattleMapView::wine() const {
    // At the highest value there is nothing to buy, and the player gets the reason in place of a
    // price.
    if (heartenValue_ >= CampBattleSceneView::MOST_HEARTEN)
        return Offer::none(ResourceStore::getLang("BossHeartMax"));
    return {.question = ResourceStore::getLang("camp_yuanbaoguwu", {GOLD}),
            .pay = [] { CampBattleMessages::CG_HEARTEN_CAMP(CampBattleSceneView::FOR_GOLD); },
            .subject = {failedWines_}, // they may have cost nothing
            .neverAskKey = LocalSettingKeys::CAMPBATTLE};
}
