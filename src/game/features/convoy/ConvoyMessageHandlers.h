/*
 * Declares the receiver of the river's messages, whose constructor binds the private methods to
 * their opcodes.
 */
#pragma once
#include "core/net/MessageHandlerBase.h"

class ConvoyMessageHandlers : public MessageHandlerBase {
public:
    ConvoyMessageHandlers();

private:
    /* The methods share one signature, even those that read nothing from the body, so that the
       constructor can pass them all to on() in the same way. Nobody else needs to call them, hence
       private. */
    void GC_CONVOY_BOAT_LIST(ByteReader& body);
    void GC_CONVOY_PREPARE_INFO(ByteReader& body);
    void GC_CONVOY_BOAT_TEMPLATES(ByteReader& body);
    void GC_CONVOY_REPAIR_SUCCESS(ByteReader& body);
    void GC_CONVOY_FRIEND_LIST(ByteReader& body);
    void GC_CONVOY_STRANGE_LIST(ByteReader& body);
    void GC_CONVOY_INVITE_TIME(ByteReader& body);
    void GC_CONVOY_BOAT_UPDATE(ByteReader& body);
    void GC_CONVOY_ATTACK_NOTICE(ByteReader& body);
    void GC_CONVOY_BOAT_REMOVE(ByteReader& body);
    void GC_CONVOY_REPAIR_FAIL(ByteReader& body);
    void GC_CONVOY_PANEL_CLOSE(ByteReader& body);
    void GC_CONVOY_HELP_INVITE(ByteReader& body);
    void GC_CONVOY_ATTACK_REPORT(ByteReader& body);
    void GC_CONVOY_ENEMY_LIST(ByteReader& body);
    void GC_CONVOY_ACT_START(ByteReader& body);
    void GC_CONVOY_ACT_END(ByteReader& body);
    void GC_CONVOY_INVITE_CLEAR(ByteReader& body);
    void GC_CONVOY_BYTE_IGNORED(ByteReader& body);
};
