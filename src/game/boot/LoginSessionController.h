#pragma once
#include "game/frame/NotBuilt.h"

class LoginSessionController : public UnbuiltController {};
