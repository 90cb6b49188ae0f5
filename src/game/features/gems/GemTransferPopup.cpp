/*
 * Offers the kinds that the server has named, without the gem's own, in a drop-down list, and
 * sends the chosen one with the bag slot and the count. The labels and `targets_` have the same
 * order, so the selected index serves for both.
 */
#include "game/features/gems/GemTransferPopup.h"

#include "core/config/QualityColors.h"
#include "core/res/ResourceStore.h"
#include "core/ui/ddl/DropDownList.h"
#include "core/utils/Html.h"
#include "game/features/gems/JewelMessages.h"
#include "game/features/items/ItemBagController.h"
#include "game/frame/ControllerRegistry.h"

GemTransferPopup::GemTransferPopup(const Ref<ItemInstanceRecord>& gem, const std::vector<JewelNameRecord>& jewels)
    : ItemCountPopup(gem, "GemStoneTransfer", "GemStoneTransfer_transferBtn", JewelNameRecord::GEMS_EACH),
      targets_(jewels), choice_(make<DropDownList>()) {
    if (const Ref<ItemTemplateRecord> kind = controllers().item().getItemTemplate(gem->templateId))
        source_ = kind->name; // the bag shows it, so it is known
    // Compares names, not ids, so `source_` has to be filled before this.
    std::erase_if(targets_, [this](const JewelNameRecord& jewel) { return jewel.name == source_; });

    std::vector<std::string> labels;
    // Made only after the gem's own kind is gone; otherwise the indexes of the labels and the
    // targets would differ.
    for (const JewelNameRecord& jewel : targets_)
        labels.push_back(Html::coloured(Html::plain(jewel.name), QualityColors::WHITE));
    choice_->setFaceSkin("component_dropdownlist_face");
    choice_->setStyleName("GemStoneTransfer_gemTypeDWL");
    choice_->setData(labels);
    choice_->setSelectedIndex(0);
    content->add(choice_);
}

std::string GemTransferPopup::tipText() const {
    // The text names gems, not transfers: with 3 gems each, a count of 4 shows 12.
    return ResourceStore::getHtmlLang("GemStoneTransfer_tipText", {count() * itemsEach, Html::plain(source_)});
}

void GemTransferPopup::confirm(int bagIndex, int count) {
    const int chosen = choice_->selectedIndex();
    // Without targets the list has nothing to choose, so 0 is sent and `targets_` is not indexed.
    JewelMessages::CG_CONFIRM_TRANSFER_JEWEL(bagIndex, count, targets_.empty() ? 0 : targets_[chosen].id);
}
