/*
 * Puts a file under a path made from the MD5 of its plain path, and masks its content.
 */
#include "demo/tools/HashedMaker.h"

#include "core/load/ResourceDescrambler.h"
#include "runtime/files/Packing.h"

std::string hashedPath(const std::string& path, const std::string& version) {
    if (path.starts_with("assets/update/application/"))
        return path;
    const std::string hash = Packing::md5(bytesOf(path));
    const std::string folder = path.starts_with("assets/update/") ? version : "res";
    // A hash that begins with "3fa" lies in the folder "3f".
    return "assets/" + folder + "/" + hash.substr(0, 2) + "/" + hash;
}

Bytes maskedFile(ByteView plain) {
    Bytes masked(plain.begin(), plain.end());
    // Masks by decoding, which serves only as long as decoding twice gives the plain bytes again.
    ResourceDescrambler::decode(masked);
    return masked;
}
