/*
 * Sets the device globals and the font of each skin, turns the device's language into a language
 * number, and schedules five reminders anew, whose ids it keeps in EtceteraF::gSchID.
 */
#include "frame/device_setup.h"

#include <array>

#include "frame/build_config.h"
#include "frame/draw.h"
#include "frame/saved_data.h"
#include "frame/session.h"
#include "platform/app.h"
#include "platform/device.h"
#include "text/catalogue.h"

namespace PubF {

void PlatformSetup() {
    platform::keepAwake(true);
    gDevice = "Android";  // a kind of device that the servers know
    gDeviceType = 2;
    gDevicePhone = true;
    gDisplayLevel = 2;
    // The loop gives all skins the same font, so the exceptions for 2, 3 and 5 have to come after
    // it.
    for (platform::gui::Skin& skin : MainSkin) skin = {"TC", {}, {}};
    MainSkin[2].font = "EN";
    MainSkin[3].font = "SC";
    MainSkin[5].font = "JP";
}

int getSystemLanguage() {
    gDeviceLang = platform::deviceLanguage();
    return gDeviceLang == "Chinese" ? 1 : gDeviceLang == "Japanese" ? 5 : 2;
}

void Remain_Notification() {
    EtceteraF::CancelNotification(0);
    struct Reminder {
        int days;
        const std::string& text;
    };
    const std::array<Reminder, 5> reminders{{{1, TxtF::Pub_Notice1},
                                             {3, TxtF::Pub_Notice2},
                                             {7, TxtF::Pub_Notice3},
                                             {30, TxtF::Pub_Notice4},
                                             {60, TxtF::Pub_Notice5}}};
    // Counted up before each use, so the ids land in slots 1 to 5 and slot 0 is left alone. The
    // delay is in seconds: 3 days become 259,200.
    int slot = 0;
    for (const auto& [days, text] : reminders)
        EtceteraF::gSchID[++slot] =
            static_cast<int>(EtceteraF::ScheduleNotification(days * 86400, LangF::gFBDspName, text));
    SaveDataF::SaveSetting();
    SaveDataF::DataSave();
}

}  // namespace PubF
