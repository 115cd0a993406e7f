/*
 * Offers the call that draws the contact sheets of a folder.
 */
#pragma once

#include <string>

namespace art {

int drawSheets(const std::string& folder);

}  // namespace art
