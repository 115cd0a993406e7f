#include "world/mail_store.h"

#include <algorithm>
#include <numeric>
#include <vector>

#include "frame/constants.h"
#include "frame/saved_data.h"
#include "frame/session.h"
#include "frame/text_helpers.h"
#include "frame/utf8_hex.h"

void MailF::SortMailSystem() {
    std::vector<int> order(static_cast<std::size_t>(gMail.rows()));
    std::iota(order.begin(), order.end(), 1);
    std::stable_sort(order.begin(), order.end(), [](int a, int b) { return gMASDateTime[a] > gMASDateTime[b]; });
    int place = 0;
    for (const int row : order) gMASSortNo[++place] = row;
}

void MailF::LoadMailFromPP() {
    SaveDataF::getMailSystemList();
    for (int row = 1; row <= gMail.rows(); ++row) SaveDataF::getMailSystemDetail(row);
    SortMailSystem();
}

namespace SaveDataF {
namespace {

using namespace PubF;
using namespace MailF;

std::string mailKey(int row) {
    return "MD" + CStr(gMASID[row]);
}

// Mails from the system contain colour markers. These are control characters, which would be read as the ends of
// fields, so such a text is saved as hex digits.
std::string mailText(const std::string& text) {
    const bool control = std::any_of(text.begin(), text.end(), [](unsigned char c) { return c < 32; });
    return control ? utf8Hex(text) : gStrToUTF8(text);
}

}  // namespace

void getMailSystemList() {
    ClearMailSystem();
    const Fields record = getData2(getKey("MList"), gSep);
    // A damaged record may state more mails than it has ids.
    const int mails = std::clamp(ArrayInt(record, 1), 0, std::max(0, static_cast<int>(record.size()) - 2));
    for (int i = 1; i <= mails; ++i) gMASID[gMail.append()] = ArrayInt64(record, i + 1);
    gLastMailSysNo = ArrayInt64(record, mails + 2);
    gLastMailUserNo = ArrayInt64(record, mails + 3);
    gLastMailGroupNo = ArrayInt64(record, mails + 4);
}

void SaveMailSystemList() {
    std::string record = fieldList("M", gMail.rows());
    for (int row = 1; row <= gMail.rows(); ++row) record += fieldList(gMASID[row]);
    SaveKey("MList", record + fieldList(gLastMailSysNo, gLastMailUserNo, gLastMailGroupNo));
}

void getMailSystemDetail(int row) {
    std::string record = getKey(mailKey(row));
    if (gNewSave) record = NewSave_ChangeStr2(record);
    enum { titleField = 3, textField = 5 };
    const Fields fields = getData2(record, gSep);
    gMail.read(row, fields);
    // gMail.read() reads texts without their colour markers. Title and text keep theirs, so they are read again.
    gMASTitle[row] = gUTF8ToStr(ArrayStr(fields, titleField));
    gMASText[row] = gUTF8ToStr(ArrayStr(fields, textField));
}

void SaveMailSystemDetail(int row) {
    if (!gMail.has(row)) return;
    std::string record = fieldList(gMASSortNo[row], gMASDateTime[row], gMASType[row], mailText(gMASTitle[row]),
                                   gMASDetail[row], mailText(gMASText[row]), gMASFromUserID[row],
                                   mailText(gMASFromUserName[row]), "0", "", gMASStatus[row]);
    if (gNewSave) record = NewSave_ChangeStr1(record);
    SaveKey(mailKey(row), record);
}

void DeleteMailSystemDetail(int row) {
    DeleteKey(mailKey(row));
}

}  // namespace SaveDataF
