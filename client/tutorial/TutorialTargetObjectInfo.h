#pragma once

#include "engine/core/Action.h"
#include "engine/scene/RectTransform.h"
#include "protocol/Enums.h"

enum class TutorialTargetObjectType : uint8_t { Circle, Rectangle };
DESCRIBED_ENUM(TutorialTargetObjectType)

// A part of a screen at which a step of a tutorial points. The screen that owns it makes it known when it opens:
//
//     using enum TutorialSenario_Training::PhaseType;
//     TutorialUtility::AddTargetObject({TutorialType::Training, SkillBtn, _skillButton->GetTransform(),
//                                       {this, &PopTraining::OnClickSkill}, {240, 72},
//                                       TutorialTargetObjectType::Rectangle});
struct TutorialTargetObjectInfo {
    static constexpr Vector2 DefaultUISize{100, 100};

    template <class PhaseType>
    TutorialTargetObjectInfo(TutorialType tutorial, PhaseType phase, Ref<Transform> target,
                             Action<void()> onClickCallback = {}, Vector2 uiSize = DefaultUISize,
                             ::TutorialTargetObjectType targetObjectType = ::TutorialTargetObjectType::Circle)
        : Tutorial(tutorial),
          Phase(static_cast<int>(phase)),
          TargetObject(std::move(target)),
          UISize(uiSize),
          TargetObjectType(targetObjectType),
          OnClickCallback(std::move(onClickCallback)) {}

    TutorialType Tutorial;
    int Phase;
    Ref<Transform> TargetObject;
    Vector2 UISize; // of what is highlighted, in units of the interface
    ::TutorialTargetObjectType TargetObjectType;
    Action<void()> OnClickCallback; // mostly that of the very button, since the tutorial lies above it
};

// The middle of what is pointed at, wherever its pivot lies.
inline Vector3 MiddleOf(const Transform& target) {
    const auto* rect = dynamic_cast<const RectTransform*>(&target);
    if (!rect) return target.Position();
    const auto corners = rect->WorldCorners();
    return (corners[0] + corners[2]) / 2;
}
