/*
 * Shows the current boss of one category and keeps him up to date. UpdatePayload sets the
 * category, Load asks the view model for the cycle, and the view model's OnDataLoaded event leads
 * to Show, which redraws everything. Battle reports, guild news, a restored connection and the end
 * of the timer all go through Load again. The rows hand their clicks back to this view, which
 * decides between collecting, fighting and explaining. While chests are being collected, guild
 * news and further actions are ignored.
 */
using Engine;
using Engine.Building;
using Engine.Input;
using Engine.Layout;
using Engine.Typography;
using Game.Art;
using Game.Artifacts;
using Game.Bars;
using Game.Characters;
using Game.Cloud;
using Game.Currencies;
using Game.Guides;
using Game.GuildBosses.Dialogs;
using Game.Guilds;
using Game.Identity;
using Game.Kit;
using Game.Screens;
using Game.Screens.Controllers;
using Game.Screens.Dialogs;
using Game.Shell.Loading;
using Game.StaticData;
using Game.Widgets.Artifacts;
using Game.Widgets.Backgrounds;
using Game.Widgets.FloatingLabels;
using Game.Widgets.Timers;
using Game.Wording;
using Infrastructure.Clocks;
using Infrastructure.Cloud;
using Infrastructure.Localization;
using Infrastructure.Signals;
using Infrastructure.Waiting;
using Infrastructure.Wiring;
using static Game.GuildBosses.GuildBossStateHelper;

namespace Game.GuildBosses.List;

/// The screen of a guild boss with his six difficulties.
public sealed class GuildBossListView : PresentableScreen, IUIControllerView<GuildBossCategory>, ILayout
{
    [Inject] readonly GuildBossListViewModel viewModel = null!;
    [Inject] readonly GuildBossesDataObject bosses = null!;
    [Inject] readonly Services.GuildBossBattleOutputHandler reports = null!;
    [Inject] readonly GuildBossRewardsDialogUIController rewards = null!;
    [Inject] readonly GuildBossAttackerLogDialogUIController attackers = null!;
    [Inject] readonly ICharacterGuidesDataProvider guides = null!;
    [Inject] readonly IQuickLabelPopper labels = null!;
    [Inject] readonly IProjectContextSignalBus signals = null!;
    [Inject] readonly GuildChangeMonitor guildChanges = null!;
    [Inject] readonly ILocalArenaPlayerProvider arenaPlayers = null!;
    [Inject] readonly ITimeProvider clock = null!;
    [Inject] readonly IInternetConnectionManager connection = null!;
    [Inject] readonly IErrorDialogs errorDialogs = null!;
    [Inject] readonly ILocalLoadingOverlayProvider overlayProvider = null!;
    /// <summary>
    /// Null until Show has drawn a boss, so LayOut must cope without it. Each Show replaces it,
    /// because clearing the scenery removes the old one.
    /// </summary>
    SceneObject? figure;

    public required SceneObject scenery { get; init; }
    public required SceneObject titlePlace { get; init; }
    public required Label subTitle { get; init; }
    public required SceneObject timeRemaining { get; init; }
    public required Button guideButton { get; init; }
    public required Column rows { get; init; }
    public required Label setsTitle { get; init; }
    public required ArtifactSetsDisplayView sets { get; init; }
    public required Button collectAllButton { get; init; }
    public required SceneObject waiting { get; init; }

    public required TopPanelController topPanel { get; init; }
    public required SceneObject page { get; init; }

    public void UpdatePayload(GuildBossCategory payload)
    {
        // Must come first, since the currency for the top panel is read from the view model right
        // after.
        viewModel.Init(payload);
        topPanel.SetState(new([viewModel.Currency], [TopPanelCurrency.Diamond]));
    }

    /// Enlarges the picture of the guild boss if the list of difficulties is beside it instead of below.
    public void LayOut()
    {
        var isFree = SidePanelLayout.WidthBeside(Object) > 0;
        figure?.Top(0, 0, y: isFree ? 860 : 520).Scale = new(isFree ? 2 : 1);
    }

    protected override void OnCreate()
    {
        // Handlers on the view's own buttons are added once here, whereas those on longer-lived
        // services are paired with their removal in OnEnable.
        collectAllButton.Clicked += () => Collect(GuildBossDifficultyExtensionMethods.ORDERED);
        guideButton.Clicked += () =>
        {
            if (guides.GetForGuildBoss(viewModel.BossType) is { } guide) signals.TryFire(new ShowGuideSignal(guide, "GuildBossTitle"));
        };
    }

    protected override void OnEnable()
    {
        // Subscribed before Load is called below, so that the result of that load reaches Show.
        ListenWhileOn(() => viewModel.OnDataLoaded += Show, () => viewModel.OnDataLoaded -= Show);
        ListenWhileOn(() => reports.OnBattleReported += Load, () => reports.OnBattleReported -= Load);
        ListenWhileOn(() => guildChanges.GuildChanged += OnGuildChanged, () => guildChanges.GuildChanged -= OnGuildChanged);
        ListenWhileOn(() => arenaPlayers.OnArenaPlayerGuildChanged += OnPlayerGuildChanged,
            () => arenaPlayers.OnArenaPlayerGuildChanged -= OnPlayerGuildChanged);
        ListenWhileOn(() => connection.OnInternetConnectionChanged += OnConnectionChanged, () => connection.OnInternetConnectionChanged -= OnConnectionChanged);
        rows.Object.Get<Scroll>()!.ScrollToTop();
        Load();
    }

    /// <summary>
    /// OnPlayerGuildChanged ignores changes while another screen has the focus, so the guild is
    /// checked again when the focus returns.
    /// </summary>
    protected override void OnGainedFocus()
    {
        if (!StackManager.IsScreenAboutToShow) OnPlayerGuildChanged();
    }

    /// Closes the screen if the player is no longer in a guild.
    void OnPlayerGuildChanged(string? _ = null)
    {
        // An unknown player, with LocalArenaPlayer null, doesn't close the screen. Only a known
        // player without a guild does.
        if (IsFocused && arenaPlayers.LocalArenaPlayer is { HasGuild: false }) CloseIfShowing();
    }

    /// Loads the current guild boss. If the previous boss has left, a loading animation is shown until the next one is loaded.
    void Load()
    {
        // While the shown cycle is still valid, the old rows stay in place during the load, so a
        // refresh doesn't flash the spinner.
        waiting.SetActive(!viewModel.IsCycleShown);
        if (!viewModel.IsCycleShown) rows.Object.Clear();
        _ = Run(async token =>
        {
            // Success needs no step here, as Show is called through OnDataLoaded. On failure the
            // dialog gets Load for another try and CloseIfShowing for leaving.
            if (!await viewModel.LoadCycleData(token)) errorDialogs.DisplayConnectionError(Load, CloseIfShowing);
        });
    }

    /// Updates the boss when another guild member has fought him.
    void OnGuildChanged(GuildNewsTopic topic)
    {
        if (topic == GuildNewsTopic.Bosses && !viewModel.IsCollectingRewards) Load();
    }

    /// Loads the guild boss when the connection is restored, if the previous one has left meanwhile.
    void OnConnectionChanged()
    {
        if (connection.IsConnectedToInternet && !viewModel.IsCycleShown) Load();
    }

    /// <summary>
    /// Redraws the whole screen from the view model, and can run any number of times. If the cycle,
    /// the boss type's data or the easy boss is missing, it returns before changing anything, so a
    /// spinner that is showing stays.
    /// </summary>
    void Show()
    {
        if (viewModel.Cycle is not { } cycle || bosses.bossesData[cycle.bossType] is not { } type
            || viewModel.BossAt(GuildBossDifficulty.Easy) is not { } easy) return;
        waiting.SetActive(false);
        // The easy boss supplies the name and figure for the whole screen, while each row uses the
        // boss of its own difficulty.
        var master = DataLoader.GetCharactersBaseDataByID(easy.characterId);
        // The faction group's scenery takes precedence over the boss type's default, which is used
        // when the cycle has no group.
        scenery.Clear().HostLandscape(PanelBackgroundsData.All.backgrounds[cycle.Group?.ToBattleScenery() ?? type.defaultScenery])
            .BlockTouches().FromEdgeToEdge();
        figure = scenery.Child("Figure");
        figure.Actor(master.CharClass, 170);
        // Gives the new figure its position and scale, which it has only once LayOut has run, so
        // it must be assigned before.
        LayOut();
        titlePlace.Clear().SceneTitle(master.LocalizedName);
        subTitle.Text = cycle.hasFactionGroup ? bosses.RuleText(cycle.Group) : "";
        ShowTime(cycle);
        guideButton.Object.SetActive(guides.GetForGuildBoss(cycle.bossType) is not null);
        collectAllButton.Object.SetActive(viewModel.HasRewardsToCollect);
        // Rows read their data only on creation, so they are replaced rather than updated.
        rows.Object.Clear();
        // Keeps the order of ORDERED and leaves out a difficulty for which the view model has no
        // boss.
        foreach (var difficulty in GuildBossDifficultyExtensionMethods.ORDERED)
            if (viewModel.BossAt(difficulty) is { } boss) rows.Child($"{difficulty}").Top(650, GuildBossListItem.Height)
                .Add(new GuildBossListItem { difficulty = difficulty, boss = boss, screen = this });
        ShowSets(viewModel.PossibleArtifactSets);
    }

    /// Shows the artifact sets that the guild boss can give as rewards. Sets of accessories with the same bonus for different factions are represented by one
    /// icon.
    void ShowSets(IReadOnlyList<ArtifactSetData> possible)
    {
        // A single set of type Artifacts is enough for the artifact title. An empty list gets the
        // accessory title.
        setsTitle.Text = (possible.Any(set => set.SetType == ArtifactSetType.Artifacts)
            ? "Guild.PossibleArtifactSets" : "Guild.PossibleAccessorySets").Translate();
        // Grouped sets share the key (GroupId, 0), so ids 1, 2 and 3 of one group become one icon,
        // the first of them. Sets without a group keep their own id in the key and all stay. The
        // dictionary supplies the full list of sets behind each grouped icon.
        sets.LoadArtifactSets(possible.DistinctBy(set => (set.GroupId, set.HasGroup ? 0 : set.Id)),
            possible.Where(set => set.HasGroup).GroupBy(set => set.GroupId)
                .ToDictionary(group => group.Key, group => (IReadOnlyCollection<ArtifactSetData>)[.. group]));
    }

    void ShowTime(GuildBossCycleData cycle)
    {
        // The state is fixed when the chip is made, so the countdown ends at the next turn instead
        // of running on. If the boss starts in 60 seconds and stays for an hour, SecondsLeftIn
        // falls to 0 at the start, where SecondsLeft would jump to 3600.
        var state = cycle.CurrEventState(clock);
        var prefix = state switch { EventState.Active => "General.TimeRemaining", EventState.Upcoming => "Guilds.StartsIn", _ => "Guilds.Ended" };
        // The doubled braces leave a literal {time} in the text for the chip to fill in. When the
        // countdown ends, LoadSoon loads again, and the Show that follows makes a new chip for the
        // new state.
        timeRemaining.Clear().TimeChip(() => cycle.SecondsLeftIn(state, clock), $"{prefix.Translate()} {{time}}",
            onEnd: () => LoadSoon().Forget(), isStrict: cycle.SecondsLeft(clock) > 0);
    }

    /// Opens the chests that the player has earned against the guild boss on these difficulties. An overlay blocks all other input meanwhile.
    void Collect(IReadOnlyList<GuildBossDifficulty> difficulties) => _ = Run(async token =>
    {
        // Checked before an overlay is taken, so a second tap during collecting does nothing.
        if (viewModel.IsCollectingRewards) return;
        var overlay = overlayProvider.Get(page);
        overlay.StartLoading();
        // The overlay is stopped and released even if collecting throws or is cancelled, otherwise
        // the page would stay blocked.
        try { await viewModel.Collect(difficulties, token); }
        finally
        {
            overlay.StopLoading();
            overlayProvider.Release(overlay);
        }
    });

    /// Loads the next guild boss with a short delay after the previous one has left, so that the new boss's cycle has certainly begun.
    async Task LoadSoon()
    {
        await Loop.Delay(1, unscaled: true, DestroyToken);
        // The screen may have been turned off during the delay. OnEnable loads anyway when it
        // comes back.
        if (IsOn) Load();
    }

    /// Collects the chests if there are any, otherwise starts a battle.
    internal void PerformAction(GuildBossListItem row)
    {
        if (viewModel.IsCollectingRewards) return;
        // The order matters: this row's chests are collected first, and chests on any other
        // difficulty hold back the battle with a hint to claim them. Only with nothing left to
        // collect does the connection decide whether the battle starts or an error dialog offers
        // it again.
        if (viewModel.GetUncollectedRewardsCount(row.difficulty) > 0) Collect([row.difficulty]);
        else if (viewModel.HasRewardsToCollect) labels.PopQuickLabel(row, "Guilds.ClaimAllRewards".Translate(), playSound: true);
        else if (!connection.IsConnectedToInternet) errorDialogs.DisplayConnectionError(() => viewModel.StartBattle(row.difficulty));
        else viewModel.StartBattle(row.difficulty);
    }

    /// <summary>
    /// Without a cycle, CurrEventState gives Upcoming, so the label says that the boss hasn't
    /// started yet. During an active cycle the lock comes from the difficulty, so the text depends
    /// on it.
    /// </summary>
    internal void ExplainLock(GuildBossListItem row) => labels.PopQuickLabel(row, viewModel.Cycle.CurrEventState(clock) switch
    {
        EventState.Active => GameConsts.GuildBoss.LockedPopupText(row.difficulty),
        EventState.Upcoming => "Guilds.NotStartedYetLabel".Translate(),
        _ => "Guilds.EndedLabel".Translate(),
    }, playSound: true);

    /// <summary>
    /// Rows exist only after Show has found a cycle, which is why Cycle isn't checked for null
    /// here.
    /// </summary>
    internal void ShowRewards(GuildBossListItem row, int bossHealth) =>
        rewards.Show(new(viewModel.Category, viewModel.Cycle!.id!, viewModel.BossType, row.difficulty, bossHealth, viewModel.FactionGroup)).Forget();

    /// <summary>
    /// Uses the same kind of request as the rewards dialog, but passes 0 instead of the boss's
    /// health.
    /// </summary>
    internal void ShowAttackers(GuildBossListItem row) =>
        attackers.Show(new(viewModel.Category, viewModel.Cycle!.id!, viewModel.BossType, row.difficulty, 0, viewModel.FactionGroup)).Forget();
}
