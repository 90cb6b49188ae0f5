#pragma once
#include "core/mvc/NotificationBus.h"

#include <utility>
#include <vector>

// Notifications that somebody hears for a while, and gives up all at once.
//
//   heard.add(NotificationIds::SELECT_PET, {this, &DeployPanel::onPetSelected});
class Subscriptions {
public:
    Subscriptions() = default;
    ~Subscriptions() { clear(); }
    Subscriptions(const Subscriptions&) = delete;
    Subscriptions& operator=(const Subscriptions&) = delete;

    void add(uint32_t id, const NotificationBus::Subscriber& subscriber);
    void clear();

private:
    std::vector<std::pair<uint32_t, NotificationBus::Subscriber>> held_;
};
