/*
 * Declares the invitee record, the row that shows it and the list that holds such rows. Records
 * are held by shared pointer, so a change of CanBeInvited made through a row is also seen by the
 * list.
 */
#pragma once

#include "client/ui/lists/TableViewController.h"
#include "protocol/Models.h"

class GameRoomInvitePop;
class Image;
class Selectable;
class TextLabel;
class UserProfileUI;

struct GameRoomInvitee {
    Messages::UserSimple User;
    bool CanBeInvited = false; // he is online, and hasn't been asked
};

class GameRoomInviteItem : public TableViewCell<std::shared_ptr<GameRoomInvitee>> {
    COMPONENT(GameRoomInviteItem, TableViewCell<std::shared_ptr<GameRoomInvitee>>)
public:
    void UpdateContent(const std::shared_ptr<GameRoomInvitee>& user) override;

private:
    void OnClickInvite();

    Ref<GameRoomInvitePop> _gameRoomInvitePop;
    Ref<UserProfileUI> _userProfileUI;
    Ref<SceneObject> _famMasterObject, _coupleObject;
    Ref<Image> _gradeImage;
    Ref<TextLabel> _nickNameText;
    Ref<Selectable> _inviteButton;
    // Set by UpdateContent. OnClickInvite dereferences it, so a row has to be filled before its
    // button is pressed.
    std::shared_ptr<GameRoomInvitee> _user;
};

class GameRoomInviteList : public TableViewController<std::shared_ptr<GameRoomInvitee>> {
    COMPONENT(GameRoomInviteList, TableViewController<std::shared_ptr<GameRoomInvitee>>)
};
