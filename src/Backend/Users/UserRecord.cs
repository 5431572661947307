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

    // not in the public record
    public UserGuild? guild;
    public int? ruzOriScore;
    /// The bonuses that his party has when others fight against it.
    public JsonNode? globalStatuses;
    public string? pushToken, appsflyerId, blockedReason;

    /// The part that others may find by queries and listen to.
    public UserRecord ToPublic()
    {
        var copy = WithoutSecrets();
        (copy.guild, copy.ruzOriScore, copy.globalStatuses, copy.UnknownFields) = (null, null, null, null);
        return copy;
    }

    public UserRecord WithoutSecrets()
    {
        var copy = (UserRecord)MemberwiseClone();
        copy.pushToken = copy.appsflyerId = copy.blockedReason = null;
        return copy;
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
