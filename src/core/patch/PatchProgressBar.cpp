/*
 * Draws a skinned frame, the bar inside it and the percentage on top, in the order in which they
 * are added.
 */
#include "core/patch/PatchProgressBar.h"

#include "core/res/SkinResources.h"
#include "core/ui/img/SkinBitmap.h"
#include "core/ui/txt/BaseTextField.h"

// The pictures are those of LoadingBar, which every skin has.
PatchProgressBar::PatchProgressBar() : bar_(make<SkinBitmap>("battle_f_hp")), number_(make<BaseTextField>()) {
    constexpr int FONT_SIZE = 14;
    bar_->setPosition(1, 1);
    bar_->setHeight(HEIGHT - 2);
    number_->setDefaultFormat(BaseTextField::getTextFormat(FONT_SIZE));
    number_->setY((HEIGHT - FONT_SIZE) / 2.0 - 3);
    add(SkinResources::getScaleBitmap("battle_f_bar", WIDTH, HEIGHT));
    add(bar_);
    add(number_);
    update(0);
}

void PatchProgressBar::update(uint32_t percent) {
    // The bar begins one pixel inside the frame and ends one before its edge, so 548 is full and
    // 50 percent gives 274.
    bar_->setWidth((WIDTH - 2.0) * percent / 100);
    number_->fitText(std::to_string(percent) + " % ");
    number_->setX((WIDTH - number_->width()) / 2);
}
