#pragma once
#include "core/res/ResourceStore.h"
#include "game/boot/IPlatform.h"

// Knows the operator's platform of this edition.
class PlatformRegistry {
public:
    // Operators, as the start-up settings name them.
    static constexpr const char* OMBRIX = ResourceStore::OMBRIX; // the publisher himself
    static constexpr const char* DROVANE = "drovane";

    static IPlatform& curPlatform();                                   // the same one for the whole run
    static Ref<IPlatform> platformOf(const std::string& operatorCode); // the publisher's for an unknown operator
};
