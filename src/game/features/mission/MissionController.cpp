/*
 * Stores missions by city and stages by mission as the server sends them, and decides which window
 * opens on an answer. A getter that misses a mission list sends the request and returns nothing;
 * the matching setter later stores the list and carries on from there. Setters store first and
 * turn to windows and to the hero's way-finding afterwards, because these read the lists back from
 * here. Later news changes the shared records in place, and is dropped for a mission or stage that
 * is not known.
 */
#include "game/features/mission/MissionController.h"

#include "core/res/ResourceStore.h"
#include "core/ui/core/AlertDialog.h"
#include "game/config/OpcodeTable.h"
#include "game/features/mission/MissionListPanel.h"
#include "game/features/mission/MissionMessages.h"
#include "game/features/mission/StageInfoPanel.h"
#include "game/features/mission/StageMapPanel.h"
#include "game/features/practice/IdlePracticeController.h"
#include "game/features/scene/SceneController.h"
#include "game/frame/AwaitedWindow.h"
#include "game/frame/ControllerRegistry.h"
#include "game/frame/ViewManager.h"
#include "game/widgets/PriceQuestion.h"

#include <algorithm>

namespace {

SceneController& scene() {
    return controllers().scene();
}

// Other scenes cover the gate that opens the list of missions.
bool isInCity() {
    return views().curSceneType == SceneTypeIds::CITY || views().curSceneType == SceneTypeIds::HEGEMONCITY;
}

// Returns the first match, or null. The projection reads the id through each Ref, so the list must
// hold no null entries.
template <class Record> Ref<Record> findById(const std::vector<Ref<Record>>& records, int id) {
    const auto found = std::ranges::find(records, id, &Record::id);
    return found == records.end() ? nullptr : *found;
}

} // namespace

void MissionController::clear() {
    missionList_.clear();
    eliteMissionList_.reset();
    stageList_.clear();
}

// ---- Missions

void MissionController::loadMissionList(int sceneId) {
    // The copy keeps the list whole while updateView runs windows and way-finding, even if one of
    // them replaces or clears the stored entry. For an unknown list nothing happens here until
    // setMissionList gets the answer.
    if (const Missions* known = getMissionList(sceneId))
        updateView(Missions(*known));
}

// The pointer leads into missionList_ and is good only until clear; a new list for the same city
// changes what it points to. Each call for an unknown city sends a further request.
const MissionController::Missions* MissionController::getMissionList(int sceneId) const {
    if (const auto known = missionList_.find(sceneId); known != missionList_.end())
        return &known->second;
    MissionMessages::CG_GET_NORMAL_MISSION_LIST(sceneId);
    return nullptr;
}

// Returns the list as known before the answer, so a caller can show it at once and again when
// setEliteMissionList brings the new one.
const MissionController::Missions* MissionController::requestEliteMissions() const {
    MissionMessages::CG_GET_ELITE_MISSION_LIST();
    return eliteMissionList_ ? &*eliteMissionList_ : nullptr;
}

// Normal missions win if an id occurs in both lists. An id not found among them can cause a
// request for the elite list.
Ref<MissionRecord> MissionController::getMission(int id) const {
    const Ref<MissionRecord> normal = getNormalMission(id);
    return normal ? normal : getEliteMission(id);
}

Ref<MissionRecord> MissionController::getNormalMission(int id) const {
    for (const auto& [sceneId, missions] : missionList_)
        if (const Ref<MissionRecord> mission = findById(missions, id))
            return mission;
    return nullptr;
}

Ref<MissionRecord> MissionController::getEliteMission(int id) const {
    const Missions* missions = eliteMissionList_ ? &*eliteMissionList_ : requestEliteMissions();
    return missions ? findById(*missions, id) : nullptr;
}

// The list is stored even if the window is not to open. It has to be stored first: when the panel
// opens, it reads the city's list through getMissionList, which would otherwise ask the server
// again.
void MissionController::setMissionList(int sceneId, const Missions& missions) {
    missionList_[sceneId] = missions;
    updateView(missions,
               AwaitedWindow<OpcodeTable::CG_GET_NORMAL_MISSION_LIST, OpcodeTable::CG_CLICK_BUILDING>::takeFor(
                   views().mission));
}

void MissionController::updateView(const Missions& missions, bool opens) {
    MissionListPanel& list = views().mission(); // it also opens the mission for which a hero has set out
    // Reaches only a list that is already open; one opened below fetches its missions itself in
    // onShow.
    list.update(missions, MissionStageStates::MISSION_NORMAL);
    if (opens && !scene().findingWay() && isInCity())
        list.show();
    // Comes last and in any case, since a hero on his way may have been waiting for this list. The
    // panel exists by now and can hear GOTO_STAGEMAP even while closed.
    scene().continueFindWay();
}

// Unlike a city's list, this one never opens the window.
void MissionController::setEliteMissionList(const Missions& missions) {
    eliteMissionList_ = missions;
    MissionListPanel& list = views().mission();
    list.update(missions, MissionStageStates::MISSION_BEST);
    scene().continueFindWay();
}

void MissionController::updateMissionState(int missionId, int state, int starTotal) {
    const Ref<MissionRecord> mission = getMission(missionId);
    if (!mission)
        return;
    mission->state = state;
    mission->starTotal = starTotal;
    views().mission.tell(&MissionListPanel::updateCell, *mission);
}

void MissionController::showMissionNotice(const std::string& text) {
    PriceQuestion::onRefusal(); // most of these are refusals
    AlertDialog::confirm(text);
}

// The check comes first because loadMissionList would send a request of its own for an unknown
// list, besides what the server does after false.
bool MissionController::openFunction(int sceneId) {
    if (!missionList_.contains(sceneId))
        return false;
    loadMissionList(sceneId);
    return true;
}

// ---- Stages

const MissionController::Stages& MissionController::getStageList(int missionId) const {
    // Gives the returned reference something lasting to point to. Callers cannot tell an unknown
    // mission from one without stages.
    static const Stages none;
    const auto known = stageList_.find(missionId);
    return known == stageList_.end() ? none : known->second.stages;
}

std::string MissionController::getStageTitle(int missionId) const {
    const auto known = stageList_.find(missionId);
    return known == stageList_.end() ? "" : known->second.titleImage;
}

Ref<StageRecord> MissionController::getStage(int missionId, int stageId) const {
    return findById(getStageList(missionId), stageId);
}

// Walks backwards through the list's order, not by ids. If the first stage is passed, the second
// locked and the third limited, asking for the third gives the first. If the first is closed too,
// there is nothing to enter and the result is null.
Ref<StageRecord> MissionController::getReachableStage(int missionId, int stageId) const {
    const Stages& stages = getStageList(missionId);
    auto stage = std::ranges::find(stages, stageId, &StageRecord::id);
    if (stage == stages.end())
        return nullptr;
    const auto isClosed = [](const Ref<StageRecord>& at) {
        return at->state == MissionStageStates::STAGE_LOCK || at->state == MissionStageStates::STAGE_LIMITED;
    };
    while (isClosed(*stage)) {
        // Has to be checked before the step back, which must not go past the first stage.
        if (stage == stages.begin())
            return nullptr;
        --stage;
    }
    return *stage;
}

bool MissionController::hasPassedStage(int missionId) const {
    return std::ranges::any_of(getStageList(missionId), [](const Ref<StageRecord>& stage) {
        return stage->state == MissionStageStates::STAGE_PASS;
    });
}

bool MissionController::isInMission() const {
    // Asks only for a map that has been made, so that the question itself does not create one.
    const StageMapPanel* map = views().stageMap.ifMade();
    return map && map->isOpen();
}

void MissionController::requestStageList(int missionId) {
    MissionMessages::CG_GET_STAGE_LIST(missionId);
}

void MissionController::requestStageDetail(int stageId) {
    MissionMessages::CG_GET_STAGE_DETAIL(stageId);
}

void MissionController::setStageList(int missionId, const std::string& titleImage, int missionKind,
                                     const Stages& stages) {
    // Stored before the check for a late answer, so the stages are known even when the map stays
    // closed. The old records are replaced, not updated: a StageRecord kept from before gets no
    // further news.
    stageList_[missionId] = {stages, titleImage};
    if (AwaitedWindow<OpcodeTable::CG_GET_STAGE_LIST, OpcodeTable::CG_REFRESH_RAID>::takeLate(views().stageMap))
        return;
    views().stageMap().showMap(missionId, missionKind);
    scene().finishFindWay();
    controllers().practice().stopPractice();
}

void MissionController::showStageDetail(const StageDetailRecord& detail) {
    // Called on its own line so that it runs for an unknown stage too; inside the condition below
    // it could be skipped.
    const bool isLate = AwaitedWindow<OpcodeTable::CG_GET_STAGE_DETAIL>::takeLate(views().stageInfo);
    const Ref<StageRecord> stage = getStage(detail.missionId, detail.stageId);
    // The last argument is true for a mission that is not among the normal ones.
    if (stage && !isLate)
        views().stageInfo().showStage(detail, stage, !getNormalMission(detail.missionId));
}

void MissionController::updateStageState(int stageId, int missionId, int state, int stars, int missionStarCount,
                                         int missionProgress) {
    // Also keeps getMission from asking for the elite list on account of a mission that was never
    // opened.
    if (!stageList_.contains(missionId))
        return;
    if (const Ref<MissionRecord> mission = getMission(missionId)) {
        mission->starCount = missionStarCount;
        mission->progress = missionProgress;
    }
    if (const Ref<StageRecord> stage = getStage(missionId, stageId)) {
        stage->state = state;
        stage->stars = stars;
    }
    scene().pointFindStage();
}

// Only sets the limit and lifts none: stages not named keep their state. It must follow
// setStageList, or the news is lost. getReachableStage passes over these stages from then on.
void MissionController::setLimitedStages(int missionId, const std::vector<int>& stageIds) {
    if (!stageList_.contains(missionId))
        return;
    for (const Ref<StageRecord>& stage : getStageList(missionId))
        if (std::ranges::find(stageIds, stage->id) != stageIds.end())
            stage->state = MissionStageStates::STAGE_LIMITED;
    views().stageMap.tell(&StageMapPanel::refreshStages);
}

// Groups by id, and takes level, name and icon from the first monster of each group. The ids 7, 9,
// 7 give two lines, 7 with a count of 2 and then 9 with a count of 1.
std::vector<MissionDropLabel> MissionController::sumMosnterNum(const std::vector<MissionMonsterRecord>& monsters) {
    struct Group {
        MissionMonsterRecord first;
        int count;
    };
    std::vector<Group> groups;
    for (const MissionMonsterRecord& monster : monsters) {
        const auto known = std::ranges::find(groups, monster.id, [](const Group& group) { return group.first.id; });
        if (known == groups.end())
            groups.push_back({monster, 1});
        else
            ++known->count;
    }
    std::vector<MissionDropLabel> labels;
    for (const auto& [first, count] : groups)
        labels.push_back({ResourceStore::getLang("monsterItemName", {first.level, first.name, count}), first.iconId});
    return labels;
}
