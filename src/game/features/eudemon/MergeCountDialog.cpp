/*
 * Lets the player choose how many merges to make with the books of one bag slot, and sends the
 * slot and count to the server. The name of the resulting book is asked for separately, so the tip
 * is written again when it arrives.
 */
#include "game/features/eudemon/MergeCountDialog.h"

#include "core/res/ResourceStore.h"
#include "core/ui/txt/BaseTextField.h"
#include "core/utils/Html.h"
#include "game/features/eudemon/EudemonMessages.h"
#include "game/features/items/BagPackIds.h"
#include "game/features/items/ItemBagController.h"
#include "game/frame/ControllerRegistry.h"

void MergeCountDialog::open(int slot, int merged) {
    // The slot is looked up afresh at opening, as the caller knows only its number.
    const Ref<ItemInstanceRecord> item = ControllerRegistry::instance().item().getItem(BagPackIds::PRIM, slot);
    if (item) // else it has been sold or moved meanwhile
        make<MergeCountDialog>(item, merged)->show();
}

MergeCountDialog::MergeCountDialog(const Ref<ItemInstanceRecord>& item, int merged)
    : ItemCountPopup(item, "GemStoneMerge", "GemStoneMerge_mergeBtn", 1) {
    content->add(make<StyledLabel>("itemMenu_merge", "GemStoneMerge_txt"));
    addLine(make<StyledLabel>("EudemonTalentMerge_infoText", "GemStoneMerge_infoText"));
    ControllerRegistry::instance().item().getItemTemplate(merged, {this, &MergeCountDialog::onTemplate});
}

void MergeCountDialog::onTemplate(const Ref<ItemTemplateRecord>& kind) {
    merged_ = kind->name;
    // tipText reads merged_, so the name has to be stored before the tip is renewed.
    updateTip();
}

std::string MergeCountDialog::tipText() const {
    return ResourceStore::getHtmlLang("GemStoneMerge_tipText", {Html::plain(merged_)});
}

void MergeCountDialog::confirm(int bagIndex, int count) {
    EudemonMessages::CG_CONFIRM_MERGE_TALENT(bagIndex, count);
}
