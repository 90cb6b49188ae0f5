/*
 * Joins the two lists from the server into one set of formations and passes it, like the news of a
 * sweep, to the map view. The merge does nothing while either list is empty, so whichever comes
 * last sets it off. States that come before the view is made wait in earlyStates, from which the
 * view's constructor fetches them.
 */
#include "game/features/dungeon/MatrixFormationController.h"

#include "game/features/dungeon/MatrixFormationMapView.h"
#include "game/frame/ViewManager.h"

#include <algorithm>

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
        // Drops the hidden points of an earlier merge, so that a second run, say after new
        // templates, does not add them twice.
        std::erase_if(points, [](const Point& point) { return point.pointKind == Point::POINT_HIDDEN; });
        const auto found =
            std::ranges::find(templates_, formation->formationId, [](const auto& other) { return other->formationId; });
        // A formation without a template goes on with its own points alone.
        if (found == templates_.end())
            continue;
        // Taken by value, so that marking the point as hidden leaves the template itself as it
        // was.
        for (Point hidden : (*found)->pointList) {
            hidden.pointKind = Point::POINT_HIDDEN;
            points.push_back(std::move(hidden));
        }
    }
    views().formation.tell(&MatrixFormationMapView::setMatrixList, matrixList_);
}

void MatrixFormationController::onFormationState(const FormationDungeonStates& states) {
    if (MatrixFormationMapView* view = views().formation.ifMade())
        view->setStates(states);
    else
        earlyStates.push_back(states);
}

void MatrixFormationController::onRaidsInfo(int experience, int itemTemplateId) {
    views().formation.tell(&MatrixFormationMapView::showRaidsInfo, experience, itemTemplateId);
}

void MatrixFormationController::onRaidsEnd() {
    views().formation.tell(&MatrixFormationMapView::endRaids);
}

void MatrixFormationController::clear() {
    matrixList_.clear();
    templates_.clear();
    earlyStates.clear();
}
