#pragma once

#include "client/net/IPacketCallbackBase.h"
#include "client/social/chat/ChatMessageInfo.h"
#include "client/ui/lists/TableViewController.h"
#include "engine/task/Task.h"

class ChattingScrollItem;

// The messages of a room, the newest at the bottom. It follows new ones as long as the reader is near them, and gets
// older ones when he pulls it down beyond its top.
class ChattingScrollController : public TableViewController<std::shared_ptr<ChatMessageInfo>>,
                                 public IPacketCallbackBase {
    COMPONENT(ChattingScrollController, TableViewController<std::shared_ptr<ChatMessageInfo>>)
    PACKET_CALLBACK(PLAYER_MINOR::AddBlockUser, PLAYER_MINOR::RemoveBlockUser)
public:
    void Initialize(int64_t chatRoomSeq); // shows the room from its newest message on
    void UpdateChattingScroll(bool isInitContentPos);
    void PushChat(std::shared_ptr<ChatMessageInfo> chatMessageInfo);
    void OnClickLowest();

    void OnScrollPosChanged(Vector2 scrollPos) override;
    void PacketResultCallback(PacketHeader header, int result) override;

protected:
    void OnEnabled() override;
    void OnDisabled() override;
    float CellHeightAtIndex(int index) override { return _tableData[index]->CellHeight(); }
    void OnScroll_BeginDrag(PointerEventData& data) override;
    void OnScroll_Drag(PointerEventData& data) override;

private:
    Task<> PushChatProc();
    Task<> GetOlderMessages(int64_t oldestMessageSeq);
    void AskForOlderMessages();
    void Measure(const std::shared_ptr<ChatMessageInfo>& message);
    void ScrollToNewest();
    void FollowTurns();
    bool IsNearNewest(float viewHeight) const;
    bool CheckActiveLowestButton(); // whether the reader is near the newest message
    void CheckPrevChatHistory();

    Ref<SceneObject> _lowestButtonObject;
    Ref<ChattingScrollItem> _tempItem;      // measures
    float _scrollPrevAfterCheckRate = 0.5f; // how far the list must be pulled, as a part of its own height

    int64_t _currentChatRoomSeq = 0;
    int64_t _askedMessageSeq = 0; // older messages than this one have been asked for
    bool _isCheckPrev = true;     // this pull hasn't asked yet
    Vector2 _beginPos;            // of a drag
    float _viewHeight = 0;        // in the last frame
    TaskHandle _pushChatProc, _getOlderMessages;
    std::deque<std::shared_ptr<ChatMessageInfo>> _pushChatQueue;
};
