#pragma once
#include "game/frame/NotBuilt.h"

class CampBattleMapView : public UnbuiltView {};
