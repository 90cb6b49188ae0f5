#pragma once
#include "runtime/base/Bytes.h"

#include <string>
#include <vector>

// A group of categories in the mall, or one of them.
struct MarketMenuRecord {
    int menuId = 0; // goods name the id of their category
    std::string menuName;
    std::vector<MarketMenuRecord> subMenus{};

    static MarketMenuRecord readCategory(ByteReader& body) { return {body.readByte(), body.readUTF()}; }
    static MarketMenuRecord read(ByteReader& body) {
        return {body.readByte(), body.readUTF(), body.readList(readCategory)};
    }
    bool operator==(const MarketMenuRecord&) const = default;
};
