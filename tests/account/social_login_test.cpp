// The login with the social network, and the pictures from it.
#include "account/social_login.h"

#include "account/login_fixture.h"
#include "boxes/profile_pictures.h"
#include "platform/download.h"
#include "platform/png.h"
#include "request.h"
#include "rivals.h"
#include "web.h"

namespace {

using namespace FacebookF;
using namespace New_ResultLogger;

// Tests the login through the social network and the pictures fetched from it. answerWith replaces
// platform::webShortcut with a function that notes each requested address in asked and returns one
// fixed text, so a test can check both the requests and how the answer was taken. Pictures need
// several frames: a test calls getFacebookPic and PrepareFacebookPhoto in turn and compares the
// texture with the default, PubF::TexFB_Photo. The last test sets no such shortcut and points
// LangF::socialNetwork at a running practice server.
struct SocialNetwork : AtTheTitle {
    // Makes the social network answer every request with this text.
    static void answerWith(std::string file) {
        // Static, because the shortcut below captures nothing and reads this text long after
        // answerWith has returned.
        static std::string answer;
        answer = std::move(file);
        asked.clear();
        LangF::socialNetwork = "http://net";
        platform::webShortcut = [](const std::string& address) {
            asked.push_back(address);
            return answer;
        };
    }
    static inline std::vector<std::string> asked;
};

TEST_F(SocialNetwork, WithoutAnAddressLoginsFailAndPhotosAreTheDefaultOne) {
    start();
    FacebookRecover_Start();
    step(6);
    EXPECT_TRUE(asks("Facebook_FacebookRecoverFailure"));
    EXPECT_EQ(gFBStatus, loginIdle);
    for (int frame = 0; frame < 4; ++frame, PrepareFacebookPhoto()) EXPECT_EQ(getFacebookPic("12"), PubF::TexFB_Photo);
}

TEST_F(SocialNetwork, AResultWithoutAnIdIsAskedForOnceMore) {
    start();
    // An empty object, a bare key, a value without its closing quote, an empty id, and an id with
    // a control character: none holds a usable id.
    for (const char* result : {"{}", "user_id", R"({"user_id":"12)", R"({"user_id":""})", "user_id\":\"1\x1f\""}) {
        answerWith(result);
        FacebookRecover_Start();
        step(10);
        EXPECT_EQ(asked.size(), 2u) << result;
        EXPECT_TRUE(asks("Facebook_FacebookRecoverFailure")) << result;
        closeMessage();
    }
    EXPECT_TRUE(asked.front().ends_with("&scope=public_profile,email"));

    // The id in raw is well-formed, so it gives no reason to fail; cancelled alone has to do that.
    const platform::social::LoginResult cancelled{.cancelled = true, .raw = R"({"user_id":"12"})"};
    NewFBF::HandleResult(&cancelled);
    step();
    EXPECT_TRUE(asks("Facebook_FacebookRecoverFailure"));
}

TEST_F(SocialNetwork, PicturesAreRequestedOnceWithTheIdEscapedInTheAddress) {
    answerWith("no picture");
    for (int frame = 0; frame < 5; ++frame, PrepareFacebookPhoto())
        for (const char* id : {"../a b?c#é", "..", ""}) getFacebookPic(id);
    // Fifteen calls lead to one request: ".." and the empty id cause none. The slash becomes %2F,
    // so the id stays one segment of the path, and é becomes its two UTF-8 bytes, C3 A9.
    EXPECT_EQ(asked, std::vector<std::string>{"http://net/..%2Fa%20b%3Fc%23%C3%A9/picture"});
}

TEST_F(SocialNetwork, TheOldestPictureMakesRoomForANewOne) {
    for (int id = 1; id <= 500; ++id) ASSERT_EQ(AddFacebookIDToList(PubF::CStr(id)), id);
    EXPECT_EQ(AddFacebookIDToList("1"), 1);
    // All 500 places are taken, so 501 gets place 1 from the oldest id. Id 1 is then new again and
    // takes place 2.
    EXPECT_EQ(AddFacebookIDToList("501"), 1);
    EXPECT_EQ(AddFacebookIDToList("1"), 2);
}

TEST_F(SocialNetwork, PicturesUnderThirtyPixelsAreIgnored) {
    start();
    for (const int width : {29, 30}) {
        answerWith(png(width, 30));
        for (int frame = 0; frame < 3; ++frame, PrepareFacebookPhoto()) getFacebookPic(PubF::CStr(width));
        EXPECT_EQ(getFacebookPic(PubF::CStr(width)) == PubF::TexFB_Photo, width < 30);
    }
}

TEST_F(SocialNetwork, ThePracticeServerProvidesLoginsAndPictures) {
    practice::Options options;
    options.promo = true;
    server = std::make_unique<practice::RunningServer>(options);
    useServer();
    const practice::Address ports{.portBase = server->portBase()};
    LangF::socialNetwork = "http://127.0.0.1:" + PubF::CStr(ports.web()) + practice::socialPath;
    start();
    FacebookRecover_Start();
    LoginScrF::gRecoverProcess = true;
    const std::string lastRival = PubF::CStr(practice::rivals().back().id);
    for (int tries = 0; tries < 20'000; ++tries) {
        PrepareFacebookPhoto();
        if (getFacebookPic(lastRival) != PubF::TexFB_Photo && MsgBoxF::gShowMsgBox) break;
        step(1, 1);
        std::this_thread::sleep_for(std::chrono::milliseconds(2));
    }
    EXPECT_NE(getFacebookPic(lastRival), PubF::TexFB_Photo);
    EXPECT_TRUE(asks("User_FacebookIDNotFound"));
}

}  // namespace
