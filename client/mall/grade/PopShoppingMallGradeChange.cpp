/*
 * Celebrates the grade found in the cached mall data, so that data must already hold the new grade
 * when Open is called. The card, the text with nickname and end time, and the border light are all
 * set before the animation starts.
 */
#include "client/mall/grade/PopShoppingMallGradeChange.h"

#include "client/app/language/LanguageUtility.h"
#include "client/app/sound/SoundManager.h"
#include "client/mall/ShoppingMallGradeUtility.h"
#include "client/mall/ShoppingMallInfoNetData.h"
#include "client/mall/grade/ShoppingMallGradeCardUI.h"
#include "client/net/NetDataManager.h"
#include "client/player/PlayerInfo.h"
#include "engine/animation/Animator.h"
#include "engine/ui/Graphic.h"
#include "engine/ui/TextLabel.h"

DESCRIBE(PopShoppingMallGradeChange, _gradeCard, _desText, _animator, _borderLight, _borderLightGradeColors)

void PopShoppingMallGradeChange::Open() {
    Celebrate();
    SoundManager::Instance().Play(FXSound::Grade_get);
    const ShoppingMallInfoNetData& mall = NetDataManager::ShoppingMallInfoNetData();
    const ShoppingMallGradeType grade = mall.CurShoppingMallGrade;
    _gradeCard->Show(grade);
    _desText->SetText(LanguageUtility::GetDescriptionFormat("shoppingmembersip_sign_des",
                                                            NetDataManager::PlayerData().NickName,
                                                            mall.ShoppingMallGradeEndTime.ToLocalTime()));
    const bool isMax = ShoppingMallGradeUtility::IsMaxGrade(grade);
    // Grade value 1 takes the first colour. A value of 0 would wrap round to a huge index, which
    // the size check below rejects.
    const size_t colour = static_cast<size_t>(grade) - 1;
    _borderLight->GetObject().SetActive(isMax);
    // A maximum grade beyond the end of the list still gets the light, in the colour it already
    // has.
    if (isMax && colour < _borderLightGradeColors.size()) _borderLight->SetColor(_borderLightGradeColors[colour]);
    _animator->Play("Show");
}
