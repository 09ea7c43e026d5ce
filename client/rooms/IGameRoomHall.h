#pragma once

#include "engine/task/Task.h"

// The scene with the list of rooms, as those see it who lead the player into one.
struct IGameRoomHall {
    virtual ~IGameRoomHall() = default;
    virtual bool IsEntered() const = 0; // the player has come into a channel, or knows why not
    // To somebody who has invited him there, or to anybody (0). It ends when the player is on his way, or stays.
    virtual TaskHandle InviteGameRoom(int channelIndex, int roomIndex, int64_t host) = 0;
    virtual void FollowFriendRoom(int64_t friendUserSeq) = 0; // into the room where he is
};
