/*
 * Shows one entry of the log: its text, shrunk until it fits the row, and the time that has passed
 * since. A tapped link goes to the chat's own handler.
 */
#include "game/features/guild/GuildLogRow.h"

#include "core/config/FontSizes.h"
#include "core/config/QualityColors.h"
#include "core/net/ServerClock.h"
#include "core/ui/txt/BaseTextField.h"
#include "core/utils/StringUtil.h"
#include "game/features/chat/ChatConfig.h"
#include "game/features/chat/ChatController.h"
#include "game/features/guild/GuildLogRecord.h"
#include "game/frame/ControllerRegistry.h"

namespace {

constexpr int HEIGHT = 60;
constexpr double INDENT = 8;

} // namespace

GuildLogRow::GuildLogRow()
    : ColumnRow("guildUI_loggrid", HEIGHT), line_(make<BaseTextField>()), time_(make<BaseTextField>()) {
    for (const Ref<BaseTextField>& text : {line_, time_}) {
        text->setDefaultFormat(BaseTextField::getTextFormat(FontSizes::FONT_SIZE_SMALLL, QualityColors::WHITE2));
        add(text);
    }
    line_->linkTapped.add(
        {this, [](TextField&, const std::string& payload) { controllers().chat().linkClickHandler(payload); }});
}

void GuildLogRow::setData(const Ref<DataGridRowBase>& data) {
    ColumnRow::setData(data);
    const Ref<GuildLogRecord> log = data.as<GuildLogRecord>();
    if (!log)
        return;
    // Two lines have room. A longer text gets smaller letters.
    for (const double scale : {1.0, 0.75, 0.5}) {
        line_->setScale(scale);
        // Dividing by the scale keeps the width on the screen the same: a column of 308 gives 300
        // at full size and 600 at half.
        line_->setWidth((columns.width(0) - INDENT) / scale);
        line_->fitHtml(ChatConfig::formatLinkForClient(log->content));
        // At 0.75 a text of up to 80 px fits, as 80 * 0.75 is 60. If no scale is enough, 0.5
        // stays.
        if (line_->textHeight() * scale <= HEIGHT)
            break;
    }
    line_->setPosition(INDENT, (HEIGHT - line_->textHeight() * line_->scaleY()) / 2 - 2); // the text lies 2 px inside
    time_->fitText(StringUtil::secondtoDelayTime(ServerClock::getServerNowSec() - log->time), columns.width(1));
    columns.centre(*time_, 1, HEIGHT);
}
