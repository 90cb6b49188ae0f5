#pragma once
#include <string>

// Important words of the server: short lines of rich text across the top of the screen, above every window, that go by
// themselves. Of notices the last two show; the lines of the system wait for each other above them.
class FloatingNoticeBanner {
public:
    static void show(const std::string& text); // a notice
    static void showSys(const std::string& text);
    static void clear(); // also of what waits
};
