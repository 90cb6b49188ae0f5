/*
 * Builds a picture button with a centred caption, all chosen by the id, and reports a click as
 * that id through handler; id 2 takes the skin blackhouse_vip2.
 */
#include "game/features/blackhouse/BlackHouseMultiplierButton.h"

#include "core/res/ResourceStore.h"
#include "core/ui/core/Button.h"
#include "core/ui/txt/BaseTextField.h"

BlackHouseMultiplierButton::BlackHouseMultiplierButton(int id) : id_(id) {
    const std::string number = std::to_string(id);
    setStyleName("blackhousevipbonus_vip" + number);
    const std::string skin = "blackhouse_vip" + number;
    const auto button = make<Button>("", skin, skin);
    button->setStyleName("blackhousevipbtn_vip");
    button->glowOnPress = true;
    button->clickCallBack = {this, &BlackHouseMultiplierButton::onClick};
    add(button);
    const auto caption = BaseTextField::styled("blackhousevipbtn_vipText");
    caption->singleLineHtml(ResourceStore::getHtmlLang("blackhouseresult_vip" + number + "Text"));
    // Centred only after the text is set, since the width depends on it; a caption of 60 on a
    // button of 100 moves 20 to the right.
    caption->setX(button->x() + (button->width() - caption->width()) / 2);
    add(caption);
}
