/*
 * A row of the mail list, which keeps the letter it was last filled with.
 */
#pragma once

#include "client/ui/lists/TableViewCell.h"
#include "tests/examples/mail/ExampleMail.h"

class TextLabel;

class ExampleMailItem : public TableViewCell<Shared<ExampleMail>> {
    COMPONENT(ExampleMailItem, TableViewCell<Shared<ExampleMail>>)
public:
    void UpdateContent(const Shared<ExampleMail>& mail) override;
    void RefreshContent() override;
    void SelectContent(const Shared<ExampleMail>& mail) override;

private:
    void OnClickMail();

    Ref<TextLabel> _titleText, _senderText;
    Ref<SceneObject> _newMark, _gift, _selectedFrame;
    /* Refreshing and tapping come without a letter and use this one, so UpdateContent has to run
       first. */
    Shared<ExampleMail> _mail;
};
