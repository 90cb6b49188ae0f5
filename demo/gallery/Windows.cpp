/*
 * Fills the gallery pages that show windows, dialogs, menus and notices. The classes are example
 * windows whose constructors place all their content, and the page functions make them and call
 * show. Most pages put the landscape down first, then the layers, and only then open something, so
 * that the picture lies beneath. The buttons and boxes get no handlers here: the windows are there
 * to be looked at.
 */
#include "core/ui/core/AlertDialog.h"
#include "core/ui/core/Button.h"
#include "core/ui/core/FloatingNotice.h"
#include "core/ui/core/FramedClosablePanel.h"
#include "core/ui/core/PopupMenu.h"
#include "core/ui/core/PromptPopup.h"
#include "core/ui/core/SmallWindowPanel.h"
#include "core/ui/core/ToolTip.h"
#include "core/ui/core/WindowPanel.h"
#include "core/ui/img/SkinBitmap.h"
#include "core/ui/tab/CheckBox.h"
#include "demo/gallery/Gallery.h"
#include "demo/gallery/Ornaments.h"
#include "demo/gallery/Skins.h"

namespace {

// What lies below the windows, as the city does in the game.
void landscape(Sprite& page) {
    // The bitmap needs whole numbers, hence the casts of the page's size.
    page.add(make<Bitmap>(Ornaments::landscape(int(GalleryPage::WIDTH), int(GalleryPage::HEIGHT), 2)));
}

class Storage : public WindowPanel {
public:
    Storage() {
        setTitle("Storage");
        addScaledBg("component_bg_rect", {40, 80, 520, 480});
        addScaledBg("component_bg_rect", {580, 80, 340, 480});
        for (int i = 0; i < 20; ++i) {
            const Ref<SkinBitmap> cell = make<SkinBitmap>("component_grid_bg");
            // Five cells to a row and four rows, each 97 units from the next. Cell 7 is the third
            // of the second row: x is 62 + 2 * 97 = 256, y is 100 + 97 = 197.
            cell->setPosition(62 + i % 5 * 97, 100 + i / 5 * 97);
            add(cell);
        }
        write(*this, {604, 100}, "Iron sword", 24, QualityColors::BLUE);
        write(*this, {604, 140}, "Attack +120\nNeeds level 12");
        const Ref<CheckBox> box = make<CheckBox>("Only what I can wear", true);
        box->setPosition(604, 230);
        add(box);
        const Ref<Button> sell = make<Button>("Sell", "component_btn_up3", "component_btn_down3");
        sell->setPosition(604, 490);
        add(sell);
        const Ref<Button> wear = make<Button>("Wear");
        wear->setPosition(764, 490);
        add(wear);
        tips->fitText("Hold an item to read about it.");
    }
};

class Purchase : public PromptPopup {
public:
    Purchase() {
        writeCentred(*this, 40, "Buy 10 arrows?");
        const Ref<Button> buy = make<Button>("Buy");
        buy->setPosition(416, 150);
        add(buy);
    }
};

class Speech : public FramedClosablePanel {
public:
    Speech() {
        // A named style is set here, where Storage places its backgrounds one by one.
        setStyleName("gallery_speech");
        write(*this, {40, 40}, "The innkeeper", 24, QualityColors::YELLOW2);
        write(*this, {40, 90}, "Travellers bring news from the pass.\nShall I tell you?");
    }
};

class Board : public WindowPanel {
public:
    Board() {
        applyWindowStyle("gallery_board");
        write(*this, {40, 90}, "The bridge is closed tonight.\nTravellers sleep at the inn.");
    }
};

class Gift : public SmallWindowPanel {
public:
    Gift() {
        // The title belongs to the background picture, so its height of 4 counts from that
        // picture's top and not from the window's.
        writeCentred(*bgImage, 4, "A gift for you", 24, QualityColors::GOLD);
        const Ref<Button> take = make<Button>("Take it");
        take->setPosition(136, 360);
        add(take);
    }
};

} // namespace

void windowPage(Sprite& page) {
    landscape(page);
    showLayers(page);
    make<Storage>()->show();
    // Menu and tip are opened directly, with no item touched, so that the page shows them at once
    // beside the window.
    PopupMenu::show({{"Look at it", 1}, {"Lock", 2}, {"Give away", 3}}, 330, 330, {});
    ToolTip::show(ToolTip::Lines{"<font color='#81fe'>Iron sword</font>", "Attack +120", "Sells for 300 coins"});
}

void questionPage(Sprite& page) {
    landscape(page);
    showLayers(page);
    make<Storage>()->show();
    AlertDialog::askCheckShow("Spend <font color='#ff8400'>50 gold</font> on a new bag?", "ck1");
}

void popupPage(Sprite& page) {
    landscape(page);
    showLayers(page);
    make<Storage>()->show();
    // Storage stays open, and the question comes after it, so the page shows a popup together with
    // the window it interrupts.
    make<Purchase>()->show();
}

void speechPage(Sprite& page) {
    landscape(page);
    showLayers(page);
    make<Speech>()->show();
}

void waitingPage(Sprite& page) {
    landscape(page);
    showLayers(page);
    // The waiting text and the failure notice are asked for in one go, so that one page shows
    // both.
    AlertDialog::waittingTxt("Asking the server");
    FloatingNotice::showFailTip("Your bag is full");
}

void boardPage(Sprite& page) {
    landscape(page);
    showLayers(page);
    make<Board>()->show();
}

void smallWindowPage(Sprite& page) {
    landscape(page);
    showLayers(page);
    make<Gift>()->show();
}
