/*
 * Imitates a live chat. StartChat picks the lines for a moment and the player's grade, BeginChat
 * turns them into text, and one endless task, PostLines, shows a random one after each interval.
 * Pushed lines skip the buffer and go straight to ShowChat, so both kinds share the same pooled
 * elements. Wake has to run before any line is shown, because it sets up the pool.
 */
#include "client/stages/broadcast/show/chat/AIChat.h"

#include "client/net/NetDataManager.h"
#include "client/player/PlayerInfo.h"
#include "engine/core/Random.h"
#include "engine/scene/RectTransform.h"
#include "engine/ui/Layouts.h"

DESCRIBE(AIChat, _uiGroup, _intervalFallback, _mask, _elementRoot, _source, _spriteBuffer)
DESCRIBE(ShowDancerAIChat)
DESCRIBE(ShowPuzzleAIChat)

void AIChat::Wake() {
    Base::Wake();
    _poolingHandler.InitializeCreateCount = 0;
    _poolingHandler.ExpandCreateCount = 1;
    // Released elements stay active but lose their size and their place in the layout. The
    // reference can be empty when an element is given back, hence the check.
    _poolingHandler.OnRelease = [](Ref<AIChatElement> element) {
        if (element) element->SetIgnore(true);
    };
    _poolingHandler.SetOnCreate({this, &AIChat::CreateElement});
    // The source is only a pattern for copies and must not take up a line of its own.
    _source->SetIgnore(true);
    _uiGroup->SetActive(false);
}

Ref<AIChatElement> AIChat::CreateElement() {
    Ref<AIChatElement> element = Instantiate(_source, &_elementRoot->GetObject());
    element->GetObject().SetName("element");
    return element;
}

void AIChat::SetEnableUI(bool enable) { _uiGroup->SetActive(enable); }

void AIChat::BeginChat(std::string_view nickname, const std::vector<BroadcastChatUtility::ChatLine>& lines) {
    SetEnableUI(true);
    _chatDataBuffer.clear();
    for (const auto& line : lines)
        _chatDataBuffer.push_back({line->GetNickNameDescription(nickname), line->GetMessageDescription(nickname)});
    // A running task is kept: it reads the buffer anew each round, so the new lines are used from
    // its next post on. A second task would double the pace.
    if (!_activated.IsRunning()) _activated = StartTask(PostLines());
}

void AIChat::PushLine(std::string_view nickname, const BroadcastChatUtility::ChatLine& line) {
    ShowChat({line->GetNickNameDescription(nickname), line->GetMessageDescription(nickname)});
}

Task<> AIChat::PostLines() {
    while (true) {
        // Waits for both conditions, so a paused chat or one without lines idles here, while
        // pushed lines still appear.
        co_await Wait::Until([this] { return _isPlay && !_chatDataBuffer.empty(); });
        const int count = static_cast<int>(_chatDataBuffer.size());
        // Draws again until the index differs from the last: of 3 lines after index 1, only 0 or 2
        // pass. A single line is exempt, as the loop would never end.
        int index = Random::Range(0, count);
        while (count > 1 && index == _prevChatIndex) index = Random::Range(0, count);
        _prevChatIndex = index;
        ShowChat(_chatDataBuffer[index]);
        // Asked anew each round, so a change of chat type alters the pace from the next wait on.
        co_await Wait::Seconds(IntervalTime());
    }
}

// The newest line is the lowest and pushes the others up; who is out of sight makes room.
void AIChat::ShowChat(const ChatContent& content) {
    auto wrapper = _poolingHandler.Take();
    Ref<AIChatElement> element = wrapper.Value();
    element->Set(_spriteBuffer.empty() ? nullptr : Random::Pick(_spriteBuffer), content._nickname, content._msg);
    element->SetIgnore(false);
    element->GetObject().SetAsLastSibling();
    // The positions must include the new line before the others are tested, or those it has just
    // pushed out would still count as visible.
    Layouts::Refresh(*_elementRoot);
    // The new element isn't in the list yet, so this sweep can't release it.
    std::erase_if(_elements, [this](const auto& old) {
        if (old.Value() && IsVisible(*old.Value())) return false;
        old.Release();
        return true;
    });
    _elements.push_back(wrapper);
}

bool AIChat::IsVisible(const AIChatElement& element) const {
    const auto window = _mask->WorldCorners();
    const auto line = element.GetObject().GetComponent<RectTransform>()->WorldCorners();
    // Corner 0 gives the lower edge and corner 1 the upper. With a window from 0 to 100, a line
    // from 95 to 120 still counts, while one from 100 to 120 is out.
    return line[1].y > window[0].y && line[0].y < window[1].y;
}

template <class Type> void AIChatOf<Type>::StartChat(std::string_view nickname, Type type) {
    _chatType = type;
    const int grade = NetDataManager::PlayerData().DancerGrade;
    // With None the buffer is empty: the task runs but posts nothing by itself.
    BeginChat(nickname, type == Type::None ? std::vector<BroadcastChatUtility::ChatLine>()
                                           : BroadcastChatUtility::GetChatData_Grade(type, grade));
}

template <class Type> void AIChatOf<Type>::PushChatImmediately(std::string_view nickname, Type type, int dancerGrade) {
    std::vector<BroadcastChatUtility::ChatLine> lines = BroadcastChatUtility::GetChatData_Grade(type, dancerGrade);
    // Leaves out the line pushed last so that it isn't repeated. If it is the only one it stays,
    // or the moment would pass in silence.
    if (lines.size() > 1) std::erase(lines, _lastPushed);
    if (lines.empty()) return;
    _lastPushed = Random::Pick(lines);
    // Shows the chat and starts its task if nobody has yet; a running chat keeps its lines and
    // type.
    if (!IsActivated()) StartChat(nickname, Type::None);
    PushLine(nickname, _lastPushed);
}

template <class Type> float AIChatOf<Type>::IntervalTime() const {
    auto interval = std::ranges::find(_intervalProps, _chatType, &AIChatInterval::chatType);
    // An entry with min 2 and max 4 gives a wait drawn from that range; a type without an entry
    // gets the common fallback.
    return interval == _intervalProps.end() ? AIChat::IntervalTime() : Random::Range(interval->min, interval->max);
}

// The template's bodies are in this source file, so each chat type needs its instantiation here to
// link.
template class AIChatOf<ShowDancerChatType>;
template class AIChatOf<ShowPuzzleChatType>;
