#pragma once

// For maps that may be missing.
class DictionaryUtil {
public:
    template <class Map> static int getDictionaryLength(const Map* map) {
        return map ? static_cast<int>(map->size()) : 0;
    }
    template <class Map> static void clearDictionary(Map* map) {
        if (map)
            map->clear();
    }
};
