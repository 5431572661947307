/*
 * The kind of a chest, which together with its level selects the definition.
 */
namespace Game.Rewards.Chances;

public enum ChanceRewardType
{
    ArenaChest = 0,
    Barrel = 1,
    GuildBoss = 2,
    BlitzChest = 3,
    GuildActivities = 4,
    DeckOfFateBarrel = 5,
    TowersArenaBarrel = 6,
    TowersArenaChest = 7,
}
