#include "demo/server/DemoFeature.h"

namespace {

std::multimap<DemoFeature::Turn, DemoFeature::Maker>& listed() {
    static std::multimap<DemoFeature::Turn, DemoFeature::Maker> all;
    return all;
}

} // namespace

void DemoFeature::list(Turn turn, Maker maker) {
    listed().emplace(turn, maker);
}

const std::multimap<DemoFeature::Turn, DemoFeature::Maker>& DemoFeature::makers() {
    return listed();
}

DemoFeature::DemoFeature(DemoPlayer& owner) : player(owner) {}
DemoFeature::~DemoFeature() = default;

void DemoFeature::add(const std::string& name, const Event& event) {
    events[name] = event;
}
