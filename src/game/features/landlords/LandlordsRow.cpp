#include "game/features/landlords/LandlordsRow.h"

#include "core/config/ResourcePaths.h"
#include "core/res/ResourceStore.h"
#include "core/ui/core/Button.h"
#include "core/ui/img/SkinBitmap.h"
#include "core/ui/txt/BaseTextField.h"
#include "core/utils/Html.h"
#include "game/features/landlords/LandlordMessages.h"
#include "game/widgets/IconHeadItem.h"
#include "game/widgets/PriceQuestion.h"

namespace {

constexpr int WIDTH = 486;
constexpr int HEIGHT = 161; // and a gap of 1

} // namespace

LandlordsRow::LandlordsRow(const std::string& head, const std::string& name, const std::string& level)
    : GridListItem(WIDTH, HEIGHT), head_(make<IconHeadItem>()), name_(addText(name)), level_(addText(level)) {
    add(make<SkinBitmap>("landlords_bg1"));
    add(area);
    head_->setStyleName(head);
    area->add(head_);
}

Ref<BaseTextField> LandlordsRow::addText(const std::string& style) {
    const Ref<BaseTextField> text = BaseTextField::styled(style);
    area->add(text);
    return text;
}

Ref<Button> LandlordsRow::addButton(const std::string& key, const std::string& style, const Callback<void()>& tapped) {
    const Ref<Button> button = make<Button>(ResourceStore::getLang(key), ButtonLook::PLAIN);
    button->setStyleName(style);
    button->clickCallBack = [tapped](Button&) { tapped(); };
    area->add(button);
    return button;
}

void LandlordsRow::showPlayer(const LandlordPlayerRecord& player, const std::string& levelKey) {
    head_->loadIcon(ResourcePaths::getNpcSmallHeadIcon(player.headIcon));
    name_->singleLineHtml(ResourceStore::getHtmlLang("landlords_labour_role", {Html::plain(player.roleName)}));
    level_->singleLineHtml(ResourceStore::getHtmlLang(levelKey, {player.level}));
}

void LandlordsRow::act(int action) {
    if (const Ref<LandlordPlayerRecord> target = player())
        LandlordMessages::CG_LANDOWNER_ACT_INTERACTION(action, target->roleId);
}

// The list may be filled anew before the answer, and this row show somebody else.
void LandlordsRow::askToAct(int action, const std::string& questionKey, int price) {
    if (const Ref<LandlordPlayerRecord> target = player())
        PriceQuestion::ask(
            *this, ResourceStore::getHtmlLang(questionKey, {price, Html::plain(target->roleName)}),
            [action, id = target->roleId] { LandlordMessages::CG_LANDOWNER_ACT_INTERACTION(action, id); });
}
