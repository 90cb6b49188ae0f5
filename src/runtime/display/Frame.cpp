/*
 * Keeps the pixels of a stage from one frame to the next. An update first looks for damage in the
 * tree, then clears and repaints each damaged area and returns those areas. A resize makes a new
 * picture, so all of it counts as damaged.
 */
#include "runtime/display/Frame.h"

#include "runtime/display/Painted.h"
#include "runtime/display/Painter.h"
#include "runtime/display/Picture.h"
#include "runtime/display/Stage.h"

Frame::Frame(Stage& stage) : stage_(stage) {
    resize();
}

Frame::~Frame() = default;

void Frame::resize() {
    const double scale = stage_.pixelsPerUnit();
    const Area size = Area::nearest({0, 0, stage_.stageWidth() * scale, stage_.stageHeight() * scale});
    picture_ = make<Picture>(std::max(1, size.right), std::max(1, size.bottom));
    damageAll();
}

void Frame::damageAll() {
    damage_.clear();
    damage_.add(Area::around(picture_->area()));
}

const std::vector<Rect>& Frame::update() {
    painted_.clear();
    // The counter covers all pictures, so a new value only tells that some picture was redrawn,
    // and the stage has to find out which.
    if (const uint32_t drawn = Picture::changes(); drawn != drawnPictures_) {
        drawnPictures_ = drawn;
        stage_.findRedrawnPictures();
    }
    masked_.follow(stage_);
    const Area whole = Area::around(picture_->area());
    const double scale = stage_.pixelsPerUnit();
    const Point origin = stage_.origin();
    const Canvas canvas{Matrix::translation(origin.x, origin.y).then(Matrix::scaling(scale, scale)), scale};
    if (stage_.isMarked())
        Placing(canvas, damage_, masked_).place(stage_, canvas.fromStage, {.window = whole});
    masked_.settle();
    if (damage_.isEmpty())
        return painted_;

    Painter painter(picture_->surface(), canvas, true);
    for (const Area& area : damage_.areas()) {
        painter.clear(area);
        painter.paint(stage_, canvas.fromStage, area);
        painted_.push_back(area.rect());
    }
    damage_.clear();
    picture_->changed();
    // Read after changed(), which counts the frame's own picture too; otherwise the next update
    // would search without need.
    drawnPictures_ = Picture::changes();
    return painted_;
}
