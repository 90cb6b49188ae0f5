/*
 * Paints one still of a chat face from words that name its eyes, mouth, movement, step and extras.
 * A short-lived artist works in units of a square of 100 by 100 and uses two frames: a posed one
 * for the head and what sits on it, and an upright one for what floats beside it. Later paint
 * covers earlier paint, so the order of the drawing calls matters. The step from 0 to 3 chooses
 * the offsets and alternate outlines, so the same words drawn with the four steps give the whole
 * movement.
 */
#include "demo/artist/Kinds.h"
#include "runtime/base/Bytes.h"

#include <cmath>

// The little faces of the chat: a round head with a topknot, drawn in a square of 100 by 100.

namespace {

// A shape of an eye or mouth. The parts of one entry are painted in order and in one colour, as
// with the eye and brow of "angry".
struct Part {
    const char* outline;
    double line; // 0: filled
};

// Eyes are written for the left one; the right one is its mirror image unless the name is in both lists.
const std::map<std::string, std::vector<Part>> EYES{
    {"open", {{"O 33 54 5.5 7.5", 0}}},
    {"wide", {{"O 32 52 8 10", 0}}},
    {"small", {{"O 34 55 4 4.5", 0}}},
    {"closed", {{"M 24 55 Q 33 61 41 55", 5}}},
    {"happy", {{"M 24 57 Q 32 46 41 57", 5.5}}},
    {"tight", {{"M 25 48 L 39 55 L 25 61", 5}}},
    {"angry", {{"O 34 57 5.5 6.5", 0}, {"M 21 42 L 42 50", 5.5}}},
    {"sad", {{"O 34 56 5 6.5", 0}, {"M 22 49 L 40 41", 5}}},
    {"flat", {{"M 24 54 H 41", 5.5}}},
    {"cross", {{"M 26 47 L 40 60 M 40 47 L 26 60", 5}}},
    {"up", {{"O 33 53 8.5 8.5", 0}}}, // white with the iris rolled up
    {"swirl", {{"M 33 54 C 36 50 41 55 36 59 C 29 63 23 54 29 48 C 35 43 43 47 43 54", 4}}},
};
// Mouths are drawn once and not mirrored, so an outline has to cover both sides itself. Colour,
// teeth and tongue are chosen by name in drawMouth(), so a new open mouth needs an entry here and
// a case there.
const std::map<std::string, std::vector<Part>> MOUTHS{
    {"smile", {{"M 36 71 Q 50 83 64 71", 5}}},
    {"grin", {{"M 30 67 Q 50 72 70 67 Q 66 88 50 88 Q 34 88 30 67 Z", 0}}},
    {"teeth", {{"M 28 67 Q 50 70 72 67 Q 68 85 50 85 Q 32 85 28 67 Z", 0}}},
    {"small", {{"M 44 75 Q 50 79 56 75", 5}}},
    {"flat", {{"M 40 76 H 60", 5}}},
    {"pout", {{"M 38 79 Q 50 69 62 79", 5}}},
    {"wave", {{"M 32 76 Q 38 70 44 76 T 56 76 T 68 76", 4.5}}},
    {"round", {{"O 50 77 7 8", 0}}},
    {"wail", {{"M 34 84 Q 34 66 50 66 Q 66 66 66 84 Q 50 78 34 84 Z", 0}}},
    {"side", {{"M 42 78 Q 56 78 63 69", 5}}},
    {"tongue", {{"M 34 70 Q 50 79 66 70", 5}}},
    {"cross", {{"M 43 70 L 57 84 M 57 70 L 43 84", 5}}},
    {"cat", {{"M 36 72 Q 43 80 50 73 Q 57 80 64 72", 4.5}}},
};

// The result refers into the table and is not a copy. That holds because both tables are constants
// that live as long as the program.
template <typename Table> const std::vector<Part>& find(const Table& table, const std::string& name) {
    const auto found = table.find(name);
    if (found == table.end())
        throw DataError("no face looks like \"" + name + "\"");
    return found->second;
}

// How a face moves: as a whole, about the point where its neck would be.
Matrix poseOf(const std::string& move, double beat, double wave) {
    // The shift is in units of the square, with y growing downwards: "nod" sinks by 5, "hop" rises
    // by 6.
    Point shift;
    double tilt = 0, squash = 1;
    if (move == "nod")
        shift.y = beat * 5;
    else if (move == "shake")
        tilt = wave * 0.16;
    else if (move == "hop")
        shift.y = -beat * 6;
    else if (move == "breathe")
        squash = 1 - beat * 0.035;
    else if (move == "shiver")
        shift.x = wave * 3.5;
    else if (move != "none")
        throw DataError("no face moves like \"" + move + "\"");
    const double c = std::cos(tilt), s = std::sin(tilt);
    // The squash acts along the face's own height before the tilt turns it.
    const Matrix posed = Matrix{c, s, -s * squash, c * squash, 0, 0};
    // Turning and squashing happen about 0,0, so the translation brings the neck at 50,96 back to
    // its place and then adds the shift. For "breathe" with beat 1 the squash is 0.965: the neck
    // falls to 92.64 and is moved down by 3.36, while the top of the head goes from 21 to about
    // 23.6.
    const Point foot = posed.apply(Point{50, 96});
    return {posed.a, posed.b, posed.c, posed.d, 50 - foot.x + shift.x, 96 - foot.y + shift.y};
}

// One picture of a face that moves in four steps.
class FaceArtist {
public:
    FaceArtist(Artwork& art, const Words& words) : art_(art), words_(words), step_(int(words.number("step", 0))) {}

    void draw() {
        const std::string eyes = words_.text("eyes", "open"), mouth = words_.text("mouth", "smile");
        const std::string move = words_.text("move", "breathe");
        const Rgb skin = words_.colour("skin", 0xFFD98E);
        const Matrix square{art_.width() / 100, 0, 0, art_.height() / 100, 0, 0};
        // Side to side over the four steps, through the middle both ways; beat() is the one-sided
        // counterpart, out for two steps and back for two.
        const double wave[] = {0, 1, 0, -1};
        // The pose is applied first, in units of the square, and only then the scaling to the size
        // of the art; the other way round its offsets would be in px.
        art_.inside(poseOf(move, beat(), wave[step_]).then(square), [&] {
            drawHead(skin);
            drawEyes(eyes);
            drawMouth(mouth);
            drawFeelings();
        });
        art_.inside(square, [&] { drawBeside(); });
    }

private:
    // Gives 0, 1, 1, 0 for steps 0 to 3, so the movement rests as long as it is out and joins up
    // when it repeats.
    double beat() const { return step_ == 1 || step_ == 2 ? 1 : 0; }

    void draw(const std::vector<Part>& parts, Rgb colour) {
        for (const Part& part : parts)
            art_.tint(part.line > 0 ? art_.pathLine(part.outline, part.line) : art_.path(part.outline), colour);
    }

    // On the left, and mirrored on the right.
    void both(const std::function<void()>& work) {
        work();
        // x becomes 100 - x, so an eye centred at 33 lands at 67. The work runs twice and must
        // draw the same both times.
        art_.inside({-1, 0, 0, 1, 100, 0}, work);
    }

    // The topknot with its ribbon, then the head.
    void drawHead(Rgb skin) {
        // Spread and relief are lengths outside the frame's scaling, so units are turned into px
        // by hand, and into dots for spread(). On art 200 px wide a unit is 2 px, and the knot's
        // rim of 3.2 units becomes 6.4 px times dotsPerPx().
        const double pxPerUnit = art_.width() / 100;
        const Stencil knot = art_.path("O 50 12 11 9.5");
        art_.tint(knot.spread(float(3.2 * pxPerUnit * art_.dotsPerPx())), 0x24120B);
        art_.paint(knot, Paint::of(0x553325).with(float(5 * pxPerUnit), 0.5f));
        const Stencil head = art_.path("O 50 58 41 37");
        // Larger than the head by 3.5 units each way and painted before it, so that only a dark
        // rim remains visible. It also covers the foot of the knot.
        art_.tint(art_.path("O 50 58 44.5 40.5"), 0x5E2F14);
        Paint paint = Paint::of(skin);
        paint.slope = 0.24f;
        paint.light = 0.3f;
        paint.relief = float(14 * pxPerUnit);
        art_.paint(head, paint);
        // The ribbon comes after the head because it hides the join between head and knot.
        art_.tint(art_.path("R 39 17 22 5.5 2"), 0xC22C1E);
        if (words_.has("blush"))
            both([&] { art_.tint(art_.path("O 23 68 8 5.5"), 0xF0683E, 0.5 + 0.25 * beat()); });
    }

    void drawEyes(const std::string& eyes) {
        // Shades go before hearts, and either replaces the eyes entirely: the name of the eyes is
        // then not looked up.
        if (words_.has("shades"))
            return drawShades();
        if (words_.has("hearts"))
            return drawHearts();
        // A blink lasts one step of the four.
        const bool shut = words_.has("blink") && step_ == 2;
        const std::vector<Part>& shape = find(EYES, shut ? "closed" : eyes);
        both([&] { draw(shape, INK); });
        if (eyes == "up")
            both([&] {
                // Smaller than the ink shape beneath, which stays visible as a rim. The iris sits
                // at 52 in steps 0 and 3 and rolls up to 49 in between.
                art_.tint(art_.path("O 33 54 7 7"), 0xFFFFFF);
                art_.tint(art_.ellipse({33, step_ % 3 ? 49.0 : 52.0}, 3.4, 3.4), INK);
            });
        // The glints are placed by hand and not mirrored: both lie 2 units left of their eye's
        // centre, at 33 and 67, as if lit from one side. Closed eyes get none.
        if (!shut && (eyes == "open" || eyes == "wide"))
            for (const double x : {31.0, 65.0})
                art_.tint(art_.ellipse({x, 51}, 2.2, 2.4), 0xFFFFFF, 0.95);
    }

    void drawShades() {
        art_.tint(art_.path("M 14 46 H 86 L 84 58 Q 80 66 68 66 Q 56 66 53 54 H 47 Q 44 66 32 66 Q 20 66 16 58 Z"),
                  0x1C1718);
        // The gleam jumps from the left glass to the right one while the beat is 1.
        art_.tint(art_.pathLine(beat() > 0 ? "M 60 50 L 66 58" : "M 26 50 L 32 58", 4), 0xFFFFFF, 0.85);
    }

    void drawHearts() {
        const double size = 1 + 0.16 * beat();
        both([&] {
            // Scales about 33,55, the middle of the heart, which would otherwise drift as it
            // swells: at size 1.16 that x becomes 38.28 and the offset of -5.28 brings it back to
            // 33.
            art_.inside({size, 0, 0, size, 33 * (1 - size), 55 * (1 - size)}, [&] {
                art_.tint(art_.path("M 33 67 C 16 55 20 43 27 43 C 31 43 33 47 33 49 C 33 47 35 43 39 43 C 46 43 50 "
                                    "55 33 67 Z"),
                          0xE02A2F);
            });
        });
    }

    void drawMouth(const std::string& mouth) {
        // Open mouths are filled with dark red. "teeth" stays in ink, because the white laid over
        // it next leaves the ink as its outline.
        draw(find(MOUTHS, mouth), mouth == "grin" || mouth == "wail" || mouth == "round" ? Rgb(0x7A1D12) : INK);
        if (mouth == "teeth")
            art_.tint(art_.path("M 32 70 Q 50 73 68 70 Q 65 81 50 81 Q 35 81 32 70 Z"), 0xFFFFFF);
        if (mouth == "grin" || mouth == "wail")
            art_.tint(art_.path("O 50 83 9 4"), 0xF0664E);
        // Longer in the odd steps: the lower end goes from 85 to 89.
        if (mouth == "tongue")
            art_.tint(art_.path(step_ % 2 ? "O 57 80 7 9" : "O 57 78 7 7"), 0xE8503E);
    }

    // What runs down the face or swells on it.
    void drawFeelings() {
        // 0, 5, 10 or 15 units, so a tear slides from 66 down to 81 and starts again at the top.
        const double fall = step_ * 5;
        if (words_.has("tears"))
            art_.tint(art_.ellipse({26, 66 + fall}, 5, 7), 0x4FB4F2);
        if (words_.has("weep"))
            both([&] {
                art_.tint(art_.path(step_ % 2 ? "M 24 60 Q 18 80 22 95 L 33 92 Q 30 78 35 61 Z"
                                              : "M 25 60 Q 22 80 18 92 L 30 94 Q 33 78 34 61 Z"),
                          0x58BBF5, 0.95);
            });
        if (words_.has("sweat"))
            art_.tint(art_.path(step_ < 2 ? "M 82 24 Q 93 40 84 44 Q 73 44 82 24 Z"
                                          : "M 82 31 Q 93 47 84 51 Q 73 51 82 31 Z"),
                      0x58BBF5);
        // The drop stretches more than it falls. From step 0 to 3 its centre goes from 78 to 85.5
        // and its half height from 4 to 9, so the lower end drops from 82 to 94.5 while the upper
        // one moves just 2.5.
        if (words_.has("drool"))
            art_.tint(art_.ellipse({64, 78 + fall / 2}, 4, 4 + fall / 3), 0x7CCBF7);
        if (words_.has("vein"))
            art_.tint(art_.pathLine("M 70 31 Q 75 35 72 40 M 84 32 Q 79 36 83 41 M 72 28 Q 77 32 82 28",
                                    step_ % 2 ? 4.5 : 3.5),
                      0xC11F14);
        if (words_.has("sick"))
            art_.tint(art_.path(step_ % 2 ? "M 42 78 H 58 Q 62 92 56 99 H 44 Q 38 92 42 78 Z"
                                          : "M 43 78 H 57 Q 59 88 55 94 H 45 Q 41 88 43 78 Z"),
                      0x7DB343);
    }

    // What floats beside the head stays upright.
    void drawBeside() {
        if (words_.has("sleep"))
            art_.tint(art_.pathLine(step_ < 2 ? "M 76 12 H 88 L 76 26 H 88" : "M 80 5 H 94 L 80 22 H 94", 4.5),
                      0x3F6FC4);
        // The star changes sides: right in odd steps, left in even ones.
        if (words_.has("stars"))
            art_.tint(art_.path(step_ % 2 ? "M 84 6 L 87 14 L 95 16 L 87 19 L 84 27 L 81 19 L 73 16 L 81 14 Z"
                                          : "M 16 6 L 19 14 L 27 16 L 19 19 L 16 27 L 13 19 L 5 16 L 13 14 Z"),
                      0xF5B81C);
        if (words_.has("steam"))
            art_.tint(art_.pathLine(step_ % 2 ? "M 7 30 Q 1 24 7 17 M 93 30 Q 99 24 93 17"
                                              : "M 9 26 Q 4 20 10 12 M 91 26 Q 96 20 90 12",
                                    4.5),
                      0xE9E2DA);
    }

    static constexpr uint32_t INK = 0x4A2413;

    // Both are borrowed and must outlive the artist; face() uses it up within one statement.
    Artwork& art_;
    const Words& words_;
    const int step_;
};

} // namespace

// face eyes=open mouth=smile step=0
//   step     0 to 3, of the movement: move=nod|shake|hop|breathe|shiver|none
//   extras   blush tears weep sweat hearts shades drool vein sick sleep blink steam stars
//   skin     its colour
void Faces::face(Artwork& art, const Words& words) {
    FaceArtist(art, words).draw();
}
