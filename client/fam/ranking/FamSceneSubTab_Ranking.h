#pragma once

#include "client/fam/scene/FamSceneSubTab.h"
#include "protocol/Fam.h"
#include "protocol/PacketHeader.h"

class FamSceneFamRankingScrollController;
class FamSceneFamRankingSlotUI;

// The best fams, and the place of the player's own. The servers aren't asked more often than every few seconds.
class FamSceneSubTab_Ranking : public FamSceneSubTab {
    COMPONENT(FamSceneSubTab_Ranking, FamSceneSubTab)
    PACKET_CALLBACK(FAM_MINOR::FamRankingBoard)
public:
    void UpdateUI() override;
    void PacketResultCallback(PacketHeader header, int result) override;

private:
    void UpdateUI_Loading();
    void UpdateUI_Ranking();
    void ShowMyFam(const Messages::FamRankingBoardSlotInfo* place); // none: it isn't on the board

    Ref<SceneObject> _scrollGroupObject;
    Ref<FamSceneFamRankingScrollController> _scrollController;
    Ref<FamSceneFamRankingSlotUI> _myFamRankingSlotUI;
};
