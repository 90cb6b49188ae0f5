#include "demo/gallery/Gallery.h"
#include "demo/gallery/Ornaments.h"
#include "runtime/time/Tween.h"

namespace {

constexpr double BEGIN = 190;
constexpr double END = 770;

// A traveller that leaves a shadow of itself with every frame, as in a photograph with many flashes: where it is slow,
// they stand close.
class Track : public Sprite {
public:
    Track(Sprite& page, int index, const std::string& name) {
        setY(56 + index * 68);
        drawing().line(1, Colour::GOLD_DARK).moveTo({BEGIN, 20}).lineTo({END, 20});
        for (const double end : {BEGIN, END})
            drawing().moveTo({end, 4}).lineTo({end, 36});
        Ornaments::label(*this, {34, 8}, name, 15, Colour::GOLD_LIGHT);
        add(shadows);
        traveller->setPosition(BEGIN, 20);
        draw(*traveller);
        add(traveller);
        page.add(this);
    }

    Tween move(double seconds) { return Tween::to(traveller, seconds).updated({this, &Track::leaveShadow}); }

    Ref<Shape> traveller = make<Shape>();

private:
    static void draw(Shape& shape) {
        shape.drawing().fill(Colour::JADE).line(1.5, Colour::JADE_LIGHT).roundRect({-12, -12, 24, 24}, 5);
    }

    void leaveShadow() {
        const Ref<Shape> shadow = make<Shape>();
        draw(*shadow);
        shadow->setPosition(traveller->position());
        shadow->setScaleX(traveller->scaleX());
        shadow->setScaleY(traveller->scaleY());
        shadow->setRotation(traveller->rotation());
        shadow->setAlpha(traveller->alpha() * 0.25);
        shadows->add(shadow);
    }

    Ref<Sprite> shadows = make<Sprite>();
};

} // namespace

void tweensPage(Sprite& page) {
    Ornaments::background(page);
    int i = 0;
    const auto track = [&](const char* name) { return make<Track>(page, i++, name); };

    track("as a rule")->move(1.5).x(END);
    track("linear")->move(1.5).x(END).ease(Ease::linear);
    track("in and out")->move(1.5).x(END).ease(Ease::inOut);
    track("beyond and back")->move(1.5).x(END).ease(Ease::back(0.222));
    track("turning and fading")->move(1.5).x(END).rotation(180).alpha(0.2).ease(Ease::linear);

    // Two tweens of one object run side by side, each with its own properties.
    const Ref<Track> both = track("growing on its way");
    both->move(1.5).x(END).ease(Ease::linear);
    Tween::to(both->traveller, 0.25).scale(1.6).yoyo(-1);

    const Ref<Track> steps = track("one after the other");
    Tween::sequence({steps->move(0.5).x(BEGIN + 230), steps->move(0.5).x(BEGIN + 460), steps->move(0.5).x(END)});

    // A new tween takes the property over from the running one.
    const Ref<Track> turned = track("called back");
    turned->move(1.5).x(END).ease(Ease::linear);
    Tween::call(0.75, {turned.get(), [track = turned.get()] { track->move(0.75).x(BEGIN + 100); }});
}
