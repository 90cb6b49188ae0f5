/*
 * An empty controller that takes all its behaviour from UnbuiltController.
 */
#pragma once
#include "game/frame/NotBuilt.h"

class CooldownQueueController : public UnbuiltController {};
