#include "mobile/AltLoginScreen.h"

#include "mobile/MobilePlatformUtils.h"

Ref<NativeText> AltLoginScreen::getIosPasswordText(const std::string& styleName, uint32_t color, int maxChars) {
    Ref<NativeText> field = make<NativeText>();
    field->setFont("tahoma", 24, color);
    field->setMasked(true);
    field->setMaxChars(maxChars);
    field->setPlace(MobilePlatformUtils::placeOfInput(styleName));
    return field;
}

void AltLoginScreen::disposeStateText(Ref<NativeText>& field) {
    if (field)
        field->detach();
    field = nullptr;
}
