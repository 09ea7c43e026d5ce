/*
 * Keeps what the server says about the machines, namely which are open and which the player has
 * completed, and answers questions by combining it with the table data and the inventory. SetData
 * replaces both lists, while the two Update methods change single entries and count a change of
 * the notices. The badge and notice checks go through the table of machines and build on the open
 * and complete checks.
 */
#include "client/mall/gacha/CostumeGachaNetData.h"

#include "client/data/CSVDataManager.h"
#include "client/items/InventoryUtility.h"
#include "client/net/NetDataManager.h"
#include "client/net/NetworkUtility.h"
#include "client/player/PlayerChanges.h"
#include "client/player/PlayerInfo.h"

using CostumeGachaUtility::MasterRow;

// The end belongs to the period: at exactly ToDt the machine is still open.
bool CostumeGachaNetData::MasterInfo::CheckOpenTime() const { return NetDataManager::ServerTime() <= ToDt; }

void CostumeGachaNetData::MasterInfo::SetData(const Messages::CostumeGacha& netData) {
    *this = {netData.CostumeGachaIdx, netData.IsReOpen, netData.IsCarnival, NetworkUtility::ToDateTime(netData.ToDt)};
}

// The last draw stays known.
void CostumeGachaNetData::Clear() {
    _completeList.clear();
    _openCostumeGachaInfo.clear();
}

void CostumeGachaNetData::SetData(const Messages::UserCostumeGachaInfo& userCostumeGacha) {
    // Without this, machines that the new message no longer names would stay in the lists.
    Clear();
    for (const Messages::CostumeGacha& open : userCostumeGacha.CostumeGachaInfos) UpdateOpenCostumeGacha(open);
    for (int64_t complete : userCostumeGacha.CostumeGachaCompletes) UpdateCompleteGacha(complete);
}

void CostumeGachaNetData::UpdateOpenCostumeGacha(const Messages::CostumeGacha& netCostumeGacha) {
    // One entry per index: a known machine is overwritten in place, a new one appended. The
    // lookups stop at the first match, so a second entry would never be seen.
    auto known =
        std::ranges::find(_openCostumeGachaInfo, netCostumeGacha.CostumeGachaIdx, &MasterInfo::CostumeGachaIdx);
    (known == _openCostumeGachaInfo.end() ? _openCostumeGachaInfo.emplace_back() : *known).SetData(netCostumeGacha);
    PlayerChanges::Count(&PlayerChanges::Notices);
}

void CostumeGachaNetData::UpdateCompleteGacha(int64_t completeGachaMasterIndex) {
    // A repeated index is neither stored twice nor counted as news.
    if (IsCostumeGachaComplete(completeGachaMasterIndex)) return;
    _completeList.push_back(completeGachaMasterIndex);
    PlayerChanges::Count(&PlayerChanges::Notices);
}

// ---- Open

const CostumeGachaNetData::MasterInfo* CostumeGachaNetData::GetOpenCostumeGachaInfo(int64_t costumeGachaIdx) const {
    auto found = std::ranges::find(_openCostumeGachaInfo, costumeGachaIdx, &MasterInfo::CostumeGachaIdx);
    // Points into the stored list, so use it at once and don't keep it across SetData, Clear or an
    // update.
    return found == _openCostumeGachaInfo.end() ? nullptr : &*found;
}

bool CostumeGachaNetData::IsOpenCostumeGacha(const MasterRow& machine) const {
    if (!machine) return false;
    const MasterInfo* open = GetOpenCostumeGachaInfo(machine->MasterIndex);
    // Either period is enough. A server entry can reopen a machine whose table period is over, but
    // an entry that has run out doesn't close one whose table period still runs.
    return (open && open->CheckOpenTime()) || machine->CheckOpenTime();
}
bool CostumeGachaNetData::IsOpenCostumeGacha(int64_t masterIndex) const {
    return IsOpenCostumeGacha(CostumeGachaUtility::GetCostumeGachaMasterTableData(masterIndex));
}

DateTime CostumeGachaNetData::GetCostumeGachaEndTime(const CostumeGachaMasterCSVData& machine) const {
    const MasterInfo* open = GetOpenCostumeGachaInfo(machine.MasterIndex);
    // An entry's date takes precedence over the table's even when it is the earlier one or already
    // past.
    return open ? open->ToDt : machine.ToDt;
}

bool CostumeGachaNetData::IsCarnival(int64_t masterIndex) const {
    const MasterInfo* open = GetOpenCostumeGachaInfo(masterIndex);
    return open && open->IsCarnival;
}
bool CostumeGachaNetData::IsReOpen(int64_t masterIndex) const {
    const MasterInfo* open = GetOpenCostumeGachaInfo(masterIndex);
    return open && open->IsReOpen;
}

// ---- Complete

bool CostumeGachaNetData::IsCostumeGachaComplete(int64_t masterIndex) const {
    return std::ranges::count(_completeList, masterIndex) > 0;
}

bool CostumeGachaNetData::CanCostumeGachaComplete(const MasterRow& machine) const {
    // Null counts as not completable, which also covers an index that the table lookup doesn't
    // find. Whether the machine is open plays no part, so a reward can be claimed after closing.
    if (!machine || IsCostumeGachaComplete(machine->MasterIndex)) return false;
    const auto costumes =
        CostumeGachaUtility::GetCostumeGachaProbRewardList(machine->MasterIndex, NetDataManager::PlayerData().Gender);
    // The empty check is needed because all_of is true for an empty list: a machine with no
    // costumes for the player's gender would otherwise count as collected.
    return !costumes.empty() && std::ranges::all_of(costumes, [](const CostumeGachaUtility::RewardRow& row) {
        return InventoryUtility::MyInventory().HasForGood(ObtainType::Costume, row->ObtainId);
    });
}
bool CostumeGachaNetData::CanCostumeGachaComplete(int64_t masterIndex) const {
    return CanCostumeGachaComplete(CostumeGachaUtility::GetCostumeGachaMasterTableData(masterIndex));
}

// ---- News

template <class F> static bool AnyMachine(F isWanted) {
    for (const MasterRow& machine : CSVDataManager::COSTUME_GACHA_MASTER)
        if (isWanted(machine)) return true;
    return false;
}

bool CostumeGachaNetData::CheckBadge_NewCostumeGacha() const {
    constexpr int NewDays = 7;
    return AnyMachine([&](const MasterRow& machine) {
        // New is measured from the table's start, so a machine reopened by the server isn't new
        // again. A start on the 1st at 10:00 gives a badge up to and including the 8th at 10:00.
        return IsOpenCostumeGacha(machine) && !IsCostumeGachaComplete(machine->MasterIndex) &&
               NetDataManager::ServerTime() <= machine->FrDt.AddDays(NewDays);
    });
}

bool CostumeGachaNetData::CheckNotice_CostumeGachaComplete(bool checkCostumeGachaBookView) const {
    return AnyMachine([&](const MasterRow& machine) {
        // With the flag set, only machines with CostumeGachaBookView count; without it all do,
        // closed ones included.
        return (machine->CostumeGachaBookView || !checkCostumeGachaBookView) && CanCostumeGachaComplete(machine);
    });
}
// The argument's type picks the overload: true asks the one above, while 1 asks for category 1
// here.
bool CostumeGachaNetData::CheckNotice_CostumeGachaComplete(int costumeGachaCategoryId) const {
    return AnyMachine([&](const MasterRow& machine) {
        // The cheap table checks come first, so that the costumes are looked up in the inventory
        // only for machines of this category.
        return machine->CostumeGachaBookView && machine->CostumeGachaBookCategory == costumeGachaCategoryId &&
               CanCostumeGachaComplete(machine);
    });
}
