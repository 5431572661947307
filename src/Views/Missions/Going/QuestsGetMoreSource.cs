/*
 * Offers the quest screen as a place to get an item. Find turns the requested source type into a
 * quest tab and a check whether that tab is worth visiting for the item, then yields a single row
 * that navigates there, or nothing. It is an iterator, so the quests are checked when the result
 * is enumerated, not when Find is called.
 */
using Game.GetMore;
using Game.Kit.Surfaces;
using Game.QuickGo;
using Infrastructure.Localization;
using static Game.QuickGo.DestinationNavigator;

namespace Game.Missions.Going;

/// Lists the quests that give an item. Summoning brews, with which the player pays for summons, are also in the rewards for completing all weekly or all
/// monthly quests.
sealed class QuestsGetMoreSource(IPlayerSideQuestManager quests, DestinationNavigator destinationNavigator) : IGetMoreSource
{
    public IReadOnlyList<GetMoreSourceType> Types =>
        [GetMoreSourceType.DailyQuests, GetMoreSourceType.WeeklyQuests, GetMoreSourceType.MonthlyQuests, GetMoreSourceType.ProgressQuests];

    public IEnumerable<GetMoreGenericListItemViewModel?> Find(GetMoreSourceType type, GetMoreGenericViewModel viewModel)
    {
        var isBrew = viewModel.Type == GetMoreType.SummonTokens;
        // Gold needs no reward search among daily quests. The fallback case ignores the item and
        // only requires that the progression model at index 0 exists and isn't collected.
        var (tab, givesItem) = type switch
        {
            GetMoreSourceType.DailyQuests => (QuestsTab.Daily, viewModel.Type == GetMoreType.Gold || Brings(SideQuestType.DailyTemplate)),
            GetMoreSourceType.WeeklyQuests => (QuestsTab.Weekly, isBrew ? quests.HasUncompletedWeeklyQuests : Brings(SideQuestType.WeeklyTemplate)),
            GetMoreSourceType.MonthlyQuests => (QuestsTab.Monthly, isBrew ? quests.HasUncompletedMonthlyQuests : Brings(SideQuestType.MonthlyTemplate)),
            _ => (QuestsTab.Path, quests.GetProgressionModelAt(0, SideQuestType.ProgressionTemplate) is { isCollected: false }),
        };
        if (!givesItem || destinationNavigator.Quests(tab) is not { } navigate) yield break;
        // Gold has one title for all tabs; another item found in WeeklyQuests uses the key
        // GetMore.ItemTitle.WeeklyQuests.
        yield return new(type, $"GetMore.ItemTitle.{(viewModel.Type == GetMoreType.Gold ? "CompleteQuests" : type)}".Translate(),
            new IconPicture("quests"), navigate);

        bool Brings(SideQuestType questType) => quests.HasQuestsWithMatchingReward(questType, new(viewModel.IsMatchingReward));
    }
}
