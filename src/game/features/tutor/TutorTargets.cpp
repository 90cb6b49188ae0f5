#include "game/features/tutor/TutorTargets.h"

#include <map>

namespace {

// A finder holds its window weakly: once that is gone, it finds nothing.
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
