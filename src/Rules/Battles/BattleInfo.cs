using Game.Characters;
using Game.Players;
using Game.Stages;

namespace Game.Battles;

/// The order for one battle and, in the end, its result.
public sealed partial class BattleInfo
{
    public const int MaxPartySize = 5;

    /// A battle between armies that belong to nobody.
    public BattleInfo(IEnumerable<ICharacter> localArmy, IReadOnlyList<IReadOnlyList<ICharacter>> enemyCharactersPerWave)
    {
        localPlayerStartingArmy.AddRange(localArmy);
        localPlayerFullArmy.AddRange(localPlayerStartingArmy);
        enemyPlayerStartingArmy.AddRange(enemyCharactersPerWave.SelectMany(wave => wave));
        this.enemyCharactersPerWave = enemyCharactersPerWave;
    }

    public IPlayer? localPlayer { get; init; }
    public IPlayer? enemyPlayer { get; init; }

    public BattleStatus status { get; set; }
    public BattleInfoResult result { get; set; }

    /// Fought at once, with nothing to look at.
    public bool IsQuickBattle { get; set; }
    public bool DoEnemiesActFirst { get; init; }
    public bool IsBossBattle { get; init; }

    /// The enemy doesn't heal between battles.
    public bool KeepsEnemyWounds { get; init; }

    public BattleCompletionStats completionStats { get; set; }
    public long LeaderboardTimeMs { get; set; }

    public ICharacter? FriendlyDragon { get; init; }
    public ICharacter? EnemyDragon { get; init; }

    public List<ICharacter> localPlayerStartingArmy { get; } = [];
    public List<ICharacter> enemyPlayerStartingArmy { get; } = [];

    /// With everybody who joined on the way.
    public List<ICharacter> localPlayerFullArmy { get; } = [];
    public List<ICharacter> localPlayerLosses { get; } = [];
    public List<ICharacter> enemyPlayerLosses { get; } = [];
    public List<ICharacter> bossesKilled { get; } = [];
    public Dictionary<ICharacter, ICharacter> spawnToSummoner { get; } = [];

    public IReadOnlyList<IReadOnlyList<ICharacter>> enemyCharactersPerWave { get; }
    public IReadOnlyList<IReadOnlyList<ICharacter>?>? friendlyExtrasPerWave { get; init; }
    public IReadOnlyList<IReadOnlyList<ICharacter>?>? enemyExtrasPerWave { get; init; }

    /// Who comes out of the portal, on a stage with one.
    public IReadOnlyList<PortalSpawnInfo> PortalSpawns { get; init; } = [];

    public void AddCharacterToFullArmy(ICharacter character)
    {
        if (!localPlayerFullArmy.Contains(character)) localPlayerFullArmy.Add(character);
    }

    public void TrackFriendlySpawn(ICharacter summoner, ICharacter spawn) => spawnToSummoner[spawn] = summoner;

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

    public IEnumerable<int> SurvivingPartySerialIds() =>
        localPlayerStartingArmy.Except(localPlayerLosses).Select(character => character.Data.serialId);
}
