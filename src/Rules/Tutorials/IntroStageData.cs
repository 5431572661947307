/*
 * Turns the ids in a content table into a party and a dragon, all created by the same factory call
 * with one shared level.
 */
using Game.Characters;
using Game.Characters.Growth;
using Game.Stages;
using Infrastructure.Content;

namespace Game.Tutorials;

/// The battle at the beginning of the game, and the heroes that the player gets only for it.
[Table("tutorials/prologue.json")]
public sealed class IntroStageData
{
    public CampaignStageData stageObject { get; init; } = new();
    public IReadOnlyList<int> characterId { get; init; } = [];
    public int dragonId { get; init; }
    /// <summary>
    /// Also determines the rank of the heroes and the dragon, through RankForLevel.
    /// </summary>
    public int charactersLevel { get; init; }

    public IReadOnlyList<ICharacter> CreateParty(ICharacterFactory characters)
    {
        // Collected into an array, since a lazy query would create new heroes each time it is
        // read, without the positions set below.
        ICharacter[] party = [.. characterId.Select(id => Create(id, characters))];
        // Positions follow the order of the ids, so the first hero stands at 0.
        foreach (var (index, hero) in party.Index()) hero.Position = index;
        return party;
    }

    public ICharacter CreateDragon(ICharacterFactory characters) => Create(dragonId, characters);

    /// <summary>
    /// The characters belong to no player and start without ascension.
    /// </summary>
    ICharacter Create(int id, ICharacterFactory characters) =>
        characters.CreateCharacter(id, charactersLevel, player: null, CharacterGrowthTables.RankForLevel(charactersLevel),
            ascensionLevel: 0, shouldCacheStats: false);
}
