/*
 * A grid of products and the row it is made of, both taking their behaviour from the table
 * templates.
 */
#pragma once

#include "client/ui/lists/TableViewGrid.h"
#include "tests/examples/shop/ExampleProduct.h"

class ExampleProductRow : public TableViewRow<ExampleProduct> {
    COMPONENT(ExampleProductRow, TableViewRow<ExampleProduct>)
};

class ExampleProductList : public TableViewGrid<ExampleProduct> {
    COMPONENT(ExampleProductList, TableViewGrid<ExampleProduct>)
};
