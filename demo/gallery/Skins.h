#pragma once
#include "core/config/QualityColors.h"
#include "core/ui/txt/BaseTextField.h"
#include "runtime/display/Sprite.h"

// For pages that show the client's own widgets: its layers, empty, on the page's stage, where touches reach them, and
// the demonstration's styles, texts and pictures. The page itself lies below them.
void showLayers(const Sprite& page);

Ref<BaseTextField> write(Sprite& on, Point place, const std::string& text, int size = 20,
                         uint32_t colour = QualityColors::WHITE);
Ref<BaseTextField> writeCentred(Sprite& on, double y, const std::string& text, int size = 20,
                                uint32_t colour = QualityColors::WHITE); // between the sides of what it is written on
void frame(Sprite& on, const Rect& place, const std::string& skin = "component_bg_rect");
