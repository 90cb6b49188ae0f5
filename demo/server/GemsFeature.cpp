/*
 * Lets the player put gems into the sockets of worn equipment, take them out, open locked sockets
 * and turn three gems into another one. A request names a socket by general, position, row and
 * column; contentOf() turns that into a pointer to the number kept in the piece. The handlers
 * check that number, change it, answer with the same socket and report the changed piece through
 * changed(). Merging and transferring take two requests: the first only shows what is possible,
 * the second ends in exchange().
 */
#include "demo/server/DemoItemKinds.h"
#include "demo/server/ItemsFeature.h"
#include "demo/server/PlayerFeature.h"
#include "game/config/GamePropertyKeys.h"
#include "game/config/OpcodeTable.h"
#include "game/features/items/BagPackIds.h"
#include "game/features/items/ItemTypes.h"

#include <set>

using Bags = BagPackIds;
using Keys = GamePropertyKeys;

namespace {

// Both share one number with the ids of gems, so an id has to be greater than 1. Tests such as
// content > EMPTY rely on that.
constexpr int LOCKED = 0, EMPTY = 1; // or the kind of gem that is in a socket
constexpr int GEMS_EACH = 3;         // become another one
constexpr int BEST = 4;              // quality

// What it takes to open a socket of a piece of this quality.
const std::map<int, int> OPENING_STONES = {{3, 5}, {4, 10}};

// Sets gems into equipment, takes them out, and makes other ones of them.
class GemsFeature : public DemoFeature {
public:
    explicit GemsFeature(DemoPlayer& owner) : DemoFeature(owner) {
        on(OpcodeTable::CG_MERGE_JEWEL, &GemsFeature::CG_MERGE_JEWEL);
        on(OpcodeTable::CG_CONFIRM_MERGE_JEWEL, &GemsFeature::CG_CONFIRM_MERGE_JEWEL);
        on(OpcodeTable::CG_TRANSFER_JEWEL, &GemsFeature::CG_TRANSFER_JEWEL);
        on(OpcodeTable::CG_CONFIRM_TRANSFER_JEWEL, &GemsFeature::CG_CONFIRM_TRANSFER_JEWEL);
        on(OpcodeTable::CG_INSERT_JEWEL, &GemsFeature::CG_INSERT_JEWEL);
        on(OpcodeTable::CG_REMOVE_JEWEL, &GemsFeature::CG_REMOVE_JEWEL);
        on(OpcodeTable::CG_OPEN_JEWEL_SLOT, &GemsFeature::CG_OPEN_JEWEL_SLOT);
        on(OpcodeTable::CG_OPEN_JEWEL, &GemsFeature::CG_OPEN_JEWEL);
    }

    void enter() override {
        ByteWriter body;
        body.writeShort(int(DemoItemKind::GEM_SETS.size()));
        // Writes one entry for each quality from 0 to 4, while the count above is the size of
        // GEM_SETS. The table therefore needs exactly five sets.
        for (int quality = 0; quality <= BEST; ++quality) {
            const DemoItemKind::GemSet& set = DemoItemKind::GEM_SETS[size_t(quality)];
            body.writeInt(quality).writeUTF(set.name).writeShort(int(set.given.size()));
            for (const auto& [key, value] : set.given)
                body.writeInt(key).writeUTF(value);
        }
        player.send(OpcodeTable::GC_JEWEL_KINDS, body);
    }

private:
    // A socket as requests and answers name it.
    struct Socket {
        Long64 general;
        int position, row, column;

        // Reads the fields in the order in which write() sends them back: the general, then one
        // byte each for position, row and column.
        static Socket read(ByteReader& body) {
            const Long64 general = Long64::read(body);
            const int position = body.readByte(), row = body.readByte();
            return {general, position, row, body.readByte()};
        }
        // Returns a writer of its own, so that a handler can append to it, as CG_INSERT_JEWEL does
        // with the gem.
        ByteWriter write() const {
            ByteWriter body;
            general.write(body);
            body.writeByte(position).writeByte(row).writeByte(column);
            return body;
        }
    };

    ItemsFeature& items() const { return player.feature<ItemsFeature>(); }
    // Null means an empty slot or an item that is no gem, so callers have to check. The result
    // describes the kind, not the single item in the bag.
    const DemoItemKind* gemIn(int slot) const {
        const DemoItem* item = items().find(Bags::PRIM, slot);
        const DemoItemKind* kind = item ? &DemoItemKind::all().at(item->kind) : nullptr;
        return kind && kind->type == ItemTypes::GEMSTONE ? kind : nullptr;
    }
    void tell(const std::string& text) {
        player.send(OpcodeTable::GC_SYSTEM_TIP, ByteWriter().writeUTF(text).writeShort(4));
    }
    int* contentOf(const Socket& socket) {
        DemoItem* piece = items().find(Bags::PET_EQUIP, socket.position, socket.general);
        // Rows count from 1 and hold two sockets each, columns count from 0: row 2, column 1 is
        // index (2 - 1) * 2 + 1 = 3. An index outside the piece's list leads to a complaint and
        // null.
        const int index = (socket.row - 1) * 2 + socket.column;
        if (piece && index >= 0 && size_t(index) < piece->gems.size())
            return &piece->gems[index];
        player.server.complain("there is no such socket");
        return nullptr;
    }
    void changed(const Socket& socket) { items().change(Bags::PET_EQUIP, socket.position, socket.general); }

    // ---- Sockets

    void CG_INSERT_JEWEL(ByteReader& request) {
        const Socket socket = Socket::read(request);
        const int slot = request.readShort();
        const DemoItemKind* gem = gemIn(slot);
        int* content = contentOf(socket);
        if (!gem)
            return tell("Only gems fit there.");
        if (!content || *content == LOCKED)
            return tell("This socket is still locked.");
        // The pointer into the piece is used before the bags change. The new gem leaves its slot
        // before the former one comes back, so the freed slot can already serve for it.
        const int former = std::exchange(*content, gem->id);
        player.send(OpcodeTable::GC_JEWEL_INSERTED, socket.write().writeInt(gem->id));
        changed(socket);
        items().take(Bags::PRIM, slot);
        // LOCKED was ruled out above, so anything but EMPTY is a gem that has to return to the
        // bag.
        if (former != EMPTY)
            items().give(Bags::PRIM, former);
    }
    void CG_REMOVE_JEWEL(ByteReader& request) {
        const Socket socket = Socket::read(request);
        int* content = contentOf(socket);
        // Covers locked and empty sockets in one test, as 0 and 1 both lie below the ids of gems.
        if (!content || *content <= EMPTY)
            return player.server.complain("there is no gem to take out");
        // The socket is emptied while the argument is worked out, thus before the gem reaches the
        // bag.
        items().give(Bags::PRIM, std::exchange(*content, EMPTY));
        player.send(OpcodeTable::GC_JEWEL_REMOVED, socket.write());
        changed(socket);
    }
    void CG_OPEN_JEWEL_SLOT(ByteReader& request) {
        const Socket socket = Socket::read(request);
        int* content = contentOf(socket);
        // Looks up the same piece as contentOf(). Once content is known not to be null, piece
        // cannot be null either, which is why it is used below without a test.
        const DemoItem* piece = items().find(Bags::PET_EQUIP, socket.position, socket.general);
        if (!content || *content != LOCKED)
            return player.server.complain("this socket is open");
        // A piece of quality 3 takes 5 stones and one of quality 4 takes 10 for each socket. Other
        // qualities have no entry and are turned down.
        const auto price = OPENING_STONES.find(DemoItemKind::all().at(piece->kind).quality);
        if (price == OPENING_STONES.end())
            return player.server.complain("such pieces have no further sockets");
        PlayerFeature& role = player.feature<PlayerFeature>();
        if (role.has(Keys::JEWEL_SLOT_STONE) < price->second)
            return tell("You have too few opening stones.");
        role.change(Keys::JEWEL_SLOT_STONE, -price->second);
        *content = EMPTY;
        player.send(OpcodeTable::GC_JEWEL_SLOT_OPENED, socket.write());
        changed(socket);
    }
    void CG_OPEN_JEWEL(ByteReader& request) {
        const Long64 general = Long64::read(request);
        // A set, so that a kind worn in several sockets is reported once. The gems of all six
        // positions are gathered first, because their number goes out before them.
        std::set<int> gems;
        for (int position = 0; position < 6; ++position)
            if (const DemoItem* piece = items().find(Bags::PET_EQUIP, position, general))
                for (const int content : piece->gems)
                    if (content > EMPTY)
                        gems.insert(content);
        ByteWriter body;
        general.write(body);
        body.writeShort(int(gems.size()));
        for (const int gem : gems)
            body.writeInt(gem).writeInt(DemoItemKind::all().at(gem).quality);
        player.send(OpcodeTable::GC_JEWEL_SLOTS, body);
    }

    // ---- Other gems

    void CG_MERGE_JEWEL(ByteReader& request) {
        const int slot = request.readShort();
        const DemoItemKind* gem = gemIn(slot);
        if (!gem || gem->quality == BEST)
            return tell("Nothing better can be made of it.");
        // The next better gem of a cut has the next id, so the ids of one cut have to follow each
        // other by quality. The best quality has been turned away before.
        const DemoItemKind& better = DemoItemKind::all().at(gem->id + 1);
        player.send(OpcodeTable::GC_MERGE_JEWEL_INFO,
                    ByteWriter().writeShort(slot).writeInt(better.id).writeUTF(better.name));
    }
    void CG_CONFIRM_MERGE_JEWEL(ByteReader& request) {
        // The count is that of the gems to be made, not of those given up.
        const int slot = request.readShort(), count = request.readShort();
        if (const DemoItemKind* gem = gemIn(slot))
            exchange(gem->id, gem->id + 1, count);
    }
    void CG_TRANSFER_JEWEL(ByteReader& request) {
        const int slot = request.readShort();
        const DemoItemKind* gem = gemIn(slot);
        if (!gem)
            return player.server.complain("there is no gem");
        ByteWriter body;
        body.writeShort(slot).writeShort(DemoItemKind::GEM_CUTS);
        for (int cut = 0; cut < DemoItemKind::GEM_CUTS; ++cut) {
            // Offers each cut in the quality of the gem, its own cut included.
            const DemoItemKind& other = DemoItemKind::all().at(DemoItemKind::gem(cut, gem->quality));
            body.writeInt(other.id).writeUTF(other.name);
        }
        player.send(OpcodeTable::GC_TRANSFER_JEWEL_INFO, body);
    }
    void CG_CONFIRM_TRANSFER_JEWEL(ByteReader& request) {
        const int slot = request.readShort(), count = request.readShort(), target = request.readInt();
        const DemoItemKind* gem = gemIn(slot);
        if (gem && DemoItemKind::all().contains(target))
            exchange(gem->id, target, count);
    }
    // Making 2 gems takes 6 of the old kind, wherever owned() finds them, not just those in the
    // chosen slot. Counts below 1 are refused, since a negative one would pass the comparison with
    // what he owns.
    void exchange(int from, int to, int count) {
        if (count < 1 || items().owned(from) < count * GEMS_EACH)
            return tell("It takes three gems each time.");
        items().spend(from, count * GEMS_EACH);
        items().present({{.kind = to, .amount = count}});
    }
};
// The class is hidden in this file and has no header, so this object is what makes it known to the
// rest of the program.
const DemoFeature::Listed<GemsFeature> gemsFeature;

} // namespace
