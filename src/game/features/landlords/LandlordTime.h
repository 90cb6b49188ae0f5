#pragma once
#include "game/data/PropertyPair.h"

// How long something still lasts. Its end is the TIME among the properties; without a TIME it has ended long ago.
struct LandlordTime {
    // In milliseconds, now or at a server second. Below 0 after the end.
    static double left(const std::vector<PropertyPair>& properties);
    static double left(const std::vector<PropertyPair>& properties, int serverSecond);
    // "01:05", and "00:00" for the last second. Nothing after the end.
    static std::string countdown(const std::vector<PropertyPair>& properties);
};
