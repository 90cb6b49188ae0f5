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
    using Subscriber = Callback<void(const Notification&)>;
    using BindCallback = Callback<void(const Value&)>;

    // The one object of a class, made on the first request. A controller is initialised before it enters the pool.
    template <class T> static T& createObject() {
        if (Object* held = pooled(typeid(T)))
            return *static_cast<T*>(held);
        const Ref<T> made = make<T>();
        if constexpr (std::is_base_of_v<IController, T>)
            made->init();
        repalceObject(made);
        return *made;
    }
    // Nothing when nobody has asked for that object yet.
    template <class T> static T* existingObject() { return static_cast<T*>(pooled(typeid(T))); }
    // Puts an object into the pool in the place of the one that its class has there.
    template <class T> static void repalceObject(const Ref<T>& object) {
        if (!object)
            return;
        Clear clear = nullptr;
        if constexpr (requires { object->clear(); })
            clear = [](Object& held) { static_cast<T&>(held).clear(); };
        enter(typeid(T), object, clear);
    }
    // Calls `clear` of every pooled object that has one, then empties the frame list. The objects and subscriptions
    // stay.
    static void clear();
    // Lets go of the views that do not outlast their player: whoever asks for one from now on gets a new one. One of
    // them may have led here, so they last until the loop's next turn.
    static void endViews();
    static void forget();      // forgets everything, as a restart does; for tests
    static void relayoutAll(); // calls `relayout` of every pooled view

    static void addToFrameProcessList(const FrameCallback& callback);
    static void removeFromFrameProcessList(const FrameCallback& callback);
    static void enterFrameHandler(); // one frame; the stage layers call it 30 times a second

    static void sendNotification(uint32_t id, const Value& body = {}, const Value& type = {}, Value::List args = {});
    static void subscribeNotification(uint32_t id, const Subscriber& subscriber);
    static void unsubscribeNotification(uint32_t id, const Subscriber& subscriber);

    // A callback that is called with the new value whenever one property of the player changes.
    static void registBindFun(const BindCallback& callback, int key);
    static void desregistBindFun(const BindCallback& callback, int key);
    static void runBindFun(int key, const Value& value); // the property of this key has changed

private:
    using Clear = void (*)(Object&);

    static Object* pooled(std::type_index type);
    static void enter(std::type_index type, const Ref<Object>& object, Clear clear);
};
