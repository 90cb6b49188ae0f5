#pragma once
#include "core/net/MessageHandlerBase.h"

// What the server says of the dungeon of formations, see MatrixFormationMapView.
class FormationDungeonMessageHandlers : public MessageHandlerBase {
public:
    FormationDungeonMessageHandlers();

private:
    void GC_FORMATION_LIST(ByteReader& body);
    void GC_FORMATION_TEMPLATES(ByteReader& body);
    void GC_FORMATION_STATE(ByteReader& body);
    void GC_WIPOUT_FORMATION_INFO(ByteReader& body);
    void GC_WIPOUT_FORMATION_END(ByteReader&);
};
