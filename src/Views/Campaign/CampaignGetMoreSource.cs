/*
 * Answers where in the campaign an item can be won. `Find` picks a search by the kind of item and
 * the type of its subject, asks the stage locator, and turns each location into a list item. Stage
 * results get their title in `OfSet`, `OfType` or `OfArtifact`, episode results in `Land`, and
 * both end in `Row`, which attaches the navigation to the place. Entries can be null where a
 * search found nothing, so callers have to expect them.
 */
using Engine.Drawing;
using Game.Artifacts;
using Game.Campaign.Episodes;
using Game.Campaign.Locating;
using Game.Characters;
using Game.GetMore;
using Game.Kit.Surfaces;
using Game.QuickGo;
using Game.Rewards;
using Game.Widgets.Pictures;
using Game.Wording;
using Infrastructure.Localization;

namespace Game.Campaign;

/// Lists campaign stages or episodes as sources of an item. For items that drop everywhere, lists the next stage.
sealed class CampaignGetMoreSource(IStageLocator stages, IArtifactDataProvider sets, DestinationNavigator destinationNavigator) : IGetMoreSource
{
    public IReadOnlyList<GetMoreSourceType> Types => [GetMoreSourceType.Campaign];

    /// <summary>
    /// An arm matches only if the subject has the expected type too; otherwise the last arm answers
    /// with the next stage. Shards are the exception: their arm takes any subject and gives a
    /// single null unless it is the blitz dragon and the first episode's highest difficulty is
    /// UltraNightmare. For a generic character, parts of the subject that are missing or of another
    /// type are passed to the locator as null.
    /// </summary>
    public IEnumerable<GetMoreGenericListItemViewModel?> Find(GetMoreSourceType type, GetMoreGenericViewModel viewModel)
        => (viewModel.Type, viewModel.Subject) switch
        {
            (GetMoreType.ArtifactSet, int set) => OfSet(set),
            (GetMoreType.ArtifactType, ArtifactType artifactType) => OfType(artifactType),
            (GetMoreType.SpecificArtifact, (int set, ArtifactType artifactType)) => OfArtifact(set, artifactType),
            (GetMoreType.SpecificCharacter, int id) => Lands(found => stages.GetEpisodeListWithCharacterId(id, found)),
            (GetMoreType.GenericCharacter, (var rarity, var faction, var characterClass)) => Lands(found =>
                stages.GetEpisodeListWithCharacterRarityAndFaction(rarity as ObjectRarity?,
                    faction as CharacterFaction?, characterClass as CharacterClasses?, found)),
            (GetMoreType.Shard, var id) => [
                id is GameConsts.Blitz.REWARD_DRAGON_CHARACTER_ID
                && stages.GetDescriptorForHighestDifficultyOfEpisode(1) is { difficulty: SagaDifficulty.UltraNightmare } location
                ? Row("GetMore.ItemTitle.StoryEpisode".Translate(), location) : null,
        ],
            _ => [stages.GetFirstUnlockedAndUncompletedStageId(shouldReturnSpecificStage: false) is { } next
            ? Row("GetMore.ItemTitle.StoryEpisode".Translate(), next) : null],
        };

    /// <summary>
    /// One entry for each valid artifact type, null where no stage gives it, and then one for the
    /// first episode with the set. The nulls keep the position of each type in the list.
    /// </summary>
    IEnumerable<GetMoreGenericListItemViewModel?> OfSet(int set) =>
    [
        .. ArtifactTypeExtensions.AllValidArtifactValues.Select(type =>
            stages.GetFirstStageWithArtifactReward(set, type) is { } stage ? Row($"{type.Translate()}\n({NameOf(stage)})", stage, PictureOf(set, type)) : null),
        stages.GetFirstEpisodeWithArtifactSet(set) is { } location ? Land(location) : null,
    ];

    IEnumerable<GetMoreGenericListItemViewModel?> OfType(ArtifactType type)
    {
        List<(StageLocatorResult Stage, int SetId)> found = [];
        stages.GetStageListWithSetForArtifactType(type, found);
        // The type is known to the player already, so the title names the set. If the set has no
        // data, the name of the type takes its place.
        return found.Select(one => Row(
            $"{(sets.GetSetData(one.SetId) is { } set ? GameConsts.Artifacts.AddSetPostfix(set.LocalizedName, ArtifactSetType.Artifacts) : type.Translate())}"
                + $"\n({NameOf(one.Stage)})",
            one.Stage, PictureOf(one.SetId, type)));
    }

    IEnumerable<GetMoreGenericListItemViewModel?> OfArtifact(int set, ArtifactType type)
    {
        List<(StageLocatorResult Stage, int MinRank, int MaxRank)> found = [];
        stages.GetStageListWithRankRangeForArtifact(set, type, found);
        var star = GenericInlineTextSpriteType.StarGold.ToInlineSprite();
        // The same artifact can drop at several ranks and difficulties, so the title has both,
        // with the ranks as a range such as 1-3.
        return found.Select(one => Row(
            $"{"General.Rank".Translate()} {one.MinRank}-{one.MaxRank} {star}\n{NameOf(one.Stage)} ({one.Stage.difficulty.Translate()})",
            one.Stage, PictureOf(set, type)));
    }

    /// Lists the campaign episodes in which the player can win an item. `find` adds the stages that give it to the list. Each episode is listed once, at the
    /// highest difficulty at which it is unlocked.
    IEnumerable<GetMoreGenericListItemViewModel?> Lands(Action<List<StageLocatorResult>> find)
    {
        List<StageLocatorResult> found = [];
        find(found);
        // `DistinctBy` keeps the first location of an episode, so the order in which `find` adds
        // them decides the difficulty. Locked ones are removed before that; otherwise a locked
        // first entry would take the whole episode out of the list.
        return found.Where(location => location.isUnlocked).DistinctBy(location => location.episodeNumber).Select(Land);
    }

    GetMoreGenericListItemViewModel Land(StageLocatorResult location) => Row(GameConsts.GetMore.EPISODE_TITLE(location.episodeNumber), location);

    /// <summary>
    /// Without a picture of its own, the row shows the campaign icon. Locked places are still
    /// listed, but marked as locked.
    /// </summary>
    GetMoreGenericListItemViewModel Row(string title, StageLocatorResult place, StaticSprite? picture = null) => new(
        GetMoreSourceType.Campaign, title, picture ?? new IconPicture("area-campaign"),
        destinationNavigator.Campaign(new(
            place.stageId == "" ? CampaignSceneState.ScreenToShow.None : CampaignSceneState.ScreenToShow.StagePopup,
            place.stageId, place.episodeNumber, place.difficulty)))
    {
        IsOptionLocked = !place.isUnlocked,
    };

    static string NameOf(StageLocatorResult stage) => EpisodeData.GetStageName(stage.episodeNumber, stage.stageNumber);
    /// <summary>
    /// Makes a reward just to look up its sprite. The rank is fixed at 1 and says nothing about
    /// what the stage drops.
    /// </summary>
    static StaticSprite PictureOf(int set, ArtifactType type)
        => RewardUtils.RewardToSprite(PlayerReward.PlayerArtifactReward(set, rank: 1, type, extraSubModifiers: 0));
}
