#pragma once
#include "game/frame/NotBuilt.h"

class PrivateChatPanel : public UnbuiltView {};
