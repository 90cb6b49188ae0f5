/*
 * Reads the steps of one guide out of the tutorial's XML, anew at each call. stepsOf picks the
 * guide by its id, readStep chooses the variant for the device, and read turns one element into
 * data.
 */
#include "game/features/tutor/TutorScript.h"

#include "core/Host.h"
#include "core/log/DebugLogConsole.h"
#include "core/res/ResourceStore.h"
#include "runtime/base/Numbers.h"

namespace {

TutorHighlightData read(const Xml& element) {
    const auto number = [&](const char* name) { return toInt(element.attribute(name)); };
    return {.x = number("x"),
            .y = number("y"),
            .w = number("w"),
            .h = number("h"),
            .lightText = element.attribute("text"),
            .type = element.attribute("type"),
            .arrowDir = element.attribute("arrowDir"),
            .lightTarget = element.attribute("lightTarget"),
            .dimScreen = element.attribute("dimScreen") != "false"};
}

TutorStep readStep(const Xml& step) {
    // A tablet takes `phone` where the step has no `pad`. A step with neither is still kept, as an
    // empty one, so the numbers of the later steps do not shift.
    const bool isForPads = Host::instance().isIPad() && step.child("pad");
    TutorStep elements;
    // Within a variant the lights come before the hints, whatever their order in the XML.
    for (const Xml& variant : step.children(isForPads ? "pad" : "phone"))
        for (const char* kind : {"lightRect", "lightText"})
            for (const Xml& element : variant.children(kind))
                elements.push_back(read(element));
    return elements;
}

} // namespace

std::vector<TutorStep> TutorScript::stepsOf(int tutorId) {
    const Xml& script = ResourceStore::tutorRes;
    if (!script)
        DebugLogConsole::error("tutorXml is null");
    std::vector<TutorStep> steps;
    for (const Xml& guide : script.children("quest"))
        if (toInt(guide.attribute("id")) == tutorId)
            for (const Xml& step : guide.children("step"))
                steps.push_back(readStep(step));
    return steps;
}
