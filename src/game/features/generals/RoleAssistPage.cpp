/*
 * Lets the player cultivate the general shown in the role window by a battle in which a second
 * general assists. showPet settles the assistant and then fills both halves of the page: the
 * assistant's values, and the level reached with what the next one takes. That second part decides
 * through setReady whether the buttons work. fight then sends the general, the assistant and the
 * chosen position, once PriceQuestion runs its action.
 */
#include "game/features/generals/RoleAssistPage.h"

#include "core/config/QualityColors.h"
#include "core/res/ResourceStore.h"
#include "core/ui/core/AlertDialog.h"
#include "core/ui/core/FloatingNotice.h"
#include "core/ui/core/WindowParts.h"
#include "core/ui/img/SkinBitmap.h"
#include "core/utils/ColorStateFilters.h"
#include "core/utils/Html.h"
#include "game/config/GamePropertyKeys.h"
#include "game/features/camp/CampBattleController.h"
#include "game/features/generals/AssistRoleBattleMessages.h"
#include "game/features/generals/AssistRoleController.h"
#include "game/features/generals/PetRosterController.h"
#include "game/features/player/PlayerPropertyController.h"
#include "game/features/role/RolePanel.h"
#include "game/frame/ControllerRegistry.h"
#include "game/widgets/IconHeadItem.h"
#include "game/widgets/PriceQuestion.h"
#include "runtime/base/Numbers.h"

#include <algorithm>

using Keys = GamePropertyKeys;

namespace {

constexpr double COLUMN_WIDTH = 150;
constexpr int HIGH_LEVEL = 70; // from this level on, the tip for a general who is too weak has other words

} // namespace

RoleAssistPage::RoleAssistPage()
    : cultivation_(addText(*this, "assistRole.xiuwei")), name_(addText(*this, "assistRole.name")),
      level_(addText(*this, "assistRole.lv")), hp_(addText(*this, "assistRole.hp")),
      strength_(addText(*this, "assistRole.strength")), intellect_(addText(*this, "assistRole.intellect")),
      uniqueSkill_(addText(*this, "assistRole.uniqueSkill")), tip_(addText(*this, "assistRole.desc")),
      head_(make<ClickableHeadItem>()), frontBtn_(addButton(*this, "assistRole_pos1", "assistRole_pos1",
                                                            {this, [this] { stand(FRONT); }}, ButtonLook::PLAIN)),
      backBtn_(
          addButton(*this, "assistRole_pos2", "assistRole_pos2", {this, [this] { stand(BACK); }}, ButtonLook::PLAIN)),
      battleBtn_(addButton(*this, "assistRole.battleBtn", "assistRole_fight", {this, &RoleAssistPage::fight},
                           ButtonLook::MAIN)) {
    addBackButton();
    addText(*this, "assistRole.title", "assistRole_title");
    addText(*this, "assistRole.changeDesc", "assistRole_changeDesc");
    add(make<SkinBitmap>("component_bg_line", "assistRole.line1"));
    add(make<SkinBitmap>("component_bg_line", "assistRole.line2"));
    head_->setStyleName("assistRole.headItem");
    head_->clickCallBack = {this, &RoleAssistPage::choose};
    add(head_);
    // Comes after both position buttons are made, because it sets the glow on each of them.
    stand(FRONT);
}

// ---- Who assists

std::vector<Ref<PetInfoRecord>> RoleAssistPage::candidates() const {
    std::vector<Ref<PetInfoRecord>> others = controllers().pet().petList;
    // The general who is cultivated cannot assist himself. The rest keep the roster's order, so
    // the first of them is the default assistant.
    std::erase(others, role().pet());
    return others;
}

void RoleAssistPage::showPet(const PetInfoRecord& pet) {
    const std::vector<Ref<PetInfoRecord>> others = candidates();
    // The assistant is kept only if the page still shows the same general and the assistant is
    // still among the candidates. With a roster of hero, A, B, the hero starts with A; a change to
    // A makes the hero the assistant. The comparison needs the old petId_, which is therefore set
    // afterwards.
    const bool stays =
        petId_ == pet.petId && std::ranges::find(others, assistantId_, &PetInfoRecord::petId) != others.end();
    if (!stays)
        assistantId_ = others.empty() ? Long64() : others.front()->petId;
    petId_ = pet.petId;
    updatePet(pet);
}

// After a battle the window opens again by itself, with the same assistant.
void RoleAssistPage::onClose() {
    // Counted on each close, because fight() puts the number into the subject of its question: a
    // question asked after reopening has another subject than one from before.
    ++closings_;
    if (role().isOpen())
        assistantId_ = {};
}

void RoleAssistPage::choose() {
    // A tap on the head does nothing while the battle is barred; setReady switches the button that
    // is tested here.
    if (!battleBtn_->disabled())
        role().choosePet(candidates(), {this, &RoleAssistPage::onChosen});
}

void RoleAssistPage::onChosen(const Ref<PetInfoRecord>& pet) {
    assistantId_ = pet->petId;
    showAssistant();
}

void RoleAssistPage::showAssistant() {
    const PropertyMap* props = controllers().pet().getPetProps(assistantId_);
    // Without stored properties the head and texts stay as they were.
    if (!props)
        return;
    const auto show = [&](const Ref<BaseTextField>& text, const char* key, int property) {
        // The value goes into HTML, so it is escaped first.
        text->singleLineHtml(ResourceStore::getHtmlLang(key, {Html::plain((*props)[property].toText())}), COLUMN_WIDTH);
    };
    head_->setHeadIcon((*props)[Keys::BODY_IMG].toText());
    show(name_, "assistRole_name", Keys::NAME);
    show(level_, "assistRole_lv", Keys::LEVEL);
    show(hp_, "roleinfo_hp", Keys::HP_MAX);
    show(strength_, "role_strength", Keys::STRENGTH);
    show(intellect_, "role_intellect", Keys::INTELLECT);
    show(uniqueSkill_, "role_uniqueSkill", Keys::UNIQUESKILL);
}

// ---- Who is cultivated

void RoleAssistPage::updatePet(const PetInfoRecord& pet) {
    showAssistant();
    const std::vector<AssistRoleLevelRecord>& levels = controllers().assistRole().levels;
    const PropertyMap* props = controllers().pet().getPetProps(pet.petId);
    if (levels.empty() || !props)
        return;
    // Level 0 means not cultivated yet and is handled apart from the list. For the rest, the next
    // level is the entry that follows, so the list must be in ascending order. With levels 1, 2,
    // 3: reached 0 leads to 1, reached 2 leads to 3, and reached 3 has no next.
    const int reached = (*props)[Keys::ROLEBASE_CULTILEVEL].toInt();
    const auto current = std::ranges::find(levels, reached, &AssistRoleLevelRecord::level);
    if (reached != 0 && current == levels.end())
        return; // the server's next list may have that level
    // current is dereferenced only for a level other than 0, which the check above has proved to
    // be in the list.
    showLevel(pet.name, reached == 0 ? nullptr : &*current);
    const auto next = reached == 0 ? levels.begin() : current + 1;
    showNext(next == levels.end() ? nullptr : &*next, (*props)[Keys::LEVEL].toInt());
}

// A null level shows the name alone.
void RoleAssistPage::showLevel(const std::string& name, const AssistRoleLevelRecord* level) {
    std::string html = Html::coloured(Html::plain(name), QualityColors::WHITE2);
    if (level) {
        const int colour = toInt(PropertyPair::getProByKey(level->propList, Keys::SHOW_COLOR));
        html += Html::coloured(ResourceStore::getLang("assistRole_xiuwei", {Html::plain(level->name)}),
                               QualityColors::getColorByType(colour));
    }
    cultivation_->singleLineHtml(html);
}

// What the next level takes: points of the player, and a level of the general.
void RoleAssistPage::showNext(const AssistRoleLevelRecord* next, int level) {
    if (!next)
        return setReady(false, ResourceStore::getLang("assistRole_tips6"));
    const int points = controllers().playerProps().playerPropMap[Keys::ROLEBASE_XIUWEI].toInt();
    // The general's level is tested before the points, so a general who is too weak gets that tip
    // even if points are lacking too. The wording depends on his own level: at 72 with 80 needed
    // it is tips2, at 60 with 65 needed tips5.
    if (level < next->needLevel)
        return setReady(false, ResourceStore::getLang(level >= HIGH_LEVEL ? "assistRole_tips2" : "assistRole_tips5",
                                                      {next->needLevel}));
    // Exactly enough is enough: with 500 needed, 500 points enable the battle, while 300 give
    // tips3 with both numbers.
    const bool hasPoints = points >= next->needXiuwei;
    setReady(hasPoints,
             ResourceStore::getLang(hasPoints ? "assistRole_tips1" : "assistRole_tips3", {next->needXiuwei, points}));
}

// Also governs whether the assistant can be changed, since choose() asks the battle button.
void RoleAssistPage::setReady(bool ready, const std::string& tip) {
    for (const Ref<Button>& button : {frontBtn_, backBtn_, battleBtn_})
        button->setDisabled(!ready);
    tip_->fitHtml(tip);
}

// ---- The battle

void RoleAssistPage::stand(Position position) {
    position_ = position;
    ColorStateFilters::setGlow(frontBtn_, position == FRONT);
    ColorStateFilters::setGlow(backBtn_, position == BACK);
}

void RoleAssistPage::fight() {
    if (controllers().camp().autoStart())
        return FloatingNotice::showFailTip(ResourceStore::getLang("assistRole_failTip"));
    const Ref<PetInfoRecord> pet = role().pet();
    // The role window may have no general, and the assistant's id is zero when there was no
    // candidate; a battle needs both.
    if (!pet || assistantId_.isZero())
        return AlertDialog::confirm(ResourceStore::getLang("assistRole_selectAssistRole"));
    // The ids and the position are copied into the action, so it sends what was chosen when the
    // question was asked, even if the page has changed since.
    PriceQuestion::pay(
        {.pay = [petId = pet->petId, assistantId = assistantId_,
                 position = position_] { AssistRoleBattleMessages::CG_CULTIVATE_BATTLE(petId, assistantId, position); },
         .subject = {pet->petId.toHexString(), closings_},
         .costsMoney = false});
}
