/*
 * Reads the server's list of letters and passes it on whole to the controller behind requestMail.
 */
#include "game/features/notices/MessagePromptHandlers.h"

#include "game/config/OpcodeTable.h"
#include "game/features/notices/MessagePromptRecord.h"
#include "game/features/notices/PromptQueueController.h"
#include "game/frame/ControllerRegistry.h"

Ref<MessagePromptRecord> MessagePromptRecord::read(ByteReader& body) {
    const auto prompt = make<MessagePromptRecord>();
    // Each read moves the body on, so the order of these four must match the message; one slip
    // would misread the letters after it as well.
    prompt->content = body.readUTF();
    prompt->iconKind = body.readByte();
    prompt->promptType = body.readByte();
    prompt->params = body.readList(&ByteReader::readUTF);
    return prompt;
}

MessagePromptHandlers::MessagePromptHandlers() {
    on(OpcodeTable::GC_MESSAGE_PROMPTS, &MessagePromptHandlers::GC_MESSAGE_PROMPTS);
}

void MessagePromptHandlers::GC_MESSAGE_PROMPTS(ByteReader& body) {
    controllers().requestMail().receivePrompts(body.readList(MessagePromptRecord::read));
}
