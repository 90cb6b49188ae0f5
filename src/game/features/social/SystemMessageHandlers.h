/*
 * Declares handlers for seven system messages through the macro for unbuilt ones.
 */
#pragma once
#include "game/frame/UnbuiltHandlers.h"

UNBUILT_HANDLERS(SystemMessageHandlers, GC_SYSTEM_TIP, GC_PING_REPLY, GC_CONFIRM_DIALOG, GC_POPUP_NEWS,
                 GC_ASSISTANT_CHECK_STATE, GC_ASSISTANT_PANEL, GC_POPUP_NOTICE);
