/*
 * Turns pointer and key input into events for the objects on display. A press, move or release
 * looks for its target from the top-most child down, and report then carries the event from the
 * target up through its parents and at last to the stage's own signal. Taps are derived in release
 * from the remembered press and the remembered last tap. Keys and text go to the focused object,
 * after a focus that has left this stage is dropped. Painting is handed on to the frame.
 */
#include "runtime/display/Stage.h"

#include "runtime/display/Frame.h"
#include "runtime/display/Picture.h"
#include "runtime/time/Clock.h"

namespace {

// In milliseconds, as the clock counts them; the distance below is in stage units.
constexpr double DOUBLE_TAP_TIME = 400;
constexpr double DOUBLE_TAP_DISTANCE = 24;

Weak<Stage> mainStage;

// The point in an object's own coordinates; nothing when the object is squeezed to nothing.
std::optional<Point> inside(const Matrix& placed, Point point) {
    // An inverse of nothing but zeros is taken as the sign that there is none.
    const Matrix inward = placed.inverse();
    return inward == Matrix{0, 0, 0, 0, 0, 0} ? std::nullopt : std::optional(inward.apply(point));
}

} // namespace

Stage::Stage(double width, double height, double pixelsPerUnit)
    : Sprite(Kind::STAGE), stageWidth_(width), stageHeight_(height), pixelsPerUnit_(pixelsPerUnit),
      frame_(std::make_unique<Frame>(*this)) {
    // The reference is weak, so a stage made after the first has gone takes its place.
    if (!mainStage)
        mainStage = this;
}

Stage::~Stage() = default;

Stage* Stage::main() {
    return mainStage;
}

void Stage::resize(double width, double height, double pixelsPerUnit) {
    stageWidth_ = width;
    stageHeight_ = height;
    pixelsPerUnit_ = pixelsPerUnit;
    frame_->resize();
    mark(changed_);
}

void Stage::setOrigin(Point origin) {
    origin_ = origin;
    // The size stays the same; this is for the frame's own resize and the mark, which a new origin
    // needs as well.
    resize(stageWidth_, stageHeight_, pixelsPerUnit_);
}

bool Stage::shows(const DisplayObject& object, Point& point, Point onStage) {
    if (!object.visible_ || object.isMask())
        return false;
    // The point is in the stage's own coordinates already.
    if (object.kind_ != Kind::STAGE) {
        const std::optional<Point> local = inside(object.matrix(), point);
        if (!local)
            return false;
        point = *local;
    }
    // Bounds and clip are tested with the point that was just converted. The mask may hang
    // elsewhere in the tree, so it gets the untouched stage point and its own stage matrix.
    return object.contentBounds().contains(point) && (!object.clip_ || object.clip_->contains(point)) &&
           (!object.mask_ || masks(*object.mask_, object.mask_->stageMatrix(), onStage));
}

// Only drawings count here: clips and masks within the mask are not asked, and visibility only of
// its children, not of the mask itself.
bool Stage::masks(const DisplayObject& mask, const Matrix& placed, Point point) {
    const std::optional<Point> local = inside(placed, point);
    if (!local)
        return false;
    if (mask.covers(*local))
        return true;
    const Sprite* container = mask.asContainer();
    return container && std::any_of(container->children().begin(), container->children().end(),
                                    [&](const Ref<DisplayObject>& child) {
                                        return child->visible_ && masks(*child, child->matrix(), *local);
                                    });
}

DisplayObject* Stage::findTarget(DisplayObject& object, Point point, Point onStage) {
    if (!shows(object, point, onStage))
        return nullptr;
    if (const Sprite* container = object.asContainer()) {
        const bool deeper = container->childrenTakePointer();
        if (!deeper && !object.takesPointer_)
            return nullptr;
        const auto& children = container->children();
        for (auto child = children.rbegin(); child != children.rend(); ++child) {
            DisplayObject* target = findTarget(**child, point, onStage);
            if (!target)
                continue;
            // A plain drawing does not become the target itself: the hit goes to the container
            // around it. When that container takes no pointer, the search goes on with the
            // children below, so a button under a decoration can still be hit.
            if (deeper && target->kind_ != Kind::DRAWING)
                return target;
            if (object.takesPointer_)
                return &object;
        }
    }
    return object.takesPointer_ && object.covers(point) ? &object : nullptr;
}

DisplayObject* Stage::targetAt(Point point) {
    DisplayObject* target = findTarget(*this, point, point);
    return target ? target : this;
}

void Stage::collect(DisplayObject& object, Point point, Point onStage, std::vector<Ref<DisplayObject>>& found) {
    if (!shows(object, point, onStage))
        return;
    // Being noted before its children, and those in list order, puts what lies lower first.
    if (object.covers(point))
        found.push_back(&object);
    if (const Sprite* container = object.asContainer())
        for (const Ref<DisplayObject>& child : container->children())
            collect(*child, point, onStage, found);
}

std::vector<Ref<DisplayObject>> Stage::objectsAt(Point point) {
    std::vector<Ref<DisplayObject>> found;
    collect(*this, point, point, found);
    return found;
}

void Stage::setFocus(DisplayObject* object) {
    const Ref<DisplayObject> former = focus_.get();
    const Ref<DisplayObject> next = object;
    if (former == next)
        return;
    // Set before either handler runs, so that both find the new focus in place.
    focus_ = object;
    if (former)
        former->handleFocus(false);
    if (next && focus_ == object) // it may have moved on
        next->handleFocus(true);
}

void Stage::press(Point position, bool ctrl, bool shift) {
    pointer_ = position;
    const Ref<DisplayObject> target = targetAt(position);
    pressed_ = target;
    setFocus(target->takesFocus() ? target.get() : nullptr);
    report({PointerEvent::DOWN, position, target, ctrl, shift}, pointerDown);
}

void Stage::move(Point position) {
    pointer_ = position;
    const Ref<DisplayObject> target = targetAt(position);
    report({PointerEvent::MOVE, position, target}, pointerMoved);
}

void Stage::release(Point position) {
    pointer_ = position;
    const Ref<DisplayObject> target = targetAt(position);
    const bool tap = pressed_ == target.get();
    pressed_ = nullptr;
    report({PointerEvent::UP, position, target}, pointerUp);
    if (!tap)
        return;

    const double now = Clock::milliseconds();
    if (target->takesDoubleTap() && lastTapped_ == target.get() && now - lastTapTime_ <= DOUBLE_TAP_TIME &&
        distance(position, lastTapPosition_) <= DOUBLE_TAP_DISTANCE) {
        // Forgotten, so that a third quick tap starts anew instead of making another double tap.
        // The second tap is reported as DOUBLE_TAP only, not as TAP too.
        lastTapped_ = nullptr;
        report({PointerEvent::DOUBLE_TAP, position, target}, doubleTapped);
        return;
    }
    lastTapped_ = target;
    lastTapTime_ = now;
    lastTapPosition_ = position;
    report({PointerEvent::TAP, position, target}, tapped);
}

void Stage::report(const PointerEvent& event, Signal<const PointerEvent&>& signal) {
    std::vector<Ref<DisplayObject>> chain; // whoever is called may take any of them apart
    for (DisplayObject* object = event.target; object; object = object->parent_)
        chain.push_back(object);
    const Ref<Stage> keep(this);
    for (const Ref<DisplayObject>& object : chain) {
        object->handlePointer(event);
        if (object->extras_)
            object->extras_->pointerEvents(event);
        // A stopped event reaches neither the parents further up nor the stage's signal.
        if (event.stopped)
            return;
    }
    signal(event);
}

void Stage::dropLostFocus() {
    if (focus_ && focus_->stage() != this)
        setFocus(nullptr);
}

void Stage::key(const KeyEvent& event) {
    const Ref<Stage> keep(this);
    dropLostFocus();
    if (const Ref<DisplayObject> focused = focus_.get())
        focused->handleKey(event);
    (event.down ? keyPressed : keyReleased)(event);
}

void Stage::type(const std::string& text) {
    dropLostFocus();
    if (const Ref<DisplayObject> focused = focus_.get())
        focused->handleInput(text);
}

const std::vector<Rect>& Stage::paintFrame() {
    dropLostFocus();
    return frame_->update();
}

const Picture& Stage::frame() const {
    return frame_->picture();
}

bool Stage::savePng(const std::string& path) {
    paintFrame();
    return frame().savePng(path);
}
