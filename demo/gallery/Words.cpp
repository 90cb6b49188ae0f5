/*
 * Fills two gallery pages: one with the text fields that move, flash or carry faces, and one with
 * the download window. The first page draws its frames and then lays the chat lines, the faces,
 * the amounts and the single texts over them. All of these are children of the page and not of a
 * frame, so their coordinates count from the page's corner. A frame that moves does not take its
 * content along.
 */
#include "core/config/QualityColors.h"
#include "core/patch/PatchDownloadWindow.h"
#include "core/res/SkinResources.h"
#include "core/ui/emote/EmotePickerItem.h"
#include "core/ui/emote/EmoteTable.h"
#include "core/ui/emote/EmoteTextField.h"
#include "core/ui/txt/FadeDriftText.h"
#include "core/ui/txt/MarqueeText.h"
#include "core/ui/txt/MoneyAmountText.h"
#include "core/ui/txt/ScrollTextArea.h"
#include "core/ui/txt/TypewriterText.h"
#include "core/utils/StringUtil.h"
#include "demo/gallery/Gallery.h"
#include "demo/gallery/Ornaments.h"
#include "demo/gallery/Skins.h"

// Texts that move, and the faces of the chat.

namespace {

void chat(Sprite& page) {
    double y = 40;
    for (const std::string line :
         {"[Guild] Zhao Lan - The gate is open :wx",
          "[Guild] Old Wei - And nobody told me? :fn We left at dawn for nothing :dk", "[Guild] Ling - :hx my fault",
          "[World] Captain Ma - Back to the river, all of you :ku:ku:ku"}) {
        // The text goes in before the height is read, since the next line starts where this one
        // ends. A message that wraps thus pushes the later ones down.
        const Ref<EmoteTextField> field = make<EmoteTextField>(1, 0xFFFFFF, 440);
        field->setHtmlText(StringUtil::styleStr(line, QualityColors::WHITE, 24));
        field->setPosition(36, y);
        page.add(field);
        y += field->height();
    }
}

void picker(Sprite& page) {
    int i = 0;
    for (const auto& [code, emote] : EmoteTable::emoteText) {
        const Ref<EmotePickerItem> face = make<EmotePickerItem>(code, Callback<void(const std::string&)>());
        face->setScale(1.8);
        // Seven faces to a row. Face 9 is the third of the second row: x is 40 + 2 * 62 = 164, y
        // is 330 + 56 = 386.
        face->setPosition(40 + i % 7 * 62, 330 + i / 7 * 56);
        page.add(face);
        ++i;
    }
}

void money(Sprite& page) {
    // Each amount is shown 140 units right of the last, at 520, 660 and 800.
    const std::pair<int, int> amounts[] = {
        {MoneyAmountText::YUANBAO, 860}, {MoneyAmountText::CION, 1250000}, {MoneyAmountText::FOYUAN_XIANG, 12}};
    double x = 520;
    for (const auto& [currency, amount] : amounts) {
        const Ref<MoneyAmountText> text = make<MoneyAmountText>();
        text->setIcon(currency);
        // The higher number has to come first, as the second call needs something to fall from:
        // 870 and then 860.
        text->flickerNum(amount + 10);
        text->flickerNum(amount); // it falls, and flashes
        text->setPosition(x, 44);
        page.add(text);
        x += 140;
    }
}

} // namespace

void wordsPage(Sprite& page) {
    showLayers(page);
    SkinResources::init();
    // The large frame is drawn before the embedded ones, or it would cover them.
    frame(page, {0, 0, 960, 640});
    // The numbers in chat, picker and money are chosen to fall inside these parts: the chat starts
    // at 36, 40 in the part that starts at 24, 24. Change them together.
    for (const Rect& part : {Rect{24, 24, 460, 280}, Rect{24, 316, 460, 300}, Rect{500, 24, 436, 70},
                             Rect{500, 106, 436, 44}, Rect{500, 162, 436, 180}, Rect{500, 354, 436, 262}})
        frame(page, part, "component_bg_embed");
    chat(page);
    picker(page);
    money(page);

    const Ref<MarqueeText> news = make<MarqueeText>("gallery_marquee");
    news->showMessages({"The guild of the <font color='#ff00'>Nine Rivers</font> burns incense for a good harvest."});
    page.add(news);

    const Ref<TypewriterText> speech = make<TypewriterText>();
    speech->setStyleName("gallery_typewriter");
    // The style is set before the text is fitted, so that the fitting can go by it.
    speech->fitText("Whoever holds the bridge holds the valley. I have seen three armies learn that.");
    page.add(speech);

    page.add(make<ScrollTextArea>(
        "<font size='24' color='#ffd200'>How to hold a bridge</font><br>Send the spears first; horses will not run "
        "into "
        "them.<br>Let the archers stand on the bank, where they see over the others.<br>Keep a third of your people "
        "back. Whoever has the last rested troops decides when the fight ends.<br><font color='#ff00'>Rain favours the "
        "one who defends.</font><br>And when the bridge is lost, burn it.",
        "gallery_area"));

    const Ref<FadeDriftText> drift = make<FadeDriftText>();
    drift->setDefaultFormat(BaseTextField::getTextFormat(24, QualityColors::GREEN));
    drift->fitText("Inspired!");
    drift->setPosition(780, 300);
    // Format, text and place are all settled before the movement begins.
    drift->move(6, FadeDriftText::UP);
    page.add(drift);
}

void patchPage(Sprite& page) {
    showLayers(page);
    page.add(make<Bitmap>(Ornaments::landscape(int(GalleryPage::WIDTH), int(GalleryPage::HEIGHT), 2)));
    const Ref<PatchDownloadWindow> window = make<PatchDownloadWindow>();
    window->show();
    window->load("", {});
}
