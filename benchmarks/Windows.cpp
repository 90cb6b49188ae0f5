/*
 * Measures how long a window of many widgets takes from its construction to its first painted
 * frame. The Roster builds all its widgets in its constructor, so making it inside the measured
 * lambda counts the building, and show() and paintFrame() follow there.
 */
#include "benchmarks/Figures.h"
#include "core/ui/core/Button.h"
#include "core/ui/core/StageLayers.h"
#include "core/ui/core/WindowPanel.h"
#include "core/ui/img/SkinBitmap.h"
#include "core/ui/tab/CheckBox.h"
#include "core/ui/txt/BaseTextField.h"
#include "demo/gallery/ResourcePack.h"
#include "runtime/display/Stage.h"

namespace {

// A full window: 25 rows with a picture, a text, a box and a button each, whose texts nobody has seen before.
class Roster : public WindowPanel {
public:
    // The caller's counter runs on through the title and the rows: from 0, the title gets 1 and
    // the riders 2 to 26.
    explicit Roster(int& number) {
        setTitle("Roster " + std::to_string(++number));
        addScaledBg("component_bg_rect", {30, 60, 900, 520});
        for (int i = 0; i < 25; ++i) {
            // Three columns, filled row by row: i = 7 is column 1 of row 2, at 340, 182.
            const Point place{40.0 + i % 3 * 300, 70.0 + i / 3 * 56};
            const std::string name = "Rider " + std::to_string(++number);
            put(make<SkinBitmap>("component_grid_bg"), place)->setSize(48, 48);
            const Ref<BaseTextField> text = make<BaseTextField>();
            text->setStyleName("CheckBox.text");
            put(text, place + Point{54, 4})
                ->singleLineHtml("<font color='#ffd200'>" + name + "</font> +" + std::to_string(i));
            put(make<CheckBox>(name), place + Point{54, 24});
            put(make<Button>(name, "component_btn_up4", "component_btn_down4"), place + Point{190, 6});
        }
    }

private:
    template <class Widget> Ref<Widget> put(const Ref<Widget>& widget, Point place) {
        widget->setPosition(place);
        add(widget);
        return widget;
    }
};

// A window of 100 widgets, from nothing to its first frame.
const Figure windowOpen("window-open", "ms", atMost(33), [] {
    // The pack, the stage and its layers are ready before the clock starts.
    readResourcePack();
    Stage stage{960, 640};
    const Ref<StageLayers> layers = make<StageLayers>(&stage);
    int number = 0;
    return milliseconds([&] {
        const Ref<Roster> window = make<Roster>(number);
        window->show();
        stage.paintFrame();
        window->hide();
    });
});

} // namespace
