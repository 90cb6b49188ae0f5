/*
 * A badge that shows how many rounds are left and can be tapped as a whole. A tap sends the same
 * notification and choice as the start button of the ghost card, so both take one way to the
 * server.
 */
#include "game/features/blackhouse/BlackHouseLeftRoundBadge.h"

#include "core/config/NotificationIds.h"
#include "core/mvc/NotificationBus.h"
#include "core/res/ResourceStore.h"
#include "core/ui/core/WindowParts.h"
#include "core/ui/img/SkinBitmap.h"
#include "game/features/blackhouse/BlackHouseConstants.h"

BlackHouseLeftRoundBadge::BlackHouseLeftRoundBadge()
    : ground_(make<SkinBitmap>("blackhouse_red")), text_(BaseTextField::styled("blackhouseleftRound_leftBounsTxt")) {
    setChildrenTakePointer(false);
    // Scaled before the signs are centred on it, as they go by its final size.
    ground_->setScale(0.5);
    add(ground_);
    const auto sign = make<SkinBitmap>("blackhouse_leftround", "blackhouseleftRound_leftBonus");
    const auto challenge = make<SkinBitmap>("blackhouse_challenge", "blackhouseleftRound_clickImg");
    add(sign);
    add(text_);
    add(challenge);
    centre(*sign, *ground_);
    centre(*challenge, *ground_);
}

void BlackHouseLeftRoundBadge::setLeftRound(int rounds) {
    text_->singleLineHtml(ResourceStore::getLang("blackhouseleftRound_leftBounsTxt", {rounds}));
    // Centred anew each time, because the width changes with the number, as from 9 to 10.
    centre(*text_, *ground_);
}

void BlackHouseLeftRoundBadge::onClick() {
    NotificationBus::sendNotification(NotificationIds::BLACKHOUSE_ISENTER, BlackHouseConstants::CARDGHOST_START);
}
