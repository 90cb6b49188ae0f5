/*
 * Shows the guild's applicants in a grid below a column head, with one button that concerns them
 * all. The grid makes its rows through the lambda given in the constructor, and a row's agree tap
 * travels through that lambda to the owner of this list. update replaces the whole content.
 */
#include "game/features/guild/GuildApplicantReviewList.h"

#include "core/res/ResourceStore.h"
#include "core/ui/core/WindowParts.h"
#include "core/ui/datagrid/ColumnHead.h"
#include "core/ui/datagrid/GridList.h"
#include "game/features/guild/GuildApplicantRecord.h"
#include "game/features/guild/GuildApplicantRow.h"

GuildApplicantReviewList::GuildApplicantReviewList()
    : applicants_(make<GridList>(
          [this] {
              const Ref<GuildApplicantRow> row = make<GuildApplicantRow>();
              // agreeCallBack is looked up when the tap comes, not when the row is made, so the
              // owner may set it after this constructor has run.
              row->agreeCallBack = {this, [this](const Long64& roleId) { agreeCallBack(roleId); }};
              return row;
          },
          "guildUI_checkgrid", true)) {
    add(make<ColumnHead>("guildUI_checkgrid",
                         std::vector<std::string>{"guild_applycation_list", "guild_applycation_level",
                                                  "guild_applycation_rank", "guild_applycation_time"},
                         "Column_check"));
    addButton(*this, "guild_applycation_cancel", "guild_applycation_cancel", {this, [this] { ignoreCallBack(); }},
              ButtonLook::PLAIN);
    add(applicants_);
}

void GuildApplicantReviewList::update(const std::vector<Ref<GuildApplicantRecord>>& applicants) {
    applicants_->deselect();
    // The old rows go before new ones are added; otherwise repeated updates would pile up the same
    // applicants.
    applicants_->recycleItems();
    for (const Ref<GuildApplicantRecord>& applicant : applicants)
        applicants_->addItem(applicant, false);
    applicants_->reorderItems();
}
