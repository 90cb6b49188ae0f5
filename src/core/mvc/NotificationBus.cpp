/*
 * Keeps the pool, the frame list and the subscriber lists in one hub that lasts as long as the
 * process. Pooled objects are found by their exact class, subscribers by notification id or
 * property key. Callbacks run at once, before the sender goes on, and may add, remove or send more
 * while their list is walked. Therefore the loops that call pooled objects work on copies, and
 * those that call callbacks go by index.
 */
#include "core/mvc/NotificationBus.h"

#include "core/log/DebugLogConsole.h"
#include "runtime/app/Loop.h"
#include "runtime/base/Numbers.h"
#include "runtime/time/Clock.h"

#include <algorithm>
#include <unordered_map>
#include <vector>

namespace {

struct Pooled {
    Ref<Object> object;
    void (*clear)(Object&) = nullptr; // nothing when the class has no `clear`
};

struct Hub {
    std::unordered_map<std::type_index, Pooled> objectPool;
    std::vector<NotificationBus::FrameCallback> frameProcessList;
    std::unordered_map<uint32_t, std::vector<NotificationBus::Subscriber>> noteObservers;
    std::unordered_map<int, std::vector<NotificationBus::BindCallback>> bindPropFun;
};

// Lasts until the process ends, as all pooled objects do: they may still need each other while it closes down.
Hub& hub() {
    static Hub& only = *new Hub;
    return only;
}

// An empty or already listed callback is ignored, so subscribing twice still means one call and
// one removal.
template <class Entry> void addOnce(std::vector<Entry>& list, const Entry& entry) {
    if (entry && std::find(list.begin(), list.end(), entry) == list.end())
        list.push_back(entry);
}

template <class Key, class Entry>
void removeFrom(std::unordered_map<Key, std::vector<Entry>>& lists, Key key, const Entry& entry) {
    // An emptied list stays in the map, since it may be the very one that is being walked.
    if (const auto list = lists.find(key); list != lists.end())
        std::erase(list->second, entry);
}

// Callbacks whose object has ended without taking them back.
template <class Entry> void dropDead(std::vector<Entry>& list) {
    std::erase_if(list, [](const Entry& entry) { return !entry; });
}

// Calls the entries by their position in the list as it is at that moment, those included that are added meanwhile.
template <class Entry, class Argument> void callAll(std::vector<Entry>& list, const Argument& argument) {
    dropDead(list);
    // An error in one entry goes up to the sender, and the entries behind it are not called.
    for (size_t i = 0; i < list.size(); ++i)
        list[i](argument);
}

} // namespace

Object* NotificationBus::pooled(std::type_index type) {
    const auto& pool = hub().objectPool;
    const auto found = pool.find(type);
    return found == pool.end() ? nullptr : found->second.object.get();
}

void NotificationBus::enter(std::type_index type, const Ref<Object>& object, Clear clear) {
    hub().objectPool.insert_or_assign(type, Pooled{object, clear});
}

void NotificationBus::clear() {
    std::vector<Pooled> held; // a copy, since `clear` may make further objects
    for (const auto& [type, entry] : hub().objectPool)
        held.push_back(entry);
    for (const Pooled& entry : held)
        if (entry.clear)
            entry.clear(*entry.object);
    // Comes last, so that frame callbacks added by a `clear` go too.
    hub().frameProcessList.clear();
}

void NotificationBus::endViews() {
    std::vector<Ref<Object>> ended;
    std::erase_if(hub().objectPool, [&](const auto& entry) {
        const Ref<IView> view = entry.second.object.template as<IView>();
        const bool ends = view && !view->outlastsPlayer();
        // Holds the view before its entry goes, so that no view is destroyed while the pool is
        // being erased from.
        if (ends)
            ended.push_back(view);
        return ends;
    });
    // The callback does nothing; its copy of the list keeps the views alive until the loop is done
    // with it.
    Loop::later([ended] {});
}

void NotificationBus::forget() {
    // The hub is already empty when the old contents are destroyed, so objects that unsubscribe in
    // their destructors meet the new one.
    const Hub old = std::exchange(hub(), {});
}

void NotificationBus::relayoutAll() {
    std::vector<Ref<IView>> views;
    for (const auto& [type, entry] : hub().objectPool)
        if (const Ref<IView> view = entry.object.as<IView>())
            views.push_back(view);
    for (const Ref<IView>& view : views)
        view->relayout();
}

void NotificationBus::addToFrameProcessList(const FrameCallback& callback) {
    addOnce(hub().frameProcessList, callback);
}

void NotificationBus::removeFromFrameProcessList(const FrameCallback& callback) {
    std::erase(hub().frameProcessList, callback);
}

void NotificationBus::enterFrameHandler() {
    std::vector<FrameCallback>& list = hub().frameProcessList;
    dropDead(list);
    const size_t count = list.size(); // what is added now waits for the next frame
    try {
        // The second check is needed because callbacks can shorten the list: with three entries,
        // when the first removes itself, index 1 is the former third and index 2 is past the end.
        for (size_t i = 0; i < count && i < list.size(); ++i)
            list[i](toInt(Clock::milliseconds()));
    } catch (const std::exception& error) {
        DebugLogConsole::error("enterFrame:", error.what());
    }
}

void NotificationBus::sendNotification(uint32_t id, const Value& body, const Value& type, Value::List args) {
    const auto list = hub().noteObservers.find(id);
    // An id that everybody has left still has its empty list.
    if (list != hub().noteObservers.end() && !list->second.empty())
        callAll(list->second, Notification{id, body, type, std::move(args)});
}

void NotificationBus::subscribeNotification(uint32_t id, const Subscriber& subscriber) {
    addOnce(hub().noteObservers[id], subscriber);
}

void NotificationBus::unsubscribeNotification(uint32_t id, const Subscriber& subscriber) {
    removeFrom(hub().noteObservers, id, subscriber);
}

void NotificationBus::registBindFun(const BindCallback& callback, int key) {
    addOnce(hub().bindPropFun[key], callback);
}

void NotificationBus::desregistBindFun(const BindCallback& callback, int key) {
    removeFrom(hub().bindPropFun, key, callback);
}

void NotificationBus::runBindFun(int key, const Value& value) {
    if (const auto list = hub().bindPropFun.find(key); list != hub().bindPropFun.end())
        callAll(list->second, value);
}
