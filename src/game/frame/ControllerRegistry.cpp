/*
 * Gets the one shared registry through NotificationBus, keeping no static of its own.
 */
#include "game/frame/ControllerRegistry.h"

ControllerRegistry& ControllerRegistry::instance() {
    return NotificationBus::createObject<ControllerRegistry>();
}
