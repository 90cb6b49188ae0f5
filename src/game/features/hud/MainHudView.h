#pragma once
#include "game/features/hud/RightSideWidgetStack.h"
#include "game/features/hud/TopFunctionPanel.h"
#include "game/features/quest/QuestTrackBar.h"
#include "game/features/social/HelperHintDialog.h"
#include "game/features/social/MainChatBox.h"
#include "game/frame/NotBuilt.h"

class MainHudView : public UnbuiltView {
public:
    void hideMoneyBar() { notBuilt("MainHudView::hideMoneyBar"); }
    void raiseMoneyBar() { notBuilt("MainHudView::raiseMoneyBar"); } // above the windows
    void showNamePlate() { notBuilt("MainHudView::showNamePlate"); }
    void refreshPlayerInfo() { notBuilt("MainHudView::refreshPlayerInfo"); }           // the money bar
    void showTopFunc(int, int, bool = false) { notBuilt("MainHudView::showTopFunc"); } // TopFunctionIds, count, glow
    void hideTopFunc(int) { notBuilt("MainHudView::hideTopFunc"); }
    void setSceneName(int /*sceneId*/) { notBuilt("MainHudView::setSceneName"); }
    void showHudBars(bool) { notBuilt("MainHudView::showHudBars"); }
    void attachChatBox(Sprite &, bool = false) { notBuilt("MainHudView::attachChatBox"); } // folded or not

    MainChatBox &chatBox() { return *chatBox_; }
    HelperHintDialog &helperHint() { return *helperHint_; }
    RightSideWidgetStack &rightStack() { return *rightStack_; }
    TopFunctionPanel &topBar() { return *topBar_; }
    QuestTrackBar &questTrack() { return *questTrack_; }

private:
    const Ref<MainChatBox> chatBox_ = make<MainChatBox>();
    const Ref<HelperHintDialog> helperHint_ = make<HelperHintDialog>();
    const Ref<RightSideWidgetStack> rightStack_ = make<RightSideWidgetStack>();
    const Ref<TopFunctionPanel> topBar_ = make<TopFunctionPanel>();
    const Ref<QuestTrackBar> questTrack_ = make<QuestTrackBar>();
};
