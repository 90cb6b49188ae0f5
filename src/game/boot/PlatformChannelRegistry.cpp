/*
 * Finds an operator by its code in a small constant table, whose rows also know how to make the
 * platform.
 */
#include "game/boot/PlatformChannelRegistry.h"

#include "game/boot/OmbrixPlatform.h"
#include "game/boot/PlatformRegistry.h"

const PlatformChannel* PlatformChannelRegistry::find(const std::string& code) {
    // Static, so the pointers that find returns into it stay valid.
    static const PlatformChannel CHANNELS[] = {
        {PlatformRegistry::OMBRIX, 0, [] { return Ref<IPlatform>(make<OmbrixPlatform>()); }},
    };
    const auto found = std::find_if(std::begin(CHANNELS), std::end(CHANNELS),
                                    [&](const auto& channel) { return channel.code == code; });
    return found == std::end(CHANNELS) ? nullptr : found;
}

int PlatformChannelRegistry::getPlatformID(const std::string& code) {
    const PlatformChannel* channel = find(code);
    // The row of OMBRIX has the id 0 as well, so only find tells whether an operator is known.
    return channel ? channel->id : 0;
}
