#pragma once
#include "core/net/MessageHandlerBase.h"

// All that the server says of landlords. LandownerController hands it to their window.
class LandlordMessageHandlers : public MessageHandlerBase {
public:
    LandlordMessageHandlers();

private:
    void GC_LANDOWNER_INFO(ByteReader& body);
    void GC_LANDOWNER_PLAYER_LIST(ByteReader& body);
    void GC_LANDOWNER_LOG(ByteReader& body);
    void GC_LANDOWNER_LIST_CHANGED(ByteReader& body);
    void GC_LANDOWNER_OWNER_INFO(ByteReader& body);
    void GC_LANDOWNER_EXTRACT_EXP_DONE(ByteReader& body);
    void GC_LANDOWNER_IDENTITY(ByteReader& body);
};
