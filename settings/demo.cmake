# What the publisher of a release chooses and nobody outside may know: masks, keys, identities at other services. This
# file belongs to the demonstration; a release names its own, which is kept where releases are made:
#
#     cmake -DSETTINGS=/path/to/release.cmake ...
#
# Programs, the client and the tools alike, read the values as constants of `BuildSettings`. To add one, set it here and
# say what it is in src/core/config/BuildSettings.h.in.

# Nine words of 32 bits. The files on the resource server must have been packed with the same ones.
set(RESOURCE_MASK "0x6B1F93D2, 0xC40E5A77, 0x19D8B64C, 0xE2735F01, 0x8DA62C9B, 0x57F0E138, 0xB34C8D65, 0x2E91076A, 0xF865DB1E")

# Who the game is to the services that count where players come from.
set(APPSFLYER_KEY "Qr7TbXkd2VwPz9GsYh3MfA")
set(TAPJOY_ID "9c3a71e2-8b04-4d6f-a2c9-3e5b17f08d6a")
set(TAPJOY_KEY "Xp4RkVq8NwLtZs2HyBjD")
set(CHARTBOOST_ID "7e3c09a1d4f25b8e61c7a3f9")
set(CHARTBOOST_SIGNATURE "6f1b8d03e9c472a5b0d3e8f1c6a927b4d05e3f8c")
set(FACEBOOK_ID "731062584917243")

# Where players of the web edition log in, up to the "?".
set(PORTAL_LOGIN "https://portal.example/login/")
