/*
 * Checks that TutorTargets::find returns null for a target nobody has offered, passes the index on
 * to the callback of an offer, and returns null again after the window that owns the offer is
 * gone.
 */
#include "game/features/tutor/TutorTargets.h"

#include "runtime/display/Sprite.h"

#include <gtest/gtest.h>

TEST(TutorTargets, AreFoundAsLongAsTheirWindowLives) {
    EXPECT_EQ(TutorTargets::find(TutorTargets::STAGE), nullptr);
    auto window = make<Sprite>();
    TutorTargets::offer(TutorTargets::STAGE, {window.get(), [&](int index) -> DisplayObject* {
                                                  return index == 1 ? window.get() : nullptr;
                                              }});
    EXPECT_EQ(TutorTargets::find(TutorTargets::STAGE, 1), window.get());
    EXPECT_EQ(TutorTargets::find(TutorTargets::STAGE, 9), nullptr);
    window = nullptr;
    EXPECT_EQ(TutorTargets::find(TutorTargets::STAGE, 1), nullptr);
}
