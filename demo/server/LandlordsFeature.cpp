/*
 * Runs a game of estates in which the player is free, a landlord with farmhands, or a farmhand
 * himself. A request or an event changes numbers saved with the player, note() logs what happened,
 * and become() sends a new standing with the list that belongs to it. enter() rebuilds the
 * farmhands and the master from the saved numbers, while masters_ and the log last only as long as
 * the object. Matches answer through a callback, which then applies what was won or lost.
 * Neighbours are compared by address, so pointers to them must come from DemoNeighbour's own
 * lists.
 */
#include "demo/server/BattleFeature.h"
#include "demo/server/DailyCountersFeature.h"
#include "demo/server/DemoNeighbours.h"
#include "demo/server/GeneralsFeature.h"
#include "demo/server/GuildFeature.h"
#include "demo/server/PlayerFeature.h"
#include "game/config/DailyCounterTypes.h"
#include "game/config/GamePropertyKeys.h"
#include "game/config/OpcodeTable.h"
#include "game/data/PropertyPair.h"
#include "game/features/landlords/LandlordConstants.h"

#include <algorithm>
#include <list>

namespace {

using Constants = LandlordConstants;
using Counters = DailyCounterTypes;
using Keys = GamePropertyKeys;

constexpr int HOUR = 3600;
// A shift is a third of a day, so a farmhand of level 30, who earns 60000 a day, brings 20000 in a
// full one.
constexpr int SHIFT = 8 * HOUR;
constexpr int NAP = 10 * 60; // seconds that a farmhand sleeps after a talk
constexpr int STRONGER = 10; // somebody who is more levels above the player wins against him
// Somebody who has escaped still takes up a place until his last harvest, because the check counts
// all of hands_.
constexpr int MOST_HANDS = 4;
constexpr int HOUR_PRICE = 25; // gold for a feast, for each hour of work
constexpr int FREEDOM_PRICE = 40;
constexpr int MORE_PRICE = 10;

// What has happened, by the number of its text.
enum News {
    // The value is sent as a byte and stands for a text, so a new entry belongs at the end: in the
    // middle it would shift the numbers of all that follow.
    CAUGHT = 1,
    MISSED,
    RAIDED,
    TREATED,
    TICKLED,
    SENT_HOME,
    SQUEEZED,
    FEASTED,
    HARVESTED,
    ESCAPED,
    RESCUED,
    BEATEN,
    PRAISED,
    SUNG,
    REVOLTED,
    KEPT,
    BOUGHT_FREE,
    HELPED
};
// How a match ends, by the text of a victory.
enum Outcome { OF_CATCH = 1, OF_RAID = 3, OF_RESCUE = 5, OF_REVOLT = 7 };

// Lu Su and Mi Zhu have estates, and somebody who works there; the player begins free. Whom he wins a match against
// works for him. "estate-lost" is a match that he has lost, "estate-escape" a night without a moon, and "estate-tired"
// ends his matches for today.
class LandlordsFeature : public DemoFeature {
public:
    explicit LandlordsFeature(DemoPlayer& owner) : DemoFeature(owner) {
        on(OpcodeTable::CG_LANDOWNER_INFO, &LandlordsFeature::CG_LANDOWNER_INFO);
        on(OpcodeTable::CG_LANDOWNER_PLAYER_LIST, &LandlordsFeature::CG_LANDOWNER_PLAYER_LIST);
        on(OpcodeTable::CG_LANDOWNER_ACT_INTERACTION, &LandlordsFeature::CG_LANDOWNER_ACT_INTERACTION);
        on(OpcodeTable::CG_LANDOWNER_ADD_NUM, &LandlordsFeature::CG_LANDOWNER_ADD_NUM);
        on(OpcodeTable::CG_LANDOWNER_OWNER_INFO, &LandlordsFeature::CG_LANDOWNER_OWNER_INFO);
        on(OpcodeTable::CG_LANDOWNER_EXTRACT_EXP, &LandlordsFeature::CG_LANDOWNER_EXTRACT_EXP);
        event("estate-lost", &LandlordsFeature::lose);
        event("estate-escape", &LandlordsFeature::escape);
        event("estate-tired", &LandlordsFeature::tire);
        // The pairs must be in place before enter() runs, which strikes out whoever already works
        // for the player. A rescue is not saved, so a new object starts with both pairs again.
        masters_ = {{&person("Xu Shu"), &person("Lu Su")}, {&person("Jian Yong"), &person("Mi Zhu")}};
    }

    void enter() override {
        // An end other than 0 marks a farmhand, even when his shift is over: he stays until
        // letGo() or lose() sets it to 0.
        for (const DemoNeighbour& who : DemoNeighbour::nearby())
            if (const Hand hand = handOf(who); hand.end) {
                hands_.push_back(hand);
                masters_.erase(&who);
            }
        // The saved number counts from 1, and 0 means no master, so 3 stands for all()[2].
        master_ = lord() ? &DemoNeighbour::all()[size_t(lord()) - 1] : nullptr;
        identity_ = master_ ? Constants::MOIL : hands_.empty() ? Constants::FREEDOM : Constants::LANDLORD;
        tellIdentity();
    }

private:
    // Somebody who works for the player, also after the next login.
    struct Hand {
        // The references lead to the player's own numbers, so writing through a Hand is all the
        // saving there is, and two Hands made for one neighbour see the same values.
        const DemoNeighbour* who;
        int& end; // 0 for whoever does not
        int& nap; // asleep until this second
        int& earned;
        int& since; // the farmhand has earned more since this second
        int& hasEscaped;

        int daily() const { return who->level * 2000; }
        // Adds what has been put aside to the wage since the last harvest, counted up to now or to
        // the end of the shift, whichever comes first. At level 30, two hours give 60000 * 7200 /
        // 86400 = 5000.
        int total() const {
            // After a harvest that came later than the end of the shift, since is greater than
            // end, and max turns the negative difference into 0. For an escaped farmhand nothing
            // runs on, as escape() has already moved his wage into earned.
            const int worked = hasEscaped ? 0 : std::max(0, std::min(now(), end) - since);
            // The product needs 64 bits: at level 40 a full shift makes 80000 * 28800 =
            // 2304000000, more than an int holds.
            return earned + int(int64_t(daily()) * worked / (24 * HOUR));
        }
    };
    struct Entry {
        News what;
        std::vector<const DemoNeighbour*> who;
    };

    Hand handOf(const DemoNeighbour& who) const {
        // The lambda has to name int& as its result. Without it a copy would come back, and the
        // references in Hand could not bind to that. The keys contain the neighbour's name, so a
        // renamed neighbour would lose his record.
        const auto number = [&](const char* what) -> int& { return player.number("farmhand " + who.name + what); };
        return {&who, number(" end"), number(" nap"), number(" earned"), number(" since"), number(" escaped")};
    }
    int& lord() const { return player.number("landlord"); }           // the number of him for whom the player works
    int& harvest() const { return player.number("today's harvest"); } // in experience

    // The name must be among nearby(), because the result of the search is dereferenced as it is.
    static const DemoNeighbour& person(const std::string& name) {
        return *std::ranges::find(DemoNeighbour::nearby(), name, &DemoNeighbour::name);
    }
    static bool isLandlord(const DemoNeighbour& who) { return who.name == "Lu Su" || who.name == "Mi Zhu"; }
    // Gives null for whoever does not work for the player. The pointer leads into hands_, so it
    // must not be used after letGo() has removed that farmhand.
    Hand* hand(const Long64& id) {
        const auto found = std::ranges::find_if(hands_, [&](const Hand& hand) { return hand.who->roleId() == id; });
        return found == hands_.end() ? nullptr : &*found;
    }
    bool canPay(int gold) { return player.feature<PlayerFeature>().pay(gold); }
    // Takes one try as soon as it succeeds, whatever becomes of the match, so callers make their
    // other refusals first.
    bool canCount(int counter) {
        DailyCountersFeature& counters = player.feature<DailyCountersFeature>();
        if (counters.left(counter) <= 0) {
            player.refuse("Enough for today. Come back tomorrow!");
            return false;
        }
        counters.count(counter);
        return true;
    }

    // ---- What the player sees

    void tellIdentity() { player.send(OpcodeTable::GC_LANDOWNER_IDENTITY, ByteWriter().writeByte(identity_)); }

    // master_ must be settled before this call, because tellFirst() sends a farmhand the details
    // of his master, and tellOwner() complains when there is none.
    void become(int identity) {
        identity_ = identity;
        tellIdentity();
        tellFirst();
    }

    void tellFirst() { identity_ == Constants::MOIL ? tellOwner() : tellList(Constants::CATCHBTN); }

    // note() and tellInfo() share this layout, so a change here reaches both the single message
    // and the full log.
    static void write(ByteWriter& body, const Entry& entry) {
        body.writeByte(entry.what).writeShort(int(entry.who.size()));
        for (const DemoNeighbour* who : entry.who)
            body.write(who->roleId()).writeUTF(who->name);
    }

    // Keeps pointers and no copies, so the neighbours must outlive the log. Their order counts
    // too: RESCUED names the freed one before his former master.
    void note(News what, const std::vector<const DemoNeighbour*>& who) {
        news_.push_back({what, who});
        ByteWriter body;
        write(body, news_.back());
        player.send(OpcodeTable::GC_LANDOWNER_LOG, body);
    }

    void tellChanged(int list) { player.send(OpcodeTable::GC_LANDOWNER_LIST_CHANGED, ByteWriter().writeByte(list)); }

    void CG_LANDOWNER_INFO(ByteReader&) {
        tellInfo();
        tellFirst();
    }

    void tellInfo() {
        ByteWriter body;
        body.writeUTF("2M").writeUTF(std::to_string(harvest())).writeShort(int(news_.size()));
        for (const Entry& entry : news_)
            write(body, entry);
        player.send(OpcodeTable::GC_LANDOWNER_INFO, body);
    }

    void CG_LANDOWNER_PLAYER_LIST(ByteReader& body) { tellList(body.readByte()); }

    // Collects the players first, because their number has to stand before them in the message.
    // Each list has its own properties, and an unknown list returns before anything is sent.
    void tellList(int list) {
        std::vector<ByteWriter> players;
        switch (list) {
        // Here stand those who work neither for another master nor for the player.
        case Constants::CATCHBTN:
            for (const DemoNeighbour& who : DemoNeighbour::nearby())
                if (!masters_.contains(&who) && !hand(who.roleId()))
                    add(players, who,
                        {{Keys::IDENTITY, std::to_string(isLandlord(who) ? Constants::LANDLORD : Constants::FREEDOM)},
                         {Keys::LANDOWNER_GUILD_NAME, who.guild}});
            break;
        case Constants::RESCUEBTN:
            for (const auto& [who, master] : masters_)
                add(players, *who, {{Keys::MASTER, master->name}, {Keys::LANDOWNER_GUILD_NAME, who->guild}});
            break;
        // Whoever has escaped is left out here, but stays in the list of wages below, where his
        // last harvest waits. The three zeros make milliseconds of seconds: 1700000000 becomes
        // 1700000000000, which is built as text because it would not fit an int.
        case Constants::INTERACTBTN:
            for (const Hand& hand : hands_)
                if (!hand.hasEscaped)
                    add(players, *hand.who, {{Keys::TIME, std::to_string(hand.nap) + "000"}});
            break;
        case Constants::BLEEDBTN:
            for (const Hand& hand : hands_)
                add(players, *hand.who,
                    {{Keys::EXP, std::to_string(hand.total())},
                     {Keys::LANDOWNER_DAILY_EXP, std::to_string(hand.daily())},
                     {Keys::TIME, std::to_string(hand.end) + "000"}},
                    hand.hasEscaped);
            break;
        // The job is derived from the level: 41 gives 41 % 3 + 1 = 3.
        case Constants::HELPBTN:
            for (const DemoNeighbour* mate : player.feature<GuildFeature>().company())
                add(players, *mate,
                    {{Keys::LANDOWNER_SEX, std::to_string(mate->sex)},
                     {Keys::JOB, std::to_string(mate->level % 3 + 1)}});
            break;
        default:
            return player.server.complain("there is no list " + std::to_string(list));
        }
        ByteWriter body;
        body.writeByte(list).writeShort(int(players.size()));
        for (const ByteWriter& one : players)
            body.writeBytes(one);
        player.send(OpcodeTable::GC_LANDOWNER_PLAYER_LIST, body);
    }

    // An escaped farmhand goes out without his name but with his id, which the request for his
    // last harvest has to carry.
    static void add(std::vector<ByteWriter>& players, const DemoNeighbour& who,
                    const std::vector<PropertyPair>& properties, bool hasEscaped = false) {
        players.emplace_back().write(who.roleId()).writeUTF(hasEscaped ? "" : who.name).writeInt(who.level);
        players.back().writeUTF(std::to_string(who.figure)).writeList(properties);
    }

    void CG_LANDOWNER_OWNER_INFO(ByteReader&) { tellOwner(); }

    void tellOwner() {
        if (!master_)
            return player.server.complain("he works for nobody");
        ByteWriter body;
        body.write(master_->roleId()).writeUTF(master_->name).writeUTF(std::to_string(master_->figure));
        body.writeUTF(master_->guild).writeInt(master_->level);
        body.writeList(std::vector<PropertyPair>{{Keys::TIME, std::to_string(masterBusy_) + "000"}});
        player.send(OpcodeTable::GC_LANDOWNER_OWNER_INFO, body);
    }

    // ---- What the player does

    void CG_LANDOWNER_ACT_INTERACTION(ByteReader& body) {
        // The action decides who the target may be: a neighbour for a catch, somebody with another
        // master for a rescue, the player's own master for the next four, and a farmhand for the
        // rest. HELP ignores the target.
        const int action = body.readByte();
        const Long64 target = Long64::read(body);
        const DemoNeighbour* who = DemoNeighbour::find(target);
        switch (action) {
        case Constants::HELP:
            return callForHelp();
        case Constants::CATCH:
            return who ? challenge(*who) : complain(target);
        case Constants::RESCUE:
            // The test for masters_ has to come first, since rescue() looks the master up with
            // at(), which throws for a stranger.
            return who && masters_.contains(who) ? rescue(*who) : complain(target);
        case Constants::HAPPY:
        case Constants::CURSE:
        case Constants::FIGHTBTN:
        case Constants::SHUSHENBTN:
            // who is tested as well, because master_ is null for a free player and would equal the
            // null of an unknown target.
            return who && who == master_ ? dealWithMaster(action) : complain(target);
        default:
            if (Hand* labourer = hand(target))
                return dealWith(*labourer, action);
            complain(target);
        }
    }

    void complain(const Long64& target) { player.server.complain("nobody can do that to " + target.toHexString()); }

    // Levels alone decide: a player of level 30 wins against level 40 and loses against 41.
    bool isWon(const DemoNeighbour& other) const {
        return other.level <= player.feature<PlayerFeature>().has(Keys::LEVEL) + STRONGER;
    }

    // Takes five of the player's own generals as the other side, so army() must hold at least
    // nine, and gives the first of them the neighbour's name and picture. Coins come from a raid
    // alone, 3000 for an owner of level 30.
    void fight(const DemoNeighbour& other, int kind, Outcome outcome, const Callback<void(bool)>& ended) {
        const std::vector<DemoFighter> generals = player.feature<BattleFeature>().army();
        DemoBattle battle{.kind = kind,
                          .enemies = {generals[0], generals[4], generals[6], generals[7], generals[8]},
                          .coins = outcome == OF_RAID ? other.level * 100 : 0,
                          .landlordsText = outcome,
                          .isWon = isWon(other),
                          .ended = ended};
        battle.enemies[0].name = other.name;
        battle.enemies[0].picture = std::to_string(other.figure);
        player.feature<BattleFeature>().fight(battle);
    }

    void challenge(const DemoNeighbour& who) {
        // A landlord can be raided but not employed, so full fields do not rule out a match
        // against him. The refusal comes before canCount(), so it costs no try.
        if (!isLandlord(who) && hands_.size() >= MOST_HANDS)
            return player.refuse("Your fields are full of straw hats.");
        if (!canCount(Counters::LANDOWNER_CAPTURE))
            return;
        if (isLandlord(who))
            return fight(who, BattleConstants::LANDLORDS_PVP, OF_RAID,
                         {this, [this, &who](bool won) { note(won ? RAIDED : MISSED, {&who}); }});
        // who is captured by reference and read when the match ends, so it must be a lasting
        // neighbour and not a local copy. employ() comes before become(), because the list sent by
        // become() leaves out those in hands_. Only the step to landlord sends that list; later
        // catches just add a farmhand.
        fight(who, BattleConstants::LANDLORDS_PVP, OF_CATCH, {this, [this, &who](bool won) {
                                                                  note(won ? CAUGHT : MISSED, {&who});
                                                                  if (!won)
                                                                      return;
                                                                  employ(who);
                                                                  if (identity_ != Constants::LANDLORD)
                                                                      become(Constants::LANDLORD);
                                                              }});
    }

    void employ(const DemoNeighbour& who) {
        // The Hand is const, yet its numbers can be set, because const does not reach through
        // reference members. Clearing nap, earned and hasEscaped keeps an earlier stay from
        // counting again.
        const Hand& hand = hands_.emplace_back(handOf(who));
        hand.end = now() + SHIFT;
        hand.since = now();
        hand.nap = hand.earned = hand.hasEscaped = 0;
    }

    void rescue(const DemoNeighbour& who) {
        if (!canCount(Counters::LANDOWNER_RESCUE))
            return;
        // Refers to the neighbour himself and not to the place in the map, so it stays valid when
        // erase() removes the pair.
        const DemoNeighbour& master = *masters_.at(&who);
        fight(master, BattleConstants::LANDLORDS_HELP_PVP, OF_RESCUE,
              {this, [this, &who, &master](bool won) {
                   if (won)
                       masters_.erase(&who);
                   won ? note(RESCUED, {&who, &master}) : note(KEPT, {&master});
               }});
    }

    void dealWith(Hand& labourer, int action) {
        // Copied first, because letGo() destroys the entry behind labourer while the note still
        // needs the neighbour.
        const DemoNeighbour* who = labourer.who;
        switch (action) {
        case Constants::PACIFY:
        case Constants::TORMENT:
            // The nap is tested before the try is counted, so a sleeping farmhand costs nothing.
            if (labourer.nap > now())
                return player.refuse("Psst! Somebody is having a nap.");
            if (!canCount(Counters::LANDOWNER_INTERACT))
                return;
            labourer.nap = now() + NAP;
            // A talk is worth level * 10 at once, which makes 300 at level 30, whether it was kind
            // or not.
            labourer.earned += who->level * 10;
            note(action == Constants::PACIFY ? TREATED : TICKLED, {who});
            return tellChanged(Constants::INTERACTBTN);
        // Whatever he has earned and the player has not harvested is lost, since employ() would
        // start him at 0.
        case Constants::RELEASE:
            letGo(*who);
            note(SENT_HOME, {who});
            return tellChanged(Constants::INTERACTBTN);
        case Constants::SQUEEZE:
        // Both actions pay for future work now and cut the same time from the shift, so the shift
        // brings no more than before, only sooner. Squeezing moves up to an hour, a feast all that
        // is left.
        case Constants::PUMP: {
            const int left = std::max(0, labourer.end - now());
            const bool isFeast = action == Constants::PUMP;
            if (left == 0)
                return player.refuse("The work is done.");
            // A begun hour costs as much as a full one: 9000 seconds make (9000 + 3599) / 3600 = 3
            // hours, which is 75 gold.
            if (isFeast && !canPay((left + HOUR - 1) / HOUR * HOUR_PRICE))
                return;
            const int done = isFeast ? left : std::min(left, HOUR);
            labourer.earned += int(int64_t(labourer.daily()) * done / (24 * HOUR));
            // After a feast end equals the present second and not 0, so the farmhand stays
            // employed and his earnings wait for the harvest.
            labourer.end -= done;
            note(isFeast ? FEASTED : SQUEEZED, {who});
            return tellChanged(Constants::BLEEDBTN);
        }
        default:
            player.server.complain("there is no action " + std::to_string(action));
        }
    }

    // Nobody is a landlord without farmhands.
    void letGo(const DemoNeighbour& who) {
        // The entry in hands_ refers to the same saved number, so setting it through a new Hand
        // marks the entry for remove_if. The 0 also keeps enter() from bringing him back.
        handOf(who).end = 0;
        hands_.remove_if([](const Hand& hand) { return hand.end == 0; });
        if (hands_.empty())
            become(Constants::FREEDOM);
    }

    void CG_LANDOWNER_EXTRACT_EXP(ByteReader& body) {
        const int general = player.feature<GeneralsFeature>().inTeam(Long64::read(body));
        const Long64 labourer = Long64::read(body);
        const bool hasEscaped = body.readBoolean();
        Hand* found = hand(labourer);
        // The flag in the request must match his state, so a request from a list sent before the
        // escape is turned away.
        if (!found || found->hasEscaped != hasEscaped)
            return complain(labourer);
        // The sum has to be taken before earned and since are reset, as it is made of both.
        const int experience = found->total();
        harvest() += experience;
        player.feature<GeneralsFeature>().learn(general, experience);
        const DemoNeighbour* who = found->who;
        found->earned = 0;
        found->since = now();
        // The last harvest ends the stay of somebody who has escaped; others work on with a fresh
        // count. found must not be used after this.
        if (hasEscaped)
            letGo(*who);
        note(HARVESTED, {who});
        tellInfo();
        player.send(OpcodeTable::GC_LANDOWNER_EXTRACT_EXP_DONE);
    }

    void CG_LANDOWNER_ADD_NUM(ByteReader& body) {
        // Whatever is not BASEPROP_CATCH buys another try at a revolt.
        const bool isCatch = body.readByte() == Constants::BASEPROP_CATCH;
        if (canPay(MORE_PRICE))
            player.feature<DailyCountersFeature>().count(
                isCatch ? Counters::LANDOWNER_CAPTURE : Counters::LANDOWNER_AGAINST, 1);
    }

    // ---- As a farmhand

    void dealWithMaster(int action) {
        // Kept in a local, because the match ends later and goFree() clears master_. The caller
        // has made sure that there is a master.
        const DemoNeighbour* master = master_;
        switch (action) {
        case Constants::SHUSHENBTN:
            if (!canPay(FREEDOM_PRICE))
                return;
            note(BOUGHT_FREE, {master});
            return goFree();
        case Constants::FIGHTBTN:
            if (canCount(Counters::LANDOWNER_AGAINST))
                fight(*master, BattleConstants::LANDLORDS_PVP, OF_REVOLT, {this, [this, master](bool won) {
                                                                               note(won ? REVOLTED : KEPT, {master});
                                                                               if (won)
                                                                                   goFree();
                                                                           }});
            return;
        default:
            // Praise and mockery share one pause of ten minutes. It is not saved, so it ends with
            // this object.
            if (masterBusy_ > now())
                return player.refuse("Not now: the melons are being counted.");
            if (!canCount(Counters::LANDOWNER_INTERACT))
                return;
            masterBusy_ = now() + NAP;
            note(action == Constants::HAPPY ? PRAISED : SUNG, {master});
            tellOwner();
        }
    }

    void goFree() {
        // Both must be cleared together: with lord() left as it was, enter() would put the player
        // back to work.
        master_ = nullptr;
        lord() = 0;
        become(Constants::FREEDOM);
    }

    void callForHelp() {
        // The order matters: canCount() runs only if there is a master, so a free player loses no
        // try.
        if (!master_ || !canCount(Counters::LANDOWNER_SEEK_HELP))
            return;
        fight(*master_, BattleConstants::LANDLORDS_HELP_PVP, OF_RESCUE, {this, [this](bool won) {
                                                                             // The note has to come before goFree(), which would
                                                                             // leave it a null pointer to log.
                                                                             note(won ? HELPED : KEPT, {master_});
                                                                             if (won)
                                                                                 goFree();
                                                                         }});
    }

    // ---- What happens by itself

    void lose() {
        // The saved numbers must become 0 before the entries go, or enter() would employ everybody
        // again.
        for (const Hand& hand : hands_)
            hand.end = 0;
        hands_.clear();
        master_ = &person("Mi Zhu");
        lord() = master_->number;
        masterBusy_ = 0;
        note(BEATEN, {master_});
        become(Constants::MOIL);
    }

    void escape() {
        if (hands_.empty())
            return;
        Hand& first = hands_.front();
        // total() has to be read while hasEscaped is still 0, because the running wage no longer
        // counts afterwards. With 5000 earned so far, 5800 wait for the harvest.
        first.earned = first.total() + 800;
        first.hasEscaped = 1;
        note(ESCAPED, {first.who});
        tellChanged(Constants::BLEEDBTN);
    }

    void tire() {
        DailyCountersFeature& counters = player.feature<DailyCountersFeature>();
        // A negative count takes tries away, here as many as are left.
        counters.count(Counters::LANDOWNER_CAPTURE, -counters.left(Counters::LANDOWNER_CAPTURE));
    }

    int identity_ = Constants::FREEDOM;
    // A list suits entries with reference members, which cannot be assigned as erasing from a
    // vector would require. Removing one also leaves pointers to the others valid.
    std::list<Hand> hands_;
    std::map<const DemoNeighbour*, const DemoNeighbour*> masters_; // who works for whom, without the player
    const DemoNeighbour* master_ = nullptr;                        // for whom the player works
    int masterBusy_ = 0;
    std::vector<Entry> news_;
};

const DemoFeature::Listed<LandlordsFeature> landlordsFeature;

} // namespace
