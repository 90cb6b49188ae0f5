#pragma once
#include "core/mvc/IController.h"
#include "game/features/eudemon/EudemonDetailRecord.h"
#include "game/features/eudemon/EudemonHuntRecord.h"
#include "game/features/eudemon/EudemonNameRecord.h"
#include "game/features/eudemon/EudemonQuickHunt.h"
#include "game/features/eudemon/EudemonRecord.h"
#include "game/features/eudemon/EudemonTemplateRecord.h"

class HeroAvatar;

// Eudemons are spirit beasts. The player wins them on a hunt and raises them, and one of them goes along with his hero.
// This controller hands what the server says of them to the window that shows it, and keeps what several windows need.
class EudemonController : public IController {
public:
    std::vector<Ref<EudemonTemplateRecord>> eudemonList; // all kinds of eudemons; empty before the server has told them
    std::vector<int> quickHuntTimes; // how long a quick hunt can be; empty before the server has told

    // The eudemon that walks with a hero: an effect's name, or an empty text for none.
    void updateEudemonFollower(HeroAvatar* hero, const std::string& image);
    void openHunt();            // the window opens when the server answers, and so does the catalogue
    void openCatalogue();       // of all kinds of eudemons
    void quickHunt(int choice); // an index of quickHuntTimes
    void mergeTalent(int slot); // the book in this slot of the player's bag

    // ---- What the server says

    void eudemonListReceived(const Long64& battleId, std::vector<Ref<EudemonRecord>> eudemons);
    void battleEudemonReceived(const Long64& id); // the eudemon that goes along with the hero; zero for none
    void eudemonRemoved(const Long64& id);
    void eudemonUpdated(const Ref<EudemonRecord>& eudemon);
    void huntInfoReceived(const EudemonHuntRecord& hunt);
    void huntLocksReceived(const std::vector<int>& cells);
    void exchangeTemplateReceived(const Ref<EudemonTemplateRecord>& kind); // an eudemon that the player has won
    void templatesReceived(const std::vector<Ref<EudemonTemplateRecord>>& kinds);
    void quickHuntPanelReceived(const std::vector<int>& times, int most);
    void quickHuntResult(bool goesOn, int coins, int times);
    void talentInfoReceived(const EudemonDetailRecord& detail);
    void mergeTalentInfoReceived(int slot, const EudemonNameRecord& merged); // what the book in this slot can become

    void clear() override { quickHunt_->clear(); } // called when the link is lost, too

private:
    const Ref<EudemonQuickHunt> quickHunt_ = make<EudemonQuickHunt>();
    int quickHuntMax_ = 20; // hunts in one request
};
