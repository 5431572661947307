/*
 * Stores a layout character's offsets and scale; the order numbers identify the saved fields.
 */
using MemoryPack;

namespace Game.Offers;

[MemoryPackable(GenerateType.VersionTolerant)]
public partial class OfferCharacterSettings
{
    [MemoryPackOrder(0)] public int xOffset;
    [MemoryPackOrder(1)] public int yOffset;
    [MemoryPackOrder(2)] public int scaleFactor;
}
