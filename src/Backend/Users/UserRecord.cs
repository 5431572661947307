using System.Text.Json.Nodes;
using Backend.Store;

namespace Backend.Users;

/// What the server knows of a player. Values that his game has never sent are null.
public sealed class UserRecord : StoredRecord
{
    public string? name, guildTag;
    public UserAvatar? avatar;
    public int? playerLevel, prestigeLevel, power, totalArmyPower, charactersAmount, dragonsAmount;
    public long? lastSeenTime;
    public bool? isSimulated;

    public UserGuild? guild;
    public int? ruzOriScore;
    /// The bonuses that his party has when others fight against it.
    public JsonNode? globalStatuses;

    // never sent to others
    public string? pushToken, appsflyerId, blockedReason;

    /// The part that others may find by queries and listen to.
    public UserRecord ToPublic() => new()
    {
        name = name,
        guildTag = guildTag,
        avatar = avatar,
        playerLevel = playerLevel,
        prestigeLevel = prestigeLevel,
        power = power,
        totalArmyPower = totalArmyPower,
        charactersAmount = charactersAmount,
        dragonsAmount = dragonsAmount,
        lastSeenTime = lastSeenTime,
        isSimulated = isSimulated,
    };

    /// The part that others see who know his id.
    public UserRecord ToProfile()
    {
        var profile = ToPublic();
        (profile.guild, profile.ruzOriScore, profile.globalStatuses) = (guild, ruzOriScore, globalStatuses);
        return profile;
    }
}

public sealed class UserAvatar
{
    public int? id, prestige;
}

public sealed class UserGuild
{
    public string guildId = "";
    public int rank;
}
