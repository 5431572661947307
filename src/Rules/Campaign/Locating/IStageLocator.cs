using Game.Artifacts;
using Game.Characters;

namespace Game.Campaign.Locating;

/// Finds where in the campaign the player can go on, and where a thing can be found. Results are added to the given lists.
public interface IStageLocator
{
    /// For those who have won everything, the last stage.
    StageLocatorResult? GetFirstUnlockedAndUncompletedStageId(bool shouldReturnSpecificStage, EpisodeType episodeType = EpisodeType.Story);

    /// The stage on the hardest open difficulty, or else the last of the locked ones.
    StageLocatorResult? GetFirstStageWithArtifactReward(int setId, ArtifactType artifactType);
    StageLocatorResult? GetFirstEpisodeWithArtifactSet(int setId);

    void GetStageListWithSetForArtifactType(ArtifactType artifactType, List<(StageLocatorResult Stage, int SetId)> resultsWithSetIds);
    void GetStageListWithRankRangeForArtifact(int setId, ArtifactType artifactType, List<(StageLocatorResult Stage, int MinRank, int MaxRank)> results);

    StageLocatorResult? GetDescriptorForHighestDifficultyOfEpisode(int episodeNumber);

    /// One result for each open difficulty, the hardest first.
    void GetEpisodeListWithCharacterId(int characterId, List<StageLocatorResult> results);
    void GetEpisodeListWithCharacterRarityAndFaction(ObjectRarity? rarity, CharacterFaction? faction, CharacterClasses? characterClass, List<StageLocatorResult> results);
}
