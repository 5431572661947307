using Engine;

namespace Game.Spare;

/// Marks what a season may dress.
public sealed class HolidayAsset(HolidayAsset.AssetTypes types) : Component
{
    public enum AssetTypes { ScreenTitle = 0, WideCell = 1, NormalCell = 2, HexCell = 3 }

    public AssetTypes Types => types;
}
