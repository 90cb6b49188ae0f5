#pragma once
#include "runtime/base/Value.h"

#include <map>
#include <memory>
#include <string>

// A named object that stays on the device, as "_qxShare": numbers, texts, Booleans, lists and maps by key. What is not
// there is none. Changes last from the next flush on; a crash or a full disk in the middle of one loses nothing that
// was stored before.
class Store {
public:
    explicit Store(const std::string& name);
    ~Store();

    Value get(const std::string& key) const;
    void set(const std::string& key, const Value& value); // none removes the key
    void remove(const std::string& key) { set(key, Value()); }
    void clear();
    Value::Map all() const;

    // False when it could not be written. The changes stay, and are written as soon as that is possible: nobody has to
    // flush again.
    bool flush();
    static constexpr double TRY_AGAIN_AFTER = 10'000; // milliseconds

private:
    struct State;
    std::unique_ptr<State> state_;
};

// Secrets, in the system's keyring. Where there is none, nothing is remembered.
namespace Secrets {
std::string get(const std::string& name);                     // empty when there is none
bool set(const std::string& name, const std::string& secret); // an empty secret removes it
// For tests: a keyring of their own, so that the user's is left alone; nothing for the system's again.
void useKeyring(std::map<std::string, std::string>* keyring);
} // namespace Secrets
