/*
 * Fills one gallery page with buttons, bars, stars, effects and stretched frames, grouped over
 * titled panels. The page function draws the panels first and then calls the helpers, which add
 * their widgets straight to the page. The numbers in the helpers are therefore page coordinates,
 * not offsets in a panel, and moving a panel means changing its helper too.
 */
#include "core/ani/Effect.h"
#include "core/config/ResourcePaths.h"
#include "core/ui/core/Button.h"
#include "core/ui/core/LabeledProgressBar.h"
#include "core/ui/core/ProgressBar.h"
#include "core/ui/img/StarRating.h"
#include "demo/gallery/Gallery.h"
#include "demo/gallery/Skins.h"

namespace {

// Hands back the widget it was given, so that a caller can place it and go on configuring it in
// one expression.
template <class Widget> Ref<Widget> put(Sprite& page, Ref<Widget> widget, Point place) {
    widget->setPosition(place);
    page.add(widget);
    return widget;
}

// One row for each state, and in it one button of each kind.
void buttons(Sprite& page) {
    struct State {
        const char* name;
        void (*enter)(Button&);
    };
    const State states[] = {
        {"Calm", [](Button&) {}},
        {"Held", [](Button& button) { button.showLongPressTip(); }},
        {"Chosen", [](Button& button) { button.setChosen(true); }},
        {"Disabled", [](Button& button) { button.setDisabled(true); }},
    };
    double y = 80;
    for (const State& state : states) {
        double x = 48;
        for (const std::string kind : {"1", "3", "2"}) {
            const std::string down = "component_btn_down" + kind;
            // A state is entered only after its button stands on the page. The columns lie at 48,
            // 186 and 324, the rows 64 apart.
            state.enter(*put(page, make<Button>(state.name, "component_btn_up" + kind, down, down), {x, y}));
            x += 138;
        }
        y += 64;
    }
}

void bars(Sprite& page) {
    const Ref<ProgressBar> life = make<ProgressBar>("gallery_life", true, 16);
    life->setData(820, 1200);
    page.add(life);
    const Ref<ProgressBar> spirit = make<ProgressBar>("gallery_spirit", true, 16, true);
    spirit->setData(60, 100);
    page.add(spirit);
    const Ref<LabeledProgressBar> fame = make<LabeledProgressBar>();
    fame->setStyleName("gallery_fame");
    fame->updateValues(20, 50);
    page.add(fame);
    put(page, make<StarRating>(5), {496, 250})->update(3, 5);
}

void effects(Sprite& page) {
    double x = 94;
    for (const char* id : {ResourcePaths::MOUSE_CLICK, ResourcePaths::SCROLL_ARROW, ResourcePaths::DEFAULT_ANI}) {
        const Ref<Effect> effect = Effect::fetch();
        put(page, effect, {x, 500})->load(id);
        x += 150;
    }
}

} // namespace

void controlsPage(Sprite& page) {
    showLayers(page);
    frame(page, {0, 0, 960, 640});
    const std::pair<const char*, Rect> parts[] = {{"Buttons", {24, 24, 440, 330}},
                                                  {"Bars and stars", {476, 24, 460, 330}},
                                                  {"Effects", {24, 370, 440, 246}},
                                                  {"Frames of any size", {476, 370, 460, 246}}};
    for (const auto& [name, part] : parts) {
        frame(page, part, "component_bg_embed");
        write(page, {part.x + 16, part.y + 12}, name, 18, QualityColors::GOLD);
    }
    buttons(page);
    bars(page);
    effects(page);
    // These three stay inside the last panel, which spans x from 476 to 936 and y from 370 to 616;
    // both columns end at y = 594.
    frame(page, {496, 424, 200, 170}, "component_tip_tipbg");
    frame(page, {712, 424, 200, 50}, "component_bg_basebg");
    frame(page, {712, 494, 200, 100}, "select_88_88");
}
