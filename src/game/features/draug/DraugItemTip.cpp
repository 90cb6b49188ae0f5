/*
 * Shows one reused card for whichever draug was asked for last. DraugItemTip::show hands over the
 * callback and then the draug; the card empties its texts, asks for the template and fills them in
 * onTemplate. The buttons do nothing but report their action, so closing the card is up to whoever
 * receives it.
 */
#include "game/features/draug/DraugItemTip.h"

#include "core/config/QualityColors.h"
#include "core/res/ResourceStore.h"
#include "core/ui/core/OnePerStage.h"
#include "core/ui/core/WindowParts.h"
#include "core/ui/img/SkinBitmap.h"
#include "core/utils/Html.h"
#include "game/config/GamePropertyKeys.h"
#include "game/data/ItemInstanceRecord.h"
#include "game/data/ItemTemplateRecord.h"
#include "game/features/draug/DraugInfo.h"
#include "game/features/draug/DraugItemActions.h"
#include "game/features/generals/PetRosterController.h"
#include "game/features/items/ItemBagController.h"
#include "game/frame/ControllerRegistry.h"
#include "game/widgets/ItemTipView.h"

namespace {

using Keys = GamePropertyKeys;

// The buttons are made from this table in this order. GETDOWN has no entry, as the card is for a
// draug that is carried and not for one in a weapon.
constexpr struct {
    int action;
    const char* label;
    const char* style;
} BUTTONS[] = {{DraugItemActions::SHOW, "DraugMenuRenderer_0", "DraugItemInfoTip_show"},
               {DraugItemActions::SUCCINT, "DraugMenuRenderer_1", "DraugItemInfoTip_succint"},
               {DraugItemActions::TOEQUIP, "itemMenu_equip", "DraugItemInfoTip_equip"},
               {DraugItemActions::SELL, "DraugMenuRenderer_3", "DraugItemInfoTip_sell"}};

class Card : public Sprite {
public:
    Card() {
        setTakesPointer(false);
        // The member initialisers have already added the texts, so the ground must go in at 0 to
        // lie beneath them.
        addAt(ground_, 0);
        for (const auto& [action, label, style] : BUTTONS) {
            // The action is copied into the button's callback, but `chosen` is looked up at the
            // tap. Buttons that are made once therefore serve the callback of the latest show.
            addButton(*this, style, label, {this, [this, action = action] { chosen(action); }}, ButtonLook::PLAIN);
        }
    }

    void show(const Ref<ItemInstanceRecord>& item) {
        // Must be set before the template is requested, because onTemplate returns early without a
        // draug.
        draug_ = item;
        // Otherwise the words of the previous draug would stand here until the template has come.
        for (BaseTextField* text :
             {name_.get(), force_.get(), lines_[0].get(), lines_[1].get(), lines_[2].get(), job_.get(), price_.get()})
            text->setText("");
        controllers().item().getItemTemplate(item->templateId, {this, &Card::onTemplate});
        StageLayers::tip().add(this);
        // Half of the space left over goes to each side: a card 300 wide in a window of 1000
        // starts at 350.
        setPosition((StageLayers::WIN_WIDTH - ground_->width()) / 2, (StageLayers::WIN_HEIGHT - ground_->height()) / 2);
    }
    void close() {
        // Tells a template that arrives later that there is nothing left to fill.
        draug_ = nullptr;
        removeFromParent();
    }

    Callback<void(int)> chosen;

private:
    void onTemplate(const Ref<ItemTemplateRecord>& kind) {
        // The card may have been closed or given another draug since the request. Two draugs of
        // one kind both pass, which does no harm, as the texts are read from the present draug_.
        if (!draug_ || draug_->templateId != kind->templateId)
            return;
        name_->singleLineHtml(DraugInfo::nameOf(draug_));
        const std::string force = ItemInstanceRecord::getAddonProByKey(draug_, Keys::ITEM_BATTLE_FORCE);
        // Without a value the label is left out too, so it never stands there without its number.
        force_->singleLineHtml(force.empty() ? ""
                                             : Html::coloured(ResourceStore::getLang("itemTip_fightPower", {force}),
                                                              QualityColors::YELLOW));
        for (int i = 0; i < DraugInfo::MOST; ++i)
            lines_[i]->singleLineHtml(DraugInfo::text(draug_, i));
        // The job is worded with regard to draugPet, the general that DraugPanel::selectPet has
        // chosen last.
        job_->singleLineHtml(
            ItemTipView::getPropertyText(kind->specProps, {Keys::EQUIP_NEED_JOB}, controllers().pet().draugPet));
        price_->fitText(ResourceStore::getLang("draugPrice", {draug_->price}));
    }

    Ref<ItemInstanceRecord> draug_;
    const Ref<SkinBitmap> ground_ = make<SkinBitmap>("draug_tip");
    const Ref<BaseTextField> name_ = addText(*this, "DraugItemInfoTip_name"),
                             force_ = addText(*this, "DraugItemInfoTip_prop1"),
                             lines_[DraugInfo::MOST] = {addText(*this, "DraugItemInfoTip_prop2"),
                                                        addText(*this, "DraugItemInfoTip_prop3"),
                                                        addText(*this, "DraugItemInfoTip_prop4")},
                             job_ = addText(*this, "DraugItemInfoTip_job"),
                             price_ = addText(*this, "DraugItemInfoTip_price");
};

OnePerStage<Card> card;

} // namespace

void DraugItemTip::show(ItemInstanceRecord* draug, const Callback<void(int)>& chosen) {
    card->chosen = chosen;
    card->show(draug);
}

void DraugItemTip::close() {
    // Asks first whether there is a card, so that closing does not create one.
    if (card.isMade())
        card->close();
}
