/*
 * Lays out the form and hands the typed name on unchecked; confirming does not close it here, so
 * whoever sets confirmCallBack decides that.
 */
#include "game/features/guild/GuildCreateWindow.h"

#include "core/res/ResourceStore.h"
#include "core/ui/core/WindowParts.h"
#include "core/ui/txt/BaseTextField.h"
#include "core/ui/txt/InputBox.h"
#include "game/config/PanelIds.h"

GuildCreateWindow::GuildCreateWindow() : nameText_(make<InputBox>("guildCreateUI_name", "", "guild_inputlong")) {
    panelId = PanelIds::CREATE_GUILD;
    applyWindowStyle("guildCreateUI");
    add(make<StyledLabel>("guildall_guild", "guildCreateUI_guild"));
    const Ref<BaseTextField> price = BaseTextField::styled("guildCreateUI_money");
    // The text has the same key as in GuildCreatePopup, so both name the same price.
    price->singleLineHtml(ResourceStore::getHtmlLang("guildcreate_money"));
    add(price);
    add(make<StyledLabel>("guildcreate_member", "guildCreateUI_member"));
    add(nameText_);
    // The input is read at the tap, not when the button is made.
    addButton(*this, "guildCreateUI_sure", "guildcreate_sure", {this, [this] { confirmCallBack(nameText_->value()); }});
    addButton(*this, "guildCreateUI_cancel", "guildcreate_cancel", {this, [this] { onCloseClick(); }}, ButtonLook::NO);
}
