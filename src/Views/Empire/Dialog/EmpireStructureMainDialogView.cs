/*
 * Drives a building's dialog from opening to closing. UpdatePayload creates the view model, and
 * OnEnable subscribes to whatever can change the page, builds it and fades out the HUD. Later
 * changes only set a flag, and the next Update rebuilds the page. As the page determines the
 * height of the sheet, Update then moves the map again if that height or the window has changed.
 * OnDisable restores the map and the HUD.
 */
using System.Numerics;
using Engine;
using Engine.Building;
using Engine.Drawing;
using Engine.Input;
using Engine.Layout;
using Engine.Typography;
using Game.Bars;
using Game.Empire.Structures;
using Game.Home;
using Game.Kit;
using Game.Screens;
using Game.Screens.Controllers;
using Game.StaticData.Icons;
using Game.Widgets.Maps;
using Infrastructure.Signals;
using Infrastructure.Waiting;
using Infrastructure.Wiring;

namespace Game.Empire.Dialog;

/// The dialog of a building. The map moves to the building, and a panel below or beside it shows what it provides and what its next level needs.
public sealed class EmpireStructureMainDialogView : PresentableScreen, IUIControllerView<EmpireStructureInfoDialogState>, IUpdate, ILayout
{
    const float HUD_FADE_DURATION_SECONDS = .25f, SheetHead = 70, SheetFoot = 34, RibbonRoom = 50, WidestBuilding = 560, RoomForBuilder = 300;

    [Inject] readonly IProjectContextSignalBus signals = null!;
    [Inject] readonly MapViewRegistry maps = null!;
    [Inject] readonly EmpireStructureConstructionTabView constructionTab = null!;
    [Inject] readonly StructureOverviewPageFactory overviewTab = null!;
    [Inject] readonly IUIController<StructureLevelsPayload> levels = null!;
    /// <summary>
    /// Null if the dialog was opened without an object on the map. The map then stays where it is.
    /// </summary>
    ISceneElement? focusTransform;
    /// <summary>
    /// Several changes before the next Update lead to a single rebuild through isStale. The other
    /// flag decides in OnDisable whether the map's restore target is overridden.
    /// </summary>
    bool isStale, didConstructionOccurDuringSession;
    (float Sheet, Vector2 Window) focusedFor;

    public required Button backgroundButton { get; init; }

    /// The object that contains the panel with the building's details. At the right edge in wide windows.
    public required SceneObject side { get; init; }
    public required SceneObject sheet { get; init; }
    public required SceneObject builder { get; init; }
    public required ArchedLabel title { get; init; }

    /// The icon of the hero class to which the building belongs. Empty for buildings without one.
    public required SpriteGraphic classIcon { get; init; }
    public required Button overviewButton { get; init; }
    public required Button infoButton { get; init; }
    public required SceneObject tabContentContainer { get; init; }

    public EmpireStructureMainDialogViewModel ViewModel { get; private set; } = null!;

    public override bool IsFullScreen => false;

    /// The height that is available for the building, between the panel and the top bar.
    float Free => Object.Size.Y - sheet.Size.Y - RibbonRoom - ScreenBarElements.CurrencyPanelHeight;

    /// True if the dialog of a building shows the builder beside its panel. During construction it doesn't, since he is already on the construction site.
    bool HasBuilder => Free >= RoomForBuilder
        && ViewModel is { SelectedInfoViewMode: EmpireStructureDialogInfoViewMode.BuildOrUpgrade, StructureManager.IsUnderConstruction: false };

    /// <summary>
    /// Each payload gets its own view model, so the page, tab and tutorial hand start from the new
    /// state and the handlers are attached once to each.
    /// </summary>
    public void UpdatePayload(EmpireStructureInfoDialogState payload)
    {
        (ViewModel, focusTransform) = (new(payload), payload.structureTransform);
        ViewModel.OnRefreshRequired += MarkStale;
        ViewModel.OnCloseRequested += CloseIfShowing;
    }

    public void LayOut()
    {
        var (aside, height) = (SidePanelLayout.WidthBeside(Object), Object.Size.Y);
        // Beside the map, the panel takes the smaller of the scales that fit its width and its
        // height. Without room at the side, it keeps its normal size and position.
        var scale = aside > 0 ? Math.Min(aside / SidePanelLayout.Width,
            (height - ScreenBarElements.CurrencyPanelHeight) / (sheet.Size.Y + RibbonRoom)) : 1;
        // In a window 2000 wide with 600 for the panel, x is 700, which puts the centre in the
        // middle of the right 600. Shrinking a height of 1000 to .8 takes 100 off each end, and
        // the y offset of -100 makes up for that at one edge.
        side.Position = new(aside > 0 ? (this.WindowSize.X - aside) / 2 : 0, (scale - 1) * height / 2);
        side.Scale = new(scale);
    }

    public override bool OnBackCloseAttempt() => ViewModel.OnBackButtonPressed();

    public void Update()
    {
        if (isStale) Refresh();
        // Runs after Refresh, which may have changed the sheet's height, so that the map moves for
        // the new height in the same frame.
        if (focusedFor != (sheet.Size.Y, this.WindowSize)) FocusOnStructure();
        builder.SetActive(HasBuilder);
    }

    protected override void OnCreate()
    {
        backgroundButton.Clicked += Back;
        overviewButton.Clicked += Back;
        infoButton.Clicked += () => levels.Show(new(ViewModel.StructureManager)).Forget();
    }

    protected override void OnEnable()
    {
        // Kept in locals so that the lambdas below unsubscribe from the same objects to which they
        // subscribed.
        var (structure, player) = (ViewModel.StructureManager, LocalPlayer!);
        ListenWhileOn<EmpireStructureConstructionStartingSignal>(signal => OnBuilt(signal.StructureManager));
        ListenWhileOn<EmpireStructureUpgradedSignal>(OnUpgraded);
        ListenWhileOn<EmpireBuilderNumbersChangedSignal>(MarkStale);
        ListenWhileOn<ConstructionDiamondSkipCompletedSignal>(OnSkipped);
        ListenWhileOn(() => player.onPlayerGoldChanged += MarkStale, () => player.onPlayerGoldChanged -= MarkStale);
        ListenWhileOn(() => player.onPlayerInventoryChanged += MarkStale, () => player.onPlayerInventoryChanged -= MarkStale);
        if (structure is IAssignableStructureManager assignable)
            ListenWhileOn(() => assignable.OnAssignedTeamChanged += MarkStale, () => assignable.OnAssignedTeamChanged -= MarkStale);
        if (structure is WorkshopStructureManager { Workshop: var jobs })
            ListenWhileOn(() => jobs.OnStateChanged += MarkStale, () => jobs.OnStateChanged -= MarkStale);

        (didConstructionOccurDuringSession, focusedFor) = (false, default);
        // Builds the page at once instead of waiting for Update. Since focusedFor was reset, the
        // first Update also focuses the map.
        Refresh();
        signals.TryFire(new FadeOutHudElementSignal(HUD_FADE_DURATION_SECONDS));
    }

    protected override void OnDisable()
    {
        // Set before the restore signal is fired, so that the override is already in place when
        // the map goes back.
        if (didConstructionOccurDuringSession && focusTransform != null) maps.GetById(MapViewRegistry.EMPIRE_MAP_ID)?.SetRestoreOverride(focusTransform);
        signals.TryFire(new RestorePinchableScrollRectSignal(suppressPopups: true));
        signals.TryFire(new FadeInHudElementSignal(HUD_FADE_DURATION_SECONDS));
    }

    void MarkStale() => isStale = true;

    void Back()
    {
        if (OnBackCloseAttempt()) Close();
    }

    void OnBuilt(IStructureManager structure)
    {
        // Stays true once this building was affected. Construction of other buildings only causes
        // a rebuild.
        didConstructionOccurDuringSession |= structure == ViewModel.StructureManager;
        MarkStale();
    }

    void OnUpgraded(EmpireStructureUpgradedSignal signal)
    {
        OnBuilt(signal.StructureManager);
        // The page about the next level is outdated once that level is reached, so the dialog
        // returns to the overview.
        if (signal.StructureManager == ViewModel.StructureManager) ViewModel.ChangeViewMode(EmpireStructureDialogInfoViewMode.Overview);
    }

    void OnSkipped(ConstructionDiamondSkipCompletedSignal signal)
    {
        if (signal.StructureManager == ViewModel.StructureManager) CloseIfShowing();
    }

    /// Rebuilds the current page of the building's dialog. That is fast enough to do it after every change.
    void Refresh()
    {
        // Cleared first, so that a change reported while the page is being built leads to another
        // rebuild.
        isStale = false;
        var isConstruction = ViewModel.SelectedInfoViewMode == EmpireStructureDialogInfoViewMode.BuildOrUpgrade;
        title.Text = ViewModel.StructureManager.FullyQualifiedName;
        if (ViewModel.StructureManager.Instance.StructureClass is { } characterClass)
            classIcon.ShowIcon(CharacterClassAndTypeIcons.GetRegularClassIcon(characterClass));
        else classIcon.Clear();
        // Depends on the width of the new title, so the text must be set before. A title 300 wide
        // puts the icon at -178, just left of the text.
        classIcon.Center(x: -title.Width / 2 - 28, y: 6);
        infoButton.Object.SetActive(ViewModel.StructureManager.SupportsLevelDetails);

        var page = new SceneObject("Page").Column(spacing: 14).Top(StructureDialogElements.Width, 0, y: SheetHead).Object;
        var currencies = isConstruction ? constructionTab.Build(page, ViewModel) : overviewTab.Build(page, ViewModel);
        tabContentContainer.Clear().Add(page);
        // The page is created with height 0 and gets its real one from its contents here. The next
        // line needs it: a page of 500 gives a sheet of 70 + 500 + 34 = 604.
        page.LayOutNow();
        sheet.SizeDelta = sheet.SizeDelta with { Y = SheetHead + page.Size.Y + SheetFoot };
        TopPanelController!.UpdateState(ltr: currencies, rtl: null);
    }

    /// Moves the map so that the building is in the centre of the free area, as large as possible.
    void FocusOnStructure()
    {
        // Stored even if there is nothing to focus on, as Update would otherwise try again in
        // every frame.
        focusedFor = (sheet.Size.Y, this.WindowSize);
        if (focusTransform is not { Object.Size: var size }) return;
        var (window, aside) = (this.WindowSize, SidePanelLayout.WidthBeside(Object));
        if (aside > 0)
        {
            var left = window.X - aside;
            // With 1400 of 2000 free beside the panel and a height of 1000, a building of 400 by
            // 300 gets the smaller of 1120 / 400 = 2.8 and 600 / 300 = 2. Its centre is at 700 /
            // 2000 = .35 of the width.
            FocusStructure(height: .5f, Math.Min(left * .8f / size.X, window.Y * .6f / size.Y), across: left / 2 / window.X);
            return;
        }
        var (below, free) = (sheet.Size.Y + RibbonRoom, Free);
        // With 600 free, a building of 400 by 300 gets the smaller of 540 / 300 = 1.8 and 560 /
        // 400 = 1.4. The lower limit keeps the zoom positive if the panel leaves no room.
        var zoom = Math.Max(.01f, Math.Min(free * .9f / size.Y, WidestBuilding / size.X));
        // In the same example, the centre would be 210 + 84 = 294 above the ribbon's room. It is
        // never placed higher than the middle of the free area, here 300.
        FocusStructure((below + Math.Min(free / 2, size.Y * zoom / 2 + free * .14f)) / Object.Size.Y, zoom);
    }

    void FocusStructure(float height, float zoom, float across = .5f) =>
        signals.TryFire(new FocusPinchableScrollRectSignal(focusTransform, shouldDisableInteraction: true,
            shouldSaveState: true, topYOffset: 1 + height, zoom)
        { Across = across });
}
