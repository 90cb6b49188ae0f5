#pragma once
#include "game/frame/NotBuilt.h"

class NoticeBoardPanel : public UnbuiltView {};
