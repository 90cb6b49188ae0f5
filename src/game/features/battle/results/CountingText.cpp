/*
 * Lets a text count up by fading it in: one tween raises alpha from 0 to 1, and each update hands
 * that alpha to the stored writer.
 */
#include "game/features/battle/results/CountingText.h"

#include "runtime/time/Tween.h"

void CountingText::run(const Writer& write, double delay) {
    write_ = write;
    singleLineHtml(write(1));
    setAlpha(0);
    Tween::to(this, 0.8).delay(delay).alpha(1).updated({this, &CountingText::count});
}
