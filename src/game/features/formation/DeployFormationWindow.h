#pragma once
#include "core/ui/core/WindowPanel.h"
#include "game/features/formation/ArrayRecord.h"

#include <array>

class DeployLabel;
class DeployPetListHead;
class DeploySlot;
class ScrollList;
struct PetInfoRecord;

// The player's generals, the positions of the formation that he looks at, and the list of all formations.
//
// The positions fill three columns from the right to the left, each from the top down.
class DeployFormationWindow : public WindowPanel {
public:
    static constexpr int HEADMAX = 8;   // generals that are shown
    static constexpr int DEPLOYMAX = 9; // formations that are shown
    static constexpr int ITEMCOUNT = 9; // positions; the substitute's is not shown

    DeployFormationWindow();

    void setPets(const std::vector<Ref<PetInfoRecord>>& pets);                            // without the hero
    void setArrays(const std::vector<Ref<ArrayRecord>>& arrays, int selected, int inUse); // -1: none
    void setLeaderMark(int position); // where the leader of the shown formation stands
    void showDesc(int index);         // shows what a formation is good for, beside its name
    void playEffect();                // the formation in use has changed

    Callback<void(int index)> labelCallBack; // a formation was tapped

protected:
    void onCloseClick() override;

private:
    void showArray(const ArrayRecord& array);
    DeploySlot* slotAt(int position) const; // nothing for the substitute's
    void selectSlot(int position);          // -1: none
    void useDeploy(int index);
    void setTeamLeader();

    int selected_ = -1;             // the formation shown
    int selectPos_ = -1;            // the position that was tapped last
    int teamPosition_ = -1;         // the leader's position
    const Ref<BaseTextField> name_; // of the formation in use
    const Ref<BaseTextField> desc_;
    const Ref<ScrollList> labelList_;
    const Ref<ScrollList> headList_;
    std::vector<Ref<DeployLabel>> labels_;
    std::vector<Ref<DeployPetListHead>> heads_;
    std::array<Ref<DeploySlot>, ITEMCOUNT> slots_;
    const Ref<Button> teamButton_;
    const Ref<DisplayObject> teamIcon_;
    const StyleRecord place_; // of the first position
};
