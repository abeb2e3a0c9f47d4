#pragma once

#include "core/Singleton.h"
#include "core/plug/Plug.h"

#include <memory>

class TreaPopupView;
struct PieceChoice;

/// Opens and closes the details of a piece of equipment.
class TreaPopupPlug : public Plug, public Singleton<TreaPopupPlug>
{
public:
    void listen() override;

private:
    void onOpen(const PieceChoice& choice);
    void onClose();

    std::weak_ptr<TreaPopupView> popup; ///< The last one.
};
