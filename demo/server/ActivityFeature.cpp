/*
 * Runs the daily activities on a clock that only the "hour" event moves. The player gets the whole
 * list with its times when he enters and after each strike of the hour, and the requests to take
 * part are checked against the same clock. A double is nothing but a day stored under the
 * activity's kind: registering writes it, and enter looks whether it is due and pays. The fights
 * and the debate themselves belong to other features, to which a request is passed on.
 */
#include "demo/server/BossFeature.h"
#include "demo/server/CampFeature.h"
#include "demo/server/ChatFeature.h"
#include "demo/server/DailyCountersFeature.h"
#include "demo/server/DebateFeature.h"
#include "demo/server/PlayerFeature.h"
#include "game/config/FunctionRightIds.h"
#include "game/config/GamePropertyKeys.h"
#include "game/config/OpcodeTable.h"
#include "game/data/PropertyPair.h"

#include <algorithm>

namespace {

using Rights = FunctionRightIds;

// These numbers go to the client and are part of the key under which a double is stored, so they
// have to stay as they are.
enum Kind { BEAST_AT_NOON = 1, CAMPS = 2, BEAST_AT_DUSK = 3, DEBATE = 6 };

struct Activity {
    Kind kind;
    int right;
    int hour, minute, endHour, endMinute;
    const char *name, *description, *icon;
};
// Sent in this order, which is not the order of the hours. A kind may occur only once, because the
// searches stop at the first match.
const std::vector<Activity> ACTIVITIES = {
    {BEAST_AT_DUSK, Rights::BOSS, 19, 0, 19, 30, "The Great Beast at dusk",
     "It has smelled the cooking fires. Whoever strikes it is paid in coins.", "active_dusk"},
    {CAMPS, Rights::CAMP_ACTIVITY, 21, 0, 21, 30, "Battle of the Camps",
     "Wei, Shu and Wu meet at the Red Cliffs. Each victory brings prestige to you and your camp.", "active_camp"},
    {DEBATE, Rights::DEBATE, 22, 0, 22, 15, "Debate of the Scholars",
     "Ten questions about rivers, books and battles. Choose the scholar who is right.", "active_debate"},
    {BEAST_AT_NOON, Rights::BOSS, 12, 0, 12, 30, "The Great Beast at noon",
     "It sleeps until the sun is high. Whoever strikes it is paid in coins.", "active_beast"},
};

// The activities of the day. The player takes part, or sends a double. It is ten past seven in the evening, until an
// event such as "hour 22" changes the time.
class ActivityFeature : public DemoFeature {
public:
    explicit ActivityFeature(DemoPlayer& owner) : DemoFeature(owner) {
        on(OpcodeTable::CG_ENTER_ACTIVITY, &ActivityFeature::CG_ENTER_ACTIVITY);
        on(OpcodeTable::CG_DOLL_STATUS, &ActivityFeature::CG_DOLL_STATUS);
        on(OpcodeTable::CG_VIP_DOLL_REGIST, &ActivityFeature::CG_VIP_DOLL_REGIST);
        event("hour", &ActivityFeature::strike);
    }

    // A double is back as soon as his activity is over, so at the latest on the next day.
    void enter() override {
        // The stored day is the one whose activity the double attends. With 100 stored, he is not
        // due on day 100 while the activity lasts, as 101 > 100. He is due once it has ended, as
        // 100 <= 100, and on day 101 in any case.
        for (const Activity& activity : ACTIVITIES)
            if (const int day = dayOfDouble(activity.kind); day != 0 && day + !hasEnded(activity) <= today())
                pay(activity);
        ByteWriter body;
        body.writeShort(int(ACTIVITIES.size()));
        for (const Activity& activity : ACTIVITIES) {
            body.writeInt(activity.kind).writeInt(activity.kind).writeInt(activity.right);
            body.writeShort(activity.hour).writeShort(activity.minute);
            body.writeShort(activity.endHour).writeShort(activity.endMinute);
            body.writeUTF(activity.name).writeUTF(activity.description).writeUTF(activity.icon);
            body.writeByte(hasBegun(activity)).writeByte(hasEnded(activity)).writeShort(2);
            PropertyPair{1, activity.kind == DEBATE ? "0" : "1"}.write(body); // a double can go
            PropertyPair{2, activity.kind == CAMPS ? "1" : "0"}.write(body);  // camps fight
        }
        player.send(OpcodeTable::GC_ACTIVITY_LIST, body);
    }

private:
    bool hasBegun(const Activity& activity) const { return now_ >= activity.hour * 60 + activity.minute; }
    // The end itself no longer belongs to the activity: dusk runs from minute 1140 to 1169.
    bool hasEnded(const Activity& activity) const { return now_ >= activity.endHour * 60 + activity.endMinute; }

    void strike(int hour) {
        now_ = hour * 60;
        // Entering again pays the doubles that this hour brings home and sends the list with its
        // new states.
        enter();
        if (hour == 21)
            player.feature<CampFeature>().open();
    }

    // A double brings three quarters of what ten fights against the beast are worth.
    void pay(const Activity& activity) {
        // Cleared before the payment, for enter runs again at each strike and would otherwise pay
        // twice.
        dayOfDouble(activity.kind) = 0;
        PlayerFeature& role = player.feature<PlayerFeature>();
        // At level 7 that is 3150 coins and 52 prestige, as the half is dropped.
        const int level = role.has(GamePropertyKeys::LEVEL), coins = level * 450, prestige = level * 15 / 2;
        role.change(GamePropertyKeys::COIN, coins);
        role.change(GamePropertyKeys::PRESTIGE, prestige);
        player.feature<ChatFeature>().tell("Your double is back. " + std::string(activity.name) + " has brought you " +
                                           std::to_string(coins) + " coins and " + std::to_string(prestige) +
                                           " prestige.");
    }

    void CG_ENTER_ACTIVITY(ByteReader& body) {
        const int kind = body.readInt();
        const auto activity = std::ranges::find(ACTIVITIES, kind, &Activity::kind);
        // The client's list may be older than the clock, so the times are checked again here. An
        // unknown kind must be caught first, before the iterator is used.
        if (activity == ACTIVITIES.end() || !hasBegun(*activity) || hasEnded(*activity))
            return player.server.complain("activity " + std::to_string(kind) + " does not run");
        // Both beasts, at noon and at dusk, end up in the last branch.
        if (kind == DEBATE)
            player.feature<DebateFeature>().join();
        else if (kind == CAMPS)
            player.feature<CampFeature>().visit();
        else
            player.feature<BossFeature>().visit();
    }

    void CG_DOLL_STATUS(ByteReader&) { sendDoubles(); }

    void CG_VIP_DOLL_REGIST(ByteReader& body) {
        const int kind = body.readInt();
        const bool goes = body.readByte();
        const auto activity = std::ranges::find(ACTIVITIES, kind, &Activity::kind);
        if (activity == ACTIVITIES.end())
            return player.server.complain("there is no activity " + std::to_string(kind));
        // At ten past seven the noon beast is over, so on day 100 its double is stored with 101,
        // while the one for dusk gets 100. Zero calls him back without pay.
        dayOfDouble(kind) = goes ? today() + hasEnded(*activity) : 0; // what is over takes place again tomorrow
        sendDoubles();
    }

    void sendDoubles() {
        // The number of doubles has to precede them in the message but is known only after the
        // loop, so they are gathered apart.
        ByteWriter doubles;
        int count = 0;
        for (const Activity& activity : ACTIVITIES)
            if (dayOfDouble(activity.kind)) {
                doubles.writeInt(activity.kind);
                ++count;
            }
        player.send(OpcodeTable::GC_ACTIVITY_DOLL_LIST, ByteWriter().writeShort(count).writeBytes(doubles));
    }

    static int today() { return DailyCountersFeature::today(); }
    // A reference into the player's stored numbers, so that an assignment is kept with him.
    int& dayOfDouble(int kind) const { return player.number("double at activity " + std::to_string(kind)); } // or 0

    // Starts at 1150. It does not run on by itself.
    int now_ = 19 * 60 + 10; // minutes of the day
};

const DemoFeature::Listed<ActivityFeature> activityFeature(DemoFeature::LAST); // after the rights

} // namespace
