/*
 * Reads a player of a landlord list and works out what changes with time for a labourer. The
 * second of arrival is stored with the record, so experience can grow on the client without new
 * messages.
 */
#include "game/features/landlords/LandlordPlayerRecord.h"

#include "core/net/ServerClock.h"
#include "core/utils/StringUtil.h"
#include "game/config/GamePropertyKeys.h"
#include "game/features/landlords/LandlordTime.h"
#include "runtime/base/Value.h"

#include <algorithm>
#include <cmath>

namespace {

constexpr double HOUR = 3'600'000;
constexpr int HOUR_PRICE = 25; // the server's, for each hour that has begun

} // namespace

Ref<LandlordPlayerRecord> LandlordPlayerRecord::read(ByteReader& body) {
    const auto record = make<LandlordPlayerRecord>();
    record->roleId = Long64::read(body);
    record->roleName = StringUtil::getPlayerName(body.readUTF());
    record->level = body.readInt();
    record->headIcon = body.readUTF();
    record->properties = body.readList(PropertyPair::read);
    record->receivedAt = ServerClock::getServerNowSec();
    return record;
}

// Compares ids only, so a newer record of the same player counts as the same row. A row of another
// type is never the same.
bool LandlordPlayerRecord::isSame(const DataGridRowBase& other) const {
    const auto* player = dynamic_cast<const LandlordPlayerRecord*>(&other);
    return player && player->roleId == roleId;
}

// The time worked is what was left on arrival less what is left now. With 500 reported, 1000 a
// day, 3 hours left then and 1 hour now, 2 hours add 83, the fraction being cut off: 583. An
// escaped labourer keeps the reported number.
int LandlordPlayerRecord::experience() const {
    const int reported = Value(property(GamePropertyKeys::EXP)).toInt();
    const double aDay = Value(property(GamePropertyKeys::LANDOWNER_DAILY_EXP)).toInt();
    // In milliseconds. The labourer stops when his time is over.
    const double worked = LandlordTime::left(properties, receivedAt) - std::max(0.0, LandlordTime::left(properties));
    return hasEscaped() || worked <= 0 ? reported : reported + int(aDay / 24 / 3600 * worked / 1000);
}

// Each hour begun costs the full price: 90 minutes left count as 2 hours and cost 50.
int LandlordPlayerRecord::restPrice() const {
    return int(std::ceil(std::max(0.0, LandlordTime::left(properties)) / HOUR)) * HOUR_PRICE;
}
