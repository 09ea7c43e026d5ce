#pragma once

#include "client/ui/TableViewController.h"
#include "tests/examples/mail/ExampleMail.h"

class ExampleMailList : public TableViewController<Shared<ExampleMail>> {
    COMPONENT(ExampleMailList, TableViewController<Shared<ExampleMail>>)
};
