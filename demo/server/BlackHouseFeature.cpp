/*
 * Plays a dice game on a ring of 20 squares for one player, whose progress is kept in named
 * numbers of the player and not in members of the class. After a story is chosen, throws lead from
 * square to square, and a new room may change spirits and dice or bring a ghost. meeting() tells
 * which ghost it is, begin() opens the game with it and part() closes it; walking is refused in
 * between. A lost battle, the end of an escape or the dawn event leads to endRun(), after which
 * chests can be taken once, until a reset clears the run.
 */
#include "demo/server/DailyCountersFeature.h"
#include "demo/server/ItemsFeature.h"
#include "demo/server/PlayerFeature.h"
#include "game/config/DailyCounterTypes.h"
#include "game/config/OpcodeTable.h"
#include "game/features/blackhouse/BlackHouseConstants.h"

#include <algorithm>

namespace {

using Constants = BlackHouseConstants;

constexpr int SQUARES = 20;
constexpr int TEA = 10, STEADY_THROW = 5; // gold
// Indexed by the number of chests less one, so the upper limit in
// CG_BLACK_HOUSE_SELECT_BONUS_RESULT has to match its length.
constexpr int CHESTS[] = {0, 20, 50};     // gold for one, two or three
constexpr int PATIENCE = 3;               // turns that a ghost waits

// What a throw for a card may bring, from so many points on.
struct Outcome {
    // Within a room these must rise and begin with 0. The search goes from the back and stops at
    // the first outcome that the throw reaches, and a throw can be 0.
    int from;
    // Without a charm these are empty strings, not null: icon[0] is read to tell the two cases
    // apart.
    const char *text, *icon, *tip; // a charm has a picture, and stays
    int spirits, dice;
};
// NOBODY has to stay 0, because meeting() is tested like a boolean and part() clears it with 0.
enum Meeting { NOBODY, LANTERN, BELL };
struct Room {
    int kind;
    const char *name, *text;
    std::vector<Outcome> outcomes{}; // the last one that has enough points comes true
    Meeting meeting = NOBODY;
};
// The position in this table matters. New squares take the rooms in this order, starting over
// after the last, and a charm is stored under the index of its room. A charm must be the last
// outcome of its room, since tellRun() describes it from outcomes.back().
const Room ROOMS[] = {
    {Constants::CARD_ITEM,
     "The tea table",
     "A pot of tea stands here, still warm. Somebody has been expecting you.",
     {{0, "0 or more: a sip of tea", "", "", 1, 0},
      {3, "3 or more: the whole pot", "warmtea", "Warm tea: nothing in this house can chill you", 1, 0}}},
    {Constants::CARD_EVENT,
     "The talking door",
     "\"I have a neck but no head, and wear a cap. Who am I?\" A bottle, of course. The door giggles and opens.",
     {{0, "One more black die for you", "", "", 0, 1}}},
    {Constants::CARD_OMEN,
     "Whispers below the stairs",
     "\"He has come to play! Wake Grandfather, quick!\" Something small and white flits away.",
     {{0, "0 or more: they hide your left shoe", "", "", -1, 0},
      {4, "4 or more: a lucky charm", "luckycharm", "Lucky charm: small ghosts wave when you pass", 0, 0}},
     LANTERN},
    {Constants::CARD_NONE, "An empty room", "Dust, moonlight, and a cat who does not want to talk about it."},
    {Constants::CARD_OMEN,
     "The bell in the attic",
     "It strikes midnight. All doors of the house begin to close, one after the other.",
     {{0, "Their dust makes you sneeze", "", "", -1, 0}},
     BELL}};
// It has no outcomes and no meeting, so a square that is entered again changes no spirits and
// calls no ghost.
const Room KNOWN_ROOM{Constants::CARD_NONE, "A room you know", "Nothing has changed since you were here last."};

// The amount is for one chest, and the prize text repeats it in words, so both have to change
// together.
struct Story {
    const char *name, *text, *prize;
    int item, amount;
};
const Story STORIES[] = {
    {"The lost lantern", "On the hundredth birthday of the house its oldest lantern went out. Who lights it again?",
     "a book of beasts, read by lantern light", 2061, 1},
    {"The riddle box", "A box without a lid, and a house full of ghosts who all know half of the riddle.",
     "3 silver ore", 2011, 3},
    {"The forgotten song", "Every night somebody hums the same tune on the roof, and never gets to its end.",
     "5 lotus flowers", 2012, 5}};

// An old mansion whose ghosts like to play dice. A run leads through its rooms to two of them, and to a chest.
class BlackHouseFeature : public DemoFeature {
public:
    explicit BlackHouseFeature(DemoPlayer& owner) : DemoFeature(owner) {
        using Feature = BlackHouseFeature;
        // Nothing else here calls the CG_ methods, so a new one needs its own line in this list.
        on(OpcodeTable::CG_ENTER_BLACK_HOUSE, &Feature::CG_ENTER_BLACK_HOUSE);
        on(OpcodeTable::CG_ROTE_ROOM_DICE, &Feature::CG_ROTE_ROOM_DICE);
        on(OpcodeTable::CG_SELECT_ENTER_NEXT_STATE, &Feature::CG_SELECT_ENTER_NEXT_STATE);
        on(OpcodeTable::CG_ROTE_BATTLE_DICE, &Feature::CG_ROTE_BATTLE_DICE);
        on(OpcodeTable::CG_ROTE_ESCAPE_DICE, &Feature::CG_ROTE_ESCAPE_DICE);
        on(OpcodeTable::CG_GET_HOUSE_BONUS, &Feature::CG_GET_HOUSE_BONUS);
        on(OpcodeTable::CG_EXIT_BLACK_HOUSE, &Feature::CG_EXIT_BLACK_HOUSE);
        on(OpcodeTable::CG_BLACK_HOUSE_RESET, &Feature::CG_BLACK_HOUSE_RESET);
        on(OpcodeTable::CG_BLACK_HOUSE_SELECT_STORY, &Feature::CG_BLACK_HOUSE_SELECT_STORY);
        on(OpcodeTable::CG_BLACK_HOUSE_SELECT_BONUS_RESULT, &Feature::CG_BLACK_HOUSE_SELECT_BONUS_RESULT);
        on(OpcodeTable::CG_BLACK_HOUSE_ADD_HP, &Feature::CG_BLACK_HOUSE_ADD_HP);
        on(OpcodeTable::CG_BLACK_HOUSE_FULL_DICE, &Feature::CG_BLACK_HOUSE_FULL_DICE);
        // Events can come at any time, even before a story is chosen, so their methods set up what
        // they need themselves.
        event("lantern", &Feature::sendLantern);
        event("midnight", &Feature::strikeMidnight);
        event("dawn", &Feature::endRun);
    }

private:
    // The prefix sets these numbers apart from the others of the account, and CG_BLACK_HOUSE_RESET
    // finds them by it. The result is a reference, so that the accessors below can be assigned to
    // and counted up.
    int& number(const std::string& name, int first = 0) const { return player.number("black house " + name, first); }
    int& spirits() const { return number("spirits", 8); }
    int& dice() const { return number("dice", 3); }
    int& omens() const { return number("omens"); }
    // 0 while the player may walk. endRun() stores FINISH_NOBONUS here, and taking the chests
    // turns that into FINISH.
    int& state() const { return number("state"); }
    int& story() const { return number("story"); } // from 1; 0 before the player has chosen
    int& room() const { return number("room"); }   // how many rooms the player has seen
    int& square() const { return number("square"); }
    // The kind of the room found on that square. 0 marks a square as new.
    int& stateOf(int place) const { return number("square " + std::to_string(place)); }
    int& meeting() const { return number("meeting"); } // the ghost that waits for the player, or plays with him
    int& waits() const {
        return number("waits");
    } // so many turns does a ghost still wait; 0 when none has been put off
    // Not the same as meeting(): a ghost that has been met but put off has meeting() set while
    // this is still 0.
    int& playing() const { return number("playing"); }
    int& ghost() const { return number("ghost"); } // the spirits of the ghost
    int& way() const { return number("way"); }     // the points on the escape so far
    int& rounds() const { return number("rounds"); }
    int& isSteady() const { return number("steady"); }

    // The id is the index of the room when tellRun() lists charms, but the index of the outcome
    // within its room when a throw is reported.
    static void writeCharm(ByteWriter& body, int id, const Outcome& outcome) {
        body.writeInt(id).writeUTF(outcome.text).writeUTF(outcome.icon).writeUTF(outcome.tip);
        body.writeBoolean(outcome.icon[0] != 0);
    }

    // Sends the whole run afresh, then whatever the player has to deal with next: the choice of a
    // story, a game that was broken off, or the turns that a ghost still waits. A game goes on
    // with its stored points, because meet() only reports them.
    void tellRun() {
        ByteWriter role;
        role.writeInt(spirits()).writeInt(dice()).writeInt(omens()).writeByte(isSteady());
        std::vector<int> charms;
        for (int i = 0; i < int(std::size(ROOMS)); ++i)
            if (number("charm " + std::to_string(i)))
                charms.push_back(i);
        // The count goes before the entries, which is why the charms are gathered first.
        role.writeShort(int(charms.size()));
        for (const int charm : charms)
            writeCharm(role, charm, ROOMS[charm].outcomes.back());
        player.send(OpcodeTable::GC_BLACK_HOUSE_ROLE_INFO, role);

        ByteWriter road;
        road.writeShort(SQUARES);
        for (int i = 0; i < SQUARES; ++i)
            road.writeByte(stateOf(i));
        player.send(OpcodeTable::GC_BLACK_HOUSE_ROAD, road.writeInt(state()).writeInt(square()));
        if (!story())
            player.send(OpcodeTable::GC_BLACK_HOUSE_SELECT_BONUS);
        else if (playing())
            meet();
        else if (waits())
            player.send(OpcodeTable::GC_BLACK_HOUSE_LEFT_BONUS, ByteWriter().writeInt(waits()));
    }

    // Whatever dice show is a matter of luck, which always comes in the same order here.
    int throwOf(int least, int most) {
        static constexpr int LUCK[] = {4, 9, 7, 2, 8, 5, 9, 3, 6, 10, 1, 7};
        // The division rounds down. Between 1 and 6, a 4 gives 1 + 5 * 4 / 10 = 3, a 10 gives 6
        // and a 1 gives 1. Each call uses up one entry, so adding or moving a throw shifts all
        // later ones.
        return least + (most - least) * LUCK[size_t(number("luck")++) % std::size(LUCK)] / 10;
    }
    int throwBlackDice() {
        // Gold is asked for only in steady mode. If the payment fails, the throw is an ordinary
        // one. With 3 dice a paid throw is 6 and leaves the luck where it is, an ordinary one lies
        // between 0 and 6.
        const bool isPaid = isSteady() && player.feature<PlayerFeature>().pay(STEADY_THROW);
        return isPaid ? 2 * dice() : throwOf(0, 2 * dice());
    }

    // All outcomes are listed, not just the one that came true, so the card can show what each
    // number of points would bring.
    static void writeCard(ByteWriter& body, const Room& room, bool needsDice) {
        body.writeInt(room.kind).writeUTF(room.name).writeUTF("").writeUTF(room.text).writeByte(needsDice);
        body.writeShort(int(room.outcomes.size()));
        for (size_t i = 0; i < room.outcomes.size(); ++i)
            body.writeInt(int(i)).writeUTF(room.outcomes[i].text);
    }
    static void writeEncounter(ByteWriter& body, int meeting) {
        const bool isLantern = meeting == LANTERN;
        body.writeUTF(isLantern ? "Grandfather Lantern" : "The closing doors").writeUTF("");
        body.writeUTF(isLantern ? "He has kept the keys of this house for a hundred years, and loves a game of dice."
                                : "If you hurry, you will be in the garden before the last one shuts.");
        body.writeUTF(isLantern ? "Have more points than he" : "12 points in 5 throws").writeByte(isLantern);
    }
    // Values travel as text behind a numeric key. The caller writes the number of pairs
    // beforehand.
    static void writeValue(ByteWriter& body, int key, int value) {
        body.writeShort(key).writeUTF(std::to_string(value));
    }

    void CG_ENTER_BLACK_HOUSE(ByteReader&) { tellRun(); }
    void CG_EXIT_BLACK_HOUSE(ByteReader&) {}

    void CG_ROTE_ROOM_DICE(ByteReader&) {
        if (!story() || state() || playing())
            return player.server.complain("nobody can walk through the black house now");
        const int steps = throwOf(1, 6);
        square() = (square() + steps) % SQUARES;
        // Has to be asked before the kind is stored below, or no square with a nonzero kind would
        // count as new.
        const bool isNew = !stateOf(square());
        // Only new squares move the room counter on. The third new room therefore brings the
        // lantern, the fifth the bell, and the sixth is the tea table again.
        const int index = isNew ? room()++ % int(std::size(ROOMS)) : -1;
        const Room& found = isNew ? ROOMS[index] : KNOWN_ROOM;
        stateOf(square()) = found.kind;
        const bool needsDice = found.outcomes.size() > 1;

        // Filled apart from the body, since the outcome is settled first but belongs behind the
        // card in the packet.
        ByteWriter slots;
        slots.writeShort(!found.outcomes.empty());
        if (!found.outcomes.empty()) {
            const int total = needsDice ? throwBlackDice() : 0;
            size_t won = found.outcomes.size() - 1;
            // The total is never negative and the first outcome asks for 0, so this stops at index
            // 0 at the latest. At the tea table a total of 5 keeps the pot, while 2 falls back to
            // the sip.
            while (found.outcomes[won].from > total)
                --won;
            const Outcome& outcome = found.outcomes[won];
            // The lower bound of 1 means that a room alone cannot use up the last spirit; only the
            // battle can bring it to 0.
            spirits() = std::clamp(spirits() + outcome.spirits, 1, 20);
            dice() += outcome.dice;
            if (outcome.icon[0])
                number("charm " + std::to_string(index)) = 1;
            slots.writeInt(total);
            writeCharm(slots, int(won), outcome);
            slots.writeShort(2);
            writeValue(slots, Constants::ROLE_HP, spirits());
            writeValue(slots, Constants::ROLE_DICE, dice());
        }
        // While one ghost has been put off, no second one appears, and its room passes by without
        // a meeting.
        const bool meets = found.meeting != NOBODY && !waits();
        if (meets) {
            meeting() = found.meeting;
            // Counted before the body is written, so the packet already holds the new number.
            ++omens();
        }
        ByteWriter body;
        body.writeInt(steps).writeInt(square()).writeInt(omens());
        writeCard(body, found, needsDice);
        body.writeBytes(slots).writeShort(meets);
        if (meets)
            writeEncounter(body, meeting());
        player.send(OpcodeTable::GC_BLACK_HOUSE_ROOM_INFO, body);
        // Runs after the room has been sent, so that the player sees it before a game opens. A
        // ghost put off with 3 turns reports 2 and 1 after the next two throws, and the third
        // throw begins the game. If the player walks on without answering, waits() is 0 and the
        // next room without a meeting begins it at once.
        if (waits() && --waits())
            player.send(OpcodeTable::GC_BLACK_HOUSE_LEFT_BONUS, ByteWriter().writeInt(waits()));
        else if (!meets && meeting())
            begin(); // the ghost has waited long enough
    }

    // ---- Ghosts

    void CG_SELECT_ENTER_NEXT_STATE(ByteReader& body) {
        // 1 means at once, and any other number puts the ghost off.
        const bool isNow = body.readInt() == 1;
        if (!meeting() || playing())
            return player.server.complain("nobody waits in the black house");
        if (isNow)
            return begin();
        waits() = PATIENCE;
        player.send(OpcodeTable::GC_BLACK_HOUSE_LEFT_BONUS, ByteWriter().writeInt(waits()));
    }

    void sendLantern() {
        meeting() = LANTERN;
        begin();
    }
    void strikeMidnight() {
        meeting() = BELL;
        begin();
    }

    // The caller must have set meeting(), as meet() chooses the packet by it. The numbers of both
    // games are set before meet() reports them, and waits() is cleared so that an old countdown
    // cannot go on after the game.
    void begin() {
        playing() = 1;
        waits() = 0;
        ghost() = 5;
        way() = 0;
        rounds() = 5;
        meet();
    }

    void meet() {
        if (meeting() == LANTERN)
            player.send(
                OpcodeTable::GC_BLACK_HOUSE_BOSS_INFO,
                ByteWriter().writeInt(ghost()).writeInt(2).writeUTF("oldlantern").writeUTF("Grandfather Lantern"));
        else
            player.send(OpcodeTable::GC_BLACK_HOUSE_ESCAPE_INFO,
                        ByteWriter().writeInt(12).writeInt(way()).writeInt(rounds()));
    }

    // meeting() must be cleared too, otherwise the next room would begin the same game again.
    void part() { playing() = meeting() = 0; }

    void CG_ROTE_BATTLE_DICE(ByteReader&) {
        if (!playing() || meeting() != LANTERN)
            return player.server.complain("nobody plays dice in the black house");
        // The player's throw takes its luck first. Only the difference counts: 5 against 2 costs
        // the ghost 3 spirits, and equal throws cost nobody any.
        const int own = throwBlackDice(), others = throwOf(0, 4);
        ghost() = std::max(ghost() - std::max(own - others, 0), 0);
        spirits() = std::max(spirits() - std::max(others - own, 0), 0);
        const int result = !ghost()     ? Constants::RESULT_SELF_WIN
                           : !spirits() ? Constants::RESULT_BOSS_WIN
                                        : Constants::RESULT_NONE;
        ByteWriter body;
        body.writeInt(result).writeUTF("").writeInt(own).writeInt(others).writeShort(2);
        writeValue(body, Constants::ROLE_HP, spirits());
        writeValue(body, Constants::BOSS_HP, ghost());
        player.send(OpcodeTable::GC_BLACK_HOUSE_BATTLE_DICE, body);
        if (result != Constants::RESULT_NONE)
            part();
        // A win only ends the game and the player walks on, while a loss ends the whole run.
        if (result == Constants::RESULT_BOSS_WIN)
            endRun();
    }

    void CG_ROTE_ESCAPE_DICE(ByteReader&) {
        if (!playing() || meeting() != BELL)
            return player.server.complain("nobody flees from the black house");
        const int total = throwBlackDice();
        way() += total;
        --rounds();
        // The points are checked before the rounds, so reaching 12 with the very last throw still
        // wins.
        const int result = way() >= 12 ? Constants::RESULT_SELF_WIN
                           : rounds()  ? Constants::RESULT_NONE
                                       : Constants::RESULT_BOSS_WIN;
        player.send(OpcodeTable::GC_BLACK_HOUSE_ESCAPE_DICE,
                    ByteWriter().writeInt(result).writeUTF("").writeInt(total).writeInt(way()).writeInt(rounds()));
        if (result != Constants::RESULT_NONE) {
            // Won or lost, the escape leads out of the house. part() goes first, so that a later
            // tellRun() does not open the game again.
            part();
            endRun();
        }
    }

    // ---- The reward

    std::string prize() const { return std::string("In your chest: ") + STORIES[story() - 1].prize; }

    void endRun() {
        // The dawn event may come before a story is chosen, and prize() would then read in front
        // of the table. The first story stands in.
        story() = std::max(story(), 1);
        state() = Constants::FINISH_NOBONUS;
        ByteWriter body;
        body.writeByte(0).writeUTF(prize());
        writeCard(body,
                  {Constants::CARD_OVER, "Out in the garden",
                   "The first cock crows. Behind you the ghosts wave with their sleeves, and somebody has put a chest "
                   "before the gate."},
                  false);
        player.send(OpcodeTable::GC_BLACK_HOUSE_FINISH_NOBONUS, body);
    }

    void CG_GET_HOUSE_BONUS(ByteReader&) {
        if (state() != Constants::FINISH_NOBONUS)
            return player.server.complain("there is no chest in the black house");
        // This only tells what the chest holds; it is handed out by
        // CG_BLACK_HOUSE_SELECT_BONUS_RESULT.
        player.send(OpcodeTable::GC_BLACK_HOUSE_TEXT, ByteWriter().writeInt(0).writeUTF(prize()));
    }

    void CG_BLACK_HOUSE_SELECT_BONUS_RESULT(ByteReader& body) {
        const int times = body.readByte();
        if (state() != Constants::FINISH_NOBONUS || times < 1 || times > 3)
            return player.server.complain("there are no such chests in the black house");
        const Story& told = STORIES[story() - 1];
        // Paid before anything is given. If this fails, the state stays as it is and the player
        // can choose again, perhaps fewer chests.
        if (!player.feature<PlayerFeature>().pay(CHESTS[times - 1]))
            return;
        // Two chests of the third story cost 20 gold and hold 5 * 2 = 10 lotus flowers.
        player.feature<ItemsFeature>().present({{.kind = told.item, .amount = told.amount * times}});
        // Leaving FINISH_NOBONUS is what keeps the chests from being taken twice.
        state() = Constants::FINISH;
        player.send(OpcodeTable::GC_BLACK_HOUSE_STATE, ByteWriter().writeInt(state()));
    }

    // ---- What else the player may want

    void CG_BLACK_HOUSE_SELECT_STORY(ByteReader& body) {
        const int chosen = body.readByte();
        // A story stays fixed until the reset, as the prize depends on it. The range is checked
        // here because the number is used as an index from now on.
        if (chosen < 1 || chosen > int(std::size(STORIES)) || story())
            return player.server.complain("nobody can choose this story");
        story() = chosen;
        ByteWriter card;
        writeCard(card, {Constants::CARD_START, STORIES[chosen - 1].name, STORIES[chosen - 1].text}, false);
        player.send(OpcodeTable::GC_BLACK_HOUSE_EVENT_CARD, card);
    }

    void CG_BLACK_HOUSE_RESET(ByteReader&) {
        player.feature<DailyCountersFeature>().count(DailyCounterTypes::BLACKHOUSE);
        // The luck is kept, so a new run goes on in the order of throws instead of repeating the
        // last one. All else goes, even the steady mode and the charms, and with no story left
        // tellRun() asks for a new choice.
        std::erase_if(player.account->numbers, [](const auto& entry) {
            return entry.first.starts_with("black house ") && entry.first != "black house luck";
        });
        tellRun();
    }

    void CG_BLACK_HOUSE_ADD_HP(ByteReader&) {
        if (!player.feature<PlayerFeature>().pay(TEA))
            return;
        player.send(OpcodeTable::GC_BLACK_HOUSE_HP, ByteWriter().writeInt(++spirits()));
    }

    void CG_BLACK_HOUSE_FULL_DICE(ByteReader& body) {
        isSteady() = body.readByte();
        player.send(OpcodeTable::GC_BLACK_HOUSE_FULL_DICE_STATE, ByteWriter().writeByte(isSteady()));
    }
};
const DemoFeature::Listed<BlackHouseFeature> blackHouseFeature;

} // namespace
