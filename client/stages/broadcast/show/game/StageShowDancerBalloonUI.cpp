#include "client/stages/broadcast/show/game/StageShowDancerBalloonUI.h"

#include "client/base/NumberExtensions.h"
#include "client/stages/broadcast/show/game/BalloonUI.h"
#include "client/stages/broadcast/show/game/SpawnZones.h"
#include "engine/render/Sprite.h"

#include <numeric>

DESCRIBE(BalloonUIInfo, GradeIndex, BodySprite)
DESCRIBE(StageShowDancerBalloonUI, _uiGroup, _spawnBalloonCount, _spawnBalloonObject, _spawnBalloonParentTransform,
         balloonUIInfo, _randomSpawnZones, _spawnDelayTime)

void StageShowDancerBalloonUI::Wake() {
    Base::Wake();
    _uiGroup->SetActive(false);
    _spawnBalloonObject->GetObject().SetActive(false);
}

void StageShowDancerBalloonUI::SetActiveUI(bool isOn) { _uiGroup->SetActive(isOn); }

void StageShowDancerBalloonUI::ExitShowDancerBallon() {
    _balloonDirection.Stop();
    for (const Ref<BalloonUI>& balloon : std::exchange(_balloonUIList, {}))
        if (balloon) Destroy(&balloon->GetObject());
}

void StageShowDancerBalloonUI::PlayShowDancerBalloon(std::vector<BalloonUserInfo> userInfoList, float madiTime,
                                                     Action<void(int64_t)> onBalloonPopped) {
    ExitShowDancerBallon();
    if (userInfoList.empty()) return;
    SetBalloon(userInfoList);
    const int64_t totalScore = std::accumulate(
        userInfoList.begin(), userInfoList.end(), int64_t{0},
        [](int64_t sum, const BalloonUserInfo& sponsor) { return NumberExtensions::Sum(sum, sponsor.Score); });
    _balloonDirection = StartTask(BalloonDirection(madiTime, totalScore, std::move(onBalloonPopped)));
}

void StageShowDancerBalloonUI::SetBalloon(const std::vector<BalloonUserInfo>& userInfoList) {
    for (int i = 0; i < _spawnBalloonCount; ++i) {
        const BalloonUserInfo& sponsor = userInfoList[i % userInfoList.size()];
        Ref<BalloonUI> balloon = SpawnBalloon();
        balloon->SetBalloonUI(LookOf(sponsor.GradeIndex), sponsor);
        _balloonUIList.push_back(balloon);
    }
}

Ref<BalloonUI> StageShowDancerBalloonUI::SpawnBalloon() const {
    std::vector<Rect> others;
    for (const Ref<BalloonUI>& balloon : _balloonUIList) others.push_back(balloon->OverlapCheckRect());
    const Vector2 size = _spawnBalloonObject->OverlapCheckRect().Size();
    Ref<BalloonUI> balloon = Instantiate(_spawnBalloonObject, _spawnBalloonParentTransform.Get());
    balloon->GetTransform().SetLocalPosition(SpawnZones::GetSpawnPos(_randomSpawnZones, size, others));
    balloon->SetActiveBodyUI(false);
    balloon->GetObject().SetActive(true);
    return balloon;
}

// A grade without a look of its own has the first one.
const Shared<Sprite>& StageShowDancerBalloonUI::LookOf(int gradeIndex) const {
    auto look = std::ranges::find(balloonUIInfo, gradeIndex, &BalloonUIInfo::GradeIndex);
    return look == balloonUIInfo.end() ? balloonUIInfo.front().BodySprite : look->BodySprite;
}

Task<> StageShowDancerBalloonUI::BalloonDirection(float madiTime, int64_t totalScore,
                                                  Action<void(int64_t)> onBalloonPopped) {
    const float rest = madiTime - _spawnDelayTime * static_cast<float>(_balloonUIList.size());
    for (size_t i = 0; i < _balloonUIList.size(); ++i) {
        co_await Wait::Seconds(_spawnDelayTime);
        _balloonUIList[i]->SetActiveBodyUI(true);
    }
    if (rest > 0) co_await Wait::Seconds(rest);
    for (size_t i = 0; i < _balloonUIList.size(); ++i) {
        co_await Wait::Seconds(_spawnDelayTime);
        _balloonUIList[i]->Pop();
    }
    onBalloonPopped(totalScore);
    if (rest > 0) co_await Wait::Seconds(rest);
    ExitShowDancerBallon();
}
