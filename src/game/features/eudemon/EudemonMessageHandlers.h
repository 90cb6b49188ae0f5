#pragma once
#include "core/net/MessageHandlerBase.h"

// All that the server says of eudemons; EudemonController hands it to the window that shows it.
class EudemonMessageHandlers : public MessageHandlerBase {
public:
    EudemonMessageHandlers();

private:
    void GC_EUDEMON_LIST(ByteReader& body);
    void GC_EUDEMON_BATTLE(ByteReader& body);
    void GC_EUDEMON_REMOVED(ByteReader& body);
    void GC_EUDEMON_UPDATE(ByteReader& body);
    void GC_EUDEMON_HUNT_INFO(ByteReader& body);
    void GC_EUDEMON_HUNT_LOCK(ByteReader& body);
    void GC_EUDEMON_TEMPLATE(ByteReader& body);
    void GC_EUDEMON_TEMPLATES(ByteReader& body);
    void GC_EUDEMON_COST_TABLES(ByteReader& body);
    void GC_EUDEMON_QUICK_HUNT_PANEL(ByteReader& body);
    void GC_EUDEMON_QUICK_HUNT_RESULT(ByteReader& body);
    void GC_EUDEMON_TALENT_INFO(ByteReader& body);
    void GC_MERGE_TALENT_INFO(ByteReader& body);
};
