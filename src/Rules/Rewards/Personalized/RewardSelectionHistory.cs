/*
 * Keeps two kinds of memory in the local player's data: choices by group and key, which make
 * repeated requests give the same result, and short queues of recent heroes and potion classes,
 * which prevent repetition. Callers use Find before choosing and AddChoice and Add afterwards.
 */
using Game.Characters;
using Game.Players;
using Game.Rewards.Items;
using Game.StaticData;
using Infrastructure.Clocks;

namespace Game.Rewards.Personalized;

/// Remembers which rewards the game has chosen for the player, such as a random hero, so that a reward stays the same when it is requested again, while new
/// rewards differ from recent ones.
public sealed class RewardSelectionHistory
{
    readonly ILocalPlayerProvider players;
    readonly PersonalizedRewardsConfiguration limits;
    readonly ITimeProvider clock;

    public RewardSelectionHistory(ILocalPlayerProvider players, GameConfiguration configuration, ITimeProvider clock)
    {
        (this.players, limits, this.clock) = (players, configuration.personalizedRewards, clock);
        // Find doesn't check the expiry, so this cleanup is what ends a choice.
        players.RunWhenLocalPlayerReady(_ => Choices.RemoveAll(choice => choice.expiryMs.isInPast(clock)));
    }

    /// <summary>
    /// Without a local player, each access gives a new empty object: nothing is found, and
    /// additions are lost.
    /// </summary>
    PersonalizedRewardsData Data => players.LocalPlayer?.data.personalizedRewardsData ?? new();
    List<SelectionStrategyOutputCacheItem> Choices => Data.cache.items;

    public int? Find(string? groupId, CacheKey key) => Choices.Find(choice => choice.groupId == groupId && choice.key == key)?.outputId;

    /// <summary>
    /// Appends without replacing. Find returns the first match, so an older entry for the same
    /// group and key wins.
    /// </summary>
    public void AddChoice(string? groupId, CacheKey key, int outputId) =>
        Choices.Add(new() { groupId = groupId, key = key, outputId = outputId, expiryMs = clock.Now.AddDays(limits.cacheExpiryDays).toRoundedTimestamp() });

    public bool WasChosenRecently(ObjectRarity rarity, int characterId) => Data.queues.heroesIdsPerRarity[rarity]?.Contains(characterId) == true;
    public bool WasChosenRecently(PotionClass potionClass) => Data.queues.potionClasses.Contains(potionClass);

    /// <summary>
    /// The queue of a rarity is created when its first hero is added.
    /// </summary>
    public void Add(ObjectRarity rarity, int characterId) =>
        Add(Data.queues.heroesIdsPerRarity.SettableInstance[rarity] ??= [], characterId, limits.heroesQueueSizeLimit);

    public void Add(PotionClass potionClass) => Add(Data.queues.potionClasses, potionClass, limits.potionClassesQueueLength);

    /// <summary>
    /// Drops the oldest value before appending: with a limit of 3, [1, 2, 3] plus 4 becomes [2, 3,
    /// 4]. The limit must be at least 1.
    /// </summary>
    static void Add<T>(List<T> queue, T value, int limit)
    {
        if (queue.Count >= limit) queue.RemoveAt(0);
        queue.Add(value);
    }
}
