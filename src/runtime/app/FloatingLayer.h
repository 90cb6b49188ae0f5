#pragma once

class DisplayObject;

// Where the runtime draws what a phone's system would float above the application: text inputs and web pages. The layer
// lies on the main stage and stays above everything that is added there. The game does not hear of touches in it.
namespace FloatingLayer {

void add(DisplayObject* object);
void remove(DisplayObject* object);
void hideBehind(DisplayObject* question); // nothing that floats is seen while this one is on the stage
// For the one short message of the moment: it comes on the main stage, above all that floats. False when nothing does.
bool addAbove(DisplayObject* object);

} // namespace FloatingLayer
