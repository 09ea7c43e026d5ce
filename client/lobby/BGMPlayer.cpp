#include "client/lobby/BGMPlayer.h"

DESCRIBE(BGMPlayer)

void BGMPlayer::StopBgm() {}
void BGMPlayer::BGMPlayerSetData() {}
