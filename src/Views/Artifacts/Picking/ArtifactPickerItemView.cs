/*
 * Wraps an artifact display as a clickable cell with two independent marks, a checkmark and a
 * ring. Init sets the content and SetMarks the marks, so a change of selection needs no redraw of
 * the artifact.
 */
using Engine;
using Engine.Building;
using Engine.Drawing;
using Engine.Input;
using Game.Characters;
using Game.Kit;
using Game.Kit.Surfaces;
using Game.Widgets.Artifacts;

namespace Game.Artifacts.Picking;

/// An artifact in the inventory list.
public sealed class ArtifactPickerItemView : Component
{
    public required ArtifactDisplayView artifactDisplayView { get; init; }
    public required Button mainButton { get; init; }

    /// The marks of a selected artifact. If several are selected, only the one whose details are shown has the highlight.
    public required SpriteGraphic selectedIndicator { get; init; }
    public required SpriteGraphic highlightedIndicator { get; init; }

    /// <summary>
    /// Null until the first Init. The cell keeps its last artifact even when it is hidden.
    /// </summary>
    public ArtifactInstanceData? Artifact { get; private set; }

    /// <summary>
    /// The component is added to the artifact display's own object, so hiding or moving the item
    /// affects the artifact and both marks together.
    /// </summary>
    public static ArtifactPickerItemView Build(ISceneElement parent, float size)
    {
        var piece = ArtifactDisplayView.Build(parent, size);
        return piece.Object.Add(new ArtifactPickerItemView
        {
            artifactDisplayView = piece,
            mainButton = piece.backgroundImage.Clickable(),
            highlightedIndicator = piece.ChosenRing().Hidden(),
            selectedIndicator = piece.Paint(new CheckmarkBadge()).Center(size * .46f, size * .46f, y: size * .04f).Hidden(),
        });
    }

    /// <summary>
    /// Leaves the marks as they were, so a cell that receives another artifact needs SetMarks
    /// afterwards.
    /// </summary>
    public void Init(ArtifactInstanceData artifact, ArtifactSetData? set, ICharacter? wearer)
    {
        Artifact = artifact;
        artifactDisplayView.DisplayArtifact(artifact, set, wearer);
    }

    public void SetMarks(bool isTicked, bool isHighlighted)
    {
        selectedIndicator.Object.SetActive(isTicked);
        highlightedIndicator.Object.SetActive(isHighlighted);
    }
}
