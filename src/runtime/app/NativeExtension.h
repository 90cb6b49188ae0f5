#pragma once
#include "runtime/base/Signal.h"
#include "runtime/base/Value.h"

#include <string>

// What lies outside the client and is called by name: the publisher's and other people's software on the phone, and the
// page around a client in the web. Whoever makes an edition for one of them gives it to `setProvider`; the desktop has
// none, and every caller has an answer for that.
//
//   if (const Ref<NativeExtension> kit = NativeExtension::open("com.ombrix.gameskit"))
//       const Value f = kit->call("GamesKitOMBRIX_getF");
class NativeExtension : public Object {
public:
    // The same one for each call with the same names, as soon as there is one.
    static Ref<NativeExtension> open(const std::string& id, const std::string& contextType = "");
    using Provider = Callback<Ref<NativeExtension>(const std::string& id, const std::string& contextType)>;
    static void setProvider(Provider provider); // what was open is closed

    // None when it has no answer; it may throw.
    virtual Value call(const std::string& function, const Value::List& arguments = {}) = 0;
    // A function of the client that the other side may call.
    using Function = Callback<std::string(const std::string&)>;
    virtual void offer(const std::string& /*name*/, const Function&) {}

    struct Status {
        std::string code;
        std::string level;
    };
    Signal<const Status&> status; // what it reports by itself
};
