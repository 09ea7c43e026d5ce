#pragma once

#include "client/base/ObjectPool.h"
#include "client/stages/broadcast/show/chat/AIChatElement.h"
#include "client/stages/broadcast/show/chat/BroadcastChatUtility.h"
#include "engine/core/Vector.h"
#include "engine/task/Task.h"

class RectTransform;

// The chat beside a broadcast. Nobody is there: lines of a table come one by one, as if viewers wrote them, and never
// the same one twice in a row. The template Broadcast/ViewerChat shows it; its kinds know their tables.
class AIChat : public CommonBehaviour {
    COMPONENT(AIChat, CommonBehaviour)
public:
    void SetEnableUI(bool enable);
    void SetPlayChat(bool isPlay) { _isPlay = isPlay; } // what is there stays

protected:
    void Wake() override;

    // Again while it runs, it goes on with other lines.
    void BeginChat(std::string_view nickname, const std::vector<BroadcastChatUtility::ChatLine>& lines);
    void PushLine(std::string_view nickname, const BroadcastChatUtility::ChatLine& line);
    bool IsActivated() const { return _activated.IsRunning(); }
    virtual float IntervalTime() const { return _intervalFallback; } // seconds until the next line

private:
    struct ChatContent {
        std::string _nickname, _msg;
    };

    Task<> PostLines();
    void ShowChat(const ChatContent& content);
    bool IsVisible(const AIChatElement& element) const;
    Ref<AIChatElement> CreateElement();

    Ref<SceneObject> _uiGroup;
    float _intervalFallback = 1;
    Ref<RectTransform> _mask, _elementRoot;
    Ref<AIChatElement> _source;
    std::vector<Shared<Sprite>> _spriteBuffer; // the viewers

    ObjectPool<AIChatElement> _poolingHandler;
    std::vector<ObjectPoolWrapper<AIChatElement>> _elements; // those that are shown, the oldest first
    std::vector<ChatContent> _chatDataBuffer;
    int _prevChatIndex = 0;
    bool _isPlay = true;
    TaskHandle _activated;
};

// The chat of one table, whose lines belong to moments.
template <class Type> class AIChatOf : public AIChat {
    COMPONENT_TEMPLATE(AIChatOf, AIChat, _intervalProps)
public:
    void StartChat(std::string_view nickname, Type type); // None: only what is pushed
    // A line of that moment at once, between the others.
    void PushChatImmediately(std::string_view nickname, Type type, int dancerGrade);

protected:
    float IntervalTime() const override;

private:
    struct AIChatInterval {
        using Base = void;
        DESCRIBE_INSIDE(AIChatInterval, chatType, min, max)
    public:
        Type chatType{};
        float min = 1, max = 1;
    };
    std::vector<AIChatInterval> _intervalProps;
    Type _chatType{};
    BroadcastChatUtility::ChatLine _lastPushed;
};

class ShowDancerAIChat : public AIChatOf<ShowDancerChatType> {
    COMPONENT(ShowDancerAIChat, AIChatOf<ShowDancerChatType>)
};
class ShowPuzzleAIChat : public AIChatOf<ShowPuzzleChatType> {
    COMPONENT(ShowPuzzleAIChat, AIChatOf<ShowPuzzleChatType>)
};
