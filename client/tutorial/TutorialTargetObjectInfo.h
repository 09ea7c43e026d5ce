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
//                                       {this, &PopTraining::OnClickSkill}});
struct TutorialTargetObjectInfo {
    static constexpr Vector2 SmallUISize{100, 100};

    template <class PhaseType> TutorialTargetObjectInfo(TutorialType tutorial, PhaseType phase, Ref<Transform> target,
                                                        Action<void()> onClickCallback = {}, Vector2 uiSize = {})
        : Tutorial(tutorial),
          Phase(static_cast<int>(phase)),
          TargetObject(std::move(target)),
          GivenUISize(uiSize),
          OnClickCallback(std::move(onClickCallback)) {}

    TutorialType Tutorial;
    int Phase;
    Ref<Transform> TargetObject;
    Vector2 GivenUISize;            // in units of the interface; none: as large as the target is
    Action<void()> OnClickCallback; // mostly that of the very button, since the tutorial lies above it

    // Of what is highlighted and can be touched. There is a ring around what is small.
    Vector2 UISize() const {
        if (GivenUISize != Vector2()) return GivenUISize;
        const auto* rect = dynamic_cast<const RectTransform*>(TargetObject.Get());
        return !rect || IsSmall(rect->Size()) ? SmallUISize : rect->Size();
    }
    ::TutorialTargetObjectType TargetObjectType() const {
        return IsSmall(UISize()) ? ::TutorialTargetObjectType::Circle : ::TutorialTargetObjectType::Rectangle;
    }

private:
    static bool IsSmall(Vector2 size) { return size.x <= SmallUISize.x && size.y <= SmallUISize.y; }
};

// The middle of what is pointed at, wherever its pivot lies.
inline Vector3 MiddleOf(const Transform& target) {
    const auto* rect = dynamic_cast<const RectTransform*>(&target);
    if (!rect) return target.Position();
    const auto corners = rect->WorldCorners();
    return (corners[0] + corners[2]) / 2;
}
