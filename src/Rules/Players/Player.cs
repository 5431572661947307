using Game.Arena;
using Game.Characters;
using Game.Players.Statuses;
using Game.Rewards;
using Game.Saves;

namespace Game.Players;

/// A player with all his data: the local one, another one, or a temporary copy for a battle.
public sealed partial class Player : ExperienceHolder, IPlayer
{
    readonly PlayerDependencies services;
    readonly CompositeStatusesProvider statuses;

    public Player(PlayerDependencies services, PlayerSaveData savedData) : this(services, savedData.playerData, new CompositeStatusesProvider())
    {
        this.savedData = savedData;
        foreach (var provider in services.GlobalStatuses) statuses.Add(provider.Type, provider);
    }

    /// Creates another player from saved data. His heroes get the global bonuses of the original player, if one is given.
    public Player(PlayerDependencies services, PlayerData data, IPlayer? original = null) : this(services, data, StatusesOf(original)) { }

    /// Creates a temporary player for a battle, who owns only these characters. Newly recruited ones get serial numbers from the given one on. If `original`
    /// is given, the player gets his level and the global bonuses of his heroes.
    public Player(PlayerDependencies services, IEnumerable<ICharacter> characters, int nextRecruitSerialId, IPlayer? original)
        : this(services, new([], services.Clock), StatusesOf(original))
    {
        this.nextRecruitSerialId = nextRecruitSerialId;
        data.level = original?.Level ?? data.level;               // needed since the player's level limits that of his dragon
        foreach (var character in characters)
        {
            character.Player = this;
            Register(character);
            party.Add(character);
        }
    }

    Player(PlayerDependencies services, PlayerData data, CompositeStatusesProvider statuses)
    {
        (this.services, this.data, this.statuses) = (services, data, statuses);
        PrestigeRun = new(this);
        CreateCharacters();
    }

    public event Action? onPlayerStateChanged;

    public PlayerData data { get; }
    public PlayerSaveData? savedData { get; }
    public string? UserId { get; set; }
    public DateTime LastLogin { get; set; }
    public DateTime SessionStartTime { get; set; }
    public bool DidVisitGuildTabThisSession { get; set; }

    bool IsLocal => savedData != null;

    public string? name
    {
        get => data.name;
        set => data.name = value;
    }

    public PlayerStates playerState
    {
        get => data.playerState;
        set
        {
            if (data.playerState == value) return;
            data.playerState = value;
            onPlayerStateChanged?.Invoke();
        }
    }

    public void AddExternalStatusProvider(GlobalStatusType type, IStatusesProvider statusesProvider) => statuses.Add(type, statusesProvider);

    public void AddValidStatuses(ICharacter character, List<CharacterModifier> modifiedStatuses, GlobalStatusType? type = null) =>
        statuses.AddValidStatuses(character, modifiedStatuses, type);

    public void AddStatusesForSerialization(List<PotentialStatus> modifiedStatuses, GlobalStatusType? type = null) =>
        statuses.AddStatusesForSerialization(modifiedStatuses, type);

    public void AdjustPowerByStatuses(ICharacter character, ref float power) => statuses.AdjustPowerByStatuses(character, ref power);

    static CompositeStatusesProvider StatusesOf(IPlayer? original) => original is Player player ? new(player.statuses) : new();
}
