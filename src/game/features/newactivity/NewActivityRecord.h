#pragma once
#include "core/ui/datagrid/DataGridRowBase.h"
#include "game/data/ItemInstanceRecord.h"

#include <string>
#include <vector>

// An activity that comes back from time to time, and what it rewards.
struct NewActivityRecord : DataGridRowBase {
    struct Entry {
        int id = 0;
        std::string desc;   // what the player has to do
        int awardState = 0; // 0: it can be claimed, 1: it has been
        std::vector<Ref<ItemInstanceRecord>> awardItems;

        static Entry read(ByteReader& body) {
            Entry entry;
            entry.id = body.readInt();
            entry.desc = body.readUTF();
            entry.awardState = body.readInt();
            entry.awardItems = body.readList([](ByteReader& items) {
                const auto item = make<ItemInstanceRecord>();
                item->templateId = items.readInt();
                item->amount = items.readInt();
                return item;
            });
            return entry;
        }
    };

    int activityId = 0;
    std::string title;
    // ---- A list of activities tells no more of each.
    std::string describe;
    std::string tips;
    int startDate = 0; // in seconds, as `endDate`
    int endDate = 0;
    std::vector<Entry> entryList;

    static Ref<NewActivityRecord> readTitle(ByteReader& body) {
        const auto activity = make<NewActivityRecord>();
        activity->activityId = body.readInt();
        activity->title = body.readUTF();
        return activity;
    }
    static Ref<NewActivityRecord> read(ByteReader& body) {
        const Ref<NewActivityRecord> activity = readTitle(body);
        activity->describe = body.readUTF();
        activity->tips = body.readUTF();
        activity->startDate = body.readInt();
        activity->endDate = body.readInt();
        activity->entryList = body.readList(Entry::read);
        return activity;
    }
};
