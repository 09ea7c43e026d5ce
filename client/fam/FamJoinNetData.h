#pragma once

#include "client/fam/FamInfo.h"
#include "client/fam/FamUserInfo.h"

// The player's own fam.
struct FamJoinNetData {
    FamInfo Fam;
    std::vector<FamUserInfo> MemberList; // empty until the servers have told it
    std::vector<UserInfo> WaitUserList;  // who have asked to join

    bool IsJoinedFam() const { return Fam.IsJoined; }
    bool IsMaster() const { return Fam.MasterInfo && Fam.MasterInfo->IsMe(); } // of his fam
    const FamUserInfo* MyFamUserInfo() const; // none as long as the members aren't known
    const FamUserInfo* GetMemberInfo(int64_t userSeq) const;
    const UserInfo* GetWaitUserInfo(int64_t userSeq) const;

    // The player's identity and the coins in the fam's storage follow. Without a number he has no fam.
    void SetFamInfo(const Messages::FamInfo& famInfo);
    void SetFamMemberList(const std::vector<Messages::FamUserInfo>& users);
    void SetWaitUserList(const std::vector<Messages::UserSimple>& users);
    void RemoveWaitUserInfo(int64_t userSeq);
    void AddFamMemberList(const Messages::FamUserInfo& user); // or what has changed of him
    void RemoveFamMemberList(int64_t userSeq);
    void SetFamName(const std::string& famName);
    void SetFamJoinType(SharedDefine_Fam::FamJoinType joinType);
    void SetFamPosition(int64_t userSeq, SharedDefine_Fam::FamPosition position); // nothing for a stranger
    void Clear();
};
