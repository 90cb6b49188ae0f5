#pragma once
#include "runtime/base/Value.h"

#include <string>

// Reports to the publisher, which his kit sends: that the game was started, and who plays. Where the system does not do
// so by itself (all but iOS), it also tells when the game goes to the background and comes back. Without the kit,
// nothing is sent; its errors go through to the caller.
class OmbrixGamesKitHttpService : public Object {
public:
    static OmbrixGamesKitHttpService& instance();

    void reportActivateEvent(const std::string& gameid, const std::string& f, const std::string& domain,
                             const std::string& appid, const std::string& versionid);
    void reportLoginEvent(const std::string& userid, const std::string& roleid, const std::string& gameid,
                          const std::string& platformid);

private:
    void reportActivation(const Value::List& pairs);
    void onActivated();
    void onDeactivated();
};
