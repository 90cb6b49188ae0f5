#pragma once
#include "core/ui/datagrid/DataGridRowBase.h"
#include "game/data/ItemInstanceRecord.h"

#include <string>
#include <vector>

// One reward of an activity that comes back.
struct NewActivityEntryRecord {
    int id = 0;
    std::string desc;   // what the player has to do
    int awardState = 0; // 0: can be claimed, 1: has been claimed
    std::vector<Ref<ItemInstanceRecord>> awardItems;

    static NewActivityEntryRecord read(ByteReader& body) {
        NewActivityEntryRecord entry;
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

// An activity that comes back from time to time. The server's list of activities has only their ids and titles; the
// details come one activity at a time.
struct NewActivityRecord : DataGridRowBase {
    int activityId = 0;
    std::string title;

    // ---- Details

    std::string describe;
    std::string tips;
    int startDate = 0; // in seconds since 1970
    int endDate = 0;
    std::vector<NewActivityEntryRecord> entryList;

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
        activity->entryList = body.readList(NewActivityEntryRecord::read);
        return activity;
    }
};
