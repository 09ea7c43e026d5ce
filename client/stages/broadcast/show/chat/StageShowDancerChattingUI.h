#pragma once

#include "client/base/ObjectPool.h"
#include "client/data/tables/BroadcastTables.h"
#include "client/stages/broadcast/show/chat/StageShowDancerChatUIElement.h"
#include "engine/task/Task.h"

class StageReactionTimeUI;

// The burst of chat over the stage while the audience has its moment: short words about the three dancers, here and
// there, each for a while.
class StageShowDancerChattingUI : public CommonBehaviour {
    COMPONENT(StageShowDancerChattingUI, CommonBehaviour)
public:
    enum class UserType { Me, Friend1, Friend2 };
    struct ReferenceUserInfo {
        std::string nickname;
        int gradeIndex = 0;
        UserType userType{};
    };

    void SetActiveUI(bool isOn);
    // Nothing happens without all three. In each interval, in seconds, all words come once.
    void StartChat(const std::vector<ReferenceUserInfo>& threeUsersInfo, float refreshInterval);
    void StopChat(bool destroyElements); // otherwise what is there stays for its time

protected:
    void Wake() override;

private:
    using Elements = ObjectPool<StageShowDancerChatUIElement>;
    struct SpawnDataInfo {
        Shared<Sprite> sprite;
        std::string msg;
    };

    bool ValidateData(const std::vector<ReferenceUserInfo>& userInfo) const;
    std::vector<SpawnDataInfo> BuildSpawnData(const std::vector<ReferenceUserInfo>& userInfo) const;
    std::string GetShowDancerChatMessage(const ReferenceUserInfo& user) const;
    Ref<StageShowDancerChatUIElement> CreateElement();
    void SpawnElement(const SpawnDataInfo& data);
    void Remove(const Elements::Wrapper& element);
    Task<> Burst(std::vector<SpawnDataInfo> words, float interval);

    Ref<SceneObject> _uiGroup, _elementParent;
    Ref<StageShowDancerChatUIElement> _elementSource;
    Ref<StageReactionTimeUI> _reactionUI; // knows the viewers' faces
    std::vector<Ref<RectTransform>> _randomSpawnZones;
    int _spawnCntPerCycle = 5;
    float _chatActiveDuration = 2; // seconds
    ShowDancerChatType _chatType = ShowDancerChatType::ReactionTime;

    Elements _elementPool;
    std::vector<Elements::Wrapper> _curElements;
    TaskHandle _burst;
};
