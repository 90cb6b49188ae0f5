#include "game/boot/AccountServiceReply.h"

#include "core/load/LoadItem.h"
#include "runtime/base/Text.h"
#include "runtime/files/Json.h"

#include <nlohmann/json.hpp>

AccountServiceReply::AccountServiceReply(const LoadItem& file) {
    std::string text = trim(textOf(file.bytes));
    if (text.starts_with('(') && text.ends_with(')'))
        text = text.substr(1, text.size() - 2);
    Json reply;
    try {
        reply = parseJson(text);
    } catch (const DataError&) {
        return;
    }
    isReadable_ = reply.is_object();
    const auto field = [&](const char* name) -> std::string {
        if (!isReadable_ || !reply.contains(name))
            return "";
        const Json& value = reply[name];
        return value.is_string() ? value.get<std::string>() : value.dump();
    };
    valid_ = field("valid");
    result_ = field("result");
    reason_ = field("error_info");
}
