/*
 * Builds the pictures, texts and buttons of one tier and passes taps and swipes on through
 * callbacks that the owner sets. refreshView fills in a tier and setMyCharge the sum paid, while
 * awaitItems empties just the items until the next refreshView. The effects are created in the
 * constructor, but play loads and starts them, and stop halts them.
 */
#include "game/features/chargereward/ChargeRewardWindow.h"

#include "core/ani/Effect.h"
#include "core/config/ResourcePaths.h"
#include "core/res/ResourceStore.h"
#include "core/ui/core/Button.h"
#include "core/ui/img/SkinBitmap.h"
#include "core/ui/txt/BaseTextField.h"
#include "core/utils/StringUtil.h"
#include "game/config/PanelIds.h"
#include "game/features/chargereward/ChargeRewardPages.h"
#include "game/features/chargereward/ChargeRewardTier.h"
#include "game/widgets/DigitNumber.h"

namespace {

constexpr const char* CHARGE_EFFECT = "60013";
// The light, its ground and its label are placed from this point; the ground, for example, is at
// 400 - 119 = 281 and 560 - 39 = 521.
constexpr Point CHARGE{400, 560};
constexpr Point WOMAN{6, 53};
constexpr double OVERLAP = 10; // px between neighbouring digits
constexpr double CHARGE_GAP = 7;
constexpr int CHARGE_SIZE = 36;
// In the order of State, from CLAIMABLE on; a new state needs its caption at the same place.
constexpr const char* CAPTIONS[] = {"prechargeaward_keyilingqu", "prechargeaward_yilingqu", "prechargeaward_bulingqu"};

} // namespace

ChargeRewardWindow::ChargeRewardWindow()
    : need_(make<DigitNumber>("rechargeaward_", DigitNumber::apart(-OVERLAP))),
      yuan_(make<SkinBitmap>("rechargeaward_yuan")), myChargeTF_(make<BaseTextField>()),
      describeTF_(make<BaseTextField>()), pageTF_(make<BaseTextField>()),
      lingquBtn_(make<Button>(ResourceStore::getLang("prechargeaward_lingqu"))),
      pages_(make<ChargeRewardPages>("prechargeAward_gridLayout")) {
    panelId = PanelIds::PRECHARGE_AWRAD;
    tips->fitText(ResourceStore::getLang("panel_bag"));
    const Ref<SkinBitmap> woman = make<SkinBitmap>("rechargeaward_woman");
    woman->setPosition(WOMAN);
    add(woman);
    add(make<SkinBitmap>("rechargeaward_people", "prechargeAward_peopleIMG"));
    add(make<SkinBitmap>("rechargeaward_send", "prechargeAward_songIMG"));
    add(make<SkinBitmap>("rechargeaward_leiji", "prechargeAward_leijiIMG"));

    const StyleRecord number = ResourceStore::getStyle("prechargeAward_leijiTextIMG");
    need_->setPosition(number.x, number.y);
    add(need_);
    // Its place depends on the width of the number, which is not known before refreshView.
    yuan_->setVisible(false);
    add(yuan_);

    const Ref<SkinBitmap> myCharge = make<SkinBitmap>("rechargeaward_cur", "prechargeAward_mychargeIMG");
    add(myCharge);
    myChargeTF_->setDefaultFormat(BaseTextField::getTextFormat(CHARGE_SIZE));
    myChargeTF_->setPosition(myCharge->x() + myCharge->width() + CHARGE_GAP, myCharge->y());
    add(myChargeTF_);

    describeTF_->setStyleName("prechargeAward_describeText");
    add(describeTF_);
    pageTF_->setStyleName("prechargeAward_pageTF");
    add(pageTF_);

    add(make<SkinBitmap>("rechargeaward_gridbg", "prechargeAward_gridLayIMG"));
    // The owner sets stepCallBack after this constructor has run, so the member is read when the
    // swipe happens and not copied here.
    pages_->stepCallBack = {this, [this](int pages) { stepCallBack(pages); }};
    add(pages_);
    addArrow("prechargeAward_preBtn", 90);
    addArrow("prechargeAward_nextBtn", -90);

    lingquBtn_->setStyleName("prechargeAward_lingqu");
    // Nothing can be claimed before refreshView has brought a tier.
    lingquBtn_->setDisabled(true);
    lingquBtn_->disabledColor = lingquBtn_->normalColor; // the words tell how the reward stands
    lingquBtn_->clickCallBack = {this, [this] { claimCallBack(); }};
    add(lingquBtn_);
    // This comes after the arrows, since play takes the last effect for the light.
    addChargeButton();
}

void ChargeRewardWindow::addArrow(const std::string& styleName, double rotation) {
    const StyleRecord place = ResourceStore::getStyle(styleName);
    const Ref<Effect> arrow = Effect::fetch();
    arrow->setPosition(place.x, place.y);
    // Both arrows load the same effect in play and differ only in their place and this turn.
    arrow->setRotation(rotation);
    add(arrow);
    effects_.push_back(arrow);
}

// The light above the button takes the taps.
void ChargeRewardWindow::addChargeButton() {
    const Ref<SkinBitmap> ground = make<SkinBitmap>("rechargeaward_chongimg2");
    ground->setPosition(CHARGE - Point{119, 39});
    add(ground);
    const Ref<Effect> light = Effect::fetch();
    light->setPosition(CHARGE);
    light->clickCallBack = {this, [this] { chargeCallBack(); }};
    add(light);
    effects_.push_back(light);
    const Ref<Sprite> label = make<Sprite>(); // a picture alone would leave the tap to the window
    label->add(make<SkinBitmap>("rechargeaward_chongzhiimg"));
    label->setPosition(CHARGE - Point{55, 27});
    add(label);
}

void ChargeRewardWindow::play() {
    for (const Ref<Effect>& effect : effects_) {
        effect->load(effect == effects_.back() ? CHARGE_EFFECT : ResourcePaths::SCROLL_ARROW);
        effect->play();
    }
}

void ChargeRewardWindow::stop() {
    for (const Ref<Effect>& effect : effects_)
        effect->stop();
}

void ChargeRewardWindow::refreshView(const ChargeRewardTier& tier, int pageCount, State state) {
    pageTF_->fitText(std::to_string(tier.page) + "/" + std::to_string(pageCount));
    need_->setNumber(tier.need);
    // This must follow setNumber, which changes the width. With x at 100 and a width of 80, the
    // unit stands at 100 + 80 - 10 + 8 = 178.
    yuan_->setPosition(need_->x() + need_->width() - OVERLAP + 8, need_->y() - 3);
    yuan_->setVisible(true);
    // A colour written as 0xFF0000 becomes #FF0000, the form that HTML takes.
    describeTF_->fitHtml(StringUtil::replace(tier.description, "0x", "#"));
    lingquBtn_->setDisabled(state != CLAIMABLE);
    // CLAIMABLE is 1 but the array starts at 0: CLAIMED gives 2 - 1 = 1, the second caption.
    lingquBtn_->setText(ResourceStore::getLang(CAPTIONS[state - CLAIMABLE]));
    pages_->setItems(tier.items);
}

void ChargeRewardWindow::setMyCharge(int total) {
    myChargeTF_->fitText(std::to_string(total));
}

void ChargeRewardWindow::awaitItems() {
    // The page number, the need and the button stay as they are, for the tier that was shown
    // before.
    pages_->setItems({});
}
