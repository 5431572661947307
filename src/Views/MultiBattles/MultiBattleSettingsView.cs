/*
 * Runs the settings dialog of a series of battles. UpdatePayload loads the battle into the view
 * model and sets the toggles from its config, and the handlers from OnCreate write the player's
 * changes back through the view model. Refresh is the common path after a change: it rereads the
 * limit, has Pick set the number, and updates the start button and the queue badge. It runs for a
 * new payload, a changed cost option, a changed inventory and when the dialog gains focus.
 */
using Engine.Input;
using Engine.Typography;
using Game.Artifacts.Selling;
using Game.Currencies;
using Game.Kit;
using Game.Players;
using Game.Saves;
using Game.Screens;
using Game.Screens.Controllers;
using Game.Screens.Dialogs;
using Game.Stages;
using Game.Widgets.Badges;
using Infrastructure.Localization;
using Infrastructure.Waiting;
using Infrastructure.Wiring;

namespace Game.MultiBattles;

/// The settings of a series of battles: their number, the conditions for stopping, and the cost.
public sealed class MultiBattleSettingsView : PresentableScreen, IUIControllerView<ShowMultiBattleSettingsSignal>
{
    [Inject] readonly MultiBattleSettingsViewModel viewModel = null!;
    [Inject] readonly MultiBattleHeroQueue queue = null!;
    [Inject] readonly IUIController<MultiBattleQueuePayload> queueScreen = null!;
    [Inject] readonly IUIController<ArtifactSellingFilterPayload> sellingFilter = null!;
    [Inject] readonly IPlayerDailyDataManager daily = null!;

    /// The selected and the highest possible number of battles that are fought automatically, one after another. If they are equal, they stay equal when the
    /// limit changes.
    int amount, most;

    public required Button lessButton { get; init; }
    public required Button moreButton { get; init; }
    public required Slider amountSlider { get; init; }
    public required Toggle stopOnLoseToggle { get; init; }
    public required Toggle stopWhenAllReachMaxLevelToggle { get; init; }
    public required Toggle useRefillToggle { get; init; }
    public required Toggle useDiamondsToggle { get; init; }
    public required Toggle sellArtifactsToggle { get; init; }
    public required Button artifactSellingFilterButton { get; init; }
    public required Button heroQueueButton { get; init; }
    public required PanelNotificationController heroQueueBadge { get; init; }
    public required Label noTokensText { get; init; }
    public required ButtonWithRewardBooster startButton { get; init; }

    public override bool IsFullScreen => false;

    public void UpdatePayload(ShowMultiBattleSettingsSignal payload)
    {
        // Must come first, because the config, the battle and the other properties used below are
        // read from the view model once it has handled the signal.
        viewModel.HandleShowSignal(payload);
        var (kind, config) = (viewModel.ConfigType, viewModel.Config);
        if (kind.IsHeroQueueRelevant) queue.RestoreQueueFromSnapshot(viewModel.Battle.ActiveStartRules);
        Offer(stopOnLoseToggle, config.shouldStopOnLose, isShown: true);
        Offer(stopWhenAllReachMaxLevelToggle, config.shouldStopWhenAllReachMaxLevel, viewModel.IsXpRelevant);
        Offer(useRefillToggle, config.shouldUseRefill, kind.IsEnergyRelevant);
        Offer(useDiamondsToggle, config.shouldUseDiamonds, kind.IsEnergyRelevant);
        Offer(sellArtifactsToggle, viewModel.IsArtifactSellingEnabled, viewModel.ShouldShowArtifactSellingOptions);
        heroQueueButton.Object.SetActive(kind.IsHeroQueueRelevant);
        startButton.Split.HasDropDown = viewModel.ShouldShowRewardBoosters;

        TopPanelCurrency[] tokens = kind.IsUsingTokens ? [TopPanelCurrency.MultiBattleCurrency] : [];
        TopPanelController!.SetState(new([], [TopPanelCurrency.Energy, .. tokens, TopPanelCurrency.Diamond]));
        TopPanelController.UpdateBattleCurrency(viewModel.BattleCurrencyType);
        Refresh();
    }

    protected override void OnCreate()
    {
        lessButton.Clicked += () => Pick(amount - 1);
        moreButton.Clicked += () => Pick(amount + 1);
        (amountSlider.IsWhole, amountSlider.Minimum) = (true, 0);
        // The slider can be dragged to 0, but Pick clamps the number to 1 and puts the slider back
        // there.
        amountSlider.Changed += value => Pick((int)value);
        stopOnLoseToggle.Changed += isOn => viewModel.Config.shouldStopOnLose = isOn;
        stopWhenAllReachMaxLevelToggle.Changed += isOn => viewModel.Config.shouldStopWhenAllReachMaxLevel = isOn;
        // The two cost options go through Change, so that the limit, the cost and the start button
        // are worked out again. The stop conditions above only need storing.
        useRefillToggle.Changed += isOn => Change(() => viewModel.Config.shouldUseRefill = isOn);
        useDiamondsToggle.Changed += isOn => Change(() => viewModel.Config.shouldUseDiamonds = isOn);
        sellArtifactsToggle.Changed += isOn => viewModel.IsArtifactSellingEnabled = isOn;
        artifactSellingFilterButton.Clicked += () => sellingFilter.Show(new(viewModel.Battle)).Forget();
        heroQueueButton.Clicked += HeroQueueClicked;
        startButton.Split.Button.Clicked += () => viewModel.Start(amount, makeWay: Close);
    }

    /// Updates the cost and the start button for a series of automatically repeated battles when the player's inventory changes. He also gets new battle
    /// tokens at midnight.
    protected override void OnEnable()
    {
        if (LocalPlayer is { } player) ListenWhileOn(() => player.onPlayerInventoryChanged += Refresh, () => player.onPlayerInventoryChanged -= Refresh);
    }

    /// <summary>
    /// The hero queue may have changed on the screen that covered this dialog, and the badge shows
    /// its count.
    /// </summary>
    protected override void OnGainedFocus() => Refresh();

    static void Offer(Toggle toggle, bool isOn, bool isShown)
    {
        // A Changed event at this point would write the value straight back, and for the cost
        // options it would run Refresh in the middle of UpdatePayload.
        toggle.SetQuietly(isOn);
        // The toggle's parent is the whole row, so icon and text go with it, as does the filter
        // button in the selling row.
        toggle.Object.Parent!.SetActive(isShown);
    }

    void Change(Action setting)
    {
        setting();
        Refresh();
    }

    void Refresh()
    {
        // Has to be compared before most is overwritten. At first both are 0, so the highest
        // number is preselected. A choice of 10 out of 10 becomes 6 when the limit falls to 6, and
        // 8 when it then rises to 8, while 4 out of 10 stays 4 in both cases.
        var wasAtLimit = amount == most;
        // At least 1, even if no battle is possible, because Math.Clamp in Pick throws if its
        // upper bound is below its lower bound of 1. Whether the player may start is decided
        // separately by ShouldAllowToStart.
        amountSlider.Maximum = most = Math.Max(1, viewModel.MaxBattles);
        Pick(wasAtLimit ? most : amount);
        startButton.SetupMultiBattle(viewModel.Config);
        startButton.IsInteractable = viewModel.ShouldAllowToStart;
        noTokensText.Text = viewModel.ShouldAllowToStart ? ""
            : $"{"MultiBattle.MoreTokensIn".Translate()} {TimeFormatter.FormatTimer(daily.secondsToRefresh, shorten: false, requestedTimeUnitsCount: 1)}";
        if (queue.SerialIds.Count > 0) heroQueueBadge.SetDynamicWidthNotificationText($"{queue.SerialIds.Count}");
        else heroQueueBadge.DisableAll();
    }

    void Pick(int wanted)
    {
        amountSlider.Value = amount = Math.Clamp(wanted, 1, most);
        (lessButton.Interactable, moreButton.Interactable) = (amount > 1, amount < most);
        startButton.Split.Button.Text = $"{"Start".Translate()} ×{amount}";
    }

    void HeroQueueClicked()
    {
        var battle = viewModel.Battle;
        // While the party has a free place, the queue screen opens with its own list of the
        // starting army. A full party leaves the queue nothing to fill, so a dialog is shown
        // instead, and accepting it closes the settings.
        if (battle.localPlayerStartingArmy.Count < IPlayer.PARTY_MAX_SIZE)
        {
            queueScreen.Show(new([.. battle.localPlayerStartingArmy], battle.ActiveStartRules)).Forget();
            return;
        }
        CharacterAlertDialog.LoadDialog(
            "MultiBattle.QueueFullPartyDesc".Translate(), "MultiBattle.QueueFullParty".Translate(), "MultiBattle.QueueFullPartyConfirm".Translate(), "Cancel",
            sentiment: CharacterAlertDialog.DialogSentiment.Positive).onAccept += Close;
    }
}
