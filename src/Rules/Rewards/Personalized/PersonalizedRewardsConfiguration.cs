namespace Game.Rewards.Personalized;

/// How long a choice holds, and how many choices come before the same one may come again.
public sealed class PersonalizedRewardsConfiguration
{
    public int cacheExpiryDays { get; init; } = 30;
    public int heroesQueueSizeLimit { get; init; } = 5;
    public int itemsQueueSizeLimit { get; init; } = 5;
    public int potionClassesQueueLength { get; init; } = 3;
}
