/*
 * Keeps one menu per stage in menu, where its four rows are built together with it and used again
 * at each showing. show hands the caller's callback to the menu, places the menu and puts it on
 * the tip layer; close takes it off again. A tapped row passes its action to the callback and does
 * nothing else, so a choice alone does not remove the menu.
 */
#include "game/features/draug/DraugActionMenu.h"

#include "core/interactive/cursor/PointerRoles.h"
#include "core/res/ResourceStore.h"
#include "core/ui/core/OnePerStage.h"
#include "core/ui/core/WindowParts.h"
#include "core/ui/img/SkinBitmap.h"
#include "core/utils/DisplayUtil.h"
#include "game/features/draug/DraugItemActions.h"

namespace {

constexpr int ACTIONS[] = {DraugItemActions::SHOW, DraugItemActions::SUCCINT, DraugItemActions::GETDOWN,
                           DraugItemActions::SELL};
constexpr Rect ROW = {7, 8, 198, 58};
// Rows start 62 apart and are 58 high, so 4 stay free between them: they begin at y 8, 70, 132 and
// 194.
constexpr double STEP = 62;
constexpr Point PLACE = {120, 170}; // from the window's top and from its left or right side

class DraugActionMenuRow : public Sprite, public IClickable, public ILongPressTip {
public:
    DraugActionMenuRow(int action, const Ref<SkinBitmap>& light, const Callback<void(int)>& chosen)
        : action_(action), light_(light), chosen_(chosen) {
        DisplayUtil::drawHitByRect(this, {0, 0, ROW.width, ROW.height});
        const auto label = BaseTextField::styled("CheckBox.text");
        label->fitText(ResourceStore::getLang("DraugMenuRenderer_" + std::to_string(action)));
        label->setY((ROW.height - label->height()) / 2);
        centre(*label, 0, ROW.width);
        add(label);
    }
    void onClick() override { chosen_(action_); }
    // Index 0 puts the light behind the row's label.
    void showLongPressTip() override { addAt(light_, 0); }
    void hideLongPressTip() override { light_->removeFromParent(); }

private:
    const int action_;
    const Ref<SkinBitmap> light_; // one for all rows
    const Callback<void(int)> chosen_;
};

class Menu : public Sprite {
public:
    Menu() {
        setTakesPointer(false);
        add(ground_);
        const auto light = make<SkinBitmap>("draug_menuhigh");
        for (size_t i = 0; i < std::size(ACTIONS); ++i) {
            // The lambda reads the menu's chosen when the row is tapped, not when the row is made.
            // That lets rows built once serve the callback of the latest show.
            const auto row = make<DraugActionMenuRow>(
                ACTIONS[i], light, Callback<void(int)>(this, [this](int action) { chosen(action); }));
            row->setPosition(ROW.x, ROW.y + double(i) * STEP);
            add(row);
        }
    }
    void locate() {
        const Point window{(StageLayers::WIN_WIDTH - StageLayers::WIN_WIDTH_MIN) / 2.0,
                           (StageLayers::WIN_HEIGHT - StageLayers::WIN_HEIGHT_MIN) / 2.0};
        const bool isRight = StageLayers::rootLayout->pointer().x + 16 >= StageLayers::WIN_WIDTH / 2.0;
        // On the right half, the width of the ground is taken off too, so that the menu's right
        // edge ends 120 before the window's right side.
        const double x = isRight ? StageLayers::WIN_WIDTH_MIN - PLACE.x - ground_->width() : PLACE.x;
        setPosition(window + Point{x, PLACE.y});
    }

    Callback<void(int)> chosen;

private:
    const Ref<SkinBitmap> ground_ = make<SkinBitmap>("draug_menu");
};

OnePerStage<Menu> menu;

} // namespace

void DraugActionMenu::show(const Callback<void(int)>& chosen) {
    menu->chosen = chosen;
    menu->locate();
    StageLayers::tip().add(menu.operator->());
}

void DraugActionMenu::close() {
    // Without this test, using the menu here could build it just to remove it.
    if (menu.isMade())
        menu->removeFromParent();
}
