/*
 * Shows one guild of the list in its columns and turns taps on its two buttons into an action
 * number and a guild id for actionCallBack. setData() fills in what follows from the record and
 * from the player's own guild, while setSelected() decides which buttons can be seen. A button's
 * id is the action it stands for, so onButton() serves both.
 */
#include "game/features/guild/GuildListRow.h"

#include "core/config/QualityColors.h"
#include "core/res/ResourceStore.h"
#include "core/ui/core/Button.h"
#include "core/ui/img/SkinBitmap.h"
#include "core/ui/txt/BaseTextField.h"
#include "game/features/guild/GuildConstants.h"
#include "game/features/guild/GuildController.h"
#include "game/features/guild/GuildRankRecord.h"
#include "game/frame/ControllerRegistry.h"

namespace {

constexpr int HEIGHT = 60;
constexpr uint32_t NORMAL = QualityColors::WHITE2;
constexpr uint32_t APPLIED = QualityColors::ORANGE;

GuildController& own() {
    return controllers().guild();
}

} // namespace

GuildListRow::GuildListRow()
    : ColumnRow("guildall_list", HEIGHT), myLight_(make<SkinBitmap>("component_bg_over")), applyBtn_(make<Button>()),
      showBtn_(make<Button>(ResourceStore::getLang("guildall_show"), ButtonLook::PLAIN)),
      clickDesc_(BaseTextField::styled("guildall_clickDesc")) {
    myLight_->setSize(itemWidth, itemHeight);
    addAt(myLight_, 0);
    applyBtn_->setStyleName("guildall_applyBtn");
    showBtn_->setStyleName("guildall_showBtn");
    showBtn_->id = GuildConstants::SHOW_OTHERGUILD;
    for (const Ref<Button>& button : {applyBtn_, showBtn_}) {
        button->clickCallBack = {this, &GuildListRow::onButton};
        add(button);
    }
    clickDesc_->setTextColor(APPLIED);
    add(clickDesc_);
}

void GuildListRow::setData(const Ref<DataGridRowBase>& data) {
    ColumnRow::setData(data);
    const Ref<GuildRankRecord> guild = data.as<GuildRankRecord>();
    if (!guild)
        return;
    // An application only counts while the player is in no guild. With hasApplied set but a guild
    // of his own, the row keeps the normal colour and gets no label.
    const bool hasApplied = guild->hasApplied && !own().hasGuild();
    setTexts({std::to_string(guild->rank), guild->name, guild->chairName, std::to_string(guild->level),
              std::to_string(guild->memberCount) + "/" + std::to_string(guild->memberMax)},
             hasApplied ? APPLIED : NORMAL);
    myLight_->setVisible(own().isOwn(guild->id));
    clickDesc_->fitText(hasApplied ? ResourceStore::getLang("guildall_applylabel") : "");
    // One button both applies and withdraws. Its id, look and text must change together, since
    // onButton() passes the id on as the action.
    applyBtn_->id = hasApplied ? GuildConstants::CANCELAPPLY_GUILD : GuildConstants::APPLY_TO_GUILD;
    applyBtn_->setStyle(hasApplied ? ButtonLook::BRONZE : ButtonLook::PLAIN);
    applyBtn_->setText(ResourceStore::getLang(hasApplied ? "guildall_cancleApply" : "guildall_apply"));
}

void GuildListRow::setSelected(bool selected) {
    ColumnRow::setSelected(selected);
    showBtn_->setVisible(selected);
    applyBtn_->setVisible(selected && !own().hasGuild());
    clickDesc_->setVisible(!selected);
}

void GuildListRow::onButton(Button& button) {
    // The record is fetched at the tap, so the id is that of the guild now in the row. Without a
    // record nothing is called.
    if (const Ref<GuildRankRecord> guild = Ref(data()).as<GuildRankRecord>())
        actionCallBack(int(button.id), guild->id);
}
