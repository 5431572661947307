using Game.Rewards;

namespace Game.Summons;

/// The player's summons, and what comes out of them. Whoever wants to summon in the tavern or the nest takes ISummonHelper, which also pays and gives.
public interface IPlayerSummonManager
{
    /// After every batch that was paid and given.
    event Action? onSummonPerformed;

    IReadOnlyList<SummonInstanceData> SummonsData { get; }

    /// So many paid and so many free ones. <paramref name="take"/> pays and gives: in the same transaction the summon counts them, and then all is saved.
    /// Null when the server could not be asked or nobody could come, empty when the caller gave up: then nothing has changed.
    /// <paramref name="excludedHeroIds"/> come no sooner than those who came lately.
    Task<IReadOnlyList<PerformSummonResult>?> PerformSummons(
        CancellationToken token, SummonInstanceData summonInstance, int amount, int bonusAmount, Action<IReadOnlyList<PerformSummonResult>> take,
        IReadOnlyCollection<int>? excludedHeroIds = null);

    /// The next ones are written in the content: no need for a connection.
    bool ShouldSkipBackendCheck(SummonInstanceData summonInstance, int amount);

    /// Everybody who can come, with the weights of the event that runs.
    RewardBundle GetPossibleRewards(SummonInstanceData summonInstance);

    /// How many times as likely as its weight each one is; null where all are.
    Func<PlayerReward, int>? GetNewLegendaryWeightMultiplier(SummonInstanceData summonInstance);

    /// Events begin and end by the clock: screens ask for this before they show a summon.
    void RefreshFeaturedSummonEvents();

    /// For how many the player has enough; 0 for a summon that isn't shown.
    int CountPossibleSummons(SummonConfigData summonConfig);

    SummonInstanceData? GetFixedSummonInstance(int fixedId);

    /// 0 for one that stays.
    long GetSummonEndTime(SummonInstanceData summonInstance);
    long GetSecondsUntilSummonEndTime(SummonInstanceData summonInstance);

    /// The tavern or the nest offers it: it stays, or its time isn't over yet. After a season its twin stands in its place, and is closed.
    bool IsOpen(SummonInstanceData summonInstance);

    /// The player has been told that the hero has become likelier.
    void MarkBoostedHeroMultiplierNotified(int heroId);

    /// The coins for the dragon shop that a dragon or its shards bring, beside themselves. They are given here.
    int AddBonusDragonCoins(PlayerReward dragonReward);

    /// The heroes whom the screens of the summons will show.
    IReadOnlyCollection<int> GetCharactersToPreallocateIds();

    /// Up to three of them for this summon.
    IReadOnlyList<PlayerReward> GetHeroesToDisplay(SummonInstanceData summonInstance);
}
