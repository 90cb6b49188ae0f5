#include "demo/server/DemoPage.h"
#include "demo/server/DemoServer.h"

// Where players get an account: the client asks whether a name is free, and then for the account itself.

namespace {

std::string valueOf(const DemoPage::Query& query, const std::string& name) {
    const auto found = query.find(name);
    return found == query.end() ? "" : found->second;
}

// The parentheses are there because a page may ask as well, from a script.
const DemoPage verify("verify", [](DemoServer& server, const DemoPage::Query& query) {
    return server.accounts.knows(valueOf(query, "name"))
               ? R"(({"valid":"N","result":"false","error_info":"用户已登录"}))"
               : R"(({"valid":"Y","result":"true","error_info":""}))";
});

const DemoPage registration("register", [](DemoServer& server, const DemoPage::Query& query) {
    const std::string name = valueOf(query, "name"), password = valueOf(query, "password");
    const bool isMeant =
        name.find('@') != std::string::npos && !password.empty() && password == valueOf(query, "again");
    return isMeant && server.accounts.add(name, password) ? R"(({"result":"true"}))" : R"(({"result":"false"}))";
});

} // namespace
