#pragma once
#include <string>

// The digest of a text: names of files on the resource server, time stamps, marks on the device.
struct MD5 {
    // 32 lower-case hexadecimal digits. Of each 16-bit unit only the low byte counts, as on the server's side.
    static std::string hash(const std::string& text);
};
