/*
 * Ties the fields of the collection and training tables to their columns, with Key giving the
 * column's name where the two differ.
 */
#include "client/data/tables/GrowthTables.h"

// The columns fr_dt and to_dt fill OpenTime and EndTime, while Period_Hour is kept as the table
// has it and converted when asked for.
DESCRIBE(CollectionMasterCSVData, Index, View, (collectionCategoryType, Key("CategoryType")),
         (collectionType, Key("CollectionType")), Period_Hour, (OpenTime, Key("fr_dt")), (EndTime, Key("to_dt")),
         MaterialGroupId, SkillGroupId, (CollectionNameCode, Key("languageKeyName")))
DESCRIBE(CollectionMaterialCSVData, Index, MaterialGroupId, (genderType, Key("GenderType")),
         (obtainType, Key("ObtainType")), ObtainId, languageKeySnack)
DESCRIBE(CollectionSkillCSVData, Index, SkillGroupId, (skillType, Key("SkillType")),
         (addValueType, Key("AddValueType")), AddValue)
DESCRIBE(TrainingMasterCSVData, Index, SkillType, Level, (ValueType, Key("AddValueType")), AddValue, MaterialGroupId,
         LockGroupId, LevelBG)
DESCRIBE(TrainingMaterialCSVData, Index, MaterialGroupId, ObtainType, ObtainId, Qty)
DESCRIBE(TrainingLockCSVData, Index, LockGroupId, SkillType, LockLevelArray)
