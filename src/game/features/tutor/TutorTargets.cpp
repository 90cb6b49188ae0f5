#include "game/features/tutor/TutorTargets.h"

#include <map>

namespace {

// Who offers something is held weakly, so what is gone answers with nothing.
std::map<int, TutorTargets::Finder>& finders() {
    static std::map<int, TutorTargets::Finder> all;
    return all;
}

} // namespace

void TutorTargets::offer(Target target, const Finder& finder) {
    finders()[target] = finder;
}

DisplayObject* TutorTargets::find(Target target, int index) {
    const auto found = finders().find(target);
    return found == finders().end() ? nullptr : found->second(index);
}
