#pragma once
#include "core/mvc/IController.h"
#include "game/features/convoy/ConvoyRecords.h"

#include <optional>
#include <string>
#include <vector>

// Boats carry goods across the river. Each player sends his own, and may guard the boats of others or stop them. This
// controller hands the server's news to the scene, which keeps the boats.
class ConvoyController : public IController {
public:
    // The server may tell these before the player first comes to the river, and never again. The scene takes them when
    // it is made.
    std::vector<ConvoyBoatTemplateRecord> grades;
    std::vector<Long64> enemies;
    std::optional<ConvoyHelpAskRecord> guard;

    void onBoatList(const std::vector<ConvoyBoatRecord>& boats); // opens the river
    void onBoatTemplates(const std::vector<ConvoyBoatTemplateRecord>& boatGrades);
    void onBoatUpdate(const ConvoyBoatRecord& boat);
    void onBoatsRemoved(const std::vector<Long64>& ownerIds);
    void onEnemyList(const std::vector<Long64>& ids);
    void onAttackNotice(const ConvoyAttackNoticeRecord& notice);
    void onHelpInvite(const ConvoyHelpAskRecord& invited);
    void onPanelClose(); // the player has left the river

    // ---- The player's boat, before it starts

    void onPrepareInfo(int grade, const ConvoyRefitRecord& refit);
    void onRepairSuccess(int grade, int slot);
    void onRepairFail(int imageIndex);
    void onFriendList(const std::vector<ConvoyFriendRecord>& friends);
    void onStrangerList(const std::vector<ConvoyStrangerRecord>& strangers);
    void onInviteTime(int endTime); // somebody has been asked for an escort, and can answer until then
    void onInviteClear();

    // ---- Wherever the player is

    // Somebody has stopped the player's boat.
    void onAttackReport(const std::string& reportId, const std::string& attackerName);
    void onConvoyActStart(); // rewards are doubled for a while
    void onConvoyActEnd();

    void clear() override;

private:
    Weak<Object> reportQuestion_; // lives until the player has answered it
};
