/*
 * Lists the hero classes with their text keys, and holds the two multipliers.
 */
namespace Game.Characters.Definitions;

public sealed class CharactersClassData
{
    public IReadOnlyList<CharacterClassData> classes { get; } =
        [.. CharacterClassesExtensions.VALUES.Select(id => new CharacterClassData(id, $"Class.{id}", $"HeroCard.Class.{id}.Description"))];

    public float advantageMultiplier { get; init; } = 1.2f;
    public float disadvantageMultiplier { get; init; } = .8f;

    /// <summary>
    /// The class number serves as index, so VALUES must be in numeric order from 0.
    /// </summary>
    public CharacterClassData Get(CharacterClasses id) => classes[(int)id];
}
