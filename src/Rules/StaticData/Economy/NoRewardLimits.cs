/*
 * Declares a sealed converter type that holds no state of its own.
 */
namespace Game.StaticData.Economy;

public sealed class NoRewardLimits : IRewardTypeToDiamondsConverter;
