#pragma once

#include "client/stages/broadcast/show/ShowDancerResultBase.h"

class ShowDancerAIChat;

// A stage on air that has failed. The viewers are kind about it.
class ShowDancerFailResult : public ShowDancerResultBase {
    COMPONENT(ShowDancerFailResult, ShowDancerResultBase)
public:
    static Ref<ShowDancerFailResult> CreatePopup();
    void Show() { Begin(/*isSuccess=*/false); }

protected:
    void ShowDancer() override;

private:
    Ref<ShowDancerAIChat> _aiChat;
};
