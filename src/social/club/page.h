// The screens and boxes of the club scene, and the pieces that several of them are made of.
#pragma once

#include <memory>

#include "frame/album.h"
#include "frame/column_table.h"
#include "frame/constants.h"
#include "frame/number_fonts.h"
#include "frame/pending_request.h"
#include "frame/tell.h"
#include "social/club/state.h"

namespace UserGroupF {

// What the pages of one visit share.
struct Visit {
    Album pictures;
    MsgBoxF::Question question;
    platform::Point lUserGroupScrollPos;
    int lCurPage = 1;  // page of the list of members
    static constexpr int lMaxPage = 6;
    std::string lTempSelectGroupName;  // the club whose challenge is being accepted
};

class Page {
  public:
    explicit Page(Visit& visit) : visit(visit) {}
    Page(const Page&) = delete;
    Page& operator=(const Page&) = delete;
    virtual ~Page() = default;

    virtual void Draw() = 0;
    virtual void Touch(const ControlF::Press&) {}

  protected:
    const platform::Texture* picture(const std::string& name) { return &visit.pictures[name]; }
    void askBefore(std::string request, std::string_view message, std::string_view field = {});

    Visit& visit;
};

using MakePage = std::unique_ptr<Page>(Visit&);
MakePage makeClubList, makeNameBox;                                      // club_list.cpp
MakePage makeHome, makeCups;                                             // home.cpp
MakePage makeRequests, makeInviteBox;                                    // applicants.cpp
MakePage makeMembers, makePayBox;                                        // members.cpp
MakePage makeBoard;                                                      // board.cpp
MakePage makeStandings, makeTimePicker;                                  // standings.cpp
MakePage makeChallenges, makeStakeBox, makeMemberPicker, makeChallenge;  // challenges.cpp

class TablePage : public Page {
  public:
    explicit TablePage(Visit& visit) : Page(visit) { table.keptScroll = &visit.lUserGroupScrollPos; }

  protected:
    void drawPageButton() const;
    void drawRowsOr(const std::string& words, int rows);  // shows `words` if there are no rows

    ColumnTable table{{30, 132, 831, 434}};
    Button ButPage{PubF::gLButton2, &PubF::TexPT_btn_Detail, [this] { table.nextPage(); }};
};

// The first two columns of a list of players: portrait, then position and name. `room` stays free at the right.
std::vector<TableColumn> playerColumns(const Column<std::string>& socialIds, const Column<std::string>& names,
                                       int room = 0);
TableColumn rankColumn(TableColumn::Sort sort = {});  // of the members

// A box that slides in with one field, and a button with a price in diamonds.
class PricedBox : public Page {
  public:
    PricedBox(Visit& visit, int price) : Page(visit), price(price) {}
    void Touch(const ControlF::Press& press) override { touchButtons(press, {&ButYes, &ButNo}); }

  protected:
    void draw(const std::string& title, const std::string& label, std::string& text, int maxLength);
    virtual void confirm() = 0;  // called when the player has enough diamonds

    Button ButYes{{554, 232, 144, 53}, &PubF::TexMD_btn_diamond_icon, [this] { pay(); }};
    Button ButNo{{676, 48, 80, 80}, nullptr, [] { gUserGroupScreen = noBox; }};

  private:
    void pay();

    int price;
    DrawF::Moving place;
};

// A box with a field for coins and one for diamonds.
class AmountsBox : public Page {
  public:
    using Page::Page;
    void Touch(const ControlF::Press& press) override { touchButtons(press, {&ButConfirm, &ButClose}); }

  protected:
    struct Amount {
        const std::string& label;
        std::string& text;
    };
    void draw(const std::string& title, Amount coins, Amount diamonds, platform::Color color);
    virtual void confirm() = 0;
    virtual void close() = 0;

  private:
    Button ButConfirm{{634, 252, 78, 53}, &PubF::TexPT_btn_yes, [this] { confirm(); }};
    Button ButClose{{676, 48, 80, 80}, nullptr, [this] { close(); }};
};

std::string timeUntil(PubF::DateTime serverTime);

}  // namespace UserGroupF
