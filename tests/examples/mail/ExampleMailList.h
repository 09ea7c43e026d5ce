/*
 * A table of letters, which takes its behaviour from TableViewController and adds nothing.
 */
#pragma once

#include "client/ui/lists/TableViewController.h"
#include "tests/examples/mail/ExampleMail.h"

class ExampleMailList : public TableViewController<Shared<ExampleMail>> {
    COMPONENT(ExampleMailList, TableViewController<Shared<ExampleMail>>)
};
