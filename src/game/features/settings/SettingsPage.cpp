/*
 * Builds the pieces of a settings page: each helper makes a text, a button or a frame, takes its
 * place from a named style and adds it to the page.
 */
#include "game/features/settings/SettingsPage.h"

#include "core/res/ResourceStore.h"
#include "core/res/SkinResources.h"
#include "core/ui/core/Button.h"
#include "core/ui/txt/BaseTextField.h"

Ref<BaseTextField> SettingsPage::addText(const std::string& styleName, const std::string& key) {
    const Ref<BaseTextField> text = BaseTextField::styled(styleName);
    // Without a key the text stays blank, and the caller can fill it through the returned
    // reference.
    if (!key.empty())
        text->fitHtml(ResourceStore::getHtmlLang(key));
    add(text);
    return text;
}

void SettingsPage::addButton(const std::string& styleName, const std::string& key, const Callback<void()>& tapped,
                             int skin) {
    const std::string number = std::to_string(skin);
    const Ref<Button> button =
        make<Button>(ResourceStore::getLang(key), "component_btn_up" + number, "component_btn_down" + number);
    button->setStyleName(styleName);
    // The lambda holds its own copy of the callback, since the reference can't be relied on after
    // this call.
    button->clickCallBack = {button.get(), [tapped](Button&) { tapped(); }};
    add(button);
}

void SettingsPage::addFrame(const std::string& skin, const std::string& styleName) {
    const StyleRecord style = ResourceStore::getStyle(styleName);
    const Ref<Sprite> frame = make<Sprite>();
    SkinResources::drawByScaleBitmap(skin, frame->drawing(), style.w, style.h);
    frame->setPosition(style.place());
    add(frame);
}
