using Game.Campaign;
using Game.GetMore;
using Game.Kit.Surfaces;
using Game.QuickGo;
using Game.Rewards;
using Game.Rewards.Chances;
using Game.Rewards.Items;
using Infrastructure.Localization;
using static Game.GetMore.GetMoreSourceType;

namespace Game.Arena;

/// Lists the arenas among the places where the player can get an item: as a reward for a victory, in the barrels for several victories, or in the chests at
/// the end of a cycle.
sealed class ArenaGetMoreSource(
    MainArenaRules arena, TowersArenaRules raids, IChanceRewardDataManager chests, IUnlockConditionsManager unlocks, DestinationNavigator destinationNavigator)
    : IGetMoreSource
{
    public IReadOnlyList<GetMoreSourceType> Types => [GetMoreSourceType.Arena, ArenaChests, ArenaBarrels, GetMoreSourceType.TowersArena, TowersArenaChests];

    public IEnumerable<GetMoreGenericListItemViewModel?> Find(GetMoreSourceType type, GetMoreGenericViewModel viewModel) =>
    [
        type switch
        {
            ArenaChests or ArenaBarrels when !IsRunning(arena) => null,
            TowersArenaChests when !IsRunning(raids) => null,
            ArenaChests => Row(arena, viewModel, Chests(arena), "GetMore.ItemTitle.ArenaChests", "reward-chest-arena"),
            ArenaBarrels => Row(arena, viewModel, Barrels(arena), "GetMore.ItemTitle.ArenaBarrels", "barrel-arena"),
            TowersArenaChests => Row(raids, viewModel, Chests(raids), "General.TowersArena", "ticket-tower"),
            GetMoreSourceType.TowersArena =>
                Row(raids, viewModel, [.. raids.VictoryRewards, .. Barrels(raids), .. Chests(raids)], "General.TowersArena", "ticket-tower"),
            _ => Row(arena, viewModel, [.. arena.VictoryRewards, .. Barrels(arena), .. Chests(arena)], "GetMore.ItemTitle.Arena", "ticket-arena"),
        },
    ];

    static bool IsRunning(ArenaRules rules) => rules.Stats is { IsCycleInProgress: true, CycleStartingTier: not null };

    /// Creates the arena's row in the list of sources for an item. Null if it doesn't give the item. For a specific hero, the arena is always listed, since
    /// its chests contain summoning brews, with which the player pays for summons.
    GetMoreGenericListItemViewModel? Row(ArenaRules rules, GetMoreGenericViewModel viewModel, IEnumerable<PlayerReward> rewards, string title, string icon) =>
        (viewModel.Type == GetMoreType.SpecificCharacter || rewards.Any(reward => viewModel.IsMatchingReward(reward)
                || viewModel.Type == GetMoreType.XpTome && reward.itemId == ConsumableItemSystem.ITEM_ID_XP_TOME_MYSTERY))
            && (rules == raids ? destinationNavigator.RaidsArena() : destinationNavigator.Arena()) is { } navigate
            ? new((rules == raids ? GetMoreSourceType.TowersArena : GetMoreSourceType.Arena), title.Translate(),
                new IconPicture(icon), navigate)
            { IsOptionLocked = !unlocks.IsUnlocked(rules.UnlockItem) }
            : null;

    static IEnumerable<PlayerReward> Chests(ArenaRules rules) => rules.Tiers.TierModels.SelectMany(tier => Content(tier.ChanceReward));

    /// The possible contents of the barrels, the chests that the player gets after a certain number of arena victories.
    IEnumerable<PlayerReward> Barrels(ArenaRules rules) => rules.Rewards.VictoryMilestonesData.AllMilestones
        .SelectMany(milestone => milestone.Reward is { IsChanceReward: true } barrel
            ? Content(chests.ConvertToChanceReward(barrel)) : milestone.Reward is { } reward ? [reward] : []);

    static IEnumerable<PlayerReward> Content(ChanceReward? chest)
        => (chest?.PossibleRewards ?? []).SelectMany(group => group.Rewards).Select(reward => reward.reward);
}
