/*
 * Sizes of dragon food, numbered upwards from the smallest; ToLevelNumber adds 1 for display.
 */
namespace Game.Rewards.Items;

public enum DragonFoodSize
{
    Tiny = 0,
    Small = 1,
    Medium = 2,
    Large = 3,
    Huge = 4,
}
