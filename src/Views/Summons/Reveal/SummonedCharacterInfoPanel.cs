/*
 * Introduces a summoned character with texts, badges and buttons laid out on the page. Build
 * creates the tree once, hidden and with empty texts, and Prepare fills it for one character.
 * Prepare can run again for the next one, so it switches optional parts off as well as on. It
 * leaves the root's own visibility alone. The character is also kept in a field, because the
 * rarity tooltip is put together later, when the label is clicked.
 */
using Engine;
using Engine.Animation;
using Engine.Building;
using Engine.Drawing;
using Engine.Input;
using Engine.Typography;
using Game.Art;
using Game.Characters;
using Game.Heroes.Card;
using Game.Heroes.Displays;
using Game.Heroes.Panels;
using Game.Kit;
using Game.Kit.Surfaces;
using Game.Ratings;
using Game.Screens.Tooltips;
using Game.Wording;
using Game.Wording.Abilities;
using Infrastructure.Wiring;

namespace Game.Summons.Reveal;

/// The name, rarity, stars and origin of a summoned character. If the player didn't have the character before, also a badge with the text "New" and one of
/// the abilities.
public sealed class SummonedCharacterInfoPanel : Component
{
    [Inject] readonly IInfoTooltipManager tooltips = null!;

    /// <summary>
    /// Null until the first Prepare; a click before that gets the tooltip for a character that
    /// isn't a dragon.
    /// </summary>
    ICharacter? shown;

    public required SceneObject heroTitle { get; init; }
    public required SimpleBadgeView rarityLabel { get; init; }
    public required Button rarityLabelClickable { get; init; }
    public required SpriteGraphic starsPlate { get; init; }
    public required CharacterStars characterStars { get; init; }
    public required CharacterClassView role { get; init; }
    public required CharacterFactionView faction { get; init; }
    public required SceneObject newStampContainer { get; init; }

    /// The description of one of the summoned character's abilities. Hidden if other elements need its place.
    public required SceneObject skill { get; init; }
    public required Label skillName { get; init; }
    public required Label skillText { get; init; }
    public required RatingsButtonView ratingsButtonView { get; init; }

    public static SummonedCharacterInfoPanel Build(SceneObject page)
    {
        var root = page.Child("Introduction").Fill().Hidden();
        var rarity = root.Child("Rarity").Add(new TouchArea()).Top(260, 62, y: 100).Pops();
        var plate = rarity.Child("Plate").Center(0, 0);
        plate.Scale = new(1.7f);
        var stars = root.Plate("").Top(0, 78, y: 1064).Pops();
        // Class and faction share this row, so its spacing keeps them apart whatever their widths.
        var origin = root.Row(spacing: 16).Top(700, 62, y: 1178).Pops();
        var stamp = root.Child("NewStamp").Top(182, 182, x: 250, y: 310);
        stamp.Paint(new SaleStarBadge()).Fill();
        stamp.Text("General.New", TextStyles.Title(50)).AutoSize(26).Fill(sides: 22, ends: 20);
        // The stamp stays at size 0 for .25 seconds, jumps to 2.4 by .26, shrinks to .92 at .42
        // and settles at 1 when the clip ends at .55.
        stamp.Rotated(9).Add(new Animator { IsUnscaled = true }).State("Slam", new Clip(.55f)
            .Track(size => stamp.Scale = new(size), (.25f, 0), (.26f, 2.4f), (.42f, .92f), (.55f, 1)));
        var skill = root.Child("Skill").Top(660, 142, y: 1254);
        return root.Add(new SummonedCharacterInfoPanel
        {
            heroTitle = root.Child("Name").Top(652, 170, y: 168),
            rarityLabel = plate.Tag("", Palette.Slate).Center(),
            rarityLabelClickable = rarity.Clickable(),
            starsPlate = stars,
            characterStars = stars.RankStars(size: 64).Fill(),
            role = new CharacterClassView(origin),
            faction = new CharacterFactionView(origin),
            newStampContainer = stamp,
            skill = skill,
            skillName = skill.Text("", TextStyles.Title(38)).AutoSize(24).Top(660, 46),
            skillText = skill.Text("", TextStyles.Bright(34)).Wrapped().AutoSize(22).Top(660, 92, y: 50),
            ratingsButtonView = RatingsButtonView.Build(root).TopLeft(x: 34, y: 330),
        });
    }

    public void Prepare(ICharacter character, bool isNew, bool isShards, bool hidesRatings)
    {
        shown = character;
        var rgbColor = Palette.Rarity(character.Rarity);
        // The title is rebuilt for each character because its gradient is made from the rarity
        // colour; Clear removes the previous one, which would otherwise remain underneath.
        heroTitle.Clear().BigTitle("", size: 128, new(RgbColor.White, rgbColor.Light(.72), rgbColor.Light(.34), rgbColor.Dark(.34)), arch: 10).Fill().Pops();
        heroTitle.ShowTitle(character.DisplayName);
        rarityLabel.Init(character.Rarity.Translate(), rgbColor);
        // Shards have no stars to show, so the plate is hidden and its stars keep their old state.
        if (starsPlate.Object.SetActiveState(!isShards)) characterStars.Init(character.Rank, ascensionLevel: 0);
        // The plate grows with the rank, at 64 per star plus 50 for the margins: rank 3 gives 242
        // and rank 5 gives 370.
        starsPlate.Object.SizeDelta = starsPlate.Object.SizeDelta with { X = 64 * character.Rank + 50 };
        role.SetupUI(character);
        faction.SetupUI(character);
        newStampContainer.SetActive(isNew);
        // A character without a describable skill gets empty texts, so that those of the previous
        // character don't remain.
        if (skill.SetActiveState(isNew && !isShards)) (skillName.Text, skillText.Text) = AbilityDescriptions.DescribeSkill(character) ?? ("", "");
        // Ratings are left out for shards and common characters too, not just on request. In the
        // other cases Init may still hide the button if there are no ratings.
        if (hidesRatings || isShards || character.Rarity == ObjectRarity.Common) ratingsButtonView.Object.SetActive(false);
        else ratingsButtonView.Init(character, CardViewMode.ViewOnly, shouldHideIfNoRatings: true);
    }

    /// <summary>
    /// The character is read at the time of the click, so one subscription serves each later
    /// Prepare.
    /// </summary>
    protected override void OnCreate() => rarityLabelClickable.Clicked += () =>
        tooltips.ShowTooltipUsingPayload(CharacterTooltips.GetRarityTooltipPayload(rarityLabel.Object, shown?.IsDragon == true));
}
