#pragma once
#include "game/config/PanelIds.h"
#include "game/features/role/RolePageBase.h"

#include <vector>

class RolePropertyRow;

// All that counts in a battle, of the general whom the window shows. The page asks the server for what it has not told.
class RolePropertyPage : public RolePageBase {
public:
    static constexpr int ID = PanelIds::ROLE_ROLE_PROP2_BOX;

    RolePropertyPage();

    void showPet(const PetInfoRecord& pet) override;
    void updatePet(const PetInfoRecord& pet) override;

private:
    void applyRights() override;

    const Ref<BaseTextField> title_;
    std::vector<Ref<RolePropertyRow>> rows_;
    const Ref<RolePropertyRow> teamSkill_;
};
