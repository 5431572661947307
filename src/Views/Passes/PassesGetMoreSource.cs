/*
 * Answers the search for where to get an item with one entry for each pass that can still give it.
 * The query is deferred, so the pass managers are asked when the result is enumerated, not when
 * Find is called.
 */
using Game.GetMore;
using Game.Kit.Surfaces;
using Game.QuickGo;
using Game.Wording;

namespace Game.Passes;

/// Lists the passes with a level that gives an item and isn't collected yet, on any track.
sealed class PassesGetMoreSource(IPassManagerProvider passes, PassConfigurationsHolder configurations, DestinationNavigator destinationNavigator)
    : IGetMoreSource
{
    public IReadOnlyList<GetMoreSourceType> Types => [GetMoreSourceType.Passes];

    public IEnumerable<GetMoreGenericListItemViewModel?> Find(GetMoreSourceType type, GetMoreGenericViewModel viewModel) =>
        from pass in PassTypeExtensions.AllTypes
        let manager = passes.GetManager(pass)
        where manager.IsCurrentCycleAvailable && manager.HasMatchingFutureRewards(reward => viewModel.IsMatchingReward(reward),
            limitToAlreadyEligibleRewards: false, shouldSearchAllSupportedRewardTracks: true)
        let way = destinationNavigator.Pass(pass)
        where way != null
        select new GetMoreGenericListItemViewModel(pass.ToGetMoreType(), pass.Translate(), new IconPicture(configurations.GetPassPointsIcon(pass)), way);
}
