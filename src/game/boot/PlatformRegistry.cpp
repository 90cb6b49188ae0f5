/*
 * Turns the code of an operator into a platform object and keeps the one for this edition.
 */
#include "game/boot/PlatformRegistry.h"

#include "core/res/ResourceStore.h"
#include "game/boot/OmbrixPlatform.h"
#include "game/boot/PlatformChannelRegistry.h"

IPlatform& PlatformRegistry::curPlatform() {
    // Made at the first call from the value that OPERATION_COM has then; a later change has no
    // effect.
    static const Ref<IPlatform> platform = platformOf(ResourceStore::OPERATION_COM);
    return *platform;
}

Ref<IPlatform> PlatformRegistry::platformOf(const std::string& operatorCode) {
    if (operatorCode == OMBRIX)
        return make<OmbrixPlatform>();
    const PlatformChannel* channel = PlatformChannelRegistry::find(operatorCode);
    const Ref<IPlatform> platform = channel ? channel->make() : make<OmbrixPlatform>();
    // For an unknown operator this entry is null.
    platform->setChannelEntry(channel);
    return platform;
}
