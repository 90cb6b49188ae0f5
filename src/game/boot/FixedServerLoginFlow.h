#pragma once
#include "game/boot/LoginFlowView.h"

class FixedServerLoginFlow : public LoginFlowView {};
