using Engine;

namespace Game.Spare;

/// Marks an object that can have a different appearance during seasonal events.
public sealed class HolidayAsset(HolidayAsset.AssetTypes types) : Component
{
    public enum AssetTypes { ScreenTitle = 0, WideCell = 1, NormalCell = 2, HexCell = 3 }

    public AssetTypes Types => types;
}
