#pragma once
#include "game/frame/NotBuilt.h"

class LoginFlowView : public UnbuiltView {};
