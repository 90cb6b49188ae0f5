#pragma once
#include "game/data/PropertyPair.h"
#include "runtime/base/Ref.h"

// One activity of the day.
struct ActivityRecord : Object {
    int id = 0;
    int activityId = 0; // the id that requests name
    int rightId = 0;    // FunctionRightIds
    int startHour = 0;
    int startMinute = 0;
    int endHour = 0;
    int endMinute = 0;
    std::string name;
    std::string desc;
    std::string icon;    // an item's picture
    bool open = false;   // has begun today
    bool closed = false; // has ended today
    std::vector<PropertyPair> propertyList;
    bool dollRegistered = false; // the player has sent a double; a message of its own says so

    bool isRunning() const { return open && !closed; }
    bool allowsDoll() const { return has(0, 1); }
    bool isCampBattle() const { return has(1, 2); } // otherwise a battle against a boss

    static Ref<ActivityRecord> read(ByteReader& body) {
        const auto record = make<ActivityRecord>();
        record->id = body.readInt();
        record->activityId = body.readInt();
        record->rightId = body.readInt();
        record->startHour = body.readShort();
        record->startMinute = body.readShort();
        record->endHour = body.readShort();
        record->endMinute = body.readShort();
        record->name = body.readUTF();
        record->desc = body.readUTF();
        record->icon = body.readUTF();
        record->open = body.readBoolean();
        record->closed = body.readBoolean();
        record->propertyList = body.readList(PropertyPair::read);
        return record;
    }

private:
    bool has(size_t place, int flag) const {
        return place < propertyList.size() && propertyList[place].key == flag && propertyList[place].value == "1";
    }
};
