#pragma once
#include "game/boot/IPlatform.h"

// Knows the operator's platform of this edition.
class PlatformRegistry {
public:
    static IPlatform &curPlatform();
};
