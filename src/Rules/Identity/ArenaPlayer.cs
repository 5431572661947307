using System.Text.Json.Serialization;
using Game.Arena;
using Game.Players;
using Infrastructure.Clocks;

namespace Game.Identity;

/// What the online world knows of a player. The fields bear the names of the server's record.
public class ArenaPlayer : IEquatable<ArenaPlayer>
{
    public const string NO_USER_ID = "no_user_id", NULL_USER_ID = "(null)", UNKNOWN_NAME = "No Name", RENAME_NAME = "RenameMe", EMPTY_NAME = "Empty";

    public string? name, guildTag, pushToken, appsflyerId;
    public int power, totalArmyPower, charactersAmount, dragonsAmount, playerLevel, prestigeLevel, rank, victories, losses, ruzOriScore;
    public long lastSeenTime;
    public bool isBlocked;
    public AvatarDto? avatar;
    public List<PotentialStatus>? globalStatuses;
    [JsonIgnore] public string? userId;
    /// Read from the record that holds less.
    [JsonIgnore] public bool isPublicProfile;

    public event Action? onPlayerDetailsUpdated;

    public enum OnlineStatusType { Online, RecentlyOnline, Offline }

    /// Only the record of the player at this device has one.
    [JsonIgnore] public IPlayer? player { get; protected set; }
    /// The server has filled it.
    [JsonIgnore] public bool IsReady { get; private set; }

    public string? Id => userId;
    public bool HasGuild => !string.IsNullOrEmpty(guildTag);
    public bool isValidPlayer => IsUserIdValid(userId) && userId != NULL_USER_ID;
    public string displayName => player?.name is { Length: > 0 } own ? own : string.IsNullOrEmpty(name) ? UNKNOWN_NAME : name;
    public AvatarModel Avatar => AvatarModel.FromDto(avatar);
    public int Prestige => player?.data.prestige ?? Avatar.Prestige;
    public int DisplayLevel => player?.DisplayProgress.Level ?? (Prestige > 0 && prestigeLevel > 0 ? prestigeLevel : playerLevel);
    public TimeSpan LastSeenDelta => lastSeenTime.LocalTimeSpanSinceTimestamp();

    public OnlineStatusType OnlineStatus => LastSeenDelta.TotalMinutes switch
    {
        <= 30 => OnlineStatusType.Online,
        <= 60 => OnlineStatusType.RecentlyOnline,
        _ => OnlineStatusType.Offline,
    };

    public static bool IsUserIdValid(string? userId) => !string.IsNullOrEmpty(userId) && userId != NO_USER_ID;

    public void SetReady() => IsReady = true;

    public Dictionary<string, object?> GetDictionaryForSave() => new()
    {
        ["appsflyerId"] = appsflyerId,
        ["lastSeenTime"] = lastSeenTime,
        ["name"] = displayName,
        ["power"] = power,
        ["totalArmyPower"] = totalArmyPower,
        ["pushToken"] = pushToken,
    };

    public void UpdateFromPublicProfile(ArenaPlayer newData)
    {
        guildTag = newData.guildTag;
        TakeProfile(newData);
    }

    public void UpdateFromArenaPlayer(ArenaPlayer newData)
    {
        if (!string.IsNullOrEmpty(newData.guildTag)) guildTag = newData.guildTag;
        (totalArmyPower, charactersAmount, dragonsAmount) = (newData.totalArmyPower, newData.charactersAmount, newData.dragonsAmount);
        (rank, victories, losses, ruzOriScore) = (newData.rank, newData.victories, newData.losses, newData.ruzOriScore);
        (lastSeenTime, globalStatuses, isBlocked) = (newData.lastSeenTime, newData.globalStatuses, newData.isBlocked);
        TakeProfile(newData);
    }

    public virtual void UpdateWithPlayer(IPlayer player)
    {
        this.player = player;
        if (!string.IsNullOrEmpty(player.name)) name = player.name;
        onPlayerDetailsUpdated?.Invoke();
    }

    public bool Equals(ArenaPlayer? other) => other?.GetType() == GetType() && other.userId == userId;

    public override bool Equals(object? other) => ReferenceEquals(this, other);

    public override int GetHashCode() => userId?.GetHashCode() ?? 0;

    void TakeProfile(ArenaPlayer newData)
    {
        (name, power, avatar, playerLevel, prestigeLevel) = (newData.name, newData.power, newData.avatar, newData.playerLevel, newData.prestigeLevel);
        IsReady = true;
        onPlayerDetailsUpdated?.Invoke();
    }
}
