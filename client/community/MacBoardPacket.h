#pragma once

#include "client/net/BasePacket.h"
#include "protocol/Board.h"

// The bulletin board.
class MacBoardPacket : public BasePacket {
public:
    MacBoardPacket();
    PendingRequest RequestReportBbsDocument(UserReportGroupType reportGroupType, UserReportType reportType,
                                            BbsType docType, int64_t docSeq, int64_t authorSeq, std::string reason);

private:
    void RecvReportBbsDocument(Messages::ReportDocumentResult result, const Messages::ReportDocumentRes& data);
};
