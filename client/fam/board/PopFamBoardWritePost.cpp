/*
 * Lets the player write a post or change one, and sends it. Open decides which by the number of
 * the post, and OnInputFieldEnd_Message turns the typed text into _msg, the only text that Send
 * uses. The popup closes once the post is known to have arrived, and otherwise stays open with its
 * text.
 */
#include "client/fam/board/PopFamBoardWritePost.h"

#include "client/app/language/LanguageUtility.h"
#include "client/data/StringFilterUtility.h"
#include "client/fam/FamBoardNetData.h"
#include "client/fam/FamPacket.h"
#include "client/net/NetDataManager.h"
#include "client/net/PacketManager.h"
#include "engine/ui/InputField.h"
#include "engine/ui/TextLabel.h"
#include "protocol/Limits.h"

using LanguageUtility::GetDescription;
using Filter = StringFilterUtility::FilterType;

DESCRIBE(PopFamBoardWritePost, _sendBtn, _postInputField, _popDecText, OnInputFieldEnd_Message, OnWritePost)

Ref<PopFamBoardWritePost> PopFamBoardWritePost::_instance;

Ref<PopFamBoardWritePost> PopFamBoardWritePost::CreatePopup() {
    if (!_instance) _instance = CreateFrom<PopFamBoardWritePost>("Popup/Fam/PopFamBoardWirtePost");
    return _instance;
}

// Since _msg starts empty and the field is filled without notice, an old post can't be sent back
// until its text has been edited and finished.
void PopFamBoardWritePost::Open(int64_t docSeq, const std::string& content) {
    OpenPop();
    _docSeq = docSeq;
    _msg.clear();
    _postInputField->SetCharacterLimit(Limits::BoardPost);
    _postInputField->SetTextWithoutNotify(content);
    _sendBtn->SetInteractable(false);
    _popDecText->SetText(GetDescription(docSeq != 0 ? "fam_board_edit" : "fam_board_write_num"));
}

// An empty message fails before the filter runs, and so without an error message.
bool PopFamBoardWritePost::IsValidSend(bool useErrorMsg) const {
    return !_msg.empty() &&
           StringFilterUtility::IsValidString(Filter::BoardMessage, _msg,
                                              {.useErrorMsg = useErrorMsg, .limitLength = Limits::BoardPost});
}

void PopFamBoardWritePost::OnInputFieldEnd_Message(const std::string& msg) {
    _msg = msg;
    std::string changed;
    // A valid text is replaced by what the filter makes of it. A refused one is kept as typed, and
    // the check below then keeps the button off, without a second error message.
    if (StringFilterUtility::IsValidString(Filter::BoardMessage, msg, changed, {.useErrorMsg = true})) _msg = changed;
    _sendBtn->SetInteractable(IsValidSend(/*useErrorMsg=*/false));
}

void PopFamBoardWritePost::OnWritePost() {
    if (IsValidSend(/*useErrorMsg=*/true) && !_sending.IsRunning()) _sending = StartTask(Send());
}

static FamPacket& Service() { return PacketManager::GetPacketProc<FamPacket>(); }
static int PostsLeft() { return NetDataManager::FamBoardNetData().RemainCount; }

// Who may write less than before has written it.
static Task<bool> IsWritten(int postsLeft) {
    // Entering the board again refreshes the number: with 3 left before and 2 now, the post has
    // arrived. The old number is passed by value, since a coroutine may outlive what its caller
    // refers to.
    co_return (co_await Service().RequestEnterFamBoard()).IsSuccess() && PostsLeft() < postsLeft;
}

// After a refusal the text stays, to be mended or sent later.
Task<> PopFamBoardWritePost::Send() {
    // The number of posts left only tells of new posts, so a change has to rely on its own answer.
    const bool isChanged = _docSeq != 0;
    if (isChanged ? co_await Service().RequestUpdateFamDocument(_docSeq, _msg).Succeeds()
                  : co_await Service().RequestWriteFamDocument(_msg).Arrives(IsWritten(PostsLeft())))
        ClosePop();
}
