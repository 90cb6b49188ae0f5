/*
 * Loads a story file, builds a StoryScript from it, has its pictures loaded and then plays it.
 * storyId_ is the story wanted last, and each answer is compared with it, so that one for an older
 * story ends without effect.
 */
#include "game/features/story/StoryScriptController.h"

#include "core/config/ResourcePaths.h"
#include "core/load/ResourceLoader.h"
#include "core/log/DebugLogConsole.h"
#include "core/res/ResourceStore.h"
#include "core/ui/core/FloatingNotice.h"
#include "game/boot/GamePreloader.h"
#include "game/features/battle/BattleController.h"
#include "game/features/player/PlayerPropertyController.h"
#include "game/features/story/StoryPlayerView.h"
#include "game/features/story/StoryScript.h"
#include "game/frame/ControllerRegistry.h"
#include "game/frame/ViewManager.h"

void StoryScriptController::loadStory(int storyId) {
    storyId_ = storyId;
    isPending_ = false;
    DebugLogConsole::info("storyId:", storyId);
    ResourceLoader::Instance().loadFile(ResourcePaths::getStory(storyId), {this, &StoryScriptController::onFile}, {},
                                        {this, &StoryScriptController::onError});
}

void StoryScriptController::playStoryIfPending() {
    // loadStory takes the mark away again, so a waiting story is started once.
    if (isPending_)
        loadStory(storyId_);
}

void StoryScriptController::clear() {
    storyId_ = 0;
    isPending_ = false;
}

void StoryScriptController::onFile(LoadItem& item) {
    if (item.realUrl != ResourcePaths::getStory(storyId_))
        return;
    // During a battle the file is put aside unread. Only the id is kept, and playStoryIfPending
    // loads the file again, so the hero is taken as he is after the battle.
    isPending_ = controllers().battle().isUnderWay();
    if (isPending_)
        return;
    const PlayerBriefData& hero = controllers().playerProps().playerBrief;
    const Ref<StoryScript> story = make<StoryScript>(storyId_, item.xml, hero);
    GamePreloader::instance().loadStoryRes({this, [this, story] { playStory(story); }}, story->files);
}

void StoryScriptController::onError(LoadItem& item) {
    if (item.realUrl == ResourcePaths::getStory(storyId_))
        FloatingNotice::showFailTip(ResourceStore::getLang("storyFail1", {item.fileName}));
}

void StoryScriptController::playStory(const Ref<StoryScript>& story) {
    // Another story may have been asked for, or clear called, while the pictures were loading.
    if (story->id == storyId_)
        views().story().playSteps(story);
}
