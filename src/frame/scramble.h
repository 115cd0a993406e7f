// The scrambled form of message bodies and saved records. Only characters with the codes 13 and 28 to 126 survive it. A
// checksum shows damage. It is no encryption: whoever has the key texts can read it.
#pragma once

#include <string>
#include <string_view>

namespace PubF {

std::string EncodeStr(std::string_view plain);      // takes two draws of Rnd, also for the empty text
std::string DecodeStr(std::string_view scrambled);  // the empty text when any check fails
const std::string& getEncodeRndNo(int number);      // key text 1 to 50, else the empty text

// False: the settings file or the file with the key texts cannot be read, which is logged. Then the program must not
// start, because with other key texts it could not read the saved account and would take it for damaged.
bool keyTextsReadable();

}  // namespace PubF
