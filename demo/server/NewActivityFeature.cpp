/*
 * Lists festivals and gives out their gifts, each once for a player. A festival's id and a gift's
 * number are their places in the table, counted from 1, and the panel, the details and the claim
 * all use them. The details say which gifts are taken, from the same marks that a claim checks and
 * sets. Every request that names a festival goes through one lookup, which complains about unknown
 * ids itself.
 */
#include "demo/server/ItemsFeature.h"
#include "game/config/OpcodeTable.h"
#include "game/features/items/BagPackIds.h"

#include <algorithm>

namespace {

constexpr int DAY = 86'400;

struct Entry {
    const char* task;
    std::vector<DemoItem> items;
};
struct Activity {
    const char *title, *about, *advice;
    int days; // until the activity ends
    std::vector<Entry> entries;
};
// Ids come from the order here, and so do the names of the marks for claimed gifts. Add new
// festivals and gifts at the end; one put in between would take over the marks of the one it
// pushes on. An item with only a kind leaves the amount to DemoItem.
const std::vector<Activity> ACTIVITIES = {
    {"Lantern Festival",
     "The streets of Luoyang are full of light, and nobody goes home with empty hands.",
     "Each gift is there <font color='#ffd200'>once</font> for everybody.",
     3,
     {{"A walk by lantern light", {{2001, 5}, {2012, 3}}},
      {"A song on the bridge", {{2004, 2}, {2002, 3}, {2070}}},
      {"The last lantern", {{2061}, {2003}, {2060}, {2005}}}}},
    {"Dragon Boat Days",
     "Drums sound over the river! All who stand on the bank and cheer are guests of the rowers.",
     "The best view is at the bend by the willows.",
     6,
     {{"A cheer for the last boat", {{2010, 10}}}, {"A cheer for the first one", {{2011, 5}, {2004}}}}},
    {"Harvest Moon",
     "Nothing to do but to look up, to eat mooncakes, and to think of friends who are far away.",
     "Tonight the moon has no gifts but its light.",
     12,
     {}}};

// Activities that come back each year.
class NewActivityFeature : public DemoFeature {
public:
    explicit NewActivityFeature(DemoPlayer& owner) : DemoFeature(owner) {
        on(OpcodeTable::CG_CYCLE_ACTIVITY_PANEL, &NewActivityFeature::CG_CYCLE_ACTIVITY_PANEL);
        on(OpcodeTable::CG_CYCLE_ACTIVITY_INFO, &NewActivityFeature::CG_CYCLE_ACTIVITY_INFO);
        on(OpcodeTable::CG_GET_CYCLE_ACTIVITY_BONUS, &NewActivityFeature::CG_GET_CYCLE_ACTIVITY_BONUS);
        // The event and the client's own request for the panel both end in open().
        event("festival", &NewActivityFeature::open);
    }

private:
    // 0 until the gift is taken, then 1. Both numbers count from 1, so the second gift of the
    // first festival is "festival 1, gift 2".
    int& claimed(int activity, int entry) {
        return player.number("festival " + std::to_string(activity) + ", gift " + std::to_string(entry));
    }

    void open() {
        ByteWriter body;
        body.writeShort(int(ACTIVITIES.size()));
        for (size_t i = 0; i < ACTIVITIES.size(); ++i)
            body.writeInt(int(i) + 1).writeUTF(ACTIVITIES[i].title);
        player.send(OpcodeTable::GC_CYCLE_ACTIVITY_PANEL, body);
    }

    // Gives null for an unknown id after complaining, so callers just return. The pointer stays
    // good, as the table is constant.
    const Activity* find(int id) {
        if (id >= 1 && id <= int(ACTIVITIES.size()))
            return &ACTIVITIES[size_t(id) - 1];
        player.server.complain("there is no festival " + std::to_string(id));
        return nullptr;
    }

    void CG_CYCLE_ACTIVITY_PANEL(ByteReader&) { open(); }

    void CG_CYCLE_ACTIVITY_INFO(ByteReader& request) {
        const int id = request.readInt();
        const Activity* activity = find(id);
        if (!activity)
            return;
        // Whole-number division cuts the time down to the start of the day: 100,000 / 86,400 *
        // 86,400 = 86,400.
        const int today = now() / DAY * DAY;
        ByteWriter body;
        body.writeInt(id).writeUTF(activity->title).writeUTF(activity->about).writeUTF(activity->advice);
        // The festival began yesterday and ends some days after today, both reckoned anew at each
        // request. With today at 86,400 and 3 days, that is 0 to 345,600.
        body.writeInt(today - DAY).writeInt(today + activity->days * DAY).writeShort(int(activity->entries.size()));
        for (size_t i = 0; i < activity->entries.size(); ++i) {
            const Entry& entry = activity->entries[i];
            body.writeInt(int(i) + 1).writeUTF(entry.task).writeInt(claimed(id, int(i) + 1));
            body.writeShort(int(entry.items.size()));
            for (const DemoItem& item : entry.items)
                body.writeInt(item.kind).writeInt(item.amount);
        }
        player.send(OpcodeTable::GC_CYCLE_ACTIVITY_INFO, body);
    }

    void CG_GET_CYCLE_ACTIVITY_BONUS(ByteReader& request) {
        const int id = request.readInt(), entry = request.readInt();
        const Activity* activity = find(id);
        if (!activity)
            return;
        // The range is tested first, so a mark is looked up only for a gift that exists. A
        // festival without entries refuses every number here.
        if (entry < 1 || entry > int(activity->entries.size()) || claimed(id, entry))
            return player.server.complain("the festival has no such gift now");
        // Marked before the items are given, so a second request for the same gift finds it taken.
        claimed(id, entry) = 1;
        player.feature<ItemsFeature>().present(activity->entries[size_t(entry) - 1].items);
        player.send(OpcodeTable::GC_CYCLE_ACTIVITY_BONUS, ByteWriter().writeInt(id).writeInt(entry));
    }
};
const DemoFeature::Listed<NewActivityFeature> newActivityFeature;

} // namespace
