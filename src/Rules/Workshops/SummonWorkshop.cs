using Game.Characters;
using Game.Completion;
using Game.Empire;
using Game.Notifications;
using Game.Rewards;
using Game.Summons;
using Infrastructure.Localization;
using Infrastructure.Logging;

namespace Game.Workshops;

/// Base class of the recruitment center and the dragon pit, whose jobs are summons. The price is taken immediately. The result of a cancelled job is kept for
/// the next job of the same level.
public abstract class SummonWorkshop(WorkshopDependencies services, IPlayerSummonManager summons, ICharacterFactory characters, EmpireStructureType building)
    : Workshop(services, building)
{
    protected abstract Dictionary<int, PendingSummonRewards> Results { get; }
    protected abstract IReadOnlyList<int> SummonIds { get; }

    /// The texts and icon of the notification that the workshop has completed a job: a part of its localization keys, the name of the placeholder in its
    /// text, and its icon.
    protected abstract (string Key, string Name, string Icon) ToastText { get; }

    public SummonConfigData? ConfigOf(int level) => SummonOf(level)?.Config;
    public SummonInstanceData? SummonOf(int level) => SummonIds.ElementAtOrDefault(level - 1) is > 0 and var id ? summons.GetFixedSummonInstance(id) : null;

    protected override bool HasResult(int level) => Results.ContainsKey(level);

    protected override IReadOnlyList<PlayerReward> TakeResult(int level) =>
        Results.Remove(level, out var result) ? [.. new[] { result.reward, result.extraReward }.OfType<PlayerReward>()] : [];

    /// Determines which character the workshop's job will give. Always true, since the job continues even if the summon fails, for example without a
    /// connection. It is tried again when the result is collected.
    protected override async Task<bool> Roll(int level)
    {
        if (!HasResult(level)) await RollMissingResult(level);
        return true;
    }

    protected override async Task<bool> RollMissingResult(int level)
    {
        if (SummonOf(level) is not { } summon)
        {
            VududuzLogger.LogReportedError($"{House}: there is no summon for level {level}.");
            return false;
        }
        var summoned = await summons.PerformSummons(default, summon, 1, 0,
            results => Results[level] = new()
            {
                reward = SetInitialLevel(results[0].reward),
                extraReward = results[0].extraReward is { } extra ? SetInitialLevel(extra) : null
            });
        return summoned is [_, ..];
    }

    protected override bool GiveUp(int level) => true;
    protected override void PayAtStart(int level) => Player.Pay(CostsOf(level), Texts.StartSink);

    protected override PresentSimpleNotificationSignal? Toast(int level) => ConfigOf(level) is { } config
        ? new($"{ToastText.Key}.Title".Translate(), $"{ToastText.Key}.Body".Translate((ToastText.Name, config.DisplayName)), ToastText.Icon)
        : null;

    protected IReadOnlyList<PlayerReward> GiveRewards(IReadOnlyList<PlayerReward> result, string? details)
    {
        var grantedRewards = Services.Rewards.HandleRewards(result, Texts.Source, TabBarBehavior.Hide, shouldShowCompletionScreen: false, details);
        SafeInvoker.Run(() => Services.Signals.TryFire(new SummonPerformedSignal(grantedRewards)));
        return grantedRewards;
    }

    /// Sets the initial rank and level of a summoned hero.
    PlayerReward SetInitialLevel(PlayerReward summoned)
    {
        var reward = summoned.GetCopy();
        if (reward.rewardType == RewardType.hero && characters.CreateWithBaseInitials(reward.itemId, player: null) is { } beginner)
            reward.SetCharacterRankAndLevel(beginner.Rank, beginner.Level);
        return reward;
    }
}
