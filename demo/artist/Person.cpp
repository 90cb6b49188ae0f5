/*
 * Draws a figure turned to the right, from words read once and a pose given for each drawing. The
 * constructor settles the choices and paints. draw() derives the joints from the pose's angles and
 * builds the figure from back to front on a layer of its own, then outlines it. Parts are written
 * in hundredths of the size, with the feet at the origin and y growing downwards, and nested
 * transforms carry them to the page. draw() has to set scale_ first, because lay(), drawHead() and
 * drawWeapon() use it.
 */
#include "demo/artist/Person.h"

#include "demo/artist/Kinds.h"
#include "demo/artist/Outline.h"
#include "runtime/base/Bytes.h"

#include <algorithm>
#include <cairo.h>
#include <cmath>

namespace {

constexpr double DEGREE = 0.017453292519943;

// Angles count in degrees from straight down and grow towards the right. From (0, 0) with a length
// of 12, 0 leads to (0, 12), 30 to (6, 10.4) and 90 to (12, 0).
Point along(Point from, double angle, double length) {
    return {from.x + std::sin(angle * DEGREE) * length, from.y + std::cos(angle * DEGREE) * length};
}

// The last two numbers are chosen so that the point about stays where it is. Positive degrees turn
// clockwise on the page, opposite to along(), so callers that follow a limb pass its angle with a
// minus.
Matrix turned(double degrees, Point about) {
    const double c = std::cos(degrees * DEGREE), s = std::sin(degrees * DEGREE);
    return {c, s, -s, c, about.x - c * about.x + s * about.y, about.y - s * about.x - c * about.y};
}

// A tapered limb with round ends.
Stencil limb(const Artwork& art, Point from, Point to, double first, double last) {
    return art.shape([&](cairo_t* context) {
        const double angle = std::atan2(to.y - from.y, to.x - from.x), quarter = 90 * DEGREE;
        // Without this, cairo would join the first arc to a point left from an earlier path.
        cairo_new_sub_path(context);
        // Half a circle around the outer side of the first end. It stops at angle + 270, the side
        // where the next arc starts at angle - 90, so cairo's joining line makes one edge of the
        // limb and the closing line the other.
        cairo_arc(context, from.x, from.y, first, angle + quarter, angle + 3 * quarter);
        cairo_arc(context, to.x, to.y, last, angle - quarter, angle + quarter);
        cairo_close_path(context);
    });
}

} // namespace

// Mixes in a straight line: 10 and 30 with a way of 0.25 give 15. The way is not clamped, so above
// 1 it overshoots. The results go by position and are all doubles, so two swapped entries would
// compile and move the wrong joint.
Pose Pose::towards(const Pose& other, double way) const {
    const auto mix = [way](double from, double to) { return from + (to - from) * way; };
    return {mix(lift, other.lift),         mix(step, other.step),         mix(lean, other.lean),
            mix(nod, other.nod),           mix(nearArm, other.nearArm),   mix(nearElbow, other.nearElbow),
            mix(farArm, other.farArm),     mix(farElbow, other.farElbow), mix(nearLeg, other.nearLeg),
            mix(nearKnee, other.nearKnee), mix(farLeg, other.farLeg),     mix(farKnee, other.farKnee),
            mix(weapon, other.weapon),     mix(sway, other.sway),         mix(slash, other.slash)};
}

Person::Person(const Words& words) {
    // If several of these words are given, the last in the loop's order counts: robe and dress
    // together make a dress. The body is settled first because the defaults for hat, blush and
    // cape depend on it.
    body_ = "armour";
    for (const char* body : {"armour", "robe", "dress", "plain"})
        if (words.has(body))
            body_ = body;
    hat_ = words.text("hat", body_ == "armour" ? "helmet" : body_ == "dress" ? "buns" : "topknot");
    beard_ = words.text("beard", "none");
    brow_ = words.text("brow", "calm");
    eyes_ = words.text("eyes", "open");
    mouth_ = words.text("mouth", "smile");
    blush_ = body_ == "dress" || words.has("blush");
    weapon_ = words.text("weapon", "none");
    // This word wins over a weapon named beside it, wherever it stands.
    if (words.has("unarmed"))
        weapon_ = "none";
    cloth_ = words.paint("cloth", "redsilk");
    metal_ = words.paint("metal", "steel");
    trim_ = words.paint("trim", "gold");
    skin_ = words.paint("skin", "skin");
    hair_ = words.paint("hair", "#3a241b");
    const std::string cape = words.text("cape", body_ == "armour" ? "redsilk" : "none");
    hasCape_ = cape != "none";
    // The table has no paint "none" and named() would throw, so a figure without a cape holds a
    // paint that drawCape() leaves unused.
    cape_ = Paint::named(hasCape_ ? cape : "redsilk");
}

// The relief is given in the figure's units and replaces the paint's own, while the tone is kept:
// at size 150 scale_ is 1.5, and a relief of 4 becomes 6 px. The shadow goes first so that the
// shape covers it.
void Person::lay(Artwork& art, const Stencil& shape, const Paint& paint, double relief) const {
    art.shadow(shape, 0.7 * scale_, 1.8 * scale_, 0.5, 0x1A0C08);
    art.paint(shape, paint.with(float(relief * scale_), paint.tone));
}

void Person::lay(Artwork& art, const std::string& outline, const Paint& paint, double relief) const {
    lay(art, art.path(outline), paint, relief);
}

// A knee bends backwards, so it is taken off the thigh's angle. A thigh of 30 and a knee of 60
// give a shin of -30, which puts the foot right below the hip, 20.8 lower. drawLeg() repeats this
// sum, and both must change together or a gown's hem would miss the feet.
Point Person::footOf(Point hip, double thigh, double knee) const {
    return along(along(hip, thigh, 12), thigh - knee, 12);
}

void Person::drawLeg(Artwork& art, Point hip, double thigh, double knee, bool far) const {
    const Point middle = along(hip, thigh, 12), foot = along(middle, thigh - knee, 12);
    Paint trousers = body_ == "plain" ? Paint::named("leather") : cloth_, boots = Paint::named("leather");
    boots.tone -= 0.14f;
    // The far leg is darker, which sets it back: leather's tone of 0.47 becomes 0.33 on the near
    // boot and 0.21 on the far one.
    if (far)
        for (Paint* paint : {&trousers, &boots})
            paint->tone -= 0.12f;
    trousers.tone -= 0.1f;
    lay(art, limb(art, hip, middle, 5, 4.4), trousers);
    lay(art, limb(art, middle, foot, 4.6, 3.8), boots);
    // The foot follows the shin by seven tenths, within limits: a shin of -90 would give -63 and
    // stops at -60, one of 50 would give 35 and stops at 30.
    const double tilt = std::clamp((thigh - knee) * 0.7, -60.0, 30.0);
    // The boot is drawn level, toe to the right, and turned about the foot, which keeps it joined
    // to the shin.
    art.inside(turned(-tilt, foot), [&] {
        lay(art,
            outline("M # # C # # # # # # C # # # # # # Z", foot.x - 4, foot.y - 2, foot.x - 4.6, foot.y + 4, foot.x + 2,
                    foot.y + 3.6, foot.x + 8.5, foot.y + 3.6, foot.x + 9, foot.y - 0.5, foot.x + 4, foot.y - 1.5,
                    foot.x + 3.6, foot.y - 3),
            boots, 2.4);
    });
}

// The elbow is added where the knee is subtracted, since it bends forwards: an arm hanging down
// with an elbow of 90 has its hand 9 to the right of the shoulder and 9.5 below it.
Point Person::drawArm(Artwork& art, Point shoulder, double upper, double elbow, bool far) const {
    const Point middle = along(shoulder, upper, 9.5), hand = along(middle, upper + elbow, 9);
    Paint sleeve = cloth_;
    if (far)
        sleeve.tone -= 0.12f;
    const bool wide = body_ == "robe" || body_ == "dress";
    lay(art, limb(art, shoulder, middle, 4.6, 4.2), sleeve);
    const Point wrist = along(middle, upper + elbow, 7.4);
    if (wide) {
        lay(art, limb(art, middle, wrist, 4.2, 6), sleeve, 4);
        lay(art, limb(art, along(middle, upper + elbow, 7), wrist, 5.6, 5.6), trim_, 1.2);
    } else {
        lay(art, limb(art, middle, wrist, 4, 3.3), body_ == "armour" ? metal_ : Paint::named("leather"));
    }
    // The hand has to come after the sleeve. A wide sleeve ends 13.4 from the elbow (7.4 + 6) and
    // the hand at 12.5 (9 + 3.5), so it would vanish underneath.
    lay(art, art.ellipse(hand, 3.5, 3.5), skin_, 3);
    if (body_ == "armour") { // a shoulder piece of three plates
        Paint plate = metal_;
        if (far)
            plate.tone -= 0.1f;
        // The plate tips by six tenths of the arm's angle: 30 for an arm raised by 50.
        art.inside(turned(-upper * 0.6, shoulder), [&] {
            const double x = shoulder.x, y = shoulder.y;
            lay(art,
                outline("M # # C # # # # # # Q # # # # Z", x - 6.5, y + 5, x - 7.5, y - 6, x + 7, y - 6.5, x + 6.5,
                        y + 4.5, x, y + 8, x - 6.5, y + 5),
                plate, 3);
            art.tint(art.pathLine(outline("M # # Q # # # #", x - 6.3, y + 3.4, x, y + 6.4, x + 6.3, y + 3), 1.3),
                     trim_.tones[2]);
        });
    }
    return hand;
}

void Person::drawCape(Artwork& art, const Pose& pose) const {
    if (!hasCape_)
        return;
    Paint paint = cape_;
    paint.tone -= 0.08f;
    const double sway = pose.sway;
    // The shoulder line is fixed and the sway carries the lower back furthest. With a sway of 10
    // the rear corner goes from (-19, -6) to (-32, -9.5), out behind and a little up.
    lay(art,
        outline("M -8 -50 C # -36 # -20 # # Q # # # -7 Q 4 -4 # -9 L 9 -50 Z", -14 - sway * 0.6, -17 - sway,
                -19 - sway * 1.3, -6 - sway * 0.35, -10 - sway, -2 - sway * 0.2, -4 - sway * 0.6, 9 - sway * 0.3),
        paint, 6);
    for (const double fold : {-11.0, -4.0, 3.0}) // folds
        art.tint(art.pathLine(outline("M # -44 Q # -26 # -10", fold * 0.5, fold - sway * 0.5, fold - sway * 0.8), 1),
                 paint.tones[0], 0.35);
}

void Person::drawTorso(Artwork& art, const Pose& pose, Point nearFoot, Point farFoot) const {
    const double sway = pose.sway * 0.5;
    // Just the x of the feet counts. The limits keep a gown from closing up: feet at -3.6 and 4
    // still give -5 and 6, while a stride to -14 and 15 widens the hem to match.
    const double left = std::min({nearFoot.x, farFoot.x, -5.0}), right = std::max({nearFoot.x, farFoot.x, 6.0});
    if (body_ == "robe" || body_ == "dress") {
        const bool slim = body_ == "dress";
        const double hem = slim ? -1.0 : -4.0, wide = slim ? 6.5 : 4.5;
        Paint gown = cloth_;
        lay(art,
            outline("M -7 -30 C -9 -20 # -12 # # Q # # # # C # -12 9 -20 8 -30 Z", left - wide - sway,
                    left - wide - sway, hem, (left + right) / 2 - sway, hem + 3.4, right + wide - sway * 0.4, hem,
                    right + wide),
            gown, 7);
        art.tint(art.pathLine(outline("M # # Q # # # #", left - wide - sway, hem - 0.8, (left + right) / 2 - sway,
                                      hem + 2.6, right + wide - sway * 0.4, hem - 0.8),
                              2),
                 trim_.tones[2], 0.95);
        for (const double fold : {-4.0, 1.0, 6.0})
            art.tint(art.pathLine(outline("M # -26 Q # -14 # #", fold * 0.7, fold, fold * 1.5 - sway, hem - 2), 1),
                     gown.tones[0], 0.35);
        lay(art,
            slim ? "M -8 -50 Q 1 -54 9 -50 L 9 -42 Q 6 -36 7.5 -29 H -6.5 Q -5 -36 -8 -42 Z"
                 : "M -9 -50 Q 1 -54 10 -50 L 9.5 -28 H -8.5 Z",
            cloth_, 5);
        // The crossed collar and the sash.
        art.tint(art.pathLine("M -3.5 -52 L 5 -40 M 7 -52 L 0 -42", 3), trim_.tones[3]);
        art.tint(art.pathLine("M -2.6 -52 L 5.4 -40", 1.2), 0xFFFFFF, 0.8);
        lay(art, "R -8.6 -34 18.4 5.4 1.6", trim_, 2);
        lay(art, outline("M 1 -30 H 5 L # -13 L # -15 L # -12.5 Z", 5.4 - sway, 3 - sway, 0.8 - sway), trim_, 1.5);
        // A gown is complete here. The skirt, chest and belt below are for armour and plain
        // clothes.
        return;
    }
    // A skirt of plates over the legs, then the chest.
    Paint skirt = body_ == "armour" ? cloth_ : Paint::named("leather");
    lay(art,
        outline("M -8 -32 L # -17 Q # -14.5 # -17 Q 5 -14.5 # -17.5 L 9 -32 Z", -11.5 - sway, -5 - sway,
                -1 - sway * 0.7, 12 - sway * 0.4),
        skirt, 4);
    if (body_ == "armour") {
        // Lower lines are longer, to keep up with the skirt's flare: without sway the left end is
        // at -10.2 for y = -28 and at -11.8 for y = -20.
        for (const double y : {-28.0, -24.0, -20.0})
            art.tint(art.pathLine(outline("M # # Q 0 # # #", -9.4 - (y + 32) * 0.2 - sway * 0.4, y, y + 2.4,
                                          9.6 + (y + 32) * 0.2, y),
                                  1.1),
                     metal_.tones[3], 0.75);
        art.tint(art.pathLine(outline("M # -18 Q # -15.4 # -18 Q 5 -15.4 # -18.4", -11.2 - sway, -5 - sway,
                                      -1 - sway * 0.7, 11.8 - sway * 0.4),
                              1.6),
                 trim_.tones[2]);
        lay(art, "M -9.5 -50 Q 1 -55 10.5 -50 L 10 -31 H -9 Z", metal_, 5);
        art.tint(art.pathLine("M -8.4 -49 Q 1 -44 9.6 -49", 1.6), trim_.tones[2]);
        lay(art, "O 2.4 -41 5 5", trim_, 2.4);
        lay(art, "O 2.4 -41 2.8 2.8", Paint::named("ruby"), 2);
    } else {
        lay(art, "M -9 -50 Q 1 -54 10 -50 L 9.5 -31 H -8.5 Z", cloth_, 5);
        art.tint(art.pathLine("M -2.5 -52 L 4.6 -38 M 7 -52 L 1 -42", 2.2), trim_.tones[2]);
    }
    // The belt reaches from -33.5 to -28.9 and hides the join of the skirt, which starts at -32,
    // and the chest, which ends at -31. So it comes after both, and the buckle after it.
    lay(art, "R -9.6 -33.5 19.8 4.6 1.6", Paint::named("leather"), 2);
    lay(art, "R 0 -34 5.4 5.6 1.2", trim_, 1.6);
}

// Coordinates count from the middle of the head. Within a hat the order matters, since later
// pieces cover the roots and edges of earlier ones. "none" draws nothing, and a name not listed
// here goes on to drawLadysHat().
void Person::drawHat(Artwork& art) const {
    const Paint red = Paint::named("redsilk");
    if (hat_ == "helmet") {
        lay(art, "M -1 -18 C -8 -30 -22 -28 -25 -16 C -20 -20 -16 -19 -13 -13 Z", red, 3); // the plume
        lay(art, "M -18 2 C -20 -22 16 -26 17 -4 Q 0 -9 -18 2 Z", metal_, 6);
        lay(art, "M -19 3.4 Q 0 -9 18.6 -3.6 L 18 -0.2 Q 0 -5.4 -18.6 7 Z", trim_, 1.8);
        lay(art, "M -18.6 5 C -19 12 -17 16 -12 18 L -9 9 L -10 1.6 Z", metal_, 3);
        lay(art, "M 4 -20.5 L 8.6 -8 L 3.4 -6.6 L 0 -19 Z", trim_, 1.8);
        lay(art, "O 2 -21.4 3 3", trim_, 2);
    } else if (hat_ == "crown") {
        lay(art, "O -2 -18.5 6 5", hair_, 3);
        lay(art, "M -8 -17 L -7 -26 L 4 -27 L 6 -18.4 Z", trim_, 2);
        lay(art, "O -1 -22 2 2.2", Paint::named("jade"), 1.4);
        lay(art, "M -15 -22.4 L 13 -25 L 13 -23.4 L -15 -20.6 Z", trim_, 0.8);
    } else if (hat_ == "scarf") {
        lay(art, "M -17 -4 C -19 -18 -16 -28 -4 -29 C 8 -30 16 -24 16.6 -8 Q 0 -13 -17 -4 Z", cloth_, 6);
        lay(art, "M -17.6 -2 Q 0 -13 17.2 -7 L 16.8 -3 Q 0 -8.6 -17.4 2 Z", trim_, 1.6);
        lay(art, "M -16 -2 L -26 10 L -20 12 L -14 2 Z", cloth_, 2);
    } else if (hat_ == "topknot") {
        lay(art, "O -3 -21 6.4 5.6", hair_, 4);
        lay(art, "M -8.4 -16.8 Q -2 -19.6 3.6 -17.6 L 3 -14.8 Q -2 -16.4 -8 -13.8 Z", trim_, 1.2);
    } else if (hat_ == "buns") {
        for (const double x : {-12.0, 9.0}) {
            lay(art, outline("O # -17.6 6.2 6.2", x), hair_, 4);
            lay(art, outline("O # -13.6 2.6 2.6", x + 1), Paint::named("ruby"), 2);
        }
        lay(art, "M -2 -17 L 0 -24 L 2 -17 L 6 -18 L 3 -13 H -4 L -6 -18 Z", trim_, 1.4);
    } else if (hat_ == "straw") {
        lay(art, "M -28 -3 Q 0 -16 29 -8 L 3 -30 Q -2 -32 -6 -28 Z", Paint::named("parchment"), 5);
        art.tint(art.pathLine("M -14 -7.4 L -3 -29 M 1 -11 L 0 -30 M 15 -10 L 3 -29", 0.8), 0x7D5A30, 0.6);
    } else if (hat_ == "band") {
        lay(art, "M -17.4 -5 Q 0 -15 17 -8.6 L 16.6 -3.8 Q 0 -9.6 -17.2 0 Z", cloth_, 1.8);
        lay(art, "M -16 -2 L -27 6 L -24 9 L -15 2 L -21 15 L -17 15 L -13 2 Z", cloth_, 1.8);
    } else if (hat_ == "winged") {
        lay(art, "M -17 4 C -20 -20 14 -27 17.4 -4 Q 0 -9 -17 4 Z", metal_, 6);
        lay(art, "M -1 -20 L 3 -28 L 6 -19 Z", red, 2);
        lay(art, "M -19 4.4 Q 0 -9 18.6 -3.6 L 18 0 Q 0 -5.4 -18.6 8 Z", trim_, 1.8);
        lay(art, "M 0 -14 L 5 -9.4 L 4 -4.4 L 0 -5 L -2 -8.6 Z", trim_, 1.8);
        lay(art, "O 1.8 -9 1.7 1.9", Paint::named("ruby"), 1.4);
        // One upright feather is turned three times about its root. Negative degrees tip it
        // backwards, so -78 lies almost level, and -26, drawn last, is the steepest and on top.
        // The knob after the loop covers the roots.
        for (const double way : {-78.0, -52.0, -26.0}) // the feathers of the wing
            art.inside(turned(way, {-14, 2}), [&] {
                lay(art, "M -14 4 C -19 -3 -18.6 -12 -13 -17 C -10 -11 -10.4 -3 -14 4 Z", Paint::named("silk"), 2.4);
            });
        lay(art, "O -14.6 1.6 3.2 3.6", trim_, 1.8);
    } else if (hat_ == "lion") {
        drawHood(art, metal_, Paint::named("#e8c070"), false);
    } else if (hat_ == "tiger") {
        drawHood(art, Paint::named("#d98a32"), Paint::named("silk"), true);
    } else if (hat_ == "plumes") {
        lay(art, "O -1 -17.4 6.4 5", hair_, 4);
        // Two tail feathers of a pheasant, in a wide bow.
        for (const int side : {-1, 1}) {
            // Mirrors the feather about x = -0.6, so that one outline serves both sides: a
            // distance of 25 lies at -25.6 or at 24.4.
            const auto at = [side](double x) { return -0.6 + side * x; };
            lay(art,
                outline("M # -22 C # -33 # -34 # -14 L # -13 C # -30 # -28 # -19.4 Z", at(1.6), at(9), at(25), at(28),
                        at(25), at(21), at(10), at(4)),
                Paint::named("#b4572a"), 1.4);
            // The spots follow the bow: the sine lifts them and the square of way brings them down
            // towards the tip. The first two lie at about y = -26.3, the last at -22.4.
            for (const double way : {0.25, 0.45, 0.62, 0.78})
                art.tint(art.ellipse({at(3 + way * 25), -24.4 - std::sin(way * 2.7) * 4 + way * way * 9}, 1.1, 1.5),
                         0x24100A, 0.85);
        }
        lay(art, "M -13 -11 L -11 -21 L -5.4 -17 L -0.6 -26 L 4.4 -17.4 L 10 -22 L 13 -12.4 Q 0 -18 -13 -11 Z", trim_,
            2);
        lay(art, "O -0.4 -17.4 2 2.4", Paint::named("ruby"), 1.4);
    } else if (hat_ == "cap") {
        lay(art, "M -13.6 -9 L -12 -24 Q 0 -28.4 12.6 -25 L 14.6 -11 Q 0 -17.6 -13.6 -9 Z", cloth_, 4);
        art.tint(art.pathLine("M -4.4 -26.2 L -5.4 -12.8 M 5 -26.6 L 6 -13.8", 0.9), cloth_.tones[0], 0.5);
        lay(art, "M -16 -6 Q 0 -16.4 16.4 -8.6 L 16 -4.6 Q 0 -12 -15.8 -2 Z", trim_, 1.6);
        lay(art, "R -2.4 -15.4 5 5.4 1", Paint::named("jade"), 1.6);
        lay(art, "M -14 -4 C -20 2 -18 10 -23 18 L -18.6 19.6 C -14 12 -15 4 -11.6 0 Z", cloth_, 2);
    } else if (hat_ == "turban") {
        lay(art, "M -17.6 -3 C -21 -20 -10 -25 1 -24.6 C 13 -24.6 19 -17 17.4 -5.6 Q 0 -13 -17.6 -3 Z", cloth_, 6);
        art.tint(art.pathLine("M -17 -8 Q 0 -22 15 -18 M -15 -15 Q 2 -25 12 -21.6 M -17.4 -4 Q 2 -16 17 -11", 1),
                 cloth_.tones[0], 0.5);
        lay(art, "O 10.4 -15.4 4.2 3.8", cloth_, 3);
        lay(art, "M 11 -18 L 20 -25 L 21 -19 Z", cloth_, 2);
    } else if (hat_ == "feather") {
        lay(art, "M -10 -12 C -20 -20 -22 -28 -18 -34 C -11 -30 -7 -21 -6 -13 Z", Paint::named("silk"), 2.2);
        art.tint(art.pathLine("M -8 -12 Q -13 -22 -17.4 -31", 0.7), 0x5A3A20, 0.7);
        art.tint(art.path("M -18 -34 C -20 -31 -20.8 -28 -20.2 -25 L -14.6 -29.6 Q -16 -32.6 -18 -34 Z"), 0xB4262A,
                 0.85);
        lay(art, "M -17.4 -5 Q 0 -15 17 -8.6 L 16.6 -3.4 Q 0 -9.4 -17.2 0.4 Z", cloth_, 1.8);
        lay(art, "O 2.6 -10.4 2.6 2.8", trim_, 1.6);
        lay(art, "M -16 -2 L -27 7 L -24 10 L -15 2 Z", cloth_, 1.8);
    } else if (hat_ == "cook") {
        const Paint linen = Paint::named("silk");
        lay(art, "M -15 -9 C -25 -14 -20 -27 -9 -24.6 C -6 -31 7 -31 9 -25 C 19 -27 23 -15 15.6 -10.6 Q 0 -17 -15 -9 Z",
            linen, 6);
        lay(art, "M -16.6 -6 Q 0 -16 16.8 -9.6 L 16.4 -4.4 Q 0 -11 -16.4 -1 Z", linen, 2);
    } else if (hat_ != "none") {
        drawLadysHat(art);
    }
}

// A soft hood with two round ears, and a brim of fur.
void Person::drawHood(Artwork& art, const Paint& fur, const Paint& brim, bool striped) const {
    // The ears go first so that the hood covers their lower parts.
    for (const double x : {-13.0, 11.6}) {
        lay(art, outline("O # -19.6 5.6 5.4", x), fur, 3);
        art.tint(art.ellipse({x + 0.4, -19}, 2.8, 2.8), 0xF0B8A0, 0.8);
    }
    lay(art, "M -18 3 C -21 -19 -8 -24.6 1 -24.4 C 12 -24.4 19.6 -16 17.6 -4 Q 0 -9.6 -18 3 Z", fur, 7);
    if (striped)
        art.tint(art.pathLine("M 1 -23.6 V -17.4 M -5.6 -22.4 L -4 -17 M 7.4 -22.6 L 6 -17.2 M -16.4 -9 L -11 -9.6 M "
                              "-14.6 -14 L -9.6 -13.4 M 17 -11 L 12.6 -11.6 M 14.8 -15.6 L 10.6 -14.6",
                              1.9),
                 0x2A140A, 0.85);
    else
        lay(art, "M 1 -23 L 5.4 -16.6 L 1.4 -11 L -2.8 -16.4 Z", trim_, 1.8);
    // Nine tufts, 4.25 apart and 6 wide, overlap into an unbroken brim. The sine arches it from
    // about -0.3 at the left through -9.5 in the middle to -5 at the right, as the hood's lower
    // edge is higher at the right too.
    for (int i = 0; i < 9; ++i) {
        const double way = i / 8.0, x = -17 + way * 34;
        lay(art, outline("O # # 3 2.9", x, 1.6 - std::sin(way * 2.6 + 0.2) * 9.4 - way * 3.4), brim, 1.8);
    }
}

void Person::drawFlower(Artwork& art, Point at, double size) const {
    // The petals stand 72 degrees apart at 0.62 of the size with a radius of 0.5, so neighbours
    // overlap and the flower reaches 1.12 times its size: 5.6 for a size of 5. The middle comes
    // last, over the place where they meet.
    for (int i = 0; i < 5; ++i) {
        const Point petal = along(at, i * 72.0 + 18, size * 0.62);
        lay(art, outline("O # # # #", petal.x, petal.y, size * 0.5, size * 0.5), Paint::named("#f08ba4"), 1.4);
    }
    lay(art, outline("O # # # #", at.x, at.y, size * 0.3, size * 0.3), trim_, 1);
}

void Person::drawLadysHat(Artwork& art) const {
    const Paint ruby = Paint::named("ruby");
    if (hat_ == "phoenix") {
        lay(art, "O -1 -19 9.4 6.4", hair_, 5);
        lay(art,
            "M -15 -10 C -22 -14 -22 -22 -18 -26 C -15 -20 -11 -18 -7.6 -17.6 L -7 -25 L -3 -20 L 0 -30 L 3.4 -20.4 L "
            "7.6 -25.6 L 8 -18 C 12 -18.6 16 -21 18.4 -27 C 23 -22 22 -15 15.6 -11.6 Q 0 -19 -15 -10 Z",
            trim_, 2.4);
        lay(art, "O 0.4 -18.6 2.4 2.8", ruby, 1.6);
        for (const double x : {-9.0, 9.6})
            lay(art, outline("O # -15.4 1.5 1.6", x), Paint::named("jade"), 1.2);
        for (const double x : {-16.6, 17.2}) {
            art.tint(art.pathLine(outline("M # -12 V 4", x), 0.8), trim_.tones[2]);
            lay(art, outline("O # 5 1.7 2.1", x), ruby, 1.4);
        }
    } else if (hat_ == "flowers") {
        lay(art, "O -9 -19 8 6.6", hair_, 5);
        lay(art, "M -15 -14 Q -8 -19 -1.4 -15 L -2 -12.6 Q -8 -16 -14.6 -11 Z", trim_, 1.2);
        drawFlower(art, {-14.4, -9.6}, 5);
        drawFlower(art, {-8.4, -14.4}, 3.6);
        drawFlower(art, {-17.4, -3.4}, 3);
    } else if (hat_ == "ponytail") {
        lay(art,
            "M -8 -19 C -18 -32 -32 -18 -29 -4 C -28 6 -31 10 -33 13 C -24 12 -20 4 -20.4 -4 C -20.4 -13 -14 -15 -5 "
            "-14 Z",
            hair_, 5);
        lay(art, "M -10.6 -21.6 L -4.4 -23 L -2.6 -14.4 L -8.8 -13 Z", Paint::named("redsilk"), 1.8);
        lay(art, "M -17 -5.6 Q 0 -15.4 17 -9 L 16.6 -5.8 Q 0 -11.6 -16.8 -2 Z", Paint::named("redsilk"), 1.4);
        lay(art, "M 0 -14.8 L 4.6 -10.8 L 2.6 -6.4 L -1.4 -7.6 L -2.6 -11.8 Z", trim_, 1.6);
    } else {
        // drawHat() passes on names it does not know, so a misspelt hat throws here, during the
        // drawing and not when the person is made.
        throw DataError("there is no hat \"" + hat_ + "\"");
    }
}

// Around the middle of the head, which is 17 wide to each side.
void Person::drawHead(Artwork& art, const Pose& pose) const {
    const bool lady = body_ == "dress";
    const double sway = pose.sway * 0.5;
    // This hair hangs behind the head and so has to be laid before the ear and the face. Bodies
    // other than a dress show it without a hat or with a band.
    if (lady || hat_ == "none" || hat_ == "band")
        lay(art,
            outline("M -14 -8 C -24 2 # 16 # 26 Q # 24 -6 14 L 6 10 L 0 -10 Z", -20 - sway, -17 - sway, -10 - sway),
            hair_, 5);
    lay(art, "O -13.6 3 3.4 4.4", skin_, 2); // the ear
    lay(art, "M -15 -3 C -15 -17 16 -18 16.6 -2 C 17 8 11 17 3 17 C -7 17 -15 9 -15 -3 Z", skin_, 7);
    // Hair, open over the forehead.
    lay(art,
        "M -15.6 7 C -21 -14 -8 -20 1 -19.4 C 11 -19 18 -13 17 -4 C 12 -8 8 -12 3 -12.4 C -4 -11 -9 -8 -10.6 -2 C -11 "
        "2 -12.6 5 -15.6 7 Z",
        hair_, 4);

    // The features sit around x = 4 and not 0, because the head is turned to the right: the eyes
    // are at -1.6 and 9.6. The beard has to follow the mouth, and the hat comes last, over the
    // hair.
    drawEyes(art, lady);
    // Words other than stern and kind give level brows, so an unknown one is no error.
    const std::string brows = brow_ == "stern"  ? "M -5.4 -5 L 1.8 -2.4 M 7 -2.4 L 13 -5.2"
                              : brow_ == "kind" ? "M -4.8 -3 Q -1.6 -5.4 1.6 -3.8 M 7.2 -3.8 Q 10 -5.4 12.6 -3.4"
                                                : "M -5 -3.8 H 1.4 M 7 -3.8 H 12.6";
    art.tint(art.pathLine(brows, lady ? 0.8 : 1.7), hair_.tones[1]);
    if (blush_)
        for (const double x : {-5.0, 11.6})
            art.tint(art.ellipse({x, 7.4}, 3, 1.8).blurred(float(2 * scale_)), 0xF07A6A, 0.5);
    drawMouth(art, lady);
    drawBeard(art, sway);
    drawHat(art);
}

void Person::drawEyes(Artwork& art, bool lady) const {
    const Rgb ink = 0x2A140C;
    if (eyes_ == "happy") {
        art.tint(art.pathLine("M -4.4 3.4 Q -1.6 -1.6 1.2 3.2 M 7.4 3.2 Q 9.8 -1.4 12 3.2", 1.5), ink);
    } else if (eyes_ == "sleepy") {
        art.tint(art.pathLine("M -4.4 1.6 Q -1.6 4.6 1.2 1.8 M 7.4 1.8 Q 9.8 4.6 12 1.6", 1.4), ink);
    } else {
        // These three share the round eyes below. Another word throws before an eye is drawn.
        if (eyes_ != "open" && eyes_ != "fine" && eyes_ != "patch")
            throw DataError("there are no eyes \"" + eyes_ + "\"");
        // "fine" is tested before the lady, so it makes her eyes low as well.
        const double tall = eyes_ == "fine" ? 2.7 : lady ? 4.2 : 3.6;
        for (const double x : {-1.6, 9.6}) {
            if (eyes_ == "patch" && x > 0)
                continue;
            // The farther eye is narrower, 2.1 against 2.5, for the turn of the head. The white
            // glint and the lighter spot lie on the ink and so come after it.
            art.tint(art.ellipse({x, 2.2}, x < 0 ? 2.5 : 2.1, tall), ink);
            art.tint(art.ellipse({x + 0.7, 0.7}, 0.95, 1.25), 0xFFFFFF);
            art.tint(art.ellipse({x - 0.5, 3.9}, 0.8, 0.7), skin_.tones[1], 0.8);
        }
        if (eyes_ == "fine") // long ones, a little raised at their outer ends
            art.tint(art.pathLine("M -5.4 0.2 Q -2.4 -2.2 1.4 0.2 M 7.6 0.2 Q 10.6 -2.2 13.2 0", 1.2), ink);
    }
    if (eyes_ == "patch") {
        art.tint(art.pathLine("M 17 -4 L -14 -13 M 14 3 L 17 6", 1.1), 0x1E100A);
        lay(art, "M 5.6 -1 Q 9.6 -3 13.6 -0.6 Q 14 5.6 9.8 7 Q 5.6 5.6 5.6 -1 Z", Paint::named("leather"), 1.6);
    }
    if (lady && eyes_ == "open")
        art.tint(art.pathLine("M -4.6 1.2 Q -2.6 -2.4 1 -0.8 M 7.6 -0.8 Q 11 -2 12.4 1", 0.9), ink);
    if (lady)
        art.tint(art.ellipse({4.6, -6.4}, 0.9, 1.3), 0xC8323A);
}

void Person::drawMouth(Artwork& art, bool lady) const {
    if (!lady)
        art.tint(art.pathLine("M 4.2 6.2 Q 5.8 6.6 5.4 5", 0.7), skin_.tones[0], 0.8);
    // A grin is tested before the lady's lips and so serves every body. Of the other mouths none
    // is told apart by its word: a dress brings the red lips, otherwise the brow decides whether
    // the line is nearly straight or curves into a smile.
    if (mouth_ == "grin") {
        art.tint(art.path("M 0.6 9.6 Q 4.8 11 9 9.4 Q 8.6 15 4.8 15.2 Q 1 15 0.6 9.6 Z"), 0x7A2B1C);
        art.tint(art.path("M 1.2 10 Q 4.8 11.2 8.4 9.8 L 8 11.8 Q 4.8 12.8 1.8 12 Z"), 0xFFFFFF);
    } else if (lady) {
        art.tint(art.path("M 1.8 10.2 Q 3.4 9.4 4.6 10 Q 5.8 9.4 7.4 10.2 Q 4.8 14.2 1.8 10.2 Z"), 0xC8323A);
    } else {
        art.tint(art.pathLine(brow_ == "stern" ? "M 2 11 Q 5 10.4 7.8 11" : "M 1.2 10.6 Q 4.8 13.6 8.4 10.4", 1.05),
                 0x7A2B1C);
    }
}

void Person::drawBeard(Artwork& art, double sway) const {
    if (beard_ == "none")
        return;
    // The tip hangs 38 below the middle of the head, which is at y = -66, so it reaches about -28,
    // at the waist. Its upper points are fixed, and the lower end moves with the sway, which
    // drawHead() has halved.
    if (beard_ == "long")
        lay(art,
            outline("M -11 7 C -9 15 -5 13 -1 11.4 Q 5 13.4 11 10.4 C 14 8 15 6 15.4 4 C 16 14 12 20 # 38 Q # 42 # 36 "
                    "C -4 24 -10 18 -11 7 Z",
                    9 - sway, 4 - sway, 1 - sway),
            hair_, 4);
    else if (beard_ == "short")
        lay(art,
            "M -12.6 5 C -10 12 -5 13 -1 11.6 Q 5 14 11 10.6 C 14 8 15.6 5 16 2 C 17 14 10 22 4 22 C -5 22 -12 15 "
            "-12.6 5 Z",
            hair_, 3);
    else if (beard_ == "wild") // it bristles
        lay(art,
            "M -13.6 3 C -11 11 -6 12.6 -1 11.4 Q 5 14.4 11 10.4 C 14 8 15.6 5 16 0 L 20.6 4 L 18 7.6 L 21 12 L 16.6 "
            "14 L "
            "18 19.6 L 12.4 19.4 L 11.6 25 L 6.4 21.6 L 2.4 26.4 L -1 21.6 L -6.4 24 L -7.4 18.4 L -13 19 L -12.4 13.4 "
            "L "
            "-17.6 12 L -14.4 7.6 Z",
            hair_, 3);
    else if (beard_ == "goatee")
        lay(art, outline("M 1.6 13.6 Q 5 12.6 8 13.6 Q 8 21 # 25 Q 2 20 1.6 13.6 Z", 4.6 - sway * 0.3), hair_, 2);
    else if (beard_ == "three") { // strands: at the chin and on both sides
        for (const double x : {-8.4, 12.4})
            lay(art,
                outline("M # 10 Q # 12 # 9 Q # 20 # 29 Q # 20 # 10 Z", x - 2, x, x + 2, x + 2.4, x - sway * 0.6,
                        x - 2.6, x - 2),
                hair_, 2);
        lay(art, outline("M 1 13.8 Q 5 12.4 8.6 13.8 Q 9 26 # 36 Q 1 26 1 13.8 Z", 4.6 - sway), hair_, 2.4);
    } else if (beard_ != "moustache")
        throw DataError("there is no beard \"" + beard_ + "\"");
    // Each beard gets this moustache, laid over its upper edge. The word "moustache" has no shape
    // above and passes the check just to come here.
    art.tint(art.pathLine("M 4.6 8.8 Q 0.6 7.6 -2.6 10.2 M 5.4 8.8 Q 9 7.6 11.6 9.8", 1.5), hair_.tones[1]);
}

void Person::drawWeapon(Artwork& art, Point hand, double angle) const {
    if (weapon_ == "none")
        return;
    // Symbols of weapons lie slanted in their square; here they stand upright and are held near their end.
    const bool pole = weapon_ == "spear" || weapon_ == "halberd" || weapon_ == "banner";
    // The size is the side of the symbol's square in the figure's units, and grip tells how far
    // down the square, in hundredths, the hand holds it. A spear of 74 held at 66 reaches 48.8
    // above the hand and 25.2 below; a size of 50 held at 84 gives 42 and 8.
    const double size = pole ? 74 : weapon_ == "hammer" ? 50 : weapon_ == "featherfan" || weapon_ == "fan" ? 30 : 50;
    const double grip = pole ? 66 : 84;
    const double unit = size / 100;
    // The first matrix shrinks the square and puts its point (50, grip) on the hand. The turn must
    // follow, about that same hand, or the weapon would swing out of the grip.
    art.inside(Matrix{unit, 0, 0, unit, hand.x - 50 * unit, hand.y - grip * unit}.then(turned(angle, hand)), [&] {
        Stencil ground;
        // The parts lie inside the weapon's transform and the figure's, so they are told the
        // product of both scales: a spear on a figure of 150 has 0.74 * 1.5 = 1.11 px to a unit.
        for (const SymbolPart& part : symbolNamed(weapon_))
            paintPart(art, part, unit * scale_, ground, "", true);
    });
}

void Person::draw(Artwork& art, Point feet, double size, const Pose& pose) const {
    // The layer has the size and resolution of the target, so places agree. Drawing apart gives
    // the figure a silhouette of its own; taken from art, it would include what was there before.
    Artwork layer(art.width(), art.height(), art.dotsPerPx());
    scale_ = size / 100;
    // The legs are 24 long, so with the lift and the leg angles at 0 the feet come to y = -2 and
    // the boots reach the ground. A negative lift raises the body and the legs with it.
    const Point hip{pose.step, -26 + pose.lift};
    layer.inside({scale_, 0, 0, scale_, feet.x, feet.y}, [&] {
        const Point nearHip = hip + Point{-3.6, 0}, farHip = hip + Point{4, 0};
        const Point nearFoot = footOf(nearHip, pose.nearLeg, pose.nearKnee),
                    farFoot = footOf(farHip, pose.farLeg, pose.farKnee);
        // Puts the body's own hip, (0, -26), on the hip of the pose and leans it about that point.
        // The legs are drawn outside this matrix, so a lean does not move the feet.
        const Matrix body = Matrix::translation(hip.x, hip.y + 26).then(turned(pose.lean, hip));
        layer.inside(body, [&] {
            drawCape(layer, pose);
            const Point shoulder{9, -46};
            const Point elbow = along(shoulder, pose.farArm, 9.5);
            // The weapon goes before the arm so that the hand lies over it. Its place is therefore
            // worked out here, with the lengths 9.5 and 9 that drawArm() uses, and they have to
            // stay equal.
            drawWeapon(layer, along(elbow, pose.farArm + pose.farElbow, 9), pose.weapon);
            drawArm(layer, shoulder, pose.farArm, pose.farElbow, true);
        });
        drawLeg(layer, farHip, pose.farLeg, pose.farKnee, true);
        drawLeg(layer, nearHip, pose.nearLeg, pose.nearKnee, false);
        // The second pass uses the same matrix. Coming after the legs, the torso covers their
        // tops, and the near arm, drawn last, lies over torso and head.
        layer.inside(body, [&] {
            drawTorso(layer, pose, nearFoot - hip, farFoot - hip);
            // The head's middle goes to (1.5, -66), and the nod turns it about the neck at (0,
            // -52). As transforms nest, it leans with the body too.
            layer.inside(Matrix::translation(1.5, -66).then(turned(pose.nod, {0, -52})),
                         [&] { drawHead(layer, pose); });
            drawArm(layer, {-8.4, -46}, pose.nearArm, pose.nearElbow, false);
        });
    });
    const Stencil all = layer.silhouette();
    // The silhouette, slightly grown, goes down first and the figure over it, so that a dark rim
    // shows around it. The width follows the scale within limits: 0.7 px at size 100, 0.6 at 50
    // and 1.4 at 300, then turned from px into dots.
    art.tint(all.spread(float(std::clamp(scale_ * 0.7, 0.6, 1.4) * art.dotsPerPx())), 0x1C0D08, 0.95);
    art.draw(layer);
}
