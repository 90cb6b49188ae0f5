#pragma once

// The languages of the client; each has a folder of texts and pictures.
struct LanguageCode {
    static constexpr const char* ZH_CN = "zh_CN";
    static constexpr const char* ZH_HK = "zh_HK";
    static constexpr const char* EN_US = "en_US";
};
