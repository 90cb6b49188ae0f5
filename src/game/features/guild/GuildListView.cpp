/*
 * Lays out the window with two search boxes, a header and the grid, and passes what the player
 * does in it to callbacks that are set from outside. Guilds come in through updateList(), and
 * applyGuildState() switches between what a player with a guild and one without may do. No code
 * here sends a request itself.
 */
#include "game/features/guild/GuildListView.h"

#include "core/res/ResourceStore.h"
#include "core/ui/core/WindowParts.h"
#include "core/ui/datagrid/GridList.h"
#include "core/ui/txt/InputBox.h"
#include "game/config/PanelIds.h"
#include "game/features/guild/GuildCreatePopup.h"
#include "game/features/guild/GuildListHeader.h"
#include "game/features/guild/GuildListRow.h"

GuildListView::GuildListView()
    : guildText_(make<InputBox>("guildall_guildText", "guildall_searchGuild")),
      chairText_(make<InputBox>("guildall_chairText", "guildall_searchChair")),
      createBtn_(
          addButton(*this, "guildall_create", "createGuildTitle", {this, [this] { createGuildUI_->show(*this); }})),
      backBtn_(addButton(*this, "guildall_back", "", {this, [this] { backCallBack(); }}, ButtonLook::RETURN)),
      column_(make<GuildListHeader>()),
      dataGrid_(make<GridList>(
          [this] {
              // The grid makes its rows through this function. The inner callback looks up the
              // window's actionCallBack at the tap, so that one may be set after the rows exist.
              const Ref<GuildListRow> row = make<GuildListRow>();
              row->actionCallBack = {this, [this](int action, const Long64& id) { actionCallBack(action, id); }};
              return row;
          },
          "guildall_list", true)),
      createGuildUI_(make<GuildCreatePopup>()) {
    panelId = PanelIds::GUILD_ALL;
    setTitle(ResourceStore::getLang("guildall_title"));
    for (const Ref<InputBox>& input : {guildText_, chairText_}) {
        input->enterCallBack = {this, &GuildListView::search};
        add(input);
    }
    for (const char* style : {"guildall_searchBtn", "guildall_searchBtn2"}) {
        const Ref<Button> button =
            addButton(*this, style, "", {this, &GuildListView::search}, {"guild_search", "guild_search"});
        button->glowOnPress = true;
    }
    column_->filterCallBack = {this, [this](bool on) { filterCallBack(on); }};
    add(column_);
    add(dataGrid_);
    createGuildUI_->confirmCallBack = {this, [this](const std::string& name) { createCallBack(name); }};
}

// Replaces the whole list. The old rows are given back first, and the new ones are put in order
// once after the loop, not for each guild.
void GuildListView::updateList(const std::vector<Ref<GuildRankRecord>>& guilds, bool fromTop) {
    dataGrid_->recycleItems();
    for (const Ref<GuildRankRecord>& guild : guilds)
        dataGrid_->addItem(guild, false);
    dataGrid_->reorderItems();
    if (fromTop)
        dataGrid_->resetScroll();
}

void GuildListView::setHasMore(bool hasMore) {
    dataGrid_->setShowLoadMore(hasMore);
}

void GuildListView::applyGuildState(bool hasGuild) {
    createBtn_->setVisible(!hasGuild);
    backBtn_->setVisible(hasGuild);
    column_->setCanFilter(!hasGuild);
    // A player in a guild has no use for the filter or for the popup to create one, so both go.
    if (hasGuild) {
        dropApplyFilter();
        createGuildUI_->close();
    }
    // The records are the same, but a row's colour, light and button text depend on the player's
    // guild too, so the grid gets each record again.
    for (int i = 0; i < dataGrid_->length(); ++i)
        dataGrid_->updateItem(dataGrid_->getDataAt(i));
}

bool GuildListView::isApplyFilterOn() const {
    return column_->select();
}

void GuildListView::dropApplyFilter() {
    column_->setSelect(false);
}

// Enter in either box and a tap on either button end up here, and both texts are used each time.
void GuildListView::search() {
    searchCallBack(guildText_->value(), chairText_->value());
}

// Leaves the rows and the filter as they are.
void GuildListView::clear() {
    createGuildUI_->close();
    guildText_->setValue("");
    chairText_->setValue("");
    dataGrid_->deselect();
}
