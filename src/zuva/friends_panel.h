// The friends in the order of their best rides on the selected level, with the buttons that add and remove friends.
#pragma once

#include "frame/album.h"
#include "frame/button.h"
#include "frame/list.h"
#include "frame/textures.h"

namespace ZuvaMainF {

class FriendsPanel {
  public:
    FriendsPanel();
    FriendsPanel(const FriendsPanel&) = delete;

    void Draw_ZuvaFriendList();
    void CheckMsgBoxResult();
    List::Tap Drag(const ControlF::Press& press);
    void Touch(const ControlF::Press& press);

  private:
    void drawRow(const List::Row& row);

    Album album;
    List list;
    Button ButZuvaFriend_Add, ButZuvaFriend_SelectDelete, ButConfirmDeleteYes, ButConfirmDeleteNo;
    bool lConfirmAddZuvaFriend = false;
};

}  // namespace ZuvaMainF
