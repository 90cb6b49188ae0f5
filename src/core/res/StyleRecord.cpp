#include "core/res/StyleRecord.h"

#include "core/res/LayoutKeys.h"

const Value& StyleRecord::value(const std::string& attribute) const {
    static const Value none;
    const auto found = values.find(attribute);
    return found == values.end() ? none : found->second;
}

uint32_t StyleRecord::textColor() const {
    const int colour = number(LayoutKeys::TEXTCOLOR);
    return colour ? uint32_t(colour) : 0xFFFFFF;
}
