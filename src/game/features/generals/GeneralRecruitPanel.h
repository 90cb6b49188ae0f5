#pragma once
#include "game/frame/NotBuilt.h"

class GeneralRecruitPanel : public UnbuiltView {};
