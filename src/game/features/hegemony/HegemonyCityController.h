/*
 * Declares a controller that adds nothing of its own to UnbuiltController.
 */
#pragma once
#include "game/frame/NotBuilt.h"

class HegemonyCityController : public UnbuiltController {};
