#include "demo/artist/Animations.h"
#include "demo/artist/Artwork.h"

#include <algorithm>
#include <cmath>

// What flashes, points or burns for a moment.

// Rings that widen and fade, for a tap.
//   size=110  frames=8  time=50
Animation Effects::ring(const Words &words) {
    const double size = words.number("size", 110);
    const int frames = int(words.number("frames", 8)), time = int(words.number("time", 50));
    const Paint paint = words.nextPaint("gold");
    Animation::Action action{0, time, {}};
    for (int i = 0; i < frames; ++i) {
        const double way = double(i) / (frames - 1), out = 1 - (1 - way) * (1 - way);
        Artwork art(size, size);
        const Point middle{size / 2, size / 2};
        for (const double late : {0.0, 0.28}) {
            const double own = std::clamp((out - late) / (1 - late), 0.0, 1.0);
            if (own <= 0 && late > 0)
                continue;
            const double radius = size * (0.08 + 0.34 * own), thick = 1 + size * 0.045 * (1 - own);
            const double alpha = std::pow(1 - own, 0.8);
            const Stencil circle =
                art.ellipse(middle, radius, radius) - art.ellipse(middle, radius - thick, radius - thick);
            art.glow(circle, 12, paint.tones[2], alpha * 0.7);
            art.tint(circle, paint.tones[3], alpha);
        }
        const double spark = std::max(0.0, 1 - way * 1.6);
        for (int ray = 0; ray < 8 && spark > 0; ++ray) {
            const double angle = ray * 0.7853981 + 0.39, from = size * (0.12 + 0.26 * out);
            const Point at{middle.x + std::cos(angle) * from, middle.y + std::sin(angle) * from};
            const Stencil dot = art.ellipse(at, 2.4 * spark, 2.4 * spark);
            art.glow(dot, 7, paint.tones[2], spark * 0.8);
            art.tint(dot, paint.tones[4], spark);
        }
        action.frames.push_back(Animation::frameOf(art, middle));
    }
    return {{action}};
}

// An arrow that nods downwards.
//   size=40  frames=10  time=80
Animation Effects::arrow(const Words &words) {
    const double size = words.number("size", 40);
    const int frames = int(words.number("frames", 10)), time = int(words.number("time", 80));
    const Paint paint = words.nextPaint("gold");
    Animation::Action action{0, time, {}};
    for (int i = 0; i < frames; ++i) {
        const double nod = std::sin(i * 2 * 3.14159265 / frames) * size * 0.09;
        Artwork art(size * 1.5, size * 1.5);
        const Point middle{size * 0.75, size * 0.75};
        art.inside({size / 100, 0, 0, size / 100, middle.x - size / 2, middle.y - size / 2 + nod}, [&] {
            const Stencil upper = art.path("M 14 12 L 50 38 L 86 12 L 86 32 L 50 60 L 14 32 Z");
            const Stencil lower = art.path("M 22 48 L 50 68 L 78 48 L 78 62 L 50 84 L 22 62 Z");
            art.glow(upper, 10, paint.tones[2], 0.5 + nod / size * 2);
            for (const Stencil *part : {&upper, &lower}) {
                art.shadow(*part, 1, 3, 0.7);
                art.tint(part->spread(3), 0x1A0C04, 0.85);
                art.paint(*part, paint.with(float(size * 0.08), part == &upper ? 0.56f : 0.42f));
            }
        });
        action.frames.push_back(Animation::frameOf(art, middle));
    }
    return {{action}};
}
