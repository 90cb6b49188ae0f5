/*
 * Draws a road as one to three copies of an arrow picture and fades it while the point it leads to
 * is dim.
 */
#include "game/features/dungeon/FormationRoadArrow.h"

#include "core/res/ResourceStore.h"
#include "game/features/dungeon/FormationPointItem.h"

#include <algorithm>

FormationRoadArrow::FormationRoadArrow(int point)
    : pointId(point), arrow_(ResourceStore::getImgData("formation_arrow")) {
    setTakesPointer(false);
    setChildrenTakePointer(false);
    add(shape_);
}

void FormationRoadArrow::setLength(double length) {
    if (!arrow_)
        return;
    // Integer division counts whole arrows: with a picture 40 wide, a length of 100 gives 2 and a
    // width of 80, and a length of 30 is raised from 0 to 1.
    const double width = arrow_->width() * std::clamp(int(length) / arrow_->width(), 1, 3);
    shape_->drawing().clear().fill(arrow_).rect({0, 0, width, double(arrow_->height())});
    shape_->setPosition(-width, -double(arrow_->height()));
}

void FormationRoadArrow::setState(int state) {
    setAlpha(state == FormationPointItem::POINT_DIM ? 0.6 : 1);
}
