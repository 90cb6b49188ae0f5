/*
 * Checks that a view listens to notifications just as long as its window is open. MailPanel counts
 * how often it was filled, heard a notification and was closed, and the fixture holds two of them
 * with panel ids 1 and 2. The ways of closing run one after another on the same panel, so its
 * counters grow with the round and an old listener left over would show up.
 */
#include "core/ui/core/WindowView.h"

#include "core/ui/core/PanelLayer.h"
#include "tests/support/LayersFixture.h"

namespace {

constexpr uint32_t NEW_MAIL = 900;

class MailPanel : public WindowView {
public:
    explicit MailPanel(uint32_t panelId) : window(own<BasePanel>()) { window->panelId = panelId; }

    const Ref<BasePanel> window;
    int filled = 0;
    int heardOf = 0;
    int closings = 0;

private:
    void onShow() override {
        ++filled;
        // Added again at each showing; if closing didn't drop it, a later round would count one
        // notification twice.
        heard.add(NEW_MAIL, {this, [this] { ++heardOf; }});
    }
    void onClose() override { ++closings; }
};

class WindowViewTest : public LayersFixture {
protected:
    const Ref<MailPanel> mail = make<MailPanel>(1u);
    const Ref<MailPanel> other = make<MailPanel>(2u);
};

} // namespace

// However a window closes, its view hears no more, and it is filled again when it opens.
TEST_F(WindowViewTest, HearsOnlyWhileItsWindowIsOpen) {
    const std::pair<const char*, std::function<void()>> ways[] = {
        {"by its view", [this] { mail->close(); }},
        {"by the same button that opened it", [this] { mail->toggle(); }},
        {"by itself", [this] { mail->window->hide(); }},
        {"by the layer", [] { StageLayers::panel().closePanel(1); }},
        {"by the next window", [this] { other->show(); }},
        {"with all others", [] { StageLayers::panel().closeAll(); }},
        {"for the start screen", [] { StageLayers::clear(); }},
    };
    int round = 0;
    for (const auto& [way, closeIt] : ways) {
        SCOPED_TRACE(way);
        ++round;
        mail->toggle();
        EXPECT_TRUE(mail->isOpen());
        EXPECT_EQ(mail->filled, round);
        NotificationBus::sendNotification(NEW_MAIL);
        EXPECT_EQ(mail->heardOf, round);
        closeIt();
        EXPECT_FALSE(mail->isOpen());
        NotificationBus::sendNotification(NEW_MAIL);
        EXPECT_EQ(mail->heardOf, round);
        EXPECT_EQ(mail->closings, round);
    }
}

TEST_F(WindowViewTest, ShownTwiceItHearsOnce) {
    mail->show();
    mail->show();
    NotificationBus::sendNotification(NEW_MAIL);
    EXPECT_EQ(mail->heardOf, 1);
    // The second show fills the open window again, yet its listener isn't doubled.
    EXPECT_EQ(mail->filled, 2);
}
