#include "core/config/SceneTypeIds.h"
#include "core/config/SoundEffectIds.h"
#include "core/log/DebugLogConsole.h"
#include "core/sound/SoundManager.h"
#include "core/ui/core/PanelLayer.h"
#include "core/ui/core/SceneBackground.h"
#include "core/ui/core/StageLayers.h"
#include "game/features/chat/MainChatBox.h"
#include "game/features/guild/GuildInfoEditPanel.h"
#include "game/features/hud/MainHudView.h"
#include "game/features/hud/RightSideWidgetStack.h"
#include "game/features/hud/TopFunctionPanel.h"
#include "game/features/scene/CityMapView.h"
#include "game/features/tax/TaxPanel.h"
#include "game/frame/ViewManager.h"
#include "game/widgets/WebBrowserPanel.h"

#include <algorithm>
#include <map>

namespace {

// What a scene does to those before it and to the frame around it.
struct SceneFrame {
    bool replaces = false;   // true: earlier scenes go; false: they stay below, and the player can return
    bool showsMoney = false; // in a bar above the scene
    int music = 0;           // 0: what plays goes on
    bool isPlay = false;     // true: the player sees it to its end
};

const std::map<int, SceneFrame> FRAMES = {
    {SceneTypeIds::CITY, {.replaces = true, .showsMoney = true, .music = SoundEffectIds::CITY}},
    {SceneTypeIds::WORLDMAP, {.replaces = true}},
    {SceneTypeIds::BATTLE, {.music = SoundEffectIds::BATTLE, .isPlay = true}},
    {SceneTypeIds::FATESLOT, {.showsMoney = true}},
    {SceneTypeIds::ARENA, {.showsMoney = true}},
    {SceneTypeIds::STROY, {.isPlay = true}},
    {SceneTypeIds::CAMP, {.showsMoney = true, .music = SoundEffectIds::BATTLE}},
    {SceneTypeIds::BOSS, {.showsMoney = true}},
    {SceneTypeIds::CONVOY, {.showsMoney = true, .music = SoundEffectIds::CITY}},
    {SceneTypeIds::DESTORY_DEPLOY, {.showsMoney = true}},
    {SceneTypeIds::BLESS, {.showsMoney = true}},
    {SceneTypeIds::BLACKHOUSE, {}},
    {SceneTypeIds::EUDEMON, {}},
    {SceneTypeIds::HEGEMONCITY, {.replaces = true}}, // its money bar stands among the other bars
    {SceneTypeIds::DEBATEWAIT, {}},
    {SceneTypeIds::DEBATE, {}},
    {SceneTypeIds::GOD_DART, {}},
    {SceneTypeIds::BEAUTYRECEIVEMAP, {}},
};

bool isPlay(const Ref<SceneBackground>& scene) {
    const auto found = FRAMES.find(scene->id);
    return found != FRAMES.end() && found->second.isPlay;
}

using Row = std::vector<Ref<SceneBackground>>;

// Puts a scene at the end of the row, and returns those that make way.
Row add(Row& row, const Ref<SceneBackground>& scene, bool replacesAll) {
    const auto known = std::ranges::find(row, scene);
    const auto firstGone = replacesAll ? row.begin() : known == row.end() ? known : known + 1;
    const Row gone(firstGone, row.end());
    row.erase(firstGone, row.end());
    if (row.empty() || row.back() != scene)
        row.push_back(scene);
    return gone;
}

} // namespace

void ViewManager::changeScene(SceneBackground* next) {
    const Ref<SceneBackground> scene = next; // a window that closes now may be its only owner
    if (!scene)
        return;
    if (isPlay(scene))
        std::erase(scenes_, scene); // it comes above another one, which goes on afterwards
    else if (!scenes_.empty() && isPlay(scenes_.back()))
        return putBelowPlays(scene);
    raise(scene);
}

void ViewManager::raise(const Ref<SceneBackground>& scene) {
    curSceneType = scene->id;
    StageLayers::panel().closeAll();
    mainHud().chatBox().close();
    mainHud().attachChatBox(scene->id == SceneTypeIds::BLESS ? StageLayers::prompt() : stageLayers->ui());
    webBrowser.close();
    // These two are no windows of the panel layer, and would lie above a battle.
    tax.close();
    guildInfoEdit.close();
    mainHud().rightStack().close();

    const auto found = FRAMES.find(scene->id);
    if (found == FRAMES.end())
        return DebugLogConsole::error("changeScene: no scene has this id", scene->id);
    const SceneFrame& frame = found->second;
    putOnTop(scene, frame.replaces);
    if (frame.showsMoney)
        mainHud().raiseMoneyBar();
    else
        mainHud().hideMoneyBar();
    if (frame.music)
        SoundManager::playMusic(frame.music);

    switch (scene->id) {
    case SceneTypeIds::CITY:
        mainHud().showNamePlate();
        mainHud().rightStack().show();
        break;
    case SceneTypeIds::HEGEMONCITY:
        mainHud().topBar().setVisible(true);
        mainHud().showHudBars(true);
        mainHud().showNamePlate();
        break;
    }
}

void ViewManager::putOnTop(const Ref<SceneBackground>& scene, bool replacesAll) {
    const Row gone = add(scenes_, scene, replacesAll);
    const Ref<SceneBackground> shown = stageLayers->currentScene();
    for (const Ref<SceneBackground>& other : gone)
        if (other != scene && other != shown)
            other->clear();
    stageLayers->switchScene(scene, std::ranges::find(gone, shown) != gone.end());
}

// As if the scene had been opened just before the battle or the story.
void ViewManager::putBelowPlays(const Ref<SceneBackground>& scene) {
    const auto found = FRAMES.find(scene->id);
    if (found == FRAMES.end())
        return DebugLogConsole::error("changeScene: no scene has this id", scene->id);
    const auto firstPlay = std::ranges::find_if(scenes_, &isPlay);
    const Row plays(firstPlay, scenes_.end());
    scenes_.erase(firstPlay, scenes_.end());
    const Row gone = add(scenes_, scene, found->second.replaces);
    scenes_.insert(scenes_.end(), plays.begin(), plays.end());

    for (const Ref<SceneBackground>& other : gone)
        if (other != scene)
            other->clear();
    if (scene->parent())
        return;
    StageLayers::setBackGroundLayer(scene);
    for (const Ref<SceneBackground>& play : plays) // the scene may be of the same layer
        StageLayers::setBackGroundLayer(play);
    scene->leave(); // nothing moves in it before it is shown
}

void ViewManager::leaveScene(SceneBackground* left) {
    const Ref<SceneBackground> scene = left;
    const auto place = std::ranges::find(scenes_, scene);
    if (place == scenes_.end())
        return;
    if (scene != scenes_.back()) { // another scene is shown above this one
        scenes_.erase(place);
        return scene->clear();
    }
    if (scenes_.size() == 1)
        city().show(); // it comes below a battle or a story, and in place of any other scene
    if (scenes_.size() > 1)
        raise(Ref(scenes_[scenes_.size() - 2]));
}
