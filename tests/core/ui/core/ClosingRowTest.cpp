/*
 * Lays keys out in a row and closes the gap when one goes, checking that a key which slides under
 * a finger takes no tap there at first. The tests remove or move a key, let time go by with pass()
 * and count the taps it gets.
 */
#include "core/ui/core/ClosingRow.h"

#include "core/ui/core/TapVeil.h"
#include "tests/support/LayersFixture.h"

namespace {

struct Key : Sprite, IClickable {
    Key() { drawing().fill(0).rect({0, 0, 80, 40}); }
    void onClick() override { ++taps; }
    int taps = 0;
};

class ClosingRowTest : public LayersFixture {
protected:
    ClosingRowTest() {
        for (const Ref<Key>& key : {first, second})
            layers->ui().add(key);
        arrange();
    }
    void arrange() {
        double x = 100;
        ClosingRow row;
        // A key without a parent uses up no place: once first is gone, second moves from 200 to
        // 100.
        for (const Ref<Key>& key : {first, second})
            if (key->parent())
                row.move(*key, std::exchange(x, x + 100), 100);
    }

    const Ref<Key> first = make<Key>(), second = make<Key>();
};

} // namespace

TEST_F(ClosingRowTest, AFingerOnItsWayFindsNothingElse) {
    pass(500);
    first->removeFromParent();
    arrange();
    tap({140, 120});
    EXPECT_EQ(second->taps, 0);
    pass(500);
    tap({140, 120});
    EXPECT_EQ(second->taps, 1);
}

TEST_F(ClosingRowTest, WhatHasMovedElsewhereChangesNothingOfThat) {
    pass(500);
    first->removeFromParent();
    arrange();
    TapVeil::cover({500, 500, 10, 10});
    tap({140, 120});
    EXPECT_EQ(second->taps, 0);
}

TEST_F(ClosingRowTest, ARowThatClosesUpTwiceIsCoveredTwice) {
    pass(500);
    ClosingRow().move(*second, 300, 100);
    pass(300);
    ClosingRow().move(*second, 200, 100);
    // The first move is now 500 ms old, the second 200, so its cover must still hold.
    pass(200);
    tap({240, 120});
    EXPECT_EQ(second->taps, 0);
}

TEST_F(ClosingRowTest, ARowThatStaysTakesEveryTap) {
    pass(500);
    arrange();
    tap({240, 120});
    EXPECT_EQ(second->taps, 1);
}
