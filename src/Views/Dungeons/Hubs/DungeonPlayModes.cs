/*
 * Supplies two entries for the list of game modes, one for the dungeons and one for the phantom
 * portal. Both pass their mode to the shared base class and answer a click by firing
 * ShowDungeonsSignal, the first without a category and the second with Phantom. Notifications of
 * the dungeons entry come from the tabs of the category provider.
 */
using Game.Campaign;
using Game.Currencies;
using Game.Dungeons.List;
using Game.Home;
using Game.Players;
using Game.PlayModes;
using Game.QuickGo;
using Infrastructure.Localization;
using Infrastructure.Signals;
using static Game.Widgets.Badges.PanelNotificationController;

namespace Game.Dungeons.Hubs;

/// The dungeons in the list of game modes. A category that the player hasn't visited yet also shows a badge on the Battle button.
sealed class RovuvodePlayModesListItemViewModel(IUnlockConditionsManager unlocks, IPlayModesManager playModes,
    RovuvodeCategoriesViewModelProvider categories, IProjectContextSignalBus signals)
    : PlayModesListItemViewModelBase(PlayModeType.Rovuvode, unlocks, playModes), IBattleButtonBadge
{
    public override string Title => "Playmode.Dungeons".Translate();
    public override (string Landscape, string Figure) Picture => ("dungeon", "mirebeard");
    public override bool IsFigureBig => true;
    public override bool ShouldShowNotification => categories.ShouldAnyTabShowNotification;

    /// <summary>
    /// Unlike the property of the same name, this also requires the mode to be unlocked, so the
    /// Battle button doesn't point to something the player can't enter. It is implemented
    /// explicitly because a class can't have a property and a method with one name.
    /// </summary>
    NotificationType? IBattleButtonBadge.ShouldShowNotification() =>
        !IsLocked && categories.ShouldAnyTabShowNotification ? NotificationType.Exclamation : null;

    protected override void InternalHandleClick() => signals.TryFire(new ShowDungeonsSignal());
}

sealed class PhantomTrialsPlayModesListItemViewModel(IUnlockConditionsManager unlocks, IPlayModesManager playModes, IProjectContextSignalBus signals)
    : PlayModesListItemViewModelBase(PlayModeType.PhantomTrials, unlocks, playModes)
{
    public override string Title => "Playmode.PhantomPortal".Translate();
    public override (string Landscape, string Figure) Picture => ("tainted", "lord-amethyst");
    public override IReadOnlyList<TopPanelCurrency> PanelCurrencies => [TopPanelCurrency.PhantomCrystals];

    protected override void InternalHandleClick() => signals.TryFire(new ShowDungeonsSignal(RovuvodeCategory.Phantom));
}
