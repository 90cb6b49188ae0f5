#include "runtime/app/FloatingLayer.h"

#include "runtime/app/Loop.h"
#include "runtime/display/Stage.h"

namespace {

Weak<DisplayObject> message; // the only thing above the layer
Weak<DisplayObject> question;

bool isHidden() {
    return question && question->stage();
}

class Layer : public Sprite {
public:
    Layer() {
        Loop::frame().add({this, &Layer::rise});
        pointerEvents().add({this, &Layer::keepTouch});
    }

    void rise() {
        setVisible(!isHidden());
        Stage* stage = Stage::main();
        if (!stage)
            return;
        const bool hasMessage = message && message->parent() == stage;
        const int place = stage->childCount() - (hasMessage ? 2 : 1);
        if (place >= 0 && stage->childAt(place) == this)
            return;
        stage->add(this);
        if (hasMessage)
            stage->add(message);
    }

private:
    // The system's own views leave nothing of a touch to what lies below them. Moves and releases may still belong to
    // something that was pressed elsewhere.
    void keepTouch(const PointerEvent& event) {
        event.stopped = event.kind != PointerEvent::MOVE && event.kind != PointerEvent::UP;
    }
};

Ref<Layer>& layer() { // there is one while something floats
    static auto& present = *new Ref<Layer>;
    return present;
}

} // namespace

void FloatingLayer::add(DisplayObject* object) {
    if (!layer())
        layer() = make<Layer>();
    layer()->add(object);
    layer()->rise();
}

void FloatingLayer::remove(DisplayObject* object) {
    if (!layer())
        return;
    layer()->remove(object);
    if (layer()->childCount() > 0)
        return;
    layer()->removeFromParent();
    layer() = nullptr;
}

bool FloatingLayer::addAbove(DisplayObject* object) {
    if (!layer() || isHidden())
        return false;
    message = object;
    Stage::main()->add(object);
    return true;
}

void FloatingLayer::hideBehind(DisplayObject* object) {
    question = object;
    if (layer())
        layer()->rise();
}
