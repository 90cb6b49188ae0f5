#pragma once
#include "runtime/display/DisplayObject.h"

struct DisplayObject::Painted {};
