/*
 * Shows a player's name and guild in two centred columns. setData hands the record to the base
 * class and fills the fields from it. onClick gets the record back through data() and passes a
 * player link to the chat controller.
 */
#include "game/features/holycity/HegemonyCityPlayerRow.h"

#include "core/config/QualityColors.h"
#include "core/res/ResourceStore.h"
#include "core/ui/txt/BaseTextField.h"
#include "game/config/GamePropertyKeys.h"
#include "game/data/PlayerListRowRecord.h"
#include "game/features/chat/ChatController.h"
#include "game/frame/ControllerRegistry.h"
#include "runtime/base/Numbers.h"

namespace {

constexpr int HEIGHT = 40;

} // namespace

HegemonyCityPlayerRow::HegemonyCityPlayerRow()
    : GridListItem(ResourceStore::getStyle(LIST_STYLE).w, HEIGHT), columns_(LIST_STYLE),
      name_(BaseTextField::styled("CityplayerRenderer_name")),
      guild_(BaseTextField::styled("CityplayerRenderer_guild")) {
    add(name_);
    add(guild_);
}

void HegemonyCityPlayerRow::setData(const Ref<DataGridRowBase>& data) {
    GridListItem::setData(data);
    const Ref<PlayerListRowRecord> player = data.as<PlayerListRowRecord>();
    if (!player)
        return;
    setText(*name_, player->roleName, 0);
    // The colour type is kept as text among the player's properties, so it has to become a number
    // before the lookup.
    name_->setTextColor(
        QualityColors::getColorByType(toInt(PropertyPair::getProByKey(player->props, GamePropertyKeys::SHOW_COLOR))));
    setText(*guild_, PropertyPair::getProByKey(player->props, GamePropertyKeys::CITY_GUILD_NAME), 1);
}

void HegemonyCityPlayerRow::setText(BaseTextField& field, const std::string& text, int column) {
    // The text is fitted to the column first, since centring depends on the size the field ends up
    // with.
    field.fitText(text, columns_.width(column));
    columns_.centre(field, column, HEIGHT);
}

void HegemonyCityPlayerRow::onClick() {
    // Taken before the base class handles the click, so the link does not depend on what that
    // handling does to the row.
    const Ref<PlayerListRowRecord> player = Ref<DataGridRowBase>(data()).as<PlayerListRowRecord>();
    GridListItem::onClick();
    if (player)
        controllers().chat().linkClickHandler(ChatConfig::playerLink(player->roleId, player->roleName));
}
