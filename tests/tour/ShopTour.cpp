#include "Tour.h"
#include "module/item/ItemLogic.h"
#include "module/player/QCashLogic.h"

class ShopTour : public Tour
{
protected:
    practice::Lord& lord() { return server.world.lords.begin()->second; }

    void openItems()
    {
        tap("button_item");
        waitFor("PackView");
        wait(1);
    }
};

TEST_F(ShopTour, buysAndUsesItems)
{
    enterTown();
    visit("shop",
          [&]
          {
              tap("button_item");
              waitFor("PackView");
              wait(0.45);
              snapshot("rows slide in");
              wait(1);
              tap("row_102");
              picture("open row");
              const int balance = QCashLogic::ins().qcash();
              tap("buy_102");
              wait(2);
              picture("bought");
              EXPECT_EQ(QCashLogic::ins().qcash(), balance - 9);
              EXPECT_EQ(ItemLogic::ins().getUserItemCount(102), 1);
              swipe({300, 800}, {300, 100});
              swipe({300, 800}, {300, 100});
              wait(1);
              tap("button_page_next");
              wait(1);
              picture("second page");
              tap("goods_3");
              wait(1);
              picture("chests");
          });
    visit("storage",
          [&]
          {
              openItems();
              tap("tab_storage");
              wait(1);
              picture("items");
              for (const char* tab : {"goods_1", "goods_2", "goods_3", "goods_4"})
              {
                  tap(tab);
                  wait(1);
                  picture(tab);
              }
          });
}
