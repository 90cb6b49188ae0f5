#include "runtime/app/FloatingLayer.h"

#include "runtime/app/Loop.h"
#include "runtime/display/Stage.h"

namespace {

class Layer : public Sprite {
public:
    Layer() { Loop::frame().add({this, &Layer::rise}); }

    void rise() {
        Stage *stage = Stage::main();
        if (stage && stage->childAt(stage->childCount() - 1) != this)
            stage->add(this);
    }
};

bool isVisible = true;

Ref<Layer> &layer() { // there is one while something floats
    static auto &present = *new Ref<Layer>;
    return present;
}

} // namespace

void FloatingLayer::add(DisplayObject *object) {
    if (!layer()) {
        layer() = make<Layer>();
        layer()->setVisible(isVisible);
    }
    layer()->add(object);
    layer()->rise();
}

void FloatingLayer::remove(DisplayObject *object) {
    if (!layer())
        return;
    layer()->remove(object);
    if (layer()->childCount() > 0)
        return;
    layer()->removeFromParent();
    layer() = nullptr;
}

void FloatingLayer::setVisible(bool visible) {
    isVisible = visible;
    if (layer())
        layer()->setVisible(visible);
}
