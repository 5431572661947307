using Game.Battles.Costs;
using Game.Battles.Portals;
using Game.Campaign;
using Game.Characters;
using Game.Players;
using Game.Stages;

namespace Game.Battles;

/// The order for one battle and, in the end, its result.
public sealed partial class BattleInfo
{
    public const int MaxPartySize = IPlayer.PARTY_MAX_SIZE;

    public BattleInfo(IPlayer localPlayer, IPlayer enemyPlayer)
    {
        (this.localPlayer, this.enemyPlayer) = (localPlayer, enemyPlayer);
        PlayerPartyChanged();
    }

    /// A battle between armies that belong to nobody.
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

    /// The same seed and the same decisions give the same battle.
    public int Seed { get; set; }

    /// Comes back if the battle breaks.
    public BattlePayment? Payment { get; set; }
    public bool IsPaid => Payment is { Energy: > 0 } or { Items.Count: > 0 };

    /// Of a battle that broke: the error, and all that led to it.
    public string? FailureReport { get; set; }

    public BattleStatus status { get; set; }
    public BattleInfoResult result { get; set; }
    public BattleCompletionStats completionStats { get; set; }
    public long LeaderboardTimeMs { get; set; }

    public ICharacter? FriendlyDragon { get => field ?? localPlayer?.Dragon; init; }
    public ICharacter? EnemyDragon { get => field ?? enemyPlayer?.Dragon; init; }

    public List<ICharacter> localPlayerStartingArmy { get; } = [];
    public List<ICharacter> enemyPlayerStartingArmy { get; } = [];

    /// Who stands in front now.
    public IReadOnlyList<ICharacter> localPlayerBattleWaveParty => localPlayer?.wavedParty.FirstOrDefault() ?? [];

    /// With everybody who joined on the way.
    public List<ICharacter> localPlayerFullArmy { get; } = [];
    public List<ICharacter> localPlayerLosses { get; } = [];
    public List<ICharacter> enemyPlayerLosses { get; } = [];
    public List<ICharacter> bossesKilled { get; } = [];
    public Dictionary<ICharacter, ICharacter> spawnToSummoner { get; } = [];

    public IReadOnlyList<IReadOnlyList<ICharacter>> enemyCharactersPerWave { get; init; } = [];
    public IReadOnlyList<IReadOnlyList<ICharacter>?>? friendlyExtrasPerWave { get; init; }
    public IReadOnlyList<IReadOnlyList<ICharacter>?>? enemyExtrasPerWave { get; init; }

    /// Who comes out of the portal, on a stage with one.
    public IReadOnlyList<PortalSpawnInfo> PortalSpawns { get; init; } = [];

    /// The turns in which somebody comes out of the portal.
    public List<int> SummonTurns => [.. PortalSpawns.Select(spawn => spawn.Turn).Distinct().Order()];

    /// Who has come out of the portal, while the battle is fought.
    public IBattlePortalSummonsManager? PortalSummons { get; set; }

    /// The turns whose arrivals from the portal all died, and the share of all arrivals that did.
    public HashSet<int>? SummonTurnsCleared { get; set; }
    public float PortalSpawnsKillRatio { get; set; }

    /// Called at the battle's end, however it ends.
    public void CountSummons()
    {
        if (PortalSpawns.Count > 0 && PortalSummons is { } summons)
            (SummonTurnsCleared, PortalSpawnsKillRatio) = (summons.GetClearedWaves(), summons.GetEnemiesKilledRatio());
    }

    /// Notes those who stand on a place of the party as the starting army.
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

    /// Of all that the enemies of all waves brought along: 1 before anybody has hit them.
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
