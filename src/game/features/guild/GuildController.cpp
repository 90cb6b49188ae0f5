/*
 * Turns the player's guild actions into requests and spreads the server's answers over the guild
 * windows. Membership and rank are not stored here but read from the player's properties at each
 * question. Answers to a request pass through AwaitedWindow, which decides whether a window takes
 * them. The activity windows share one request, so openActivity notes the wanted activity in
 * awaitedActivity_ and takeFor checks and clears it.
 */
#include "game/features/guild/GuildController.h"

#include "core/res/ResourceStore.h"
#include "core/ui/core/FloatingNotice.h"
#include "game/config/OpcodeTable.h"
#include "game/features/guild/GuildConstants.h"
#include "game/features/guild/GuildListPanel.h"
#include "game/features/guild/GuildMainPanel.h"
#include "game/features/guild/GuildMessages.h"
#include "game/features/guild/OtherGuildPanel.h"
#include "game/features/guildactivities/GuildBossTimePanel.h"
#include "game/features/guildactivities/GuildFunctionPanel.h"
#include "game/features/guildactivities/GuildPrayPanel.h"
#include "game/features/guildactivities/GuildSevenStarPanel.h"
#include "game/features/guildactivities/MoneyTreePanel.h"
#include "game/features/guildactivities/SevenStarConstants.h"
#include "game/features/hud/MainHudView.h"
#include "game/features/hud/TopFunctionIds.h"
#include "game/features/hud/TopFunctionPanel.h"
#include "game/features/player/PlayerPropertyController.h"
#include "game/frame/AwaitedWindow.h"
#include "game/frame/ControllerRegistry.h"
#include "game/frame/ViewManager.h"
#include "game/widgets/PriceQuestion.h"

#include <algorithm>

namespace {

using Ops = OpcodeTable;

const Value& playerProp(int key) {
    // The const view picks the reading form of the index operator, so asking for a key does not
    // alter the map.
    return std::as_const(controllers().playerProps().playerPropMap)[key];
}

// All activities share a request. While the player waits for one, news of another one only fill its open window.
template <class View> bool takeFor(const Single<View>& view, int activity, int& awaited) {
    const View* made = view.ifMade();
    // If the player waits for activity 2 and news of 6 arrives, it is taken only by an open window
    // of 6, and the wait for 2 goes on.
    if (awaited != 0 && awaited != activity)
        return made && made->isOpen();
    awaited = 0;
    return AwaitedWindow<Ops::CG_GUILD_FUNC_CLICK>::takeFor(view);
}

} // namespace

std::string GuildController::guildId() const {
    return playerProp(GamePropertyKeys::GUILDID).toText();
}

bool GuildController::hasGuild() const {
    // Both an empty text and "0" stand for no guild.
    const std::string id = guildId();
    return !id.empty() && id != "0";
}

bool GuildController::isOwn(const Long64& id) const {
    // The property is text, so the id is compared in decimal. A zero id is ruled out first, or it
    // would match the "0" of a player without a guild.
    return !id.isZero() && std::to_string(id.bits) == guildId();
}

bool GuildController::isChair() const {
    return playerProp(GamePropertyKeys::GUILDPRIV).toInt() == GuildConstants::PRIV_CHAIR;
}

bool GuildController::isGuildManager() const {
    return isChair() || playerProp(GamePropertyKeys::GUILDPRIV).toInt() == GuildConstants::PRIV_ASSITCHAIR;
}

// Works as a switch for the player's own guild window: a second call closes it. Without a guild it
// asks for the list and keeps the filter that the list window has now; if that window was never
// made, the filter counts as off.
void GuildController::openGuild() {
    const GuildMainPanel* own = views().guild.ifMade();
    const GuildListPanel* list = views().guildList.ifMade();
    if (own && own->isOpen()) {
        views().guild.close();
    } else if (hasGuild()) {
        openOwnGuild();
    } else {
        openList(list && list->isApplyFilterOn());
    }
}

void GuildController::openOwnGuild() {
    // The two answers arrive separately, in onGuildInfo and onGuildMembers.
    GuildMessages::CG_QUERY_GUILD_INFO();
    GuildMessages::CG_QUERY_GUILD_MEMBERS();
}

// The page counts only for the full list; the request for applied guilds carries none.
void GuildController::openList(bool onlyApplied, int page) {
    if (onlyApplied)
        GuildMessages::CG_QUERY_APPLY_GUILD_LIST();
    else
        GuildMessages::CG_QUERY_GUILD_LIST(page);
}

void GuildController::openOtherGuild(const Long64& guildId) {
    GuildMessages::CG_GUILD_DETAIL(guildId);
}

void GuildController::openActivity(int activityId) {
    // Noted before the request goes out, so that takeFor knows which activity the answer has to
    // belong to. A later call replaces the earlier wish.
    awaitedActivity_ = activityId;
    GuildMessages::CG_GUILD_FUNC_CLICK(activityId);
}

// The name is copied into the payment callback because the reference may be gone by the time it
// runs.
bool GuildController::createGuild(const std::string& name) {
    if (name.empty())
        FloatingNotice::showFailTip(ResourceStore::getLang("guildcreate_tip"));
    else
        PriceQuestion::pay({.pay = [name] { GuildMessages::CG_CREATE_GUILD(name); }, .subject = {name}});
    // True means that the name was not empty and the payment was put to PriceQuestion, not that
    // the guild exists.
    return !name.empty();
}

void GuildController::requestActivities() {
    // A list that is already here is not asked for again until clear empties it. A list left empty
    // by the filter in setActivityList is asked for each time.
    if (activities_.empty())
        GuildMessages::CG_QUERY_GUILD_FUNC();
}

// Reads the guild id from the player's properties, so it has to run after that property has
// changed.
void GuildController::updateGuildIcon() {
    views().guildList.tell(&GuildListPanel::updateGuildState);
    if (hasGuild()) {
        views().mainHud().topBar().addTopFunc(TopFunctionIds::GUILDACTIVITY, TopFunctionIds::IMG_GUILD,
                                              ResourceStore::getLang("top_guildactive"));
        return;
    }
    // From here on the player has no guild, so the windows that depend on one are reset or closed
    // and the icon goes.
    views().guild.tell(&GuildMainPanel::leaveGuild);
    views().guildFunction.tell(&GuildFunctionPanel::leaveGuild);
    views().guildBossTime.close();
    views().guildPray.close();
    views().guildSevenStar.close();
    views().moneytree.close();
    views().mainHud().hideTopFunc(TopFunctionIds::GUILDACTIVITY);
}

void GuildController::onGuildList(int page, int pageCount, const std::vector<Ref<GuildRankRecord>>& guilds) {
    // Three different requests are answered by this one message. Note the order below: the page
    // comes in first, but updateList takes the page count first. Both are int, so a mix-up would
    // compile.
    if (AwaitedWindow<Ops::CG_QUERY_GUILD_LIST, Ops::CG_QUERY_APPLY_GUILD_LIST, Ops::CG_SEARCH_GUILD>::takeFor(
            views().guildList))
        views().guildList().updateList(guilds, pageCount, page);
}

void GuildController::onGuildDetail(const Ref<GuildInfoRecord>& guild) {
    if (AwaitedWindow<Ops::CG_GUILD_DETAIL>::takeFor(views().otherGuild))
        views().otherGuild().showOtherGuild(guild);
}

void GuildController::onGuildInfo(const Ref<GuildInfoRecord>& guild) {
    if (AwaitedWindow<Ops::CG_QUERY_GUILD_INFO>::takeFor(views().guild))
        views().guild().showGuildInfo(guild);
}

void GuildController::onGuildMembers(const std::vector<Ref<GuildMemberRecord>>& members) {
    // Cleared before the rank is checked, so a player who is no longer chair keeps no candidates.
    // The list is renewed even when no window takes the members.
    assistants.clear();
    if (isChair())
        std::ranges::copy_if(members, std::back_inserter(assistants), [](const Ref<GuildMemberRecord>& member) {
            return member->privilege == GuildConstants::PRIV_ASSITCHAIR;
        });
    if (AwaitedWindow<Ops::CG_QUERY_GUILD_MEMBERS>::takeFor(views().guild))
        views().guild().updateMembers(members);
}

void GuildController::onGuildLogs(const std::vector<Ref<GuildLogRecord>>& logs) {
    views().guild.tell(&GuildMainPanel::updateLog, logs);
}

void GuildController::onGuildApplys(const std::vector<Ref<GuildApplicantRecord>>& applicants) {
    views().guild.tell(&GuildMainPanel::updateApplicants, applicants);
}

void GuildController::setActivityList(std::vector<GuildFunctionRecord> activities) {
    // Drops activities whose id is not in GUILD_ACTIVITYLIST: 5 stays, 3 goes. The stored list and
    // both windows get what is left.
    std::erase_if(activities, [](const GuildFunctionRecord& activity) {
        return std::ranges::find(GuildConstants::GUILD_ACTIVITYLIST, activity.id) ==
               GuildConstants::GUILD_ACTIVITYLIST.end();
    });
    activities_ = activities;
    views().guild.tell(&GuildMainPanel::updateActivities, activities_);
    views().guildFunction().updateList(activities);
}

void GuildController::onActivityStates(const std::vector<GuildActivityStateRecord>& states) {
    views().guildFunction().updateActivityStates(states);
}

void GuildController::onActivityStart(int activityId, const std::string& text) {
    views().guildFunction().markActivityStarted(activityId, text);
}

void GuildController::onActivityEnd(int activityId) {
    views().guildFunction().clearActivityStarted(activityId);
}

void GuildController::onPrayInfo(int incenseLevel, int exp, int expMax, const std::vector<Ref<GuildLogRecord>>& logs) {
    if (!takeFor(views().guildPray, GuildConstants::GUILDACTIVETY_INCENSE, awaitedActivity_))
        return;
    GuildPrayPanel& view = views().guildPray();
    view.setIncenseInfo(incenseLevel, exp, expMax, logs);
    // An open window is refilled without being shown again.
    if (!view.isOpen())
        view.show();
}

void GuildController::onBossTime(int firstSlot, int secondSlot, int weekFlag) {
    if (!takeFor(views().guildBossTime, GuildConstants::GUILDACTIVETY_BOSS, awaitedActivity_))
        return;
    views().guildBossTime().setBossTimes(firstSlot, secondSlot, weekFlag, isChair());
    views().guildBossTime().show();
}

void GuildController::onSevenStarMembers(bool opens, const std::vector<SevenStarMemberRecord>& seats) {
    // A message that does not open the window fills it only if it has been made already.
    GuildSevenStarPanel* view = opens ? &views().guildSevenStar() : views().guildSevenStar.ifMade();
    if (!view)
        return;
    view->updateSeats(seats);
    // takeFor clears awaitedActivity_, so it is asked only when the message opens the window. A
    // mere change of seats leaves the player's wait untouched.
    const bool isWanted =
        opens && takeFor(views().guildSevenStar, GuildConstants::GUILDACTIVETY_SEVENSTAR, awaitedActivity_);
    const bool isFull = seats.size() == SevenStarConstants::HUMANMAX;
    // A full set of seats goes to checkJoinResult instead of the plain opening, provided that the
    // message opens the window or the window is open already. With fewer seats, the window opens
    // only when it is wanted and still closed.
    if (isFull && (opens || view->isOpen()))
        view->checkJoinResult(seats);
    else if (isWanted && !view->isOpen())
        view->show();
}

void GuildController::onMoneyTreeInfo(const MoneyTreeRecord& tree) {
    // Kept even if the window does not take the news, because showJoinList gets no count of its
    // own and passes this one on.
    nextLevelCount_ = tree.nextLevelCount;
    if (takeFor(views().moneytree, GuildConstants::GUILDACTIVETY_MONEYTREE, awaitedActivity_))
        views().moneytree().setInfo(tree);
}

void GuildController::showJoinList(const std::vector<GuildNameLevelRecord>& joined) {
    views().moneytree.tell(&MoneyTreePanel::showJoinList, joined, nextLevelCount_);
}

// Forgets what belongs to the current player. With awaitedActivity_ back at 0, takeFor no longer
// favours one activity, and requestActivities will ask the server again.
void GuildController::clear() {
    assistants.clear();
    activities_.clear();
    awaitedActivity_ = nextLevelCount_ = 0;
}
