using Game.Artifacts;
using Game.Battles.Flow;
using Game.Characters;

namespace Game.Battles.Log;

/// Creates unique names for the characters in a battle log. The names also show on which side a character fights.
sealed class Names
{
    readonly Dictionary<(bool IsEnemy, string Name), int> total = [], given = [];
    readonly Dictionary<ICharacter, string> known = [];
    readonly EquippedArtifactStatSource? artifacts;

    public Names(BattleEngineUtils battle)
    {
        var info = battle.BattleInfo;
        artifacts = battle.StartingStatuses.OfType<EquippedArtifactStatSource>().FirstOrDefault();
        Count(false, [.. info.localPlayerStartingArmy, info.FriendlyDragon, .. All(info.friendlyExtrasPerWave)]);
        Count(true, [info.EnemyDragon, .. All(info.enemyCharactersPerWave), .. All(info.enemyExtrasPerWave)]);
    }

    public string this[ICharacter? character] => Get(character, character?.ContextData.IsEnemy == true);

    public string Get(ICharacter? character, bool isEnemy)
    {
        if (character == null) return "Unknown";
        if (known.TryGetValue(character, out var name)) return name;
        var key = (isEnemy, character.UnLocalizedDisplayName);
        var number = given[key] = given.GetValueOrDefault(key) + 1;
        var isOneOfMany = number > 1 || total.GetValueOrDefault(key) > 1;
        return known[character] = $"{character.UnLocalizedDisplayName}[{(isEnemy ? 'e' : 'p')}{(isOneOfMany ? number : null)}]";
    }

    /// The character's complete artifact sets as text, which is appended to his description in the battle log. Empty if there are none.
    public string SetsOf(ICharacter character) => artifacts?.DescribeSets(character).ToList() is [_, ..] sets ? $", Sets: {string.Join(", ", sets)}" : "";

    void Count(bool isEnemy, ICharacter?[] characters)
    {
        foreach (var character in characters)
            if (character != null)
                total[(isEnemy, character.UnLocalizedDisplayName)] = total.GetValueOrDefault((isEnemy, character.UnLocalizedDisplayName)) + 1;
    }

    static IEnumerable<ICharacter> All(IEnumerable<IReadOnlyList<ICharacter>?>? waves) => waves?.SelectMany(wave => wave ?? []) ?? [];
}
