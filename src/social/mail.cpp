#include "social/mail.h"

#include "frame/loading_box.h"
#include "world/account.h"

namespace MailF {

void openMail() {
    using namespace PubF;
    const bool anyNew = gNewMail > 0 || gNewUserMail > 0 || gNewGroupMail > 0;
    if (anyNew) {
        gMailDefaultScreen = gNewMail > 0 ? systemTab : gNewUserMail > 0 ? playerTab : clubTab;
    } else if (gConnectMail) {
        gMailScreen = systemTab;
    }
    LoadingBoxF::fetchAndGo("Mail", "M01", anyNew || !gConnectMail);
}

}  // namespace MailF
