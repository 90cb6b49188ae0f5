/*
 * Reads one point of the world map, field by field in the order of the message.
 */
#include "game/features/scene/SceneIconPointRecord.h"

#include "game/config/GamePropertyKeys.h"

Ref<SceneIconPointRecord> SceneIconPointRecord::read(ByteReader& body) {
    const auto point = make<SceneIconPointRecord>();
    point->id = body.readInt();
    point->icon = body.readUTF();
    point->x = body.readShort();
    point->y = body.readShort();
    point->propList = body.readList(PropertyPair::read);
    return point;
}

// Looked up at each call, so it follows any change of `propList`.
std::string SceneIconPointRecord::cityDesc() const {
    return PropertyPair::getProByKey(propList, GamePropertyKeys::CITY_DESC);
}
