/*
 * Shows the guild's log as a grid under a head with two columns, and replaces all entries with
 * each new log.
 */
#include "game/features/guild/GuildLogList.h"

#include "core/ui/datagrid/ColumnHead.h"
#include "core/ui/datagrid/GridList.h"
#include "game/features/guild/GuildLogRecord.h"
#include "game/features/guild/GuildLogRow.h"

GuildLogList::GuildLogList() : logs_(make<GridList>(&GridList::row<GuildLogRow>, "guildUI_loggrid")) {
    // The head takes the same layout name as the grid and its rows, so that the columns match.
    add(make<ColumnHead>("guildUI_loggrid", std::vector<std::string>{"guildlog_label_log", "guildlog_label_time"}));
    add(logs_);
}

void GuildLogList::updateLog(const std::vector<Ref<GuildLogRecord>>& logs) {
    logs_->recycleItems();
    for (const Ref<GuildLogRecord>& log : logs)
        logs_->addItem(log, false);
    logs_->reorderItems();
}
