#pragma once

class Sprite;

// The start screen as a thing on the display.
class ILoginScreenUi {
public:
    virtual ~ILoginScreenUi() = default;

    virtual Sprite& content() = 0; // what is put on the display
    virtual void refresh() = 0;    // loads its background and its figure
    virtual void clear() = 0;      // lets go of background and figure until the next `refresh`
};
