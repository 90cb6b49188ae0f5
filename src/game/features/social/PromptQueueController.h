/*
 * A controller that adds nothing to what UnbuiltController gives it.
 */
#pragma once
#include "game/frame/NotBuilt.h"

class PromptQueueController : public UnbuiltController {};
