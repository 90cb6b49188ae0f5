# What the publisher of a release chooses and nobody outside may know: masks, keys, identities at other services. This
# file belongs to the demonstration; a release names its own, which is kept where releases are made:
#
#     cmake -DSETTINGS=/path/to/release.cmake ...
#
# Programs, the client and the tools alike, read the values as constants of `BuildSettings`. To add one, set it here and
# say what it is in src/core/config/BuildSettings.h.in.

# Nine words of 32 bits. The files on the resource server must have been packed with the same ones.
set(RESOURCE_MASK "0x6B1F93D2, 0xC40E5A77, 0x19D8B64C, 0xE2735F01, 0x8DA62C9B, 0x57F0E138, 0xB34C8D65, 0x2E91076A, 0xF865DB1E")
