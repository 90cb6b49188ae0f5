/*
 * A placeholder that adds nothing to UnbuiltView.
 */
#pragma once
#include "game/frame/NotBuilt.h"

class FateDebrisExchangePanel : public UnbuiltView {};
