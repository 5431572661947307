/*
 * Shows the rows of all bound row providers in a panel that slides in from the left, with a toggle
 * button whose badge announces news. Signals only set isStale; the next Update with a local player
 * calls Refresh, so several changes in one frame cost one rebuild. Show flips the open state and
 * refreshes at once, while Update moves the panel and button towards that state frame by frame.
 * Refresh always brings the badge up to date, but builds headers and rows only while the panel is
 * open.
 */
using System.Numerics;
using Engine;
using Engine.Animation;
using Engine.Building;
using Engine.Input;
using Engine.Typography;
using Game.Bars;
using Game.Currencies;
using Game.Empire.Buildings;
using Game.Kit;
using Game.Kit.Surfaces;
using Game.Players;
using Game.Screens;
using Game.Screens.Tooltips;
using Game.Widgets.Badges;
using Game.Widgets.FloatingLabels;
using Game.Widgets.Timers;
using Infrastructure.Localization;
using Infrastructure.Signals;
using Infrastructure.Wiring;

namespace Game.Empire.Panel;

/// The panel that shows the work of builders and workshops. Its button has a badge if there is something new.
public sealed class ConstructionPanelView : Component, IUpdate
{
    const float Width = 580, RowWidth = 544, Top = 166, Below = 218, SlideSeconds = .22f, Corner = 40;

    /// The distance by which the button that opens and closes the construction panel is moved while the panel is open, so that it covers no other button.
    static readonly Vector2 OntoPanel = new(384, 92);

    [Inject] readonly IReadOnlyList<IConstructionPanelRowProvider> sources = null!;
    [Inject] readonly ILocalPlayerProvider players = null!;
    [Inject] readonly IProjectContextSignalBus signals = null!;
    [Inject] readonly IQuickLabelPopper labels = null!;
    [Inject] readonly IScreensStackManager stack = null!;
    /// <summary>
    /// Notifications already seen with the panel open. The number is the row's position among rows
    /// of the same type, since a type such as TrainingSlot alone could not tell several rows apart.
    /// </summary>
    readonly HashSet<(ConstructionPanelItemType, int)> dismissedNotificationKeys = [];
    bool isStale = true;
    /// <summary>
    /// The first is the linear progress of the slide, from 0 for closed to 1 for open; the second
    /// is the height of the view for which the rows were last arranged.
    /// </summary>
    float outside, arrangedHeight;
    Vector2 togglePlace;

    public required Button toggleButton { get; init; }
    public required PanelNotificationController toggleBadge { get; init; }
    public required Button backgroundButton { get; init; }
    public required SceneObject panel { get; init; }
    public required SceneObject sections { get; init; }

    public bool IsPanelOpen { get; private set; }

    internal static ConstructionPanelView Build(SceneObject hud)
    {
        var root = hud.Child("ConstructionPanel").Fill();
        var background = root.Child("Elsewhere").Add(new TouchArea()).Fill().Touchable().Hidden();
        // The panel is 620 wide and starts at x = -620, just outside the left edge. The height of
        // 400 only lasts until Refresh fits it to the rows.
        var panel = root.DarkPanel().BlockTouches().TopLeft(Width + Corner, 400, x: -Width - Corner, y: Top).Hidden();
        var toggle = root.Paint(new MedalDisc(0xE5A13C)).TopLeft(80, 80, x: 16, y: Top + 10);
        toggle.Object.Name = "Builders";
        toggle.Icon(EmpireUIConfig.ConstructionIcon, 54);
        return root.Add(new ConstructionPanelView
        {
            toggleButton = toggle.Clickable().Named("Empire.ConstructionPanel.Section.BuildingQueue.Title"),
            toggleBadge = toggle.Badges(),
            backgroundButton = background,
            panel = panel.Object,
            sections = panel.Viewport().FullHeight(RowWidth + 20, top: 8, bottom: 8).Move(x: Corner / 2).Column(spacing: 10, ends: 10).Scrolls().Object,
        });
    }

    public void Update()
    {
        // The panel's height depends on the view's, so a resized window calls for a new
        // arrangement.
        if (IsPanelOpen && arrangedHeight != Object.Size.Y) isStale = true;
        // Stands before the early return below, because changes must also be picked up while
        // nothing slides. Until there is a player, isStale stays set and each frame tries again.
        if (isStale && players.LocalPlayer != null) Refresh();
        if (outside == (IsPanelOpen ? 1 : 0)) return;
        // The clamp ends the slide on exactly 0 or 1, which the comparison above needs to stop it.
        // At 60 frames a second each step is about .076, so the slide takes 14 frames. Reversing
        // midway continues from the current place.
        outside = Math.Clamp(outside + (IsPanelOpen ? 1 : -1) * Loop.UnscaledDelta / SlideSeconds, 0, 1);
        var share = Curve.Soft.At(outside);
        // A share of 0 gives x = -620, a share of 1 gives -40: the open panel keeps a strip as
        // wide as Corner beyond the window's edge and shows 580 units.
        panel.Position = panel.Position with { X = Width * (share - 1) - Corner };
        toggleButton.Object.Position = Vector2.Lerp(togglePlace, togglePlace + OntoPanel, share);
        panel.SetActive(outside > 0);
    }

    protected override void OnCreate()
    {
        // The slide is computed from this resting place and not from the current position, so
        // repeated opening adds up no error.
        togglePlace = toggleButton.Object.Position;
        toggleButton.Clicked += () => Show(!IsPanelOpen);
        backgroundButton.Clicked += Hide;
        Listen<EmpireStructureConstructionStartingSignal>(MarkStale);
        Listen<EmpireStructureUpgradedSignal>(MarkStale);
        Listen<EmpireStructureUpgradeCanceledSignal>(MarkStale);
        Listen<EmpireBuilderNumbersChangedSignal>(MarkStale);
        Listen<ConstructionPanelRowsChangedSignal>(MarkStale);
        Listen<ScreenStackChangedSignal>(change => isStale |= change.ScreenCount == 0);          // the diamond mine raises no event when it is full
        Listen<HomeScreenLeftSignal>(Hide);
        // The back key is optional: without a listener among the parents the panel still closes by
        // its button or a touch elsewhere.
        if (Object.GetInParents<BackButtonListener>() is { } back) Listen(() => back.OnBackPressed += HandleBack, () => back.OnBackPressed -= HandleBack);
    }

    protected override void OnEnable() => MarkStale();

    void MarkStale() => isStale = true;
    void Hide() => Show(false);

    /// Handles the back key: closes the construction panel, unless another screen is open. Returns true if it was closed.
    bool HandleBack()
    {
        var isOnTop = IsPanelOpen && stack.IsEmpty;
        if (isOnTop) Hide();
        return isOnTop;
    }

    void Show(bool isOpen)
    {
        // Keeps the visibility signal to real changes, as Hide is also called when the panel is
        // already closed.
        if (isOpen == IsPanelOpen) return;
        // Must be set before Refresh, which reads it to decide whether to build the rows and mark
        // their notifications as seen.
        IsPanelOpen = isOpen;
        backgroundButton.Object.SetActive(isOpen);
        if (isOpen) Refresh();
        signals.TryFire(new ConstructionPanelVisibilityChangedSignal(isOpen));
    }

    void Refresh()
    {
        isStale = false;
        // Sorting by section comes first because the enum order alone would tear a section apart:
        // DiamondMine stands after TrainingSlot but belongs with TrainCraftHatch. The sort is
        // stable, so rows of one type keep their provider's order, on which the notification keys
        // rest.
        var rows = sources.SelectMany(source => source.Rows()).OrderBy(row => row.SectionType).ThenBy(row => row.ItemType).ToList();

        // Forgets inactive notifications, so that they show a badge when they return.
        var active = rows.GroupBy(row => row.ItemType).SelectMany(kind => kind.Index()).Where(row => row.Item.ShouldShowNotification)
            .Select(row => (row.Item.ItemType, row.Index)).ToList();
        dismissedNotificationKeys.IntersectWith(active);
        if (IsPanelOpen) dismissedNotificationKeys.UnionWith(active);
        // After the intersection the dismissed keys are a subset of the active ones, so comparing
        // counts is enough: 3 active and 2 dismissed leave one unseen. While the panel is open
        // both counts are equal and the badge goes.
        toggleBadge.SetExclamationNotification(active.Count > dismissedNotificationKeys.Count);
        if (!IsPanelOpen) return;

        sections.Clear();
        foreach (var section in rows.GroupBy(row => row.SectionType))
        {
            AddHeader(section.Key);
            foreach (var row in section) AddRow(row);
        }
        // The new rows must be laid out before their total height is read below.
        sections.LayOutNow();
        arrangedHeight = Object.Size.Y;
        // The 16 are the viewport's margins of 8 above and below. In a view 1440 high the limit is
        // 1440 - 166 - 218 = 1056; longer content scrolls.
        panel.SizeDelta = panel.SizeDelta with { Y = Math.Min(sections.Size.Y + 16, arrangedHeight - Top - Below) };
    }

    void AddHeader(ConstructionPanelSectionType section)
    {
        var header = sections.Child("Header").Center(RowWidth, 54);
        // Only the builders' section shows wood and iron, so its title gets 200 units instead of
        // the full row width.
        var hasGoods = section == ConstructionPanelSectionType.BuildingQueue;
        header.Text($"Empire.ConstructionPanel.Section.{section}.Title", TextStyles.Title(30))
            .Aligned(Align.Start).AutoSize(18).Left(hasGoods ? 200 : RowWidth, 54, x: 6);
        if (!hasGoods) return;
        header.CurrencyBar(new(TopPanelCurrency.WoodCurrency, hasPlusSign: false)).Right(150, 47, x: -170);
        header.CurrencyBar(new(TopPanelCurrency.IronCurrency, hasPlusSign: false)).Right(150, 47);
    }

    void AddRow(ConstructionPanelItemViewModel item)
    {
        var row = sections.Paint(new RowBackground(RowState.Open)).Center(RowWidth, 98);
        row.Icon(item.StateIcon, 64).Left(x: 14, y: 3).Grey(item.Action == null);
        row.Text(item.Title, TextStyles.Strong(25)).Aligned(Align.Start).AutoSize(14).TopLeft(350, 38, x: 92, y: 9);
        // Progress takes precedence: a row that has it shows neither subtitle nor countdown.
        if (item.Progress != null) EmpireAnimatedSlider.Build(row, item.Progress).BottomLeft(340, 32, x: 92, y: 17);
        else
        {
            var subtitle = row.Text(item.Subtitle, TextStyles.Quiet(22)).Rich().Aligned(Align.Start).AutoSize(15).BottomLeft(350, 34, x: 92, y: 16);
            if (item.SubtitleCountdownProvider is { } seconds)
                row.Object.Add(new TextTimerVisuals { displayText = subtitle, digitalClockFormat = true }).SetRefreshMethod(seconds,
                    toCustomText: left => "Empire.ConstructionPanel.Item.IdleCountdown".Translate(("time", TimeFormatter.DigitalClockFormatterWithDays(left))));
        }

        var button = row.IconButton(item.ActionButtonVisuals.Icon, item.ActionButtonVisuals.Tone, iconSize: 40).Right(80, 72, x: -12, y: 2);
        button.Object.Name = $"{item.ItemType}";
        if (item.ActionButtonVisuals == ActionButtonVisuals.Navigate) button.Icon.Mirrored();
        if (item.ShouldShowNotification) button.Badge("!");
        // A locked row explains itself and leaves the panel open. Otherwise the panel closes
        // first, so its visibility signal goes out before whatever the action fires.
        button.Clicked += () =>
        {
            if (item.Action == null) labels.PopQuickLabel(row, "Empire.ConstructionPanel.Item.Locked".Translate(), playSound: true);
            else Hide();
            item.Action?.Invoke();
        };
    }
}
