/*
 * Registers the makers of features under their turn and type name, which a multimap keeps sorted,
 * and files the events of each feature by name.
 */
#include "demo/server/DemoFeature.h"

namespace {

// Built on the first call, so that a Listed object in another file can register while globals are
// still being built, in whatever order.
DemoFeature::Makers& listed() {
    static DemoFeature::Makers all;
    return all;
}

} // namespace

void DemoFeature::list(Turn turn, const std::type_info& feature, Maker maker) {
    listed().emplace(std::pair(turn, feature.name()), maker);
}

const DemoFeature::Makers& DemoFeature::makers() {
    return listed();
}

DemoFeature::DemoFeature(DemoPlayer& owner) : player(owner) {}
DemoFeature::~DemoFeature() = default;

void DemoFeature::add(const std::string& name, const Event& event) {
    events[name] = event;
}
