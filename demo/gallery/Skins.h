#pragma once
class Sprite;

// For pages that show the client's own widgets: its layers, empty, on the page's stage, where touches reach them, and the
// demonstration's styles, texts and pictures. The page itself lies below them.
void showLayers(const Sprite &page);
