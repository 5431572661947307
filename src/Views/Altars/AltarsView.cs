/*
 * Coordinates the altar screen: it holds the altars' view models, shows one at a time and redraws
 * the stage, top bar, badges and sheet from it. Opening, tabs and dead ends go through ShowAltar,
 * which leaves the old altar, gives its target to the new one, subscribes to OnRefreshRequired and
 * calls Refresh. That chooses between ShowOffering and ShowDeadEnd. The main button leads through
 * HandleCtaClicked and a possible confirmation to Upgrade, which saves before it celebrates.
 * ShownAltar is null until an altar is shown and while one is being left, so handlers check it.
 */
using Engine;
using Engine.Input;
using Engine.Typography;
using Game.Characters;
using Game.Dragons;
using Game.Kit;
using Game.Offers;
using Game.Offers.Panels;
using Game.Saves;
using Game.Screens;
using Game.Screens.Controllers;
using Game.Screens.Routing;
using Game.StaticData.Colors;
using Game.Tutorials;
using Game.Widgets.Badges;
using Infrastructure.Signals;
using Infrastructure.Waiting;
using Infrastructure.Wiring;

namespace Game.Altars;

/// The altar screen, with a tab for each altar. The target character is kept when the tab changes, the sacrifices aren't.
public sealed class AltarsView : PresentableScreen, IUIControllerViewVoidPayload
{
    [Inject] readonly AltarDependencies services = null!;
    [Inject] readonly ISaveGameService saves = null!;
    [Inject] readonly AltarConfirmationDialogs confirmations = null!;
    [Inject] readonly MapScreensManager router = null!;
    [Inject] readonly IProjectContextSignalBus signals = null!;
    [Inject] readonly UIController<SacrificeCompletePopupView, VoidPayload> celebrations = null!;
    [Inject] readonly UIController<AltarTextInfoPopup, VoidPayload> help = null!;
    [Inject] readonly IColorsLibrary colors = null!;
    [Inject] readonly IIntroTutorialManager introTutorials = null!;
    [Inject] readonly OfferPopupCoordinator offerPopups = null!;

    /// <summary>
    /// What the screen was opened with. It is passed to the list of each altar shown, until the
    /// player chooses from the list himself.
    /// </summary>
    AltarOpenSignal request;
    /// <summary>
    /// True from the start of an upgrade until its popup is done. It blocks further upgrades and
    /// keeps offers from appearing in between.
    /// </summary>
    bool isCelebrating;

    public required bool isDragonAltar { get; init; }
    public required Tabs tabs { get; init; }
    public required PanelNotificationController[] tabBadges { get; init; }
    public required Button backButton { get; init; }
    public required Button infoButton { get; init; }
    public required AltarCurrencyPresenter currencyPresenter { get; init; }
    public required AltarSacrificeView stage { get; init; }
    public required Label stepGuideText { get; init; }
    public required AltarCharacterGrid list { get; init; }
    public required AscensionPotionsDisplayView potionsDisplay { get; init; }
    public required DragonShardsView shardsDisplay { get; init; }
    public required AltarActionView actionView { get; init; }
    public required SceneObject hideOnDeadEnd { get; init; }
    public required SceneObject showOnDeadEnd { get; init; }
    public required Label deadEndText { get; init; }
    public required ActionButton deadEndButton { get; init; }

    public BaseAltarViewModel? ShownAltar { get; private set; }

    public override bool IsSingleInstance => true;

    /// <summary>
    /// Created on first use, when the injected services and `isDragonAltar` are available, and then
    /// kept. The order must be that of the tabs.
    /// </summary>
    BaseAltarViewModel[] Altars => field ??= services.CreateAltars(isDragonAltar);

    /// <summary>
    /// Stores the altar and target shown now in place of the requested ones. The chosen sacrifices
    /// aren't stored.
    /// </summary>
    public override object? SaveState() => request with { altarType = ShownAltar?.Type, targetCharacter = ShownAltar?.TargetCharacter };

    public override void LoadState(object state)
    {
        request = state.AssertIs<AltarOpenSignal>();
        // A target counts only together with an altar type. A request that names a character but
        // no type opens the level-up altar without him.
        ShowAltar(request.altarType ?? AltarType.LevelUp, request.altarType is null ? null : request.targetCharacter);
    }

    protected override void OnCreate()
    {
        backButton.Clicked += Close;
        infoButton.Clicked += () => help.Show(new(), state: new AltarTextInfoPopup.State(ShownAltar?.Type ?? AltarType.LevelUp, isDragonAltar)).Forget();
        tabs.Changed += index =>
        {
            // ShowAltar sets ShownAltar before it sets the tab, so a change that comes from there
            // ends here instead of opening the altar again.
            if (Altars[index] != ShownAltar) ShowAltar(Altars[index].Type);
        };
        // Passes no character, so the target goes along to the altar that can remove the obstacle.
        deadEndButton.Clicked += () => ShowAltar(ShownAltar?.BlockReason?.AltarButtonType ?? AltarType.LevelUp);
        actionView.ctaButton.Clicked += HandleCtaClicked;
        list.Chosen += () => request = default;
    }

    protected override void OnGainedFocus()
    {
        if (ShownAltar is null) ShowAltar(AltarType.LevelUp);
        else if (ShownAltar.TargetCharacter is null) Refresh();
        else ShownAltar.Recount();
    }

    protected override void OnEnable()
    {
        // Gold affects just the price and the button, so the rest isn't redrawn.
        if (LocalPlayer is { } player) ListenWhileOn(() => player.onPlayerGoldChanged += ShowPrice, () => player.onPlayerGoldChanged -= ShowPrice);
        ListenWhileOn<JokerShardsConvertedSignal>(converted =>
        {
            if (ShownAltar?.TargetCharacter?.BaseId == converted.characterBaseId) ShownAltar.Recount();
        });
    }

    protected override void OnScreenClosing() => LeaveAltar();

    /// Opens an altar. Without a character, the current target is kept.
    void ShowAltar(AltarType type, ICharacter? character = null)
    {
        // Must be read before LeaveAltar, which clears both ShownAltar and its target.
        character ??= ShownAltar?.TargetCharacter;
        LeaveAltar();
        // An altar type that this screen doesn't have falls back to the first altar.
        var altar = ShownAltar = Altars.FirstOrDefault(other => other.Type == type) ?? Altars[0];
        tabs.Chosen = Array.IndexOf(Altars, altar);
        altar.SetTargetCharacter(character);
        list.Init(altar, request);
        actionView.HideAutoPanel();
        // Subscribed only after the target and the list are set, so events raised by those steps
        // don't redraw a half-prepared screen. The Refresh that follows draws everything once.
        ListenUntilNext(() => altar.OnRefreshRequired += Refresh, () => altar.OnRefreshRequired -= Refresh);
        Refresh();
        if (!isDragonAltar) introTutorials.TryPlayTutorial(IntroductionOf(altar.Type));
    }

    void LeaveAltar()
    {
        list.Leave();
        var left = ShownAltar;
        ShownAltar = null;                                        // otherwise the screen would refresh
        // Also ends pending questions: when a dialog for this altar is answered later,
        // AltarConfirmationDialogs finds no target and doesn't retry.
        left?.SetTargetCharacter(null);
    }

    void Refresh()
    {
        if (ShownAltar is not { } altar) return;
        var (target, blockReason) = (altar.TargetCharacter, altar.BlockReason);
        stage.Show(altar);
        currencyPresenter.Show(altar);
        // Pairs badges and altars by position. Without a target no tab is marked.
        foreach (var (badge, other) in tabBadges.Zip(Altars)) badge.SetExclamationNotification(target is not null && other.IsReadyFor(target));
        hideOnDeadEnd.SetActive(!showOnDeadEnd.SetActiveState(blockReason is not null));
        if (blockReason is null) ShowOffering(altar);
        else ShowDeadEnd(blockReason);
        SacrificeCompletePopupView.PrepareBackground(Object, colors, altar);
    }

    void ShowOffering(BaseAltarViewModel altar)
    {
        stepGuideText.Text = altar.StepGuideText;
        // Without a target both stay null, so the hero list appears first even at these altars.
        // Once a target is chosen, the potions or shards take the list's place.
        var (potions, shards) = altar.TargetCharacter is null ? default : (altar as AscensionAltarViewModel, altar as DragonRankUpAltarViewModel);
        potionsDisplay.Show(potions);
        shardsDisplay.Show(shards?.TargetCharacter);
        list.Refresh(isShown: potions is null && shards is null);
        ShowPrice();
    }

    void ShowDeadEnd(UpgradeUnavailableMessage blockReason)
    {
        deadEndText.Text = blockReason.Text;
        // The button appears only if the reason names an altar to go to; otherwise the text stands
        // alone.
        if (deadEndButton.Object.SetActiveState(blockReason.AltarButtonType is not null)) deadEndButton.Text = blockReason.AltarButtonType!.Value.ButtonText();
        // A refresh during an upgrade can end here as well; the offer is then left out so that it
        // doesn't get in the way of the celebration.
        if (isCelebrating || ShownAltar is not DragonAbilitiesAltarViewModel { MissingTooth: { } tooth }) return;
        signals.TryFire(tooth);
        offerPopups.TryShowInPlaceOf(MissingResource.From(tooth));
    }

    void ShowPrice()
    {
        if (ShownAltar is { } altar) actionView.Show(altar);
    }

    /// Handles a click on the altar's main button. Ignored while the previous upgrade is still being displayed, since the resources may be enough for another
    /// one.
    void HandleCtaClicked()
    {
        if (isCelebrating || ShownAltar is not { } altar) return;
        // Gold is checked before the question about valuable heroes, so nobody confirms a
        // sacrifice he can't pay for.
        if (altar.DoesPlayerHaveEnoughGold) confirmations.AskToOffer(altar, offer: () => Upgrade(altar).Forget());
        else actionView.AskForGold(router, altar.GoldCost);
    }

    async Task Upgrade(BaseAltarViewModel altar)
    {
        // Set before the first await, so a second click can't start another upgrade while this one
        // is saving or celebrating.
        isCelebrating = true;
        try
        {
            // Null means there is nothing to display. The `finally` block still resets the flag,
            // as it does after an exception; otherwise the main button would stay dead.
            if (altar.PerformCharacterUpgrade() is not { } result) return;
            actionView.HideAutoPanel();
            stage.PlayLevelUpAnimation();
            if (!result.ShouldShowDialog) return;
            await saves.TrySaveDurably();
            // The player may have left the screen during the save, in which case the popup is
            // skipped.
            if (IsDisplayedInStack) await celebrations.Show(new(), state: result);
        }
        finally { isCelebrating = false; }
    }

    static IntroTutorialType IntroductionOf(AltarType altar) => altar switch
    {
        AltarType.LevelUp => IntroTutorialType.LevelUp,
        AltarType.RankUp => IntroTutorialType.RankUp,
        AltarType.Ascend => IntroTutorialType.Ascend,
        _ => IntroTutorialType.UpgradeSkill,
    };
}
