/*
 * Holds one inbox message in a form that MemoryPack can save and read back across versions. The
 * type tells which kind of message it is, and most other fields matter only for some kinds, so
 * they may be null or zero. Messages created with a key start as deletable client messages, and
 * ArenaManager clears these flags for most messages from the server. The rewards to display or
 * grant are combined from two fields by the Rewards property.
 */
using Game.Artifacts;
using Game.Guilds.GuildShop;
using Game.Rewards;
using Game.Summons;
using MemoryPack;

namespace Game.Inbox;

/// A message in the player's inbox, from the server or from the game itself.
[MemoryPackable(GenerateType.VersionTolerant)]
public partial class ArenaMessage
{
    /// <summary>
    /// Saved data are matched to members by these numbers, so a number must stay with its member
    /// and type. A new member needs a number that hasn't been used, such as 27.
    /// </summary>
    [MemoryPackOrder(0)] public string? key;
    [MemoryPackOrder(1)] public long time;
    [MemoryPackOrder(2)] public Types type;
    [MemoryPackOrder(3)] public SystemMessageTypes sysType;
    [MemoryPackOrder(4)] public string? league;
    [MemoryPackOrder(5)] public string? cycle;
    /// <summary>
    /// May be null, which Rewards treats as empty. Two entries here and one in
    /// artifactInstancesToReward give three rewards, the artifact last.
    /// </summary>
    [MemoryPackOrder(6)] public PlayerReward[]? rewards;
    [MemoryPackOrder(7)] public PlayerReward[]? refundRewards;
    [MemoryPackOrder(8)] public string? infoPath;
    [MemoryPackOrder(9)] public string? displayText;
    [MemoryPackOrder(10)] public MessageScoreData score;
    [MemoryPackOrder(13)] public int var1;
    [MemoryPackOrder(14)] public string? groupingName;
    [MemoryPackOrder(15)] public bool isClaimed;
    [MemoryPackOrder(16)] public string? guildName;
    [MemoryPackOrder(17)] public string? approvingUserName;
    [MemoryPackOrder(18)] public bool isDeletionAllowed;
    [MemoryPackOrder(19)] public bool isClientMessage;
    [MemoryPackOrder(20)] public List<ArtifactInstanceData>? artifactInstancesToReward;
    [MemoryPackOrder(21)] public PerSummonCurrencyData<SupportSummonCountersAdjustments?>? summonCountersAdjustments;
    [MemoryPackOrder(22)] public GuildShopMessageData? guildShopMessageData;
    [MemoryPackOrder(23)] public List<SupportFeatureCounterAdjustment>? featureCountersAdjustments;
    [MemoryPackOrder(24)] public string? guildId;
    [MemoryPackOrder(25)] public string? approvingUserId;
    [MemoryPackOrder(26)] public bool suppressLiveEventAndTournamentPoints;

    /// <summary>
    /// For deserialization, which fills the fields itself. Both flags stay false here unless the
    /// data set them.
    /// </summary>
    [MemoryPackConstructor]
    ArenaMessage() { }

    public ArenaMessage(string key)
    {
        this.key = key;
        isDeletionAllowed = true;
        isClientMessage = true;
    }

    /// <summary>
    /// The numbers are what is saved, so they must not be changed or shifted to close the gaps.
    /// </summary>
    public enum Types
    {
        Rewards = 0,
        LeagueEnded = 2,
        SystemMessage = 4,
        Announcement = 5,
        GuildJoinRequestAccepted = 6,
        GuildJoinRequestDeclined = 7,
        ClaimableAnnouncement = 10,
        GuildInvitation = 11,
    }

    /// <summary>
    /// A message that doesn't set sysType has 0, which reads as ResetRandomArea, so type must be
    /// checked first.
    /// </summary>
    public enum SystemMessageTypes
    {
        ResetRandomArea = 0,
        Refund = 2,
        NameChange = 3,
        ResetCurrencies = 6,
        CompleteStage = 7,
        RuzOriCycleEnded = 8,
        UpdateSummonCounters = 9,
        ResetVazovidiProgress = 10,
        ResetQuests = 11,
        GuildShopMemberReward = 12,
        GuildShopMemberMessagesSent = 13,
        ClientRestartRequired = 14,
        ResetSummonCounters = 16,
        UpdateFeatureCounters = 17,
        ResetFeatureCounters = 18,
        TowersArenaCycleEnded = 19,
        SetSummonMercyToGuaranteed = 20,
    }
}
