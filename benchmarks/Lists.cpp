/*
 * Measures a scroll list that follows a finger, and whether its length matters. DraggedList fills
 * a list with rows, presses on it and remembers what the press took hold of. Each step then moves
 * the finger, runs the frame handler and paints. Stage and focus are static, so a list puts its
 * own back before it moves.
 */
#include "benchmarks/Figures.h"
#include "core/interactive/MouseDispatcher.h"
#include "core/mvc/NotificationBus.h"
#include "core/res/PackedImages.h"
#include "core/res/ResourceStore.h"
#include "core/ui/core/Button.h"
#include "core/ui/core/StageLayers.h"
#include "core/ui/scroll/ScrollList.h"
#include "core/ui/txt/BaseTextField.h"
#include "runtime/display/Stage.h"

namespace {

Ref<Picture> plate(int width, int height, uint32_t colour) {
    const Ref<Picture> picture = make<Picture>(width, height);
    Shape drawn;
    drawn.drawing().fill(colour, 0.9).roundRect({0, 0, double(width), double(height)}, 8);
    picture->draw(drawn);
    return picture;
}

class Row : public Sprite {
public:
    // At 58 high, a row leaves a gap of two pixels in the 60 that the list gives it.
    explicit Row(int number) {
        drawing().fill(0x302010, 0.4).rect({0, 0, 600, 58});
        const Ref<Bitmap> icon = ResourceStore::getImg("figure_icon");
        icon->setPosition(10, 4);
        add(icon);
        write("Member " + std::to_string(number), {80, 4});
        write("Level " + std::to_string(number % 90) + ", last seen today", {80, 28});
        const Ref<Button> button = make<Button>("Invite", "figure_button", "figure_button");
        button->setPosition(460, 8);
        add(button);
    }

private:
    void write(const std::string& text, Point place) {
        const Ref<BaseTextField> field = make<BaseTextField>();
        field->setDefaultFormat(BaseTextField::getTextFormat(18));
        field->fitText(text);
        field->setPosition(place);
        add(field);
    }
};

// A list under a finger that moves up and down.
struct DraggedList {
    explicit DraggedList(int rows) {
        // Has to come before the rows are made, as they ask for these pictures by name.
        ResourceStore::readResData(PackedImages::write(
            {{"figure_icon", plate(50, 50, 0x406080)}, {"figure_button", plate(120, 42, 0x208060)}}));
        StageLayers::stage = &stage;
        MouseDispatcher::init();
        for (int i = 0; i < rows; ++i)
            list->addListItem(make<Row>(i));
        list->layoutRows(60);
        stage.press({300, 600});
        // Kept because a second list that is pressed later puts its own object there.
        dragged = MouseDispatcher::fcousObj;
    }
    // The static pointers must not outlive the stage, which is a member and goes with the list.
    ~DraggedList() {
        MouseDispatcher::setDragFocus(nullptr);
        StageLayers::stage = nullptr;
    }

    void move(double by) {
        StageLayers::stage = &stage; // two lists may take turns
        MouseDispatcher::fcousObj = dragged;
        at += by;
        // A growing offset moves the finger up: 117 puts it at 483.
        stage.move({300, 600 - at});
        NotificationBus::enterFrameHandler();
        stage.paintFrame();
    }
    void step() {
        // Turns after a limit is passed. From 100 the offset climbs by 17 to 508, then falls to 83
        // and climbs again. One step leads back inside both times, so it does not turn twice in a
        // row.
        if (at > 500 || at < 100)
            direction = -direction;
        move(direction * 17);
    }

    Stage stage{960, 640};
    const Ref<ScrollList> list = make<ScrollList>("", &stage, false, true, false, Rect{180, 20, 600, 600});
    Ref<IDraggable> dragged;
    double at = 100;
    int direction = 1;
};

const Figure listScroll("list-scroll", "ms", atMost(3), [] {
    DraggedList list(500);
    return milliseconds([&] { list.step(); });
});

// Only what can be seen of a list costs anything.
const Figure longList("long-list", "", atMost(2), [] {
    // Even the short list has 20 * 60 = 1,200 pixels of rows for a view of 600, so it can scroll
    // further than the 425 that the finger travels.
    DraggedList list(2000), shortList(20);
    return ratio([&] { list.step(); }, [&] { shortList.step(); });
});

} // namespace
