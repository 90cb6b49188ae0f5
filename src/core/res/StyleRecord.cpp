/*
 * Reads the further attributes of a style through value, so that a missing one needs no check by
 * the caller.
 */
#include "core/res/StyleRecord.h"

#include "core/res/LayoutKeys.h"

const Value& StyleRecord::value(const std::string& attribute) const {
    // Lives on after the call, so a reference can be returned for a missing attribute too.
    static const Value none;
    const auto found = values.find(attribute);
    return found == values.end() ? none : found->second;
}

std::string StyleRecord::text(const std::string& attribute) const {
    return value(attribute).toText();
}

int StyleRecord::number(const std::string& attribute) const {
    return value(attribute).toInt();
}

const ImageStyle* StyleRecord::image(const std::string& attribute) const {
    return value(attribute).as<ImageStyle>();
}

StyleRecord StyleRecord::clone() const {
    return *this;
}

uint32_t StyleRecord::textColor() const {
    const int colour = number(LayoutKeys::TEXTCOLOR);
    // 0 stands for no colour, so black also comes back as white.
    return colour ? uint32_t(colour) : 0xFFFFFF;
}
