namespace Game.Dragons;

/// Opens the shop in the dragons' nest and scrolls to a section.
public readonly record struct DragonsShopRequestedSignal(int scrollToSectionIndex);
