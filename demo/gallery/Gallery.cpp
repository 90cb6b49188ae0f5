/*
 * Keeps the table of pages, each with a name, the function that fills it and the time its movement
 * runs. The table is built on the first call and shared by reference from then on. An entry
 * without a third value, such as "drawings", gets 0 seconds from the default in the struct.
 */
#include "demo/gallery/Gallery.h"

const std::vector<GalleryPage>& GalleryPage::all() {
    static const std::vector<GalleryPage> pages{
        {"landscape", landscapePage, 1},
        {"drawings", drawingsPage},
        {"masks", masksPage},
        {"filters", filtersPage},
        {"texts", textsPage},
        {"clips", clipsPage, 0.5},
        {"tweens", tweensPage, 2},
        {"controls", controlsPage, 1},
        {"window", windowPage, 1},
        {"question", questionPage},
        {"popup", popupPage},
        {"speech", speechPage},
        {"board", boardPage},
        {"waiting", waitingPage, 0.5},
        {"small-window", smallWindowPage},
        {"touched", touchedPage, 0.5},
        {"lists", listsPage, 1},
        {"columns", columnsPage, 1},
        {"swipes", swipesPage, 1},
        {"words", wordsPage, 2.7},
        {"patch", patchPage},
        {"items", itemsPage, 1},
        {"item-held", itemHeldPage, 1},
        {"item-tips", itemTipsPage, 1},
        {"item-grids", itemGridsPage, 1},
        {"heads", headsPage, 1},
        {"head-strip", headStripPage, 1},
    };
    return pages;
}
