#pragma once
#include <string>

// A reminder that the phone shows by itself, also when the game is closed.
struct LocalNotificationRecord {
    int notificationId = 0;
    int startTime = 0; // in seconds of the server's clock
    int repeatType = 0;
    std::string alertBody;
    std::string alertAction; // what its button reads
};
