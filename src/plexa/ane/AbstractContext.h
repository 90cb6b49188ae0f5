#pragma once
#include "runtime/app/NativeExtension.h"

// One facility of the phone's extension kit. Where the kit is missing, it is not supported, and its operations answer
// as if they had nothing to say.
class AbstractContext : public Object {
public:
    bool isSupported() { return initExtension(); }

protected:
    explicit AbstractContext(std::string contextType) : contextType_(std::move(contextType)) {}

    NativeExtension* initExtension(); // opens it when that is still to be done; nothing where there is none
    virtual void onStatus(const NativeExtension::Status& status) = 0;

private:
    const std::string contextType_;
};
