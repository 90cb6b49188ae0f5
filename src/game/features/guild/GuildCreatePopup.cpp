/*
 * Builds the band once; show() then hangs it into the window it is given, and close() takes it out
 * and empties the input. The buttons and a tap off the band all lead to close(), but only onSure
 * goes on to confirmCallBack.
 */
#include "game/features/guild/GuildCreatePopup.h"

#include "core/config/FontSizes.h"
#include "core/res/ResourceStore.h"
#include "core/ui/core/StageLayers.h"
#include "core/ui/core/WindowParts.h"
#include "core/ui/img/SkinBitmap.h"
#include "core/ui/txt/BaseTextField.h"
#include "core/ui/txt/InputBox.h"

GuildCreatePopup::GuildCreatePopup()
    : background_(make<SkinBitmap>("component_bg_sysPropBg")),
      input_(make<InputBox>("Create_inputBg", "", "component_bg_rect")) {
    const StyleRecord band = ResourceStore::getStyle("Create_layout");
    layout_->setPosition(band.place());
    background_->setSize(StageLayers::WIN_WIDTH, band.h);
    layout_->add(background_);
    for (const char* label : {"guildcreate_inputLabel", "guildcreate_inputDesc", "guildcraete_payLabel"})
        layout_->add(make<StyledLabel>(label, label));
    const Ref<BaseTextField> price = BaseTextField::styled("guildcreate_money");
    price->singleLineHtml(ResourceStore::getHtmlLang("guildcreate_money"));
    layout_->add(price);
    layout_->add(input_);
    addButton(*layout_, "guildcreate_sure", "guildcreate_sure", {this, &GuildCreatePopup::onSure});
    addButton(*layout_, "guildcreate_cancel", "guildcreate_cancel", {this, &GuildCreatePopup::close}, ButtonLook::NO);
    addButton(*layout_, "guildcreate_close", "", {this, &GuildCreatePopup::close},
              {"component_close_btn_light", "component_close_btn_up"});
    add(layout_);
}

void GuildCreatePopup::show(Sprite& window) {
    window.add(this);
    // Drawing coordinates start at the window's corner, so the rectangle is moved back by its
    // position: for a window at (100, 50) it shifts by (-100, -50).
    drawing().clear().fill(0, 0.7).rect(StageLayers::window().moved(-window.x(), -window.y()));
    background_->setX(-window.x()); // from edge to edge of the screen
}

void GuildCreatePopup::close() {
    removeFromParent();
    input_->setValue("");
}

void GuildCreatePopup::onSure() {
    // The name is copied before close(), which empties the input; in the other order the callback
    // would get an empty string.
    const std::string name = input_->value();
    close();
    confirmCallBack(name);
}

void GuildCreatePopup::onClick() {
    // Only the height counts. With layout_ at y 200 and 150 high, a tap at 199 or 351 closes, one
    // at 200 or 350 does not.
    const double y = pointer().y;
    if (y < layout_->y() || y > layout_->y() + layout_->height())
        close();
}
