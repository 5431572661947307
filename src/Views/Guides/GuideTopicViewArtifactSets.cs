/*
 * Fills a guide topic with a row for each recommended artifact set, rebuilt whenever a topic is
 * loaded. The ids from the topic are looked up in the data provider, and each set found gets its
 * row, height and title.
 */
using Engine;
using Engine.Building;
using Game.Artifacts;
using Game.Artifacts.Dressing;
using Game.Kit;
using Game.Wording;
using Infrastructure.Wiring;

namespace Game.Guides;

/// A section of a guide that recommends artifact sets, with buttons that show their pieces.
public sealed class GuideTopicViewArtifactSets(GuideTopicView.Parts parts) : GuideTopicView(parts)
{
    static readonly TemplateInstantiator<ArtifactSetsScrollItemView> template = new(ArtifactSetsScrollItemView.Build);

    [Inject] readonly IArtifactDataProvider sets = null!;

    public static GuideTopicView Build(SceneObject root, float width) => root.Add(new GuideTopicViewArtifactSets(Parts.Build(root, width)));

    public override void LoadTopic(GuideTopicDataObject guideTopic)
    {
        base.LoadTopic(guideTopic);
        Content.Object.Clear();
        // OfType drops the nulls, so an id without set data gives no row.
        foreach (var set in guideTopic.artifactSetIds.Select(sets.GetSetData).OfType<ArtifactSetData>())
        {
            var row = template.Create(Content);
            // The height differs from set to set, so the template's own height is replaced.
            row.Object.SizeDelta = row.Object.SizeDelta with { Y = row.HeightFor(set) };
            row.Show(set);
            row.titleText.Says($"{IconOf(set)} {GameConsts.Artifacts.AddSetPostfix(set.LocalizedName, set.SetType)}".Trim()).Rich();
        }
    }

    /// <summary>
    /// A faction's sprite takes precedence over the set's own. Without either, Trim removes the
    /// space left before the title.
    /// </summary>
    static string? IconOf(ArtifactSetData set) => set.Faction is { } faction ? GameConsts.InlineSprites.FactionSpriteName(faction) : set.InlineSprite;
}
