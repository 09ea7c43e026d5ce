#pragma once

#include "engine/core/DateTime.h"
#include "protocol/Enums.h"

// Collections: whoever hands in the materials of one gets its skills

struct CollectionMasterCSVData {
    RECORD(CollectionMasterCSVData)
    int64_t Index = 0;
    int View = 0;
    SharedDefine_Skill::CollectionCategoryType collectionCategoryType{};
    SharedDefine_Skill::CollectionType collectionType{};
    int Period_Hour = 0;        // of a Period collection
    DateTime OpenTime, EndTime; // of a Time collection
    int MaterialGroupId = 0, SkillGroupId = 0;
    std::string CollectionNameCode;

    bool IsView() const { return View == 1; }
    int PeriodHour() const { return Period_Hour / 24; } // in days
};

struct CollectionMaterialCSVData {
    RECORD(CollectionMaterialCSVData)
    int64_t Index = 0;
    int MaterialGroupId = 0;
    GenderType genderType{};
    ObtainType obtainType{};
    int64_t ObtainId = 0;
    std::string languageKeySnack;
};

struct CollectionSkillCSVData {
    RECORD(CollectionSkillCSVData)
    int Index = 0, SkillGroupId = 0;
    SharedDefine_Skill::SkillType skillType{};
    SharedDefine_Skill::AddValueType addValueType{};
    float AddValue = 0;
};

// Training

// A level of a skill.
struct TrainingMasterCSVData {
    RECORD(TrainingMasterCSVData)
    int64_t Index = 0;
    SharedDefine_Skill::SkillType SkillType{};
    int Level = 0;
    SharedDefine_Skill::AddValueType ValueType{};
    float AddValue = 0;
    int64_t MaterialGroupId = 0; // needed for this level
    int LockGroupId = 0;
    std::string LevelBG;
};

struct TrainingMaterialCSVData {
    RECORD(TrainingMaterialCSVData)
    int64_t Index = 0;
    int MaterialGroupId = 0;
    ::ObtainType ObtainType{};
    int ObtainId = 0, Qty = 0;
};

// Levels at which a skill waits until the others of its category have come as far.
struct TrainingLockCSVData {
    RECORD(TrainingLockCSVData)
    int Index = 0, LockGroupId = 0;
    SharedDefine_Skill::SkillType SkillType{};
    std::vector<int> LockLevelArray;
};
