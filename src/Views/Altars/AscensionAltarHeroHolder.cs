/*
 * Draws one pedestal of an altar and swaps what stands on it. The three Init methods each pick a
 * pedestal picture and hand the content to Show, which updates the stars, the soul icon and the
 * character. A click on the soul and a click on the character both end in Dismissed, so the owner
 * listens to one event. The character last requested is remembered so that a repeated call doesn't
 * load it again, and disabling the component forgets it.
 */
using Engine;
using Engine.Building;
using Engine.Drawing;
using Engine.Input;
using Game.Characters;
using Game.Heroes.Displays;
using Game.Heroes.Lists;
using Game.Kit;
using Game.Kit.Surfaces;
using Game.Widgets.Pictures;
using Infrastructure.Waiting;

namespace Game.Altars;

/// A pedestal on an altar with a hero, a soul or nothing. A click removes its content.
public sealed class AscensionAltarHeroHolder : Component
{
    const float DragonScale = .78f;

    ICharacter? displayedCharacter;

    public event Action? Dismissed;

    public required HeroHolder heroHolder { get; init; }
    public required SpriteGraphic stand { get; init; }
    public required SpriteGraphic heroSoulImage { get; init; }
    public required Button soulButton { get; init; }
    public required SpriteGraphic stars { get; init; }
    public required float characterScale { get; init; }
    /// <summary>
    /// Read at the moment a character is loaded, so set it before Init. A later change only reaches
    /// the next character that is loaded.
    /// </summary>
    public bool showClass { get; set; } = true;

    /// Creates a pedestal whose origin is at the character's feet.
    public static AscensionAltarHeroHolder Build(ISceneElement parent, float width, float scale)
    {
        var feet = parent.Child("Stand").Bottom(0, 0);
        var stand = feet.Paint(new Pedestal(Palette.Slate, IsFree: true)).Center(width, width * .36f, y: width * -.03f);
        var soul = feet.Icon("soul", width * .8f).Bottom(y: 4).Bobs(height: 8, seconds: 2).Hidden();
        return feet.Add(new AscensionAltarHeroHolder
        {
            stand = stand,
            heroSoulImage = soul,
            soulButton = soul.Clickable(),
            heroHolder = HeroHolder.Build(feet, width * .8f, width, textSize: width * .144f).Bottom().Hidden(),
            stars = feet.Paint(new StarRow(0, 0)).Center(width, 26, y: width * -.19f),
            characterScale = scale,
        });
    }

    public void Init(ICharacter? character, int rank = 0)
    {
        Show(character, soul: null, rank);
        stand.Show(new Pedestal(character is null ? Palette.Slate : Palette.Rarity(character.Rarity), IsFree: character is null));
    }

    public void InitWithHeroSoul(AltarItemCellViewModel soul, int rank)
    {
        Show(character: null, soul, rank);
        stand.Show(new Pedestal(Palette.Purple, IsFree: false));
    }

    public void InitWithDisabledState()
    {
        Show(character: null, soul: null, rank: 0);
        stand.Show(new Pedestal(Palette.Plum, IsFree: false));
    }

    protected override void OnCreate() => soulButton.Clicked += () => Dismissed?.Invoke();

    protected override void OnDisable()
    {
        // If this were kept, Show would take the same character for one already on display after
        // re-enabling, and the cleared holder would stay empty.
        displayedCharacter = null;
        heroHolder.loadCharacterAvatar.ClearCharacter();
        heroHolder.Hidden();
    }

    void Show(ICharacter? character, AltarItemCellViewModel? soul, int rank)
    {
        stars.Show(new StarRow(rank, character?.AscensionLevel ?? 0));
        if (heroSoulImage.Object.SetActiveState(soul is not null)) heroSoulImage.Show(RewardUtils.RewardToSprite(soul!.RewardForTooltip));
        // Stars and soul are updated above this check, so a new rank appears even if the character
        // is the same. While the component is off, displayedCharacter stays unchanged, so a later
        // call can still load the character.
        if (character == displayedCharacter || !IsOn) return;
        displayedCharacter = character;
        // A dragon at a characterScale of 2.7 is drawn at 2.7 * .78 = 2.106. A null character
        // matches neither pattern and keeps the factor 1.
        var scale = characterScale * (character is { IsDragon: true } or { IsBigCharacter: true } ? DragonScale : 1);
        heroHolder.InitFromPool(DestroyToken, nameof(AltarsView), character,
            new() { scale = scale, showClass = showClass, onClick = _ => Dismissed?.Invoke() }).Forget();
        heroHolder.Object.SetActive(character is not null);
    }
}
