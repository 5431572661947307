namespace Game.Summons.List;

/// The tabs for getting heroes and dragons: by summoning them, by collecting their shards, in the dragon shop, or by fusing heroes.
public enum SummonListViewType { Summons, Shards, Dragons, DragonsShop, Fusions, DragonFusions }

public static class SummonListViewTypeExtensions
{
    public static bool IsDragonViewType(this SummonListViewType type) =>
        type is SummonListViewType.Dragons or SummonListViewType.DragonsShop or SummonListViewType.DragonFusions;
}
