#pragma once
#include "game/features/role/RolePageBase.h"
#include "game/frame/NotBuilt.h"

// A page that is still to be built: opening it only says so. Whoever builds it replaces the whole file of its class.
template <int PAGE_ID> class UnbuiltRolePage : public RolePageBase {
public:
    static constexpr int ID = PAGE_ID;

private:
    void onShow() override { notBuilt("page " + std::to_string(ID) + " of the role window"); }
};
