// The mailbox "Mail".
#pragma once

namespace MailF {

enum Tab { systemTab = 1, playerTab = 2, clubTab = 3 };
inline int gMailScreen = systemTab;
inline int gMailDefaultScreen = systemTab;  // the one to show once the mail is fetched
inline bool gConnectMail = false;           // fetched since the login

void openMail();  // on the first tab that has new mail

}  // namespace MailF
