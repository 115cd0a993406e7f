// The menu of the records: the competitions of one family, each with its last winner and its dates.
#pragma once

#include <string>
#include <string_view>

#include "frame/album.h"
#include "frame/list.h"

namespace RecordF {

class Menu {
  public:
    void Draw_Record(Album& album);
    std::string_view touch(const ControlF::Press& press);  // the list to open; empty: none

  private:
    List entries{{30, 88, 831, 478}, 88, {{712, 18, 78, 53}, {398, 7, 42, 42}}};
};

std::string getHorseX2Msg(int lEvent);  // which horses count double

}  // namespace RecordF
