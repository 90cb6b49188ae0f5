/*
 * Builds the panel shared by won and lost formation battles: a band across the window, the word of
 * the outcome, a closing cross and the player's hero. Classes derived from it append their lines
 * with addLine(), which stacks them by means of textsEnd_. The hero's picture is loaded
 * separately; when it is there, onHeroLoaded() moves word and lines together to the right of him.
 */
#include "game/features/battle/results/FormationBattleResultView.h"

#include "core/config/ResourcePaths.h"
#include "core/ui/core/Button.h"
#include "core/ui/core/StageLayers.h"
#include "core/ui/img/LoadImage.h"
#include "core/ui/img/SkinBitmap.h"
#include "core/ui/txt/BaseTextField.h"
#include "core/utils/DisplayUtil.h"
#include "game/features/generals/PetRosterController.h"
#include "game/frame/ControllerRegistry.h"
#include "game/widgets/ModalClickMask.h"

#include <algorithm>
#include <cmath>

FormationBattleResultView::FormationBattleResultView(bool hasWon)
    : bgImg_(make<SkinBitmap>("component_bg_sysPropBg")), roleImg_(make<LoadImage>()),
      wordImg_(make<SkinBitmap>(hasWon ? "formation_battleSuccess" : "formation_battleFail")) {
    // Added before everything else, so that it lies beneath the panel and takes only the taps
    // beside it.
    add(make<ModalClickMask>(Callback<void()>{this, [this] { leave(); }}));
    bgImg_->setWidth(StageLayers::WIN_WIDTH);
    bgImg_->setY((StageLayers::WIN_HEIGHT - bgImg_->height()) / 2);
    add(bgImg_);
    texts_->add(wordImg_);
    // The size of the word is noted before greet() gets hold of it. From here on the layout relies
    // on these numbers and not on the word itself.
    wordWidth_ = wordImg_->width();
    texts_->setPosition((StageLayers::WIN_WIDTH - wordWidth_) / 2, bgImg_->y() + 35);
    textsEnd_ = wordImg_->height();
    add(texts_);

    const auto close = make<Button>("", "component_close_btn_up", "component_close_btn_down");
    close->setPosition(StageLayers::WIN_WIDTH - close->width() - 5, bgImg_->y() + 5);
    close->clickCallBack = {this, [this] { leave(); }};
    add(close);
    add(roleImg_);
    showHero(hasWon ? "0" : "1");
    greet(*wordImg_, hasWon);
}

// The line must have its text already, as its height is read here. Below a word 80 high, a gap of
// 30 puts it at y 110; if it is 20 high, the next line counts from 130.
void FormationBattleResultView::addLine(BaseTextField* line, double x, double gap) {
    line->setPosition(x, textsEnd_ + gap);
    textsEnd_ = line->y() + line->height();
    texts_->add(line);
}

void FormationBattleResultView::showHero(const std::string& pose) {
    const std::vector<Ref<PetInfoRecord>>& generals = controllers().pet().petList;
    // Without a hero no picture is loaded, and the texts stay in the middle of the window.
    if (generals.empty())
        return;
    const auto leader = std::find_if(generals.begin(), generals.end(),
                                     [](const Ref<PetInfoRecord>& general) { return general->leaderFlag == 1; });
    // If nobody carries the leader flag, the last hero of the list stands in.
    const Ref<PetInfoRecord>& hero = leader == generals.end() ? generals.back() : *leader;
    roleImg_->load(ResourcePaths::getNpcBodyHeadIcon(hero->bodyImg + pose),
                   {this, &FormationBattleResultView::onHeroLoaded});
}

// The texts make room for him.
void FormationBattleResultView::onHeroLoaded() {
    // The picture is exchanged before it is measured, since both the hero's place and that of the
    // texts depend on its size.
    roleImg_->setPicture(DisplayUtil::clearTransparent(roleImg_->picture()));
    roleImg_->setPosition(0.1 * StageLayers::WIN_WIDTH, bgImg_->y() + bgImg_->height() - roleImg_->height() - 30);
    const double right = std::trunc(roleImg_->x() + roleImg_->width());
    // Centres the word in the room to the right of the hero, then shifts it 60 back towards him.
    // In a window 1000 wide, with the hero ending at 400 and a word 200 wide, that is 200 + 400 -
    // 60 = 540.
    texts_->setX((StageLayers::WIN_WIDTH - right - wordWidth_) / 2 + right - 60);
}
