#pragma once

#include "module/comp/Scale9Image.h"

/// A stretched sheet has one colour: the stains of old parchment lie over it, at their natural size.
void stain(Container& panel, float width, float top, float bottom);

/// The framed parchment that dialogs are written on.
std::shared_ptr<Scale9Image> makeDialogPanel(float width, float height);

/// Dialogs hang above a page that may look just like them.
void castShadow(Container& panel, float width, float height);

/// For dialogs with a frame of their own: shadow, stains and hammered iron, as all others have them.
void finishDialogPanel(Container& panel, float width, float height);

/// The parchment of long pages: a head, a middle that is stretched, and a foot. `headPicture`:
/// "sub_building_infolist_up" has room for a title, "sub_building_infolist_up2" is only an edge.
std::shared_ptr<Container> makePagePanel(std::string_view headPicture, float height);

/// The same without a title, in its place on a screen: below the head or the tabs.
void addPagePanel(Container& screen, float top, float bottom = 940);

enum class Sketch
{
    castle,
    bridge,
    harbour,
    mill
};

/// An old drawing in the free lower half of a page, above `bottom`. Add it before what is written there.
Image& addSketch(Container& screen, float bottom, Sketch motif = Sketch::castle, float scale = 1);

/// Darkens the whole stage below a dialog.
Image& addVeil(Container& dialog);

/// The rule across a screen at which a list on bare wood ends, so that half a row looks like more to come.
void addListEnd(Container& screen, float y);
