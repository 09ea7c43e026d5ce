#pragma once

// The scene with the list of rooms, as those see it who lead the player into one.
struct IGameRoomHall {
    virtual ~IGameRoomHall() = default;
    virtual void InviteGameRoom(int channelIndex, int roomIndex) = 0;
};
