/*
 * Notes each subscription made on the bus, so that clearing, also on destruction, can take them
 * all back.
 */
#include "core/mvc/Subscriptions.h"

void Subscriptions::add(uint32_t id, const NotificationBus::Subscriber& subscriber) {
    NotificationBus::subscribeNotification(id, subscriber);
    held_.emplace_back(id, subscriber);
}

void Subscriptions::clear() {
    for (const auto& [id, subscriber] : std::exchange(held_, {}))
        NotificationBus::unsubscribeNotification(id, subscriber);
}
