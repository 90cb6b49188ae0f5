#pragma once
#include "game/frame/NotBuilt.h"

class FriendPanel : public UnbuiltView {};
