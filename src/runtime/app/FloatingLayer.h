#pragma once

class DisplayObject;

// Where the runtime draws what a phone's system would float above the application: text inputs and web pages. The layer
// lies on the main stage and stays above everything that is added there.
namespace FloatingLayer {

void add(DisplayObject *object);
void remove(DisplayObject *object);
void setVisible(bool visible); // a question of the game comes before all that floats

} // namespace FloatingLayer
