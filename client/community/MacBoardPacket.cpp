#include "client/community/MacBoardPacket.h"

#include "client/app/language/LanguageUtility.h"
#include "client/net/NetworkUtility.h"
#include "client/ui/messages/MessageBoxUtility.h"

using namespace Messages;

MacBoardPacket::MacBoardPacket() : BasePacket(MAJOR::Board) { Receive(&MacBoardPacket::RecvReportBbsDocument); }

PendingRequest MacBoardPacket::RequestReportBbsDocument(UserReportGroupType reportGroupType, UserReportType reportType,
                                                        BbsType docType, int64_t docSeq, int64_t authorSeq,
                                                        std::string reason) {
    return RequestPacket(ReportDocumentReq{.ReportGroupType = static_cast<uint8_t>(reportGroupType),
                                           .ReportType = static_cast<uint8_t>(reportType),
                                           .DocType = static_cast<uint8_t>(docType),
                                           .DocSeq = docSeq,
                                           .AuthorSeq = authorSeq,
                                           .Reason = std::move(reason)});
}

static std::string TextOf(ReportDocumentResult result) {
    using enum ReportDocumentResult;
    switch (result) {
    case UserNotFound: return LanguageUtility::GetDescription("error_user_not_found");
    case ReasonTooLong: return LanguageUtility::GetDescription("error_report_length_max");
    case TooManyToday: return LanguageUtility::GetDescriptionFormat("error_report_day_max", 1);
    case AlreadyReported: return LanguageUtility::GetDescription("msg_snack_board_prohibited_fail1");
    case NoSuchPost: return LanguageUtility::GetDescription("board_notice_error1");
    default: return "";
    }
}

void MacBoardPacket::RecvReportBbsDocument(ReportDocumentResult result, const ReportDocumentRes&) {
    if (result == ReportDocumentResult::Success) return; // who reports goes on with it
    if (std::string failure = TextOf(result); !failure.empty()) return MessageBoxUtility::MessageBoxConfirm(failure);
    NetworkUtility::RecvPacketResultError(BOARD_MINOR::ReportBbsDocument, result);
}
