/*
 * A popup that is created first and then given its letters by Open; the rows of its list call
 * SelectMail when they are tapped.
 */
#pragma once

#include "client/ui/PopUpBase.h"
#include "tests/examples/mail/ExampleMail.h"

class ExampleMailList;
class TextLabel;

// The mailbox: all letters, and the chosen one beside them.
class PopExampleMail : public PopUpBase {
    COMPONENT(PopExampleMail, PopUpBase)
public:
    static Ref<PopExampleMail> CreatePopup() { return CreateFrom<PopExampleMail>("Popup/Example/PopExampleMail"); }
    void Open(std::vector<Shared<ExampleMail>> mails);
    void SelectMail(const Shared<ExampleMail>& mail); // none: nothing is chosen

private:
    void ShowMails();
    void OnClickTake();
    void OnClickDelete();
    void DeleteMail();

    Ref<ExampleMailList> _mailList;
    Ref<SceneObject> _emptyObject, _detail, _gift;
    Ref<TextLabel> _titleText, _senderText, _mailText, _giftText;

    // The letters are shared with the caller, so reading one or taking its den changes the
    // caller's letter too.
    std::vector<Shared<ExampleMail>> _mails;
    Shared<ExampleMail> _selected;
};
