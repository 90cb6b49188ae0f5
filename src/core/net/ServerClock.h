#pragma once
#include <cstdint>

// The game server's time. End times of cooldowns, events and countdowns are compared with `getServerNowSec`.
class ServerClock {
public:
    static void start(); // pings at once and every 30 seconds; every answer sets the clock
    static void stop();
    static void recive(int32_t serverSeconds);          // the server has answered a ping
    static void updateTimeDelta(int32_t serverSeconds); // the server has told its time with another message

    static int64_t getServerNowSec(); // of 64 bits, so that it can be compared with any time that a server tells
    // In the device's time zone.
    static int getDay(double milliseconds); // Monday 0 to Sunday 6
    static int getCurrentDay();             // Monday 1 to Sunday 7
    static int getCurrentHour();
    static int getCurrentMinute();

    static inline int32_t TIME_DELTA = 0; // the server's seconds less the device's
    static inline int32_t server = 0;     // what the server has answered last
};
