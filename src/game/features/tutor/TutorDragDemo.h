#pragma once
#include "core/interactive/cursor/PointerRoles.h"
#include "game/features/tutor/TutorStepTargets.h"
#include "runtime/display/Bitmap.h"
#include "runtime/display/Sprite.h"
#include "runtime/time/Tween.h"

// Shows how something is dragged, where a step cannot be done with one tap: its picture flies to its place, and then it
// is put there. The demonstration waits until the window is open.
class TutorDragDemo : public Sprite, public IMouseBlocker {
public:
    struct Drag {
        TutorPointer what;
        TutorPointer where;
        // A general who stands nowhere goes to a free position, wherever both are. Nobody else is moved.
        bool seeksFree = false;
    };
    static std::optional<Drag> of(int tutorId, int step);

    void start(const Drag& drag);
    void stop(); // at once; nothing is put anywhere

    Callback<void()> done; // also when there was nothing to drag

private:
    void await();
    void seekFree();
    void fly(DisplayObject& what, const DisplayObject& where);
    void drop();
    void finish();

    Drag drag_{};
    const Ref<Bitmap> picture_ = make<Bitmap>();
    Tween tween_;
};
