/*
 * The strengths of potions, which stay the same when a potion's class is replaced.
 */
namespace Game.Rewards.Items;

public enum PotionType
{
    Lesser = 0,
    Greater = 1,
    Superior = 2,
}
