#include "demo/gallery/Gallery.h"

const std::vector<GalleryPage> &GalleryPage::all() {
    static const std::vector<GalleryPage> pages{
        {"landscape", landscapePage, 1}, {"drawings", drawingsPage}, {"masks", masksPage},
        {"filters", filtersPage},        {"texts", textsPage},       {"clips", clipsPage, 0.5},
        {"tweens", tweensPage, 2},
    };
    return pages;
}
