/*
 * Scatters short messages over the stage in repeated bursts. StartChat checks the three users,
 * builds one set of words and hands it to Burst, which shuffles and spawns that set in every
 * cycle. Each element comes from a pool, is listed in _curElements while shown, and goes back
 * after its time or when StopChat clears the list. That list decides who may release an element,
 * so nothing is released twice.
 */
#include "client/stages/broadcast/show/chat/StageShowDancerChattingUI.h"

#include "client/base/ListExtension.h"
#include "client/stages/broadcast/show/chat/BroadcastChatUtility.h"
#include "client/stages/broadcast/show/game/ReactionUISprite.h"
#include "client/stages/broadcast/show/game/SpawnZones.h"
#include "client/stages/broadcast/show/game/StageReactionTimeUI.h"
#include "engine/render/Sprite.h"
#include "engine/tween/Tween.h"

DESCRIBE(StageShowDancerChattingUI, _uiGroup, _elementParent, _elementSource, _reactionUI, _randomSpawnZones,
         _spawnCntPerCycle, _chatActiveDuration, _chatType)

void StageShowDancerChattingUI::Wake() {
    Base::Wake();
    SetActiveUI(false);
    _elementSource->GetObject().SetActive(false);
    // The pool grows by a whole cycle at a time, as that many are needed in quick succession.
    _elementPool.InitializeCreateCount = _elementPool.ExpandCreateCount = _spawnCntPerCycle;
    _elementPool.OnTake = {[](const Ref<StageShowDancerChatUIElement>& element) {
        element->GetObject().SetActive(true);
        // A reused element would otherwise keep its old place in the drawing order, beneath newer
        // ones.
        element->GetObject().SetAsLastSibling();
    }};
    _elementPool.OnRelease = {[](const Ref<StageShowDancerChatUIElement>& element) {
        if (element) element->GetObject().SetActive(false);
    }};
    _elementPool.SetOnCreate({this, &StageShowDancerChattingUI::CreateElement});
}

Ref<StageShowDancerChatUIElement> StageShowDancerChattingUI::CreateElement() {
    return Instantiate(_elementSource, _elementParent.Get());
}

void StageShowDancerChattingUI::SetActiveUI(bool isOn) { _uiGroup->SetActive(isOn); }

// ---- What they say

bool StageShowDancerChattingUI::ValidateData(const std::vector<ReferenceUserInfo>& userInfo) const {
    using enum UserType;
    // The size alone isn't enough: Me, Me, Friend1 are three as well, but fail the count.
    // BuildSpawnData relies on each type being there.
    return !_randomSpawnZones.empty() && userInfo.size() == 3 &&
           std::ranges::all_of(std::array{Me, Friend1, Friend2}, [&](UserType type) {
               return std::ranges::count(userInfo, type, &ReferenceUserInfo::userType) == 1;
           });
}

std::vector<StageShowDancerChattingUI::SpawnDataInfo>
StageShowDancerChattingUI::BuildSpawnData(const std::vector<ReferenceUserInfo>& userInfo) const {
    using enum UserType;
    constexpr std::array Order{Me, Friend1, Friend2, Me, Friend1}; // and then the player again
    std::vector<SpawnDataInfo> words;
    for (int i = 0; i < _spawnCntPerCycle; ++i) {
        // With 5 words the player and the first friend get two each and the second friend one;
        // with 7 the player gets four.
        const UserType about = i < std::ssize(Order) ? Order[i] : Me;
        // The result of find is used unchecked, which holds because StartChat has validated the
        // list.
        words.push_back({_reactionUI->UISprite()->GetRandomProfileSprite(),
                         GetShowDancerChatMessage(*std::ranges::find(userInfo, about, &ReferenceUserInfo::userType))});
    }
    return words;
}

std::string StageShowDancerChattingUI::GetShowDancerChatMessage(const ReferenceUserInfo& user) const {
    auto line = BroadcastChatUtility::GetRandomGrade(_chatType, user.gradeIndex);
    // A grade without lines still yields a text, so the number of words per cycle stays the same.
    return line ? line->GetMessageDescription(user.nickname) : "No Data Found";
}

// ---- And where

void StageShowDancerChattingUI::StartChat(const std::vector<ReferenceUserInfo>& threeUsersInfo, float refreshInterval) {
    // Checked before the old chat is stopped, so unusable data leaves a running one as it is.
    if (!ValidateData(threeUsersInfo)) return;
    StopChat(/*destroyElements=*/true);
    _burst = StartTask(Burst(BuildSpawnData(threeUsersInfo), refreshInterval));
}

void StageShowDancerChattingUI::StopChat(bool destroyElements) {
    _burst.Stop();
    // The list is emptied before the elements are released, so a delayed Remove later finds
    // nothing and does nothing.
    if (destroyElements)
        for (const Elements::Wrapper& element : std::exchange(_curElements, {})) element.Release();
}

Task<> StageShowDancerChattingUI::Burst(std::vector<SpawnDataInfo> words, float interval) {
    constexpr float LongestBurst = 1;
    // All words come within a second at most, and the rest of the interval is quiet. An interval
    // of 3 with 5 words gives one every 0.2 seconds and then a pause of 2; an interval of 0.5
    // gives one every 0.1 and no pause.
    const float burst = std::min(interval, LongestBurst), pause = interval - burst;
    // Runs until StopChat or a new StartChat stops its handle. The words stay the same and only
    // their order changes.
    for (;;) {
        ListExtension::Shuffle(words);
        for (size_t i = 0; i < words.size(); ++i) {
            SpawnElement(words[i]);
            co_await Wait::Seconds(burst / static_cast<float>(words.size()));
        }
        if (pause > 0) co_await Wait::Seconds(pause);
    }
}

void StageShowDancerChattingUI::SpawnElement(const SpawnDataInfo& data) {
    std::vector<Rect> others;
    // Gathered before the new element is taken, so its own old position doesn't stand in its way.
    for (const Elements::Wrapper& element : _curElements) others.push_back(element.Value()->OverlapCheckRect());
    // The source has the size of its copies, so the room is known before one is placed.
    const Vector2 size = _elementSource->OverlapCheckRect().Size();
    const Elements::Wrapper element = _elementPool.Take();
    element.Value()->Set(SpawnZones::GetSpawnPos(_randomSpawnZones, size, others), data.sprite, data.msg);
    _curElements.push_back(element);
    // The callback holds a copy of the wrapper, as the list may have changed by then.
    Tween::DelayedCall(this, _chatActiveDuration, [this, element] { Remove(element); });
}

// It may have gone already, and be on loan again.
void StageShowDancerChattingUI::Remove(const Elements::Wrapper& element) {
    // Whoever takes the element off the list releases it; if StopChat was first, the count is 0
    // and nothing happens.
    if (std::erase(_curElements, element) > 0) element.Release();
}
