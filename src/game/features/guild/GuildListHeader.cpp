/*
 * Joins the column titles and the filter box, and keeps no state besides the box's own: select()
 * reads the tick straight from it, and a tap passes it on through filterCallBack.
 */
#include "game/features/guild/GuildListHeader.h"

#include "core/res/ResourceStore.h"
#include "core/ui/datagrid/ColumnHead.h"
#include "core/ui/tab/CheckBox.h"

GuildListHeader::GuildListHeader() : filter_(make<CheckBox>(ResourceStore::getHtmlLang("guildall_applycheck"))) {
    add(make<ColumnHead>("guildall_list", std::vector<std::string>{"guildall_rank", "guildall_name", "guildall_chair",
                                                                   "guildall_level", "guildall_num"}));
    filter_->setStyleName("guildall_apply");
    filter_->clickCallBack = {this, [this] { filterCallBack(filter_->selected()); }};
    add(filter_);
}

bool GuildListHeader::select() const {
    return filter_->selected();
}

void GuildListHeader::setSelect(bool on) {
    filter_->setSelected(on);
}

void GuildListHeader::setCanFilter(bool can) {
    // Only the visibility changes; select() still answers from the box while it is hidden.
    filter_->setVisible(can);
}
