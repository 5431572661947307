/*
 * Shows a character's name, rarity and stars, and explains the latter two in tooltips. Build
 * places name and rarity in the scene and the stars at the statue, all without content until
 * SetupUI fills them for a character. The click handlers are attached once in OnCreate and read
 * the current state when clicked, so SetupUI can be called again for another character.
 */
using System.Numerics;
using Engine;
using Engine.Building;
using Engine.Input;
using Game.Art;
using Game.Characters;
using Game.Heroes.Displays;
using Game.Kit;
using Game.Screens.Tooltips;
using Game.Wording;
using Infrastructure.Localization;
using Infrastructure.Wiring;

namespace Game.Heroes.Panels;

/// The name, rarity and stars of a character. A click explains rarity and stars.
public sealed class CharacterHeaderDetailsView : Component
{
    static readonly Vector2 belowStars = new(0, -50);

    [Inject] readonly IInfoTooltipManager tooltips = null!;

    /// <summary>
    /// Remembered from SetupUI, because the tooltips for rarity and stars differ for dragons and
    /// the character itself isn't kept.
    /// </summary>
    bool isDragon;

    public required SceneObject characterName { get; init; }
    public required SimpleBadgeView rarityLabel { get; init; }
    public required Button rarityButton { get; init; }
    public required CharacterStars characterStars { get; init; }
    public required Button starsButton { get; init; }

    /// Creates the labels: name and rarity at the top of the scene, the stars below the character.
    public static CharacterHeaderDetailsView Build(ISceneElement scene, ISceneElement statue)
    {
        // The touch area has a fixed size of 170 x 44 and contains the tag, so the area that
        // reacts to clicks doesn't depend on the length of the rarity's name.
        var rarity = scene.Child("Rarity").Add(new TouchArea()).TopLeft(170, 44, x: 20, y: 205);
        var stars = statue.Plate("").Bottom(320, 60, y: 86);
        return scene.Object.Add(new CharacterHeaderDetailsView
        {
            characterName = scene.BigTitle("", size: 69, TitleGradient.Cream).Top(667, 104, y: 74),
            rarityLabel = rarity.Tag("", Palette.Slate).Left(),
            rarityButton = rarity.Clickable(),
            characterStars = stars.RankStars(size: 56).Fill(),
            starsButton = stars.Clickable(),
        });
    }

    public void SetupUI(ICharacter character, bool shouldShowStars = true)
    {
        isDragon = character.IsDragon;
        characterName.ShowTitle(character.DisplayName);
        rarityLabel.Init(character.Rarity.Translate(), Palette.Rarity(character.Rarity));
        characterStars.Init(shouldShowStars ? character : null);
        // The plate behind the stars grows with the rank, by 48 for each star plus 40 for the
        // margins: rank 5 gives 280. Its y must match the one in Build, or the plate would move at
        // the first setup. Hiding the plate also hides the stars, which are its children.
        starsButton.Bottom(width: 48 * character.Rank + 40, y: 86).Object.SetActive(shouldShowStars);
    }

    protected override void OnCreate()
    {
        rarityButton.Clicked += () => tooltips.ShowTooltipUsingPayload(CharacterTooltips.GetRarityTooltipPayload(rarityLabel.Object, isDragon));
        starsButton.Clicked += () => tooltips.ShowTooltipUsingPayload(
            isDragon ? characterStars.GetDragonInfoTooltipPayload(belowStars) : characterStars.GetHeroInfoTooltipPayload(belowStars));
    }
}
