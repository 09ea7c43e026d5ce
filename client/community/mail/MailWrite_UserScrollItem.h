#pragma once

#include "client/base/CommonBehaviour.h"

class TextLabel;

// One of those to whom a mail goes; a touch takes him off the list.
class MailWrite_UserScrollItem : public CommonBehaviour {
    COMPONENT(MailWrite_UserScrollItem, CommonBehaviour)
public:
    void SetData(int64_t userSeq, const std::string& userNick);
    int64_t UserSeq() const { return _userSeq; }

private:
    void OnClickRemove();

    Ref<TextLabel> _userNickText;
    int64_t _userSeq = 0;
};
