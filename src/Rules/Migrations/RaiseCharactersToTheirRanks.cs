using Game.Characters.Growth;
using Game.Saves;

namespace Game.Migrations;

/// Ranks have become longer, and no hero loses one: whoever stands below the first level of theirs is raised to it.
sealed class RaiseCharactersToTheirRanks : IMigration
{
    public MigrationId Id => MigrationId.RaiseCharactersToTheirRanks;

    public void Apply(PlayerSaveData saveData)
    {
        foreach (var hero in saveData.playerData.characters)
            if (FirstLevel(hero.rank, isDragon: false) is var first && hero.level < first) (hero.level, hero.experienceTowardsNextLevel) = (first, 0);

        // A dragon was given a rank each time it caught up with the player's level. Raised to that, it would stand far above the player.
        foreach (var dragon in saveData.playerData.Dragons)
            while (dragon.rank > 1 && dragon.level < FirstLevel(dragon.rank, isDragon: true)) dragon.rank--;
    }

    static int FirstLevel(int rank, bool isDragon) => CharacterProgressionConfig.GetRankConfig(rank, isDragon).BaseLevel;
}
