#pragma once
#include "game/frame/NotBuilt.h"

class FriendController : public UnbuiltController {};
