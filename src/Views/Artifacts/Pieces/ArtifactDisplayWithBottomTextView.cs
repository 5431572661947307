/*
 * Puts an artifact's picture next to the name of its type and a caption for its set. Init looks up
 * the set, draws everything and keeps the set in a field, which the click handler from OnCreate
 * reads later, so the tooltip always fits the latest Init. If the set isn't found, the picture and
 * type still appear, but the caption is empty, its icon is hidden and a click does nothing.
 */
using Engine;
using Engine.Building;
using Engine.Drawing;
using Engine.Input;
using Engine.Typography;
using Game.Characters;
using Game.Kit;
using Game.Screens.Tooltips;
using Game.Widgets.Artifacts;
using Game.Wording;
using Infrastructure.Wiring;

namespace Game.Artifacts.Pieces;

/// An artifact beside the names of its type and its set. Clicking the set's name explains it.
public sealed class ArtifactDisplayWithBottomTextView : Component
{
    [Inject] readonly IArtifactDataProvider sets = null!;
    [Inject] readonly ArtifactTooltips cards = null!;
    [Inject] readonly IInfoTooltipManager tooltips = null!;
    /// <summary>
    /// Null before Init and also after it if the artifact's set is unknown.
    /// </summary>
    ArtifactSetData? set;

    public required ArtifactDisplayView artifactDisplayView { get; init; }
    public required Label artifactNameText { get; init; }
    public required Label artifactSetNameText { get; init; }
    public required SpriteGraphic artifactSetImage { get; init; }
    public required Button artifactSetButton { get; init; }

    /// Creates the view with the names of the artifact and its set to the right of its picture. Text colours are for light backgrounds unless isOnDark is
    /// set.
    public static ArtifactDisplayWithBottomTextView Build(ISceneElement parent, float size, float textWidth, bool isOnDark = false)
    {
        // The picture sits at the left edge and the names at the right, so the extra 10 becomes
        // the gap between them. A size of 92 with a text width of 160 gives 262.
        var root = parent.Child("Piece").Center(size + 10 + textWidth, size);
        var piece = ArtifactDisplayView.Build(root, size).Left();
        var names = root.Child("Names").Right(textWidth, 70);
        // The touch area covers the whole caption, so the icon and the text react to the same
        // click.
        var caption = names.Child("Set").Add(new TouchArea()).Bottom(textWidth, 40);
        return root.Add(new ArtifactDisplayWithBottomTextView
        {
            artifactDisplayView = piece,
            artifactNameText = names.Text("", isOnDark ? TextStyles.Bright(24) : TextStyles.Strong(24)).Aligned(Align.Start).AutoSize(14).Top(textWidth, 30),
            artifactSetImage = caption.Icon("star", 27).Left(),
            artifactSetNameText = caption.Text("", isOnDark ? TextStyles.Pale(20) : TextStyles.Quiet(20))
                .Aligned(Align.Start).Wrapped().AutoSize(11).Right(textWidth - 32, 40),
            artifactSetButton = caption.Touchable().WithClickSound().WithHoverTooltip(),
        });
    }

    public void Init(ArtifactInstanceData artifact, ICharacter? wearer = null)
    {
        set = sets.GetSetData(artifact.artifactSetId);
        artifactDisplayView.DisplayArtifact(artifact, set, wearer);
        artifactNameText.Text = artifact.artifactType.Translate();
        artifactSetNameText.Text = set is null ? "" : GameConsts.Artifacts.AddSetPostfix(set.LocalizedName, artifact.artifactType.GetSetType());
        // The icon is read only if the set exists, which is what makes `set!` valid here.
        if (artifactSetImage.Object.SetActiveState(set is not null)) artifactSetImage.ShowIcon(set!.Sprite);
    }

    protected override void OnCreate() => artifactSetButton.Clicked += () =>
    {
        if (set is not null) tooltips.ShowTooltipUsingPayload(new(artifactSetButton.Object, cards.ForSet(set)));
    };
}
