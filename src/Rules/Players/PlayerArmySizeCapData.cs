/*
 * Holds the saved army size cap and its purchased upgrades; changing the order numbers would break
 * reading existing data.
 */
using MemoryPack;

namespace Game.Players;

[MemoryPackable(GenerateType.VersionTolerant)]
public partial class PlayerArmySizeCapData
{
    [MemoryPackOrder(0)] public int cap;
    [MemoryPackOrder(1)] public int amountOfUpgradesPurchased;
}
