/*
 * Lays out the home of the eudemons from a property area and a roster. News about eudemons goes to
 * the roster, which holds the counts of eudemons and open places; showPlaces() copies these to the
 * property area. The player's actions travel the other way, from the parts and buttons through
 * lambdas to the public callbacks of the scene.
 */
#include "game/features/eudemon/EudemonHomeScene.h"

#include "core/config/ResourcePaths.h"
#include "core/config/SceneTypeIds.h"
#include "core/res/ResourceStore.h"
#include "core/ui/core/StageLayers.h"
#include "core/ui/core/WindowParts.h"
#include "game/features/eudemon/EudemonConstants.h"
#include "game/features/eudemon/EudemonPropertyArea.h"
#include "game/features/eudemon/EudemonRosterPager.h"

EudemonHomeScene::EudemonHomeScene() : properties_(make<EudemonPropertyArea>()), roster_(make<EudemonRosterPager>()) {
    id = SceneTypeIds::EUDEMON;
    layerType = SceneTypeIds::MIDDLE;

    const auto content = make<Sprite>(); // laid out for 960 x 640, in the middle of the screen
    // Half of the spare room goes to each side: a stage 1136 wide leaves (1136 - 960) / 2 = 88 on
    // the left. Dividing by 2.0 keeps the half of an odd remainder.
    content->setPosition((StageLayers::WIN_WIDTH - StageLayers::WIN_WIDTH_MIN) / 2.0,
                         (StageLayers::WIN_HEIGHT - StageLayers::WIN_HEIGHT_MIN) / 2.0);
    offsetLayer->add(content);
    properties_->setStyleName("EudemonPropertyUI");
    // The lambda looks up catalogueCallBack when it is called, because the owner can assign it
    // only after this constructor has ended. The other callbacks below are wrapped for the same
    // reason.
    properties_->showCallBack = {this, [this] { catalogueCallBack(); }};
    content->add(properties_);

    roster_->setStyleName("EudemonMap_eudemonEquipUI");
    roster_->selectCallBack = {this, &EudemonHomeScene::onSelected};
    roster_->unlockCallBack = {this, [this](int place) { unlockCallBack(place); }};
    roster_->battleCallBack = {this, [this](const Long64& eudemon) { battleCallBack(eudemon); }};
    content->add(roster_);

    addButton(*content, "EudemonMap_youliBtn", "EudemonPropertyUI_youliBtn",
              {this, [this](Button&) { huntCallBack(); }});
    addButton(*content, "EudemonMap_propBtn", "EudemonPropertyUI_propBtn", {this, [this](Button&) { growCallBack(); }});
    addExitButton({this, [this] { closeCallBack(); }});
    // Two places count as open until the server's number arrives. The call also gives the property
    // area its first counts.
    setBagSize(EudemonConstants::DEFAULT_OPEN_BAG);
}

void EudemonHomeScene::show() {
    loadBackground(ResourcePaths::EUDEMONMAP_BG);
    roster_->showPage();
}

void EudemonHomeScene::leave() {
    roster_->close();
}

void EudemonHomeScene::onSelected(const Ref<EudemonRecord>& eudemon, bool isBattle, const std::string& why) {
    // The name shown changes only for a report without a reason; a tap or an update leaves it
    // alone. An eudemon that is not the one in battle clears the name but still passes its colour,
    // and no eudemon at all gives an empty name and colour 0. selectCallBack hears of the
    // selection in each case.
    if (why.empty())
        properties_->setChuzhanName(eudemon && isBattle ? eudemon->name : "", eudemon ? eudemon->color : 0);
    selectCallBack(eudemon, isBattle);
}

void EudemonHomeScene::showPlaces() {
    properties_->setEmptyPos(roster_->eudemonNum(), roster_->openNum());
}

// ---- What the server says

void EudemonHomeScene::eudemonList(const Long64& battleId, const std::vector<Ref<EudemonRecord>>& eudemons) {
    roster_->eudemonList(battleId, eudemons);
    // Comes after the roster has taken the list, because the counts are read from it; the other
    // way round the old numbers would be shown.
    showPlaces();
}

void EudemonHomeScene::removeEudemon(const Long64& eudemon) {
    roster_->removeEudemon(eudemon);
    showPlaces();
}

void EudemonHomeScene::updateEudemon(const Ref<EudemonRecord>& eudemon) {
    roster_->updateEudemon(eudemon);
}

void EudemonHomeScene::setBattleEudemon(const Long64& eudemon) {
    roster_->setBattleEudemon(eudemon);
}

void EudemonHomeScene::setBagSize(int places) {
    roster_->setOpenCount(places);
    showPlaces();
}

void EudemonHomeScene::setSouls(int jing, int qi, int shen) {
    properties_->setHunValues(jing, qi, shen);
}
