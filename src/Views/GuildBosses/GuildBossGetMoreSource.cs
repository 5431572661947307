/*
 * Offers one entry that leads to the guild screen's boss tab, if a chest of the spider boss can
 * hold a reward that the asking view model matches.
 */
using Game.Campaign;
using Game.GetMore;
using Game.Kit.Surfaces;
using Game.QuickGo;
using Infrastructure.Localization;
using Infrastructure.Signals;

namespace Game.GuildBosses;

/// Lists the daily guild boss as a source of its chests' content.
sealed class GuildBossGetMoreSource(GuildBossesDataObject bosses, GuildBossChestFactory chestFactory, IUnlockConditionsManager unlocks,
    IProjectContextSignalBus signals)
    : IGetMoreSource
{
    public IReadOnlyList<GetMoreSourceType> Types => [GetMoreSourceType.GuildBoss];

    public IEnumerable<GetMoreGenericListItemViewModel?> Find(GetMoreSourceType type, GetMoreGenericViewModel viewModel) => !CanBring(viewModel) ? [] :
    [
        new(type, "Playmode.GuildBoss".Translate(), new IconPicture("area-spider"),
            () => signals.TryFire(new ShowGuildTabSignal(GuildScreenTab.Bosses))) { IsOptionLocked = !unlocks.IsUnlocked(UnlockItemType.Guilds) },
    ];

    /// <summary>
    /// Makes the chest of every reward row at every difficulty, without a faction group, until one
    /// possible reward matches. Missing difficulty data counts as no rows and a null chest as no
    /// match, but bossesData must have an entry for the spider.
    /// </summary>
    bool CanBring(GetMoreGenericViewModel viewModel) => bosses.bossesData[GuildBossType.Spider]!.difficultyData
        .SelectMany(difficulty => difficulty.Value?.rewards ?? [])
        .Select(row => chestFactory.Make(row.reward, GuildBossType.Spider, factionGroup: null))
        .Any(chest => chest?.PossibleRewards.SelectMany(group => group.Rewards).Any(reward => viewModel.IsMatchingReward(reward.reward)) == true);
}
