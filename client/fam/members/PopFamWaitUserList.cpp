/*
 * Shows the applicants from the store, fetching them first if the notice check asks for it. Both
 * ways, and each later answer to an accept or reject, end in UpdateUI.
 */
#include "client/fam/members/PopFamWaitUserList.h"

#include "client/fam/FamJoinNetData.h"
#include "client/fam/FamNoticeNetData.h"
#include "client/fam/FamPacket.h"
#include "client/fam/members/FamWaitUserScrollController.h"
#include "client/net/NetDataManager.h"
#include "client/net/PacketManager.h"

DESCRIBE(PopFamWaitUserList, _uiGroup, _scrollController, _emptyObject)

void PopFamWaitUserList::Open() {
    OpenPop();
    if (!NetDataManager::FamNoticeNetData().CheckNotice_JoinWaitUserList(/*checkUserCount=*/false)) return UpdateUI();
    // Hidden while loading, so no outdated list is seen; UpdateUI shows it again.
    _uiGroup->SetActive(false);
    StartTask(Load());
}
Task<> PopFamWaitUserList::Load() {
    // Closing on failure keeps the player from facing a popup whose content is still hidden.
    if (!co_await PacketManager::GetPacketProc<FamPacket>().RequestFamJoinWaitUser().Succeeds()) co_return ClosePop();
    UpdateUI();
}

// Also after a refusal: it may have taken somebody off the list.
void PopFamWaitUserList::UpdateUI() {
    std::vector<int64_t> users;
    for (const UserInfo& user : NetDataManager::FamJoinNetData().WaitUserList) users.push_back(user.UserSeq);
    _uiGroup->SetActive(true);
    _emptyObject->SetActive(users.empty());
    _scrollController->GetObject().SetActive(!users.empty());
    // Comes last, since the vector is moved away and the lines above still ask whether it is
    // empty.
    _scrollController->LoadData(std::move(users));
}
