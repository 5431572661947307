using Game.Analytics;
using Game.Explore;
using Game.QuickGo;
using Game.Screens;
using Infrastructure.Localization;
using static Game.GetMore.GetMoreSourceType;

namespace Game.GetMore;

/// Lists the ways to get more of an item, and opens the one that the player selects.
public sealed class GetMoreOptionsProvider(
    IReadOnlyList<IGetMoreSource> sources, GoActionCreator options, IScreensStackManager screens, IAnalyticsManager analytics,
        IExploreZonesManager exploreZones)
{
    /// The ways to get more of an item that are available while the player explores a land: buying, building and crafting.
    static readonly IReadOnlyList<GetMoreSourceType> openDuringExplore =
        [GetMoreSourceType.Shop, ShopOffer, ShopDiamonds, ProducingStructure, AssignBetterWorkers, SubstituteForDiamonds, Forge, DragonPit];

    /// True if any feature provides a source for this item.
    public bool HasSourceFor(GetMoreGenericViewModel viewModel) => viewModel.Sources.Any(type => sources.Any(source => source.Types.Contains(type)));

    /// Lists the sources of an item, available ones first.
    public IReadOnlyList<GetMoreGenericListItemViewModel> FindRows(GetMoreGenericViewModel viewModel)
    {
        var isExploring = exploreZones.GetCurrentExploreZoneData() is not null;
        return
        [
            .. viewModel.Sources.SelectMany(type => sources.Where(source => source.Types.Contains(type)).SelectMany(source => source.Find(type, viewModel)))
                .OfType<GetMoreGenericListItemViewModel>()
                .Select(row => isExploring && !row.IsOptionLocked && !openDuringExplore.Contains(row.Type) ? LockUntilHome(row) : row)
                .OrderBy(row => row.IsOptionLocked),
        ];
    }

    /// Lists the places where the player can get more of an item as options for the quick menu, in which he selects where to go. Locked places are omitted.
    public IReadOnlyList<QuickGoMenuOption> CreateQuickGoMenuOptions(GetMoreGenericViewModel viewModel) =>
    [
        .. FindRows(viewModel).Where(row => !row.IsOptionLocked)
            .Select(row => options.CreateOption(GoOptionType.FullCustom, () => HandleGetMoreClick(viewModel, row), avoidPreAction: true, row.Title, row.Icon))
            .OfType<QuickGoMenuOption>(),
    ];

    static GetMoreGenericListItemViewModel LockUntilHome(GetMoreGenericListItemViewModel row)
        => row with { Title = $"{row.Title}\n<size=70%>{"GetMore.AfterWalk".Translate()}</size>", IsOptionLocked = true };

    public void HandleGetMoreClick(GetMoreGenericViewModel viewModel, GetMoreGenericListItemViewModel row, Action? closeDialog = null)
    {
        if (row.ProductId is not null || viewModel.Type is GetMoreType.Heroes or GetMoreType.TalentItem or GetMoreType.Potion)
            analytics.ReportGetMoreDialogClicked(row.Type, viewModel, row.ProductId);
        if (row.Closes == ClosedScreensKind.AllScreens) screens.CloseAllScreens();
        else if (row.Closes == ClosedScreensKind.Dialog) closeDialog?.Invoke();
        row.Go();
    }
}
