#pragma once

#include "protocol/Models.h"

#include <map>

// What is new in the fam.
struct FamNoticeNetData {
    using FamNoticeType = SharedDefine_Fam::FamNoticeType;

    bool GetNoticeGroupData(FamNoticeType noticeType) const;
    void UpdateNotice(const Messages::FamNotice& notice); // what it lists is new
    void UpdateNotice(FamNoticeType noticeType, bool noticeValue);
    void Clear();

    // Somebody waits whom the player may let in.
    bool CheckNotice_JoinWaitUserList(bool checkUserCount) const;
    bool CheckNotice_UpdateFamBoard() const { return GetNoticeGroupData(FamNoticeType::NewFamDocument); }
    bool CheckNotice_MainScene() const; // anything that the lobby shall tell

private:
    std::map<FamNoticeType, bool> _noticeGroup;
};
