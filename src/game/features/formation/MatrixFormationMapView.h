/*
 * Adds nothing to UnbuiltView but a distinct type.
 */
#pragma once
#include "game/frame/NotBuilt.h"

class MatrixFormationMapView : public UnbuiltView {};
