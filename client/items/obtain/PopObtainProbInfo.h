/*
 * Declares the popup that joins a sub title with a scrolled list of odds; CreatePopup builds it
 * from its template, and Open fills it with text that is already translated.
 */
#pragma once

#include "client/items/obtain/ObtainProbCategoryInfo.h"
#include "client/ui/PopUpBase.h"

class ObtainProbScrollController;
class TextLabel;

// The odds of a draw. ObtainProbUtility opens it.
class PopObtainProbInfo : public PopUpBase {
    COMPONENT(PopObtainProbInfo, PopUpBase)
public:
    static Ref<PopObtainProbInfo> CreatePopup() {
        return CreateFrom<PopObtainProbInfo>("Popup/ObtainItem/PopObtainProbInfo");
    }
    void Open(const std::string& subTitleText, const std::vector<ObtainProbCategoryInfo>& categories);

private:
    Ref<TextLabel> _subTitleText;
    Ref<ObtainProbScrollController> _scrollController;
};
