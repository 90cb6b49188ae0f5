/*
 * Keeps the roster and the tavern's offer, and copies what the server says of a general into the
 * property store, from which tips and pages read present values. A list or a single record arrives
 * from PetMessageHandlers, is stored and sorted, and then the windows concerned are told. The
 * leader is a special case throughout: his values lie in playerPropMap, those of the others in
 * petProps under their ids, so leaderPetId must be set before getPetProps can find the leader's.
 */
#include "game/features/generals/PetRosterController.h"

#include "core/res/ResourceStore.h"
#include "core/ui/core/FloatingNotice.h"
#include "core/utils/StringUtil.h"
#include "game/config/OpcodeTable.h"
#include "game/features/divineweapons/WeaponFallDownPanel.h"
#include "game/features/draug/DraugPanel.h"
#include "game/features/formation/ArrayRecord.h"
#include "game/features/generals/GeneralRecruitPanel.h"
#include "game/features/generals/HireablePetRecord.h"
#include "game/features/generals/PetMessages.h"
#include "game/features/hud/MainHudView.h"
#include "game/features/player/PlayerPropertyController.h"
#include "game/features/role/RolePanel.h"
#include "game/features/tavern/TavernPanel.h"
#include "game/frame/AwaitedWindow.h"
#include "game/frame/ControllerRegistry.h"
#include "game/frame/ViewManager.h"

#include <algorithm>
#include <tuple>

using Keys = GamePropertyKeys;

namespace {

PlayerPropertyController& store() {
    return controllers().playerProps();
}

// Gives a default-made element, here an empty Ref, when nothing passes the test, so callers must
// check the result.
template <class List, class Test> auto firstOf(const List& list, const Test& test) {
    const auto found = std::ranges::find_if(list, test);
    return found == list.end() ? typename List::value_type() : *found;
}

// The id is captured by value, so the test does not depend on how long the caller's reference
// lives.
auto isPet(const Long64& petId) {
    return [petId](const Ref<PetInfoRecord>& pet) { return Long64::compare(pet->petId, petId); };
}

auto isTemplate(int tmplId) {
    return [tmplId](const Ref<HireablePetRecord>& pet) { return pet->petTemplate.tmplId == tmplId; };
}

} // namespace

Ref<PetInfoRecord> PetRosterController::getPetById(const Long64& petId) const {
    return firstOf(petList, isPet(petId));
}

Ref<PetInfoRecord> PetRosterController::getPetByName(const std::string& name) const {
    return firstOf(petList, [&](const Ref<PetInfoRecord>& pet) { return pet->name == name; });
}

Ref<PetInfoRecord> PetRosterController::getPetByTemplateId(int tmplId) const {
    // Properties are compared as text, so the number is turned into its decimal form once, before
    // the search: 7 matches "7".
    return firstOf(petList, [text = std::to_string(tmplId)](const Ref<PetInfoRecord>& pet) {
        return PropertyPair::getProByKey(pet->props, Keys::TEMPLATE_ID) == text;
    });
}

// The result points into the store and is no copy: it shows later changes, and must not be kept
// beyond the life of the entry.
const PropertyMap* PetRosterController::getPetProps(const Long64& petId) const {
    if (Long64::compare(petId, leaderPetId))
        return &store().playerPropMap;
    const auto found = store().petProps.find(petId);
    return found == store().petProps.end() ? nullptr : &found->second;
}

std::string PetRosterController::getBodyImage(const Long64& petId) const {
    const PropertyMap* props = petId.isZero() ? &store().playerPropMap : getPetProps(petId);
    if (!props)
        return "";
    // Both an empty text and "0" mean that he wears no fashion; then the ordinary body picture is
    // used.
    const std::string fashion = (*props)[Keys::FASHION_BODY].toText();
    return fashion.empty() || fashion == "0" ? (*props)[Keys::BODY_IMG].toText() : fashion;
}

int PetRosterController::getFateSlotCapacity(const Long64& petId) const {
    const auto found = fateSlotCapacities_.find(petId);
    return found == fateSlotCapacities_.end() ? 0 : found->second;
}

// A zero id names no general, so it gets no entry. For a general without an entry the getter
// answers 0.
void PetRosterController::setFateSlotCapacity(const Long64& petId, int count) {
    if (!petId.isZero())
        fateSlotCapacities_[petId] = count;
}

void PetRosterController::requestPetBProps(const Long64& petId) {
    // The first call for an id creates its entry, and begin() decides whether a request may go out
    // now. clearPetBPropsRequest drops the entry, so that the next call starts afresh.
    if (requestedProps_[petId].begin())
        PetMessages::CG_PET_B_PROPS(petId);
}

void PetRosterController::clearPetBPropsRequest(const Long64& petId) {
    requestedProps_.erase(petId);
}

void PetRosterController::clear() {
    petList.clear();
    leaderPetId = selectedPetId = {};
    draugPet = nullptr;
    hireablePets.clear();
    maxPetCount = 0;
    fateSlotCapacities_.clear();
    requestedProps_.clear();
}

// The windows are told last, because they read the store that the loop fills.
void PetRosterController::setPetList(const std::vector<Ref<PetInfoRecord>>& list) {
    petList = list;
    sort();
    for (const Ref<PetInfoRecord>& pet : petList) {
        if (pet->leaderFlag == Keys::LEADER)
            leaderPetId = pet->petId;
        // Changes the shared record before storeProps, so that the roster and the store hold the
        // same form of the name.
        pet->name = StringUtil::getSelfName(pet->name);
        storeProps(*pet);
    }
    views().mainHud().refreshPlayerInfo();
    updatePetListView();
}

void PetRosterController::updatePetInfo(const Ref<PetInfoRecord>& pet) {
    storeProps(*pet);
    views().mainHud().refreshPlayerInfo();
    const auto known = std::ranges::find_if(petList, isPet(pet->petId));
    // A known general's record is replaced where it stands, without a sort. Only a new one is
    // appended, sorted in and reported to the tavern.
    if (known != petList.end()) {
        *known = pet;
        return;
    }
    petList.push_back(pet);
    sort();
    views().tavernVisit.tell(&TavernPanel::updateCollections);
}

void PetRosterController::removePet(const Long64& petId) {
    fateSlotCapacities_.erase(petId);
    std::erase_if(petList, isPet(petId));
    updatePetListView();
}

void PetRosterController::markArrayMembers(const ArrayRecord& array) {
    for (size_t i = 0; i < petList.size(); ++i) {
        const bool stands = std::ranges::any_of(array.members, [&](const ArrayMemberRecord& member) {
            return Long64::compare(member.petUid, petList[i]->petId);
        });
        // Relies on the leader being first, as sort() leaves him. At index 0 the mark can be set
        // but not taken away; the others lose theirs when the formation does not name them.
        if (stands || i > 0) // the leader keeps his mark
            petList[i]->inFormation = stands;
    }
    sort();
    updatePetListView();
}

// Compares leader flag, formation, level and experience in turn, the greater first. So a general
// of level 40 in the formation comes before one of level 60 outside it, and experience counts only
// between equal levels. Full equals keep their former order.
void PetRosterController::sort() {
    std::ranges::stable_sort(petList, std::greater(), [](const Ref<PetInfoRecord>& pet) {
        return std::tuple(pet->leaderFlag, pet->inFormation, pet->level, pet->curExp);
    });
}

void PetRosterController::storeProps(const PetInfoRecord& pet) const {
    // For a general not yet in the store, the index creates his map. Properties that the record
    // does not name keep their old values.
    PropertyMap& props = pet.leaderFlag == Keys::LEADER ? store().playerPropMap : store().petProps[pet.petId];
    props[Keys::NAME] = pet.name;
    props[Keys::LEVEL] = pet.level;
    props[Keys::HP_MAX] = pet.hpMax;
    props[Keys::CURRENT_HP] = pet.curHp;
    props[Keys::CURRENT_EXP] = pet.curExp.toNumber();
    props[Keys::LEVEL_UP_NEED_EXP] = pet.levelUpExp.toNumber();
    props[Keys::INTELLECT] = pet.intellect;
    props[Keys::STRENGTH] = pet.strength;
    props[Keys::UNIQUESKILL] = pet.uniqueSkill;
    props[Keys::BODY_IMG] = pet.bodyImg;
    // Comes after the fixed fields, so a pair with the same key as one of them wins.
    for (const PropertyPair& prop : pet.props)
        props[prop.key] = prop.value;
}

void PetRosterController::updatePetListView() {
    if (petList.empty())
        return;
    // The selection goes back to the head of the roster on each update, whichever general was
    // selected before. With an empty roster nothing is selected anew and no window is told.
    selectedPetId = petList.front()->petId;
    views().role.tell(&RolePanel::selectPet, petList.front());
    views().draug.tell(&DraugPanel::setHeadInfo, petList);
    views().weaponFallDown.tell(&WeaponFallDownPanel::refresh);
}

Ref<HireablePetRecord> PetRosterController::getHireablePet(int tmplId) const {
    return firstOf(hireablePets, isTemplate(tmplId));
}

// Jobs come in the order of their first appearance in the sorted offer: generals with jobs 2, 1, 2
// give {2, 1}.
std::vector<int> PetRosterController::hireableJobs() const {
    std::vector<int> jobs;
    for (const Ref<HireablePetRecord>& pet : hireablePets)
        if (std::ranges::find(jobs, pet->petTemplate.job) == jobs.end())
            jobs.push_back(pet->petTemplate.job);
    return jobs;
}

void PetRosterController::requestHireablePets() {
    PetMessages::CG_HIREABLE_PET_LIST();
}

void PetRosterController::setHireablePets(int maxCount, const std::vector<Ref<HireablePetRecord>>& list) {
    hireablePets = list;
    // The template id settles equal prestige, so the order does not depend on how the server sent
    // the list: (100, 7), (100, 9), (300, 2).
    std::ranges::stable_sort(hireablePets, {}, [](const Ref<HireablePetRecord>& pet) {
        return std::tuple(pet->needPrestige, pet->petTemplate.tmplId);
    });
    maxPetCount = maxCount;
    // Asked before the branches, so it is evaluated even when the tavern is open already. An open
    // tavern is refreshed in place; a closed one is shown only if one of these requests was
    // waiting for it.
    const bool isWanted = AwaitedWindow<OpcodeTable::CG_HIREABLE_PET_LIST, OpcodeTable::CG_HIRE_COLLECT_HERO,
                                        OpcodeTable::CG_CLICK_BUILDING>::takeFor(views().tavern);
    TavernPanel* tavern = views().tavernVisit.ifMade();
    if (tavern && tavern->isOpen())
        tavern->onHireableList();
    else if (isWanted)
        views().tavern().show();
}

void PetRosterController::hirePetSuccess(int tmplId) {
    // The offer may no longer hold this template, after a new list for instance; the panel is
    // updated and the notice shown all the same.
    if (const auto hired = std::ranges::find_if(hireablePets, isTemplate(tmplId)); hired != hireablePets.end())
        hireablePets.erase(hired);
    views().tavern.tell(&GeneralRecruitPanel::update);
    FloatingNotice::showFailTip(ResourceStore::getLang("tavern_invite_ok"));
}
