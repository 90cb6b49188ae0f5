#pragma once
#include "game/frame/UnbuiltHandlers.h"

UNBUILT_HANDLERS(StoryMessageHandlers, GC_PLAY_STORY);
