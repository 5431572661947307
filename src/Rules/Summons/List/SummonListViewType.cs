namespace Game.Summons.List;

/// The pages of the tavern and of the nest.
public enum SummonListViewType { Summons, Shards, Dragons, DragonsShop, Fusions, DragonFusions }

public static class SummonListViewTypeExtensions
{
    public static bool IsDragonViewType(this SummonListViewType type) =>
        type is SummonListViewType.Dragons or SummonListViewType.DragonsShop or SummonListViewType.DragonFusions;
}
