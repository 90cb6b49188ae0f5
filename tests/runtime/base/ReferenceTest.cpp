/*
 * Exercises counted references, callbacks bound to an object and signals, with Receiver as the
 * common subject. It reports its own destruction through a counter that outlives it and adds up
 * calls in its sum, so plain numbers tell whether an object died exactly once and whether a call
 * arrived. Its role interface is a second base class, which lets a reference of another type own
 * the same object.
 */
#include "runtime/base/Callback.h"
#include "runtime/base/Signal.h"

#include <gtest/gtest.h>

namespace {

struct IRole {
    virtual ~IRole() = default;
    virtual int answer() = 0;
};

class Receiver : public Object, public IRole {
public:
    explicit Receiver(int* destroyed = nullptr) : destroyed_(destroyed) {}
    ~Receiver() override {
        const Ref<Receiver> whileDying(this); // must neither revive nor destroy it twice
        // Where a test has pointed own at the object itself, it must already read as empty when
        // the destructor runs.
        EXPECT_FALSE(own);
        if (destroyed_)
            ++*destroyed_;
    }
    int answer() override { return 42; }
    void count(int by) { sum += by; }
    void other(int by) { sum -= by; }
    int twice(int value) { return 2 * value; }
    void letGo(int) {
        *owner = nullptr;
        ++sum; // still alive until the call ends
    }

    int sum = 0;
    Weak<Receiver> own;
    Ref<Receiver>* owner = nullptr;

private:
    int* destroyed_;
};

int freeTwice(int value) {
    return 2 * value;
}
int freeThrice(int value) {
    return 3 * value;
}

} // namespace

TEST(Ref, KeepsAnObjectUntilTheLastOwnerLetsGo) {
    int destroyed = 0;
    Ref<Receiver> first = make<Receiver>(&destroyed);
    first->own = first;
    const Weak<Receiver> seen = first;
    Ref<IRole> role = first; // a role owns its bearer too
    first = nullptr;
    EXPECT_EQ(destroyed, 0);
    EXPECT_EQ(role->answer(), 42);
    // The role is a second base and may lie elsewhere in the object, so the way back to the class
    // has to correct the address.
    EXPECT_EQ(role.as<Receiver>().get(), seen.get());
    role = nullptr;
    EXPECT_EQ(destroyed, 1);
    EXPECT_FALSE(seen);
}

TEST(Ref, WorksForObjectsOnTheStack) {
    Weak<Receiver> seen;
    {
        Receiver local;
        seen = &local;
        { const Ref<Receiver> owner(&local); }
        // The end of the inner Ref, the sole owner, must not delete an object that lives on the
        // stack.
        EXPECT_EQ(seen.get(), &local);
    }
    EXPECT_FALSE(seen);
}

TEST(Callback, EqualsWhatNamesTheSameOperationOfTheSameObject) {
    using Call = Callback<void(int)>;
    Receiver a, b;
    EXPECT_EQ(Call(&a, &Receiver::count), Call(&a, &Receiver::count));
    EXPECT_NE(Call(&a, &Receiver::count), Call(&a, &Receiver::other));
    EXPECT_NE(Call(&a, &Receiver::count), Call(&b, &Receiver::count));
    EXPECT_EQ(Callback<int(int)>(freeTwice), Callback<int(int)>(freeTwice));
    EXPECT_NE(Callback<int(int)>(freeTwice), Callback<int(int)>(freeThrice));

    const Call lambda(&a, [&](int) {});
    const Call copy = lambda;
    EXPECT_EQ(lambda, copy);
    // The same source text makes another lambda, so equality holds for copies of one callback and
    // not for look-alikes.
    EXPECT_NE(lambda, Call(&a, [&](int) {}));
    EXPECT_EQ(Call(), Call(nullptr));
}

TEST(Callback, DoesNothingOnceItsObjectIsGone) {
    int called = 0;
    Ref<Receiver> receiver = make<Receiver>();
    const Callback<int(int)> twice(receiver, &Receiver::twice);
    const Callback<void()> owned(receiver.get(), [&] { ++called; });
    EXPECT_EQ(twice(4), 8);
    owned();
    receiver = nullptr;
    // Binding to a Ref does not keep the receiver alive. A call without it yields the zero of the
    // result type, here 0 instead of 8.
    EXPECT_EQ(twice(4), 0);
    owned();
    EXPECT_EQ(called, 1);
    EXPECT_FALSE(twice);
}

TEST(Callback, KeepsAReceiverThatLetsGoOfItself) {
    int destroyed = 0;
    Ref<Receiver> receiver = make<Receiver>(&destroyed);
    receiver->owner = &receiver;
    const Callback<void(int)> call(receiver, &Receiver::letGo);
    call(1);
    EXPECT_EQ(destroyed, 1);
}

TEST(Signal, SkipsTheRemovedAndLetsTheAddedWait) {
    Signal<int> signal;
    Receiver a, b, late;
    const Ref<Object> owner = make<Object>();
    // This listener runs first and changes the list during the call: a, still to come, is skipped
    // at once, while late has its first turn in the next call. The second call adds late again,
    // yet its sum stays 1, just as b is called once although it was added twice.
    signal.add({owner.get(), [&](int) {
                    signal.remove({&a, &Receiver::count});
                    signal.add({&late, &Receiver::count});
                }});
    signal.add({&a, &Receiver::count});
    signal.add({&b, &Receiver::count});
    signal.add({&b, &Receiver::count});
    signal(1);
    EXPECT_EQ(a.sum, 0);
    EXPECT_EQ(b.sum, 1);
    EXPECT_EQ(late.sum, 0);
    signal(1);
    EXPECT_EQ(late.sum, 1);
}
