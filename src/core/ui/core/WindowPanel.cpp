/*
 * Builds the common window and keeps its title, hint and close button in place. The constructor
 * lays out the standard size; `applyWindowStyle` then replaces the background and measures with
 * those of a style, kept in `layoutStyle`, which `setTitle` reads to know its room. Showing and
 * hiding both clear away an open menu and tooltip. The close button goes through the owning view,
 * if there is one.
 */
#include "core/ui/core/WindowPanel.h"

#include "core/Host.h"
#include "core/config/FontSizes.h"
#include "core/config/QualityColors.h"
#include "core/res/ResourceStore.h"
#include "core/res/SkinResources.h"
#include "core/ui/core/Button.h"
#include "core/ui/core/PopupMenu.h"
#include "core/ui/core/StageLayers.h"
#include "core/ui/core/ToolTip.h"
#include "core/ui/img/SkinBitmap.h"
#include "core/ui/txt/BaseTextField.h"
#include "core/ui/txt/NarrowText.h"
#include "core/utils/DisplayUtil.h"

#include <algorithm>

namespace {

constexpr int WIDTH = StageLayers::WIN_WIDTH_MIN;
constexpr int HEIGHT = StageLayers::WIN_HEIGHT_MIN;
constexpr int CLOSE_SPACE = 30; // how far around the close button it can be hit
constexpr int CORNER = 48;      // the ornament beside the hint
constexpr int BAR_END = 650;    // the HUD's money bar covers a window as far as here

} // namespace

WindowPanel::WindowPanel(const std::string& bgSkin)
    : tips(make<BaseTextField>()), closeBtn(make<Button>("", "component_close_btn_light", "component_close_btn_up")) {
    const Ref<Picture> background =
        ResourceStore::getImgData(ResourceStore::COVER_OBRX ? "component_bg_cover_panelBg" : bgSkin);
    drawing().fill(background).rect({0, 0, WIDTH, HEIGHT});
    setPosition((StageLayers::WIN_WIDTH - WIDTH) / 2.0, (StageLayers::WIN_HEIGHT - HEIGHT) / 2.0);

    closeBtn->clickCallBack = {this, &WindowPanel::onCloseClick};
    closeBtn->setPosition(WIDTH - closeBtn->width() - 5, 0);
    DisplayUtil::drawHitBySpace(closeBtn, CLOSE_SPACE);
    add(closeBtn);

    tips->setStyleName("panel_tips");
    // The hint ends 20 above the bottom of the background picture, or of the window when there is
    // no picture.
    tips->setY((background ? background->height() : HEIGHT) - tips->height() - 20);
    add(tips);
}

void WindowPanel::applyWindowStyle(const std::string& styleName, bool divider) {
    // Without a style the window stays as the constructor made it, and `modal` keeps its value.
    if (styleName.empty())
        return;
    modal = false;
    // This has to come before `setTitle`, which takes the width for the title from it.
    layoutStyle = ResourceStore::getStyle(styleName);
    const double w = layoutStyle.w;
    const double h = layoutStyle.h;
    // Drops the background that the constructor drew at the standard size.
    drawing().clear();
    addScaledBg(layoutStyle.text("bg"), {0, 0, w, h});
    closeBtn->setPosition(w - closeBtn->skinHeight() - 5, 5);
    setTitle(ResourceStore::getLang(layoutStyle.text("title")));
    // `setTitle` has just made the field and given it the x of a standard window, so the centring
    // has to follow it.
    titleField->setPosition((w - titleField->width()) / 2, 3);
    if (divider) {
        const Ref<SkinBitmap> line = make<SkinBitmap>("component_bg_line3");
        line->setPosition(5, closeBtn->y() + closeBtn->skinHeight() + 2);
        line->setWidth(w - 10);
        add(line);
    }
    // The constructor has added the button already; it is added again after the frame and the line
    // so that it stands in front of them.
    add(closeBtn);
    setPosition((StageLayers::WIN_WIDTH - w) / 2, (StageLayers::WIN_HEIGHT - h) / 2);
}

void WindowPanel::setTitle(const std::string& text) {
    if (!titleField)
        titleField = make<BaseTextField>();
    titleField->setDefaultFormat(BaseTextField::getTextFormat(FontSizes::FONT_SIZE_BIG, QualityColors::GOLD, true));
    // A long title before this one may have left the field squeezed; the new text is measured at
    // full scale.
    titleField->setScaleX(1);
    titleField->fitText(text);
    const double closeEnd = closeBtn->skinHeight() + 15; // the button is as wide as high
    // A framed window keeps room for the button on both sides, as its title is centred: width 500
    // and button height 40 leave 500 - 2 * 55 = 390. A standard one has 960 - 650 - 55 = 255.
    narrow(*titleField, layoutStyle.w > 0 ? layoutStyle.w - 2 * closeEnd : WIDTH - BAR_END - closeEnd);
    // The title ends 20 before the close button: a text 200 wide and a button 40 wide give x 700.
    // The limit below keeps a wider one from starting under the money bar.
    const double x = WIDTH - titleField->textWidth() * titleField->scaleX() - closeBtn->width() - 20;
    titleField->setX(std::max<double>(x, BAR_END));
    add(titleField);
}

void WindowPanel::addScaledBg(const std::string& skinName, const Rect& rect) {
    const Ref<Sprite> frame = make<Sprite>();
    SkinResources::drawByScaleBitmap(skinName, frame->drawing(), int(rect.width), int(rect.height));
    frame->setPosition(rect.x, rect.y);
    add(frame);
}

void WindowPanel::show() {
    BasePanel::show();
    // Done here and not in the constructor, since a subclass sets the text of the hint later. With
    // the hint at x 20, the room is 960 - 48 - 20 = 892.
    if (const double room = WIDTH - CORNER - tips->x(); tips->width() > room)
        narrow(*tips, room);
    PopupMenu::hide();
    ToolTip::hide();
}

void WindowPanel::hide() {
    BasePanel::hide();
    PopupMenu::hide();
    ToolTip::hide();
    Host::instance().hideItemTip();
}

void WindowPanel::onCloseClick() {
    // A `WindowView` hides the window in its turn, so both ways end in `hide`.
    if (const Ref<IView> view = ownerView())
        view->close();
    else
        hide();
}

void WindowPanel::onPress() {
    PopupMenu::hide();
}
