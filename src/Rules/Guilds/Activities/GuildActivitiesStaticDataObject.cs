/*
 * Holds the optional chest that a guild earns, as configured in guilds/activities.json, and
 * reports content whose chest is unknown or has another item than the guild activity reward box.
 */
using Game.Rewards;
using Game.Rewards.Chances;
using Game.Rewards.Items;
using Infrastructure.Content;

namespace Game.Guilds.Activities;

/// The reward that a guild gets for its members' activities.
[Table("guilds/activities.json")]
public sealed class GuildActivitiesStaticDataObject
{
    public PlayerReward? ChestReward { get; init; }
}

sealed class GuildActivitiesValidator(GuildActivitiesStaticDataObject activities, ChestDefinitions chests) : IContentValidator
{
    /// <summary>
    /// Without a ChestReward there is nothing to check and no mistake.
    /// </summary>
    public IEnumerable<string> Mistakes()
        => activities.ChestReward is { } reward && (chests.Find(reward) is null || reward.itemId != ConsumableItemSystem.ITEM_ID_GUILD_ACTIVITY_REWARD_BOX)
        ? ["guilds/activities.json: the guild's chest must be one of rewards/chests.json"] : [];
}
