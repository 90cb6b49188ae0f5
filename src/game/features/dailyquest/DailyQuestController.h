#pragma once
#include "core/mvc/IController.h"
#include "game/features/dailyquest/DailyQuestInfo.h"

// The quests that a player can do every day, one at a time: he accepts one, does elsewhere what it asks for, and hands
// it in. The button on the HUD glows as long as he can.
class DailyQuestController : public IController {
public:
    const DailyQuestInfo& info() const { return dqInfo_; }
    int getTargetStatus(const DailyQuestTargetRecord& quest) const; // DailyQuestConstants::STATUS_...
    bool hasFinishedTarget() const;                                 // which can be handed in
    bool isStarFull() const;
    static int fullStarCost(); // in gold; less with every day of the week
    int refreshCost() const;   // of other stars

    // Of a kind of quest; empty for one that there is not.
    static std::string getQuestTitle(int kind);
    static std::string getQuestDesc(int kind);
    std::string getQuestTargetText(int kind, int progress) const;
    static void gotoQuestTarget(int kind); // to where it is done, if that is in a window

    void setQuestInfo(const DailyQuestInfo& info);
    void setChooseType(int kind); // NO_CHOOSE_TYPE: none is accepted any more
    void setStarReward(int star, int lilianBonus, const DailyQuestRewardRecord& extraItem);
    void setQuestTargets(const std::vector<DailyQuestTargetRecord>& quests);
    void setRefreshCostList(const std::vector<int>& costs); // of senior quests, by the stars of the week
    static void showDebrisChoice(int direct, int cost, const std::vector<DailyQuestItemRecord>& pieces);

    // ---- Coin runes, and gifts for the time offline

    static void requestCoinRuneDetail(); // the answer opens its window
    static void showCoinRuneDetail(int cost, int coinsPerUse);
    static void autoUseCoinRune(); // where the player has ticked that
    static void addOfflineBonusIcon(int bonusKind, const std::string& desc);
    static void removeOfflineBonusIcon(int bonusKind);

    void clear() override;

private:
    void onChange() const;
    void checkDailyQuestFinish() const;

    DailyQuestInfo dqInfo_;
    std::vector<int> costs_;
};
