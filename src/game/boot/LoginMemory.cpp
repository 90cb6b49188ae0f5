/*
 * Keeps what the device remembers of its last guest game and its last account in two stores, with
 * the password apart in Secrets, under a key made from the account's name. The readers fetch their
 * fields straight from the stores, but account() may also write, since reading the password can
 * move an old one. The writers change their fields first and flush at the end. The stored uName is
 * the only way back to the secret, so the secret has to be dealt with before that name is replaced
 * or erased.
 */
#include "game/boot/LoginMemory.h"

#include "core/log/DebugLogConsole.h"
#include "mobile/MobileConfig.h"
#include "runtime/base/Text.h"

namespace {

constexpr const char* OLD_PASSWORD = "uPwd"; // where earlier versions kept the password for everybody to read

// An empty text means that nothing was given, and leaves the stored value alone. saveUserInfo does
// not go through here, so it can store empty texts.
void set(Store& store, const char* key, const std::string& text) {
    if (!text.empty())
        store.set(key, text);
}

// The same name may stand for another server in another region.
void setServer(Store& store, const std::string& server) {
    // Without a server the region stays too, or the old server would be filed under the current
    // region.
    if (server.empty())
        return;
    store.set("server", server);
    store.set("region", MobileConfig::curRegion().attribute("name"));
}

// The account's name belongs to the name of the secret, so that no password ever goes with another account.
std::string secretOf(const std::string& uName) {
    return "password of " + uName;
}

// A password that an earlier version has left in the open moves to the keyring at once, if there is one.
std::string rememberedPassword(Store& store) {
    const std::string uName = store.get("uName").toText(), old = store.get(OLD_PASSWORD).toText();
    const std::string secret = uName.empty() ? "" : Secrets::get(secretOf(uName));
    if (!secret.empty() || old.empty())
        return secret;
    if (!uName.empty()) {
        Secrets::set(secretOf(uName), old);
        // Reading the secret back shows whether the keyring has kept it. If not, the old copy
        // stays in the store and serves the next call as well.
        if (Secrets::get(secretOf(uName)) == old) {
            store.remove(OLD_PASSWORD);
            store.flush();
        }
    }
    return old;
}

// A new account replaces the last one, whose password is forgotten.
void setAccount(Store& store, const std::string& uName, const std::string& password) {
    const std::string before = store.get("uName").toText();
    // This has to come before uName is overwritten, because the key of the old secret is made from
    // the old name.
    if (!before.empty() && before != uName)
        Secrets::set(secretOf(before), "");
    store.set("uName", uName);
    store.remove(OLD_PASSWORD);
    Secrets::set(secretOf(uName), password);
}

void flush(Store& store) {
    if (!store.flush())
        DebugLogConsole::error("sharedObject error!");
}

} // namespace

QuickLoginRecord LoginMemory::quick() {
    const Store store = MobileConfig::QUICK_LOGIN_INFO();
    return {store.get("state").toInt(), store.get("name").toText(), store.get("server").toText(),
            store.get("region").toText()};
}

AccountRecord LoginMemory::account() {
    Store store = MobileConfig::USER_LOGIN_INFO();
    return {store.get("uName").toText(), rememberedPassword(store), store.get("username").toText(),
            store.get("region").toText(), store.get("server").toText()};
}

bool LoginMemory::autoLogin() {
    return MobileConfig::USER_LOGIN_INFO().get("autoLoginFlag").toBool();
}

bool LoginMemory::isFirstInstall() {
    const Value packages = MobileConfig::USER_LOGIN_INFO().get("packList");
    return packages.isNone() || !hasPart(packages.toText(), MobileConfig::packName);
}

void LoginMemory::setQuickShO(int state, const std::string& name, const std::string& server) {
    Store store = MobileConfig::QUICK_LOGIN_INFO();
    // Zero, which is also NONE, keeps the stored state: a call with only a name leaves BOUND as it
    // is.
    if (state)
        store.set("state", state);
    set(store, "name", name);
    setServer(store, server);
    flush(store);
    DebugLogConsole::info("QuickLoginShareObject: state=", state, name, server);
}

void LoginMemory::setUserShO(const std::string& name, const std::string& server, const std::string& uName,
                             const std::string& password) {
    Store store = MobileConfig::USER_LOGIN_INFO();
    set(store, "username", name);
    setServer(store, server);
    // An old password in the store is reason enough to go on, even if the caller gives only a role
    // and a server: setAccount then files it under the stored account.
    if (!uName.empty() || !password.empty() || !store.get(OLD_PASSWORD).isNone()) {
        const std::string before = store.get("uName").toText();
        const std::string account = uName.empty() ? before : uName;
        // With "a" stored, a call for "a" without a password keeps the known one, while a call for
        // "b" without a password stores an empty one. The argument is worked out before setAccount
        // runs, thus before the old copy is removed.
        setAccount(store, account, password.empty() && account == before ? rememberedPassword(store) : password);
    }
    flush(store);
    DebugLogConsole::info("AccountLoginShareObject: ", name, server);
}

void LoginMemory::saveUserInfo(const AccountRecord& account) {
    Store store = MobileConfig::USER_LOGIN_INFO();
    setAccount(store, account.uName, account.password);
    store.set("username", account.username);
    store.set("region", account.region);
    store.set("server", account.server);
    store.remove("autoLoginFlag");
    const std::string packages = store.get("packList").toText();
    const std::string& package = MobileConfig::packName;
    // With "a;b" stored, the package "c" makes "a;b;c"; the first package stands without a
    // separator.
    if (!package.empty() && !hasPart(packages, package))
        store.set("packList", packages.empty() ? package : packages + ";" + package);
    flush(store);
}

void LoginMemory::clear() {
    Store account = MobileConfig::USER_LOGIN_INFO();
    // The secret goes first, since its key cannot be made once the store is empty.
    if (const std::string uName = account.get("uName").toText(); !uName.empty())
        Secrets::set(secretOf(uName), "");
    account.clear();
    flush(account);
    Store quick = MobileConfig::QUICK_LOGIN_INFO();
    quick.clear();
    flush(quick);
}
