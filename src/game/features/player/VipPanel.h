/*
 * A placeholder view, which adds nothing of its own to UnbuiltView.
 */
#pragma once
#include "game/frame/NotBuilt.h"

class VipPanel : public UnbuiltView {};
