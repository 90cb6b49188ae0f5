#pragma once
#include "game/config/PanelIds.h"
#include "game/features/role/RolePageBase.h"

#include <vector>

class CheckBox;
class HeroAvatar;
class IconButton;
class PrescriptionItemCell;
class RoleExpBar;

// The general whom the window shows: his looks, his powers and his equipment.
class RoleInfoPage : public RolePageBase {
public:
    static constexpr int ID = PanelIds::ROLE_INFO_BOX;
    static const std::vector<std::string>& tipList(); // names what belongs into each slot of a general's equipment

    RoleInfoPage();

    void showPet(const PetInfoRecord& pet) override;
    void updatePet(const PetInfoRecord& pet) override;
    void setItem(int bagId, int slot, ItemInstanceRecord* item, const Long64& ownerId) override;
    void setNeighbour(int pageId) override;

    // The tutorial points at these.
    const Ref<Button> trainBtn;
    const Ref<Button> assistRoleBtn;

private:
    void onShow() override;
    void onClose() override;
    void applyRights() override;
    void addHero();
    void addCells();
    void showFashion(const Long64& petId);
    void showFates(const Long64& petId);
    std::string fatesTip() const;
    void choose();
    void showDetails();
    void openTraining();
    void openAssistant();
    void leaveTeam();
    void onFashionShown(CheckBox& box);

    const Ref<Button> detailBtn_, changeBtn_, leaveBtn_;
    const Ref<HeroAvatar> hero_;
    const Ref<BaseTextField> name_, skill_, skillDesc_, hp_, strength_, intellect_, uniqueSkill_, prestige_, power_;
    const Ref<RoleExpBar> exp_;
    const Ref<IconButton> fates_;
    std::vector<Ref<PrescriptionItemCell>> cells_; // in the order of EquipPositions
    const Ref<PrescriptionItemCell> fashion_;
    const Ref<CheckBox> fashionShown_;
    bool isGrey_ = false; // the general's fashion is worn out
};
