#pragma once
#include "core/mvc/IView.h"
#include "core/mvc/Notification.h"
#include "game/features/battle/Battle.h"

class BattleSceneView;

// Shows battles: the scene, the battle that is played on it, and the way back to where the player came from.
class BattlePlaybackView : public IView {
public:
    BattlePlaybackView();

    // Begins at once. A battle that is still being played ends.
    void beginBattle(const Ref<BattleReportParser>& report);

    void show() override {} // battles begin by themselves
    void close() override {}
    void clear() override;

private:
    void startBattle();
    void endBattle();
    void skipBattle();
    void exitBattle(const Notification& wish); // whose body may be BattleConstants::REPLAY_BTN

    const Ref<BattleSceneView> scene_;
    Ref<Battle> battle_;
};
