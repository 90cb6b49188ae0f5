/*
 * Declares handlers for five friend messages through the macro for unbuilt ones.
 */
#pragma once
#include "game/frame/UnbuiltHandlers.h"

UNBUILT_HANDLERS(FriendMessageHandlers, GC_FRIEND_ADDED, GC_FRIEND_REMOVED, GC_FRIEND_LIST, GC_FRIEND_STATUS,
                 GC_FRIEND_PRESENT_DONE);
