using Game.Characters;
using Game.Players;

namespace Game.Heroes.Lists;

/// The selected sort order and direction of a list. Heroes and dragons have separate ones.
public sealed class HeroSortSelection(bool isDragons, ILocalPlayerProvider players, IPlayerShardsManager shards)
{
    public IReadOnlyList<HeroSortOption> Orders => isDragons ? HeroSortOption.ForDragons : HeroSortOption.ForHeroes;
    public HeroSortOption Order { get => field ?? Orders[0]; set; }
    public bool IsAscending { get; set; }
    public bool IsSortingByPower => Order == HeroSortOption.Power;

    /// A comparison that takes precedence over the selected order, regardless of direction: dragons that can hatch come first, then those the player owns,
    /// then all others. Null for heroes.
    public Comparison<ICharacter>? PrioritySortOption => isDragons ? (a, b) => OwnershipOrder(a).CompareTo(OwnershipOrder(b)) : null;

    /// Selects a sort order. Does nothing if the list doesn't offer it.
    public void SetSortingMethod(string key) => Order = Orders.FirstOrDefault(order => order.Key == key) ?? Order;

    /// Compares characters by the selected sort order, always in ascending direction. For descending lists the caller must reverse it.
    public Comparison<ICharacter> SelectedSortOption => (a, b) => Order.Compare(a, b) is not 0 and var result ? result
        : isDragons ? StandardDragonComparison(a, b) : HeroSortOption.StandardComparison(a, b);

    /// The order of dragons that are equal in the selected sort order. Among those the player doesn't own, the one with more shards comes first regardless of
    /// direction.
    int StandardDragonComparison(ICharacter a, ICharacter b)
    {
        var shardsCount = IsOwned(a) || IsOwned(b) ? 0 : IsAscending ? -1 : 1;
        return Keys(a).CompareTo(Keys(b));

        (int, int, int, int, int, int) Keys(ICharacter one)
            => ((int)one.Rarity, one.Rank, one.Level, shardsCount * shards.GetShardCount(one.BaseId), one.BaseId, one.SerialId);
    }

    int OwnershipOrder(ICharacter dragon) => IsOwned(dragon) ? 1 : shards.HasEnoughShardsToPurchase(dragon.BaseId) ? 0 : 2;

    bool IsOwned(ICharacter dragon) => players.LocalPlayer?.HasCharacterInArmy(dragon.BaseId) == true;
}
