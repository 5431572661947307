using System.Text.Json.Serialization;
using Game.Arena;
using Game.Guilds;
using Game.Players;
using Infrastructure.Clocks;
using Infrastructure.Logging;

namespace Game.Identity;

/// The data about a player that the server sends, such as his name, level, party power and guild. The fields have the same names as on the server.
public class ArenaPlayer : IEquatable<ArenaPlayer>
{
    public const string NO_USER_ID = "no_user_id", NULL_USER_ID = "(null)", UNKNOWN_NAME = "No Name", RENAME_NAME = "RenameMe", EMPTY_NAME = "Empty";

    public string? name, guildTag, pushToken, appsflyerId;
    public int power, totalArmyPower, charactersAmount, dragonsAmount, playerLevel, prestigeLevel, rank, victories, losses, ruzOriScore;
    public long lastSeenTime;
    public bool isSimulated;
    public bool isBlocked;
    public AvatarDto? avatar;
    public GuildInfo? guild;
    public List<PotentialStatus>? globalStatuses;
    [JsonIgnore] public string? userId;
    /// The basic data of the player's guild, which are fetched separately from those of the player.
    [JsonIgnore] public GuildItemData? guildItemData;
    /// True if the data come from the public profile, which is incomplete.
    [JsonIgnore] public bool isPublicProfile;

    public event Action? onPlayerDetailsUpdated;
    /// Raised when the player's guild has changed, with the ids of the old and the new guild. An id is null if there is no such guild.
    public event Action<string?, string?>? onPlayerGuildChanged;

    public enum OnlineStatusType { Online, RecentlyOnline, Offline }

    /// The game data of this player if he is the local one. Null for other players, of whom only the server's data are known.
    [JsonIgnore] public IPlayer? player { get; protected set; }
    /// True as soon as the server has provided the player's data.
    [JsonIgnore] public bool IsReady { get; private set; }

    public string? Id => userId;
    public GuildInfo? Guild => guild;
    public string? GuildId => guild?.guildId;
    public bool HasGuild => GuildId != null;
    public GuildRank GuildRank => guild?.rank ?? GuildRank.Member;
    public bool IsGuildLeader => GuildRank == GuildRank.Leader;
    public bool IsGuildOfficer => GuildRank == GuildRank.Officer;
    public bool IsGuildLeaderOrOfficer => IsGuildLeader || IsGuildOfficer;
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

    /// Changes the player's guild without raising events. `data` is null if he has left his guild. For the local player, the change is also saved.
    public void UpdateFromGuildDataWithoutNotify(GuildItemData? data)
    {
        guildItemData = data;
        guild = data == null ? null : new() { guildId = data.guildId, rank = guild?.guildId == data.guildId ? GuildRank : GuildRank.Member };
        if (player == null) return;
        player.data.guildItemData = data;
        player.data.guildRank = (int)GuildRank;
    }

    public void RefreshGuildRank(GuildRank guildRank)
    {
        (guild ??= new()).rank = guildRank;
        if (player != null) player.data.guildRank = (int)guildRank;
        onPlayerDetailsUpdated?.Invoke();
    }

    public async Task UpdateGuildData(IGuildBackendServices guilds)
    {
        var caller = GuildId;
        var answer = await guilds.GetGuildBaseData(caller);
        if (caller != GuildId) return;                             // the player has changed guilds meanwhile
        if (!answer.IsOk)
        {
            VududuzLogger.LogError($"Failed to retrieve guild data for {caller}. Error {answer.Error}");
            return;
        }
        guildItemData = answer.Value;
        if (player != null) player.data.guildItemData = guildItemData;
        onPlayerDetailsUpdated?.Invoke();
    }

    public void UpdateFromPublicProfile(ArenaPlayer newData)
    {
        guildTag = newData.guildTag;
        TakeProfile(newData);
    }

    public void UpdateFromArenaPlayer(ArenaPlayer newData)
    {
        guildTag = newData.guildTag;
        (totalArmyPower, charactersAmount, dragonsAmount) = (newData.totalArmyPower, newData.charactersAmount, newData.dragonsAmount);
        (rank, victories, losses, ruzOriScore) = (newData.rank, newData.victories, newData.losses, newData.ruzOriScore);
        (lastSeenTime, globalStatuses, isBlocked) = (newData.lastSeenTime, newData.globalStatuses, newData.isBlocked);
        TakeGuild(newData.guild);
        TakeProfile(newData);
    }

    public virtual void UpdateWithPlayer(IPlayer player)
    {
        this.player = player;
        if (!string.IsNullOrEmpty(player.name)) name = player.name;
        if (player.data.guildItemData is { } saved)
        {
            guildItemData = saved;
            guild = new() { guildId = saved.guildId, rank = (GuildRank)player.data.guildRank };
        }
        onPlayerDetailsUpdated?.Invoke();
    }

    public bool Equals(ArenaPlayer? other) => other?.GetType() == GetType() && other.userId == userId;

    public override bool Equals(object? other) => ReferenceEquals(this, other);

    public override int GetHashCode() => userId?.GetHashCode() ?? 0;

    void TakeGuild(GuildInfo? newGuild)
    {
        var (old, present) = (GuildId, newGuild?.guildId);
        guild = newGuild;
        if (player != null) player.data.guildRank = (int)GuildRank;
        if (present == old) return;
        guildItemData = null;
        if (player != null) player.data.guildItemData = present == null ? new() : new() { guildId = present, tag = guildTag };
        onPlayerGuildChanged?.Invoke(old, present);
    }

    void TakeProfile(ArenaPlayer newData)
    {
        (name, power, avatar, playerLevel, prestigeLevel) = (newData.name, newData.power, newData.avatar, newData.playerLevel, newData.prestigeLevel);
        isSimulated = newData.isSimulated;
        IsReady = true;
        onPlayerDetailsUpdated?.Invoke();
    }

    public sealed class GuildInfo
    {
        public string? guildId;
        public GuildRank rank;
    }
}
