using Game.Campaign;
using Game.Currencies;
using Game.Players;

namespace Game.PlayModes;

/// Base class for the entries in the list of game modes. A mode is locked until its unlock condition is met, and marked as new until the player opens it.
public abstract class PlayModesListItemViewModelBase(PlayModeType itemType, IUnlockConditionsManager unlocks, IPlayModesManager playModes)
    : IPlayModesListItemViewModel
{
    public PlayModeType ItemType => itemType;
    public abstract string Title { get; }
    public virtual string Hint => "";
    public abstract (string Landscape, string Figure) Picture { get; }
    public virtual bool IsFigureBig => false;
    public virtual bool ShouldPlayModeAppear => true;
    public virtual IReadOnlyList<TopPanelCurrency> PanelCurrencies => [];
    public virtual Func<long>? TimerRefreshMethod => null;
    public virtual bool ShouldShowRibbon => false;
    public virtual bool ShouldShowNotification => false;
    public virtual bool IsNew => !playModes.DidVisitPlaymode(itemType);
    public bool IsLocked => Lock is { } key && !unlocks.IsUnlocked(key);
    public string? LockedText => Lock is { } key ? unlocks.LockedFeatureTooltipText(key) : null;

    UnlockItemType? Lock => itemType switch
    {
        PlayModeType.RuzOriArena => UnlockItemType.RuzOriArena,
        PlayModeType.Rovuvode => UnlockItemType.Rovuvode,
        PlayModeType.GuildBoss => UnlockItemType.Guilds,
        PlayModeType.PhantomTrials => UnlockItemType.PhantomTrials,
        PlayModeType.Vazovidi => UnlockItemType.Vazovidi,
        PlayModeType.TowersArena => UnlockItemType.TowersArena,
        _ => null,
    };

    public void HandleOnClick()
    {
        InternalHandleClick();
        MarkAsVisited();
    }

    /// Opens the play mode's screen.
    protected abstract void InternalHandleClick();
    protected virtual void MarkAsVisited() => playModes.MarkAsVisitedIfNeeded(itemType);
}
