#pragma once
#include "runtime/app/NativeExtension.h"

#include <map>
#include <string>
#include <vector>

// A phone with all the extensions that the client asks for, which answer as the test wants. They are gone with it.
//
//   FakePhone phone;
//   phone.answers["getNetworkStatus"] = "3G";
//   phone.report("0");                           // the first button of the alert that is shown
//   EXPECT_EQ(phone.calls.back(), "showAlert:...");
class FakePhone : public Object {
public:
    FakePhone();
    ~FakePhone() override;

    std::map<std::string, Value> answers; // by function; what is missing has none
    std::string broken;                   // the function that fails
    std::vector<std::string> calls;       // "function:argument,argument"
    std::map<std::string, NativeExtension::Function> offered;

    void report(const std::string& level); // from everything that is open
    int count(const std::string& function) const;

private:
    struct Extension;
    std::vector<Weak<Extension>> extensions_;
};
