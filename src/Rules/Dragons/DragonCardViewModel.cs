/*
 * Lets the player page through dragons and decides which parts of the card are visible. The
 * factory turns a request into a view model with a fixed list and view mode; after that, only the
 * index changes. Everything else is computed on each access from the index, the mode and the
 * player's data, so views must read it again when OnRefreshRequired is raised. That happens after
 * paging and after hatching.
 */
using Game.Altars;
using Game.Characters;
using Game.Characters.Growth;
using Game.Players;
using Game.StaticData.Economy;
using Game.Summons;
using Infrastructure.Formatting;

namespace Game.Dragons;

/// The details of one dragon in a list, with the actions that are possible.
public sealed class DragonCardViewModel
{
    readonly Factory factory;
    readonly List<ICharacter> dragons;
    readonly ViewMode viewMode;
    int currentDragonIndex;

    DragonCardViewModel(Factory factory, ShowDragonCardScreenSignal request)
    {
        (this.factory, viewMode) = (factory, request.ViewMode);
        // A dragon that isn't in the requested list is shown alone, without neighbours. If it is
        // in the list, it must pass the IsDragon filter as well, because its index is looked up in
        // the filtered list.
        dragons = request.Dragons.Contains(request.Dragon) ? [.. request.Dragons.Where(other => other.IsDragon)] : [request.Dragon];
        currentDragonIndex = dragons.IndexOf(request.Dragon);
    }

    public enum ViewMode { Normal = 0, ViewOnly = 1, MaximizedPreview = 2 }

    public sealed record Factory(ILocalPlayerProvider Players, IPlayerShardsManager Shards, IDragonsNotificationHelper News, ISummonHelper Summons)
    {
        public DragonCardViewModel Create(ShowDragonCardScreenSignal request) => new(this, request);
    }

    public event Action? OnRefreshRequired;

    /// The player's own dragon if it has hatched. Otherwise the dragon that is selected on this screen, with its default values.
    public ICharacter CurrDragon => Owned ?? dragons[currentDragonIndex];

    public bool HasNextCharacter => currentDragonIndex < dragons.Count - 1;
    public bool HasPreviousCharacter => currentDragonIndex > 0;

    public bool ShouldShowInteractiveComponents => viewMode == ViewMode.Normal;
    public bool ShouldShowMaxStatsNote => viewMode == ViewMode.MaximizedPreview;
    public bool ShouldShowAbilityLevels => !ShouldShowMaxStatsNote;
    /// <summary>
    /// At the highest rank no more shards are needed, so the slider disappears.
    /// </summary>
    public bool ShouldShowShardsSlider => ShouldShowInteractiveComponents && CurrDragon.Rank < DragonUpgradeCosts.MaxRank;
    public bool ShouldShowSummonButton => ShouldShowInteractiveComponents && Owned is null;
    /// <summary>
    /// Includes the view mode through ShouldShowSummonButton, so nothing can be hatched from a
    /// preview.
    /// </summary>
    public bool CanHatch => ShouldShowSummonButton && factory.News.CanPurchaseDragon(CurrDragon.BaseId);
    public string ShardSummonButtonText => factory.Shards.GetShardsCost(CurrDragon.BaseData).ToGameString();

    /// <summary>
    /// Null in the modes without interaction even if the player has the dragon, so that CurrDragon
    /// shows the one from the request. In normal mode it is looked up each time, so CurrDragon
    /// changes to the player's own dragon as soon as it has hatched.
    /// </summary>
    ICharacter? Owned => ShouldShowInteractiveComponents
        ? factory.Players.LocalPlayer?.CharactersLookupService.CharactersByBaseId.Get(dragons[currentDragonIndex].BaseId) : null;

    /// <summary>
    /// Tells whether the dragon has anything left to gain at this altar. Whether the player can
    /// afford it now is decided by ShouldShowNotification.
    /// </summary>
    public bool ShouldShowButton(AltarType altar) => Owned is { } dragon && altar switch
    {
        AltarType.LevelUp => dragon.Level < CharacterGrowthTables.HIGHEST_DRAGON_LEVEL,
        AltarType.RankUp => dragon.Rank < DragonUpgradeCosts.MaxRank,
        AltarType.Abilities => dragon.CanUpgradeAnyAbility(),
        _ => false,
    };

    public bool ShouldShowNotification(AltarType altar) => altar switch
    {
        AltarType.LevelUp => factory.News.CanLevelUpDragon(CurrDragon),
        AltarType.RankUp => factory.News.CanRankUpDragon(CurrDragon.BaseId),
        AltarType.Abilities => factory.News.CanUpgradeAbilityForDragon(CurrDragon),
        _ => false,
    };

    public void OnNextCharacterClicked() => Turn(+1);
    public void OnPreviousCharacterClicked() => Turn(-1);

    /// Hatches the dragon. Null if the player has too few shards.
    public SummonOutcome? TryHatch()
    {
        // CanHatch comes first, so that no summon is attempted if the card doesn't allow it. A
        // summon that returns null raises no refresh.
        if (!CanHatch || factory.Summons.PerformShardsSummon(CurrDragon.BaseId) is not { } outcome) return null;
        OnRefreshRequired?.Invoke();
        return outcome;
    }

    void Turn(int pages)
    {
        // Paging stops at both ends instead of wrapping around: with three dragons, a step forward
        // from index 2 stays at 2. The refresh is raised even then.
        currentDragonIndex = Math.Clamp(currentDragonIndex + pages, 0, dragons.Count - 1);
        OnRefreshRequired?.Invoke();
    }
}
