#pragma once
#include "core/mvc/IView.h"
#include "game/features/player/BuffRecord.h"

class CdQueueBar;
class HelperHintDialog;
class LeftQueueBar;
class MainChatBox;
class MainToolBar;
class Picture;
class PlayerBuffBar;
class PlayerMoneyBar;
class QuestTrackBar;
class RightSideWidgetStack;
class SceneNamePlate;
class Sprite;
class TopFunctionPanel;
struct Notification;

// All that stands around the scene and leads from there into the features. This view makes the bars and boards of the
// HUD once, keeps each at its edge of the window, and opens the features for which their buttons stand.
//
// A feature that puts something there reaches the part by name:
//
//   views().mainHud().rightStack().push(giftIcon_);
//   views().mainHud().setTopFuncHighlight(TopFunctionIds::CONVOY, true);
class MainHudView : public IView {
public:
    MainHudView();

    void relayout() override;
    void show() override;
    void close() override;
    void clear() override;

    // ---- The parts, from the upper left corner

    PlayerMoneyBar& moneyBar() const { return *moneyBar_; }           // name, level, money and stamina
    PlayerBuffBar& buffBar() const { return *buffBar_; }              // the buffs
    LeftQueueBar& leftBar() const { return *leftBar_; }               // countdowns of what is under way
    CdQueueBar& cdBar() const { return *cdBar_; }                     // the queues of the enhancement of equipment
    MainChatBox& chatBox() const { return *chatBox_; }                // the latest lines of the chat
    MainToolBar& toolBar() const { return *toolBar_; }                // the buttons at the lower edge
    QuestTrackBar& questTrack() const { return *questTrack_; }        // the quest to go on with
    RightSideWidgetStack& rightStack() const { return *rightStack_; } // small widgets of features, for a while
    TopFunctionPanel& topBar() const { return *topBar_; }             // the board of activities
    HelperHintDialog& helperHint() const { return *helperHint_; }

    // ---- What scenes ask for

    void showHudBars(bool show); // false hides the right stack too, which comes back only with the city
    void placeQuestTrack();      // back below the board and the tool bar, after a talk has raised it
    void hideMoneyBar();
    void raiseMoneyBar(); // above scenes that cover the HUD
    void showNamePlate();
    void setSceneName(int sceneId);
    void attachChatBox(Sprite& container);

    // ---- What features have to say: each of these passes on to its part

    void refreshPlayerInfo(); // shows the player's properties in the money bar
    void showFriendNotice(bool on);
    void setBuffList(const std::vector<Ref<BuffRecord>>& buffs);
    void showTopFunc(int id, bool highlight = false); // TopFunctionIds
    void hideTopFunc(int id);
    void setTopFuncHighlight(int id, bool on);
    void setTopFuncDesc(int id, const std::string& text);

private:
    // Taps on buttons: of the tool bar (PanelIds), of the board (TopFunctionIds), of the guide's hint.
    void toolButtonHandler(int buttonId);
    void topFuncHandler(const Notification& tap);
    void hintButtonHandler(int buttonId);

    void buyPhyHandler(const Notification& wish);
    void watchOtherPlayer(const Notification& wish);
    void menuHandler();

    const Ref<PlayerMoneyBar> moneyBar_;
    const Ref<PlayerBuffBar> buffBar_;
    const Ref<CdQueueBar> cdBar_;
    const Ref<LeftQueueBar> leftBar_;
    const Ref<MainToolBar> toolBar_;
    const Ref<TopFunctionPanel> topBar_;
    const Ref<QuestTrackBar> questTrack_;
    const Ref<MainChatBox> chatBox_;
    const Ref<RightSideWidgetStack> rightStack_;
    const Ref<SceneNamePlate> namePlate_;
    const Ref<HelperHintDialog> helperHint_;
    const Ref<Picture> windowGround_; // of nearly all windows: the first one that opens need not unpack it

    // Whoever taps twice on a button wants to see what the button opens, and not to close it again.
    struct LastTap {
        int button = -1;
        double time = 0;
        bool isRepeatedBy(int tapped);
    } lastTool_, lastTopFunc_;
    int lastWatchSecond_ = 0;           // when the player has looked at somebody else, in server seconds
    bool hasAskedForAssistant_ = false; // by a tap on the settings: the next one opens them at once
};
