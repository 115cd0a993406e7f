// Pictures from the web, fetched off the main thread. A handle that is dropped ends its download.
#pragma once

#include <memory>
#include <string>

#include "platform/picture.h"

namespace platform {

class PictureDownload {
  public:
    PictureDownload() = default;  // nothing asked for: finished, without a picture
    // http and https only; a file of more than 4 MB or a picture of more than `maxPixels` counts as failed.
    explicit PictureDownload(const std::string& address, int maxPixels = 1'000'000);

    bool finished() const;
    Texture picture() const;  // empty until it has finished, and after a failure

    struct Order;

  private:
    std::shared_ptr<const Order> order;
};

}  // namespace platform
