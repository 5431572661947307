/*
 * Searches the campaign for the next stage to win and for places that give a certain hero or
 * artifact. The searches combine difficulties, episodes and their reward lists in lazy queries,
 * and the order of a query decides which place wins: hardest difficulty first for rewards, easiest
 * first for the next stage. StageOf and LocateEpisode turn a find into a result and add whether it
 * is unlocked. Results that mean a whole episode have stage number -1 and an empty stage id.
 */
using Game.Artifacts;
using Game.Campaign.Episodes;
using Game.Characters;
using Game.StaticData;
using Infrastructure.Logging;

namespace Game.Campaign.Locating;

public sealed class StageLocator(ISagaProgressManager saga, IEpisodeMapLookupService stages, IGameStaticDataContainer content) : IStageLocator
{
    const EpisodeType Story = EpisodeType.Story;

    /// <summary>
    /// From the easiest to the hardest, which callers rely on when they take the last one or
    /// reverse it. Evaluated anew on each use, so a difficulty unlocked meanwhile is included.
    /// </summary>
    IEnumerable<SagaDifficulty> Open => SagaDifficultyExtensions.SortedDifficulties.Where(saga.IsDifficultyUnlocked);

    /// <summary>
    /// Episodes are numbered from 1. OfType drops the numbers for which there is no data.
    /// </summary>
    IEnumerable<EpisodeData> Episodes
        => Enumerable.Range(1, stages.MaxEpisodeNumber).Select(number => stages.GetEpisodeData(Story, number)).OfType<EpisodeData>();

    public StageLocatorResult? GetFirstUnlockedAndUncompletedStageId(bool shouldReturnSpecificStage, EpisodeType episodeType = Story)
    {
        // Finishes the easier difficulties first: a stage still open on Normal comes before one on
        // a harder difficulty.
        foreach (var difficulty in Open)
            if (stages.FindStageInGame(stage => Progress(stage.stageId, difficulty) is { Unlocked: true, DidComplete: false }, episodeType) is { } next)
                return Found(next, difficulty);

        var hardest = Open.Last();
        // Reached when no stage is open. The last stage counts only if it is really won; otherwise
        // the search ends with a warning and null.
        if (stages.GetLastStageInEpisode(Story, saga.GetCurrentEpisodeNumber(Story, hardest)) is { } last && saga.DidCompleteStage(last.stageId, hardest))
            return Found(last, hardest);
        VududuzLogger.LogWarning("Looked for available stage, but none found.");
        return null;

        StageLocatorResult Found(StageDescriptor stage, SagaDifficulty difficulty) => shouldReturnSpecificStage
            ? new(stage.episodeNumber, stage.stageNumber, stage.stageId, difficulty, isUnlocked: true)
            : new(stage.episodeNumber, -1, "", difficulty, isUnlocked: true);
    }

    /// <summary>
    /// Sorted by difficulty before episode, so an open stage on a harder difficulty beats an
    /// earlier episode on an easier one.
    /// </summary>
    public StageLocatorResult? GetFirstStageWithArtifactReward(int setId, ArtifactType artifactType) => FirstOpenOrLast(
        from difficulty in Open.Reverse()
        from episode in EpisodesOfSet(setId)
        from find in FindArtifacts(episode, difficulty, artifactType)
        select StageOf(episode, find.Number, difficulty));

    public StageLocatorResult? GetFirstEpisodeWithArtifactSet(int setId) => FirstOpenOrLast(
        from difficulty in Open.Reverse()
        from episode in EpisodesOfSet(setId)
        select LocateEpisode(episode, difficulty));

    /// <summary>
    /// Takes the stage numbers from Normal and looks up the same stage on each difficulty. Each
    /// find gives one result: the hardest difficulty where it is unlocked, or the easiest if it is
    /// locked on all. An episode whose set isn't found gets set id 0.
    /// </summary>
    public void GetStageListWithSetForArtifactType(ArtifactType artifactType, List<(StageLocatorResult Stage, int SetId)> resultsWithSetIds)
        => resultsWithSetIds.AddRange(
        from episode in Episodes
        from find in FindArtifacts(episode, SagaDifficulty.Normal, artifactType)
        let hardestFirst = SagaDifficultyExtensions.SortedDifficulties.Reverse().Select(difficulty => StageOf(episode, find.Number, difficulty))
        select (FirstOpenOrLast(hardestFirst)!.Value, SetIdOf(episode) ?? 0));

    /// <summary>
    /// Lists locked difficulties too, because each has its own range of ranks. The results tell
    /// whether the stage is unlocked.
    /// </summary>
    public void GetStageListWithRankRangeForArtifact(int setId, ArtifactType artifactType, List<(StageLocatorResult Stage, int MinRank, int MaxRank)> results)
        =>
        results.AddRange(
            from difficulty in SagaDifficultyExtensions.SortedDifficulties
            from episode in EpisodesOfSet(setId)
            from find in FindArtifacts(episode, difficulty, artifactType)
            select (StageOf(episode, find.Number, difficulty), find.Artifact.minRank, find.Artifact.maxRank));

    public StageLocatorResult? GetDescriptorForHighestDifficultyOfEpisode(int episodeNumber)
    {
        if (stages.GetFirstStageInEpisode(Story, episodeNumber) is not { } first) return null;
        // The first stage stands for the whole episode: once it is unlocked, the episode can be
        // entered on that difficulty.
        foreach (var difficulty in Open.Reverse())
            if (Progress(first.stageId, difficulty).Unlocked) return new(episodeNumber, -1, "", difficulty, isUnlocked: true);
        return null;
    }

    public void GetEpisodeListWithCharacterId(int characterId, List<StageLocatorResult> results) => results.AddRange(EpisodesWithHero(id => id == characterId));

    /// <summary>
    /// A filter that is null lets all heroes pass. Ids without a supported hero are left out even
    /// if no filter is set.
    /// </summary>
    public void GetEpisodeListWithCharacterRarityAndFaction(
        ObjectRarity? rarity, CharacterFaction? faction, CharacterClasses? characterClass, List<StageLocatorResult> results) =>
        results.AddRange(EpisodesWithHero(id => content.CharactersBaseData.GetCharacterBaseById(id) is { IsSupported: true } hero
            && (rarity == null || hero.charValue == rarity) && (faction == null || hero.faction == faction)
            && (characterClass == null || hero.classId == characterClass)));

    /// The campaign episodes in which a hero can be won. `fits` selects heroes by their ids. Heroes given for a first victory are included only until then.
    IEnumerable<StageLocatorResult> EpisodesWithHero(Func<int, bool> fits) =>
        from difficulty in Open.Reverse()
        from episode in Episodes
        where (episode.characterRewardsPerDifficulty[difficulty] ?? []).Index().Any(stage => stage.Item.possibleCharacterIds.Any(fits)
            || (stage.Item.firstTimeCharacterIds.Any(fits) && !saga.DidCompleteStage(episode.GetStageAddress(stage.Index + 1), difficulty)))
        select LocateEpisode(episode, difficulty);

    /// <summary>
    /// An episode without a known set has a null id, which equals no setId, so it is skipped.
    /// </summary>
    IEnumerable<EpisodeData> EpisodesOfSet(int setId) => Episodes.Where(episode => SetIdOf(episode) == setId);

    int? SetIdOf(EpisodeData episode) => content.ArtifactSets.FirstOrDefault(set => set.Name == episode.episodeArtifactSet)?.Id;

    /// <summary>
    /// The position in the list gives the stage: the entry at index 2 belongs to stage 3. A
    /// difficulty without a list gives no finds.
    /// </summary>
    static IEnumerable<(int Number, StageArtifactData Artifact)> FindArtifacts(EpisodeData episode, SagaDifficulty difficulty, ArtifactType type) =>
        (episode.artifactDataPerDifficulty[difficulty] ?? []).Select((artifact, index) => (index + 1, artifact))
            .Where(find => find.artifact.artifactType == type);

    /// <summary>
    /// Stops at the first unlocked place, so later ones aren't even looked up. With locked, open,
    /// open it returns the second; with only locked ones, the last; with none, null.
    /// </summary>
    static StageLocatorResult? FirstOpenOrLast(IEnumerable<StageLocatorResult> places)
    {
        StageLocatorResult? last = null;
        foreach (var place in places)
        {
            if (place.isUnlocked) return place;
            last = place;
        }
        return last;
    }

    StageLocatorResult StageOf(EpisodeData episode, int number, SagaDifficulty difficulty)
    {
        var id = episode.GetStageAddress(number);
        return new(episode.episodeNumber, number, id, difficulty, Progress(id, difficulty).Unlocked);
    }

    /// <summary>
    /// With episode 5 as the current one, episodes 1 to 5 are unlocked. On a locked difficulty the
    /// current number is 0, so none is.
    /// </summary>
    StageLocatorResult LocateEpisode(EpisodeData episode, SagaDifficulty difficulty) =>
        new(episode.episodeNumber, -1, "", difficulty, isUnlocked: episode.episodeNumber <= saga.GetCurrentEpisodeNumber(Story, difficulty));

    ImmutableStageProgress Progress(string stageId, SagaDifficulty difficulty) => saga.GetOrCreateStageProgress(stageId, difficulty);
}
