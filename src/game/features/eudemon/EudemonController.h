#pragma once
#include "core/mvc/IController.h"
#include "game/features/eudemon/EudemonDetailRecord.h"
#include "game/features/eudemon/EudemonHuntRecord.h"
#include "game/features/eudemon/EudemonQuickHunt.h"
#include "game/features/eudemon/EudemonRecord.h"
#include "game/features/eudemon/EudemonTemplateRecord.h"

class HeroAvatar;

// Hands what the server says of eudemons to the window that shows it, and keeps what several of them need.
class EudemonController : public IController {
public:
    std::vector<Ref<EudemonTemplateRecord>> eudemonList; // all kinds; empty until somebody has asked for them
    std::vector<int> quickHuntTimes;                     // among which the player chooses; the same holds here

    // Who walks with the hero, if there is one: an effect's name, or nobody.
    void updateEudemonFollower(HeroAvatar* hero, const std::string& image);
    void quickHunt(int choice); // one of quickHuntTimes
    void mergeTalent(int slot); // of the player's bag

    void eudemonListReceived(const Long64& battleId, std::vector<Ref<EudemonRecord>> eudemons);
    void battleEudemonReceived(const Long64& id); // the one that fights; none is zero
    void eudemonRemoved(const Long64& id);
    void eudemonUpdated(const Ref<EudemonRecord>& eudemon);
    void huntInfoReceived(const EudemonHuntRecord& hunt);
    void huntLocksReceived(const std::vector<int>& cells);
    void exchangeTemplateReceived(const Ref<EudemonTemplateRecord>& kind); // the player has won one
    void templatesReceived(const std::vector<Ref<EudemonTemplateRecord>>& kinds);
    void quickHuntPanelReceived(const std::vector<int>& times, int most);
    void quickHuntResult(bool goesOn, int coins, int times);
    void talentInfoReceived(const EudemonDetailRecord& detail);
    void mergeTalentInfoReceived(int slot, int merged); // the template that it becomes

    void clear() override { quickHunt_->clear(); } // also when the link is lost

private:
    const Ref<EudemonQuickHunt> quickHunt_ = make<EudemonQuickHunt>();
    int quickHuntMax_ = 20; // in one request
};
