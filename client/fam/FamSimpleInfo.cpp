/*
 * Turns a fam message into the joined state and back, with a FamSeq below 1 standing for no fam.
 */
#include "client/fam/FamSimpleInfo.h"

void FamSimpleInfo::Clear() {
    IsJoined = false;
    FamSeq = 0;
    FamName.clear();
    FamMark = {};
}

void FamSimpleInfo::SetFamSimpleInfo(const Messages::FamSimple& fam) {
    // Nothing of the former fam may survive, its mark included, which isn't filled from this
    // message.
    Clear();
    if (fam.FamSeq < 1) return;
    IsJoined = true;
    FamSeq = fam.FamSeq;
    FamName = fam.FamName;
}

Messages::FamSimple FamSimpleInfo::FamSimpleNetData() const {
    Messages::FamSimple fam;
    fam.FamSeq = FamSeq;
    fam.FamName = FamName;
    return fam;
}
