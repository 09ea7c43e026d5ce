#include "client/lobby/MainDancingHall_ShowDancer.h"

#include "client/lobby/LobbyDoor.h"

DESCRIBE(MainDancingHall_ShowDancer, OnClickDanceChannel)

void MainDancingHall_ShowDancer::OnClickDanceChannel() { LobbyDoor::Enter(SceneType::VizErodEvazUzid); }
