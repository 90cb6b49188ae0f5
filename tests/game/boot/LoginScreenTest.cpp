/*
 * Drives the login screen with taps and typing, and the quick login cards with made-up records,
 * and checks the texts shown and the notifications sent. Positions and texts come from the small
 * XML handed to Resources below, so the points that the tests tap follow from those numbers.
 * show() makes the screen once per test and then just switches its view; onCallback() turns an
 * ACCOUNT_LOGIN_CALLBACK into a line in calls, which tests compare with what call() builds. The
 * card tests make a QuickLoginCardView of their own and need no screen.
 */
#include "core/config/NotificationIds.h"
#include "core/log/DebugLogConsole.h"
#include "core/mvc/NotificationBus.h"
#include "core/ui/txt/BaseTextField.h"
#include "game/boot/LoginMemory.h"
#include "game/boot/LoginScreenView.h"
#include "game/boot/LoginTypes.h"
#include "game/boot/QuickLoginCard.h"
#include "game/boot/QuickLoginCardView.h"
#include "game/config/PanelIds.h"
#include "runtime/app/NativeText.h"
#include "tests/support/LayersFixture.h"
#include "tests/support/Resources.h"

#include <gmock/gmock.h>

using testing::ElementsAre;
using testing::IsEmpty;

namespace {

// mobile_enterGame stands at 600, 440 and the pictures are 140 by 50, so the button reaches to
// 740, 490.
constexpr Point ENTER{660, 460}; // on the button

class LoginScreenTest : public LayersFixture {
protected:
    LoginScreenTest() {
        for (const char* skin : {"bg_card", "bg_area_down", "bg_area_up", "bg_server_down", "bg_server_up",
                                 "text_start_up", "text_start_down", "btn_up1", "btn_up3", "bg_curserver"})
            Resources::addPicture(skin, 140, 50);
        Resources::addPicture("bg_normal", 30, 30);
        NotificationBus::subscribeNotification(NotificationIds::ACCOUNT_LOGIN_CALLBACK,
                                               {this, &LoginScreenTest::onCallback});
    }
    // The subscription points at this object and must end before it does. Debug mode belongs to
    // the whole program and would otherwise carry over into the next test.
    ~LoginScreenTest() override {
        if (screen)
            screen->clear();
        NotificationBus::unsubscribeNotification(NotificationIds::ACCOUNT_LOGIN_CALLBACK,
                                                 {this, &LoginScreenTest::onCallback});
        DebugLogConsole::setDebugMode(false);
    }

    // The screen is made on the first call alone; later calls switch the same one, which lets a
    // test see what a form keeps and what it forgets.
    void show(int viewId) {
        if (!screen) {
            screen = make<LoginScreenView>();
            layers->ui().add(screen);
            screen->setEnterDisabled(false);
        }
        screen->switchView(viewId);
        frames(2);
    }
    void type(Point field, const std::string& text) {
        tap(field);
        stage->type(text);
    }

    // Writes body, type and further arguments as "body:type/argument". A login with lin@mail and
    // "se cret" becomes the id, then ":lin@mail/se cret"; an empty argument still leaves its
    // slash.
    void onCallback(const Notification& sent) {
        std::string told = sent.body.toText() + ":" + sent.type.toText();
        for (const Value& further : sent.args)
            told += "/" + further.toText();
        calls.push_back(told);
    }
    static std::string call(int id, const std::string& arguments) { return std::to_string(id) + ":" + arguments; }

    const Resources resources{
        "<mobile_enterGame x='600' y='440'/><mobile_userinput x='300' y='100' w='200' h='30'/>"
        "<mobile_pswinput x='300' y='150' w='200' h='30'/><mobile_reg_user x='300' y='100' w='200' h='30'/>"
        "<mobile_reg_password x='300' y='150' w='200' h='30'/><mobile_reg_password2 x='300' y='200' w='200' h='30'/>"
        "<mobile_regionLabel x='300' y='560'/><mobile_selectArea x='20' y='560'/><mobile_regUser x='450' y='560'/>"
        "<mobile_regReturn x='20' y='560'/><mobile_selectOk x='600' y='560'/><mobile_selectReturn x='20' y='560'/>"
        "<mobile_r1 x='20' y='50' w='200' h='400'/><mobile_r2 x='300' y='50' w='300' h='400'/>"
        "<quick_infoText y='250' w='140' h='50'/>",
        "<mobile_ok text='Enter'/><mobile_return text='Back'/><moblie_n1 text='Your e-mail'/>"
        "<moblie_n7 text='They differ'/><quickIntro>guest</quickIntro><accountIntro>account</accountIntro>"
        "<accountInfoIntro>continue</accountInfoIntro>"};
    Ref<LoginScreenView> screen;
    std::vector<std::string> calls;
};

// Looks at direct children alone and joins their texts with blanks, so a line break in the result
// comes from within one field.
std::string textsIn(const Sprite& container) {
    std::string all;
    for (const Ref<DisplayObject>& child : container.children())
        if (const Ref<TextField> field = child.as<TextField>(); field && !field->text().empty())
            all += (all.empty() ? "" : " ") + field->text();
    return all;
}

} // namespace

TEST_F(LoginScreenTest, CardsFollowFromWhatIsRemembered) {
    const std::string space = "\u00A0", dash = "-\u2060"; // where no line ends
    const AccountRecord nobody, played{"lin@x", "secret", "Lin.12", "East", "S12-Lake"};
    const AccountRecord loggedIn{"lin@x", "secret", "", "East", "S12-Lake"}, withoutPassword{"lin@x", "", "", "", ""};
    const struct {
        QuickLoginRecord quick;
        AccountRecord account;
        std::vector<std::string> cards; // their place and texts, from the left
    } cases[] = {
        {{}, nobody, {"407 guest", "634 account"}},
        {{}, withoutPassword, {"407 guest", "634 account"}},
        {{}, loggedIn, {"407 continue East\nS12-Lake", "634 account"}},
        {{}, played, {"407 continue East\nS12-Lin", "634 account"}},
        {{1, "Zhao Yun", "S3-Ferry"}, nobody, {"407 guest S3" + dash + "Zhao" + space + "Yun", "634 account"}},
        {{1, "Yun", "S3-Ferry", "West"},
         played,
         {"350 guest West S3" + dash + "Yun", "520 account", "690 continue East S12" + dash + "Lin"}},
        {{2, "Yun", "S3-Ferry"}, nobody, {"464 account"}},
        {{2, "Yun", "S3-Ferry"}, played, {"407 account", "634 continue East\nS12-Lin.12"}},
        {{3, "", ""}, played, {}},
    };
    // The leading x shows how many cards there are: one at 464, two at 407 and 634, three at 350,
    // 520 and 690. An account without a password counts like none, quick state 2 takes the guest
    // card away, and state 3 leaves no cards at all. With a hero, his name takes the place of the
    // server's after the hyphen: S12-Lake and Lin.12 give S12-Lin.
    for (const auto& [quick, account, expected] : cases) {
        const Ref<QuickLoginCardView> view = make<QuickLoginCardView>();
        view->showQuickCards(quick, account);
        std::vector<std::string> cards;
        for (const Ref<DisplayObject>& child : view->children())
            if (const Ref<QuickLoginCard> card = child.as<QuickLoginCard>())
                cards.push_back(std::to_string(int(card->x())) + " " + textsIn(*card));
        EXPECT_EQ(cards, expected) << quick.state << " " << account.username;
    }
}

TEST_F(LoginScreenTest, CardsNameTheServerThatThePlayerHasChosen) {
    const Ref<QuickLoginCardView> view = make<QuickLoginCardView>();
    const auto cardReads = [&](int index) { return textsIn(*view->children()[size_t(index)].as<QuickLoginCard>()); };
    const QuickLoginRecord guest{QuickLoginRecord::GUEST, "Yun", "S3", "West"};
    const AccountRecord account{"lin@x", "secret", "Lin", "East", "S3"};
    // The chosen server goes before the remembered one. The guest's hero is on West S3, which is
    // not East S3 though the server name is equal, so Yun is left out; the account's hero is on
    // East S3 and stays.
    view->showQuickCards(guest, account, "East", "S3");
    EXPECT_EQ(cardReads(0), "guest East S3") << "his hero is not there";
    EXPECT_EQ(cardReads(2), "continue East S3-\u2060Lin");
    view->showQuickCards({}, {}, "East", "S3");
    EXPECT_EQ(cardReads(0), "guest East\nS3");
    view->showQuickCards({}, {});
    EXPECT_EQ(cardReads(0), "guest");
}

TEST_F(LoginScreenTest, LongNamesStayAboveTheLowerEdgeOfACard) {
    const Ref<QuickLoginCardView> view = make<QuickLoginCardView>();
    for (const char* server : {"S12-Lake", "S12-Peach Garden", "S12-Garden of Peaches"}) {
        view->showQuickCards({}, {}, "River Lands", server);
        const Ref<QuickLoginCard> card = view->children()[0].as<QuickLoginCard>();
        const Ref<TextField> names = card->children().back().as<TextField>();
        ASSERT_TRUE(names);
        EXPECT_LE(names->textHeight(), 50) << server;
    }
}

TEST_F(LoginScreenTest, NamesOnCardsAreNoMarkup) {
    const Ref<QuickLoginCardView> view = make<QuickLoginCardView>();
    view->showQuickCards({}, {"a", "b", "<b>x", "East", "S1"});
    EXPECT_EQ(textsIn(*view->children()[0].as<QuickLoginCard>()), "continue East\nS1-<b>x");
}

TEST_F(LoginScreenTest, InputsShowWithTheirFormAndKeepTheirText) {
    show(PanelIds::MOBILE_LOGIN);
    screen->setAccount("lin@mail", "secret");
    EXPECT_TRUE(reads("lin@mail"));
    EXPECT_FALSE(reads("secret"));
    show(PanelIds::MOBILE_SERVER);
    EXPECT_FALSE(reads("lin@mail"));
    show(PanelIds::MOBILE_LOGIN);
    EXPECT_TRUE(reads("lin@mail"));
    screen->clear();
    EXPECT_FALSE(reads("lin@mail"));
}

TEST_F(LoginScreenTest, AnEnteredPasswordIsHandedOverOnce) {
    show(PanelIds::MOBILE_LOGIN);
    type({350, 115}, "lin@mail");
    type({350, 165}, "se cret");
    tap(ENTER);
    // The first tap hands the password over and empties it, so the second sends the name with
    // nothing after the slash. The blank inside "se cret" is kept, unlike in the form for a new
    // account.
    tap(ENTER);
    EXPECT_THAT(calls, ElementsAre(call(LoginTypes::CALLBACK_ENTERGAME, "lin@mail/se cret"),
                                   call(LoginTypes::CALLBACK_ENTERGAME, "lin@mail/")));
    screen->setEnterDisabled(true);
    tap(ENTER);
    EXPECT_EQ(calls.size(), 2u);
}

TEST_F(LoginScreenTest, AWordAndTheCornersOpenTheLogConsole) {
    show(PanelIds::MOBILE_LOGIN);
    // Entered as the account name, this word switches the console and sends no login. It stays in
    // the field, so a second tap switches back.
    screen->setAccount("dbgShow", "");
    tap(ENTER);
    EXPECT_TRUE(DebugLogConsole::debugMode());
    tap(ENTER);
    EXPECT_FALSE(DebugLogConsole::debugMode());
    EXPECT_THAT(calls, IsEmpty());

    show(PanelIds::MOBILE_QUICK);
    const Point corners[] = {{5, 5}, {955, 5}, {5, 635}, {955, 635}};
    const auto taps = [&](const std::string& order) {
        for (const char corner : order)
            tap(corners[corner - '0']);
        return DebugLogConsole::debugMode();
    };
    EXPECT_TRUE(taps("13030")); // a stray tap before it does no harm
    // The same order again leaves the console open: the corners set it on, where the word above
    // switches it over.
    EXPECT_TRUE(taps("3030"));
    EXPECT_FALSE(taps("121"));
}

TEST_F(LoginScreenTest, ANewAccountHasNoBlanksAndIsEmptyEachTime) {
    show(PanelIds::MOBILE_REG);
    type({350, 115}, "li n@mail");
    type({350, 165}, std::string(22, 'x'));
    type({350, 215}, "a b");
    // Leaving an input sends checks of its own, so the list is emptied first and just its last
    // entry is compared.
    calls.clear();
    tap(ENTER);
    const std::string entered = "lin@mail/" + std::string(21, 'x') + "/ab";
    EXPECT_EQ(calls.back(), call(LoginTypes::CALLBACK_REG, entered));

    screen->setNotice("moblie_n7", 1, 0xECCB84);
    EXPECT_TRUE(reads("They differ"));
    // Showing the form again drops the notice with its colour and the three texts, hence the bare
    // slashes at the end.
    show(PanelIds::MOBILE_REG);
    EXPECT_EQ(find("Your e-mail")->textColor(), 0x636355u);
    screen->submitRegister();
    EXPECT_EQ(calls.back(), call(LoginTypes::CALLBACK_REG, "//"));
}

TEST_F(LoginScreenTest, LeavingAnInputHasItChecked) {
    Ref<NativeText> checked;
    // For the name check the type carries the input itself, not its text. A second subscriber
    // keeps that object so that its text can be read; the same note is needed to unsubscribe.
    const NotificationBus::Subscriber note{this, [&](const Notification& sent) {
                                               if (sent.body.toInt() == LoginTypes::CALLBACK_CHECKUSERNAME)
                                                   checked = sent.type.object<NativeText>();
                                           }};
    NotificationBus::subscribeNotification(NotificationIds::ACCOUNT_LOGIN_CALLBACK, note);
    show(PanelIds::MOBILE_REG);
    type({350, 115}, "lin@mail");
    type({350, 165}, "ab");
    ASSERT_TRUE(checked);
    EXPECT_EQ(checked->text(), "lin@mail");
    EXPECT_EQ(calls.back(), call(LoginTypes::CALLBACK_CHECKPASSWORD, "ab/"));
    NotificationBus::unsubscribeNotification(NotificationIds::ACCOUNT_LOGIN_CALLBACK, note);
}

TEST_F(LoginScreenTest, RegionsAndServersAreChosen) {
    const Xml lists = Xml::parse("<all><a name='East'/><a name='West'/><b name='E1'/><b name='E2' default='1'/></all>");
    show(PanelIds::MOBILE_SERVER);
    screen->setRegionList(lists.children("a"), "East");
    screen->setServerList(lists.children("b"), "E1");
    EXPECT_LT(find("E1")->toStage({}).y, find("E2")->toStage({}).y);
    const auto isMarked = [&](const std::string& name) { return find(name)->parent()->childCount() == 3; };
    EXPECT_TRUE(isMarked("East"));
    EXPECT_TRUE(isMarked("E1"));
    EXPECT_FALSE(isMarked("E2")) << "the first choice is for those who have not chosen";
    screen->setServerList(lists.children("b"), "");
    EXPECT_TRUE(isMarked("E2"));

    tapOn("E1");
    EXPECT_TRUE(isMarked("E1"));
    EXPECT_FALSE(isMarked("E2"));
    // A new region takes away the old servers until setServerList() brings its own.
    tapOn("West");
    EXPECT_FALSE(isMarked("East"));
    EXPECT_FALSE(reads("E1"));
    screen->setServerOkDisabled(true);
    tapOn("Enter");
    screen->setServerOkDisabled(false);
    tapOn("Enter");
    // Marks set through the lists send nothing, and the tap on the disabled button left no entry;
    // the three calls are from the taps that counted.
    EXPECT_THAT(calls, ElementsAre(call(LoginTypes::CALLBACK_SELECTEDSERVER, "E1"),
                                   call(LoginTypes::CALLBACK_SELECTEDAREA, "West"),
                                   call(LoginTypes::CALLBACK_CONFIRMSERVER, "")));
    screen->hideServerReturn();
    EXPECT_FALSE(reads("Back"));
}

TEST_F(LoginScreenTest, TheGlowOfAButtonGoesBackToItsPool) {
    const int before = Effect::getLength();
    show(PanelIds::MOBILE_LOGIN);
    show(PanelIds::MOBILE_SERVER);
    const int after = Effect::getLength();
    // A pool that had stayed empty would pass the last check as well, so at least one effect has
    // to be in it here.
    EXPECT_GE(after, std::max(1, before));
    show(PanelIds::MOBILE_QUICK);
    EXPECT_EQ(Effect::getLength(), after);
}
