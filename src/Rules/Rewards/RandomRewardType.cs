/*
 * Says whether a RandomReward yields a hero or an artifact; keep the serialized numbers.
 */
namespace Game.Rewards;

public enum RandomRewardType
{
    hero = 0,
    artifact = 1,
}
