#include "core/utils/MD5.h"

#include "runtime/base/Text.h"
#include "runtime/files/Packing.h"

std::string MD5::hash(const std::string& text) {
    const std::u16string units = toUtf16(text);
    return Packing::md5(Bytes(units.begin(), units.end()));
}
