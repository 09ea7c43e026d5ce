/*
 * Lets the player write a new post or change an existing one. Open fills the fields from the held
 * post, if there is one, and copies the text into _msg, which is what the filter checks and what
 * is sent. The button starts Send, which renews an outdated count, settles whether a ticket pays,
 * sends, and closes the popup only when the post has arrived. The posts left, free ones and
 * tickets together, help to tell whether a write went through.
 */
#include "client/community/board/PopMacBoardWritePost.h"

#include "client/app/language/LanguageUtility.h"
#include "client/community/MacBoardNetData.h"
#include "client/community/MacBoardPacket.h"
#include "client/community/board/MacBoardTagUtility.h"
#include "client/data/StringFilterUtility.h"
#include "client/fam/FamCrestUI.h"
#include "client/fam/FamJoinNetData.h"
#include "client/items/ObtainTableUtility.h"
#include "client/items/UserInventory.h"
#include "client/net/NetDataManager.h"
#include "client/net/PacketManager.h"
#include "client/player/PlayerInfo.h"
#include "client/ui/messages/SnackMessageUtility.h"
#include "engine/ui/Dropdown.h"
#include "engine/ui/Image.h"
#include "engine/ui/InputField.h"
#include "engine/ui/TextLabel.h"
#include "protocol/Limits.h"

using LanguageUtility::GetDescription;

DESCRIBE(PopMacBoardWritePost, _normalPostGroup, _famPostGroup, _normalButtonGroup, _useItemButtonGroup, _sendBtn,
         _itemImg, _ageDropdown, _loccateDropdown, _interestDropdown, _normalPostInputField, _famPostInputField,
         _popDescText, _famNameText, _famLevelText, _famCrest, OnInputFieldEnd_Message, OnWritePost)

Ref<PopMacBoardWritePost> PopMacBoardWritePost::_instance;

Ref<PopMacBoardWritePost> PopMacBoardWritePost::CreatePopup() {
    // The same popup is opened again for later posts, so Open has to set whatever depends on the
    // post.
    if (!_instance) _instance = CreateFrom<PopMacBoardWritePost>("Popup/MacBoard/PopMacBoardWritePost");
    return _instance;
}

void PopMacBoardWritePost::Open(Post post) {
    OpenPop();
    _post = post;
    const bool isFam = post.Board == BbsType::Fam;
    _famPostGroup->SetActive(isFam);
    _normalPostGroup->SetActive(!isFam);
    _popDescText->SetText(GetDescription(DescriptionKey()));
    for (const auto& field : {_normalPostInputField, _famPostInputField}) field->SetCharacterLimit(Limits::BoardPost);
    if (isFam)
        ShowFamGroup();
    else
        ShowNormalGroup();
    // The fields were filled without notice, so OnInputFieldEnd_Message hasn't run and _msg is
    // read back here. It has to come before ShowButtons, which judges _msg.
    _msg = (isFam ? _famPostInputField : _normalPostInputField)->Text(); // he may change the tags alone
    ShowButtons();
}

// The odd spellings belong to the keys and have to match the text table letter by letter.
const char* PopMacBoardWritePost::DescriptionKey() const {
    switch (_post.Board) {
    case BbsType::Fam: return _post.IsModify() ? "board_pop_post_change_msg_fam" : "board_pop_post_write_msg_fam";
    case BbsType::Couple:
        return _post.IsModify() ? "board_pop_post_change_msg_couple" : "board_pop_post_write_msg_couple";
    case BbsType::Secret:
        return _post.IsModify() ? "board_pop_post_change_msg_secrect" : "board_secrect_pop_post_write_msg";
    default: return _post.IsModify() ? "board_pop_post_change_msg_normal" : "board_pop_post_write_msg_noraml";
    }
}

void PopMacBoardWritePost::ShowFamGroup() {
    const FamInfo& fam = NetDataManager::FamJoinNetData().Fam;
    _famCrest->SetFam(fam.FamSeq);
    _famNameText->SetText(fam.FamName);
    _famLevelText->SetText(LanguageUtility::GetDescriptionFormat("fam_level_condition", fam.Level));
    const auto* document = NetDataManager::MacBoardNetData().GetModifyDoc(_post.Board, _post.ModifiedDocSeq);
    // Without a held post the field is emptied, or the text of an earlier opening would still
    // stand there.
    _famPostInputField->SetTextWithoutNotify(document ? document->Content.Msg : "");
}

void PopMacBoardWritePost::ShowNormalGroup() {
    const auto* document = NetDataManager::MacBoardNetData().GetModifyDoc(_post.Board, _post.ModifiedDocSeq);
    // For a new post a default content stands in, so the same lines fill the fields in both cases.
    const auto content = document ? document->Content : Messages::BbsDocContentData();
    auto show = [](Dropdown& dropdown, MacBoardTagType type, int tag) {
        // The texts go in before the value, which is a place among them.
        dropdown.SetTexts(MacBoardTagUtility::GetTagList(type));
        dropdown.SetValueWithoutNotify(tag);
    };
    show(*_ageDropdown, MacBoardTagType::Age, content.Value1);
    show(*_loccateDropdown, MacBoardTagType::Hobby, content.Value2);
    show(*_interestDropdown, MacBoardTagType::Interest, content.Value3);
    _normalPostInputField->SetTextWithoutNotify(content.Msg);
}

void PopMacBoardWritePost::ShowButtons() {
    _normalButtonGroup->SetActive(_post.TicketIndex == 0);
    _useItemButtonGroup->SetActive(_post.TicketIndex != 0);
    if (_post.TicketIndex != 0)
        _itemImg->SetSprite(
            ObtainTableUtility::GetSprite_ObtainItemThumb(ObtainType::Item_Global_Functional, _post.TicketIndex));
    // Checked without messages, as this also runs when the popup has just opened; OnWritePost
    // checks again and tells the reason.
    for (const auto& button : _sendBtn) button->SetInteractable(IsValidSend(/*useErrorMsg=*/false));
}

bool PopMacBoardWritePost::IsValidSend(bool useErrorMsg) const {
    return !_msg.empty() &&
           StringFilterUtility::IsValidString(StringFilterUtility::FilterType::BoardMessage, _msg,
                                              {.useErrorMsg = useErrorMsg, .limitLength = Limits::BoardPost});
}

void PopMacBoardWritePost::OnInputFieldEnd_Message(const std::string& msg) {
    // The text is kept as typed first, so that a refused one locks the button through ShowButtons.
    // One that passes is replaced by the filter's version.
    _msg = msg;
    std::string changed;
    if (StringFilterUtility::IsValidString(StringFilterUtility::FilterType::BoardMessage, msg, changed,
                                           {.useErrorMsg = true}))
        _msg = changed;
    ShowButtons();
}

void PopMacBoardWritePost::OnWritePost() {
    // A second press while a send is under way does nothing, or the post could go out twice.
    if (IsValidSend(/*useErrorMsg=*/true) && !_sending.IsRunning()) _sending = StartTask(Send());
}

static MacBoardPacket& Service() { return PacketManager::GetPacketProc<MacBoardPacket>(); }

PendingRequest PopMacBoardWritePost::SendPost() const {
    const Messages::BbsDocContentData content = {.Value1 = _ageDropdown->Value(),
                                                 .Value2 = _loccateDropdown->Value(),
                                                 .Value3 = _interestDropdown->Value(),
                                                 .Msg = _msg};
    // A change names the post by its number and sends no payment.
    if (_post.IsModify())
        return Service().RequestUpdateBbsDocument(_post.Board, _post.DocType, _post.ModifiedDocSeq, content);
    const ObtainType paidWith = _post.TicketIndex != 0 ? ObtainType::Item_Global_Functional : ObtainType::None;
    return Service().RequestWriteBbsDocument(_post.Board, _post.DocType, content, paidWith, _post.TicketIndex);
}

// With the ticket's help, too.
int64_t PopMacBoardWritePost::CountPostsLeft() const {
    // With 2 free posts and 3 tickets the sum is 5; after a free post it is 1 + 3 = 4, and 4 < 5
    // tells IsWritten that the post was written.
    const int64_t tickets = NetDataManager::PlayerData().ItemInventoryInfo().GetItemTotalQty(
        ObtainType::Item_Global_Functional, _post.TicketIndex);
    return NetDataManager::MacBoardNetData().RemainWriteDocCount + tickets;
}

// Who may write less than before has written it. The board below reads its posts anew, too.
Task<bool> PopMacBoardWritePost::IsWritten(int64_t postsLeft) {
    // The answer has to be in before the second count, as it renews the number. If the request
    // fails, nothing is proved and the result is false.
    co_return (co_await Service().RequestEnterBbs(_post.Board)).IsSuccess() && CountPostsLeft() < postsLeft;
}

// Boards other than those of the fam and the secret posts share the normal text.
static const char* TicketSnack(BbsType board) {
    if (board == BbsType::Fam) return "snack_msg_Item_Board_Write_Fam_use";
    return board == BbsType::Secret ? "snack_msg_Item_Board_Write_Secret_use" : "snack_msg_Item_Board_Write_Normal_use";
}

// After a refusal the text stays, to be mended or sent later.
Task<> PopMacBoardWritePost::Send() {
    const MacBoardNetData& store = NetDataManager::MacBoardNetData();
    // A number from another day can't decide who pays, so it is fetched anew first; if that fails,
    // the popup stays open with its text.
    if (!store.IsCountedToday() && !co_await Service().RequestEnterBbs(_post.Board).Succeeds()) co_return;
    // The store is held by reference, so this sees the number that the answer has just brought.
    if (store.RemainWriteDocCount > 0) _post.TicketIndex = 0; // since midnight there are free posts again
    // The posts left are counted here, before the answer can lower them, as IsWritten needs the
    // old number.
    if (!co_await SendPost().Arrives(IsWritten(CountPostsLeft()))) co_return;
    // A new post that was free closes the popup without a message.
    if (_post.IsModify())
        SnackMessageUtility::SetSnackMessage(GetDescription("msg_snack_board_post_change_success"));
    else if (_post.TicketIndex != 0)
        SnackMessageUtility::SetSnackMessage(GetDescription(TicketSnack(_post.Board)));
    ClosePop();
}
