/*
 * Answers a call for the invitation code pop-up with the not-open-yet message and draws nothing.
 */
#include "account/input_code.h"

#include "frame/loading_box.h"

namespace InputCodeF {

void Start_InputCode(const std::string&, const std::string&, const std::string&, int) {
    LoadingBoxF::tellNotOpenYet();
}

void Draw_InputCode(float) {}

}  // namespace InputCodeF
