using Game.Characters;
using Game.Empire.Structures;
using Infrastructure.Chance;
using static Game.Characters.CharacterClasses;

namespace Game.Empire.Raids;

/// The definition of a raid, in which enemies attack one of the player's towers. All values are derived from its number, except for the random cooldown and
/// time window. Level, rank and ascension are only used to estimate its power: the actual enemies are like the party of a player after EffectiveDays.
public sealed record TowerAttackDefinition(
    int AttackNumber, int EffectiveDays, CharacterClasses TargetTowerClass, CharacterFaction EnemyFaction, int TowerLevelRequirement,
    int EnemyLevel, int EnemyRank, int EnemyAscension, ObjectRarity EnemyRarity, int DragonLevel, int DragonRank, ObjectRarity DragonRarity,
    string RewardBundle, int CooldownMinutes, int AttackWindowMinutes)
{
    public const int EFFECTIVE_MAX_DAYS = 3000, LONGEST_WINDOW_MINUTES = 90, LONGEST_COOLDOWN_MINUTES = 1441;
    const int DRAGON_UNLOCK_ATTACK_NUMBER = 30, HIGHEST_TOWER_ASKED = 7, MOST_LEVELS_ASKED = 4;
    const float EFFECTIVE_DAYS_MULTIPLIER = 1.0025f;

    static readonly CharacterClasses[] TOWER_CLASSES = [Force, Faith, Wisdom, Valor];
    static readonly int[] bundlesFromDay = [0, 5, 30, 60, 90, 120, 150, 180, 365], windows = [30, 60, LONGEST_WINDOW_MINUTES, LONGEST_WINDOW_MINUTES];

    /// The numbers of the raids on the player's towers from which on the enemies' dragon has a certain level. The first entry is for rank 1, each further one
    /// for the next rank.
    static readonly (int Raid, int Level)[] dragonAnchors = [(DRAGON_UNLOCK_ATTACK_NUMBER, 1), (100, 10), (250, 30), (500, 50), (750, 75), (1000, 100)];

    public int PartySize => EffectiveDays switch { < 4 => 2, < 10 => 3, < 20 => 4, _ => 5 };

    public static TowerAttackDefinition Create(int attackNumber, int playerCurrentTowerLevel,
        StructureManagerDependencies? deps, int persistedTowerLevelRequirement = 0)
    {
        var number = Math.Max(1, attackNumber);
        var days = GetEffectiveDaysForTower(number);
        var dragon = ResolveDragonStats(number);
        var factions = CharacterFactionExtenstion.BOOK_SORTED_FACTIONS;
        return new(number, days, ResolveTargetTower(number, deps), factions[number % factions.Count],
            TowerLevelRequirement: persistedTowerLevelRequirement > 0
                ? persistedTowerLevelRequirement : ResolveTowerLevelRequirement(days, playerCurrentTowerLevel),
            EnemyLevel: Math.Min(days / 2, 99) + 1, EnemyRank: Math.Min(days / 30, 9) + 1,
            EnemyAscension: Math.Min(days / 90, 10), EnemyRarity: ObjectRarity.Common,
            dragon.Level, dragon.Rank, ResolveDragonRarity(number), ResolveRewardBundle(days), ResolveCooldownMinutes(days),
            AttackWindowMinutes: windows[GameRandom.NextIntInRange(0, windows.Length - 1)]);
    }

    /// The estimated power of the raiders who attack the tower. A tower with a stronger defence wins without a battle.
    public int EstimateEnemyPower()
        => EnemyLevel * 220 + EnemyRank * 750 + EnemyAscension * 1200 + (DragonLevel < 1 ? 0 : DragonLevel * 400 + DragonRank * 1200 + DragonRarity switch
        {
            ObjectRarity.Uncommon => 2000,
            ObjectRarity.Rare => 5000,
            ObjectRarity.Epic => 11000,
            ObjectRarity.Legendary => 20000,
            _ => 0,
        });

    internal static string ResolveRewardBundle(int days) => $"DefenseTowerL{bundlesFromDay.Count(from => from <= days)}";

    static int GetEffectiveDaysForTower(int number) => (int)Math.Clamp(Math.Pow(EFFECTIVE_DAYS_MULTIPLIER, number) * number, 1, EFFECTIVE_MAX_DAYS);

    /// The class of the tower that a raid attacks. The first raids always attack the same tower, and later ones alternate between up to four. Towers in
    /// locked zones are excluded.
    static CharacterClasses ResolveTargetTower(int number, StructureManagerDependencies? deps)
    {
        var preferred = TOWER_CLASSES[number % (number switch { < 10 => 1, < 20 => 2, < 35 => 3, _ => 4 })];
        return TOWER_CLASSES.Prepend(preferred).FirstOrDefault(characterClass => deps?.TowerOf(characterClass) is not { IsInLockedZone: true }, preferred);
    }

    /// The tower level required to defend against a raid that is as strong as a player after this number of days. If the player's tower is far below it, he
    /// needs only one more level.
    static int ResolveTowerLevelRequirement(int days, int towerLevel) =>
        Math.Clamp(days / 5, 1, HIGHEST_TOWER_ASKED) is var level && level > towerLevel + MOST_LEVELS_ASKED ? towerLevel + 1 : level;

    static (int Level, int Rank) ResolveDragonStats(int number)
    {
        var rank = dragonAnchors.Count(anchor => anchor.Raid <= number);
        if (rank == 0) return (0, 0);
        if (rank == dragonAnchors.Length) return (dragonAnchors[^1].Level, rank);
        var (from, to) = (dragonAnchors[rank - 1], dragonAnchors[rank]);
        return ((int)((number - from.Raid) / (float)(to.Raid - from.Raid) * (to.Level - from.Level) + from.Level), rank);
    }

    static ObjectRarity ResolveDragonRarity(int number) => number switch
    {
        < DRAGON_UNLOCK_ATTACK_NUMBER => ObjectRarity.Common,
        < 250 => ObjectRarity.Uncommon,
        < 500 => ObjectRarity.Rare,
        < 750 => ObjectRarity.Epic,
        _ => ObjectRarity.Legendary,
    };

    static int ResolveCooldownMinutes(int days) => days switch
    {
        < 5 => 10,
        < 15 => GameRandom.NextIntInRange(10, 121),
        < 30 => GameRandom.NextIntInRange(360, 721),
        _ => GameRandom.NextIntInRange(720, LONGEST_COOLDOWN_MINUTES),
    };
}
