/*
 * Lays out and runs the arena page on which the player picks an opponent. Build creates the parts
 * once, and LayOut moves them between a narrow arrangement, where the header scrolls with the
 * list, and a wide one, where the list stands beside the building. While the page is on, events of
 * the arena's statistics, the opponents service and the empty-state model lead to Load or directly
 * to Show, which redraws everything from their current state. A click on a card goes through Fight
 * to ArenaAttack, or to the defense selection if the player must first set up a defense.
 */
using System.Numerics;
using Engine;
using Engine.Building;
using Engine.Drawing;
using Engine.Layout;
using Engine.Typography;
using Game.Arena.Defense;
using Game.Art;
using Game.Characters;
using Game.Kit;
using Game.Screens.Dialogs;
using Game.Widgets.Lists;
using Game.Wording;
using Infrastructure.Clocks;
using Infrastructure.Localization;
using Infrastructure.Waiting;
using Infrastructure.Wiring;

namespace Game.Arena.Attack;

/// The arena's main page: the building, the player's rank and the opponents. In wide windows, the list is beside the building.
public sealed class AttackTabView : AbstractArenaPage, ILayout
{
    const float ClassHeight = 84, TallPage = 1600, MinRiseOverStatues = 30, RivalsTop = 742, SidePanelTop = 172, BarHeight = 74, BelowGate = 50;

    [Inject] readonly ArenaRules mode = null!;
    [Inject] readonly IArenaDefenseParty defense = null!;
    [Inject] readonly ArenaOpponentsService opponents = null!;
    [Inject] readonly ArenaAttack attack = null!;
    [Inject] readonly ArenaUnavailableViewModel emptyState = null!;
    [Inject] readonly DefensePartySelectionOpener editing = null!;
    [Inject] readonly IErrorDialogs errorDialogs = null!;
    [Inject] readonly ITimeProvider clock = null!;
    /// <summary>
    /// Created in OnCreate, which must run before OnEnable, because Show already uses it there.
    /// </summary>
    BattleListView list = null!;
    (Vector2 Page, Vector2 Window) laidOut;

    public required SmartScroll smartScroll { get; init; }

    /// The upper part of the arena's main page. Scrolls with the list of opponents, unless the list is beside it.
    public required SceneObject pageHeader { get; init; }

    /// The elements between the picture of the arena and the list of opponents. If the page is low, they cover the picture to leave room for opponents.
    public required SceneObject lowerHeader { get; init; }
    /// <summary>
    /// The distance by which lowerHeader moves up for each unit that the page is lower than
    /// TallPage.
    /// </summary>
    public required float risePerMissingUnit { get; init; }

    /// Shows the player's arena tier and his number of victories.
    public required SceneObject ranks { get; init; }

    /// The statues beside the gate of the arena building. Hidden if other elements would cover them.
    public required SceneObject statues { get; init; }
    public required SceneObject title { get; init; }

    /// Shows the remaining time of the arena's cycle.
    public required SceneObject timer { get; init; }
    /// <summary>
    /// The timer's distance from the top in the narrow layout; the wide one uses TimerTopBeside.
    /// </summary>
    public required float timerTop { get; init; }

    /// The shade at the upper edge of the arena page. Hidden in wide windows, where the list of opponents doesn't extend to this edge.
    public required SceneObject shade { get; init; }
    public required TierProgressView tierProgressView { get; init; }
    public required ArenaVictoriesProgressBarView victoriesBar { get; init; }

    /// The container for the list of arena opponents: the bar above them, and the message that is shown if there are none.
    public required SceneObject opponentsArea { get; init; }
    public required SceneObject opponentsBar { get; init; }
    public required SceneObject spinner { get; init; }
    public required Label emptyStateText { get; init; }
    public required ActionButton retryButton { get; init; }

    /// The hero classes that may fight today and tomorrow. Null except in the raids arena.
    public Label? classes { get; init; }

    public static AttackTabView Build(SceneObject page, string title, bool isRaids)
    {
        var background = ArenaBackgroundView.Background(page);
        var scroll = page.SmartScroll(spacing: 13, BattleCardView.Template).FillWindow();
        // The raids header is 84 units higher, 900 instead of 816, to make room for the panel with
        // the classes.
        var header = scroll.ScrollRect.Child("Head").DockTop(isRaids ? 816 + ClassHeight : 816);
        ArenaBackgroundView.Build(header, background, isRaids);
        // Created for raids too, though it stays empty there, because LayOut scales and toggles it
        // in both arenas.
        var statues = header.Child("Statues").Top(720, 533);
        if (!isRaids)
        {
            statues.Prop("statue", zoom: 1).Move(x: -313);
            statues.Prop("statue", zoom: 1).Move(x: 313).Mirrored();
        }
        var middle = header.Child("Middle").Top(720, header.SizeDelta.Y);
        var sign = middle.SceneTitle(title);
        var timer = CycleTimer.Build(middle).Top();
        var lower = middle.Child("Lower").Fill();
        var ranks = lower.Child("Ranks").Fill();
        var classes = isRaids ? ranks.DarkPanel().Top(688, ClassHeight - 8, y: RivalsTop)
            .Text("", TextStyles.Bright(22)).Rich().Wrapped().AutoSize(15).Fill(sides: 16, ends: 4) : null;
        // Gets no place here, since LayOut positions it differently for each arrangement.
        var rivals = lower.Child("Rivals");
        var bar = rivals.Child("Opponents").Top(680, 64);
        bar.Text("ArenaScreen.Opponents", TextStyles.Title(35)).Aligned(Align.Start).AutoSize(20).TopLeft(240, 40);
        RefreshContainerView.Build(bar);
        // Lets the last card scroll clear of the tab bar, with 12 units to spare.
        scroll.bottomPadding = ArenaScene.TabBarHeight + 12;
        var shade = page.TopShade().DockTop(130);
        var emptyState = rivals.Child("Nothing").Top(560, 220, y: BarHeight + 40);
        return page.Add(new AttackTabView
        {
            smartScroll = scroll,
            pageHeader = header,
            lowerHeader = lower,
            ranks = ranks,
            statues = statues,
            title = sign,
            timer = timer.Object,
            timerTop = isRaids ? 176 : 226,
            shade = shade.Object,
            risePerMissingUnit = isRaids ? .3f : .46f,
            tierProgressView = TierProgressView.Build(ranks.DarkPanel().Top(688, 119, y: 520)),
            victoriesBar = ArenaVictoriesProgressBarView.Build(ranks.DarkPanel().Top(688, 88, y: 646)),
            opponentsArea = rivals,
            opponentsBar = bar,
            classes = classes,
            spinner = emptyState.Spinner(90).Object,
            emptyStateText = emptyState.Text("", TextStyles.Title(30)).Wrapped().AutoSize(20).Top(560, 110),
            retryButton = emptyState.ActionButton("General.Retry", Palette.Blue, textSize: 30).Bottom(240, 80),
        });
    }

    public void LayOut()
    {
        // Skips the work, including the refresh of the list, unless the page or the window has
        // changed its size.
        if (laidOut == (Object.Size, Object.WindowSize)) return;
        laidOut = (Object.Size, Object.WindowSize);
        // Zero means that there is no room for a side panel, which selects the narrow layout
        // throughout this method.
        var aside = SidePanelLayout.WidthBeside(Object, MinSceneryWidth);
        // On a main arena page 1500 high, 100 units are missing, so the lower header rises by 100
        // * .46 = 46. Pages of 1600 or more, and wide layouts, have no rise.
        var rise = aside > 0 ? 0 : Math.Max(0, TallPage - Object.Size.Y) * risePerMissingUnit;
        var place = aside > 0 ? Object : smartScroll.ScrollRect.Object;
        // In the narrow layout the header belongs to the scrolled content, so it moves with the
        // cards; in the wide one it stays fixed on the page.
        if (pageHeader.Parent != place) place.Add(pageHeader);
        pageHeader.Index = aside > 0 ? 1 : 0;                           // in front of the ground, which has index 0
        pageHeader.Position = new(-aside / 2, 0);
        lowerHeader.Position = new(0, rise);
        shade.SetActive(aside == 0);
        PlaceTitle(title, isWide: aside > 0);
        timer.Position = new(0, aside > 0 ? -TimerTopBeside : -timerTop);
        ranks.Position = new(0, aside > 0 ? -BelowGate : 0);
        ranks.Scale = statues.Scale = new(aside > 0 ? Math.Min(1, (Object.WindowSize.X - aside) / SidePanelLayout.Width) : 1);
        // A rise of 46 hides the statues; at a height of 1540 it is only 27.6, and they stay.
        statues.SetActive(rise < MinRiseOverStatues);
        if (aside > 0)
        {
            // The header is already shifted left by half the panel's width, so half the window's
            // width from there is the middle of the side panel. With a window of 2000 and a panel
            // of 700, that is -350 + 1000 = 650, the centre of the strip from 300 to 1000.
            opponentsArea.Top(0, 0, x: Object.WindowSize.X / 2, y: SidePanelTop).Scale = new(aside / SidePanelLayout.Width);
            SidePanelLayout.PlaceAtBottom(smartScroll.Object, aside, Object.Size.Y - SidePanelTop - BarHeight);
        }
        else
        {
            // Puts the opponents' bar at the header's lower end: 816 - 74 = 742, or 826 in raids,
            // just below the classes. As a child of lowerHeader it rises with it.
            opponentsArea.Top(0, 0, y: pageHeader.SizeDelta.Y - BarHeight).Scale = Vector2.One;
            smartScroll.Fill().Object.Scale = Vector2.One;
        }
        // Reserves the header's height above the first card, less the rise, so that no gap opens
        // where the lower header moved up.
        smartScroll.TopPadding = aside > 0 ? 0 : pageHeader.SizeDelta.Y - rise;
        smartScroll.Refresh(shouldResetScroll: false);
    }

    protected override void OnCreate()
    {
        list = new(smartScroll, isLog: false, card => Fight(card));
        // Updating the rows can change the order of siblings, so the header's index is set again
        // to match its current parent.
        smartScroll.OnUpdateItemsCompleted += () => pageHeader.Index = pageHeader.Parent == Object ? 1 : 0;
        retryButton.Clicked += () => _ = Run(emptyState.RetryClicked);
    }

    protected override void OnEnable()
    {
        ListenWhileOn(() => mode.Stats.OnCycleInProgress += HandleCycle, () => mode.Stats.OnCycleInProgress -= HandleCycle);
        ListenWhileOn(() => mode.Stats.OnCycleWillStart += HandlePause, () => mode.Stats.OnCycleWillStart -= HandlePause);
        ListenWhileOn(() => mode.Stats.OnServerError += HandleUnavailable, () => mode.Stats.OnServerError -= HandleUnavailable);
        ListenWhileOn(() => mode.Stats.OnCycleEnded += opponents.ClearPotentialBattles, () => mode.Stats.OnCycleEnded -= opponents.ClearPotentialBattles);
        ListenWhileOn(() => mode.Stats.OnActiveClassChanged += HandleClass, () => mode.Stats.OnActiveClassChanged -= HandleClass);
        // this signal is fired even without a connection
        ListenWhileOn<ArenaBattleSettledSignal>(() => opponents.Load(cancellationToken: DestroyToken).Forget());
        ListenWhileOn(() => opponents.OnChanged += Show, () => opponents.OnChanged -= Show);
        ListenWhileOn(() => emptyState.OnChanged += Show, () => emptyState.OnChanged -= Show);
        // Draws what is already known before any loading. If no cycle is running yet, HandleCycle
        // loads the opponents once one is reported.
        Show();
        if (mode.Stats.IsCycleInProgress) Load();
    }

    void HandleCycle(bool isNewSinceLastSession, DateTime endDate)
    {
        // Opponents of an earlier cycle must not stay on display while the new ones load.
        if (isNewSinceLastSession) opponents.ClearPotentialBattles();
        Load();
    }

    void HandlePause(DateTime nextStart) => Show();

    void HandleUnavailable(IArenaStatsService.UpdateStatsError error, int code) => Show();

    void HandleClass(CharacterClasses activeClass)
    {
        // Drops the cards chosen under the previous class before asking for others.
        opponents.ClearPotentialBattles();
        Load();
    }

    void Load() => LoadList().Forget();

    async Task LoadList()
    {
        // A null code needs no dialog, nor does the code for a missing event. IsOn keeps the
        // dialog from appearing after the player has left the page.
        if (await opponents.Load(cancellationToken: DestroyToken) is { } code && code != mode.ErrorCodes.NoEvents && IsOn)
            errorDialogs.DisplayFailure(mode, mode.ErrorEvents.Refresh, code, Load);
    }

    void Show()
    {
        // Read once for the whole redraw, because the getter also remembers that a connection was
        // seen during a running cycle; a later disconnection then no longer hides the opponents.
        var isEmpty = emptyState.IsEmptyState;
        foreach (var part in (ISceneElement[])[tierProgressView, victoriesBar, opponentsBar]) part.Object.SetActive(!isEmpty);
        list.Show(isEmpty ? [] : opponents.Cards);
        tierProgressView.UpdateUI();
        emptyStateText.Text = isEmpty ? emptyState.EmptyStateText : "";
        retryButton.Object.SetActive(isEmpty && emptyState.IsRetryButtonVisible);
        retryButton.IsLoading = emptyState.IsRetryButtonLoading;
        // On an empty page, a missing text means that the first response is still awaited.
        // Otherwise the spinner appears only if there are no cards yet, so reloading a filled list
        // doesn't show it.
        spinner.SetActive(isEmpty ? emptyStateText.Text == "" : opponents.IsLooking && opponents.Cards.Count == 0);
        if (classes is not null) ShowClasses(classes);
    }

    void Fight(BattleCardModel card)
    {
        // Only the main arena insists on a defense party before the first attack; raids go
        // straight to the attack.
        if (mode is TowersArenaRules || defense.Party.Count > 0) _ = Run(token => attack.Begin(card, token));
        else editing.AskForDefense();
    }

    void ShowClasses(Label label)
    {
        // Without a current event or its list of days there is nothing to announce, so an older
        // text is cleared.
        if (mode.Stats.GetCurrentEventModel() is not { DailyClasses: { Count: > 0 } days } cycle)
        {
            label.Text = "";
            return;
        }
        var (today, now) = (cycle.ActiveClass(clock.Now), cycle.DayIndex(clock.Now));
        // After the last day, the next class comes from the following cycle, as if four classes
        // rotated across cycles without a break. With 7 days and cycle number 2, it is 7 * 3 % 4 =
        // 1, cast to the enum.
        var next = now + 1 < days.Count ? (CharacterClasses)days[now + 1] : (CharacterClasses)(days.Count * (cycle.CycleNumber + 1) % 4);
        // Both dates are converted to UTC first, since subtracting local times would miscount a
        // cycle that spans a clock change.
        var length = TowersArenaCycleTiming.GetDayLengthSeconds((cycle.EndDate.ToUniversalTime() - cycle.StartDate.ToUniversalTime()).TotalSeconds, days.Count);
        // The current day ends after now + 1 day lengths: on day index 2, three lengths after the
        // start. A length that isn't positive yields dashes instead of a misleading time.
        var turn = length > 0 ? $"{TowersArenaCycleTiming.AddRealSeconds(cycle.StartDate, length * (now + 1)):HH:mm}" : "--:--";
        string[] both = [Part("Empire.RaidsArena.Cycle.CurrentPrefix", today), Part("Empire.RaidsArena.Cycle.NextPrefixShort", next)];
        label.RichText = $"{GameConsts.GeneralStrings.Commas(both)}\n{"Empire.RaidsArena.Cycle.ProgressReset".Translate(("time", turn))}";

        static string Part(string prefix, CharacterClasses characterClass) =>
            $"{prefix.Translate()} {GameConsts.InlineSprites.ClassSpriteName(characterClass)} <style={characterClass}>"
                + $"{"Empire.RaidsArena.Cycle.ClassSuffix".Translate(("class", $"Class.{characterClass}".Translate()))}</style>";
    }
}
