/*
 * Shows the counts of the money tree and turns its record into buttons that are either usable or
 * grey with a reason. setInfo also compares the new state with the last one to decide whether the
 * effect plays. The effect and the shaking picture end together in stopEffect, which the effect
 * itself calls back and which rest calls too.
 */
#include "game/features/guildactivities/MoneyTreeView.h"

#include "core/ani/Effect.h"
#include "core/config/ResourcePaths.h"
#include "core/res/ResourceStore.h"
#include "core/ui/core/WindowParts.h"
#include "core/ui/img/LoadImage.h"
#include "core/ui/txt/BaseTextField.h"
#include "core/utils/StringUtil.h"
#include "game/config/PanelIds.h"
#include "game/features/guildactivities/MoneyTreeJoinListPopup.h"
#include "game/features/guildactivities/MoneyTreeRecord.h"

using Tree = MoneyTreeRecord;

namespace {

constexpr Point EFFECT{220, 130};
constexpr int EFFECT_LOOPS = 6;
constexpr double SHAKE_SECONDS = 0.07;
constexpr int SHAKE_MOST = 10;

const char* joinTip(const Tree& tree) {
    // This check comes first: a tree that is not open gives the same reason whatever its treeState
    // is.
    if (!tree.isOpen)
        return "moneytree_joinTreetip1";
    return tree.treeState == Tree::GROWS ? "" : "moneytree_joinTreetip2";
}

const char* bonusTip(const Tree& tree) {
    if (tree.isOpen)
        return "moneytree_getBonustip3";
    // The bonus can be taken only when isOpen is false and the state is BEARS. GROWS and RESTS
    // each give their own reason.
    if (tree.treeState == Tree::BEARS)
        return "";
    return tree.treeState == Tree::GROWS ? "moneytree_getBonustip1" : "moneytree_getBonustip2";
}

// A long press on a button that is grey tells the reason.
void explain(Button& button, const std::string& reason) {
    button.setDisabled(!reason.empty());
    button.tipText = reason.empty() ? "" : ResourceStore::getLang(reason);
}

} // namespace

// The initializers already add children to area_. This works because area_ is declared before the
// fields and buttons, and members are built in the order of their declaration.
MoneyTreeView::MoneyTreeView()
    : picture_(make<LoadImage>()), joined_(addLine("moneytree_joinNumTxt", "moneytree_joinNumTxt1")),
      bonus_(addLine("moneytree_bounsNumTxt", "moneytree_bounsNumTxt1")),
      joinBtn_(addAction("moneytree_joinTreeBtn", joinCallBack)),
      bonusBtn_(addAction("moneytree_getBonusBtn", bonusCallBack)), joinList_(make<MoneyTreeJoinListPopup>()) {
    panelId = PanelIds::MONEYTREE;
    setTitle(ResourceStore::getLang("moneytree_title"));
    area_->setPosition(ResourceStore::getStyle("moneytree_area").place());
    add(area_);
    picture_->load(ResourcePaths::getMoneyTreeImg("bg"));
    // The lines and the first two buttons are in area_ by now, so index 0 puts the picture behind
    // them.
    area_->addAt(picture_, 0);
    addText(*area_, "moneytree_detailTxt", "moneytree_detailTxt");
    addAction("moneytree_lookBtn", lookCallBack, ButtonLook::PLAIN)->setY(joined_->y() - 5);
}

Ref<BaseTextField> MoneyTreeView::addLine(const char* label, const char* value) {
    const auto name = make<StyledLabel>(label, label);
    area_->add(name);
    const auto field = BaseTextField::styled(value);
    field->setPosition(name->x() + name->width() + 10, name->y());
    area_->add(field);
    return field;
}

Ref<Button> MoneyTreeView::addAction(const char* key, Callback<void()>& tapped, const ButtonLook& look) {
    // The lambda refers to the member itself. The owner sets the callbacks after construction, and
    // a copy taken here would stay empty.
    return addButton(*area_, key, key, {this, [&tapped] { tapped(); }}, look);
}

void MoneyTreeView::setInfo(const Tree& tree) {
    // Only a change seen by this view counts: from 0 to 1 plays the effect, while a first record
    // with 1, or 1 after 1, does not.
    if (lastState_ != -1 && lastState_ != Tree::BEARS && tree.treeState == Tree::BEARS)
        playEffect();
    lastState_ = tree.treeState;
    joined_->fitText(std::to_string(tree.joinCount) + "/" + std::to_string(tree.nextLevelCount));
    bonus_->fitText(std::to_string(tree.bonusCount));
    explain(*joinBtn_, joinTip(tree));
    explain(*bonusBtn_, bonusTip(tree));
}

void MoneyTreeView::openJoinList(const std::vector<GuildNameLevelRecord>& joined) {
    joinList_->setData(joined);
    joinList_->open(*this);
}

void MoneyTreeView::playEffect() {
    // A running shake must end first, or the new one would take a shifted x as its starting place.
    stopEffect();
    effect_ =
        Effect::play(*area_, ResourcePaths::MONEYTREEEFFECT, EFFECT, {this, &MoneyTreeView::stopEffect}, EFFECT_LOOPS);
    shaking_ = Tween::to(picture_, SHAKE_SECONDS).x(picture_->x() + StringUtil::randRange(0, SHAKE_MOST)).yoyo(-1);
}

void MoneyTreeView::stopEffect() {
    shaking_.complete(); // the picture is back in its place
    // effect_ is emptied before destroy, so a call that comes back here meanwhile finds nothing to
    // destroy twice.
    if (const Ref<Effect> effect = std::exchange(effect_, nullptr))
        effect->destroy();
}

void MoneyTreeView::rest() {
    stopEffect();
    if (joinList_->parent())
        joinList_->hide();
}
