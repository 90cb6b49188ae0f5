#include "core/ui/core/StageLayers.h"

#include "core/Host.h"
#include "core/config/SceneTypeIds.h"
#include "core/interactive/cursor/PointerRoles.h"
#include "core/mvc/NotificationBus.h"
#include "core/ui/core/AlertDialog.h"
#include "core/ui/core/PanelLayer.h"
#include "core/ui/core/PopupMenu.h"
#include "core/ui/core/PromptPopup.h"
#include "core/ui/core/SceneBackground.h"
#include "core/ui/core/ToolTip.h"
#include "core/utils/DisplayUtil.h"
#include "runtime/app/Loop.h"
#include "runtime/display/Stage.h"

#include <array>

namespace {

// The layers live until the process ends.
struct Layers {
    const Ref<Sprite> bottom = make<Sprite>();
    const Ref<Sprite> ui = make<Sprite>();
    const Ref<Sprite> middle = make<Sprite>();
    const Ref<PanelLayer> panel = make<PanelLayer>();
    const Ref<Sprite> effect = make<Sprite>();
    const Ref<Sprite> top = make<Sprite>();
    const Ref<Sprite> prompt = make<Sprite>();
    const Ref<Sprite> tip = make<Sprite>();
    const std::array<Ref<Sprite>, 8> stack{bottom, ui, middle, panel, effect, top, prompt, tip}; // from the bottom up
    Ref<SceneBackground> scene;
};

Layers& layers() {
    static Layers& only = *new Layers;
    return only;
}

// Only one scene is painted. Scenes of other layers are hidden, and so is all that a scene of the top layer covers.
void uncover(int sceneLayer) {
    const bool isTop = sceneLayer == SceneTypeIds::TOP;
    layers().bottom->setVisible(sceneLayer == SceneTypeIds::BOTTOM);
    layers().middle->setVisible(sceneLayer == SceneTypeIds::MIDDLE);
    layers().top->setVisible(isTop);
    for (Sprite* below : {layers().ui.get(), static_cast<Sprite*>(layers().panel.get()), layers().effect.get()})
        below->setVisible(!isTop);
}

// The dark ground of an overlay. It lies below all else in there, and goes with the overlay.
struct Cover : Sprite, IMouseBlocker {};

// Objects that stand on the stage itself, above all layers.
void hideFloating() {
    PopupMenu::hide();
    ToolTip::hide();
}

// A band that the player has opened in one scene must not lie above the next one, which may be a battle.
void hidePopups() {
    const auto shown = layers().prompt->children(); // a copy, since popups leave while we walk
    for (const Ref<DisplayObject>& object : shown)
        if (const Ref<PromptPopup> popup = object.as<PromptPopup>())
            popup->hide();
}

} // namespace

Ref<Sprite> StageLayers::rootLayout;
Ref<Bitmap> StageLayers::drag = make<Bitmap>();

StageLayers::StageLayers(Stage* stage) {
    if (stage)
        StageLayers::stage = stage;
    rootLayout = make<Sprite>();
    DisplayUtil::addChild(StageLayers::stage, rootLayout);
    rootLayout->setPosition(-OFFSET_W, -OFFSET_H);

    for (const Ref<Sprite>& layer : layers().stack) {
        rootLayout->add(layer);
        layer->setClip(window());
    }
    Loop::frame().add(&NotificationBus::enterFrameHandler);
}

void StageLayers::clear() {
    panel().closeAll();
    AlertDialog::clearAll();
    hideFloating();
    if (const Ref<SceneBackground> scene = std::exchange(layers().scene, nullptr))
        scene->leave();
    for (const Ref<Sprite>& layer : layers().stack) {
        DisplayUtil::clearChildren(layer, false);
        layer->setVisible(true);
    }
    panel().drawing().clear(); // a dim without its window would cover the start screen
}

void StageLayers::setBackGroundLayer(SceneBackground* scene) {
    if (!scene)
        return;
    switch (scene->layerType) {
    case SceneTypeIds::BOTTOM:
        return DisplayUtil::bringToFront(layers().bottom, scene);
    case SceneTypeIds::MIDDLE:
        return DisplayUtil::bringToFront(layers().middle, scene);
    case SceneTypeIds::TOP:
        return DisplayUtil::bringToFront(layers().top, scene);
    }
}

void StageLayers::switchScene(SceneBackground* scene, bool clearOld) {
    const Ref<SceneBackground> next = scene;
    hideFloating();
    if (const Ref<SceneBackground> old = layers().scene) {
        old->leave();
        if (clearOld) {
            old->clear();
            Host::instance().collectMemory();
        }
    }
    hidePopups();
    if (!next)
        return uncover(SceneTypeIds::BOTTOM);
    layers().scene = next;
    next->show();
    setBackGroundLayer(next);
    uncover(next->layerType);
}

SceneBackground* StageLayers::currentScene() const {
    return layers().scene;
}

PanelLayer& StageLayers::panel() {
    return *layers().panel;
}

Sprite& StageLayers::effect() {
    return *layers().effect;
}

Sprite& StageLayers::prompt() {
    return *layers().prompt;
}

Sprite& StageLayers::tip() {
    return *layers().tip;
}

Sprite& StageLayers::ui() const {
    return *layers().ui;
}

DisplayObject* StageLayers::placeOf(DisplayObject& object) {
    DisplayObject* place = &object;
    while (place->parent() && place->parent()->parent() && place->parent()->parent() != rootLayout)
        place = place->parent();
    return place;
}

bool StageLayers::isLarge() {
    return Host::instance().isIPad() || WIN_WIDTH > WIN_WIDTH_MIN || WIN_HEIGHT > WIN_HEIGHT_MIN;
}

void StageLayers::cover(Sprite& overlay, double alpha) {
    if (!isLarge())
        return;
    Ref<Cover> cover = Ref<DisplayObject>(overlay.childAt(0)).as<Cover>();
    if (!cover) {
        cover = make<Cover>();
        overlay.addAt(cover, 0);
    }
    cover->setPosition(rootLayout->toObject(overlay, {}));
    DisplayUtil::drawRect(cover, window(), alpha);
}
