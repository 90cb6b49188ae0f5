#pragma once
#include "runtime/base/Bytes.h"
#include "runtime/base/Ref.h"

// A kind of eudemon.
struct EudemonTemplateRecord : Object {
    std::string name;
    std::string img; // its picture and its effect
    std::string jingSoul;
    std::string qiSoul;
    std::string shenSoul;
    int color = 0;
    std::string desc;

    static Ref<EudemonTemplateRecord> read(ByteReader& body) {
        const auto record = make<EudemonTemplateRecord>();
        body.readInt(); // its number
        record->name = body.readUTF();
        record->img = body.readUTF();
        record->jingSoul = body.readUTF();
        record->qiSoul = body.readUTF();
        record->shenSoul = body.readUTF();
        body.readInt(); // shown nowhere
        record->color = body.readInt();
        record->desc = body.readUTF();
        return record;
    }
};
