/*
 * Builds the dungeon's records from a message body. The reads are nested: a formation reads its
 * list of points, and a point its list of keepers. The order of the reads is the format itself, so
 * even a value that nobody keeps must be read, or what follows would be taken from the wrong
 * place.
 */
#include "game/features/dungeon/FormationDungeonRecords.h"

FormationDungeonEntryRecord FormationDungeonEntryRecord::read(ByteReader& body) {
    FormationDungeonEntryRecord keeper;
    keeper.keeperId = body.readInt();
    keeper.keeperName = body.readUTF();
    keeper.keeperKind = body.readInt();
    return keeper;
}

FormationDungeonGroupRecord FormationDungeonGroupRecord::read(ByteReader& body) {
    // pointKind is not read here and keeps its default of 0.
    FormationDungeonGroupRecord point;
    point.pointId = body.readInt();
    point.pointName = body.readUTF();
    point.cellIndex = body.readByte();
    point.keepers = body.readList(FormationDungeonEntryRecord::read);
    return point;
}

Ref<FormationDungeonInfoRecord> FormationDungeonInfoRecord::read(ByteReader& body) {
    const auto formation = make<FormationDungeonInfoRecord>();
    formation->formationId = body.readInt();
    formation->formationName = body.readUTF();
    formation->areaText = body.readUTF();
    body.readUTF(); // a description that no window shows
    formation->openCondition = body.readInt();
    formation->pointList = body.readList(FormationDungeonGroupRecord::read);
    body.readList(PropertyPair::read); // of no use here
    return formation;
}

FormationDungeonStateRecord FormationDungeonStateRecord::read(ByteReader& body) {
    const int id = body.readInt();
    return {id, body.readByte()};
}

FormationDungeonStates FormationDungeonStates::read(ByteReader& body) {
    FormationDungeonStates states;
    // The lists have one form and are told apart only by their order in the body: formations,
    // points, keepers.
    for (auto* list : {&states.formations, &states.points, &states.keepers})
        *list = body.readList(FormationDungeonStateRecord::read);
    return states;
}
