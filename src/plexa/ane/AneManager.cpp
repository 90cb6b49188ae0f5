/*
 * Each context is built on first request and never destroyed, so references stay valid throughout.
 */
#include "plexa/ane/AneManager.h"

#include "plexa/ane/DeviceContext.h"
#include "plexa/ane/DialogContext.h"

DeviceContext& AneManager::deviceContext() {
    static auto& only = *new DeviceContext;
    return only;
}

DialogContext& AneManager::dialogContext() {
    static auto& only = *new DialogContext;
    return only;
}
