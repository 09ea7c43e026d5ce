/*
 * Hands the result of a bar to what shows it: first the score of each team that did not miss, then
 * the missions and the fever of the player.
 */
#include "client/stages/story/games/CampaignContent.h"

#include "client/stages/story/games/CampaignMadi.h"
#include "client/stages/story/games/CampaignMissionUI.h"

DESCRIBE(CampaignContent, _missionUI)

void CampaignContent::SetController() {
    PveContent::SetController();
    _missionUI->SetUI(GetMissions());
}

void CampaignContent::SetStartEnableUI() {
    PveContent::SetStartEnableUI();
    _missionUI->EnableUI(true);
}

void CampaignContent::RecvMadi(const CampaignMadi& madi) {
    if (!madi.Player.IsMiss()) UpdateScore(TeamColor::RED, madi.Player);
    if (!madi.Npc.IsMiss()) UpdateScore(TeamColor::BLUE, madi.Npc);
    // After a bar that the player sat out, his missions and fever stay as the last one left them.
    if (madi.IsNpcOnly) return;
    _missionUI->ShowState(madi.MissionState);
    RecvFever(madi.Player.FeverState);
}
