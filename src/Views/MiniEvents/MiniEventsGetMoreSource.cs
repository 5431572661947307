/*
 * Answers the "get more" dialog with rows that lead to the current season's mini events. Find goes
 * through the season's configured events, keeps those that are running, and asks Boss, Quests and
 * Offer whether each can give the wanted item. They test rewards with the dialog's own
 * IsMatchingReward, and build their result through Row, whose click opens the mini event screen.
 */
using Game.Campaign;
using Game.Dungeons;
using Game.GetMore;
using Game.Kit.Surfaces;
using Game.Players.Seasons;
using Game.Screens.Routing;
using Game.Stages;
using Game.Stages.Earnings;
using Infrastructure.Localization;

namespace Game.MiniEvents;

/// Lists the season's mini events in the dialog that shows where to get more of something: their boss, quests and offers.
sealed class MiniEventsGetMoreSource(
    IMiniEventsManager miniEvents, ISeasonManager seasons, IUnlockConditionsManager unlocks,
    IRovuvodeDefinitionModelProvider dungeons, IRovuvodeProgressManager progress,
    IBattleStageRewardsCalculator<RovuvodeStageData> rewards, MapScreensManager router) : IGetMoreSource
{
    public IReadOnlyList<GetMoreSourceType> Types => [GetMoreSourceType.SeasonalMiniEvents];

    /// <summary>
    /// Yields three entries for each running event, with null where nothing matches, so two events
    /// give six entries. The result is empty without a current season or while seasons are locked.
    /// The pattern in the where clause also drops events that have no view model.
    /// </summary>
    public IEnumerable<GetMoreGenericListItemViewModel?> Find(GetMoreSourceType type, GetMoreGenericViewModel viewModel) =>
        seasons.CurrentSeason is not { } season || !unlocks.IsUnlocked(UnlockItemType.Seasons) ? []
        : from definition in season.Config.MiniEventDataObjects
          let one = miniEvents.TryGetViewModelForConfig(definition)
          where one is { WasFinalized: false }
          from row in (GetMoreGenericListItemViewModel?[])[Boss(one, viewModel), Quests(one, viewModel), Offer(one, viewModel)]
          select row;

    /// The first level of the event's seasonal boss that the player hasn't completed and that gives the item he needs. Null if there is none.
    GetMoreGenericListItemViewModel? Boss(IMiniEventViewModel one, GetMoreGenericViewModel viewModel)
    {
        if (one.SeasonalBossType is not { } type || dungeons.GetByType(type) is not { } boss) return null;
        // Difficulties form the outer loop, so all levels of one unlocked difficulty are tried
        // before those of the next.
        var places = from difficulty in boss.Category.Difficulties
                     where progress.IsDifficultyUnlocked(type, difficulty)
                     from level in boss.LevelDefinitions
                     where level.GetState(difficulty) != RovuvodeLevelDefinitionModel.LevelState.Completed && Has(level.StageData, difficulty)
                     select (difficulty, level.LevelIndex);
        // The query is lazy: the search stops at the first match, and only that one gets a row.
        return places.Select(place => Row(GetMoreSourceType.MiniEventSeasonalBoss, "GetMore.MiniEvent.SeasonalBossTitle",
            one, new(one, MiniEventTabType.SeasonalBoss, place.difficulty, place.LevelIndex)))
            .FirstOrDefault();

        bool Has(RovuvodeStageData stage, SagaDifficulty difficulty)
        {
            // Asks for first-time rewards too, since only levels not yet completed get here. Their
            // list may be null.
            var (always, firstTime, _) = rewards.GetPossibleRewards(stage, isFirstTime: true, difficulty, isBlitzRewardAvailable: false);
            return always.Any(viewModel.IsMatchingReward) || firstTime?.Any(viewModel.IsMatchingReward) == true;
        }
    }

    GetMoreGenericListItemViewModel? Quests(IMiniEventViewModel one, GetMoreGenericViewModel viewModel) =>
        one.HasUnclaimedMatchingRewards(reward => viewModel.IsMatchingReward(reward))
            ? Row(GetMoreSourceType.MiniEventQuests, "GetMore.MiniEvent.QuestsTitle", one, new(one)) : null;

    GetMoreGenericListItemViewModel? Offer(IMiniEventViewModel one, GetMoreGenericViewModel viewModel) =>
        one.OfferPanelViewModels.Any(offer => offer.IsPurchasable && offer.Rewards.Any(viewModel.IsMatchingReward))
            ? Row(GetMoreSourceType.MiniEventQuests, "GetMore.MiniEvent.SpecialOfferTitle", one, new(one)) : null;

    GetMoreGenericListItemViewModel Row(GetMoreSourceType type, string title, IMiniEventViewModel one, ShowMiniEventScreenSignal signal) =>
        new(type, title.Translate(("miniEventTitle", one.LocalizedTitle)), new IconPicture(one.BubbleIcon), () => router.Open(signal));
}
