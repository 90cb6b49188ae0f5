/*
 * Builds a bonus bag from a message and turns its award texts into items. The status is kept
 * twice, as reported and as the last one known, so that an odd number does not wipe out what can
 * be shown.
 */
#include "game/features/kits/KitsRecord.h"

#include "core/log/DebugLogConsole.h"
#include "runtime/base/Numbers.h"
#include "runtime/base/Text.h"

namespace {

constexpr const char* AWARD_SPILT = "=";

} // namespace

Ref<KitsRecord> KitsRecord::read(ByteReader& body) {
    const auto kit = make<KitsRecord>();
    kit->goalId = body.readInt();
    kit->title = body.readUTF();
    kit->subTitle = body.readUTF();
    kit->desc = body.readUTF();
    kit->setStatus(body.readByte());
    kit->awards = parseAwards(body.readList(&ByteReader::readUTF));
    return kit;
}

void KitsRecord::setStatus(int reported) {
    status = reported;
    // After 2, a reported 5 gives status 5 and leaves knownStatus at 2. It stays 0 until a first
    // known status comes.
    if (reported >= KITSING && reported <= GETEDAWARD)
        knownStatus = reported;
}

std::vector<Ref<ItemInstanceRecord>> KitsRecord::parseAwards(const std::vector<std::string>& texts) {
    std::vector<Ref<ItemInstanceRecord>> awards;
    for (const std::string& text : texts) {
        const std::vector<std::string> parts = split(text, AWARD_SPILT);
        // "12=5" gives two parts; "12" gives one and is logged and skipped, so awards can be
        // shorter than texts.
        if (parts.size() != 2) {
            DebugLogConsole::error("锦囊奖励格式错误:" + text);
            continue;
        }
        awards.push_back(make<ItemInstanceRecord>());
        awards.back()->templateId = toInt(parts[0]);
        awards.back()->amount = toInt(parts[1]);
    }
    return awards;
}
