using Game.Characters;
using Game.Characters.Growth;
using Game.Saves;

namespace Game.Migrations;

/// Ranks have become longer, and nobody loses one: whoever stands below the first level of theirs is raised to it.
sealed class RaiseCharactersToTheirRanks : IMigration
{
    public MigrationId Id => MigrationId.RaiseCharactersToTheirRanks;

    public void Apply(PlayerSaveData saveData)
    {
        foreach (var hero in saveData.playerData.characters) Raise(hero, isDragon: false);
        foreach (var dragon in saveData.playerData.Dragons) Raise(dragon, isDragon: true);
    }

    static void Raise(CharacterData character, bool isDragon)
    {
        var first = CharacterProgressionConfig.GetRankConfig(character.rank, isDragon).BaseLevel;
        if (character.level < first) (character.level, character.experienceTowardsNextLevel) = (first, 0);
    }
}
