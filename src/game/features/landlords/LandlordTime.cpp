/*
 * Measures the time up to the TIME property, which is in milliseconds, against the server's clock,
 * which counts seconds. Both other methods rest on the two-argument left.
 */
#include "game/features/landlords/LandlordTime.h"

#include "core/net/ServerClock.h"
#include "core/utils/StringUtil.h"
#include "game/config/GamePropertyKeys.h"
#include "runtime/base/Value.h"

double LandlordTime::left(const std::vector<PropertyPair>& properties) {
    return left(properties, ServerClock::getServerNowSec());
}

double LandlordTime::left(const std::vector<PropertyPair>& properties, int serverSecond) {
    // The factor is a double because a present-day second times 1000 does not fit into an int.
    return Value(PropertyPair::getProByKey(properties, GamePropertyKeys::TIME)).toNumber() - serverSecond * 1000.0;
}

std::string LandlordTime::countdown(const std::vector<PropertyPair>& properties) {
    const double ends = left(properties);
    // With 66,000 ms left, 65,000 are passed on to be formatted.
    return ends > 0 ? StringUtil::secondToString2(ends - 1000) : "";
}
