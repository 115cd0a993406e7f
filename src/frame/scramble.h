// The scrambled form of message bodies and saved records: it carries the codes 13 and 28 to 126 and tells damage by a
// checksum. It is no encryption; whoever has the key texts can read it.
#pragma once

#include <string>
#include <string_view>

namespace PubF {

std::string EncodeStr(std::string_view plain);      // takes two draws of Rnd, also for the empty text
std::string DecodeStr(std::string_view scrambled);  // the empty text when any check fails
const std::string& getEncodeRndNo(int number);      // key text 1 to 50, else the empty text

// False: the settings or the key texts that they name cannot be read, which is logged. No program may start then: with
// other keys it would take the saved account for damaged.
bool keyTextsReadable();

}  // namespace PubF
