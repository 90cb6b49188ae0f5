#pragma once
#include "core/log/DebugLogConsole.h"

#include <functional>
#include <list>
#include <string>
#include <unordered_map>

// A map with room for a fixed number of entries. When it is full, a new one takes the place of the one that was not
// used for the longest time.
template <class T> class LruCache {
public:
    struct Entry {
        std::string key;
        T data;
    };

    explicit LruCache(int max) : max_(static_cast<size_t>(max)) {}

    // The value of the key, or an empty one. This is what counts as a use.
    T find(const std::string& key) {
        const auto found = places_.find(key);
        if (found == places_.end())
            return T();
        entries_.splice(entries_.begin(), entries_, found->second);
        return found->second->data;
    }

    // A key that is there already keeps its value and its place.
    void put(const std::string& key, T value) {
        if (max_ == 0 || contains(key))
            return;
        if (entries_.size() == max_) {
            places_.erase(entries_.back().key);
            entries_.pop_back();
        }
        entries_.push_front({key, std::move(value)});
        places_[key] = entries_.begin();
    }

    void removeIf(const std::function<bool(const T&)>& isMeant) {
        std::erase_if(places_, [&](const auto& place) { return isMeant(place.second->data); });
        entries_.remove_if([&](const Entry& entry) { return isMeant(entry.data); });
    }

    bool contains(const std::string& key) const { return places_.count(key) > 0; }
    const std::list<Entry>& entries() const { return entries_; } // the one used last comes first

    void clear() {
        places_.clear();
        entries_.clear();
    }

    // Writes the keys to the log, addresses without their queries.
    void print() const {
        DebugLogConsole::ios("---cacheStart---");
        for (const Entry& entry : entries_)
            DebugLogConsole::ios(entry.key.substr(0, entry.key.find('?')));
        DebugLogConsole::ios("---cacheEnd---");
    }

private:
    const size_t max_;
    std::list<Entry> entries_;
    std::unordered_map<std::string, typename std::list<Entry>::iterator> places_;
};
