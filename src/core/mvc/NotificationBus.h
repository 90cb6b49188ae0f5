#pragma once
#include "core/mvc/IController.h"
#include "core/mvc/IView.h"
#include "core/mvc/Notification.h"
#include "runtime/base/Callback.h"
#include "runtime/base/Value.h"

#include <cstdint>
#include <typeindex>

// The hub of the client: the pool of objects that exist once, the frame loop, notifications, and callbacks bound to the
// player's properties.
//
//   GuildController& guild = NotificationBus::createObject<GuildController>();
//   NotificationBus::subscribeNotification(NotificationIds::PROP_CHANGE, {this, &HudView::onProps});
//
// All lists are walked by position while they may change: an entry that removes itself makes the one behind it wait for
// the next round.
class NotificationBus {
public:
    using FrameCallback = Callback<void(int milliseconds)>; // since the start of the application
    using Subscriber = Callback<void(const Notification &)>;
    using BindCallback = Callback<void(const Value &)>;

    // The one object of a class, made on the first request. A controller is initialised before it enters the pool.
    template <class T> static T &createObject() {
        if (Object *held = pooled(typeid(T)))
            return *dynamic_cast<T *>(held);
        const Ref<T> made = make<T>();
        if (IController *controller = dynamic_cast<IController *>(made.get()))
            controller->init();
        Callback<void()> clear;
        if constexpr (requires(T & object) { object.clear(); })
            clear = {made.get(), [object = made.get()] { object->clear(); }};
        enter(typeid(T), made, clear);
        return *made;
    }
    // Calls `clear` of every pooled object that has one, then empties the frame list. The objects stay.
    static void clear();

    static void addToFrameProcessList(const FrameCallback &callback);
    static void removeFromFrameProcessList(const FrameCallback &callback);
    static void enterFrameHandler(); // one frame; the stage layers call it 30 times a second

    static void sendNotification(uint32_t id, const Value &body = {}, const Value &type = {}, Value::List args = {});
    static void subscribeNotification(uint32_t id, const Subscriber &subscriber);
    static void unsubscribeNotification(uint32_t id, const Subscriber &subscriber);

    static void registBindFun(const BindCallback &callback, int key);
    static void desregistBindFun(const BindCallback &callback, int key);
    static void runBindFun(int key, const Value &value);

private:
    static Object *pooled(std::type_index type);
    static void enter(std::type_index type, const Ref<Object> &object, const Callback<void()> &clear);
};
