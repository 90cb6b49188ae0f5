#pragma once
#include <string>

// A short message that appears and goes by itself.
class FloatingNotice {
public:
    static void showFailTip(const std::string& text);
    static void showImportantTip(const std::string& text); // lies above everything else
};
