#pragma once
#include "runtime/base/Ref.h"

class GemStoneController : public Object {
public:
    void clear() {}
};
