/*
 * Shows either a labourer, with buttons to pacify, torment or release him and a countdown, or a
 * free place with a button for catching somebody. Both faces are built once in the constructor,
 * and setData() makes one visible and hides the other. A recycled row can thus change from one to
 * the other without being rebuilt.
 */
#include "game/features/landlords/LandlordsLabourerRow.h"

#include "core/res/ResourceStore.h"
#include "core/ui/core/WindowParts.h"
#include "core/ui/img/SkinBitmap.h"
#include "game/features/landlords/LandlordConstants.h"
#include "game/features/landlords/LandlordTime.h"

using Constants = LandlordConstants;

LandlordsLabourerRow::LandlordsLabourerRow()
    : LandlordsRow("LandlordsGuildLabour_netimg", "landlords_Labour_role", "landlords_Labour_level"),
      waitLabel_(addText(*area, "landlords_labour_nextinteractText")),
      wait_(addText(*area, "landlords_labour_nextinteractTime")) {
    addButton(*area, "landlords_Labour_pacifyBtn", "landlords_labour_pacifyBtn",
              {this, [this] { act(Constants::PACIFY); }}, ButtonLook::PLAIN);
    addButton(*area, "landlords_Labour_tormentBtn", "landlords_labour_tormentBtn",
              {this, [this] { act(Constants::TORMENT); }}, ButtonLook::PLAIN);
    // Releasing goes through askToAct(), which puts a question first, while the two buttons above
    // go straight to act().
    addButton(*area, "landlords_Labour_releaseBtn", "landlords_labour_releaseBtn",
              {this, [this] { askToAct(Constants::RELEASE, "landlords_labour_guild_releaseConfirm"); }},
              ButtonLook::PLAIN);
    waitLabel_->fitText(ResourceStore::getLang("landlords_labour_nextinteract"));

    const Ref<SkinBitmap> field = make<SkinBitmap>("landowner_labour");
    place_->add(field);
    const Ref<Button> catchBtn = make<Button>("", "landlords_catch", "landlords_catch");
    catchBtn->glowOnPress = true;
    catchBtn->tipText = ResourceStore::getLang("landlords_labour_catch");
    // Centres the button on the field: with a field 100 wide and a button 40 wide, x is 30.
    catchBtn->setPosition((field->width() - catchBtn->width()) / 2, (field->height() - catchBtn->height()) / 2);
    catchBtn->clickCallBack = {this, [this](Button&) { catchCallBack(); }};
    place_->add(catchBtn);
    // Stands beside `area` and not inside it, or hiding the player would hide the free place too.
    add(place_);
}

void LandlordsLabourerRow::setData(const Ref<DataGridRowBase>& data) {
    LandlordsRow::setData(data);
    const Ref<LandlordPlayerRecord> shown = player();
    area->setVisible(shown);
    place_->setVisible(!shown);
    if (!shown)
        return;
    showPlayer(*shown, "landlords_labour_catchLevel");
    tick();
}

void LandlordsLabourerRow::tick() {
    const Ref<LandlordPlayerRecord> shown = player();
    // A free place is ticked as well and counts as having no wait. An empty text hides the label
    // and clears the time.
    const std::string wait = shown ? LandlordTime::countdown(shown->properties) : "";
    waitLabel_->setVisible(!wait.empty());
    wait_->fitText(wait);
    // The time follows directly after the label, whose width depends on the language text.
    wait_->setX(waitLabel_->x() + waitLabel_->width());
}
