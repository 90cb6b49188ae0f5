/*
 * Runs a story group by group: nextStep() picks the group, begin() hands each of its steps to the
 * scene, and a timer or a tap calls nextStep() again. Steps without time call it from within
 * begin(), so groups can nest and the story can end deep inside a call. Code that goes on after a
 * step therefore has to check that story_ is still the same. When no group is left, close()
 * reports to the server and gives the former scene back.
 */
#include "game/features/story/StoryPlayerView.h"

#include "core/config/NotificationIds.h"
#include "core/config/SceneTypeIds.h"
#include "core/mvc/NotificationBus.h"
#include "core/res/ResourceStore.h"
#include "core/ui/core/FloatingNotice.h"
#include "core/ui/core/StageLayers.h"
#include "game/boot/GamePreloader.h"
#include "game/features/holycity/HegemonyCityView.h"
#include "game/features/story/StoryMessages.h"
#include "game/features/story/StoryScenePlayer.h"
#include "game/features/story/StoryScript.h"
#include "game/features/story/StoryStepTypes.h"
#include "game/frame/ViewManager.h"

using Types = StoryStepTypes;

StoryPlayerView::StoryPlayerView() : scene_(make<StoryScenePlayer>()) {
    scene_->tapped = {this, &StoryPlayerView::onTap};
    const auto onBattleEnd = [this] {
        if (wait_.running())
            wait_.restart(); // the player reads again what the battle has covered
    };
    NotificationBus::subscribeNotification(NotificationIds::EXIT_BATTLE_END, {this, onBattleEnd});
}

void StoryPlayerView::playSteps(const Ref<StoryScript>& story) {
    // The former story is ended in full, with its message to the server, before the new one takes
    // over the shared fields.
    close();
    story_ = story;
    nextGroup_ = 0;
    // The first group runs before the scene is shown, so a story that ends within it never
    // appears. In that case close() has already emptied story_, and the check below leaves things
    // alone.
    if (nextStep())
        show();
    else if (story_ == story)
        story_ = nullptr; // its first group is missing
}

void StoryPlayerView::show() {
    isShown_ = true;
    views().changeScene(scene_);
    NotificationBus::sendNotification(NotificationIds::TUTOR_PAUSE);
}

void StoryPlayerView::close() {
    // Emptying story_ first makes a nested close() return at once, while the local reference keeps
    // the id for the message.
    const Ref<StoryScript> story = std::exchange(story_, nullptr);
    if (!story)
        return;
    // Kept now, because clear() resets the flag.
    const bool wasShown = isShown_;
    clear();
    StoryMessages::CG_PLAY_STORY_OVER(story->id);
    GamePreloader::instance().releaseScene();
    // A story that was never shown has sent no TUTOR_PAUSE and entered no scene, so there is
    // nothing to undo.
    if (!wasShown)
        return;
    views().leaveScene(scene_);
    if (views().curSceneType == SceneTypeIds::HEGEMONCITY)
        views().hegemonyCity().refreshScene();
    NotificationBus::sendNotification(NotificationIds::TUTOR_GOON);
}

// Drops the story without a word to the server; close() is the way to end it with one.
void StoryPlayerView::clear() {
    story_ = nullptr;
    // It points into the story's own data and must not outlive it.
    step_ = nullptr;
    isShown_ = false;
    wait_.stop();
    scene_->clear();
}

bool StoryPlayerView::nextStep() {
    // Keeps the groups alive during the loop below, even if a step ends the story and story_ lets
    // go of it.
    const Ref<StoryScript> story = story_;
    if (!story)
        return false;
    const auto& groups = story->groups;
    // Tells a gap from the end. With groups 0, 1 and 3, number 2 still has 3 after it and only
    // brings the tip, while number 4 has nothing left and closes the story.
    if (groups.lower_bound(nextGroup_) == groups.end()) {
        close();
        return false;
    }
    // Counted up before the steps run, since a step without time calls nextStep() from inside the
    // loop and must get the following group.
    const auto group = groups.find(nextGroup_++);
    if (group == groups.end()) {
        step_ = nullptr; // any tap leads on
        FloatingNotice::showFailTip(ResourceStore::getLang("storyFail2"));
        return false;
    }
    scene_->resetStep();
    for (const StoryStepData& step : group->second) {
        begin(step);
        if (story_ != story) // the step led on at once, to the end
            return false;
    }
    return true;
}

void StoryPlayerView::begin(const StoryStepData& step) {
    // Points into the group and is overwritten by each step, so onTap() judges a tap by the step
    // that began last.
    step_ = &step;
    switch (step.type) {
    case Types::TYPE_BG:
        scene_->loadBackground(step.img);
        return nextStepAfter(0);
    case Types::TYPE_EFFECT:
        scene_->playEffect(step);
        // An effect that wants a tap in its rectangle sets no timer; other effects lead on at
        // once.
        if (step.condtion != Types::CONDTION_CLICK_RECT)
            nextStepAfter(0);
        return;
    case Types::TYPE_CG:
        scene_->playCg(step);
        return nextStepAfter(step.time);
    case Types::TYPE_SCREEN_TEXT:
        scene_->showScreenText(step);
        return nextStepAfter(step.time);
    case Types::TYPE_QUAKE:
        scene_->startQuake(step);
        return nextStepAfter(step.time);
    case Types::TYPE_PLAY_IMG:
        scene_->showImage(step);
        return nextStepAfter(step.time);
    case Types::TYPE_BODY_TALK:
        // No timer either: the speaker's box reports when it is done, and that leads on.
        return scene_->showBodyTalk(step);
    case Types::TYPE_HEAD_TALK:
        scene_->showHeadTalk(step);
        return nextStepAfter(step.time);
    case Types::TYPE_SHOW_ROLE:
        scene_->addRole(step);
        return nextStepAfter(0);
    case Types::TYPE_MOVE_ROLE:
        scene_->moveRole(step);
        return nextStepAfter(step.time);
    case Types::TYPE_PLAYACTION_ROLE:
        scene_->playRoleAction(step);
        return nextStepAfter(0);
    }
}

// A step without time runs the next group before the rest of its own, and the stories count on that.
void StoryPlayerView::nextStepAfter(int milliseconds) {
    // One timer serves the whole group, so the last timed step decides: after steps of 3000 and
    // 1000 the story goes on after 1000.
    wait_.stop();
    if (milliseconds <= 0)
        return void(nextStep());
    const auto goOn = [this, milliseconds] {
        // Under another scene the whole time starts again, so the story does not run on unseen.
        const bool isCovered = views().stageLayers->currentScene() != scene_.get(); // by a battle
        isCovered ? nextStepAfter(milliseconds) : void(nextStep());
    };
    wait_ = Tween::call(milliseconds / 1000.0, {this, goOn});
}

void StoryPlayerView::onTap(int kind) {
    // Only taps on the background are sifted. Skipping a film, its failure and the speaker's box
    // lead on whatever the step is.
    if (kind == Types::CLICK_BG && step_) {
        if (step_->type == Types::TYPE_CG)
            return;
        // An empty rectangle sets no bounds, so a tap anywhere counts.
        if (step_->condtion == Types::CONDTION_CLICK_RECT && !step_->rect.isEmpty() &&
            !step_->rect.contains(scene_->pointer()))
            return;
    }
    nextStep();
}
