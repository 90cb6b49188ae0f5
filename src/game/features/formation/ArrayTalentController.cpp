/*
 * Keeps the player's formations and talents as the server sends them, and turns the player's
 * wishes into messages. The three request methods begin a PendingRequest before they send, and the
 * matching answer ends it, so a second tap in between sends nothing. Answers change the lists
 * first and then tell the panel, which draws from them. selectDeploy and requestedUse_ are indexes
 * into arrayList, so an update must leave the order of that list as it is.
 */
#include "game/features/formation/ArrayTalentController.h"

#include "core/config/SoundEffectIds.h"
#include "core/sound/SoundManager.h"
#include "game/config/GamePropertyKeys.h"
#include "game/features/formation/DeployPanel.h"
#include "game/features/formation/FormationArrayMessages.h"
#include "game/features/generals/PetRosterController.h"
#include "game/features/talents/TalentResearchPanel.h"
#include "game/frame/ControllerRegistry.h"
#include "game/frame/ViewManager.h"

#include <algorithm>

namespace {

constexpr int NOWHERE = -1;

PetRosterController& roster() {
    return controllers().pet();
}

} // namespace

Ref<ArrayRecord> ArrayTalentController::getArray(int index) const {
    return index >= 0 && index < int(arrayList.size()) ? arrayList[size_t(index)] : nullptr;
}

int ArrayTalentController::arrayInUse() const {
    const auto found = std::ranges::find_if(arrayList, [](const Ref<ArrayRecord>& array) { return array->inUse; });
    return found == arrayList.end() ? -1 : int(found - arrayList.begin());
}

// ---- Wishes

void ArrayTalentController::requestArrayList() {
    if (arrays_.begin())
        FormationArrayMessages::CG_ARRAY_LIST();
}

void ArrayTalentController::requestTalentList() {
    if (talents_.begin())
        FormationArrayMessages::CG_TALENT_LIST();
}

void ArrayTalentController::requestUseArray(int index) {
    if (index == arrayInUse() || !use_.begin())
        return;
    // Stored once use_ has let the request through, so it belongs to the request whose answer is
    // awaited.
    requestedUse_ = index;
    FormationArrayMessages::CG_USE_ARRAY(index);
}

// The body of the note holds the general's id and its type holds the target position, as
// DeployPetHead::send packs them. The lists stay untouched here; they change when the server
// answers.
void ArrayTalentController::deployDragHandler(const Notification& note) {
    const Ref<ArrayRecord> array = getArray(selectDeploy);
    const Long64* dragged = note.body.as<Long64>();
    if (!array || !dragged)
        return;
    const int target = note.type.toInt();
    int source = NOWHERE;
    Long64 occupant;
    for (const ArrayMemberRecord& member : array->members) {
        if (member.position == target)
            occupant = member.petUid;
        if (Long64::compare(member.petUid, *dragged))
            source = member.position;
    }

    // If A is dragged from 4 to 7, where B stands, this sends A to 7 and B to 4. If A comes from
    // outside the formation, source is NOWHERE and just A to 7 is sent. If A is dragged out of 4,
    // the empty id goes to 4. A general from outside who is dropped outside gives no change and no
    // message.
    std::vector<ArrayMemberRecord> changes;
    if (target != NOWHERE)
        changes.push_back({*dragged, target});
    if (source != NOWHERE) // two generals change places; who goes out leaves his own free
        changes.push_back({occupant, source});
    if (!changes.empty())
        FormationArrayMessages::CG_CHANGE_PET_ARRAY(selectDeploy, changes);
}

// ---- What the server says

void ArrayTalentController::onArrayList(const std::vector<Ref<ArrayRecord>>& arrays) {
    arrays_.end();
    arrayList = arrays;
    showArrays();
}

void ArrayTalentController::onArrayUpdate(const Ref<ArrayRecord>& array) {
    if (array->inUse)
        roster().markArrayMembers(*array);
    // A known formation is replaced at its own place and a new one goes to the end, so indexes
    // held elsewhere still mean the same formation.
    const auto known = std::ranges::find(arrayList, array->id, &ArrayRecord::id);
    if (known == arrayList.end())
        arrayList.push_back(array);
    else
        *known = array;
    showArrays();
}

void ArrayTalentController::showArrays() {
    // A selection that still exists is kept. Otherwise the one in use is taken, or the first if
    // none is: max(-1, 0) is 0.
    if (!getArray(selectDeploy))
        selectDeploy = arrayList.empty() ? -1 : std::max(arrayInUse(), 0);
    views().deploy.tell(&DeployPanel::updateArrays);
}

void ArrayTalentController::onUseArrayResult(int result) {
    use_.end();
    const int requested = std::exchange(requestedUse_, -1); // the player may look at another one by now
    if (!result)
        return;
    if (const Ref<ArrayRecord> chosen = getArray(requested)) {
        // The flag is cleared on the others in the same pass, since arrayInUse takes the first one
        // that has it.
        for (const Ref<ArrayRecord>& array : arrayList)
            array->inUse = array == chosen ? result : 0;
        views().deploy.tell(&DeployPanel::onArrayUsed);
    }
    // Without a request of our own, the formation looked at counts as the one meant.
    if (const Ref<ArrayRecord> used = getArray(requested == -1 ? selectDeploy : requested))
        roster().markArrayMembers(*used);
}

void ArrayTalentController::onLeaderPosition(int index, int position) {
    if (const Ref<ArrayRecord> array = getArray(index))
        for (PropertyPair& prop : array->props)
            if (prop.key == GamePropertyKeys::TEAM_LEADER_POSITION)
                prop.value = std::to_string(position);
    views().deploy.tell(&DeployPanel::showLeaderPosition, index, position);
}

void ArrayTalentController::onTalentList(const std::vector<Ref<ArrayTalentRecord>>& talents) {
    talents_.end();
    talentList = talents;
    views().talentResearch.tell(&TalentResearchPanel::updateList);
}

void ArrayTalentController::onTalentUpdate(const Ref<ArrayTalentRecord>& talent) {
    // Matched by id and replaced in place; a talent that the list does not hold is not added.
    std::ranges::replace_if(
        talentList, [&](const Ref<ArrayTalentRecord>& known) { return known->id == talent->id; }, talent);
    views().talentResearch.tell(&TalentResearchPanel::updateList);
    SoundManager::playAudio(SoundEffectIds::ITEM_LEVELUP);
}

void ArrayTalentController::clear() {
    arrayList.clear();
    talentList.clear();
    selectDeploy = requestedUse_ = -1;
    arrays_ = talents_ = use_ = {};
}
