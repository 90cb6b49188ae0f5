#pragma once
#include "core/ani/AnimationFile.h"
#include "demo/artist/Artwork.h"
#include "demo/artist/Words.h"

#include <map>
#include <vector>

// The actions of a figure (standing, running, attacking) or the only one of an effect.
using Animation = std::vector<AnimationFile::Action>;

// A frame around a point of the artwork, cut to what can be seen.
AnimationFrame frameOf(const Artwork& art, Point anchor);

// What the only layer of an animation's recipe can be.
using Motion = Animation (*)(const Words&);
const std::map<std::string, Motion>& motions();

namespace Effects {
Animation ring(const Words&);
Animation arrow(const Words&);
Animation pointer(const Words&);
Animation burst(const Words&);
Animation flame(const Words&);
Animation aura(const Words&);
Animation halo(const Words&);
Animation bolt(const Words&);
Animation slash(const Words&);
Animation mark(const Words&);
Animation shower(const Words&);
Animation frame(const Words&);
Animation tide(const Words&);
Animation title(const Words&);
Animation hint(const Words&);
} // namespace Effects

namespace Figures {
Animation figure(const Words&);
} // namespace Figures

namespace Beasts {
Animation beast(const Words&);
} // namespace Beasts
