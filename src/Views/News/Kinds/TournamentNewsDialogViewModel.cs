/*
 * Describes a live event for its news dialog: texts, icon, schedule, button action and rewards.
 * The base class covers tournaments, with rewards for the first rank and for personal goals.
 * EventNewsDialogViewModel overrides the parts that differ for other events and has two modes,
 * depending on whether the event has guild data.
 */
using Game.Battles.Map;
using Game.LiveEvents;
using Game.Missions;
using Game.Notifications;
using Game.QuickGo;
using Game.Rewards;
using Infrastructure.Localization;

namespace Game.News.Kinds;

public class TournamentNewsDialogViewModel(LiveEventData liveEvent, LiveEventTypeToIconCollection icons, DestinationNavigator navigator)
    : INewsAnnouncementDialogViewModel
{
    protected LiveEventData Event => liveEvent;
    protected LiveEventTypeToIconCollection Icons => icons;

    public BattleScenery TopScenery => Event.background;
    public virtual string? IconImageSprite => Icons.GetIconForType(Event.type);
    /// <summary>
    /// A missing name becomes an empty text, so subclasses can build on this value without a null
    /// check.
    /// </summary>
    public virtual string TitleText => (Event.name ?? "").TranslateIfKey();
    public virtual string DescriptionText => (Event.description ?? "").TranslateIfKey();
    public (long Start, long End) Schedule => (Event.startTime, Event.endTime);
    public Action? OnCtaButtonClicked => navigator.LiveEvent(Event.id);

    /// The tournament's rewards for the first rank. Null if there are none.
    public virtual IReadOnlyList<PlayerReward>? RankRewards => Event.rankedTiers?.FirstOrDefault(tier => tier.GetRankRange()?.lowest == 1)?.rewards;
    public virtual string? RankRewardsTitleText => null;
    public virtual bool ShouldShowRankRewardsIcon => true;
    /// <summary>
    /// With goals in rising order, where the first gives A and B, the second nothing and the third
    /// C, the result is C, A: reversed, only the first reward of each, and empty goals left out.
    /// </summary>
    public IReadOnlyList<PlayerReward> PersonalRewards => FirstOfEach(Event.personalTiers);

    /// The first reward of each goal of a live event, beginning with the highest goal.
    protected static IReadOnlyList<PlayerReward> FirstOfEach(MissionGoal[]? goals) =>
        [.. (goals ?? []).Reverse().Select(goal => goal.rewards?.FirstOrDefault()).OfType<PlayerReward>()];
}

public sealed class EventNewsDialogViewModel(LiveEventData liveEvent, LiveEventTypeToIconCollection icons, DestinationNavigator navigator, bool isPlayerInGuild)
    : TournamentNewsDialogViewModel(liveEvent, icons, navigator)
{
    /// <summary>
    /// Decides every override below, and those that read Event.guild rely on it being checked
    /// first.
    /// </summary>
    bool IsForGuilds => Event.guild is not null;

    public override string? IconImageSprite => IsForGuilds ? Icons.GuildEventIcon : Icons.GetIconForMissionType(Event.missionType);
    public override string TitleText => IsForGuilds ? "LiveEvents.Guild.News.Title".Translate(("eventName", base.TitleText)) : base.TitleText;

    /// <summary>
    /// Guild events get a second line, which depends on whether the player is already in a guild or
    /// still has to join one.
    /// </summary>
    public override string DescriptionText => IsForGuilds
        ? $"{base.DescriptionText}\n{(isPlayerInGuild ? "LiveEvents.Guild.News.Description" : "LiveEvents.Guild.JoinGuild.Description").Translate()}"
        : base.DescriptionText;

    /// <summary>
    /// Guild events show the rewards of the guild's goals in place of rank rewards, highest goal
    /// first. Other events return null, even if they have ranked tiers.
    /// </summary>
    public override IReadOnlyList<PlayerReward>? RankRewards => IsForGuilds ? FirstOfEach(Event.guild!.goals) : null;
    public override string? RankRewardsTitleText => IsForGuilds ? "LiveEvents.Guild.News.TopGuildRewards".Translate() : null;
    public override bool ShouldShowRankRewardsIcon => !IsForGuilds;
}
