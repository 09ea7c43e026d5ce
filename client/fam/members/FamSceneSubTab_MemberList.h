#pragma once

#include "client/fam/members/FamSceneMemberScrollController.h"
#include "client/fam/scene/FamSceneSubTab.h"
#include "protocol/PacketHeader.h"

class Button;
class TextLabel;

// The members of the player's fam. Who may manage them does that in a mode of its own.
class FamSceneSubTab_MemberList : public FamSceneSubTab {
    COMPONENT(FamSceneSubTab_MemberList, FamSceneSubTab)
    PACKET_CALLBACK(FAM_MINOR::FamUserInfo, FAM_MINOR::FamJoinAccept, FAM_MINOR::FamJoinReject, FAM_MINOR::KickUser,
                    FAM_MINOR::ChangeFamPosition)
public:
    enum class ViewModeType { None, Normal, Management };

    // A column by which the list can be sorted.
    struct SortInfo {
        RECORD(SortInfo)
        FamMemberSortType _sortType{};
        Ref<SceneObject> _ascIconObject, _desIconObject;
    };

    void Open() override;
    void UpdateUI() override;
    void PacketResultCallback(PacketHeader, int) override { UpdateUI(); }
    bool IsManagement() const { return _curViewMode == ViewModeType::Management; }

private:
    void SetViewMode(ViewModeType viewMode);
    void UpdateManagedBtnGroup();
    void SetSortList(FamMemberSortType sortType); // once more: the other way round
    void OnClickSort(FamMemberSortType sortType);
    void OnClickMemberManagement() { SetViewMode(ViewModeType::Management); }
    void OnClickMemberManagementComplete() { SetViewMode(ViewModeType::Normal); }
    void OnClickWaitUserList();
    void OnClickLeaveFam();

    std::vector<SortInfo> _sortTabs;
    Ref<FamSceneMemberScrollController> _scrollController;
    Ref<TextLabel> _memberCountText;
    Ref<Button> _memberManagementBtn, _waitUserListBtn, _memberManagementCompleteBtn;
    Ref<SceneObject> _waitUserNoticeIconObject;

    ViewModeType _curViewMode = ViewModeType::None;
    FamMemberSortType _sortTabType{};
    bool _sortAscending = false;
};
