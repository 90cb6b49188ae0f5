#pragma once
#include "core/mvc/IController.h"
#include "game/features/dailyquest/DailyQuestInfo.h"

// The quests that a player can do every day, one at a time: he accepts one, does elsewhere what it asks for, and hands
// it in. While there is one to hand in, the button on the HUD glows.
class DailyQuestController : public IController {
public:
    const DailyQuestInfo& info() const { return dqInfo_; }
    int getTargetStatus(const DailyQuestTargetRecord& quest) const; // DailyQuestConstants::STATUS_...
    bool hasFinishedTarget() const;                                 // a quest can be handed in
    bool isStarFull() const;
    static int fullStarCost(); // gold for all stars; less with every day of the week
    int refreshCost() const;   // gold for other stars

    // Texts for a kind of quest. They are empty for an unknown kind.
    static std::string getQuestTitle(int kind);
    static std::string getQuestDesc(int kind);
    std::string getQuestTargetText(int kind, int progress) const;
    static bool hasQuestTarget(int kind);  // whether there is a window in which such a quest is done
    static void gotoQuestTarget(int kind); // opens it

    void setQuestInfo(const DailyQuestInfo& info);
    void setChooseType(int kind); // the accepted quest; NO_CHOOSE_TYPE for none
    void setStarReward(int star, int lilianBonus, const DailyQuestRewardRecord& extraItem);
    void setQuestTargets(const std::vector<DailyQuestTargetRecord>& quests);
    void setRefreshCostList(const std::vector<DailyQuestStateRecord>& costs);
    static void showDebrisChoice(int direct, int cost, const std::vector<DailyQuestItemRecord>& pieces);

    // ---- Coin runes, and gifts for the time offline

    static void requestCoinRuneDetail(); // the answer opens the window of the coin runes
    static void showCoinRuneDetail(int cost, int coinsPerUse);
    static void autoUseCoinRune(); // uses all that are left today, if the player has ticked that
    static void addOfflineBonusIcon(const DailyQuestTipRecord& tip);
    static void removeOfflineBonusIcon(int bonusKind);

    void clear() override;

private:
    void onChange() const;
    void checkDailyQuestFinish() const;

    DailyQuestInfo dqInfo_;
    std::vector<DailyQuestStateRecord> costs_;
};
