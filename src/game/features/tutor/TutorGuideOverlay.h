#pragma once
#include "game/frame/NotBuilt.h"

class TutorGuideOverlay {
public:
    static void pause() { notBuilt("TutorGuideOverlay::pause"); } // off the screen, its steps stay
    static void resumeTutor() { notBuilt("TutorGuideOverlay::resumeTutor"); }
    static void close() { notBuilt("TutorGuideOverlay::close"); }
};
