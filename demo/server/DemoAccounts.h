#pragma once
#include "demo/server/DemoItem.h"

#include <cstdint>
#include <map>
#include <string>

// Who plays on the stand-in server, under an account or as the guest of a device.
struct DemoAccount {
    std::string salt;
    std::string password; // hashed; empty for a guest
    std::string role;     // its name; empty until the player has created it
    int roleTemplate = 0; // which of the six figures
    uint64_t roleId = 0;
    std::map<std::string, int> numbers; // whatever the features remember, see DemoPlayer::number
    std::map<int, std::string> texts;   // of his role that have changed, see PlayerFeature
    DemoBags<DemoItem> items;           // see ItemsFeature
    DemoBags<DemoFate> fates;
    DemoBags<DemoDraug> draugs;
};

// The accounts of the stand-in server. They live in a file, so that the next start knows them too. Neither passwords
// nor the ids of devices stand there as they are.
class DemoAccounts {
public:
    explicit DemoAccounts(std::string file); // without a name nothing is kept
    ~DemoAccounts();
    DemoAccounts(const DemoAccounts&) = delete;
    DemoAccounts& operator=(const DemoAccounts&) = delete;

    bool knows(const std::string& name) const;
    bool add(const std::string& name, const std::string& password);                   // false when the name is taken
    DemoAccount* find(const std::string& name, const std::string& password);          // nothing for a wrong password
    DemoAccount& guest(const std::string& deviceId);                                  // a new one where there is none
    bool createRole(DemoAccount& account, const std::string& name, int roleTemplate); // false when the name is taken
    void bind(DemoAccount& guest, DemoAccount& account); // the guest's role goes to the account

    void forget(); // all of them, but no role gets the number of an earlier one
    void save() const;

private:
    std::string file_;
    uint64_t lastRole_ = 1000;
    std::map<std::string, DemoAccount> accounts_; // by name; guests by "guest " and a hash of their device
};
