#pragma once

#include "client/fam/scene/FamSceneSubTab.h"
#include "client/player/FollowsPlayer.h"
#include "client/ui/lists/NextPageCheck.h"
#include "protocol/Enums.h"

class Dropdown;
class FamSceneBoardScrollController;
class SearchField;

// The posts of the fam's members for each other.
class FamSceneSubTab_FamBoard : public FollowsPlayer<FamSceneSubTab> {
    COMPONENT(FamSceneSubTab_FamBoard, FollowsPlayer<FamSceneSubTab>)
    PACKET_CALLBACK(FAM_MINOR::GetFamDocumentRange, FAM_MINOR::WriteFamDocument, FAM_MINOR::UpdateFamDocument,
                    FAM_MINOR::DeleteFamDocument, FAM_MINOR::SearchFamDocument, FAM_MINOR::SetDocumentAlarm)
public:
    void Open() override;
    void UpdateUI() override;
    void PacketResultCallback(PacketHeader header, int result) override;
    void PacketErrorCallback(PacketHeader header, const std::string& errorMsg) override;

protected:
    void LateUpdate() override;
    void OnPlayerChanged(const PlayerChanges& news) override;

private:
    void RequestFirstPage();
    void RequestPage();
    void OnDropdownChangedSort(int sortIndex);
    void OnSearch() { RequestFirstPage(); }
    void OnWritePost();
    Task<> WritePost();

    Ref<Dropdown> _sortDropDown;
    Ref<SearchField> _search;
    Ref<SceneObject> _emptyObject;
    Ref<FamSceneBoardScrollController> _famSceneBoardScrollController;

    static constexpr int _documentCount = 8; // of a page
    SharedDefine_Fam::FamBoardFilter _curSortType{};
    int _pageCount = 0;       // the next page
    bool _isAnswered = false; // since the first page was asked for
    DateTime _enteredOn;      // the day of which the store has the number of posts left
    NextPageCheck _nextPage;
    TaskHandle _writing;
};
