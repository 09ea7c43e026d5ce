#pragma once

#include "protocol/Fam.h"

// The posts of the fam's board that have been read so far.
struct FamBoardNetData {
    std::vector<Messages::FamDocData> FamDocumentList;
    bool HasNext = false; // there are more
    int RemainCount = 0;  // that the player may still write today

    void Clear();                                                                         // but for the last one
    void SetFamNetData(const std::vector<Messages::FamDocData>& documents, bool hasNext); // another page
    void UpdateFamDocument(int64_t docSeq, const std::string& content);
    void DeleteFamDocument(int64_t docSeq);
    void UpdateFamDocumentAlarm(int64_t docSeq, SharedDefine_Fam::FamBoardAlarmType type); // at most one is pinned
    bool CheckFamDocumentAlarm() const;                                                    // one is
};
