using Game.Battles.Costs;
using Game.Battles.Portals;
using Game.Campaign;
using Game.Characters;
using Game.Players;
using Game.Stages;

namespace Game.Battles;

/// The data of one battle: its participants and settings, later its result.
public sealed partial class BattleInfo
{
    public const int MaxPartySize = IPlayer.PARTY_MAX_SIZE;

    public BattleInfo(IPlayer localPlayer, IPlayer enemyPlayer)
    {
        (this.localPlayer, this.enemyPlayer) = (localPlayer, enemyPlayer);
        PlayerPartyChanged();
    }

    /// Creates a battle between characters that belong to no player: localPlayer and enemyPlayer are null.
    public BattleInfo(IEnumerable<ICharacter> localArmy, IReadOnlyList<IReadOnlyList<ICharacter>> enemyCharactersPerWave)
    {
        localPlayerStartingArmy.AddRange(localArmy);
        localPlayerFullArmy.AddRange(localPlayerStartingArmy);
        enemyPlayerStartingArmy.AddRange(enemyCharactersPerWave.SelectMany(wave => wave));
        this.enemyCharactersPerWave = enemyCharactersPerWave;
    }

    public IPlayer? localPlayer { get; set; }
    public IPlayer? enemyPlayer { get; }

    public string? Title { get; init; }
    public SagaDifficulty difficulty { get; init; }

    /// The random seed. The same seed and decisions produce the same battle.
    public int Seed { get; set; }

    /// What the battle has cost. Refunded if it is aborted by an error.
    public BattlePayment? Payment { get; set; }
    public bool IsPaid => Payment is { Energy: > 0 } or { Items.Count: > 0 };

    /// The error message and the log of a battle that was aborted by an error. Otherwise null.
    public string? FailureReport { get; set; }

    public BattleStatus status { get; set; }
    public BattleInfoResult result { get; set; }
    public BattleCompletionStats completionStats { get; set; }
    public long LeaderboardTimeMs { get; set; }

    public ICharacter? FriendlyDragon { get => field ?? localPlayer?.Dragon; init; }
    public ICharacter? EnemyDragon { get => field ?? enemyPlayer?.Dragon; init; }

    public List<ICharacter> localPlayerStartingArmy { get; } = [];
    public List<ICharacter> enemyPlayerStartingArmy { get; } = [];

    /// The player's characters in the current wave.
    public IReadOnlyList<ICharacter> localPlayerBattleWaveParty => localPlayer?.wavedParty.FirstOrDefault() ?? [];

    /// The player's army, including those who joined during the battle.
    public List<ICharacter> localPlayerFullArmy { get; } = [];
    public List<ICharacter> localPlayerLosses { get; } = [];
    public List<ICharacter> enemyPlayerLosses { get; } = [];
    public List<ICharacter> bossesKilled { get; } = [];
    public Dictionary<ICharacter, ICharacter> spawnToSummoner { get; } = [];

    public IReadOnlyList<IReadOnlyList<ICharacter>> enemyCharactersPerWave { get; init; } = [];
    public IReadOnlyList<IReadOnlyList<ICharacter>?>? friendlyExtrasPerWave { get; init; }
    public IReadOnlyList<IReadOnlyList<ICharacter>?>? enemyExtrasPerWave { get; init; }

    /// The characters that arrive through a portal, if the stage has one.
    public IReadOnlyList<PortalSpawnInfo> PortalSpawns { get; init; } = [];

    /// The turns in which enemies come through the portal. Empty if this isn't a portal battle.
    public List<int> SummonTurns => [.. PortalSpawns.Select(spawn => spawn.Turn).Distinct().Order()];

    /// Manages the enemies that come out of portals during the battle. Null before the battle begins.
    public IBattlePortalSummonsManager? PortalSummons { get; set; }

    /// The turns in which enemies came out of a portal and the player killed all of them. Null before the end of the battle, or if it has no portal.
    public HashSet<int>? SummonTurnsCleared { get; set; }
    public float PortalSpawnsKillRatio { get; set; }

    /// Calculates how many of the enemies that came out of portals were killed. Called at the end of every battle.
    public void CountSummons()
    {
        if (PortalSpawns.Count > 0 && PortalSummons is { } summons)
            (SummonTurnsCleared, PortalSpawnsKillRatio) = (summons.GetClearedWaves(), summons.GetEnemiesKilledRatio());
    }

    /// Called when the player has changed his party before the battle. Stores the heroes with a position in the party as those with whom he starts the
    /// battle.
    public void PlayerPartyChanged()
    {
        localPlayerStartingArmy.Clear();
        localPlayerStartingArmy.AddRange(localPlayer!.Party.Where(character => character.Position is >= 0 and < MaxPartySize)
            .OrderBy(character => character.Position).Take(MaxPartySize));
        localPlayerFullArmy.Clear();
        localPlayerFullArmy.AddRange(localPlayerStartingArmy);
        spawnToSummoner.Clear();
        enemyPlayerStartingArmy.Clear();
        enemyPlayerStartingArmy.AddRange(enemyPlayer!.Party);
    }

    public void AddCharacterToFullArmy(ICharacter character)
    {
        if (!localPlayerFullArmy.Contains(character)) localPlayerFullArmy.Add(character);
    }

    public void TrackFriendlySpawn(ICharacter summoner, ICharacter spawn) => spawnToSummoner[spawn] = summoner;

    /// The remaining share of the total health of all enemies in all waves. 1 at the start.
    public float EnemyHealthLeft
    {
        get
        {
            List<ICharacter> enemies = [.. enemyCharactersPerWave.SelectMany(wave => wave)];
            return enemies.Sum(enemy => Math.Max(0, enemy.CurrHealth)) / Math.Max(1f, enemies.Sum(enemy => enemy.MaxHealth));
        }
    }

    public bool IsEnemyStartingCharacter(ICharacter character) => enemyCharactersPerWave.Any(wave => wave.Contains(character));

    public void AddCasualty(ICharacter deadCharacter)
    {
        if (localPlayerStartingArmy.Contains(deadCharacter)) localPlayerLosses.Add(deadCharacter);
        else if (IsEnemyStartingCharacter(deadCharacter)) enemyPlayerLosses.Add(deadCharacter);
        if (deadCharacter.Type == CharacterTypes.CharacterTypeBoss) bossesKilled.Add(deadCharacter);
    }

    public void RemoveCasualty(ICharacter revivedCharacter)
    {
        localPlayerLosses.Remove(revivedCharacter);
        enemyPlayerLosses.Remove(revivedCharacter);
        bossesKilled.Remove(revivedCharacter);
    }

    public IEnumerable<int> SurvivingPartySerialIds() => localPlayerStartingArmy.Except(localPlayerLosses).Select(character => character.Data.serialId);
}
