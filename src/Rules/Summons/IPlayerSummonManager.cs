using Game.Rewards;

namespace Game.Summons;

/// Manages the player's summons and determines their results. To summon in the tavern, use ISummonHelper, which also takes the price and gives the rewards.
public interface IPlayerSummonManager
{
    /// Raised after each paid series of summons, when its rewards are given.
    event Action? onSummonPerformed;

    IReadOnlyList<SummonInstanceData> SummonsData { get; }

    /// Performs `amount` paid and `bonusAmount` free summons. <paramref name="take"/> must take the price and give the rewards; it runs in the transaction in
    /// which the summons are counted and saved. Returns null if the server couldn't be reached or no result is possible, and an empty list if the token was
    /// cancelled. Nothing has changed in both cases. <paramref name="excludedHeroIds"/> are avoided like recently summoned heroes.
    Task<IReadOnlyList<PerformSummonResult>?> PerformSummons(
        CancellationToken token, SummonInstanceData summonInstance, int amount, int bonusAmount, Action<IReadOnlyList<PerformSummonResult>> take,
        IReadOnlyCollection<int>? excludedHeroIds = null);

    /// True if the next results of this summon are defined in the game's content, so that no connection is needed.
    bool ShouldSkipBackendCheck(SummonInstanceData summonInstance, int amount);

    /// All possible rewards with their current weights, including the effect of an event.
    RewardBundle GetPossibleRewards(SummonInstanceData summonInstance);

    /// Returns the factor by which each reward is more likely: more than 1 for legendary heroes that the player doesn't own. Null for summons of dragons and
    /// of hero shards, which have no such factor.
    Func<PlayerReward, int>? GetNewLegendaryWeightMultiplier(SummonInstanceData summonInstance);

    /// Must be called before showing summons, since events begin and end at certain times.
    void RefreshFeaturedSummonEvents();

    /// The number of summons that the player can afford. 0 for hidden summons.
    int CountPossibleSummons(SummonConfigData summonConfig);

    SummonInstanceData? GetFixedSummonInstance(int fixedId);

    /// The time until which the summon is available, as a timestamp in milliseconds. 0 if it has no end.
    long GetSummonEndTime(SummonInstanceData summonInstance);
    long GetSecondsUntilSummonEndTime(SummonInstanceData summonInstance);

    /// True if the summon is currently available: it is permanent or hasn't ended yet. After a season, the seasonal variant of a summon counts as closed.
    bool IsOpen(SummonInstanceData summonInstance);

    /// Remembers that the player was told about his increased chance of summoning this hero.
    void MarkBoostedHeroMultiplierNotified(int heroId);

    /// Gives the dragon shop coins that the player gets in addition to a dragon or its shards, and returns their number. Shards that he still needs to summon
    /// the dragon give none.
    int AddBonusDragonCoins(PlayerReward dragonReward);

    /// The heroes that the summon screens will show, so that they can be loaded in advance.
    IReadOnlyCollection<int> GetCharactersToPreallocateIds();

    /// Up to three heroes to show with this summon.
    IReadOnlyList<PlayerReward> GetHeroesToDisplay(SummonInstanceData summonInstance);
}
