#pragma once
#include "core/ui/core/Button.h"
#include "core/ui/txt/BaseTextField.h"

#include <string>

// What windows put together in their constructors. Each part stands where its style has it, in the container that is
// named first:
//
//   name_ = addText(*this, "guild_name");
//   addText(*this, "guild_hint", "guild_whatToDo");
//   addButton(*this, "guild_leave", "guild_leaveBtn", {this, &GuildWindow::askToLeave}, ButtonLook::NO);

// The key is that of a text in the language file, which may be rich. Without one, the window fills the text later.
Ref<BaseTextField> addText(Sprite& to, const std::string& style, const std::string& key = "");
Ref<Button> addButton(Sprite& to, const std::string& style, const std::string& key,
                      const Callback<void(Button&)>& tapped, const ButtonLook& look = ButtonLook::MAIN);
// A ground or border that is drawn as large as its style says.
Ref<Shape> addFrame(Sprite& to, const std::string& style, const std::string& skin = "component_bg_rect");

// These move an object sideways into the middle of something in the same container, to be called whenever its width has
// changed.
void centre(DisplayObject& object); // in the middle of the screen
void centre(DisplayObject& object, double left, double right);
void centre(DisplayObject& object, const DisplayObject& on);
void centre(DisplayObject& object, const std::string& style); // in the middle of the place that the style names
