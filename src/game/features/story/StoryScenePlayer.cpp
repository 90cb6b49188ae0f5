/*
 * Draws what the steps of a story ask for: background, pictures, films, text, quakes and figures.
 * StoryPlayerView calls one method for each step and resetStep() before each group; what the
 * player does goes back to it through `tapped`, with the kind of tap. Figures are kept by the id
 * of their target, so later steps find them again, and they outlast resetStep().
 */
#include "game/features/story/StoryScenePlayer.h"

#include "core/ani/Effect.h"
#include "core/config/ResourcePaths.h"
#include "core/config/SceneTypeIds.h"
#include "core/interactive/keyboard/KeyboardShortcuts.h"
#include "core/mvc/NotificationBus.h"
#include "core/sound/SoundManager.h"
#include "core/sound/VideoPlayer.h"
#include "core/ui/core/StageLayers.h"
#include "core/ui/img/LoadImage.h"
#include "core/ui/img/MirroredSides.h"
#include "core/ui/txt/TypewriterText.h"
#include "game/features/story/StoryRoleAvatar.h"
#include "game/features/story/StorySpeakerBox.h"
#include "game/features/story/StoryStepData.h"
#include "game/features/story/StoryStepTypes.h"
#include "runtime/base/Numbers.h"
#include "runtime/display/Stage.h"
#include "runtime/time/Clock.h"

namespace {

constexpr double QUAKE_TIME = 500; // milliseconds

} // namespace

StoryScenePlayer::StoryScenePlayer()
    : img_(make<LoadImage>()), screenText_(make<TypewriterText>()), speaker_(make<StorySpeakerBox>()) {
    id = SceneTypeIds::STROY;
    layerType = SceneTypeIds::TOP;
    // Lets taps on the drawn sides pass through to what lies below.
    imgSides_->setTakesPointer(false);
    add(imgSides_);
    add(img_);
    // Added last, so cover, text, film and speaker lie above the story's picture.
    add(frontLayer);
    frontLayer->add(cover_);
    screenText_->setStyleName("fullScreenText");
    frontLayer->add(screenText_);
    speaker_->tapped = {this, [this] { tapped(StoryStepTypes::CLICK_SPEAKER); }};
}

void StoryScenePlayer::show() {
    StageLayers::stage->setFocus(nullptr); // from a text that was being typed
    // The space bar does the same as a tap on the scene, until leave() gives the key back.
    KeyboardShortcuts::setKey(KeyCode::SPACE, {this, [this](int) { onClick(); }});
}

void StoryScenePlayer::leave() {
    KeyboardShortcuts::setKey(KeyCode::SPACE, {});
}

// Ends the whole story's picture, figures included, while resetStep() alone leaves figures and
// background for the next group.
void StoryScenePlayer::clear() {
    leave();
    roles_.clear();
    resetStep();
    SceneBackground::clear();
}

void StoryScenePlayer::onClick() {
    // While the speaker's box is up it gets the taps, so the background can't lead on past a talk.
    if (speaker_->parent())
        speaker_->onClick();
    else
        tapped(StoryStepTypes::CLICK_BG);
}

void StoryScenePlayer::resetStep() {
    cover_->drawing().clear();
    img_->destroy();
    imgSides_->drawing().clear();
    screenText_->clear();
    speaker_->clear();
    endQuake();
    // The player is made with the first film, so stories without one have none to clear.
    if (video_)
        video_->clear();
}

void StoryScenePlayer::playEffect(const StoryStepData& step) {
    const Ref<Effect> effect = Effect::play(*itemLayer, step.img, {double(step.x), double(step.y)}, {}, step.loop);
    // The callback belongs to the effect itself, so it holds a bare pointer; a counted reference
    // would keep the effect alive for good. A tap on the effect counts as one on the background
    // and so still has to meet the step's condition.
    effect->clickCallBack = {this, [this, played = effect.get()] {
                                 played->destroy();
                                 tapped(StoryStepTypes::CLICK_BG);
                             }};
}

void StoryScenePlayer::playCg(const StoryStepData& step) {
    // Nothing is shown then, but the step's time still runs in StoryPlayerView.
    if (step.img.empty())
        return;
    if (!video_)
        video_ = make<VideoPlayer>(StageLayers::WIN_WIDTH, StageLayers::WIN_HEIGHT);
    video_->setSkipCallBack({this, [this](Button&) { tapped(StoryStepTypes::CLICK_SKIP); }});
    // A film that fails must not leave the black cover behind. It reports CLICK_CG because a
    // CLICK_BG is ignored during a film.
    video_->errorHandler = {this, [this] {
                                cover_->drawing().clear();
                                tapped(StoryStepTypes::CLICK_CG);
                            }};
    // Black over the whole window, below the film that is added next.
    cover_->drawing().clear().fill(0).rect(StageLayers::window());
    frontLayer->add(video_);
    SoundManager::stopMusic();
    video_->play(ResourcePaths::getCgPath(step.img));
}

void StoryScenePlayer::showScreenText(const StoryStepData& step) {
    cover_->drawing().clear().fill(0).rect(StageLayers::window());
    screenText_->fitText(step.msg);
    // Placed after the text is set, as its width counts: in a window 1000 wide, a text of 600
    // starts at 200. Its top lies at half the height.
    screenText_->setPosition((StageLayers::WIN_WIDTH - screenText_->width()) / 2, StageLayers::WIN_HEIGHT / 2.0);
}

void StoryScenePlayer::startQuake(const StoryStepData& step) {
    // The range for randomInt needs its lower end first: a swing of -6 gives -6 to 6, as 6 does.
    swing_ = std::abs(step.swing);
    quakeStart_ = Clock::milliseconds();
    NotificationBus::addToFrameProcessList({this, &StoryScenePlayer::quake});
}

// Runs once a frame while it is in the list. The shaking stops after half a second, whatever the
// step's time, which only decides when the story goes on.
void StoryScenePlayer::quake() {
    if (Clock::milliseconds() - quakeStart_ > QUAKE_TIME)
        return endQuake();
    // Back to the proper place before each shift, so the shifts don't add up: with a swing of 5
    // the scene stays within 5 of it.
    adjustLayout();
    setPosition(x() + randomInt(-swing_, swing_), y() + randomInt(-swing_, swing_));
}

// Also called by resetStep() when no quake runs, so it has to do no harm then; the layout is set
// right again in both cases.
void StoryScenePlayer::endQuake() {
    NotificationBus::removeFromFrameProcessList({this, &StoryScenePlayer::quake});
    adjustLayout();
}

void StoryScenePlayer::showImage(const StoryStepData& step) {
    // The sides are drawn from the picture, so they have to wait until it has loaded.
    if (!step.img.empty())
        img_->load(ResourcePaths::getStoryImg(step.img), {this, [this] { drawMirroredSides(*imgSides_, *img_); }},
                   LoadConstants::MAP_PRIORITY);
}

void StoryScenePlayer::showBodyTalk(const StoryStepData& step) {
    // Being on the layer is what makes onClick() send taps to the box, until the speaker is
    // cleared.
    frontLayer->add(speaker_);
    speaker_->showInfo(step);
}

// ---- Figures

StoryRoleAvatar* StoryScenePlayer::roleOf(const StoryStepData& step) const {
    // A step without a target and one whose figure is not there both give nullptr, and the callers
    // then skip the step.
    const auto role = step.target ? roles_.find(step.target->id) : roles_.end();
    return role == roles_.end() ? nullptr : role->second.get();
}

void StoryScenePlayer::showHeadTalk(const StoryStepData& step) {
    if (StoryRoleAvatar* role = roleOf(step))
        role->showBubble(step);
}

void StoryScenePlayer::addRole(const StoryStepData& step) {
    if (!step.target)
        return;
    const Ref<StoryRoleAvatar> role = make<StoryRoleAvatar>(step);
    // From now on steps with this id reach the new figure.
    roles_[step.target->id] = role; // one that is there already stays where he is
    addItem(role);
}

void StoryScenePlayer::moveRole(const StoryStepData& step) {
    if (StoryRoleAvatar* role = roleOf(step))
        role->run(step);
}

void StoryScenePlayer::playRoleAction(const StoryStepData& step) {
    StoryRoleAvatar* role = roleOf(step);
    if (!role)
        return;
    // PLAYACTION_SCALE turns the figure round: -1 becomes 1, and any other direction becomes -1.
    // An action not named here changes nothing.
    if (step.play == StoryStepTypes::PLAYACTION_ATTACK)
        role->attack();
    else if (step.play == StoryStepTypes::PLAYACTION_HIT)
        role->takeBlow();
    else if (step.play == StoryStepTypes::PLAYACTION_SCALE)
        role->setDir(role->dir() == -1 ? 1 : -1);
    else if (step.play == StoryStepTypes::PLAYACTION_DEAD) {
        // Before the erase, since `role` is a bare pointer and the map may hold the last reference
        // to the figure.
        role->destroy();
        // Later steps for this id find no figure and do nothing, until addRole() brings one again.
        roles_.erase(step.target->id);
    }
}
