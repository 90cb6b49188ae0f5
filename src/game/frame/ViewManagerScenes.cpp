#include "core/config/SceneTypeIds.h"
#include "core/config/SoundEffectIds.h"
#include "core/sound/SoundManager.h"
#include "core/ui/core/PanelLayer.h"
#include "core/ui/core/SceneBackground.h"
#include "core/ui/core/StageLayers.h"
#include "game/features/hud/MainHudView.h"
#include "game/features/hud/RightSideWidgetStack.h"
#include "game/features/hud/TopFunctionPanel.h"
#include "game/features/social/MainChatBox.h"
#include "game/features/tutor/TutorGuideOverlay.h"
#include "game/frame/ViewManager.h"
#include "game/widgets/WebBrowserPanel.h"

#include <map>

namespace {

enum class MoneyBar { AS_IT_IS, RAISED, HIDDEN };

// What a scene does to the one before it and to the frame around it.
struct SceneFrame {
    bool replaces = false; // clears the scene before it, which else stays below, to be returned to
    MoneyBar moneyBar = MoneyBar::AS_IT_IS;
    int music = 0; // 0: it plays on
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
    {SceneTypeIds::CONVOY, {false, MoneyBar::AS_IT_IS, SoundEffectIds::CITY}},
    {SceneTypeIds::DESTORY_DEPLOY, {false, MoneyBar::RAISED}},
    {SceneTypeIds::BLESS, {false, MoneyBar::RAISED}},
    {SceneTypeIds::BLACKHOUSE, {false, MoneyBar::HIDDEN}},
    {SceneTypeIds::EUDEMON, {false, MoneyBar::HIDDEN}},
    {SceneTypeIds::HEGEMONCITY, {}},
    {SceneTypeIds::DEBATEWAIT, {false, MoneyBar::HIDDEN}},
    {SceneTypeIds::DEBATE, {false, MoneyBar::HIDDEN}},
    {SceneTypeIds::GOD_DART, {}},
    {SceneTypeIds::BEAUTYRECEIVEMAP, {false, MoneyBar::HIDDEN}},
};

} // namespace

void ViewManager::changeScene(SceneBackground* next) {
    const Ref<SceneBackground> scene = next; // what closes now may be its only owner
    if (!scene)
        return;
    curSceneType = scene->id;
    StageLayers::panel().closeAll();
    mainHud().chatBox().close();
    TutorGuideOverlay::pause();
    webBrowser().close();
    mainHud().rightStack().close();

    const auto found = FRAMES.find(scene->id);
    if (found == FRAMES.end())
        return;
    const SceneFrame& frame = found->second;
    if (scene->id == SceneTypeIds::HEGEMONCITY)
        if (const Ref<SceneBackground> old = stageLayers->currentScene())
            old->clear();
    stageLayers->switchScene(scene, frame.replaces);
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
    case SceneTypeIds::FATESLOT:
        TutorGuideOverlay::resumeTutor();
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
