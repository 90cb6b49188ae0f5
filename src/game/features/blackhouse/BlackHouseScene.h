#pragma once
#include "core/ui/core/SceneBackground.h"
#include "game/features/blackhouse/BlackHouseRecords.h"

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

// The black house by night. Its floor is a round of squares, on which the player goes as far as the white die says;
// what he finds there stands on a card. Ghosts are fought, and fled from, in layers of their own.
//
// A turn is what follows from one throw. It is played step by step, and whatever the server says of the run meanwhile
// has to wait for its end.
class BlackHouseScene : public SceneBackground {
public:
    BlackHouseScene();

    Callback<void()> finishCallBack; // a turn has been played, or a card has been closed
    int houseState = 0;              // of the run: BlackHouseConstants::FINISH ...
    std::string resultText;          // what the run has brought, as rich text

    void setInfo(const BlackHouseRoleRecord& role);
    void setFullDiceState(int state);
    void setHp(int hp);
    void updateResetTimes(int times); // how often the player may still begin anew today

    void initRoad(const BlackHouseRoadRecord& road); // the player may throw
    void startRoomTurn(const BlackHouseTurnRecord& turn);
    bool isPlaying() const { return bool(turn_); }
    void switchLayer(int layer, bool force = true); // BlackHouseConstants::NORMALLAYER ...
    bool isInFight() const;                         // or on an escape

    void showEventCard(const BlackHouseEventRecord& card);
    void removeCard();
    void showLeftRound(int rounds); // for which the encounter can still be put off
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
    void addBanners();
    void addResetButton();
    void reset();
    void setBusy(bool busy);
    void showBar(const Ref<PromptPopup>& bar); // as soon as the player is here
    void hideBars();

    // ---- The turn
    void callBack(int step);
    void throwCardDice();
    void showOutcome();
    void closeCard();
    void showGhost();
    void finish();
    void settleTurn(); // all that it brings is there at once
    BlackHouseCardSlotRecord* slot();

    const Ref<Sprite> blackHouseLayer_ = make<Sprite>(); // the board and what belongs to it
    const Ref<BlackHouseRoadBoard> roadArea_;
    const Ref<BaseTextField> resetTxt_;
    const Ref<Button> resetBtn_;
    const Ref<BlackHouseLeftRoundBadge> leftBonusArea_;
    const Ref<BlackHouseFinishChest> finishArea_;
    const Ref<SkinBitmap> finishImage_;
    const Ref<BlackHouseFullDiceButton> oneKeyMaxBtn_;
    const Ref<BlackHouseRoomDiceRoll> roomDice_;

    const Ref<Sprite> cardArea_ = make<Sprite>(); // above all that
    const Ref<BlackHouseRoadCard> card_;
    const Ref<BlackHouseBattleDiceRoll> cardDice_;
    const Ref<BlackHouseGhostCard> cardGhost_;
    const Ref<BlackHouseBonusChoiceBar> selectBonusArea_;
    const Ref<BlackHouseBonusMultiplierBar> vipBonusArea_;
    Ref<PromptPopup> waitingBar_; // until the scene is seen again

    std::optional<BlackHouseTurnRecord> turn_;
    int cacheState_ = -1; // the layer that was asked for last
    int currentState_ = -1;
};
