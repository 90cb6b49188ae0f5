/*
 * Shows a log entry as two texts side by side: how long ago it was, then what happened, in the
 * width that the first one leaves. The row's height follows from the second text, so it is right
 * only after setData. Tapped links go to the chat.
 */
#include "game/features/guildactivities/GuildIncenseLogRow.h"

#include "core/config/QualityColors.h"
#include "core/net/ServerClock.h"
#include "core/res/ResourceStore.h"
#include "core/ui/txt/BaseTextField.h"
#include "core/utils/Html.h"
#include "core/utils/StringUtil.h"
#include "game/features/chat/ChatConfig.h"
#include "game/features/chat/ChatController.h"
#include "game/features/guild/GuildLogRecord.h"
#include "game/frame/ControllerRegistry.h"

namespace {

constexpr double GAP = 4; // to the next row; the list adds one more

} // namespace

GuildIncenseLogRow::GuildIncenseLogRow() : time_(make<BaseTextField>()), line_(make<BaseTextField>()) {
    for (const Ref<BaseTextField>& text : {time_, line_}) {
        text->setStyleName("guildincense_logRow");
        add(text);
    }
    line_->linkTapped.add(
        {this, [](TextField&, const std::string& payload) { controllers().chat().linkClickHandler(payload); }});
}

void GuildIncenseLogRow::setData(const Ref<DataGridRowBase>& data) {
    GridListItem::setData(data);
    const Ref<GuildLogRecord> log = data.as<GuildLogRecord>();
    // Data of another type, or none, leaves the texts of the former entry in place.
    if (!log)
        return;
    time_->fitText(StringUtil::secondtoDelayTime(ServerClock::getServerNowSec() - log->time));
    // The time must be set before this, as its width places the line: with a time 60 wide in a
    // style 300 wide, the line starts at 62 and gets 238.
    line_->setX(time_->width() + 2);
    line_->setWidth(ResourceStore::getStyle("guildincense_logScrollContent").w - line_->x());
    line_->fitHtml(Html::coloured(ChatConfig::formatLinkForClient(log->content), QualityColors::WHITE2));
}

double GuildIncenseLogRow::rowHeight() const {
    return line_->textHeight() + GAP;
}
