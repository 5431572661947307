using Game.Characters;
using Game.Fusion;
using Game.Players;

namespace Game.Summons.List;

/// The lists of available summons, heroes to summon for shards, and fusions.
public sealed class SummonListViewModel(
    ILocalPlayerProvider players, IPlayerSummonManager summonManager, IPlayerShardsManager playerShardsManager, ICharacterFactory characterFactory,
    IFusionManager fusionManager, IDragonFusionManager dragonFusionManager)
{
    readonly List<SummonInstanceData> summons = [];
    readonly List<FusionEventInstance> fusionEvents = [];
    readonly List<int> shardedCharacterIds = [];

    public event Action? OnRefresh;

    public SummonListViewType ListViewType { get; private set; }

    /// The summons of heroes or those of dragons, depending on the current tab.
    public IReadOnlyList<SummonInstanceData> Summons => [.. summons.Where(summon => summon.IsDragonSummon == ListViewType.IsDragonViewType())];
    public IReadOnlyList<FusionEventInstance> FusionEvents => fusionEvents;

    /// The characters that the player can summon for shards, with their initial rank and level.
    public IReadOnlyList<ICharacter> ShardedCharacters { get; private set; } = [];

    public string TitleKey => ListViewType.IsDragonViewType() ? "Summon.DragonTavern" : "Summon.Tavern";
    public bool ShouldShardsTabShowNotification => ShardedCharacters.Any(character => playerShardsManager.HasEnoughShardsToPurchase(character.BaseId));
    public bool ShouldFusionsTabShowNotification => fusionEvents.Any(activeEvent => activeEvent.EndTime > 0
        && CurrFusionManager.IsFusionEventActive(activeEvent));

    ITypelessBaseFusionManager CurrFusionManager => ListViewType.IsDragonViewType() ? dragonFusionManager : fusionManager;

    /// Updates the lists of summons and fusion events from the player's current data, and selects a tab of the summoning screen.
    public void Init(SummonListViewType type)
    {
        ListViewType = type;
        summonManager.RefreshFeaturedSummonEvents();
        summons.Clear();
        summons.AddRange(
            from summon in players.LocalPlayer!.data.summonsData
            let config = summon.Config
            where summonManager.IsOpen(summon)
            orderby config.isHeroPoolSummon descending, config.HasTimeLimit descending, config.sortingOrder
            select summon);
        playerShardsManager.PopulateShardedCharacterIds(shardedCharacterIds);
        ShardedCharacters = [.. shardedCharacterIds.Select(id => characterFactory.CreateWithBaseInitials(id, player: null))];
        CurrFusionManager.PopulateTavernFusionEventsByOrder(fusionEvents);
        OnRefresh?.Invoke();
    }

    /// Selects a tab of the summoning screen, such as heroes, dragons or fusions, without updating the lists.
    public void OnTabSelected(SummonListViewType type)
    {
        if (ListViewType == type) return;
        ListViewType = type;
        OnRefresh?.Invoke();
    }

    public void OnLimitTimerExpired(SummonInstanceData summon)
    {
        if (summons.Remove(summon)) OnRefresh?.Invoke();
    }

    public void OnLimitTimerExpired(FusionEventInstance fusion)
    {
        if (fusionEvents.Remove(fusion)) OnRefresh?.Invoke();
    }
}
