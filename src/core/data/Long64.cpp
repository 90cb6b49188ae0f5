/*
 * Turns a 64-bit id into its other forms and back: two 32-bit words in a byte stream, 16
 * hexadecimal digits, or a double. Reading and writing must both keep the high word first.
 */
#include "core/data/Long64.h"

#include "runtime/base/Numbers.h"

#include <cmath>

Long64 Long64::read(ByteReader& reader) {
    const uint32_t high = reader.readUnsignedInt();
    const uint32_t low = reader.readUnsignedInt();
    return {high, low};
}

void Long64::write(ByteWriter& writer) const {
    writer.writeUnsignedInt(static_cast<uint32_t>(bits >> 32));
    writer.writeUnsignedInt(static_cast<uint32_t>(bits));
}

Long64 Long64::numberToLong(double number) {
    constexpr double WORD = 4'294'967'296;
    return {static_cast<uint32_t>(toInt(number / WORD)), static_cast<uint32_t>(toInt(std::fmod(number, WORD)))};
}

Long64 Long64::hexToLong(const std::string& digits) {
    // The first eight digits fill the high word, so a key needs its leading zeros. The size check
    // keeps substr from throwing on a key shorter than eight.
    return {writeIntByStr(digits.substr(0, 8)), digits.size() > 8 ? writeIntByStr(digits.substr(8, 8)) : 0};
}

uint32_t Long64::writeIntByStr(const std::string& digits) {
    uint32_t word = 0;
    for (const char digit : digits) {
        const bool isDecimal = digit >= '0' && digit <= '9';
        const char letter = static_cast<char>(digit | 0x20);
        const bool isLetter = letter >= 'a' && letter <= 'f';
        word = word << 4 | static_cast<uint32_t>(isDecimal ? digit - '0' : isLetter ? letter - 'a' + 10 : 0);
    }
    return word;
}

std::string Long64::toHexString() const {
    return hexText(bits, 16);
}

std::string Long64::unitHex(int unit) const {
    // Unit 0 shifts by 48 and unit 3 by 0; any other unit would put the shift out of range.
    return hexText(bits >> (48 - 16 * unit) & 0xFFFF, 4);
}

double Long64::toNumber() const {
    return static_cast<double>(bits);
}
