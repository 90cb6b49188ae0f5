/*
 * Builds short animations by redrawing a whole picture for each frame from nothing but a progress
 * value between 0 and 1. Each effect reads its sizes and colours from the words first, then hands
 * film a room, default frame count and time, and a drawing lambda. The room is a rectangle seen
 * from the anchor, and film turns it into an artwork and gives the lambda the anchor's place in
 * it. No state passes from frame to frame, so motion comes from formulas in that progress value,
 * and scatter from Noise calls whose arguments leave it out. Looping effects must therefore be
 * built so that progress 1 would look like progress 0.
 */
#include "demo/artist/Animations.h"
#include "demo/artist/Kinds.h"
#include "demo/artist/Noise.h"

#include <algorithm>
#include <cairo.h>
#include <cmath>

// What flashes, points or burns for a moment. All know "frames", "time" (ms a frame), a paint for their colours, and
// how far from their anchor they stand: "up=60 right=20". The anchor of a fighter's effect is between his feet.

namespace {

// A full circle in radians. TURN / 2 times a progress from 0 to 1 gives half a sine wave, zero at
// both ends, which many effects use to appear and vanish softly.
constexpr double TURN = 6.283185307;

// Draws each frame on its own artwork; `way` goes from 0 towards 1. With `comesBack` the last frame leads into the
// first.
Animation film(const Words& words, Rect room, int frames, int time, bool comesBack,
               const std::function<void(Artwork&, Point, double)>& draw) {
    // The caller's count and time are only defaults; the words can replace both. Effects must
    // therefore work from progress and not rely on a fixed number of frames.
    frames = int(words.number("frames", frames));
    AnimationFile::Action action{0, int(words.number("time", time)), {}};
    for (int i = 0; i < frames; ++i) {
        // Small rooms get 3 dots per px, large ones 2, to limit the work. A halo of 190 x 190 has
        // an area of 36100 and gets 3; a shower of 440 x 400 has 176000 and gets 2.
        Artwork art(room.width, room.height, room.width * room.height > 90000 ? 2 : 3);
        // The room's corner is given relative to the anchor, so its negative is the anchor's place
        // in the artwork. A room from -55, -55 puts the anchor at 55, 55.
        const Point anchor{-room.x, -room.y};
        // A loop of 14 frames ends at 13/14, because progress 1 would show the first frame twice
        // in a row. A single run of 8 frames goes in sevenths and does reach 1. The max keeps a
        // single frame from dividing by zero; it is drawn at progress 0. The lambda runs only
        // inside this call, so callers may capture their locals by reference.
        draw(art, anchor, double(i) / (comesBack ? frames : std::max(1, frames - 1)));
        action.frames.push_back(frameOf(art, anchor));
        // The shift is added to the finished frame's position, so it needs no larger artwork. y
        // grows downwards, hence the minus for "up".
        action.frames.back().x += int(words.number("right", 0));
        action.frames.back().y -= int(words.number("up", 0));
    }
    // The result holds exactly one action, with number 0. Effects::title relies on this when it
    // joins two films.
    return {action};
}

// Puts the anchor at the middle of the artwork, for effects that spread evenly to all sides.
Rect around(double width, double height) {
    return {-width / 2, -height / 2, width, height};
}

// As y grows downwards, angle 0 points right and growing angles run clockwise on the screen.
Point onCircle(Point middle, double angle, double radius) {
    return {middle.x + std::cos(angle) * radius, middle.y + std::sin(angle) * radius};
}

// A spark with a white heart.
void spark(Artwork& art, Point at, double size, const Paint& paint, double alpha) {
    // Callers let size and alpha run past zero and count on this test to drop the spark. In
    // Effects::ring, 1 - way * 1.6 is negative from way 0.625 on.
    if (size < 0.3 || alpha <= 0)
        return;
    const Stencil dot = art.ellipse(at, size, size);
    art.glow(dot, size * 4, paint.tones[2], alpha * 0.75);
    art.tint(dot, paint.tones[4], alpha);
}

// A four-pointed star that twinkles.
void twinkle(Artwork& art, Point at, double size, const Paint& paint, double alpha) {
    // Besides hiding faint stars, this keeps a scale of zero out of the transformation below.
    if (size < 0.5 || alpha <= 0)
        return;
    // The star is drawn with points of length 1 around the origin; the transformation gives it its
    // size and place.
    art.inside({size, 0, 0, size, at.x, at.y}, [&] {
        const Stencil star = art.path("M 0 -1 Q 0.08 -0.08 1 0 Q 0.08 0.08 0 1 Q -0.08 0.08 -1 0 Q -0.08 -0.08 0 -1 Z");
        art.glow(star, size * 0.7, paint.tones[2], alpha * 0.7);
        art.tint(star, paint.tones[4], alpha);
    });
}

// A ring as the difference of two ellipses, with its thickness taken inwards from radius. flat
// squeezes it vertically: 1 gives a circle, about 0.34 a ring that seems to lie on the ground. The
// thickness is squeezed too, so 2.4 at the sides becomes about 0.8 at front and back.
void ringAt(Artwork& art, Point middle, double radius, double thick, double flat, const Paint& paint, double alpha) {
    const Stencil circle =
        art.ellipse(middle, radius, radius * flat) - art.ellipse(middle, radius - thick, (radius - thick) * flat);
    art.glow(circle, 11, paint.tones[2], alpha * 0.7);
    art.tint(circle, paint.tones[3], alpha);
}

} // namespace

// Rings that widen and fade, for a tap.
//   size=110
Animation Effects::ring(const Words& words) {
    const double size = words.number("size", 110);
    const Paint paint = words.nextPaint("gold");
    return film(words, around(size, size), 8, 50, false, [&](Artwork& art, Point middle, double way) {
        // Fast at first and slow at the end: at way 0.5 the rings have already done 0.75 of their
        // path.
        const double out = 1 - (1 - way) * (1 - way);
        // The second ring waits until out has passed 0.28 and then covers the full path in what is
        // left. At out 0.64 the first ring is at 0.64 and the second at 0.5.
        for (const double late : {0.0, 0.28}) {
            const double own = std::clamp((out - late) / (1 - late), 0.0, 1.0);
            // The first ring is drawn even at progress 0, so that the opening frame is not without
            // a ring. The second stays away until it has started.
            if (own > 0 || late == 0)
                ringAt(art, middle, size * (0.08 + 0.34 * own), 1 + size * 0.045 * (1 - own), 1, paint,
                       std::pow(1 - own, 0.8));
        }
        for (int ray = 0; ray < 8; ++ray)
            spark(art, onCircle(middle, ray * TURN / 8 + 0.39, size * (0.12 + 0.26 * out)), 2.4 * (1 - way * 1.6),
                  paint, 1 - way * 1.6);
    });
}

// Two thin strokes that drift downwards and fade: something can be pushed on here. They are no button, and do not look
// like one.
//   size=40
Animation Effects::arrow(const Words& words) {
    const double size = words.number("size", 40);
    const Paint paint = words.nextPaint("gold");
    return film(words, around(size * 1.5, size * 1.5), 14, 90, true, [&](Artwork& art, Point middle, double way) {
        // The strokes drift from a quarter of size above the middle to a quarter below. seen is
        // zero where the loop starts over, which hides the jump back to the top.
        const double drift = (way - 0.5) * size * 0.5, seen = std::sin(way * TURN / 2);
        // The outlines are written for a square of 100 units, here scaled to size and centred.
        // Square and drift together fill the room's height of 1.5 * size.
        art.inside({size / 100, 0, 0, size / 100, middle.x - size / 2, middle.y - size / 2 + drift}, [&] {
            for (const auto& [outline, strength] :
                 {std::pair("M 20 22 L 50 42 L 80 22", 0.5), {"M 20 46 L 50 66 L 80 46", 1.0}}) {
                const Stencil stroke = art.pathLine(outline, 7);
                art.tint(stroke.spread(3).blurred(3), 0x1A0C04, 0.7 * seen * strength);
                art.tint(stroke, paint.tones[4], 0.9 * seen * strength);
            }
        });
    });
}

// A finger's help: an arrow that beckons to the right, all of it between its anchor and its length.
//   length=95
Animation Effects::pointer(const Words& words) {
    // way is a distance here, the length of the beckoning movement; the progress of the frame is
    // called time in the lambda below.
    const double length = words.number("length", 95), way = length * 0.16;
    const Paint paint = words.nextPaint("gold");
    return film(words, {-8, -length * 0.4, length + 16, length * 0.8}, 12, 70, true,
                [&](Artwork& art, Point anchor, double time) {
                    // step swings between 0 and way, and the arrow is scaled to what remains of
                    // the length, so that both together never leave it. With length 95, way is
                    // 15.2 and scale 0.798; the tip at 98 units then reaches at most 78.2 + 15.2 =
                    // 93.4.
                    const double step = way * (0.5 + 0.5 * std::sin(time * TURN)), scale = (length - way) / 100;
                    art.inside({scale, 0, 0, scale, anchor.x + step, anchor.y - 50 * scale}, [&] {
                        const Stencil body =
                            art.path("M 2 36 L 50 36 L 50 12 L 98 50 L 50 88 L 50 64 L 2 64 L 14 50 Z");
                        art.glow(body, 9, paint.tones[2], 0.6);
                        art.shadow(body, 1, 3, 0.7);
                        art.tint(body.spread(3), 0x1A0C04, 0.85);
                        art.paint(body, paint.with(float(length * 0.07), 0.6f));
                    });
                });
}

// A flash with rays and flying sparks: hits, upgrades, openings.
//   size=180  rays=14  seed=1
Animation Effects::burst(const Words& words) {
    const double size = words.number("size", 180);
    const int rays = int(words.number("rays", 14));
    const uint32_t seed = uint32_t(words.number("seed", 1));
    const Paint paint = words.nextPaint("amber");
    return film(words, around(size, size), 10, 55, false, [&](Artwork& art, Point middle, double way) {
        // out drives the spreading, quick at first; fade reaches zero in the last frame, so the
        // flash ends in nothing visible.
        const double out = 1 - std::pow(1 - way, 2.4), fade = std::pow(1 - way, 1.3);
        for (int ray = 0; ray < rays; ++ray) {
            // Each ray has its own slot of TURN / rays and is moved within it by noise, which
            // looks irregular but leaves no large gaps. The noise depends on ray and seed, not on
            // way, so a ray keeps its direction through all frames.
            const double angle = (ray + 0.6 * Noise::dot(ray, 1, seed)) * TURN / rays;
            const double far = size * (0.16 + 0.33 * out * (0.6 + 0.4 * Noise::dot(ray, 2, seed)));
            const double wide = 0.05 + 0.05 * Noise::dot(ray, 3, seed);
            const Stencil beam = art.shape([&](cairo_t* context) {
                // The beam is a thin triangle with its tip outside. Its base starts at the middle
                // and moves out with the flash, so the rays come loose from the centre. At way 0
                // both base points lie on the middle and the beam has no area.
                const Point tip = onCircle(middle, angle, far), left = onCircle(middle, angle - wide, far * 0.3 * out),
                            right = onCircle(middle, angle + wide, far * 0.3 * out);
                cairo_move_to(context, left.x, left.y);
                cairo_line_to(context, tip.x, tip.y);
                cairo_line_to(context, right.x, right.y);
            });
            art.tint(beam.blurred(2), paint.tones[3], fade * 0.85);
        }
        ringAt(art, middle, size * (0.1 + 0.34 * out), 1 + size * 0.05 * (1 - out), 1, paint, fade);
        const double heart = size * 0.2 * (1 - way);
        // The heart shrinks to nothing at the end; the test leaves out ellipses too small to
        // matter, among them the one of radius zero in the last frame.
        if (heart > 1) {
            art.tint(art.ellipse(middle, heart, heart).blurred(float(heart * 2)), paint.tones[3], fade);
            art.tint(art.ellipse(middle, heart * 0.6, heart * 0.6).blurred(float(heart)), 0xFFFFFF, fade);
        }
        for (int i = 0; i < 12; ++i) {
            const double angle = Noise::dot(i, 4, seed) * TURN,
                         far = size * (0.1 + 0.38 * out * (0.5 + 0.5 * Noise::dot(i, 5, seed)));
            const Point at = onCircle(middle, angle, far);
            // The fall grows with the square of way, as under gravity: at size 180 it is 2.7 at
            // half time and 10.8 at the end.
            spark(art, {at.x, at.y + way * way * size * 0.06}, 2.6 * (1 - way), paint, fade);
        }
    });
}

// Fire that burns on without end, its foot at the anchor.
//   size=120  seed=1
Animation Effects::flame(const Words& words) {
    const double size = words.number("size", 120);
    const uint32_t seed = uint32_t(words.number("seed", 1)) * 31;
    const Paint paint = words.nextPaint("flame");
    return film(
        words, {-size * 0.45, -size * 1.05, size * 0.9, size * 1.3}, 12, 70, true,
        [&](Artwork& art, Point foot, double way) {
            art.tint(art.ellipse({foot.x, foot.y - size * 0.2}, size * 0.3, size * 0.34).blurred(float(size * 0.3)),
                     paint.tones[1], 0.5);
            art.wash(art.everything(), [&](float x, float y) {
                // From here on heights and widths are shares of size, seen from the foot: up is
                // positive above the anchor, across is negative to its left.
                const float up = float((foot.y - y) / size), across = float((x - foot.x) / size);
                // This must come before wide is worked out: below -0.07 the square root there
                // would get a negative number.
                if (up < -0.07f)
                    return Artwork::Tone{0, 0};
                // Two clouds that rise at whole speeds, mixed so that the last frame leads into the first.
                const auto rise = [&](double shift) {
                    // The shift is subtracted from the height, so the pattern climbs as shift
                    // grows. The finer cloud climbs twice as many of its own units and counts
                    // half.
                    return Noise::cloud(across * 7, up * 4.2f - float(shift) * 6, seed, 3) +
                           Noise::cloud(across * 15, up * 9 - float(shift) * 12, seed + 5, 2) * 0.5f;
                };
                // At way 0 only rise(0) counts. Towards 1 the weight goes over to rise(way - 1),
                // which by then has come up to rise(0) as well, so the ends meet without a jump.
                // At way 0.75 a quarter comes from rise(0.75) and three quarters from rise(-0.25).
                const float mix = float(way), wild = rise(way) * (1 - mix) + rise(way - 1) * mix;
                // Half the width of the fire at this height. It opens from zero at up = -0.07, has
                // its full root from about 0.15 on, and closes to zero near 0.95. At the anchor's
                // height it is about 0.19, or 23 to each side at size 120.
                const float wide = 0.34f * std::pow(std::max(0.0f, 1 - up * 1.05f), 0.85f) *
                                   std::sqrt(std::min(1.0f, (up + 0.07f) * 4.5f));
                // heat is 1 on the axis and 0 at the edge. Both uses of wild are multiplied by up,
                // so the foot stays still while the tips flicker. The floor of 0.01 avoids
                // dividing by zero above the tip, where wide is 0.
                const float heat = 1 - std::abs(across + wild * 0.1f * up) / std::max(0.01f, wide) + wild * 0.42f * up;
                if (heat <= 0)
                    return Artwork::Tone{0, 0};
                // Opacity rises faster than colour: from a heat of about 0.3 the fire is opaque,
                // while its tone still climbs towards the middle. The term with up makes it darker
                // towards the tips.
                return Artwork::Tone{paint.at(std::min(1.0f, heat * 1.1f - up * 0.25f)),
                                     std::clamp(heat * 3.4f, 0.0f, 1.0f)};
            });
            for (int i = 0; i < 6; ++i) {
                // Each spark has its own offset in the loop and wraps round at its own moment.
                // Size and alpha are zero at the end of the climb, and it starts again within the
                // fire.
                const double rise = std::fmod(way + Noise::dot(i, 1, seed), 1.0);
                spark(art,
                      {foot.x + (Noise::dot(i, 2, seed) - 0.5) * size * 0.5 + std::sin(rise * 7) * 4,
                       foot.y - size * (0.3 + 0.7 * rise)},
                      1.6 * (1 - rise), paint, 1 - rise);
            }
        });
}

// A ring on the ground and light that rises from it: blessings, full morale, a chosen figure.
//   size=140  rising=16
Animation Effects::aura(const Words& words) {
    const double size = words.number("size", 140);
    const int rising = int(words.number("rising", 16));
    const Paint paint = words.nextPaint("jade");
    return film(
        words, {-size * 0.6, -size, size * 1.2, size * 1.25}, 12, 80, true, [&](Artwork& art, Point foot, double way) {
            const double beat = 0.5 + 0.5 * std::sin(way * TURN);
            ringAt(art, foot, size * (0.44 + 0.02 * beat), 2.4, 0.34, paint, 0.85);
            ringAt(art, foot, size * 0.33, 1.4, 0.34, paint, 0.6);
            for (int i = 0; i < 8; ++i) { // marks that wander around between the rings
                // In one loop a mark moves an eighth of the circle, exactly to where the next one
                // started. As all eight look alike, the loop closes.
                const double angle = (i + way) * TURN / 8;
                spark(art, {foot.x + std::cos(angle) * size * 0.385, foot.y + std::sin(angle) * size * 0.385 * 0.34},
                      2.2, paint, 0.9);
            }
            art.wash(art.rect({foot.x - size * 0.42, foot.y - size * 0.8, size * 0.84, size}), [&](float x, float y) {
                // Limited to 1 so that the square roots below never get a negative number at the
                // sides of the rectangle.
                const double across = std::min(1.0, std::abs(x - foot.x) / (size * 0.42));
                // The y of the near edge of a flat ring with radius 0.42 * size. The light stands
                // on this curve, so its foot is round; in the middle it lies about 0.14 * size
                // below the anchor.
                const double front = foot.y + std::sqrt(1 - across * across) * size * 0.42 * 0.34;
                const double up = (front - y) / (size * 0.9);
                if (up < 0)
                    return Artwork::Tone{0, 0};
                return Artwork::Tone{paint.tones[3],
                                     float(std::max(0.0, (1 - up) * (0.22 + 0.08 * beat) *
                                                             std::sqrt(std::max(0.0, 1 - across * across))))};
            });
            for (int i = 0; i < rising; ++i) {
                // Every star climbs from the ground and starts over at its own moment. Its size
                // and alpha follow half a sine wave, so it is invisible when it drops back from
                // the top to the ground.
                const double up = std::fmod(way + Noise::dot(i, 1, 3), 1.0), angle = Noise::dot(i, 2, 3) * TURN;
                const Point at{foot.x + std::cos(angle) * size * 0.38,
                               foot.y + std::sin(angle) * size * 0.13 - up * size * 0.8};
                twinkle(art, at, 5.5 * std::sin(up * TURN / 2), paint, std::sin(up * TURN / 2));
            }
        });
}

// A wheel of light that turns behind a round button; the anchor is its middle.
//   size=190  rays=12
Animation Effects::halo(const Words& words) {
    const double size = words.number("size", 190), rays = words.number("rays", 12);
    const Paint paint = words.nextPaint("gold");
    return film(words, around(size, size), 16, 70, true, [&](Artwork& art, Point middle, double way) {
        const double beat = 0.5 + 0.5 * std::sin(way * TURN);
        art.wash(art.everything(), [&](float x, float y) {
            // 0 in the middle and 1 at half of size, so the light has to end at 1 to stay clear of
            // the artwork's edges.
            const double away = std::hypot(x - middle.x, y - middle.y) / size * 2;
            // The wheel turns by just one ray in a loop, which looks the same as a full turn. rays
            // should be a whole number: atan2 jumps by a full turn at the left, and only whole
            // waves meet there without a seam.
            const double ray =
                0.5 + 0.5 * std::cos((std::atan2(y - middle.y, x - middle.x) - way * TURN / rays) * rays);
            // Light fades in between 0.3 and 0.6 and out between 0.58 and 1, which leaves the
            // middle dark for the button. At size 190 it starts 28.5 from the middle and is
            // strongest near 57.
            const double edge = std::clamp((1 - away) / 0.42, 0.0, 1.0) * std::clamp((away - 0.3) / 0.3, 0.0, 1.0);
            const double light = edge * edge * (0.3 + 0.12 * beat + 0.45 * std::pow(ray, 3));
            return Artwork::Tone{paint.tones[3].towards(paint.tones[4], float(light)), float(light)};
        });
        ringAt(art, middle, size * (0.335 + 0.006 * beat), size * 0.014, 1, paint, 0.9);
        for (int i = 0; i < 6; ++i) {
            const double angle = (i + way) * TURN / 6, shine = 0.5 + 0.5 * std::sin((way + i / 3.0) * TURN);
            twinkle(art, onCircle(middle, angle, size * 0.36), size * (0.02 + 0.025 * shine), paint, 0.5 + 0.5 * shine);
        }
    });
}

// Lightning from above that ends at the anchor.
//   size=260  seed=1
Animation Effects::bolt(const Words& words) {
    const double size = words.number("size", 260);
    const uint32_t seed = uint32_t(words.number("seed", 1));
    const Paint paint = words.nextPaint("sapphire");
    return film(
        words, {-size * 0.3, -size, size * 0.6, size * 1.12}, 9, 55, false, [&](Artwork& art, Point foot, double way) {
            // With the default 9 frames this gives three frames each of shape 0, 1 and 2. The
            // factor is just under 9 so that way 1 gives 8 / 3 = 2 and not a fourth shape.
            const int shape = int(way * 8.99) / 3; // it jumps to another way twice
            // Until 0.7 the light dims by up to 0.35 and springs back at each third of the time;
            // after that it falls evenly to zero, for example to 0.5 at way 0.85.
            const double fade = way < 0.7 ? 1 - 0.35 * std::fmod(way * 3, 1.0) : (1 - way) / 0.3;
            const auto branch = [&](Point from, Point to, double thick, uint32_t own) {
                const Stencil line = art.line(
                    [&](cairo_t* context) {
                        // The first cairo_line_to acts as a move when the path has no current
                        // point, so no separate start is needed.
                        constexpr int STEPS = 11;
                        for (int i = 0; i <= STEPS; ++i) {
                            // wild is zero at step 0 and step 11, so both ends stay exact and the
                            // main stroke really meets the anchor. The steps between are pushed
                            // sideways only.
                            const double part = double(i) / STEPS, wild = i % STEPS ? 1 : 0;
                            cairo_line_to(context,
                                          from.x + (to.x - from.x) * part +
                                              (Noise::dot(i, shape, own) - 0.5) * size * 0.13 * wild,
                                          from.y + (to.y - from.y) * part);
                        }
                    },
                    thick);
                art.glow(line, 16, paint.tones[2], fade * 0.8);
                art.glow(line, 5, paint.tones[3], fade);
                art.tint(line, 0xFFFFFF, fade);
            };
            branch({foot.x + (Noise::dot(shape, 1, seed) - 0.5) * size * 0.2, foot.y - size * 0.98}, foot, 4.5, seed);
            // A thinner side branch that changes sides with each shape; the other seed gives it a
            // zigzag of its own.
            branch({foot.x, foot.y - size * 0.55}, {foot.x + size * (shape % 2 ? 0.2 : -0.2), foot.y - size * 0.2}, 2,
                   seed + 9);
            ringAt(art, foot, size * (0.06 + 0.16 * way), 3, 0.36, paint, fade);
            art.tint(art.ellipse(foot, size * 0.09, size * 0.05).blurred(float(size * 0.08)), 0xFFFFFF, fade);
        });
}

// The light of a blade, from above to the right.
//   size=170
Animation Effects::slash(const Words& words) {
    const double size = words.number("size", 170);
    const Paint paint = words.nextPaint("silver");
    return film(words, around(size, size), 7, 45, false, [&](Artwork& art, Point middle, double way) {
        // Both run along the arc from 0 to 1. The head arrives at way 0.59, while the tail leaves
        // only at 0.33 and arrives at 1. The stroke so grows, then is eaten up from behind, and
        // covers nothing at either end of the time.
        const double head = std::min(1.0, way * 1.7), tail = std::max(0.0, way * 1.5 - 0.5);
        art.wash(art.everything(), [&](float x, float y) {
            // The arc's centre lies 0.14 * size left of the middle, which brings the bow itself
            // nearer to the middle of the picture.
            const double away = std::hypot(x - middle.x + size * 0.14, y - middle.y) / (size * 0.47);
            // Turns the angle into a place on the arc: -1.5, almost straight up, gives 0 and 1.4,
            // almost straight down, gives 1. The blade therefore sweeps over the right side.
            const double place = (std::atan2(y - middle.y, x - middle.x + size * 0.14) + 1.5) / 2.9;
            if (place < tail || place > head)
                return Artwork::Tone{0, 0};
            // The floor of 0.05 keeps this from dividing by zero when head and tail meet at the
            // end.
            const double along = (place - tail) / std::max(0.05, head - tail);
            // Thin at both tips and thickest halfway between them. Even at the tips 0.02 remains,
            // so the division below is always possible.
            const double thick = 0.02 + 0.17 * std::sin(along * TURN / 2) * (1 - way * 0.5);
            const double blade = std::clamp(1 - std::abs(away - 0.86) / thick, 0.0, 1.0);
            return Artwork::Tone{paint.tones[2].towards(0xFFFFFF, float(blade)),
                                 float(std::sqrt(blade) * (1 - way * 0.6))};
        });
    });
}

// A symbol that hops and shines: quest marks, pointers.
//   mark exclamation size=56  only=iron (all of one material)
Animation Effects::mark(const Words& words) {
    const double size = words.number("size", 56);
    const Paint paint = words.paint("light", "gold");
    const std::string only = words.text("only");
    const Symbol& symbol = symbolNamed(words.next());
    return film(words, {-size * 0.8, -size * 1.5, size * 1.6, size * 1.7}, 12, 70, true,
                [&](Artwork& art, Point foot, double way) {
                    // One hop in a loop, on the ground at way 0 and highest at 0.5. The sixth
                    // power limits the squash to the moment of landing: 0.9 on the ground, but
                    // already 0.998 at half height.
                    const double hop = std::abs(std::sin(way * TURN / 2)), squash = 1 - 0.1 * std::pow(1 - hop, 6);
                    art.tint(art.ellipse(foot, size * (0.26 - 0.08 * hop), size * 0.07).blurred(5), 0, 0.4);
                    // The middle rises from 0.54 to 0.8 of size above the foot, 14.6 at size 56.
                    // The shadow above shrinks at the same time, which makes the height readable.
                    const Point middle{foot.x, foot.y - size * (0.54 + 0.26 * hop)};
                    art.tint(art.ellipse(middle, size * 0.44, size * 0.44).blurred(float(size * 0.5)), paint.tones[2],
                             0.45);
                    // Squeezes the height and widens by the same amount, 1.1 to 0.9 on landing.
                    // The two offsets keep the foot point where it is; without them the symbol
                    // would slide away from the anchor.
                    art.inside({2 - squash, 0, 0, squash, foot.x * (squash - 1), foot.y * (1 - squash)},
                               [&] { drawSymbol(art, symbol, middle, size, only); });
                });
}

// Symbols that fall again and again, the last ones onto the anchor's height.
//   shower petal size=30  width=440 height=400  drops=24  seed=1
Animation Effects::shower(const Words& words) {
    const double size = words.number("size", 30), width = words.number("width", 440),
                 height = words.number("height", 400);
    const int drops = int(words.number("drops", 24));
    const uint32_t seed = uint32_t(words.number("seed", 1));
    const Symbol& symbol = symbolNamed(words.next());
    return film(words, {-width / 2, -height, width, height}, 16, 60, true, [&](Artwork& art, Point foot, double way) {
        for (int i = 0; i < drops; ++i) {
            const double fallen = std::fmod(way + Noise::dot(i, 1, seed), 1.0);
            // Taking size off the width keeps whole symbols inside the room, not just their
            // middles.
            const double across = (Noise::dot(i, 3, seed) - 0.5) * (width - size);
            // The square makes them fall faster and faster. With the defaults the middle goes from
            // 15 to 385 and is only at 107.5 after half the time. It ends half a size above the
            // anchor, so the lower edge lands on it.
            const double down = size / 2 + (height - size) * fallen * fallen;
            drawSymbol(art, symbol, {foot.x + across, foot.y - height + down}, size);
        }
    });
}

// A light that runs around a button that wants attention.
//   size=72 (or width= height=)  radius=14  x=0 y=0 (its upper left corner, seen from the anchor)
Animation Effects::frame(const Words& words) {
    const double size = words.number("size", 72), width = words.number("width", size),
                 height = words.number("height", size);
    const double radius = words.number("radius", 14), room = 12;
    const Point corner{words.number("x", 0), words.number("y", 0)};
    const Paint paint = words.nextPaint("gold");
    // The room reaches 12 beyond the button on every side, for the glow outside its edge.
    return film(words, {corner.x - room, corner.y - room, width + 2 * room, height + 2 * room}, 14, 70, true,
                [&](Artwork& art, Point anchor, double way) {
                    const Rect all{anchor.x + corner.x, anchor.y + corner.y, width, height};
                    const Stencil ring = art.rect(all, radius) - art.rect(all.grown(-2), radius - 2);
                    const Point middle{all.x + width / 2, all.y + height / 2};
                    const auto light = [&](float x, float y) { // two heads with tails, on opposite sides
                        // The angle from the middle, in turns, seen from a head that goes round
                        // once in a loop. It advances by equal angles and not by equal lengths of
                        // the edge.
                        const double place = std::atan2(y - middle.y, x - middle.x) / TURN - way;
                        // Doubling the fraction of a turn and taking the fraction again makes two
                        // equal ramps, one for each head. The third power shortens the tails: a
                        // quarter turn behind a head the ramp is at 0.5 and the light at 0.125.
                        const double behind = (place - std::floor(place)) * 2;
                        return std::pow(behind - std::floor(behind), 3.0);
                    };
                    art.wash(ring.spread(2).blurred(16), [&](float x, float y) {
                        return Artwork::Tone{paint.tones[2], float(0.12 + 0.95 * light(x, y))};
                    });
                    art.wash(ring, [&](float x, float y) {
                        return Artwork::Tone{paint.tones[3].towards(0xFFFFFF, float(light(x, y))),
                                             float(0.45 + 0.55 * light(x, y))};
                    });
                });
}

// A light that fills a vessel, with waves on top. Whoever shows it raises and masks it.
//   width=220 height=220  rise=100 (its surface above the anchor)
Animation Effects::tide(const Words& words) {
    const double width = words.number("width", 220), height = words.number("height", 220);
    const double rise = words.number("rise", 100);
    const Paint paint = words.nextPaint("jade");
    // The 10 above the surface are for the waves, which together rise at most 7.5.
    const Rect room{-width / 2, -rise - 10, width, height + 10};
    return film(words, room, 16, 80, true, [&](Artwork& art, Point anchor, double way) {
        const auto depth = [&](double x, double y) {
            const double along = (x - anchor.x) / width * TURN;
            // Depth below the moving surface, negative above it. One long wave and two short ones
            // fit the width and travel in opposite directions. Each moves by a whole period in a
            // loop, so the end meets the start.
            return y - anchor.y + rise - 5 * std::sin(along + way * TURN) - 2.5 * std::sin(along * 2 - way * TURN);
        };
        art.wash(art.everything(), [&](float x, float y) {
            const double deep = depth(x, y);
            if (deep < 0)
                return Artwork::Tone{0, 0};
            const float shine = float(std::exp(-deep / 7)), dark = float(std::min(1.0, deep / height));
            // Brightest at the surface with 0.95, about 0.4 at half the height and 0.25 at the
            // full height. The bright rim is thin, as shine falls to about a third within 7.
            return Artwork::Tone{paint.at(0.55f + 0.4f * shine - 0.3f * dark), 0.8f};
        });
        for (int i = 0; i < 14; ++i) { // rising sparks
            const double up = std::fmod(way + Noise::dot(i, 1, 7), 1.0),
                         x = anchor.x + (Noise::dot(i, 2, 7) - 0.5) * width;
            // Sparks end 8 below the still surface and have no size there, so they do not fly out
            // into the air.
            spark(art, {x, anchor.y - rise + height * (1 - up) * 0.8 + 8}, 2 * std::sin(up * TURN / 2), paint,
                  std::sin(up * TURN / 2) * 0.8);
        }
    });
}

// Words that rush in, shine and fade: title "Level up" gold size=56.
//   stays   they are there from the beginning and do not fade: standing is the action 0, lighting up the action 1
Animation Effects::title(const Words& words) {
    const double size = words.number("size", 56);
    const Paint paint = words.nextPaint("gold");
    const bool stays = words.has("stays"), bare = words.has("bare");
    const std::string font = words.text("font", "title"), text = words.next();
    // An estimate made before anything is drawn, as the room must be known first. "Level up" at 56
    // gives 278 for the letters and 112 for the margins. It counts bytes, so letters of several
    // bytes in UTF-8 make the room wider.
    const double width = std::max(size * 3, size * 0.62 * double(text.size()) + size * 2);
    const auto draw = [&](Artwork& art, Point middle, double way) {
        // The words arrive in the first fifth and leave in the last; with "stays" out remains 0
        // and only the arrival is left.
        const double in = std::min(1.0, way / 0.2), out = stays ? 0 : std::clamp((way - 0.8) / 0.2, 0.0, 1.0);
        const double scale = 1 + 0.9 * std::pow(1 - in, 2.0), alpha = std::sqrt(in) * (1 - out);
        // A brush stroke of darkness carries the words.
        const auto stroke = [&](float x, float y) {
            // The darkness opens sideways from the middle as the words come in, and the noise,
            // stretched along x, frays its edges like bristles.
            const double across = std::abs(x - middle.x) / (width / 2), down = std::abs(y - middle.y) / (size * 0.85);
            const double rough = Noise::cloud(x / 50, y / 5, 7, 3) * 0.22;
            return Artwork::Tone{Rgb(0x170A06),
                                 float(std::clamp((std::min(in * 1.2, 1.0) - across + rough) * 3, 0.0, 1.0) *
                                       std::clamp((0.78 - down + rough * 0.6) * 4, 0.0, 1.0) * 0.78 * (1 - out))};
        };
        if (!bare)
            art.wash(art.everything(), stroke);
        // The words get an artwork of their own, at the same resolution, so that glow, letters and
        // shine are put together first and then fade as one through alpha.
        Artwork letters(art.width(), art.height(), art.dotsPerPx());
        // Scales from 1.9 down to 1 around the middle; the offsets keep the middle in place while
        // the words shrink.
        letters.inside({scale, 0, 0, scale, middle.x * (1 - scale), middle.y * (1 - scale)}, [&] {
            const Stencil shape = letters.text(text, font, size, {middle.x, middle.y - out * 12});
            letters.glow(shape, size * 0.4, paint.tones[2], 0.5);
            drawText(letters, shape, paint.with(float(size / 14), paint.tone), bare ? 3 : 2);
            const double shine = (way - 0.25) / 0.4; // a light that passes over them
            if (shine > 0 && shine < 1)
                letters.wash(shape, [&](float x, float y) {
                    // Adding half the height makes the band slant. Its centre runs from -0.1 to
                    // 1.1 of the width between way 0.25 and 0.65, so it enters and leaves beyond
                    // the letters.
                    const double place = (x + (y - middle.y) * 0.5) / width - (shine * 1.2 - 0.1);
                    return Artwork::Tone{Rgb(1, 1, 1), float(std::max(0.0, 1 - std::abs(place) * 14) * 0.85)};
                });
        });
        art.draw(letters, alpha);
        if (way < 0.3)
            for (int i = 0; i < 14; ++i)
                spark(art,
                      {middle.x + (Noise::dot(i, 1, 5) - 0.5) * width * 0.9,
                       middle.y + (Noise::dot(i, 2, 5) - 0.5) * size * 1.5},
                      2 * (1 - way / 0.3), paint, 1 - way / 0.3);
    };
    const Rect room = around(width, size * 3);
    if (!stays)
        return film(words, room, 18, 75, false, draw);
    // The standing loop uses only progress from 0.3 on, when arrival and sparks are over. The
    // light passes once, and then the words rest until the loop starts again.
    Animation standing = film(words, room, 18, 75, true,
                              [&](Artwork& art, Point middle, double way) { draw(art, middle, 0.3 + way * 0.7); });
    // Lighting up starts at 0.2, where the words already have full size and alpha, so that
    // changing from the standing action causes no jump in them. The sparks still show until 0.3.
    standing.push_back(film(words, room, 14, 75, false, [&](Artwork& art, Point middle, double way) {
                           draw(art, middle, 0.2 + way * 0.8);
                       }).front());
    // film gives every action the number 0, so the second must get its own.
    standing.back().number = 1;
    return standing;
}

// Words on a dark stroke over which a light runs again and again: hint "On the way" size=22.
//   x=40 y=20     where their middle is, from the anchor
Animation Effects::hint(const Words& words) {
    const double size = words.number("size", 22), x = words.number("x", 0), y = words.number("y", 0);
    const Paint paint = words.nextPaint("gold");
    const std::string text = words.next();
    // "On the way" at size 22 gives 132 for the letters and 44 for the margins. As in title, bytes
    // are counted, not letters.
    const double width = size * 0.6 * double(text.size()) + size * 2, height = size * 2;
    // The room lies around x, y and not around the anchor, so distant words need no empty artwork
    // between. The middle below is then the middle of the picture.
    return film(words, {x - width / 2, y - height / 2, width, height}, 14, 80, true,
                [&](Artwork& art, Point anchor, double way) {
                    const Point middle{anchor.x + x, anchor.y + y};
                    art.wash(art.everything(), [&](float left, float top) {
                        const double across = std::abs(left - middle.x) / width * 2;
                        const double down = std::abs(top - middle.y) / height * 2;
                        return Artwork::Tone{Rgb(0x170A06), float(std::clamp((1 - across) * 2.4, 0.0, 1.0) *
                                                                  std::clamp((1 - down) * 3, 0.0, 1.0) * 0.72)};
                    });
                    const Stencil letters = art.text(text, "title", size, middle);
                    drawText(art, letters, paint.with(1, paint.tone), 1);
                    art.wash(letters, [&](float left, float top) {
                        // The light's centre goes from 0.8 of the width left of the middle to
                        // almost 0.7 right of it. The stroke ends at 0.5 and the band fades within
                        // 1/7, so it starts over unseen.
                        const double away = (left + (top - middle.y) * 0.5 - middle.x) / width - (way * 1.6 - 0.8);
                        return Artwork::Tone{Rgb(1, 1, 1), float(std::max(0.0, 1 - std::abs(away) * 7) * 0.9)};
                    });
                });
}
