#pragma once
#include "core/config/SceneTypeIds.h"
#include "core/mvc/IController.h"
#include "game/data/PetInfoRecord.h"
#include "game/data/PropertyMap.h"
#include "game/features/scene/BuildingFunctionHandler.h"
#include "game/frame/PendingRequest.h"

#include <map>
#include <string>
#include <vector>

struct ArrayRecord;
struct HireablePetRecord;

// The player's generals, his own hero included: who they are and who leads. Their present level, life and other values
// are in the player property store; `getPetProps` finds them.
class PetRosterController : public IController, public BuildingFunctionHandler {
public:
    // The leader first, then those in the formation in use, the higher level before the lower.
    std::vector<Ref<PetInfoRecord>> petList;
    Long64 leaderPetId;          // the player's own hero
    Long64 selectedPetId;        // the general whom the role window shows
    Ref<PetInfoRecord> draugPet; // the general whom the draug window shows

    // These find one of the player's generals. When there is no such general, they return nothing.
    Ref<PetInfoRecord> getPetById(const Long64& petId) const;
    Ref<PetInfoRecord> getPetByName(const std::string& name) const;
    Ref<PetInfoRecord> getPetByHexId(const std::string& hex) const { return getPetById(Long64::hexToLong(hex)); }
    Ref<PetInfoRecord> getPetByTemplateId(int tmplId) const;
    Ref<PetInfoRecord> getSelectedPet() const { return getPetById(selectedPetId); }
    const PropertyMap* getPetProps(const Long64& petId) const; // nothing until the server has sent them

    // The picture of a general, in his fashion if he wears one. Without an id, that of the leader. Empty while the
    // general is unknown.
    std::string getBodyImage(const Long64& petId = {}) const;

    int getFateSlotCapacity(const Long64& petId) const;
    void setFateSlotCapacity(const Long64& petId, int count);

    // Asks the server for all properties of a general, unless it has been asked already and has not answered yet.
    void requestPetBProps(const Long64& petId);
    void clearPetBPropsRequest(const Long64& petId);

    // ---- The tavern's offer

    std::vector<Ref<HireablePetRecord>> hireablePets; // those who need little prestige first
    int maxPetCount = 0;                              // the most generals that the player can have, with his hero
    std::vector<int> hireableJobs() const;            // each calling on offer, once
    Ref<HireablePetRecord> getHireablePet(int tmplId) const;
    void requestHireablePets(); // the answer opens the window

    // ---- What the server says

    void setPetList(const std::vector<Ref<PetInfoRecord>>& list);
    void updatePetInfo(const Ref<PetInfoRecord>& pet); // of a general whom the player has, or of a new one
    void removePet(const Long64& petId);
    void markArrayMembers(const ArrayRecord& array); // the formation in use: its members come first in the roster
    void setHireablePets(int maxCount, const std::vector<Ref<HireablePetRecord>>& list);
    void hirePetSuccess(int tmplId);

    int functionId() const override { return SceneTypeIds::FUNC_HIRE_PET; }
    bool openFunction(int) override { return false; } // only the server can open the window

    void clear() override;

private:
    void sort();
    void storeProps(const PetInfoRecord& pet) const;
    void updatePetListView();

    std::map<Long64, int> fateSlotCapacities_;
    std::map<Long64, PendingRequest> requestedProps_;
};
