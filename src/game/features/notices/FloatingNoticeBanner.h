#pragma once
#include <string>

// Shows important words of the server as short lines of rich text across the top of the screen, above every window. The
// lines go by themselves. Of several notices, the last two are shown. Above them is one line of the system at a time,
// and the others wait for it to go.
class FloatingNoticeBanner {
public:
    static void show(const std::string& text);    // a notice
    static void showSys(const std::string& text); // a line of the system
    static void clear();                          // drops the lines that wait, too
};
