/*
 * Draws the waiting room: a band along the top with the title, one along the bottom with the
 * waiting text, and the buttons for the ranking and the exit. The scene keeps no time of its own;
 * its owner passes each new text to setWait and hears of the buttons through the two callbacks.
 */
#include "game/features/debate/DebateWaitScene.h"

#include "core/config/ResourcePaths.h"
#include "core/config/SceneTypeIds.h"
#include "core/res/ResourceStore.h"
#include "core/ui/core/Button.h"
#include "core/ui/core/StageLayers.h"
#include "core/ui/core/WindowParts.h"
#include "core/ui/img/SkinBitmap.h"
#include "core/ui/txt/BaseTextField.h"

namespace {

constexpr double TOP_BAND = 90;
constexpr double BOTTOM_BAND = 80;
constexpr double BUTTON_RIGHT = 20;
constexpr double BUTTON_BOTTOM = 95;
constexpr double TITLE_TOP = 10;
constexpr double TEXT_BOTTOM = 10;

void addBand(Sprite& parent, double y, double height, double lineY) {
    const auto band = make<SkinBitmap>("debate_banner"), line = make<SkinBitmap>("debate_bannerline");
    band->setSize(StageLayers::WIN_WIDTH, height);
    band->setY(y);
    line->setWidth(StageLayers::WIN_WIDTH);
    line->setY(lineY);
    parent.add(band);
    parent.add(line);
}

} // namespace

DebateWaitScene::DebateWaitScene() : wait_(make<BaseTextField>()) {
    id = SceneTypeIds::DEBATEWAIT;
    layerType = SceneTypeIds::MIDDLE;
    const double bottom = StageLayers::WIN_HEIGHT;
    // Both lines run along the inner edge of their band: at 90 below the upper one, and at the
    // very top of the lower one.
    addBand(*frontLayer, 0, TOP_BAND, TOP_BAND);
    addBand(*frontLayer, bottom - BOTTOM_BAND, BOTTOM_BAND, bottom - BOTTOM_BAND);

    const auto title = make<SkinBitmap>("debate_title");
    title->setY(TITLE_TOP);
    centre(*title);
    frontLayer->add(title);

    const auto ranking = make<Button>(ResourceStore::getLang("DebateWaitMapUI_wencaiBtn"));
    // The button's lower edge is 95 above the bottom of the screen, which leaves 15 between it and
    // the band of 80.
    ranking->setPosition(StageLayers::WIN_WIDTH - BUTTON_RIGHT - ranking->width(),
                         bottom - BUTTON_BOTTOM - ranking->height());
    ranking->clickCallBack = {this, [this](Button&) { rankingCallBack(); }};
    frontLayer->add(ranking);

    wait_->setStyleName("DebateWaitMapUI_waitTimeTxt");
    frontLayer->add(wait_);
    addExitButton({this, [this] { exitCallBack(); }});
}

void DebateWaitScene::show() {
    loadBackground(ResourcePaths::DEBATEWAIT_BG);
}

void DebateWaitScene::setWait(const std::string& text) {
    wait_->fitText(text);
    // The text is fitted first, because its height decides where it starts: a taller one grows
    // upwards and still ends 10 above the screen's edge.
    wait_->setY(StageLayers::WIN_HEIGHT - TEXT_BOTTOM - wait_->height());
    centre(*wait_);
}
