#pragma once
#include "runtime/base/Value.h"

#include <unordered_map>

// The properties of the player or of a general, by the keys of GamePropertyKeys. What the server has not sent is none,
// which reads as 0 or the empty text.
class PropertyMap {
public:
    const Value& operator[](int key) const {
        static const Value none;
        const auto found = values_.find(key);
        return found == values_.end() ? none : found->second;
    }
    Value& operator[](int key) { return values_[key]; }

    bool change(int key, const Value& value) { // false when it had that value before
        Value& held = values_[key];
        if (held == value)
            return false;
        held = value;
        return true;
    }
    void clear() { values_.clear(); }

private:
    std::unordered_map<int, Value> values_;
};
