/*
 * Sends the player's requests and turns the server's lists into the rows on show. updateList has
 * three ways: an answer marked by isSearch_ is shown from its beginning, one under the apply
 * filter is shown alone, and any other is joined to the pages in pages_. A request sets the mark,
 * and the next list or closing the window takes it away.
 */
#include "game/features/guild/GuildListPanel.h"

#include "core/config/NotificationIds.h"
#include "game/features/guild/GuildConstants.h"
#include "game/features/guild/GuildController.h"
#include "game/features/guild/GuildListView.h"
#include "game/features/guild/GuildMessages.h"
#include "game/frame/ControllerRegistry.h"

namespace {

GuildController& guild() {
    return controllers().guild();
}

} // namespace

GuildListPanel::GuildListPanel() : window_(own<GuildListView>()) {
    window_->searchCallBack = {this, &GuildListPanel::search};
    window_->filterCallBack = {this, &GuildListPanel::onFilter};
    window_->actionCallBack = {this, &GuildListPanel::onAction};
    window_->backCallBack = {this, &GuildListPanel::backToOwnGuild};
    window_->createCallBack = {this, [](const std::string& name) { guild().createGuild(name); }};
}

bool GuildListPanel::isApplyFilterOn() const {
    return window_->isApplyFilterOn();
}

void GuildListPanel::updateList(const std::vector<Ref<GuildRankRecord>>& guilds, int pageCount, int page) {
    if (isSearch_) {
        isSearch_ = false;
        window_->updateList(guilds, true);
    } else if (isApplyFilterOn()) {
        window_->updateList(guilds);
    } else {
        keepPage(guilds, page);
        window_->updateList(shown_);
        // With curPage_ at 3 of 5 pages there is more to load; at 5 there is not.
        window_->setHasMore(pageCount > curPage_);
    }
    if (isApplyFilterOn())
        window_->setHasMore(false); // the server would send more of all guilds
    if (!isOpen())
        show();
}

// A page is not kept when those before it are missing: the list would have a hole.
void GuildListPanel::keepPage(const std::vector<Ref<GuildRankRecord>>& guilds, int page) {
    // With pages 1 and 2 kept and curPage_ at 2, page 3 is taken and page 4 dropped. The first
    // page to arrive is taken whatever its number.
    if (!pages_.empty() && page > curPage_ + 1)
        return;
    // The flag is true only for a number not yet kept. A page that comes again replaces its old
    // rows, and curPage_ goes to the highest page kept: with 1 to 3 there, a new page 2 leaves it
    // at 3.
    const bool isNew = pages_.insert_or_assign(page, guilds).second;
    curPage_ = isNew ? page : pages_.rbegin()->first;
    shown_.clear();
    // The map runs in order of page number, so the rows do too, whatever order the pages came in.
    for (const auto& [number, kept] : pages_)
        shown_.insert(shown_.end(), kept.begin(), kept.end());
}

void GuildListPanel::onShow() {
    heard.add(NotificationIds::SCROLL_UPDATE, {this, &GuildListPanel::loadMore});
    window_->applyGuildState(guild().hasGuild());
}

void GuildListPanel::updateGuildState() {
    // A closed window can be left alone, since onShow asks for the state itself.
    if (isOpen())
        window_->applyGuildState(guild().hasGuild());
}

void GuildListPanel::onClose() {
    isSearch_ = false; // the answer may still be on its way, and the next one is for the whole list
    window_->clear();
}

void GuildListPanel::refreshList() {
    guild().openList(isApplyFilterOn(), 0);
}

void GuildListPanel::search(const std::string& guildName, const std::string& chairName) {
    GuildMessages::CG_SEARCH_GUILD(guildName, chairName);
    // With both names empty the answer is not marked, so it goes the way of an ordinary page.
    isSearch_ = !guildName.empty() || !chairName.empty();
}

void GuildListPanel::onFilter(bool on) {
    if (on)
        GuildMessages::CG_QUERY_APPLY_GUILD_LIST();
    else
        GuildMessages::CG_QUERY_GUILD_LIST(1);
    isSearch_ = on; // the answer is shown from its beginning, as that of a search is
}

void GuildListPanel::loadMore() {
    // curPage_ moves only when the answer arrives. A second call before that asks for the same
    // page again, which keepPage replaces rather than doubles.
    GuildMessages::CG_QUERY_GUILD_LIST(curPage_ + 1);
}

void GuildListPanel::onAction(int action, const Long64& guildId) {
    switch (action) {
    case GuildConstants::APPLY_TO_GUILD:
        return GuildMessages::CG_APPLY_GUILD(guildId);
    case GuildConstants::CANCELAPPLY_GUILD:
        GuildMessages::CG_CANCEL_APPLY(guildId);
        // Under the filter the list is asked for anew after the cancellation, or the guild would
        // stay among those applied to.
        if (isApplyFilterOn())
            GuildMessages::CG_QUERY_APPLY_GUILD_LIST();
        return;
    case GuildConstants::SHOW_OTHERGUILD:
        return guild().openOtherGuild(guildId);
    }
}

void GuildListPanel::backToOwnGuild() {
    if (guild().hasGuild())
        guild().openOwnGuild();
}
