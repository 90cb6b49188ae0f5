/*
 * Declares a handler for each message about beauties, taking the body of that message. They are
 * private because the constructor registers them by opcode, and nothing outside has to call them
 * by name.
 */
#pragma once
#include "core/net/MessageHandlerBase.h"

// All that the server says of beauties; BeautyController keeps it.
class BeautyMessageHandlers : public MessageHandlerBase {
public:
    BeautyMessageHandlers();

private:
    void GC_BEAUTY_TMPL_INFO(ByteReader& body);
    void GC_BEAUTY_ACT_OP_RESULT(ByteReader& body);
    void GC_BEAUTY_PANEL_INFO(ByteReader& body);
    void GC_BEAUTY_ACT_PANEL(ByteReader& body);
    void GC_BEAUTY_OP_RESULT(ByteReader& body);
    void GC_BEAUTY_ACT_TMPL(ByteReader& body);
    void GC_BEAUTY_SKILL_INFO(ByteReader& body);
    void GC_BEAUTY_LEVEL_UP(ByteReader& body);
    void GC_BEAUTY_STATE(ByteReader& body);
};
