/*
 * Looks up a player's progress in a stage and empties or fills the player's known heroes, working
 * directly on the given player.
 */
using Game.Campaign;
using Game.Characters;
using Game.Players;
using Game.StaticData;

namespace Game.Spare;

/// Prepares a player for tests and debugging.
public static class LocalPlayerUtil
{
    /// <summary>
    /// Throws rather than returning null when the player has no progress entry for this stage at
    /// this difficulty.
    /// </summary>
    public static StageProgress GetStageProgress(IPlayer player, string stageId, SagaDifficulty difficulty) =>
        player.data.GetSagaProgressData(difficulty).stageProgresses.Find(progress => progress.StageID == stageId) ?? throw new KeyNotFoundException(stageId);

    public static void ClearKnownCharacters(IPlayer player) => player.data.knownHeroes.Clear();

    public static void SetAllCharactersKnown(IPlayer player, ICharacterFactory characterFactory)
    {
        // Characters are added as known but not owned, at level 1.
        foreach (var definition in DataLoader.gamesStaticData.CharactersBaseData.InitializedCharactersBaseDatas)
            player.AddKnownCharacter(characterFactory.CreateCharacter(definition.id, level: 1, player, rank: 1, ascensionLevel: 0, shouldCacheStats: false),
                level: 1, isOwned: false);
    }
}
