#pragma once
#include "game/frame/NotBuilt.h"

class SettingsPanel : public UnbuiltView {};
