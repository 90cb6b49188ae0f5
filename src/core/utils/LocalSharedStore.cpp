#include "core/utils/LocalSharedStore.h"

#include "core/log/DebugLogConsole.h"
#include "runtime/files/Files.h"
#include "runtime/files/Store.h"

#include <map>

namespace {

// Opened on first use and kept. Only tests ever change the folder.
Store& store() {
    static auto& opened = *new std::map<std::string, Store>;
    return opened.try_emplace(Files::folders().storage, "_qxShare").first->second;
}

} // namespace

Value LocalSharedStore::getData(const std::string& key) {
    return store().get(key);
}

uint32_t LocalSharedStore::getNumber(const std::string& key) {
    const Value value = getData(key);
    return value.isNone() ? 1 : static_cast<uint32_t>(value.toInt());
}

void LocalSharedStore::addData(const std::string& key, const Value& value) {
    store().set(key, value);
    if (store().flush())
        DebugLogConsole::info("Value flushed to disk.");
    else
        DebugLogConsole::error("sharedObject error!");
}

void LocalSharedStore::delData(const std::string& key) {
    store().remove(key);
}

std::string LocalSharedStore::toString() {
    std::string text;
    for (const auto& [key, value] : store().all())
        text += key + ":" + value.toText() + ";";
    return text;
}
