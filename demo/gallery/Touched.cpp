/*
 * Builds a form in a window and then plays a person's input on it, so that the page shows controls
 * in the state that use leaves them in. The constructor lays out a list, a text field, three
 * weapon boxes, a horse box and four pictures. After the form is shown, the page sends presses,
 * moves, releases and typed text to the stage, not to the controls. The places are plain numbers,
 * so whoever moves a control has to move its tap too.
 */
#include "core/ui/core/WindowPanel.h"
#include "core/ui/img/IconButton.h"
#include "core/ui/scroll/ScrollList.h"
#include "core/ui/tab/RadioGroup.h"
#include "demo/gallery/Gallery.h"
#include "demo/gallery/Skins.h"
#include "runtime/display/Stage.h"

// A form as its player leaves it: he has typed, ticked and scrolled, and now a finger rests on a picture.

namespace {

class Enlistment : public WindowPanel {
public:
    Enlistment() {
        setTitle("Enlistment");
        addScaledBg("component_bg_rect", {40, 80, 420, 480});
        addScaledBg("component_bg_rect", {480, 80, 440, 480});
        addScaledBg("component_bg_embed", {600, 100, 296, 40});

        const Ref<ScrollList> camps = make<ScrollList>("", this, false, true, true, Rect{60, 96, 380, 448});
        for (int i = 0; i < 20; ++i) {
            const Ref<Sprite> row = make<Sprite>();
            row->drawing().fill(0x000000, i % 2 ? 0.1 : 0.3).rect({0, 0, 380, 48});
            write(*row, {16, 8}, "Camp " + std::to_string(i + 1));
            camps->addListItem(row);
        }
        // The loop gives the rows no position, so this has to follow the last of them.
        camps->layoutRows();

        write(*this, {504, 104}, "Name");
        const Ref<BaseTextField> name = write(*this, {610, 104}, "");
        name->setSelectable(true);
        name->setTakesPointer(true);
        name->setEditable(true);
        name->setMaxChars(14);
        name->setWidth(276);

        for (const char* weapon : {"Spear", "Bow", "Axe"}) {
            const Ref<CheckBox> box =
                make<CheckBox>(weapon, false, "component_radioBtn_selected2", "component_radioBtn_common2");
            // The size is read before the box joins the group: 504, 634, 764.
            box->setPosition(504 + double(weapons->checkBoxes.size()) * 130, 170);
            weapons->add(box);
            add(box);
        }
        const Ref<CheckBox> horse = make<CheckBox>("I bring my own horse");
        horse->setPosition(504, 230);
        add(horse);

        for (int i = 1; i <= 4; ++i) {
            const Ref<IconButton> head = make<IconButton>("gallery_head_" + std::to_string(i));
            head->setPosition(434 + i * 70, 300);
            head->setTip("A helmet keeps the rain off.");
            add(head);
        }
    }

private:
    // Ready before the constructor's body runs, which already fills it.
    const Ref<RadioGroup> weapons = make<RadioGroup>();
};

} // namespace

void touchedPage(Sprite& page) {
    showLayers(page);
    make<Enlistment>()->show();
    Stage& stage = *page.stage();
    const auto drag = [&](Point from, Point to) {
        stage.press(from);
        stage.move(to);
        stage.release(to);
    };
    const auto tap = [&](Point place) { drag(place, place); };
    // The field must be tapped before the typing, which names no target.
    tap({700, 120});
    stage.type("Zhao Yun");
    tap({660, 186});
    tap({520, 246});
    drag({200, 400}, {200, 340});
    // No release follows, so the finger stays on the second picture, which begins at 574.
    stage.press({590, 330});
}
