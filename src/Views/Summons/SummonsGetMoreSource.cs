/*
 * Answers where a player can get an item by summoning. Find picks the entries from the kind of
 * source and the kind of item: either a general link to a summon screen, or one entry for each
 * open summon that can give the item. Bringing does that search in the summons' possible rewards
 * and milestone rewards, and each entry carries the navigation to its screen.
 */
using Game.Campaign;
using Game.GetMore;
using Game.Kit.Surfaces;
using Game.QuickGo;
using Game.Rewards;
using Infrastructure.Localization;

namespace Game.Summons;

/// Lists the tavern and the dragons' nest as sources of items. For specific characters, lists the types of summon that can give them.
sealed class SummonsGetMoreSource(IPlayerSummonManager summons, ISummonDefinitions definitions, IUnlockConditionsManager unlocks,
    DestinationNavigator destinationNavigator)
    : IGetMoreSource
{
    public IReadOnlyList<GetMoreSourceType> Types => [GetMoreSourceType.Summon, GetMoreSourceType.SummonDragons];

    /// <summary>
    /// The order of the arms matters. The unlock check stands after the Summon arms, so locked
    /// dragons don't affect those, and before the dragon arms, which can rely on dragons being
    /// unlocked. For a shard from dragons, the nest is left out if its character is excluded from
    /// summons, but one open seasonal dragon summon that gives the shard can still follow, so the
    /// list has zero to two entries.
    /// </summary>
    public IEnumerable<GetMoreGenericListItemViewModel?> Find(GetMoreSourceType type, GetMoreGenericViewModel viewModel) => (type, viewModel.Type) switch
    {
        (GetMoreSourceType.Summon, GetMoreType.SpecificCharacter or GetMoreType.GenericCharacter) => Bringing(viewModel, _ => true),
        (GetMoreSourceType.Summon, GetMoreType.Shard) => Bringing(viewModel, summon => summon.isHeroPoolSummon),
        (GetMoreSourceType.Summon, _) => [new(type, "GetMore.ItemTitle.Summon".Translate(), new IconPicture("horn"), destinationNavigator.Summons())],
        _ when !unlocks.IsUnlocked(UnlockItemType.Dragons) => [],
        (_, GetMoreType.Shard) => [
            .. viewModel.AsReward?.AsCharacterBaseData?.shouldExcludeFromSummon == true ? [] : new[] { Nest },
            .. Bringing(viewModel, summon => summon is { isSeasonalSummon: true, IsDragonSummon: true }).Take(1),
        ],
        _ => [Nest],
    };

    /// <summary>
    /// Creates a new entry at each access, so lists don't share one.
    /// </summary>
    GetMoreGenericListItemViewModel Nest =>
        new(GetMoreSourceType.SummonDragons, "GetMore.SummonDragons".Translate(), new IconPicture("dragon-egg-common"), destinationNavigator.DragonSummons());

    /// Finds the types of character summon that can give an item, including their milestone rewards. The summon HeroesPool only gives shards of its
    /// characters, not the characters themselves.
    IEnumerable<GetMoreGenericListItemViewModel> Bringing(GetMoreGenericViewModel viewModel, Func<SummonConfigData, bool> fits) =>
        from summon in summons.SummonsData
        let config = summon.Config
        where fits(config) && summons.IsOpen(summon)
        where summons.GetPossibleRewards(summon).rewardProbabilities?.Any(one => one.playerReward is { } reward
            && viewModel.IsMatchingReward(config.isHeroPoolSummon ? PlayerReward.PlayerShardReward(reward.itemId, 1) : reward)) == true
            || config.milestoneRewards?.Any(one => one.Reward is { } reward && viewModel.IsMatchingReward(reward)) == true
        let id = (SummonId)config.fixedId
        select new GetMoreGenericListItemViewModel(config.IsDragonSummon ? GetMoreSourceType.SummonDragons : GetMoreSourceType.Summon, summon.DisplayName,
            new IconPicture(definitions.SafelyGetIcon(config.iconSpriteIndex)),
            config.IsDragonSummon ? destinationNavigator.DragonSummons(id) : destinationNavigator.Summons(id));
}
