#pragma once

#include "client/app/DontDestroyOnLoadObject.h"

// Plays the songs of the lobby, one after the other.
class BGMPlayer : public DontDestroyOnLoadObject<BGMPlayer> {
    COMPONENT(BGMPlayer, DontDestroyOnLoadObject<BGMPlayer>)
public:
    void StopBgm();

    bool isLoaded = false; // it knows its songs
};
