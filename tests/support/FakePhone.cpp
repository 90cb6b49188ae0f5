/*
 * Takes the place of the phone's native side by setting itself as the provider of extensions. Each
 * extension it hands out writes into the same phone: calls are noted as text and answered from a
 * table, and report sends a status back the other way.
 */
#include "tests/support/FakePhone.h"

#include "runtime/base/Text.h"

namespace {

std::string textOf(const Value::List& values) {
    std::vector<std::string> texts;
    // Inner lists get brackets, so 1 and a list of 2 and 3 become "1,[2,3]".
    for (const Value& value : values)
        texts.push_back(value.isList() ? "[" + textOf(value.list()) + "]" : value.toText());
    return join(texts, ",");
}

} // namespace

struct FakePhone::Extension : NativeExtension {
    explicit Extension(FakePhone& owner) : phone(owner) {}

    Value call(const std::string& function, const Value::List& arguments) override {
        // Thrown before the call is noted, so a failed call is missing from calls.
        if (function == phone.broken)
            throw std::runtime_error("broken");
        phone.calls.push_back(function + ":" + textOf(arguments));
        const auto answer = phone.answers.find(function);
        return answer == phone.answers.end() ? Value() : answer->second;
    }
    void offer(const std::string& name, const Function& function) override { phone.offered[name] = function; }

    FakePhone& phone;
};

FakePhone::FakePhone() {
    NativeExtension::setProvider({this, [this]() -> Ref<NativeExtension> {
                                      const Ref<Extension> extension = make<Extension>(*this);
                                      // Held weakly, so that an extension lives only as long as
                                      // the client keeps it.
                                      extensions_.push_back(extension);
                                      return extension;
                                  }});
}

FakePhone::~FakePhone() {
    NativeExtension::setProvider(nullptr);
}

void FakePhone::report(const std::string& level) {
    // Goes through a copy, because a status may make the client open another extension, which
    // grows the list.
    for (const Weak<Extension>& extension : std::vector(extensions_))
        extension->status({"code", level});
}

int FakePhone::count(const std::string& function) const {
    // The colon ends the name, so "show" does not count "showAlert:...".
    return int(std::count_if(calls.begin(), calls.end(),
                             [&](const std::string& call) { return call.starts_with(function + ":"); }));
}
