/*
 * Sets up the client's layers on a test stage and finds widgets by the text they show. A tap goes
 * from that text to the middle of its field and from there to the stage, as a finger would.
 */
#include "tests/support/LayersFixture.h"

#include "core/interactive/MouseDispatcher.h"
#include "core/interactive/keyboard/KeyboardShortcuts.h"
#include "runtime/display/TextField.h"

namespace {

TextField* findIn(const Sprite& container, const std::string& text) {
    // Backwards, because later children lie on top.
    for (auto child = container.children().rbegin(); child != container.children().rend(); ++child) {
        // Leaves out its children as well, which cannot be seen either.
        if (!(*child)->visible())
            continue;
        TextField* field = dynamic_cast<TextField*>(child->get());
        if (field && field->text() == text)
            return field;
        if (const Sprite* inner = dynamic_cast<Sprite*>(child->get()))
            if (TextField* found = findIn(*inner, text))
                return found;
    }
    return nullptr;
}

} // namespace

// The base class comes first, so the stage exists when the layers are made on it.
LayersFixture::LayersFixture(int width, int height)
    : StageFixture(width, height), layers(make<StageLayers>(stage.get())) {
    MouseDispatcher::init();
    MouseDispatcher::p = {};
    KeyboardShortcuts::init();
}

LayersFixture::~LayersFixture() {
    // These are static and would otherwise outlive the fixture, with widgets of this test.
    MouseDispatcher::setDragFocus(nullptr);
    MouseDispatcher::gloalmove = nullptr;
    StageLayers::clear();
}

Ref<TappedGround> LayersFixture::addGround() {
    const Ref<TappedGround> ground = make<TappedGround>();
    layers->ui().add(ground);
    return ground;
}

TextField* LayersFixture::find(const std::string& text) const {
    return findIn(*stage, text);
}

void LayersFixture::tapOn(const std::string& text) {
    const TextField* field = find(text);
    // Leaves this function when it fails, so a missing field is not used below; the test itself
    // goes on.
    ASSERT_TRUE(field) << "nobody can read " << text;
    tap(field->toStage({field->width() / 2, field->height() / 2}));
}
