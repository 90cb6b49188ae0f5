/*
 * Loads animation files, reads them in small pieces and answers everybody who waits for them.
 * `load` answers at once when somebody still holds the data; else the caller joins the list for
 * that path, and only the first one there starts the loader. `Reading` takes the loaded bytes and
 * reads the actions, then the pictures, until `answer` or `refuse` empties the list. The pixels
 * stay plain bytes until `getFrame` makes a picture of them.
 */
#include "core/ani/AnimationData.h"

#include "core/load/MemoryStats.h"
#include "core/load/ResourceLoader.h"
#include "core/log/DebugLogConsole.h"
#include "runtime/app/Loop.h"
#include "runtime/app/Piecework.h"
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
    // The list is taken out before anybody is called. A callback that asks for the same path again
    // thus begins a new list, instead of changing the one that is being walked through.
    if (const auto waiting = decodeCallBackList.extract(path))
        for (const Waiting& one : waiting.mapped())
            Loop::guard([&] { answer(one); });
}

void onFailed(LoadItem& item) {
    answerAll(item.realUrl, [&](const Waiting& waiting) { waiting.failed(item); });
}

// Its content cannot be read, because it is damaged or more than the memory holds.
void refuse(LoadItem& item, const std::exception& error) {
    DebugLogConsole::error("unreadable animation", item.realUrl, error.what());
    item.reject();
    onFailed(item);
}

void answer(LoadItem& item) {
    const Ref<AnimationData> data = item.decoded.as<AnimationData>();
    // Entries whose data nobody holds any more are swept out whenever a file arrives, so the map
    // does not keep growing with old paths.
    std::erase_if(alive, [](const auto& known) { return !known.second; });
    alive[item.realUrl] = data;
    answerAll(item.realUrl, [&](const Waiting& waiting) { waiting.done(*data); });
}

} // namespace

// One file that is being read, a few pictures at a time.
class AnimationData::Reading : public Object {
public:
    static void onLoaded(LoadItem& item) {
        // An item that was read before still has its content, but no bytes: `next` has dropped
        // them.
        if (item.decoded)
            return answer(item);
        // Damage can already show while the reader is being made, before the first piece.
        try {
            const Ref<Reading> reading = make<Reading>(item);
            // The Reference in the lambda is what keeps the reading alive between its pieces.
            Piecework::add([reading] { return reading->next(); });
        } catch (const std::exception& error) {
            refuse(item, error);
        }
    }

    explicit Reading(LoadItem& item) : item_(&item), file_(item.bytes), data_(make<AnimationData>(item.realUrl)) {}

private:
    Piecework::Piece next() {
        size_t made = 0;
        try {
            // -1 means that the actions are still unread. A file without pictures has 0 after
            // this, and is finished within the same piece.
            if (data_->left_ < 0)
                data_->readActions(file_);
            // A picture is never divided, so the last one may carry a piece beyond its limit.
            while (data_->left_ > 0 && made < Piecework::PIECE)
                made += data_->readPicture(file_);
        } catch (const std::exception& error) {
            refuse(*item_, error);
            return {made};
        }
        if (data_->left_ > 0)
            return {made, true};
        // The content must be in the item before `answer`, which takes it from there. The bytes
        // are no longer needed once the last picture has been read.
        item_->decoded = data_;
        item_->bytes = {};
        answer(*item_);
        return {made};
    }

    const Ref<LoadItem> item_;
    PackedReader file_;
    const Ref<AnimationData> data_;
};

void AnimationData::load(const std::string& path, const Loaded& done, const LoadItem::Handler& failed, int priority) {
    if (const auto found = alive.find(path); found != alive.end() && found->second) {
        // The map holds the data only weakly, so this reference keeps it alive while `done` runs.
        const Ref<AnimationData> data = found->second.get();
        ResourceLoader::Instance().getCachedItem(path); // it has been used once more
        return Loop::guard([&] { done(*data); });
    }
    std::vector<Waiting>& waiting = decodeCallBackList[path];
    // This has to be asked before the caller is added, since the list is never empty afterwards.
    // Somebody who asks twice with the same `done` is answered once.
    const bool isOnItsWay = !waiting.empty();
    if (std::none_of(waiting.begin(), waiting.end(), [&](const Waiting& one) { return one.done == done; }))
        waiting.push_back({done, failed});
    // The caller is on the list before the loader is asked, in case it answers at once. `waiting`
    // must not be used after this, because an answer removes the list.
    if (!isOnItsWay)
        ResourceLoader::Instance().loadFile(path, &Reading::onLoaded, {}, &onFailed, true, priority);
}

AnimationData::AnimationData(const std::string& path, ByteView packed) : resPath(path) {
    PackedReader file(packed);
    readActions(file);
    while (left_ > 0)
        readPicture(file);
}

// Reads the header. For example, an action with time="100", action="3" and the text
// "-20,-80,40,90:-21,-80,42,90" gives action 3 two frames of 100 ms, each with x, y, width and
// height. The number of frames comes from these places, not from the `frame` attribute.
void AnimationData::readActions(PackedReader& file) {
    const Xml header = Xml::parse(file.readUTF());
    for (const Xml& element : header.children()) {
        Action action;
        // At least 1, because FrameAnimation divides by this time and by its multiples.
        action.frameTime = std::clamp(toInt(element.attribute("time")), 1, 60'000);
        for (const std::string& place : split(element.text(), ":")) {
            std::vector<std::string> numbers = split(place, ",");
            numbers.resize(4);
            if (!place.empty())
                action.frames.push_back({toInt(numbers[0]), toInt(numbers[1]), toInt(numbers[2]), toInt(numbers[3])});
        }
        actions_[toInt(element.attribute("action"))] = std::move(action);
    }
    // A negative number becomes 0, since below 0 `left_` would say that the header is still
    // unread.
    left_ = std::max(toInt(header.attribute("num")), 0);
}

// Before the pixels stands a line with name and size: "3001,15120" is frame 1 of action 3, with 42
// x 90 pixels of 4 bytes.
size_t AnimationData::readPicture(PackedReader& file) {
    std::vector<std::string> line = split(file.readUTF(), ",");
    line.resize(2);
    const size_t size = size_t(std::max(toInt(line[1]), 0));
    Bytes bytes = file.readBytes(size);
    pixelData_.insert_or_assign(line[0], Pixels{PictureMemory(int64_t(size)), std::move(bytes)});
    --left_;
    return size;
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

// The first call for a frame takes its pixels out of `pixelData_`, so they are not kept twice;
// later calls find it in the cache. A frame without usable pixels is cached as well, with its
// place but no picture. The pointer holds until `release` or the end of the data.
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
    // Counted in 64 bits, as 40,000 x 40,000 pixels of 4 bytes would already be too much for an
    // int.
    const int64_t size = int64_t(4) * std::max(place.width, 0) * std::max(place.height, 0);
    if (pixels && size > 0 && size <= int64_t(pixels.mapped().bytes.size())) { // else there is nothing to be seen
        frame.data = Picture::fromArgb(place.width, place.height, ByteView(pixels.mapped().bytes).first(size_t(size)));
        MemoryStats::sumSize(MemoryStats::FRAME, name, *frame.data);
    }
    return &frame;
}

// Action 1 has "1007" for frame 7, "1012" for frame 12 and "10100" for frame 100. AnimationFile
// names its pictures with this too, so both sides change together.
std::string AnimationData::getImageName(int action, int index) {
    return std::to_string(action) + (index < 10 ? "00" : "0") + std::to_string(index);
}

void AnimationData::release() {
    // The actions stay, so counts and times remain right, but `getFrame` then gives frames without
    // a picture.
    frameCache_.clear();
    pixelData_.clear();
}
