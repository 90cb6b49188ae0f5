#pragma once
#include "core/data/Long64.h"
#include "game/data/PropertyPair.h"
#include "game/features/eudemon/EudemonLevelRecord.h"
#include "runtime/base/Ref.h"

// An eudemon of the player.
struct EudemonRecord : Object {
    Long64 eudemonId;
    int level = 0;
    int color = 0; // EudemonConstants::GREEN_EUDEMON ...
    int talent = 0;
    std::string head;
    std::string body; // the effect that shows the whole eudemon
    std::string name;
    int openFlags = 0;          // the souls that are open: 1 jing, 2 qi, 4 shen
    std::vector<int> hunNeeds;  // souls that the next levels take: jing, qi, shen
    std::vector<int> hunLevels; // the levels of jing, qi, shen
    std::vector<PropertyPair> jingHunProps;
    std::vector<EudemonLevelRecord> xuemaiInfos; // the meridian, which qi opens
    std::vector<PropertyPair> shenHunProps;

    bool isOpen(int soul) const { return openFlags >> (soul - 1) & 1; } // EudemonConstants::JINGHUN ...

    static Ref<EudemonRecord> read(ByteReader& body) {
        const auto record = make<EudemonRecord>();
        record->eudemonId = Long64::read(body);
        body.readInt(); // the kind of eudemon, which no window needs
        record->level = body.readInt();
        record->color = body.readInt();
        record->talent = body.readInt();
        record->head = body.readUTF();
        record->body = body.readUTF();
        record->name = body.readUTF();
        record->openFlags = body.readByte();
        record->hunNeeds = body.readList(&ByteReader::readInt);
        record->hunLevels = body.readList(&ByteReader::readInt);
        record->jingHunProps = body.readList(PropertyPair::read);
        record->xuemaiInfos = body.readList(EudemonLevelRecord::read);
        record->shenHunProps = body.readList(PropertyPair::read);
        body.readList(PropertyPair::read); // other properties, which no window shows
        return record;
    }
};
