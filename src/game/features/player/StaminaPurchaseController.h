#pragma once
#include "core/mvc/IController.h"

// What the next purchase of stamina costs and gives, as the server last said.
class StaminaPurchaseController : public IController {
public:
    int cost() const { return cost_; }
    int get() const { return get_; }

    void setPrice(int cost, int get) {
        cost_ = cost;
        get_ = get;
    }

    void clear() override { setPrice(0, 0); }

private:
    int cost_ = 0;
    int get_ = 0;
};
