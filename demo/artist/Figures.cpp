/*
 * Turns a description of a person into an animation or a single picture. Small functions map the
 * way through a movement, from 0 to 1, to a pose; figure() samples them at even distances and
 * paints shadow, person and slash into a frame for each sample. Portraits take one standing pose,
 * partly blended into running if asked, and choose size and position so that the edge of the
 * picture crops the body. Movements other than standing and running start from the standing pose
 * and lead back to it, so actions can follow one another without a jump.
 */
#include "demo/artist/Animations.h"
#include "demo/artist/Kinds.h"
#include "demo/artist/Person.h"
#include "runtime/base/Bytes.h"

#include <algorithm>
#include <cmath>

// People that stand, run and fight; and their portraits.

namespace {

// A full circle in radians: way * TURN runs through one cycle, and TURN / 4 takes a sine from 0 to
// its peak.
constexpr double TURN = 6.283185307;

Pose standing(double way, bool armed) {
    Pose pose;
    const double breath = std::sin(way * TURN);
    pose.lift = 0.5 + breath * 0.7;
    pose.nearArm = -8 - breath * 3;
    pose.nearElbow = 28;
    pose.farArm = (armed ? 34 : 12) + breath * 3;
    pose.farElbow = armed ? 58 : 28;
    pose.nod = std::sin(way * TURN - 0.8) * 1.2;
    pose.sway = 1.5 + std::sin(way * TURN - 1.2) * 1.8;
    pose.weapon = 5 - breath * 1.5;
    return pose;
}

Pose running(double way, bool armed) {
    Pose pose;
    const double swing = std::sin(way * TURN), late = std::cos(way * TURN);
    // The absolute value makes two bounces per cycle, one for each stride.
    pose.lift = -1.5 - std::abs(late) * 3.2;
    pose.lean = 11;
    pose.nod = -5;
    pose.nearLeg = swing * 46;
    pose.farLeg = -swing * 46;
    // The knees bend in turn and keep at least 8. At way 0 the near one would get 34 - 46 = -12
    // and is held at 8, while the far one is at 80.
    pose.nearKnee = std::max(8.0, 34 - late * 46);
    pose.farKnee = std::max(8.0, 34 + late * 46);
    pose.nearArm = -swing * 46;
    pose.nearElbow = 64;
    // An armed far arm swings only between 20 and 40, so that the weapon stays steady; a free one
    // swings against the other arm.
    pose.farArm = armed ? 30 + swing * 10 : swing * 46;
    pose.farElbow = armed ? 52 : 64;
    pose.weapon = armed ? 50 + swing * 4 : 0;
    pose.sway = 13 + std::sin(way * 2 * TURN) * 2.5;
    return pose;
}

// Back, a stroke with a step forward, and into the first stance again.
Pose striking(double way) {
    // Both key poses start as copies of rest, so whatever they don't set stays as in the stance.
    const Pose rest = standing(0, true);
    Pose back = rest;
    back.lean = -12, back.lift = 1, back.step = -6, back.farArm = 168, back.farElbow = 30, back.weapon = -52;
    back.nearArm = 40, back.nearElbow = 40, back.nearLeg = -22, back.farLeg = 26, back.farKnee = 26, back.sway = -2;
    Pose hit = rest;
    hit.lean = 20, hit.lift = 4.5, hit.step = 14, hit.farArm = 70, hit.farElbow = 6, hit.weapon = 98;
    hit.nearArm = -62, hit.nearElbow = 20, hit.nearLeg = -46, hit.nearKnee = 8, hit.farLeg = 50, hit.farKnee = 48,
    hit.sway = 14;
    // With the 9 frames of figure(), frames 0 to 3 draw back, 4 strikes, 5 and 6 hold, and 7 and 8
    // return. The sine slows the arm towards the end of the backswing.
    if (way < 0.34)
        return rest.towards(back, std::sin(way / 0.34 * TURN / 4));
    if (way < 0.52) {
        // The power below 1 makes the stroke start fast. In frame 4, at way 0.444, the slash is at
        // 0.58 but the body already at about 0.68.
        Pose pose = back.towards(hit, std::pow((way - 0.34) / 0.18, 0.7));
        pose.slash = (way - 0.34) / 0.18;
        return pose;
    }
    if (way < 0.7) {
        hit.slash = way < 0.6 ? 1 : 0;
        return hit;
    }
    return hit.towards(rest, (way - 0.7) / 0.3);
}

// A bow with the hands before the breast; then what is held is offered.
Pose greeting(double way, bool armed) {
    const Pose rest = standing(0, armed);
    Pose bow = rest;
    bow.lean = 17, bow.nod = 12, bow.lift = -1.5, bow.sway = 4;
    // An armed far arm keeps the angles it has in standing(), so the weapon stays at rest during
    // the bow.
    bow.nearArm = 52, bow.nearElbow = 78, bow.farArm = armed ? 34 : 58, bow.farElbow = armed ? 58 : 74;
    Pose offer = rest;
    offer.lean = 5, offer.lift = 1.5, offer.nod = -4, offer.farArm = 74, offer.farElbow = 22, offer.weapon = 12;
    offer.nearArm = -34, offer.nearElbow = 20, offer.sway = 6;
    if (way < 0.25)
        return rest.towards(bow, std::sin(way / 0.25 * TURN / 4));
    if (way < 0.45)
        return bow;
    if (way < 0.6)
        return bow.towards(offer, (way - 0.45) / 0.15);
    return way < 0.86 ? offer : offer.towards(rest, (way - 0.86) / 0.14);
}

void drawSlash(Artwork& art, Point feet, double size, double way) {
    const Point middle{feet.x + size * 0.1, feet.y - size * 0.44};
    const double reach = size * 0.62;
    art.wash(art.ellipse(middle, reach, reach), [&](float x, float y) {
        const double away = std::hypot(x - middle.x, y - middle.y) / reach;
        const double angle = std::atan2(y - middle.y, x - middle.x); // -pi/2 is up, 0 ahead
        // The stroke begins just behind straight up, at -1.75, and ends below the horizontal
        // ahead, at 0.75. Straight ahead is 1.75 / 2.5 = 0.7, so a slash of 0.58 has not got that
        // far.
        const double gone = (angle + 1.75) / 2.5;                    // along the stroke
        if (gone < 0 || gone > way)
            return Artwork::Tone{0, 0};
        // The band widens and moves outwards along the stroke. The 0.01 keeps the divisor above
        // zero at its very start.
        const double blade = std::clamp(1 - std::abs(away - 0.86 - 0.06 * gone) / (0.13 * gone + 0.01), 0.0, 1.0);
        return Artwork::Tone{Rgb(0xFFE9B0).towards(0xFFFFFF, float(blade)), float(blade * gone * gone * 0.9)};
    });
}

} // namespace

// A person who stands, runs and strikes. All that Person.h names, and:
//   size=120  the height in px
//   greets    in place of striking
//   stays     and never runs
Animation Figures::figure(const Words& words) {
    const double size = words.number("size", 120);
    const Person person(words);
    const bool armed = words.text("weapon", "none") != "none";
    // Space on both sides for weapon and slash. At size 120 the art is 276 by 216 px with the feet
    // at 138,186, the same in all frames, so the figure does not jump between them.
    const double room = size * 1.15;
    Animation animation;
    const auto add = [&](int number, int frames, int time, const std::function<Pose(double)>& poseAt) {
        AnimationFile::Action action{number, time, {}};
        // i / frames stays below 1, so a loop does not show its first pose twice.
        for (int i = 0; i < frames; ++i) {
            const Pose pose = poseAt(double(i) / frames);
            Artwork art(room * 2, size * 1.8);
            const Point feet{room, size * 1.55};
            // A negative lift widens the shadow, a positive one leaves it alone: at -4.7 and size
            // 120 it is about 26.3 px instead of 24. It follows the step but stays on the ground.
            const double wide = size * (0.2 - std::min(0.0, pose.lift) * 0.004);
            art.tint(art.ellipse({feet.x + pose.step * size / 100, feet.y + size * 0.03}, wide, wide * 0.3)
                         .blurred(float(size / 20)),
                     0, 0.42);
            person.draw(art, feet, size, pose);
            if (pose.slash > 0)
                drawSlash(art, feet, size, pose.slash);
            action.frames.push_back(frameOf(art, feet));
        }
        animation.push_back(action);
    };
    // Actions are known by number: 0 stands, 1 runs, 2 strikes or greets. With "stays" number 1 is
    // left out and 2 keeps its number, though not its position.
    add(0, 8, 130, [&](double way) { return standing(way, armed); });
    if (!words.has("stays"))
        add(1, 8, 75, [&](double way) { return running(way, armed); });
    if (words.has("greets"))
        add(2, 16, 90, [&](double way) { return greeting(way, armed); });
    else
        add(2, 9, 75, striking);
    return animation;
}

// A person as a picture: portrait robe hat=scarf weapon=featherfan.
//   view=bust|head|whole  walking step=0.2 (0 to 1)
void Figures::portrait(Artwork& art, const Words& words) {
    const std::string view = words.text("view", "bust");
    const Person person(words);
    Pose pose = standing(0.1, words.text("weapon", "none") != "none");
    pose.sway = 3;
    // Here the step is a place in the running cycle, not one of four pictures. Stopping at 0.6 of
    // the way to the run makes it a walk.
    if (words.has("walking"))
        pose = pose.towards(running(words.number("step", 0.2), false), 0.6);
    const double width = art.width(), height = art.height();
    if (view == "head") {
        // The feet lie far below the picture: on 100 by 100 the size is 205 and the feet are at
        // 189.3, which leaves the head in view.
        const double size = std::min(width, height) * 2.05;
        person.draw(art, {width * 0.47, height * 0.54 + size * 0.66}, size, pose);
    } else if (view == "bust") {
        // The smaller of two limits, so neither a wide nor a tall picture makes the person too
        // large. On 100 by 100 the size is 136 and the feet are about 35 px below the edge.
        const double size = std::min(height * 1.36, width * 1.75);
        person.draw(art, {width * 0.48, height + size * 0.26}, size, pose);
    } else if (view == "whole") {
        const double size = std::min(height * 0.78, width * 0.95);
        person.draw(art, {width * 0.48, height * 0.965}, size, pose);
    } else {
        throw DataError("there is no view \"" + view + "\"");
    }
}
