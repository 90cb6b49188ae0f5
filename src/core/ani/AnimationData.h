#pragma once
#include "core/ani/AnimationFile.h"
#include "core/load/LoadItem.h"

#include <map>
#include <string>
#include <unordered_map>
#include <vector>

class PackedReader;

// The content of an animation file, shared by all that play it. A picture is made of its pixels when it is first shown.
class AnimationData : public Object {
public:
    using Loaded = Callback<void(AnimationData&)>;

    // One of both is called, `done` maybe before this returns. However many ask for a file, it is loaded and read once,
    // and again only when nobody has it any more: see SceneAnimations for those that must not come late.
    static void load(const std::string& path, const Loaded& done, const LoadItem::Handler& failed, int priority = 0);

    // Reads the whole file at once. Throws DataError when it is damaged.
    AnimationData(const std::string& path, ByteView file);

    const std::string resPath;
    int frameCount(int action) const;
    int frameTime(int action) const;                       // in ms, at least 1
    const AnimationFrame* getFrame(int action, int index); // nothing when there is no such frame
    static std::string getImageName(int action, int index);
    void release(); // forgets all pictures

private:
    class Reading;
    template <class T, class... Args> friend Ref<T> make(Args&&... args);
    explicit AnimationData(const std::string& path) : resPath(path) {} // without anything
    void readActions(PackedReader& file);
    size_t readPicture(PackedReader& file); // how large it is

    struct Place {
        int x, y, width, height;
    };
    struct Action {
        int frameTime = 1;
        std::vector<Place> frames;
    };
    const Action* find(int action) const;

    std::map<int, Action> actions_;
    int left_ = -1; // so many pictures are still to be read, once the actions are known
    struct Pixels {
        PictureMemory memory;
        Bytes bytes;
    };
    std::unordered_map<std::string, Pixels> pixelData_; // of pictures that nobody has seen yet
    std::unordered_map<std::string, AnimationFrame> frameCache_;
};
