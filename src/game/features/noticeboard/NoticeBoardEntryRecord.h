/*
 * Holds one day of the login bonus as read from the server and decides whether it can be claimed.
 */
#pragma once
#include "game/data/PropertyPair.h"
#include "game/features/noticeboard/NoticeBoardTypes.h"
#include "runtime/base/Ref.h"

// A reward for logging in day by day.
struct NoticeBoardEntryRecord : Object {
    int bonusId = 0;
    std::string name;
    std::string tipContent;
    int status = 0; // NoticeBoardStates

    bool isClaimable(int loginBonusTimes) const { // the daily counter LOGINBONUS
        // GETING is enough by itself; WHILE_COUNTED also needs the counter above 0, so with 0 left
        // such a day cannot be claimed.
        return status == NoticeBoardStates::GETING ||
               (status == NoticeBoardStates::WHILE_COUNTED && loginBonusTimes > 0);
    }

    static Ref<NoticeBoardEntryRecord> read(ByteReader& body) {
        const auto record = make<NoticeBoardEntryRecord>();
        record->bonusId = body.readInt();
        record->name = body.readUTF();
        record->tipContent = body.readUTF();
        record->status = body.readByte();
        // The list is not kept but has to be read, or the next record would start in the middle of
        // this one.
        body.readList(PropertyPair::read);
        return record;
    }
};
