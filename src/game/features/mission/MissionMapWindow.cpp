/*
 * Shows missions as a grid of entries in a scroll list and reports what the player presses through
 * callbacks. A tab or the tax button only calls kindCallback or taxCallback; the owner then
 * supplies the matching list through setMissions. entries_ holds the entries in the order of the
 * list, so that updateCell can find them again.
 */
#include "game/features/mission/MissionMapWindow.h"

#include "core/res/ResourceStore.h"
#include "core/res/SkinResources.h"
#include "core/ui/core/WindowParts.h"
#include "core/ui/scroll/ScrollList.h"
#include "core/ui/tab/TabBar.h"
#include "core/ui/txt/BaseTextField.h"
#include "game/config/PanelIds.h"
#include "game/features/mission/MissionEntryItem.h"

MissionMapWindow::MissionMapWindow()
    : tabs_(make<TabBar>()), list_(make<ScrollList>("missionContent", this, false, true, true)) {
    panelId = PanelIds::MISSION;
    setTitle(ResourceStore::getLang("mission_title"));
    add(SkinResources::getRectShape("component_bg_rect", "missionbg"));
    // The list got this window in the initialiser, before the background was added, so it has to
    // be raised above it.
    list_->bringToFront();

    tabs_->setStyleName("missionTabar");
    // The lambda reads kindCallback at the press, so the owner can set it after construction.
    tabs_->addItem("missionNormal", {this, [this] { kindCallback(MissionStageStates::MISSION_NORMAL); }});
    tabs_->addItem("missionBest", {this, [this] { kindCallback(MissionStageStates::MISSION_BEST); }});
    add(tabs_);

    taxLayout_->add(make<StyledLabel>("missin.taxDesc", "missionTaxLabel"));
    addButton(*taxLayout_, "missonTaxBtn", "tax_title", {this, [this] { taxCallback(); }});
    taxLayout_->setVisible(false);
    add(taxLayout_);
}

void MissionMapWindow::setMissions(const MissionController::Missions& missions) {
    const StyleRecord size = ResourceStore::getStyle("missionItem");
    // The list and entries_ are emptied together, so that updateCell never refreshes entries of an
    // earlier list.
    list_->removeAll();
    entries_.clear();
    for (const Ref<MissionRecord>& mission : missions) {
        const int place = int(entries_.size());
        const Ref<MissionEntryItem> entry = make<MissionEntryItem>(mission);
        // The remainder gives the column and the whole division the row: with 4 columns, place 5
        // stands in column 1 of row 1, at (size.w, size.h).
        entry->setPosition(place % COLUMNS * size.w, double(place / COLUMNS) * size.h);
        list_->add(entry);
        entries_.push_back(entry);
    }
    list_->reset();
}

// Only the id of the argument is used: the entry draws from the record it was made with. An id
// that is not in the list changes nothing.
void MissionMapWindow::updateCell(const MissionRecord& mission) {
    for (const Ref<MissionEntryItem>& entry : entries_)
        if (entry->mission().id == mission.id)
            entry->refresh();
}

void MissionMapWindow::selectIndex(int index) {
    tabs_->selectIndex(index);
}

void MissionMapWindow::setTaxVisible(bool visible) {
    taxLayout_->setVisible(visible);
}
