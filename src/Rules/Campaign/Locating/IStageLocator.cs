using Game.Artifacts;
using Game.Characters;

namespace Game.Campaign.Locating;

/// Finds the next stage to play, and the places where a hero or an artifact can be won. Results are added to the given lists.
public interface IStageLocator
{
    /// The first unlocked stage that isn't won yet. If all are won, the last stage. With shouldReturnSpecificStage set to false, the result only names its
    /// episode and difficulty.
    StageLocatorResult? GetFirstUnlockedAndUncompletedStageId(bool shouldReturnSpecificStage, EpisodeType episodeType = EpisodeType.Story);

    /// The stage in which the player can win this artifact, on the hardest unlocked difficulty. If all such stages are still locked, one of them. Null if no
    /// stage gives the artifact.
    StageLocatorResult? GetFirstStageWithArtifactReward(int setId, ArtifactType artifactType);
    StageLocatorResult? GetFirstEpisodeWithArtifactSet(int setId);

    void GetStageListWithSetForArtifactType(ArtifactType artifactType, List<(StageLocatorResult Stage, int SetId)> resultsWithSetIds);
    void GetStageListWithRankRangeForArtifact(int setId, ArtifactType artifactType, List<(StageLocatorResult Stage, int MinRank, int MaxRank)> results);

    StageLocatorResult? GetDescriptorForHighestDifficultyOfEpisode(int episodeNumber);

    /// Adds the places where this character can be won: one for each open difficulty, the hardest first.
    void GetEpisodeListWithCharacterId(int characterId, List<StageLocatorResult> results);
    void GetEpisodeListWithCharacterRarityAndFaction(ObjectRarity? rarity, CharacterFaction? faction,
        CharacterClasses? characterClass, List<StageLocatorResult> results);
}
