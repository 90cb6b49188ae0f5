/*
 * Builds one head for each general it is given and hands the heads to HeadStrip, which shows them.
 * A head keeps only the general's id and looks him up in the roster again when it is tapped or
 * asked for its tip, so an open strip does not act on an old record. The calls without a list take
 * the roster of PetRosterController in its present order.
 */
#include "game/features/generals/PetHeadStrip.h"

#include "core/config/FontSizes.h"
#include "core/config/ResourcePaths.h"
#include "core/ui/img/LoadImage.h"
#include "game/features/generals/PetRosterController.h"
#include "game/features/generals/PetTipText.h"
#include "game/frame/ControllerRegistry.h"

namespace {

class PetHeadStripCell : public StripHead {
public:
    // Name, colour and picture are taken once, here. A later change shows only when the heads are
    // built anew, as setPetData does.
    explicit PetHeadStripCell(const PetInfoRecord& pet)
        : StripHead(petNameText(pet, FontSizes::FONT_SIZE_SMALLL_BEST)), petId(pet.petId) {
        image->load(ResourcePaths::getNpcBigHeadIcon(pet.bodyImg));
    }

    const Long64 petId;

protected:
    // The general as he is now: he may have got a new level, or have left, while the strip was open.
    Ref<PetInfoRecord> pet() const { return controllers().pet().getPetById(petId); }
    Ref<Object> choice() const override { return pet(); }
    std::string tip() const override { return petTipText(pet()); }
};

std::vector<Ref<StripHead>> headsOf(const PetHeadStrip::Pets& pets) {
    std::vector<Ref<StripHead>> heads;
    for (const Ref<PetInfoRecord>& pet : pets)
        heads.push_back(make<PetHeadStripCell>(*pet));
    return heads;
}

} // namespace

void PetHeadStrip::show() {
    show(controllers().pet().petList);
}

void PetHeadStrip::show(const Pets& pets) {
    showHeads(headsOf(pets));
}

void PetHeadStrip::show(const Pets& pets, const Callback<void(const Ref<PetInfoRecord>&)>& chosen) {
    const std::vector<Ref<StripHead>> heads = headsOf(pets);
    for (const Ref<StripHead>& head : heads)
        head->chosen = [chosen](const Ref<Object>& pet) { chosen(pet.as<PetInfoRecord>()); };
    showHeads(heads);
}

void PetHeadStrip::toggle() {
    toggle(controllers().pet().petList);
}

void PetHeadStrip::toggle(const Pets& pets) {
    isShown() ? hide() : show(pets);
}

void PetHeadStrip::setPetData(const Pets& pets) {
    fill(headsOf(pets));
}

// The cast needs heads made by headsOf, the source of those that the methods here pass on.
void PetHeadStrip::selectById(const Long64& petId) {
    select([petId](const StripHead& head) {
        return Long64::compare(static_cast<const PetHeadStripCell&>(head).petId, petId);
    });
}
