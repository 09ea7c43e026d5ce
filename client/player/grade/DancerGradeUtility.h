#pragma once

#include "client/data/CSVTable.h"
#include "engine/core/Asset.h"
#include "engine/core/Object.h"

struct DancerGradeMasterCSVData;
class Image;
class Sprite;
namespace Messages {
struct GiftItemInfo;
}

// The dancer grades: their rows, rewards and badges. Of a grade that isn't in the table there is nothing.
namespace DancerGradeUtility {

const CSVList<DancerGradeMasterCSVData>& GetDancerGradeMaster();
TableRow<DancerGradeMasterCSVData> GetDancerGradeInfo(int gradeIndex);
std::vector<Messages::GiftItemInfo> GetDancerGradeRewardInfo(int gradeIndex);
std::string GetGradeName(int gradeIndex);

// Each image takes the size of its sprite. An unknown grade has none.
void SetSpriteDancerGrade(const Ref<Image>& image, int grade); // the badge beside a user
void SetSpriteDancerGradeName(const Ref<Image>& image, int grade);
void SetSpriteDancerGradeIcon(const Ref<Image>& image, int grade);

Shared<Sprite> GetSpriteDancerGrade(int grade);
Shared<Sprite> GetSpriteDancerGradeName(int grade); // the name plate
Shared<Sprite> GetSpriteDancerGradeIcon(int grade);
Shared<Sprite> GetSpriteDancerGradeSlotThumb(int grade); // its card among all grades

} // namespace DancerGradeUtility
