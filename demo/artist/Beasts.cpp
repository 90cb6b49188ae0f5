/*
 * Turns the name of an animal into pictures of it, either as a set of animated actions or as one
 * still image. The name is looked up in tables of traits and paints, and the answer is a function
 * that draws that animal in units for a given pose. The poses come from functions of a phase that
 * runs from 0 to 1, so a frame depends on nothing but its phase. One shared step scales the units
 * to px, draws the animal on a layer of its own and puts an ink edge under it. What is painted
 * later covers what came before, so the order of the drawing calls is the order of depth.
 */
#include "demo/artist/Animations.h"
#include "demo/artist/Kinds.h"
#include "demo/artist/Outline.h"
#include "runtime/base/Bytes.h"

#include <algorithm>
#include <cairo.h>
#include <cmath>

// Animals, and the spirits of the legends, with the large heads and eyes of those whom one wants to take home. They
// look to the right and a little towards us. All are drawn in units: the ground is at 0, and 100 is as high as they
// reach.

namespace {

// One full circle in radians: degrees become radians by TURN / 360, and a phase from 0 to 1
// becomes one whole swing of a sine by way * TURN.
constexpr double TURN = 6.283185307;

// One row describes an animal on four legs. The rows are filled by position, so a new field
// belongs at the end with a default, or all rows must change. The trait words are compared as text
// in FourLegs; a word that no branch knows draws nothing extra, except for the tail, where it
// gives the thin curved one.
struct Breed {
    const char *coat, *belly, *mane; // paints; the mane is also the colour of whatever else adorns it
    Rgb eyes;
    const char* ears;       // round, pointed, tall, long or ""
    const char* tail;       // cat, bushy, horse, tuft, nine, flame, puff
    const char* marks;      // stripes, spots, petals, scales, panda or ""
    const char* horns;      // ox, deer, one, two, tusks or ""
    const char* hair;       // curls, ruff, flames, crest or ""
    // It also moves and widens the muzzle in drawHead, and above 0.75 it gives hooves in drawLeg,
    // unless the hair is a ruff.
    double muzzle;          // how far it stands out: 0 for a rabbit, 1 for a deer
    const char* with = "";  // ball, bamboo, ingot, moon
    // This is the default; the word wings= replaces it. Empty means no wings.
    const char* wings = ""; // a paint
};

// FourLegs keeps a reference to its row, so the table has to stay as it is for as long as the
// program runs. animalOf searches here first: a name that also stood in another table would be
// found here.
const std::map<std::string, Breed> BREEDS{
    {"tiger", {"#ee9438", "#fff4de", "#2a1712", 0x6E9A2E, "round", "cat", "stripes", "", "ruff", 0.3}},
    {"whitetiger", {"#f3f4f6", "#ffffff", "#38404e", 0x3C9CE0, "round", "cat", "stripes", "", "ruff", 0.3}},
    {"leopard", {"#e6b350", "#fff4da", "#3a2418", 0x6E9A2E, "round", "cat", "spots", "", "", 0.3}},
    {"wolf", {"#7d8a9a", "#eef2f5", "#4c5663", 0xD9A02A, "pointed", "bushy", "", "", "ruff", 0.8}},
    {"fox", {"#e2743a", "#fff3e2", "#5a2a18", 0x8A5A1E, "pointed", "bushy", "", "", "ruff", 0.7}},
    {"ninetails", {"#fbeee6", "#ffffff", "#e0527a", 0xC23A62, "pointed", "nine", "", "", "ruff", 0.6}},
    {"lion", {"#e6b35a", "#fbeccb", "#9a5424", 0x8A5A1E, "round", "tuft", "", "", "curls", 0.4}},
    {"stonelion", {"#e8dcc0", "#fbf5e4", "#2f8a80", 0x2F7A6A, "round", "flame", "", "", "curls", 0.4, "ball"}},
    {"horse", {"#9a5a32", "#c08a5c", "#2c1a12", 0x4A2A18, "pointed", "horse", "", "", "crest", 1.1}},
    {"ox", {"#5f473a", "#8a6e5c", "#2c1a12", 0x3A2014, "long", "tuft", "", "ox", "", 1.1}},
    {"boar", {"#6a5246", "#93786a", "#2b211d", 0x5A2A14, "pointed", "tuft", "", "tusks", "crest", 1.2}},
    {"deer", {"#c98a52", "#f8e8cc", "#8a5a34", 0x4A2A18, "long", "puff", "spots", "deer", "", 0.9}},
    {"ninecolours", {"#fbf4e8", "#ffffff", "#e0a83c", 0x8A4AA0, "long", "puff", "petals", "deer", "", 0.8}},
    {"rabbit", {"#f7f5f2", "#ffffff", "#f0a8b4", 0xC23A4A, "tall", "puff", "", "", "", 0, "moon"}},
    {"panda", {"#faf8f2", "#ffffff", "#26262b", 0x2A1A16, "round", "puff", "panda", "", "", 0.2, "bamboo"}},
    {"xiezhi", {"#4d6688", "#c9d6e6", "#23304a", 0xE0A83C, "pointed", "flame", "scales", "one", "curls", 0.7}},
    {"pixiu",
     {"#eab649", "#fff0c0", "#c23a28", 0x2F8A5A, "pointed", "flame", "scales", "two", "curls", 0.5, "ingot", "jade"}},
    {"qilin", {"#3fa48e", "#f6e3a0", "#ee6a30", 0xE0902A, "pointed", "flame", "scales", "deer", "flames", 0.8}},
};

// A pose, with all zeros for standing still. Lift and step are in units and the angles in degrees.
// As y grows downward, a negative lift raises the body, and a positive angle turns clockwise on
// the picture.
struct Stance {
    double lift = 0, pitch = 0, step = 0; // of the body
    double nod = 0, sway = 0, beat = 0;   // head, tail, wings
    // The jaw goes from 0, shut, to 1, wide open. The slash is the part of their full length that
    // the claw strokes have reached; the animals do not draw it, beast does.
    double jaw = 0, slash = 0;
    // Below 0.3 the eye is drawn as a closed lid.
    double eyes = 1;              // how far they are open
    // The phase itself, for parts that ripple on their own, such as tails, flames and whiskers.
    // They use it in sines of whole turns, so that phase 1 would look like phase 0 and the action
    // can repeat without a jump.
    double way = 0;               // of what goes round and round
    std::array<double, 4> legs{}; // near front, far front, near hind, far hind: degrees forward

    // Gives this pose for part 0 and the other one for part 1; part is not clamped. Eyes and way
    // are not mixed: the result has open eyes and phase 0, which fits pouncing, whose poses are
    // all built on resting(0). A new field has to be added here too, or it falls back to its
    // default between two poses.
    Stance towards(const Stance& other, double part) const {
        const auto mix = [part](double from, double to) { return from + (to - from) * part; };
        Stance stance;
        stance.lift = mix(lift, other.lift), stance.pitch = mix(pitch, other.pitch),
        stance.step = mix(step, other.step);
        stance.nod = mix(nod, other.nod), stance.sway = mix(sway, other.sway), stance.beat = mix(beat, other.beat);
        stance.jaw = mix(jaw, other.jaw), stance.slash = mix(slash, other.slash);
        for (size_t i = 0; i < 4; ++i)
            stance.legs[i] = mix(legs[i], other.legs[i]);
        return stance;
    }
};

// Makes `at` the new origin, with what is drawn around it turned and scaled by grow. With 90
// degrees the sine is 1 and the cosine 0, so a point 10 to the right of the origin lands 10 below
// it.
Matrix turned(Point at, double degrees, double grow = 1) {
    const double c = std::cos(degrees * TURN / 360) * grow, s = std::sin(degrees * TURN / 360) * grow;
    return {c, s, -s, c, at.x, at.y};
}

// What all of them are made with.
class Hand {
public:
    Hand(Artwork& art, double scale) : art(art), scale(scale) {}

    // The shadow falls on what is there already, so it has to come before the shape. Both want px,
    // hence the scale: at size 90 the scale is 0.9, and a relief of 5 units becomes 4.5 px. A
    // relief that the caller put into the paint is replaced here, while its tone is kept.
    void lay(const Stencil& shape, const Paint& paint, double relief = 5) const {
        art.shadow(shape, 0.6 * scale, 2 * scale, 0.3, 0x2A120A);
        art.paint(shape, paint.with(float(relief * scale), paint.tone));
    }
    void lay(const std::string& outline, const Paint& paint, double relief = 5) const {
        lay(art.path(outline), paint, relief);
    }
    void line(const std::string& outline, double width, Rgb colour, double alpha = 1) const {
        art.tint(art.pathLine(outline, width), colour, alpha);
    }
    void spot(Point at, double x, double y, Rgb colour, double alpha = 1) const {
        art.tint(art.ellipse(at, x, y), colour, alpha);
    }
    // The blur is half of x, taken from units to px by the scale and from px to dots by dotsPerPx:
    // x = 5 at scale 0.9 with 3 dots gives 6.75. The width alone decides it, also for the height.
    void soft(Point at, double x, double y, Rgb colour, double alpha) const {
        art.tint(art.ellipse(at, x, y).blurred(float(x * 0.5 * scale * art.dotsPerPx())), colour, alpha);
    }
    // Inside the work, 0, 0 is the given place, and turns can be nested, as a leg within a pitched
    // body. The work runs before this returns, so it may capture locals by reference. Grow changes
    // the traced shapes but not `scale`, so relief and shadow keep their strength on a part drawn
    // smaller.
    void turn(Point at, double degrees, const std::function<void()>& work, double grow = 1) const {
        art.inside(turned(at, degrees, grow), work);
    }

    // Large, dark and shining, with a lid above. The far one is narrower.
    void eye(Point at, Rgb colour, double open, double grow = 1, bool far = false) const {
        // A turn by 0 degrees only moves and scales, so the numbers below describe an eye around
        // its own middle.
        turn(
            at, 0,
            [&] {
                const double wide = far ? 3.9 : 4.7;
                // Each # is filled with the next number, in order. A blink has open at 0.1, where
                // the ellipses would be mere slits, so one curve that sags in the middle stands
                // for the shut lid.
                if (open < 0.3)
                    return line(outline("M # 1 Q 0 4.4 # 1", -wide, wide), 1.7, 0x2A140E);
                // From dark to light: the ball, the iris, its lit lower part, the pupil and two
                // gleams. Each covers the one before, so the order matters. Heights and vertical
                // offsets mostly carry the factor open, which flattens the eye without making it
                // narrower.
                spot({0, 0}, wide, 6.2 * open, 0x24100C);
                spot({0.2, 2 * open}, wide * 0.72, 3.6 * open, colour, 0.95);
                spot({0.2, 3.2 * open}, wide * 0.46, 1.8 * open, colour.towards(0xFFFFFF, 0.5f), 0.8);
                spot({0, 0.4}, wide * 0.36, 2.5 * open, 0x1A0A08);
                spot({-1.3, -2.4 * open}, wide * 0.4, 2.1 * open, 0xFFFFFF);
                spot({1.7, 2.2 * open}, 0.9, 0.9 * open, 0xFFFFFF, 0.9);
                const double inner = far ? -1 : 1; // lids that rise towards the nose look kind
                // `far` counts as 0 or 1 here. The lid of the near eye runs from -2.6 at its left
                // to -3.8 at its right, that of the far eye from -3.8 to -2.6, so both are higher
                // on the side where the nose is.
                line(outline("M # # Q # -9.4 # #", -wide - 0.4, -2.6 - far * 1.2, inner * 1.4, wide + 0.4,
                             -3.8 + far * 1.2),
                     1.2, 0x24100C);
            },
            grow);
    }

    // Five feathers that open like a hand, from the shoulder to the left.
    void wing(Point at, double beat, const Paint& paint, double grow, bool far) const {
        // A copy, because the tone changes: the wing on the far side is a little darker, which
        // sets it apart from the near one.
        Paint feathers = paint;
        feathers.tone -= far ? 0.12f : 0;
        for (int i = 0; i < 5; ++i)
            turn(
                at, beat + 58 - i * 19,
                [&] {
                    // Each feather is turned 19 degrees less than the one before, from beat + 58
                    // down to beat - 18, and is 2.5 units longer, with tips from 36 to 46 units
                    // out. The uppermost is laid first, so each lower one overlaps it.
                    lay(outline("M 3 3 C -6 -7 # -9 # -2 C # 6 -8 9 3 3 Z", -26 - i * 3, -36 - i * 2.5, -27 - i * 3),
                        feathers, 3);
                    line(outline("M -4 1 Q -16 -3 # 0", -28 - i * 2.5), 0.7, feathers.tones[1], 0.5);
                },
                grow);
        // The shoulder comes last and hides the place where the feathers meet.
        turn(
            at, beat + 20, [&] { lay("O -6 0 9 6.4", feathers, 4); }, grow);
    }

    // A cloud of good luck, with its curls. The beast stands between its two halves.
    void cloud(const Paint& paint, double way, bool front) const {
        // The halves drift against each other by up to 1.2 units, which gives depth. The sine
        // makes a whole turn in one cycle, so the drift ends where it began.
        const double drift = std::sin(way * TURN) * 1.2;
        Paint mist = paint;
        mist.slope = 0.3f;
        const auto puff = [&](double x, double y, double r) {
            lay(art.ellipse({x + drift * (front ? 1 : -1), y}, r, r * 0.62), mist, 6);
        };
        // The back half ends here: curls are drawn for the front half alone. The caller draws the
        // back before the beast and the front after it.
        if (!front) {
            for (const auto& [x, y, r] :
                 {std::array{-34.0, -3.0, 13.0}, {26.0, -4.0, 14.0}, {-10.0, -6.0, 17.0}, {10.0, -6.0, 16.0}})
                puff(x, y, r);
            return;
        }
        for (const auto& [x, y, r] :
             {std::array{-42.0, 5.0, 9.0}, {36.0, 5.0, 10.0}, {-24.0, 5.0, 14.0}, {18.0, 5.0, 15.0}, {-3.0, 7.0, 16.0}})
            puff(x, y, r);
        const Rgb curl = paint.tones[1].towards(paint.tones[2], 0.35f);
        // `turns` is 1 or -1 and mirrors the curl by changing the sign of its steps to the side:
        // without drift, the one at -25 starts at -32, and the one at 19 starts at 26. The drift
        // is added as it stands, because the puffs of the front half move that way too.
        for (const auto& [x, y, turns] : {std::array{-25.0, 5.0, 1.0}, {19.0, 5.0, -1.0}, {-2.0, 8.0, 1.0}})
            line(outline("M # # q # -8 # -6 q # 3 # 5.4 q # 1.6 # -1.8", x + drift - 7 * turns, y + 3, 2 * turns,
                         9 * turns, 5 * turns, 0.6 * turns, -3.4 * turns, -3.6 * turns),
                 1.1, curl, 0.8);
    }

    // Borrowed from the caller, so a Hand must not outlive the picture. Its methods are const and
    // paint all the same, since they change the picture and not the Hand.
    Artwork& art;
    double scale; // px to a unit
};

// Keeps the colours of a paint but sets its tone, light and slope, whatever they were, so that
// skins from different paints take the light alike. The relief is left to Hand::lay.
Paint fur(const Paint& colour, float tone = 0.5f) {
    Paint paint = colour;
    paint.tone = tone;
    paint.light = 0.3f;
    paint.slope = 0.22f;
    return paint;
}

// ---- On four legs

class FourLegs {
public:
    // The words may replace the coat, belly, mane and wings of the row. The first three are made
    // into paints once here and serve all frames; the wings stay a name, as an empty one means
    // that there are none.
    FourLegs(const Breed& breed, const Words& words)
        : breed_(breed), coat_(fur(words.paint("coat", breed.coat))),
          belly_(fur(words.paint("belly", breed.belly), 0.54f)), mane_(fur(words.paint("mane", breed.mane))),
          wings_(words.text("wings", breed.wings)) {}

    // The middle of the head when it does not nod. The default of Animal::face is a number of its
    // own, close to this one: if the head moves, that has to follow, or a portrait is no longer
    // centred.
    static constexpr Point HEAD{15, -62};

    // Paints from the back to the front: the moon, the far wing, the tail, the far legs, the trunk
    // with its marks, the near legs, the near wing, then the thing on the ground and the head. The
    // moon, ball and ingot are outside `body`, so they stay level while the animal pitches.
    void draw(const Hand& hand, const Stance& stance) const {
        const std::string with = breed_.with;
        if (with == "moon") {
            hand.art.glow(hand.art.ellipse({-4, -56}, 38, 38), 8 * hand.scale, 0xFFF2B8, 0.7);
            hand.lay(hand.art.ellipse({-4, -56}, 38, 38), Paint::of(0xF8E9A8).with(4, 0.5f), 8);
            for (const Point at : {Point{-24, -68}, {-30, -48}, {-16, -82}})
                hand.soft(at, 6, 5, 0xD9BE74, 0.5);
        }
        // Pitches around the point 30 units above the ground. The turn moves the origin there and
        // the translation moves it back, so the work can still count from the ground: its point 0,
        // -30 goes to 0, 0 and from there to 0, -30 again, whatever the pitch.
        const auto body = [&](const std::function<void()>& work) {
            hand.turn({0, -30}, stance.pitch, [&] { hand.art.inside(Matrix::translation(0, 30), work); });
        };
        body([&] {
            if (!wings_.empty())
                hand.wing({-4, -44}, stance.beat - 14, Paint::named(wings_), 0.85, true);
            drawTail(hand, stance);
            drawLeg(hand, {16, -19}, stance.legs[1], true);
            drawLeg(hand, {-13, -19}, stance.legs[3], true);
            const Stencil trunk = hand.art.path("M -33 -28 C -35 -44 -20 -49 -6 -47 C 10 -48 21 -42 21 -27 C 21 -14 8 "
                                                "-10 -6 -10 C -22 -10 -32 -13 -33 -28 Z");
            // The trunk is kept as a stencil because the belly light and the marks are cut with
            // it.
            hand.lay(trunk, coat_, 9);
            // Multiplying by the trunk keeps the blurred patch from spilling over its edge.
            hand.art.tint(hand.art.ellipse({10, -22}, 13, 15).blurred(float(3 * hand.scale)) * trunk, belly_.tones[2],
                          0.9);
            drawMarks(hand, trunk);
            // The near legs come after the marks, so that stripes or scales do not run across
            // them.
            drawLeg(hand, {7, -18}, stance.legs[0], false);
            drawLeg(hand, {-23, -18}, stance.legs[2], false);
            if (!wings_.empty())
                hand.wing({-6, -42}, stance.beat, Paint::named(wings_), 1, false);
        });
        if (with == "ball") {
            hand.lay("O 20 -8 10 10", Paint::named("cinnabar"), 6);
            hand.line("M 11 -11 Q 20 -4 29 -11 M 11 -5 Q 20 2 29 -5 M 20 -18 V 2", 1.2, 0xF6D27A, 0.9);
        } else if (with == "ingot") {
            hand.lay("M 12 -8 C 14 -12 18 -8 22 -8 C 26 -8 30 -12 32 -8 C 32 0 28 3 22 3 C 16 3 12 0 12 -8 Z",
                     Paint::named("gold"), 3);
            hand.lay("O 22 -8.6 6.4 4", Paint::named("gold"), 3);
        }
        // A second call with the same pitch: the head stays joined to the trunk, yet lies in front
        // of the ball or the ingot.
        body([&] { drawHead(hand, stance); });
    }

private:
    // Compares the text and not the pointers, as two const char* would. The trait must not be
    // null, which is why absent traits are "".
    bool is(const char* trait, std::string_view what) const { return what == trait; }

    void drawLeg(const Hand& hand, Point hip, double degrees, bool far) const {
        const bool isPanda = is(breed_.marks, "panda");
        // The panda has its legs in the dark paint that others use for the mane.
        Paint paint = isPanda ? mane_ : coat_;
        paint.tone -= far ? 0.12f : 0;
        // Turned around the hip. The minus makes positive degrees swing the foot to the right,
        // where the animal looks: with 30 degrees a point 20 below the hip goes to 10 right and
        // 17.3 below.
        hand.turn(hip, -degrees, [&] {
            hand.lay("M -10 -4 C -11 4 -7.6 9 -7.8 16 C -8 20.4 8.8 20.4 8.8 16 C 8.6 9 10.6 4 9.6 -4 C 8 -14 -8 -14 "
                     "-10 -4 Z",
                     paint, 5);
            if (is(breed_.hair, "flames")) // fire around its ankles
                hand.lay(
                    "M -9 14 C -10 8 -12 6 -14 2 C -8 4 -6 6 -4 9 C -3 5 -4 3 -5 0 C 1 3 3 7 3 11 C 0 15 -5 16 -9 14 Z",
                    mane_, 2);
            // The horse, ox, boar, deer, ninecolours and qilin are above 0.75 and get hooves. The
            // wolf is above it too, with 0.8, but its ruff marks it as one with paws.
            const bool hoofed = breed_.muzzle > 0.75 && !is(breed_.hair, "ruff");
            // Returning here leaves out the pale paw and the lines between the toes.
            if (hoofed)
                return hand.lay("M -7 14.6 C -3 13 5 13 8 14.6 C 9 19 8 20 1 20 C -6 20 -8 19 -7 14.6 Z",
                                Paint::of(mane_.tones[2]).with(2, 0.4f), 2);
            if (!isPanda)
                hand.lay("O 1.2 16.4 8 4.4", belly_, 3);
            hand.line("M -1.6 15.6 V 19 M 3.6 15.6 V 19", 0.9, coat_.tones[0], 0.6);
        });
    }

    void drawTail(const Hand& hand, const Stance& stance) const {
        const std::string kind = breed_.tail;
        const Point root{-28, -32};
        if (kind == "nine") {
            // From the outside to the middle, so that the middle tail lies on top. The angles go
            // from -98 degrees for 0 through -30 for 4 to 38 for 8, and the size falls from 1.02
            // in the middle to 0.92 at the edges.
            for (const int i : {0, 8, 1, 7, 2, 6, 3, 5, 4}) {
                // Each tail is 0.7 radians away from its neighbour in the wave, so the movement
                // runs through the fan instead of all tails swinging as one.
                const double sway = std::sin(stance.way * TURN + i * 0.7) * 3.5 + stance.sway * 0.4;
                hand.turn(
                    {-18, -30}, -98 + i * 17.0 + sway,
                    [&] {
                        hand.lay("M -2 4 C -10 -8 -14 -34 -8 -48 C -5 -56 0 -62 6 -66 C 5 -58 11 -48 9 -34 C 8 -18 6 "
                                 "-6 2 4 Z",
                                 coat_, 5);
                        hand.lay("M -9 -45 C -6 -55 0 -62 6 -66 C 5 -60 9 -53 9.4 -44 C 6 -48 4 -42 0 -46 C -2 -41 -6 "
                                 "-48 -9 -45 Z",
                                 mane_, 3);
                    },
                    1.02 - std::abs(i - 4) * 0.025);
            }
        } else if (kind == "puff") {
            hand.lay(hand.art.ellipse({root.x - 5, root.y - 2}, 8, 8), is(breed_.marks, "panda") ? mane_ : belly_, 5);
        } else if (kind == "flame") {
            hand.turn(root, stance.sway * 1.6, [&] {
                hand.lay("M 6 6 C -8 8 -20 -2 -17 -16 C -16 -24 -20 -28 -24 -31 C -14 -31 -10 -26 -9 -21 C -9 -28 -11 "
                         "-33 -9 -40 C -2 -34 1 -27 0 -20 "
                         "C 3 -23 4 -26 4 -29 C 9 -20 8 -6 6 6 Z",
                         mane_, 5);
                hand.line("M -2 0 C -12 0 -14 -10 -10 -16 M 2 -2 C -4 -8 -4 -16 -4 -22", 1, mane_.tones[3], 0.8);
            });
        } else if (kind == "bushy" || kind == "horse") {
            // Both kinds share one upright outline. For the horse it is tipped back by another 64
            // degrees, so that it falls behind the animal.
            hand.turn(root, stance.sway * 1.6 - (kind == "horse" ? 64 : 0), [&] {
                hand.lay("M 4 6 C -12 10 -24 -2 -22 -18 C -21 -28 -15 -34 -9 -40 C -6 -30 2 -24 2 -12 C 3 -5 6 0 4 6 Z",
                         kind == "horse" ? mane_ : coat_, 6);
                if (kind == "bushy")
                    hand.lay("M -22.4 -20 C -21 -29 -15 -34 -9 -40 C -8 -34 -4 -29 -1 -23 C -7 -26 -9 -20 -13 -23 C "
                             "-16 -18 -19 -24 -22.4 -20 Z",
                             belly_, 3);
            });
        } else {
            // Reached by "cat", "tuft" and any word not named above. The tail is a line of some
            // width, so the tip and the tuft follow the end of that same curve.
            hand.turn(root, stance.sway * 2, [&] {
                const std::string curve = "M 2 2 C -14 4 -20 -6 -14 -16 C -11 -22 -14 -28 -20 -28";
                hand.lay(hand.art.pathLine(curve, 7), coat_, 3);
                // The dark tip is 0.2 wider than the tail, so no rim of the coat shows beside it.
                if (is(breed_.marks, "stripes"))
                    hand.lay(hand.art.pathLine("M -14.6 -25 C -15 -27 -17 -28 -20 -28", 7.2), mane_, 3);
                if (kind == "tuft")
                    hand.lay("O -21 -29 7 6.4", mane_, 4);
            });
        }
    }

    void drawMarks(const Hand& hand, const Stencil& trunk) const {
        // Marks are cut with the trunk, so their shapes may run over its edge.
        const auto on = [&](const Stencil& mark, Rgb colour, double alpha) {
            hand.art.tint(mark * trunk, colour, alpha);
        };
        if (is(breed_.marks, "stripes")) {
            on(hand.art.shape([](cairo_t* context) {
                traceBrush(context,
                           "M -29 -45 C -23 -40 -24 -33 -27 -28 M -19 -49 C -13 -42 -14 -34 -18 -28 M -8 -50 C -3 -43 "
                           "-4 -35 -8 -30 M 2 -50 C 6 -44 5 -38 2 -34",
                           4.6);
            }),
               mane_.tones[2], 0.92);
        } else if (is(breed_.marks, "spots")) {
            // The deer has pale spots from its belly paint, the leopard dark ones from its mane
            // paint.
            const Rgb colour = is(breed_.horns, "deer") ? belly_.tones[3] : mane_.tones[2];
            for (const Point at :
                 {Point{-26, -36}, {-19, -42}, {-18, -31}, {-10, -38}, {-5, -44}, {-3, -32}, {-26, -25}, {5, -41}})
                on(hand.art.ellipse(at, 2.5, 2.1), colour, 0.9);
        } else if (is(breed_.marks, "petals")) {
            // One colour for each of the nine places below. Nothing checks the index: both tables
            // and the loop have to keep the same length.
            constexpr Rgb (*colourOf)(int) = [](int i) {
                constexpr uint32_t colours[] = {0xE0525A, 0xF09A3C, 0xF2CE4A, 0x6CB85A, 0x3CA89A,
                                                0x4A8ED8, 0x6A62C8, 0xB05CC0, 0xF08AB0};
                return Rgb(colours[i]);
            };
            constexpr Point places[] = {{-27, -36}, {-20, -43}, {-18, -32}, {-10, -39}, {-4, -45},
                                        {-4, -31},  {-25, -25}, {4, -41},   {-12, -25}};
            for (int i = 0; i < 9; ++i)
                for (int petal = 0; petal < 5; ++petal) {
                    // Five dots, 72 degrees apart on a circle of 1.9. Neighbours are about 2.2
                    // apart with a radius of 1.6 each, so they overlap and look like one flower.
                    const double angle = petal * TURN / 5;
                    on(hand.art.ellipse({places[i].x + std::cos(angle) * 1.9, places[i].y + std::sin(angle) * 1.9}, 1.6,
                                        1.6),
                       colourOf(i), 0.95);
                }
        } else if (is(breed_.marks, "scales")) {
            // Each arc is 5.4 wide, the same as the step, so a row is one unbroken chain. Odd rows
            // are shifted by half of that, 2.7, which puts their arcs below the joints of the row
            // above.
            for (int row = 0; row < 5; ++row)
                for (int i = 0; i < 10; ++i) {
                    const double x = -34 + i * 5.4 + (row % 2) * 2.7, y = -44 + row * 4.6;
                    on(hand.art.pathLine(outline("M # # q 2.7 4.4 5.4 0", x, y), 1), belly_.tones[2], 0.75);
                }
        } else if (is(breed_.marks, "panda")) {
            on(hand.art.path("M 0 -50 C 10 -50 24 -44 22 -20 C 16 -12 6 -14 2 -20 C -2 -30 -4 -42 0 -50 Z"),
               mane_.tones[2], 1);
        }
    }

    void drawEar(const Hand& hand, Point at, bool far, const Stance& stance) const {
        const std::string kind = breed_.ears;
        Paint paint = is(breed_.marks, "panda") ? mane_ : coat_;
        paint.tone -= far ? 0.08f : 0;
        const Paint inside = Paint::of(Rgb(0xF0B0A8).towards(belly_.tones[2], 0.35f));
        // The ears twitch twice in a cycle, the far one half as much. The round ones leave it out.
        const double twitch = std::sin(stance.way * TURN * 2) * (far ? 1.5 : 3);
        if (kind == "round")
            hand.turn(at, far ? 20 : -24, [&] {
                hand.lay("O 0 -4 8.4 8.6", paint, 4);
                // The panda has the same dark paint inside its ears, where others have a pink one
                // mixed with the belly colour.
                hand.lay("O 0.6 -3 4.8 5.4", is(breed_.marks, "panda") ? paint : inside, 2);
            });
        else if (kind == "pointed")
            hand.turn(at, (far ? 20 : -22) + twitch, [&] {
                hand.lay("M -9 3 C -9 -8 -5 -17 0 -23 C 6 -17 10 -8 9 3 Z", paint, 4);
                hand.lay("M -5 3 C -5 -6 -3 -12 0 -16 C 4 -12 6 -6 5 3 Z", inside, 2);
            });
        else if (kind == "tall")
            hand.turn(at, (far ? 18 : -10) + twitch * 1.5, [&] {
                hand.lay("M -6 4 C -11 -10 -9 -30 -1 -36 C 8 -30 10 -10 6 4 Z", paint, 4);
                hand.lay("M -3 2 C -6 -10 -5 -23 -0.6 -29 C 5 -23 5 -10 3 2 Z", inside, 2);
            });
        else if (kind == "long")
            hand.turn(at, (far ? 62 : -64) + twitch, [&] {
                hand.lay("M -5 3 C -9 -6 -6 -16 0 -20 C 6 -16 9 -6 5 3 Z", paint, 4);
                hand.lay("M -2.4 2 C -5 -5 -3 -11 0 -14 C 4 -11 5 -5 2.4 2 Z", inside, 2);
            });
    }

    void drawHorns(const Hand& hand) const {
        const std::string kind = breed_.horns;
        // Spotted animals, the ox and the boar have horns like bone, the others golden ones. Thus
        // the spotted deer and the ninecolours share the same antlers in different paints. Tusks
        // are drawn by drawHead, as they have to lie over the muzzle.
        const Paint bone =
            Paint::named(is(breed_.marks, "spots") || kind == "ox" || kind == "tusks" ? "parchment" : "gold");
        const auto stroke = [&](const std::string& curve, double width) {
            hand.lay(hand.art.pathLine(curve, width), bone, 2);
        };
        if (kind == "deer") {
            stroke("M 10 -18 C 16 -26 18 -32 16 -40 M 15.6 -29 C 20 -30 23 -33 24 -37", 3);
            stroke("M -6 -19 C -12 -27 -15 -33 -12 -42 M -12 -31 C -17 -31 -21 -34 -22 -39", 3.2);
        } else if (kind == "one") {
            hand.lay("M 1 -18 C 1 -30 6 -40 15 -46 C 14 -36 13 -26 9 -17 Z", bone, 3);
            hand.line("M 2 -24 L 10 -22 M 4 -31 L 11 -29 M 8 -38 L 13 -36", 0.9, bone.tones[1], 0.7);
        } else if (kind == "two") {
            stroke("M 9 -19 C 12 -27 8 -33 2 -36", 4);
            stroke("M -5 -20 C -6 -29 -12 -33 -19 -33", 4.2);
        } else if (kind == "ox") {
            stroke("M 14 -15 C 24 -18 26 -26 22 -33", 5);
            stroke("M -12 -17 C -22 -20 -25 -28 -21 -35", 5.4);
        }
    }

    void drawHair(const Hand& hand, const Stance& stance) const {
        const std::string kind = breed_.hair;
        if (kind == "curls") { // one behind the other around the head
            for (int i = 0; i < 13; ++i) {
                // Thirteen curls at steps of a fourteenth of a circle, starting almost straight
                // below the head and going round by the left. The one place left free is at the
                // lower right, beneath the muzzle.
                const double angle = TURN * (0.04 + i / 14.0 + 0.19);
                const Point at{-1 + std::cos(angle) * 26, 1 + std::sin(angle) * 23};
                hand.lay(hand.art.ellipse(at, 7.6, 7.4), mane_, 4);
                hand.line(outline("M # # c -3 -3 -7 1 -4 4 c 3 2 6 -1 4 -3", at.x + 3, at.y - 1), 1.1, mane_.tones[3],
                          0.75);
            }
        } else if (kind == "flames") {
            for (int i = 0; i < 5; ++i)
                hand.turn({-12.0 - i * 1.6, -16.0 + i * 8}, std::sin(stance.way * TURN + i) * 5 - 46 - i * 17, [&] {
                    // Five tongues down the neck, each 8 units lower than the last and turned 17
                    // degrees further back, from -46 to -114. Adding i to the phase makes them
                    // flicker one after the other.
                    hand.lay("M -7 6 C -10 -6 -7 -14 -9 -24 C -2 -19 4 -14 6 -6 C 8 0 6 5 2 8 Z", mane_, 3);
                });
        } else if (kind == "crest") {
            hand.lay(
                "M 6 -24 C -8 -30 -24 -20 -27 -4 C -30 10 -28 20 -33 28 C -22 28 -14 18 -14 6 C -14 -6 -6 -14 6 -24 Z",
                mane_, 4);
        } else if (kind == "ruff") { // tufts below the cheeks
            hand.lay("M -20 -6 C -27 0 -29 6 -33 9 C -27 11 -27 13 -30 17 C -23 17 -21 20 -22 24 C -12 22 -6 24 4 24 C "
                     "14 24 22 20 25 16 C 30 14 28 10 31 7 C 27 4 25 -2 22 -8 Z",
                     belly_, 5);
        }
    }

    void drawHead(const Hand& hand, const Stance& stance) const {
        // The head nods around the neck and not around its own middle, so it stays attached to the
        // trunk.
        hand.turn({8, -44}, stance.nod, [&] {
            // The neck is the origin now, so its place is taken off HEAD: 15 - 8 and -62 + 44 move
            // the head by 7, -18. Without a nod its middle is then exactly at HEAD.
            hand.art.inside(Matrix::translation(HEAD.x - 8, HEAD.y + 44), [&] {
                const double out = breed_.muzzle;
                if (!is(breed_.ears, "tall"))
                    drawHair(hand, stance);
                // Ears come before the face, which covers their roots. Horns come after it, as
                // they grow out of the forehead.
                drawEar(hand, {13, -15}, true, stance);
                drawEar(hand, {-13, -16}, false, stance);
                const Stencil face = hand.art.path(
                    "M -25 3 C -26 -13 -14 -22 1 -22 C 15 -22 25 -13 25 2 C 25 14 14 21 2 21 C -12 21 -24 15 -25 3 Z");
                hand.lay(face, coat_, 10);
                drawFace(hand, face);
                drawHorns(hand);
                // the muzzle
                const double x = 9 + out * 3, y = 9;
                // With a muzzle of 0 this is 9 by 6.6 at x = 9; the horse, with 1.1, has about
                // 11.6 by 8.6 at x = 12.3. The mouth, nose, tusks, beard and bamboo are all placed
                // from x and y, so they move along with it.
                hand.lay(hand.art.ellipse({x, y + 1.4}, 9 + out * 2.4, 6.6 + out * 1.8), belly_, 5);
                // The open mouth is deeper the larger the jaw is: at 1 the curve is pulled 8 units
                // further down. Nearly closed it would be a sliver, so up to 0.05 the two arcs of
                // a shut mouth are drawn.
                if (stance.jaw > 0.05) {
                    hand.lay(outline("M # # C # # # # # # C # # # # # # Z", x - 6, y + 3, x - 5, y + 5 + stance.jaw * 8,
                                     x + 5, y + 5 + stance.jaw * 8, x + 6, y + 3, x + 3, y + 4, x - 3, y + 4, x - 6,
                                     y + 3),
                             Paint::of(0xA8323A), 2);
                    hand.lay(outline("M # # l 1.4 3.4 l 1.4 -3.2 Z M # # l 1.4 3.4 l 1.4 -3.2 Z", x - 5, y + 3.4,
                                     x + 2.4, y + 3.4),
                             Paint::of(0xFFFFFF), 1);
                } else {
                    hand.line(outline("M # # Q # # # # Q # # # #", x - 5, y + 3.2, x - 2.4, y + 6.4, x, y + 3, x + 2.6,
                                      y + 6.4, x + 5, y + 3),
                              1.2, 0x4A2218, 0.9);
                }
                // Pink for the ninetails and the rabbit, dark for the others.
                hand.lay(outline("M # # C # # # # # # C # # # # # # Z", x - 3, y - 3, x - 1, y - 4.6, x + 2, y - 4.6,
                                 x + 3.6, y - 3, x + 3, y + 0.6, x - 2, y + 0.8, x - 3, y - 3),
                         Paint::of(is(breed_.tail, "nine") || is(breed_.ears, "tall") ? 0xD8707A : 0x3A1E1A), 1.4);
                if (is(breed_.horns, "tusks"))
                    hand.lay(outline("M # # q 1 -6 5 -8 q 0 6 -1 9 Z M # # q -2 -6 -5 -7 q 0 6 2 8 Z", x + 3, y + 5,
                                     x - 5, y + 5),
                             Paint::named("parchment"), 1);
                if (is(breed_.hair, "flames") || is(breed_.horns, "one")) // a little beard
                    hand.lay(outline("M # # c -1 6 1 9 3 12 c 3 -3 6 -7 5 -12 Z", x - 4, y + 7.4), mane_, 2);
                hand.soft({-13, 9}, 5, 3.4, 0xF07A6A, 0.42);
                hand.soft({21.5, 8}, 2.8, 3, 0xF07A6A, 0.36);
                // Eyes come after the marks and the muzzle, so that neither covers them.
                hand.eye({-5.4, 0.6}, breed_.eyes, stance.eyes, 1.12);
                hand.eye({16.6, 0}, breed_.eyes, stance.eyes, 1.06, true);
                if (is(breed_.with, "bamboo")) {
                    hand.lay(hand.art.pathLine(outline("M # # L # #", x - 6, y + 5, x + 24, y - 3), 3.4),
                             Paint::named("bamboo"), 2);
                    hand.lay(
                        outline(
                            "M # # c 4 -8 10 -9 15 -7 c -3 5 -9 8 -15 7 Z M # # c 6 2 9 7 9 11 c -6 0 -9 -5 -9 -11 Z",
                            x + 15, y - 1, x + 18, y - 1),
                        Paint::named("bamboo"), 1.4);
                }
            });
        });
    }

    void drawFace(const Hand& hand, const Stencil& face) const {
        // Cut with the face, as drawMarks cuts with the trunk.
        const auto on = [&](const Stencil& mark, Rgb colour, double alpha) {
            hand.art.tint(mark * face, colour, alpha);
        };
        const std::string marks = breed_.marks;
        // The wolf, fox and ninetails get this. The tigers have a ruff too, but their pale cheeks
        // are shaped differently and lie under the stripes, so they are left to the next branch.
        if (is(breed_.hair, "ruff") && marks != "stripes") // a mask
            on(hand.art.path("M 8 -2 C 2 4 -10 2 -26 6 C -22 24 24 26 26 6 C 20 3 12 3 8 -2 Z")
                   .blurred(float(1.2 * hand.scale)),
               belly_.tones[3], 0.9);
        if (marks == "stripes") {
            // The pale cheeks first: the stripes drawn after them have to stay dark on top.
            on(hand.art.path("M -30 8 C -16 8 -12 18 0 22 L -24 26 Z M 30 7 C 24 8 20 16 14 22 L 30 22 Z")
                   .blurred(float(1.2 * hand.scale)),
               belly_.tones[3], 0.9);
            on(hand.art.shape([](cairo_t* context) {
                traceBrush(context,
                           "M -27 0 C -21 -1 -18 1 -15 3 M -26 8 C -20 8 -17 9 -15 11 M 28 0 C 25 0 24 1 22 3 M 0 -17 "
                           "H 14 M 2 -13 H 12 M 1 -8.6 H 13 M 7 -18 V -8 M -20 -16 C -15 -14 -12 -12 -11 -9 M 22 -15 C "
                           "20 -13 19 -12 19 -9",
                           2.8);
            }),
               mane_.tones[2], 0.95);
        } else if (marks == "panda") {
            on(hand.art.path("M -6 -8 C 2 -7 2 3 -2 7 C -7 12 -14 9 -14 3 C -14 -3 -11 -8 -6 -8 Z M 17 -8 C 11 -7 11 3 "
                             "14 7 C 18 11 23 8 23 2 C 23 -3 21 -8 17 -8 Z"),
               mane_.tones[2], 0.96);
        } else if (marks == "scales" || std::string_view(breed_.tail) == "nine") { // a flame on the forehead
            // Laid rather than tinted, so it has relief like a gem. The ninetails wears it in its
            // mane paint, the scaled ones in ruby.
            hand.lay("M 7 -8 C 2 -11 3 -16 7 -20 C 11 -16 12 -11 7 -8 Z",
                     is(breed_.tail, "nine") ? mane_ : Paint::named("ruby"), 2);
        }
    }

    // A row of BREEDS. A copy of this object refers to the same row, so it can be kept in a
    // std::function without harm.
    const Breed& breed_;
    Paint coat_, belly_, mane_;
    std::string wings_;
};

// ---- With feathers

struct Plumage {
    // As with Breed, filled by position. All of these are names of paints, and here the wings are
    // always there.
    const char *coat, *belly, *wings, *crest;
    Rgb eyes;
    const char* tail; // eyes (as a peacock's), ribbons, fan
    Rgb beak;
    const char* with = ""; // sun, pebble
    // Decides more than a colour: the long neck, the smaller and higher head, the patch on the
    // crown in place of crest feathers, the longer beak, and the paints of legs and tail.
    bool isCrane = false;
    // Leg 0 is the near one, and those after it stand further back and are drawn darker.
    int legs = 2;
};

// The fields go by position, so the suncrow has to state isCrane as false to reach its three legs.
const std::map<std::string, Plumage> BIRDS{
    {"phoenix", {"#e8492e", "#ffd26a", "#f2852c", "#f7c445", 0xE0902A, "eyes", 0xF2B23C}},
    {"luan", {"#3f7fd0", "#c6ecf4", "#36a8b8", "#8a6ae0", 0x6A4AC8, "ribbons", 0xF0C05A}},
    {"suncrow", {"#3a2c34", "#7a4a34", "#57424e", "#f2a52c", 0xF0A020, "fan", 0xF2B23C, "sun", false, 3}},
    {"jingwei", {"#5d7fa8", "#fbf6ec", "#46648c", "#d8483c", 0x8A3A2A, "fan", 0xFBF3E0, "pebble"}},
    {"crane", {"#fbfaf6", "#ffffff", "#f4f4f2", "#d6362c", 0x7A3A20, "fan", 0xB8A06A, "", true}},
};

// Works like FourLegs, with paints made once and a row that is only referred to, but the words can
// change the coat alone: belly, wings and crest come from the row.
class Bird {
public:
    Bird(const Plumage& plumage, const Words& words)
        : plumage_(plumage), coat_(fur(words.paint("coat", plumage.coat))),
          belly_(fur(Paint::named(plumage.belly), 0.54f)), wings_(fur(Paint::named(plumage.wings))),
          crest_(fur(Paint::named(plumage.crest))) {}

    void draw(const Hand& hand, const Stance& stance) const {
        const std::string with = plumage_.with;
        if (with == "sun") {
            const Point at{-4, -52};
            hand.art.glow(hand.art.ellipse(at, 36, 36), 9 * hand.scale, 0xFFB040, 0.9);
            // Over one cycle the wheel turns by 360 / 14 degrees, the distance between two rays.
            // Each ray ends where the next one began, so the loop has no seam although the sun
            // never turns back.
            for (int i = 0; i < 14; ++i)
                hand.turn(at, i * 360.0 / 14 + stance.way * 360.0 / 14, [&] {
                    hand.lay("M -5 -33 C -4 -38 2 -40 1 -46 C 7 -42 7 -37 5 -33 Z", Paint::of(0xF2762C), 2);
                });
            // The disc reaches out to 35 and the rays start at 33, so it has to come after them to
            // hide their feet.
            hand.lay(hand.art.ellipse(at, 35, 35), Paint::of(0xFBB83C).with(6, 0.55f), 10);
        }
        // The same pivot as in FourLegs, but the head is included at once, since nothing has to
        // come between it and the body.
        hand.turn({0, -30}, stance.pitch, [&] {
            hand.art.inside(Matrix::translation(0, 30), [&] {
                drawTail(hand, stance);
                hand.wing({2, -44}, stance.beat - 6, wings_, 0.95, true);
                // Counts down so that the near leg is painted last. With three legs the hips are
                // at -14, -5 and 4.
                for (int leg = plumage_.legs - 1; leg >= 0; --leg)
                    drawLeg(hand, {4.0 - leg * 9, -14}, leg > 0);
                // The neck goes before the trunk, which covers its lower end.
                if (plumage_.isCrane)
                    hand.lay("M 2 -30 C 20 -34 8 -52 8 -64 L 20 -66 C 22 -52 30 -34 10 -22 Z", coat_, 5);
                const Stencil trunk = hand.art.path("M -27 -32 C -26 -48 -8 -54 4 -50 C 18 -46 22 -34 17 -23 C 12 -12 "
                                                    "-4 -9 -14 -14 C -22 -18 -27 -24 -27 -32 Z");
                hand.lay(trunk, coat_, 9);
                hand.art.tint(hand.art.ellipse({10, -26}, 13, 16).blurred(float(2.4 * hand.scale)) * trunk,
                              belly_.tones[2], 0.95);
                for (const Point at : {Point{5, -32}, {12, -31}, {2, -25}, {9, -24}, {5, -18}})
                    hand.line(outline("M # # q 2 3 4 0", at.x, at.y), 0.9, coat_.tones[2], 0.6);
                hand.wing({-6, -40}, stance.beat + 6, wings_, 1.05, false);
                drawHead(hand, stance);
            });
        });
    }

private:
    void drawLeg(const Hand& hand, Point hip, bool far) const {
        // The legs have the colour of the beak, except for the crane. They take no angle: birds do
        // not use the legs of the stance, also when they run.
        Paint skin = Paint::of(plumage_.isCrane ? Rgb(0x5A4A44) : plumage_.beak);
        skin.tone -= far ? 0.12f : 0;
        hand.lay(hand.art.pathLine(outline("M # # V -2", hip.x, hip.y), 3), skin, 1.4);
        hand.lay(hand.art.pathLine(outline("M # -2 L # 1 M # -2 L # 1.6 M # -2 L # 0", hip.x, hip.x - 5, hip.x,
                                           hip.x + 2, hip.x, hip.x + 7),
                                   2.6),
                 skin, 1.4);
    }

    void drawTail(const Hand& hand, const Stance& stance) const {
        const std::string kind = plumage_.tail;
        if (kind == "fan") {
            // Four feathers from -62 to -107 degrees, so they point back and a little downward at
            // the end.
            for (int i = 0; i < 4; ++i)
                hand.turn({-22, -28}, -62 - i * 15 + stance.sway * 0.5, [&] {
                    hand.lay("M -4 2 C -8 -10 -6 -22 0 -27 C 6 -22 8 -10 4 2 Z",
                             plumage_.isCrane ? Paint::of(0x35343C) : wings_, 3);
                });
            return;
        }
        const bool hasEyes = kind == "eyes";
        // The outer plumes first and the middle one last, so that it lies on top. They spread from
        // -30 to -114 degrees, each 0.9 radians further on in the wave.
        for (const int i : {4, 0, 3, 1, 2}) {
            const double sway = std::sin(stance.way * TURN + i * 0.9) * 5 + stance.sway * 0.6;
            hand.turn({-18, -28}, -30 - i * 21 + sway, [&] {
                // Odd plumes take the crest paint. Even ones take the coat if they bear eyes, and
                // the wing paint if they are ribbons.
                const Paint& plume = i % 2 ? crest_ : hasEyes ? coat_ : wings_;
                if (hasEyes) {
                    hand.lay("M -3 4 C -12 -14 2 -26 -8 -42 C -12 -52 -6 -60 2 -64 C 10 -58 13 -48 8 -40 C 2 -28 10 "
                             "-14 3 4 Z",
                             plume, 4);
                    hand.lay("O 0 -50 6 7.6", Paint::named("gold"), 2);
                    hand.lay("O 0 -49 3.8 5", Paint::of(0x2C9A8E), 2);
                    hand.spot({-0.8, -51}, 1.3, 1.5, 0xFFFFFF, 0.9);
                } else {
                    hand.lay("M -3 4 C -14 -12 4 -24 -6 -40 C -10 -50 -2 -58 8 -56 C 16 -54 16 -44 9 -44 C 10 -49 3 "
                             "-50 3 -44 C 6 -30 8 -14 3 4 Z",
                             plume, 4);
                    hand.line("M 0 0 C -6 -14 2 -26 -2 -40", 1, plume.tones[3], 0.7);
                }
            });
        }
    }

    void drawHead(const Hand& hand, const Stance& stance) const {
        const bool isCrane = plumage_.isCrane;
        const double grow = isCrane ? 0.78 : 1;
        hand.turn({6, -48}, stance.nod, [&] {
            // Moves and scales without turning. The crane's head is higher because it sits at the
            // end of the neck, and smaller, so all that follows can use the same numbers for both.
            hand.turn(
                {isCrane ? 8.0 : 6.0, isCrane ? -28.0 : -14.0}, 0,
                [&] {
                    if (!isCrane)
                        for (int i = 0; i < 3; ++i)
                            hand.turn({-4.0 + i * 3, -15}, -58 + i * 26 + std::sin(stance.way * TURN + i) * 3, [&] {
                                hand.lay("M -3 3 C -6 -8 -6 -16 0 -22 C 7 -16 6 -8 3 3 Z", crest_, 2);
                                // Golden drops on the crest go with the long tails, not with the
                                // fans.
                                if (std::string_view(plumage_.tail) != "fan")
                                    hand.lay("O 0.3 -17 3 3.4", Paint::named("gold"), 1.4);
                            });
                    const Stencil face = hand.art.path("M -21 2 C -22 -12 -12 -20 0 -20 C 14 -20 22 -11 22 1 C 22 12 "
                                                       "12 18 1 18 C -11 18 -20 13 -21 2 Z");
                    hand.lay(face, coat_, 9);
                    const Rgb mask = isCrane ? coat_.tones[3] : belly_.tones[2];
                    hand.art.tint(hand.art.path("M 7 -4 C 0 -10 -14 -6 -13 4 C -12 14 4 20 12 18 C 22 16 26 2 20 -5 C "
                                                "16 -8 10 -7 7 -4 Z")
                                          .blurred(float(0.8 * hand.scale)) *
                                      face,
                                  mask, 0.92);
                    // The patch on the crown reaches beyond the head and is cut with the face.
                    if (isCrane)
                        hand.art.tint(hand.art.path("M -10 -22 C -8 -10 14 -8 20 -18 L 10 -26 Z") * face,
                                      crest_.tones[2], 1);
                    hand.soft({-11, 9}, 4.4, 3, 0xF0705C, 0.5);
                    // The x of the beak's tip. The crane's head is drawn at 0.78, so its 38 comes
                    // to about 30, still longer than the 27 of the others.
                    const double far = isCrane ? 38 : 27;
                    hand.lay(outline("M 7 5 C 10 0 16 0 # 6 C 20 9 12 12 8 10 C 6 9 6 7 7 5 Z", far),
                             Paint::of(plumage_.beak), 3);
                    hand.line(outline("M 8 7.4 Q 15 8.4 # 6.6", far - 3), 0.9, 0x4A2A14, 0.7);
                    if (std::string_view(plumage_.with) == "pebble")
                        hand.lay("O 27 10 4.6 4", Paint::named("jade"), 3);
                    hand.eye({-4.4, 1}, plumage_.eyes, stance.eyes, 1.05);
                    hand.eye({15, -0.4}, plumage_.eyes, stance.eyes, 0.94, true);
                },
                grow);
        });
    }

    const Plumage& plumage_;
    Paint coat_, belly_, wings_, crest_;
};

// ---- With scales

// A body along a line through some points, as thick as it is said at each place from 0 (the tail) to 1.
std::vector<Point> along(const std::vector<Point>& points, int steps) {
    // A Catmull-Rom curve, which passes through all the given points. The result has (points - 1)
    // * steps + 1 places: 9 points with 9 steps give 73. At least one point is needed, because the
    // last one is read at the end.
    std::vector<Point> line;
    const int last = int(points.size()) - 1;
    for (int i = 0; i < last; ++i)
        for (int step = 0; step < steps; ++step) {
            const double t = double(step) / steps;
            // The curve between b and c also needs the points on either side. At both ends there
            // is none, so the end point is used twice.
            const Point a = points[size_t(std::max(i - 1, 0))], b = points[size_t(i)], c = points[size_t(i + 1)],
                        d = points[size_t(std::min(i + 2, last))];
            const auto at = [t](double p, double q, double r, double s) {
                // Gives q at t = 0 and r at t = 1, so neighbouring stretches meet without a gap.
                return 0.5 * (2 * q + (r - p) * t + (2 * p - 5 * q + 4 * r - s) * t * t +
                              (3 * q - p - 3 * r + s) * t * t * t);
            };
            line.push_back({at(a.x, b.x, c.x, d.x), at(a.y, b.y, c.y, d.y)});
        }
    // Each stretch stops one step before its end, which the next one starts with. After the last
    // stretch that point would be absent.
    line.push_back(points.back());
    return line;
}

Stencil tube(const Artwork& art, const std::vector<Point>& line, const std::function<double(double)>& thick,
             double aside = 0) {
    // The body is the sum of discs along the line, so the line must be dense compared with the
    // thickness, or it would look like beads. `thick` is asked with 0 at the first point and 1 at
    // the last, which needs at least two points, as it divides by their number less one.
    Stencil all;
    for (size_t i = 0; i < line.size(); ++i) {
        // At the ends one neighbour is the point itself, so the direction is taken from the one
        // side that exists.
        const Point next = line[std::min(i + 1, line.size() - 1)], before = line[i > 0 ? i - 1 : 0];
        // The lower limit keeps the division below from being one by zero when both neighbours are
        // in the same place.
        const double long_ = std::max(std::hypot(next.x - before.x, next.y - before.y), 0.01),
                     radius = thick(double(i) / double(line.size() - 1));
        // Moves the disc at right angles to the line, by `aside` times its own radius. For a line
        // that runs to the right, a positive value goes down and a negative one up.
        const Point at{line[i].x - (next.y - before.y) / long_ * aside * radius,
                       line[i].y + (next.x - before.x) / long_ * aside * radius};
        // A fresh Stencil has no values that could be added to, so the first disc takes its place.
        all = all.values.empty() ? art.ellipse(at, radius, radius) : all + art.ellipse(at, radius, radius);
    }
    return all;
}

// The paints come from the row alone; drawSerpent does not see the words.
struct Serpent {
    const char *coat, *belly, *mane;
    Rgb eyes;
    bool isDragon; // with antlers, whiskers and claws
};

const std::map<std::string, Serpent> SERPENTS{
    {"dragon", {"#2f8fc0", "#f6e6b0", "#3fc0a0", 0xE0A020, true}},
    {"serpent", {"#9a8ad0", "#f2ecfb", "#7fd0d8", 0x3AA0A8, false}},
};

// Draws around the middle of the head, which the caller has already moved to the neck. Mane,
// antlers and fins come before the face, so that it covers their roots.
void drawSerpentHead(const Hand& hand, const Serpent& kind, const Paint& coat, const Paint& belly, const Paint& mane,
                     const Stance& stance) {
    if (kind.isDragon) {
        // (i == 5) counts as 1 for the last tongue and moves it 4 units to the right, to x = -9,
        // in under the chin.
        for (int i = 0; i < 6; ++i)
            hand.turn({-13.0 + (i == 5) * 4, -14.0 + i * 6}, std::sin(stance.way * TURN + i) * 4 - 40 - i * 19,
                      [&] { hand.lay("M -6 5 C -9 -5 -6 -14 -8 -22 C -1 -18 4 -13 6 -5 C 8 0 6 5 2 7 Z", mane, 3); });
        for (const bool far : {true, false})
            hand.lay(hand.art.pathLine(far ? "M 11 -16 C 16 -24 18 -30 15 -38 M 16 -28 C 20 -29 23 -32 24 -36"
                                           : "M -6 -17 C -11 -25 -14 -31 -11 -40 M -11 -29 C -16 -29 -20 -32 -21 -37",
                                       3.2),
                     Paint::named("gold"), 2);
    } else {
        for (const bool far : {true, false}) // fins in place of ears
            hand.turn({far ? 15.0 : -15.0, -8}, (far ? 48 : -52) + stance.sway * 0.6, [&] {
                hand.lay("M -7 4 C -12 -8 -8 -18 -10 -26 C -4 -24 -2 -21 0 -17 C 2 -22 5 -25 9 -25 C 8 -16 12 -6 7 4 Z",
                         mane, 3);
                hand.line("M -2 0 L -6 -18 M 2 0 L 5 -17", 0.9, mane.tones[1], 0.6);
            });
    }
    const Stencil face = hand.art.path(
        "M -23 2 C -24 -12 -13 -20 1 -20 C 15 -20 24 -12 24 2 C 24 13 14 19 2 19 C -11 19 -22 14 -23 2 Z");
    hand.lay(face, coat, 9);
    hand.art.tint(
        hand.art.path("M -24 8 C -10 6 -4 8 4 8 C 14 8 20 6 26 6 L 20 24 H -16 Z").blurred(float(hand.scale)) * face,
        belly.tones[2], 0.95);
    if (kind.isDragon) {
        hand.lay("O 11 8 12 7.4", coat, 5);
        hand.spot({7.4, 5.4}, 1.2, 1.7, 0x1E3A4A);
        hand.spot({15, 5.2}, 1.1, 1.6, 0x1E3A4A);
        // -1 is the left whisker and 1 the right: they start at 2 and 20 and end at -13 and 35. As
        // `end` also goes into the phase, their tips do not rise and fall together.
        for (const double end : {-1.0, 1.0}) {
            const double wave = std::sin(stance.way * TURN + end) * 4;
            hand.line(
                outline("M # 10 C # 16 # 22 # #", 11 + end * 9, 11 + end * 20, 11 + end * 14, 11 + end * 24, 27 + wave),
                1.7, 0xF2C65A);
        }
        hand.lay("M 7 -8 C 2 -11 3 -16 7 -20 C 11 -16 12 -11 7 -8 Z", Paint::named("gold"), 2);
    } else {
        hand.spot({8, 6}, 0.9, 1.2, 0x4A3A6A);
        hand.spot({13, 6}, 0.9, 1.2, 0x4A3A6A);
    }
    // The dragon's mouth is lower, because its snout takes the room above.
    const double y = kind.isDragon ? 13 : 10;
    hand.line(outline("M # # Q 10 # # #", 3, y, y + 4, 19, y - 0.6), 1.2, 0x3A2A2A, 0.9);
    hand.soft({-12, 9}, 5, 3.4, 0xF07A6A, 0.45);
    hand.eye({-5.4, 0}, kind.eyes, stance.eyes, 1.12);
    hand.eye({16.4, -1}, kind.eyes, stance.eyes, 1.04, true);
}

void drawSerpent(const Hand& hand, const Serpent& kind, const Stance& stance) {
    const Paint coat = fur(Paint::named(kind.coat)), belly = fur(Paint::named(kind.belly), 0.54f),
                mane = fur(Paint::named(kind.mane));
    // `late` holds the wave back, in radians. It grows towards the tail, so a movement of up to 3
    // units travels along the body and reaches the tip last.
    const auto wave = [&](double late) { return std::sin(stance.way * TURN - late) * 3; };
    // From the tail to the neck, as tube wants it. The coils on the ground have no wave, so the
    // animal does not slide about, and the neck gives way a little with the pitch.
    const std::vector<Point> line = along({{-24 + wave(3), -84},
                                           {-40 + wave(2), -72},
                                           {-30 + wave(1.4), -54},
                                           {-36, -34},
                                           {-22, -14},
                                           {2, -9},
                                           {20, -17},
                                           {16, -33},
                                           {10, -48 + stance.pitch * 0.3}},
                                          9);
    // From 2.4 at the tail to 12.9 at two thirds of the length, and the same from there to the
    // neck. The quarter of a sine lets it swell quickly and then level off.
    const auto thick = [](double way) { return 2.4 + 10.5 * std::sin(std::min(way * 1.5, 1.0) * TURN / 4); };
    if (kind.isDragon) {
        hand.lay(hand.art.path(
                     outline("M # -78 c -4 -14 4 -18 12 -24 c -1 8 2 10 8 10 c -2 8 -8 10 -12 16 Z", -26 + wave(3))),
                 mane, 3);
        // Starts and stops short of the tail tuft and the head: of 73 places it takes 8, 12 and so
        // on to 56. Adding to i instead of subtracting from size() avoids a wrap below zero for a
        // short line, and keeps line[i + 1] in range.
        for (size_t i = 8; i + 14 < line.size(); i += 4) { // along its back
            const Point at = line[i], next = line[i + 1];
            // Turns the spine so that its x runs along the body. Its positive y then points to the
            // outer side of the coil, which is the back.
            const double angle = std::atan2(next.y - at.y, next.x - at.x) * 360 / TURN;
            const double radius = thick(double(i) / double(line.size() - 1));
            hand.turn(at, angle, [&] {
                // The foot of each spine is 2 units inside the body, so no gap shows. The body is
                // laid afterwards and hides it.
                hand.lay(outline("M -5 # C -4 # -7 # -8 # C 0 # 5 # 5 # Z", radius - 2, radius + 4, radius + 6,
                                 radius + 9, radius + 7, radius + 4, radius - 2),
                         mane, 2);
            });
        }
    }
    const Stencil body = tube(hand.art, line, thick);
    hand.lay(body, coat, 9);
    for (size_t i = 6; i + 8 < line.size(); i += 3)
        hand.art.tint(hand.art.pathLine(outline("M # # q 3 4 6 0", line[i].x - 3, line[i].y - 3), 1) * body,
                      coat.tones[3], 0.7);
    // The belly is a second tube, half as thick and moved by 0.75 of its own radius to the inner
    // side of the coil: where the body has a radius of 12.9, that is one of 6.45, moved by about
    // 4.8. Cut with the body, it stays within it.
    hand.art.tint(tube(
                      hand.art, line, [&](double way) { return thick(way) * 0.5; }, -0.75) *
                      body,
                  belly.tones[2], 0.95);
    if (kind.isDragon)
        for (const bool far : {true, false})
            hand.turn({far ? 26.0 : 9.0, -32}, far ? -40 : 24, [&] {
                hand.lay("M -5 -5 C -6 4 -5 9 -4 13 C 0 16 4 15 6 12 C 6 6 6 0 5 -5 Z", coat, 4);
                hand.lay(hand.art.pathLine("M -3 13 L -5 17 M 1 14 L 1 19 M 5 13 L 7 17", 2.6), Paint::named("gold"),
                         1);
            });
    // The head nods around the end of the neck, and its middle is 3, -15 from there.
    hand.turn({10, -48}, stance.nod, [&] {
        hand.art.inside(Matrix::translation(3, -15), [&] { drawSerpentHead(hand, kind, coat, belly, mane, stance); });
    });
}

void drawCarp(const Hand& hand, const Stance& stance) {
    const Paint coat = fur(Paint::of(0xEE5A32)), belly = fur(Paint::of(0xFFF0D4), 0.54f),
                fins = fur(Paint::of(0xF9B648));
    // Swims upward: -24 degrees raise the nose. The origin is not moved back as for the others, so
    // the numbers inside count from the middle of the fish and not from the ground.
    hand.turn({0, -30}, -24 + stance.pitch + stance.sway * 0.5, [&] {
        // The tail fin has a turn of its own at the root of the tail, on top of the sway of the
        // whole body. The body comes after it and covers the joint.
        hand.turn({-30, 2}, stance.sway * 2.2, [&] {
            hand.lay(
                "M 6 -6 C -8 -10 -16 -26 -30 -27 C -25 -16 -25 -8 -19 -1 C -26 6 -27 15 -33 24 C -18 24 -8 12 6 8 Z",
                fins, 5);
            hand.line("M 0 -3 C -10 -8 -14 -16 -23 -21 M 0 2 C -10 6 -16 12 -25 19 M -2 0 H -16", 1.1, fins.tones[1],
                      0.5);
        });
        hand.lay("M -14 -18 C -18 -32 -6 -42 6 -42 C 4 -34 8 -28 14 -22 Z", fins, 4);
        const Stencil body = hand.art.path(
            "M -34 1 C -26 -18 -4 -30 16 -28 C 36 -26 44 -12 44 2 C 42 18 24 26 8 25 C -10 24 -26 14 -34 1 Z");
        hand.lay(body, coat, 10);
        hand.art.tint(hand.art.path("M -34 4 C -10 16 20 12 46 6 L 30 32 H -10 Z").blurred(float(2 * hand.scale)) *
                          body,
                      belly.tones[2], 0.95);
        for (int row = 0; row < 5; ++row)
            for (int i = 0; i < 7; ++i)
                hand.art.tint(
                    hand.art.pathLine(outline("M # # q -4.4 3.4 0 7", -22 + i * 5.6 + row % 2 * 2.8, -22 + row * 6.0),
                                      1.1) *
                        body,
                    fins.tones[3], 0.75);
        hand.turn({2, 14}, 18 + stance.beat,
                  [&] { hand.lay("M -4 -3 C -14 2 -18 10 -17 18 C -8 18 2 12 6 2 Z", fins, 3); });
        hand.art.inside(Matrix::translation(23, -1), [&] {
            hand.lay(hand.art.pathLine("M 2 -25 C 2 -32 5 -35 9 -37 M -8 -26 C -11 -32 -10 -36 -7 -40", 3),
                     Paint::named("gold"), 2); // nearly a dragon
            hand.soft({-10, 9}, 5, 3.4, 0xF04A3A, 0.4);
            hand.line("M 5 11 Q 10 16 15 10", 1.4, 0x5A2014, 0.9);
            // The sway has opposite signs at the two barbels, so they open and close rather than
            // swing side by side.
            hand.line(outline("M 2 13 C -2 20 -4 22 # 27 M 17 11 C 22 16 24 20 # 25", -9 + stance.sway * 0.4,
                              27 - stance.sway * 0.4),
                      1.7, 0xF2C65A);
            hand.eye({-3, 0}, 0x3A8AC0, stance.eyes, 1.12);
            hand.eye({15, -1}, 0x3A8AC0, stance.eyes, 1, true);
        });
    });
}

// The guardian of the north is two: the tortoise, and the snake around it.
void drawTortoise(const Hand& hand, const Stance& stance) {
    const Paint skin = fur(Paint::of(0x7FB08A)), shell = fur(Paint::of(0x2F6A5C)), snake = fur(Paint::of(0x5A4A8C)),
                light = fur(Paint::of(0xF4E8B8), 0.54f);
    const double sway = std::sin(stance.way * TURN) * 2;
    const auto thick = [](double way) { return 1.8 + 4.4 * std::sin(std::min(way * 1.8, 1.0) * TURN / 4); };
    // One piece of the snake, listed from its thin end to its thick one. It is drawn in pieces,
    // because part of it goes behind the shell and part in front, and each piece swells anew from
    // 1.8 to 6.2.
    const auto coil = [&](const std::vector<Point>& points) {
        const std::vector<Point> line = along(points, 9);
        const Stencil body = tube(hand.art, line, thick);
        hand.lay(body, snake, 5);
        for (size_t i = 2; i < line.size(); i += 4)
            hand.art.tint(hand.art.ellipse(line[i], 2, 2) * body, light.tones[2], 0.9);
    };
    coil({{-46, -6}, {-50, -22 + sway}, {-40, -38}, {-20, -60}, {-2, -58}}); // behind the shell
    for (const Point at : {Point{14, -8}, {-20, -8}})
        hand.lay(hand.art.ellipse(at, 8, 9), Paint(skin).with(4, 0.36f), 4);
    const Stencil dome =
        hand.art.path("M -42 -18 C -42 -44 -26 -58 -8 -58 C 12 -58 26 -44 27 -18 C 16 -10 -30 -10 -42 -18 Z");
    hand.lay(dome, shell, 11);
    // The lines of the pattern run past the rim and are cut with the dome.
    hand.art.tint(
        hand.art.pathLine(
            "M -8 -52 L 3 -45 V -33 L -8 -27 L -19 -33 V -45 Z M 3 -45 L 17 -50 M 3 -33 L 16 -26 L 28 -30 M -8 -27 V "
            "-8 M -19 -33 L -32 -26 L -44 -30 M -19 -45 L -32 -50 M 16 -26 V -8 M -32 -26 V -8 M -8 -52 V -60",
            2) *
            dome,
        0xE8C667, 0.95);
    hand.lay(hand.art.pathLine("M -42 -17 C -30 -9 16 -9 27 -17", 6), Paint::named("gold"), 3);
    for (const Point at : {Point{4, -6}, {-30, -6}}) {
        hand.lay(hand.art.ellipse(at, 9, 9.4), skin, 5);
        hand.line(outline("M # 0 v 3 M # 0 v 3", at.x - 2, at.x + 3), 1, skin.tones[0], 0.6);
    }
    coil({{-12, -57}, {-24, -42}, {-18, -22}, {-34 + sway, -20}}); // and over it
    // The raised neck. Its last point has the same sway as the turn of the snake's head below, so
    // the two stay together.
    coil({{-6, -58}, {-16, -68}, {-24 + sway, -78}, {-18 + sway, -88}});
    hand.turn({-15 + sway, -89}, stance.nod * 1.6, [&] {
        hand.lay("M -12 1 C -12 -9 -3 -11 4 -10 C 13 -9 17 -3 16 2 C 14 9 2 10 -4 9 C -9 8 -12 6 -12 1 Z", snake, 5);
        hand.line(outline("M 15 4 L # 6 l 3 -2 m -3 2 l 3 2", 20 + sway), 1.1, 0xE0483C);
        hand.line("M 5 4.4 Q 10 7 14 3", 1, 0x2A1A3A, 0.9);
        hand.eye({-1, -1}, 0xE0B030, stance.eyes, 0.68);
        hand.eye({9.4, -1.6}, 0xE0B030, stance.eyes, 0.62, true);
    });
    hand.turn({20, -26}, stance.nod, [&] { // a wise head with white brows
        hand.lay("M -8 12 C -6 -2 0 -8 10 -8 L 14 10 Z", skin, 5);
        hand.art.inside(Matrix::translation(10, -14), [&] {
            hand.lay("M -19 2 C -20 -12 -10 -19 2 -19 C 16 -19 22 -10 22 1 C 22 12 12 17 2 17 C -10 17 -18 12 -19 2 Z",
                     skin, 9);
            hand.soft({-9, 8}, 4.6, 3, 0xF07A6A, 0.5);
            hand.line("M 3 9 Q 10 14 17 8", 1.3, 0x2A4A34, 0.9);
            hand.spot({9, 4}, 0.8, 1, 0x2A4A34);
            hand.spot({13, 4}, 0.8, 1, 0x2A4A34);
            hand.eye({-3.4, 0}, 0x3A7AA0, stance.eyes, 1);
            hand.eye({15.4, -1}, 0x3A7AA0, stance.eyes, 0.94, true);
            hand.lay("M -10 -9 C -6 -13 0 -12 3 -9 C 0 -8 -8 -7 -14 -3 Z M 12 -10 C 16 -13 20 -11 22 -8 C 24 -5 25 -4 "
                     "26 -1 C 22 -5 17 -8 12 -10 Z",
                     Paint::of(0xF8F6EE), 2);
        });
    });
}

void drawToad(const Hand& hand, const Stance& stance) {
    // Of the stance the toad itself uses nod and eyes; lift and step reach it through place, as
    // they do all animals.
    const Paint skin = fur(Paint::of(0xEDB93C)), belly = fur(Paint::of(0xFFF3C6), 0.54f), gold = Paint::named("gold");
    for (int i = 0; i < 5; ++i)
        hand.lay(hand.art.ellipse({-38.0 + i * 18 + i % 2 * 3, 0}, 9, 4.4), gold, 3);
    hand.lay("M -40 -12 C -46 -26 -36 -36 -24 -34 L -14 -6 C -24 0 -36 -2 -40 -12 Z", skin, 6); // its one hind leg
    const Stencil body = hand.art.path(
        "M -32 -20 C -34 -44 -14 -58 6 -58 C 28 -58 40 -42 38 -22 C 36 -6 20 -2 4 -2 C -14 -2 -30 -6 -32 -20 Z");
    hand.lay(body, skin, 11);
    hand.art.tint(hand.art.ellipse({10, -12}, 24, 17).blurred(float(3 * hand.scale)) * body, belly.tones[2], 0.95);
    for (const Point at : {Point{-20, -38}, {-12, -48}, {-24, -28}, {-14, -34}})
        hand.lay(hand.art.ellipse(at, 3.2, 2.8), Paint::of(0xF6D678), 2);
    // The coin is within the nod, so it stays in the mouth.
    hand.turn({8, -40}, stance.nod, [&] {
        for (const bool far : {true, false})
            hand.lay(hand.art.ellipse({far ? 17.0 : -11.0, -15}, far ? 11 : 12, 12.4), skin, 6);
        hand.eye({-10, -15}, 0xC8502A, stance.eyes, 1.3);
        hand.eye({18, -15.6}, 0xC8502A, stance.eyes, 1.24, true);
        hand.line("M -16 3 C -6 12 16 12 26 2", 1.8, 0x6A3A12, 0.95);
        hand.soft({-16, 0}, 5.6, 3.6, 0xF0705C, 0.55);
        hand.soft({27, -1}, 3.6, 3.4, 0xF0705C, 0.5);
        hand.lay("O 7 9 9.4 9.4", gold, 3); // a coin in its mouth
        hand.art.tint(hand.art.rect({4.4, 6.4, 5.2, 5.2}, 0.5), 0x5A3410, 0.9);
    });
    // The front legs come last, in front of the body and the coin.
    for (const double x : {24.0, -8.0}) {
        hand.lay(outline("M # -18 c 2 8 0 12 -3 15 c 2 5 14 5 17 0 c -1 -6 0 -10 -2 -15 Z", x), skin, 5);
        hand.line(outline("M # -4 v 3.6 m 5 -3.6 v 3.6", x + 2), 1, skin.tones[0], 0.6);
    }
}

// ---- How they move

Stance resting(double way) {
    // All movements are sines over one whole turn, so the last frame leads back to the first. The
    // tail is 0.4 and the head 0.9 radians behind the breath, which keeps the animal from moving
    // like one stiff piece.
    Stance stance;
    const double breath = std::sin(way * TURN);
    stance.way = way;
    stance.lift = breath * 0.7;
    stance.nod = std::sin(way * TURN - 0.9) * 2.2;
    stance.sway = std::sin(way * TURN - 0.4) * 5;
    stance.beat = std::sin(way * TURN) * 9;
    // A blink must be hit by a frame to be seen. With ten frames it is the one at 0.7; with five,
    // at 0.6 and 0.8, there would be none. Check this when the number of frames changes.
    stance.eyes = way > 0.68 && way < 0.78 ? 0.1 : 1;
    return stance;
}

Stance galloping(double way) {
    Stance stance;
    // The hind legs are 2.2 radians behind the front ones.
    const double front = std::sin(way * TURN), back = std::sin(way * TURN - 2.2);
    stance.way = way;
    // Between -9 and -1, so the body is above its resting height throughout.
    stance.lift = -5 - 4 * std::sin(way * TURN + 0.6);
    stance.pitch = 6 * std::sin(way * TURN + 2);
    stance.nod = -3 + 4 * front;
    stance.sway = -8 + 6 * back;
    stance.beat = 20 * std::sin(way * TURN);
    // In each pair the far leg is half a radian ahead of the near one, as -1.7 is to -2.2. The
    // front legs swing between -38 and 50 degrees, the hind ones between -48 and 36.
    stance.legs = {front * 44 + 6, std::sin(way * TURN + 0.5) * 44 + 6, back * 42 - 6,
                   std::sin(way * TURN - 1.7) * 42 - 6};
    return stance;
}

// On its cloud it leans forward and lets itself be carried.
Stance gliding(double way) {
    Stance stance = resting(way);
    stance.pitch = 5 + std::sin(way * TURN) * 1.5;
    stance.lift = -2 + std::sin(way * TURN) * 2;
    stance.sway -= 10;
    stance.beat *= 2;
    // Takes back the blink that resting may have set: with eight frames, the one at 0.75 would
    // have it.
    stance.eyes = 1;
    stance.legs = {14, 18, -16, -12};
    return stance;
}

Stance pouncing(double way) {
    // Starts and ends with the pose that resting has at phase 0, so the animal can go from
    // standing to pouncing and back without a jump.
    const Stance rest = resting(0);
    Stance crouch = rest, leap = rest;
    crouch.lift = 5, crouch.pitch = 6, crouch.step = -8, crouch.nod = 5, crouch.sway = 10, crouch.beat = 30;
    crouch.legs = {26, 20, 14, 20};
    leap.lift = -14, leap.pitch = -16, leap.step = 20, leap.nod = -4, leap.sway = -14, leap.jaw = 1, leap.beat = -24;
    leap.legs = {70, 58, -46, -38};
    // A quarter of a sine: it sinks quickly at first and then slows down into the crouch.
    if (way < 0.34)
        return rest.towards(crouch, std::sin(way / 0.34 * TURN / 4));
    if (way < 0.56) {
        // An exponent below 1 makes the leap burst out: halfway through its time it has done about
        // 0.62 of the way.
        Stance stance = crouch.towards(leap, std::pow((way - 0.34) / 0.22, 0.7));
        // Set by hand, because both poses still have a slash of 0 here and mixing them gives 0.
        // With nine frames it is about 0.47 in frame 4 and 0.98 in frame 5.
        stance.slash = (way - 0.34) / 0.22;
        return stance;
    }
    // From 0.66 on it is 0 at once. Left at 1 it would be mixed down to the 0 of rest, and the
    // strokes would shrink slowly during the way back.
    leap.slash = way < 0.66 ? 1 : 0;
    return way < 0.66 ? leap : leap.towards(rest, (way - 0.66) / 0.34);
}

// Hides from place and beast which kind of animal it is: they get a function that draws in units,
// which carries its own data.
struct Animal {
    std::function<void(const Hand&, const Stance&)> draw;
    // In units from the ground, for framing a portrait. The default suits those on four legs and
    // the serpents; the others state theirs.
    Point face{16, -60}; // its middle
};

Animal animalOf(const Words& words) {
    const std::string name = words.next();
    if (const auto breed = BREEDS.find(name); breed != BREEDS.end())
        return {[animal = FourLegs(breed->second, words)](const Hand& hand, const Stance& stance) {
            animal.draw(hand, stance);
        }};
    if (const auto bird = BIRDS.find(name); bird != BIRDS.end())
        return {
            [animal = Bird(bird->second, words)](const Hand& hand, const Stance& stance) { animal.draw(hand, stance); },
            bird->second.isCrane ? Point{17, -74} : Point{15, -64}};
    if (const auto serpent = SERPENTS.find(name); serpent != SERPENTS.end())
        return {[kind = serpent->second](const Hand& hand, const Stance& stance) { drawSerpent(hand, kind, stance); }};
    // Built at the first call and kept. These have one look each and ignore the words for paints.
    static const std::map<std::string, Animal> OTHERS{
        {"carp", {drawCarp, {17, -38}}}, {"tortoise", {drawTortoise, {22, -44}}}, {"toad", {drawToad, {10, -48}}}};
    if (const auto other = OTHERS.find(name); other != OTHERS.end())
        return other->second;
    // A wrong name ends here with an error, before anything is drawn.
    throw DataError("there is no beast \"" + name + "\"");
}

// With a thin dark outline around all of it.
void place(Artwork& art, const Animal& animal, Point foot, double size, const Stance& stance, const Paint* cloud) {
    // 100 units are the full height, so at size 90 one unit is 0.9 px.
    const double scale = size / 100;
    const auto outlined = [&](const std::function<void(const Hand&)>& work, Rgb ink, double width) {
        // A layer of its own, so that the silhouette holds this part alone and not what the
        // picture already contains. It has the same size and dots as the picture, so the stencil
        // fits when it is used there.
        Artwork layer(art.width(), art.height(), art.dotsPerPx());
        // Puts the ground point 0, 0 of the units at the foot, moved by the step: at size 90 a
        // step of 20 units is 18 px.
        layer.inside({scale, 0, 0, scale, foot.x + stance.step * scale, foot.y}, [&] { work(Hand(layer, scale)); });
        // The spread silhouette is tinted first and the layer drawn over it, which leaves only a
        // rim. Its width is held between 0.5 and 1.6 px: 0.9 units at size 90 give 0.81 px, at
        // size 40 the lower limit applies, at size 300 the upper one.
        art.tint(layer.silhouette().spread(float(std::clamp(scale * width, 0.5, 1.6) * art.dotsPerPx())), ink, 0.9);
        art.draw(layer);
    };
    const auto drawCloud = [&](bool front) {
        outlined([&](const Hand& hand) { hand.cloud(*cloud, stance.way, front); },
                 cloud->tones[0].towards(cloud->tones[1], 0.6f), 0.6);
    };
    // A null pointer means no cloud. The beast is drawn between the two calls, so it stands in the
    // cloud and not before or behind it.
    if (cloud)
        drawCloud(false);
    outlined(
        [&](const Hand& hand) {
            // Lift is applied here for all animals, so their own drawing need not know it. On the
            // cloud they ride 3 units higher.
            hand.art.inside(Matrix::translation(0, stance.lift - (cloud ? 3 : 0)), [&] { animal.draw(hand, stance); });
        },
        0x2A120A, 0.9);
    if (cloud)
        drawCloud(true);
}

} // namespace

// An animal that stands, runs and pounces: beast tiger.
//   size=90 (its height)  coat= belly= mane= (paints)  wings=gold
//   up=0  how far above its place it is
//   cloud=silk  it rides on a cloud, and its place is in its middle rather than between its feet
Animation Beasts::beast(const Words& words) {
    const double size = words.number("size", 90);
    const double up = words.number("up", 0);
    const std::string cloudOf = words.text("cloud");
    const Animal animal = animalOf(words);
    const bool flies = !cloudOf.empty();
    // Has to live as long as `add` is in use, because place gets a pointer to it.
    const Paint cloud = flies ? Paint::named(cloudOf) : Paint();
    Animation animation;
    const auto add = [&](int number, int frames, int time, const std::function<Stance(double)>& stanceAt) {
        AnimationFile::Action action{number, time, {}};
        for (int i = 0; i < frames; ++i) {
            // The phase runs from 0 up to but not including 1, which would show the first frame
            // twice in a loop: ten frames give 0, 0.1 and so on to 0.9.
            const Stance stance = stanceAt(double(i) / frames);
            // Larger than the animal, to leave room for tails, leaps and claws. At size 90 it is
            // 180 by 153 px, with the foot at 85.5, 130.5.
            Artwork art(size * 2, size * 1.7);
            const Point foot{size * 0.95, size * 1.45};
            // The shadow on the ground follows the step but not the lift, so a leap is seen to
            // leave the ground. One that rides has no ground under it.
            if (!flies)
                art.tint(art.ellipse({foot.x + stance.step * size / 100, foot.y + 1}, size * 0.34, size * 0.08)
                             .blurred(float(size / 14)),
                         0, 0.42);
            place(art, animal, foot, size, stance, flies ? &cloud : nullptr);
            if (stance.slash > 0) // three claws
                for (const double claw : {-0.1, 0.0, 0.1}) {
                    // Half the size above the ground and in front of the animal. The strokes grow
                    // with the slash, at size 90 up to 27 px, and come after place, so they lie
                    // over the animal.
                    const double x = foot.x + size * (0.64 + claw), y = foot.y - size * 0.5,
                                 far = size * 0.3 * stance.slash;
                    const Stencil cut =
                        art.path(outline("M # # q # # # # q # # # # Z", x, y, size * 0.1, far * 0.5, -size * 0.04, far,
                                         size * 0.04, -far * 0.5, size * 0.04, -far));
                    art.glow(cut, 5, 0xFFD27A, 0.6);
                    art.tint(cut, 0xFFFFFF, 0.95);
                }
            // This place in the picture is what the animal's position refers to. Lowering it by
            // `up` shows the animal higher. With a cloud it is half the size above the foot: at
            // size 90, 85.5 instead of 130.5.
            action.frames.push_back(frameOf(art, {foot.x, foot.y - (flies ? size / 2 : 0) + up}));
        }
        animation.push_back(action);
    };
    add(0, 10, 120, resting);
    // One that rides has two actions, standing and gliding; it does not pounce.
    if (flies) {
        add(1, 8, 90, gliding);
        const AnimationFrame& first = animation[0].frames[0];
        // Centres the first picture: with x = -80 and a width of 140 this is -10, and x becomes
        // -70, half of the width. It is worked out before the loop, which changes that frame too.
        // All frames move by the same amount, so they keep their places relative to each other.
        const int aside = first.x + first.data->width() / 2;
        for (AnimationFile::Action& action : animation)
            for (AnimationFrame& frame : action.frames)
                frame.x -= aside;
        return animation;
    }
    add(1, 8, 65, galloping);
    add(2, 9, 70, pouncing);
    return animation;
}

// An animal as a picture: creature tiger. All that a beast knows, and:
//   view=head|whole
void Beasts::creature(Artwork& art, const Words& words) {
    const bool isHead = words.text("view", "head") == "head";
    const Animal animal = animalOf(words);
    // The smaller side counts, so the animal fits a picture of any shape. For a head the animal is
    // larger than the picture.
    const double least = std::min(art.width(), art.height()), size = least * (isHead ? 1.5 : 0.86);
    // Works back from the face to the foot, so that the face lands in the middle, a little low. In
    // a picture of 100 by 100 with the face at 16, -60 the size is 150 and the foot is at 26, 144:
    // below the edge, where the rest of the body is cut off.
    const Point foot =
        isHead ? Point{art.width() * 0.5 - size * animal.face.x / 100, art.height() * 0.54 - size * animal.face.y / 100}
               : Point{art.width() * 0.5, art.height() * 0.92};
    // Phase 0 has the eyes open, as the blink comes later in the cycle.
    place(art, animal, foot, size, resting(0), nullptr);
}
