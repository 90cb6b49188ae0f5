#pragma once
#include "runtime/base/Bytes.h"
#include "runtime/base/Ref.h"

// A kind of eudemon.
struct EudemonTemplateRecord : Object {
    std::string name;
    std::string img; // the name of the picture, and of the effect
    std::string jingSoul;
    std::string qiSoul;
    std::string shenSoul;
    int color = 0;
    std::string desc;

    static Ref<EudemonTemplateRecord> read(ByteReader& body) {
        const auto record = make<EudemonTemplateRecord>();
        body.readInt(); // the id, which no window needs
        record->name = body.readUTF();
        record->img = body.readUTF();
        record->jingSoul = body.readUTF();
        record->qiSoul = body.readUTF();
        record->shenSoul = body.readUTF();
        body.readInt(); // a number that no window shows
        record->color = body.readInt();
        record->desc = body.readUTF();
        return record;
    }
};
