/*
 * Lays out the points of one formation on a grid, joins them by road arrows and colours neither
 * itself: items and arrows are only told their state. setFormation rebuilds the view, taking its
 * items from a pool that grows and is reused, or shows the opening conditions instead. States are
 * stored by point id whether or not the point is on view, so they may arrive before or after the
 * formation. pointItems_ holds bare pointers to pooled items, which stay valid because the pool
 * never drops one here.
 */
#include "game/features/dungeon/FormationDetailView.h"

#include "core/res/ResourceStore.h"
#include "core/ui/img/SkinBitmap.h"
#include "core/ui/txt/BaseTextField.h"
#include "core/ui/txt/ScrollTextArea.h"
#include "game/features/dungeon/FormationPointItem.h"
#include "game/features/dungeon/FormationRoadArrow.h"

#include <cmath>

namespace {

constexpr int COLUMNS = 3;
constexpr double SPACE = 158; // from one cell to the next, both ways
constexpr double ARROWS = 20; // outside of it

// Where a road begins at the point that it leaves, and how far it is turned towards the next one.
struct RoadStart {
    Point place;
    double rotation;
};

// The differences run from the target to the start, so a positive dy means upwards and a positive
// dx means to the left. An angle of 0 therefore points left: a target 158 to the right gives
// atan2(0, -158), or 180 degrees, and one 158 below gives atan2(-158, 0), or -90.
RoadStart roadStart(const Rect& from, const Point& to) {
    const double dx = from.x - to.x, dy = from.y - to.y;
    const double middleX = from.x + std::floor(from.width / 2), middleY = from.y + std::floor(from.height / 2);
    const double top = from.y, bottom = from.y + from.height;
    const double rotation = std::atan2(dy, dx) * 180 / M_PI;
    // A level road begins at the side edge that faces the target; the others begin at the top or
    // bottom edge, shifted a little from the middle.
    if (dy == 0)
        return dx > 0 ? RoadStart{{from.x, middleY + 10}, 0} : RoadStart{{from.x + from.width, middleY}, 180};
    if (dy > 0) // upwards
        return {{dx > 0 ? middleX + 7 : middleX - 7, top}, rotation};
    if (dx == 0)
        return {{middleX + 7, bottom}, rotation};
    return {dx > 0 ? Point{middleX - 45, bottom} : Point{middleX + 60, bottom - 3}, rotation};
}

} // namespace

FormationDetailView::FormationDetailView()
    : background_(make<SkinBitmap>("formation_formationBg")),
      areaTxt_(make<ScrollTextArea>("", "matrix_detailInfoAreaTxt", false, false, true, false)),
      formationName_(make<BaseTextField>()), conditionTxt1_(make<BaseTextField>()),
      conditionTxt2_(make<BaseTextField>()) {
    dragThreshold = 20;
    isVerticalSwipe = false;
    add(background_);
    setShowArrows(true, ARROWS);

    areaTxt_->setStyleName("matrix_detailInfoArea");
    formationUI_->add(areaTxt_);
    formationUI_->add(roadLayer_);

    const auto description = BaseTextField::styled("detail_conditionDesc");
    description->fitHtml(ResourceStore::getHtmlLang("detail_conditionDesc"));
    formationName_->setStyleName("detail_formationName");
    conditionTxt1_->setStyleName("detail_conditionTxt1");
    conditionTxt2_->setStyleName("detail_conditionTxt2");
    for (const auto& line : {description, formationName_, conditionTxt1_, conditionTxt2_})
        unOpenDescUI_->add(line);
}

Point FormationDetailView::extent() const {
    return {background_->width(), background_->height()};
}

void FormationDetailView::setFormation(const FormationDungeonInfoRecord& formation, const Value::List& conditions) {
    roadLayer_->removeAll();
    roadArrows_.clear();
    pointItems_.clear();
    // The items are hidden rather than removed, since itemAt hands them out again from index 0.
    for (const Ref<FormationPointItem>& item : pointPool_)
        item->setVisible(false);
    // Any condition at all means closed, and the list must then hold at least three values, as the
    // texts below read entries 0 to 2.
    const bool isClosed = !conditions.empty();
    (isClosed ? formationUI_ : unOpenDescUI_)->removeFromParent();
    add(isClosed ? unOpenDescUI_ : formationUI_);
    if (isClosed) {
        formationName_->fitHtml(ResourceStore::getHtmlLang("detail_formationName", {conditions[0]}));
        conditionTxt1_->fitHtml(ResourceStore::getHtmlLang("detail_conditionTxt1", {conditions[1]}));
        conditionTxt2_->fitHtml(ResourceStore::getHtmlLang("detail_conditionTxt2", {conditions[2]}));
        for (const auto& line : {formationName_, conditionTxt1_, conditionTxt2_})
            line->setX((background_->width() - line->textWidth()) / 2);
        return;
    }

    const Point grid = ResourceStore::getStyle("matrix_formationPoint").place();
    const FormationPointItem* previous = nullptr;
    for (const FormationDungeonGroupRecord& point : formation.pointList) {
        if (point.pointKind == FormationDungeonGroupRecord::POINT_HIDDEN)
            break; // so are all that follow
        // The record counts cells from 1. Index 5 becomes cell 4, which is column 1 and row 1, so
        // 158 to the right of the grid's place and 158 below it. An index of 0 is treated like 1.
        const int cell = std::max(0, point.cellIndex - 1);
        // The number of points placed so far is the next index in the pool. This relies on
        // distinct point ids, as a repeated id would not raise the count.
        FormationPointItem& item = itemAt(pointItems_.size());
        item.setPosition(grid + Point{double(cell % COLUMNS), double(cell / COLUMNS)} * SPACE);
        item.setData(point, formation.formationId);
        item.setState(stateOf(point.pointId));
        item.setVisible(true);
        pointItems_[point.pointId] = &item;
        // The first point has no road leading to it. Both items have their position and data by
        // now, which addRoad needs for the place, the angle and the target's id.
        if (previous)
            addRoad(*previous, item);
        previous = &item;
    }
    areaTxt_->fitHtml(formation.areaText);
}

FormationPointItem& FormationDetailView::itemAt(size_t index) {
    while (pointPool_.size() <= index) {
        pointPool_.push_back(make<FormationPointItem>());
        // Assigned only when an item is made, so onPointClick has to be set on the view before
        // setFormation first asks for that item.
        pointPool_.back()->onPointClick = onPointClick;
        formationUI_->add(pointPool_.back());
    }
    return *pointPool_[index];
}

void FormationDetailView::addRoad(const FormationPointItem& from, const FormationPointItem& to) {
    const Point extent = from.extent();
    const auto [place, rotation] = roadStart({from.x(), from.y(), extent.x, extent.y}, to.position());
    const auto arrow = make<FormationRoadArrow>(to.pointId());
    // The distance runs from position to position, so one item's width comes off to leave the gap:
    // 158 apart with items 100 wide gives a road of 58.
    arrow->setLength(distance(from.position(), to.position()) - extent.x);
    arrow->setPosition(place);
    arrow->setRotation(rotation);
    arrow->setState(stateOf(to.pointId()));
    roadLayer_->add(arrow);
    roadArrows_.push_back(arrow);
}

void FormationDetailView::showWays(bool back, bool forward) {
    updateArrows(back, forward);
}

int FormationDetailView::stateOf(int pointId) const {
    const auto found = pointStates_.find(pointId);
    // A point whose state has not arrived counts as locked.
    return found == pointStates_.end() ? FormationPointItem::POINT_LOCK : found->second;
}

bool FormationDetailView::isPassable(int pointId) const {
    const int state = stateOf(pointId);
    // A stored state alone is not enough, because states of other formations are kept too. While
    // the formation is closed, pointItems_ is empty and no point is passable.
    return pointItems_.contains(pointId) &&
           (state == FormationPointItem::POINT_UNLOCK || state == FormationPointItem::POINT_PASS);
}

void FormationDetailView::setPointStates(const std::vector<FormationDungeonStateRecord>& states) {
    for (const auto& [id, state] : states) {
        pointStates_[id] = state;
        if (const auto shown = pointItems_.find(id); shown != pointItems_.end())
            shown->second->setState(state);
        // An arrow carries the id of the point it leads to, so it changes together with its target
        // and not with the point it leaves.
        for (const Ref<FormationRoadArrow>& arrow : roadArrows_)
            if (arrow->pointId == id)
                arrow->setState(state);
    }
}

// Empties the view but keeps the pool, so a later setFormation can use the items again. With the
// states forgotten, points count as locked until setPointStates brings new ones.
void FormationDetailView::destroy() {
    pointStates_.clear();
    pointItems_.clear();
    roadLayer_->removeAll();
    roadArrows_.clear();
    formationUI_->removeFromParent();
    unOpenDescUI_->removeFromParent();
    showWays(false, false);
}
