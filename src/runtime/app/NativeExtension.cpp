/*
 * Keeps one opened extension for each pair of id and context type, and asks the provider for the
 * rest.
 */
#include "runtime/app/NativeExtension.h"

namespace {

struct Extensions {
    NativeExtension::Provider provider;
    std::map<std::pair<std::string, std::string>, Ref<NativeExtension>> opened;
};

Extensions& extensions() {
    static auto& all = *new Extensions;
    return all;
}

} // namespace

Ref<NativeExtension> NativeExtension::open(const std::string& id, const std::string& contextType) {
    // An unknown pair gets an empty entry, so the provider is asked again until it gives
    // something.
    Ref<NativeExtension>& extension = extensions().opened[{id, contextType}];
    if (!extension)
        extension = extensions().provider(id, contextType);
    return extension;
}

void NativeExtension::setProvider(Provider provider) {
    extensions().opened.clear();
    extensions().provider = std::move(provider);
}
