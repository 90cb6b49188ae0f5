#pragma once
#include "runtime/app/NativeText.h"

#include <string>

// The phone's own field for a password, as the settings window needs it.
class AltLoginScreen {
public:
    // At the place of a style; its owner attaches it to show it, and detaches it.
    static Ref<NativeText> getIosPasswordText(const std::string& styleName, uint32_t color = 0xFFFFFF,
                                              int maxChars = 20);
    static void disposeStateText(Ref<NativeText>& field); // takes it away and forgets it
};
