#pragma once
#include <string>

// The trackers of adverts, which tell where players come from. Nothing that goes wrong with them reaches the caller.
class Spread {
public:
    static void appsflyer(const std::string& appIdKey, const std::string& userId = "");
    static void chartboost(const std::string& appId, const std::string& appSig);
    static void facebook(const std::string& appId);
    static void tapjoy(const std::string& appId, const std::string& appKey);
};
