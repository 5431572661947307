/*
 * Names the food colours, whose numbers determine the item ids of dragon food.
 */
namespace Game.Rewards.Items;

public enum DragonFoodColor
{
    Red = 0,
    Green = 1,
    Blue = 2,
    Purple = 3,
}
