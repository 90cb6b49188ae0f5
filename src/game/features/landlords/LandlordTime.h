#pragma once
#include "game/data/PropertyPair.h"

// How long something lasts that ends at the TIME among these properties. Without one, it has ended long ago.
struct LandlordTime {
    static double left(const std::vector<PropertyPair>& properties); // in milliseconds; below 0 after its end
    static double left(const std::vector<PropertyPair>& properties, int serverSecond); // then
    // "01:05", and "00:00" for its last second; nothing after its end.
    static std::string countdown(const std::vector<PropertyPair>& properties);
};
