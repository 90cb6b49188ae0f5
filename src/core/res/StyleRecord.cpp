#include "core/res/StyleRecord.h"

const Value &StyleRecord::value(const std::string &attribute) const {
    static const Value none;
    const auto found = values.find(attribute);
    return found == values.end() ? none : found->second;
}
