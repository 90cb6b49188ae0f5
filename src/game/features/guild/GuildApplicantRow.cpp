/*
 * Draws one applicant as a line of texts, with an agree button to the right of the columns that
 * shows while the row is selected. setData fills the texts, and onAgree reads the row's current
 * record again at the tap, so a row that has been given other data reports the applicant it now
 * holds.
 */
#include "game/features/guild/GuildApplicantRow.h"

#include "core/config/QualityColors.h"
#include "core/net/ServerClock.h"
#include "core/ui/core/Button.h"
#include "core/utils/StringUtil.h"
#include "game/features/guild/GuildApplicantRecord.h"

namespace {

constexpr int HEIGHT = 60;
constexpr double BUTTON_GAP = 100; // behind the last column
constexpr double BUTTON_TOP = 5;

} // namespace

GuildApplicantRow::GuildApplicantRow()
    : ColumnRow("guildUI_checkgrid", HEIGHT, 18, "Column_check"),
      agreeBtn_(make<Button>("", "component_btn_agree", "component_btn_agree", "", "", true)) {
    agreeBtn_->setPosition(columns.width() + BUTTON_GAP, BUTTON_TOP);
    agreeBtn_->glowOnPress = true;
    agreeBtn_->clickCallBack = {this, &GuildApplicantRow::onAgree};
    add(agreeBtn_);
}

void GuildApplicantRow::setData(const Ref<DataGridRowBase>& data) {
    ColumnRow::setData(data);
    if (const Ref<GuildApplicantRecord> applicant = data.as<GuildApplicantRecord>())
        setTexts({applicant->name, std::to_string(applicant->level), std::to_string(applicant->rankLevel),
                  StringUtil::secondtoDelayTime(ServerClock::getServerNowSec() - applicant->applyTime)},
                 QualityColors::WHITE2);
}

void GuildApplicantRow::setSelected(bool selected) {
    ColumnRow::setSelected(selected);
    agreeBtn_->setVisible(selected);
}

void GuildApplicantRow::onAgree() {
    if (const Ref<GuildApplicantRecord> applicant = Ref(data()).as<GuildApplicantRecord>())
        agreeCallBack(applicant->playerId);
}
