using Game.Characters;
using Game.Players;

namespace Game.Heroes.Lists;

/// The order and its direction that are chosen for one list; heroes and dragons each keep their own.
public sealed class HeroSortSelection(bool isDragons, ILocalPlayerProvider players, IPlayerShardsManager shards)
{
    public IReadOnlyList<HeroSortOption> Orders => isDragons ? HeroSortOption.ForDragons : HeroSortOption.ForHeroes;
    public HeroSortOption Order { get => field ?? Orders[0]; set; }
    public bool IsAscending { get; set; }
    public bool IsSortingByPower => Order == HeroSortOption.Power;

    /// Comes before the chosen order, in either direction: dragons that can hatch, then those that have hatched, then the rest.
    public Comparison<ICharacter>? PrioritySortOption => isDragons ? (a, b) => Nearness(a).CompareTo(Nearness(b)) : null;

    /// A key that this list doesn't offer changes nothing.
    public void SetSortingMethod(string key) => Order = Orders.FirstOrDefault(order => order.Key == key) ?? Order;

    /// Ascending. The caller turns it round for a descending list.
    public Comparison<ICharacter> SelectedSortOption => (a, b) => Order.Compare(a, b) is not 0 and var result ? result
        : isDragons ? StandardDragonComparison(a, b) : HeroSortOption.StandardComparison(a, b);

    /// Of two dragons that the player doesn't own, the one with more shards leads in either direction.
    int StandardDragonComparison(ICharacter a, ICharacter b)
    {
        var shardsCount = IsOwned(a) || IsOwned(b) ? 0 : IsAscending ? -1 : 1;
        return Keys(a).CompareTo(Keys(b));

        (int, int, int, int, int, int) Keys(ICharacter one)
            => ((int)one.Rarity, one.Rank, one.Level, shardsCount * shards.GetShardCount(one.BaseId), one.BaseId, one.SerialId);
    }

    int Nearness(ICharacter dragon) => IsOwned(dragon) ? 1 : shards.HasEnoughShardsToPurchase(dragon.BaseId) ? 0 : 2;

    bool IsOwned(ICharacter dragon) => players.LocalPlayer?.HasCharacterInArmy(dragon.BaseId) == true;
}
