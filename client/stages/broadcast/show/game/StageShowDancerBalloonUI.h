#pragma once

#include "client/base/CommonBehaviour.h"
#include "client/stages/broadcast/show/BalloonUserInfo.h"

class BalloonUI;
class Sprite;

// How the balloons of a dancer grade look.
struct BalloonUIInfo {
    RECORD(BalloonUIInfo)
    int GradeIndex = 0;
    Shared<Sprite> BodySprite;
};

// Balloons with what the sponsors give: they rise, and pop one after the other. With the last one their points count.
class StageShowDancerBalloonUI : public CommonBehaviour {
    COMPONENT(StageShowDancerBalloonUI, CommonBehaviour)
public:
    void SetActiveUI(bool isOn);
    // They take a bar to come, and a bar to pop. With fewer sponsors than balloons these come again.
    void PlayShowDancerBalloon(std::vector<BalloonUserInfo> userInfoList, float madiTime,
                               Action<void(int64_t)> onBalloonPopped);
    void ExitShowDancerBallon(); // what hasn't popped by then is lost

protected:
    void Wake() override;

private:
    void SetBalloon(const std::vector<BalloonUserInfo>& userInfoList);
    Ref<BalloonUI> SpawnBalloon() const;
    const Shared<Sprite>& LookOf(int gradeIndex) const;
    Task<> BalloonDirection(float madiTime, int64_t totalScore, Action<void(int64_t)> onBalloonPopped);

    Ref<SceneObject> _uiGroup;
    int _spawnBalloonCount = 1;
    Ref<BalloonUI> _spawnBalloonObject; // their template
    Ref<SceneObject> _spawnBalloonParentTransform;
    std::vector<BalloonUIInfo> balloonUIInfo;
    std::vector<Ref<RectTransform>> _randomSpawnZones;
    float _spawnDelayTime = 0.2f; // seconds from one to the next; all of them have room in a bar

    std::vector<Ref<BalloonUI>> _balloonUIList;
    TaskHandle _balloonDirection;
};
