// What a horse and its jockey are seen doing. The race says which action it wants; the present one is always played to
// its end first.
#pragma once

#include "platform/scene.h"

namespace MainF {

class Mount {
  public:
    Mount() = default;
    Mount(int number, platform::Object horse, platform::Object jockey);

    void ChangeAnimationAction(float timeAtGate);
    void ChangeAnimationSpeed(bool raceWaits);
    void gallopAtOnce();

    platform::Object gRunHorse, gRunJockey;

    struct Actions {
        int horse, jockey;
    };

  private:
    void waitInStall(float timeAtGate);
    void leaveStall();
    void runToStraight();
    void runHome();

    Actions wanted() const;
    Actions asked() const;
    void want(Actions actions);
    void ask(Actions actions, Actions parameters);
    void apply() { ask(wanted(), wanted()); }
    void cutTo(Actions actions);
    bool horsePlays(int action) const;
    bool play(Actions actions) const;

    int n = 0;
};

}  // namespace MainF
