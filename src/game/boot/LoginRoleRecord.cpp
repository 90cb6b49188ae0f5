/*
 * Reads one entry of the role list, field by field in the order of the message.
 */
#include "game/boot/LoginRoleRecord.h"

LoginRoleRecord LoginRoleRecord::read(ByteReader& body) {
    LoginRoleRecord role;
    role.id = body.readInt();
    role.sex = body.readInt();
    role.head = body.readUTF();
    role.value = body.readInt();
    role.text1 = body.readUTF();
    role.text2 = body.readUTF();
    return role;
}
