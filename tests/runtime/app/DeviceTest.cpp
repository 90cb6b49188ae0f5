/*
 * Checks which addresses the device passes on to its opener and that a copied text can be read
 * back. The device is shared by the whole program, so the opener and the log's sink, which refer
 * to locals, are taken away at the end.
 */
#include "runtime/app/Device.h"

#include "runtime/base/Log.h"

#include <gtest/gtest.h>

TEST(Device, OpensOnlyWebAddresses) {
    std::vector<std::string> opened;
    Device& device = Device::instance();
    device.urlOpener = [&](const std::string& url) { opened.push_back(url); };
    int refused = 0;
    // Each refusal is logged once: of seven addresses two are opened, whatever the case of their
    // scheme, and five are counted here.
    Log::setSink([&] { ++refused; });
    for (const char* url : {"https://example.com/a?b=c&d", "HTTP://example.com", "file:///etc/passwd", "javascript:x",
                            "http://a b", "-http://a", "https://a\n"})
        device.openUrl(url);
    EXPECT_EQ(opened, (std::vector<std::string>{"https://example.com/a?b=c&d", "HTTP://example.com"}));
    EXPECT_EQ(refused, 5);
    Log::setSink(nullptr);
    device.urlOpener = nullptr;
}

TEST(Device, KeepsACopiedTextWithoutAWindowToo) {
    Device::instance().copyText("\u7384");
    EXPECT_EQ(Device::instance().pastedText(), "\u7384");
}
