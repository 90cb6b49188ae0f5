#pragma once
#include "core/interactive/cursor/PointerRoles.h"
#include "game/features/tutor/TutorHighlightData.h"
#include "game/features/tutor/TutorStepTargets.h"
#include "runtime/display/Sprite.h"

class Button;
class Effect;

// Shows one step of a guide. The screen gets darker, but for the lights around what is to be touched. An arrow points
// at each light, and words say why. Only what lies in a light can be touched, and "Skip", which ends the guide.
//
// The lights follow their targets. As long as one target cannot be touched, because its window is not open yet or
// something lies over it, the whole step is hidden, and the player goes his own way.
class TutorGuideOverlay : public Sprite, public IPassThroughBlocker {
public:
    TutorGuideOverlay();

    void show(const TutorStep& step, const std::optional<TutorPointer>& pointer);
    void close(); // hides the step

    bool passThrough() override;

private:
    struct Light {
        TutorHighlightData data;
        std::optional<TutorPointer> pointer;
        Ref<Shape> frame;
        Ref<Effect> arrow;
        Rect place;
    };
    struct Hint {
        TutorHighlightData data;
        Ref<Sprite> box;
    };

    void follow();
    std::optional<Rect> placeOf(const Light& light) const;
    void layOut();
    void placeSkip();
    bool pointAt(const Light& light) const;
    void placeHint(const Hint& hint, bool isArrowAbove) const;
    static Ref<Sprite> makeHint(const TutorHighlightData& data);

    std::vector<Light> lights_;
    std::vector<Hint> hints_;
    bool isDimmed_ = false;
    Point lastTap_;  // before the step began
    int scene_ = -1; // the scene in which the step began; one without lights is shown only there
    const Ref<Sprite> layer_ = make<Sprite>();
    const Ref<Button> skip_;
};
