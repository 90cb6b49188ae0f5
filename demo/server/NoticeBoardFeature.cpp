#include "demo/server/DailyCountersFeature.h"
#include "demo/server/DemoNeighbours.h"
#include "demo/server/FriendsFeature.h"
#include "demo/server/ItemsFeature.h"
#include "demo/server/PlayerFeature.h"
#include "game/config/DailyCounterTypes.h"
#include "game/config/GamePropertyKeys.h"
#include "game/config/OpcodeTable.h"
#include "game/features/noticeboard/NoticeBoardTypes.h"
#include "runtime/time/Timer.h"

#include <algorithm>
#include <map>

namespace {

using Keys = GamePropertyKeys;
using States = NoticeBoardStates;
using Types = NoticeBoardTypes;

constexpr int DAYS = 8;
constexpr const char* GIFT_CODE = "PEACH GARDEN";
constexpr int TOKEN = 2001; // the item for a reward

struct Reward {
    int type, id;
    const char *name, *what, *detail, *when;
    int property, amount;
    int level = 0;         // that the player needs
    int strongFriends = 0; // the same of friends above level 50
};
const std::vector<Reward> REWARDS = {
    {Types::ACTIVITY, 1, "Forty-five winters", "<br>20,000 coins", "For everybody who has reached level 45.",
     "all year", Keys::COIN, 20'000, 45},
    {Types::ACTIVITY, 2, "Friend of the strong", "<br>150 prestige", "Have three friends above level 50.", "all year",
     Keys::PRESTIGE, 150, 0, 3},
    {Types::ACTIVITY, 3, "First steps", "<br>5,000 coins", "For everybody who has reached level 10.", "all year",
     Keys::COIN, 5'000, 10},
    {Types::EVENT, 1, "Feast of Lanterns", "<br>80 gold",
     "The first full moon of the year: each house hangs out a light.", "15th of the first month", Keys::YUANBAO, 80},
};

// The rewards of the notice board: for each day on which the player comes, for events, and for gift codes.
class NoticeBoardFeature : public DemoFeature {
public:
    explicit NoticeBoardFeature(DemoPlayer& owner) : DemoFeature(owner) {
        on(OpcodeTable::CG_GET_LOGINBONUS, &NoticeBoardFeature::CG_GET_LOGINBONUS);
        on(OpcodeTable::CG_QUERY_ACTIVITY_BONUS, &NoticeBoardFeature::CG_QUERY_ACTIVITY_BONUS);
        on(OpcodeTable::CG_GET_BONUS, &NoticeBoardFeature::CG_GET_BONUS);
        on(OpcodeTable::CG_PRIZE_PLATFORM_ACTIVE, &NoticeBoardFeature::CG_PRIZE_PLATFORM_ACTIVE);
        event("day", &NoticeBoardFeature::begin);
    }

    // The first message has nothing that can be taken, so the board does not open by itself.
    void enter() override {
        std::vector<const Reward*> first, later;
        for (const Reward& reward : REWARDS)
            if (reward.type == Types::ACTIVITY)
                (statusOf(reward) == States::GETING ? later : first).push_back(&reward);
        sendList(OpcodeTable::GC_NOTICE_BOARD_ACTIVITY_LIST, first);
        for (const Reward* reward : later) {
            ByteWriter body;
            write(body, *reward);
            player.send(OpcodeTable::GC_NOTICE_BOARD_ACTIVITY_UPDATE, body);
        }
        sendEvents();
        sendDays();
        for (const Reward& reward : REWARDS)
            told_[&reward] = statusOf(reward);
        news_.start();
    }

private:
    bool isBeginner() const { return player.feature<PlayerFeature>().isBeginner(); }
    int& kept(const Reward& reward) const { // GETED when he has had it; a veteran has had his first steps long ago
        return player.number("reward " + std::to_string(reward.type) + " " + std::to_string(reward.id),
                             reward.level == 10 && !isBeginner() ? States::GETED : States::UNGETED);
    }
    int statusOf(const Reward& reward) const {
        const auto friends = std::ranges::count_if(DemoNeighbour::all(), [this](const DemoNeighbour& who) {
            return who.level > 50 && player.feature<FriendsFeature>().isFriend(who);
        });
        const bool isEarned =
            player.feature<PlayerFeature>().has(Keys::LEVEL) >= reward.level && friends >= reward.strongFriends;
        return kept(reward) == States::GETED ? States::GETED : isEarned ? States::GETING : States::UNGETED;
    }
    int& daysTaken() const { return player.number("login days", isBeginner() ? 0 : 2); }
    int& today() const { return player.number("login day", States::WHILE_COUNTED); }

    // A day for which the board opens by itself after each login, until the player has taken its reward.
    void begin() {
        today() = States::GETING;
        sendDays();
    }

    void write(ByteWriter& body, const Reward& reward) const {
        body.writeInt(reward.id).writeUTF(reward.name).writeUTF(reward.what).writeByte(statusOf(reward)).writeUTF("");
        body.writeUTF(reward.detail).writeUTF(reward.when).writeInt(0).writeShort(0);
    }
    void sendList(int opcode, const std::vector<const Reward*>& rewards) const {
        ByteWriter body;
        body.writeShort(int(rewards.size()));
        for (const Reward* reward : rewards)
            write(body, *reward);
        player.send(opcode, body);
    }
    static std::vector<const Reward*> all(int type) {
        std::vector<const Reward*> found;
        for (const Reward& reward : REWARDS)
            if (reward.type == type)
                found.push_back(&reward);
        return found;
    }
    void sendEvents() const { sendList(OpcodeTable::GC_NOTICE_BOARD_EVENT_LIST, all(Types::EVENT)); }

    void sendDays() const {
        const int next = daysTaken() + 1;
        ByteWriter body;
        body.writeShort(DAYS);
        for (int day = 1; day <= DAYS; ++day) {
            body.writeInt(day).writeUTF("Day " + std::to_string(day));
            body.writeUTF(std::to_string(day) + ",000 coins");
            body.writeByte(day < next ? States::GETED : day == next ? today() : States::UNGETED);
            body.writeShort(0);
        }
        player.send(OpcodeTable::GC_NOTICE_BOARD_LIST, body);
    }

    void takeDay() {
        DailyCountersFeature& counters = player.feature<DailyCountersFeature>();
        const int left = counters.left(DailyCounterTypes::LOGINBONUS);
        if ((left <= 0 && today() != States::GETING) || daysTaken() >= DAYS)
            return player.server.complain("there is nothing more for this day");
        today() = States::WHILE_COUNTED;
        counters.count(DailyCounterTypes::LOGINBONUS, -left);
        player.feature<PlayerFeature>().change(Keys::COIN, ++daysTaken() * 1'000);
        sendDays();
    }

    void CG_GET_LOGINBONUS(ByteReader&) { takeDay(); }

    void CG_QUERY_ACTIVITY_BONUS(ByteReader&) {
        sendList(OpcodeTable::GC_NOTICE_BOARD_ACTIVITY_LIST, all(Types::ACTIVITY));
        sendEvents();
    }

    void CG_GET_BONUS(ByteReader& body) {
        const int type = body.readByte(), id = body.readInt();
        if (type == Types::LOGIN)
            return id == daysTaken() + 1 ? takeDay() : player.server.complain("this is not his day");
        const auto reward =
            std::ranges::find_if(REWARDS, [&](const Reward& known) { return known.type == type && known.id == id; });
        if (reward == REWARDS.end() || statusOf(*reward) != States::GETING)
            return player.server.complain("nobody can take this reward");
        kept(*reward) = States::GETED;
        player.feature<PlayerFeature>().change(reward->property, reward->amount);
        tellNews();
    }

    void tellNews() {
        if (player.ended())
            return news_.stop();
        for (const Reward& reward : REWARDS)
            if (const int now = statusOf(reward); std::exchange(told_[&reward], now) != now)
                player.send(reward.type == Types::EVENT ? OpcodeTable::GC_NOTICE_BOARD_EVENT_STATUS
                                                        : OpcodeTable::GC_NOTICE_BOARD_ACTIVITY_STATUS,
                            ByteWriter().writeInt(reward.id).writeByte(now));
    }

    void CG_PRIZE_PLATFORM_ACTIVE(ByteReader& body) {
        std::string code = body.readUTF();
        std::ranges::transform(code, code.begin(), [](unsigned char letter) { return std::toupper(letter); });
        if (code != GIFT_CODE)
            return tell("Nobody knows this code.");
        if (player.number("gift taken")++)
            return tell("You have had this gift already.");
        player.feature<ItemsFeature>().present({{.kind = TOKEN, .amount = 5}});
    }

    void tell(const std::string& text) {
        player.send(OpcodeTable::GC_SYSTEM_TIP, ByteWriter().writeUTF(text).writeShort(4));
    }

    std::map<const Reward*, int> told_; // how each stands, as the client knows it
    Timer news_{10'000, 0, {this, &NoticeBoardFeature::tellNews}};
};

const DemoFeature::Listed<NoticeBoardFeature> noticeBoardFeature(DemoFeature::LAST); // after the counters and rights

} // namespace
