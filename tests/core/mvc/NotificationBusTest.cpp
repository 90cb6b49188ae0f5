/*
 * Checks the static bus that holds one object of each class, calls frame callbacks, and delivers
 * notifications and bound properties. `Caller` objects write their letters into a shared string,
 * so a text such as "acd" shows who was called and in which order. Since the bus outlives each
 * test, the fixture first runs frames to drop callbacks whose targets are gone, and tests compare
 * differences or reset counters. The lists may be changed while they are walked, and the tests fix
 * what happens then.
 */
#include "core/mvc/NotificationBus.h"

#include "core/log/DebugLogConsole.h"
#include "tests/support/StageFixture.h"

namespace {

// Larger than 2,147,483,647, so it would not survive being kept as a signed 32-bit number.
constexpr uint32_t NOTE = 4'000'000'000;

// Writes down who was called. A letter can have something to do when its turn comes.
struct Caller : Object {
    Caller(std::string& calls, char letter) : calls(calls), letter(letter) {}
    void call() {
        // The letter is written before the job runs, so a call that throws still shows.
        calls += letter;
        // The job is taken out before it runs and therefore happens once. A job that sends the
        // same notification again would otherwise call itself without end.
        if (const auto job = std::exchange(action, nullptr))
            job();
    }

    std::string& calls;
    char letter;
    std::function<void()> action;
};

class NotificationBusTest : public StageFixture {
protected:
    NotificationBusTest() { frames(); } // whatever other tests have left there is gone

    // Makes a new callback each time. Adding twice and removing work nevertheless, because
    // callbacks count as equal when target and method are the same.
    NotificationBus::FrameCallback tick(const Ref<Caller>& caller) { return {caller, &Caller::call}; }
    NotificationBus::Subscriber note(const Ref<Caller>& caller) { return {caller, &Caller::call}; }
    std::string nextFrame() {
        calls.clear();
        frames();
        return calls;
    }
    std::string send() {
        calls.clear();
        NotificationBus::sendNotification(NOTE);
        return calls;
    }

    // Declared before the callers, which keep a reference to it and are built from it.
    std::string calls;
    Ref<Caller> a = make<Caller>(calls, 'a');
    Ref<Caller> b = make<Caller>(calls, 'b');
    Ref<Caller> c = make<Caller>(calls, 'c');
    Ref<Caller> d = make<Caller>(calls, 'd');
};

struct LateService : Object {};

struct Settings : IController {
    void init() override { ++inits; }
    void clear() override {
        ++clears;
        // The bus is walking its objects when it calls `clear`, and here a class it has not seen
        // yet may join them.
        NotificationBus::createObject<LateService>();
        NotificationBus::addToFrameProcessList({this, &Settings::onFrame});
    }
    void onFrame() { ++ticks; }
    int inits = 0;
    int clears = 0;
    int ticks = 0;
};

struct HudView : IView {
    void onNote() { ++notes; }
    void relayout() override { ++relayouts; }
    void show() override {}
    void close() override {}
    void clear() override {}
    int notes = 0;
    int relayouts = 0;
};

struct Broken : IController {
    void init() override { throw std::runtime_error("no init " + std::to_string(++attempts)); }
    void clear() override {}
    // Static, because the object of a failed attempt is lost together with its members. It counts
    // for the whole process, so tests compare it with an earlier value.
    static inline int attempts = 0;
};

} // namespace

TEST_F(NotificationBusTest, KeepsOneObjectOfEachClass) {
    Settings& settings = NotificationBus::createObject<Settings>();
    EXPECT_EQ(&NotificationBus::createObject<Settings>(), &settings);
    EXPECT_EQ(settings.inits, 1);

    const int before = Broken::attempts;
    EXPECT_THROW(NotificationBus::createObject<Broken>(), std::runtime_error);
    EXPECT_THROW(NotificationBus::createObject<Broken>(), std::runtime_error);
    EXPECT_EQ(Broken::attempts, before + 2) << "what failed is made again";
}

TEST_F(NotificationBusTest, ClearKeepsObjectsAndSubscriptionsButNoFrameCallbacks) {
    Settings& settings = NotificationBus::createObject<Settings>();
    HudView& hud = NotificationBus::createObject<HudView>();
    NotificationBus::subscribeNotification(NOTE, {&hud, &HudView::onNote});
    NotificationBus::addToFrameProcessList(tick(a));
    // Both objects may have been made and used by an earlier test, so their counters do not have
    // to start at zero.
    settings.clears = hud.notes = hud.relayouts = 0;
    NotificationBus::clear();
    EXPECT_EQ(settings.clears, 1);
    EXPECT_EQ(nextFrame(), "");
    EXPECT_EQ(settings.ticks, 0); // what a `clear` adds goes with the rest
    EXPECT_EQ(&NotificationBus::createObject<Settings>(), &settings);
    EXPECT_EQ(settings.inits, 1);

    NotificationBus::sendNotification(NOTE);
    EXPECT_EQ(hud.notes, 1);
    NotificationBus::relayoutAll();
    EXPECT_EQ(hud.relayouts, 1);
    // The view stays in the bus after this test and would go on receiving NOTE in the others.
    NotificationBus::unsubscribeNotification(NOTE, {&hud, &HudView::onNote});
}

TEST_F(NotificationBusTest, FrameCallbacksAreWalkedByPosition) {
    // The second `a` is ignored, as the result below shows.
    for (const Ref<Caller>& caller : {a, b, c, a})
        NotificationBus::addToFrameProcessList(tick(caller));
    EXPECT_EQ(nextFrame(), "abc");

    // a stands at 0 and removes itself, so b moves to 0 while the walk goes on at 1, where c now
    // is. b misses this frame and is back in the next.
    a->action = [&] { NotificationBus::removeFromFrameProcessList(tick(a)); };
    EXPECT_EQ(nextFrame(), "ac"); // the next one has moved into its place
    EXPECT_EQ(nextFrame(), "bc");

    // c is removed before its turn and is not called any more, not even in this frame.
    b->action = [&] { NotificationBus::removeFromFrameProcessList(tick(c)); };
    EXPECT_EQ(nextFrame(), "b");

    // What is added during a frame waits for the next one, unlike a subscriber added during a
    // notification.
    b->action = [&] { NotificationBus::addToFrameProcessList(tick(d)); };
    EXPECT_EQ(nextFrame(), "b");
    EXPECT_EQ(nextFrame(), "bd");

    // This was the last reference. The list does not keep its targets alive, and the callback
    // disappears with b.
    b = nullptr; // without having removed itself
    EXPECT_EQ(nextFrame(), "d");
}

TEST_F(NotificationBusTest, AFailingFrameCallbackEndsTheTickAndIsLogged) {
    for (const Ref<Caller>& caller : {a, b, c})
        NotificationBus::addToFrameProcessList(tick(caller));
    // The exception ends the walk, so c is left out, but it is caught and logged. The job is used
    // up, and the next frame reaches all three.
    b->action = [] { throw std::runtime_error("out of ink"); };
    EXPECT_EQ(nextFrame(), "ab");
    EXPECT_TRUE(DebugLogConsole::getLog().ends_with("\n[ERROR ] enterFrame:,out of ink"));
    EXPECT_EQ(nextFrame(), "abc");
}

TEST_F(NotificationBusTest, FrameCallbacksGetTheClock) {
    int told = 0;
    NotificationBus::addToFrameProcessList({this, [&](int milliseconds) { told = milliseconds; }});
    frames();
    // The callback gets a running time and not the length of a frame, so two readings are
    // subtracted.
    const int first = told;
    pass(1000);
    EXPECT_EQ(told - first, 1000);
}

TEST_F(NotificationBusTest, ANotificationReachesEachSubscriberOnce) {
    // Sending to nobody is allowed and does nothing.
    NotificationBus::sendNotification(NOTE);
    for (const Ref<Caller>& caller : {a, b, a, c})
        NotificationBus::subscribeNotification(NOTE, note(caller));
    EXPECT_EQ(send(), "abc");

    a->action = [&] { NotificationBus::unsubscribeNotification(NOTE, note(a)); };
    c->action = [&] { NotificationBus::subscribeNotification(NOTE, note(d)); };
    EXPECT_EQ(send(), "acd"); // b has moved into the place of a; d is called in the same delivery
    EXPECT_EQ(send(), "bcd");

    // The inner delivery runs to its end before the outer one goes on: b, then b, c, d from
    // inside, then the remaining c and d.
    b->action = [&] { NotificationBus::sendNotification(NOTE); };
    EXPECT_EQ(send(), "bbcdcd");

    c->action = [] { throw std::runtime_error("broken window"); };
    // Here the exception reaches the sender, unlike one in a frame callback, and d is not called.
    // `send` returns nothing in that case, so `calls` is read directly.
    EXPECT_THROW(send(), std::runtime_error);
    EXPECT_EQ(calls, "bc");
}

TEST_F(NotificationBusTest, ANotificationCarriesAnything) {
    Notification seen;
    NotificationBus::subscribeNotification(NOTE, {this, [&](const Notification& note) { seen = note; }});
    NotificationBus::sendNotification(NOTE, a, "kind", {1, Value(), "x"});
    EXPECT_EQ(seen.name, NOTE);
    EXPECT_EQ(seen.body.object<Caller>(), a);
    EXPECT_EQ(seen.type, Value("kind"));
    EXPECT_EQ(seen.args, (Value::List{1, Value(), "x"}));

    // Nothing of the notification before may remain in the fields that are left out this time.
    NotificationBus::sendNotification(NOTE);
    EXPECT_TRUE(seen.body.isNone());
    EXPECT_TRUE(seen.type.isNone());
    EXPECT_TRUE(seen.args.empty());
}

TEST_F(NotificationBusTest, PropertiesReachWhatIsBoundToThem) {
    const auto bound = [](const Ref<Caller>& caller) { return NotificationBus::BindCallback(caller, &Caller::call); };
    Value level;
    NotificationBus::registBindFun(bound(a), 7);
    NotificationBus::registBindFun(bound(b), 7);
    // Binding the same callback to the same property again changes nothing: a is called once.
    NotificationBus::registBindFun(bound(a), 7);
    NotificationBus::registBindFun({this, [&](const Value& value) { level = value; }}, 7);
    // Bound to another, negative number, c must stay silent when 7 is run.
    NotificationBus::registBindFun(bound(c), -8);
    NotificationBus::runBindFun(7, 12);
    EXPECT_EQ(calls, "ab");
    EXPECT_EQ(level, Value(12));

    NotificationBus::desregistBindFun(bound(a), 7);
    // `calls` is not emptied in between, so the second run adds a single b to "ab". Running 9, to
    // which nothing is bound, adds nothing.
    NotificationBus::runBindFun(7, 13);
    NotificationBus::runBindFun(9, 13);
    EXPECT_EQ(calls, "abb");
}
