#include "horse/jockey.h"
#include "kit/canvas.h"

namespace art::jockey {

void drawLiveries(Output& out, const Map& map) {
    using glm::vec3;
    using glm::vec4;
    auto color = [](const Touch& at) {
        vec3 color(1);
        switch (at.place) {
            case face:
                color = {0.90f, 0.70f, 0.56f};
                break;
            case glove:
                color = {0.15f, 0.13f, 0.13f};
                break;
            case breeches:
                color = {0.96f, 0.96f, 0.95f};
                break;
            case boot:
                color = {0.10f, 0.09f, 0.09f};
                break;
            case cap:
                color = {0.9f, 0.2f, 0.2f};
                break;
            case sleeve:
                color = {0.9f, 0.9f, 0.2f};
                break;
            default:
                color = {0.2f, 0.3f, 0.8f};
        }
        return vec4(color * (0.6f + 0.4f * at.open), 1);
    };
    out.picture("trainer", cropped(paintOn(map, color), 128, 0, 0), 1);
}

}  // namespace art::jockey
