#pragma once
#include "runtime/base/Bytes.h"

// A question of the debate.
struct DebateQuestionRecord {
    int curTimes = 0; // its number, from 1
    std::string content;
    std::string answer1; // on the left
    std::string answer2;
    int remainNum = 0;  // how many follow
    int answerTime = 0; // in seconds; without a countdown when it is not above 0

    static DebateQuestionRecord read(ByteReader& body) {
        DebateQuestionRecord record;
        record.curTimes = body.readInt();
        record.content = body.readUTF();
        record.answer1 = body.readUTF();
        record.answer2 = body.readUTF();
        record.remainNum = body.readInt();
        record.answerTime = body.readByte();
        return record;
    }
};
