/*
 * Lays out the hours as options in two columns and holds the choice to two of them. A tap on a box
 * and new hours from the panel both end in updateLocks, which counts the chosen hours afresh and
 * locks or frees all options. The choice itself lives in the options; chosenSlots only reads it
 * from them.
 */
#include "game/features/guildactivities/GuildBossTimeSettingView.h"

#include "core/res/ResourceStore.h"
#include "core/ui/core/WindowParts.h"
#include "core/ui/txt/BaseTextField.h"
#include "game/config/PanelIds.h"
#include "game/features/guildactivities/GuildBossTimeOption.h"

namespace {

struct Hour {
    int weekday, hour;
};
// An hour's slot is its index here plus one, so the order must stay that of the server's numbers:
// {6, 16} at index 5 is slot 6.
constexpr Hour HOURS[] = {{1, 21}, {2, 21}, {3, 21}, {4, 21}, {5, 21}, {6, 16}, {6, 22}, {7, 16}, {7, 22}};
constexpr int WORKDAYS = 5; // the first column; the second has the weekend

} // namespace

GuildBossTimeSettingView::GuildBossTimeSettingView() {
    panelId = PanelIds::GUILD_INFO_SET;
    applyWindowStyle("guildbossset");
    addText(*this, "guildbossset_remarks1", "guildbossset_remarks1");
    addFrame(*this, "guildbossset_timeBg", "component_bg_embed");
    const StyleRecord area = ResourceStore::getStyle("guildbossset_time"); // its size is that of an option
    for (int i = 0; i < int(std::size(HOURS)); ++i) {
        const auto option = make<GuildBossTimeOption>(i + 1, HOURS[i].weekday, HOURS[i].hour);
        // The quotient is the column and the remainder the row: index 6 goes to column 1, row 1.
        option->setPosition(area.x + i / WORKDAYS * area.w, area.y + i % WORKDAYS * area.h);
        option->selectCallBack = {this, &GuildBossTimeSettingView::updateLocks};
        options_.push_back(option);
        add(option);
    }
    confirmBtn_ =
        addButton(*this, "guildbossset_confirmBtn", "guildbossset_confirmBtn", {this, [this] { confirmCallBack(); }});
}

void GuildBossTimeSettingView::setBossTimes(int firstSlot, int secondSlot, bool isThisWeek, bool isChair) {
    isChair_ = isChair;
    confirmBtn_->setDisabled(!isChair);
    for (const Ref<GuildBossTimeOption>& option : options_)
        option->updateView(firstSlot, secondSlot, isThisWeek);
    // Comes after all options are updated, as the count includes hours that were chosen before and
    // have passed.
    updateLocks();
}

std::vector<int> GuildBossTimeSettingView::chosenSlots() const {
    std::vector<int> chosen;
    for (const Ref<GuildBossTimeOption>& option : options_)
        if (option->selected())
            chosen.push_back(option->slot);
    return chosen;
}

void GuildBossTimeSettingView::updateLocks() {
    // One such passed hour leaves room for a single new tick. Taking a tick away brings the count
    // below two and frees the others.
    const bool lock = !isChair_ || chosenSlots().size() >= MOST;
    for (const Ref<GuildBossTimeOption>& option : options_)
        option->setLocked(lock);
}
