/*
 * Reads a formation from a message and puts the substitute among its members, so that users find
 * everyone in one list.
 */
#include "game/features/formation/ArrayRecord.h"

#include "game/config/GamePropertyKeys.h"

#include <algorithm>

Ref<ArrayRecord> ArrayRecord::read(ByteReader& body) {
    const auto array = make<ArrayRecord>();
    array->id = body.readInt();
    array->level = body.readInt();
    array->name = body.readUTF();
    array->desc = body.readUTF();
    array->inUse = body.readByte();
    array->members = body.readList(ArrayMemberRecord::read);
    array->props = body.readList(PropertyPair::read);
    // Needs both lists above: it looks in props and changes members.
    array->placeSubstitute();
    return array;
}

void ArrayRecord::placeSubstitute() {
    const std::string substitute = PropertyPair::getProByKey(props, GamePropertyKeys::ARRAY_SUPPLEMENT_PET);
    // Either value means that there is no substitute, and members stays as read.
    if (substitute.empty() || substitute == "-1")
        return;
    auto place = std::ranges::find(members, ArrayMemberRecord::SUBPOS, &ArrayMemberRecord::position);
    if (place == members.end())
        place = members.insert(place, {{}, ArrayMemberRecord::SUBPOS});
    place->petUid = Long64::hexToLong(substitute);
}
