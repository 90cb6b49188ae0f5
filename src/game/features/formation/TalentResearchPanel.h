#pragma once
#include "game/frame/NotBuilt.h"

class TalentResearchPanel : public UnbuiltView {};
