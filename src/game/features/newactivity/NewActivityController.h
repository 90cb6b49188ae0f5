#pragma once
#include "game/frame/NotBuilt.h"

class NewActivityController : public UnbuiltController {};
