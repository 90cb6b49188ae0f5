/*
 * Searches the pairs one by one and returns a copy, which outlives the list.
 */
#include "game/data/PropertyPair.h"

#include <algorithm>

std::string PropertyPair::getProByKey(const std::vector<PropertyPair>& list, int key) {
    const auto found = std::ranges::find(list, key, &PropertyPair::key);
    return found == list.end() ? std::string() : found->value;
}
