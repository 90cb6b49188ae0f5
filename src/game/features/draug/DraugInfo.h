#pragma once
#include <string>

struct ItemInstanceRecord;

// What there is to say of a draug. It has up to three lines, which wake up one after the other, and each of them gives
// something. A locked line stays as it is when the draug is refined.
struct DraugInfo {
    static constexpr int MOST = 3;

    // Of its kind; empty while that is not known.
    static std::string typeOf(const ItemInstanceRecord* draug); // a DraugColorTypes
    static std::string nameOf(const ItemInstanceRecord* draug); // as rich text in the colour of its quality

    static bool isActive(const ItemInstanceRecord* draug, int line);
    static bool isLocked(const ItemInstanceRecord* draug, int line);
    static int countLocks(const ItemInstanceRecord* draug);
    // Whether the player can lock the line, or open its lock. One active line always stays open.
    static bool canLock(const ItemInstanceRecord* draug, int line);

    // As rich text in the colour of its grade; empty when the line sleeps.
    static std::string text(const ItemInstanceRecord* draug, int line);
    // The same, and what refining can make of it unless it is the best already.
    static std::string textWithRange(const ItemInstanceRecord* draug, int line);
};
