/*
 * Declares the handler for message prompts through the macro for unbuilt ones.
 */
#pragma once
#include "game/frame/UnbuiltHandlers.h"

UNBUILT_HANDLERS(MessagePromptHandlers, GC_MESSAGE_PROMPTS);
