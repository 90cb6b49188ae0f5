/*
 * A controller that adds nothing to what UnbuiltController gives it.
 */
#pragma once
#include "game/frame/NotBuilt.h"

class SystemNoticeController : public UnbuiltController {};
