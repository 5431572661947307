using Game.Analytics;
using Game.Explore;
using Game.QuickGo;
using Game.Screens;
using Infrastructure.Localization;
using static Game.GetMore.GetMoreSourceType;

namespace Game.GetMore;

/// Lists the ways to get more of an item, and opens the one that the player selects.
public sealed class GetMoreOptionsProvider(
    IReadOnlyList<IGetMoreSource> sources, GoActionCreator options, IScreensStackManager screens, IAnalyticsManager analytics, IExploreZonesManager lands)
{
    /// The ways to get more of an item that are available while the player explores a land: buying, building and crafting.
    static readonly IReadOnlyList<GetMoreSourceType> openDuringExplore =
        [GetMoreSourceType.Shop, ShopOffer, ShopDiamonds, ProducingStructure, AssignBetterWorkers, SubstituteForDiamonds, Forge, DragonPit];

    /// True if any feature provides a source for this item.
    public bool HasSourceFor(GetMoreGenericViewModel wish) => wish.Sources.Any(type => sources.Any(source => source.Types.Contains(type)));

    /// Lists the sources of an item, available ones first.
    public IReadOnlyList<GetMoreGenericListItemViewModel> FindRows(GetMoreGenericViewModel wish)
    {
        var isExploring = lands.GetCurrentExploreZoneData() is not null;
        return
        [
            .. wish.Sources.SelectMany(type => sources.Where(source => source.Types.Contains(type)).SelectMany(source => source.Find(type, wish)))
                .OfType<GetMoreGenericListItemViewModel>()
                .Select(row => isExploring && !row.IsOptionLocked && !openDuringExplore.Contains(row.Type) ? UntilHome(row) : row)
                .OrderBy(row => row.IsOptionLocked),
        ];
    }

    /// Lists the sources as options for the quick menu, without locked ones.
    public IReadOnlyList<QuickGoMenuOption> CreateQuickGoMenuOptions(GetMoreGenericViewModel wish) =>
    [
        .. FindRows(wish).Where(row => !row.IsOptionLocked)
            .Select(row => options.CreateOption(GoOptionType.FullCustom, () => HandleGetMoreClick(wish, row), avoidPreAction: true, row.Title, row.Icon))
            .OfType<QuickGoMenuOption>(),
    ];

    static GetMoreGenericListItemViewModel UntilHome(GetMoreGenericListItemViewModel row)
        => row with { Title = $"{row.Title}\n<size=70%>{"GetMore.AfterWalk".Translate()}</size>", IsOptionLocked = true };

    public void HandleGetMoreClick(GetMoreGenericViewModel wish, GetMoreGenericListItemViewModel row, Action? closeDialog = null)
    {
        if (row.ProductId is not null || wish.Type is GetMoreType.Heroes or GetMoreType.TalentItem or GetMoreType.Potion)
            analytics.ReportGetMoreDialogClicked(row.Type, wish, row.ProductId);
        if (row.Closes == ScreensToClose.AllScreens) screens.CloseAllScreens();
        else if (row.Closes == ScreensToClose.Dialog) closeDialog?.Invoke();
        row.Go();
    }
}
