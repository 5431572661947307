/*
 * Builds game content from a seed by reflection: Make fills an object's settable properties with
 * random values and calls itself for nested objects and lists. The constructor first makes six
 * statuses, then the heroes and minions that can refer to them, and offers the characters as
 * Content. Gather puts the heroes into a battle. The order of draws matters, so one draw more or
 * less changes what follows for the same seed.
 */
using System.Collections;
using System.Collections.Concurrent;
using System.Reflection;
using Game.Battles;
using Game.Battles.Flow;
using Game.Battles.Map;
using Game.Characters;
using Game.Characters.Abilities;
using Game.Characters.Definitions;
using Game.Characters.Statuses;
using Game.Characters.Talents;
using Game.StaticData;
using Infrastructure.Chance;

namespace Tests.Battles;

/// Random heroes with abilities of all kinds and any values.
public sealed class RandomHeroes
{
    /// <summary>
    /// Ids 1 to 10 are heroes and 11 to 13 are minions. MakeHero derives the type from this split,
    /// and spawnIds are drawn from the minions' part.
    /// </summary>
    const int Heroes = 10, Minions = 3;

    static readonly BattleMapData map = new BattleMapTextParser("random", TrialBattle.Things, []).Read("""
        ..e..e..e
        ...e..e..
        .#..~.=^.
        ..=^^..#.
        ..#....~.
        ..f..f...
        f..f..f..
        """);

    /// <summary>
    /// Activator can't create abstract types or open generics, so they are left out.
    /// </summary>
    static readonly Type[] kinds = [.. typeof(BattleInfo).Assembly.GetTypes().Where(type => type is { IsAbstract: false, ContainsGenericParameters: false })];
    /// <summary>
    /// Instances on several threads share this cache, because RandomBattle runs seeds in parallel,
    /// hence the concurrent dictionary.
    /// </summary>
    static readonly ConcurrentDictionary<Type, Type[]> kindsOf = [];

    readonly Random random;
    readonly List<CharacterStatusBaseData> statuses = [];

    public RandomHeroes(int seed)
    {
        random = new(seed);
        // A status joins the list after it is complete, so it can refer to earlier ones but not to
        // itself.
        for (var i = 0; i < 6; i++) statuses.Add(Make<CharacterStatusBaseData>($"status {i}"));
        Content = new GameStaticDataContainer { CharactersBaseData = new([.. Enumerable.Range(1, Heroes + Minions).Select(MakeHero)]) };
    }

    /// Must be active while they fight.
    public IGameStaticDataContainer Content { get; }

    /// Creates a battle of five against five.
    public BattleEngineUtils Gather(IGameRandom random)
    {
        var fighters = Enumerable.Range(1, Heroes).Select(id => new Character(new CharacterData(id, 1, 1, 0), CharacterDependencies.None)).ToArray();
        // The parameter hides the field of the same name, so the battle's dice are separate from
        // the draws that made the heroes.
        return new(new BattleInfo(fighters[..(Heroes / 2)], [fighters[(Heroes / 2)..]]) { IsQuickBattle = true }, map, random);
    }

    CharacterBaseData MakeHero(int id) => new()
    {
        id = id,
        displayName = $"hero {id}",
        CharClass = "Random",
        type = id > Heroes ? CharacterTypes.CharacterTypeMinion : CharacterTypes.CharacterTypeHero,
        Role = (CharacterRole)random.Next(1, 8),
        classId = (CharacterClasses)random.Next(4),
        TileWidth = random.Next(8) == 0 ? 2 : 1,
        TileHeight = random.Next(8) == 0 ? 2 : 1,
        health = random.Next(200, 1500),
        attack = random.Next(50, 250),
        defense = random.Next(0, 90),
        blockRate = 20,
        BlockDamage = 30,
        criticalRate = 20,
        criticalDamage = 50,
        MovementRange = random.Next(0, 4),
        AbilityRange = random.Next(1, 5),
        AutomationSchemaData = new(),
        characterAbilities = [random.Next(2) == 0 ? TrialBattle.Strike : TrialBattle.Bolt, .. Enumerable.Range(0, 4).Select(i => Make<CharacterAbilityBaseData>($"ability {id} {i}"))],
        characterTraits = [Make<CharacterTraitBaseData>($"trait {id}"), new() { Modifiers = [Make<CharacterModifier>(""), Make<CharacterModifier>("")] }],
    };

    /// <summary>
    /// Depth 0 makes a new object even for a status, while nested statuses are picked from the
    /// list.
    /// </summary>
    T Make<T>(string name) => (T)Make(typeof(T), name, name, 0)!;

    /// <summary>
    /// The member's name steers the range of numbers and lists. The owner's name becomes the value
    /// of nested strings, so a name such as "ability 3 2" in a log leads back to hero 3.
    /// </summary>
    object? Make(Type type, string member, string owner, int depth)
    {
        if (Nullable.GetUnderlyingType(type) is { } value) return random.Next(2) == 0 ? null : Make(value, member, owner, depth);
        if (type == typeof(string)) return owner;
        if (type == typeof(bool)) return random.Next(2) == 0;
        // Gives -0.5 to 1.25 in steps of 0.25, as the upper bound is exclusive.
        if (type == typeof(float)) return random.Next(-2, 6) / 4f;
        // Gives 0, 25, 50, 75 or 100 for the matching names, and 0 to 3 for others. Leaving out
        // the first letter matches both "Chance" and "chance".
        if (type == typeof(int)) return member.Contains("hance") || member.Contains("ercent") || member.Contains("Ratio") ? random.Next(0, 5) * 25 : random.Next(0, 4);
        if (type.IsEnum) return Enum.GetValues(type) is var values ? values.GetValue(random.Next(values.Length)) : null;
        if (type == typeof(CharacterModifier)) return new CharacterModifier(Pick(Enum.GetValues<ModifierType>()), Pick(Enum.GetValues<CharacterModifier.ModifyOperationType>()), random.Next(-2, 6) / 4f);
        // Picking a finished status ends the recursion, which could otherwise go on through
        // statuses within statuses. While the first one is being made there is none to pick, so it
        // gets a plain one.
        if (type == typeof(CharacterStatusBaseData) && depth > 0) return statuses.Count > 0 ? Pick(statuses) : new CharacterStatusBaseData { DisplayName = "first" };
        if (type.IsGenericType) return MakeList(type.GetGenericArguments()[0], member, owner, depth);

        var made = Activator.CreateInstance(Pick(kindsOf.GetOrAdd(type, static type => [.. kinds.Where(type.IsAssignableFrom)])))!;
        // Optional properties keep their default in half of the cases, so that abilities with and
        // without them occur.
        foreach (var property in made.GetType().GetProperties().Where(property => property.SetMethod != null && !IsLeftAlone(property)))
            if (!IsOptional(property) || random.Next(2) == 0) property.SetValue(made, Make(property.PropertyType, property.Name, owner, depth + 1));
        return made;
    }

    object MakeList(Type type, string member, string owner, int depth)
    {
        var isOfStatuses = type == typeof(CharacterStatusBaseData);
        // Conditions get 0 to 2 items, other lists 1 or 2. Lists of statuses stay empty until the
        // first status is finished.
        var list = Array.CreateInstance(type, isOfStatuses && statuses.Count == 0 ? 0 : random.Next(member == "Conditions" ? 0 : 1, 3));
        for (var i = 0; i < list.Length; i++) ((IList)list)[i] = member == "spawnIds" ? Heroes + random.Next(1, Minions + 1) : Make(type, member, owner, depth + 1);
        return list;
    }

    /// Appearance, texts and upgrades don't affect battles.
    static bool IsLeftAlone(PropertyInfo property) => property.Name is "VfxData" or "Upgrades" or "localizationKey" or "manualDescription" or "Id" && property.PropertyType != typeof(string)
        || property.Name is "UnlockAtRank" or "IsAscendedAbility" or "MinimumAppVersion" or "Availability" or "OvershadowsStatuses" or "additionalCalcPower";

    static bool IsOptional(PropertyInfo property) => property.Name is "newTrigger" or "targetSelectionFilter";

    T Pick<T>(IReadOnlyList<T> items) => items[random.Next(items.Count)];
}
