/*
 * Keeps the player's waits as a list of queues, each with a type, an index within that type and
 * the second at which its wait ends. A queue is busy while that end lies after now(), so a wait
 * runs out without a timer or a message. enter() restores what the account kept and sends the
 * whole list; after that begin(), end() and the client's two requests change a queue and hand it
 * to tell(), which stores it and sends it alone.
 */
#include "demo/server/QueuesFeature.h"

#include "demo/server/GeneralsFeature.h"
#include "demo/server/PlayerFeature.h"
#include "demo/server/SystemFeature.h"
#include "game/config/GamePropertyKeys.h"
#include "game/config/OpcodeTable.h"
#include "game/data/PropertyPair.h"
#include "game/features/cooldowns/CdQueueTypes.h"

#include <algorithm>
#include <set>

namespace {

using Types = CdQueueTypes;

const DemoFeature::Listed<QueuesFeature> queuesFeature;

constexpr int GOLD_A_MINUTE = 2;
constexpr int GOLD_FOR_A_QUEUE = 100;

// Work that goes on while the player is away. What else he waits for ends with his visit.
bool goesOn(int type) {
    // These types keep their end with the account. For the others tell() stores 0, so a later
    // visit finds them free.
    return type == Types::TYPE_EQUIP || type == Types::TYPE_TALENT || type == Types::TAX;
}

} // namespace

// An index counts within its type, and find() needs both. The levies are missing here because they
// are added later, one for each general's id.
QueuesFeature::QueuesFeature(DemoPlayer& owner)
    : DemoFeature(owner), queues_{{Types::TYPE_EQUIP, 1, "Forge"},
                                  {Types::TYPE_EQUIP, 2, "Second forge"},
                                  {Types::TYPE_EQUIP, 3, "Third forge", false},
                                  {Types::TYPE_TALENT, 1, "Research"},
                                  {Types::ARENA, 1, "Arena"},
                                  {Types::BOSS, 1, "The Great Beast"},
                                  {Types::RAIDS, 1, "Raids"},
                                  {Types::CONVOY, 1, "Convoy"},
                                  {Types::CONVOY_ATTAKER, 1, "Ambush"},
                                  {Types::MISSION_WIPEOUT, 1, "Sweep"}} {
    on(OpcodeTable::CG_QUICK_CD, &QueuesFeature::CG_QUICK_CD);
    on(OpcodeTable::CG_OPEN_CD, &QueuesFeature::CG_OPEN_CD);
    event("forge", &QueuesFeature::forge);
}

// A template because Queue is private: a free function cannot name that type, but can deduce it.
// The short is the number of properties that follow, 0 or 1.
static void write(ByteWriter& body, const auto& queue) {
    const bool isInBar = queue.type == Types::TYPE_EQUIP;
    body.writeByte(queue.type).writeByte(queue.index).writeUTF(queue.name);
    body.writeByte(isInBar).writeByte(queue.isOpen).writeByte(0).writeInt(queue.end);
    body.writeShort(queue.whose.empty() ? 0 : 1);
    if (!queue.whose.empty())
        PropertyPair{GamePropertyKeys::TAX_GENERAL_ID, queue.whose}.write(body);
}

// With the account: when the wait ends, and whether a queue that has to be bought is his.
int& QueuesFeature::kept(const Queue& queue, const char* what, int first) const {
    // An owner's id replaces the index, since add() numbers by order of arrival and a changed team
    // would otherwise swap the generals' waits.
    const std::string name = queue.whose.empty() ? std::to_string(queue.index) : queue.whose;
    return player.number(std::string("queue ") + what + " " + std::to_string(queue.type) + " " + name, first);
}

void QueuesFeature::enter() {
    // Comes before the size is written, so that the levies are counted and restored too.
    for (const int general : player.feature<GeneralsFeature>().team())
        add(Types::TAX, GeneralsFeature::idOf(general).toHexString());
    std::set<int> types;
    ByteWriter body;
    body.writeShort(int(queues_.size()));
    for (Queue& queue : queues_) {
        // The later end wins, so a wait begun before this call is not cut short by an older one.
        queue.end = std::max(queue.end, kept(queue, "ends"));
        queue.isOpen = kept(queue, "is open", queue.isOpen);
        write(body, queue);
        types.insert(queue.type);
    }
    player.send(OpcodeTable::GC_CD_LIST, body);
    for (const int type : types)
        player.send(OpcodeTable::GC_CD_CLEAR_COST, ByteWriter().writeByte(type).writeShort(GOLD_A_MINUTE));
}

void QueuesFeature::add(int type, const std::string& whose) {
    queues_.push_back({type, int(std::ranges::count(queues_, type, &Queue::type)) + 1, "Levy", true, 0, whose});
}

// One running wait is enough: with the first forge busy and the second free this is true, though
// begin() would still succeed.
bool QueuesFeature::isBusy(int type, const std::string& whose) const {
    return std::ranges::any_of(
        queues_, [&](const Queue& queue) { return queue.type == type && queue.whose == whose && queue.end > now(); });
}

bool QueuesFeature::begin(int type, int seconds, const std::string& whose) {
    if (!whose.empty() && std::ranges::find(queues_, whose, &Queue::whose) == queues_.end())
        add(type, whose);
    for (Queue& queue : queues_)
        if (queue.type == type && queue.whose == whose && queue.isOpen && queue.end <= now()) {
            queue.end = now() + seconds;
            tell(queue);
            return true;
        }
    return false;
}

void QueuesFeature::end(int type, int seconds) {
    for (Queue& queue : queues_)
        if (queue.type == type && queue.end > now()) {
            // Zero seconds frees the queue, since an end of 0 counts as past.
            queue.end = seconds ? now() + seconds : 0;
            tell(queue);
        }
}

void QueuesFeature::forge(int minutes) {
    begin(Types::TYPE_EQUIP, minutes * 60);
}

void QueuesFeature::tell(const Queue& queue) {
    kept(queue, "ends") = goesOn(queue.type) ? queue.end : 0;
    kept(queue, "is open") = queue.isOpen;
    ByteWriter body;
    write(body, queue);
    player.send(OpcodeTable::GC_CD_UPDATE, body);
}

QueuesFeature::Queue* QueuesFeature::find(int type, int index) {
    for (Queue& queue : queues_)
        if (queue.type == type && queue.index == index)
            return &queue;
    player.server.complain("there is no queue " + std::to_string(index) + " of type " + std::to_string(type));
    return nullptr;
}

void QueuesFeature::CG_QUICK_CD(ByteReader& body) {
    const int type = body.readByte();
    // The type is read in a statement of its own, because C++ does not fix the order in which two
    // arguments are evaluated.
    Queue* queue = find(type, body.readByte());
    if (!queue || queue->end <= now())
        return;
    // Started minutes count: 30 seconds left cost 2 gold, 90 seconds cost 4, and exactly 60 also
    // cost 4.
    const int minutes = (queue->end - now()) / 60 + 1;
    if (!player.feature<PlayerFeature>().pay(minutes * GOLD_A_MINUTE))
        return;
    queue->end = 0;
    tell(*queue);
}

void QueuesFeature::CG_OPEN_CD(ByteReader& body) {
    const int type = body.readByte();
    Queue* queue = find(type, body.readByte());
    if (!queue || queue->isOpen)
        return;
    // Runs when the question is answered, so it looks again whether the queue is open: an earlier
    // question may have bought it meanwhile. The pointer still holds, as elements of a list stay
    // in place when others are added.
    const auto open = [this, queue] {
        if (queue->isOpen || !player.feature<PlayerFeature>().pay(GOLD_FOR_A_QUEUE))
            return;
        queue->isOpen = true;
        tell(*queue);
    };
    player.feature<SystemFeature>().ask("Another forge works for you while the first ones are busy. Shall it be built "
                                        "for " +
                                            std::to_string(GOLD_FOR_A_QUEUE) + " gold?",
                                        "Build it", {this, open});
}
