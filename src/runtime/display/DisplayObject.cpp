/*
 * Holds the place and look of an object and turns every real change into flags for the next frame.
 * Setters store a new value and end in `mark`, which raises a flag and tells the containers above.
 * Changes of place or size also pass through `contentChanged`, which drops the cached bounds up
 * the tree until `contentBounds` measures again. Coordinates travel by way of the stage:
 * `stageMatrix` joins the matrices from the object upwards, and its inverse leads back down.
 */
#include "runtime/display/DisplayObject.h"

#include "runtime/display/FilterRaster.h"
#include "runtime/display/Frame.h"
#include "runtime/display/Painted.h"
#include "runtime/display/Sprite.h"
#include "runtime/display/Stage.h"

#include <cmath>
#include <numbers>

DisplayObject::DisplayObject() = default;

DisplayObject::DisplayObject(Kind kind) : kind_(kind) {}

DisplayObject::~DisplayObject() {
    if (parent_) // it stands inside another object, or on the stack, and goes before its container does
        parent_->remove(this);
    if (DisplayObject* masked = masked_)
        masked->mark(masked->changed_); // from now on it shows whole
    if (DisplayObject* mask = mask_)
        mask->mark(mask->changed_); // it is drawn again
}

void DisplayObject::setPosition(Point position) {
    if (position.x == x_ && position.y == y_)
        return;
    x_ = position.x;
    y_ = position.y;
    moved();
}

void DisplayObject::setScaleX(double scale) {
    if (scale == scaleX_)
        return;
    scaleX_ = scale;
    moved();
}

void DisplayObject::setScaleY(double scale) {
    if (scale == scaleY_)
        return;
    scaleY_ = scale;
    moved();
}

void DisplayObject::setScale(double scale) {
    setScaleX(scale);
    setScaleY(scale);
}

void DisplayObject::setRotation(double degrees) {
    // The remainder lies from -180 to 180: 270 becomes -90, and 540 becomes -180, which the next
    // step turns into 180. So each direction has one value, and the comparison below finds equal
    // ones.
    degrees = std::remainder(degrees, 360);
    if (degrees == -180)
        degrees = 180;
    if (degrees == rotation_)
        return;
    rotation_ = degrees;
    moved();
}

double DisplayObject::width() const {
    return matrix().apply(contentBounds()).width;
}

double DisplayObject::height() const {
    return matrix().apply(contentBounds()).height;
}

void DisplayObject::setWidth(double width) {
    // Content 100 wide at scale -1, set to 50, gets scale -0.5. Without any content there is
    // nothing to divide by, and the scale stays.
    if (const double unscaled = contentBounds().width; unscaled > 0)
        setScaleX(std::copysign(width / unscaled, scaleX_)); // what is mirrored stays so
}

void DisplayObject::setHeight(double height) {
    if (const double unscaled = contentBounds().height; unscaled > 0)
        setScaleY(std::copysign(height / unscaled, scaleY_));
}

void DisplayObject::setSize(double width, double height) {
    setWidth(width);
    setHeight(height);
}

void DisplayObject::setAlpha(double alpha) {
    if (alpha == alpha_)
        return;
    alpha_ = alpha;
    mark(changed_);
}

void DisplayObject::setVisible(bool visible) {
    if (visible == visible_)
        return;
    visible_ = visible;
    mark(changed_);
}

const DisplayObject& DisplayObject::root() const {
    const DisplayObject* top = this;
    while (top->parent_)
        top = top->parent_;
    return *top;
}

const Sprite* DisplayObject::asContainer() const {
    return kind_ == Kind::CONTAINER || kind_ == Kind::STAGE ? static_cast<const Sprite*>(this) : nullptr;
}

Stage* DisplayObject::stage() const {
    const DisplayObject& top = root();
    return top.kind_ == Kind::STAGE ? const_cast<Stage*>(static_cast<const Stage*>(&top)) : nullptr;
}

void DisplayObject::removeFromParent() {
    if (parent_)
        parent_->remove(this);
}

Rect DisplayObject::bounds(const DisplayObject* space) const {
    if (space == this)
        return contentBounds();
    // Both objects are brought to the same outermost coordinates, so neither has to lie in the
    // other.
    const Matrix toStage = stageMatrix();
    return (space ? toStage.then(space->stageMatrix().inverse()) : toStage).apply(contentBounds());
}

Point DisplayObject::toStage(Point local) const {
    return stageMatrix().apply(local);
}

Point DisplayObject::fromStage(Point point) const {
    return stageMatrix().inverse().apply(point);
}

Point DisplayObject::pointer() const {
    const Stage* shownOn = stage();
    return fromStage(shownOn ? shownOn->pointerPosition() : Point{});
}

void DisplayObject::setClip(std::optional<Rect> clip) {
    if (clip == clip_)
        return;
    clip_ = clip;
    mark(changed_);
}

// `mask_` here and `masked_` on the mask are two ends of one link and must change together. The
// former mask is released first, then whatever object the new mask served. Each object that gains
// or loses a part in this is marked, since a mask itself is not drawn.
void DisplayObject::setMask(DisplayObject* mask) {
    if (mask == mask_ || mask == this)
        return;
    if (DisplayObject* former = mask_) {
        former->masked_ = nullptr;
        former->mark(former->changed_);
    }
    mask_ = mask;
    if (mask) {
        if (DisplayObject* other = mask->masked_) { // a mask serves one object
            other->mask_ = nullptr;
            other->mark(other->changed_);
        }
        mask->masked_ = this;
        mask->mark(mask->changed_);
    }
    mark(changed_);
}

void DisplayObject::setBlend(Blend blend) {
    if (blend == blend_)
        return;
    blend_ = blend;
    mark(changed_);
}

DisplayObject::Extras& DisplayObject::extras() {
    if (!extras_)
        extras_ = std::make_unique<Extras>();
    return *extras_;
}

// Objects without extras share one neutral value, so reading, or setting what is already the
// default, allocates nothing.
const ColorTransform& DisplayObject::colorTransform() const {
    static const ColorTransform none;
    return extras_ ? extras_->color : none;
}

void DisplayObject::setColorTransform(const ColorTransform& transform) {
    if (transform == colorTransform())
        return;
    extras().color = transform;
    mark(changed_);
}

const Filters& DisplayObject::filters() const {
    static const Filters none;
    return extras_ ? extras_->filters : none;
}

void DisplayObject::setFilters(Filters filters) {
    if (filters == this->filters())
        return;
    // Asked before the new filters are stored, while the old reach can still be compared. Only
    // another reach makes the cached measurements wrong.
    if (FilterRaster::reach(filters) != FilterRaster::reach(this->filters()))
        contentChanged();
    extras().filters = std::move(filters);
    mark(changed_);
}

Signal<const PointerEvent&>& DisplayObject::pointerEvents() {
    return extras().pointerEvents;
}

bool DisplayObject::covers(Point local) const {
    return ownBounds().contains(local);
}

const Rect& DisplayObject::contentBounds() const {
    if (!contentKnown_) {
        content_ = measureContent();
        // The reach is that of the widest child plus the object's own: children with 4 and 10
        // under an own reach of 3 give 13.
        filterReach_ = 0;
        if (const Sprite* container = asContainer())
            for (const Ref<DisplayObject>& child : container->children())
                filterReach_ = std::max(filterReach_, child->filterReach_);
        filterReach_ += static_cast<float>(FilterRaster::reach(filters()));
        contentKnown_ = true;
    }
    return content_;
}

void DisplayObject::repaint() {
    mark(ownChanged_);
}

void DisplayObject::resized() {
    contentChanged();
    mark(ownChanged_);
}

// The own bounds are measured before scaling and stay valid, so only those from the parent upwards
// are dropped.
void DisplayObject::moved() {
    if (parent_)
        parent_->contentChanged();
    mark(changed_);
}

void DisplayObject::contentChanged() {
    // Bounds that are known imply known bounds for everything inside. So once an object's are
    // unknown, those of all containers above are too, and the walk can end there.
    for (DisplayObject* object = this; object && object->contentKnown_; object = object->parent_) {
        object->contentKnown_ = false;
        if (object->isAway_) // it may have grown into sight
            object->mark(object->changed_);
    }
}

// The walk ends at the first container that already has `childChanged_`, because those above it
// then have it as well. Whoever clears these flags must keep to that, or later changes below would
// go unnoticed.
void DisplayObject::mark(bool& flag) {
    flag = true;
    for (DisplayObject* above = parent_; above && !above->childChanged_; above = above->parent_)
        above->childChanged_ = true;
}

void DisplayObject::uncover() {
    if (!painted_ || painted_->place.isEmpty())
        return;
    // Emptied as it is taken, so a second call before the next painting adds nothing.
    const Area place = std::exchange(painted_->place, {});
    for (DisplayObject* above = parent_; above; above = above->parent_) {
        if (above->kind_ == Kind::STAGE)
            static_cast<Stage*>(above)->frame_->add(place);
        // Inside a composed picture the place belongs to that picture, so it is made anew and the
        // walk goes no further.
        if (above->painted_ && above->painted_->composed) {
            above->painted_->composed->stale = true;
            return;
        }
    }
}

// An object that was never painted has no version to compare with. Children that were out of sight
// are skipped with all that they contain.
void DisplayObject::findRedrawnPictures() {
    if (painted_ && painted_->picturesVersion != picturesVersion())
        repaint();
    if (const Sprite* container = asContainer())
        for (const Ref<DisplayObject>& child : container->children())
            if (!child->isAway_)
                child->findRedrawnPictures();
}

Matrix DisplayObject::matrix() const {
    if (rotation_ == 0)
        return {scaleX_, 0, 0, scaleY_, x_, y_};
    double cosine, sine;
    // Covers 90, -90 and 180, as 0 has returned above. For -90 the cosine is 0 and the sine -1,
    // without the tiny remainders that `std::cos` would leave.
    if (std::fmod(rotation_, 90) == 0) { // exact, so that pictures turned by a quarter stay sharp
        cosine = rotation_ == 180 ? -1 : 0;
        sine = rotation_ == 180 ? 0 : rotation_ / 90;
    } else {
        const double angle = rotation_ * std::numbers::pi / 180;
        cosine = std::cos(angle);
        sine = std::sin(angle);
    }
    return {cosine * scaleX_, sine * scaleX_, -sine * scaleY_, cosine * scaleY_, x_, y_};
}

Matrix DisplayObject::stageMatrix() const {
    Matrix toStage;
    // Stops below the stage, whose own matrix is left out. Off the stage, the matrix of the
    // topmost container is included.
    for (const DisplayObject* object = this; object && object->kind_ != Kind::STAGE; object = object->parent_)
        toStage = toStage.then(object->matrix());
    return toStage;
}
