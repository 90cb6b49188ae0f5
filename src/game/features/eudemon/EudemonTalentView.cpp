/*
 * Shows the talents of one eudemon and passes taps on the buttons to the owner's callbacks.
 * setEudemon draws the head and name at once, while updateInfo stores the server's record and
 * writes out the rest. The stored record then serves the layer tabs, the purchase button and the
 * count of owned books. The book's name and icon come through showItem, which checks that they
 * still belong to that record.
 */
#include "game/features/eudemon/EudemonTalentView.h"

#include "core/config/FontSizes.h"
#include "core/config/QualityColors.h"
#include "core/config/ResourcePaths.h"
#include "core/res/ResourceStore.h"
#include "core/ui/core/ProgressBar.h"
#include "core/ui/core/WindowParts.h"
#include "core/ui/img/SkinBitmap.h"
#include "core/ui/scroll/ScrollList.h"
#include "core/ui/tab/TabBar.h"
#include "core/ui/txt/BaseTextField.h"
#include "core/utils/Html.h"
#include "game/config/PanelIds.h"
#include "game/features/eudemon/EudemonTalentStepLadder.h"
#include "game/features/items/ItemBagController.h"
#include "game/frame/ControllerRegistry.h"
#include "game/widgets/IconHeadItem.h"

using Ladder = EudemonTalentStepLadder;

namespace {

ItemBagController& items() {
    return controllers().item();
}

// "one" of 1
std::string numeral(int number) {
    // The number becomes part of the text key, so 3 looks up "upper_3".
    return ResourceStore::getLang("upper_" + std::to_string(number));
}

} // namespace

EudemonTalentView::EudemonTalentView()
    : layers_(make<TabBar>("up3", "down3", "down3", true)), ladder_(make<Ladder>()),
      gains_(make<ScrollList>("EudemonIntelligenceUI_sContainer", this, false, false, true)),
      head_(make<IconHeadItem>()), itemIcon_(make<IconHeadItem>()),
      progress_(make<ProgressBar>("EudemonIntelligenceUI_Bar", true, FontSizes::FONT_SIZE_SMALLL_BEST)) {
    panelId = PanelIds::EUDEMON_INTELL;
    setTitle(ResourceStore::getLang("EudemonIntelligenceUI_talent"));
    add(make<SkinBitmap>("eudemon_talentbg", "eudemon_talentbg"));
    ladder_->setStyleName("eudemon_talentbg");
    add(ladder_);
    layers_->setStyleName("EudemonIntelligenceUI_left");
    layers_->verticalGap = 4;
    // Tabs count from 0 but layers from 1, so tab 0 bears the name of layer 1 and showLayer has to
    // add the one again.
    for (int i = 0; i < SKY_MAX; ++i)
        layers_->addTextItem(ResourceStore::getLang("skylayer", {numeral(i + 1)}), {this, [this, i] { showLayer(i); }});
    add(layers_);

    // The texts become rows of the list in the order of these calls, and are kept so that
    // updateInfo can refill them.
    const auto addGain = [this](const std::string& style) {
        const auto text = BaseTextField::styled(style);
        gains_->addListItem(text);
        return text;
    };
    totalTalent_ = addGain("EudemonIntelligenceUI_totalText");
    totalProp_ = addGain("EudemonIntelligenceUI_propText");
    addedProps_ = addGain("EudemonIntelligenceUI_addprop");

    const StyleRecord right = ResourceStore::getStyle("EudemonIntelligenceUI_right");
    addScaledBg("component_bg_rect", {double(right.x), double(right.y), double(right.w), double(right.h)});
    head_->setStyleName("EudemonIntelligenceUI_eudemonIcon");
    add(head_);
    itemIcon_->setStyleName("EudemonIntelligenceUI_itemIcon");
    add(itemIcon_);
    for (const char* label : {"intellLevelLabel", "intellstepLabel", "stepintellLabel", "uptalentLabel", "haveLabel",
                              "successLabel", "bigsuccessLabel"}) {
        const std::string name = std::string("EudemonIntelligenceUI_") + label;
        add(make<StyledLabel>(name, name));
    }
    add(progress_);
    add(make<SkinBitmap>("component_bg_inputbg", "EudemonIntelligenceUI_haveBg"));
    name_ = addText(*this, "EudemonIntelligenceUI_eudemonName");
    layer_ = addText(*this, "EudemonIntelligenceUI_intellLevel");
    step_ = addText(*this, "EudemonIntelligenceUI_intellstep");
    item_ = addText(*this, "EudemonIntelligenceUI_itemName");
    owned_ = addText(*this, "EudemonIntelligenceUI_have");

    // The goods id is read at the tap, so the button follows the latest record without being
    // rebuilt.
    addButton(*this, "EudemonIntelligenceUI_buyBtn", "itemMenu_buy", {this, [this] { buyCallBack(detail_.goodsId); }},
              ButtonLook::PLAIN);
    addButton(*this, "EudemonIntelligenceUI_upBtn", "EudemonLevelUpUI_levelUp", {this, [this] { learnCallBack(); }},
              ButtonLook::PLAIN);
    addButton(*this, "EudemonIntelligenceUI_batchupBtn", "EudemonIntelligenceUI_batchup",
              {this, [this] { batchCallBack(); }}, ButtonLook::PLAIN);
}

void EudemonTalentView::setEudemon(const Ref<EudemonRecord>& eudemon) {
    // Only the head and name change here. Everything else keeps its former content until
    // updateInfo brings the new record.
    head_->loadIcon(ResourcePaths::getNpcSmallHeadIcon(eudemon->head));
    name_->singleLineHtml(Html::coloured(Html::plain(eudemon->name), QualityColors::getColorByType(eudemon->color),
                                         FontSizes::FONT_SIZE_SMALLL_BEST),
                          ResourceStore::getStyle("EudemonIntelligenceUI_eudemonName").w);
}

void EudemonTalentView::updateInfo(const EudemonDetailRecord& detail) {
    // Stored before anything else, because showItem, showLayer and refreshOwnedCount work from
    // this copy and not from the argument.
    detail_ = detail;
    const std::string way = " (" + ResourceStore::getLang(Ladder::climbs(detail.step) ? "upon" : "godown") + ")";
    layer_->fitText(ResourceStore::getLang("skylayer", {numeral(detail.skyLayer)}) + way);
    // The text names the place on the ladder, not the raw step: step 11 reads as the sixth, with
    // the words for the way down behind it.
    step_->fitText(ResourceStore::getLang("Eudemonstep", {numeral(Ladder::placeOf(detail.step))}) + way);
    items().getItemTemplate(detail.needItemId, {this, &EudemonTalentView::showItem});
    // In layer 3 the tabs 0 to 2 can be used, and those from 3 on are disabled.
    for (size_t i = 0; i < layers_->list.size(); ++i)
        layers_->list[i]->setDisabled(int(i) >= detail.skyLayer);
    layers_->selectIndex(detail.skyLayer - 1);
    // Drawn directly as well, so that a new step within the same layer shows without relying on
    // the tab to call showLayer.
    ladder_->update(detail.skyLayer, detail.step);
    progress_->setData(detail.stepProgress, detail.stepProgressMax);

    totalTalent_->fitHtml(ResourceStore::getHtmlLang("EudemonIntelligenceUI_totaltalent", {detail.talent}));
    totalProp_->fitHtml(ResourceStore::getHtmlLang("EudemonIntelligenceUI_totalprop", {detail.totalProp}));
    // The leading break puts the first property on a line below whatever text precedes the list.
    std::string added = "<br>";
    for (const PropertyPair& prop : detail.addProps)
        added += ResourceStore::getLang("prop_" + std::to_string(prop.key)) + ":" + prop.value + "<br>";
    addedProps_->fitHtml(ResourceStore::getHtmlLang("EudemonIntelligenceUI_addprop", {added}));
    // The rows are laid out only now, since the texts set above may have changed their heights.
    gains_->layoutRows();
    gains_->reset();
}

// In a layer that the eudemon has left behind, it has taken all steps.
void EudemonTalentView::showLayer(int index) {
    // Before the first record there is no layer to compare with. In layer 4, tab 1 passes 1 < 3
    // and shows layer 2 at step 16, which lights place 1 on the way down. Tab 3 is the current
    // layer and shows the real step.
    if (!detail_.eudemonId.isZero())
        ladder_->update(index + 1, index < detail_.skyLayer - 1 ? Ladder::STEP_MAX * 2 : detail_.step);
}

void EudemonTalentView::showItem(const Ref<ItemTemplateRecord>& item) {
    // By the time a template arrives, the record may already ask for another book, whose name and
    // icon must not be replaced.
    if (item->templateId != detail_.needItemId)
        return;
    itemIcon_->loadIcon(ResourcePaths::getItemIcon(item->icon));
    item_->singleLineHtml(Html::coloured(Html::plain(item->name) + " x" + std::to_string(detail_.number),
                                         QualityColors::getColorByType(item->color)));
    refreshOwnedCount();
}

void EudemonTalentView::refreshOwnedCount() {
    // This is also called from outside when the bag changes, perhaps before any record names a
    // book to count.
    if (!detail_.eudemonId.isZero())
        owned_->fitText(std::to_string(items().getItemCount(detail_.needItemId)));
}
