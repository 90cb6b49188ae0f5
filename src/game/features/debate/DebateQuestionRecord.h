#pragma once
#include "runtime/base/Bytes.h"

// A question of the debate.
struct DebateQuestionRecord {
    int curTimes = 0; // the number of the question, from 1
    std::string content;
    std::string answer1; // on the left
    std::string answer2; // on the right
    int remainNum = 0;   // questions that follow
    int answerTime = 0;  // seconds for an answer; 0 or less: there is no countdown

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
