#pragma once
#include "demo/artist/Artwork.h"
#include "demo/artist/Words.h"
#include "runtime/base/Bytes.h"
#include "runtime/display/Picture.h"

#include <map>
#include <vector>

// A film of one figure or effect. Its pictures lie around the point where the figure stands.
struct Animation {
    struct Frame {
        int x;
        int y;
        Ref<Picture> picture;
    };
    struct Action { // 0 standing, 1 running, 2 attacking; effects only have 0
        int number;
        int frameTime; // ms
        std::vector<Frame> frames;
    };
    std::vector<Action> actions;

    // A frame around a point of the artwork, cut to what can be seen.
    static Frame frameOf(const Artwork &art, Point anchor);

    Bytes file() const;                                         // as docs/formats.md describes it
    static std::vector<Ref<Picture>> picturesOf(ByteView file); // in their order, to look at
};

// What the only layer of an animation's recipe can be.
using Motion = Animation (*)(const Words &);
const std::map<std::string, Motion> &motions();

namespace Effects {
Animation ring(const Words &);
Animation arrow(const Words &);
Animation burst(const Words &);
Animation flame(const Words &);
Animation aura(const Words &);
Animation bolt(const Words &);
Animation slash(const Words &);
Animation mark(const Words &);
Animation frame(const Words &);
Animation title(const Words &);
} // namespace Effects

namespace Figures {
Animation figure(const Words &);
} // namespace Figures
