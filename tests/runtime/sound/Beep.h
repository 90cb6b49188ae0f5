#pragma once
#include "runtime/base/Bytes.h"

#include <string_view>

// An MP3 file of a steady tone, so many frames of 24 ms long.
inline Bytes beep(int frames) {
    constexpr std::string_view FRAME =
        "11111111 11110011 00010100 11000000"        // MPEG-2, layer 3, 8 kbit/s, 24 kHz, one channel
        "00000000 0 000000001110 000001100 11001000" // 14 bits of data for 12 pairs of frequencies; the volume
        "000000000 0 00001 00001 00001 0000 000 0 0" // how they are packed
        "11111111111 01 0";                          // eleven pairs are silent, the last one has its first half
    constexpr int FRAME_SIZE = 24;
    Bytes file;
    for (int i = 0; i < frames; ++i) {
        int bit = 0;
        file.resize(file.size() + FRAME_SIZE);
        for (const char c : FRAME)
            if (c != ' ')
                (file.end() - FRAME_SIZE)[bit / 8] |= (c - '0') << (7 - bit % 8), ++bit;
    }
    return file;
}
