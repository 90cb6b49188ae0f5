#include "game/features/guild/GuildCreateWindow.h"

#include "core/res/ResourceStore.h"
#include "core/ui/core/Button.h"
#include "core/ui/txt/BaseTextField.h"
#include "core/ui/txt/InputBox.h"
#include "game/config/PanelIds.h"

GuildCreateWindow::GuildCreateWindow() : nameText_(make<InputBox>("guildCreateUI_name", "", "guild_inputlong")) {
    panelId = PanelIds::CREATE_GUILD;
    applyWindowStyle("guildCreateUI");
    add(make<StyledLabel>("guildall_guild", "guildCreateUI_guild"));
    const Ref<BaseTextField> price = BaseTextField::styled("guildCreateUI_money");
    price->singleLineHtml(ResourceStore::getHtmlLang("guildcreate_money"));
    add(price);
    add(make<StyledLabel>("guildcreate_member", "guildCreateUI_member"));
    add(nameText_);
    const auto addButton = [this](const Ref<Button>& button, const char* style, const Callback<void(Button&)>& action) {
        button->setStyleName(style);
        button->clickCallBack = action;
        add(button);
    };
    addButton(make<Button>(ResourceStore::getLang("guildcreate_sure")), "guildCreateUI_sure",
              {this, [this] { confirmCallBack(nameText_->value()); }});
    addButton(make<Button>(ResourceStore::getLang("guildcreate_cancel"), ButtonLook::NO), "guildCreateUI_cancel",
              {this, [this] { onCloseClick(); }});
}
