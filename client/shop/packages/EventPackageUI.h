#pragma once

#include "client/base/CommonBehaviour.h"
#include "client/shop/packages/EventPackageInfo.h"

class Button;
class Image;
class TextLabel;

// Shows an event package: name, picture, how long and how often it can still be bought, and its price. Cells and popups
// hold one, and fill it:
//
//     void EventStore_ScrollItem::UpdateContent(const Shared<EventPackageInfo>& package) { _package->SetData(package);
//     }
//
// It counts by itself, and follows when the sale or the rest after an advert ends. Parts that a screen doesn't have may
// stay out of the template.
class EventPackageUI : public CommonBehaviour {
    COMPONENT(EventPackageUI, CommonBehaviour)
public:
    void SetData(const Shared<EventPackageInfo>& package);
    const Shared<EventPackageInfo>& Data() const { return _package; }

private:
    void Refresh();
    void ShowLimits();
    void ShowPrice();
    void ShowTimes();

    Ref<Image> _thumbImage;
    Ref<TextLabel> _itemNameText, _remainTimeText;
    Ref<SceneObject> _totalLimitCountObject, _limitCountObject;
    Ref<TextLabel> _totalLimitCountText, _limitCountText;
    Ref<Button> _buyBtn;
    Ref<SceneObject> _soldoutObject, _priceGroup, _adPriceGroup;
    Ref<Image> _priceIconImage;
    Ref<TextLabel> _priceText, _adValueText;
    bool _isRecommended = false; // as the recommended tab and its popup show it: with the large picture and other texts
    bool _keepsButton = false;   // the button stays as it was when a time ends

    Shared<EventPackageInfo> _package;
};
