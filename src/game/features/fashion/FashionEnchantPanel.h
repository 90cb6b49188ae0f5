#pragma once
#include "core/mvc/IView.h"

// The enchanting of fashions. It is closed: whoever wants to open it is told so.
class FashionEnchantPanel : public IView {
public:
    void show() override;
    void close() override {}

    void onEnchantSaved();
};
