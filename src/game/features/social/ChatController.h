#pragma once
#include "game/frame/NotBuilt.h"

class ChatController : public UnbuiltController {};
