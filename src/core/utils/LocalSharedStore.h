#pragma once
#include "runtime/base/Value.h"

#include <cstdint>
#include <string>

// Small values that stay on the device: settings, marks of installed patches, versions of cached files.
class LocalSharedStore {
public:
    static Value getData(const std::string& key);
    static uint32_t getNumber(const std::string& key); // 1 where nothing was stored: sound is on, a patch is missing
    static void addData(const std::string& key, const Value& value); // kept at once
    static void delData(const std::string& key);
    static std::string toString();
};
