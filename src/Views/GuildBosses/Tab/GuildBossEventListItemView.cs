/*
 * Draws one guild boss, daily or weekly, as a clickable panel with rules, countdown, crests and a
 * way into battle. OnEnable subscribes to data and connection changes and calls
 * StartRefreshCycleData, which draws at once through Refresh and, if no boss is present, loads the
 * current cycle and draws again. Refresh rebuilds the whole panel and stores the badge, chest and
 * fight button, so that RefreshNotification can later switch these without a rebuild. When the
 * countdown ends, RefreshSoon starts the same path again, which is how the next boss or state
 * appears.
 */
using Engine;
using Engine.Building;
using Engine.Typography;
using Game.Bars;
using Game.Characters;
using Game.Cloud;
using Game.Currencies;
using Game.GuildBosses.Services;
using Game.Kit;
using Game.StaticData;
using Game.StaticData.Colors;
using Game.StaticData.Icons;
using Game.Widgets.Backgrounds;
using Game.Widgets.Badges;
using Game.Widgets.FloatingLabels;
using Game.Widgets.Timers;
using Infrastructure.Clocks;
using Infrastructure.Localization;
using Infrastructure.Waiting;
using Infrastructure.Wiring;
using static Game.GuildBosses.GuildBossStateHelper;

namespace Game.GuildBosses.Tab;

/// The daily or weekly guild boss on the guild screen. Updates automatically when he arrives or leaves.
public sealed class GuildBossEventListItemView : Component
{
    public const float Width = 628, Height = 300;
    const float FigureHeight = 118;

    [Inject] readonly IGuildBossDataManager data = null!;
    [Inject] readonly GuildBossesDataObject bosses = null!;
    [Inject] readonly IInternetConnectionManager connection = null!;
    [Inject] readonly ITimeProvider clock = null!;
    [Inject] readonly IQuickLabelPopper labels = null!;
    [Inject] readonly IColorsLibrary colors = null!;
    PanelNotificationController? badge;
    /// <summary>
    /// Parts that depend on uncollected rewards. They belong to the panel drawn last and are null
    /// while the loading or empty cover is shown.
    /// </summary>
    SceneObject? chest, fight;
    /// <summary>
    /// True from the start of a load until its result is drawn. It selects the spinner and keeps a
    /// restored connection or a click from starting a second load.
    /// </summary>
    bool isLoading;

    public required GuildBossCategory category { get; init; }
    public required Action<GuildBossCategory> OnPressed { get; init; }

    /// Called by the button that opens the party selection at once, for the suggested difficulty, instead of the list of difficulties.
    public required Action<GuildBossCategory> OnFight { get; init; }

    /// <summary>
    /// False both when no cycle is known and when the known one has passed its removal time, so
    /// either case leads to a load.
    /// </summary>
    bool IsBossPresent => data.GetCurrentCycleData(category)?.ActualRemovalTime.isInFuture(clock) == true;

    protected override void OnEnable()
    {
        ListenWhileOn(() => data.OnDataChanged += RefreshNotification, () => data.OnDataChanged -= RefreshNotification);
        ListenWhileOn(() => connection.OnInternetConnectionChanged += OnConnectionChanged, () => connection.OnInternetConnectionChanged -= OnConnectionChanged);
        StartRefreshCycleData();
    }

    /// Loads the guild boss when the connection is restored, if the previous one has left meanwhile.
    void OnConnectionChanged()
    {
        if (connection.IsConnectedToInternet && !isLoading && !IsBossPresent) StartRefreshCycleData();
    }

    /// Updates the display of the guild boss, and loads the next one if the previous one has left.
    void StartRefreshCycleData()
    {
        // Must be set before Refresh, which reads it to choose between the spinner and the boss.
        // If a boss is present, that one drawing is all that happens.
        isLoading = !IsBossPresent;
        Refresh();
        if (isLoading) _ = Run(async token =>
        {
            await data.LoadCurrentCycleDataAsync(category, token);
            // A cancelled load draws nothing and leaves isLoading true. The next
            // StartRefreshCycleData, for example from OnEnable, sets it anew.
            if (token.IsCancellationRequested) return;
            isLoading = false;
            Refresh();
        });
    }

    void Refresh()
    {
        // Clearing removes the objects that the three fields point to, so the fields are reset
        // with it. Otherwise RefreshNotification would act on removed objects.
        Object.Clear();
        (badge, chest, fight) = (null, null, null);
        // The cover replaces the boss while loading, without a cycle, or when the static data lack
        // this boss type or its Normal difficulty. The Normal entry supplies the character whose
        // name and class are shown.
        if (isLoading || data.GetCurrentCycleData(category) is not { } cycle || bosses.bossesData[cycle.bossType] is not { } type
            || type.difficultyData[GuildBossDifficulty.Normal] is not { } boss)
        {
            var (cover, known) = (this.DarkPanel().Fill(), data.GetCurrentCycleData(category));
            if (isLoading) cover.Spinner(80);
            else if (known is null) cover.EmptyState("cloud", "General.CheckConnection", isOnDark: true);
            cover.Clickable().Clicked += () =>
            {
                // Only a finished load without a cycle can be retried by clicking. Otherwise a
                // label pops up: locked if the known cycle is active, not started yet in the other
                // cases, including while loading.
                if (!isLoading && known is null) StartRefreshCycleData();
                else labels.PopQuickLabel(cover,
                    (known?.CurrEventState(clock) == EventState.Active ? "Guilds.Locked" : "Guilds.NotStartedYetLabel").Translate(), playSound: false);
            };
            return;
        }
        // The state is read once and kept by the click handler and the countdown below, so a
        // change of state becomes visible only through a new Refresh.
        var (state, master) = (cycle.CurrEventState(clock), DataLoader.GetCharactersBaseDataByID(boss.characterId));
        var panel = this.PlacePanel(PanelBackgroundsData.All.backgrounds[cycle.Group?.ToBattleScenery() ?? type.defaultScenery],
            name: "", hint: "", master.CharClass,
            FigureHeight, isClosed: state != EventState.Active).Fill();
        panel.Text(master.LocalizedName, TextStyles.Title(40)).Aligned(Align.Start).AutoSize(20).TopLeft(560, 56, x: 24, y: 14);
        panel.Text("", TextStyles.Bright(22)).Says(RuleText(cycle)).Rich().AutoSize(14).Aligned(Align.Start).TopLeft(360, 36, x: 25, y: 72);
        ShowTime(panel, cycle, state);
        // Crests run leftwards from the right edge: the first at x -20, the second at -72, which
        // leaves 6 between icons 46 wide. A cycle without a group has none.
        foreach (var (index, faction) in (cycle.Group?.GetFactions() ?? []).Index())
            if (CharacterFactionIcons.GetIcon(faction) is { } crest) panel.Icon(crest, 46).TopRight(46, 46, x: -20 - 52 * index, y: 16);
        // In the active state the chest takes the fight button's place: it is centred at 236 + 46
        // = 282, the button at 202 + 83 = 285. RefreshNotification shows just one of them.
        chest = panel.Icon("boss-chest-2", 92).BottomLeft(92, 92, x: state == EventState.Active ? 236 : 30, y: 28).Bobs(14, .7f).Object;
        if (state == EventState.Active)
        {
            var currency = bosses.categoryData[category]!.battleCurrencyType;
            panel.CurrencyBar(new(currency.ToCurrencyBarType(), IsRecharging: true) { shouldHideRechargeTimer = false }).BottomLeft(x: 38, y: 46);
            var button = panel.ActionButton("General.Battle", Palette.Yellow, textSize: 24).BottomLeft(166, 66, x: 202, y: 34);
            button.Object.Add(new BossFightPriceLabel(category));
            // Starting a fight directly needs a connection. Without one, the same button opens the
            // list of difficulties instead.
            button.Clicked += () => (connection.IsConnectedToInternet ? OnFight : OnPressed)(category);
            fight = button.Object;
        }
        badge = panel.Badges();
        RefreshNotification();
        // An ended boss can still be opened. Only an upcoming one answers with a label.
        panel.Clickable().Clicked += () =>
        {
            if (state == EventState.Upcoming) labels.PopQuickLabel(panel, "Guilds.NotStartedYetLabel".Translate(), playSound: false);
            else OnPressed(category);
        };
    }

    /// <summary>
    /// The daily boss has the same prefix in each state, while the weekly one's prefix follows the
    /// state. The remaining time is computed from the cycle whenever the chip asks for it.
    /// </summary>
    void ShowTime(ISceneElement panel, GuildBossCycleData cycle, EventState state)
    {
        var prefix = category == GuildBossCategory.DailyGuildBoss ? "Guilds.RestartIn" : state switch
        {
            EventState.Upcoming => "Guilds.StartsIn",
            EventState.Active => "Guilds.EndsIn",
            _ => "Guilds.Ended",
        };
        panel.TimeChip(() => cycle.SecondsLeftIn(state, clock), $"{prefix.Translate().InCapitals()} {{time}}",
            onEnd: () => RefreshSoon().Forget(), isStrict: cycle.SecondsLeft(clock) > 0).TopLeft(x: 22, y: 112);
    }

    /// Updates the panel about the guild boss after a short delay, so that the boss has certainly arrived or left.
    async Task RefreshSoon()
    {
        // Unscaled time lets the delay run on even if game time is stopped, and the token ends it
        // when the component is destroyed.
        await Loop.Delay(1, unscaled: true, DestroyToken);
        // If the view was turned off during the delay, nothing is drawn here, since OnEnable
        // refreshes it anyway.
        if (IsOn) StartRefreshCycleData();
    }

    string RuleText(GuildBossCycleData cycle)
        => colors.ApplyColors(bosses.RuleText(cycle.Group, name => $"<color=colorlib:{ColorsLibraryConsts.TEXT_SHINY_YELLOW}>{name}</color>"));

    /// <summary>
    /// Runs after each drawing and on each data change. The null checks cover changes that arrive
    /// while the cover is shown, and an inactive boss, which has no fight button.
    /// </summary>
    void RefreshNotification()
    {
        badge?.ShowRewardNotification(data.HasUncollectedRewards(category));
        chest?.SetActive(data.HasUncollectedRewards(category));
        fight?.SetActive(!data.HasUncollectedRewards(category));  // chests must be collected first
    }
}
