// The Zuva races that the player has kept on the device, to watch again or to delete. A box of the profile.
#pragma once

#include <string>
#include <vector>

#include "frame/album.h"
#include "frame/list.h"
#include "frame/message_box.h"
#include "frame/saved_data.h"

namespace UserInfoF {

inline int gScrolly = 0;  // scroll position of the list when a replay began

struct SavedRace : SaveDataF::ZuvaRaceRecord {
    std::string key;
};
std::vector<SavedRace> getSaveRecordData();  // the newest first

class SavedRaces {
  public:
    explicit SavedRaces(int scrolledTo);

    void Draw_SaveData();
    void touch(const ControlF::Press& press, MsgBoxF::Question& question);

  private:
    enum Place { replayButton, deleteButton };

    void drawRow(const List::Row& row);
    void Prepare_SaveRecordStartRace(int lCount);
    void DeleteSaveData(int lCount);
    const SavedRace& race(int row) const { return races[static_cast<std::size_t>(row - 1)]; }

    std::vector<SavedRace> races = getSaveRecordData();
    List list{{60, 157, 768, 370}, 60, {{584, 3, 78, 53}, {670, 3, 78, 53}}};
    Button ButSaveRecordClose;
    Album album;
};

}  // namespace UserInfoF
