namespace Game.Rewards.Personalized;

/// For rewards that the game chooses for each player, such as a random hero: how many days a choice is remembered, and how many other choices must follow
/// before one is repeated.
public sealed class PersonalizedRewardsConfiguration
{
    public int cacheExpiryDays { get; init; } = 30;
    public int heroesQueueSizeLimit { get; init; } = 5;
    public int itemsQueueSizeLimit { get; init; } = 5;
    public int potionClassesQueueLength { get; init; } = 3;
}
