#include "game/features/guildactivities/GuildPrayPanel.h"

#include "core/config/NotificationIds.h"
#include "core/res/ResourceStore.h"
#include "game/config/DailyCounterTypes.h"
#include "game/config/FunctionRightIds.h"
#include "game/features/guild/GuildMessages.h"
#include "game/features/guildactivities/GuildIncenseView.h"
#include "game/features/player/DailyCounterController.h"
#include "game/features/player/PlayerBuffController.h"
#include "game/frame/ControllerRegistry.h"
#include "game/widgets/PriceQuestion.h"

namespace {

constexpr int BUFFEXTROCOIN = 3001; // whoever has it should know that it would be lost on incense

} // namespace

GuildPrayPanel::GuildPrayPanel() : window_(own<GuildIncenseView>()) {
    window_->burnCallBack = {this, &GuildPrayPanel::burn};
}

void GuildPrayPanel::setIncenseInfo(int level, int exp, int expMax, const std::vector<Ref<GuildLogRecord>>& logs) {
    window_->setIncenseInfo(level, exp, expMax, logs);
}

void GuildPrayPanel::updatePrayTimes() {
    window_->updatePrayTimes(controllers().dailyCounter().times(DailyCounterTypes::GUILD_PRAY_TIME));
}

void GuildPrayPanel::onShow() {
    heard.add(NotificationIds::RIGHT_UPDATE, {this, &GuildPrayPanel::onRight});
    updatePrayTimes();
}

void GuildPrayPanel::onClose() {
    window_->clear();
}

void GuildPrayPanel::onRight(const Notification& right) {
    const int id = right.body.toInt();
    if (id >= FunctionRightIds::GUILD_PRAY_LEVEL_0 && id <= FunctionRightIds::GUILD_PRAY_LEVEL_2)
        updatePrayTimes();
}

// One question after the other; a single no, and nothing is burnt.
void GuildPrayPanel::burn(int offer) {
    static constexpr const char* ALERTS[] = {"", "guildincensealert1", "guildincensealert2"};
    const Callback<void()> send{this, [offer] { GuildMessages::CG_GUILD_PRAY(offer); }};
    const std::string alert = ALERTS[offer];
    const Callback<void()> askPrice{this, [this, alert, send] {
                                        if (alert.empty())
                                            send();
                                        else
                                            PriceQuestion::ask(*window_, ResourceStore::getHtmlLang(alert), send);
                                    }};
    if (controllers().buff().getBuff(BUFFEXTROCOIN))
        PriceQuestion::ask(*window_, ResourceStore::getHtmlLang("guildincenseextrabounds"), askPrice);
    else
        askPrice();
}
