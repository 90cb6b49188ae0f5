#include "core/ani/SceneAnimations.h"

// One call of `load`. It ends with its owner, and what still arrives then finds nobody.
struct SceneAnimations::Reading : Object {
    size_t left;
    Callback<void()> ready;

    Reading(size_t files, const Callback<void()>& ready) : left(files), ready(ready) {}
    void onEnded() {
        if (--left == 0)
            ready();
    }
};

void SceneAnimations::load(const std::vector<std::string>& paths, const Callback<void()>& ready) {
    std::erase_if(readings_, [](const Ref<Reading>& reading) { return reading->left == 0; });
    const Ref<Reading> reading = make<Reading>(paths.size() + 1, ready);
    readings_.push_back(reading);
    for (const std::string& path : paths) {
        const auto keep = [this, ended = reading.get()](AnimationData& data) {
            kept_.push_back(&data);
            ended->onEnded();
        };
        AnimationData::load(path, {reading.get(), keep}, {reading, &Reading::onEnded});
    }
    reading->onEnded(); // not before all have been asked for
}

void SceneAnimations::clear() {
    kept_.clear();
    readings_.clear();
}
