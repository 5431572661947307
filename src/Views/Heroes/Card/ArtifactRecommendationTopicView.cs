/*
 * Fills a guide topic with one row per artifact slot, showing the recommended set and main stat
 * for the character's role. LoadTopic looks up the role in the recommendation table and calls
 * AddRow for the slots whose set is known. The rows are rebuilt on each load, and a row gets a
 * button only if the router can lead the player to that artifact.
 */
using Engine;
using Engine.Building;
using Engine.Typography;
using Game.Artifacts;
using Game.Characters;
using Game.GetMore;
using Game.Guides;
using Game.Kit;
using Game.Screens.Routing;
using Game.StaticData.Icons;
using Game.Widgets.Artifacts;
using Game.Wording;
using Infrastructure.Wiring;

namespace Game.Heroes.Card;

/// A guide topic that recommends an artifact set and a main stat for each slot, depending on the hero's role.
public sealed class ArtifactRecommendationTopicView(GuideTopicView.Parts parts) : GuideTopicView(parts)
{
    [Inject] readonly ArtifactRecommendationData table = null!;
    [Inject] readonly IArtifactDataProvider sets = null!;
    [Inject] readonly MapScreensManager router = null!;

    public static GuideTopicView Build(SceneObject root, float width) => root.Add(new ArtifactRecommendationTopicView(Parts.Build(root, width)));

    /// <summary>
    /// The topic must carry a character. Old rows are cleared before the lookup, so a role without
    /// a recommendation leaves the topic empty instead of showing the previous hero's rows.
    /// </summary>
    public override void LoadTopic(GuideTopicDataObject guideTopic)
    {
        base.LoadTopic(guideTopic);
        Content.Object.Clear();
        if (table.recommendations[guideTopic.character!.Role] is not { } recommendation) return;
        // Walks the enum's numeric values, so the slots must stay consecutive from Weapon to
        // Boots. A slot whose set id is unknown is skipped.
        for (var type = ArtifactType.Weapon; type <= ArtifactType.Boots; type++)
            if (sets.GetSetData(recommendation[type].artifactSetId) is { } set) AddRow(type, set, recommendation[type].primaryStat);
    }

    void AddRow(ArtifactType type, ArtifactSetData set, CharacterStatType stat)
    {
        var row = Content.ListRow(height: 100);
        ArtifactDisplayView.Build(row, size: 82).Left(x: 10, y: 2).DisplayArtifact(ArtifactInstanceData.CreateInstanceForDisplay(set.Id, type, rank: 1), set);
        row.Text("", TextStyles.Strong(25)).Says(set.LocalizedName).Aligned(Align.Start).AutoSize(16).Left(330, 36, x: 106, y: 20);
        row.Icon(CharacterStatsConfig.GetStatSprite(stat)!, 32).Left(x: 106, y: -15);
        row.Text("", TextStyles.Quiet(22)).Says(GameConsts.InfoTooltips.StatTooltipTitle(stat)).Aligned(Align.Start).AutoSize(16).Left(290, 32, x: 144, y: -15);
        // The same request is used for the check and for the click, so the button opens exactly
        // the route that was found.
        var request = new GenericGetMoreRequestedSignal(GetMoreType.SpecificArtifact, isInsufficientFunds: false, (set.Id, type));
        if (router.HasRoute(request))
            row.ActionButton("GetMore.GetNow", Palette.Blue, textSize: 24).Right(150, 60, x: -12, y: 2).Clicked += () => router.Open(request);
    }
}
