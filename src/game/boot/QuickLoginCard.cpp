/*
 * Lays out one card: a background with a title picture, an intro and an info text, all centred
 * across it. The intro is fixed at construction, while the title and the info come later through
 * setTitleImage and setText, which may be called again when the card has something else to say.
 * Both texts go through showHtml, which sets the format before it fits the markup and centres the
 * field last, when its width is known.
 */
#include "game/boot/QuickLoginCard.h"

#include "core/config/FontSizes.h"
#include "core/res/ResourceStore.h"
#include "core/ui/img/SkinBitmap.h"
#include "core/ui/txt/BaseTextField.h"

namespace {

constexpr double TITLE_Y = 135;
constexpr double INTRO_HEIGHT = 100;
constexpr int SMALLEST = 12;

} // namespace

QuickLoginCard::QuickLoginCard(const std::string& background, const std::string& introKey, const Callback<void()>& tap,
                               const std::string& styleName, const std::string& company)
    : tap_(tap), background_(make<SkinBitmap>(background)), title_(make<SkinBitmap>()), intro_(make<BaseTextField>()),
      info_(make<BaseTextField>()) {
    setChildrenTakePointer(false);
    const StyleRecord style = ResourceStore::getStyle(styleName);
    setPosition(style.x, style.y);
    add(background_);
    add(title_);
    intro_->setStyleName("quick_introText");
    info_->setStyleName("quick_infoText");
    showHtml(*intro_, ResourceStore::getHtmlLang(introKey, {company}), FontSizes::FONT_SIZE_SMALLL_BEST);
    intro_->setHeight(INTRO_HEIGHT);
    add(intro_);
    add(info_);
}

// Long names get smaller letters, since an ornament begins below the second line.
void QuickLoginCard::setText(const std::string& html) {
    const double room = ResourceStore::getStyle("quick_infoText").h;
    int size = FontSizes::FONT_SIZE_SMALLL_BEST;
    showHtml(*info_, html, size);
    // Goes down one size at a time until the text fits or size 12 is reached, where it stays even
    // if it is still too high. Each call starts again from the full size, so a short name after a
    // long one is large again.
    while (info_->textHeight() > room && size > SMALLEST)
        showHtml(*info_, html, --size);
}

void QuickLoginCard::setTitleImage(const std::string& skin) {
    title_->setBg(skin);
    title_->setY(TITLE_Y);
    // Comes after setBg, since the width depends on the skin.
    centre(*title_);
}

void QuickLoginCard::showHtml(BaseTextField& field, const std::string& html, int size) const {
    TextFormat format = field.defaultFormat();
    format.size = size;
    format.align = TextAlign::CENTER;
    field.setDefaultFormat(format);
    field.fitHtml(html);
    centre(field);
}

void QuickLoginCard::centre(DisplayObject& object) const {
    // On a background 300 wide, an object of 100 gets x = 100. A wider one gets a negative x and
    // sticks out equally on both sides.
    object.setX((background_->width() - object.width()) / 2);
}
