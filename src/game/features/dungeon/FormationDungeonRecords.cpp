#include "game/features/dungeon/FormationDungeonRecords.h"

FormationDungeonEntryRecord FormationDungeonEntryRecord::read(ByteReader& body) {
    FormationDungeonEntryRecord keeper;
    keeper.keeperId = body.readInt();
    keeper.keeperName = body.readUTF();
    keeper.keeperKind = body.readInt();
    return keeper;
}

FormationDungeonGroupRecord FormationDungeonGroupRecord::read(ByteReader& body) {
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
    formation->formationDesc = body.readUTF();
    formation->openCondition = body.readInt();
    formation->pointList = body.readList(FormationDungeonGroupRecord::read);
    formation->propList = body.readList(PropertyPair::read);
    return formation;
}

FormationDungeonStateRecord FormationDungeonStateRecord::read(ByteReader& body) {
    const int id = body.readInt();
    return {id, body.readByte()};
}
