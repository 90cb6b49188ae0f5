#pragma once
#include <string>

struct ItemInstanceRecord;

// What there is to say of a draug. A draug has up to three lines, which wake up one after the other, and each of them
// makes the general stronger. A locked line stays as it is when the draug is refined.
struct DraugInfo {
    static constexpr int MOST = 3; // lines

    // Both are empty until the server has told what kind of draug it is.
    static std::string typeOf(const ItemInstanceRecord* draug); // one of DraugColorTypes, as text
    static std::string nameOf(const ItemInstanceRecord* draug); // rich text in the colour of the draug's quality

    static std::string idOf(const ItemInstanceRecord* draug); // no other item has it

    static bool isActive(const ItemInstanceRecord* draug, int line);
    static bool isLocked(const ItemInstanceRecord* draug, int line);
    static int countLocks(const ItemInstanceRecord* draug);
    // Whether the player can lock the line, or open its lock. One active line always stays open.
    static bool canLock(const ItemInstanceRecord* draug, int line);

    // What the line gives, as rich text in the colour of its grade. Empty when the line sleeps.
    static std::string text(const ItemInstanceRecord* draug, int line);
    // The same, followed by what refining can make of the line, unless its value is the best already.
    static std::string textWithRange(const ItemInstanceRecord* draug, int line);
};
