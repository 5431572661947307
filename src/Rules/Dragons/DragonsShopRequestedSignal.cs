namespace Game.Dragons;

/// Leads to the shop in the dragons' nest, and down to one of its sections.
public readonly record struct DragonsShopRequestedSignal(int scrollToSectionIndex);
