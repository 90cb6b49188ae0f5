#pragma once
#include "runtime/base/Bytes.h"

#include <string>

// One option of the assistant, which the server offers in the settings.
struct AssistantCheckRecord {
    int checkId = 0;
    std::string checkText;
    int checked = 0;

    static AssistantCheckRecord read(ByteReader& body) { return {body.readInt(), body.readUTF(), body.readInt()}; }
};
