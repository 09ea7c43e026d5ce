#pragma once

#include "client/mall/gacha/CostumeGachaUtility.h"
#include "protocol/Player.h"

// Which machines stand open for the player, and which he has completed.
struct CostumeGachaNetData {
    struct MasterInfo {
        int64_t CostumeGachaIdx = 0;
        bool IsReOpen = false, IsCarnival = false;
        DateTime ToDt; // the end of this opening

        bool CheckOpenTime() const;
        void SetData(const Messages::CostumeGacha& netData);
    };
    struct CostumeGachaInfo {
        int64_t CostumeGachaMasterIndex = 0;
        CostumeGachaUtility::CostumeGachaBuyType buyType{};
    };

    void Clear();
    void SetData(const Messages::UserCostumeGachaInfo& userCostumeGacha);
    void UpdateOpenCostumeGacha(const Messages::CostumeGacha& netCostumeGacha);
    void UpdateCompleteGacha(int64_t completeGachaMasterIndex);

    // The last draw that was asked for, which can be repeated.
    void SetCostumeGachaMasterTableIndex(int64_t masterIndex, CostumeGachaUtility::CostumeGachaBuyType buyType) {
        _lastDraw = {masterIndex, buyType};
    }
    const std::optional<CostumeGachaInfo>& costumeGachaInfo() const { return _lastDraw; }

    const MasterInfo* GetOpenCostumeGachaInfo(int64_t costumeGachaIdx) const; // none when only the table knows of it

    // Until the end that the server has named; else during the machine's own time.
    bool IsOpenCostumeGacha(const CostumeGachaUtility::MasterRow& machine) const;
    bool IsOpenCostumeGacha(int64_t masterIndex) const;
    DateTime GetCostumeGachaEndTime(const CostumeGachaMasterCSVData& machine) const;
    bool IsCarnival(int64_t masterIndex) const;
    bool IsReOpen(int64_t masterIndex) const;

    bool IsCostumeGachaComplete(int64_t masterIndex) const; // its last reward was claimed
    // He has all of its costumes for good: its last reward waits for him.
    bool CanCostumeGachaComplete(const CostumeGachaUtility::MasterRow& machine) const;
    bool CanCostumeGachaComplete(int64_t masterIndex) const;

    bool CheckBadge_NewCostumeGacha() const; // one has opened within a week
    bool CheckNotice_CostumeGachaComplete(bool checkCostumeGachaBookView) const;
    bool CheckNotice_CostumeGachaComplete(int costumeGachaCategoryId) const; // of the collection book
    int GetCostumeGachaPoint(int64_t masterIndex) const { return 0; }        // no machine counts points of its own

private:
    std::vector<int64_t> _completeList;
    std::vector<MasterInfo> _openCostumeGachaInfo;
    std::optional<CostumeGachaInfo> _lastDraw;
};
