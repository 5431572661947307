/*
 * Shows the rows that the view model holds and hands clicks back to it; the filter choices and the
 * list itself live in the view model. Build creates the elements, OnCreate wires their events, and
 * OnEnable subscribes to changes and then asks for a refresh. Whenever the view model raises
 * OnRefreshRequired, Refresh redraws the list, filter buttons, toggles and empty state together.
 * RefreshSelectedItems and RefreshItem are the lighter path: they touch just the cells now
 * visible. The scroll list pulls its data through the ISmartScrollDataProvider members, which read
 * viewModel.Rows by index.
 */
using Engine;
using Engine.Building;
using Engine.Drawing;
using Engine.Input;
using Engine.Layout;
using Engine.Typography;
using Game.Heroes.Lists;
using Game.Kit;
using Game.Kit.Surfaces;
using Game.Screens.Routing;
using Game.Screens.Tooltips;
using Game.Widgets.Links;
using Game.Widgets.Lists;
using Infrastructure.Wiring;
using FilterType = Game.Artifacts.Picking.ArtifactPickerViewModel.FilterType;

namespace Game.Artifacts.Picking;

/// The inventory list of artifacts with its filters.
public sealed class ArtifactPickerView : Component, ISmartScrollDataProvider
{
    /// <summary>
    /// CellRows and Titles are template indices and must match the order in which Build passes the
    /// two templates to SmartScroll: artifact rows first, titles second.
    /// </summary>
    const int CellRows = 0, Titles = 1, PoolSize = 15, FiltersAtOnce = 3;
    const float BarHeight = 52, FilterWidth = 150, ToggleWidth = 56, OnWidth = 44;

    [Inject] readonly ArtifactPickerViewModel viewModel = null!;
    [Inject] readonly MapScreensManager router = null!;
    /// <summary>
    /// Both lists are buffers that PopulateWithVisible fills just before each loop, so their
    /// content means nothing between calls.
    /// </summary>
    readonly List<ArtifactPickerRowView> rows = [];
    readonly List<ArtifactPickerTitleView> titles = [];
    /// <summary>
    /// One options view serves all filters and reports just the chosen option, so this remembers
    /// which filter the choice belongs to.
    /// </summary>
    FilterType openFilter;

    public required SmartScroll smartScroll { get; init; }

    /// The buttons for filtering the list of artifacts, indexed by FilterType.
    public required AllHeroesFilterSelectionButton[] filterButtons { get; init; }
    public required Scroll filterButtonsScroll { get; init; }
    public required ActionButton moreFiltersButton { get; init; }
    public required AllHeroesFilterSelection filterSelectionView { get; init; }
    public required Toggle segmentToggle { get; init; }
    public required Toggle equippedToggle { get; init; }
    public required SceneObject emptyStateContainer { get; init; }
    public required SpriteGraphic emptyStateImage { get; init; }
    public required Label emptyStateText { get; init; }
    public required RichTextLinkClickHandler emptyStateLinkHandler { get; init; }
    public required ActionButton emptyStateButton { get; init; }

    int ISmartScrollDataProvider.ItemCount => viewModel.Rows.Count;

    /// Creates a picker that fills its parent. The filters' options are shown above the whole screen.
    public static ArtifactPickerView Build(ISceneElement parent, ISceneElement screen)
    {
        var bar = parent.Child("Filters").DockTop(BarHeight);
        // The inset is 56 + 6 + 24 = 86 on both sides, and the move left by 86 turns that into 0
        // on the left and 172 on the right. Those 172 hold the two toggles, the arrow button and
        // their gaps.
        var strip = bar.Viewport().Fill(sides: ToggleWidth + 6 + (OnWidth + 4) / 2, ends: -3).Move(x: -ToggleWidth - 6 - (OnWidth + 4) / 2);
        var filters = strip.Child("Strip").Add(new Row { Spacing = 6, FitsContent = true });
        // The position in this array is cast back to FilterType in OnCreate and Refresh, so the
        // enum's values must run from 0 without gaps.
        AllHeroesFilterSelectionButton[] buttons =
        [
            .. Enum.GetValues<FilterType>()
                .Select(type => AllHeroesFilterSelectionButton.Create(filters.Child($"{type}Filter").Center(FilterWidth, BarHeight))),
        ];
        var empty = BelowBar(parent.Child("Empty")).EmptyState("chestplate", "", out var text).Center(460, 264).Shrinks().Hidden();
        // The offset of -124 clears both toggles (2 × 56) and two gaps of 6. The button's left
        // edge is then 168 from the right, 4 short of the strip.
        var more = bar.IconButton("arrow", Palette.Slate, iconSize: 32).Right(OnWidth, BarHeight, x: -2 * ToggleWidth - 12);
        more.Icon.Mirrored();
        return parent.Object.Add(new ArtifactPickerView
        {
            filterButtons = buttons,
            filterButtonsScroll = filters.ScrollsSideways(),
            moreFiltersButton = more,
            equippedToggle = bar.Filter("helmet").Right(ToggleWidth, BarHeight, x: -ToggleWidth - 6).Named("HeroCard.Artifacts.Filter.Status"),
            segmentToggle = bar.Filter("menu").Right(ToggleWidth, BarHeight).Named("HeroCard.Artifacts.BySets"),
            smartScroll = BelowBar(parent.SmartScroll(spacing: 2, new(ArtifactPickerRowView.Build), new(ArtifactPickerTitleView.Build))),
            emptyStateContainer = empty,
            emptyStateImage = empty.GetAll<SpriteGraphic>(includeInactive: true).First(),
            emptyStateText = text.Rich(),
            emptyStateLinkHandler = text.Touchable(new RichTextLinkClickHandler()),
            emptyStateButton = empty.ActionButton("GetMore.GetNow", Palette.Green, textSize: 25).Bottom(220, 62),
            filterSelectionView = AllHeroesFilterSelection.Create(screen),
        });

        // The inset of 30 at both ends, moved down by 30, leaves 60 free at the top (the bar's 52
        // plus 8) and nothing at the bottom.
        static T BelowBar<T>(T item) where T : ISceneElement => item.Fill(sides: 0, ends: BarHeight / 2 + 4).Move(y: -BarHeight / 2 - 4);
    }

    /// Closes the open filter options. False if none were open.
    public bool TryClose()
    {
        // Has to be read before Hide, which would otherwise wipe out the answer.
        var wasOpen = filterSelectionView.IsShown;
        filterSelectionView.Hide();
        return wasOpen;
    }

    /// Updates only the marks that show which artifacts are selected, not the rest of the list.
    public void RefreshSelectedItems()
    {
        smartScroll.PopulateWithVisible(rows);
        smartScroll.PopulateWithVisible(titles);
        foreach (var row in rows) row.ShowMarks();
        foreach (var title in titles) title.ShowMarks();
    }

    /// Updates an artifact that has changed. It stays in the list even if it no longer matches the filters.
    public void RefreshItem(int artifactSerialId)
    {
        smartScroll.PopulateWithVisible(rows);
        // The view keeps no map from serial ids to rows, so each visible row gets the id and has
        // to recognise its own artifacts.
        foreach (var row in rows) row.RefreshItem(artifactSerialId);
    }

    int ISmartScrollDataProvider.PoolSizeForTemplateIndex(int templateIndex) => PoolSize;
    /// <summary>
    /// FillItem and GetHeight use the same IsTitle test. The three must agree, or a cell would lack
    /// the component that FillItem fetches from it or get the wrong height.
    /// </summary>
    int ISmartScrollDataProvider.TemplateIndexForItemAt(int index) => viewModel.Rows[index].IsTitle ? Titles : CellRows;
    float ISmartScrollDataProvider.GetHeight(int index) => viewModel.Rows[index].IsTitle ? ArtifactPickerTitleView.Height : ArtifactPickerRowView.Height;

    void ISmartScrollDataProvider.FillItem(int index, SceneObject item, int templateIndex)
    {
        var row = viewModel.Rows[index];
        if (row.IsTitle) item.Get<ArtifactPickerTitleView>()!.Show(row.SetId);
        else item.Get<ArtifactPickerRowView>()!.Show(row);
    }

    protected override void OnCreate()
    {
        // No refresh yet, because OnEnable requests one after it has subscribed.
        smartScroll.Init(this, shouldRefresh: false);
        // The loop variables are new in each pass, so every handler keeps its own index and
        // button.
        foreach (var (index, button) in filterButtons.Index()) button.button.Clicked += () => OpenFilter((FilterType)index, button);
        moreFiltersButton.Clicked += ShowNextFilters;
        filterSelectionView.onButtonPressed += (_, option) => viewModel.OnFilterButtonClicked(openFilter, option.Data);
        segmentToggle.Changed += _ => viewModel.OnSegmentToggleClicked();
        equippedToggle.Changed += _ => viewModel.OnEquippedToggleClicked();
        emptyStateLinkHandler.OnLinkClicked += viewModel.EmptyStateLinkClicked;
        // The request is read at the click, not when wiring, so it fits the artifacts shown at
        // that moment.
        emptyStateButton.Clicked += () => router.Open(viewModel.GetMoreRequest);
    }

    protected override void OnEnable()
    {
        ListenWhileOn(() => viewModel.OnRefreshRequired += Refresh, () => viewModel.OnRefreshRequired -= Refresh);
        ListenWhileOn<ArtifactListChangedSignal>(_ => viewModel.RefreshArtifactsWithFilters());
        ListenWhileOn<ArtifactUpgradedSignal>(signal => RefreshItem(signal.artifact.serialId));
        ListenWhileOn<GlyphEnchantSignal>(signal => RefreshItem(signal.artifactSerialId));
        filterButtonsScroll.Normalized = default;
        // Must follow the subscription above, since Refresh is reached only through that event.
        // Passing false makes the list start from the top again.
        viewModel.InvokeRefresh(shouldKeepAbsolutePosition: false);
    }

    /// <summary>
    /// The options are created under the screen rather than under this picker, so they wouldn't
    /// disappear along with it.
    /// </summary>
    protected override void OnDisable() => filterSelectionView.Hide();

    void Refresh(bool shouldKeepAbsolutePosition)
    {
        smartScroll.Refresh(shouldResetScroll: !shouldKeepAbsolutePosition);
        filterSelectionView.Hide();
        foreach (var (index, button) in filterButtons.Index()) Show(button, (FilterType)index);
        // The toggles follow the view model here. A Changed event would run the click handlers and
        // report a click that nobody made.
        segmentToggle.SetQuietly(viewModel.IsSegmented);
        equippedToggle.SetQuietly(viewModel.IsShowingEquipped);
        // SetActiveState hands back the state it was given, so the lines below run only when the
        // list is empty.
        if (!emptyStateContainer.SetActiveState(viewModel.Rows.Count == 0)) return;
        emptyStateImage.Show(new IconPicture(viewModel.ArtifactSetType == ArtifactSetType.Accessories ? "ring" : "chestplate", IsSpent: true));
        emptyStateText.RichText = viewModel.EmptyStateText();
        // Needs both: accessories are being picked, and the router has a route for the request
        // that the button opens.
        emptyStateButton.Object.SetActive(viewModel.ArtifactSetType == ArtifactSetType.Accessories && router.HasRoute(viewModel.GetMoreRequest));
    }

    void Show(AllHeroesFilterSelectionButton button, FilterType type)
    {
        // Which filters are offered depends on the artifact set type. Hidden buttons keep their
        // place in the array, so the indices stay valid.
        if (!button.Object.SetActiveState(ArtifactPickerViewModel.IsOffered(type, viewModel.ArtifactSetType))) return;
        var option = viewModel.OptionOf(type);
        button.InitWithSprite(option.CollapsedTitle, AllHeroesFilterSelection.PictureOf(option), isLit: option.Data is not null);
    }

    /// Scrolls to the next buttons for filtering the artifact list. After the last one, returns to the first.
    void ShowNextFilters()
    {
        // The highest index a button can have while standing first in the strip. With 7 active
        // buttons it is 4, and clicks lead from 0 to 3, then to 4 (cut from 6), then back to 0.
        var most = filterButtons.Count(button => button.Object.ActiveSelf) - FiltersAtOnce;
        var first = (int)MathF.Round(filterButtonsScroll.Normalized.X * most);
        // With three or fewer active buttons `most` is 0 or less, so the first branch is taken and
        // nothing is divided by zero. The cast prevents an integer division, which would drop the
        // fraction.
        filterButtonsScroll.Normalized = new(first >= most ? 0 : Math.Min(first + FiltersAtOnce, most) / (float)most, 0);
    }

    void OpenFilter(FilterType type, ISceneElement button)
    {
        // The handler for a chosen option reads this field, so it has to be set whenever the
        // options are opened.
        openFilter = type;
        filterSelectionView.InitWithButtons(viewModel.OptionsOf(type), button, viewModel.OptionOf(type).Id);
    }
}
