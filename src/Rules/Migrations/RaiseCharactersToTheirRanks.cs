using Game.Characters.Growth;
using Game.Saves;

namespace Game.Migrations;

/// Ranks have become longer, and no hero loses one: whoever stands below the first level of theirs is raised to it. A dragon's rank asks for no level.
sealed class RaiseCharactersToTheirRanks : IMigration
{
    public MigrationId Id => MigrationId.RaiseCharactersToTheirRanks;

    public void Apply(PlayerSaveData saveData)
    {
        foreach (var hero in saveData.playerData.characters)
        {
            var first = CharacterProgressionConfig.GetRankConfig(hero.rank, isDragon: false).BaseLevel;
            if (hero.level < first) (hero.level, hero.experienceTowardsNextLevel) = (first, 0);
        }
    }
}
