#pragma once
#include "core/ui/core/SceneBackground.h"
#include "game/features/blackhouse/BlackHouseRecords.h"
#include "game/widgets/PriceQuestion.h"

#include <optional>

class BaseTextField;
class BlackHouseBattleDiceRoll;
class BlackHouseBonusChoiceBar;
class BlackHouseBonusMultiplierBar;
class BlackHouseBossDiceView;
class BlackHouseEscapeDiceView;
class BlackHouseFinishChest;
class BlackHouseFullDiceButton;
class BlackHouseGhostCard;
class BlackHouseLeftRoundBadge;
class BlackHouseRoadBoard;
class BlackHouseRoadCard;
class BlackHouseRoleInfoPanel;
class BlackHouseRoomDiceRoll;
class PromptPopup;
class SkinBitmap;

// The black house by night. The player goes around on a floor of squares, as far as the white die says, and a card
// tells what he finds there. Fights against ghosts and escapes from them have layers of their own.
//
// A turn is all that follows from one throw. The scene plays it step by step, and shows what the server says of the run
// meanwhile when the turn has ended.
class BlackHouseScene : public SceneBackground {
public:
    BlackHouseScene();

    Callback<void()> finishCallBack; // a turn has been played, or a card has been closed
    int houseState = 0;              // the state of the run: BlackHouseConstants::FINISH ...
    std::string resultText;          // the reward of the run, as rich text

    void setInfo(const BlackHouseRoleRecord& role);
    void setFullDiceState(int state);
    void setHp(int hp);
    void updateResetTimes(int times); // how often the player may still begin anew today

    void initRoad(const BlackHouseRoadRecord& road); // the player may throw
    void startRoomTurn(const BlackHouseTurnRecord& turn);
    bool isPlaying() const { return bool(turn_); }
    void switchLayer(int layer, bool force = true); // BlackHouseConstants::NORMALLAYER ...
    bool isInFight() const;                         // against a ghost, or on an escape

    void showEventCard(const BlackHouseEventRecord& card);
    void removeCard();
    void showLeftRound(int rounds); // how many rounds an encounter still waits
    void showSelectBonus();
    void hideSelectBonus();
    void placeFinishChest();
    void showVipBonus();
    bool isChoosingReward() const;
    void showFinishImage();

    void show() override;
    void leave() override;
    void clear() override;

    const Ref<BlackHouseRoleInfoPanel> baseInfoArea;
    const Ref<BlackHouseBossDiceView> bossView;
    const Ref<BlackHouseEscapeDiceView> escapeView;

private:
    void addResetButton();
    void reset();
    Offer newRun() const;
    void setBusy(bool busy);
    void showBar(const Ref<PromptPopup>& bar); // waits until the player is in the house
    void hideBars();

    // ---- The turn
    void callBack(int step);
    void throwCardDice();
    void showOutcome();
    void closeCard();
    void showGhost();
    void finish();
    void settleTurn(); // ends the turn at once, with all that it brings
    BlackHouseCardSlotRecord* slot();

    const Ref<Sprite> blackHouseLayer_ = make<Sprite>(); // the board, and the button for a new run
    const Ref<BlackHouseRoadBoard> roadArea_;
    const Ref<BaseTextField> resetTxt_;
    const Ref<Button> resetBtn_;
    const Ref<BlackHouseLeftRoundBadge> leftBonusArea_;
    const Ref<BlackHouseFinishChest> finishArea_;
    const Ref<SkinBitmap> finishImage_;
    const Ref<BlackHouseFullDiceButton> oneKeyMaxBtn_;
    const Ref<BlackHouseRoomDiceRoll> roomDice_;

    const Ref<Sprite> cardArea_ = make<Sprite>(); // above the board
    const Ref<BlackHouseRoadCard> card_;
    const Ref<BlackHouseBattleDiceRoll> cardDice_;
    const Ref<BlackHouseGhostCard> cardGhost_;
    const Ref<BlackHouseBonusChoiceBar> selectBonusArea_;
    const Ref<BlackHouseBonusMultiplierBar> vipBonusArea_;
    Ref<PromptPopup> waitingBar_; // shown when the player comes back to the scene

    std::optional<BlackHouseTurnRecord> turn_;
    int cacheState_ = -1;   // the layer that was asked for last
    int currentState_ = -1; // the layer that is shown
    int runsLeft_ = 0;      // runs that the player may still begin today
};
