#pragma once
#include "runtime/base/Bytes.h"

#include <string>
#include <vector>

// One property of a player, general, item or row, as the server sends it: a key of GamePropertyKeys, and its value, of
// which numbers are decimal text.
//
//   record->props = body.readList(PropertyPair::read);
struct PropertyPair {
    int key = 0;
    std::string value;

    // The three forms that messages have. The first is the usual one.
    static PropertyPair read(ByteReader& body) { return {body.readShort(), body.readUTF()}; }
    static PropertyPair readLongKey(ByteReader& body) { return {body.readInt(), body.readUTF()}; }
    static PropertyPair readNumber(ByteReader& body) { return {body.readInt(), std::to_string(body.readInt())}; }

    void write(ByteWriter& body) const { body.writeShort(key).writeUTF(value); }

    // The value of the first pair with that key; empty when there is none.
    static std::string getProByKey(const std::vector<PropertyPair>& list, int key);

    bool operator==(const PropertyPair&) const = default;
};

// The same where it changes the player's own properties, or all those of a general.
using PropertyValuePair = PropertyPair;
