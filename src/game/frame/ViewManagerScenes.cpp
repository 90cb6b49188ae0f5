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

enum class MoneyBar { AS_IT_IS, RAISED, HIDDEN };

// What a scene does to those before it and to the frame around it.
struct SceneFrame {
    bool replaces = false; // true: earlier scenes go; false: they stay below, and the player can return
    MoneyBar moneyBar = MoneyBar::AS_IT_IS;
    int music = 0; // 0: what plays goes on
};

const std::map<int, SceneFrame> FRAMES = {
    {SceneTypeIds::CITY, {true, MoneyBar::RAISED, SoundEffectIds::CITY}},
    {SceneTypeIds::WORLDMAP, {true, MoneyBar::HIDDEN}},
    {SceneTypeIds::BATTLE, {false, MoneyBar::HIDDEN, SoundEffectIds::BATTLE}},
    {SceneTypeIds::FATESLOT, {}},
    {SceneTypeIds::ARENA, {false, MoneyBar::RAISED}},
    {SceneTypeIds::STROY, {false, MoneyBar::HIDDEN}},
    {SceneTypeIds::CAMP, {false, MoneyBar::RAISED, SoundEffectIds::BATTLE}},
    {SceneTypeIds::BOSS, {}},
    {SceneTypeIds::CONVOY, {false, MoneyBar::RAISED, SoundEffectIds::CITY}},
    {SceneTypeIds::DESTORY_DEPLOY, {false, MoneyBar::RAISED}},
    {SceneTypeIds::BLESS, {false, MoneyBar::RAISED}},
    {SceneTypeIds::BLACKHOUSE, {false, MoneyBar::HIDDEN}},
    {SceneTypeIds::EUDEMON, {false, MoneyBar::HIDDEN}},
    {SceneTypeIds::HEGEMONCITY, {true}},
    {SceneTypeIds::DEBATEWAIT, {false, MoneyBar::HIDDEN}},
    {SceneTypeIds::DEBATE, {false, MoneyBar::HIDDEN}},
    {SceneTypeIds::GOD_DART, {}},
    {SceneTypeIds::BEAUTYRECEIVEMAP, {false, MoneyBar::HIDDEN}},
};

} // namespace

void ViewManager::changeScene(SceneBackground* next) {
    const Ref<SceneBackground> scene = next; // a window that closes now may be its only owner
    if (!scene)
        return;
    curSceneType = scene->id;
    StageLayers::panel().closeAll();
    mainHud().chatBox().close();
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
    if (frame.moneyBar == MoneyBar::RAISED)
        mainHud().raiseMoneyBar();
    if (frame.moneyBar == MoneyBar::HIDDEN)
        mainHud().hideMoneyBar();
    if (frame.music)
        SoundManager::playMusic(frame.music);

    switch (scene->id) {
    case SceneTypeIds::CITY:
        mainHud().attachChatBox(stageLayers->ui());
        mainHud().showNamePlate();
        mainHud().rightStack().show();
        break;
    case SceneTypeIds::BLESS:
        mainHud().attachChatBox(StageLayers::prompt(), true);
        break;
    case SceneTypeIds::HEGEMONCITY:
        mainHud().topBar().setVisible(true);
        mainHud().showHudBars(true);
        mainHud().showNamePlate();
        break;
    }
}

void ViewManager::putOnTop(const Ref<SceneBackground>& scene, bool replacesAll) {
    const auto known = std::ranges::find(scenes_, scene);
    const auto firstGone = replacesAll ? scenes_.begin() : known == scenes_.end() ? known : known + 1;
    const std::vector<Ref<SceneBackground>> gone(firstGone, scenes_.end());
    scenes_.erase(firstGone, scenes_.end());
    if (scenes_.empty() || scenes_.back() != scene)
        scenes_.push_back(scene);

    const Ref<SceneBackground> shown = stageLayers->currentScene();
    for (const Ref<SceneBackground>& other : gone)
        if (other != scene && other != shown)
            other->clear();
    stageLayers->switchScene(scene, std::ranges::find(gone, shown) != gone.end());
}

void ViewManager::leaveScene(SceneBackground* left) {
    const Ref<SceneBackground> scene = left;
    const auto place = std::ranges::find(scenes_, scene);
    if (place == scenes_.end())
        return;
    if (place + 1 != scenes_.end()) { // another scene is shown above this one
        scenes_.erase(place);
        return scene->clear();
    }
    if (place == scenes_.begin())
        return city().show();
    changeScene(*(place - 1));
}
