// A list on the screen, as its view describes it: title, headings and the rows in sight.
#pragma once

#include "frame/message_box.h"
#include "records/views/views.h"

namespace RecordF {

inline int gRecordZuvaRecordTime_CurLevelNo = 1;  // the level whose record was replayed last
void replayRecord(int level);

class RecordTable {
  public:
    // `open` is called to show another list in place of this one.
    RecordTable(Album& album, std::function<void(std::string_view name)> open);

    void show(const View& view);  // from the top of its first page
    void draw();
    void touch(const ControlF::Press& press) { columns.touch(press); }

    // These are used by the cells.
    Prize prize(const RecordCell& at) const { return view->prize(at); }
    void openPrevious() { open(view->previous); }

    Album& album;
    ColumnTable columns{{30, 132, 831, 434}, gColHeight};
    MsgBoxF::Question lConfirmAddFriend;

  private:
    std::vector<TableColumn> columnsOfPage();
    bool namesPlayerToo() const;
    bool isOwn(const RecordRow& row) const;
    void drawRank(const Cell& cell) const;
    void drawName(const Cell& cell) const;
    void drawOver(const Cell& line);
    bool offersFriend(int number) const;
    void askToBefriend(const RecordRow& row);

    std::function<void(std::string_view name)> open;
    const View* view = nullptr;
    RecordList* list = nullptr;
    RecordList friends{.name = {}, .code = {}, .layout = {}, .fresh = {}};  // of the jockey mode; its hub fetches them
};

}  // namespace RecordF
