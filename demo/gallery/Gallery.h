#pragma once
#include "runtime/display/Sprite.h"

#include <vector>

// The gallery shows what can be drawn, page by page: in a window, or as pictures that people and tests look at.
//
// A page is a function that fills an empty container of 960 x 640 units. To add one, write it into a file of its own in
// this folder, declare it here and list it in Gallery.cpp. What moves on a page has moved for `seconds` when its
// picture is taken.
struct GalleryPage {
    const char* name;
    void (*fill)(Sprite& page);
    double seconds = 0;

    static constexpr double WIDTH = 960;
    static constexpr double HEIGHT = 640;
    static const std::vector<GalleryPage>& all();
};

void landscapePage(Sprite& page);
void drawingsPage(Sprite& page);
void masksPage(Sprite& page);
void filtersPage(Sprite& page);
void textsPage(Sprite& page);
void clipsPage(Sprite& page);
void tweensPage(Sprite& page);
void controlsPage(Sprite& page);
void windowPage(Sprite& page);
void questionPage(Sprite& page);
void popupPage(Sprite& page);
void speechPage(Sprite& page);
void boardPage(Sprite& page);
void waitingPage(Sprite& page);
void smallWindowPage(Sprite& page);
void touchedPage(Sprite& page);
void listsPage(Sprite& page);
void columnsPage(Sprite& page);
void swipesPage(Sprite& page);
void wordsPage(Sprite& page);
void patchPage(Sprite& page);
void itemsPage(Sprite& page);
void itemHeldPage(Sprite& page);
void itemTipsPage(Sprite& page);
void itemGridsPage(Sprite& page);
void headsPage(Sprite& page);
void headStripPage(Sprite& page);
void stageResultsPage(Sprite& page);
void arenaResultsPage(Sprite& page);
void formationResultsPage(Sprite& page);
void convoyResultsPage(Sprite& page);
void bossResultsPage(Sprite& page);
void campResultsPage(Sprite& page);
void assistantResultsPage(Sprite& page);
void heroResultsPage(Sprite& page);
void landlordResultsPage(Sprite& page);
void otherResultsPage(Sprite& page);
