/*
 * Keeps the posts of the board in the order they were read and changes single ones by their
 * DocSeq. SetFamNetData appends a page to what is held, so a reader who starts over, or with
 * another filter, has to call Clear first. Editing or deleting a post that isn't held does
 * nothing.
 */
#include "client/fam/FamBoardNetData.h"

#include <algorithm>

using Messages::FamDocData;
using enum SharedDefine_Fam::FamBoardAlarmType;

void FamBoardNetData::Clear() {
    FamDocumentList.clear();
    HasNext = false;
}

// Who writes while others read moves what they have read on to the next page.
void FamBoardNetData::SetFamNetData(const std::vector<FamDocData>& documents, bool hasNext) {
    // Only posts held before this page are compared: with 7 and 8 held, a page of 8 and 9 adds
    // just 9.
    const size_t held = FamDocumentList.size();
    for (const FamDocData& document : documents)
        if (std::ranges::find(FamDocumentList.begin(), FamDocumentList.begin() + held, document.DocSeq,
                              &FamDocData::DocSeq) == FamDocumentList.begin() + held)
            FamDocumentList.push_back(document);
    HasNext = hasNext;
}

void FamBoardNetData::UpdateFamDocument(int64_t docSeq, const std::string& content) {
    auto found = std::ranges::find(FamDocumentList, docSeq, &FamDocData::DocSeq);
    if (found != FamDocumentList.end()) found->Content = content;
}

void FamBoardNetData::DeleteFamDocument(int64_t docSeq) {
    auto found = std::ranges::find(FamDocumentList, docSeq, &FamDocData::DocSeq);
    if (found != FamDocumentList.end()) FamDocumentList.erase(found);
}

void FamBoardNetData::UpdateFamDocumentAlarm(int64_t docSeq, SharedDefine_Fam::FamBoardAlarmType type) {
    if (type < None || type > ReleaseAlarmDocument) return;
    const bool isPinned = type == SetAlarmDocument || type == ChangeAlarmDocument;
    // One pass pins docSeq and unpins the rest; a release unpins all of them, whatever docSeq is.
    for (FamDocData& document : FamDocumentList) document.IsAlarm = isPinned && document.DocSeq == docSeq;
}

bool FamBoardNetData::CheckFamDocumentAlarm() const {
    return std::ranges::any_of(FamDocumentList, &FamDocData::IsAlarm);
}
