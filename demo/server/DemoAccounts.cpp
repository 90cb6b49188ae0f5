/*
 * Keeps the accounts in a map, read from a JSON file at the start and written back as a whole by
 * save(). Callers get pointers and references into the map and change accounts in place; such
 * changes reach the file with the next save, at the latest when the object goes. New accounts do
 * not disturb these references, but forget() ends them all.
 */
#include "demo/server/DemoAccounts.h"

#include "demo/server/DemoItemKinds.h"
#include "runtime/base/Numbers.h"
#include "runtime/files/Files.h"

#include <nlohmann/json.hpp>
#include <openssl/evp.h>
#include <openssl/rand.h>

using nlohmann::json;

// The names of the fields are the keys in the file. A key that is absent leaves the field at its
// default, so a new field does no harm to an older file, while a renamed one loses its value.
NLOHMANN_DEFINE_TYPE_NON_INTRUSIVE_WITH_DEFAULT(DemoItem, kind, amount, level, id, isHidden, wear, stone, weapon, gems,
                                                oil)
NLOHMANN_DEFINE_TYPE_NON_INTRUSIVE_WITH_DEFAULT(DemoFate, kind, exp, id)
NLOHMANN_DEFINE_TYPE_NON_INTRUSIVE_WITH_DEFAULT(DemoDraugLine, key, value, grade)
NLOHMANN_DEFINE_TYPE_NON_INTRUSIVE_WITH_DEFAULT(DemoDraug, kind, id, lines, locks, general)

template <class Thing> void to_json(json& kept, const DemoBags<Thing>& bags) {
    kept = bags.all;
}
// What no longer exists in the game has gone from the bags, too.
template <class Thing> void from_json(const json& kept, DemoBags<Thing>& bags) {
    kept.get_to(bags.all);
    for (auto& [name, slots] : bags.all)
        std::erase_if(slots, [](const auto& held) { return !DemoItemKind::all().contains(held.second.kind); });
}

NLOHMANN_DEFINE_TYPE_NON_INTRUSIVE_WITH_DEFAULT(DemoAccount, salt, password, role, roleTemplate, roleId, numbers, texts,
                                                items, fates, draugs)

namespace {

// Raw bytes need not be valid UTF-8, which JSON text has to be. Two digits for each byte turn a
// hash of 32 bytes into 64 characters.
std::string hexOf(ByteView bytes) {
    std::string text;
    for (const uint8_t byte : bytes)
        text += hexText(byte, 2);
    return text;
}

// So slow that a stolen file does not soon give the passwords away.
std::string hashed(const std::string& secret, const std::string& salt) {
    // The accounts do not record this number: with another one no stored password would match, and
    // no device would find its guest.
    constexpr int ROUNDS = 10'000;
    uint8_t hash[32];
    PKCS5_PBKDF2_HMAC(secret.data(), int(secret.size()), bytesOf(salt).data(), int(salt.size()), ROUNDS, EVP_sha256(),
                      sizeof hash, hash);
    return hexOf(hash);
}

// A salt for each account lets equal passwords have different hashes.
std::string randomSalt() {
    uint8_t salt[16];
    RAND_bytes(salt, sizeof salt);
    return hexOf(salt);
}

} // namespace

DemoAccounts::DemoAccounts(std::string file) : file_(std::move(file)) {
    // Without a file the map starts empty. Text that is not JSON throws out of the constructor, so
    // the destructor does not run and the file stays as it was.
    if (const std::optional<Bytes> kept = file_.empty() ? std::nullopt : Files::read(file_))
        json::parse(*kept).get_to(accounts_);
}

DemoAccounts::~DemoAccounts() {
    save();
}

bool DemoAccounts::knows(const std::string& name) const {
    return accounts_.contains(name);
}

bool DemoAccounts::add(const std::string& name, const std::string& password) {
    if (knows(name))
        return false;
    DemoAccount& account = accounts_[name];
    account.salt = randomSalt();
    account.password = hashed(password, account.salt);
    save();
    return true;
}

DemoAccount* DemoAccounts::find(const std::string& name, const std::string& password) {
    const auto found = accounts_.find(name);
    // An unknown name and a wrong password look the same to the caller. A guest's empty password
    // equals no hash, so he is not found here.
    if (found == accounts_.end() || found->second.password != hashed(password, found->second.salt))
        return nullptr;
    return &found->second;
}

DemoAccount& DemoAccounts::guest(const std::string& deviceId) {
    // The salt is fixed, because the same device must come to the same key each time.
    return accounts_["guest " + hashed(deviceId, "device")];
}

bool DemoAccounts::createRole(DemoAccount& account, const std::string& name, int roleTemplate) {
    for (const auto& [owner, other] : accounts_) {
        if (other.role == name)
            return false;
        // The highest number is not in the file, so it is gathered from the accounts while the
        // names are compared. After 1004 the next role gets 1005; the very first gets 1001.
        lastRole_ = std::max(lastRole_, other.roleId);
    }
    account.role = name;
    account.roleTemplate = roleTemplate;
    account.roleId = ++lastRole_;
    save();
    return true;
}

// The role is moved, not copied, or two accounts would share its name and number. What the account
// held before is replaced, but its salt and password stay.
void DemoAccounts::bind(DemoAccount& guest, DemoAccount& account) {
    account.role = std::exchange(guest.role, "");
    account.roleTemplate = guest.roleTemplate;
    account.roleId = std::exchange(guest.roleId, 0);
    account.numbers = std::exchange(guest.numbers, {});
    account.texts = std::exchange(guest.texts, {});
    account.items = std::exchange(guest.items, {});
    account.fates = std::exchange(guest.fates, {});
    account.draugs = std::exchange(guest.draugs, {});
    save();
}

void DemoAccounts::forget() {
    // The numbers are known only from the accounts, so this has to come before they are cleared.
    for (const auto& [owner, account] : accounts_)
        lastRole_ = std::max(lastRole_, account.roleId);
    accounts_.clear();
}

void DemoAccounts::save() const {
    if (!file_.empty())
        Files::write(file_, bytesOf(json(accounts_).dump(2)));
}
