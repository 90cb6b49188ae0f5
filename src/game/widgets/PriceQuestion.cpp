#include "game/widgets/PriceQuestion.h"

#include "core/mvc/NotificationBus.h"
#include "core/ui/core/AlertDialog.h"
#include "core/ui/core/StageLayers.h"
#include "game/frame/ViewManager.h"

namespace {

AlertDialog::Answer question; // the one that has no answer yet
Weak<DisplayObject> place;    // where it was asked
int scene;                    // and in which scene, of SceneTypeIds

void watch();

void forget() {
    question = nullptr;
    NotificationBus::removeFromFrameProcessList(&watch);
}

void withdraw() {
    AlertDialog::withdraw(std::exchange(question, nullptr));
    forget();
}

void watch() {
    if (!place || !place->stage() || views().curSceneType != scene)
        withdraw();
}

} // namespace

void PriceQuestion::ask(DisplayObject& asker, const std::string& html, const Callback<void()>& pay,
                        const std::string& neverAskKey, const std::string& yes) {
    withdraw();
    place = StageLayers::placeOf(asker); // a row or button may be gone before the answer
    scene = views().curSceneType;
    question = [pay](int, uint32_t button) {
        forget();
        if (button == AlertType::YESBTN)
            pay();
    };
    NotificationBus::addToFrameProcessList(&watch);
    const AlertDialog::Answer answer = question; // it may come at once
    if (neverAskKey.empty())
        AlertDialog::askshow(html, answer, 0, yes);
    else
        AlertDialog::askCheckShow(html, neverAskKey, answer, 0, yes);
}
