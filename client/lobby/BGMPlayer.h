#pragma once

#include "client/base/DontDestroyOnLoadObject.h"

// Plays the songs of the lobby, one after the other.
class BGMPlayer : public DontDestroyOnLoadObject<BGMPlayer> {
    COMPONENT(BGMPlayer, DontDestroyOnLoadObject<BGMPlayer>)
public:
    void StopBgm();
    void BGMPlayerSetData(); // the tables with its songs are here

    bool isLoaded = false; // it knows its songs
};
