// Pictures and texts from the web, fetched on a thread of their own. Destroying the object ends its download.
// http and https only; a file of more than 4 MB counts as failed.
#pragma once

#include <memory>
#include <string>

#include "platform/picture.h"

namespace platform {

class Download {
  public:
    bool finished() const;  // also when nothing was asked for

    struct Order;

  protected:
    void start(const std::string& address, int maxPixels);  // 0 pixels: a text
    std::shared_ptr<const Order> order;
};

class PictureDownload : public Download {
  public:
    PictureDownload() = default;
    explicit PictureDownload(const std::string& address, int maxPixels = 1'000'000) { start(address, maxPixels); }

    Texture picture() const;  // empty until it has finished, after a failure, and when it has more than `maxPixels`
};

class TextDownload : public Download {
  public:
    TextDownload() = default;
    explicit TextDownload(const std::string& address) { start(address, 0); }

    std::string text() const;  // empty until it has finished, and after a failure
};

// The robot sets this in place of the web: it returns the file at that address, or an empty text if there is none.
inline std::string (*webShortcut)(const std::string& address) = nullptr;

}  // namespace platform
