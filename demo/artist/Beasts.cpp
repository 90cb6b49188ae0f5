#include "demo/artist/Animations.h"
#include "demo/artist/Kinds.h"
#include "demo/artist/Outline.h"
#include "runtime/base/Bytes.h"

#include <algorithm>
#include <cairo.h>
#include <cmath>

// Animals on four legs, from the horse to the unicorn of the legends, with large heads as the people have them.

namespace {

constexpr double TURN = 6.283185307;

struct Breed {
    const char *coat, *belly, *mane; // "" for none
    const char* ears;                // round, pointed, long
    const char* tail;                // cat, bushy, horse, tuft
    const char* marks;               // stripes, spots, scales or ""
    const char* horns;               // ox, deer, one or ""
    double muzzle;                   // how long: 1 for a cat, 2 for a horse
    double neck;                     // how high it carries its head
};

const std::map<std::string, Breed> BREEDS{
    {"tiger", {"#e8892b", "#fff1d6", "", "round", "cat", "stripes", "", 1, 0}},
    {"leopard", {"#e0ac4e", "#fff4da", "", "round", "cat", "spots", "", 1, 0}},
    {"wolf", {"#7d8794", "#dfe4e8", "", "pointed", "bushy", "", "", 1.5, 0}},
    {"fox", {"#d9662a", "#fff3e2", "", "pointed", "bushy", "", "", 1.4, 0}},
    {"lion", {"#d9a04a", "#f7e4b8", "#8a4a1c", "round", "tuft", "", "", 1.1, 0}},
    {"horse", {"#8a4f2a", "#a9683c", "#2c1a12", "pointed", "horse", "", "", 2, 9}},
    {"ox", {"#4f3a30", "#6f5546", "", "long", "tuft", "", "ox", 1.7, -4}},
    {"boar", {"#54423a", "#7a6355", "#2b211d", "pointed", "tuft", "", "tusks", 1.8, -6}},
    {"deer", {"#b97a45", "#f3dfc0", "", "long", "tuft", "spots", "deer", 1.5, 8}},
    {"qilin", {"#2f8a78", "#e9d48a", "#e2623a", "pointed", "bushy", "scales", "one", 1.5, 6}},
};

struct Stance {
    double lift = 0, pitch = 0; // of the body
    double nod = 0, tail = 0;
    std::array<double, 4> legs{}; // near front, far front, near hind, far hind
    std::array<double, 4> knees{};
    double step = 0, jaw = 0, slash = 0;

    Stance towards(const Stance& other, double way) const {
        const auto mix = [way](double from, double to) { return from + (to - from) * way; };
        Stance stance{
            mix(lift, other.lift), mix(pitch, other.pitch), mix(nod, other.nod),    mix(tail, other.tail), {}, {},
            mix(step, other.step), mix(jaw, other.jaw),     mix(slash, other.slash)};
        for (size_t i = 0; i < 4; ++i) {
            stance.legs[i] = mix(legs[i], other.legs[i]);
            stance.knees[i] = mix(knees[i], other.knees[i]);
        }
        return stance;
    }
};

class Beast {
public:
    Beast(const Breed& breed, const Words& words)
        : breed_(breed), coat_(words.paint("coat", breed.coat)), belly_(words.paint("belly", breed.belly)),
          mane_(words.paint("mane", *breed.mane ? breed.mane : "ink")),
          hasMane_(*breed.mane || !words.text("mane").empty()), wings_(words.text("wings")) {
        for (Paint* paint : {&coat_, &mane_}) {
            paint->texture = Paint::GRAIN;
            paint->grain = 0.07f;
            paint->light = 0.36f;
        }
    }

    void draw(Artwork& art, Point foot, double size, const Stance& stance) {
        scale_ = size / 75;
        Artwork layer(art.width(), art.height(), art.dotsPerPx());
        const double angle = stance.pitch * TURN / 360, c = std::cos(angle), s = std::sin(angle);
        layer.inside({scale_, 0, 0, scale_, foot.x + stance.step * scale_, foot.y + stance.lift * scale_}, [&] {
            const Matrix body{c, s, -s, c, 28 * -s, -28 + 28 * c};
            const auto joint = [&](Point at) { return body.apply(at); };
            drawLeg(layer, joint({15, -22}), stance.legs[1], stance.knees[1], true, false);
            drawLeg(layer, joint({-10, -22}), stance.legs[3], stance.knees[3], true, true);
            layer.inside(body, [&] {
                if (!wings_.empty())
                    drawWing(layer, stance, true);
                drawTail(layer, stance);
                lay(layer,
                    "M -22 -34 C -23 -44 -8 -45 2 -42 C 10 -45 22 -44 23 -32 C 23 -20 12 -17 0 -18 C -12 -16 -22 -20 "
                    "-22 -34 Z",
                    coat_, 7);
                layer.tint(
                    layer.path("M -14 -20 C -4 -17 10 -17 18 -23 C 12 -26 -6 -25 -14 -20 Z").blurred(float(3 * scale_)),
                    belly_.tones[2], 0.9);
                drawMarks(layer);
            });
            drawLeg(layer, joint({10, -22}), stance.legs[0], stance.knees[0], false, false);
            drawLeg(layer, joint({-15, -23}), stance.legs[2], stance.knees[2], false, true);
            layer.inside(body, [&] {
                if (!wings_.empty())
                    drawWing(layer, stance, false);
                drawHead(layer, stance);
            });
        });
        art.tint(layer.silhouette().spread(float(std::clamp(scale_ * 0.6, 0.6, 1.4) * art.dotsPerPx())), 0x1C0D08,
                 0.95);
        art.draw(layer);
    }

private:
    void lay(Artwork& art, const std::string& outline, const Paint& paint, double relief) {
        lay(art, art.path(outline), paint, relief);
    }
    void lay(Artwork& art, const Stencil& shape, const Paint& paint, double relief) {
        art.shadow(shape, 0.7 * scale_, 1.8 * scale_, 0.45, 0x1A0C08);
        art.paint(shape, paint.with(float(relief * scale_), paint.tone));
    }

    void drawLeg(Artwork& art, Point hip, double upper, double knee, bool far, bool hind) {
        Paint coat = coat_;
        coat.tone -= far ? 0.14f : 0.02f;
        const auto along = [](Point from, double degrees, double length) {
            return Point{from.x + std::sin(degrees * TURN / 360) * length,
                         from.y + std::cos(degrees * TURN / 360) * length};
        };
        const Point middle = along(hip, upper + (hind ? 8 : 0), 11),
                    foot = along(middle, upper - knee - (hind ? 6 : 0), 10);
        const auto limb = [&](Point from, Point to, double width) {
            return art.line(
                [&](cairo_t* context) {
                    cairo_move_to(context, from.x, from.y);
                    cairo_line_to(context, to.x, to.y);
                },
                width);
        };
        lay(art, limb(hip, middle, hind ? 11 : 9.4), coat, 4);
        lay(art, limb(middle, foot, 7), coat, 3);
        const bool hoof = breed_.muzzle > 1.55;
        lay(art, art.ellipse({foot.x + 1.4, foot.y + 0.6}, hoof ? 4 : 5, 3.2), hoof ? Paint::named("ink") : belly_, 2);
    }

    void drawTail(Artwork& art, const Stance& stance) {
        const std::string kind = breed_.tail;
        const double end = -31 - stance.tail, up = -40 - stance.tail * 0.6;
        if (kind == "bushy" || kind == "horse") {
            const Paint& hair = hasMane_ ? mane_ : coat_;
            const bool hangs = kind == "horse";
            lay(art,
                outline("M -19 -38 C -30 -46 # # # # C -34 # -28 -26 -19 -31 Z", end - 3, hangs ? -40 : -54, end - 7,
                        hangs ? -14 : -40, hangs ? -18 : -30),
                hair, 5);
            if (!hasMane_)
                lay(art, outline("O # -44 3.6 4.6", -35.5 - stance.tail * 0.9), belly_, 2);
            return;
        }
        lay(art, art.pathLine(outline("M -20 -36 C -30 -36 # -44 # #", end - 3, end, up), 4.6), coat_, 2);
        if (kind == "tuft")
            lay(art, outline("O # # 4.6 5", end, up), hasMane_ ? mane_ : Paint::named("ink"), 2.4);
    }

    void drawMarks(Artwork& art) {
        const std::string marks = breed_.marks;
        if (marks == "stripes")
            art.tint(
                art.pathLine(
                    "M -16 -42 Q -13 -36 -16 -31 M -8 -43 Q -5 -36 -8 -30 M 0 -42 Q 3 -36 0 -31 M 8 -43 Q 11 -37 9 -32",
                    2.6),
                0x2A140C, 0.9);
        else if (marks == "spots")
            for (const Point at :
                 {Point{-15, -37}, {-9, -32}, {-5, -39}, {2, -35}, {8, -39}, {-14, -28}, {12, -33}, {-1, -29}})
                art.tint(art.ellipse(at, 1.9, 1.6),
                         breed_.belly[1] == 'f' && std::string(breed_.horns).empty() ? Rgb(0x3A2012) : belly_.tones[3],
                         0.85);
        else if (marks == "scales")
            for (int row = 0; row < 3; ++row)
                for (int i = 0; i < 8; ++i) {
                    const double x = -17 + i * 4.6 + (row % 2) * 2.3, y = -38 + row * 4.4;
                    art.tint(art.pathLine(outline("M # # q 2.3 3.6 4.6 0", x, y), 0.9), belly_.tones[2], 0.85);
                }
    }

    void drawWing(Artwork& art, const Stance& stance, bool far) {
        Paint feathers = Paint::named(wings_);
        feathers.tone -= far ? 0.14f : 0;
        const double beat = stance.tail * 3 - (far ? 8 : 0), angle = beat * TURN / 360, c = std::cos(angle),
                     s = std::sin(angle);
        art.inside({c, s, -s, c, far ? 9.0 : 2.0, -38}, [&] {
            for (int i = 4; i >= 0; --i)
                lay(art,
                    outline("M 0 0 C # # # # # # C # # -14 -2 0 4 Z", -10 - i * 3, -16 - i * 5, -26 - i * 2,
                            -22 - i * 6, -36 + i * 2, -16 - i * 8, -28, -8 - i * 5),
                    feathers, 2);
        });
    }

    void drawHead(Artwork& art, const Stance& stance) {
        const double angle = stance.nod * TURN / 360, c = std::cos(angle), s = std::sin(angle), high = breed_.neck;
        lay(art,
            outline("M 8 -40 Q # # 18 # L 32 # Q 24 -34 22 -26 Z", 10 + high * 0.3, -50 - high, -56 - high, -44 - high),
            coat_, 5);
        art.inside(Matrix{c, s, -s, c, 24, -49 - high}, [&] {
            const std::string ears = breed_.ears;
            const Paint dark = Paint::of(coat_.tones[1]);
            if (hasMane_ && breed_.muzzle < 1.3) { // a collar of locks
                const Stencil locks = art.shape([&](cairo_t* context) {
                    for (int i = 0; i < 72; ++i) {
                        const double at = i * TURN / 72, far = 19.5 + 2.6 * std::abs(std::sin(i * TURN / 72 * 6));
                        cairo_line_to(context, -3 + std::cos(at) * far, 1 + std::sin(at) * far);
                    }
                });
                lay(art, locks, mane_, 5);
            } else if (hasMane_) {
                lay(art, "M 4 -16 C -8 -20 -20 -8 -19 6 C -19 14 -22 22 -24 26 C -14 26 -6 16 -6 4 C -5 -4 0 -8 6 -9 Z",
                    mane_, 4);
            }
            for (const double shift : {8.0, -7.0}) {
                Paint ear = coat_;
                ear.tone -= shift > 0 ? 0.1f : 0;
                art.inside(Matrix::translation(shift, 0), [&] {
                    if (ears == "round") {
                        lay(art, "O 0 -12.6 5 5", ear, 3);
                        lay(art, "O 0.4 -12 2.6 2.8", belly_, 1);
                    } else if (ears == "pointed") {
                        lay(art, "M -5.4 -9 L -2 -22 L 5 -10 Z", ear, 2.4);
                        lay(art, "M -2.6 -11 L -1 -18 L 2.6 -11 Z", dark, 1);
                    } else {
                        lay(art,
                            shift > 0 ? "M 0 -8 C 6 -14 12 -13 15 -9 C 10 -5 5 -4 1 -5 Z"
                                      : "M 1 -8 C -5 -14 -12 -13 -15 -8 C -10 -5 -5 -4 0 -5 Z",
                            ear, 2.4);
                    }
                });
            }
            const double out = 6 + breed_.muzzle * 6.5;
            lay(art, "M -14 -1 C -14 -15 10 -17 14 -5 C 17 8 8 14 0 14 C -9 14 -14 8 -14 -1 Z", coat_, 7);
            const double tip = out + 3;
            if (stance.jaw > 0.05)
                lay(art, outline("M 2 9 L # # Q 4 # -2 12 Z", out, 9 + stance.jaw * 7, 16 + stance.jaw * 5),
                    Paint::of(0x8E1E1A), 1);
            lay(art, outline("M 3 0 C 8 -4 # -3 # 4 C # 11 4 13 0 9 C -1 5 0 2 3 0 Z", tip, tip, tip),
                breed_.muzzle > 1.9 ? coat_ : belly_, 4);
            art.tint(art.ellipse({out + 1.4, 1.2}, 2.5, 2), 0x24110B);
            art.tint(art.pathLine(outline("M # 7.6 Q # 10.4 4 8.4", out, out * 0.6), 0.9), 0x3A1C10, 0.9);
            art.tint(art.ellipse({2.6, -3.4}, 2.7, 3.4), 0x1C0E0A);
            art.tint(art.ellipse({3.5, -4.8}, 1, 1.3), 0xFFFFFF);
            art.tint(art.pathLine("M -1.6 -8 L 5.6 -7", 1.4), coat_.tones[0], 0.9);
            if (std::string(breed_.marks) == "stripes")
                art.tint(art.pathLine("M -1 -14 V -10 M 3 -14 V -10.6 M -13 1 L -8 2 M -13 5 L -8 5.4", 1.8), 0x2A140C,
                         0.9);
            const std::string horns = breed_.horns;
            const Paint bone = Paint::named("parchment");
            if (horns == "ox")
                lay(art, art.pathLine("M -6 -12 C -12 -18 -12 -24 -6 -28 M 7 -12 C 14 -16 16 -22 12 -28", 3.8), bone,
                    2);
            else if (horns == "deer")
                lay(art,
                    art.pathLine("M -4 -13 C -10 -22 -12 -28 -8 -36 M -9 -24 L -16 -29 M 5 -13 C 9 -22 12 -28 9 -36 M "
                                 "9 -24 L 17 -29",
                                 2.2),
                    bone, 1);
            else if (horns == "one")
                lay(art, "M 1 -12 C 2 -22 8 -28 16 -31 C 13 -24 10 -18 7 -11 Z", Paint::named("gold"), 2);
            else if (horns == "tusks")
                lay(art, outline("M # 8 Q # 6 # -2 Q # 4 # 5 Z", out - 4, out + 4, out + 3, out - 1, out - 6), bone,
                    1.4);
        });
    }

    const Breed& breed_;
    Paint coat_, belly_, mane_;
    bool hasMane_;
    std::string wings_;
    double scale_ = 1;
};

Stance resting(double way) {
    Stance stance;
    const double breath = std::sin(way * TURN);
    stance.lift = breath * 0.5;
    stance.nod = std::sin(way * TURN - 0.7) * 3;
    stance.tail = std::sin(way * TURN) * 3.5;
    stance.legs = {3, -3, -4, 3};
    stance.knees = {4, 2, 3, 3};
    return stance;
}

Stance galloping(double way) {
    Stance stance;
    const double front = std::sin(way * TURN), back = std::sin(way * TURN - 2.2);
    stance.lift = -4 - 4 * std::sin(way * TURN + 0.6);
    stance.pitch = 7 * std::sin(way * TURN + 2);
    stance.nod = -5 + 6 * front;
    stance.tail = 4 + 3 * back;
    stance.legs = {front * 50 + 8, std::sin(way * TURN + 0.5) * 50 + 8, back * 48 - 6,
                   std::sin(way * TURN - 1.7) * 48 - 6};
    for (size_t i = 0; i < 4; ++i)
        stance.knees[i] = std::max(4.0, 26 - stance.legs[i] * 0.7);
    return stance;
}

Stance pouncing(double way) {
    const Stance rest = resting(0);
    Stance crouch = rest, leap = rest;
    crouch.lift = 5, crouch.pitch = -6, crouch.step = -8, crouch.nod = 8, crouch.tail = 8;
    crouch.legs = {30, 24, 26, 34}, crouch.knees = {62, 56, 50, 58};
    leap.lift = -13, leap.pitch = -16, leap.step = 20, leap.nod = -8, leap.tail = -4, leap.jaw = 1;
    leap.legs = {74, 62, -48, -40}, leap.knees = {6, 10, 10, 12};
    if (way < 0.34)
        return rest.towards(crouch, std::sin(way / 0.34 * TURN / 4));
    if (way < 0.56) {
        Stance stance = crouch.towards(leap, std::pow((way - 0.34) / 0.22, 0.7));
        stance.slash = (way - 0.34) / 0.22;
        return stance;
    }
    leap.slash = way < 0.66 ? 1 : 0;
    return way < 0.66 ? leap : leap.towards(rest, (way - 0.66) / 0.34);
}

} // namespace

// An animal that stands, runs and pounces: beast tiger.
//   tiger leopard wolf fox lion horse ox boar deer qilin
//   size=90 (its height)  coat= belly= mane= (paints)  wings=gold
Animation Beasts::beast(const Words& words) {
    const double size = words.number("size", 90);
    const std::string name = words.next();
    const auto breed = BREEDS.find(name);
    if (breed == BREEDS.end())
        throw DataError("there is no beast \"" + name + "\"");
    Beast beast(breed->second, words);
    Animation animation;
    const auto add = [&](int number, int frames, int time, const std::function<Stance(double)>& stanceAt) {
        AnimationFile::Action action{number, time, {}};
        for (int i = 0; i < frames; ++i) {
            const Stance stance = stanceAt(double(i) / frames);
            Artwork art(size * 2.5, size * 2);
            const Point foot{size * 1.15, size * 1.8};
            art.tint(art.ellipse({foot.x + stance.step * size / 75, foot.y + 1}, size * 0.42, size * 0.1)
                         .blurred(float(size / 14)),
                     0, 0.42);
            beast.draw(art, foot, size, stance);
            if (stance.slash > 0) // three claws
                for (const double claw : {-0.1, 0.0, 0.1}) {
                    const double x = foot.x + size * (0.78 + claw), y = foot.y - size * 0.62,
                                 far = size * 0.36 * stance.slash;
                    const Stencil cut =
                        art.path(outline("M # # q # # # # q # # # # Z", x, y, size * 0.12, far * 0.5, -size * 0.05, far,
                                         size * 0.05, -far * 0.5, size * 0.05, -far));
                    art.glow(cut, 5, 0xFFD27A, 0.6);
                    art.tint(cut, 0xFFFFFF, 0.95);
                }
            action.frames.push_back(frameOf(art, foot));
        }
        animation.push_back(action);
    };
    add(0, 8, 130, resting);
    add(1, 8, 65, galloping);
    add(2, 9, 70, pouncing);
    return animation;
}

// An animal as a picture: creature tiger. All that a beast knows, and:
//   view=head|whole
void Beasts::creature(Artwork& art, const Words& words) {
    const std::string view = words.text("view", "head"), name = words.next();
    const auto breed = BREEDS.find(name);
    if (breed == BREEDS.end())
        throw DataError("there is no beast \"" + name + "\"");
    Beast beast(breed->second, words);
    const double least = std::min(art.width(), art.height());
    if (view == "whole")
        return beast.draw(art, {art.width() * 0.46, art.height() * 0.9}, least * 0.8, resting(0));
    const double size = least * 1.7;
    beast.draw(art, {art.width() * 0.5 - size * 0.34, art.height() * 0.56 + size * (49 + breed->second.neck) / 75},
               size, resting(0));
}
