#include "core/ani/AnimationData.h"

#include "core/load/MemoryStats.h"
#include "core/load/ResourceLoader.h"
#include "core/log/DebugLogConsole.h"
#include "runtime/app/Loop.h"
#include "runtime/base/Numbers.h"
#include "runtime/base/Text.h"
#include "runtime/files/Packing.h"

#include <algorithm>

namespace {

struct Waiting {
    AnimationData::Loaded done;
    LoadItem::Handler failed;
};

// Who waits for a file, by its path, as long as it is on its way.
std::map<std::string, std::vector<Waiting>> decodeCallBackList;

// What somebody plays or keeps, by its path. The loader remembers only the files used last.
std::unordered_map<std::string, Weak<AnimationData>> alive;

// Everybody gets an answer, whatever the others do with theirs.
template <class Answer> void answerAll(const std::string& path, const Answer& answer) {
    if (const auto waiting = decodeCallBackList.extract(path))
        for (const Waiting& one : waiting.mapped())
            Loop::guard([&] { answer(one); });
}

void onFailed(LoadItem& item) {
    answerAll(item.realUrl, [&](const Waiting& waiting) { waiting.failed(item); });
}

void onLoaded(LoadItem& item) {
    if (!item.decoded) {
        try {
            item.decoded = make<AnimationData>(item.realUrl, item.bytes);
            item.bytes = {};
        } catch (const DataError& error) {
            DebugLogConsole::error("damaged animation", item.realUrl, error.what());
            item.reject();
            return onFailed(item);
        }
    }
    const Ref<AnimationData> data = item.decoded.as<AnimationData>();
    std::erase_if(alive, [](const auto& known) { return !known.second; });
    alive[item.realUrl] = data;
    answerAll(item.realUrl, [&](const Waiting& waiting) { waiting.done(*data); });
}

} // namespace

void AnimationData::load(const std::string& path, const Loaded& done, const LoadItem::Handler& failed, int priority) {
    if (const auto found = alive.find(path); found != alive.end() && found->second) {
        const Ref<AnimationData> data = found->second.get();
        ResourceLoader::Instance().getCachedItem(path); // it has been used once more
        return Loop::guard([&] { done(*data); });
    }
    std::vector<Waiting>& waiting = decodeCallBackList[path];
    const bool isOnItsWay = !waiting.empty();
    if (std::none_of(waiting.begin(), waiting.end(), [&](const Waiting& one) { return one.done == done; }))
        waiting.push_back({done, failed});
    if (!isOnItsWay)
        ResourceLoader::Instance().loadFile(path, &onLoaded, {}, &onFailed, true, priority);
}

AnimationData::AnimationData(const std::string& path, ByteView file) : resPath(path) {
    PackedReader reader(file);
    const Xml header = Xml::parse(reader.readUTF());
    for (const Xml& element : header.children()) {
        Action action;
        action.frameTime = std::clamp(toInt(element.attribute("time")), 1, 60'000);
        for (const std::string& place : split(element.text(), ":")) {
            std::vector<std::string> numbers = split(place, ",");
            numbers.resize(4);
            if (!place.empty())
                action.frames.push_back({toInt(numbers[0]), toInt(numbers[1]), toInt(numbers[2]), toInt(numbers[3])});
        }
        actions_[toInt(element.attribute("action"))] = std::move(action);
    }
    for (int left = toInt(header.attribute("num")); left > 0; --left) {
        std::vector<std::string> line = split(reader.readUTF(), ",");
        line.resize(2);
        pixelData_[line[0]] = reader.readBytes(size_t(std::max(toInt(line[1]), 0)));
    }
}

const AnimationData::Action* AnimationData::find(int action) const {
    const auto found = actions_.find(action);
    return found == actions_.end() ? nullptr : &found->second;
}

int AnimationData::frameCount(int action) const {
    const Action* found = find(action);
    return found ? int(found->frames.size()) : 0;
}

int AnimationData::frameTime(int action) const {
    const Action* found = find(action);
    return found ? found->frameTime : 1;
}

const AnimationFrame* AnimationData::getFrame(int action, int index) {
    if (index < 0 || index >= frameCount(action))
        return nullptr;
    const std::string name = getImageName(action, index);
    const auto [found, isNew] = frameCache_.try_emplace(name);
    AnimationFrame& frame = found->second;
    if (!isNew)
        return &frame;

    const Place& place = find(action)->frames[size_t(index)];
    frame.x = place.x;
    frame.y = place.y;
    const auto pixels = pixelData_.extract(name);
    const int64_t size = int64_t(4) * std::max(place.width, 0) * std::max(place.height, 0);
    if (pixels && size > 0 && size <= int64_t(pixels.mapped().size())) { // else there is nothing to be seen
        frame.data = Picture::fromArgb(place.width, place.height, ByteView(pixels.mapped()).first(size_t(size)));
        MemoryStats::sumSize(MemoryStats::FRAME, name, *frame.data);
    }
    return &frame;
}

std::string AnimationData::getImageName(int action, int index) {
    return std::to_string(action) + (index < 10 ? "00" : "0") + std::to_string(index);
}

void AnimationData::release() {
    frameCache_.clear();
    pixelData_.clear();
}
