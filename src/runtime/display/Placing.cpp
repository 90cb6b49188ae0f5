#include "runtime/display/Placing.h"

#include "runtime/display/Painted.h"
#include "runtime/display/Sprite.h"

namespace {

// A composed picture with more pixels covers only what can be seen of it.
constexpr int64_t MOST_PIXELS = 4 << 20;

// Where an object's mask stands, seen from the object.
Matrix maskOf(const DisplayObject& object) {
    return object.mask()->stageMatrix().then(object.stageMatrix().inverse());
}

// Allows for the inexact sums of two ways to the stage.
bool same(const Matrix& a, const Matrix& b) {
    const double differences[] = {a.a - b.a, a.b - b.b, a.c - b.c, a.d - b.d, a.tx - b.tx, a.ty - b.ty};
    return std::all_of(std::begin(differences), std::end(differences), [](double d) { return std::abs(d) < 1e-6; });
}

} // namespace

void MaskedObjects::add(DisplayObject& object) {
    if (std::none_of(entries_.begin(), entries_.end(), [&](const Entry& entry) { return entry.object == &object; }))
        entries_.push_back({&object, maskOf(object)});
}

void MaskedObjects::follow(const DisplayObject& stage) {
    const bool anythingMoved = stage.isMarked();
    std::erase_if(entries_, [&](Entry& entry) {
        DisplayObject* object = entry.object;
        if (!object || !object->mask_ || &object->root() != &stage)
            return true;
        const bool mayHaveMoved = anythingMoved || &object->mask_->root() != &stage;
        const Matrix mask = mayHaveMoved ? maskOf(*object) : entry.mask;
        if (object->mask_->isMarked() || !same(mask, entry.mask))
            object->mark(object->changed_);
        entry.mask = mask;
        return false;
    });
}

void MaskedObjects::settle() {
    for (const Entry& entry : entries_)
        if (DisplayObject* mask = entry.object ? entry.object->mask_.get() : nullptr) {
            mask->uncover(); // where a hidden container still shows it
            settle(*mask);
        }
}

void MaskedObjects::settle(DisplayObject& object) {
    object.changed_ = object.ownChanged_ = false;
    if (object.painted_)
        object.painted_->composed.reset(); // it would not know of the change when the mask is shown again
    if (!std::exchange(object.childChanged_, false))
        return;
    if (const Sprite* container = object.asContainer())
        for (const Ref<DisplayObject>& child : container->children())
            if (child->isMarked())
                settle(*child);
}

void Placing::place(DisplayObject& object, const Matrix& matrix, Above above) {
    if (!object.painted_)
        object.painted_ = std::make_unique<DisplayObject::Painted>();
    DisplayObject::Painted& painted = *object.painted_;
    const bool isBack = above.shown && painted.place.isEmpty();
    above.shown &= !isBack;
    above.moved |= object.changed_ || isBack;
    object.changed_ = false;

    const auto leaveOut = [&] { // what changes in it keeps its marks until it shows again
        if (above.shown)
            damage_.add(painted.place);
        painted.place = {};
    };
    object.isAway_ = object.kind_ != DisplayObject::Kind::STAGE && !reaches(object, matrix, above.window);
    if (object.isAway_)
        return leaveOut();
    const Placed placed(object, matrix, above.alpha);
    if (!placed.shows(object))
        return leaveOut();
    if (isBack)
        object.findRedrawnPictures(); // nobody has looked while it was away
    above.alpha = placed.alpha;
    above.window = placed.cut(object, canvas_, above.window);
    if (object.mask_)
        masked_.add(object);
    if (placed.composed != bool(painted.composed)) { // what is remembered lies on another canvas
        if (above.shown)
            damage_.add(painted.place);
        painted.place = {};
        painted.composed = placed.composed ? std::make_unique<Composed>() : nullptr;
        above.shown = false;
    }
    if (placed.composed)
        placeComposed(object, placed, above);
    else
        painted.place = placeContent(object, placed, above);
}

// Whether anything of the object, or of what filters make of it, may lie in the window.
bool Placing::reaches(const DisplayObject& object, const Matrix& matrix, const Area& window) const {
    constexpr double ROUNDING = 4; // filters and the pictures kept of them begin at whole pixels
    const Rect covered = matrix.apply(object.contentBounds());
    const double reach = ROUNDING + object.filterReach_ * canvas_.pixelsPerUnit;
    return !covered.isEmpty() && covered.x - reach < window.right && covered.right() + reach > window.left &&
           covered.y - reach < window.bottom && covered.bottom() + reach > window.top;
}

Area Placing::placeContent(DisplayObject& object, const Placed& placed, const Above& above) {
    DisplayObject::Painted& painted = *object.painted_;
    if (above.moved || object.ownChanged_) {
        if (above.shown)
            damage_.add(painted.own);
        painted.own = Area::around(placed.matrix.apply(object.ownBounds())).grown(1).intersected(above.window);
        painted.picturesVersion = object.picturesVersion();
        damage_.add(painted.own);
    }
    object.ownChanged_ = false;
    object.childChanged_ = false;

    Area all = painted.own;
    if (const Sprite* container = object.asContainer())
        for (const Ref<DisplayObject>& child : container->children()) {
            if (above.moved || child->isMarked())
                place(*child, child->matrix().then(placed.matrix), above);
            all = all.joined(child->painted_->place);
        }
    return all;
}

void Placing::placeComposed(DisplayObject& object, const Placed& placed, const Above& above) {
    Composed& composed = *object.painted_->composed;
    Matrix shape = placed.matrix;
    shape.tx = shape.ty = 0;
    const bool reshaped = shape != composed.shape;

    // In there, neither its place nor its alpha matters, but only what has changed in it.
    Damage inside;
    Placing placing({object.stageMatrix().inverse().then(shape), canvas_.pixelsPerUnit}, inside, masked_);
    Placed shaped = placed;
    shaped.matrix = shape;
    const Area content = placing.placeContent(object, shaped, {1, Area::everything(), reshaped, !reshaped});

    const Area origin = placed.origin();
    const int reach = reachOfFilters(object, canvas_);
    Area area = content.grown(reach);
    if (area.size() > MOST_PIXELS)
        area = area.intersected(above.window.moved(-origin.left, -origin.top).grown(reach));
    composed.stale |= reshaped || !inside.isEmpty() || area != composed.area || object.filters() != composed.filters ||
                      object.colorTransform() != composed.color;
    composed.shape = shape;
    composed.area = area;
    composed.filters = object.filters();
    composed.color = object.colorTransform();

    Area& place = object.painted_->place;
    const Area before = place;
    place = area.moved(origin.left, origin.top).intersected(above.window);
    if (above.moved || composed.stale) {
        damage_.add(before);
        damage_.add(place);
    }
}
