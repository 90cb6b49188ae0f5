#pragma once
#include "core/mvc/IController.h"
#include "core/mvc/IView.h"

#include <string>

// Says in the log, once for each operation, that somebody needs what is still to be built: its class and its name.
void notBuilt(const std::string& operation);

// A controller whose feature is still to be built. Whoever builds it replaces the whole file.
class UnbuiltController : public IController {
public:
    void init() override {}
    void clear() override {}
};

// A view that is still to be built: showing it only says so.
class UnbuiltView : public IView {
public:
    void show() override;
    void toggle() { show(); } // shows it, or closes it when it is open
    void close() override {}
    void clear() override {}
};
