/*
 * Runs a walk over a board of four by four places, where coins buy tokens and tokens buy beasts or
 * souls. greet() is the single step behind both the plain and the quick hunt: it pays, adds a
 * token and moves on at random. A way can be closed for the next step only, to steer that move.
 * Position, tokens, known places and closed ways are numbers of the player, with a place always
 * given as row * 4 + column. Beasts are handed over by EudemonFeature, souls and coins by
 * PlayerFeature.
 */
#include "demo/server/EudemonFeature.h"
#include "demo/server/PlayerFeature.h"
#include "game/config/GamePropertyKeys.h"
#include "game/config/OpcodeTable.h"

#include <algorithm>

using Keys = GamePropertyKeys;

namespace {

constexpr int SIDE = 4, CELLS = SIDE * SIDE;
// Seven prices for the sums 0 to 6, so SIDE and this table must change together. Cell 1 costs
// 8'000, and cell 15, with 3 + 3, costs 100'000.
constexpr int PRICES[] = {6'000, 8'000, 12'000, 20'000, 40'000, 60'000, 100'000}; // by row + column
constexpr int A_BATCH = 10;
constexpr int TRIPS[] = {10, 20, 50, 100}, LONGEST = 20; // beasts on a long trip, and how many at once
constexpr int SOULS[] = {Keys::EUDEMON_GREEN_SPRIT, Keys::EUDEMON_BLUD_SPRIT, Keys::EUDEMON_PURPLE_SPRIT};

int kindOf(int cell) {
    return std::min(cell / SIDE, cell % SIDE); // 0: common beasts, which live along the upper and the left edge
}

// The hunt: whoever greets the beast of a place pays for its presents, gets a token, and goes on to a neighbour.
class EudemonHuntFeature : public DemoFeature {
public:
    explicit EudemonHuntFeature(DemoPlayer& owner) : DemoFeature(owner) {
        on(OpcodeTable::CG_EUDEMON_HUNT_OPEN, &EudemonHuntFeature::CG_EUDEMON_HUNT_OPEN);
        on(OpcodeTable::CG_EUDEMON_HUNT, &EudemonHuntFeature::CG_EUDEMON_HUNT);
        on(OpcodeTable::CG_EUDEMON_HUNT_LOCK, &EudemonHuntFeature::CG_EUDEMON_HUNT_LOCK);
        on(OpcodeTable::CG_EUDEMON_QUICK_HUNT_OPEN, &EudemonHuntFeature::CG_EUDEMON_QUICK_HUNT_OPEN);
        on(OpcodeTable::CG_EUDEMON_QUICK_HUNT, &EudemonHuntFeature::CG_EUDEMON_QUICK_HUNT);
        on(OpcodeTable::CG_EUDEMON_EXCHANGE, &EudemonHuntFeature::CG_EUDEMON_EXCHANGE);
        on(OpcodeTable::CG_SPRITS_EXCHANGE_ONE, &EudemonHuntFeature::CG_SPRITS_EXCHANGE_ONE);
        on(OpcodeTable::CG_SPRITS_EXCHANGE_ALL, &EudemonHuntFeature::CG_SPRITS_EXCHANGE_ALL);
        event("hunt", &EudemonHuntFeature::open);
    }

private:
    // A new player has met his neighbours already.
    int& tokens(int cell) const {
        // The starting tokens, three for cell 0 and one for cell 4, belong to the start at cell 1.
        return player.number("tokens " + std::to_string(cell), cell == 0 ? 3 : cell == 4 ? 1 : 0);
    }
    // One bit for each cell. The first value has bits 0, 1, 2, 4, 5 and 8, which are the places
    // where row + column is at most 2.
    int& known() const { return player.number("hunt known", 0b0000'0001'0011'0111); }
    int& here() const { return player.number("hunt cell", 1); }
    int& closed() const { return player.number("hunt ways closed"); }

    std::vector<int> closedWays() const {
        std::vector<int> cells;
        for (int cell = 0; cell < CELLS; ++cell)
            if (closed() >> cell & 1)
                cells.push_back(cell);
        return cells;
    }
    // The neighbours above, below, left and right that are not closed, never diagonal ones. From
    // cell 1 these are 0, 2 and 5.
    std::vector<int> ways() const {
        std::vector<int> cells;
        const int row = here() / SIDE, column = here() % SIDE;
        for (int cell = 0; cell < CELLS; ++cell)
            if (std::abs(cell / SIDE - row) + std::abs(cell % SIDE - column) == 1 && !(closed() >> cell & 1))
                cells.push_back(cell);
        return cells;
    }

    static void writeList(ByteWriter& body, const std::vector<int>& numbers) {
        body.writeShort(int(numbers.size()));
        for (const int number : numbers)
            body.writeInt(number);
    }
    void sendState(bool isQuick = false) const {
        std::vector<int> counts;
        for (int cell = 0; cell < CELLS; ++cell)
            counts.push_back(tokens(cell));
        ByteWriter body;
        writeList(body, counts);
        writeList(body, closedWays());
        body.writeInt(here()).writeInt(known()).writeByte(isQuick);
        player.send(OpcodeTable::GC_EUDEMON_HUNT_INFO, body);
    }

    void open() { sendState(); }
    void CG_EUDEMON_HUNT_OPEN(ByteReader&) { open(); }

    // Gives back what the presents cost; 0 when the player has not got so much.
    int greet() {
        const int price = PRICES[here() / SIDE + here() % SIDE];
        PlayerFeature& role = player.feature<PlayerFeature>();
        if (role.has(Keys::COIN) < price)
            return 0;
        // The order matters from here: the token belongs to the place being left, and the ways
        // must be read before closed() is cleared, or a way that was paid for would be open again.
        // next is never empty, because CG_EUDEMON_HUNT_LOCK leaves at least one way.
        role.change(Keys::COIN, -price);
        ++tokens(here());
        const std::vector<int> next = ways();
        here() = next[dice_() % next.size()];
        known() |= 1 << here();
        closed() = 0;
        return price;
    }

    void CG_EUDEMON_HUNT(ByteReader& request) {
        int times = request.readInt() == 1 ? A_BATCH : 1;
        // Stops at the first greeting that cannot be paid. What is left in times then says that
        // coins ran out, while the steps already taken stay valid and are sent.
        while (times > 0 && greet() > 0)
            --times;
        sendState();
        if (times > 0)
            player.refuse("You have not enough coins for presents.");
    }

    void CG_EUDEMON_HUNT_LOCK(ByteReader& request) {
        const int cell = request.readInt();
        const std::vector<int> open = ways();
        const int price = EudemonFeature::LOCKS[size_t(std::max(cell / SIDE, cell % SIDE))];
        // Closing needs an open neighbour, and a second one must remain, since greet() has to have
        // somewhere to go.
        if (std::ranges::count(open, cell) == 0 || open.size() < 2)
            return player.server.complain("there is no way that could be closed");
        if (!player.feature<PlayerFeature>().pay(price))
            return;
        closed() |= 1 << cell;
        ByteWriter body;
        writeList(body, closedWays());
        player.send(OpcodeTable::GC_EUDEMON_HUNT_LOCK, body);
    }

    void CG_EUDEMON_QUICK_HUNT_OPEN(ByteReader&) {
        ByteWriter body;
        writeList(body, {std::begin(TRIPS), std::end(TRIPS)});
        player.send(OpcodeTable::GC_EUDEMON_QUICK_HUNT_PANEL, body.writeInt(LONGEST));
    }

    void CG_EUDEMON_QUICK_HUNT(ByteReader& request) {
        const int wanted = std::min(request.readInt(), LONGEST);
        int times = 0, coins = 0;
        // price starts at 1 just to enter the loop. A failed greeting returns 0, which adds
        // nothing to times and ends the trip, so times and coins count only what was paid.
        for (int price = 1; times < wanted && price > 0; times += price > 0) {
            price = greet();
            coins += price;
        }
        sendState(true);
        player.send(OpcodeTable::GC_EUDEMON_QUICK_HUNT_RESULT,
                    ByteWriter().writeByte(times == wanted).writeInt(coins).writeInt(times));
    }

    // ---- What tokens are good for

    void CG_EUDEMON_EXCHANGE(ByteReader&) {
        int side = 0;
        const auto isFull = [this](int wide) {
            for (int cell = 0; cell < CELLS; ++cell)
                if (cell / SIDE < wide && cell % SIDE < wide && tokens(cell) == 0)
                    return false;
            return true;
        };
        // Finds the widest square from the upper left corner with a token on each of its places.
        // Width 2 needs cells 0, 1, 4 and 5; a new player, without a token for cell 1, has width
        // 1.
        while (side < SIDE && isFull(side + 1))
            ++side;
        if (side == 0)
            return player.server.complain("the client offers a beast for nothing");
        std::vector<DemoEudemonKind> kinds; // the colour of the beast follows the size of the square
        std::ranges::copy_if(DemoEudemonKind::all(), std::back_inserter(kinds),
                             [side](const DemoEudemonKind& kind) { return kind.colour == side; });
        // A copy, because the description is replaced below and the list of kinds is shared by all
        // players.
        DemoEudemonKind won = kinds[dice_() % kinds.size()];
        // The tokens are taken only after the beast has found a place; without one the player
        // keeps them.
        if (!player.feature<EudemonFeature>().win(won.id))
            return;
        for (int cell = 0; cell < CELLS; ++cell)
            if (cell / SIDE < side && cell % SIDE < side)
                --tokens(cell);
        sendState();
        const std::string greeting =
            std::string("<font size='20' color='#ffd200'>") + won.name + "</font><br>" + won.desc;
        // desc only points into greeting, so greeting must live until won has been written.
        won.desc = greeting.c_str();
        ByteWriter body;
        won.write(body);
        player.send(OpcodeTable::GC_EUDEMON_TEMPLATE, body);
    }

    void giveSpares(int cell) {
        // One token always stays, so trading spares never breaks a square that was complete. A
        // place without tokens gives -1 here and is left alone.
        const int spares = tokens(cell) - 1;
        if (spares < 1)
            return;
        tokens(cell) = 1;
        // Cell 15 is the only place of kind 3 and shares the last soul with kind 2. Three tokens
        // on cell 5, which is kind 1, leave two spares and give 2 * 4 = 8 souls of the second
        // sort.
        player.feature<PlayerFeature>().change(SOULS[std::min(kindOf(cell), 2)],
                                               spares * EudemonFeature::SOULS_FOR_PIECE[size_t(kindOf(cell))]);
    }
    void CG_SPRITS_EXCHANGE_ONE(ByteReader& request) {
        const int cell = request.readInt();
        if (cell < 0 || cell >= CELLS)
            return player.server.complain("there is no such place");
        giveSpares(cell);
        sendState();
    }
    void CG_SPRITS_EXCHANGE_ALL(ByteReader&) {
        for (int cell = 0; cell < CELLS; ++cell)
            giveSpares(cell);
        sendState();
    }

    // The seed is fixed, so each new object draws the same sequence for moves and prizes.
    std::mt19937 dice_{5};
};
const DemoFeature::Listed<EudemonHuntFeature> eudemonHuntFeature;

} // namespace
