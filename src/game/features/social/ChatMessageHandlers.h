/*
 * Declares handlers for three chat messages through the macro for unbuilt ones.
 */
#pragma once
#include "game/frame/UnbuiltHandlers.h"

UNBUILT_HANDLERS(ChatMessageHandlers, GC_CHAT_MSG, GC_PRIVATECHAT_MSG, GC_PRIVATECHAT_PANEL);
