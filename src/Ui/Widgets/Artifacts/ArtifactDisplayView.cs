/*
 * Draws one artifact in a square cell. Build creates the tree of pictures and labels, and
 * DisplayArtifact then fills it. Each call sets the visibility of every optional part anew, so a
 * view can be reused for another artifact without clearing it. For most of these parts, the result
 * of SetActiveState decides whether the content is filled in as well.
 */
using Engine;
using Engine.Building;
using Engine.Drawing;
using Engine.Typography;
using Game.Artifacts;
using Game.Characters;
using Game.Kit;
using Game.Kit.Surfaces;
using Game.Wording;

namespace Game.Widgets.Artifacts;

/// Shows an artifact with its set, rank, level, number of additional stats, and a mark if one of them was improved by a glyph.
public sealed class ArtifactDisplayView : Component
{
    public required SpriteGraphic backgroundImage { get; init; }
    public required SpriteGraphic artifactImage { get; init; }
    public required SpriteGraphic setBadgeRarityBackgroundImage { get; init; }
    public required SpriteGraphic setImage { get; init; }
    public required SpriteGraphic characterHeadImage { get; init; }
    public required SpriteGraphic rankStars { get; init; }
    public required Label rankRangeText { get; init; }
    public required Label levelText { get; init; }
    public required SpriteGraphic hammer { get; init; }
    public required Label extraSubModifiersText { get; init; }
    public required SpriteGraphic glyphIndicatorIcon { get; init; }

    /// Adds a square view of an artifact with this size.
    public static ArtifactDisplayView Build(ISceneElement parent, float size)
    {
        // The view is added to the background's own object, so its Object.Size is the size of the
        // whole cell. DisplayArtifact depends on that to place the hammer.
        var background = parent.Child("Artifact").Add(new SpriteGraphic()).Center(size, size);
        // Sizes are fractions of the cell, so for a size of 100 the badge is 36 wide and the sign
        // in it 29. The offsets of the badge and the portrait are fixed and don't grow with the
        // cell.
        var badge = background.Child("Badge").Add(new SpriteGraphic()).TopLeft(size * .36f, size * .36f, x: -4, y: -4);
        return background.Object.Add(new ArtifactDisplayView
        {
            backgroundImage = background,
            artifactImage = background.Child("Piece").Add(new SpriteGraphic()).Center(size * .68f, size * .68f),
            setBadgeRarityBackgroundImage = badge,
            setImage = badge.Child("Sign").Add(new SpriteGraphic()).Center(size * .29f, size * .29f),
            characterHeadImage = background.Child("Wearer").Add(new SpriteGraphic()).TopLeft(size * .42f, size * .42f, x: -5, y: -7),
            rankStars = background.Child("Stars").Add(new SpriteGraphic()).Bottom(size * .9f, size * .2f, y: size * .05f),
            rankRangeText = background.Text("", TextStyles.Bright(size * .2f)).Rich().Bottom(size * .9f, size * .24f, y: size * .04f),
            levelText = background.Text("", TextStyles.Bright(size * .21f)).Aligned(Align.End)
                .TopRight(size * .6f, size * .24f, x: -size * .05f, y: size * .03f),
            hammer = background.Icon("hammer", size * .21f).BottomRight(y: size * .255f),
            extraSubModifiersText = background.Text("", TextStyles.Bright(size * .19f)).Aligned(Align.End)
                .BottomRight(size * .7f, size * .24f, x: -size * .05f, y: size * .24f),
            glyphIndicatorIcon = background.Icon("glyph", size * .24f).BottomLeft(x: size * .05f, y: size * .24f),
        });
    }

    /// maxRank and maxExtraSubModifiers show a range, for artifacts whose values aren't determined yet. With a wearer, his portrait replaces the set's icon.
    public void DisplayArtifact(
        ArtifactInstanceData artifact, ArtifactSetData? set, ICharacter? wearer = null,
        int? maxRank = null, int? minExtraSubModifiers = null, int? maxExtraSubModifiers = null)
    {
        // Without a set, this gives the look of a common rarity with a default icon.
        var look = ArtifactPictures.Of(artifact.artifactType, set);
        backgroundImage.Show(look.Ground);
        artifactImage.Show(look.Piece);
        // The badge and the portrait share the top left corner, so a wearer hides the badge. An
        // artifact of random type has no badge either, because its main picture is already the
        // set's icon. The sign is a child of the badge and disappears with it.
        if (setBadgeRarityBackgroundImage.Object.SetActiveState(look.IsSpecific && wearer is null))
        {
            setBadgeRarityBackgroundImage.Show(look.SignGround);
            setImage.Show(look.Sign);
        }
        if (characterHeadImage.Object.SetActiveState(wearer is not null)) characterHeadImage.Show(new HeroThumbnail(wearer!.BaseData.CharClass));

        // A maxRank equal to the rank counts as a single value. Rank 4 with maxRank 6 gives the
        // text "4-6" and a star, while rank 5 with maxRank 5 gives the row of stars.
        var isRange = maxRank is not null && maxRank != artifact.rank;
        if (rankStars.Object.SetActiveState(!isRange)) rankStars.Show(ArtifactPictures.Stars(artifact.rank));
        if (rankRangeText.Object.SetActiveState(isRange))
            rankRangeText.RichText = $"{artifact.rank}-{maxRank}{GenericInlineTextSpriteType.StarGold.ToInlineSprite(spacePrefix: false)}";
        if (levelText.Object.SetActiveState(artifact.level > 0)) levelText.SetText(artifact.level.ToString());
        glyphIndicatorIcon.Object.SetActive(artifact.HasAnyGlyphEnchant);

        // The lower bound falls back to the artifact's own count. A missing upper bound becomes 0,
        // which can't exceed a count of 0 or more, so no range is shown.
        var (hammers, most) = (minExtraSubModifiers ?? artifact.ExtraSubModifiers, maxExtraSubModifiers ?? 0);
        var isHammerRange = most > hammers;
        // A range from 0 is still shown: 0 and 2 give "0-2". A plain count of 0 hides both the
        // hammer and its text.
        hammer.Object.SetActive(hammers > 0 || isHammerRange);
        if (!extraSubModifiersText.Object.SetActiveState(hammer.Object.ActiveSelf)) return;
        if (isHammerRange) extraSubModifiersText.Text = $"{hammers}-{most}";
        else extraSubModifiersText.SetText($"{hammers}");
        // The hammer stands to the left of its text, and a range such as "1-3" needs more room
        // than a single number. In a cell 100 wide, X is -43 for a range and -20 otherwise. Y
        // stays as Build set it.
        hammer.Object.Position = hammer.Object.Position with { X = -Object.Size.X * (isHammerRange ? .43f : .2f) };
    }
}
