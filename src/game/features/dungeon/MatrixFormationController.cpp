#include "game/features/dungeon/MatrixFormationController.h"

#include "game/features/dungeon/MatrixFormationMapView.h"
#include "game/frame/ViewManager.h"

#include <algorithm>

namespace {

MatrixFormationMapView& view() {
    return views().formation();
}

} // namespace

void MatrixFormationController::onFormationList(const FormationDungeonList& list) {
    matrixList_ = list;
    remixTmpl();
}

void MatrixFormationController::onFormationTemplates(const FormationDungeonList& templates) {
    templates_ = templates;
    remixTmpl();
}

// Once both lists are there, the hidden points follow those that each formation has itself.
void MatrixFormationController::remixTmpl() {
    using Point = FormationDungeonGroupRecord;
    if (matrixList_.empty() || templates_.empty())
        return;
    for (const auto& formation : matrixList_) {
        std::vector<Point>& points = formation->pointList;
        std::erase_if(points, [](const Point& point) { return point.pointKind == Point::POINT_HIDDEN; });
        const auto found =
            std::ranges::find(templates_, formation->formationId, [](const auto& other) { return other->formationId; });
        if (found == templates_.end())
            continue;
        for (Point hidden : (*found)->pointList) {
            hidden.pointKind = Point::POINT_HIDDEN;
            points.push_back(std::move(hidden));
        }
    }
    view().setMatrixList(matrixList_);
}

void MatrixFormationController::onFormationState(const std::vector<FormationDungeonStateRecord>& formations,
                                                 const std::vector<FormationDungeonStateRecord>& points,
                                                 const std::vector<FormationDungeonStateRecord>& keepers) {
    view().setStates(formations, points, keepers);
}

void MatrixFormationController::onRaidsInfo(int experience, int itemTemplateId) {
    view().showRaidsInfo(experience, itemTemplateId);
}

void MatrixFormationController::onRaidsEnd() {
    view().endRaids();
}

void MatrixFormationController::clear() {
    matrixList_.clear();
    templates_.clear();
}
