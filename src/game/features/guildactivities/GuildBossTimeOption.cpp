/*
 * Represents one weekday and hour at which the guild's boss may come, as a check box with a mark
 * beside it. updateView sets the week and the chosen slots, and the other methods build on that.
 * Whether the hour has passed is worked out from the server clock at each call, so the answer can
 * change without a new updateView.
 */
#include "game/features/guildactivities/GuildBossTimeOption.h"

#include "core/config/QualityColors.h"
#include "core/net/ServerClock.h"
#include "core/res/ResourceStore.h"
#include "core/ui/tab/CheckBox.h"
#include "core/ui/txt/BaseTextField.h"
#include "core/utils/Html.h"

namespace {

// Weekdays count from 1 for Monday, so weekday 3 reads entry 2, "wednesday". A weekday outside 1
// to 7 would read past the table.
constexpr const char* WEEKDAYS[] = {"monday", "tuesday", "wednesday", "thursday", "friday", "saturday", "sunday"};

} // namespace

GuildBossTimeOption::GuildBossTimeOption(int slotNumber, int weekday, int hour)
    : slot(slotNumber), weekday_(weekday), hour_(hour), box_(make<CheckBox>("")),
      mark_(BaseTextField::styled("guildbossset_selected")) {
    box_->setStyleName("guildbossset_checkbox");
    box_->clickCallBack = {this, [this] { selectCallBack(); }};
    add(box_);
    add(mark_);
}

// The boss comes at the full hour, so an hour has passed as soon as it begins.
bool GuildBossTimeOption::isPassed() const {
    // For Wednesday at 20, this is false on Wednesday at 19, and true from 20 on and on Thursday.
    // An option of next week has never passed.
    const int today = ServerClock::getCurrentDay();
    return isThisWeek_ && (today > weekday_ || (today == weekday_ && ServerClock::getCurrentHour() >= hour_));
}

void GuildBossTimeOption::updateView(int firstSlot, int secondSlot, bool isThisWeek) {
    // The week has to be stored before the calls of isPassed below, which depend on it.
    isThisWeek_ = isThisWeek;
    isBossTime_ = slot == firstSlot || slot == secondSlot;
    // The tick is cleared even for a slot that is already a boss time; the mark shows that, and
    // the box is only for a new choice.
    box_->setSelected(false);
    box_->setDisabled(isPassed());
    box_->fitText(ResourceStore::getLang("guildbossset_checkbox",
                                         {ResourceStore::getLang(isThisWeek ? "currentweek" : "nextweek"),
                                          ResourceStore::getLang(WEEKDAYS[weekday_ - 1]), hour_, "00"}));
    mark_->setVisible(isBossTime_);
    mark_->singleLineHtml(
        isPassed() ? Html::coloured(ResourceStore::getHtmlLang("guildbossset_challenges"), QualityColors::RED)
                   : ResourceStore::getHtmlLang("guildbossset_selected"));
}

// Locking spares a ticked box, so that the player can still untick it. Passed options are skipped,
// or unlocking would enable them again.
void GuildBossTimeOption::setLocked(bool lock) {
    if (!isPassed())
        box_->setDisabled(lock && !box_->selected());
}

bool GuildBossTimeOption::selected() const {
    // A boss time that has passed counts as selected without a tick, as its box is disabled. One
    // still to come counts only once it is ticked.
    return (isBossTime_ && isPassed()) || box_->selected();
}
