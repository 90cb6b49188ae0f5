/*
 * Keeps the ladies whom a player can win, their gifts and their skills. Fixed tables say what each
 * asks for and brings, while what the player has reached lies in numbers of the player, found by
 * name through number() and today(). CG_BEAUTY_OP checks a request and hands it to one method per
 * action; CG_BEAUTY_ACT_OP deals with visits and the phone. Both ways of winning a lady end in
 * comeAlong(), after which given() counts her properties. Skills run against a stored end time,
 * and a timer reports those who return from a trip.
 */
#include "demo/server/BuffsFeature.h"
#include "demo/server/ChatFeature.h"
#include "demo/server/Companions.h"
#include "demo/server/DailyCountersFeature.h"
#include "demo/server/GeneralsFeature.h"
#include "demo/server/ItemsFeature.h"
#include "demo/server/PlayerFeature.h"
#include "game/config/DailyCounterTypes.h"
#include "game/config/GamePropertyKeys.h"
#include "game/config/OpcodeTable.h"
#include "game/data/PropertyPair.h"
#include "game/features/beauty/BeautyConstants.h"
#include "runtime/base/Numbers.h"
#include "runtime/time/Timer.h"

#include <algorithm>
#include <set>

using Constants = BeautyConstants;
using Keys = GamePropertyKeys;

namespace {

// What give() pays out. It is independent of the skill's type: two skills of SKILLTYPE_MAKE bring
// coins in one case and prestige in the other.
enum Gain { COINS, STAMINA, PRESTIGE, BUFF, SILVER, TEA, CHEST };

// The type decides when the reward comes, by way of takesTime(), and the gain decides what it is.
struct Skill {
    int type; // BeautyConstants::SKILLTYPE_MAKE ...
    const char *icon, *name, *desc;
    Gain gain;
    int seconds; // that the skill takes, or that she rests afterwards
};

// Filled by position in the table below, so a new field belongs at the end, or every row has to
// change. The fields with defaults can be left out by a lady who asks for nothing.
struct Beauty {
    int id;
    const char* name;
    int color, reward, gain; // the last two tell what a gift brings
    std::vector<PropertyPair> props;
    Skill skill;
    int coin = 0, gold = 0, level = 0, prestige = 0, after = 0; // what she asks for
    std::vector<std::string> items{};
};

// The numbers after a skill are coin, gold, level, prestige and after, in this order. Lady Zhen's
// 0, 0, 30, 3'000, 1 ask for level 30, 3000 prestige and the company of Lady Zhao.
const std::vector<Beauty> BEAUTIES = {
    {1,
     "Lady Zhao",
     1,
     Constants::TYPE_COIN,
     300,
     {{Keys::HP_MAX, "120"}},
     {Constants::SKILLTYPE_MAKE, "fan_2", "Mountains on silk",
      "She paints a fan with you, and the merchants pay for it in coins.", COINS, 60},
     1'000},
    {2,
     "Da Qiao",
     2,
     Constants::TYPE_TILI,
     4,
     {{Keys::PHY_DEFENCE, "40"}},
     {Constants::SKILLTYPE_GROW, "potion_0", "The tea garden",
      "Water the bushes with her. What you pick later gives new strength.", TEA, 90},
     20'000,
     0,
     0,
     0,
     0,
     {"2012=Lotus=2"}},
    {3,
     "Lady Zhen",
     3,
     Constants::TYPE_PROP,
     0,
     {{Keys::MAGIC_ATTACK, "60"}, {Keys::DODGE, "3%"}},
     {Constants::SKILLTYPE_BUFF, "book_2", "Songs of the river", "She reads to your men, and they fight better.", BUFF,
      120},
     0,
     0,
     30,
     3'000,
     1},
    {4,
     "Xin Xianying",
     4,
     Constants::TYPE_PROP,
     0,
     {{Keys::PHY_ATTACK, "80"}, {Keys::CRIT, "4%"}},
     {Constants::SKILLTYPE_REMIX, "ore_2", "A better plan", "Five pieces of iron ore and her good advice make silver.",
      SILVER, 60},
     50'000,
     800,
     50,
     8'000,
     3},
    {5,
     "Guan Yinping",
     4,
     Constants::TYPE_COIN,
     800,
     {{Keys::PHY_ATTACK, "120"}},
     {Constants::SKILLTYPE_TRIP, "horse_2", "A ride to the market", "She rides over the hills and brings back a chest.",
      CHEST, 90}},
    {6,
     "Bu Lianshi",
     2,
     Constants::TYPE_TILI,
     6,
     {{Keys::HP_MAX, "200"}},
     {Constants::SKILLTYPE_TILIDAN, "pill_3", "Plum tea and a song", "Her lute makes you forget that you were tired.",
      STAMINA, 120}},
    {7,
     "Zhuge Guo",
     3,
     Constants::TYPE_PROP,
     0,
     {{Keys::MAGIC_DEFENCE, "90"}, {Keys::PARRY, "5%"}},
     {Constants::SKILLTYPE_MAKE, "moonstone_3", "The map of the stars",
      "You draw it together. The scholars of the capital praise it.", PRESTIGE, 120}},
    {8,
     "Ma Yunlu",
     3,
     Constants::TYPE_COIN,
     500,
     {{Keys::FIRST_ATTACK, "50"}},
     {Constants::SKILLTYPE_TRIP, "letter_0", "Letters over the mountains",
      "She carries your letters to the west, and your name with them.", PRESTIGE, 90}}};

// The ladies who are won by visits, in the order of their cards.
const struct {
    // A lady is won when resultOf(kind) reaches need. The row of EXTRA_RECHARGE has to stay first,
    // because receive() finds its lady at index 0.
    int beauty, kind, need;
    const char* text;
} CONDITIONS[] = {{5, Constants::EXTRA_RECHARGE, 1, "A chest of the palace, as a gift of welcome."},
                  {6, Constants::EXTRA_SIGN, Constants::SIGN_ONE_TIME, ""},
                  {7, Constants::EXTRA_SIGN, Constants::SIGN_TWO_TIME, ""},
                  {8, Constants::EXTRA_PHONE_CALL, Constants::PHONE_SIGN, ""}};

// Limits for each lady, not for all together. With five gifts a day, the sixty take at least
// twelve days.
constexpr int GIFTS_A_DAY = 5, GIFTS = 60;
constexpr int USES = 5, SPREADS = 3, SPREAD_PRICE = 10;
constexpr int FORCE = 100, FORCE_OF_FLOWERS = 20; // what the hero wins by one of them, and by flowers to some
constexpr int KEEPSAKE = 2070;
constexpr int PAID = 500; // gold that a player must have bought to win the first lady
constexpr int CHEST_OF_THE_PALACE = 2005;
const std::string CODE = "2468";

// Small, as she walks with the hero. In her garden she is seen from nearby.
std::string figureOf(int beauty, bool isNear = false) {
    // Lady 3 is "70003" beside the hero and "70103" in her garden. Ids must stay below 100 to keep
    // the two ranges apart.
    return std::to_string((isNear ? 70'100 : 70'000) + beauty);
}

// The server knows the ladies of the land, and who of them has come along with the player.
class BeautyFeature : public Companions {
public:
    explicit BeautyFeature(DemoPlayer& owner) : Companions(owner) {
        on(OpcodeTable::CG_BEAUTY_TMPL_INFO, &BeautyFeature::CG_BEAUTY_TMPL_INFO);
        on(OpcodeTable::CG_BEAUTY_PANEL_INFO, &BeautyFeature::CG_BEAUTY_PANEL_INFO);
        on(OpcodeTable::CG_BEAUTY_ACT_PANEL, &BeautyFeature::CG_BEAUTY_ACT_PANEL);
        on(OpcodeTable::CG_BEAUTY_OP, &BeautyFeature::CG_BEAUTY_OP);
        on(OpcodeTable::CG_BEAUTY_ACT_OP, &BeautyFeature::CG_BEAUTY_ACT_OP);
        event("morning", &BeautyFeature::wake);
    }

    // The id 0 stands for no particular lady; comeAlong() sends the same message with the id of
    // the one who has just come.
    void enter() override {
        tellUnfinished();
        player.send(OpcodeTable::GC_BEAUTY_STATE, ByteWriter().writeInt(0).writeByte(hasNews()));
    }

    // Adds up one property over the ladies who are here; the others give nothing.
    int given(int property) const override {
        int sum = 0;
        for (const Beauty& beauty : BEAUTIES) {
            if (!isHere(beauty.id))
                continue;
            // A value of "3%" counts as 300 and a plain "60" as 60. The percent sign is cut off
            // before the number is read.
            for (const auto& [key, value] : beauty.props)
                if (key == property) // rates are counted in hundredths of a percent
                    sum += value.ends_with("%") ? toInt(value.substr(0, value.size() - 1)) * 100 : toInt(value);
            // Flowers add force for ladies of TYPE_PROP alone; the others repay a gift at once in
            // takeGift(). Ten flowers to Lady Zhen make 100 + 20 * 10 = 300.
            const int flowers = beauty.reward == Constants::TYPE_PROP ? number("gifts", beauty.id) : 0;
            sum += property == Keys::PET_BATTLE_FORCE ? FORCE + FORCE_OF_FLOWERS * flowers : 0;
        }
        return sum;
    }

private:
    // ---- What is known of each

    int& number(const std::string& what, int beauty, int first = 0) const {
        // Gives back a reference even from a const method, and callers assign through it. The name
        // is the key, so "gifts" here and in today() are two separate numbers: one for good, one
        // that wake() resets.
        return player.number("beauty " + std::to_string(beauty) + " " + what, first);
    }
    int& today(const std::string& what, int beauty, int first = 0) const {
        return player.number("today's " + what + " of beauty " + std::to_string(beauty), first);
    }
    // More than a flag: 0 as long as she is not here, then STATE_RELAX or STATE_BE_WITH. The tests
    // for presence rely on both states not being zero.
    int& isHere(int beauty) const { return number("here", beauty); }
    // Starts one short of the first goal, so the first visit already wins the lady who asks for
    // SIGN_ONE_TIME.
    int& days() const { return player.number("beauty days", Constants::SIGN_ONE_TIME - 1); }
    bool hasNews() const {
        return std::ranges::any_of(BEAUTIES, [&](const Beauty& beauty) { return isHere(beauty.id); });
    }

    // Ids come from the client, so an unknown one ends in an error and not in a reference to
    // nothing.
    static const Beauty& find(int id) {
        const auto found = std::ranges::find(BEAUTIES, id, &Beauty::id);
        if (found == BEAUTIES.end())
            throw DataError("nobody is called " + std::to_string(id));
        return *found;
    }

    // The result is in the unit of the condition's need: 1 or 0 for bought gold, a number of days
    // for visits, and otherwise what the phone has brought.
    int resultOf(int kind) const {
        switch (kind) {
        case Constants::EXTRA_RECHARGE:
            return player.feature<PlayerFeature>().has(Keys::RECHARGE_CHANGE) >= PAID;
        case Constants::EXTRA_SIGN:
            return days();
        default:
            return player.number("beauty phone");
        }
    }

    // ---- Lists

    void CG_BEAUTY_TMPL_INFO(ByteReader&) {
        // Two messages answer one request: first the ladies, then the conditions of those who are
        // won by visits. Each starts with its count, and the order of the fields is the format.
        ByteWriter body;
        body.writeShort(int(BEAUTIES.size()));
        for (const Beauty& beauty : BEAUTIES) {
            body.writeInt(beauty.id)
                .writeUTF(beauty.name)
                .writeUTF(figureOf(beauty.id))
                .writeUTF(figureOf(beauty.id, true));
            body.writeByte(beauty.reward).writeInt(GIFTS_A_DAY).writeInt(GIFTS).writeInt(beauty.gain).writeInt(GIFTS);
            body.writeInt(beauty.coin).writeInt(beauty.gold).writeInt(beauty.level).writeInt(beauty.prestige);
            body.writeInt(beauty.after).writeInt(beauty.color).writeShort(int(beauty.items.size()));
            for (const std::string& item : beauty.items)
                body.writeUTF(item);
            body.writeList(beauty.props);
        }
        player.send(OpcodeTable::GC_BEAUTY_TMPL_INFO, body);

        ByteWriter conditions;
        conditions.writeShort(int(std::size(CONDITIONS)));
        for (const auto& condition : CONDITIONS)
            conditions.writeInt(condition.beauty)
                .writeInt(condition.kind)
                .writeInt(condition.need)
                .writeUTF(condition.text);
        player.send(OpcodeTable::GC_BEAUTY_ACT_TMPL, conditions);
    }

    void CG_BEAUTY_PANEL_INFO(ByteReader&) {
        // Written apart, because the count must stand before the entries and is known only after
        // the loop.
        ByteWriter states;
        int count = 0;
        for (const Beauty& beauty : BEAUTIES) {
            if (!isHere(beauty.id))
                continue;
            ++count;
            states.writeInt(beauty.id).writeByte(isHere(beauty.id)).writeInt(number("gifts", beauty.id));
            states.writeInt(today("gifts", beauty.id)).writeList(beauty.props);
        }
        ByteWriter body;
        body.writeShort(count).writeBytes(states.bytes()).writeShort(int(std::size(CONDITIONS)));
        for (const auto& condition : CONDITIONS)
            body.writeInt(condition.beauty).writeInt(resultOf(condition.kind));
        player.send(OpcodeTable::GC_BEAUTY_PANEL_INFO, body);
    }

    void CG_BEAUTY_ACT_PANEL(ByteReader&) {
        ByteWriter body;
        body.writeShort(int(std::size(CONDITIONS)));
        for (const auto& condition : CONDITIONS) {
            // Just the lady of EXTRA_RECHARGE carries a flag, which tells whether her welcome gift
            // has been taken. The others send an empty list.
            std::vector<PropertyPair> flags;
            if (condition.kind == Constants::EXTRA_RECHARGE)
                flags = {{Keys::BEAUTY_GOT_BONUS, isHere(condition.beauty) ? "1" : "0"}};
            body.writeInt(condition.beauty).writeInt(resultOf(condition.kind)).writeList(flags);
        }
        player.send(OpcodeTable::GC_BEAUTY_ACT_PANEL, body);
    }

    // ---- In the window

    void CG_BEAUTY_OP(ByteReader& request) {
        const Beauty& beauty = find(request.readInt());
        const int action = request.readInt();
        const std::vector<PropertyPair> props = request.readList(PropertyPair::read);
        // A request about a skill must name it as tellSkill() does, by 100 plus the lady's id: 103
        // for Lady Zhen. The test covers the whole range of actions from USE_SKILL to GET_FRUT.
        if (action >= Constants::USE_SKILL && action <= Constants::GET_FRUT &&
            PropertyPair::getProByKey(props, Keys::BEAUTY_SKILL_ID) != std::to_string(100 + beauty.id))
            throw DataError("she has another skill");
        const bool wantsHer = action == Constants::APPOINT || action == Constants::RECEIVE;
        // A look at the skill of a lady who is not here is passed over quietly. It has to stand
        // before the next check, which would complain.
        if (action == Constants::SHOW_SKILL && !isHere(beauty.id))
            return;
        // One comparison covers both cases: winning her requires that she is not here, and
        // everything else that she is. The methods below rely on this and do not ask again.
        if (wantsHer == bool(isHere(beauty.id)))
            return player.server.complain("she is here already, or not yet");
        switch (action) {
        case Constants::APPOINT:
            return appoint(beauty);
        case Constants::RECEIVE:
            return receive(beauty);
        case Constants::RELAX:
        case Constants::BE_WITH:
            return walk(beauty, action == Constants::BE_WITH);
        case Constants::TOUCH:
            return takeGift(beauty);
        case Constants::SHOW_SKILL:
            return tellSkill(beauty);
        case Constants::USE_SKILL:
            return use(beauty);
        case Constants::SCALE_DOWNTIME:
            return hurry(beauty);
        case Constants::GET_FRUT:
            return fetch(beauty);
        }
        throw DataError("there is no action " + std::to_string(action));
    }

    void answer(const Beauty& beauty, int action) {
        player.send(OpcodeTable::GC_BEAUTY_OP_RESULT, ByteWriter().writeInt(beauty.id).writeInt(action).writeShort(0));
    }

    void comeAlong(const Beauty& beauty) {
        // Set before the forces are told, because given() leaves out a lady who is not here.
        isHere(beauty.id) = Constants::STATE_RELAX;
        player.feature<GeneralsFeature>().tellForces();
        player.send(OpcodeTable::GC_BEAUTY_STATE, ByteWriter().writeInt(beauty.id).writeByte(1));
    }

    void appoint(const Beauty& beauty) {
        const PlayerFeature& role = player.feature<PlayerFeature>();
        // Ladies in CONDITIONS can't be appointed, however rich the player is.
        const bool isStranger =
            std::ranges::any_of(CONDITIONS, [&](const auto& condition) { return condition.beauty == beauty.id; });
        // An after of 0 asks for nobody. Xin Xianying has 3 there, so Lady Zhen must have come
        // first.
        if (isStranger || role.has(Keys::COIN) < beauty.coin || role.has(Keys::YUANBAO) < beauty.gold ||
            role.has(Keys::LEVEL) < beauty.level || role.has(Keys::PRESTIGE) < beauty.prestige ||
            (beauty.after && !isHere(beauty.after)))
            return player.server.complain("she does not come along yet");
        comeAlong(beauty);
        answer(beauty, Constants::APPOINT);
    }

    void walk(const Beauty& beauty, bool along) {
        // Passes over everybody, so that at most one walks with the hero: the one before her goes
        // back to rest. Ladies who are not here keep their 0, or they would count as won.
        for (const Beauty& other : BEAUTIES)
            if (isHere(other.id))
                isHere(other.id) = along && other.id == beauty.id ? Constants::STATE_BE_WITH : Constants::STATE_RELAX;
        player.feature<PlayerFeature>().change(Keys::BEAUTY_BODY, along ? figureOf(beauty.id) : "");
        answer(beauty, along ? Constants::BE_WITH : Constants::RELAX);
    }

    void takeGift(const Beauty& beauty) {
        if (today("gifts", beauty.id) >= GIFTS_A_DAY || number("gifts", beauty.id) >= GIFTS)
            return player.server.complain("she has enough flowers for today");
        // Both numbers rise before the forces are told, so that flowers to a lady of TYPE_PROP are
        // already in the sum.
        const int gifts = ++number("gifts", beauty.id);
        ++today("gifts", beauty.id);
        // Each gift brings half the basic gain more than the last, with the count already raised:
        // Lady Zhao's 300 become 300, 450, 600 and so on.
        const int gain = beauty.gain * (gifts + 1) / 2;
        if (beauty.reward == Constants::TYPE_COIN)
            player.feature<PlayerFeature>().change(Keys::COIN, gain);
        if (beauty.reward == Constants::TYPE_TILI)
            player.feature<PlayerFeature>().change(Keys::CURRENT_PHY, gain);
        player.feature<GeneralsFeature>().tellForces();
        // Reached once per lady, because the check above refuses any gift after the sixtieth.
        if (gifts == GIFTS)
            player.feature<ItemsFeature>().present({{KEEPSAKE}});
        answer(beauty, Constants::TOUCH);
    }

    // ---- Skills

    static bool takesTime(const Skill& skill) {
        // These two are paid later through fetch(). The other skills pay at once, and their
        // seconds are a rest.
        return skill.type == Constants::SKILLTYPE_GROW || skill.type == Constants::SKILLTYPE_TRIP;
    }
    int& end(const Beauty& beauty) const { return number("end", beauty.id); }
    // An end of 0 means that nothing is waiting. Skills that pay at once are excluded, since their
    // end also lies in the past after the rest and there is nothing to fetch.
    bool isRipe(const Beauty& beauty) const {
        return takesTime(beauty.skill) && end(beauty) > 0 && end(beauty) <= now();
    }
    int levelOf(const Beauty& beauty) const { return number("skill level", beauty.id, 1); }

    void tellSkill(const Beauty& beauty) {
        const Skill& skill = beauty.skill;
        ByteWriter body;
        body.writeInt(beauty.id).writeInt(levelOf(beauty)).writeInt(number("skill learned", beauty.id));
        // What she must have learned for her next level; learn() uses the same formula.
        body.writeInt(20 * levelOf(beauty)).writeShort(1);
        body.writeInt(100 + beauty.id).writeUTF(skill.icon).writeInt(skill.type).writeUTF(skill.name);
        body.writeUTF(skill.desc).writeInt(today("uses", beauty.id, USES)).writeInt(end(beauty));
        body.writeByte(today("spreads", beauty.id, SPREADS)).writeInt(SPREAD_PRICE).writeByte(isRipe(beauty));
        body.writeShort(0);
        player.send(OpcodeTable::GC_BEAUTY_SKILL_INFO, body);
        // Telling the skill also puts a lady on a trip under watch. away_ is not stored with the
        // player, so this is what fills it again when the client next asks about her.
        if (skill.type == Constants::SKILLTYPE_TRIP && end(beauty) > now()) {
            away_.insert(beauty.id);
            watch_.start();
        }
    }

    void welcomeBack() { // the client waits to hear of it
        // Walks over a copy, because erase() would otherwise remove the element on which the loop
        // stands.
        for (const int id : std::set(away_))
            if (isRipe(find(id))) {
                away_.erase(id);
                tellSkill(find(id));
            }
        // Without anybody away there is nothing to look for; the next trip starts the timer again
        // in tellSkill().
        if (away_.empty())
            watch_.stop();
    }

    void use(const Beauty& beauty) {
        int& uses = today("uses", beauty.id, USES);
        // Ripe fruit has to be fetched first. A new end time would otherwise overwrite the old
        // one, and the reward with it.
        if (uses == 0 || end(beauty) > now() || isRipe(beauty))
            return player.server.complain("she cannot do that now");
        // Tested before a use is taken, so that missing ore costs nothing. The ore itself is spent
        // in give().
        if (beauty.skill.gain == SILVER && player.feature<ItemsFeature>().owned(2010) < 5)
            return player.refuse("She needs five pieces of iron ore.");
        --uses;
        end(beauty) = now() + beauty.skill.seconds;
        if (!takesTime(beauty.skill))
            give(beauty);
        // Comes last because it ends in tellSkill(), which sends the remaining uses and the new
        // end time set above.
        learn(beauty);
    }

    void hurry(const Beauty& beauty) {
        int& spreads = today("spreads", beauty.id, SPREADS);
        if (spreads == 0)
            return player.server.complain("that cannot be hurried");
        // Whether time is left is asked first, so pay() is not even called for a skill that is
        // already done.
        if (end(beauty) > now() && player.feature<PlayerFeature>().pay(SPREAD_PRICE)) {
            --spreads;
            // Halves what remains, rounded down: 81 seconds become 40, and a last single second
            // becomes none.
            end(beauty) = now() + (end(beauty) - now()) / 2;
        }
        tellSkill(beauty);
    }

    void fetch(const Beauty& beauty) {
        if (!isRipe(beauty))
            return player.server.complain("there is nothing to fetch");
        // Cleared before she gives, so the same fruit can't be fetched twice.
        end(beauty) = 0;
        give(beauty);
        learn(beauty);
    }

    // Each lesson counts 10 and a level needs 20 times its number: two lessons at level 1, four at
    // level 2. What was learned starts again from zero, and the client hears of the new level
    // before it gets the skill.
    void learn(const Beauty& beauty) {
        int& learned = number("skill learned", beauty.id);
        learned += 10;
        if (learned >= 20 * levelOf(beauty)) {
            learned = 0;
            const int level = ++number("skill level", beauty.id, 1);
            player.send(OpcodeTable::GC_BEAUTY_LEVEL_UP, ByteWriter().writeInt(beauty.id).writeInt(level));
        }
        tellSkill(beauty);
    }

    // Rewards grow with her level, except the buff, which is always the same. At level 3 there are
    // 6000 coins, 60 stamina, 150 prestige, three pieces of silver, four of the tea garden's items
    // or three chests.
    void give(const Beauty& beauty) {
        PlayerFeature& role = player.feature<PlayerFeature>();
        ItemsFeature& items = player.feature<ItemsFeature>();
        const int level = levelOf(beauty);
        switch (beauty.skill.gain) {
        case COINS:
            return role.change(Keys::COIN, 2'000 * level);
        case STAMINA:
            return role.change(Keys::CURRENT_PHY, 20 * level);
        case PRESTIGE:
            role.change(Keys::PRESTIGE, 50 * level);
            return player.feature<ChatFeature>().tell("You win " + std::to_string(50 * level) + " prestige.");
        case BUFF:
            return player.feature<BuffsFeature>().add(4);
        case SILVER:
            // use() has made sure that these five are there.
            items.spend(2010, 5);
            return items.present({{2011, level}});
        case TEA:
            return items.present({{2001, 1 + level}});
        case CHEST:
            return items.present({{2004, level}});
        }
    }

    // ---- Those who are won by visits

    void tellUnfinished() {
        PlayerFeature& role = player.feature<PlayerFeature>();
        // has() gives a reference, so the count is set outright and not added to; the change by 0
        // that follows leaves it as it is. It starts at 4 and falls with each of these ladies who
        // comes.
        role.has(Keys::BEAUTY_ACT_UNFINISHED_NUM) =
            int(std::ranges::count_if(CONDITIONS, [&](const auto& condition) { return !isHere(condition.beauty); }));
        role.change(Keys::BEAUTY_ACT_UNFINISHED_NUM, 0);
    }

    void receive(const Beauty& beauty) {
        // Her chest is given once: CG_BEAUTY_OP lets a RECEIVE through only while she is not here,
        // and comeAlong() ends that.
        if (beauty.id != CONDITIONS[0].beauty || !resultOf(Constants::EXTRA_RECHARGE))
            return player.server.complain("that prize is not his yet");
        player.feature<ItemsFeature>().present({{CHEST_OF_THE_PALACE}});
        comeAlong(beauty);
        answer(beauty, Constants::RECEIVE);
        tellUnfinished();
    }

    void CG_BEAUTY_ACT_OP(ByteReader& request) {
        const Beauty& beauty = find(request.readInt());
        const int kind = request.readInt();
        const std::vector<PropertyPair> props = request.readList(PropertyPair::read);
        if (kind == Constants::EXTRA_SIGN) {
            DailyCountersFeature& counters = player.feature<DailyCountersFeature>();
            // One visit a day. It is counted further down, after the day itself has been added.
            if (counters.left(DailyCounterTypes::BEAUTY_SIGN_TIMES) == 0)
                return player.server.complain("he has been there today");
            ++days();
            counters.count(DailyCounterTypes::BEAUTY_SIGN_TIMES);
        } else if (kind == Constants::EXTRA_PHONE_CALL) {
            // Exactly two properties in this order, the number and then the code. Anything else is
            // a malformed request, while a wrong code is a mistake of the player and gets a
            // friendly answer.
            if (props.size() != 2 || props[0].key != Keys::BEAUTY_PHONE_NUM || props[1].key != Keys::BEAUTY_PHONE_CODE)
                throw DataError("the code is missing");
            if (props[1].value != CODE)
                return player.refuse("That is not the number. The letter to your phone says " + CODE + ".");
            player.number("beauty phone") = Constants::PHONE_SIGN;
        } else {
            // EXTRA_RECHARGE ends here too, since that lady is won through receive().
            throw DataError("nobody is won that way: " + std::to_string(kind) + " for " + beauty.name);
        }
        player.send(OpcodeTable::GC_BEAUTY_ACT_OP_RESULT, ByteWriter().writeInt(kind).writeInt(resultOf(kind)));
        // Goes by the kind and not by the lady named in the request, so one visit can win
        // whoever's need is met. Those already here are left out, or a walking lady would be sent
        // back to rest.
        for (const auto& condition : CONDITIONS)
            if (condition.kind == kind && resultOf(kind) >= condition.need && !isHere(condition.beauty))
                comeAlong(find(condition.beauty));
        tellUnfinished();
    }

    // Renews what belongs to a day: gifts, uses and hurries. The sum of gifts, her level and a
    // skill under way go on over the night.
    void wake(int mornings) { // the player has been there on each day before
        for (const Beauty& beauty : BEAUTIES) {
            today("gifts", beauty.id) = 0;
            today("uses", beauty.id) = USES;
            today("spreads", beauty.id) = SPREADS;
        }
        // Earlier days count as visited, but today's visit is left to the player: one morning adds
        // nothing, three add two.
        days() += mornings - 1;
        DailyCountersFeature& counters = player.feature<DailyCountersFeature>();
        counters.count(DailyCounterTypes::BEAUTY_SIGN_TIMES, 1 - counters.left(DailyCounterTypes::BEAUTY_SIGN_TIMES));
    }

    std::set<int> away_; // on a trip
    // Runs between tellSkill(), which starts it for a trip, and welcomeBack(), which stops it when
    // nobody is away.
    Timer watch_{1'000, 0, {this, &BeautyFeature::welcomeBack}};
};
const DemoFeature::Listed<BeautyFeature> beautyFeature(DemoFeature::LAST); // the client has to know its rights before

} // namespace
