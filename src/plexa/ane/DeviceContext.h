#pragma once
#include "plexa/ane/AbstractContext.h"

// The phone's own log, and its network.
class DeviceContext : public AbstractContext {
public:
    DeviceContext() : AbstractContext("DeviceContext") {}

    void debugLog(const std::string& log);
    std::string getNetworkStatus(); // "Unknown" without a network, "3G" over the mobile one; empty when nobody knows

private:
    void onStatus(const NativeExtension::Status& status) override;
};
