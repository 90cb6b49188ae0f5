/*
 * Adds nothing to UnbuiltController but a distinct type.
 */
#pragma once
#include "game/frame/NotBuilt.h"

class MatrixFormationController : public UnbuiltController {};
