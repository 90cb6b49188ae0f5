#pragma once
#include "core/config/SceneTypeIds.h"
#include "core/mvc/IController.h"
#include "game/data/PetInfoRecord.h"
#include "game/data/PropertyMap.h"
#include "game/features/scene/BuildingFunctionHandler.h"

#include <map>
#include <set>
#include <string>
#include <vector>

struct ArrayRecord;
struct HireablePetRecord;

// The player's generals, his own hero included: who they are and who leads. What they can do now, their level, life
// and so on, is in the player property store; `getPetProps` finds it.
class PetRosterController : public IController, public BuildingFunctionHandler {
public:
    // The leader first, then those in the formation in use, the higher level before the lower.
    std::vector<Ref<PetInfoRecord>> petList;
    Long64 leaderPetId;          // the player's own hero
    Long64 selectedPetId;        // whom the role window shows: what the player does there is done to him
    Ref<PetInfoRecord> draugPet; // the same for the draug window

    // Nothing, where there is none such.
    Ref<PetInfoRecord> getPetById(const Long64& petId) const;
    Ref<PetInfoRecord> getPetByName(const std::string& name) const;
    Ref<PetInfoRecord> getPetByHexId(const std::string& hex) const { return getPetById(Long64::hexToLong(hex)); }
    Ref<PetInfoRecord> getPetByTemplateId(int tmplId) const;
    Ref<PetInfoRecord> getSelectedPet() const { return getPetById(selectedPetId); }
    const PropertyMap* getPetProps(const Long64& petId) const; // nothing until the server has told of him

    // How he looks: in his fashion, if he wears one. Without an id, the leader. Empty while he is unknown.
    std::string getBodyImage(const Long64& petId = {}) const;

    int getFateSlotCapacity(const Long64& petId) const;
    void setFateSlotCapacity(const Long64& petId, int count);

    // Asks the server for all properties of a general, once until they come.
    void requestPetBProps(const Long64& petId);
    void clearPetBPropsRequest(const Long64& petId);

    // ---- The tavern's offer

    std::vector<Ref<HireablePetRecord>> hireablePets; // those who need little prestige first
    int maxPetCount = 0;                              // whom the player can have with him, the hero among them
    std::vector<int> hireableJobs() const;            // each once, in their order
    Ref<HireablePetRecord> getHireablePet(int tmplId) const;
    void requestHireablePets(); // the answer opens the window

    // ---- What the server says

    void setPetList(const std::vector<Ref<PetInfoRecord>>& list);
    void updatePetInfo(const Ref<PetInfoRecord>& pet); // a new one too
    void removePet(const Long64& petId);
    void markArrayMembers(const ArrayRecord& array); // of the formation in use
    void setHireablePets(int maxCount, const std::vector<Ref<HireablePetRecord>>& list);
    void hirePetSuccess(int tmplId);

    int functionId() const override { return SceneTypeIds::FUNC_HIRE_PET; }
    bool openFunction(int) override { return false; } // only the server can

    void clear() override;

private:
    void sort();
    void storeProps(const PetInfoRecord& pet) const;
    void updatePetListView();

    std::map<Long64, int> fateSlotCapacities_;
    std::set<Long64> requestedProps_;
};
