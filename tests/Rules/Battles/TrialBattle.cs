/*
 * Supplies a complete battle that needs no real game content. The party's templates are scaled
 * into Content, once for each wave and once for the heroes, and Team picks them out again by id.
 * Create loads that content while the characters are built and joins them with Map and a seeded
 * random source. Fight plays such a battle to its end, and Fingerprint turns the outcome into one
 * number, so that two runs can be compared.
 */
using Game.Battles;
using Game.Battles.Actions;
using Game.Battles.Actions.Statuses;
using Game.Battles.Flow;
using Game.Battles.Map;
using Game.Battles.Targets;
using Game.Characters;
using Game.Characters.Abilities;
using Game.Characters.Definitions;
using Game.Characters.Statuses;
using Game.StaticData;
using Infrastructure.Chance;
using static Game.Characters.Abilities.CharacterAbilityRangeType;

namespace Tests.Battles;

/// Five heroes against weaker copies of themselves in three waves. Their abilities depend on each other.
public static class TrialBattle
{
    /// <summary>
    /// This comes after the wave strengths in Content, so the heroes have strength index 3.
    /// </summary>
    const float HeroStrength = 1.55f;
    /// <summary>
    /// Each entry makes one wave, weakest first. Map has to contain as many parts as there are
    /// entries.
    /// </summary>
    static readonly float[] waveStrengths = [0.7f, 0.85f, 1];

    /// <summary>
    /// The multiplication turns an attack of 120 into 84.
    /// </summary>
    static readonly CharacterStatusBaseData attackDown = new()
    {
        DisplayName = "Attack Down",
        statusEffectType = CharacterStatusBaseData.StatusEffectType.Debuff,
        Modifiers = [new(ModifierType.ModifyAttack, CharacterModifier.ModifyOperationType.Multiply, 0.7f)],
        StatusPowerCalcValue = 1,
    };

    /// The basic attack on an adjacent character.
    public static CharacterAbilityBaseData Strike { get; } = Ability("strike", Melee, 0, Attack(1));
    public static CharacterAbilityBaseData Bolt { get; } = Ability("bolt", MeleeAndRanged, 0, Attack(0.7f));

    /// <summary>
    /// The position in this array is part of the ids, and other tests take the first three as
    /// blade, guard and archer, so the order matters. The numbers after the role are health,
    /// attack, defense, movement and range.
    /// </summary>
    static readonly CharacterBaseData[] party =
    [
        Hero("Blade", CharacterClasses.Force, CharacterRole.Warrior, 900, 120, 60, 3, 1,
            Strike,
            Ability("sweep", Melee, 3, Attack(1.1f, around: true), Weaken(60)),
            Ability("cuts", Melee, 2, Attack(0.5f, count: 3))),
        Hero("Guard", CharacterClasses.Faith, CharacterRole.Protector, 1300, 90, 90, 2, 1,
            Strike,
            Ability("broad sweep", Melee, 3, Attack(1.1f, around: true))),
        Hero("Archer", CharacterClasses.Wisdom, CharacterRole.Marksman, 650, 130, 35, 2, 4,
            Ability("shot", Ranged, 0, Attack(0.9f)),
            Ability("dagger", Melee, 0, Attack(0.6f)),
            Ability("volley", Unlimited, 4, new BattleAtomicActionAttack { damageMultiplier = 0.5f, targetSelectionStrategy = new BattleAtomicActionTargetSelectionStrategyMass() })),
        Hero("Healer", CharacterClasses.Faith, CharacterRole.Healer, 700, 100, 40, 2, 3,
            Bolt,
            new()
            {
                Id = "mend",
                DisplayName = "mend",
                Category = AbilityCategory.Support,
                TargetType = CharacterAbilityTargetType.Ally,
                RangeType = Any,
                Cooldown = 2,
                Steps = [new() { Actions = [new BattleAtomicActionChangeHealth { healthMultiplier = 0.35f, targetSelectionStrategy = new BattleAtomicActionTargetSelectionStrategySingle() }] }],
            }),
        Hero("Hexer", CharacterClasses.Valor, CharacterRole.Wizard, 750, 115, 45, 3, 3,
            Bolt,
            Ability("burst", MeleeAndRanged, 3, Attack(0.8f, around: true), Weaken(80))),
    ];

    /// <summary>
    /// There are five letters e and five letters f, enough for a full team on each side.
    /// </summary>
    static readonly string map = """
        ..e.e.e..
        ..e...e..
        ....#....
        .#.=^=.#.
        ....~....
        ....#....
        ..f...f..
        ..f.f.f..
        """;

    /// <summary>
    /// The id is ten times the hero's number plus the strength index. Blade becomes 10, 11 and 12
    /// for the waves and 13 as a hero, with a health of 630 in the first wave and 1395 as a hero.
    /// Team relies on the same formula.
    /// </summary>
    public static readonly IGameStaticDataContainer Content = new GameStaticDataContainer
    {
        CharactersBaseData = new([.. party.SelectMany((hero, i) => waveStrengths.Append(HeroStrength).Select((strength, j) => Scale(hero, strength, 10 * (i + 1) + j)))]),
    };

    public static readonly Dictionary<string, BattleTileObjectConfig> Things = new()
    {
        ["mud"] = new() { tileObjectType = BattleTileObjectType.Mud, doesStopMovement = true },
        ["stairs"] = new() { tileObjectType = BattleTileObjectType.Ascender },
    };

    /// <summary>
    /// The same drawing is used for all three waves, with a line of dashes between the parts.
    /// </summary>
    public static readonly BattleMapData Map = new BattleMapTextParser("trial", Things, [])
        .Read(string.Join("\n---\n", map, map, map));

    public static BattleEngineUtils Create(int seed)
    {
        // The characters are created from ids alone, so their data must be loaded while Team runs.
        // The earlier content comes back when the method returns.
        using var content = DataLoader.Replace(Content);
        // ToArray builds the teams right here, while the content is loaded. A lazy sequence would
        // run later and could create new characters each time it is read.
        var waves = Enumerable.Range(0, waveStrengths.Length).Select(Team).ToArray();
        // The index after the last wave selects the heroes' strength.
        return new(new BattleInfo(Team(waveStrengths.Length), waves) { IsQuickBattle = true }, Map, new DefaultGameRandom(seed));
    }

    public static BattleEngineUtils Fight(int seed)
    {
        var battle = Create(seed);
        BattleEngine.SimulateToEnd(battle);
        return battle;
    }

    /// A hash of everything that has happened in the battle.
    public static ulong Fingerprint(BattleEngineUtils battle)
    {
        var info = battle.BattleInfo;
        // The numbers are taken in the order of the armies: damage dealt, damage taken and health
        // given for each character, then the number of turns, converted to a float.
        var numbers = info.localPlayerStartingArmy.Concat(info.enemyPlayerStartingArmy).Select(character => character.ContextData)
            .SelectMany(context => new[] { context.DamageDealt, context.DamageTaken, context.HealthGiven }).Append(battle.BattleState.TurnsTaken);
        // These are the steps of 64-bit FNV-1a, applied to 32 bits at a time. Using the exact bits
        // of each float makes even the smallest difference count, and the result depends on the
        // order of the numbers. The multiplication is meant to wrap around.
        return numbers.Aggregate(14695981039346656037, (hash, number) => (hash ^ BitConverter.SingleToUInt32Bits(number)) * 1099511628211);
    }

    /// <summary>
    /// Strength 0 gives the ids 10, 20, 30, 40 and 50, and strength 3 gives 13 to 53. Each call
    /// makes new characters, so battles share no health or statuses.
    /// </summary>
    static ICharacter[] Team(int strength) =>
        [.. Enumerable.Range(1, party.Length).Select(i => new Character(new CharacterData(10 * i + strength, 1, 1, 0), CharacterDependencies.None))];

    static CharacterBaseData Hero(string name, CharacterClasses classId, CharacterRole role, float health, float attack, float defense, int move, int range, params CharacterAbilityBaseData[] abilities) => new()
    {
        displayName = name,
        CharClass = name,
        classId = classId,
        Role = role,
        health = health,
        attack = attack,
        defense = defense,
        MovementRange = move,
        AbilityRange = range,
        criticalRate = 15,
        criticalDamage = 50,
        AutomationSchemaData = new(),
        characterAbilities = abilities,
        characterTraits = [],
    };

    /// <summary>
    /// The copy leaves the template unchanged. Movement and range aren't scaled, and all copies
    /// share the same abilities.
    /// </summary>
    static CharacterBaseData Scale(CharacterBaseData hero, float strength, int id) =>
        hero with { id = id, health = hero.health * strength, attack = hero.attack * strength, defense = hero.defense * strength };

    /// <summary>
    /// All actions go into one step, which Weaken needs in order to find the targets of the attack
    /// before it.
    /// </summary>
    static CharacterAbilityBaseData Ability(string name, CharacterAbilityRangeType rangeType, int cooldown, params BattleAtomicAction[] actions) => new()
    {
        Id = name,
        DisplayName = name,
        RangeType = rangeType,
        Cooldown = cooldown,
        Steps = [new() { Actions = actions }],
    };

    static BattleAtomicActionAttack Attack(float multiplier, int count = 1, bool around = false) => new()
    {
        damageMultiplier = multiplier,
        attacksCount = count,
        targetSelectionStrategy = around ? new BattleAtomicActionTargetSelectionStrategyAoe() : new BattleAtomicActionTargetSelectionStrategySingle(),
    };

    /// <summary>
    /// It has no aim of its own and weakens those hit earlier in the same step, so it must come
    /// after an attack.
    /// </summary>
    static BattleAtomicActionApplyStatus Weaken(int chance) => new()
    {
        status = attackDown,
        duration = 2,
        chance = chance,
        targetSelectionStrategy = new BattleAtomicActionTargetSelectionStrategyPreviousTargetsInStep(),
    };
}
