/*
 * Passes the lookup by key straight on to PropertyPair.
 */
#include "game/config/GamePropertyKeys.h"

#include "game/data/PropertyPair.h"

std::string GamePropertyKeys::getPropByKey(const std::vector<PropertyPair>& list, int key) {
    return PropertyPair::getProByKey(list, key);
}
