/*
 * Keeps one building slot of the map in step with its structure manager. Build creates the slot
 * and its signs hidden; the first Update that finds a local player runs Begin, which gets the view
 * model and subscribes to clicks, signals and player events. Most of these events merely set
 * isStale, and the next Update then calls Refresh, which compares the new state with shownBody and
 * shownLevel to choose between a plain redraw, a bounce and a celebration. Focus and ShowPayout
 * act at once instead of waiting for a frame.
 */
using Engine;
using Engine.Building;
using Engine.Drawing;
using Engine.Input;
using Game.Empire.Land;
using Game.Empire.Panel;
using Game.Empire.Production;
using Game.Kit;
using Game.Players;
using Game.Rewards;
using Game.Screens;
using Game.Widgets.Maps;
using Infrastructure.Signals;
using Infrastructure.Wiring;

namespace Game.Empire.Buildings;

/// A building slot on the map. Changes are collected and displayed once per frame.
public sealed partial class StructureView : Component, IUpdate
{
    const float MinTouch = 96;

    [Inject] readonly IEmpireManager empire = null!;
    [Inject] readonly StructureViewModelCache viewModels = null!;
    [Inject] readonly ILocalPlayerProvider players = null!;
    [Inject] readonly IScreensStackManager stack = null!;
    [Inject] readonly IProjectContextSignalBus signals = null!;
    [Inject] readonly MapViewRegistry maps = null!;
    [Inject] readonly Dialog.EmpireStructureInfoDialogMainUIController dialog = null!;
    StructureViewModel? viewModel;
    /// <summary>
    /// Null until the building is first displayed. Refresh relies on this to tell a first display
    /// from a real change.
    /// </summary>
    BuildingSlotAppearance? shownBody;
    int shownLevel;
    bool isStale = true;

    public required string StructureId { get; init; }
    public required Button button { get; init; }
    public required StructureMapOverlay Overlay { get; init; }
    public required FloatingButtons FloatingButtons { get; init; }

    /// The object that is scaled by animations. Contains the building.
    public required SceneObject figure { get; init; }

    internal static void Build(SceneObject things, SceneObject signs, string id, KingdomMapConfig.Place place)
    {
        var (slot, signPost) = (things.Standing($"{id}Slot", place.Foot), signs.Spot(id, place.Foot).Hidden());
        var touch = slot.Child(id).Add(new TouchArea()).Bottom(MinTouch, MinTouch).Hidden();
        slot.Add(new StructureView
        {
            StructureId = id,
            button = touch.Clickable(),
            figure = touch.Child("Figure").Bottom(0, 0),
            Overlay = new(signPost, place.BubblesAt),
            FloatingButtons = signPost.Child("FloatingButtons").Add(new FloatingButtons()),
        });
        // Renamed only after the overlay exists, since its constructor derives the bubble's name
        // from the sign post's name at that moment.
        signPost.Name = $"{id}Signs";
    }

    public void Update()
    {
        // Without a local player the flag stays set, so the first refresh is postponed and not
        // lost.
        if (!isStale || players.LocalPlayer is not { } player) return;
        // Begin must run just once, or every handler would be subscribed twice.
        viewModel ??= Begin(player);
        Refresh(viewModel);
    }

    StructureViewModel Begin(IPlayer player)
    {
        var structure = empire.GetOrCreateStructureManager(StructureId)!;
        var model = viewModels.GetOrCreateStructureViewModel(structure);
        button.Clicked += Open;
        Overlay.NameClicked += Open;
        FloatingButtons.OnClicked += index => model.HandleFloatingButtonClicked(this, index);
        Overlay.Bubble.button.Clicked += () =>
        {
            FloatingButtons.HideTutorialHand();
            model.HandleBubbleClicked(this);
        };

        Listen<EmpireStructureConstructionStartingSignal>(MarkStale);
        Listen<EmpireStructureUpgradedSignal>(MarkStale);
        Listen<EmpireStructureUpgradeCanceledSignal>(MarkStale);
        Listen<LocalPlayerLeveledUpSignal>(MarkStale);
        Listen<HomeScreenLeftSignal>(FloatingButtons.Hide);
        Listen<ConstructionPanelVisibilityChangedSignal>(panel =>
        {
            if (panel.isVisible && FloatingButtons.IsShown) FloatingButtons.Hide();
        });
        Listen<FocusOnStructureInstanceSignal>(Focus);
        Listen(() => player.onPlayerGoldChanged += MarkStale, () => player.onPlayerGoldChanged -= MarkStale);
        Listen(() => player.onPlayerInventoryChanged += MarkStale, () => player.onPlayerInventoryChanged -= MarkStale);
        Listen(() => structure.OnStructureViewRefreshRequired += MarkStale, () => structure.OnStructureViewRefreshRequired -= MarkStale);
        if (structure is IProducingStructureManager mine) Listen(() => mine.OnShowRewardNeeded += ShowPayout, () => mine.OnShowRewardNeeded -= ShowPayout);
        AddSeasonalOverlay(structure);
        model.OnViewCreated(this);
        return model;

        // A click by the player drops pending guidance first. Focus calls HandleStructureClicked
        // directly instead, so the hand it has just configured survives.
        void Open()
        {
            model.ForgetGuidance();
            model.HandleStructureClicked(this);
            // IsShown tells whether the click led to floating buttons or to the dialog, which
            // needs no map movement from here.
            if (FloatingButtons.IsShown) signals.TryFire(new FocusPinchableScrollRectSignal(button));         // moves the map if some buttons would be hidden
        }
    }

    void MarkStale() => isStale = true;

    void Refresh(StructureViewModel model)
    {
        // Cleared before the work, so that a change raised during the refresh leads to another one
        // in the next frame.
        isStale = false;
        var structure = model.StructureManager;
        Overlay.Foot.SetActive(structure.ShouldShowStructureSlot);
        if (!button.Object.SetActiveState(structure.ShouldShowStructureSlot)) return;

        var body = BuildingSlotAppearance.Of(structure);
        var before = shownBody;
        // Must be computed before the shown values are overwritten. If level 2 was shown and the
        // level is now 3, this is true; if level 3 is the first thing displayed, shownBody is null
        // and nothing is celebrated.
        var hasRisen = shownBody != null && structure.Level > shownLevel;
        (shownBody, shownLevel) = (body, structure.Level);
        // Changes of gold or inventory also mark the view stale, so the costly rebuild is limited
        // to a changed appearance.
        if (body != before) Replace(body, dropsScaffold: hasRisen);
        // The bounce marks the start of construction. On the first display before is null and
        // fails the pattern, so a building already under construction appears quietly.
        if (hasRisen) Celebrate(structure);
        else if (before is { IsUnderConstruction: false } && body.IsUnderConstruction) Bounce();
        // Follows Replace, which sets the button size that is passed here as the height for the
        // roof elements.
        Overlay.Show(model, button.Object.Size.Y);
        if (FloatingButtons.IsShown) FloatingButtons.Show(model.FloatingButtonSetups);
    }

    void Replace(BuildingSlotAppearance body, bool dropsScaffold)
    {
        var old = figure.Children.FirstOrDefault(child => child.Name == "Body");
        // The scaffold has to be rescued before its parent, the old body, is destroyed below.
        if (dropsScaffold && old?.Children.FirstOrDefault(child => child.Name == "Scaffold") is { } scaffold) Drop(scaffold);
        old?.Detach();
        old?.Destroy();

        var built = new SceneObject("Body");
        var size = body.Build(built);
        figure.Add(built);
        // Puts the body before any other children of figure, the place its predecessor had.
        built.Index = 0;
        GraphicsPreloader.Prepare(built);                                 // renders the building now, so that the map scrolls smoothly later
        // The touch area is slightly narrower than the picture, but at least 96 on both sides: 200
        // x 150 becomes 180 x 150, and 100 x 80 becomes 96 x 96.
        button.Object.SizeDelta = new(Math.Max(MinTouch, size.X * .9f), Math.Max(MinTouch, size.Y));
    }

    /// Shows produced goods on the map's own layer, since the building's other elements are hidden while its dialog is open.
    void ShowPayout(PlayerReward reward)
    {
        if (!IsOn || stack.HasFullScreenInStack || !button.Object.IsActive) return;
        var height = Overlay.Roof.Position.Y + (Overlay.Bubble.Object.ActiveSelf ? 120 : 30);
        // The height is measured from the foot of the building, so half the button height is
        // subtracted to get an offset from the button's centre. With the roof at 200, a visible
        // bubble and a button 150 high, that is 320 - 75 = 245.
        var label = QuickRewardCell.LoadQuickReward(reward, button, new(0, height - button.Object.Size.Y / 2), scale: .7f, amountPrefix: "+");
        var canvas = label.Object.Get<Canvas>()!;
        (canvas.Layer, canvas.Order) = (SortingLayer.Default, 1);
    }

    void Focus(FocusOnStructureInstanceSignal signal)
    {
        // The signal reaches the views of other buildings too, and these close their own buttons.
        if (signal.structureInstance.StructureId != StructureId)
        {
            FloatingButtons.Hide();                               // this also hides the tutorial hand
            return;
        }
        // viewModel can't be null here, since the subscription is made in Begin and Update stores
        // the result right after it.
        if (!IsOn || !viewModel!.StructureManager.ShouldShowStructureSlot) return;
        var map = maps.GetById(MapViewRegistry.EMPIRE_MAP_ID);

        // Closing the building dialog normally moves the map back to its previous position, which must not happen here.
        if (signal.shouldFocusMap && dialog.IsShowing)
        {
            map?.OverwriteSavedPositionOnNextFocusComplete();
            map?.SuppressNextRestore();
        }
        // Has to come after the map calls above, which change what closing does to the map, and
        // before the click below, because OpenStructureDialog does nothing while the dialog is
        // showing.
        stack.CloseAllScreens();
        if (signal.shouldFocusMap) signals.TryFire(new FocusPinchableScrollRectSignal(button));

        // For an upgrade hint this also sets the pending hand in the view model, which the next
        // opened dialog takes over. It must therefore precede HandleStructureClicked.
        var guidance = signal.guidanceType == StructureGuidanceType.None
            ? default : viewModel.ConfigureStructureGuidance(signal.guidanceType, signal.additionalGuidanceData);
        if (guidance.shouldShowBubbleTutorialHand)
        {
            FloatingButtons.ShowTutorialHandOnTransform(Overlay.Bubble);
            return;
        }
        // The guidance's tab takes precedence over the signal's. If both are null, a building with
        // floating buttons shows those instead of its dialog.
        viewModel.HandleStructureClicked(this, guidance.initialTab ?? signal.initialTab, signal.initialSubTabIndex);
        // Here the precedence is reversed: the signal's index beats the guidance's. Without
        // either, no hand is shown.
        if ((signal.tutorialHandButtonIndex ?? guidance.floatingButtonIndex) is { } index) FloatingButtons.ShowTutorialHandOnButton(index);
    }
}
