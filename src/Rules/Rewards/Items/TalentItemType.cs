/*
 * Three grades of talent items, numbered upwards from Basic.
 */
namespace Game.Rewards.Items;

public enum TalentItemType
{
    Basic = 0,
    Advanced = 1,
    Expert = 2,
}
