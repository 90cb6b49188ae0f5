/*
 * A view that adds nothing to what UnbuiltView gives it.
 */
#pragma once
#include "game/frame/NotBuilt.h"

class RequestMailPanel : public UnbuiltView {};
