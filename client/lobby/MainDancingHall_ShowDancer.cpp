/*
 * Adds one door to the page, which loads the scene VizErodEvazUzid.
 */
#include "client/lobby/MainDancingHall_ShowDancer.h"

#include "client/app/scenes/SceneLoader.h"

DESCRIBE(MainDancingHall_ShowDancer, OnClickDanceChannel)

void MainDancingHall_ShowDancer::OnClickDanceChannel() { SceneLoader::SceneLoad(SceneType::VizErodEvazUzid); }
