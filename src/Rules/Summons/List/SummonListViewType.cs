namespace Game.Summons.List;

/// The tabs for summoning heroes and dragons.
public enum SummonListViewType { Summons, Shards, Dragons, DragonsShop, Fusions, DragonFusions }

public static class SummonListViewTypeExtensions
{
    public static bool IsDragonViewType(this SummonListViewType type) =>
        type is SummonListViewType.Dragons or SummonListViewType.DragonsShop or SummonListViewType.DragonFusions;
}
