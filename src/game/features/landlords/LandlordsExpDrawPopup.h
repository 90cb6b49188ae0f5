#pragma once
#include "core/ui/core/PromptPopup.h"

#include <vector>

class BaseTextField;
class DropDownList;
class IconHeadItem;
struct LandlordPlayerRecord;
struct PetInfoRecord;

// Gives the experience that a labourer has earned to one of the player's generals. The figure grows on while the popup
// is open.
class LandlordsExpDrawPopup : public PromptPopup {
public:
    LandlordsExpDrawPopup();

    void open(const Ref<LandlordPlayerRecord>& labourer); // does nothing when the popup is open
    void hide() override;

private:
    void fillGenerals();
    void showHead();
    void showExperience();
    void draw();

    const Ref<Sprite> content_ = make<Sprite>();
    const Ref<IconHeadItem> head_;
    const Ref<BaseTextField> exp_;
    const Ref<Button> drawBtn_;
    const Ref<DropDownList> choice_;
    std::vector<Ref<PetInfoRecord>> generals_; // without the player's own hero
    Ref<LandlordPlayerRecord> labourer_;
};
