/*
 * Joins the old and new bounds of each reachable part that moves, in the coordinates of the prompt
 * layer, and on destruction lays one veil over the whole area.
 */
#include "core/ui/core/ClosingRow.h"

#include "core/interactive/MouseDispatcher.h"
#include "core/ui/core/StageLayers.h"
#include "core/ui/core/TapVeil.h"

ClosingRow::~ClosingRow() {
    if (!changed_.isEmpty())
        TapVeil::cover(changed_);
}

void ClosingRow::move(DisplayObject& part, double x, double y) {
    const bool matters = part.position() != Point{x, y} && MouseDispatcher::isInReach(part);
    if (matters)
        changed_ = changed_.joined(part.bounds(&StageLayers::prompt()));
    part.setPosition(x, y);
    if (matters)
        changed_ = changed_.joined(part.bounds(&StageLayers::prompt()));
}
